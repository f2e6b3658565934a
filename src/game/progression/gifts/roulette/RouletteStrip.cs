using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>
/// The roulette's row of cells, which slides to the left under a marker. Positions are those of left edges, measured from the marker.
/// Places are counted on from 0: a cell that leaves on the left comes back as the next place on the right.
/// </summary>
public sealed class RouletteStrip : ViewBehaviour
{
    public const int BonusBufferCount = 15;
    public const float CellSpacing = 5;

    /// <summary>The places that pass the marker in a roll: the sum of the four phases.</summary>
    const int RollPlaces = 44;

    /// <summary>How far from a cell's centre the marker may come to rest, as a share of the cell's width.</summary>
    const float Scatter = 0.48f;

    const float TickTime = 1 + 1 / 60f, KickDegrees = -24, KickSeconds = 0.22f;

    readonly List<BonusScrollCell> cells = new(BonusBufferCount);
    SoftRoulette roulette = null!;
    int firstPlace, selectedPlace;
    float kickedAt = float.NegativeInfinity;

    public required Func<BonusScrollCell> BonusCellTemplate { get; init; }
    public required float BonusWidth { get; init; }

    /// <summary>The marker's tongue, which every passing cell knocks aside.</summary>
    public required Element Tongue { get; init; }

    /// <summary>Every other lamp of the rim. They jump to their neighbours and back as the cells pass.</summary>
    public required Element LitLamps { get; init; }

    public required float LampStep { get; init; }

    /// <summary>The cell under the marker.</summary>
    public BonusScrollCell SelectedCell => cells[selectedPlace - firstPlace];

    float BonusWithOffset => BonusWidth + CellSpacing;

    public void Initialize(SoftRoulette items)
    {
        roulette = items;
        while (cells.Count < BonusBufferCount)
        {
            cells.Add(BonusCellTemplate());
            View.Children.Add(cells[^1].View);
            Fill(cells[^1]);
        }
        SetScrollOnDefaultPosition();
    }

    /// <summary>Rolls in four ever slower phases, and stops with this item under the marker.</summary>
    public async Task Scroll(int winnerIndex)
    {
        // The cell that stops under the marker is the one that is filled after so many others.
        const int filledBefore = BonusBufferCount / 2 + RollPlaces - BonusBufferCount;
        var (count, step) = (roulette.Bonuses.Count, BonusWithOffset);
        roulette.LastIndex = ((winnerIndex - filledBefore) % count + count) % count;
        SetScrollOnDefaultPosition();
        await ScrollDistance(new(30 * step, 300, 80));
        await ScrollDistance(new(8 * step, 80, 20));
        await ScrollDistance(new(6 * step * 0.7f, 20, 5));
        await ScrollDistance(new(6 * step * 0.3f + Scatter * Chance.Float(-BonusWidth, BonusWidth), 5, 0));
    }

    protected override void Update() => Tongue.Angle = KickDegrees * Math.Max(0, 1 - (Clock.Time - kickedAt) / KickSeconds);

    async Task ScrollDistance(ScrollInfo phase)
    {
        var (target, time, speed) = (View.X - phase.Distance, 0f, 0f);
        bool IsMoving() => View.X > target && speed >= 0;

        await Wait.Until(() =>
        {
            for (var tick = 0; tick < Clock.Ticks && IsMoving(); tick++, time += TickTime)
            {
                speed = phase.StartSpeed + time * phase.Acceleration;
                View.X = Math.Max(target, View.X - speed);
            }
            if (RecycleAndSelect())
            {
                MenuSound.Play(Sound.Count);
                kickedAt = Clock.Time;
                LitLamps.X = selectedPlace % 2 * LampStep;
            }
            return !IsMoving();
        });
    }

    void SetScrollOnDefaultPosition()
    {
        View.X = 0;
        firstPlace = 0;
        selectedPlace = 0;
        for (var i = 0; i < cells.Count; i++)
        {
            cells[i].View.X = PositionOf(i);
            cells[i].SetHighlighted(false);
        }
        RecycleAndSelect();
    }

    /// <summary>Returns whether another cell has come under the marker.</summary>
    bool RecycleAndSelect()
    {
        while (firstPlace * BonusWithOffset + View.X <= 0)
        {
            var cell = cells[0];
            cells.RemoveAt(0);
            cells.Add(cell);
            cell.View.X = PositionOf(firstPlace++ + BonusBufferCount);
            Fill(cell);
        }
        var before = selectedPlace;
        while (PositionOf(selectedPlace) + View.X < -BonusWidth) selectedPlace++;
        return selectedPlace != before;
    }

    float PositionOf(int place) => (place - BonusBufferCount / 2f) * BonusWithOffset;

    void Fill(BonusScrollCell cell)
    {
        var (gift, valueKey) = roulette.GetNextBonus();
        cell.Initialize(gift, valueKey);
    }

    /// <summary>One phase of a roll. Speeds are in units per tick.</summary>
    readonly record struct ScrollInfo(float Distance, float StartSpeed, float EndSpeed)
    {
        public float Acceleration => (EndSpeed * EndSpeed - StartSpeed * StartSpeed) / (2 * Distance);
    }
}
