/*
 * Subscribes to the device's push service on Apple and Android and logs what arrives. Initialize
 * attaches the handlers, after which the service's events drive OnMessage; on other platforms it
 * does nothing.
 */
namespace Game.Backend;

/// <summary>Registers for push messages on phones and logs those that arrive.</summary>
public static class CloudMessage
{
    static bool isInitialized;

    /// <summary>
    /// A reset of the game loop clears the flag, so the next Initialize subscribes again.
    /// </summary>
    static CloudMessage() => GameLoop.ResetParts += () => isInitialized = false;

    public static void Initialize()
    {
        // A second pass would attach the handlers twice and log each message twice.
        if (isInitialized || !(RichPlatform.IsApple || RichPlatform.IsAndroid)) return;
        isInitialized = true;
        var push = DeviceServices.Push;
        push.MessageReceived += OnMessage;
        push.TokenReceived += _ => EngineConsole.Warning("Received a registration token"); // it is a secret
        push.TokenRegistrationOnInitEnabled = true;
    }

    static void OnMessage(PushMessage message)
    {
        EngineConsole.Warning("Received a new message");
        if (message.HasNotification)
        {
            EngineConsole.Warning("title: " + message.Title);
            EngineConsole.Warning("body: " + message.Body);
            if (message.AndroidChannelId != null) EngineConsole.Warning("android channel_id: " + message.AndroidChannelId);
        }
        if (!string.IsNullOrEmpty(message.From)) EngineConsole.Warning("from: " + message.From);
        if (message.Link != null) EngineConsole.Warning("link: " + message.Link);
        // Data starts as an empty dictionary, so a message without data ends here before the
        // heading is printed.
        if (message.Data.Count == 0) return;
        EngineConsole.Warning("data:");
        foreach (var (key, value) in message.Data) EngineConsole.Warning($"  {key}: {value}");
    }
}
