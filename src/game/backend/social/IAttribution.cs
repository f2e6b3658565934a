namespace Game.Backend;

/// <summary>A service that finds out which campaign brought the player here.</summary>
public interface IAttribution
{
    bool IsDebug { get; set; }

    void Start(string developerKey, AttributionCallbacks callbacks);
}
