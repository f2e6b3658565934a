/*
 * Builds the olympiad's information screen and attaches the behaviour that runs it. Three tab
 * buttons stand on the left; the rules and a scrolling list of prizes share the space on the
 * right, where the behaviour shows one at a time. The rule rows exist from the start but get their
 * texts from the behaviour. The prize rows are created on demand, when the behaviour calls the
 * AddRewardCell function it is given.
 */
using Game.Content;
using Game.Shop;
using Game.Ui;

namespace Game.Menu;

/// <summary>The olympiad's information screen: four rules, or a row for each band of prizes.</summary>
public static class OlympiadInformationView
{
    const float PageWidth = 1400, TabWidth = 410, Gap = 22;

    public static void AddTo(MenuFrame menu)
    {
        MenuButton rules = Tab("Rules", "scroll-unfurled"), rewards = Tab("Rewards", "present"), board = Tab("Board", "podium-winner");
        // The order matters: picture i stands beside the sentence that the behaviour writes to
        // RulesText[i]. It writes indexes 0 to 3, so four pictures are needed.
        Sprite[] pictures =
        [
            Pictures.Sign("crossed-swords", Style.Icon), Pictures.Sign("podium-winner", Style.Green), Pictures.Of(Currency.Hard, 5),
            Pictures.Sign("laurel-crown", Style.Gold),
        ];
        var lines = new Label[pictures.Length];
        var rulesPanel = new Column("RulesPanel") { Anchor = Anchor.TopRight, Width = PageWidth, FitHeight = true, Gap = Gap };
        // Each call adds a row and stores its label at the same index, which leaves no gap in the
        // array handed to the behaviour.
        for (var i = 0; i < pictures.Length; i++) rulesPanel.Children.Add(Rule(pictures[i], out lines[i]));
        // The extra 24 makes up for a padding of 12 on both sides: 1424 - 24 leaves the 1400 that
        // a row takes. The scroll view's shift of 12 then lines the rows up with the rules.
        var bands = new Column("Bands") { Anchor = Anchor.TopLeft, Width = PageWidth + 24, FitHeight = true, Gap = Gap, Padding = 12 };
        var rewardsPanel = new ScrollView("RewardsPanel") { Anchor = Anchor.RightEdge, X = 12, Width = bands.Width, Content = bands };
        var screen = new MenuScreen("OlympiadInformation")
        {
            Body =
            {
                Children =
                {
                    new Column("Tabs")
                    {
                        Anchor = Anchor.TopLeft, Gap = Gap, FitWidth = true, FitHeight = true,
                        Children = { rules.Object, rewards.Object, board.Object },
                    },
                    rulesPanel, rewardsPanel,
                },
            },
        };
        // The function captures the list of bands, so each call appends one row there and returns
        // its cell for the behaviour to fill.
        screen.Add(new OlympiadInformationBehaviour
        {
            NavigationItem = menu.AddScreen(screen), RulesTitleText = screen.Title, RulesText = lines,
            RulesPanel = rulesPanel, RewardsPanel = rewardsPanel, RulesButton = rules, RewardsButton = rewards, CloseButton = board,
            AddRewardCell = () => AddBand(bands),
        });
    }

    static MenuButton Tab(string name, string icon) => MenuButtonView.Build(name, Icons.Get(icon), TabWidth);

    /// <summary>
    /// Returns the row and passes its still empty label out, as the text is set later by the
    /// behaviour.
    /// </summary>
    static Panel Rule(Sprite picture, out Label text) => new("Rule")
    {
        Size = new(PageWidth, 210),
        Children =
        {
            new IconView("Picture", picture, 150, Color.White) { Anchor = Anchor.Left, X = 44 },
            (text = new Heading("Text")
            {
                Anchor = Anchor.Fill, OffsetMin = new(240, 16), OffsetMax = new(-40, -16), FontSize = 42, MinFontSize = Style.TextSize,
            }),
        },
    };

    /// <summary>
    /// Creates an empty row; the cell it returns gets the label for the place and a function that
    /// adds prizes one by one.
    /// </summary>
    static OlympiadRewardCell AddBand(Element list)
    {
        var place = new Heading("Place") { Anchor = Anchor.Fill, Align = Align.Middle, FontSize = 36, MinFontSize = Style.TextSize };
        // Two columns of 540 starting at 300 end at 1380, just inside the row's 1400. A third
        // prize begins a second line.
        var prizes = new Grid("Prizes")
        {
            Anchor = Anchor.Left, X = 300, Columns = 2, Cell = new(540, 66), FitWidth = true, FitHeight = true,
        };
        // Must be read before the row joins the list: the count is 0 only for the first row, which
        // gets the highlighted badge.
        var look = list.Children.Count == 0 ? Style.Advised : Style.Plain;
        var badge = new Plate("Badge") { Anchor = Anchor.Left, X = 22, Size = new(240, 116), Look = look, Children = { place } };
        var band = new Panel("Band") { Size = new(PageWidth, 160), Children = { badge, prizes } };
        list.Children.Add(band);
        return band.Add(new OlympiadRewardCell
        {
            PlaceText = place, AddPrize = (picture, text) => prizes.Children.Add(Prize(picture, text)),
        });
    }

    /// <summary>
    /// Sets no size of its own, since the grid's cells provide it. The text starts at 78 to clear
    /// the picture, which is 62 wide.
    /// </summary>
    static Element Prize(Sprite picture, string text) => new("Prize")
    {
        Children =
        {
            new IconView("Picture", picture, 62, Color.White) { Anchor = Anchor.Left },
            new Heading("Text")
            {
                Anchor = Anchor.Fill, OffsetMin = new(78, 0), Text = text, FontSize = 30, MinFontSize = Style.SmallSize, Wraps = false,
            },
        },
    };
}
