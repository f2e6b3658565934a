/*
 * Builds the outfit screen's elements and wires them to their behaviours. AddTo makes the buy
 * panel and the tabs first, because both the layout and CustomizationBehaviour need them, then
 * places tabs and list beside a stage of fixed width and registers the screen with the menu. Cell
 * serves as the template from which the list gets its cells. The builders keep references to the
 * elements they nest and hand them to a behaviour, which later shows, hides and recolours them.
 */
using Game.Content;
using Game.Menu;
using Game.Ui;

namespace Game.Loadout;

/// <summary>The outfit screen: the mannequin with the buy panel on the left, the tabs and the grid of skins on the right.</summary>
public static class CustomizationView
{
    const float StageWidth = 760, Gap = 22, TabsHeight = 120, Radius = 24;
    const string AdvertIcon = "film-projector";

    public static void AddTo(MenuFrame menu)
    {
        var buyPanel = BuyPanel();
        // The same array feeds the row and the behaviour's FilterButtons, so a tab added here is
        // both shown and listened to.
        CustomizationFilterBehaviour[] filters =
        [
            .. ClothesTabs(), Tab(SkinType.Suit, "space-suit", GetString("Suit")), Tab(SkinType.Spray, "aerosol", GetString("Spray")),
        ];
        // Starts at 760 + 22 + 10 = 792, which lines up with the first column of cells: the list
        // starts at 782 and its grid is padded by 10.
        var tabs = new Row("Parts")
        {
            Anchor = Anchor.TopEdge, OffsetMin = new(StageWidth + Gap + 10, -TabsHeight), OffsetMax = new(-10, 0),
            Gap = 12, ShareLength = true, StretchAcross = true,
        };
        foreach (var filter in filters) tabs.Children.Add(filter.Object);
        // Its top lies at -136, 16 below the tabs' lower edge at -120. Four columns need 4 × 248 +
        // 3 × 18 + 2 × 10 = 1066 in width, so a change to the cell size or the column count must
        // be checked against the room beside the stage.
        var list = new ScrollView("Skins")
        {
            Anchor = Anchor.Fill, OffsetMin = new(StageWidth + Gap, -12), OffsetMax = new(0, -TabsHeight - 16),
            Content = new Grid("Cells") { FitHeight = true, Columns = 4, Cell = new(248, 236), Gap = new(18, 22), Padding = 10 },
        };
        // The Customize state gives the mannequin's view its spray board, and the default isRotate
        // lets the player turn the figure.
        var stage = new Panel("Stage")
        {
            Anchor = Anchor.LeftEdge, Width = StageWidth,
            Children =
            {
                new Spotlight { Anchor = Anchor.Fill, Margin = 8 },
                new ManikinView(menu, ManikinStates.Customize) { Anchor = Anchor.Fill, Margin = 7 },
                buyPanel.Object,
            },
        };
        var screen = new MenuScreen("Outfit") { Body = { Children = { stage, tabs, list } } };
        screen.Add(new SaveUserPreferencesBehaviour());
        menu.Texts.CustomizeTitleText = screen.Title;
        menu.Navigation.CustomizeItem = menu.AddScreen(screen, new CustomizationBehaviour
        {
            Parent = menu.Navigation, NavigationItem = NavigationItems.Customize,
            CellTemplate = new(Cell), SpawnPoint = list, FilterButtons = filters, BuySkinButtonBehaviour = buyPanel,
        });
    }

    /// <summary>The tabs of the four parts that character creation offers too.</summary>
    internal static CustomizationFilterBehaviour[] ClothesTabs() =>
    [
        Tab(SkinType.Head, "billed-cap", GetString("Head")), Tab(SkinType.Body, "t-shirt", GetString("Body")),
        Tab(SkinType.Legs, "trousers", GetString("Legs")), Tab(SkinType.Backpack, "backpack", GetString("Backpack")),
    ];

