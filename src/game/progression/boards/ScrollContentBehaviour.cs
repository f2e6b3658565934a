using Game.Ui;

namespace Game.Progression;

/// <summary>The list of a leaderboard. It finds the pinned row by its player's id.</summary>
public sealed class ScrollContentBehaviour : BaseScrollContentBehaviour<TopPlayer, PlayerItemBehaviour>
{
    protected override bool IsPinned(TopPlayer item) => item.Id == PinnedItem?.Id;
}
