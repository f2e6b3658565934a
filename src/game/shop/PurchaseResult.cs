/*
 * Adds loot to the auth result, null when the JSON has none.
 */
using Game.Backend;
using Newtonsoft.Json;

namespace Game.Shop;

public class PurchaseResult : Meta.AuthResult
{
    [JsonProperty("loot")] public Loot? Loot;
}
