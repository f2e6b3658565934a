/*
 * Builds the element trees of the pass's two popups and registers each with its behaviour through
 * MenuFrame.AddScreen. The announcement is complete once built, apart from its four points, which
 * are added when it is first shown. The level-up popup is a frame with empty texts: its labels,
 * cells and buttons are handed to BattlePassLevelUpBehaviour, whose Initialize fills them and
 * picks the visible buttons. The private helpers keep banners, confirm buttons and captions alike
 * in both.
 */
using Game.Backend;
using Game.Content;
using Game.Menu;
using Game.Shop;
using Game.Ui;

namespace Game.Progression;

/// <summary>The two popups of the pass: its announcement, and the one for a new level.</summary>
public static class PassPopupViews
{
    /// <summary>
    /// Sets the height of the buttons and also the space kept free above them: the announcement's
    /// points start at 96 + 24 = 120 from the bottom, the level-up stage at 96 + 28 = 124.
    /// </summary>
    const float ButtonHeight = 96;

    public static BattlePassTutorialBehaviour AddAnnouncement(MenuFrame menu)
    {
        var inspect = Confirm(GetString("Inspect"));
        inspect.Anchor = Anchor.Bottom;
        var popup = new MenuPopup("PassAnnouncement", new(1500, 830))
        {
            Title = { Text = GetString("Announcement").ToUpper() },
            Body = { Children = { Banner("Season", y: 0, GetString("Battle pass")), inspect } },
        };
        // The order matters, because the points below take their pictures by index.
        Sprite[] pictures =
        [
            Pictures.Currencies[Currency.Pass], Pictures.Of(BoxType.Gold), Pictures.Tasks, Pictures.ElitePasses[0],
        ];
        menu.PreparePictures(pictures);
        // The points are built at the first showing and not with the menu; their pictures are
        // handed to PreparePictures beforehand.
        popup.WhenFirstShown(() => popup.Body.Children.Add(new Row("Info")
        {
            Anchor = Anchor.Fill, OffsetMin = new(0, ButtonHeight + 24), OffsetMax = new(0, -96), Gap = 24,
            ShareLength = true, StretchAcross = true,
            Children =
            {
                Point(pictures[0], GetString("Earn glory points by participating in battles and completing tasks")),
                Point(pictures[1], GetString("Increase your season level and receive unique rewards")),
                Point(pictures[2], GetString("Discover new battle tasks every day")),
                Point(pictures[3], GetString("Purchase Elite Pass to receive ultimate rewards")),
            },
        }));
        return menu.AddScreen(popup, new BattlePassTutorialBehaviour
        {
            Parent = menu.Navigation, IsPopup = true, CloseButton = popup.CloseButton, InspectButton = inspect,
        });
    }

    /// <summary>
    /// The menu's ShopNavigationBehaviour must be set before this call, since the buy button is
    /// added to its list.
    /// </summary>
    public static BattlePassLevelUpBehaviour AddLevelUp(MenuFrame menu)
    {
        var (free, elite) = (LevelCellView.Build(isElite: false), LevelCellView.Build(isElite: true));
        var (freeLayout, freeText) = Captioned(free.View);
        var (eliteLayout, eliteText) = Captioned(elite.View);
        var rewards = new Row("Rewards") { Anchor = Anchor.Fill, Align = Align.Middle, Children = { freeLayout, eliteLayout } };
        // The description takes the top 44 units, this banner 46 to 126, and the stage starts at
        // 140, so a change to one height means moving the others. The text stays empty until
        // Initialize writes the level or season.
        var level = Banner("Level", y: -46, "");
        // Both buttons answer the Confirm key, which is unambiguous because Initialize shows the
        // first just without the elite pass and the second just with it.
        PlateButton takeOne = Confirm(GetString("Take reward")), takeAll = Confirm(GetString("Take rewards"));
        var buy = new PlateButton("BuyElite", Style.Advised) { Size = takeOne.Size, Text = GetString("Buy elite pass").ToUpper() };
        // BattlePassLevelUpBehaviour shows and hides this button but listens to no click on it;
        // the shop's list is its one link to the purchase.
        menu.Navigation.ShopNavigationBehaviour!.BuyElitePassButtons.Add(buy);
        var popup = new MenuPopup("PassLevelUp", new(1120, 830))
        {
            Body =
            {
                Children =
                {
                    new BodyText("Description")
                    {
                        Anchor = Anchor.TopEdge, Height = 44, Align = Align.Middle, FontSize = 30,
                        Text = GetString("You have reached").ToUpper(),
                    },
                    level,
                    new Showcase("Stage", 420)
                    {
                        Anchor = Anchor.Fill, OffsetMin = new(0, ButtonHeight + 28), OffsetMax = new(0, -140),
                        Picture = { Active = false }, Children = { rewards },
                    },
                    new Row("Actions")
                    {
                        Anchor = Anchor.BottomEdge, Height = ButtonHeight, Gap = 30, Align = Align.Middle,
                        Children = { takeOne, takeAll, buy },
                    },
                },
            },
        };
        return menu.AddScreen(popup, new BattlePassLevelUpBehaviour
        {
            Parent = menu.Navigation, IsPopup = true, TitleText = popup.Title, LevelText = level, RewardsRow = rewards,
            FreeLayout = freeLayout, FreeCell = free, EliteCell = elite, FreeTakeText = freeText, EliteTakeText = eliteText,
            CloseButton = popup.CloseButton, TakeRewardButton = takeOne, TakeRewardsButton = takeAll, BuyButton = buy,
        });
    }

    static Heading Banner(string name, float y, string text) => new(name)
    {
        Anchor = Anchor.TopEdge, Y = y, Height = 80, Align = Align.Middle, FontSize = Style.HugeSize, MinFontSize = Style.TitleSize,
        Color = Style.Gold, Text = text.ToUpper(),
    };

    static PlateButton Confirm(string text)
    {
        var button = new PlateButton("Confirm", Style.Main) { Size = new(460, ButtonHeight), Text = text.ToUpper() };
        button.Add(new KeyClick(GameAction.Confirm));
        return button;
    }

    /// <summary>
    /// The picture ends 246 units below the top and the text starts at 254, which leaves a gap of
    /// 8; both insets must change together.
    /// </summary>
    static Element Point(Sprite picture, string text) => new Plate("Point")
    {
        Look = Style.Inset,
        Children =
        {
            new Showcase("Picture", 180, picture) { Anchor = Anchor.TopEdge, OffsetMin = new(16, -246), OffsetMax = new(-16, -16) },
            new BodyText("Text")
            {
                Anchor = Anchor.Fill, OffsetMin = new(18, 12), OffsetMax = new(-18, -254), Align = Align.Middle,
                FontSize = 28, MinFontSize = Style.SmallSize, Text = text,
            },
        },
    };

    /// <summary>
    /// The layout is returned so that caption and cell can be hidden as one, as Initialize does for
    /// a free level without a reward; the caption is returned so that its text can be set later.
    /// </summary>
    static (Element Layout, Label Caption) Captioned(Element cell)
    {
        var caption = new Heading("Caption") { Size = new(290, 76), Align = Align.Middle, FontSize = 28, MinFontSize = Style.SmallSize };
        return (new Column("Reward") { Gap = 6, FitWidth = true, FitHeight = true, Children = { caption, cell } }, caption);
    }
}
