/*
 * Builds the level-up popup once and hands its elements to a LevelUpScreenBehaviour, which fills
 * them for each announcement. Two layouts fill the same body and share the rays and the popup's
 * title, and the screen switches between them. The finished screen goes to an
 * InitiatorLevelUpBehaviour, which is registered as a service of the menu. Line and Button keep
 * the texts and buttons of both layouts alike.
 */
using Game.Content;
using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>The level-up popup: the reward or the rank's badge in turning rays of light, under falling confetti.</summary>
public static class LevelUpView
{
    const float Inner = 800, StageY = -10;

    public static void AddTo(MenuFrame menu)
    {
        // Both start without text: LevelText and RankText are set when a level is announced.
        Heading level = Line("Level", 240, 84, Style.Gold), rank = Line("Rank", -185, Style.HugeSize, Style.Text);
        // Starts hidden because it has no sprite yet. The screen activates it once the reward's
        // picture is set.
        var reward = new IconView("Reward", null, 320, Color.White) { Y = StageY, Active = false };
        var badge = new IconView("Badge", null, 320, Color.White) { Y = StageY + 30 };
        PlateButton get = Button("Get", GetString("Get") + "!"), inspect = Button("Inspect", GetString("Inspect new weapons"));
        var levelLayout = new Element("LevelLayout")
        {
            Anchor = Anchor.Fill,
            Children =
            {
                Line("Description", 325, 30, Style.Dim, GetString("You have reached")), level,
                reward, Line("Caption", -200, Style.HeadingSize, Style.Text, GetString("Reward")), get,
            },
        };
        // Starts inactive, so the level layout is the one on view until SetRewards chooses.
        var rankLayout = new Element("RankLayout")
        {
            Anchor = Anchor.Fill, Active = false,
            Children = { Line("Caption", 285, 84, Style.Gold, GetString("New rank")), badge, rank, inspect },
        };
        // Belongs to the body and not to a layout, so the same rays turn behind a reward and a
        // rank badge. They share StageY with the reward; the badge sits 30 higher.
        var rays = new Image("Rays") { Y = StageY, Size = new(620), Sprite = Sunburst.Of(Style.Gold.Fade(0.8f)), HasOwnLayer = true };
        rays.Add(new Spin { DegreesPerSecond = -14 });
        var popup = new MenuPopup("LevelUp", new(Inner + 88, 860)) { Body = { Children = { rays, levelLayout, rankLayout } } };
        // The confetti is created inside the callback, so building the menu does not create it.
        popup.WhenFirstShown(() => popup.Children.Add(new Confetti()));

        // TitleText is the popup's own title, which both layouts use, so the screen has to set it
        // for either case.
        var screen = menu.AddScreen(popup, new LevelUpScreenBehaviour
        {
            Parent = menu.Navigation, IsPopup = true, TitleText = popup.Title, CloseButton = popup.CloseButton,
            LevelLayout = levelLayout, LevelText = level, RewardIcon = reward, LevelButton = get,
            RankLayout = rankLayout, RankText = rank, RankIcon = badge, RankButton = inspect,
        });
        menu.Services.Add(new InitiatorLevelUpBehaviour { LevelUpScreen = screen });
    }

    static Heading Line(string name, float y, float fontSize, Color color, string text = "") => new(name)
    {
        Y = y, Size = new(Inner, fontSize * 1.5f), Align = Align.Middle, Wraps = false,
        FontSize = fontSize, MinFontSize = Style.TextSize, Color = color, Text = text.ToUpper(),
    };

    static PlateButton Button(string name, string text)
    {
        var button = new PlateButton(name, Style.Main)
        {
            Anchor = Anchor.Bottom, Size = new(660, 96), FontSize = 40, Text = text.ToUpper(),
        };
        // Both layouts' buttons take the same key, which relies on only one layout being active.
        button.Add(new KeyClick(GameAction.Confirm));
        return button;
    }
}
