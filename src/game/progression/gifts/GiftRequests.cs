/*
 * Describes the calls to the gift backend: reads of the library, of the two gift lists and of the
 * two game records, the taking of one gift, and a roll or a pick. Attributes on a request name its
 * path and the type of its reply. The two takes put an id into their path, while the roll and the
 * pick are posts declared as JSON.
 */
using Game.Backend;

namespace Game.Progression;

[Path("/gifts"), Emits(typeof(BonusWrapper))]
public class GetBonusRequest : GetHttpRequest
{
    public override bool Authorized => true;
}

[Path("/gifts/daily_bonuses"), Emits(typeof(DailyBonusWrapper))]
public class GetDailyBonusesRequest : GetHttpRequest
{
    public override bool Authorized => true;
}

[Path("/gifts/daily_bonuses/take/{id}"), Emits(typeof(RewardsWrapper))]
public class GetDailyBonusRewardRequest(int id) : GetCommandRequest
{
    public override bool Authorized => true;
    /// <summary>
    /// Fills {id} in the path, so a daily entry with Id 7 and GiftId 3 is taken at
    /// /gifts/daily_bonuses/take/7.
    /// </summary>
    public override Dictionary<string, string?> PathVariables => new() { ["id"] = $"{id}" };
}

[Path("/gifts/newbie_bonuses"), Emits(typeof(NewcomerBonusWrapper))]
public class GetNewcomerBonusesRequest : GetHttpRequest
{
    public override bool Authorized => true;
}

[Path("/gifts/newbie_bonuses/take/{id}"), Emits(typeof(RewardsWrapper))]
public class GetNewcomerRewardRequest(int id) : GetCommandRequest
{
    public override bool Authorized => true;
    public override Dictionary<string, string?> PathVariables => new() { ["id"] = $"{id}" };
}

[Path("/gifts/roulette"), Emits(typeof(RouletteWrapper))]
public class GetRouletteRequest : GetHttpRequest
{
    public override bool Authorized => true;
}

[Path("/gifts/wheel"), Emits(typeof(WheelWrapper))]
public class GetWheelRequest : GetHttpRequest
{
    public override bool Authorized => true;
}

/// <summary>Rolls the roulette.</summary>
[Path("/gifts/roulette/thimble"), Emits(typeof(ThimbleWrapper))]
public class PostRouletteRequest() : PayloadHttpRequest([])
{
    public override string Method => Methods.Post;
    public override bool Authorized => true;
    public override string MimeType => MimeTypes.Json;
}

/// <summary>Picks a cup, given the items that were won so far.</summary>
[Path("/gifts/wheel/thimble"), Emits(typeof(ThimbleWrapper))]
public class PostThimbleRequest(IEnumerable<int> itemIds) : PayloadHttpRequest(Json.AsJson(new ThimblePick { Items = [.. itemIds] }))
{
    // The body is built in the constructor: after wins of items 4 and 9 it lists 4 and 9, and
    // before a first win its list is empty, not null.
    public override string Method => Methods.Post;
    public override bool Authorized => true;
    public override string MimeType => MimeTypes.Json;
}
