using Game.Backend;

namespace Game.Battle.Core;

/// <summary>
/// Requests the game definitions: a client for the group of its player, a match server for the group of its
/// match.
/// </summary>
[Path("/settings"), Emits(typeof(SettingsDef))]
public class GetSettingsRequest : GetHttpRequest
{
    readonly string? userGroup;

    public GetSettingsRequest(bool isClient) => Authorized = isClient;

    public GetSettingsRequest(string? userGroup) => this.userGroup = userGroup;

    public override bool Authorized { get; }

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
