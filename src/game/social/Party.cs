using Game.Backend;
using Newtonsoft.Json;

namespace Game.Social;

/// <summary>Two players who search for a duo match together.</summary>
public class Party
{
    [JsonProperty("id")] public string? Id;
}

public class PartyWrapper
{
    [JsonProperty("party")] public Party? Party;
}

/// <summary>One player asks another to join a party.</summary>
public class PartyInvite
{
    [JsonProperty("id")] public string? Id;
}

/// <summary>Accepts an invitation to a party.</summary>
[Path("/party/invites/{id}/confirm"), Emits(typeof(PartyWrapper))]
public class GetPartyAcceptRequest(string? id) : GetHttpRequest
{
    public override bool Authorized => true;
    public override Dictionary<string, string?> PathVariables => new() { ["id"] = id };
}
