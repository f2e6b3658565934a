using Game.Backend;

namespace Game.Progression;

public static class RewardExtensions
{
    /// <summary>The first chest among the rewards that comes with its contents, or null.</summary>
    public static Box? FirstLoot(this IEnumerable<Reward> rewards) =>
        rewards.FirstOrDefault(reward => reward is { Type: Reward.BoxKey, Loot: not null }) is { } chest
            ? new(chest.Loot) { Type = chest.Value }
            : null;
}
