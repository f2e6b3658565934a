/*
 * Turns a BaseHttpRequest into a WebRequest, hands it to Transport and publishes the outcome
 * through a ReplaySubject. The Execute and ExecuteAsync overloads lead to ExecuteRawImpl, which
 * starts Send without waiting for it; the typed ones decode the reply's JSON afterwards. Send
 * alone decides between a success and an HttpException. The retry variants repeat ExecuteAsync, so
 * each attempt builds a new request. Transport and networkErrors are shared static state, which
 * GameLoop.ResetParts renews.
 */
using System.Reactive.Linq;
using System.Reactive.Subjects;
using System.Reactive.Threading.Tasks;
using System.Text.RegularExpressions;
using Serilog;

namespace Game.Backend;

/// <summary>
/// Sends requests. A request is sent at once, with or without subscribers, and late subscribers still receive its reply or error. It
/// shows no interface.
/// </summary>
public static partial class Executor
{
    /// <summary>How often calls are tried again that must get through.</summary>
    public const int RetryCount = 3;

    /// <summary>
    /// Not among the success codes in Send, so a 204 arrives as an HttpException, which Retry
    /// passes on without another attempt.
    /// </summary>
    const int NoContent = 204;

    static readonly TimeSpan LoopDelay = TimeSpan.FromMilliseconds(250);
    /// <summary>
    /// Must stay above Transport: static initializers run in textual order, and Transport's reads
    /// this field.
    /// </summary>
    static readonly HttpTransport web = new();

    /// <summary>
    /// A reset replaces the subject, so earlier subscribers hear nothing more and must subscribe to
    /// NetworkErrors again.
    /// </summary>
    static Subject<HttpException> networkErrors = new();

    static Executor() => GameLoop.ResetParts += () =>
    {
        Transport = web;
        networkErrors = new();
    };

    public static IWebTransport Transport { get; set; } = web;

    /// <summary>The failures of all requests that got no reply. The backend may have carried those out all the same.</summary>
    public static IObservable<HttpException> NetworkErrors => networkErrors;

    public static IObservable<ResultWrapper> Execute(BaseHttpRequest request, IProgress<float>? progress = null) =>
        ExecuteRawImpl(request, progress);

    public static IObservable<T?> Execute<T>(BaseHttpRequest request, IProgress<float>? progress = null) =>
        Execute(request, progress).Select(reply => Json.FromJson<T>(reply.Bytes));

    /// <summary>Sends a request. Errors reach the caller whatever the flag's value.</summary>
    public static IObservable<T?> Execute<T>(BaseHttpRequest request, bool isRenderError) => Execute<T>(request);

    public static Task<ResultWrapper> ExecuteAsync(BaseHttpRequest request, IProgress<float>? progress = null) =>
        Execute(request, progress).FirstAsync().ToTask();

    public static Task<T?> ExecuteAsync<T>(BaseHttpRequest request, IProgress<float>? progress = null) =>
        Execute<T>(request, progress).FirstAsync().ToTask();

    public static Task<T?> ExecuteAsync<T>(BaseHttpRequest request, bool isRenderError) => ExecuteAsync<T>(request);

    public static Task<ResultWrapper> ExecuteRetryAsync(BaseHttpRequest request, int retryCount) =>
        Retry(() => ExecuteAsync(request), retryCount);

    public static Task<T?> ExecuteRetryAsync<T>(BaseHttpRequest request, int retryCount) =>
        Retry(() => ExecuteAsync<T>(request), retryCount);

    static async Task<T> Retry<T>(Func<Task<T>> attempt, int retryCount)
    {
        // The wait grows as the retries run out, and the first attempt waits too. With retryCount
        // 3 there are up to four attempts, after waits of 1, 2, 3 and 4 seconds; at 0 the filter
        // below no longer matches and the error reaches the caller.
        var delay = RetryCount + 1 - retryCount;
        if (delay >= 1) await Wait.Seconds(delay);
        try
        {
            return await attempt();
        }
        catch (HttpException e) when (retryCount >= 1 && e.Code != NoContent) // no content yet is an answer
        {
            Log.Debug("Net-Retry[{Code}]: Retries left: {Count} Delaying to: {Delay}s", e.Code, retryCount, delay);
        }
        return await Retry(attempt, retryCount - 1);
    }

    static ReplaySubject<ResultWrapper> ExecuteRawImpl(BaseHttpRequest request, IProgress<float>? progress)
    {
        // Runs before anything is started, so an exception while building the request is thrown at
        // the caller, not sent through the observable, and PressGuard is not spent.
        var web = request.ToWebRequest(Servers.Instance.MetaEndpoint);
        LogRequest(web);
        if (request.CountsEachTime) PressGuard.Spend();
        var ticks = progress == null ? null : Timers.Every(LoopDelay, () => progress.Report(web.Progress));
        var result = new ReplaySubject<ResultWrapper>(1);
        Send(web, result, ticks).Forget();
        return result;
    }

    static async Task Send(WebRequest web, ReplaySubject<ResultWrapper> result, IDisposable? ticks)
    {
        // Relies on the transport's promise not to throw: an exception here would leave the result
        // without an end and the progress timer running.
        await Transport.Send(web);
        ticks?.Dispose();
        // A 304 is a success, so a request that sent a checksum gets a normal reply, usually
        // without a body.
        if (!web.IsNetworkError && web.Status is 200 or 201 or 202 or 304)
        {
            var reply = new ResultWrapper(web.Reply, web);
            if (IsTraced) Log.Debug("Net-Response: {Wrapper:l}", Veil(reply.ToString()));
            result.OnNext(reply);
            result.OnCompleted();
            return;
        }
        // An empty body becomes null Bytes, so that the error's Text falls back to the status line
        // or the network failure.
        var error = new HttpException(web.Outcome)
        {
            Bytes = web.Reply.Length > 0 ? web.Reply : null,
            Code = web.Status,
            IsNetworkError = web.IsNetworkError,
            HeaderText = web.ReplyText,
        };
        if (IsTraced) Log.Debug("Net-Error[{Code}]: {Url} {Text:l}", error.Code, web.Url, Veil(error.Text));
        // Only requests without a reply are announced here; a status such as 500 reaches just the
        // request's own subscribers.
        if (error.IsNetworkError) networkErrors.OnNext(error);
        result.OnError(error);
    }

    static bool IsTraced => Log.IsEnabled(Serilog.Events.LogEventLevel.Debug);

    static void LogRequest(WebRequest web)
    {
        if (IsTraced) Log.Debug("Net-Request[{Method}]: {Url} {Payload:l}", web.Method, web.Url, Veil(web.BodyText));
    }

    /// <summary>Masks tokens and receipts, so that a log cannot be used to impersonate a player.</summary>
    static string Veil(string text) => Token().Replace(text, "$1\"...\"");

    /// <summary>
    /// Allows escaped quotes inside the value, and a missing closing quote, so a text that was cut
    /// off is masked too. {"token":"a\"b","id":1} becomes {"token":"...","id":1}.
    /// </summary>
    [GeneratedRegex("""("(?:token|receipt)"\s*:\s*)"(?:[^"\\]|\\.)*"?""")]
    private static partial Regex Token();
}
