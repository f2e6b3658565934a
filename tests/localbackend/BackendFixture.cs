using System.Net;
using System.Text;
using Game.Backend;
using Game.Util;
using LocalBackend;
using Newtonsoft.Json.Linq;
using Workbench;

namespace Tests.LocalBackend;

/// <summary>A backend of its own in a folder of its own, asked over HTTP as the client asks it.</summary>
public abstract class BackendFixture : EngineTest
{
    readonly HttpClient http = new(new SocketsHttpHandler { UseProxy = false });
    readonly string folder = Directory.CreateTempSubdirectory("backend-test-").FullName;

    protected BackendFixture() => Server = Launch();

    /// <summary>The gold of a new player.</summary>
    protected static int StartingGold => SampleMatches.Definitions.Player.StartsWith.Hard;

    protected static TimeSpan BronzeChestWait => TimeSpan.FromMilliseconds(SampleMatches.Definitions.Chest("bronze").UnlocksInMs);

    protected LocalBackendServer Server { get; private set; }
    protected string Folder => folder;

    protected LocalBackendServer Launch() => Task.Run(() => LocalBackendServer.StartAsync(folder)).GetAwaiter().GetResult();

    protected void Restart(Action? meanwhile = null)
    {
        Stop();
        meanwhile?.Invoke();
        Server = Launch();
    }

    /// <summary>A killed program leaves its files as they are at this moment. The next one goes on with them.</summary>
    protected void KillServer()
    {
        string[] Files() => Directory.GetFiles(folder, "players.db*");
        var left = Files().Select(file => (file, bytes: Read(file))).ToArray();
        Restart(() =>
        {
            foreach (var file in Files()) File.Delete(file);
            foreach (var (file, bytes) in left) File.WriteAllBytes(file, bytes);
        });
    }

    static byte[] Read(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        return InputOutput.ToArray(file);
    }

    void Stop() => Task.Run(async () => await Server.DisposeAsync()).GetAwaiter().GetResult();

    protected readonly record struct Reply(HttpStatusCode Status, string Text)
    {
        public JObject Json => JObject.Parse(Text);
        public JToken Player => Json["player"]!;
        public string? Error => (string?)Json["name"];
    }

    /// <summary>The client writes a second slash before each path, and so does this.</summary>
    protected Reply Ask(string verb, string path, string? token = null, object? body = null, string? ifMatch = null)
    {
        using var request = new HttpRequestMessage(new(verb), Server.Address + path);
        if (token != null) request.Headers.TryAddWithoutValidation("Authorization", "Bearer " + token);
        if (ifMatch != null) request.Headers.TryAddWithoutValidation("if-match", ifMatch);
        if (body != null) request.Content = new StringContent(body as string ?? Json.AsJsonString(body), Encoding.UTF8, "application/json");
        using var response = http.Send(request);
        using var reader = new StreamReader(response.Content.ReadAsStream());
        return new(response.StatusCode, reader.ReadToEnd());
    }

    protected string SignIn() => (string)Ask("GET", "/auth/anonymous?deviceId=0123456789ab").Json["token"]!;

    /// <summary>Books a match that pays the points of one chest.</summary>
    protected void Win(string token, string matchId)
    {
        var id = Ask("GET", "/player/", token).Player["id"];
        var result = new Game.Battle.Core.MetaGameResult { MatchId = matchId, Honor = 5 };
        Assert.Equal(HttpStatusCode.OK, Ask("POST", $"/match/results?userId={id}", Server.MatchServerToken, result).Status);
    }

    /// <summary>Opens a new player's first chest, which takes no time, and wins the points for the next one.</summary>
    protected Reply OpenFirstChest(string token)
    {
        var path = "/box/" + Ask("GET", "/box/spawn", token).Player["boxes"]![0]!["id"];
        Ask("GET", path + "/tap", token);
        var opened = Ask("GET", path + "/open", token);
        Win(token, matchId: "first");
        return opened;
    }

    public override void Dispose()
    {
        Stop();
        http.Dispose();
        Directory.Delete(folder, recursive: true);
        base.Dispose();
    }
}
