/*
 * Describes a farm as a set of pieces and one layout that puts them on a site. The fields pair a
 * Build method or a Building with its footprint, and LayOut places them by ground position and,
 * where given, a turn in degrees. Its two coordinates are both horizontal, while in the Build
 * methods y is height and the fronts face -z. Those methods also receive a palette and a dice, so
 * they hold no state of their own.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static Game.Content.Maps.Pieces;

namespace Game.Content.Maps.NorthPoint;

/// <summary>Johnson's farm: a red barn and a silo around an open yard, and fields of maize to hide in.</summary>
static class Farmstead
{
    public static readonly Piece Scarecrow = new Piece(BuildScarecrow).Round(0.3f, 2);

    /// <summary>
    /// The sails are a mesh apart from the tower because only they turn, about the z axis through a
    /// hub 7.2 up and 2.2 in front of the tower's middle.
    /// </summary>
    public static readonly Piece Windmill = new Piece((b, c, d) => b.WindmillTower(c, d))
        .Round(5.2f, 6)
        .Alive(Ambience.Spinning(b => b.WindmillSails(Palette.Summer), new(0, 7.2f, -2.2f), Vector3.UnitZ, 22));

    /// <summary>
    /// Round takes a width and not a radius: 3.8 is twice the 1.9 radius of the bands and the dome
    /// in BuildSilo.
    /// </summary>
    static readonly Piece silo = new Piece(BuildSilo) { Variants = 1 }.Round(3.8f, 6);
    /// <summary>
    /// Must stay above barn. Static fields are set in textual order and barn reads this one while
    /// it is being set, so further down it would still be unset.
    /// </summary>
    static readonly Piece trough = new Piece(BuildTrough).Box(2.2f, 0.5f, 0.8f);

    static readonly Piece barn = new Building(10, 10, new(0xB03F30, Pattern.Boards), new(0x665C58, Pattern.Shingles))
    {
        Shape = RoofShape.Gambrel, IsGableFront = true, Rise = 3, Windows = null, Floor = new(Soil.Color, Pattern.Planks),
        Details = BuildBarnDoors,
        Doors = [new(Side.South, Width: 3.4f), new(Side.North, Width: 3.4f)], RoofDetails = BuildHayloft,
    }.ToPiece("Barn")
        .With(HayBale, -3.8f, 3.6f)
        .With(HayBale, -3.8f, 1.7f)
        .With(HayBale, 3.7f, 3.4f, 80)
        .With(trough, 4.2f, -1.5f, 90)
        .With(Barrel, -4, -3)
        .With(Straw, -2, 2)
        .With(Straw, 2.2f, 1.4f)
        .With(Straw, -2.6f, -1);

    /// <summary>
    /// The chimney and its smoke are given the same point separately; move both, or the smoke rises
    /// beside the chimney.
    /// </summary>
    static readonly Piece house = new Building(8, 6.5f, new(0xEDE6D2, Pattern.Planks), new(0x4F7A52, Pattern.Shingles))
    {
        Windows = new() { Shutters = Green, HasFlowers = true },
        RoofDetails = (b, _, dice) => Chimney(b, dice, new(2, 5.5f, 0.8f)),
    }.AsHome("Farmhouse").Alive(Ambience.Smoke(new(2, 5.5f, 0.8f)));

    public static void LayOut(Site farm)
    {
        farm.Pave(Region.Blot(0, -0.5f, 12, 5.5f), Soil);
        farm.Put(barn, -1, 9);
        farm.Put(silo, -8.6f, 5.8f);
        farm.Put(house, 11.5f, 6.5f, 18);
        farm.Put(Vehicles.Tractor, 4.6f, -1.6f, 62);
        farm.Put(HayCart, 8.6f, -3.6f, 110);
        farm.Put(Well, 16, -2, 20);
        farm.Dot(HayBale, (-6.2f, 1.4f), (-8.4f, 0.8f));
        farm.Put(Wildlife.Hens, -1, -3);
        farm.Put(Washing, 14, 14, 15);
        farm.Put(VegetableBed, 19.5f, 9, 108);

        // The run ends at (-15, -2.2), 3 short of where it began, which leaves a gateway into the
        // paddock. The trough and the cows below have to stay inside these points.
        farm.Fence(Fences.Rails, (-12, -2.6f), (-4.5f, -3.6f), (-4.5f, -14), (-19, -14), (-19, -2), (-15, -2.2f));
        farm.Put(trough, -7.5f, -4.3f, 8);
        farm.Dot(Wildlife.Cow, (-7.5f, -6.6f), (-11.5f, -5.4f), (-15, -10));

        Countryside.Field(farm.At(13, -14), 4, 3, Wildlife.Maize);
        Countryside.Field(farm.At(-20, 12), 3, 4, Wildlife.Sunflowers);
        farm.Put(Scarecrow, 4.4f, -6.8f);
        farm.Dot(Wildlife.Pumpkin, (5.6f, -6), (6.6f, -6.6f), (7.8f, -6.2f), (5.2f, 3), (5.9f, 2.4f));
        for (var row = 0; row < 2; row++) farm.Row(AppleTree, 4, (2, 21 + row * 5), (18, 21 + row * 5));
        farm.Strew(Region.Blot(-2, 0, 11, 6), 1.8f, [Straw, Straw, Pebbles], onPaving: true);
    }

    /// <summary>
    /// Braces for two open door leaves. The doorway is 3.4 wide and so ends at 1.7, and the leaves
    /// begin at 1.8 on either side of it. They decorate the front only, 0.22 before the wall at -5.
    /// </summary>
    static void BuildBarnDoors(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides)
        {
            Vector3 At(float x, float y) => new(side * x, y, -5.22f);
            b.Beam(At(2, 0.2f), At(3.8f, 2.15f), 0.15f, Cream);
            b.Beam(At(3.8f, 0.2f), At(2, 2.15f), 0.15f, Cream);
            b.Beam(At(3.8f, 0), At(3.8f, 2.2f), 0.15f, Cream);
            b.Beam(At(1.8f, 2.17f), At(3.85f, 2.17f), 0.15f, Cream);
        }
    }

    static void BuildHayloft(MeshBuilder b, Palette colors, Random dice)
    {
        var hatch = new Vector3(0, 3.9f, -5.2f);
        // The dark panel is smaller but 0.04 deeper than the cream frame, so it shows 0.02 in
        // front of it instead of being buried.
        b.Box(hatch, new(1.9f, 1.6f, 0.12f), Cream).Box(hatch, new(1.55f, 1.3f, 0.16f), Rubber);
        b.Blob(hatch + new Vector3(0, -0.5f, -0.1f), new(0.75f, 0.35f, 0.3f), Hay, 1, 0.25f);
        b.Stand(new(0, 5.9f, 0), new(1.2f, 0.8f, 1.2f), Cream);
        b.Stand(new(0, 6.7f, 0), new(1.6f, 0.7f, 1.6f), Red, 0.05f);
    }

    static void BuildSilo(MeshBuilder b, Palette colors, Random dice)
    {
        // Six rings, each 1 high and with its own shade. A band starts at 0.92 of its ring and is
        // 0.09 high, so it covers the joint to the next ring by 0.01.
        for (var i = 0; i < 6; i++)
            b.Cone(new(0, i, 0), 1.85f, 1.85f, 1, 14, dice.Vary(Steel.Shade(1.2f)))
                .Cone(new(0, i + 0.92f, 0), 1.9f, 1.9f, 0.09f, 14, Iron.Shade(1.4f));
        b.Blob(new(0, 6, 0), new(1.9f, 1.3f, 1.9f), Red, rough: 0, rings: 6, sides: 14);
        foreach (var side in Sides) b.Beam(new(side * 0.25f, 0, -1.98f), new(side * 0.25f, 6, -1.98f), 0.06f, Iron);
        for (var y = 0.4f; y < 6; y += 0.4f) b.Box(new(0, y, -1.98f), new(0.5f, 0.05f, 0.05f), Iron);
    }

    /// <summary>
    /// The last number of Stand scales the top: 2.1 * 1.08 gives a rim about 2.27 long, so the
    /// water, 2 long, leaves a border of 0.13 at either end.
    /// </summary>
    static void BuildTrough(MeshBuilder b, Palette colors, Random dice) =>
        b.Stand(default, new(2.1f, 0.48f, 0.7f), colors.DarkWood, 1.08f)
            .Mat(new(0, 0.48f, 0), 2, 0.52f, colors.Water);

    static void BuildScarecrow(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(0.1f, 1.8f, 0.1f), Bark);
        b.Box(new(0, 1.45f, 0), new(1.7f, 0.12f, 0.12f), Hay);
        b.Stand(new(0, 0.75f, 0), new(0.62f, 0.8f, 0.3f), Blue, 0.8f);
        // The sleeves are 1.3 wide over a straw bar of 1.7, so 0.2 of straw sticks out at either
        // hand.
        b.Box(new(0, 1.45f, 0), new(1.3f, 0.24f, 0.24f), Red);
        b.Blob(new(0, 1.82f, 0), new(0.25f), Orange);
        b.Cone(new(0, 2, 0), 0.45f, 0.2f, 0.06f, 8, Hay);
        b.Cone(new(0, 2, 0), 0.22f, 0.1f, 0.3f, 6, Hay);
    }
}
