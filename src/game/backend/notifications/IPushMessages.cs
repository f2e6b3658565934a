namespace Game.Backend;

public sealed record PushMessage
{
    public string? Title { get; init; }
    public string? Body { get; init; }
    public string? AndroidChannelId { get; init; }
    public bool HasNotification => Title != null || Body != null;
    public string? From { get; init; }
    public string? Link { get; init; }
    public IReadOnlyDictionary<string, string> Data { get; init; } = new Dictionary<string, string>();
}

/// <summary>Messages that the makers send to all players.</summary>
public interface IPushMessages
{
    event Action<PushMessage>? MessageReceived;
    event Action<string>? TokenReceived;

    bool TokenRegistrationOnInitEnabled { get; set; }

    /// <summary>Repairs what the device lacks for this and the other hosted services, as far as it can.</summary>
    Task CheckAndFixDependencies();
}

/// <summary>Nobody sends messages to a desktop; a test may.</summary>
public sealed class LocalPushMessages : IPushMessages
{
    public event Action<PushMessage>? MessageReceived;
    public event Action<string>? TokenReceived;

    public bool TokenRegistrationOnInitEnabled { get; set; }

    public Task CheckAndFixDependencies() => Task.CompletedTask;

    public void Receive(PushMessage message) => MessageReceived?.Invoke(message);

    public void ReceiveToken(string token) => TokenReceived?.Invoke(token);
}
