namespace Game.Backend;

/// <summary>A push-messaging service.</summary>
public interface IPushMessages
{
    event Action<PushMessage>? MessageReceived;
    event Action<string>? TokenReceived;

    bool TokenRegistrationOnInitEnabled { get; set; }

    /// <summary>Repairs what the device lacks for this and the other hosted services, as far as it can.</summary>
    Task CheckAndFixDependencies();
}
