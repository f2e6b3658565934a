namespace Game.Backend;

/// <summary>Starts the attribution service, whose callbacks go to <see cref="AttributionCallbacks"/>.</summary>
public sealed class AttributionBehaviour : Component
{
    /// <summary>A service on a phone wants one, in the environment that the game is started in.</summary>
    static string DeveloperKey => Environment.GetEnvironmentVariable("DROVIK_ATTRIBUTION_KEY") ?? "";

    protected override void Created()
    {
        var service = DeviceServices.Attribution;
        RuntimeDebug.Apply(() => service.IsDebug = true);
        service.Start(DeveloperKey, Object.Get<AttributionCallbacks>() ?? Object.Add<AttributionCallbacks>());
    }
}
