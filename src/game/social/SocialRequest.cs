using Game.Backend;

namespace Game.Social;

/// <summary>The base of the friends and party requests: authorised, without a body, and with at most an id in the path.</summary>
public abstract class SocialRequest(string? id = null, string method = BaseHttpRequest.Methods.Get) : BaseHttpRequest
{
    public override string Method => method;
    public override bool Authorized => true;
    public override Dictionary<string, string?> PathVariables => new() { ["id"] = id };
}
