/*
 * Describes the pass's calls to the backend, one class for each call, all of them authorized. Path
 * gives the route, PathVariables fills its placeholders by name, and Emits names the type of the
 * reply. A key in PathVariables must therefore match the placeholder's spelling.
 */
using Game.Backend;
using Game.PassModels;

namespace Game.Progression;

[Path("lineBattlePass/seasons"), Emits(typeof(BattlePassWrapper))]
public class GetSeasonsRequest : GetHttpRequest
{
    public override bool Authorized => true;
}

/// <summary>
/// The reply is an account result, not the reward alone.
/// </summary>
[Path("lineBattlePass/reward/{level}"), Emits(typeof(Meta.AuthResult))]
public class GetRewardRequest(string levelId) : GetCommandRequest
{
    public override bool Authorized => true;
    public override Dictionary<string, string?> PathVariables => new() { ["level"] = levelId };
}

[Path("lineBattlePass/seasons/finish/{seasonId}"), Emits(typeof(FinishSeasonWrapper))]
public class GetSeasonEndRequest(string seasonId) : GetCommandRequest
{
    public override bool Authorized => true;
    public override Dictionary<string, string?> PathVariables => new() { ["seasonId"] = seasonId };
}

/// <summary>Claims a task's points. Its success is the status 204, which arrives as an <see cref="HttpException"/>.</summary>
[Path("/lineBattlePass/tasks/{id}/points")]
public class PostTaskPointsRequest(TaskReceiveWrapper claim) : PayloadHttpRequest(Json.AsJson(claim))
{
    /// <summary>
    /// Callers compare the exception's status with this to tell a claim that worked from one that
    /// failed.
    /// </summary>
    public const int SuccessCode = 204;

    public override string Method => Methods.Post;
    public override bool Authorized => true;
    /// <summary>
    /// The id is taken from the claim itself, whose JSON leaves it out.
    /// </summary>
    public override Dictionary<string, string?> PathVariables => new() { ["id"] = claim.Id };
}

/// <summary>
/// The season in the path says everything, so the body is empty.
/// </summary>
[Path("/lineBattlePass/seasons/extend/{seasonId}"), Emits(typeof(Meta.AuthResult))]
public class PutExtendRequest(string seasonId) : PayloadHttpRequest([])
{
    public override string Method => Methods.Put;
    public override bool Authorized => true;
    public override Dictionary<string, string?> PathVariables => new() { ["seasonId"] = seasonId };
}

/// <summary>Completes a task for hard currency, or advances it after an advert.</summary>
[Path("/lineBattlePass/tasks/{key}"), Emits(typeof(Meta.AuthResult))]
public class PutTaskRequest(TaskSkipWrapper skip, string key) : PayloadHttpRequest(Json.AsJson(skip))
{
    /// <summary>
    /// The key becomes the last segment of the path: HardKey gives /lineBattlePass/tasks/skip.
    /// </summary>
    public const string HardKey = "skip", AdKey = "skipAd";

    public override string Method => Methods.Put;
    public override bool Authorized => true;
    public override string MimeType => MimeTypes.Json;
    public override Dictionary<string, string?> PathVariables => new() { ["key"] = key };
}
