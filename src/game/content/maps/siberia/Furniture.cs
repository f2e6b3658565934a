/*
 * Defines the props that furnish the buildings of the map. A static field for each prop wraps a
 * private builder in a Piece and, except for the rug, adds a Box or Round whose sizes are typed by
 * hand, so a change to a mesh usually needs a matching change there. The builders draw into the
 * MeshBuilder they are handed, with colours from Paints and random choices from dice. Coordinates
 * are local to the prop: y is 0 at its foot and the front looks towards -z.
 */
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.Siberia.Paints;

namespace Game.Content.Maps.Siberia;

/// <summary>What stands indoors. The back of each piece is towards +z.</summary>
static class Furniture
{
    public static readonly Piece Bed = new Piece(BuildBed) { Variants = 4 }.Box(1.1f, 0.6f, 2.1f);
    public static readonly Piece Bunk = new Piece(BuildBunk).Box(1, 1.7f, 2.1f);
    public static readonly Piece Table = new Piece(BuildTable).Box(1.7f, 0.8f, 1.1f);
    public static readonly Piece Sofa = new Piece(BuildSofa).Box(2.3f, 0.9f, 0.9f);
    public static readonly Piece Oven = new Piece(BuildOven).Box(1.8f, 1.9f, 1.4f);
    /// <summary>
    /// Round takes a diameter, as 0.8 is twice the 0.4 base radius in BuildIronStove. The pipe
    /// rises to 2.2, well above the 0.9 given here.
    /// </summary>
    public static readonly Piece IronStove = new Piece(BuildIronStove).Round(0.8f, 0.9f);
    public static readonly Piece Shelves = new Piece(BuildShelves) { Variants = 4 }.Box(2.6f, 2, 0.9f);
    public static readonly Piece Lockers = new Piece(BuildLockers).Box(2.1f, 1.9f, 0.6f);
    public static readonly Piece ToolBench = new Piece(BuildToolBench).Box(2.4f, 0.9f, 0.9f);
    public static readonly Piece ControlDesk = new Piece(BuildControlDesk).Box(2.6f, 0.9f, 1);
    public static readonly Piece Rug = new(BuildRug) { Variants = 4 };

    /// <summary>
    /// Along z the blanket covers -1 to 0.5, the pillow 0.51 to 0.93 and the headboard starts at
    /// 0.94, so a longer blanket runs into the pillow.
    /// </summary>
    static void BuildBed(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(1.1f, 0.35f, 2.1f), OldTimber)
        .Stand(new(0, 0, 1), new(1.1f, 0.85f, 0.12f), OldTimber)
        .Stand(new(0, 0.35f, -0.25f), new(1.05f, 0.22f, 1.5f), dice.Any(Bright), 0.9f)
        .Stand(new(0, 0.35f, 0.72f), new(0.75f, 0.22f, 0.42f), Cream, 0.8f);

