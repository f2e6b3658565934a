using Game.Shop;

namespace Game.Ui;

/// <summary>A bullet colour that a player can choose.</summary>
public sealed class ColoredBullet
{
    /// <summary>The colour that every player has.</summary>
    public const string DefaultId = "default";

    public required string Id;

    /// <summary>The offer shown when a player taps a colour that they do not own.</summary>
    public OfferTriggerType Trigger;

    public Color PreviewColor, Color;

    /// <summary>How the tracer, the flame at the muzzle and the light around both fade.</summary>
    public required Gradient BulletColor, FlareColor, GlowColor;
}
