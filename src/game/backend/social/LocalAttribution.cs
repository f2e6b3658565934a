namespace Game.Backend;

/// <summary>Knows of no campaigns, and so never answers.</summary>
public sealed class LocalAttribution : IAttribution
{
    public bool IsDebug { get; set; }
    public AttributionCallbacks? Callbacks { get; private set; }

    public void Start(string developerKey, AttributionCallbacks callbacks) => Callbacks = callbacks;
}
