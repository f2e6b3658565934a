namespace Game.Battle.Render;

/// <summary>Colours and gradients that several effects share.</summary>
public static class EffectColors
{
    /// <summary>Whatever is about to explode.</summary>
    public static readonly Color Danger = Color.Rgb(0xFF3347);

    /// <summary>Flames cover what is behind them: light added to sand or snow would only be white.</summary>
    public static readonly Gradient Fire = new(
        (0, Color.Rgb(0xFFF3B0)),
        (0.3f, Color.Rgb(0xFFCB3A)),
        (0.65f, Color.Rgb(0xFF6E1F).Fade(0.95f)),
        (0.85f, Color.Rgb(0xA8341C).Fade(0.6f)),
        (1, Color.Rgb(0x3A2A28).Fade(0)));

    public static readonly Gradient Sparks =
        new((0, Color.Rgb(0xFFF6C8)), (0.4f, Color.Rgb(0xFFB52E)), (1, Color.Rgb(0xE5471F).Fade(0.5f)));

    /// <summary>Opaque for most of its life.</summary>
    public static readonly Gradient Lasting = new((0.7f, Color.White), (1, Color.White.Fade(0)));

    /// <summary>Fades in and out again.</summary>
    public static readonly Gradient Swelling = new((0, Color.White.Fade(0)), (0.25f, Color.White), (1, Color.White.Fade(0)));
}
