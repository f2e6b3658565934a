/*
 * Turns request objects into WebRequests with ToWebRequest, without sending them, and checks
 * address, headers, content type and body. The address is built from the attributes on the class
 * and the variables of the object; the headers depend on the request's flags and on the account
 * and server token in PrefsStorage. Three small request classes cover cases of their own, and the
 * rest are requests of the game.
 */
using Game.Backend;

namespace Tests.Backend;

public class RequestTests : BackendTest
{
    /// <summary>
    /// Ends with a slash and a path is joined with another, so the expected addresses hold a double
    /// slash.
    /// </summary>
    const string Base = "https://game.example/api/v1/";

    [Path("match/{id}/finish")]
    sealed class End(string? id) : GetHttpRequest
    {
        public override Dictionary<string, string?> PathVariables => new() { ["id"] = id };
        public override Dictionary<string, string?> QueryVariables => new() { ["a"] = "1", ["b"] = "2" };
    }

    /// <summary>
    /// Root replaces the base address, and OverrideUrl, when not null, replaces Root as well.
    /// </summary>
    [Root("https://elsewhere.example/x")]
    sealed class Elsewhere(string? whole = null) : GetHttpRequest
    {
        public override string? OverrideUrl => whole;
    }

    /// <summary>
    /// "left" has no variable on purpose, to show that an unknown placeholder stays as written. The
    /// slash inside "shop/buy" is not escaped.
    /// </summary>
    [Path("/{path}/{left}")]
    sealed class Payload(byte[] body) : PayloadHttpRequest(body)
    {
        public override string Method => Methods.Post;
        public override bool Authorized => true;
        public override bool ServerAuthorized => true;
        public override Dictionary<string, string?> PathVariables => new() { ["path"] = "shop/buy" };
    }

    [Fact]
    public void The_address_is_put_together_from_class_and_object()
    {
        Assert.Equal(Base + "/match/42/finish?a=1&b=2", new End("42").ToWebRequest(Base).Url);
        // A null value empties its place but keeps both slashes around it.
        Assert.Equal(Base + "/match//finish?a=1&b=2", new End(null).ToWebRequest(Base).Url);
        Assert.Equal(Base + "/player/", new GetPlayerRequest().ToWebRequest(Base).Url);
        Assert.Equal(Base + "/builds/collect/7", new GetBuildResourceRequest(7).ToWebRequest(Base).Url);
        Assert.Equal("https://elsewhere.example/x", new Elsewhere().ToWebRequest(Base).Url);
        Assert.Equal("https://whole.example/", new Elsewhere("https://whole.example/").ToWebRequest(Base).Url);
        Assert.Equal(Base + "/shop/buy/{left}", new Payload([]).ToWebRequest(Base).Url);
    }

    [Fact]
    public void Headers_say_who_asks()
    {
        Assert.Empty(new GetVersionRequest("1.0").ToWebRequest(Base).Headers);
        // With no account stored the header is still sent, with nothing after "Bearer ".
        Assert.Equal([("Authorization", "Bearer "), ("X-Accept-Group", "")], new GetPlayerRequest().ToWebRequest(Base).Headers);

        Game.Storage.PrefsStorage.Instance.Account = new(Account.Type.Default, "me", "secret");
        Game.Storage.PrefsStorage.Instance.ServerToken = "server";
        Assert.Equal([("Authorization", "Bearer secret"), ("X-Accept-Group", ""), ("if-match", "sum")],
            new GetPlayerSettingsRequest("sum").ToWebRequest(Base).Headers);
        // This request asks for both kinds of authorization; the server token wins, and there is a
        // single Authorization header.
        Assert.Equal([("Authorization", "Bearer server")], new Payload([1]).ToWebRequest(Base).Headers);
        Assert.Equal([("X-Accept-Group", "b")], new GetAnonymousAuth("b").ToWebRequest(Base).Headers);
    }

    [Fact]
    public void Only_a_body_has_a_content_type()
    {
        // An empty array counts as no body at all.
        Assert.Null(new Payload([]).ToWebRequest(Base).ContentType);
        Assert.Equal("application/octet-stream", new Payload([1]).ToWebRequest(Base).ContentType);
        // The quote, the backslash and the line break must be escaped; the apostrophe and the
        // slash stay as they are.
        var name = new PutNameRequest(new() { Nickname = "O'Neil \"/\\\n" }).ToWebRequest(Base);
        Assert.Equal(("application/json", """{"nickname":"O'Neil \"/\\\n"}"""), (name.ContentType, name.BodyText));
    }

    [Fact]
    public void The_key_of_a_match_is_short()
    {
        Assert.Equal("""{"identity":1,"hive_id":"abc","reconnect":false}""", Json.AsJsonString(new Handshake(1, "abc", false)));
        // A null hive_id is left out, while a false reconnect is still written.
        Assert.Equal("""{"identity":2,"reconnect":true}""", Json.AsJsonString(new Handshake(2, null, true)));
    }
}
