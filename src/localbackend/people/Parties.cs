using Game.Battle.Core;
using LocalBackend.Definitions;
using LocalBackend.Store;

namespace LocalBackend.People;

/// <summary>
/// The rules of parties and their invitations. Two people cannot share a match, so each real member gets a duo match of their own, in
/// which a bot plays the other one.
/// </summary>
sealed class Parties(PlayerStore store, PeopleDirectory people, Friendships friendships, GameDefinitions definitions)
{
    /// <summary>How long an invitation is open, and how long a party may then be without a match.</summary>
    public const int LifetimeMs = 30_000;

    /// <summary>The recipient's countdown starts when a poll arrives, and so ends a little late.</summary>
    const int GraceMs = 3000;

    const long KeptMs = TimeSpan.MillisecondsPerHour;

    SocialTables Tables => store.Social;

    public int TimeLeft(PartyInvitation invitation) => IsWithin(invitation.SentAt, LifetimeMs)
        ? (int)(invitation.SentAt + LifetimeMs - people.Now)
        : 0;

    /// <summary>The open invitations that a player has sent and received.</summary>
    public List<PartyInvitation> InvitationsOf(string player) =>
        Tables.PartyInvitationsOf(player).FindAll(row => row.Answer == PartyAnswer.None && TimeLeft(row) > 0);

    /// <summary>An invitation of this player, also one that has ended.</summary>
    public PartyInvitation Invitation(string player, string id) =>
        Tables.PartyInvitationsOf(player).Find(row => row.Id == id) ?? throw NoSuchInvitation();

    /// <summary>Invites an online friend, in place of the sender's earlier invitation.</summary>
    public PartyInvitation Offer(string sender, string recipient)
    {
        var friend = friendships.FriendsOf(sender).Find(friend => friend.Id == recipient) ?? throw Refusal.NotFound("no such friend");
        if (!friend.IsOnline) throw Refusal.WrongState("the friend is offline");
        Tables.KeepPartyInvitationsSent(people.Now - KeptMs, people.Now);
        foreach (var earlier in Tables.PartyInvitationsOf(sender).Where(row => row.Sender == sender && row.Answer == PartyAnswer.None))
            End(earlier, PartyAnswer.Withdrawn);
        return Tables.Save(new(Guid.NewGuid().ToString("N"), sender, recipient, people.Now));
    }

    public PartyInvitation Answer(string recipient, string id, bool accepts)
    {
        var invitation = Invitation(recipient, id);
        if (invitation.Recipient != recipient) throw NoSuchInvitation();
        if (invitation.Answer != PartyAnswer.None || !IsWithin(invitation.SentAt, LifetimeMs + GraceMs))
            throw Refusal.WrongState("the invitation has ended");
        return End(invitation, accepts ? PartyAnswer.Accepted : PartyAnswer.Refused);
    }

    /// <summary>Succeeds after the acceptance too, and then ends the party: the sender must always be able to stop waiting.</summary>
    public PartyInvitation Withdraw(SavedPlayer sender, string id)
    {
        var invitation = Invitation(sender.Id, id);
        if (invitation.Sender != sender.Id) throw NoSuchInvitation();
        if (sender.Match is { Definition: null } match && match.Party == id) sender.Match = null;
        return End(invitation, PartyAnswer.Withdrawn);
    }

    /// <summary>A member's party, for as long as it has a match or may still get one.</summary>
    public PartyInvitation Party(string member, string id) =>
        Invitation(member, id) is { Answer: PartyAnswer.Accepted } party
        && (IsWithin(party.AnsweredAt, LifetimeMs) || store.Find(member)?.Match?.Party == id)
            ? party
            : throw Refusal.NotFound("no such party");

    /// <summary>Queues a duo match for each real member who does not have this party's match yet.</summary>
    public void StartMatch(string member, string id)
    {
        var party = Party(member, id);
        foreach (var (player, mate) in new[] { (party.Sender, party.Recipient), (party.Recipient, party.Sender) })
        {
            if (store.Find(player) is not { } saved || saved.Match?.Party == id) continue;
            saved.Match = QueuedMatch.Start(MatchMode.Duo, definitions, people.Now);
            saved.Match.Party = id;
            saved.Match.Mate = mate;
        }
    }

    static Refusal NoSuchInvitation() => Refusal.NotFound("no such invitation");

    /// <summary>False for a time that lies ahead: setting the clock back ends the wait instead of prolonging it.</summary>
    bool IsWithin(long since, long span) => people.Now >= since && people.Now < since + span;

    PartyInvitation End(PartyInvitation invitation, PartyAnswer answer) =>
        Tables.Save(invitation with { Answer = answer, AnsweredAt = people.Now });
}
