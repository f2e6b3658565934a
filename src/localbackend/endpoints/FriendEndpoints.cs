/*
 * Lets players list and remove friends, and send, answer or withdraw invitations. Friendships
 * keeps the state and settles each change; the handlers pass it the caller's id and shape its rows
 * for the client. Lists carry full player summaries through WithPlayers, while replies to a single
 * action carry ids and a flag through WithIds.
 */
using Game.Social;
using LocalBackend.People;
using LocalBackend.Store;

namespace LocalBackend.Endpoints;

/// <summary>The routes for friends and their invitations.</summary>
static class FriendEndpoints
{
    public static void Map(Calls calls, PeopleDirectory people, Friendships friendships, Companions companions)
    {
        calls.MapCommand("GET", "/friends", (_, me) =>
        {
            // Both calls come before the list is read, so that it reflects what they change. This
            // is why the route is a command and not a query.
            people.MarkOnline(me.Id);
            companions.ActOnFriends(me);
            return new GetFriends { Friends = [.. friendships.FriendsOf(me.Id).Select(friend => friend.Summary)] };
        });

        calls.MapQuery("/friends/invites", (_, me) =>
        {
            // Splits the rows into those the player sent and those received. A lookup gives an
            // empty sequence for a missing key, so neither side needs a test.
            var bySender = friendships.InvitationsOf(me.Id).ToLookup(row => row.Sender == me.Id, WithPlayers);
            return new Invites { SendInvites = [.. bySender[true]], GetInvites = [.. bySender[false]] };
        });

        calls.MapCommand("GET", "/friends/invites/offer/{code}", (request, me) =>
        {
            // The player's own code is refused just like an unknown one.
            if (people.FindByCode(request.Route("code")) is not { } other || other.Id == me.Id)
                throw new Refusal(404, "ConsistencyError", "no other player has this code");
            var invitation = friendships.Offer(me.Id, other.Id);
            // If the invitation that comes back was sent by the other player, nothing new was
            // made, and the reply marks it as accepted.
            var isNew = invitation.Sender == me.Id;
            return new InviteResult { SendInvite = WithIds(invitation, isAccept: !isNew), IsNew = isNew, Player = other.Summary };
        });

        calls.MapCommand("GET", "/friends/invites/{id}/confirm", (request, me) =>
            new InviteStatus { Invite = WithIds(friendships.Answer(me.Id, request.Route("id"), accepts: true), isAccept: true) });

        calls.MapCommand("GET", "/friends/invites/{id}/unconfirm", (request, me) =>
            new InviteStatus { Invite = WithIds(friendships.Answer(me.Id, request.Route("id"), accepts: false), isDenied: true) });

        calls.MapCommand("DELETE", "/friends/invites/{id}", (request, me) =>
            new InviteStatus { Invite = WithIds(friendships.Withdraw(me.Id, request.Route("id")), isCanceled: true) });

        calls.MapCommand("DELETE", "/friends/{id}", (request, me) =>
            new DeletedFriend { FriendRemoved = friendships.Remove(me.Id, request.Route("id")).Summary });

        // Both people must still be in the directory, as a missing one would throw here.
        Invite WithPlayers(FriendInvitation row) =>
            new() { Id = row.Id, Sender = people.Find(row.Sender)!.Summary, Recipient = people.Find(row.Recipient)!.Summary };
    }

    /// <summary>
    /// The callers set at most one flag; with none, the invitation is still open.
    /// </summary>
    static SimpleInvite WithIds(FriendInvitation row, bool isAccept = false, bool isDenied = false, bool isCanceled = false) => new()
    {
        Id = row.Id, SenderId = row.Sender, RecipientId = row.Recipient, IsAccept = isAccept, IsDenied = isDenied, IsCanceled = isCanceled,
    };
}
