/*
 * Exercises the backend's player calls through Ask, which gives a reply's status, JSON, player and
 * error name. A test signs in for a token, makes a change and often reads the player again with a
 * second call, so that it checks what was stored and not just what was answered. Each SignIn
 * stands for a new player, which is how tests get a second person. Restart between two calls shows
 * that a change outlives the running server.
 */
using System.Net;
using Game.Backend;
using Microsoft.Data.Sqlite;

namespace Tests.LocalBackend;

public class PlayerCallsTests : BackendFixture
{
    [Fact]
    public void A_new_player_can_play_and_upgrade_at_once()
    {
        var player = Ask("GET", "/auth/anonymous?deviceId=0123456789ab").Player;
        Assert.Equal(1, (int)player["level"]!);
        Assert.Equal(["100101", "101200"], player["cards"]!.Select(c => (string)c["id"]!));
        Assert.Equal(["100101", "#", "#", "#"], player["settings"]!["slot_tokens"]!.Select(t => (string)t!));

        var token = SignIn();
        var settings = Ask("GET", "/settings", token).Json;
        var steps = settings["cardsRarityPatterns"]!["common"]!;
        // The second card starts with exactly the copies that its first two upgrade steps use up,
        // and the soft currency must cover the same two steps. A change to the common rarity
        // pattern therefore has to go together with the starting player.
        Assert.Equal((int)steps["cards_step_1"]! + (int)steps["cards_step_2"]!, (int)player["cards"]![1]!["count"]!);
        Assert.True((int)player["soft"]! >= (int)steps["soft_step_1"]! + (int)steps["soft_step_2"]!);
        Assert.Equal((int)settings["common"]!["player_spawn_box_points"]!, (int)player["points"]!);
        Assert.Equal((int)settings["common"]!["maxPlayerCorn"]!, (int)player["corns"]!);
        Assert.Equal([1, 1, 1], player["equipments"]!.Select(e => (int)e["count"]!));
    }

    [Fact]
    public void The_definitions_are_sent_once_and_then_only_confirmed()
    {
        var token = SignIn();
        var first = Ask("GET", "/player/config", token);
        var checksum = (string)first.Json["config"]!["checksum"]!;
        // Sending back the checksum of the first reply must give NotModified with an empty body;
        // with another value the definitions come again with OK.
        var again = Ask("GET", "/player/config", token, ifMatch: checksum);
        Assert.Equal((HttpStatusCode.NotModified, ""), (again.Status, again.Text));
        Assert.Equal(HttpStatusCode.OK, Ask("GET", "/player/config", token, ifMatch: "old").Status);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("made up")]
    public void A_wrong_token_is_told_by_name_on_every_call(string? token)
    {
        foreach (var (verb, path) in new[]
        {
            ("GET", "/player/"), ("GET", "/player/config"), ("PUT", "/player"), ("GET", "/box/spawn"),
            ("GET", "/builds"), ("POST", "/match/results?userId=x"),
        })
        {
            // The verbs other than GET carry an empty object, so that the token is the only thing
            // wrong with the call.
            var reply = Ask(verb, path, token, verb == "GET" ? null : "{}");
            Assert.Equal((HttpStatusCode.Unauthorized, "JsonWebTokenError"), (reply.Status, reply.Error));
        }
    }

    [Fact]
    public void A_token_whose_player_is_gone_has_a_name_of_its_own()
    {
        var token = SignIn();
        // The row is deleted behind the backend's back. Without pooling, disposing the connection
        // really closes the file. The token itself stays well formed, so the error must be
        // ConsistencyError and not the JsonWebTokenError of a bad token.
        using (var database = new SqliteConnection($"Data Source={Path.Join(Folder, "players.db")};Pooling=False"))
        {
            database.Open();
            using var command = database.CreateCommand();
            command.CommandText = "DELETE FROM players";
            command.ExecuteNonQuery();
        }
        var reply = Ask("GET", "/player/", token);
        Assert.Equal((HttpStatusCode.Unauthorized, "ConsistencyError"), (reply.Status, reply.Error));
    }

    [Fact]
    public void A_name_may_hold_anything_and_does_no_harm()
    {
        var token = SignIn();
        const string name = "'; DROP TABLE x;--\"\\/ é ก";
        // The line break goes in after the first three characters and must be gone from the
        // answer, while quotes, backslash, slash and letters beyond ASCII come back unchanged.
        // Reading again after the restart proves the same for the stored name.
        Assert.Equal(name, (string)Ask("PUT", "/player/nickname", token, new { nickname = name.Insert(3, "\r\n") }).Player["nickname"]!);
        Restart();
        Assert.Equal(name, (string)Ask("GET", "/player/", token).Player["nickname"]!);
    }

