using Newtonsoft.Json;

namespace Game.ShopModels;

/// <summary>The reply with the catalogue.</summary>
public sealed record ShopItems
{
    [JsonProperty("data")] public ShopProductsData? Data { get; init; }
}

public sealed record ShopProductsData
{
    [JsonProperty("currencies")] public SoftDef[]? Currencies { get; init; }
    [JsonProperty("consumables")] public ConsumableDef[]? Consumables { get; init; }
    [JsonProperty("chests")] public BoxDef[]? Chests { get; init; }
    [JsonProperty("subscriptions")] public SubscriptionDef[]? Subscriptions { get; init; }
    [JsonProperty("microtransactions")] public MicrotransactionDef[]? Microtransactions { get; init; }
    [JsonProperty("passes")] public PassDef[]? Passes { get; init; }
    [JsonProperty("boosts")] public BoostDef[]? Boosts { get; init; }
    [JsonProperty("products")] public HardDef[]? Products { get; init; }
    [JsonProperty("bullets")] public BulletDef[]? Bullets { get; init; }
}

/// <summary>A pack of money, priced in gold.</summary>
public sealed record SoftDef
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("hardCost")] public int HardCost { get; init; }
    [JsonProperty("softCount")] public int SoftCount { get; init; }
}

/// <summary>A stack of medkits, grenades or traps, priced in gold.</summary>
public sealed record ConsumableDef
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("hardCost")] public int HardCost { get; init; }
    [JsonProperty("consumableId")] public string ConsumableId { get; init; } = "";
    [JsonProperty("count")] public int Count { get; init; }
}

/// <summary>A chest or a daily box on sale, with the least that it holds. The common count is the total of all its cards.</summary>
public sealed record BoxDef
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("hardCost")] public int HardCost { get; init; }
    [JsonProperty("softCost")] public int SoftCost { get; init; }
    [JsonProperty("adCost")] public int AdCost { get; init; }
    [JsonProperty("type")] public string Type { get; init; } = "";
    [JsonProperty("soft")] public int SoftCount { get; init; }
    [JsonProperty("commonCardCount")] public int CommonCardCount { get; init; }
    [JsonProperty("uncommonCardCount")] public int UncommonCardCount { get; init; }
    [JsonProperty("rareCardCount")] public int RareCardCount { get; init; }
}

/// <summary>The weekly booster and its daily gifts.</summary>
public sealed record SubscriptionDef
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("kit")] public int Kit { get; init; }
    [JsonProperty("trap")] public int Trap { get; init; }
    [JsonProperty("throwable")] public int Throwable { get; init; }
}

/// <summary>One unit of an exchange: gold for money, or for food when it gives no money.</summary>
public sealed record MicrotransactionDef
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("hardCost")] public int HardCost { get; init; }
    [JsonProperty("softCount")] public int SoftCount { get; init; }
    [JsonProperty("cornCount")] public int CornCount { get; init; }
}

/// <summary>A season's elite pass.</summary>
public sealed record PassDef
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("seasonId")] public string SeasonId { get; init; } = "";
    [JsonProperty("passId")] public string PassId { get; init; } = "";
}

/// <summary>A booster that is bought once. Its duration is in milliseconds.</summary>
public sealed record BoostDef
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("duration")] public long Duration { get; init; }
    [JsonProperty("isForShop")] public bool IsForShop { get; init; }
}

/// <summary>A pack of gold, sold by the store.</summary>
public sealed record HardDef
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("hardCount")] public int HardCount { get; init; }
    [JsonProperty("softCount")] public int SoftCount { get; init; }
}

/// <summary>A colour of tracers, sold by the store.</summary>
public sealed record BulletDef
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("purchaseId")] public string PurchaseId { get; init; } = "";
}

/// <summary>The body of every request for goods that were paid in the store.</summary>
public sealed record InAppReceipt
{
    [JsonProperty("receipt")] public string Receipt { get; init; } = "";
}
