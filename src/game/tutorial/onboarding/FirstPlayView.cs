/*
 * Lays out the first-play screen and returns the FirstPlayPanel that drives it. Build creates the
 * labels and buttons at once, because the panel needs references to them, but leaves the large
 * pictures until the screen is first shown. The texts of the story panel are set later by
 * FirstPlayPanel, so the labels are empty here. Sizes and positions shared with character creation
 * come from OnboardView.
 */
using System.Numerics;
using Game.Content;
using Game.Content.Town;
using Game.Loadout;
using Game.Menu;
using Game.Ui;
using static Game.Tutorial.OnboardView;

namespace Game.Tutorial;

/// <summary>The first-play panel: the player's figure between zombies, beside the story and the town that is still locked.</summary>
public static class FirstPlayView
{
    /// <summary>
    /// The inset at both sides of the story panel, and below the play button.
    /// </summary>
    const float Padding = 36;

    public static FirstPlayPanel Build(MenuFrame menu)
    {
        var title = new Heading("RoyaleTitle")
        {
            Anchor = Anchor.TopEdge, OffsetMin = new(Padding, -130), OffsetMax = new(-Padding, -24), Align = Align.Middle,
            Color = Style.Gold, FontSize = 88, MinFontSize = Style.TitleSize, Wraps = false,
        };
        var story = new BodyText("RoyaleDescription")
        {
            Anchor = Anchor.TopEdge, OffsetMin = new(Padding, -300), OffsetMax = new(-Padding, -134), Align = Align.Middle,
            FontSize = 30, MinFontSize = Style.SmallSize,
        };
        var unlock = new Heading("PlayDescription")
        {
            Anchor = Anchor.Fill, OffsetMin = new(116, 6), OffsetMax = new(-16, -6), FontSize = 32, MinFontSize = Style.SmallSize,
        };
        // The bottom inset of 104 equals the height of the caption strip, so the town's picture
        // ends where the caption begins.
        var view = new Mask("View") { Anchor = Anchor.Fill, OffsetMin = new(4, 104), OffsetMax = new(-4, -4), Radius = 19 };
        // Fills what the other parts leave free. The play button ends at 36 + 124 = 160 from the
        // bottom and the camp starts at 190; the story ends 300 below the top and the camp starts
        // at 316. Change these numbers together.
        var camp = new Plate("Camp")
        {
            Anchor = Anchor.Fill, OffsetMin = new(Padding, 190), OffsetMax = new(-Padding, -316), Look = Style.Inset,
            Children = { view, new Element("Caption") { Anchor = Anchor.BottomEdge, Height = 104, Children = { unlock } } },
        };
        var play = new PlateButton("StartPlay", Style.Main)
        {
            Anchor = Anchor.Bottom, Y = Padding, Size = new(PanelWidth - 2 * Padding, 124), FontSize = Style.HugeSize,
        };
        play.Add(new KeyClick(GameAction.Confirm));
        var close = new TenClickButton("ClosePanel") { Anchor = Anchor.TopLeft, AnchoredPosition = new(Style.ScreenMargin, -36) };
        // Settings stay within reach here, since AddScreen hides the header while this screen is
        // open.
        var settings = new RailButton("PanelSettings", Pictures.Sign("cog", Style.Dim))
        {
            Anchor = Anchor.BottomLeft, AnchoredPosition = new(Style.ScreenMargin, 64),
            OnClick = () => menu.Navigation.SettingsItem!.Open(),
        };
        settings.Caption.Text = GetString("Settings").ToUpper();
        // Empty for now, but already placed before the manikin, so the rays and zombies added
        // later still appear behind the player's figure.
        var scenery = new Element("Scenery") { X = FigureX, HasOwnLayer = true };
        var screen = new Element("FirstPlay")
        {
            Anchor = Anchor.Fill,
            Children =
            {
                new Backdrop(),
                scenery,
                new ManikinView(menu, ManikinStates.Info) { X = FigureX, Size = new(760, 1080) },
                new Panel("Story") { X = PanelX, Size = new(PanelWidth, PanelHeight), Children = { title, story, camp, play } },
                close, settings,
            },
        };
        // Puts off the pictures until they are needed, as most starts of the menu never open this
        // screen.
        screen.WhenFirstShown(() =>
        {
            scenery.Children.Add(new Image("Rays") { Sprite = Sunburst.Of(Style.Gold.Fade(0.6f)), Y = 40, Size = new(1200) });
            scenery.Children.Add(Zombie(new(-270, 30), isMirrored: true));
            scenery.Children.Add(Zombie(new(280, 70), isMirrored: false));
            view.Children.Add(new CoverImage("Town", TownPictures.Camp, Style.Ink));
            // Joins the caption strip beside the text. The lock takes 20 to 100 from the left, and
            // the text starts at 116.
            unlock.ParentElement!.Children.Add(new IconView("Lock", Pictures.Sign("padlock", Style.Gold), 80, Color.White)
            {
                Anchor = Anchor.Left, X = 20,
            });
        });
        // AddScreen runs while the initializer is evaluated, so the screen is registered with the
        // menu before the panel component is added to it.
        return screen.Add(new FirstPlayPanel
        {
            NavigationItem = AddScreen(menu, screen), StartPlay = play, CloseButton = close, RoyaleTitle = title,
            RoyaleDescription = story, PlayDescription = unlock, PlayButtonText = play.ShowCaption(),
        });
    }

    static IconView Zombie(Vector2 position, bool isMirrored) =>
        new("Zombie", FigurePictures.Zombie, 500, Color.Rgb(0xA9B6E6)) { AnchoredPosition = position, IsMirrored = isMirrored };
}
