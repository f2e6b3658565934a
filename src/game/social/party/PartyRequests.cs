/*
 * Declares the backend calls of the party flow, with the route and the type of the reply in
 * attributes; an id for the route goes to SocialRequest.
 */
using Game.Backend;

namespace Game.Social;

[Path("/party/invites"), Emits(typeof(PartyInvites))]
public class GetPartyInvitesRequest : SocialRequest;

/// <summary>Invites a friend to a party.</summary>
[Path("/party/invites/offer/{id}"), Emits(typeof(PartyModel.InviteStatus))]
public class GetPartyOfferRequest(string? playerId) : SocialRequest(playerId);

/// <summary>
/// Has the same route as DeletePartyRequest, which differs by its method.
/// </summary>
[Path("/party/invites/{id}"), Emits(typeof(PartyModel.InviteStatus))]
public class GetInviteRequest(string? id) : SocialRequest(id);

[Path("/party/invites/{id}/confirm"), Emits(typeof(PartyWrapper))]
public class GetPartyAcceptRequest(string? id) : SocialRequest(id);

/// <summary>
/// Replies with the bare invitation, not wrapped in an InviteStatus as the offer's is.
/// </summary>
[Path("/party/invites/{id}/unconfirm"), Emits(typeof(SimplePartyInvate))]
public class GetPartyRejectRequest(string? id) : SocialRequest(id);

/// <summary>Withdraws a party invitation.</summary>
[Path("/party/invites/{id}"), Emits(typeof(PartyModel.InviteStatus))]
public class DeletePartyRequest(string? id) : SocialRequest(id, Methods.Delete);

/// <summary>
/// WaitingForFriendBehaviour polls this until the party's MatchId is filled.
/// </summary>
[Path("/party/{id}"), Emits(typeof(PartyWrapper))]
public class GetPartyRequest(string? partyId) : SocialRequest(partyId);