    static void BuildBunk(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var (x, z) in Corners) b.Stand(new(x * 0.46f, 0, z), new(0.08f, 1.75f, 0.08f), Iron);
        // Each mattress is 0.22 thick, so its pillow starts at y + 0.22: 0.57 below and 1.57
        // above.
        foreach (var y in new[] { 0.35f, 1.35f })
            b.Stand(new(0, y, 0), new(0.92f, 0.22f, 2), dice.Vary(Olive)).Stand(new(0, y + 0.22f, 0.7f), new(0.6f, 0.1f, 0.4f), Cream);
    }

    static void BuildTable(MeshBuilder b, Palette colors, Random dice)
    {
        var brass = Color.Rgb(0xD9A441);
        foreach (var (x, z) in Corners) b.Stand(new(x * 0.7f, 0, z * 0.42f), new(0.12f, 0.7f, 0.12f), OldTimber);
        // The legs end at 0.7 and the top is 0.1 thick, which puts the cloth at 0.8.
        b.Stand(new(0, 0.7f, 0), new(1.7f, 0.1f, 1.1f), Timber).Mat(new(0, 0.8f, 0), 1.72f, 0.5f, Cream);
        b.Blob(new(0.2f, 1.05f, 0), new(0.2f, 0.26f, 0.2f), brass, 1, 0, 3, 5).Cone(new(0.2f, 1.28f, 0), 0.1f, 0.07f, 0.14f, 5, Blue);
        b.Paired(_ => b.Disc(new(0.55f, 0.83f, -0.25f), 0.14f, 5, Red));
    }

    static void BuildSofa(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(2.2f, 0.52f, 0.9f), Red, 0.92f)
        .Stand(new(0, 0, 0.33f), new(2.2f, 0.92f, 0.3f), Red.Shade(0.85f), 0.92f)
        .Paired(_ => b.Stand(new(1.05f, 0, 0), new(0.3f, 0.75f, 0.92f), Red.Shade(0.85f), 0.85f));

    /// <summary>
    /// The body's front is at z = -0.7. The dark mouth at -0.72 and the glow at -0.73 each lie a
    /// little further out, or the surface behind would hide them.
    /// </summary>
    static void BuildOven(MeshBuilder b, Palette colors, Random dice) => b
        .CladBox(default, new(1.8f, 1.7f, 1.4f), new(Cream, Pattern.Stones), dice)
        .Stand(new(0, 1.7f, 0.2f), new(0.9f, 0.55f, 0.9f), Cream, cap: Coal)
        .Stand(new(0, 1.25f, 0), new(1.9f, 0.12f, 1.5f), Blue)
        .Panel(new(0, 0.7f, -0.72f), 1, 0.75f, Coal)
        .Glowing(1, _ => b.Panel(new(0, 0.55f, -0.73f), 0.7f, 0.35f, Orange));

    static void BuildIronStove(MeshBuilder b, Palette colors, Random dice) => b
        .Cone(default, 0.4f, 0.36f, 0.85f, 8, Iron)
        .Rod(new(0, 0.85f, 0.1f), new(0, 2.2f, 0.1f), 0.1f, Iron)
        .Glowing(1, _ => b.Panel(new(0, 0.4f, -0.41f), 0.3f, 0.25f, Orange));

    static void BuildShelves(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var (x, z) in Corners) b.Stand(new(x * 1.25f, 0, z * 0.4f), new(0.1f, 2, 0.1f), Blue);
        // Gives shelves at 0.1, 0.85 and 1.6; the next step, 2.35, ends the loop.
        for (var y = 0.1f; y < 2; y += 0.75f)
        {
            b.Stand(new(0, y, 0), new(2.6f, 0.08f, 0.9f), Orange);
            // Goods are at most 0.75 wide on a spacing of 0.8, so neighbours keep a gap. At most
            // 0.6 high, they also fit the 0.67 left between one shelf and the next.
            for (var i = -1; i <= 1; i++)
                b.Stand(new(i * 0.8f, y + 0.08f, 0), new(dice.Between(0.5f, 0.75f), dice.Between(0.3f, 0.6f), 0.7f),
                    dice.Any([Sawn, Timber, Khaki, Olive]));
        }
    }

    static void BuildLockers(MeshBuilder b, Palette colors, Random dice)
    {
        // Lockers 0.66 wide on a spacing of 0.7 leave a dark slit of 0.04 between doors.
        for (var i = -1; i <= 1; i++)
            b.Stand(new(i * 0.7f, 0, 0), new(0.66f, 1.9f, 0.6f), dice.Vary(Teal.Shade(0.8f), 0.1f))
                .Panel(new(i * 0.7f, 1.5f, -0.31f), 0.4f, 0.2f, Iron);
    }

    static void BuildToolBench(MeshBuilder b, Palette colors, Random dice) => b
        .Paired(_ => b.Stand(new(0.85f, 0, 0), new(0.6f, 0.78f, 0.8f), Red))
        .Stand(new(0, 0.78f, 0), new(2.4f, 0.1f, 0.9f), Timber)
        .Stand(new(-0.8f, 0.88f, -0.2f), new(0.35f, 0.25f, 0.3f), Steel)
        .Stand(new(0.6f, 0.88f, 0.1f), new(0.7f, 0.25f, 0.35f), Blue)
        .Beam(new(-0.3f, 0.92f, -0.2f), new(0.1f, 0.92f, 0.2f), 0.08f, Iron);

    static void BuildControlDesk(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(2.6f, 0.85f, 1), Color.Rgb(0x8FA79A), cap: Iron);
        b.Glowing(1, _ =>
        {
            // Lays 14 buttons in seven columns of two. The division i / 2 is between integers and
            // gives the column, i % 2 the row: i = 13 is column 6, row 1, at x = 1.02 and z = 0.2.
            for (var i = 0; i < 14; i++)
                b.Mat(new(i / 2 * 0.34f - 1.02f, 0.85f, i % 2 * 0.4f - 0.2f), 0.18f, 0.18f, dice.Any([Red, Toxic, Cream]));
        });
    }

    static void BuildRug(MeshBuilder b, Palette colors, Random dice)
    {
        var wool = dice.Any([Red, Teal, Blue]).Shade(0.8f);
        b.Mat(new(0, 0.002f, 0), 3, 2, wool).Mat(new(0, 0.003f, 0), 2.6f, 1.6f, Sawn).Mat(new(0, 0.004f, 0), 2.4f, 1.4f, wool);
        for (var i = -1; i <= 1; i++) b.Disc(new(i * 0.75f, FloorHeight + 0.005f, 0), 0.36f, 4, Sawn);
    }
}
