/*
 * Holds the colours, surfaces and road styles for the fair, which builders bring in with using
 * static, so a change here shows wherever the name is used. Static fields are set in the order
 * written, so an entry that uses another must stand below it.
 */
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

    /// <summary>
    /// Must stay below the colours it copies. CandyAt wraps around its end: index 7 gives 7 % 6 =
    /// 1, Mint. A negative index leaves a negative remainder and throws.
    /// </summary>
    public static readonly Color[] Candy = [Cherry, Mint, Lemon, Sky, Pink, Plum];

    public static readonly Surface Setts = new(0x7E7888, Pattern.Cobbles), RoseSetts = new(0x946E6C, Pattern.Cobbles);
    public static readonly Surface Boardwalk = new(0x7E6A58, Pattern.Planks with { Height = 0.55f });
    public static readonly Surface Gravel = new(0x948A76), Sawdust = new(0xA38D64), Mud = new(0x75604A), Tarmac = new(0x686770);

    public static readonly RoadStyle Promenade = new(Color.Rgb(0x8E7C7C)) { Verge = Color.Rgb(0xA99C88), Raggedness = 0.06f };
    /// <summary>
    /// Reads Gravel, so it has to come after the surfaces.
    /// </summary>
    public static readonly RoadStyle Footpath = new(Gravel.Color) { Verge = Color.Rgb(0x8C8560), Raggedness = 0.25f };

    /// <summary>The candy colours in turn.</summary>
    public static Color CandyAt(int index) => Candy[index % Candy.Length];
}
