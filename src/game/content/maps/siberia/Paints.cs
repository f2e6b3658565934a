/*
 * Holds the shared look of the map as static values, which the other classes bring in with using
 * static and name without a prefix. Field initialisers run from top to bottom, so a value built
 * from another has to stand below it. Changing a colour here changes each piece that uses it.
 */
namespace Game.Content.Maps.Siberia;

/// <summary>The colours, surfaces and roads that the places of the Siberian Resort share.</summary>
static class Paints
{
    public static readonly Color Snow = Color.Rgb(0xE9F0F8), Ice = Color.Rgb(0xA5DAEC), DeepIce = Color.Rgb(0x62ABD0);
    public static readonly Color Concrete = Color.Rgb(0xA3A29C), Steel = Color.Rgb(0x76838F), Iron = Color.Rgb(0x454B55);
    /// <summary>
    /// Coal also serves as the dark of openings and as lettering, for example the oven's mouth and
    /// the DANGER sign.
    /// </summary>
    public static readonly Color Coal = Color.Rgb(0x30323A), Rust = Color.Rgb(0x9C5634), Rubber = Color.Rgb(0x33353B);
    public static readonly Color Timber = Color.Rgb(0xB9834A), OldTimber = Color.Rgb(0x77563D), Sawn = Color.Rgb(0xE2BF88);
    public static readonly Color Red = Color.Rgb(0xC8402F), Orange = Color.Rgb(0xE27B2C), Yellow = Color.Rgb(0xE9B935);
    public static readonly Color Green = Color.Rgb(0x3B8259), Teal = Color.Rgb(0x3C9A9A), Blue = Color.Rgb(0x3A72B4);
    public static readonly Color Olive = Color.Rgb(0x66753F), Khaki = Color.Rgb(0xA39566), Cream = Color.Rgb(0xF0E6D0);
    public static readonly Color Pane = Color.Rgb(0x3D5A72), WarmLight = Color.Rgb(0xFFD07A), Toxic = Color.Rgb(0xA9D82E);
    public static readonly Color Trodden = Color.Rgb(0xAEBBD0);
    /// <summary>
    /// Must stay below the six colours it copies, or it would be filled with default values. Beds
    /// pick their blanket from it.
    /// </summary>
    public static readonly Color[] Bright = [Red, Yellow, Teal, Blue, Orange, Green];

    public static readonly Surface PackedSnow = new(0xBCC6D6), Slush = new(0x9C9A9C), Tarmac = new(0x6C717C);
    public static readonly Surface Slabs = new(0x8E9198, Pattern.Slabs), Decking = new(0x96693F, Pattern.Planks);
    public static readonly Surface Screed = new(0x8A8984, Pattern.Slabs), RoofFelt = new(0x585C66, Pattern.Panels);
    /// <summary>
    /// The with expression makes a changed copy, so Pattern.Furrows itself keeps its own
    /// Alternation.
    /// </summary>
    public static readonly Surface HazardStripes = new(Yellow.Shade(0.9f), Pattern.Furrows with { Alternation = 0.75f });

    public static readonly RoadStyle Highway = new(Color.Rgb(0x7E8592))
    {
        Verge = Color.Rgb(0xB9C2D0),
        Raggedness = 0.35f,
        Stripes = [new(0.22f, 1.1f, Color.Rgb(0x686E7A)), new(0, 0.2f, Color.Rgb(0xE0CF8E), IsDashed: true)],
    };

    public static readonly RoadStyle WinterRoad = new(Color.Rgb(0xA39F9F))
    {
        Verge = Color.Rgb(0xC5CEDC), Raggedness = 0.3f, Stripes = [new(0.22f, 0.55f, Color.Rgb(0x827873))],
    };

    /// <summary>
    /// Leaves Verge at its default, as Footpath does. The two share base colour and raggedness, so
    /// the ruts alone tell them apart.
    /// </summary>
    public static readonly RoadStyle TankTracks = new(Color.Rgb(0xA9B3C6))
    {
        Raggedness = 0.3f, Stripes = [new(0.36f, 0.6f, Color.Rgb(0x5E5550))],
    };

    public static readonly RoadStyle Footpath = new(Color.Rgb(0xA9B3C6)) { Raggedness = 0.3f };
    public static readonly RoadStyle SkiTrail = new(Color.Rgb(0xCBD7E8)) { Stripes = [new(0.2f, 0.14f, Color.Rgb(0x879FC4))] };

    /// <summary>The colour of the ballast shows between the sleepers.</summary>
    public static RoadStyle Rails(Palette colors) =>
        RoadStyle.Railway(colors) with { Color = Color.Rgb(0x8D8B90), Verge = Color.Rgb(0xBAC1CE) };
}
