using System.Security.Cryptography;
using Game.Backend;
using GameEngine;
using Microsoft.Data.Sqlite;

namespace LocalBackend.Store;

/// <summary>
/// All players in one database file. Every change is one transaction: a program that dies in the middle leaves all of it
/// or nothing. Tokens are kept as digests only.
/// </summary>
sealed class PlayerStore : IDisposable
{
    // What the database says of a file that is damaged, and of one that is something else.
    const int Damaged = 11;
    const int NoDatabase = 26;

    readonly SqliteConnection database;
    readonly Lock oneAtATime = new();

    public PlayerStore(string file)
    {
        try
        {
            database = Open(file);
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Damaged or NoDatabase)
        {
            // Better a new player than a game that never starts again; the old ones can still be saved out of the file.
            foreach (var part in new[] { file + "-wal", file + "-shm", file })
                if (File.Exists(part))
                    EngineConsole.Warning($"The players could not be read and begin anew. The old ones are in {AtomicFile.SetAside(part)}");
            database = Open(file);
        }
    }

    static SqliteConnection Open(string file)
    {
        CreateForOwner(file);
        var database = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        try
        {
            database.Open();
            using var command = database.CreateCommand();
            command.CommandText = """
                PRAGMA journal_mode = WAL;
                CREATE TABLE IF NOT EXISTS players (id TEXT PRIMARY KEY, code TEXT UNIQUE NOT NULL, social TEXT UNIQUE, data TEXT NOT NULL);
                CREATE TABLE IF NOT EXISTS tokens (digest TEXT PRIMARY KEY, player TEXT NOT NULL);
                CREATE TABLE IF NOT EXISTS answers (call TEXT NOT NULL, key TEXT NOT NULL, reply TEXT NOT NULL, given INTEGER NOT NULL, PRIMARY KEY (call, key));
                CREATE TABLE IF NOT EXISTS constants (name TEXT PRIMARY KEY, data TEXT NOT NULL);
                -- Calls come again within seconds; a month later nobody asks, and the file would only grow.
                DELETE FROM answers WHERE given < unixepoch() - 30 * 86400;
                """;
            command.ExecuteNonQuery();
            command.CommandText = "PRAGMA quick_check(1)";
            if (command.ExecuteScalar() is not "ok") throw new SqliteException("The database is damaged.", Damaged);
            return database;
        }
        catch
        {
            database.Dispose();
            throw;
        }
    }

    /// <summary>Runs a change alone and keeps it whole, or, when it fails, not at all.</summary>
    public T Transaction<T>(Func<T> change)
    {
        lock (oneAtATime)
        {
            using var transaction = database.BeginTransaction();
            var result = change();
            transaction.Commit();
            return result;
        }
    }

    public SavedPlayer? Find(string id) => Read("SELECT data FROM players WHERE id = $1", id);

    public SavedPlayer? FindBySocialId(string socialId) => Read("SELECT data FROM players WHERE social = $1", socialId);

    public bool HasCode(string code) => Text("SELECT id FROM players WHERE code = $1", code) != null;

    public void Save(SavedPlayer saved) => Run(
        "INSERT INTO players VALUES ($1, $2, $3, $4) ON CONFLICT (id) DO UPDATE SET code = $2, social = $3, data = $4",
        saved.Player.PlayerId, saved.Player.Code, saved.Player.FacebookId, Json.AsJsonString(saved));

    /// <summary>The player whom a token was given to, whether he still exists or not.</summary>
    public string? PlayerOfToken(string token) => Text("SELECT player FROM tokens WHERE digest = $1", RichCrypto.Sha256(token));

    public string NewToken(string player)
    {
        var token = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));
        Run("INSERT INTO tokens VALUES ($1, $2)", RichCrypto.Sha256(token), player);
        return token;
    }

    /// <summary>
    /// Answers a call that may come again: the second time with what was said the first time, and without doing it again.
    /// </summary>
    public string Idempotent(string call, string key, Func<string> answer)
    {
        if (Text("SELECT reply FROM answers WHERE call = $1 AND key = $2", call, key) is { } given) return given;
        var reply = answer();
        Run("INSERT INTO answers VALUES ($1, $2, $3, unixepoch())", call, key, reply);
        return reply;
    }

    /// <summary>A value that is made at its first use and then never changes. One that cannot be read is made anew.</summary>
    public T Constant<T>(string name, Func<T> create) where T : class => Transaction(() =>
    {
        if (Text("SELECT data FROM constants WHERE name = $1", name) is { } data && Json.TryFromJson<T>(data) is { } kept) return kept;
        var value = create();
        Run("INSERT OR REPLACE INTO constants VALUES ($1, $2)", name, Json.AsJsonString(value));
        return value;
    });

    public void Dispose() => database.Dispose();

    /// <summary>A record that cannot be read counts as gone, and stays as it is.</summary>
    SavedPlayer? Read(string sql, string value) => Text(sql, value) is { } data ? Json.TryFromJson<SavedPlayer>(data) : null;

    string? Text(string sql, params string?[] values)
    {
        using var command = Command(sql, values);
        return command.ExecuteScalar() as string;
    }

    void Run(string sql, params string?[] values)
    {
        using var command = Command(sql, values);
        command.ExecuteNonQuery();
    }

    SqliteCommand Command(string sql, string?[] values)
    {
        var command = database.CreateCommand();
        command.CommandText = sql;
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i + 1}", (object?)values[i] ?? DBNull.Value);
        return command;
    }

    /// <summary>Makes the file before the database does, so that nobody else can ever read it.</summary>
    static void CreateForOwner(string file)
    {
        if (File.Exists(file)) return;
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        File.Open(file, options).Dispose();
    }
}
