/*
 * Describes the skin catalogue's two HTTP calls: a GET that asks for one catalogue version and
 * yields a SkinsWrapper, and a POST that buys the skin named in its path and yields an AuthResult.
 * Both are marked as authorized.
 */
using Game.Backend;
using Newtonsoft.Json;

namespace Game.Loadout;

public class SkinsWrapper
{
    [JsonProperty("skins")] public Skin[]? Skins;
}

/// <summary>Fetches the skin catalogue.</summary>
[Path("/skin"), Emits(typeof(SkinsWrapper))]
public class GetSkinsRequest(int version) : GetHttpRequest
{
    public override bool Authorized => true;
    public override Dictionary<string, string?> QueryVariables => new() { ["version"] = $"{version}" };
}

/// <summary>Buys a skin for its price, or unlocks it for the adverts that were watched.</summary>
[Path("skin/buy/{name}"), Emits(typeof(Meta.AuthResult))]
public class PostSkinRequest(string name, bool isForAd) : PayloadHttpRequest(payload: [])
{
    public override string Method => Methods.Post;
    public override bool Authorized => true;
    public override string MimeType => MimeTypes.Json;
    public override Dictionary<string, string?> PathVariables => new() { ["name"] = name };
    /// <summary>
    /// Spelled out in lower case, because a C# bool would format as "True" or "False".
    /// </summary>
    public override Dictionary<string, string?> QueryVariables => new() { ["isForAd"] = isForAd ? "true" : "false" };
}
