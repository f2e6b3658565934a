/*
 * Builds the screen for the end of a season and hands its controls to
 * BattlePassFinishSeasonBehaviour. Layout gives each of the three steps the same shape, a middle
 * part over a row of actions, and all three lie in one content element under a shared description.
 * The behaviour fades that element as a whole and activates one layout at a time. Cells are passed
 * as factories, since their number is known only when a step is prepared.
 */
using Game.Content;
using Game.Menu;
using Game.Shop;
using Game.Ui;

namespace Game.Progression;

/// <summary>The screen at the end of a season, with a layout for each of its three steps.</summary>
public static class FinishSeasonView
{
    const float ButtonHeight = 100;

    public static BattlePassFinishSeasonBehaviour AddTo(MenuFrame menu)
    {
        var emblem = new Showcase("Season", 260) { Y = 110, Size = new(760, 360) };
        var question = new BodyText("Question") { Y = -180, Size = new(1400, 170), Align = Align.Middle, FontSize = 38, MinFontSize = 28 };
        var cost = new AmountView("Cost", Pictures.Currencies[Currency.Hard], 36);
        var extend = Main(GetString("Extend season"));
        // Both carry the same text but do different things: buy starts a store purchase, while
        // take only reopens the menu.
        PlateButton buy = Main(GetString("Take rewards")), take = Main(GetString("Take rewards"));
        take.Add(new KeyClick(GameAction.Confirm)); // the other two cost something
        PlateButton refuseExtension = Refusal(), refuseElite = Refusal();
        // Starts without a picture; PrepareElite sets the icon of the elite pass.
        var badge = new IconView("Elite", null, ButtonHeight, Color.White);
        var price = new Heading("Price") { FitWidth = true, FitHeight = true, Wraps = false };
        CellShelf eliteCells = new(), rewardCells = new();
        // The emblem and the question share a plain element because Layout overwrites the Y of its
        // middle part. Their own offsets of 110 and -180 survive inside it and end up at 136 and
        // -154.
        var extension = Layout("Extension", new Element { Children = { emblem, question } }, refuseExtension, extend, cost);
        var elite = Layout("Elite", eliteCells, refuseElite, buy, badge, price);
        elite.Children.Add(new StoreNote { Anchor = Anchor.Bottom, Y = 8, Align = Align.Middle });
        var rewards = Layout("Rewards", rewardCells, take);

        var description = new Heading("Description")
        {
            Anchor = Anchor.Top, Y = -24, Size = new(1600, 90), Align = Align.Middle, FontSize = Style.HugeSize, Color = Style.Gold,
            MinFontSize = Style.HeadingSize, Wraps = false,
        };
        var content = new Element("Content") { Anchor = Anchor.Fill, Children = { description, extension, elite, rewards } };
        var screen = new MenuScreen("SeasonEnd")
        {
            Title = { X = Style.ScreenMargin, Text = GetString("Season is over").ToUpper() },
            Body = { Children = { new Panel { Size = new(MenuScreen.BodyWidth, 910), Children = { content } } } },
        };
        // Without a back button the player leaves only through the buttons of a step, so each
        // layout needs one that leads on.
        return menu.AddScreen(screen, new BattlePassFinishSeasonBehaviour
        {
            Parent = menu.Navigation, HideBackButton = true, Content = content, DescriptionText = description,
            ExtendLayout = extension, SeasonIcon = emblem.Picture, ExtendText = question, CostText = cost.Number,
            ExtendButton = extend, ExtendCancelButton = refuseExtension,
            EliteLayout = elite, EliteCells = eliteCells, EliteIcon = badge, PriceText = price,
            BuyButton = buy, EliteCancelButton = refuseElite, EliteTemplate = () => LevelCellView.Build(isElite: true),
            RewardsLayout = rewards, RewardCells = rewardCells, TakeButton = take, RewardTemplate = Cell,
        });
    }

    static Element Layout(string name, Element middle, params Element[] actions)
    {
        var row = new Row("Actions") { Anchor = Anchor.BottomEdge, Y = 44, Height = ButtonHeight, Gap = 28, Align = Align.Middle };
        foreach (var action in actions) row.Children.Add(action);
        // Replaces any Y the caller has set, lifting the middle part to make room for the row
        // below.
        middle.Y = 26;
        // Starts inactive, so no step shows until SwitchLayout activates the one that is due.
        return new(name) { Anchor = Anchor.Fill, Active = false, Children = { middle, row } };
    }

    /// <summary>
    /// The width of 560 leaves room for long translations beside the refusal's 320.
    /// </summary>
    static PlateButton Main(string text) =>
        new("Confirm", Style.Main) { Size = new(560, ButtonHeight), FontSize = 38, Text = text.ToUpper() };

    static PlateButton Refusal() => new("Refuse") { Size = new(320, ButtonHeight), Text = GetString("Nope").ToUpper() };

    /// <summary>
    /// Makes a new plate at each call, as an element can fill only one place in the shelf. The
    /// icon, count and frame start neutral and get their values from the behaviour's Show methods,
    /// which also switch the frame on for cards alone.
    /// </summary>
    static BattlePassFinishCellBehaviour Cell()
    {
        var icon = new IconView("Icon", null, 180, Color.White) { Y = 14 };
        var count = new Heading("Count") { Anchor = Anchor.BottomEdge, Y = 10, Height = 50, Align = Align.Middle };
        var frame = new Plate("CardFrame") { Anchor = Anchor.Fill, Margin = 12, Look = Style.Veil with { Radius = 14 }, Opacity = 0.4f };
        var plate = new Plate("Reward") { Children = { frame, icon, count } };
        return plate.Add(new BattlePassFinishCellBehaviour { Plate = plate, Icon = icon, CountText = count, CardFrame = frame });
    }
}
