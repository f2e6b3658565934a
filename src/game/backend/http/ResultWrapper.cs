using System.Text;

namespace Game.Backend;

/// <summary>A reply that tells of success.</summary>
public class ResultWrapper(byte[]? bytes, WebRequest? response)
{
    public byte[]? Bytes { get; } = bytes;

    /// <summary>Nothing when the reply was kept on the device.</summary>
    public WebRequest? Response { get; } = response;

    public string Text => Encoding.UTF8.GetString(Bytes ?? []);

    public bool Empty => Bytes is not { Length: > 0 };

    public override string ToString() =>
        $"({Response?.Status.ToString() ?? "null"}) [{Response?.Url ?? "null"}] {(Empty ? "" : Text)}";
}
