using System.Text;

namespace Game.Backend;

/// <summary>A successful reply.</summary>
public class ResultWrapper(byte[]? bytes, WebRequest? response)
{
    public byte[]? Bytes { get; } = bytes;

    /// <summary>Null when the reply came from the cache.</summary>
    public WebRequest? Response { get; } = response;

    public string Text => Encoding.UTF8.GetString(Bytes ?? []);

    public bool Empty => Bytes is not { Length: > 0 };

    public override string ToString() =>
        $"({Response?.Status.ToString() ?? "null"}) [{Response?.Url ?? "null"}] {(Empty ? "" : Text)}";
}
