/*
 * Covers the calls made with the match server's token, the player database on disk, and the
 * checking of the game definitions at start. Match results are posted with Server.MatchServerToken
 * and their effect is read back with the player's own token. The storage tests look directly at
 * players.db and its -wal file in the fixture's Folder. The definitions test needs no requests: it
 * damages one copied file and constructs GameDefinitions on it.
 */
using System.Net;
using Game.Backend;
using Game.Battle.Core;
using GameEngine;
using LocalBackend.Definitions;

namespace Tests.LocalBackend;

public class MatchServerCallsTests : BackendFixture
{
    [Fact]
    public void A_result_that_comes_again_counts_once_and_is_answered_alike()
    {
        var token = SignIn();
        var id = (string)Ask("GET", "/player/", token).Player["id"]!;
        var result = new MetaGameResult
        {
            MatchId = "m1",
            Exp = 13,
            Soft = 9,
            Honor = 2,
            Rating = 30,
            Corns = -5,
            ConsumableReduces = [new() { Id = "2000", Count = 1 }],
            Statistics = [new("gameMode", 3)],
        };
        var first = Ask("POST", "/match/results?userId=" + id, Server.MatchServerToken, result);
        // Same match id, same player: the second post must return an equal reply and change
        // nothing.
        var again = Ask("POST", "/match/results?userId=" + id, Server.MatchServerToken, result);
        Assert.Equal(first, again);
        Assert.True((bool)first.Json["levelup"]!);
        Assert.Equal(9, (int)first.Json["result"]!["soft"]!);

        var player = Ask("GET", "/player/", token).Player;
        // A result counted twice would show here: soft starts at 40 and must be 49 after one
        // result of 9, not 58, and xp must be 13, not 26.
        Assert.Equal((13, 49, 7, 30, 15, 2, 1),
            ((int)player["xp"]!, (int)player["soft"]!, (int)player["points"]!, (int)player["ratingPoints"]!,
            (int)player["corns"]!, (int)player["level"]!, (int)player["gameCount"]!));
        Assert.Equal(1, (int)player["arenaGameCount"]!);
        Assert.Equal([0, 1, 1], player["equipments"]!.Select(e => (int)e["count"]!));

        // The player's own token is refused, so a client cannot post results for itself.
        Assert.Equal(HttpStatusCode.Unauthorized, Ask("POST", "/match/results?userId=" + id, token, result).Status);
        Assert.Equal(HttpStatusCode.OK, Ask("POST", "/lineBattlePass/charge/m1", Server.MatchServerToken, new SeasonPoints(id, 4)).Status);
        Assert.Equal(HttpStatusCode.OK, Ask("GET", "/match/m1/finish", Server.MatchServerToken).Status);
    }

    [Fact]
    public void Only_the_owner_can_read_the_players_and_no_token_stands_in_their_file()
    {
        var token = SignIn();
        // The sign-in is taken through a stop and a start first, so the file is examined as a
        // later run finds it.
        Restart();
        var file = Path.Combine(Folder, "players.db");
        // Windows has no Unix file modes and the call would throw there. The comparison is exact,
        // so any right for group or others fails it.
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        // The restarted backend has the database open, so sharing must allow its writing or the
        // open can fail on Windows.
        using var content = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        // Latin1 turns each byte into one character, so the binary file is read without loss and a
        // token stored as plain text would be found.
        using var reader = new StreamReader(content, System.Text.Encoding.Latin1);
        Assert.DoesNotContain(token, reader.ReadToEnd());
    }

    [Fact]
    public void To_look_at_something_writes_nothing()
    {
        var token = SignIn();
        // In write-ahead mode SQLite appends changes to this file first, so an unchanged length
        // and write time show that the reads wrote nothing.
        var file = new FileInfo(Path.Combine(Folder, "players.db-wal"));
        var (length, written) = (file.Length, file.LastWriteTimeUtc);
        foreach (var path in new[] { "/player/", "/player/config", "/settings", "/builds" })
            Assert.Equal(HttpStatusCode.OK, Ask("GET", path, token).Status);
        // FileInfo caches what it has read; without this the comparison would see the old values
        // and could not fail.
        file.Refresh();
        Assert.Equal((length, written), (file.Length, file.LastWriteTimeUtc));
    }

