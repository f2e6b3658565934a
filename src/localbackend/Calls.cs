using System.Text;
using Game.Backend;
using LocalBackend.Store;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend;

/// <summary>Declares routes by who may call them. Each request runs in one transaction of the store.</summary>
sealed class Calls(IEndpointRouteBuilder routes, PlayerStore store, string matchServerToken)
{
    const int LargestBody = 256 * 1024;

    readonly RecentReplies recent = new();

    /// <summary>Lets a player call what only the match server may, for the developer panel. DROVIK_DEVELOP switches it on.</summary>
    public bool AllowsDevelopers { get; set; } = Environment.GetEnvironmentVariable("DROVIK_DEVELOP") is { Length: > 0 };

    /// <summary>All routes, each as its verb and its path.</summary>
    public IEnumerable<string> Routes =>
        from route in routes.DataSources.SelectMany(source => source.Endpoints).OfType<RouteEndpoint>()
        select $"{route.Metadata.GetRequiredMetadata<HttpMethodMetadata>().HttpMethods[0]} {route.RoutePattern.RawText}";

    /// <summary>A route that needs no token.</summary>
    public void MapPublic(string verb, string path, Func<HttpRequest, object?> answer) =>
        routes.MapMethods(path, [verb], context => Send(context, answer(context.Request)));

    /// <summary>A GET route for the signed-in player that changes nothing.</summary>
    public void MapQuery(string path, Func<HttpRequest, SavedPlayer, object?> answer) =>
        routes.MapMethods(path, ["GET"], context => Send(context, store.Query(() => answer(context.Request, PlayerOf(context.Request)))));

    /// <summary>
    /// A route for the signed-in player. Its changes are saved when it returns, and discarded when it throws. A request whose key was
    /// just served gets the same reply and changes nothing.
    /// </summary>
    public void MapCommand(string verb, string path, Func<HttpRequest, SavedPlayer, object?> answer) =>
        routes.MapMethods(path, [verb], async context =>
        {
            var (request, response) = (context.Request, context.Response);
            await ReadBody(request);
            (int, byte[]?) Run()
            {
                var reply = store.Transaction(() => answer(request, PlayerOf(request)));
                return (response.StatusCode, Encode(reply));
            }
            (response.StatusCode, var body) = request.Headers[WebRequest.KeyHeader] is [{ Length: > 0 } key]
                ? recent.GetOrRun($"{Bearer(request)} {key}", Run)
                : Run();
            await Send(context, body);
        });

    /// <summary>A route for the match server, which alone holds the token generated at this start.</summary>
    /// <param name="forDeveloper">Answers a player's own token instead, while <see cref="AllowsDevelopers"/> is set.</param>
    public void MapMatchServer(string verb, string path, Func<HttpRequest, string> answer,
        Func<HttpRequest, SavedPlayer, string>? forDeveloper = null) =>
        routes.MapMethods(path, [verb], async context =>
        {
            var request = context.Request;
            var isMatchServer = Same(Bearer(request), matchServerToken);
            if (!isMatchServer && !(AllowsDevelopers && forDeveloper != null)) throw Refusal.UnknownToken();
            await ReadBody(request);
            await Send(context, store.Transaction(() =>
                Encoding.UTF8.GetBytes(isMatchServer ? answer(request) : forDeveloper!(request, PlayerOf(request)))));
        });

    SavedPlayer PlayerOf(HttpRequest request)
    {
        var id = store.PlayerOfToken(Bearer(request)) ?? throw Refusal.UnknownToken();
        return store.Find(id) ?? throw Refusal.LostPlayer();
    }

    static string Bearer(HttpRequest request)
    {
        var header = request.Headers.Authorization.ToString();
        return header.StartsWith("Bearer ", StringComparison.Ordinal) ? header["Bearer ".Length..].Trim() : "";
    }

    static bool Same(string a, string b) =>
        System.Security.Cryptography.CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(a), Encoding.UTF8.GetBytes(b));

    static async Task ReadBody(HttpRequest request)
    {
        if (request.ContentLength > LargestBody) throw Refusal.Malformed("the body is too large");
        using var memory = new MemoryStream();
        var buffer = new byte[8192];
        int read;
        while ((read = await request.Body.ReadAsync(buffer)) > 0)
        {
            if (memory.Length + read > LargestBody) throw Refusal.Malformed("the body is too large");
            memory.Write(buffer, 0, read);
        }
        request.HttpContext.Items[typeof(Calls)] = memory.ToArray();
    }

    static byte[]? Encode(object? reply) => reply == null ? null : reply as byte[] ?? Json.AsJson(reply);

    static Task Send(HttpContext context, object? reply)
    {
        if (Encode(reply) is not { } bytes) return Task.CompletedTask;
        context.Response.ContentType = "application/json";
        context.Response.ContentLength = bytes.Length;
        return context.Response.Body.WriteAsync(bytes).AsTask();
    }

    /// <summary>Decodes a request's body. No list in it has a null entry.</summary>
    public static T Body<T>(HttpRequest request) where T : class
    {
        var text = Encoding.UTF8.GetString((byte[])request.HttpContext.Items[typeof(Calls)]!);
        try
        {
            var body = Json.FromJson<T>(text) ?? throw Refusal.Malformed("the body is empty");
            // The decoded body, because an empty text in a list of records becomes null as well.
            if (JObject.FromObject(body).Descendants().Any(token => token is { Type: JTokenType.Null, Parent: JArray }))
                throw Refusal.Malformed("a list has a null entry");
            return body;
        }
        catch (JsonException e) { throw Refusal.Malformed(e.Message); }
    }
}
