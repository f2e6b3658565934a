using System.Text;
using Game.Backend;

namespace Tests.Backend;

/// <summary>Answers in the same call, or when the test says so.</summary>
sealed class FakeWeb : IWebTransport
{
    readonly Dictionary<string, Func<WebRequest, (int, string)>> answers = [];
    readonly List<(WebRequest Request, TaskCompletionSource End)> held = [];

    public List<WebRequest> Sent { get; } = [];

    /// <summary>Replies wait for <see cref="Release"/>.</summary>
    public bool Holds { get; set; }

    public IEnumerable<string> Calls => Sent.Select(r => $"{r.Method} {r.Url.Replace(Servers.Instance.MetaEndpoint!, "")}");

    /// <summary>Answers write the status lines themselves.</summary>
    public bool KeepsOutcome { get; set; }

    /// <summary>By verb and path, such as "GET /player/".</summary>
    public Func<WebRequest, (int, string)> this[string call] { set => answers[call] = value; }

    public void Answer(string call, string body, int status = 200) => this[call] = _ => (status, body);

    public async Task Send(WebRequest request)
    {
        Sent.Add(request);
        if (Holds)
        {
            var end = new TaskCompletionSource();
            held.Add((request, end));
            await end.Task;
        }
        var call = $"{request.Method} {request.Url.Replace(Servers.Instance.MetaEndpoint!, "").Split('?')[0]}";
        var (status, body) = answers.TryGetValue(call, out var answer) ? answer(request) : (404, "");
        request.Status = status;
        request.IsNetworkError = status == 0;
        request.Reply = Encoding.UTF8.GetBytes(body);
        if (!KeepsOutcome) request.Outcome = status == 0 ? "No connection" : $"HTTP/1.1 {status} {(status < 400 ? "OK" : "Failed")}";
    }

    /// <summary>Lets the oldest reply that waits arrive.</summary>
    public void Release()
    {
        var (_, end) = held[0];
        held.RemoveAt(0);
        end.SetResult();
    }
}
