/*
 * Carries one push message to the handlers of MessageReceived; a null text property means that the
 * part is absent.
 */
namespace Game.Backend;

public sealed record PushMessage
{
    public string? Title { get; init; }
    public string? Body { get; init; }
    public string? AndroidChannelId { get; init; }
    /// <summary>
    /// Title or body alone is enough, even when empty.
    /// </summary>
    public bool HasNotification => Title != null || Body != null;
    public string? From { get; init; }
    public string? Link { get; init; }
    public IReadOnlyDictionary<string, string> Data { get; init; } = new Dictionary<string, string>();
}
