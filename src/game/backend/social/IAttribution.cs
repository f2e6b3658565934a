namespace Game.Backend;

/// <summary>An install-attribution service, which reports the campaign that brought the player.</summary>
public interface IAttribution
{
    bool IsDebug { get; set; }

    void Start(string developerKey, AttributionCallbacks callbacks);
}
