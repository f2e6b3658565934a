/*
 * Builds the column of five promotion buttons at the top right of the home view and registers
 * their behaviours, gathered in one manager, with the menu's services. Panel and SalePanel make
 * the visible parts of a button. The local Add in AddTo then puts the button into the column and
 * the behaviour onto the button. The buttons are created inactive, so the column looks empty until
 * something activates them.
 */
using Game.Backend;
using Game.Content;
using Game.Shop;
using Game.Ui;

namespace Game.Menu;

/// <summary>The first view's promotion panels. They begin hidden, and are all dark so as not to rival the play button.</summary>
public static class PromotionsView
{
    const float Height = 68, TextLeft = 62, PricesHeight = 32, StoreHeight = 28;

    public static void AddTo(MenuFrame menu)
    {
        var column = new Column("Panels") { Anchor = Anchor.TopRight, Gap = 14, FitWidth = true, FitHeight = true };
        menu.Home.Promotions.Children.Add(column);
        // Object initializers run from top to bottom, so the order of the properties below is also
        // the order of the buttons in the column: sale, chat, arena, olympiad, friends.
        T Add<T>(T panel) where T : PromotionPanelBehaviour
        {
            column.Children.Add(panel.Parts.Button);
            return panel.Parts.Button.Add(panel);
        }

        // The mode selection and the navigation items are read during this call, so they must be
        // in the menu before it.
        var (navigation, width) = (menu.Navigation, menu.Home.Promotions.Width);
        menu.Services.Add(new PromotionPanelManager
        {
            StarterPackPanel = Add(new StarterPackPromotionPanelBehaviour { Parts = SalePanel(width) }),
            ChatPanel = Add(new ChatPromotionPanelBehaviour
            {
                Parts = Panel("Chat", width, Pictures.Sign("chat-bubble", Style.Icon)),
            }),
            ArenaPanel = Add(new ArenaModePromotionPanelBehaviour
            {
                Parts = Panel("Arena", width, Pictures.Sign("crossed-swords", Style.Icon)),
                Item = menu.Find<SelectModeBehaviour>().NavigationItem,
            }),
            OlympiadPanel = Add(new OlympiadPromotionPanelBehaviour
            {
                Parts = Panel("Olympiad", width, Pictures.Sign("trophy-cup", Style.Gold), hasTimer: true),
                Item = navigation.OlympiadItem,
            }),
            FriendsPanel = Add(new FriendsPromotionPanelBehaviour
            {
                Parts = Panel("Friends", width, Pictures.Sign("three-friends", Style.Green)),
                Item = navigation.FriendsItem,
            }),
        });
    }

    /// <summary>
    /// Takes an ordinary timed panel and makes it taller, 68 + 32 + 28 = 128. The price row is
    /// raised by 6 + 28 = 34 to leave room for the store note below it.
    /// </summary>
    static PromotionPanelParts SalePanel(float width)
    {
        var parts = Panel("Sale", width, Pictures.Of(BoxType.Premium1), hasTimer: true);
        var prices = StarterPackButtonBehaviour.Build();
        prices.View.Anchor = Anchor.Bottom;
        prices.View.Y = 6 + StoreHeight;
        prices.View.Height = PricesHeight;
        // Its countdown goes on, to end the sale's price in time, but the panel shows one already.
        prices.WaitTimer.View.IgnoresLayout = true;
        prices.WaitTimer.View.Opacity = 0;
        parts.Button.Height += PricesHeight + StoreHeight;
        parts.Button.Face.Children.Add(prices.View);
        parts.Button.Face.Children.Add(new StoreNote
        {
            Anchor = Anchor.BottomEdge, Y = 8, Height = StoreHeight, Align = Align.Middle, Text = GetString("Test store"),
        });
        return parts;
    }

    static PromotionPanelParts Panel(string name, float width, Sprite picture, bool hasTimer = false)
    {
        // With a timer the title ends 36 below the top edge and stays on one line, which leaves
        // the lower half to the time. Without one it reaches down to 66 (2 - 68 = -66) and may
        // wrap.
        var title = new Heading("Title")
        {
            Anchor = Anchor.TopEdge, OffsetMin = new(TextLeft, hasTimer ? -36 : 2 - Height), OffsetMax = new(-4, -2), Align = Align.Middle,
            FontSize = Style.SmallSize, Wraps = !hasTimer,
        };
        var time = new BodyText("Time")
        {
            Anchor = Anchor.TopEdge, OffsetMin = new(TextLeft - 8, -63), OffsetMax = new(4, -30), Align = Align.Middle,
            Active = hasTimer, FontSize = Style.SmallSize, Color = Style.Gold, Outline = Style.Ink, Wraps = false,
        };
        var icon = new IconView("Picture", picture, 54, Color.White) { Anchor = Anchor.TopLeft, AnchoredPosition = new(8, -7) };
        var button = new PlateButton($"{name} promotion", Style.Quiet)
        {
            Size = new(width, Height), Active = false, Face = { Children = { icon, title, time } },
        };
        // Each panel gets a timer component, also where hasTimer is false; there its label just
        // stays inactive.
        return new(button, title, time.Add(new TimerBehaviour { TimerText = time }), button.Add(new BounceAnimation { Duration = 0.16f }));
    }
}
