namespace Game.Backend;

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
