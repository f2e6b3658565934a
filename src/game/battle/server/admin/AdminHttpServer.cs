/*
 * Runs an HTTP listener on the loopback address. The constructor starts one accept loop, Serve,
 * which hands each request to its own Answer task and returns to waiting, so a slow route does not
 * hold up the next request. Dispose closes the listener, which makes the pending wait throw and so
 * ends the loop.
 */
using System.Net;
using Game.Backend;

namespace Game.Battle.Server;

/// <summary>Serves the routes of <see cref="HttpRootController"/>. They ask for no login, so only this machine may call them.</summary>
public sealed class AdminHttpServer : IDisposable
{
    readonly HttpListener listener = new();
    readonly string pathPrefix;

    /// <summary>Listens at once. Requests are answered on the frame loop.</summary>
    public AdminHttpServer(int port, string pathPrefix)
    {
        this.pathPrefix = pathPrefix;
        listener.Prefixes.Add($"http://{IPAddress.Loopback}:{port}{pathPrefix}/");
        listener.Start();
        Serve().Forget();
    }

    public void Dispose() => listener.Close();

    async Task Serve()
    {
        try
        {
            while (true) Answer(await listener.GetContextAsync()).Forget();
        }
        catch (Exception e) when (e is HttpListenerException or ObjectDisposedException && !listener.IsListening) { }
    }

    async Task Answer(HttpListenerContext context)
    {
        using var response = context.Response;
        // The prefix is cut off before matching: with "/api/v1", a GET of "/api/v1/about" becomes
        // "/about". Other methods or paths give null, hence a 404.
        var reply = (context.Request.HttpMethod, context.Request.Url?.AbsolutePath[pathPrefix.Length..]) switch
        {
            ("GET", "/about") => await HttpRootController.About(),
            ("PUT", "/recycle") => await HttpRootController.Recycle(),
            _ => null,
        };
        if (reply == null)
        {
            response.StatusCode = (int)HttpStatusCode.NotFound;
            return;
        }
        response.ContentType = PayloadHttpRequest.MimeTypes.Json;
        await response.OutputStream.WriteAsync(Json.AsJson(reply));
    }
}
