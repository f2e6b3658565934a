namespace Game.Content.Maps.OldFair;

/// <summary>The fair's faded paints, and what its grounds are paved with.</summary>
static class Paints
{
    public static readonly Color Cherry = Color.Rgb(0xC44E4A), Pink = Color.Rgb(0xDC8FA2), Lemon = Color.Rgb(0xE2C063);
    public static readonly Color Mint = Color.Rgb(0x7CC0AA), Sky = Color.Rgb(0x6BA3CC), Teal = Color.Rgb(0x3C8A90);
    public static readonly Color Plum = Color.Rgb(0x744E88), Tangerine = Color.Rgb(0xE0823A), Cream = Color.Rgb(0xE9DFC8);
    public static readonly Color Gold = Color.Rgb(0xCFA23E), Iron = Color.Rgb(0x504D5A), Steel = Color.Rgb(0x9A9EA8);
    public static readonly Color Rust = Color.Rgb(0x94573A), Timber = Color.Rgb(0x8E6844), Straw = Color.Rgb(0xCDAE5C);
    public static readonly Color Night = Color.Rgb(0x2C2535), Slime = Color.Rgb(0x9BE866), Bulb = Color.Rgb(0xFFE9A8);
    public static readonly Color Yew = Color.Rgb(0x47703F);

    public static readonly Color[] Candy = [Cherry, Mint, Lemon, Sky, Pink, Plum];

    public static readonly Surface Setts = new(0x8F8088, Pattern.Cobbles), RoseSetts = new(0xA07A74, Pattern.Cobbles);
    public static readonly Surface Boardwalk = new(0x8C7258, Pattern.Planks with { Height = 0.55f });
    public static readonly Surface Gravel = new(0x9E9179), Sawdust = new(0xB39A68), Mud = new(0x75604A), Tarmac = new(0x686770);

    public static readonly RoadStyle Promenade = new(Color.Rgb(0x9C8580))
    {
        Verge = Color.Rgb(0xB9AA90), Raggedness = 0.06f, Stripes = [new(0, 0.35f, Color.Rgb(0xB59C88), IsDashed: true)],
    };

    public static readonly RoadStyle Footpath = new(Gravel.Color) { Verge = Color.Rgb(0x8C8560), Raggedness = 0.25f };

    /// <summary>The candy colours in turn.</summary>
    public static Color CandyAt(int index) => Candy[index % Candy.Length];
}
