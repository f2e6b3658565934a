/*
 * Builds, in code, the overlay laid over the first battle and hands back the behaviour that shows
 * and hides its parts. Build makes the pieces with one helper each, stores them in a
 * TutorialUiBehaviour, then hangs them on a canvas in drawing order. The behaviour later switches
 * the same element objects, so a piece must be both assigned to its property and added to the
 * tree. Most pieces start hidden, while the loading screen starts shown to cover the scene as it
 * is prepared. The victory picture's contents are only created when it is first shown.
 */
using System.Numerics;
using Game.Battle.Hud;
using Game.Content;
using Game.Ui;

namespace Game.Tutorial;

/// <summary>
/// The element tree of the first battle's overlay. Only the loading screen, the skip button and the pointer hints' notes take touches.
/// </summary>
public static class TutorialUiView
{
    /// <summary>Above the HUD, below the popups.</summary>
    const int CanvasOrder = 100;

    /// <summary>
    /// The lessons' margin and the clamp in CenterInWindow use the same HUD margin, so a picture
    /// moved to a stick keeps the distance from the window's edge that the other lessons have.
    /// </summary>
    const float Edge = HudStyle.EdgeMargin;

    /// <summary>Light, because the hints' blue and red must be read on it.</summary>
    static readonly PlateLook paper = Style.Knob with { Bottom = Color.Rgb(0xE6ECFF), OutlineWidth = 4, Radius = 32, Lip = 7 };

    /// <summary>
    /// Returns the behaviour rather than the canvas. TutorialManager.AddTo reaches the tree through
    /// the behaviour's Object and puts it under the scene's root.
    /// </summary>
    public static TutorialUiBehaviour Build()
    {
        var (hintPanel, hintText, hintPictures) = HintPanel();
        // Both demos become children of the one rotation picture and are also kept as properties,
        // because ShowRotationTutorial activates one and deactivates the other.
        Element aim = new AimDemo(), autoFire = new AutoFireDemo();
        var position = StickHand("Move", Anchor.BottomLeft, new MoveDemo());
        var rotation = StickHand("Aim", Anchor.BottomRight, aim, autoFire);
        // A sibling of the rotation picture, not its child: HideRotationTutorial deactivates the
        // picture while the label stays and drops to 124 + 12 = 136 units. It takes the picture's
        // width so that the two line up in the same corner.
        var rotationText = new Heading("Aim label")
        {
            Anchor = Anchor.BottomRight, Size = new(rotation.Width, 84),
            Align = Align.Middle, VerticalAlign = Align.End, MinFontSize = Style.SmallSize, Color = Style.Gold, Active = false,
        };
        var overlay = new TutorialUiBehaviour
        {
            Lessons = new("Lessons") { Anchor = Anchor.Fill, Margin = Edge },
            HintPanel = hintPanel, HintText = hintText, HintPictures = hintPictures,
            MainMission = MainMission(), HoldDeviceTutorial = HoldDevice(),
            PositionTutorial = position, RotationTutorial = rotation, RotationMoveDemo = aim, RotationTapDemo = autoFire,
            RotationHintText = rotationText, RotationTapBigHint = BigHint(),
            WeaponPickupHint = new("Pickup hint", GetString("Press here to take it"), -Vector2.UnitY, GameAction.TakeLoot)
            {
                BlocksTouches = true,
            },
            InventoryTapHint = new("Crafting hint", GetString("Craft is available! Press here!"), Vector2.UnitY, GameAction.Crafting)
            {
                BlocksTouches = true, NoteShift = new(200, 0), // clear of the HUD's craft notice
            },
            WeaponCraftHint = new("Formula hint", GetString("To craft weapon, tap on it"), Vector2.UnitX),
            WayToGun = new("Way to the gun", Style.Gold, side: 84, radius: 230) { Active = false },
            FocusPanel = new(), EndPanel = Victory(), LoadingScreen = LoadingScreen(),
            SkipButton = new("Skip") { AnchoredPosition = new(-Edge, -2 * Edge - HudStyle.PillHeight) },
        };
        // Later entries are drawn over earlier ones, so the pointers lie over the focus frame, and
        // the hint panel and the two large panels lie over the pointers. A new lesson must be
        // added here as well as to its property, or it is never in the tree.
        Element[] lessons =
        [
            position, rotation, rotationText, overlay.WayToGun, overlay.RotationTapBigHint, overlay.FocusPanel,
            overlay.WeaponPickupHint, overlay.InventoryTapHint, overlay.WeaponCraftHint, hintPanel, overlay.MainMission,
            overlay.HoldDeviceTutorial,
        ];
        foreach (var lesson in lessons)
        {
            // The &= can only take touches away: a pointer hint keeps the value it already has,
            // and other lessons get false, so that the sticks and buttons beneath them still work.
            lesson.BlocksTouches &= lesson is PointerHint;
            overlay.Lessons.Children.Add(lesson);
        }
        // The end panel, loading screen and skip button are siblings of Lessons, so they stay
        // visible when TutorialManager.LateUpdate sets the lessons' opacity to 0. The skip button
        // comes last, which keeps it above the loading screen and usable while that is up.
        var canvas = new Canvas("Tutorial")
        {
            Order = CanvasOrder, Children = { overlay.Lessons, overlay.EndPanel, overlay.LoadingScreen, overlay.SkipButton },
        };
        return canvas.Add(overlay);
    }

