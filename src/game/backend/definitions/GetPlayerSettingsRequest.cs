namespace Game.Backend;

/// <summary>Fetches the meta settings. The reply has no body while the checksum still matches.</summary>
[Path("/player/config"), Emits(typeof(MetaDataWrapper))]
public class GetPlayerSettingsRequest(string checksum) : GetHttpRequest
{
    public override bool Authorized => true;

    public override Dictionary<string, string> Headers
    {
        get
        {
            var headers = base.Headers;
            if (checksum != "") headers["if-match"] = checksum;
            return headers;
        }
    }
}
