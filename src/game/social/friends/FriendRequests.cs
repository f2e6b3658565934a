using Game.Backend;

namespace Game.Social;

[Path("/friends"), Emits(typeof(GetFriends))]
public class GetFriendsRequest : SocialRequest;

[Path("/friends/invites"), Emits(typeof(Invites))]
public class GetFriendsInvitesRequest : SocialRequest;

/// <summary>Invites the player who has this code, which may be anything that was typed.</summary>
[Path("/friends/invites/offer/{code}"), Emits(typeof(InviteResult))]
public class GetFriendsInviteRequest(string code) : SocialRequest
{
    public override Dictionary<string, string?> PathVariables => new() { ["code"] = Uri.EscapeDataString(code) };
}

[Path("/friends/invites/{id}/confirm"), Emits(typeof(InviteStatus))]
public class GetFriendAcceptRequest(string? id) : SocialRequest(id);

[Path("/friends/invites/{id}/unconfirm"), Emits(typeof(InviteStatus))]
public class GetFriendRejectRequest(string? id) : SocialRequest(id);

[Path("/friends/invites/{id}"), Emits(typeof(InviteStatus))]
public class DeleteFriendsInviteRequest(string? id) : SocialRequest(id, Methods.Delete);

[Path("/friends/{id}"), Emits(typeof(DeletedFriend))]
public class DeleteFriendRequest(string? playerId) : SocialRequest(playerId, Methods.Delete);
