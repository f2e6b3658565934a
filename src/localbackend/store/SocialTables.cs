namespace LocalBackend.Store;

/// <summary>An open invitation to be friends. Times are in Unix ms.</summary>
sealed record FriendInvitation(string Id, string Sender, string Recipient, long SentAt);

/// <summary>Stored as a number.</summary>
enum PartyAnswer { None = 0, Accepted = 1, Refused = 2, Withdrawn = 3 }

/// <summary>An invitation to a party. Once accepted, it is that party, under the same id.</summary>
sealed record PartyInvitation(string Id, string Sender, string Recipient, long SentAt, PartyAnswer Answer = default, long AnsweredAt = 0);

/// <summary>The rows that concern two players. Use them inside a transaction of the <see cref="PlayerStore"/>.</summary>
sealed class SocialTables(Database database)
{
    public List<string> FriendsOf(string player) =>
        [.. database.Rows("SELECT friend FROM friendships WHERE player = $1 ORDER BY friend", player).Select(row => (string)row[0])];

    public void AddFriendship(string one, string other) =>
        database.Execute("INSERT OR IGNORE INTO friendships VALUES ($1, $2), ($2, $1)", one, other);

    public void RemoveFriendship(string one, string other) =>
        database.Execute("DELETE FROM friendships WHERE (player, friend) IN (VALUES ($1, $2), ($2, $1))", one, other);

    /// <summary>Those sent and received, oldest first.</summary>
    public List<FriendInvitation> FriendInvitationsOf(string player) =>
    [
        .. database.Rows("SELECT * FROM friend_invitations WHERE $1 IN (sender, recipient) ORDER BY sent_at, id", player)
            .Select(row => new FriendInvitation((string)row[0], (string)row[1], (string)row[2], (long)row[3])),
    ];

    public void Add(FriendInvitation row) =>
        database.Execute("INSERT INTO friend_invitations VALUES ($1, $2, $3, $4)", row.Id, row.Sender, row.Recipient, row.SentAt);

    public void Remove(FriendInvitation row) => database.Execute("DELETE FROM friend_invitations WHERE id = $1", row.Id);

    /// <summary>Those sent and received, open or not, oldest first.</summary>
    public List<PartyInvitation> PartyInvitationsOf(string player) =>
    [
        .. database.Rows("SELECT * FROM party_invitations WHERE $1 IN (sender, recipient) ORDER BY sent_at, id", player)
            .Select(row =>
                new PartyInvitation((string)row[0], (string)row[1], (string)row[2], (long)row[3], (PartyAnswer)(long)row[4], (long)row[5])),
    ];

    public PartyInvitation Save(PartyInvitation row)
    {
        database.Execute("INSERT OR REPLACE INTO party_invitations VALUES ($1, $2, $3, $4, $5, $6)",
            row.Id, row.Sender, row.Recipient, row.SentAt, (int)row.Answer, row.AnsweredAt);
        return row;
    }

    public void KeepPartyInvitationsSent(long from, long to) =>
        database.Execute("DELETE FROM party_invitations WHERE sent_at NOT BETWEEN $1 AND $2", from, to);
}
