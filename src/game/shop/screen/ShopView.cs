/*
 * Builds the shop's element tree for a menu and wires it to the behaviours that run it; the class
 * itself keeps nothing but constants and templates. AddTo makes the pages, then gives
 * ShopBehaviour the layouts, the Group builder and the templates, and gives
 * ShopNavigationBehaviour its buttons and popups. A ShopLayout turns templates into groups through
 * Group, and a group makes its cells with the template's builder from ShopCellViews. The constants
 * tie the heights together, so that a group fits under the tabs and the pages scroll sideways
 * only.
 */
using System.Numerics;
using Game.Backend;
using Game.Content;
using Game.Loadout;
using Game.Menu;
using Game.Progression;
using Game.Ui;

namespace Game.Shop;

/// <summary>The shop screen: a row of tabs above five pages. Groups and cells are built when they are first shown.</summary>
public static class ShopView
{
    /// <summary>
    /// The tabs and the gap under them take 112 of the 916, which leaves 804 for a page. A group
    /// needs 784 of that: 672 for cells, 64 for the title, and 24 of padding above and below.
    /// </summary>
    const float Height = 916, TabHeight = 92, Gap = 20, Padding = 24, GroupTitleHeight = 64, ShortcutHeight = 68;
    const int ArrivalsOrder = 80;
    /// <summary>
    /// 672 - 68 - 20 = 584: the cells of the resource page give up exactly the height that its
    /// shortcuts and their gap take.
    /// </summary>
    const float CellHeight = 672, ShortCellHeight = CellHeight - ShortcutHeight - Gap;

    /// <summary>Three cells of this width fill a page.</summary>
    const float Third = (MenuScreen.BodyWidth - 2 * (Padding + Gap) - 24) / 3;

    /// <summary>
    /// Serves both as the types of the resource page and as the list of its shortcuts, so a type
    /// added here gets a button too. Without an entry in the templates it would have no group to
    /// show.
    /// </summary>
    static readonly ProductType[] resources = [ProductType.Box, ProductType.Kit, ProductType.Throwable, ProductType.Trap];
    static readonly Vector2 stackCell = new(470, (ShortCellHeight - 2 * Gap) / 3);

    /// <summary>
    /// Must stay below stackCell: static fields are set in the order they are written, and a size
    /// read too early would be zero. Heights follow from the rows: two gold cells of 326 and a gap
    /// make 672, three stacked cells of about 181 and two gaps make 584. Boost and Subscription
    /// share a cell, since ShopSpecialLayout offers one or the other by platform.
    /// </summary>
    static readonly ShopItemTemplate[] templates =
    [
        new(ProductType.Pass, new(520, CellHeight), ShopCellViews.ElitePass),
        new(ProductType.Boost, new(520, CellHeight), ShopCellViews.Booster),
        new(ProductType.Subscription, new(520, CellHeight), ShopCellViews.Booster),
        new(ProductType.Pack, new(450, CellHeight), ShopCellViews.Pack),
        new(ProductType.Blueprint, new(Third, CellHeight), ShopCellViews.DailyBox),
        new(ProductType.Hard, new(Third, (CellHeight - Gap) / 2), ShopCellViews.Gold, Rows: 2),
        new(ProductType.Soft, new(Third, CellHeight), ShopCellViews.Money),
        new(ProductType.Box, new(350, ShortCellHeight), ShopCellViews.Chest),
        new(ProductType.Kit, stackCell, ShopCellViews.Consumable, Rows: 3),
        new(ProductType.Throwable, stackCell, ShopCellViews.Consumable, Rows: 3),
        new(ProductType.Trap, stackCell, ShopCellViews.Consumable, Rows: 3),
    ];

