/*
 * Sends malformed, oversized and out-of-range input to the backend and requires that no answer is
 * a server error. Bodies may be accepted or refused, but the odd paths must get a 4xx status.
 * After a restart the same account must still load.
 */
using System.Net;
using Game.Backend;
using Game.Meta;

namespace Tests.LocalBackend;

public class NonsenseTests : BackendFixture
{
    /// <summary>
    /// Balanced brackets nested 5000 deep: proper JSON in form, but hard on a recursive parser.
    /// </summary>
    static readonly string deep = new string('[', 5000) + new string(']', 5000);

    /// <summary>What no client sends is refused or does nothing; the backend never fails, and the player can play on.</summary>
    [Fact]
    public void Nonsense_neither_breaks_the_backend_nor_the_player()
    {
        var token = SignIn();
        string[] paths =
            [
                "PUT /player", "PUT /player/nickname", "PUT /player/choosed_bullet", "PUT /player/choosed_abilities",
                "POST /auth/facebook", "POST /box/ad?boxType=bronze",
            ];
        string[] bodies =
        [
            "null", "1", "\"text\"", "[]", "{}", deep, "{\"settings\":" + deep + "}",
            """{"nickname":null,"token":null,"choosedBullet":null,"choosedAbilities":null}""",
            """{"nickname":"\ud800","token":"\u0000","choosedBullet":"\ud800","choosedAbilities":[null]}""",
            """{"nickname":"\u202e\u200b","skins":[null],"settings":{"slot_tokens":[null,null,null,null],"new_items":[null]}}""",
            """{"settings":{"slot_tokens":["#","#","#","#"],"count_finished_game":-2147483648,"previous_Level":99999999999}}""",
        ];
        // Each body goes to each path, 66 requests in all, and the failure message names the pair.
        foreach (var path in paths)
            foreach (var body in bodies)
                Assert.True(Ask(path.Split(' ')[0], path.Split(' ')[1], token, body).Status < HttpStatusCode.InternalServerError,
                    $"{path} {body}");
        foreach (var path in new[]
        {
            "/box/%2F/tap", "/box/..%2F..%2Fx/open", "/builds/collect/99999999999", "/builds/collect/-1", "/player/'; --", "/player/%00",
        })
            Assert.True(Ask("GET", path, token).Status is >= HttpStatusCode.BadRequest and < HttpStatusCode.InternalServerError, path);

        Restart();
        // Parsed with the client's own class, so the stored player must still be readable for the
        // game.
        Assert.Equal(2, Json.FromJson<AuthResult>(Ask("GET", "/player/", token).Text)!.Player!.Cards!.Count);
    }
}
