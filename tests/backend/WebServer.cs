using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Tests.Backend;

/// <summary>A server on this machine that answers byte for byte what a test wants.</summary>
sealed class WebServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly Func<string, string?> answer;

    /// <summary>The answer is the whole reply, from the status line on; null drops the connection.</summary>
    public WebServer(Func<string, string?> answer)
    {
        this.answer = answer;
        listener.Start();
        _ = Task.Run(Serve);
    }

    public string Root => $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/api/v1/";

    /// <summary>Each request as it came: its line, its headers, its body.</summary>
    public List<string> Requests { get; } = [];

    public static string Reply(string status, string body = "", string headers = "") =>
        $"HTTP/1.1 {status}\r\nContent-Length: {Encoding.UTF8.GetByteCount(body)}\r\nConnection: close\r\n{headers}\r\n{body}";

    public void Dispose() => listener.Dispose();

    async Task Serve()
    {
        while (true)
        {
            using var client = await listener.AcceptTcpClientAsync();
            var stream = client.GetStream();
            var request = await Read(stream);
            Requests.Add(request);
            if (answer(request) is { } reply) await stream.WriteAsync(Encoding.UTF8.GetBytes(reply));
            else client.Client.LingerState = new(true, 0);
        }
    }

    static async Task<string> Read(NetworkStream stream)
    {
        var text = "";
        var buffer = new byte[4096];
        while (true)
        {
            text += Encoding.Latin1.GetString(buffer, 0, await stream.ReadAsync(buffer));
            var end = text.IndexOf("\r\n\r\n", StringComparison.Ordinal);
            if (end < 0) continue;
            var length = text.Split("\r\n").FirstOrDefault(l => l.StartsWith("Content-Length: ", StringComparison.OrdinalIgnoreCase));
            if (text.Length >= end + 4 + (length == null ? 0 : int.Parse(length[16..])))
                return Encoding.UTF8.GetString(Encoding.Latin1.GetBytes(text));
        }
    }
}
