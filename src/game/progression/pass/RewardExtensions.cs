using System.Globalization;
using Game.Backend;
using Game.Menu;

namespace Game.Progression;

public static class RewardExtensions
{
    /// <summary>The first chest among the rewards that comes with its contents, or null.</summary>
    public static Box? FirstLoot(this IEnumerable<Reward> rewards) =>
        rewards.FirstOrDefault(reward => reward is { Type: Reward.BoxKey, Loot: not null }) is { } chest
            ? new(chest.Loot) { Type = chest.Value }
            : null;

    public static RewardType GetKind(this Reward reward) => RewardTypeExtensions.GetTypeFromName(reward.Type);

    /// <summary>The amount of a currency, or null when the value is no number.</summary>
    public static int? GetAmount(this Reward reward) =>
        int.TryParse(reward.Value, CultureInfo.InvariantCulture, out var amount) ? amount : null;

    /// <summary>The text of that amount, or an empty one.</summary>
    public static string GetAmountText(this Reward reward) => reward.GetAmount() is { } amount ? reward.GetKind().AmountText(amount) : "";

    public static Sprite? GetIcon(this Reward reward) => reward.GetKind() == RewardType.Skin
        ? MenuItemStorageBehaviour.GetSkinIcon(reward.Type!, reward.Value ?? "")
        : MenuItemStorageBehaviour.GetRewardIcon(reward.GetKind(), reward.Value);
}
