namespace Game.Content.Maps;

/// <summary>A line along a road, on both sides of its middle.</summary>
/// <param name="Offset">From the middle, as a share of the road's width.</param>
public readonly record struct Stripe(float Offset, float Width, Color Color, bool IsDashed = false);

/// <summary>The looks of a road, a path or a railway.</summary>
public sealed record RoadStyle(Color Color)
{
    /// <summary>The colour of a strip beside it, which lies below all other ground.</summary>
    public Color? Verge { get; init; }

    /// <summary>How far its edge wanders.</summary>
    public float Raggedness { get; init; }

    public Stripe[] Stripes { get; init; } = [];

    /// <summary>A model that is repeated along it, 2 long along +x.</summary>
    public Model? Track { get; init; }

    /// <summary>Whether it bends smoothly through its points instead of running straight between them.</summary>
    public bool IsCurved { get; init; } = true;

    public static RoadStyle Path(Palette colors) =>
        new(colors.Road) { Verge = Color.Lerp(colors.Road, colors.Grass[0], 0.55f), Raggedness = 0.3f };

    /// <summary>A cart track with ruts.</summary>
    public static RoadStyle Dirt(Palette colors) => Path(colors) with
    {
        Stripes = [new(0.22f, 0.45f, colors.Track), new(0, 0.4f, Color.Lerp(colors.Road, colors.Grass[0], 0.4f), IsDashed: true)],
    };

    public static RoadStyle Asphalt(Palette colors) => new(Color.Rgb(0x7C7F86))
    {
        Verge = Color.Lerp(colors.Road, colors.Rock, 0.4f),
        Raggedness = 0.05f,
        Stripes = [new(0, 0.2f, Color.Rgb(0xEBDDA4), IsDashed: true), new(0.44f, 0.13f, Color.Rgb(0xCFD0CC))],
    };

    /// <summary>A railway on ballast. Lay it 3.4 wide; its rails are 1.6 apart.</summary>
    public static RoadStyle Railway(Palette colors) => new(Color.Lerp(colors.Rock, colors.Soil, 0.35f))
    {
        Verge = Color.Lerp(colors.Rock, colors.Grass[0], 0.5f),
        Raggedness = 0.2f,
        Track = RailsAndSleepers,
    };

    static void RailsAndSleepers(MeshBuilder b, Palette colors, Random dice)
    {
        b.Dust = null;
        for (var i = 0; i < 3; i++)
            b.Mat(new((i + 0.5f) * 2 / 3, 0, dice.Between(-0.05f, 0.05f)), 0.3f, 2.4f, dice.Vary(colors.DarkWood, 0.1f));
        foreach (var side in Modelling.Sides)
            b.Stand(new(1, 0, side * 0.8f), new(2.06f, 0.11f, 0.12f), Color.Rgb(0x6B5446), cap: Color.Rgb(0xC4C8CC));
    }
}
