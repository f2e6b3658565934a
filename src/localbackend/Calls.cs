using System.Text;
using Game.Backend;
using LocalBackend.Store;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace LocalBackend;

/// <summary>How endpoints are declared: who may call them, and that each is one change of the store.</summary>
sealed class Calls(IEndpointRouteBuilder routes, PlayerStore store, string matchServerToken)
{
    const int LargestBody = 256 * 1024;

    /// <summary>For everybody.</summary>
    public void MapPublic(string verb, string path, Func<HttpRequest, object?> answer) =>
        routes.MapMethods(path, [verb], context => Send(context, answer(context.Request)));

    /// <summary>For the player whose token is sent, who only wants to know something: nothing is written.</summary>
    public void MapQuery(string path, Func<HttpRequest, SavedPlayer, object?> answer) => ForPlayer("GET", path, answer, static _ => { });

    /// <summary>
    /// For the player whose token is sent. What the call did to him is kept when it returns, and nothing when it refuses.
    /// </summary>
    public void MapCommand(string verb, string path, Func<HttpRequest, SavedPlayer, object?> answer) =>
        ForPlayer(verb, path, answer, store.Save);

    void ForPlayer(string verb, string path, Func<HttpRequest, SavedPlayer, object?> answer, Action<SavedPlayer> keep) =>
        routes.MapMethods(path, [verb], async context =>
        {
            await ReadBody(context.Request);
            await Send(context, store.Transaction(() =>
            {
                var saved = PlayerOf(context.Request);
                var reply = answer(context.Request, saved);
                keep(saved);
                return reply is null or byte[]? reply : Json.AsJson(reply);
            }));
        });

    /// <summary>For the match server, which alone holds the token drawn at this start.</summary>
    public void MapMatchServer(string verb, string path, Func<HttpRequest, string> answer) =>
        routes.MapMethods(path, [verb], async context =>
        {
            if (!Same(Bearer(context.Request), matchServerToken)) throw Refusal.UnknownToken();
            await ReadBody(context.Request);
            await Send(context, store.Transaction(() => Encoding.UTF8.GetBytes(answer(context.Request))));
        });

    public SavedPlayer PlayerOf(HttpRequest request)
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

    static Task Send(HttpContext context, object? reply)
    {
        if (reply == null) return Task.CompletedTask;
        var bytes = reply as byte[] ?? Json.AsJson(reply);
        context.Response.ContentType = "application/json";
        context.Response.ContentLength = bytes.Length;
        return context.Response.Body.WriteAsync(bytes).AsTask();
    }

    /// <summary>The record in a request's body.</summary>
    public static T Body<T>(HttpRequest request) where T : class
    {
        try
        {
            return Json.FromJson<T>((byte[])request.HttpContext.Items[typeof(Calls)]!) ?? throw Refusal.Malformed("the body is empty");
        }
        catch (Newtonsoft.Json.JsonException e) { throw Refusal.Malformed(e.Message); }
    }
}
