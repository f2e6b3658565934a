/*
 * Shows the season's level and moves the points from the last stored amount to the present one.
 * Initialize ends the earlier run through flow, picks between the soon text and the progress bar,
 * and starts ShowPoints without waiting for it. ShowPoints runs DoRenderProgress once for each
 * level passed and once more for the rest. The amount is stored after each stretch, so a count
 * that was cut short resumes from the last one finished.
 */
using System.Reactive.Disposables;
using Game.Backend;
using Game.Menu;
using Game.PassModels;
using Game.Storage;
using Game.Ui;

namespace Game.Progression;

/// <summary>The pass's widget on the first view. It counts up the points gained since it was last shown, a level at a time.</summary>
public sealed class BattlePassPreviewBehaviour : Component
{
    /// <summary>The seconds that the count takes within one level.</summary>
    public const float TimeCounter = 1;

    readonly SerialDisposable flow = new();

    public required SceneObject HintLayout { get; init; }
    public required BounceWithBlinkAnimation HintAnimation { get; init; }
    public required SceneObject ReadyMarker { get; init; }
    public required SceneObject Soon { get; init; }
    public required Image PassIcon { get; init; }
    public required Label LevelText { get; init; }
    public required SceneObject ProgressLayout { get; init; }
    public required Bar Progress { get; init; }
    public required TasksPreviewBehaviour TasksPreview { get; init; }

    /// <summary>A count that is still running ends, or it would go on with the older record.</summary>
    public void Initialize(BattlePassWrapper wrapper, bool isSeasonReady, bool isTaskReady)
    {
        var run = new CancellationDisposable();
        // Assigning to a SerialDisposable disposes what it held, which cancels the previous run's
        // token. This comes before the return for a missing season, so that case ends the count
        // too.
        flow.Disposable = run;
        Soon.Active = wrapper.CurrentSeason == null;
        ProgressLayout.Active = !Soon.Active;
        if (wrapper.CurrentSeason is not { } season) return;
        PassIcon.Sprite = BattlePassRootBehaviour.Instance?.GetPassIcon(wrapper.SeasonPosition, season.HasElite, isSeason: false);
        TasksPreview.Initialize(wrapper);
        ShowPoints(season, isSeasonReady || isTaskReady, run.Token).Forget();
    }

    protected override void Created() => flow.EndWith(this);

    protected override void Disabled()
    {
        HintLayout.Active = false;
        HintAnimation.SetState(false);
    }

    async Task ShowPoints(Season season, bool isReady, CancellationToken cancel)
    {
        var (levels, points) = (season.Passes[0].Levels, season.Points);
        // Below the first level's points FindLastIndex gives -1, which becomes 0. The search
        // relies on RequiredPoints rising with the position.
        int PositionOf(int amount) => Math.Max(0, levels.FindLastIndex(level => level.RequiredPoints <= amount));
        (int Lower, int Upper) Bounds(int position) =>
            (levels[position].RequiredPoints, levels[Math.Min(position + 1, levels.Count - 1)].RequiredPoints);

        var reached = PositionOf(points);
        LevelText.Text = $"{reached + 1}";
        SetStatus(isReady);
        var origin = PrefsStorage.Instance.CurrentBattlePoints;
        // With levels at 0, 100 and 250, a stored 40 and 130 points now, the loop counts 40 to 100
        // within 0 to 100. The rest then runs from 100 to 130 within 100 to 250, and the bar ends
        // at 30 / 150 = 0.2.
        while (PositionOf(origin) < reached)
        {
            var bounds = Bounds(PositionOf(origin));
            await DoRenderProgress(origin, bounds.Upper, bounds, cancel);
            origin = bounds.Upper;
            SetStatus(isReady);
        }
        if (origin < points) await DoRenderProgress(origin, points, Bounds(reached), cancel);
        else SetProgress(points, Bounds(reached));
    }

    async Task DoRenderProgress(int origin, int target, (int Lower, int Upper) bounds, CancellationToken cancel)
    {
        for (var t = 0f; t < 1; t += Clock.Delta / TimeCounter)
        {
            SetProgress((int)float.Lerp(origin, target, t), bounds);
            await GameEngine.Wait.NextFrame(cancel);
            // A cancelled run must stop before it draws again or stores its own target.
            cancel.ThrowIfCancellationRequested();
        }
        // The loop ends without drawing t = 1, so the exact target is set here.
        SetProgress(target, bounds);
        PrefsStorage.Instance.CurrentBattlePoints = target;
    }

    void SetProgress(int value, (int Lower, int Upper) bounds)
    {
        Progress.Text = $"{value}/{bounds.Upper}";
        // At the last level both bounds are equal, so the bar is shown full and nothing is divided
        // by zero.
        Progress.Value = bounds.Upper > bounds.Lower ? (float)(value - bounds.Lower) / (bounds.Upper - bounds.Lower) : 1;
    }

    /// <summary>The hint shows whenever something can be taken, and otherwise once a day.</summary>
    void SetStatus(bool isReady)
    {
        var (tutorial, today) = (PrefsStorage.Instance.Tutorial, Clock.Now.Date);
        // A missing or unreadable date counts as not shown. The date is stored on the first call
        // of a day, so later calls that day show the hint only when isReady holds.
        var isDaily = !DateTime.TryParse(tutorial.LastBattlePassHintShowed, out var shown) || shown.Date != today;
        if (isDaily) tutorial.LastBattlePassHintShowed = today.ToString();
        ReadyMarker.Active = isReady;
        HintLayout.Active = MetaManager.Instance.MetaPlayer.GameCount > 0 && (isReady || isDaily);
        HintAnimation.SetState(HintLayout.Active);
    }
}
