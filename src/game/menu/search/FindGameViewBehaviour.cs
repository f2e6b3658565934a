/*
 * Runs the slide show of the full-screen search. When first enabled, the view chooses one of three
 * kinds of slides, keeps it for its lifetime and shows the first slide. Each tap adds a wanted
 * step, and a single ChangePanel loop works the steps off: slide out, swap the content, slide in.
 * Stored preferences carry the kind and the position in the tips over to the next view, while
 * tutorial and maps start from the beginning. The monitor sets the estimate and the cancel button
 * from outside.
 */
using System.Reactive.Linq;
using Game.Storage;
using Game.Ui;

namespace Game.Menu;

/// <summary>The full-screen search: the expected wait, a cancel button, and a slide show of the basics, of tips or of maps.</summary>
public sealed class FindGameViewBehaviour : ViewBehaviour
{
    const string ApproximateFormat = "{0}: {1}";
    const float SlideSeconds = 0.25f, SlideDistance = 120;

    ViewType viewType;
    /// <summary>
    /// The index starts at -1 so that the first step lands on 0. Only tutorial and maps use it. The
    /// steps are taps that have not been shown yet.
    /// </summary>
    int currentIndex = -1, wantedSteps;
    bool isFilled, isSliding;

    /// <summary>
    /// The numbers are stored in the preferences and reached by a remainder, so they must run from
    /// 0 without gaps.
    /// </summary>
    public enum ViewType { Tutorial = 0, Tips = 1, Maps = 2 }

    public enum MapState { Ready = 0, Soon = 1, Develop = 2 }

    public sealed record Tip(string Hint, Sprite? Sprite);

    public sealed record Map(string Name, Sprite? Sprite, MapState MapState);

    public required Button ChangePanelButton { get; init; }
    public required Label ApproximateText { get; init; }
    public required Button CancelButton { get; init; }

    /// <summary>Holds the three layouts, and moves when the slide changes.</summary>
    public required Element Slide { get; init; }

    public required IReadOnlyList<Tip> Tips { get; init; }
    public required SceneObject TippsLayout { get; init; }
    public required Image TippsImage { get; init; }
    public required Label TippsText { get; init; }

    public required IReadOnlyList<Map> Maps { get; init; }
    public required SceneObject MapsLayout { get; init; }
    public required Image MapImage { get; init; }
    public required SceneObject MapNameFrame { get; init; }
    public required Label MapNameText { get; init; }
    public required SceneObject MapLockLayout { get; init; }
    public required Label MapLockText { get; init; }

    public required SceneObject TutorialLayout { get; init; }

    /// <summary>Called only when it is the tutorial's turn: most menus never show it.</summary>
    public required Func<IEnumerable<SceneObject>> BuildTutorialScreens { get; init; }

    /// <summary>The cancel button, as it is tapped.</summary>
    public IObservable<Button> CancelListener => CancelButton.Clicked.Select(_ => CancelButton);

    public void ShowApproximate(int milliseconds) => ApproximateText.Text =
        string.Format(ApproximateFormat, GetString("Approximate wait time").ToUpper(), Strings.GetEstimateTime(milliseconds));

    public void UpdateCancelButton(bool isVisible) => CancelButton.Active = isVisible;

    protected override void Created()
    {
        // Takes the search state as it is now, since changes from before this view was created did
        // not reach it.
        UpdateCancelButton(SearchMatchManager.Instance.SearchingState == SearchState.WaitMatch);
        ChangePanelButton.Clicked.Listen(this, _ =>
        {
            wantedSteps++;
            // A running loop picks up the new step itself; a second one would move the same slide
            // against it.
            if (!isSliding) ChangePanel().Forget();
        });
    }

    protected override void Enabled()
    {
        // A view that is hidden and shown again keeps its kind and its current slide.
        if (!isFilled) ChooseVariant();
        isFilled = true;
        View.FadeIn(Style.AppearSeconds);
    }

