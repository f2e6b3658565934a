using Newtonsoft.Json;

namespace Game.Backend;

public class SkipCostDef : Meta.AuthResult
{
    /// <summary>Hard currency that ends the wait at once.</summary>
    [JsonProperty("cost")] public int Cost;
}

public class BoxSkipTimeByHardDef : Meta.AuthResult;

public class BoxSkipTimeViaAd : Meta.AuthResult;

/// <summary>The card that an advert adds to a chest just opened.</summary>
public class AdditionalCardDef : Meta.AuthResult
{
    [JsonProperty("loot")] public Loot? Loot;
}
