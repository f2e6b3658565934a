/*
 * Tests what lies on disk: the player database, its backup and the JSON record inside. A callback
 * given to Restart runs while the backend is down, which is when tests read, edit, damage or
 * delete the files; the next call then shows what the backend made of them. StoredRecord compares
 * the raw record before and after a refused call. The chest tests also move the Clock, and the
 * last test talks to the server over a bare socket.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Game.Shell;
using GameEngine;
using LocalBackend.Store;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tests.LocalBackend;

/// <summary>A saved player survives damage, other versions of the game, changed definitions and a wrong clock.</summary>
public class SaveTests : BackendFixture
{
    const int PageSize = 4096;

    string DatabasePath => Path.Join(Folder, "players.db");

    string Nickname(string token) => (string)Ask("GET", "/player/", token).Player["nickname"]!;

    /// <summary>
    /// Reads without naming a player, so it suits tests that have just one. It opens a connection
    /// of its own and is also used while the backend runs.
    /// </summary>
    string StoredRecord()
    {
        using var database = new Database(DatabasePath);
        return (string)database.Scalar("SELECT data FROM players")!;
    }

    void EditRecord(Action<JObject> edit) => Restart(() =>
    {
        var record = JObject.Parse(StoredRecord());
        edit(record);
        using var database = new Database(DatabasePath);
        // There is no WHERE clause: every player in the database would get this record.
        database.Execute("UPDATE players SET data = $1", record.ToString(Formatting.None));
    });

    /// <summary>
    /// Opens the first chest, spawns a new one and taps it to start its waiting time. The returned
    /// id is that of the first box in the list.
    /// </summary>
    string TapNewChest(string token)
    {
        OpenFirstChest(token);
        var chest = (string)Ask("GET", "/box/spawn", token).Player["boxes"]![0]!["id"]!;
        Assert.Equal(HttpStatusCode.OK, Ask("GET", $"/box/{chest}/tap", token).Status);
        return chest;
    }

    [Fact]
    public void A_save_from_before_versions_is_read_whole()
    {
        var dump = File.ReadAllLines(Path.Join(AppContext.BaseDirectory, "localbackend/saves/version0.sql"));
        Restart(() =>
        {
            // The backup goes too, so that the old save is the only thing that can be loaded.
            foreach (var file in Directory.GetFiles(Folder)) File.Delete(file);
            using var database = new Database(DatabasePath);
            database.Execute(string.Join('\n', dump));
        });

        // The second line of the dump has to end with the player's token, followed by at most a
        // full stop.
        var player = Ask("GET", "/player/", dump[1].Split(' ')[^1].TrimEnd('.')).Player;
        Assert.Equal(("Veteran", 10, 117), ((string)player["nickname"]!, (int)player["level"]!, (int)player["soft"]!));
        Assert.Equal((900_000, 1), ((int)player["boxes"]![0]!["timeLeft"]!, (int)player["equipments"]![0]!["count"]!));
        // Points are rescaled from 210 a level to 400 in whole numbers: 35 * 400 / 210 = 66.
        Assert.Equal(35 * 400 / 210, SaveFormat.Read(StoredRecord()).SeasonPoints); // the same share of a level
    }

    /// <summary>
    /// An explicit name keeps a record readable when a field is renamed in the code.
    /// </summary>
    [Fact]
    public void Every_stored_member_has_an_explicit_name() =>
        Assert.All(typeof(SavedPlayer).GetFields(), field => Assert.True(field.IsDefined(typeof(JsonPropertyAttribute), false)));

    [Fact]
    public void No_damaged_page_and_no_cut_loses_the_player_and_most_lose_nothing()
    {
        var token = SignIn();
        // EditRecord restarts the backend, and the restart after it reads the backup holding this
        // name. Newest is set only afterwards, so the nickname tells which of the two files a
        // player was loaded from.
        EditRecord(record => record["player"]!["nickname"] = "Backed up");
        byte[] backup = [], sound = [];
        var backupPath = Path.Join(Folder, "players.backup.db");
        Restart(() => backup = File.ReadAllBytes(backupPath));
        Ask("PUT", "/player/nickname", token, new { nickname = "Newest" });
        Restart(() => sound = File.ReadAllBytes(DatabasePath));

        var found = new List<string>();
        // Goes through the database page by page and tries each page once blanked with zeros and
        // once with the file cut off where it begins. The first cut leaves an empty file.
        for (var start = 0; start < sound.Length; start += PageSize)
        {
            byte[] zeroed = [.. sound[..start], .. new byte[PageSize], .. sound[(start + PageSize)..]];
            foreach (var damaged in new[] { zeroed, sound[..start] })
            {
                Restart(() =>
                {
                    File.WriteAllBytes(DatabasePath, damaged);
                    // The earlier backup is put back each round, because the end of a run writes a
                    // fresh one that would hold the newest name.
                    File.WriteAllBytes(backupPath, backup);
                });
                found.Add(Nickname(token));
            }
        }
        // Distinct keeps the order of first appearance, so Backed up must come first: damage to
        // the very first page is mended from the backup.
        Assert.Equal(["Backed up", "Newest"], found.Distinct());
        Assert.True(found.Count(name => name == "Newest") > found.Count / 2);
        Assert.True(File.Exists(DatabasePath + ".damaged"));
    }

    [Fact]
    public void The_end_of_a_run_backs_up_all_that_happened_in_it()
    {
        var token = SignIn();
        Ask("PUT", "/player/nickname", token, new { nickname = "Newest" });
        // With the database gone after the shutdown, the name can only come from the backup, which
        // therefore has to be written at the end of the run.
        Restart(() => File.Delete(DatabasePath));
        Assert.Equal("Newest", Nickname(token));
    }

    [Fact]
    public void A_game_killed_while_creating_its_database_has_lost_nothing()
    {
        Restart(() =>
        {
            foreach (var file in Directory.GetFiles(Folder)) File.Delete(file);
            // An empty file with no backup beside it is what a kill during creation leaves. It
            // must count as a new database and not be set aside as a damaged one.
            File.Create(DatabasePath).Dispose();
        });
        SignIn();
        Assert.Empty(Directory.GetFiles(Folder, "*.damaged"));
    }

    [Theory]
    [InlineData("version", "99", "VersionError")]
    [InlineData("unheard_of", "1", "StorageError")]
    [InlineData("season_points", "[1]", "StorageError")]
    public void A_record_that_cannot_be_read_whole_is_refused_and_left_alone(string member, string value, string error)
    {
        var token = SignIn();
        // Three ways of being unreadable: a version that is too high, a member that is not known
        // and a known member of the wrong type. Spawning a box would normally change the record,
        // so an equal text afterwards shows that nothing was written.
        EditRecord(record => record[member] = JToken.Parse(value));
        var before = StoredRecord();
        Assert.Equal(error, Ask("GET", "/box/spawn", token).Error);
        Assert.Equal(before, StoredRecord());
    }

    [Fact]
    public void A_newer_version_s_database_is_not_opened() => Restart(() =>
    {
        using var database = new Database(DatabasePath);
        var version = database.Scalar("PRAGMA user_version");
        database.Execute("PRAGMA user_version = 99");
        Assert.Throws<InvalidVersionException>(Launch);
        database.Execute($"PRAGMA user_version = {version}");
    });

    [Fact]
    public void A_player_from_other_definitions_is_brought_up_to_date()
    {
        var token = SignIn();
        var chest = TapNewChest(token);
        // The record gets a chest type and an ability that the definitions do not have, loses its
        // gifts and has its production times emptied. Loading must bring back ability 100 and an
        // empty gift list, and a day later the chest must open and every building must have
        // produced.
        EditRecord(record =>
        {
            var player = (JObject)record["player"]!;
            player["boxes"]![0]!["type"] = "retired";
            player["choosedAbilities"] = new JArray("retired");
            player.Remove("gifts");
            record["producing_since"] = new JObject();
        });

        var player = Ask("GET", "/player/", token).Player;
        Assert.Equal(("100", 0), ((string)player["choosedAbilities"]![0]!, player["gifts"]!.Count()));
        Clock.SetUtc(Start.AddDays(1));
        Assert.Equal(HttpStatusCode.OK, Ask("GET", $"/box/{chest}/open", token).Status);
        Assert.All(Ask("GET", "/builds", token).Json["builds"]!, building => Assert.True((int)building["count"]! > 0));
    }

    [Fact]
    public void A_chest_tapped_while_the_clock_was_a_year_ahead_takes_its_usual_time()
    {
        var token = SignIn();
        Clock.SetUtc(Start.AddYears(1));
        var chest = TapNewChest(token);
        Clock.SetUtc(Start);
        // The player is read once with the clock turned back, and the chest must then open after
        // the usual bronze wait from that time, not a year later.
        Ask("GET", "/player/", token);
        Clock.SetUtc(Start + BronzeChestWait);
        Assert.Equal(HttpStatusCode.OK, Ask("GET", $"/box/{chest}/open", token).Status);
    }

    [Fact]
    public void A_transaction_has_one_copy_of_each_player_and_saves_all_or_nothing()
    {
        using var store = new PlayerStore(Path.Join(DataFolder.Path, "players.db"), static _ => { });
        foreach (var id in new[] { "a", "b" }) store.Transaction(() => store.Add(new() { Player = new() { PlayerId = id, Code = id } }));
        long Pay(string id) => ++store.Find(id)!.Player.Soft;

        // Both payments for a must reach the same object, or one would be lost and a would end at
        // 1.
        store.Transaction(() => Pay("a") + Pay("a") + Pay("b"));
        // What a query changes is not saved, so a stays at 2.
        store.Query(() => Pay("a"));
        // Pay runs while the message is being built, before the exception is thrown. The payment
        // must be undone, which leaves b at 1.
        Assert.Throws<InvalidOperationException>(() => store.Transaction<long>(() => throw new InvalidOperationException($"{Pay("b")}")));

        Assert.Equal((2, 1), store.Query(() => (store.Find("a")!.Player.Soft, store.Find("b")!.Player.Soft)));
    }

    [Theory]
    [InlineData("POST", "/match/results", """{"matchId":"m","xp":2147483647}""")]
    [InlineData("POST", "/match/results", """{"matchId":"m","xp":5,"statistics":[null]}""")]
    [InlineData("POST", "/match/results", """{"matchId":"m","xp":5,"equipments_reduce":[null]}""")]
    [InlineData("PUT", "/player", """{"skins":[null]}""")]
    [InlineData("PUT", "/player", """{"skins":[""]}""")]
    public void An_absurd_body_is_refused_and_changes_nothing(string verb, string path, string body)
    {
        var token = SignIn();
        var id = (string)Ask("GET", "/player/", token).Player["id"]!;
        var before = StoredRecord();
        // The results are posted with the match server's token and the player's own call with the
        // player's, so that the refusal is due to the body.
        var reply = Ask(verb, $"{path}?userId={id}", verb == "POST" ? Server.MatchServerToken : token, body);
        Assert.Equal((HttpStatusCode.BadRequest, before), (reply.Status, StoredRecord()));
    }

    [Theory]
    [InlineData("GET /api/v1/auth/anonymous", "Host: 127.0.0.1\r\n\r\n", 200)]
    [InlineData("GET /api/v1/auth/anonymous", "Host: rebound.example\r\n\r\n", 403)]
    [InlineData("GET /api/v1/auth/anonymous", "Host: 127.0.0.1\r\nOrigin: https://page.example\r\n\r\n", 403)]
    [InlineData("GET /api/v1/auth/anonymous", "Host: 127.0.0.1\r\nSec-Fetch-Site: cross-site\r\n\r\n", 403)]
    [InlineData("PUT /api/v1/player", "Host: 127.0.0.1\r\nTransfer-Encoding: chunked\r\n\r\nzz\r\n", 400)]
    public void Requests_from_web_pages_and_broken_ones_are_refused(string line, string rest, int status)
    {
        using var client = new TcpClient("127.0.0.1", new Uri(Server.Address).Port);
        // Written straight to a socket, which leaves the host name, the headers and the malformed
        // body to the test. A foreign host, a foreign origin and a cross-site mark each give 403;
        // zz is no hexadecimal chunk size and gives 400.
        client.GetStream().Write(Encoding.ASCII.GetBytes($"{line} HTTP/1.1\r\n{rest}"));
        Assert.StartsWith($"HTTP/1.1 {status}", new StreamReader(client.GetStream()).ReadLine());
    }
}
