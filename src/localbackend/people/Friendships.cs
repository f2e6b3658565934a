using LocalBackend.Store;

namespace LocalBackend.People;

/// <summary>The rules of friends and their invitations. Each operation is told the id of the player who acts.</summary>
sealed class Friendships(SocialTables tables, PeopleDirectory people)
{
    /// <summary>One computer-run friend is always online, so that a lone player can form a party at any time.</summary>
    public List<Person> FriendsOf(string player)
    {
        List<Person> friends = [.. tables.FriendsOf(player).Select(people.Find).OfType<Person>()];
        var first = friends.FindIndex(friend => friend.IsComputerRun);
        if (first >= 0 && !friends.Exists(friend => friend is { IsComputerRun: true, IsOnline: true }))
            friends[first] = friends[first] with { IsOnline = true };
        return friends;
    }

    /// <summary>Those sent and received, without any whose other player no longer exists.</summary>
    public List<FriendInvitation> InvitationsOf(string player) =>
        tables.FriendInvitationsOf(player).FindAll(row => people.Find(row.Sender) != null && people.Find(row.Recipient) != null);

    /// <summary>Invites a player. If that player's own invitation is waiting, it is accepted and returned instead.</summary>
    public FriendInvitation Offer(string sender, string recipient)
    {
        if (tables.FriendsOf(sender).Contains(recipient)) throw Refusal.WrongState("already a friend", type: "INVALID_STATE");
        var open = InvitationsOf(sender);
        if (open.Exists(row => row.Recipient == recipient)) throw Refusal.WrongState("already invited", type: "DUPLICATE_ERROR");
        if (open.Find(row => row.Sender == recipient) is { } waiting) return Answer(sender, waiting.Id, accepts: true);
        var invitation = new FriendInvitation(Guid.NewGuid().ToString("N"), sender, recipient, people.Now);
        tables.Add(invitation);
        return invitation;
    }

    public FriendInvitation Answer(string recipient, string id, bool accepts)
    {
        var invitation = Take(recipient, row => row.Id == id && row.Recipient == recipient);
        if (accepts) tables.AddFriendship(invitation.Sender, recipient);
        return invitation;
    }

    public FriendInvitation Withdraw(string sender, string id) => Take(sender, row => row.Id == id && row.Sender == sender);

    public Person Remove(string player, string friendId)
    {
        var friend = FriendsOf(player).Find(friend => friend.Id == friendId) ?? throw Refusal.NotFound("no such friend");
        tables.RemoveFriendship(player, friendId);
        return friend;
    }

    FriendInvitation Take(string player, Predicate<FriendInvitation> match)
    {
        var invitation = InvitationsOf(player).Find(match) ?? throw Refusal.NotFound("no such invitation");
        tables.Remove(invitation);
        return invitation;
    }
}
