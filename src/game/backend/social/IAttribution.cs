namespace Game.Backend;

/// <summary>A service that finds out which campaign brought the player here.</summary>
public interface IAttribution
{
    bool IsDebug { get; set; }

    void Start(string developerKey, AttributionCallbacks callbacks);
}

/// <summary>Knows of no campaigns, and so never answers.</summary>
public sealed class LocalAttribution : IAttribution
{
    public bool IsDebug { get; set; }
    public AttributionCallbacks? Callbacks { get; private set; }

    public void Start(string developerKey, AttributionCallbacks callbacks) => Callbacks = callbacks;
}
