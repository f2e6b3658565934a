using Game.Battle.Core;

namespace Game.Backend;

/// <summary>Joins the queue of a mode. Of the reply only the match's id counts.</summary>
/// <param name="type">Where the match should run: "embedded" or "automatic".</param>
[Path("/match/find"), Emits(typeof(EntireHive))]
public class GetFindMatchRequest(
    string type, int maxPlayers, int minPlayers, MatchMode mode, string? partyId, string? map, string? botStrategy) : GetCommandRequest
{
    public override bool Authorized => true;

    public override Dictionary<string, string?> QueryVariables
    {
        get
        {
            var query = new Dictionary<string, string?> { ["type"] = type };
            if (maxPlayers != 0) query["maxPlayers"] = FormattableString.Invariant($"{maxPlayers}");
            if (minPlayers != 0) query["minPlayers"] = FormattableString.Invariant($"{minPlayers}");
            query["mode"] = mode.GetName();
            if (!string.IsNullOrEmpty(partyId)) query["partyId"] = partyId;
            if (!string.IsNullOrEmpty(map)) query["map"] = map;
            if (!string.IsNullOrEmpty(botStrategy)) query["botStrategy"] = botStrategy;
            return query;
        }
    }
}

/// <summary>Asks for the definition of a found match; 204 means that it is not ready yet.</summary>
[Path("/match/state/{id}"), Emits(typeof(EntireHive))]
public class GetReadyRequest(string matchId) : GetHttpRequest
{
    public override bool Authorized => true;
    public override Dictionary<string, string?> PathVariables => new() { ["id"] = matchId };
}

/// <summary>Leaves the queue; 422 means that it is too late.</summary>
[Path("/match/leave")]
public class DeleteMatchRequest(string matchId) : PayloadHttpRequest([])
{
    public override string Method => Methods.Delete;
    public override bool Authorized => true;
    public override Dictionary<string, string?> QueryVariables => new() { ["matchId"] = matchId };
}

/// <summary>Asks for the queue settings of a mode.</summary>
[Path("/match/settings"), Emits(typeof(MatchSettingsDef))]
public class GetMatchSettings(MatchMode mode) : GetHttpRequest
{
    public override bool Authorized => true;
    public override Dictionary<string, string?> QueryVariables => new() { ["mode"] = mode.GetName() };
}

/// <summary>Asks for the definition of any match.</summary>
[Path("/match/{id}"), Emits(typeof(EntireHive))]
public class GetMatchRequest(string matchId) : GetHttpRequest
{
    public override bool Authorized => true;
    public override bool ServerAuthorized => true;
    public override Dictionary<string, string?> PathVariables => new() { ["id"] = matchId };
}

/// <summary>Lists the match servers.</summary>
[Path("/hive"), Emits(typeof(HivesWrapper))]
public class GetHivesRequest : GetHttpRequest
{
    public override bool Authorized => true;
}

/// <summary>Books a player's result.</summary>
[Path("/match/results"), Emits(typeof(PlayerMatchResult))]
public class PostResultsRequest(string playerId, MetaGameResult results, bool serverAuthorized, string? userGroup)
    : PayloadHttpRequest(Json.AsJson(results))
{
    public override string Method => Methods.Post;
    public override string MimeType => MimeTypes.Json;
    public override bool Authorized => !serverAuthorized;
    public override bool ServerAuthorized => serverAuthorized;
    public override Dictionary<string, string?> QueryVariables => new() { ["userId"] = playerId };

    public override Dictionary<string, string> Headers
    {
        get
        {
            var headers = base.Headers;
            if (!string.IsNullOrEmpty(userGroup)) headers["X-Accept-Group"] = userGroup;
            return headers;
        }
    }
}

/// <summary>Books the season points of a match.</summary>
[Path("/lineBattlePass/charge/{matchId}")]
public class PostPointsRequest(string matchId, SeasonPoints points) : PayloadHttpRequest(Json.AsJson(points))
{
    public override string Method => Methods.Post;
    public override string MimeType => MimeTypes.Json;
    public override bool ServerAuthorized => true;
    public override Dictionary<string, string?> PathVariables => new() { ["matchId"] = matchId };
}

/// <summary>Claims the extra reward for an advert watched after a match.</summary>
[Path("/match/results/ad"), Emits(typeof(MatchRewardForAdResult))]
public class PostAdsResultsRequest(MatchRewardForAd reward) : PayloadHttpRequest(Json.AsJson(reward))
{
    public override string Method => Methods.Post;
    public override string MimeType => MimeTypes.Json;
    public override bool Authorized => true;
}
