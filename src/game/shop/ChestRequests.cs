/*
 * Describes the backend calls on a chest: spawn, tap, open, price or skip its wait, and add a card
 * to its loot. Each class supplies a path, a result type and the values that fill the path or
 * query, and inherits the rest from its base class. The price query derives from GetHttpRequest,
 * while the other GET calls are commands.
 */
using Game.Backend;

namespace Game.Shop;

/// <summary>Turns victory points into a chest.</summary>
[Path("/box/spawn"), Emits(typeof(Meta.AuthResult))]
public class GetSpawnRequest : GetCommandRequest
{
    public override bool Authorized => true;
}

/// <summary>Starts a chest's unlocking.</summary>
[Path("/box/{id}/tap"), Emits(typeof(Meta.AuthResult))]
public class GetTapRequest(string id) : GetCommandRequest
{
    public override bool Authorized => true;
    /// <summary>
    /// The key must equal the placeholder in Path: an id of 7 gives /box/7/tap.
    /// </summary>
    public override Dictionary<string, string?> PathVariables => new() { ["id"] = id };
}

[Path("/box/{id}/open"), Emits(typeof(Box))]
public class GetOpenRequest(string id) : GetCommandRequest
{
    public override bool Authorized => true;
    public override Dictionary<string, string?> PathVariables => new() { ["id"] = id };
}

/// <summary>Asks what ending a chest's wait costs.</summary>
[Path("/box/{idx}/skip/cost"), Emits(typeof(SkipCostDef))]
public class GetSkipPriceRequest(string id) : GetHttpRequest
{
    public override bool Authorized => true;
    /// <summary>
    /// The placeholder is idx here, not id as in the tap and open paths, and the key has to follow
    /// it.
    /// </summary>
    public override Dictionary<string, string?> PathVariables => new() { ["idx"] = id };
}

[Path("/box/{idx}/skip/hard"), Emits(typeof(BoxSkipTimeByHardDef))]
public class GetSkipHardRequest(string id) : GetCommandRequest
{
    public override bool Authorized => true;
    public override Dictionary<string, string?> PathVariables => new() { ["idx"] = id };
}

[Path("/box/{idx}/skip/ad"), Emits(typeof(BoxSkipTimeViaAd))]
public class GetSkipAdsRequest(string id) : GetCommandRequest
{
    public override bool Authorized => true;
    public override Dictionary<string, string?> PathVariables => new() { ["idx"] = id };
}

/// <summary>Adds a card to a chest just opened, for an advert.</summary>
[Path("/box/ad"), Emits(typeof(AdditionalCardDef))]
public class PostAdsRequest(BoxType type, Loot loot) : PayloadHttpRequest(Json.AsJson(loot))
{
    /// <summary>
    /// The loot becomes the payload through the base constructor, while the chest's type travels
    /// separately in the query.
    /// </summary>
    public override string Method => Methods.Post;
    public override bool Authorized => true;
    public override Dictionary<string, string?> QueryVariables => new() { ["boxType"] = type.GetKeyString() };
}