    static CustomizationFilterBehaviour Tab(SkinType type, string icon, string text)
    {
        var picture = new IconView(icon, 58);
        // The tile ends 42 above the tab's bottom and the caption reaches up to 40, so the two do
        // not overlap.
        var background = new Image("Tile")
        {
            Anchor = Anchor.Fill, OffsetMin = new(10, 42), OffsetMax = new(-10, -10), Radius = 13, Children = { picture },
        };
        var caption = new Heading("Title")
        {
            Anchor = Anchor.BottomEdge, OffsetMin = new(4, 6), OffsetMax = new(-4, 40), Align = Align.Middle,
            Text = text.ToUpper(), FontSize = 24, MinFontSize = Style.SmallSize, Wraps = false,
        };
        var button = new PlateButton($"{type}", Style.Quiet) { Face = { Children = { background, caption } } };
        // Add hands back the behaviour, not the button; AddTo reaches the button again through the
        // behaviour's Object.
        return button.Add(new CustomizationFilterBehaviour
        {
            Type = type, SetButton = button, BackgroundImage = background, IconImage = picture,
        });
    }

    /// <summary>
    /// Makes a blank cell. It has no skin until SkinList calls SetSkin, which also decides which of
    /// the badges show.
    /// </summary>
    internal static Element Cell()
    {
        Image background, picture;
        Element selected, gold, ads, locked, subscription;
        var price = new AmountView("Price", null, 26);
        var cell = new PlateButton("Skin", Style.Inset with { Radius = Radius, Lip = 6 })
        {
            Face =
            {
                Children =
                {
                    (background = new("Ground") { Anchor = Anchor.Fill, Margin = 4, Radius = Radius - 4 }),
                    (picture = new IconView("Picture", null, 0, Color.White) { Anchor = Anchor.Fill, Margin = 16, KeepsAspect = true }),
                    (gold = new Plate("Cost")
                    {
                        Anchor = Anchor.Bottom, Y = 10, Size = new(204, 46), Look = Style.Track with { Radius = 23 }, Children = { price },
                    }),
                    (ads = Mark("Adverts", Pictures.Sign(AdvertIcon, Style.Icon))),
                    (locked = Mark("Lock", Pictures.Sign("padlock", Style.Icon))),
                    (subscription = Mark("Booster", Pictures.Booster)),
                    (selected = new SelectionFrame(Radius)),
                },
            },
        };
        cell.Add(new SkinItemBehaviour
        {
            SkinButton = cell, BackgroundImage = background, SkinImage = picture, SelectedObject = selected, Price = price,
            GoldIconObject = gold, AdsIconObject = ads, LockObject = locked, SubscriptrionObject = subscription,
        });
        return cell;
    }

    /// <summary>
    /// The three marks share one corner. They do not collide, because SetSkin activates at most
    /// one: adverts need a skin on sale, the lock one that is not, and the booster mark a
    /// subscription skin, which gets neither of the others.
    /// </summary>
    static IconView Mark(string name, Sprite picture) =>
        new(name, picture, 66, Color.White) { Anchor = Anchor.TopRight, AnchoredPosition = new(-8, -8) };

    static CustomizationButtonBehaviour BuyPanel()
    {
        var buy = new PlateButton("Buy", Style.Main) { Size = new(360, 92), FontSize = 40, IconSide = 68 };
        var ads = new PlateButton("Advert") { Size = new(250, 92), FontSize = 40, IconSide = 60, Icon = AdvertIcon };
        var subscribe = new PlateButton("Subscribe", Style.Advised)
        {
            Size = new(620, 92), FontSize = 38, IconSide = 64, Picture = Pictures.Booster,
        };
        var reason = new Heading("Reason")
        {
            Size = new(640, 92), Align = Align.Middle, Color = Style.Gold, FontSize = 38, MinFontSize = Style.TextSize,
        };
        // Buying and subscribing share the confirm key, which works out because OnUpdateButton
        // activates at most one of the two.
        buy.Add(new KeyClick(GameAction.Confirm));
        subscribe.Add(new KeyClick(GameAction.Confirm));
        var body = new Plate("Body")
        {
            Anchor = Anchor.Fill, Look = Style.Panel,
            Children = { new Row { Anchor = Anchor.Fill, Gap = 24, Align = Align.Middle, Children = { ads, buy, subscribe, reason } } },
        };
        // The behaviour sits on this outer element and toggles only the body inside it, so hiding
        // the panel's content leaves the behaviour's own element active.
        var panel = new Element("BuyPanel") { Anchor = Anchor.Bottom, Size = new(StageWidth, 144), Children = { body } };
        return panel.Add(new CustomizationButtonBehaviour
        {
            LockLayout = body, BuyButton = buy, SubscriptionButton = subscribe, LockText = reason,
            SkinAdsButton = ads.Add(new SkinAdsButton { Button = ads }),
        });
    }
}
