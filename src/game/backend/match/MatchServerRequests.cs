namespace Game.Backend;

/// <summary>The match server is done with a match.</summary>
[Path("match/{id}/finish"), Emits(typeof(string))]
public class GetDisposeRequest(string id) : GetHttpRequest
{
    public override bool ServerAuthorized => true;
    public override Dictionary<string, string?> PathVariables => new() { ["id"] = id };
}

/// <summary>Asks an outside service for the address that this machine is seen under.</summary>
[Root("https://icanhazip.com"), Emits(typeof(string))]
public class GetIpRequest : GetHttpRequest
{
    public override Dictionary<string, string?> QueryVariables => new() { ["format"] = "text" };
}
