/*
 * Registers the routes that send, list, answer and withdraw party invitations, and the one that
 * reads a party. Parties holds the rows, and an accepted invitation is itself the party, under the
 * same id. The handlers let the companions act where needed, call Parties and then shape the row
 * through WithPlayers, StatusOf or PartyOf. WithState fills in the fields that both invitation
 * shapes share.
 */
using Game.Social;
using Game.Util;
using LocalBackend.People;
using LocalBackend.Store;

namespace LocalBackend.Endpoints;

/// <summary>The routes for parties and their invitations.</summary>
static class PartyEndpoints
{
    public static void Map(Calls calls, PeopleDirectory people, Parties parties, Companions companions)
    {
        calls.MapCommand("GET", "/party/invites", (_, me) =>
        {
            companions.InviteToParty(me);
            // The key is true for invitations this player sent. A lookup gives an empty sequence
            // for a missing key, so a player with none of one kind gets an empty list.
            var bySender = parties.InvitationsOf(me.Id).ToLookup(row => row.Sender == me.Id, WithPlayers);
            return new PartyInvites { SendInvites = [.. bySender[true]], GetInvites = [.. bySender[false]] };
        });

        calls.MapCommand("GET", "/party/invites/offer/{id}", (request, me) => StatusOf(parties.Offer(me.Id, request.Route("id"))));

        calls.MapCommand("GET", "/party/invites/{id}", (request, me) =>
        {
            // The companions act before the row is read, so an answer they give is already in this
            // reply.
            companions.AnswerPartyInvitations(me);
            return StatusOf(parties.Invitation(me.Id, request.Route("id")));
        });

        calls.MapCommand("GET", "/party/invites/{id}/confirm", (request, me) =>
            PartyOf(parties.Answer(me.Id, request.Route("id"), accepts: true), me));

        // The only reply that the client reads without its wrapper.
        calls.MapCommand("GET", "/party/invites/{id}/unconfirm", (request, me) =>
            StatusOf(parties.Answer(me.Id, request.Route("id"), accepts: false)).Invite);

        calls.MapCommand("DELETE", "/party/invites/{id}", (request, me) => StatusOf(parties.Withdraw(me, request.Route("id"))));

        calls.MapQuery("/party/{id}", (request, me) => PartyOf(parties.Party(me.Id, request.Route("id")), me));

        PartyInvite WithPlayers(PartyInvitation row) =>
            WithState(new PartyInvite { Sender = people.Find(row.Sender)?.Summary, Recipient = people.Find(row.Recipient)?.Summary }, row);

        PartyModel.InviteStatus StatusOf(PartyInvitation row)
        {
            var invite = WithState(new SimplePartyInvate { InvitingId = row.Sender, InvitedId = row.Recipient }, row);
            // The party id is the invitation's own id, and it is set only once the invitation is
            // accepted.
            if (invite.IsAccept) invite.PartyId = row.Id;
            return new() { Invite = invite };
        }

        // At most one of the three flags is true, and none while the invitation is unanswered. The
        // end time is counted from the moment of sending, not from the answer.
        T WithState<T>(T invite, PartyInvitation row) where T : PartyInviteState
        {
            invite.Id = row.Id;
            invite.LeftTime = parties.TimeLeft(row);
            invite.CreateAt = RichTime.FromUnixTime(row.SentAt);
            invite.FinishAt = invite.CreateAt.AddMilliseconds(Parties.LifetimeMs);
            invite.IsAccept = row.Answer == PartyAnswer.Accepted;
            invite.IsDenied = row.Answer == PartyAnswer.Refused;
            invite.IsCanceled = row.Answer == PartyAnswer.Withdrawn;
            return invite;
        }
    }

    /// <summary>
    /// The party dates from the acceptance, hence AnsweredAt and not SentAt. The match id is filled
    /// only while the member's current match belongs to this party; otherwise it is empty.
    /// </summary>
    static PartyWrapper PartyOf(PartyInvitation party, SavedPlayer member) => new()
    {
        Party = new()
        {
            Id = party.Id, Players = [party.Sender, party.Recipient], CreateAt = RichTime.FromUnixTime(party.AnsweredAt),
            MatchId = member.Match?.Party == party.Id ? member.Match.Id : "",
        },
    };
}