    [Fact]
    public void A_character_is_created_once_and_a_long_name_is_cut()
    {
        var token = SignIn();
        const string head = "Head-Head2a:Head2$Beard2c:Beard";
        Reply Create(string name) =>
            Ask("PUT", "/player", token, new PlayerProps { Nickname = name, HeadSkin = head, Skins = [new("1", head)] });
        // The emoji takes two UTF-16 units, the 32nd and 33rd of this name. A cut after 32 units
        // would leave half of it, so the expected name ends after the 31 letters.
        var created = Create(new string('a', 31) + "😀 and more").Player;
        Assert.Equal((new string('a', 31), head, 1),
            ((string)created["nickname"]!, (string)created["headSkin"]!, created["skins"]!.Count()));
        // The second creation is answered, but the name of the first one stays.
        Assert.Equal(created["nickname"], Create("Another").Player["nickname"]);
    }

    [Fact]
    public void A_character_whose_name_is_unusable_is_created_under_the_old_one()
    {
        var token = SignIn();
        const string head = "Head-Head2a:Head2$Beard2c:Beard";
        var before = Ask("GET", "/player/", token).Player["nickname"];
        // The name is dropped without an error: the skin is taken over and the nickname stays what
        // it was before the call.
        var created = Ask("PUT", "/player", token, new PlayerProps { Nickname = "<[bot]>", HeadSkin = head, Skins = [new("1", head)] });
        Assert.Equal((before, head), (created.Player["nickname"], (string)created.Player["headSkin"]!));
    }

    [Fact]
    public void The_second_name_costs_and_a_refusal_changes_nothing()
    {
        var token = SignIn();
        // The first change of name is free. The second is refused for want of gold, so the count
        // stays at 1 and the gold at its starting amount.
        Ask("PUT", "/player/nickname", token, new { nickname = "First" });
        var refused = Ask("PUT", "/player/nickname", token, new { nickname = "Second" });
        Assert.Equal(HttpStatusCode.PaymentRequired, refused.Status);
        var player = Ask("GET", "/player/", token).Player;
        Assert.Equal(("First", 1, StartingGold), ((string)player["nickname"]!, (int)player["nicknameChangeCount"]!, (int)player["hard"]!));
    }

    [Fact]
    public void Saved_settings_must_name_owned_cards()
    {
        var token = SignIn();
        Reply Save(params string[] slots) =>
            Ask("PUT", "/player", token, new PlayerProps { Settings = new() { SlotTokens = slots, CountFinishedGame = 3 } });
        Assert.Equal(HttpStatusCode.Conflict, Save("100101", "103010", "#", "#").Status);
        Assert.Equal(HttpStatusCode.Conflict, Save("100101", "101201", "#", "#").Status); // not created yet
        Assert.Equal(HttpStatusCode.Conflict, Save("100101", "100102", "#", "#").Status);
        // A list with one slot instead of four is a malformed request, hence BadRequest, where a
        // well-formed list naming a card that is not owned gives Conflict.
        Assert.Equal(HttpStatusCode.BadRequest, Save("100101").Status);
        // The slot is sent as 100103 and comes back as 100101, the card that the player owns,
        // whereas 100102 was refused above.
        var settings = Save("#", "100103", "#", "#").Player["settings"]!;
        Assert.Equal(3, (int)settings["count_finished_game"]!);
        // Cards are known by their models: a device may still name the level of before, but none that the player has not.
        Assert.Equal(["#", "100101", "#", "#"], settings["slot_tokens"]!.Select(t => (string)t!));
    }

    [Theory]
    [InlineData("not json")]
    [InlineData("")]
    [InlineData("[1,2]")]
    public void A_body_that_makes_no_sense_is_refused(string body) =>
        Assert.Equal(HttpStatusCode.BadRequest, Ask("PUT", "/player/nickname", SignIn(), body).Status);

    [Fact]
    public void A_social_account_leads_back_to_its_player()
    {
        var first = SignIn();
        var id = (string)Ask("POST", "/auth/facebook", first, new { token = Server.SocialTokens.Issue() }).Player["id"]!;
        // A second player signs in to the same social account with a newly issued social token.
        // The reply must hold the first player and a session token that leads to that player from
        // then on.
        var other = Ask("POST", "/auth/facebook", SignIn(), new { token = Server.SocialTokens.Issue() });
        Assert.Equal(id, (string)other.Player["id"]!);
        Assert.Equal(id, (string)Ask("GET", "/player/", (string)other.Json["token"]!).Player["id"]!);
        Assert.Equal(HttpStatusCode.Unauthorized, Ask("POST", "/auth/facebook", first, new { token = "made up" }).Status);
    }

    [Fact]
    public void Others_see_only_the_public_profile()
    {
        var id = (string)Ask("GET", "/player/", SignIn()).Player["id"]!;
        var seen = Ask("GET", "/player/" + id, SignIn()).Player;
        // The soft currency shows as 0 although a new player owns some, and of the two starting
        // cards only the one in a slot is listed.
        Assert.Equal((id, 0, "100101"), ((string)seen["id"]!, (int)seen["soft"]!, (string)seen["settings"]!["slot_tokens"]![0]!));
        Assert.Equal(["100101"], seen["cards"]!.Select(card => (string)card["id"]!));
        Assert.All(new[] { "code", "boxes", "equipments", "usedOffers" }, name => Assert.Null(seen[name]));
    }
}