    /// <summary>Each menu scene takes the next of the three slide shows.</summary>
    void ChooseVariant()
    {
        var prefs = PrefsStorage.Instance;
        // The stored number is the kind to show now. A 3 gives 3 % 3 = 0, the tutorial, and stores
        // 1 for the tips next time. Negative values are raised to 0, because a remainder in C#
        // keeps the sign and would give no valid kind.
        viewType = (ViewType)(Math.Max(0, prefs.FindGameViewType) % Enum.GetValues<ViewType>().Length);
        prefs.FindGameViewType = (int)viewType + 1;
        TutorialLayout.Active = viewType == ViewType.Tutorial;
        TippsLayout.Active = viewType == ViewType.Tips;
        MapsLayout.Active = viewType == ViewType.Maps;
        // The screens must be in place before the first step, which divides by their count, so
        // there has to be at least one. They should come inactive, as a step hides only the screen
        // before it.
        if (viewType == ViewType.Tutorial)
            foreach (var screen in BuildTutorialScreens()) TutorialLayout.Children.Add(screen);
        GetNextPanel();
    }

    /// <summary>Clicks that come meanwhile count at the next change.</summary>
    async Task ChangePanel()
    {
        isSliding = true;
        while (wantedSteps > 0)
        {
            // The offset goes from 0 to -1, so the slide speeds up to the left and fades. Halfway
            // it is -0.25: 30 to the left, at opacity 0.75.
            Tween.Run(Slide, SlideSeconds, t => MoveSlide(-t * t), Curves.Linear);
            await Wait.Seconds(SlideSeconds);
            // Swaps the content while the slide is invisible. Three taps made by now advance three
            // slides in one movement; taps during the slide-in keep the outer loop going.
            for (; wantedSteps > 0; wantedSteps--) GetNextPanel();
            Tween.Run(Slide, SlideSeconds, t => MoveSlide(1 - t), Curves.OutCubic);
            await Wait.Seconds(SlideSeconds);
        }
        isSliding = false;
    }

    /// <summary>
    /// Expects an offset from -1 to 1, where 0 is the resting place and both ends are fully
    /// transparent.
    /// </summary>
    void MoveSlide(float offset)
    {
        Slide.X = offset * SlideDistance;
        Slide.Opacity = 1 - MathF.Abs(offset);
    }

    void GetNextPanel()
    {
        if (viewType == ViewType.Tutorial) ShowNextTutorialScreen();
        else if (viewType == ViewType.Tips) ShowNextTip();
        else ShowNextMap();
    }

    void ShowNextTutorialScreen()
    {
        var screens = TutorialLayout.Children;
        if (currentIndex >= 0) screens[currentIndex].Active = false;
        currentIndex = (currentIndex + 1) % screens.Count;
        screens[currentIndex].Active = true;
    }

    // The tips continue across searches and restarts.
    void ShowNextTip()
    {
        if (Tips.Count == 0) return;
        // Continues after the stored index rather than currentIndex. An index past the end, also
        // one left from a longer list, starts again at 0.
        var index = Math.Max(0, PrefsStorage.Instance.LastHintIndex + 1);
        if (index >= Tips.Count) index = 0;
        TippsImage.Sprite = Tips[index].Sprite;
        TippsText.Text = Tips[index].Hint.ToUpper();
        PrefsStorage.Instance.LastHintIndex = index;
    }

    void ShowNextMap()
    {
        if (Maps.Count == 0) return;
        // With two maps the index runs 0, 1, 0.
        currentIndex = (currentIndex + 1) % Maps.Count;
        var map = Maps[currentIndex];
        MapImage.Sprite = map.Sprite;
        MapNameText.Text = map.Name.ToUpper();
        MapNameFrame.Active = map.Name.Length > 0;
        MapLockLayout.Active = map.MapState != MapState.Ready;
        // Also set for a ready map, where it goes unseen because its layout is hidden.
        MapLockText.Text = (map.MapState == MapState.Soon ? GetString("Soon") : GetString("In developing")).ToUpper();
    }
}
