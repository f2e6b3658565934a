using Game.Battle.Core;

namespace Game.Battle.Server;

/// <summary>How bots rank guns: by rarity, then by type, then by level.</summary>
static class GunOrder
{
    /// <summary>Above 0 when the first gun is the better one, 0 when they rank alike.</summary>
    public static int Compare(ItemDef gun, ItemDef other) => Rank(gun).CompareTo(Rank(other));

    static (int Rarity, int Type, int Level) Rank(ItemDef gun) => (GameMeta.GetRarityLevel(gun.Id), gun.GetGunTypeLevel(), gun.Level);
}
