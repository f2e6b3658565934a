using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.Siberia.Barriers;
using static Game.Content.Maps.Siberia.Furniture;
using static Game.Content.Maps.Siberia.Paints;
using static Game.Content.Maps.Siberia.Props;
using static Game.Content.Maps.Siberia.Taiga;
using static Game.Content.Maps.Siberia.Vehicles;

namespace Game.Content.Maps.Siberia;

/// <summary>The power plant: a switchyard that still sparks, before a brick turbine hall and its striped chimney.</summary>
static class PowerPlant
{
    static readonly Color porcelain = Color.Rgb(0x9A4F35), casing = Color.Rgb(0x6E9488);

    public static readonly Piece Pylon = Corners.Aggregate(new Piece(BuildPylon, nameof(Pylon)) { Variants = 1 },
        (piece, corner) => piece.Round(0.8f, 0.6f, corner.X * 1.5f, corner.Z * 1.5f));

    static readonly Piece transformer = new Piece(BuildTransformer).Box(3.4f, 2.1f, 2);
    static readonly Piece breaker = new Piece(BuildBreaker).Box(2.2f, 0.9f, 0.6f);
    static readonly Piece gantry = new Piece(BuildGantry) { Variants = 1 }.Round(0.7f, 4, -8.5f).Round(0.7f, 4, 8.5f);
    static readonly Piece turbine = new Piece(BuildTurbine).Box(6, 2, 2.4f);
    static readonly Piece stack = new Piece(BuildStack) { Variants = 1 }.Round(3.6f, 9).Alive(Ambience.Smoke(new(0, 11, 0), 2));

    static readonly Piece hall = new Building(21, 11, new(0xA85540, Pattern.Bricks), new(0x56707A, Pattern.Corrugated))
    {
        Height = 4.6f, Rise = 1.6f, Trim = Concrete, Snow = Snow, Floor = new(0x9A8F7C, Pattern.Tiles),
        Windows = new(1.5f, 2.6f, 1.2f) { Panes = 3 }, Doors = [new(Side.South, Width: 3.2f), new(Side.West), new(Side.East)],
    }.ToPiece().With(turbine, -5, 2.6f).With(turbine, 5, 2.6f).With(ControlDesk, -5.5f, -3).With(ToolBench, 5.5f, -3);

    static readonly Piece controlRoom = new Building(8, 7, new(0xD8C98F), RoofFelt)
    {
        Shape = RoofShape.Flat, Trim = Concrete, Snow = Snow, Floor = Screed, Doors = [new(Side.South), new(Side.East)],
    }.ToPiece().With(ControlDesk, -1.8f, 2.6f).With(ControlDesk, 1.2f, 2.6f).With(Lockers, -3.4f, -1, 270);

    public static void LayOut(Site site)
    {
        site.Yard(44, 34, Slabs, north: 3);
        site.Pave(Region.Box(0, -1, 20, 13), new(0x86848A, Pattern.Cobbles));
        site.Paint(Yellow, 0.25f, (-10, -7.5f), (-10, 5.5f), (10, 5.5f), (10, -7.5f), (-10, -7.5f));
        site.Put(hall, -1, 13.5f);
        site.Put(stack, 12.8f, 5);
        site.Put(controlRoom, -17, -1);
        site.Put(gantry, 0, 2.5f);
        site.Put(transformer, -5.2f, 2);
        site.Put(transformer.Alive(Sparks(new(1, 3.2f, 0))), 5.2f, 2);
        site.Put(transformer, 16, -7, 90);
        site.Row(breaker, 2, (-5.2f, -2.2f), (5.2f, -2.2f));
        site.Put(transformer, 0, -5.8f);
        site.Put(Pylon, -13, -9);
        foreach (var side in Sides) site.Paint(Coal, 0.2f, (side * 5.2f, 1), (side * 5.2f, -4.4f), (side * 6.5f, -5.8f), (0, -5.8f));
        site.Row(breaker, 2, (-6.5f, -5.8f), (6.5f, -5.8f));
        site.Put(Sign("DANGER", Coal, Yellow), -6.5f, -10);
        site.Put(CableReel, 12, -2, 20);
        site.Put(DrumStack, 11.8f, -6, 10);
        site.Put(CableReel, -12.5f, 5.5f, 70);
        site.Put(CoalMines.CoalHeap, 18, 16);
        site.Put(Van, 7, -11, 80);
        site.Put(DrumStack, -18, 14);
        site.Fence(PanelWall, (-3, -14), (-22, -14), (-22, 3));
        site.Fence(PanelWall, (-22, 8), (-22, 20), (-15, 20));
        site.Fence(PanelWall, (3, -14), (22, -14), (22, -2));
    }

