namespace Game.Backend;

/// <summary>The desktop stand-in for attribution. It never reports a campaign.</summary>
public sealed class LocalAttribution : IAttribution
{
    public bool IsDebug { get; set; }
    public AttributionCallbacks? Callbacks { get; private set; }

    public void Start(string developerKey, AttributionCallbacks callbacks) => Callbacks = callbacks;
}
