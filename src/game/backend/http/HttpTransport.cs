using System.Collections.Concurrent;
using System.Net;

namespace Game.Backend;

/// <summary>Sends requests over HTTP.</summary>
public sealed class HttpTransport(TimeSpan limit) : IWebTransport
{
    static readonly TimeSpan defaultLimit = TimeSpan.FromSeconds(30);
    static readonly ConcurrentDictionary<Task, bool> pending = [];

    // One request goes to one address: a redirection is a reply like any other, and no cookies are kept.
    readonly HttpClient client = new(new SocketsHttpHandler { AllowAutoRedirect = false, UseCookies = false, Proxy = new ProxyToOthers() })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    public HttpTransport() : this(defaultLimit) { }

    public async Task Send(WebRequest request)
    {
        using var time = new CancellationTokenSource(limit);
        try
        {
            // The exchange goes on beside the frames; only its end comes back into one.
            await Track(Task.Run(() => Exchange(request, time.Token)));
        }
        catch (Exception e)
        {
            request.Status = 0;
            request.IsNetworkError = true;
            request.Outcome = time.IsCancellationRequested ? "Request timeout" : e.Message;
        }
    }

    /// <summary>Blocks until the requests under way have ended or the time is over. It needs no frame loop.</summary>
    public static void WaitForPending(TimeSpan limit) => Task.WaitAny([Task.WhenAll(pending.Keys)], limit);

    static Task Track(Task exchange)
    {
        pending[exchange] = true;
        exchange.ContinueWith(static ended => pending.TryRemove(ended, out _), TaskScheduler.Default);
        return exchange;
    }

    async Task Exchange(WebRequest request, CancellationToken cancel)
    {
        using var message = MessageOf(request);
        using var response = await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, cancel).ConfigureAwait(false);
        var body = await Download(response.Content, request, cancel).ConfigureAwait(false);
        request.Reply = body;
        request.Status = (int)response.StatusCode;
        request.Outcome = $"HTTP/{response.Version} {request.Status} {response.ReasonPhrase}";
    }

    static HttpRequestMessage MessageOf(WebRequest request)
    {
        var message = new HttpRequestMessage(new(request.Method), new Uri(request.Url))
        {
            // Later HTTP versions have no status line, and its text identifies a signed-out player.
            Version = HttpVersion.Version11,
            VersionPolicy = HttpVersionPolicy.RequestVersionExact,
        };
        // Some values are not what the standard wants, such as a checksum without quotes.
        foreach (var (name, value) in request.Headers) message.Headers.TryAddWithoutValidation(name, value);
        message.Headers.Add(WebRequest.KeyHeader, request.Key);
        if (request.Body == null) return message;
        message.Content = new ByteArrayContent(request.Body);
        message.Content.Headers.TryAddWithoutValidation("Content-Type", request.ContentType);
        return message;
    }

    static async Task<byte[]> Download(HttpContent content, WebRequest request, CancellationToken cancel)
    {
        var length = content.Headers.ContentLength;
        using var body = new MemoryStream();
        await using var source = await content.ReadAsStreamAsync(cancel).ConfigureAwait(false);
        var buffer = new byte[16 * 1024];
        int read;
        while ((read = await source.ReadAsync(buffer, cancel).ConfigureAwait(false)) > 0)
        {
            body.Write(buffer, 0, read);
            if (length > 0) request.Progress = (float)body.Length / length.Value;
        }
        request.Progress = 1;
        return body.ToArray();
    }

    /// <summary>Uses the system's proxy for remote hosts only: it cannot reach a local backend and must not see its tokens.</summary>
    sealed class ProxyToOthers : IWebProxy
    {
        public ICredentials? Credentials { get => HttpClient.DefaultProxy.Credentials; set => HttpClient.DefaultProxy.Credentials = value; }

        public Uri? GetProxy(Uri destination) => IsBypassed(destination) ? null : HttpClient.DefaultProxy.GetProxy(destination);

        public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
    }
}
