using Newtonsoft.Json;

namespace Game.Backend;

/// <summary>What a chest, a purchase or a reward gives.</summary>
public partial class Loot
{
    [JsonProperty("soft")] public int Soft;
    /// <summary>Each with the number of copies.</summary>
    [JsonProperty("cards")] public List<Blueprint>? Cards;
}
