/*
 * Shows the scripted first battle as a running match, and its overlay alone in several still
 * pages. FirstBattlePage gets its fields from the options, starts the match in Prepare, lets time
 * run in Open and ends the match in Dispose. The lesson pages share the sealed Open of LessonPage,
 * which builds the ground, a player and the overlay before it calls Show, where each page turns on
 * the parts it is about.
 */
using System.Globalization;
using Game.Tutorial;
using Game.Ui;
using GameEngine;
using Workbench.Match;
using Workbench.Scripted;

namespace Workbench.Gallery;

public sealed class FirstBattlePage : GalleryPage, IDisposable
{
    HostedMatch? match;
    /// <summary>
    /// Below zero means that nothing is played ahead; 0 already brings in the pupil.
    /// </summary>
    int phase = -1;
    double pause = 1.5;
    bool hasPupil;

    public override string About => "the scripted first battle; `--help` shows how to play ahead";

    public override bool IsScreen => false;

    public override double SecondsBeforeScreenshot => pause;

    /// <summary>
    /// The setters run before Prepare. Text that can't be parsed throws, which GalleryCommand
    /// answers with the message and the usage.
    /// </summary>
    public override IEnumerable<PageOption> Options =>
    [
        new("--phase", "N", "0 to 6: the scripted pupil plays up to it", value => phase = int.Parse(value, CultureInfo.InvariantCulture)),
        new("--pupil", "true", "the pupil plays on", value => hasPupil = bool.Parse(value)),
        new("--pause", "SECONDS", "up to the screenshot", value => pause = double.Parse(value, CultureInfo.InvariantCulture)),
    ];

    public override void Prepare()
    {
        match = new();
        var manager = match.OpenFirstBattle();
        if (phase < 0) return;
        // The pupil plays only until the phase is reached, for 120 seconds at most, and is then
        // removed so that the battle is left to whoever opened the page.
        var pupil = ScriptedPupil.Join();
        match.RunUntil(() => manager.Phase >= phase, limitSeconds: 120);
        pupil.Destroy();
        match.Run(0.1);
    }

    public override void Open(Scene scene)
    {
        // With a window the match runs in real time; without one, the clock stays with the caller
        // that steps it.
        if (GameWindow.IsOpen) Clock.ContinueLive();
        // Joins anew, because the pupil from Prepare is already destroyed.
        if (hasPupil) ScriptedPupil.Join();
    }

    /// <summary>
    /// The match is null when Prepare never ran.
    /// </summary>
    public void Dispose() => match?.Dispose();
}

/// <summary>The first battle's overlay alone, over open ground.</summary>
public abstract class LessonPage : BattleGroundPage
{
    public override bool IsScreen => true;

    public TutorialUiBehaviour Overlay { get; private set; } = null!;

    /// <summary>
    /// Sealed to keep the order: Overlay is set and its loading screen hidden before Show uses it.
    /// </summary>
    public sealed override void Open(Scene scene)
    {
        AddField(scene);
        AddPlayer(scene, outfit: 3, default, yaw: 150);
        scene.Add((Overlay = TutorialUiView.Build()).Object);
        Overlay.HideLoadingScreen();
        Show(scene);
    }

    protected abstract void Show(Scene scene);
}

public sealed class LessonHintPage : LessonPage
{
    BattleHint hint = BattleHint.AutoFire;

    public override string About => "the first battle: a hint, the pictures on both sticks, and the text about automatic fire";

    /// <summary>
    /// Case is ignored, so "autofire" gives AutoFire; an unknown name throws an ArgumentException.
    /// </summary>
    public override IEnumerable<PageOption> Options =>
        [new("--hint", "NAME", string.Join(", ", Enum.GetNames<BattleHint>()), value => hint = Enum.Parse<BattleHint>(value, true))];

    protected override void Show(Scene scene)
    {
        Overlay.ShowHint(hint);
        Overlay.ShowPositionTutorial(true, default);
        // The two stick pictures get different places: the first one (0, 0), this one the full
        // width of the screen in x.
        Overlay.ShowRotationTutorial(isMove: true, new(Screen.Width, 0));
        Overlay.ShowRotationHint(true, isMove: true);
        Overlay.SetRotationTapHint(true);
    }
}

public sealed class LessonOpeningPage : LessonPage
{
    public override string About => "the first battle: its mission, and where the hands belong";

    protected override void Show(Scene scene)
    {
        Overlay.ShowMainMission(true);
        Overlay.ShowHoldDeviceTutorial(true);
        Overlay.MainMission.Anchor = Anchor.Top with { Pivot = new(0.5f, 0.3f) }; // the battle never shows both at once
    }
}

public sealed class LessonPointersPage : LessonPage
{
    public override string About => "the first battle: the three notes that point at a button, and the focus frame";

    protected override void Show(Scene scene)
    {
        var canvas = scene.Add(new Canvas("Buttons"));
        // Gives a note something to point at. The widths differ widely, from 90 to 520, to try the
        // notes on narrow and wide targets.
        Element Button(Anchor anchor, float x, float y, float width)
        {
            var button = new PlateButton { Anchor = anchor, AnchoredPosition = new(x, y), Size = new(width, 90) };
            canvas.Children.Add(button);
            return button;
        }

        Overlay.ShowWeaponCraftHint(true, Button(Anchor.TopLeft, 300, -200, 520));
        Overlay.ShowInventoryButtonHint(true, Button(Anchor.Bottom, -380, 40, 90));
        Overlay.ShowWeaponPickupHint(true, Button(Anchor.Right, -40, 0, 420));
    }
}

public sealed class LessonVictoryPage : LessonPage
{
    public override string About => "the first battle: its victory";

    protected override void Show(Scene scene) => Overlay.SetEndPanel(true);
}
