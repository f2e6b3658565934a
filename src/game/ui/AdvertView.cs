/*
 * Displays a LocalAdvert on a canvas of its own and follows its state in each frame. Present
 * creates the canvas and the view, and the constructor builds the panel and keeps the parts that
 * Show updates. The advert itself owns the countdown and the reward; this view only reads them and
 * calls Close. Closing the advert destroys the canvas, and destroying the view closes the advert,
 * so neither outlives the other.
 */
using Game.Backend;

namespace Game.Ui;

/// <summary>Shows a stand-in advert above everything else, with its remaining time and a close button that works from the start.</summary>
public sealed class AdvertView : Component
{
    const int AboveAll = 900;

    readonly LocalAdvert advert;
    readonly Bar time;
    readonly BodyText hint;
    readonly PlateButton close;
    readonly Element picture;

    /// <summary>
    /// Private, because the view works only with the canvas and the Closed handler that Present
    /// sets up.
    /// </summary>
    AdvertView(LocalAdvert advert, Canvas canvas)
    {
        this.advert = advert;
        canvas.Children.Add(new Backdrop());
        canvas.Children.Add(new Panel("Advert")
        {
            Anchor = Anchor.Center, Size = new(980, 700),
            Children =
            {
                (picture = new IconView("film-projector", 250, Style.Gold) { Anchor = Anchor.Top, Y = -40 }),
                new Heading("Title")
                {
                    Anchor = Anchor.TopEdge, Margin = 40, Y = -310, Height = 70, Align = Align.Middle,
                    FontSize = Style.TitleSize, MinFontSize = 28,
                    Text = GetString("An ad would play here").ToUpper(),
                },
                new BodyText("Truth")
                {
                    Anchor = Anchor.TopEdge, Margin = 40, Y = -384, Height = 70, Align = Align.Middle, Color = Style.Dim,
                    Text = GetString("This isn't a real ad, and nobody gets paid"),
                },
                (hint = new("Hint") { Anchor = Anchor.TopEdge, Margin = 40, Y = -458, Height = 44, Align = Align.Middle }),
                (time = new("Time") { Anchor = Anchor.Top, Y = -514, Size = new(600, 30) }),
                (close = new("Close")
                {
                    Anchor = Anchor.Bottom, Y = 36, Size = new(360, 84), Text = GetString("Close").ToUpper(), OnClick = advert.Close,
                }),
            },
        });
        close.Add(new KeyClick(GameAction.Back));
        // Only Escape and the mouse give up the reward of an advert that is still running.
        close.Add(new KeyFinger(() => advert.IsWatched && KeyBindings.IsPressed(GameAction.Confirm)));
        // Sets the bar, hint and button before the first Update, so that no unfilled panel is
        // seen.
        Show();
    }

    /// <summary>Shows an advert until it is closed.</summary>
    public static void Present(LocalAdvert advert)
    {
        // Without an active scene there is nothing to put the canvas on, and the advert is left
        // untouched.
        if (Scenes.Active is not { } scene) return;
        var canvas = scene.Add(new Canvas("Advert") { Order = AboveAll });
        canvas.Add(new AdvertView(advert, canvas));
        // Destroying the canvas also leads to Destroyed, which calls Close once more, so
        // LocalAdvert.Close has to bear a repeated call.
        advert.Closed += canvas.Destroy;
    }

    protected override void Update() => Show();

    // With its scene gone, nobody could close the advert any more.
    protected override void Destroyed() => advert.Close();

    void Show()
    {
        // The bar fills as time runs out: with a quarter of the length left it stands at 0.75. It
        // disappears once the advert is watched.
        time.Value = 1 - (float)(advert.SecondsLeft / LocalAdvert.Length);
        time.Active = !advert.IsWatched;
        hint.Text = !advert.HasReward ? "" : GetHint();
        close.Look = advert.IsWatched ? Style.Main : Style.Quiet;
        // Rocks the picture by up to 4 degrees each way, about once in 3.1 seconds.
        picture.Angle = MathF.Sin((float)Clock.RealSeconds * 2) * 4;
    }

    string GetHint() => advert.IsWatched ? GetString("Your reward is ready") : GetString("Watch to the end to get your reward");
}
