using static Game.Content.Maps.Siberia.Furniture;
using static Game.Content.Maps.Siberia.Paints;
using static Game.Content.Maps.Siberia.Props;
using static Game.Content.Maps.Siberia.Taiga;
using static Game.Content.Maps.Siberia.Vehicles;

namespace Game.Content.Maps.Siberia;

/// <summary>The station, with a train that is still under steam and a goods train in the siding.</summary>
static class RailWay
{
    static readonly Color mint = Color.Rgb(0x74B5A0), engineGreen = Color.Rgb(0x2F6B4C), oxide = Color.Rgb(0x8F4634);

    public static readonly Piece TankWagon = Wagon((b, c, d) =>
        b.Within(default, 0, _ => Cistern(Iron.Shade(1.2f))(b, c, d), scale: 1.15f), 5);
    public static readonly Piece CoalWagon = Wagon(BuildCoalBody, 7);
    public static readonly Piece TimberWagon = Wagon((b, c, d) => b.Within(default, 90, _ => LogStack.Model(b, c, d)), 6);
    public static readonly Piece Signal = new Piece(BuildSignal)
        .Round(0.3f, 3.4f)
        .Alive(Ambience.Glow(new(0, 3, -0.3f), Red.Fade(0.6f), 0.7f));

    static readonly Piece locomotive = new Piece(BuildLocomotive) { Variants = 1 }.Box(2.5f, 3, 8.4f)
        .Alive(Ambience.Smoke(new(0, 3.8f, -2.6f), 1.2f));
    static readonly Piece waterTower = new Piece(BuildWaterTower).Round(2.8f, 4);

    static readonly Piece carriage = new Building(12, 3.8f, new(engineGreen), new(0x7B8088))
    {
        Height = 2.5f, Shape = RoofShape.Barrel, Rise = 0.7f, Overhang = 0.12f, Trim = Yellow, Snow = Snow, Details = BuildCarriageWheels,
        Windows = new(1, 0.8f, 1.2f, 1.4f) { Glass = WarmLight, Panes = 1 }, Doors = [new(Side.South, -4), new(Side.North, -4)],
    }.ToPiece().With(Sofa, -1.4f, 1.25f).With(Sofa, 1.2f, 1.25f);

    static readonly Piece station = new Building(16, 7, new(mint, Pattern.Planks), new(0x8F4634, Pattern.Corrugated))
    {
        Height = 3.2f, Shape = RoofShape.Hip, Snow = Snow, Windows = new(1.1f, 1.3f, 0.8f) { IsPointed = true },
        Doors = [new(Side.South, Width: 2.6f), new(Side.North), new(Side.East)],
        RoofDetails = (b, _, _) => b.Board("TAIGA", new(0, 3.2f, -4.1f), 0.7f, Blue, Cream),
    }.ToPiece()
        .With(Oven, -6.5f, 2.5f)
        .With(Pieces.Bench, -3.5f, 2.7f)
        .With(Pieces.Bench, 3.5f, 2.7f)
        .With(Table, -5, -1.8f)
        .With(Rug, 0, 0);

    /// <summary>The main line runs through the site 3 north of its middle.</summary>
    public static void LayOut(Site site)
    {
        site.Road(Rails(site.Colors), 3.4f, (-44, 3.3f), (-33, 0), (-22, -3.4f), (0, -3.6f), (22, -3.4f), (33, 0), (44, 3));
        site.Pave(Region.Box(0, 7.3f, 38, 4.6f), new(0x9B968E, Pattern.Tiles));
        site.Paint(Yellow, 0.25f, (-19, 5.3f), (19, 5.3f));
        site.KeepClear(Region.Box(0, 0, 36, 16));
        site.Put(station, -1, 13);
        site.Put(locomotive, -5.5f, 3, 90);
        site.Put(carriage, 7.4f, 3);
        site.Put(carriage, 22, 3);
        site.Put(TankWagon, 8, -3.6f, 90);
        site.Put(CoalWagon, 14.6f, -3.6f, 90);
        site.Put(TimberWagon, -10.5f, -3.6f, 90);
        site.Put(CoalWagon, -19.5f, -3.5f, 90);
        site.Put(waterTower, -15, 12);
        site.Put(Signal, -12.5f, 0.2f);
        site.Row(StreetLamp, 3, (-12, 8.8f), (16, 8.8f));
        site.Put(Pieces.Bench, 10, 8.8f);
        site.Put(Crates, 13, 12, 10);
        site.Put(Brazier, 2.5f, -6.6f);
        site.Put(DrumStack, 4, -11);
        site.Put(LogStack, -8, -11, 5);
        site.Strew(Region.Box(0, 0, 50, 16), 4.5f, [CoalMines.Lumps, SnowPatch, DryGrass], onPaving: true);
    }

