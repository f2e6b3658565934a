namespace Game.Backend;

/// <summary>Answered without a body while the checksum still holds.</summary>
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
