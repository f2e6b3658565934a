using Serilog;

namespace Game.Backend;

/// <summary>Starts the social login's client, and pauses the game while that client's screens cover it.</summary>
public sealed class SocialLoginBehaviour : Component
{
    static ISocialLogin Client => DeviceServices.Social;

    protected override void Created()
    {
        if (Client.IsInitialized) Client.ActivateApp();
        else Client.Initialize(OnInitialized, isGameShown => Clock.Scale = isGameShown ? 1 : 0);
    }

    static void OnInitialized()
    {
        if (Client.IsInitialized) Client.ActivateApp();
        else Log.Error(Logger.Events.FacebookSdkError);
    }
}
