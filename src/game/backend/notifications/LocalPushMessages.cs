namespace Game.Backend;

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
