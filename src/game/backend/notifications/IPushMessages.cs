namespace Game.Backend;

/// <summary>Messages that the makers send to all players.</summary>
public interface IPushMessages
{
    event Action<PushMessage>? MessageReceived;
    event Action<string>? TokenReceived;

    bool TokenRegistrationOnInitEnabled { get; set; }

    /// <summary>Repairs what the device lacks for this and the other hosted services, as far as it can.</summary>
    Task CheckAndFixDependencies();
}
