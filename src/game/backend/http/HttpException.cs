using System.Text;
using Newtonsoft.Json;

namespace Game.Backend;

/// <summary>A failed request. The message is the status line, or the reason why no reply came.</summary>
public class HttpException(string message) : Exception(message)
{
    /// <summary>The body of the reply.</summary>
    public byte[]? Bytes { get; init; }

    /// <summary>The status; 0 when no reply came.</summary>
    public int Code { get; init; }

    public bool IsNetworkError { get; init; }

    /// <summary>The body as text.</summary>
    public string HeaderText { get; init; } = "";

    public string Text => Bytes == null ? Message : Encoding.UTF8.GetString(Bytes);

    /// <summary>The backend's error record, or null when the body is something else, such as a proxy's error page.</summary>
    public HttpErrorMessage? GetErrorMessage() => Json.TryFromJson<HttpErrorMessage>(HeaderText);

    public override string ToString() => Text;
}

public class HttpErrorMessage
{
    /// <summary>Names by which the local backend reports a failing disk, and a save from a newer version of the game.</summary>
    public const string StorageError = "StorageError", VersionError = "VersionError";

    [JsonProperty("failureId")] public string? FailureId;
    [JsonProperty("type")] public string? TypeError;
    [JsonProperty("message")] public string? Message;
    [JsonProperty("name")] public string? Name;
}
