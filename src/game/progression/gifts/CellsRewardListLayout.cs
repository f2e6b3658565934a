using Game.Ui;

namespace Game.Progression;

public enum RewardLayouts { Daily, Vip, Newcomer }

/// <summary>One page of the rewards screen, with its tab.</summary>
public sealed class CellsRewardListLayout : CellsListLayout
{
    public required RewardLayouts Type { get; init; }
    public required Label TitleText { get; init; }

    /// <summary>The parent of its cards.</summary>
    public required Element ContentPosition { get; init; }

    /// <summary>Rebuilds the page.</summary>
    public Func<Task> RefreshAction { get; set; } = () => Task.CompletedTask;

    public bool IsEmpty => ContentPosition.Children.Count == 0;

    public override string ToString() => $"{Type}";
}
