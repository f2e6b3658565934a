using Game.Backend;
using Game.Storage;

namespace Game.Shop;

/// <summary>The last daily box that was bought in one rarity.</summary>
public class LastBlueprintWrapper
{
    /// <summary>The rarities that have daily boxes.</summary>
    public static IReadOnlyList<RarityToken> Rarities { get; } = [RarityToken.Common, RarityToken.Uncommon, RarityToken.Rare];

    public static LastBlueprintWrapper? Common => PrefsStorage.Instance.Rewards.LastCommonBlueprint;
    public static LastBlueprintWrapper? Uncommon => PrefsStorage.Instance.Rewards.LastUncommonBlueprint;
    public static LastBlueprintWrapper? Rare => PrefsStorage.Instance.Rewards.LastRareBlueprint;

    public RarityToken Rarity { get; set; }

    /// <summary>-1 after a reset.</summary>
    public int Position { get; set; }

    /// <summary>In UTC.</summary>
    public DateTime LastGetTime { get; set; }

    /// <summary>The stored record of a rarity, or null.</summary>
    public static LastBlueprintWrapper? Of(RarityToken rarity) => rarity switch
    {
        RarityToken.Common => Common,
        RarityToken.Uncommon => Uncommon,
        RarityToken.Rare => Rare,
        _ => null,
    };

    /// <summary>Stores and returns a new record. A rarity without daily boxes gives null.</summary>
    public static LastBlueprintWrapper? SetLastBlueprint(RarityToken rarity, int position, DateTime time)
    {
        var record = new LastBlueprintWrapper { Rarity = rarity, Position = position, LastGetTime = time };
        var rewards = PrefsStorage.Instance.Rewards;
        return rarity switch
        {
            RarityToken.Common => rewards.LastCommonBlueprint = record,
            RarityToken.Uncommon => rewards.LastUncommonBlueprint = record,
            RarityToken.Rare => rewards.LastRareBlueprint = record,
            _ => null,
        };
    }
}
