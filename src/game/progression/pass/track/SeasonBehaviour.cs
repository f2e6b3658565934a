/*
 * Runs the season tab from the loaded pass data. Initialize may come while the tab is hidden: it
 * then sets the heading and the pass cells and keeps the wrapper, and Enabled fills the track when
 * the tab is shown. When the tab is already in sight, Initialize fills the track itself and leaves
 * the scroll position alone. Level columns and season cells are kept and set anew by later loads.
 */
using System.Reactive.Subjects;
using Game.Menu;
using Game.PassModels;
using Game.Ui;

namespace Game.Progression;

/// <summary>The season's tab: the levels of both passes side by side, followed by the seasons to come.</summary>
public sealed class SeasonBehaviour : ViewBehaviour
{
    public sealed record LevelColumn(
        Element View, LevelPointBehaviour Marker, BattlePassElementBehaviour Free, BattlePassElementBehaviour Elite);

    /// <summary>
    /// Replays, so a subscriber that comes after a load still receives the values already sent.
    /// </summary>
    readonly ReplaySubject<bool> statusSubject = new();
    readonly List<LevelColumn> columns = [];
    readonly Dictionary<string, BattlePassSeasonElementBehaviour> seasonCells = [];
    BattlePassWrapper? wrapper;

    public required Image SeasonIcon { get; init; }
    public required Label TitleText { get; init; }
    public required Label LevelText { get; init; }
    public required Label PointsText { get; init; }
    public required TimerBehaviour Timer { get; init; }
    public required BattlePassSeasonCellBehaviour FreePassCell { get; init; }
    public required BattlePassSeasonCellBehaviour ElitePassCell { get; init; }
    public required ScrollView Track { get; init; }
    public required Func<LevelColumn> LevelTemplate { get; init; }
    public required Func<BattlePassSeasonElementBehaviour> SeasonTemplate { get; init; }

    /// <summary>Emits at each load whether a level's reward can be taken.</summary>
    public IObservable<bool> StatusListener => statusSubject;

    /// <summary>Shows the current season, and returns whether a level's reward can be taken.</summary>
    public bool Initialize(BattlePassWrapper loaded)
    {
        wrapper = loaded;
        // The root and a current season must exist by now, so a caller has to rule out a missing
        // season first.
        var (root, season, position) = (BattlePassRootBehaviour.Instance!, loaded.CurrentSeason!, loaded.SeasonPosition);
        FreePassCell.Initialize(root.GetPassIcon(position, isElite: false, isSeason: false), isElite: false, isLock: false);
        ElitePassCell.Initialize(root.ElitePassIcon, isElite: true, isLock: !season.HasElite);
        SeasonIcon.Sprite = root.GetPassIcon(position, isElite: false, isSeason: true);
        TitleText.Text = string.Format(GetString("Season {0}"), position + 1).ToUpper();
        LevelText.Text = string.Format(GetString("Season level {0}"), season.SeasonLevel).ToUpper();
        PointsText.Text = $"{season.Points}";
        Timer.StartTimer(root.FinishTime, static ms => Strings.GetFormatTimeSpan(TimeSpan.FromMilliseconds(ms)));

        // A hidden tab builds no columns, but before its first fill the reward pictures are
        // prepared if the window is open.
        if (View.ActiveInTree) FillTrack(loaded);
        else if (GameWindow.IsOpen && columns.Count == 0) PreparePictures(season);

        var isReady = season.Passes.Exists(pass => pass.Levels.Exists(pass.IsReady));
        statusSubject.OnNext(isReady);
        return isReady;
    }

    protected override void Enabled()
    {
        if (wrapper?.CurrentSeason is not { } season) return;
        FillTrack(wrapper);
        SetLayoutPosition(season);
    }

    static void PreparePictures(Season season) => Sprite.PrepareInBackground(
        [.. season.Passes.SelectMany(pass => pass.Levels).SelectMany(level => level.Rewards).Select(RewardExtensions.GetIcon)]);

    void FillTrack(BattlePassWrapper loaded)
    {
        var (season, current) = (loaded.CurrentSeason!, loaded.SeasonPosition);
        var (levels, hasElite) = (season.FreePass.Levels, season.HasElite);
        // Zip stops at the shorter of the two passes. A new column is built only when the index
        // reaches the count, so a second fill reuses the existing ones.
        foreach (var (i, (free, elite)) in levels.Zip(season.ElitePass.Levels).Index())
        {
            if (i == columns.Count)
            {
                columns.Add(LevelTemplate());
                Track.Content.Children.Add(columns[i].View);
            }
            columns[i].Free.Initialize(free, free.IsDone, isAvailable: true, isPreview: false);
            columns[i].Elite.Initialize(elite, elite.IsDone && hasElite, hasElite, isPreview: false);
            columns[i].Marker.Initialize(i + 1, free.RequiredPoints);
            // The last level has no next one and passes 0 in place of its points.
            columns[i].Marker.SetProgressLine(season.Points, levels.ElementAtOrDefault(i + 1)?.RequiredPoints ?? 0);
        }
        foreach (var (position, other) in loaded.Seasons!.Index())
        {
            // Only a season after the current one gets a new cell. With position 1 current out of
            // 4 seasons, these are 2 and 3. A cell made earlier stays, and takes its completed
            // look once its season lies behind the current one.
            if (position > current && !seasonCells.ContainsKey(other.Id))
                Track.Content.Children.Add((seasonCells[other.Id] = SeasonTemplate()).View);
            seasonCells.GetValueOrDefault(other.Id)?.Initialize(position, isPast: position < current);
        }
    }

    /// <summary>Brings the first reward that can be taken, or else the next level, to the second place in sight.</summary>
    void SetLayoutPosition(Season season)
    {
        // Each pass gives the index of its first ready level, or -1, which is filtered out. With 4
        // and 2 the lower wins, and the track moves to -236 * (2 - 1) = -236, which leaves column
        // 1 first in sight and column 2 second, counted from 0.
        var step = season.Passes
            .Select(pass => pass.Levels.FindIndex(pass.IsReady))
            .Where(position => position >= 0)
            .DefaultIfEmpty(season.SeasonLevel)
            .Min();
        Track.Stop();
        Track.ContentPosition = new(-SeasonView.Step * (step - 1), 0);
    }
}
