using Game.Shop;

namespace Game.Progression;

/// <summary>Finds a <see cref="RewardType"/> by the names and ids that the backend uses for it.</summary>
public static class RewardTypeExtensions
{
    static readonly Dictionary<int, RewardType> byId = new()
    {
        [100] = RewardType.Hard, [200] = RewardType.Soft, [300] = RewardType.Box,
        [2000] = RewardType.Medkit, [3000] = RewardType.Grenade, [4000] = RewardType.Trap,
    };

    static readonly Dictionary<string, RewardType> byName = new()
    {
        [Reward.BoxKey] = RewardType.Box, [Reward.HardKey] = RewardType.Hard, [Reward.SoftKey] = RewardType.Soft,
        [Reward.SprayKey] = RewardType.Skin, [Reward.BackpackKey] = RewardType.Skin, [Reward.HeadKey] = RewardType.Skin,
        [Reward.SuitKey] = RewardType.Skin, [Reward.BodyKey] = RewardType.Skin, [Reward.LegsKey] = RewardType.Skin,
        ["trap"] = RewardType.Trap, ["throwable"] = RewardType.Grenade, ["kit"] = RewardType.Medkit,
        ["status"] = RewardType.Status, ["boost"] = RewardType.Boost,
    };

    /// <summary>The kind of a consumable's id. An unknown id is a chest.</summary>
    public static RewardType GetTypeFromId(int id) => byId.GetValueOrDefault(id, RewardType.Box);

    /// <summary>The kind of a name, which may be in the plural. An unknown name is a medkit.</summary>
    public static RewardType GetTypeFromName(string? name) =>
        !string.IsNullOrEmpty(name) && (byName.TryGetValue(name, out var type) || byName.TryGetValue(name[..^1], out type))
            ? type
            : RewardType.Medkit;

    /// <summary><see cref="Currency.None"/> for what is no currency.</summary>
    public static Currency GetCurrency(this RewardType type) => type switch
    {
        RewardType.Hard => Currency.Hard,
        RewardType.Soft => Currency.Soft,
        _ => Currency.None,
    };

    /// <summary>The text of a stored amount.</summary>
    public static string AmountText(this RewardType type, int amount) => type.GetCurrency().AmountText(amount);
}