    /// <summary>
    /// The med kit, throwable and trap buttons are looked up and used on the spot, so they have to
    /// be in the menu before this is called.
    /// </summary>
    public static void AddTo(MenuFrame menu)
    {
        var tabs = new Row("Tabs") { Anchor = Anchor.Top, Size = new(MenuScreen.BodyWidth - 16, TabHeight), Gap = Gap, ShareLength = true };
        var pages = new Element("Pages") { Anchor = Anchor.Fill, OffsetMax = new(0, -TabHeight - Gap) };
        PlateButton toGold = WayOut(GetString("Gold"), Currency.Hard), toMoney = WayOut(GetString("Money"), Currency.Soft);
        var retry = new PlateButton("Try again", Style.Main) { Size = new(460, 92), Text = GetString("Try again").ToUpper() };
        var failure = Notice("Failure", GetString("The shop could not be loaded."), retry);
        // The failure notice covers the same area as the pages but stands beside them. UpdateItems
        // switches the pages' element off and on, and a notice inside it would vanish and return
        // with it.
        failure.OffsetMax = pages.OffsetMax;
        // Spans the full width and is pinned to the middle of the height, so the frame keeps its
        // fixed height.
        var across = new Anchor(new(0, 0.5f), new(1, 0.5f), new(0.5f));
        var frame = new Element("Frame") { Anchor = across, Height = Height, Children = { tabs, pages, failure } };
        var screen = new MenuScreen("Shop") { Body = { Children = { frame } } };
        screen.SpanWindow();
        menu.Texts.ShopTitleText = screen.Title;
        screen.Children.Add(new StoreNote { Anchor = Anchor.TopLeft, AnchoredPosition = new(144, -94) });

        // Both buttons go into this page's empty notice, so a player with nothing left to buy here
        // is pointed to gold and money. No click handler is attached here; the same two buttons
        // are passed to ShopNavigationBehaviour below.
        var (page, tab, scroll, notice) = Page("Special", GetString("Special"), "round-star", toGold, toMoney);
        var special = page.Add(new ShopSpecialLayout
        {
            Layout = page, Button = tab, Scroll = scroll, EmptyNotice = notice,
            Types = [ProductType.Pass, ProductType.Pack, ProductType.Boost, ProductType.Subscription],
        });
        (page, tab, scroll, notice) = Page("Daily", GetString("Daily"), "calendar");
        var daily = page.Add(new ShopDailyLayout
        {
            Layout = page, Button = tab, Scroll = scroll, EmptyNotice = notice,
            Types = [ProductType.Blueprint], LockedTemplate = ShopCellViews.LockedDailyBox,
        });
        var gold = Plain("Gold", GetString("Gold"), "gold-bar", ProductType.Hard);
        // Groups is empty until Initialize has run, and Groups[0] would throw, so the remark waits
        // until the page is shown. The page's groups must be built by then.
        gold.Layout.WhenFirstShown(() => menu.Texts.AdsText = Remark(gold.Groups[0]));
        var money = Plain("Money", GetString("Money"), "money-stack", ProductType.Soft);
        var resource = Plain("Resource", GetString("Resource"), "locked-chest", resources);
        // Lifts the scrolled area by 88 to clear the shortcuts. They are added to the page and not
        // to the scrolled content, so they stay in place while the groups move.
        resource.Scroll.OffsetMin = new(0, ShortcutHeight + Gap);
        resource.Layout.WhenFirstShown(() => resource.Layout.Children.Add(Shortcuts()));

        var arrivals = new RewardFlash();
        menu.AddCanvas(new("Arrivals") { Order = ArrivalsOrder, Children = { arrivals } });
        menu.Navigation.ShopNavigationBehaviour = menu.Services.Add(new ShopNavigationBehaviour
        {
            ShopBehaviour = screen.Add(new ShopBehaviour
            {
                NavigationItem = menu.AddScreen(screen, NavigationItems.Shop),
                AllLayouts = [special, daily, gold, money, resource], GroupTemplate = Group, ItemTemplates = templates,
                Pages = pages, FailureNotice = failure, RetryButton = retry,
            }),
            AnchorInShopLayout = screen.Add(new SetAnchorInShopLayout()),
            CurrencyShopBehaviour = menu.Find<NeedMoreCurrencyPopupBehaviour>(), PackPopupBehaviour = menu.Find<PackPopupBehaviour>(),
            CornBehaviour = menu.Find<CornOfferBehaviour>(), CurrencyOfferBehaviour = menu.Find<CurrencyOfferBehaviour>(),
            ArrivalFlash = arrivals, NavigationToHardButton = toGold, NavigationToSoftButton = toMoney,
            NavigationToMedKitButton = (Button)menu.Find<MedKitButtonBehaviour>().Object,
            NavigationToThrowableButton = (Button)menu.Find<ThrowableButtonBehaviour>().Object,
            NavigationToTrapsButton = (Button)menu.Find<TrapButtonBehaviour>().Object,
        });
        // The products can still be null here; then nothing is prepared ahead.
        menu.PreparePictures((ShopManager.Instance.ShopProducts ?? []).SelectMany(PicturesOf));

        ShopLayout Plain(string name, string caption, string icon, params ProductType[] types)
        {
            var (page, tab, scroll, notice) = Page(name, caption, icon);
            return page.Add(new ShopLayout { Layout = page, Button = tab, Scroll = scroll, EmptyNotice = notice, Types = types });
        }

        (Element, MenuButton, ScrollView, Element) Page(string name, string caption, string icon, params Element[] waysOut)
        {
            // Tabs and pages are added as Page is called, so the order of the calls in AddTo is
            // the order of the tabs.
            var tab = MenuButtonView.Build($"{name} tab", Icons.Get(icon));
            tab.SetText(caption.ToUpper());
            tabs.Children.Add(tab.Object);
            var scroll = new ScrollView("Groups")
            {
                Anchor = Anchor.Fill, Content = new GroupRow(), IsVertical = false, IsHorizontal = true,
            };
            var notice = Notice("Empty", GetString("Nothing is on sale here right now. Come back after your next match."), waysOut);
            // The scroll view and the notice fill the same room. UpdateItems shows the notice when
            // none of the groups is active.
            var page = new Element(name) { Anchor = Anchor.Fill, Active = false, Children = { scroll, notice } };
            pages.Children.Add(page);
            return (page, tab, scroll, notice);
        }
    }

