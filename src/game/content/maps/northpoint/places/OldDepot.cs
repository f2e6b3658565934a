/*
 * Lays out a railway depot on the Site that LayOut receives. LayOut tints and paves the ground,
 * runs the tracks, then puts down the pieces held in the static fields, whose shapes come from the
 * Build methods through a MeshBuilder. Tracks, turntable, shed and wagons are tied together only
 * by matching coordinates, so moving one means moving the others with it. South is towards lower
 * z, which is also the front of the shed.
 */
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static Game.Content.Maps.Pieces;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>A turntable before a sooty engine shed, and wagons rusting among weeds.</summary>
static class OldDepot
{
    /// <summary>
    /// Must stay above shed: static fields are initialised in the order they are written, and the
    /// shed takes this surface as its walls.
    /// </summary>
    static readonly Surface sootyBrick = new(0x7F4A3A, Pattern.Bricks with { Variation = 0.14f });

    static readonly Piece turntable = new(BuildTurntable) { Variants = 1 };
    /// <summary>
    /// The width of 2.8 is twice the foot's radius of 1.4, not the wider tank's, which overhangs it
    /// from a height of 2.4.
    /// </summary>
    static readonly Piece waterTower = new Piece(BuildWaterTower).Round(2.8f, 4);
    static readonly Piece coal = new Piece(BuildCoalHeap) { Variants = 3 }.Round(3.2f, 1.6f);

    static readonly Piece shed = new Building(14, 10, sootyBrick, RustySheets)
    {
        Height = 3.8f, IsGableFront = true, Rise = 2.2f, Trim = Concrete.Shade(0.8f), Floor = Cinders,
        Doors = [new(Side.South, -3.5f, 4, 3.3f), new(Side.South, 3.5f, 4, 3.3f), new(Side.North, -3.5f)],
        Windows = new(Width: 1.4f, Height: 1.3f, Sill: 0.9f) { Glass = DarkGlass, Panes = 3 },
        RoofDetails = (b, _, dice) => Ruins.Creeper(b, dice, new(0, 4.2f, -5.1f)),
    }.ToPiece("EngineShed")
        .With(Trains.CoalWagon, -3.5f, 1.6f)
        .With(Furniture.Workbench, 6.3f, 0, 90)
        .With(Trains.Wheelset, 0.3f, 3.5f, 20);

    public static void LayOut(Site depot)
    {
        var track = Trains.Track(depot.Colors);
        depot.Tint(Region.Blot(0, 0, 22, 17), Rgb(0x8A8A52));
        depot.Pave(Region.Blot(0, 0, 15, 9), new(0x75695A));
        // Each track ends at a shed door: the shed is 10 deep and stands at z 12, so its front is
        // at z 7, and its doors are at x -3.5 and 3.5. The near ends lie within the turntable's
        // radius of 5 around (0, -1), as do those of the tracks below, so no gap shows at the rim.
        foreach (var side in Sides) depot.Road(track, Trains.TrackWidth, (side * 2.2f, 3), (side * 3.3f, 5.5f), (side * 3.5f, 7));
        depot.Road(track, Trains.TrackWidth, (-4.8f, -1), (-19, -1));
        depot.Road(track, Trains.TrackWidth, (-3.4f, -4.4f), (-9, -9), (-18, -11));
        depot.Road(track, Trains.TrackWidth, (4.8f, -1), (16, 1), (28, 12), (38, 28), (56, 34));
        depot.Put(turntable, 0, -1, 72);
        // Same spot and same angle as the turntable, so that the engine stands along its rails.
        depot.Put(Trains.RustyEngine, 0, -1, 72);
        depot.Put(shed, 0, 12);
        depot.Put(waterTower, 10, 5.5f);
        depot.Put(Trains.Boxcar, -13.5f, -1, 90);
        // The angle of 78 follows the track under it, which runs from (-9, -9) to (-18, -11).
        depot.Put(Trains.CoalWagon, -14, -10.4f, 78);
        depot.Put(Trains.Buffer, -19, -1, 270);
        depot.Dot(coal, (-9.5f, 4.4f), (9, -7));
        depot.Dot(Trains.Wheelset, (6.6f, -4.2f), (-7.2f, -3.8f));
        depot.Dot(OilDrum, (7, 2.6f), (12.4f, -3.4f), (13.2f, -3.9f));
        depot.Dot(Bush, (-14, 5), (2, -11), (15, -8));
        depot.Strew(Region.Blot(0, 0, 17, 11), 2.3f, [Grass, Grass, Grass, Pebbles, Wildlife.Fern], onPaving: true);
    }

    static void BuildTurntable(MeshBuilder b, Palette colors, Random dice)
    {
        b.Disc(new(0, 0.006f, 0), 5, 24, Rgb(0x3E3A38));
        b.Hoop(default, 5, 0.3f, 24, Concrete);
        b.Hoop(default, 4.2f, 0.1f, 24, Rust);
        // The bridge lies above the disc at 0.006, because faces at one height would flicker
        // through each other.
        b.CladBox(default, new(3.2f, 0.02f, 9.7f), new(Rust), dice, new(colors.DarkWood, Pattern.Planks));
        foreach (var side in Sides) b.Stand(new(side * 0.8f, 0, 0), new(0.12f, 0.12f, 9.7f), Steel);
    }

    static void BuildWaterTower(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 1.4f, 1.25f, 2.4f, 8, sootyBrick.Color);
        b.Cone(new(0, 2.4f, 0), 1.8f, 1.8f, 2.1f, 12, colors.DarkWood);
        // The radius of 1.85 lets the hoops stand out 0.05 from the tank of 1.8.
        foreach (var y in new[] { 2.7f, 3.4f, 4.1f }) b.Cone(new(0, y, 0), 1.85f, 1.85f, 0.1f, 12, Iron);
        b.Cone(new(0, 4.5f, 0), 2.05f, 0, 1, 12, Rust);
        // The pipe starts on the tank's axis, so its inner end is hidden, and the next rod hangs
        // from its outer end.
        b.Rod(new(0, 3, 0), new(-1.6f, 2.7f, -2.8f), 0.16f, Iron);
        b.Rod(new(-1.6f, 2.75f, -2.8f), new(-1.6f, 2.1f, -2.8f), 0.16f, Iron);
    }

    static void BuildCoalHeap(MeshBuilder b, Palette colors, Random dice) => b
        .Blob(default, new(1.9f, 1.75f, 1.8f), Rubber.Shade(1.15f), dice.Next(), 0.14f, 8, 11, 0.25f)
        .Beam(new(0.9f, 1, -0.9f), new(1.4f, 2, -1.2f), 0.06f, colors.Wood);
}
