/*
 * Builds the menu tutorial's canvas once and hands its elements to the components that run it.
 * AddTo makes the help and close buttons, Hint lays out the dimming, the highlight and the speech
 * bubble, and Phases ties each step to a control of the menu. Everything meets in a
 * TutorialMenuBehaviour, which gets the phases, the hint and the buttons. The controls are looked
 * up in the menu, so AddTo has to run after they are built, and before OnboardView.AddTo, which
 * looks up the TutorialMenuBehaviour made here.
 */
using Game.Loadout;
using Game.Menu;
using Game.Shop;
using Game.Ui;
using SkiaSharp;

namespace Game.Tutorial;

/// <summary>The menu tutorial's canvas, with the dimming and the bubble, and its phases with the buttons that they point at.</summary>
public static class TutorialMenuView
{
    /// <summary>Above the menu and its search, below the toasts and the shared popups.</summary>
    const int CanvasOrder = 50;

    /// <summary>Below the header, whose money the player is asked to spend.</summary>
    const float ButtonsTop = 130;

    /// <summary>
    /// Shared by the bubble and its arrows, so that fill, outline colour and outline width match
    /// where they meet.
    /// </summary>
    static readonly PlateLook paper = Style.Knob with { OutlineWidth = 5, Radius = 36, Lip = 0, Bottom = Color.White };

    /// <summary>Points down. Its upper edge covers the bubble's outline.</summary>
    static readonly Sprite arrow = new(64, 44, (canvas, _) =>
    {
        // The path is left open at the top: the fill closes it by itself, while the stroke draws
        // just the two slanted sides. The last rectangle, in the fill colour, then wipes out the
        // strip where the arrow joins the bubble.
        using var shape = SKPath.ParseSvgPathData("M5 7L32 39L59 7");
        using var fill = Painting.Paint(paper.Top);
        using var line = Painting.Paint(paper.Outline);
        line.Style = SKPaintStyle.Stroke;
        line.StrokeWidth = paper.OutlineWidth;
        line.StrokeJoin = SKStrokeJoin.Round;
        canvas.DrawPath(shape, fill);
        canvas.DrawPath(shape, line);
        canvas.DrawRect(5, 0, 54, 7.5f, fill);
    });

    public static void AddTo(MenuFrame menu)
    {
        // The same button serves twice: its caption goes to the menu's texts, and the button
        // itself to the behaviour below.
        var help = new PlateButton("Help") { Size = new(280, 60), IconSide = 40, Icon = "help", FontSize = Style.TextSize };
        var close = new TenClickButton("Close tutorial", "cancel");
        menu.Texts.TutorialTitleText = help.ShowCaption();
        var hint = Hint(new Row("Buttons")
        {
            Anchor = Anchor.TopRight, AnchoredPosition = new(-Style.ScreenMargin, -ButtonsTop), Gap = 18, FitWidth = true, FitHeight = true,
            Children = { help, close },
        }, menu.Find<CardInfoBehaviour>().UpgradeBehaviour.Celebration);
        var canvas = new Canvas("Tutorial") { Order = CanvasOrder, Children = { hint.Object } };
        // The spread runs the lazy Select at once, so the phases are on the canvas before the
        // behaviour that receives them is added.
        canvas.Add(new TutorialMenuBehaviour
        {
            Phases = [.. Phases(menu).Select(phase => canvas.Add(phase))], HintBehaviour = hint, OpenTutorialButton = help,
            CloseMenuTutorialButton = close, TutorialNavigationBehaviour = GamePagesTutorialView.AddTo(menu),
            SettingsButton = menu.Home.SettingsButton,
        });
        menu.AddCanvas(canvas);
    }

    /// <summary>
    /// The phases go from creating a box and opening it, through crafting and upgrading a card, to
    /// the play button. Chests[0] and Slots[1] need at least one chest and two slots, or building
    /// the menu throws.
    /// </summary>
    static MenuTutorialPhase[] Phases(MenuFrame menu)
    {
        var card = menu.Find<CardInfoBehaviour>();
        return
        [
            new CreateBoxPhaseTutorial { CreateBoxButton = menu.Find<SpawnBoxButtonBehaviour>().CreateBoxButton },
            new OpenBoxPhaseTutorial
            {
                SelectBoxStep = menu.Find<ChestsBehaviour>().Chests[0], UnlockBoxStep = menu.Find<SkipPopupBehaviour>().UnlockButton,
            },
            new CreateCardPhaseTutorial
            {
                ArsenalStepV1 = menu.Navigation.CollectionButton, ArsenalStepV2 = menu.Town,
                CraftCardStep = card.UpgradeBehaviour.CreateButton, UpgradeCardStep = card.UpgradeBehaviour.UpgradeButton,
                CloseCardStep = card.SelectButton, AddToSlotStep = menu.Find<SlotsColectionReflectorBehaviour>().Slots[1].Card,
                CloseArsenalStep = menu.Navigation.BackButton!,
            },
            new PlayButtonPhaseTutorial { PlayButtonStep = menu.Find<PlayButtonStatusBehaviour>().PlayButton },
        ];
    }

