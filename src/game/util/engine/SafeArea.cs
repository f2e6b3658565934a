namespace Game.Util;

/// <summary>Notes for a layout which share of the screen a phone with a notch leaves, and which axes keep their size.</summary>
public sealed class SafeArea : Component
{
    public Area PhoneXRect { get; init; } = new(0.054187194f, 0.056f, 0.89162564f, 0.944f);
    public bool XAxisLock { get; init; }
    public bool YAxisLock { get; init; }
}
