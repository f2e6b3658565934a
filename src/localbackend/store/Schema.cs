/*
 * Brings a SQLite database up to the tables that the code expects. Upgrade reads the version
 * number kept in the database, runs the steps from that number on and stores the new count, all
 * steps in one transaction, so a step that throws leaves both the old tables and the old number.
 * TablesOf reads the names back from SQLite's own catalogue and does not look at the version.
 */
using Game.Shell;

namespace LocalBackend.Store;

/// <summary>The database's tables. Its version is the number of steps applied; to change a table, append a step.</summary>
static class Schema
{
    /// <summary>
    /// A step's index is the version it upgrades from. Moving or editing a step that databases have
    /// already passed has no effect on them, as they never run it again.
    /// </summary>
    static readonly string[] steps =
    [
        // Files from before versions were counted already have these tables.
        """
        CREATE TABLE IF NOT EXISTS players (id TEXT PRIMARY KEY, code TEXT UNIQUE NOT NULL, social TEXT UNIQUE, data TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS tokens (digest TEXT PRIMARY KEY, player TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS answers (
            call TEXT NOT NULL, key TEXT NOT NULL, reply TEXT NOT NULL, given INTEGER NOT NULL, PRIMARY KEY (call, key));
        """,
        "CREATE TABLE IF NOT EXISTS constants (name TEXT PRIMARY KEY, data TEXT NOT NULL)",
        """
        CREATE TABLE IF NOT EXISTS friendships (player TEXT NOT NULL, friend TEXT NOT NULL, PRIMARY KEY (player, friend));
        CREATE TABLE IF NOT EXISTS friend_invitations (
            id TEXT PRIMARY KEY, sender TEXT NOT NULL, recipient TEXT NOT NULL, sent_at INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS party_invitations (
            id TEXT PRIMARY KEY, sender TEXT NOT NULL, recipient TEXT NOT NULL, sent_at INTEGER NOT NULL,
            answer INTEGER NOT NULL, answered_at INTEGER NOT NULL);
        """,
        "CREATE TABLE IF NOT EXISTS receipts (digest TEXT PRIMARY KEY, store_id TEXT NOT NULL, redeemed_by TEXT)",
    ];

    /// <exception cref="InvalidVersionException">A newer version of the game wrote the database.</exception>
    public static void Upgrade(Database database)
    {
        // SQLite gives 0 where no version was ever set, so a new file runs every step.
        var version = (int)(long)database.Scalar("PRAGMA user_version")!;
        if (version > steps.Length) throw new InvalidVersionException();
        if (version == steps.Length) return;
        using var transaction = database.BeginTransaction();
        // A database at version 2 runs steps[2] and steps[3], then is marked 4.
        foreach (var step in steps[version..]) database.Execute(step);
        database.Execute($"PRAGMA user_version = {steps.Length}");
        transaction.Commit();
    }

    public static List<string> TablesOf(Database database) =>
        [.. database.Rows("SELECT name FROM sqlite_schema WHERE type = 'table'").Select(row => (string)row[0])];
}