    /// <summary>
    /// Builds the mentor's speech panel and returns the parts ShowHint changes: the text, and the
    /// pictures of which it activates one.
    /// </summary>
    static (SlidingView Panel, Label Text, Element[] Pictures) HintPanel()
    {
        // The text is 224 - 2 * 24 = 176 units high. A larger textWidth widens the bubble and the
        // whole panel, since both widths are summed from these numbers below.
        const float height = 224, mentorWidth = 210, textWidth = 580, padding = 24, inset = 12;
        var text = new BodyText("Text")
        {
            Anchor = Anchor.Left, X = padding, Size = new(textWidth, height - 2 * padding), Align = Align.Middle, FontSize = 38,
            MinFontSize = Style.SmallSize, Color = Style.Ink,
        };
        // ShowHint uses a hint's number as the index into this array. That works as long as the
        // BattleHint values run from 0 without gaps, because GetValues returns them in ascending
        // order.
        var pictures = Array.ConvertAll(Enum.GetValues<BattleHint>(), BattleHints.PictureOf);
        var stage = new Plate("Picture")
        {
            Anchor = Anchor.Right, X = -inset, Size = new(ControlDemo.DemoWidth + inset, ControlDemo.DemoHeight),
            Look = Style.Panel with { Radius = 22, Lip = 0, OutlineWidth = 0 },
        };
        // The pictures are stacked in the same place, and ShowHint leaves one of them active.
        foreach (var picture in pictures) stage.Children.Add(picture);
        // Padding on both sides of the text, then the picture's plate and its inset from the
        // right: 580 + 48 + stage width + 12.
        var bubbleWidth = textWidth + 2 * padding + stage.Width + inset;
        // The mentor is 256 units wide and starts at -22, so it reaches 234 and overlaps the
        // bubble, which begins at 210, by 24. It follows the bubble in the list so as to be drawn
        // over it.
        var panel = new SlidingView("Hint", slide: -40)
        {
            Size = new(mentorWidth + bubbleWidth, height),
            Children =
            {
                new Plate("Bubble") { Anchor = Anchor.RightEdge, Width = bubbleWidth, Look = paper, Children = { text, stage } },
                new Image("Mentor") { Anchor = Anchor.Left, X = -22, Size = new(256), Sprite = FigurePictures.Mentor },
            },
        };
        return (panel, text, pictures);
    }

    /// <summary>
    /// Makes the hidden plate that shows a hand working a stick, with its demos on top of each
    /// other. The corner is only a starting place: CenterInWindow moves the plate to the real stick
    /// before it is shown.
    /// </summary>
    static Plate StickHand(string name, Anchor corner, params Element[] demos)
    {
        var plate = new Panel($"{name} hand")
        {
            Anchor = corner, Size = new(ControlDemo.DemoWidth + 30, ControlDemo.DemoHeight + 10), Active = false, HasOwnLayer = true,
        };
        foreach (var demo in demos) plate.Children.Add(demo);
        return plate;
    }

