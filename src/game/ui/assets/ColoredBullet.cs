using Game.Shop;

namespace Game.Ui;

/// <summary>A colour that a player's shots can have.</summary>
public sealed class ColoredBullet
{
    public required string Id;

    /// <summary>What is offered to whoever taps it without owning it.</summary>
    public OfferTriggerType Trigger;

    public Color PreviewColor, Color;

    /// <summary>How the tracer, the flame at the muzzle and the light around both fade.</summary>
    public required Gradient BulletColor, FlareColor, GlowColor;
}
