using Newtonsoft.Json;

namespace Game.ShopModels;

/// <summary>The reply with the personal offers.</summary>
public sealed record OffersDataWrapper
{
    [JsonProperty("data")] public OfferProductsData? Data { get; init; }
}

public sealed record OfferProductsData
{
    [JsonProperty("starters")] public PackDef[]? Packs { get; init; }
    [JsonProperty("resources")] public ResourceDef[]? Resources { get; init; }
    [JsonProperty("weaponSales")] public WeaponSaleDef[]? WeaponSales { get; init; }
    [JsonProperty("weaponUpgrades")] public WeaponUpgradeDef[]? WeaponUpgrades { get; init; }
    [JsonProperty("boxSales")] public BoxSaleDef[]? BoxSales { get; init; }
}

/// <summary>What all offers have. One without a purchase id is paid with an advert.</summary>
public abstract record OfferDef
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("purchaseId")] public string PurchaseId { get; init; } = "";
    [JsonProperty("trigger")] public string OfferTrigger { get; init; } = "";
}

/// <summary>A bundle. What it does not hold is 0 or empty.</summary>
public sealed record PackDef : OfferDef
{
    [JsonProperty("kit")] public int Kit { get; init; }
    [JsonProperty("hard")] public int Hard { get; init; }
    [JsonProperty("skin")] public string Skin { get; init; } = "";
    [JsonProperty("bullet")] public string ColoredBullet { get; init; } = "";
    [JsonProperty("chest")] public string ChestType { get; init; } = "";
    [JsonProperty("weaponId")] public string WeaponId { get; init; } = "";
    [JsonProperty("repetition")] public int Frequency { get; init; }
    [JsonProperty("isForShop")] public bool IsForShop { get; init; }
}

/// <summary>An amount of gold or money.</summary>
public sealed record ResourceDef : OfferDef
{
    [JsonProperty("hard")] public int HardCount { get; init; }
    [JsonProperty("soft")] public int SoftCount { get; init; }
    [JsonProperty("count")] public int Durability { get; init; }
}

/// <summary>A gun that the player does not own, with some money.</summary>
public sealed record WeaponSaleDef : OfferDef
{
    [JsonProperty("weaponId")] public int WeaponId { get; init; }
    [JsonProperty("soft")] public int Soft { get; init; }
    [JsonProperty("frequency")] public int Frequency { get; init; }
}

/// <summary>All that a card of this rarity needs to reach this level.</summary>
public sealed record WeaponUpgradeDef : OfferDef
{
    [JsonProperty("rarity")] public string Rarity { get; init; } = "";
    [JsonProperty("level")] public int Level { get; init; }
}

/// <summary>A chest with some gold. Its durability is how often it can be bought.</summary>
public sealed record BoxSaleDef : OfferDef
{
    [JsonProperty("chest")] public string ChestType { get; init; } = "";
    [JsonProperty("hard")] public int HardCount { get; init; }
    [JsonProperty("durability")] public int Durability { get; init; }
    [JsonProperty("frequency")] public int Frequency { get; init; }
}
