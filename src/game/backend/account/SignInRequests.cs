namespace Game.Backend;

/// <summary>Registers a new anonymous player, each time with a fresh device id.</summary>
[Path("/auth/anonymous"), Emits(typeof(Auth.AuthResult))]
public class GetAnonymousAuth(string? userGroup) : BaseHttpRequest
{
    const int DeviceIdLength = 12;

    readonly string deviceId = RichRandom.Str(DeviceIdLength);

    public override string Method => Methods.Get;

    public override Dictionary<string, string?> QueryVariables => new() { ["deviceId"] = deviceId };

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

/// <summary>Signs in with a social network's access token.</summary>
[Path("/auth/facebook"), Emits(typeof(Auth.AuthResult))]
public class PostFacebookRequest(FacebookToken token) : PayloadHttpRequest(Json.AsJson(token))
{
    public override string Method => Methods.Post;
    public override bool Authorized => true;
    public override string MimeType => MimeTypes.Json;
}

/// <summary>Asks whether this client version is still supported. The reply is "true" or "false".</summary>
[Path("/settings/check_version"), Emits(typeof(string))]
public class GetVersionRequest(string version) : GetHttpRequest
{
    public override Dictionary<string, string?> QueryVariables => new() { ["version"] = version };
}
