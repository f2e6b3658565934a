using Newtonsoft.Json;

namespace Game.Social;

/// <summary>An <see cref="Invite"/> with the ids of its players.</summary>
public class SimpleInvite
{
    [JsonProperty("id")] public string? Id;
    [JsonProperty("recipient")] public string? RecipientId;
    [JsonProperty("sender")] public string? SenderId;
    [JsonProperty("isAccept")] public bool IsAccept;
    [JsonProperty("version")] public int Version;
    [JsonProperty("isDenied")] public bool IsDenied;
    [JsonProperty("isCanceled")] public bool IsCanceled;
}

/// <summary>The reply to an invitation by code, with the invited player.</summary>
public class InviteResult
{
    [JsonProperty("invite")] public SimpleInvite? SendInvite;
    [JsonProperty("isNew")] public bool IsNew;
    [JsonProperty("player")] public Meta.Player? Player;
}

/// <summary>The reply to accepting, refusing or withdrawing an invitation.</summary>
public class InviteStatus
{
    [JsonProperty("invite")] public SimpleInvite? Invite;
}

/// <summary>The open invitations that the player has sent and received.</summary>
public class Invites
{
    [JsonProperty("sendInvites")] public Invite[]? SendInvites;
    [JsonProperty("getInvites")] public Invite[]? GetInvites;
}

public class GetFriends
{
    [JsonProperty("players")] public Meta.Player[]? Friends;
}

public class DeletedFriend
{
    [JsonProperty("player")] public Meta.Player? FriendRemoved;
}
