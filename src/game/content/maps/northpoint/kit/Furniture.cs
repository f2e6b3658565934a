/*
 * Models furniture and uses it to fit out buildings. The three extension methods differ only in
 * the pieces they pass to Furnish, which turns the Building into a Piece and sets a rug, a shelf
 * and three pieces by its half width and half depth. The Build methods model with the floor at
 * height 0 and the front towards -z; most heights are sums of the parts below, so a change to one
 * part has to be carried upwards by hand.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static Game.Content.Maps.Pieces;

namespace Game.Content.Maps.NorthPoint;

/// <summary>What stands in rooms. The back of each piece is towards +z, for a wall.</summary>
static class Furniture
{
    public static readonly Piece Bed = new Piece(BuildBed) { Variants = 4 }.Box(1.3f, 0.7f, 2.1f);
    public static readonly Piece Bunk = new Piece(BuildBunk).Box(1.1f, 1.7f, 2.1f);
    public static readonly Piece Table = new Piece(BuildTable).Box(1.5f, 0.8f, 1);
    public static readonly Piece Shelf = new Piece(BuildShelf) { Variants = 4 }.Box(2, 1.9f, 0.6f);
    public static readonly Piece Stove = new Piece(BuildStove).Box(0.9f, 0.9f, 0.8f);
    public static readonly Piece Counter = new Piece(BuildCounter).Box(2.4f, 0.9f, 0.8f);
    public static readonly Piece Workbench = new Piece(BuildWorkbench).Box(2.4f, 0.9f, 0.9f);
    public static readonly Piece Rug = new(BuildRug) { Variants = 4 };

    static readonly Color[] cloths = [Red, Blue, Green, Yellow, Teal];

    /// <summary>A building with doors in the middle of its south and north walls, furnished as a dwelling.</summary>
    public static Piece AsHome(this Building house, string name) => Furnish(house, name, Bed, Table, Stove);

    public static Piece AsShop(this Building house, string name) => Furnish(house, name, Table, Counter, Barrel);

    public static Piece AsWorkshop(this Building house, string name) => Furnish(house, name, OilDrum, Workbench, Crate, rug: Stain);

    /// <summary>
    /// Pieces keep to the corners, which leaves the way between the two doors clear. A null rug
    /// means the cloth Rug; only the workshop passes another.
    /// </summary>
    static Piece Furnish(Building house, string name, Piece northEast, Piece southWest, Piece southEast, Piece? rug = null)
    {
        // Halves, because the origin is the middle of the house. In a house 8 wide and 6 deep the
        // shelf stands at x -2.7, z 2.5. The widest piece in the southwest, 2.4, reaches 2.6 in
        // from the west wall, so a house 5.2 wide would have it end on the middle line between the
        // doors.
        float x = house.Width / 2, z = house.Depth / 2;
        return house.ToPiece(name)
            .With(rug ?? Rug, 0, 0)
            .With(Shelf, -x + 1.3f, z - 0.5f)
            .With(northEast, x - 1, z - 1.3f)
            .With(southWest, -x + 1.4f, -z + 1.4f)
            .With(southEast, x - 0.7f, -z + 1.2f, 90);
    }

    static void BuildBed(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(1.3f, 0.42f, 2.1f), colors.DarkWood, cap: Cream);
        // The headboard is at the +z end, and so is the pillow below, to suit a bed with its head
        // to the wall.
        b.Stand(new(0, 0, 1.02f), new(1.3f, 0.9f, 0.1f), colors.DarkWood);
        b.Pillow(new(0, 0.5f, -0.28f), new(1.26f, 0.22f, 1.45f), dice.Any(cloths));
        b.Pillow(new(0, 0.52f, 0.72f), new(0.9f, 0.2f, 0.42f), Cream);
    }

    static void BuildBunk(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var (x, z) in Corners) b.Stand(new(x * 0.5f, 0, z), new(0.09f, 1.7f, 0.09f), Iron);
        // Both berths share these steps. The pillow starts at y + 0.2 because the mattress is 0.2
        // thick.
        foreach (var y in new[] { 0.35f, 1.35f })
            b.Stand(new(0, y, 0), new(1, 0.2f, 2), Olive)
                .Stand(new(0, y + 0.2f, 0.7f), new(0.7f, 0.12f, 0.4f), Cream);
    }

    static void BuildTable(MeshBuilder b, Palette colors, Random dice)
    {
        // The top spans 0.7 to 0.8: the legs are 0.7 high to meet it from below, the cloth lies at
        // 0.8 and the plates at 0.82.
        b.Stand(new(0, 0.7f, 0), new(1.5f, 0.1f, 1), colors.Wood);
        b.Mat(new(0, 0.8f, 0), 0.6f, 1, dice.Any(cloths));
        foreach (var (x, z) in Corners) b.Stand(new(x * 0.62f, 0, z * 0.38f), new(0.1f, 0.7f, 0.1f), colors.DarkWood);
        foreach (var side in Sides) b.Disc(new(side * 0.5f, 0.82f, 0), 0.18f, 8, Cream);
        b.Cone(new(0.2f, 0, 0.65f), 0.22f, 0.26f, 0.45f, 6, colors.DarkWood, colors.Wood);
    }

    static void BuildShelf(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(new(0, 0, 0.25f), new(2, 1.9f, 0.1f), colors.DarkWood.Shade(0.8f));
        foreach (var side in Sides) b.Stand(new(side * 0.96f, 0, 0), new(0.08f, 1.9f, 0.6f), colors.DarkWood);
        // Gives boards at 0.1, 0.72 and 1.34. The gap between two of them is 0.55, so goods of at
        // most 0.42 fit beneath the next board, and on the top one they end at 1.83, under the 1.9
        // of the sides.
        for (var y = 0.1f; y < 1.5f; y += 0.62f)
        {
            b.Stand(new(0, y, 0), new(1.9f, 0.07f, 0.6f), colors.Wood);
            // Four goods to a board, at x -0.65, -0.21, 0.23 and 0.67. They are at most 0.32 wide,
            // so the step of 0.44 leaves gaps between them.
            for (var x = -0.65f; x < 0.8f; x += 0.44f)
                b.Stand(new(x, y + 0.07f, -0.05f), new(0.32f, dice.Between(0.2f, 0.42f), 0.34f), dice.Any(cloths, 0.2f));
        }
    }

    static void BuildStove(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(0.9f, 0.8f, 0.8f), Iron);
        b.Cone(new(0, 0.8f, 0.25f), 0.11f, 0.11f, 1.3f, 6, Iron);
        b.Cone(new(0.15f, 0.8f, -0.15f), 0.18f, 0.2f, 0.2f, 7, Steel, Rust);
        // The fire door is centred on the front face, at z -0.4, so half of its thickness stands
        // out and can be seen.
        b.Glowing(1, _ => b.Box(new(0, 0.35f, -0.4f), new(0.45f, 0.25f, 0.04f), Orange));
    }

    static void BuildCounter(MeshBuilder b, Palette colors, Random dice)
    {
        // The body is 0.88 high, and what lies on the counter starts at that same height.
        b.CladBox(default, new(2.4f, 0.88f, 0.8f), new(colors.DarkWood, Pattern.Boards), dice, new(colors.Wood));
        b.Stand(new(0.7f, 0.88f, 0), new(0.5f, 0.28f, 0.45f), Brass, 0.7f);
        b.Mat(new(-0.4f, 0.88f, 0), 0.6f, 0.45f, Cream);
    }

    static void BuildWorkbench(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(new(0, 0.72f, 0), new(2.4f, 0.14f, 0.9f), colors.Wood);
        b.Stand(new(0.7f, 0, 0), new(0.8f, 0.72f, 0.8f), Red);
        b.Stand(new(-1.05f, 0, 0), new(0.14f, 0.72f, 0.8f), colors.DarkWood);
        // 0.86 is the upper side of the worktop, 0.72 plus 0.14; the tools use it too.
        var vice = new Vector3(-0.85f, 0.86f, -0.25f);
        b.Stand(vice, new(0.3f, 0.2f, 0.4f), Blue);
        // They lie at x -0.2, 0.3 and 0.8, to the right of the vice, each with its own turn.
        for (var i = 0; i < 3; i++) // tools
            b.Within(new(i * 0.5f - 0.2f, 0.86f, 0), dice.Between(-40, 40), _ => b
                .Stand(default, new(0.07f, 0.05f, 0.55f), Iron)
                .Stand(new(0, 0, 0.25f), new(0.24f, 0.08f, 0.12f), Steel));
    }

    static void BuildRug(MeshBuilder b, Palette colors, Random dice)
    {
        var cloth = dice.Any(cloths);
        // Three cloths of shrinking size make two borders. They are 0.003 apart in height, so that
        // the smaller ones show and do not flicker against the larger.
        b.Mat(new(0, 0.004f, 0), 2.8f, 2, cloth);
        b.Mat(new(0, 0.007f, 0), 2.3f, 1.5f, Cream);
        b.Mat(new(0, 0.01f, 0), 2, 1.2f, cloth.Shade(1.15f));
    }
}
