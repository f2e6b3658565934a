namespace Game.Content;

/// <summary>The colours of a place: each map has its own, so that a picture of it names it.</summary>
public sealed record Palette
{
    /// <summary>From dry to lush.</summary>
    public required Color[] Grass { get; init; }
    public required Color Soil { get; init; }
    public required Color Road { get; init; }
    public required Color Track { get; init; }
    public required Color Water { get; init; }
    public required Color DeepWater { get; init; }
    public required Color Trunk { get; init; }
    public required Color[] Leaves { get; init; }
    public required Color[] Needles { get; init; }
    public required Color[] Bushes { get; init; }
    public required Color[] Flowers { get; init; }
    public required Color Rock { get; init; }
    public required Color Stone { get; init; }
    public required Color Wood { get; init; }
    public required Color DarkWood { get; init; }
    public required Color Glass { get; init; }
    public required Color Trim { get; init; }
    public required Color Metal { get; init; }

    static Color[] Tones(params uint[] tones) => [.. tones.Select(Color.Rgb)];

    /// <summary>Warm meadows by the coast.</summary>
    public static readonly Palette Summer = new()
    {
        Grass = Tones(0x9FB44F, 0x86AC48, 0x6C9F43),
        Soil = Color.Rgb(0x9C7A52),
        Road = Color.Rgb(0xCBAE80),
        Track = Color.Rgb(0xB5966A),
        Water = Color.Rgb(0x62BFC6),
        DeepWater = Color.Rgb(0x3492B4),
        Trunk = Color.Rgb(0x94694A),
        Leaves = Tones(0x5E9C3C, 0x6FAE44, 0x4F8E42, 0x86B341),
        Needles = Tones(0x3F7E4B, 0x357348, 0x4D8A4E),
        Bushes = Tones(0x4F8B3B, 0x5C9A3E, 0x6BA548),
        Flowers = Tones(0xF4D35E, 0xF2F0E6, 0xE4577C, 0x8A6FD1, 0xEE8434),
        Rock = Color.Rgb(0x9DA09C),
        Stone = Color.Rgb(0xB2A998),
        Wood = Color.Rgb(0xB58249),
        DarkWood = Color.Rgb(0x855C39),
        Glass = Color.Rgb(0x6CB6CE),
        Trim = Color.Rgb(0xF3EADB),
        Metal = Color.Rgb(0x6F7D8C),
    };
}

static class Shades
{
    /// <summary>A little lighter or darker, as no two real things are alike.</summary>
    public static Color Vary(this Random dice, Color color, float by = 0.05f) => color.Shade(1 + (dice.NextSingle() * 2 - 1) * by);

    public static Color Any(this Random dice, Color[] colors, float by = 0.05f) => dice.Vary(colors[dice.Next(colors.Length)], by);

    public static float Between(this Random dice, float a, float b) => a + (b - a) * dice.NextSingle();
}
