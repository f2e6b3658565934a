using Game.Backend;

namespace Game.Battle.Core;

/// <summary>
/// Asks for the game definitions. The player's device asks in his name; a match server asks for the group that its match
/// belongs to.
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
