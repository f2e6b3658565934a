namespace Game.Backend;

/// <summary>The desktop stand-in for push messaging. Only tests send messages through it.</summary>
public sealed class LocalPushMessages : IPushMessages
{
    public event Action<PushMessage>? MessageReceived;
    public event Action<string>? TokenReceived;

    public bool TokenRegistrationOnInitEnabled { get; set; }

    public Task CheckAndFixDependencies() => Task.CompletedTask;

    public void Receive(PushMessage message) => MessageReceived?.Invoke(message);

    public void ReceiveToken(string token) => TokenReceived?.Invoke(token);
}
