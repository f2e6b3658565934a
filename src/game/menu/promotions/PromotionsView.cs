using Game.Backend;
using Game.Content;
using Game.Shop;
using Game.Ui;

namespace Game.Menu;

/// <summary>The column of promotion panels on the first view. They begin hidden.</summary>
public static class PromotionsView
{
    const float Height = 84, TextLeft = 62, PricesHeight = 36;

    public static void AddTo(MenuFrame menu)
    {
        var column = new Column("Panels") { Anchor = Anchor.TopRight, Gap = 20, FitWidth = true, FitHeight = true };
        menu.Home.Promotions.Children.Add(column);
        T Add<T>(T panel) where T : PromotionPanelBehaviour
        {
            column.Children.Add(panel.Parts.Button);
            return panel.Parts.Button.Add(panel);
        }

        var (navigation, width) = (menu.Navigation, menu.Home.Promotions.Width);
        menu.Services.Add(new PromotionPanelManager
        {
            StarterPackPanel = Add(new StarterPackPromotionPanelBehaviour { Parts = SalePanel(width) }),
            ChatPanel = Add(new ChatPromotionPanelBehaviour
            {
                Parts = Panel("Chat", width, Style.Plain, Pictures.Sign("chat-bubble", Style.Icon)),
            }),
            ArenaPanel = Add(new ArenaModePromotionPanelBehaviour
            {
                Parts = Panel("Arena", width, Style.Of(RarityToken.Rare), Pictures.Sign("crossed-swords", Style.Icon)),
                Item = menu.Find<SelectModeBehaviour>().NavigationItem,
            }),
            OlympiadPanel = Add(new OlympiadPromotionPanelBehaviour
            {
                Parts = Panel("Olympiad", width, Style.Of(RarityToken.Uncommon), Pictures.Sign("trophy-cup", Style.Gold), hasTimer: true),
                Item = navigation.OlympiadItem,
            }),
            FriendsPanel = Add(new FriendsPromotionPanelBehaviour
            {
                Parts = Panel("Friends", width, Style.Plain, Pictures.Sign("three-friends", Style.Green)),
                Item = navigation.FriendsItem,
            }),
        });
    }

    static PromotionPanelParts SalePanel(float width)
    {
        var parts = Panel("Sale", width, Style.Danger, Pictures.Of(BoxType.Premium1), hasTimer: true);
        var prices = StarterPackButtonBehaviour.Build();
        (prices.View.Anchor, prices.View.Y, prices.View.Height) = (Anchor.Bottom, 8, PricesHeight);
        // Its countdown goes on, to end the sale's price in time, but the panel shows one already.
        (prices.WaitTimer.View.IgnoresLayout, prices.WaitTimer.View.Opacity) = (true, 0);
        parts.Button.Height += PricesHeight;
        parts.Button.Face.Children.Add(prices.View);
        return parts;
    }

    static PromotionPanelParts Panel(string name, float width, PlateLook look, Sprite picture, bool hasTimer = false)
    {
        var title = new Heading("Title")
        {
            Anchor = Anchor.TopEdge, OffsetMin = new(TextLeft, hasTimer ? -46 : 6 - Height), OffsetMax = new(-8, -6), Align = Align.Middle,
            FontSize = Style.TextSize, MinFontSize = Style.SmallSize, Wraps = !hasTimer,
        };
        var time = new BodyText("Time")
        {
            Anchor = Anchor.TopEdge, OffsetMin = new(TextLeft, -74), OffsetMax = new(-8, -42), Align = Align.Middle, Active = hasTimer,
            MinFontSize = Style.SmallSize, Color = Style.Gold, Outline = Style.Ink, Wraps = false,
        };
        var icon = new IconView("Picture", picture, Height, Color.White) { Anchor = Anchor.TopLeft, X = -24, Angle = 6 };
        var button = new PlateButton($"{name} promotion", look)
        {
            Size = new(width, Height), Active = false, Face = { Children = { icon, title, time } },
        };
        return new(button, title, time.Add(new TimerBehaviour { TimerText = time }), button.Add(new BounceAnimation { Duration = 0.16f }));
    }
}
