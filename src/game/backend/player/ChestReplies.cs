using Newtonsoft.Json;

namespace Game.Backend;

/// <summary>An opened chest.</summary>
public class Box : Meta.AuthResult
{
    [JsonProperty("loot")] public Loot? Loot;
    [JsonProperty("type")] public string? Type;

    public Box() { }

    public Box(Loot? loot) => Loot = loot;

    [JsonIgnore] public BoxType BoxType => BoxTypeExtensions.GetBoxTypeFromString(Type);
}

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