    static ShopLayoutGroup Group(ShopItemTemplate template)
    {
        // The title is left out of the layout, so that a long one cannot widen the group beyond
        // its cells; roomForTitle keeps the space above the grid free instead.
        var title = new Heading("Title")
        {
            Anchor = Anchor.TopEdge, OffsetMin = new(Padding + 10, -Padding - GroupTitleHeight), OffsetMax = new(-Padding, -Padding / 2),
            MinFontSize = Style.SmallSize, Wraps = false, IgnoresLayout = true,
            HasOwnLayer = template.Type == ProductType.Blueprint, // it counts down
        };
        // The columns are not set here: ShopLayoutGroup.Arrange does that after each Fill, from
        // the visible cells. Seven cells in three rows give ceil(7 / 3) = 3 columns, and the
        // group's width follows.
        var cells = new Grid("Cells") { Cell = template.CellSize, Gap = new(Gap), FitWidth = true, FitHeight = true };
        var roomForTitle = new Element { Size = new(0, GroupTitleHeight) };
        var group = new Column($"{template.Type}")
        {
            Padding = Padding, FitWidth = true, FitHeight = true,
            Children = { new Panel { Anchor = Anchor.Fill, IgnoresLayout = true }, title, roomForTitle, cells },
        };
        return group.Add(new ShopLayoutGroup { ItemTemplate = template, Title = title, Content = cells });
    }

    /// <summary>Adds a line of small text opposite a group's title.</summary>
    static BodyText Remark(ShopLayoutGroup group)
    {
        // Covers the same band as the title, from 12 to 88 below the group's top. Its width of
        // 1300 does not stretch the group, because the layout ignores it.
        var remark = new BodyText("Remark")
        {
            Anchor = Anchor.TopRight, AnchoredPosition = new(-Padding - 10, -Padding / 2), Size = new(1300, GroupTitleHeight + Padding / 2),
            Align = Align.End, Color = Style.Gold, MinFontSize = Style.SmallSize, Wraps = false, IgnoresLayout = true,
        };
        group.View.Children.Add(remark);
        return remark;
    }

