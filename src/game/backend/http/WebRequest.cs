using System.Text;

namespace Game.Backend;

/// <summary>One HTTP request and, once it has completed, its response.</summary>
public sealed class WebRequest(string method, string url)
{
    public const string KeyHeader = "Idempotency-Key";

    /// <summary>Lets the backend tell this request, when the network delivers it twice, from a second one like it.</summary>
    public string Key { get; } = Guid.NewGuid().ToString("N");

    public string Method { get; } = method;
    public string Url { get; } = url;
    public List<(string Name, string Value)> Headers { get; } = [];
    public byte[]? Body { get; set; }
    public string? ContentType { get; set; }

    /// <summary>How much of the reply has arrived, from 0 to 1.</summary>
    public float Progress { get; set; }

    /// <summary>0 when no reply came.</summary>
    public int Status { get; set; }

    /// <summary>No connection, no such host, no reply in time.</summary>
    public bool IsNetworkError { get; set; }

    /// <summary>The status line, or why there was none.</summary>
    public string Outcome { get; set; } = "";

    /// <summary>The whole body of the reply.</summary>
    public byte[] Reply { get; set; } = [];

    public string BodyText => Body == null ? "" : Encoding.UTF8.GetString(Body);

    public string ReplyText => Encoding.UTF8.GetString(Reply);
}