    /// <summary>
    /// Everything starts hidden: the outer element and the content are inactive, and the content
    /// and bubble are also fully transparent. The behaviour holds references to the parts that it
    /// has to show, move or fill.
    /// </summary>
    static TutorialMenuHintBehaviour Hint(Element buttons, Element celebration)
    {
        // Measures from the bottom left corner to the element's own centre, so the bubble, the
        // halo and the rim can all be placed by a centre point in the same coordinates.
        var placed = Anchor.BottomLeft with { Pivot = new(0.5f) };
        Image mentorLeft = Mentor(-1), mentorRight = Mentor(1);
        Image left = Arrow(Anchor.Left, -90), right = Arrow(Anchor.Right, 90);
        Image top = Arrow(Anchor.Top, 180), bottom = Arrow(Anchor.Bottom, 0);
        var text = new Label("Message")
        {
            Anchor = Anchor.Fill, Margin = 28, Align = Align.Middle, Font = Style.TitleFont, FontSize = 38, MinFontSize = Style.SmallSize,
            Color = Style.Ink,
        };
        var sheet = new Plate("Paper") { Anchor = Anchor.Fill, Look = paper };
        // Later children lie on top. The paper hides the inner edge of the mentors, the arrows
        // cover the paper's outline, and the text comes last.
        var panel = new Element("Bubble")
        {
            Anchor = placed, Size = new(464, 240), Opacity = 0, BlocksTouches = false, HasOwnLayer = true,
            Children = { mentorLeft, mentorRight, sheet, left, right, top, bottom, text },
        };
        // Takes the touches meant for the menu beneath it. The bubble, halo and rim let touches
        // pass.
        var dimming = new Image("Dimming") { Anchor = Anchor.Fill, Color = Style.Shade, HasOwnLayer = true, TakesTouches = true };
        var halo = new Element("Halo")
        {
            Anchor = placed, Active = false, BlocksTouches = false, HasOwnLayer = true,
            Children = { Glow(-20, Style.Gold.Fade(0.3f)), Glow(-10, Style.Gold) },
        };
        var building = new Image("Building") { Anchor = Anchor.Fill };
        var rim = new Image("Rim") { Anchor = placed, Active = false, BlocksTouches = false, HasOwnLayer = true, Children = { building } };
        // The order matters: the buttons come after the dimming, so they stay above it and can
        // still be clicked.
        var content = new Element("Content")
        {
            Anchor = Anchor.Fill, Active = false, Opacity = 0, BlocksTouches = false, Children = { dimming, halo, rim, panel, buttons },
        };
        return new Element("Hint") { Anchor = Anchor.Fill, Active = false, Children = { content } }.Add(new TutorialMenuHintBehaviour
        {
            Content = content, Dimming = dimming, Halo = halo, BuildingRim = rim, Building = building, HintPanel = panel, HintText = text,
            ArrowLeft = left, ArrowRight = right, ArrowTop = top, ArrowBottom = bottom, MentorLeft = mentorLeft, MentorRight = mentorRight,
            Celebration = celebration,
        });
    }

    /// <param name="side">-1 for the left, 1 for the right.</param>
    static Image Mentor(int side) => new("Mentor") { X = side * 370, Size = new(380), IsMirrored = side > 0 };

    /// <summary>
    /// Turns about a point near the upper edge, so that this edge stays on the bubble's border at
    /// each angle. The sprite points down at 0, hence 180 for the top, 90 for the right and -90 for
    /// the left.
    /// </summary>
    static Image Arrow(Anchor edge, float angle) => new("Arrow")
    {
        Anchor = edge with { Pivot = new(0.5f, 0.8f) }, Size = new(arrow.Width, arrow.Height), Sprite = arrow, Angle = angle,
    };

    /// <summary>
    /// A negative margin lets the glow reach beyond the halo, and the radius grows by the same
    /// amount to keep the corners concentric: -10 gives 32 and -20 gives 42.
    /// </summary>
    static Plate Glow(float margin, Color color) =>
        new("Glow") { Anchor = Anchor.Fill, Margin = margin, Look = new() { Top = color, Bottom = color, Radius = 22 - margin } };
}
