using Newtonsoft.Json;

namespace Game.Social;

/// <summary>Two players who search for a duo match together.</summary>
public class Party
{
    [JsonProperty("id")] public string? Id;
    [JsonProperty("string")] public string[]? Players;
    [JsonProperty("createAt")] public DateTime CreateAt;

    /// <summary>Empty until the party's match has been found.</summary>
    [JsonProperty("matchId")] public string? MatchId;
}

public class PartyWrapper
{
    [JsonProperty("party")] public Party? Party;
}

/// <summary>What both forms of a party invitation have in common.</summary>
public abstract class PartyInviteState
{
    [JsonProperty("id")] public string? Id;
    [JsonProperty("createAt")] public DateTime CreateAt;
    [JsonProperty("finishAt")] public DateTime FinishAt;
    [JsonProperty("isAccept")] public bool IsAccept;
    [JsonProperty("version")] public int Version;
    [JsonProperty("isDenied")] public bool IsDenied;
    [JsonProperty("isCanceled")] public bool IsCanceled;

    /// <summary>Milliseconds until it expires, at the time of the reply.</summary>
    [JsonProperty("leftTime")] public int LeftTime;
}

/// <summary>An invitation to a party. Two with the same id are equal.</summary>
public sealed class PartyInvite : PartyInviteState
{
    [JsonProperty("invited")] public Meta.Player? Recipient;
    [JsonProperty("inviting")] public Meta.Player? Sender;

    public override bool Equals(object? other) => other is PartyInvite invite && invite.Id == Id;

    public override int GetHashCode() => Id?.GetHashCode() ?? 0;
}

/// <summary>A party invitation with the ids of its players.</summary>
public sealed class SimplePartyInvate : PartyInviteState
{
    [JsonProperty("invitedId")] public string? InvitedId;
    [JsonProperty("invitingId")] public string? InvitingId;

    /// <summary>Set once the invitation has been accepted.</summary>
    [JsonProperty("partyId")] public string? PartyId;
}

/// <summary>The open party invitations that the player has received and sent.</summary>
public class PartyInvites
{
    [JsonProperty("getInvites")] public PartyInvite[]? GetInvites;
    [JsonProperty("sendInvites")] public PartyInvite[]? SendInvites;
}

/// <summary>Party records whose names the friends' records use too.</summary>
public static class PartyModel
{
    public class InviteStatus
    {
        [JsonProperty("invite")] public SimplePartyInvate? Invite;
    }
}