    /// <summary>
    /// The text is 990 units wide and ends 40 from the right of 1240, so it begins at 210 and
    /// leaves the space before that to the emblem.
    /// </summary>
    static SlidingView MainMission() => new("Main mission", -120, slide: 60)
    {
        Anchor = Anchor.Top, Size = new(1240, 140),
        Children =
        {
            new Panel { Anchor = Anchor.Fill },
            new Element { Anchor = Anchor.Left, X = 110, Children = { BattleHints.Emblem("camping-tent", Style.Advised, 170) } },
            new Heading("Text")
            {
                Anchor = Anchor.Right, X = -40, Size = new(990, 90), Align = Align.Middle,
                Text = GetString("Get to mercenaries camp").ToUpper(),
            }.OneLine(Style.HugeSize),
        },
    };

    /// <summary>
    /// Slides in and out through IsShown, unlike the stick pictures, which are switched with
    /// Active.
    /// </summary>
    static SlidingView HoldDevice() => new("Hold device", slide: -40)
    {
        Size = new(1120, 630),
        Children =
        {
            new Panel { Anchor = Anchor.Fill },
            HudStyle.Line("Text", Anchor.Top, -36, new(1020, 80), Style.HugeSize, GetString("Hold your device like this").ToUpper()),
            new HandsDemo { Y = -52 },
        },
    };

    /// <summary>
    /// Has an AutoFireDemo of its own, since the one in the rotation picture is hidden together
    /// with that picture. The text begins at 1180 - 30 - 880 = 270, to the right of the demo.
    /// </summary>
    static Panel BigHint() => new("Auto fire")
    {
        Anchor = Anchor.Top, Size = new(1180, 130), Active = false, HasOwnLayer = true,
        Children =
        {
            new AutoFireDemo { Anchor = Anchor.Left, X = 20, Scale = 0.75f },
            new Heading("Text")
            {
                Anchor = Anchor.Right, X = -30, Size = new(880, 120), Align = Align.Middle, FontSize = 44,
                MinFontSize = Style.SmallSize, Color = Style.Gold, Text = GetString("Press on joystick to auto fire").ToUpper(),
            },
        },
    };

    /// <summary>
    /// Until SetEndPanel first shows it, the view is an empty element that fills the window and
    /// lets touches through.
    /// </summary>
    static SlidingView Victory()
    {
        var view = new SlidingView("Victory") { Anchor = Anchor.Fill, HasOwnLayer = false, BlocksTouches = false };
        // Runs once, at the first showing, so a skipped or abandoned battle never creates these
        // pictures. The shade is added first and the confetti last, which puts the award between
        // them.
        view.WhenFirstShown(() =>
        {
            var word = HudStyle.Line("Text", Anchor.Center, 310, new(1400, 200), 170, GetString("Victory").ToUpper());
            word.Color = Style.Gold;
            var award = new Element("Award")
            {
                HasOwnLayer = true,
                Children =
                {
                    new Image("Rays") { Sprite = Sunburst.Of(Style.Gold), Size = new(1000), Y = -40 },
                    new Image("Wreath") { Sprite = LaurelWreath.Sprite, Size = new(640), Y = -50 },
                    new Element { Y = -30, Children = { BattleHints.Emblem("trophy-cup", Style.Advised, 290) } },
                    word,
                },
            };
            view.Children.Add(new Image("Shade") { Anchor = Anchor.Fill, Color = Style.Shade, HasOwnLayer = true });
            view.Children.Add(award);
            view.Children.Add(new Confetti(pace: 2));
            // The award grows from 0.6 of its size to full size in half a second. OutBack takes t
            // slightly past 1 before it settles, so the scale overshoots 1 and comes back.
            Tween.Run(award, 0.5f, t => award.Scale = 0.6f + 0.4f * t, Curves.OutBack);
        });
        return view;
    }

    /// <summary>
    /// Starts shown, because the overlay joins the scene before PrepareTutorial has run.
    /// HideLoadingScreen removes it, and HideCanvas brings it back when the battle is abandoned.
    /// </summary>
    static SlidingView LoadingScreen() => new("Loading", isShown: true)
    {
        Anchor = Anchor.Fill,
        Children =
        {
            new Backdrop(),
            new Element { X = 200, Y = 20, Children = { BattleHints.Emblem("camping-tent", Style.Advised, 460) } },
            new Image("Mentor") { X = -230, Y = 70, Size = new(560), Sprite = FigurePictures.Mentor },
            new Row("Status")
            {
                Anchor = Anchor.Bottom, Y = 70, Gap = 28, FitWidth = true, FitHeight = true,
                Children = { new Spinner(), new Heading { Text = GetString("Loading").ToUpper(), FitWidth = true, FitHeight = true } },
            },
        },
    };
}
