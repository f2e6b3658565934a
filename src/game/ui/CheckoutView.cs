/*
 * Asks the player to accept or cancel one LocalCheckout, in a window on a canvas of its own.
 * Present adds that canvas to the active scene and gives it the view, whose constructor puts in
 * the shade and the window and ties both buttons to the checkout. The buttons only pass on the
 * answer; the window goes when the checkout raises Closed, which destroys the canvas. Destroyed
 * also calls Cancel, so a checkout can be cancelled after it was answered.
 */
using Game.Backend;

namespace Game.Ui;

/// <summary>The stand-in store's window. It lies above the busy overlay, and says that nothing real is paid.</summary>
public sealed class CheckoutView : Component
{
    const int AboveAll = 900;

    readonly LocalCheckout checkout;

    CheckoutView(LocalCheckout checkout, Canvas canvas)
    {
        this.checkout = checkout;
        // The initializer below assigns both buttons while it builds the tree, so they can be
        // bound once the window is complete.
        PlateButton buy, cancel;
        var window = new Panel("Checkout")
        {
            Size = new(980, 720),
            Children =
            {
                new Heading("Store")
                {
                    // Offsets run down from the top: title 26 to 106, product 126 to 406, text 426
                    // to 556. The buttons begin at 720 - 40 - 100 = 580, so a taller part needs
                    // the ones below it moved.
                    Anchor = Anchor.TopEdge, Margin = 40, Y = -26, Height = 80, Align = Align.Middle, FontSize = Style.TitleSize,
                    MinFontSize = 28, Text = GetString("Test store").ToUpper(),
                },
                new Plate("Product")
                {
                    Anchor = Anchor.Top, Y = -126, Size = new(880, 280), Look = Style.Track with { Radius = 24 },
                    Children =
                    {
                        new IconView("shopping-bag", 200, Style.Gold) { Anchor = Anchor.Left, X = 40 },
                        new Heading("Title")
                        {
                            X = 130, Y = 56, Size = new(560, 110), FontSize = 44, MinFontSize = 28, Text = checkout.Listing.Title.ToUpper(),
                        },
                        new Heading("Price")
                        {
                            X = 130, Y = -56, Size = new(560, 100), FontSize = 72, Color = Style.Gold, Text = checkout.Listing.PriceText,
                        },
                    },
                },
                new BodyText("Truth")
                {
                    Anchor = Anchor.TopEdge, Margin = 50, Y = -426, Height = 130, Align = Align.Middle, FontSize = 34, MinFontSize = 26,
                    Text = GetString("This isn't a real store. You get the goods, and nothing real is paid."),
                },
                (cancel = new("Cancel", Style.Quiet)
                {
                    Anchor = Anchor.Bottom, X = -225, Y = 40, Size = new(430, 100), Text = GetString("Cancel").ToUpper(),
                }),
                (buy = new("Pay", Style.Main)
                {
                    Anchor = Anchor.Bottom, X = 225, Y = 40, Size = new(430, 100), Text = GetString("Buy").ToUpper(),
                }),
            },
        };
        canvas.Children.Add(new Image("Shade") { Anchor = Anchor.Fill, Color = Style.Shade, TakesTouches = true });
        canvas.Children.Add(window);
        Bind(cancel, GameAction.Back, checkout.Cancel);
        Bind(buy, GameAction.Confirm, checkout.Accept);
        // Must follow the filling of the window, because it animates the children it finds. They
        // start 0.035 s apart and take 0.25 s each, so the fifth is done after 0.39 s.
        Style.Appear(window);
    }

    /// <summary>Shows the question until it is answered.</summary>
    public static void Present(LocalCheckout checkout)
    {
        if (Scenes.Active is not { } scene)
        {
            // With no scene to ask in, the checkout still gets an answer.
            checkout.Cancel();
            return;
        }
        var canvas = scene.Add(new Canvas("Store") { Order = AboveAll });
        canvas.Add(new CheckoutView(checkout, canvas));
        checkout.Closed += canvas.Destroy;
    }

    // With its scene gone, nobody could answer any more.
    protected override void Destroyed() => checkout.Cancel();

    static void Bind(PlateButton button, GameAction key, Action answer)
    {
        button.Add(new KeyClick(key));
        button.OnClick = answer;
    }
}
