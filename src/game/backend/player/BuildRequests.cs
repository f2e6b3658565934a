/*
 * Defines the authorized requests that list the hub town's buildings and collect from one of them.
 */
using System.Globalization;

namespace Game.Backend;

[Path("/builds"), Emits(typeof(BuildsWrapper))]
public class GetBuildsRequest : GetHttpRequest
{
    public override bool Authorized => true;
}

/// <summary>Collects what a building of the hub town has produced.</summary>
[Path("/builds/collect/{id}"), Emits(typeof(Meta.AuthResult))]
public class GetBuildResourceRequest(int id) : GetCommandRequest
{
    public override bool Authorized => true;
    /// <summary>
    /// The invariant culture keeps the id's text in the path independent of the device's regional
    /// settings.
    /// </summary>
    public override Dictionary<string, string?> PathVariables => new() { ["id"] = id.ToString(CultureInfo.InvariantCulture) };
}