    static Row Shortcuts()
    {
        var row = new Row("Shortcuts")
        {
            Anchor = Anchor.BottomEdge, Height = ShortcutHeight, Y = 8, Gap = Gap, Align = Align.Middle, TakesEveryPress = true,
        };
        foreach (var type in resources)
        {
            // The icon's second argument is what a product's cell passes as its capacity. For a
            // box that is the box type, so one type has to stand for them all.
            var button = new PlateButton($"To {type}", Style.Quiet)
            {
                Size = new(380, ShortcutHeight), FontSize = Style.TextSize, Text = ShopNames.GetTitleShopGroup(type)!,
                Picture = MenuItemStorageBehaviour.GetProductIcon(type, type == ProductType.Box ? (int)BoxType.Premium1 : 1),
            };
            // The behaviour joins a list shared by these buttons: a press lights this one, quiets
            // the others and navigates to its type.
            button.Add(new ShopRadioButtonBehaviour { Button = button, ProductType = type });
            row.Children.Add(button);
        }
        return row;
    }

    /// <summary>
    /// Built hidden, for its owner to show. The text must come translated, and without ways out the
    /// row of buttons is empty.
    /// </summary>
    static Column Notice(string name, string text, params Element[] waysOut)
    {
        var buttons = new Row("Ways") { Gap = Gap, FitWidth = true, FitHeight = true };
        foreach (var button in waysOut) buttons.Children.Add(button);
        return new(name)
        {
            Anchor = Anchor.Fill, Gap = 30, Align = Align.Middle, Active = false,
            Children =
            {
                new IconView("Stall", Pictures.Stall, 280, Color.White),
                new BodyText("Notice") { Size = new(1200, 100), Align = Align.Middle, FontSize = Style.HeadingSize, Text = text },
                buttons,
            },
        };
    }

    static PlateButton WayOut(string caption, Currency currency) =>
        new($"To {currency}") { Size = new(360, 92), Text = caption.ToUpper(), Picture = Pictures.Currencies[currency] };

    /// <summary>
    /// For ordinary goods this makes the same GetProductIcon call as ShopItemBehaviour.UpdateItem,
    /// so change the two together. Entries can be null, and a product of a kind not named here
    /// yields none.
    /// </summary>
    static IEnumerable<Sprite?> PicturesOf(ShopProduct product) => product switch
    {
        OfferPack pack => [MenuItemStorageBehaviour.GetPackIcon(PackExtensions.GetTypeById(pack.Id)), ShopPackItemBehaviour.SkinOf(pack)],
        ShopSoft or ShopHard or ShopConsumable or ShopBox => [MenuItemStorageBehaviour.GetProductIcon(product.Type, product.Capacity)],
        ShopBoost => [Pictures.Booster],
        _ => [],
    };

    /// <summary>At least as wide as the page, so that a few groups stand in its middle.</summary>
    sealed class GroupRow : Row
    {
        public GroupRow() : base("Row")
        {
            // The class name is needed: inside a Row, plain Padding means the row's own property,
            // which is set to 8 below.
            Gap = ShopView.Padding;
            Padding = 8;
            Align = Align.Middle;
            FitWidth = true;
        }

        /// <summary>
        /// Takes the larger width of the content with its margins and the parent. In a parent of
        /// 2000, content of 900 reports 2000 and is centred, while content of 2600 reports 2600 and
        /// scrolls. Without a parent the lower limit is 0.
        /// </summary>
        public override Vector2 PreferredSize =>
            Vector2.Max(base.PreferredSize + new Vector2(2 * Style.ScreenMargin, 0), new(ParentElement?.Width ?? 0, 0));
    }
}
