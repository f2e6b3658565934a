namespace Game.Content;

/// <summary>Small differences, thrown by a place's own dice.</summary>
public static class Shades
{
    /// <summary>A little lighter or darker, as no two real things are alike.</summary>
    public static Color Vary(this Random dice, Color color, float by = 0.05f) => color.Shade(1 + (dice.NextSingle() * 2 - 1) * by);

    public static Color Any(this Random dice, Color[] colors, float by = 0.05f) => dice.Vary(colors[dice.Next(colors.Length)], by);

    public static float Between(this Random dice, float a, float b) => a + (b - a) * dice.NextSingle();
}
