using Newtonsoft.Json;

namespace Game.Social;

/// <summary>The friends and invitations known last, kept on the device.</summary>
public class FriendStatus
{
    [JsonProperty("friends")] public Meta.Player[]? Friends;
    [JsonProperty("sendInvites")] public Invite[]? SendInvites;
    [JsonProperty("getInvites")] public Invite[]? GetInvites;
}
