namespace Game.Backend;

/// <summary>Reports that a player's match has begun. Only from then on does it cost its entry fee.</summary>
[Path("match/{id}/begin"), Emits(typeof(string))]
public class PostBeginRequest(string id, string playerId) : PayloadHttpRequest([])
{
    public override string Method => Methods.Post;
    public override string MimeType => MimeTypes.Json;
    public override bool ServerAuthorized => true;
    public override Dictionary<string, string?> PathVariables => new() { ["id"] = id };
    public override Dictionary<string, string?> QueryVariables => new() { ["userId"] = playerId };
}

/// <summary>Reports that the match server has finished a match.</summary>
[Path("match/{id}/finish"), Emits(typeof(string))]
public class GetDisposeRequest(string id) : GetHttpRequest
{
    public override bool ServerAuthorized => true;
    public override Dictionary<string, string?> PathVariables => new() { ["id"] = id };
}

/// <summary>Asks <see cref="Servers.AddressEchoUrl"/> for the address that this machine is seen under.</summary>
[Emits(typeof(string))]
public class GetIpRequest : GetHttpRequest
{
    public override string OverrideUrl => Servers.AddressEchoUrl + "?format=text";
}