    static MeshBuilder Insulator(this MeshBuilder b, Vector3 foot, int ribs)
    {
        for (var i = 0; i < ribs; i++) b.Cone(foot + new Vector3(0, i * 0.22f, 0), 0.24f, 0.08f, 0.22f, 6, porcelain);
        return b.Stand(foot + new Vector3(0, ribs * 0.22f, 0), new(0.14f), Cream);
    }

    static void BuildTransformer(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(3.6f, 0.25f, 2.3f), Concrete).Stand(default, new(2.4f, 2.1f, 1.8f), casing);
        for (var i = -2; i <= 2; i++) b.Stand(new(0, 0.45f, i * 0.36f), new(3.4f, 1.35f, 0.14f), casing.Shade(0.75f));
        for (var i = -1; i <= 1; i++) b.Insulator(new(i * 0.85f, 2.1f, -0.3f), 4);
        b.Rod(new(-1, 2.4f, 0.7f), new(1, 2.4f, 0.7f), 0.35f, casing.Shade(1.15f), 8);
        b.Triangle(new(-0.75f, 0.6f, -0.92f), new(0, 1.9f, -0.92f), new(0.75f, 0.6f, -0.92f), Yellow);
        b.Triangle(new(-0.25f, 1.05f, -0.94f), new(0.12f, 1.6f, -0.94f), new(0.06f, 1.05f, -0.94f), Coal);
        b.Triangle(new(0.25f, 1.17f, -0.94f), new(-0.12f, 0.66f, -0.94f), new(-0.06f, 1.17f, -0.94f), Coal);
    }

    static void BuildBreaker(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(2.2f, 0.45f, 0.6f), Steel, cap: Snow).Beam(new(-0.8f, 1.2f, 0), new(0.8f, 1.2f, 0), 0.06f, Orange);
        for (var i = -1; i <= 1; i++) b.Insulator(new(i * 0.8f, 0.45f, 0), 3);
    }

    static void BuildGantry(MeshBuilder b, Palette colors, Random dice)
    {
        b.Paired(_ => b.Lattice(new(8.5f, 0, 0), 0.8f, 0.5f, 4.4f, 4, Steel, 0.12f));
        b.Within(new(8.7f, 4.2f, 0), 0, _ => b.Lattice(default, 0.5f, 0.5f, 17.4f, 14, Steel, 0.1f), roll: 90);
    }

    static void BuildTurbine(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(6, 0.5f, 2.4f), Iron)
        .Banded(new(-2.8f, 1, 0), new(0.4f, 1, 0), 1.1f, 5, Teal, Teal.Shade(0.85f), 10)
        .Rod(new(0.4f, 1, 0), new(1.2f, 1, 0), 0.35f, Steel)
        .Rod(new(1.2f, 1, 0), new(2.9f, 1, 0), 1, Yellow, 10, 0.8f);

    static void BuildStack(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = 0; i < 9; i++)
            b.Cone(new(0, i * 1.2f, 0), 1.8f - i * 0.08f, 1.72f - i * 0.08f, 1.2f, 12, i % 2 == 0 ? Red : Cream, Coal);
    }

    static void BuildPylon(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var (x, z) in Corners) b.Stand(new(x * 1.5f, 0, z * 1.5f), new(0.8f, 0.55f, 0.8f), Concrete, 0.8f, Snow);
        b.Lattice(default, 3, 0.5f, 7.5f, 4, Rust)
            .Paired(_ => b.Beam(new(0, 6.8f, 0), new(2.3f, 6.3f, 0), 0.16f, Rust).Insulator(new(2.2f, 5.6f, 0), 3));
    }
}
