using System.Globalization;
using Game.Backend;

namespace Game.Progression;

public enum LevelRewardStatus { NotComplete, Complete, Received }

/// <summary>A row of the level table: what it gives, and whether the player has reached and taken it.</summary>
public sealed class LevelReward
{
    public LevelReward(LevelRewardDef def)
    {
        RewardDef = def;
        (RewardType Type, string? Value)[] candidates =
        [
            (RewardType.Trap, def.MineCount), (RewardType.Grenade, def.GrenadeCount), (RewardType.Medkit, def.KitCount),
            (RewardType.Hard, def.Hard), (RewardType.Soft, def.Soft), (RewardType.Box, def.BoxType),
            (RewardType.Skin, def.SkinId), (RewardType.Graffiti, def.GraffitiId), (RewardType.Map, def.MapId),
        ];
        (Type, Value) = Array.Find(candidates, candidate => !string.IsNullOrEmpty(candidate.Value));
    }

    public LevelRewardDef RewardDef { get; }

    public RewardType Type { get; }

    /// <summary>The amount or the id of what is given. Null when the row gives nothing.</summary>
    public string? Value { get; }

    /// <summary>The amount, when the value is a number.</summary>
    public int? Count => int.TryParse(Value, CultureInfo.InvariantCulture, out var count) ? count : null;

    public LevelRewardStatus Status =>
        Player.ProgressRewards?.Exists(pending => pending.Index == RewardDef.Index) == true ? LevelRewardStatus.Complete
        : Player.Level < RewardDef.Level ? LevelRewardStatus.NotComplete
        : LevelRewardStatus.Received;

    static MetaPlayer Player => MetaManager.Instance.MetaPlayer;
}
