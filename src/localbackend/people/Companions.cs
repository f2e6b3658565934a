using LocalBackend.Definitions;
using LocalBackend.Store;

namespace LocalBackend.People;

/// <summary>
/// Acts for the computer-run players towards one person, by the same operations that a person's requests run. It is called at the head
/// of that person's polls, and changes nothing unless something is due.
/// </summary>
sealed class Companions(PeopleDirectory people, Friendships friendships, Parties parties, GameDefinitions definitions)
{
    const int MinGames = 3, EnoughFriends = 5, OneRefusalIn = 8, Candidates = 20;
    const long FriendRequestPauseMs = TimeSpan.MillisecondsPerDay, PartyInvitePauseMs = TimeSpan.MillisecondsPerHour;
    const long QuietAfterStartMs = 5 * TimeSpan.MillisecondsPerMinute;

    static readonly (int Min, int Max) friendAnswerMs = (4000, 10_000), partyAnswerMs = (2000, 5000);

    readonly long startedAt = people.Now;

    /// <summary>
    /// For the poll of the friends only: the new friend is then listed before the invitation is gone, which the client would otherwise
    /// take for a refusal.
    /// </summary>
    public void ActOnFriends(SavedPlayer person)
    {
        foreach (var invitation in friendships.InvitationsOf(person.Id))
        {
            var random = RandomOf(invitation.Id);
            if (IsDue(invitation.Recipient, invitation.SentAt, friendAnswerMs, random))
                friendships.Answer(invitation.Recipient, invitation.Id, accepts: random.Next(OneRefusalIn) > 0);
        }
        AskToBeFriends(person);
    }

    public void AnswerPartyInvitations(SavedPlayer person)
    {
        foreach (var invitation in parties.InvitationsOf(person.Id))
        {
            if (!IsDue(invitation.Recipient, invitation.SentAt, partyAnswerMs, RandomOf(invitation.Id))) continue;
            parties.Answer(invitation.Recipient, invitation.Id, accepts: true);
            parties.StartMatch(invitation.Recipient, invitation.Id);
        }
    }

    public void InviteToParty(SavedPlayer person)
    {
        if (person.Player.GameCount < MinGames || person.Player.Corn < definitions.Common.DuoCornCost) return;
        if (Math.Abs(people.Now - startedAt) < QuietAfterStartMs || people.Now - person.InvitedToPartyAt < PartyInvitePauseMs) return;
        if (people.Find(person.Id) is not { IsOnline: true }) return;
        if (friendships.FriendsOf(person.Id).FindAll(friend => friend is { IsComputerRun: true, IsOnline: true }) is not [_, ..] online)
            return;
        parties.Offer(Random.Shared.Pick(online).Id, person.Id);
        person.InvitedToPartyAt = people.Now;
    }

    void AskToBeFriends(SavedPlayer person)
    {
        if (person.Player.GameCount < MinGames || people.Now - person.AskedToBeFriendsAt < FriendRequestPauseMs) return;
        var (friends, open) = (friendships.FriendsOf(person.Id), friendships.InvitationsOf(person.Id));
        if (friends.Count >= EnoughFriends || open.Exists(invitation => invitation.Recipient == person.Id)) return;
        var level = definitions.LevelAt(person.Player.Experience);
        var strangers = people.All()
            .Where(other => other.IsComputerRun)
            .ExceptBy([.. friends.Select(friend => friend.Id), .. open.Select(invitation => invitation.Recipient)], other => other.Id)
            .OrderBy(other => Math.Abs(other.Profile.Level - level))
            .Take(Candidates)
            .ToList();
        if (strangers.Count > 0) friendships.Offer(Random.Shared.Pick(strangers).Id, person.Id);
        person.AskedToBeFriendsAt = people.Now;
    }

    /// <summary>An invitation that was sent "later than now" is due too: the clock has been set back.</summary>
    bool IsDue(string recipient, long sentAt, (int Min, int Max) delay, Random random) =>
        people.Find(recipient) is { IsComputerRun: true }
        && (people.Now < sentAt || people.Now - sentAt >= random.Next(delay.Min, delay.Max));

    /// <summary>Draws the same at every poll.</summary>
    static Random RandomOf(string invitationId) => new(Convert.ToInt32(invitationId[..8], 16));
}