    static Piece Wagon(Model body, float length) => new Piece((b, colors, dice) =>
    {
        b.Stand(new(0, 0.65f, 0), new(2.3f, 0.25f, length), Iron).Axles(0.42f, 0.8f, 0.8f - length / 2, length / 2 - 0.8f);
        b.Stand(new(0, 0.65f, 0), new(0.3f, 0.2f, length + 0.7f), Coal).Within(new(0, 0.9f, 0), 0, _ => body(b, colors, dice));
    }).Box(2.4f, 2.3f, length);

    static void BuildCoalBody(MeshBuilder b, Palette colors, Random dice)
    {
        b.CladBox(default, new(2.4f, 1.3f, 6.8f), new(oxide, Pattern.Planks), dice)
            .Mound(new(0, 1.3f, 0), new(2.3f, 0.6f, 6.6f), Coal, dice);
        for (var i = -2; i <= 2; i++) b.Stand(new(0, 0, i * 1.65f), new(2.52f, 1.28f, 0.14f), Iron);
        b.SnowCap(new(0, 1.72f, 0.6f), 1, 2.4f, dice);
    }

    static void BuildLocomotive(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(new(0, 0.5f, 0), new(1.6f, 0.8f, 7.6f), Coal).Stand(new(0, 1.3f, 0), new(2.5f, 0.12f, 7.6f), Red);
        b.Rod(new(0, 2.1f, -2.4f), new(0, 2.1f, 1.8f), 0.92f, engineGreen, 12)
            .Rod(new(0, 2.1f, -3.5f), new(0, 2.1f, -2.4f), 0.95f, Iron, 12);
        for (var z = -2.4f; z < 1.8f; z += 1.3f) b.Rod(new(0, 2.1f, z), new(0, 2.1f, z + 0.1f), 0.95f, Yellow, 12);
        b.Cone(new(0, 2.9f, -2.7f), 0.28f, 0.46f, 0.9f, 8, Iron, Coal)
            .Blob(new(0, 3, -0.6f), new(0.45f), Yellow, 0, 0)
            .Star(new(0, 2.1f, -3.52f), 0.7f, Red);
        b.Stand(new(0, 1.4f, 2.8f), new(2.4f, 1.9f, 2.1f), engineGreen).Stand(new(0, 3.3f, 2.8f), new(2.7f, 0.22f, 2.5f), Iron, 0.85f);
        b.Glowing(0.6f, _ => b.Stand(new(0, 2.35f, 2.8f), new(2.44f, 0.65f, 1.2f), WarmLight))
            .SnowCap(new(0, 3.5f, 2.8f), 1.9f, 1.8f, dice);
        b.Slab([new(-1.4f, -3.4f), new(0, -5), new(1.4f, -3.4f)], 0.1f, 1.1f, Red).Paired(_ =>
        {
            for (var i = 0; i < 4; i++) b.Wheel(new(1.05f, 0.68f, i * 1.42f - 1.5f), 0.68f, 0.25f, Red, Coal);
            b.Beam(new(1.25f, 0.5f, -2.4f), new(1.25f, 0.5f, 2.8f), 0.13f, Cream)
                .Rod(new(1.05f, 0.7f, -3.3f), new(1.05f, 0.7f, -2.3f), 0.38f, Iron, 8);
        });
    }

    static void BuildCarriageWheels(MeshBuilder b, Palette colors, Random dice) =>
        b.Within(default, 90, _ => b.Axles(0.42f, 1.95f, -2, -1, 1, 2));

    static void BuildWaterTower(MeshBuilder b, Palette colors, Random dice) => b
        .Cone(default, 1.5f, 1.25f, 3.2f, 8, oxide)
        .Panel(new(0, 0.9f, -1.45f), 0.8f, 1.8f, OldTimber)
        .Banded(new(0, 3.2f, 0), new(0, 5.2f, 0), 1.9f, 5, Timber, OldTimber, 8)
        .Cone(new(0, 5.2f, 0), 2.2f, 0, 1.2f, 8, Snow)
        .Icicles(new(-1.2f, 3.2f, -1.5f), new(1.2f, 3.2f, -1.5f), dice);

    static void BuildSignal(MeshBuilder b, Palette colors, Random dice) => b
        .Banded(default, new(0, 2.4f, 0), 0.1f, 6, Cream, Coal)
        .Pillow(new(0, 2.8f, 0), new(0.55f, 1.1f, 0.3f), Coal)
        .Glowing(1, _ => b.Panel(new(0, 3, -0.16f), 0.28f, 0.28f, Red));
}
