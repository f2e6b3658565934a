using System.Security.Cryptography;
using Game.Backend;

namespace LocalBackend.Store;

/// <summary>
/// All players, in one database file. They are reached inside a <see cref="Transaction"/> or a <see cref="Query"/>, which
/// holds one instance of each. Tokens are stored as digests only.
/// </summary>
sealed class PlayerStore : IDisposable
{
    readonly string file;
    readonly Action<SavedPlayer> bringUpToDate;
    readonly Database database;
    readonly Lock oneAtATime = new();

    /// <summary>The players of the running transaction, each with the JSON that the database holds of it.</summary>
    readonly Dictionary<string, (SavedPlayer Player, string? Stored)> loaded = [];

    /// <param name="bringUpToDate">Applied to every player that is loaded or added.</param>
    public PlayerStore(string file, Action<SavedPlayer> bringUpToDate)
    {
        this.file = file;
        this.bringUpToDate = bringUpToDate;
        database = DatabaseFile.Open(file);
        Social = new(database);
        // A request is repeated within seconds, if at all. Without this the file would only grow.
        database.Execute("DELETE FROM answers WHERE given < unixepoch() - 30 * 86400");
    }

    public SocialTables Social { get; }

    /// <summary>Runs a change and saves every player that it touched. If it throws, or the process dies, nothing is saved.</summary>
    public T Transaction<T>(Func<T> change) => Query(() =>
    {
        var result = change();
        foreach (var (player, _) in loaded.Values.ToList()) Save(player);
        return result;
    });

    /// <summary>Like <see cref="Transaction"/>, but changes to the players are discarded.</summary>
    public T Query<T>(Func<T> query)
    {
        lock (oneAtATime)
        {
            loaded.Clear();
            using var transaction = database.BeginTransaction();
            var result = query();
            transaction.Commit();
            return result;
        }
    }

    public SavedPlayer? Find(string id)
    {
        if (loaded.TryGetValue(id, out var known)) return known.Player;
        return database.Scalar("SELECT data FROM players WHERE id = $1", id) is string json ? Track(SaveFormat.Read(json), json) : null;
    }

    public SavedPlayer? FindBySocialId(string socialId) =>
        database.Scalar("SELECT id FROM players WHERE social = $1", socialId) is string id ? Find(id) : null;

    public SavedPlayer? FindByCode(string code) =>
        database.Scalar("SELECT id FROM players WHERE code = $1", code) is string id ? Find(id) : null;

    public bool HasCode(string code) => database.Scalar("SELECT id FROM players WHERE code = $1", code) != null;

    public List<SavedPlayer> All() => database.Rows("SELECT id FROM players").ToList().ConvertAll(row => Find((string)row[0])!);

    public SavedPlayer Add(SavedPlayer saved) => Track(saved, stored: null);

    /// <summary>The id of the player that a token was issued to, whether that player still exists or not.</summary>
    public string? PlayerOfToken(string token) =>
        database.Scalar("SELECT player FROM tokens WHERE digest = $1", RichCrypto.Sha256(token)) as string;

    public string NewToken(string player)
    {
        var token = NewSecret();
        database.Execute("INSERT INTO tokens VALUES ($1, $2)", RichCrypto.Sha256(token), player);
        return token;
    }

    /// <summary>A receipt for a store product. It never expires.</summary>
    public string NewReceipt(string storeId)
    {
        var receipt = NewSecret();
        database.Execute("INSERT INTO receipts VALUES ($1, $2, NULL)", RichCrypto.Sha256(receipt), storeId);
        return receipt;
    }

    /// <summary>What a receipt was issued for, and who has had the goods. Null for one that was not issued here.</summary>
    public (string StoreId, string? RedeemedBy)? FindReceipt(string receipt) =>
        database.Rows("SELECT store_id, redeemed_by FROM receipts WHERE digest = $1", RichCrypto.Sha256(receipt)).ToList() is [var row]
            ? ((string)row[0], row[1] as string)
            : null;

    public void RedeemReceipt(string receipt, string player) =>
        database.Execute("UPDATE receipts SET redeemed_by = $2 WHERE digest = $1", RichCrypto.Sha256(receipt), player);

    /// <summary>Runs a request once for each key. A repetition gets the stored reply and changes nothing.</summary>
    public string Idempotent(string call, string key, Func<string> answer)
    {
        if (database.Scalar("SELECT reply FROM answers WHERE call = $1 AND key = $2", call, key) is string given) return given;
        var reply = answer();
        database.Execute("INSERT INTO answers VALUES ($1, $2, $3, unixepoch())", call, key, reply);
        return reply;
    }

    /// <summary>A value that is created at its first use and then never changes. An unreadable one is created again.</summary>
    public T Constant<T>(string name, Func<T> create) where T : class => Transaction(() =>
    {
        if (database.Scalar("SELECT data FROM constants WHERE name = $1", name) is string data && Json.TryFromJson<T>(data) is { } kept)
            return kept;
        var value = create();
        database.Execute("INSERT OR REPLACE INTO constants VALUES ($1, $2)", name, Json.AsJsonString(value));
        return value;
    });

    public void Dispose()
    {
        lock (oneAtATime)
        {
            DatabaseFile.Backup(database, file);
            database.Dispose();
        }
    }

    static string NewSecret() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));

    // The upgrade is saved at once, also in a query: a time that it has bounded must start to run.
    SavedPlayer Track(SavedPlayer saved, string? stored)
    {
        loaded[saved.Player.PlayerId!] = (saved, stored);
        bringUpToDate(saved);
        Save(saved);
        return saved;
    }

    void Save(SavedPlayer saved)
    {
        var (id, json) = (saved.Player.PlayerId!, SaveFormat.Write(saved));
        if (json == loaded[id].Stored) return;
        database.Execute(
            "INSERT INTO players VALUES ($1, $2, $3, $4) ON CONFLICT (id) DO UPDATE SET code = $2, social = $3, data = $4",
            id, saved.Player.Code, saved.Player.FacebookId, json);
        loaded[id] = (saved, json);
    }
}
