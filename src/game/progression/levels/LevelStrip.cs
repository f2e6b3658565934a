/*
 * Lays the level table out as a row of equal cells and keeps views only for the rows near the
 * visible window. Show takes a new table and releases the old cells; after that each scroll event
 * runs UpdateWindow, which releases cells that left the window and fills those that entered it.
 * Mark changes the frame without refilling. Clicks of pooled views are passed on through the
 * strip's own subjects, so subscribers need not know which cell shows which reward.
 */
using System.Reactive.Subjects;
using Game.Battle.Core;

namespace Game.Progression;

/// <summary>The scrolling part of the level track. Only the cells in sight exist; they and the rank panels come from pools.</summary>
public sealed class LevelStrip : Component
{
    /// <summary>Free before the first cell, so that the cell at which a glide ends is wholly in sight.</summary>
    public const float LeadIn = 110;

    /// <summary>
    /// Stands for a cell that shows no row and for a window not yet computed; no row index is
    /// negative.
    /// </summary>
    const int Free = -1;

    readonly List<RewardCell> cells = [];
    readonly List<RankSliderBehaviour> rankSliders = [];
    readonly Subject<LevelReward> rewardClicks = new();
    readonly Subject<ProgressAbilityArgs> abilityClicks = new();
    readonly Subject<ItemDef> weaponClicks = new();
    LevelReward[] rewards = [];
    LevelReward? marked;
    int currentPoints, previousFirstIndex = Free, previousLastIndex = Free;

    public required ScrollView Scroll { get; init; }
    public required Func<LevelRewardBehaviour> CellTemplate { get; init; }
    public required Func<RankSliderBehaviour> RankTemplate { get; init; }
    public required float CellWidth { get; init; }
    public required float CellSpacing { get; init; }

    /// <summary>The width that the info panel covers at the right end.</summary>
    public required float InfoWidth { get; init; }

    public IObservable<LevelReward> RewardClickListener => rewardClicks;
    public IObservable<ProgressAbilityArgs> AbilityClickListener => abilityClicks;
    public IObservable<ItemDef> WeaponClickListener => weaponClicks;

    public float Step => CellWidth + CellSpacing;

    /// <summary>How far the strip is scrolled from its left end.</summary>
    public float Position { get => -Scroll.ContentPosition.X; set => Scroll.ContentPosition = new(-value, 0); }

    /// <summary>Fills the strip anew, and keeps its position.</summary>
    public void Show(LevelReward[] table, IReadOnlyList<LevelProgressRoot.Rank> ranks, int experience)
    {
        // The last cell has no spacing after it, and InfoWidth lets it scroll clear of the panel.
        // Ten cells of 200 with a spacing of 10 need 110 + 2100 - 10 = 2200, plus InfoWidth.
        rewards = table;
        currentPoints = experience;
        Scroll.Content.Width = LeadIn + Step * rewards.Length - CellSpacing + InfoWidth;
        // Makes UpdateWindow run in full even if the same rows are in sight, since the first index
        // it computes is at least 0 and so differs from Free.
        previousFirstIndex = previousLastIndex = Free;
        // Released before the refill because UpdateWindow skips rows that already have a cell,
        // which would leave rewards of the old table on view.
        foreach (var cell in cells) cell.Release();
        while (rankSliders.Count < ranks.Count) rankSliders.Add(CreateRankSlider());
        foreach (var (rank, slider) in ranks.Zip(rankSliders)) slider.Initialize(rank, CenterOf(rank.StartLevel), CenterOf(rank.EndLevel));
        UpdateWindow();
    }

    /// <summary>Frames a reward's cell, or none.</summary>
    public void Mark(LevelReward? reward)
    {
        // Rewards are compared by reference, so the argument has to come from the table last given
        // to Show. The mark is kept, and Fill applies it to a cell that scrolls into sight later.
        marked = reward;
        foreach (var cell in cells) cell.View.SetSelected(cell.Index != Free && rewards[cell.Index] == marked);
    }

    protected override void Created() => Scroll.Scrolled.Listen(this, _ => UpdateWindow());

    /// <summary>
    /// Levels count from 1, and LeadIn is left out because the rank slider adds it itself. With a
    /// width of 200 and a step of 210, level 3 is centred at 100 + 420 = 520.
    /// </summary>
    float CenterOf(int level) => CellWidth / 2 + Step * (level - 1);

    void UpdateWindow()
    {
        var x = Position;
        // Comes before the early return below, because the rank panels move and fade with every
        // scroll, also while the same cells stay in sight.
        foreach (var slider in rankSliders) slider.UpdatePanelPosition(x);

        // One step is taken off because LeadIn shifts the cells to the right. With a step of 210,
        // a position of 630 and a view 1000 wide, first is 420 / 210 = 2 and last is 1630 / 210
        // rounded up, 8, so rows 2 to 7 are filled. Row 2 spans 530 to 730 and is still partly in
        // sight.
        var first = (int)MathF.Floor(Math.Max(0, (x - Step) / Step));
        var last = (int)MathF.Ceiling(Math.Min(rewards.Length, (Scroll.Width + x) / Step));
        if ((first, last) == (previousFirstIndex, previousLastIndex)) return;
        previousFirstIndex = first;
        previousLastIndex = last;
        // Releasing comes before filling, so that the cells which just left can be reused and the
        // pool grows only when none is free.
        foreach (var cell in cells)
            if (cell.Index != Free && (cell.Index < first || cell.Index > last)) cell.Release();
        for (var i = first; i < last; i++)
            if (CellOf(i) == null) Fill(CellOf(Free) ?? CreateCell(), i);
    }

    RewardCell? CellOf(int index)
    {
        foreach (var cell in cells)
            if (cell.Index == index) return cell;
        return null;
    }

    void Fill(RewardCell cell, int index)
    {
        cell.Index = index;
        var view = cell.View;
        view.Initialize(rewards[index]);
        view.SetSelected(rewards[index] == marked);
        // A row's MaxExperience is where the next level begins, so a level starts at the value of
        // the row before it, and the first level at 0. The last row has no next level and passes 0
        // as the end of its line.
        view.Point.Initialize(index + 1, index == 0 ? 0 : rewards[index - 1].RewardDef.MaxExperience);
        view.Point.SetProgressLine(currentPoints, index + 1 < rewards.Length ? rewards[index].RewardDef.MaxExperience : 0);
        view.Root.X = LeadIn + Step * index;
        view.Root.Active = true;
    }

    /// <summary>
    /// Subscribes here and not in Fill, since a reused cell would otherwise emit the same click
    /// once for each time it was filled.
    /// </summary>
    RewardCell CreateCell()
    {
        var view = CellTemplate();
        Scroll.Content.Children.Add(view.Root);
        view.RewardClickListener.Listen(this, rewardClicks.OnNext);
        view.AbilityClickListener.Listen(this, abilityClicks.OnNext);
        cells.Add(new(view));
        return cells[^1];
    }

    RankSliderBehaviour CreateRankSlider()
    {
        var slider = RankTemplate();
        Scroll.Content.Children.Add(slider.Root);
        slider.ClickListener.Listen(this, weaponClicks.OnNext);
        return slider;
    }

    sealed class RewardCell(LevelRewardBehaviour view)
    {
        public LevelRewardBehaviour View => view;

        public int Index { get; set; } = Free;

        public void Release()
        {
            Index = Free;
            view.Clear();
        }
    }
}
