/*
 * Names the colours that scenery is built from, so the same piece looks different in each place
 * without code of its own. Summer sets the full list; Winter, Autumn and Desert copy it and
 * replace some entries, and Works does the same from Winter. Static fields are set in the order
 * they are written, so a palette must stand below the one it copies, or it would copy null. What a
 * copy does not replace is shared, arrays included: Works uses the very Flowers array of Winter,
 * so changing an element would change both.
 */
namespace Game.Content;

/// <summary>The colours of a place: each map has its own, so that a picture of it names it.</summary>
public sealed record Palette
{
    /// <summary>From dry to lush.</summary>
    public required Color[] Grass { get; init; }
    public required Color Soil { get; init; }
    /// <summary>
    /// Also blended with the first grass tone for road borders, the strip between wheels and the
    /// banks of ponds, so a change here shows there too.
    /// </summary>
    public required Color Road { get; init; }
    /// <summary>
    /// Painted over Road as wheel ruts, which vanish if the two are too alike.
    /// </summary>
    public required Color Track { get; init; }
    public required Color Water { get; init; }
    /// <summary>
    /// The middle of a pond; the ring around it is halfway between this and Water.
    /// </summary>
    public required Color DeepWater { get; init; }
    /// <summary>
    /// Trees vary or shade it slightly, so trunks seldom show exactly this colour.
    /// </summary>
    public required Color Trunk { get; init; }
    /// <summary>
    /// The order counts: apple trees take the first and birches the last, while oaks and palms pick
    /// any.
    /// </summary>
    public required Color[] Leaves { get; init; }
    /// <summary>
    /// Pines pick any; lily pads take the last one, lightened.
    /// </summary>
    public required Color[] Needles { get; init; }
    /// <summary>
    /// Clover picks from these too, as well as bushes and shrubs.
    /// </summary>
    public required Color[] Bushes { get; init; }
    /// <summary>
    /// The first also colours the cactus blossom, and the first and last together the water lilies,
    /// so reordering changes those.
    /// </summary>
    public required Color[] Flowers { get; init; }
    public required Color Rock { get; init; }
    public required Color Stone { get; init; }
    public required Color Wood { get; init; }
    /// <summary>
    /// Also used for the heads of reeds and the heart of a palm's crown.
    /// </summary>
    public required Color DarkWood { get; init; }
    public required Color Glass { get; init; }
    public required Color Trim { get; init; }
    public required Color Metal { get; init; }

    /// <summary>How much lamps and windows shine, from 0 by day to 1 in the dark.</summary>
    public float Lamplight { get; init; }

    /// <summary>What lies on roofs, rocks and trees. Its alpha tells how thick.</summary>
    public Color? Dust { get; init; }

    /// <summary>
    /// Keeps the order of its arguments, which matters where code takes the first or last tone or
    /// blends neighbours.
    /// </summary>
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

    /// <summary>Deep snow.</summary>
    public static readonly Palette Winter = Summer with
    {
        Grass = Tones(0xE6ECF3, 0xDCE5EF, 0xCFDBE9),
        Soil = Color.Rgb(0x8C8078),
        Road = Color.Rgb(0xC3C8D0),
        Track = Color.Rgb(0xA6ADB8),
        Water = Color.Rgb(0xC3E2EC),
        DeepWater = Color.Rgb(0x9FCBDF),
        Trunk = Color.Rgb(0x7C6655),
        Leaves = Tones(0x9FB2B8, 0xA9B9BE, 0x92A7B0),
        Needles = Tones(0x3E6B5C, 0x35604F, 0x4A7765),
        Bushes = Tones(0x7C958E, 0x6F8A84),
        Flowers = Tones(0xC8323C, 0xE8EEF4),
        Rock = Color.Rgb(0x8E98A4),
        Stone = Color.Rgb(0xA7ADB5),
        Wood = Color.Rgb(0xA37B56),
        DarkWood = Color.Rgb(0x70533E),
        Dust = Color.Rgb(0xF4F8FC).Fade(0.88f),
    };

    /// <summary>Concrete, rust and old snow.</summary>
    public static readonly Palette Works = Winter with
    {
        Grass = Tones(0xC8DCF0, 0xBAD0EA, 0xA8C2E0),
        Soil = Color.Rgb(0x5F5B5C),
        Road = Color.Rgb(0x6E7480),
        Track = Color.Rgb(0x565C68),
        Water = Color.Rgb(0x6FB58A),
        DeepWater = Color.Rgb(0x3F8C68),
        Leaves = Tones(0x7B7F78, 0x6E746E),
        Needles = Tones(0x3F7868, 0x356A60),
        Bushes = Tones(0x4F8070, 0x5C8868),
        Rock = Color.Rgb(0x7C828C),
        Stone = Color.Rgb(0x8F959E),
        Metal = Color.Rgb(0x9A5F42),
        Dust = Color.Rgb(0xD8EAFA).Fade(0.22f),
        Glass = Color.Rgb(0xFFD27A),
        Lamplight = 1,
    };

    /// <summary>Dry meadows under red and golden trees.</summary>
    public static readonly Palette Autumn = Summer with
    {
        Grass = Tones(0xBDA552, 0xA99A4C, 0x938E48),
        Road = Color.Rgb(0xBFA283),
        Track = Color.Rgb(0xA68A6C),
        Water = Color.Rgb(0x7FA9A3),
        DeepWater = Color.Rgb(0x55868A),
        Leaves = Tones(0xD9822B, 0xC85A2A, 0xE0A93B, 0xE5BE4A),
        Needles = Tones(0x4E7048, 0x5C7A4A),
        Bushes = Tones(0xB0752F, 0x9B8A3C, 0xB4502E),
        Flowers = Tones(0xC94F3D, 0x9A6FB0, 0xE8C35A),
    };

    /// <summary>Sand and warm stone.</summary>
    public static readonly Palette Desert = Summer with
    {
        Grass = Tones(0xE6CB95, 0xDDBF86, 0xD2B077),
        Soil = Color.Rgb(0xB98F5F),
        Road = Color.Rgb(0xEAD6AE),
        Track = Color.Rgb(0xD6BC8E),
        Leaves = Tones(0x8FA05A, 0xA3AC5E, 0x7C934F),
        Needles = Tones(0x7D8F55, 0x6F8450),
        Bushes = Tones(0x9A9F5C, 0xB0A565),
        Flowers = Tones(0xE4577C, 0xF4D35E),
        Rock = Color.Rgb(0xC99F78),
        Stone = Color.Rgb(0xD8BE96),
        Dust = Color.Rgb(0xE6CB95).Fade(0.35f),
    };
}
