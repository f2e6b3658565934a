/*
 * Builds the page of daily tasks and the cards that fill it. Build makes an empty row, the layout
 * for a day with nothing left and the countdown, and gives them to a TasksBehaviour together with
 * Card as its template. TasksBehaviour.Initialize then calls Card for each unclaimed task, and
 * TasksElementBehaviour.Initialize fills the result, so what is built here carries no task data.
 */
using Game.Backend;
using Game.Content;
using Game.Menu;
using Game.Shop;
using Game.Ui;

namespace Game.Progression;

/// <summary>The tasks' tab: a card for each task of the day, or the time until the next ones.</summary>
public static class DailyTasksView
{
    /// <summary>
    /// The content is 432 - 44 = 388 wide, which leaves 22 on each side of the card.
    /// </summary>
    const float CardWidth = 432, Inner = CardWidth - 44, ButtonHeight = 84;

    public static TasksBehaviour Build()
    {
        var cards = new Row("Tasks") { Anchor = Anchor.Fill, Gap = 24, Align = Align.Middle };
        // This heading both hosts the timer and is the label that the timer writes to.
        var wait = new Heading("NextTasks") { Y = -210, Size = new(1600, 70), Align = Align.Middle, FontSize = 42, MinFontSize = 30 };
        var empty = new Element("Unavailable")
        {
            Anchor = Anchor.Fill,
            Children = { new Showcase("Done", 260, Pictures.Tasks) { Y = 70, Size = new(640, 400) }, wait },
        };
        // The page starts hidden, and the row and the empty layout share its whole area;
        // TasksBehaviour turns the empty layout on when it has added no card.
        return new Panel("TasksPage") { Anchor = Anchor.Fill, Active = false, Children = { cards, empty } }.Add(new TasksBehaviour
        {
            TaskTemplate = Card, Container = cards, UnavailableLayout = empty,
            Countdown = wait.Add(new TimerBehaviour { TimerText = wait }),
        });
    }

    static TasksElementBehaviour Card(bool isElite)
    {
        // The parts are stacked by fixed distances from the card's top: picture 22 to 262, title
        // 270 to 370, bar 378 to 416, reward from 432. A taller part needs those below it moved.
        var picture = new Showcase("Picture", 210) { Anchor = Anchor.Top, Y = -22, Size = new(Inner, 240), LightColor = Style.Dim };
        var title = new Heading("Title")
        {
            Anchor = Anchor.Top, Y = -270, Size = new(Inner, 100), Align = Align.Middle, FontSize = 30, MinFontSize = Style.SmallSize,
        };
        var progress = new Bar("Progress") { Anchor = Anchor.Top, Y = -378, Size = new(Inner - 8, 38), FontSize = Style.TextSize };
        var reward = new AmountView("Reward", Pictures.Currencies[Currency.Pass], 38) { Anchor = Anchor.Top, Y = -432 };

        var advert = new PlateButton("SkipForAdvert")
        {
            Anchor = Anchor.Left, Size = new(160, ButtonHeight), FontSize = 26, IconSide = 40, Picture = Pictures.Currencies[Currency.Ads],
        };
        var cost = new AmountView("Cost", Pictures.Currencies[Currency.Hard], 26) { Anchor = Anchor.Bottom, Y = 4 };
        var caption = new Heading("Title")
        {
            Anchor = Anchor.TopEdge, Y = -6, Height = 34, Align = Align.Middle, FontSize = 24, MinFontSize = Style.SmallSize, Wraps = false,
            Text = GetString("Complete").ToUpper(),
        };
        // The width is what the advert button leaves: 388 - 174 = 214, and with the advert's 160
        // that makes 374, so 14 stay between the two.
        var pay = new PlateButton("SkipForHard", Style.Advised)
        {
            Anchor = Anchor.Right, Size = new(Inner - 174, ButtonHeight), Face = { Children = { caption, cost } },
        };
        var skip = new Element("Skip") { Anchor = Anchor.Fill, Children = { advert, pay } };
        var get = new PlateButton("Claim", Style.Main) { Size = new(Inner, ButtonHeight), Text = GetString("Get now").ToUpper() };
        // Covers the same area as the skip and claim buttons. TasksElementBehaviour.Initialize
        // activates exactly one of the three, so they never overlap on screen.
        var locked = new Plate("Lock")
        {
            Anchor = Anchor.Fill, Look = Style.Track,
            Children =
            {
                new IconView("padlock", 48) { Anchor = Anchor.Left, X = 16 },
                new Heading("Title")
                {
                    Anchor = Anchor.Fill, OffsetMin = new(70, 0), OffsetMax = new(-12, 0), Align = Align.Middle, Color = Style.Gold,
                    FontSize = 26, MinFontSize = Style.SmallSize, Text = GetString("Need elite pass").ToUpper(),
                },
            },
        };
        var frame = new SelectionFrame();
        var stamp = new CheckMark("Claimed", 180) { Anchor = Anchor.Center, AnchoredPosition = new(0, 170) };
        // The icon comes from the pass's root, and is null if the root does not exist yet when the
        // card is built.
        var badge = new IconView("Elite", BattlePassRootBehaviour.Instance?.ElitePassIcon, 96, Color.White)
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(26, -28), Active = isElite,
        };
        var card = new Plate(isElite ? "EliteTask" : "Task")
        {
            Size = new(CardWidth, 626), Look = isElite ? Style.Of(RarityToken.Rare) : Style.Quiet, HasOwnLayer = true,
            Children =
            {
                picture, badge, title, progress, reward, frame, stamp,
                new Element("Actions") { Anchor = Anchor.Bottom, Y = 26, Size = get.Size, Children = { skip, get, locked } },
            },
        };
        return card.Add(new TasksElementBehaviour
        {
            Picture = picture, TitleText = title, Progress = progress, RewardText = reward.Number, CostText = cost.Number,
            SkipLayout = skip, LockLayout = locked, CompleteBackLayout = frame, ClaimedMark = stamp,
            AdButton = advert, HardButton = pay, GetButton = get,
        });
    }
}