    /// <summary>
    /// A row names a file, a text in it, what replaces that text, and two pieces the error must
    /// contain: the entry at fault and the reason. Lowering the starting soft from 40 to 35, for
    /// example, must be reported for "cards, soft" with a mention of the menu tutorial. The text
    /// must match the definition file to the letter, since Replace does nothing when it finds no
    /// match; the definitions then stay valid and the test fails for want of an exception. Keep the
    /// rows in step when editing definitions.
    /// </summary>
    [Theory]
    [InlineData("guns.json", "\"finisher\"", "\"finnisher\"", "gun \"1001\"", "finnisher")]
    [InlineData("battle.json", "\"104001\"", "\"104009\"", "ability \"100\"", "104009")]
    [InlineData("player.json", "\"101200\"", "\"109900\"", "card \"109900\"", "no gun")]
    [InlineData("player.json", "\"100101\", \"#\"", "\"100201\", \"#\"", "slots", "100201")]
    [InlineData("player.json", "\"cards\": [", "\"cards\": [{ \"id\": \"100400\" }, ", "cards", "exactly two")]
    [InlineData("player.json", "\"count\": 6", "\"count\": 5", "cards, soft", "menu tutorial")]
    [InlineData("player.json", "\"soft\": 40", "\"soft\": 35", "cards, soft", "menu tutorial")]
    [InlineData("player.json", "\"100101\", \"#\"", "\"#\", \"100101\"", "slots", "second one free")]
    [InlineData("chests.json", "\"rare\": 2}", "\"rar\": 2}", "chest \"bronze\"", "\"rar\"")]
    [InlineData("chests.json", "[8, 14]", "[14, 8]", "chest \"bronze\"", "the least and the most")]
    [InlineData("battle.json", "rnd(2,5)", "2 to 5", "drop \"1\"", "rnd(1,3)")]
    [InlineData("common.json", "\"adSkipTime\"", "\"adSkippTime\"", "common.json", "adSkippTime")]
    [InlineData("items.json", "\"reload_time\": 1.1, \"anim", "\"reload_time\": 1, \"anim", "3000", "explode twice")]
    [InlineData("loot.json", "[\"5001\"]", "[\"5002\"]", "heaps", "5002")]
    [InlineData("modes.json", "\"squad\"", "\"squat\"", "modes", "once")]
    [InlineData("skins.json", "Shirt:Shirt12", "Shirt:Shirt99", "Shirt99", "no such piece")]
    [InlineData("skins.json", "\"hard\": 150, \"pack\"", "\"pack\"", "Suit4", "one price")]
    [InlineData("zone.json", "\"radius\": 0,", "\"radius\": 1,", "stages", "radius 0")]
    [InlineData("zombies.json", "\"wander_range\": 22", "\"wander_range\": 2", "Man", "ranges")]
    [InlineData("guns.json", "\"scrap\": [6, 4]", "\"scrap\": [9, 4]", "the first battle", "at most 8")]
    [InlineData("items.json", "\"items\": [", """
        "items": [
        {"id": "6001", "root_id": "6001", "type": "ammo"}, {"id": "6002", "root_id": "6002", "type": "ammo"},
        {"id": "6003", "root_id": "6003", "type": "ammo"}, {"id": "6004", "root_id": "6004", "type": "ammo"},
        {"id": "6005", "root_id": "6005", "type": "ammo"}, {"id": "6006", "root_id": "6006", "type": "ammo"},
        """, "the first battle", "must be a gun")]
    public void A_wrong_definition_stops_the_start_with_its_place(string file, string right, string wrong, string entry, string reason)
    {
        var folder = DataFolder.Path;
        // The damage is done to copies in the test's data folder, so the definitions in the build
        // output stay whole for the other rows.
        foreach (var original in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "definitions")))
            File.Copy(original, Path.Combine(folder, Path.GetFileName(original)));
        var path = Path.Combine(folder, file);
        File.WriteAllText(path, File.ReadAllText(path).Replace(right, wrong));
        var error = Assert.Throws<DefinitionException>(() => new GameDefinitions(folder));
        // The message has to lead to the place: file, entry and reason are all required.
        Assert.Contains(file, error.Message);
        Assert.Contains(entry, error.Message);
        Assert.Contains(reason, error.Message);
    }
}
