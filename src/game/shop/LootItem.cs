using Game.Backend;

namespace Game.Shop;

/// <summary>One thing that a chest shows when it is opened.</summary>
public class LootItem
{
    public LootItemType LootType;
    public long Count;
    /// <summary>The player's own card of the model.</summary>
    public Blueprint? Blueprint;
}
