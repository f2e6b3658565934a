using Game.Backend;

namespace Game.Shop;

/// <summary>The last daily box that was bought in one rarity.</summary>
public class LastBlueprintWrapper
{
    public RarityToken Rarity { get; set; }
    public int Position { get; set; }
    public DateTime LastGetTime { get; set; }
}
