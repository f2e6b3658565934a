using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>Three halls around a loading yard full of containers: rich, with short ranges and many corners.</summary>
static class Warehouses
{
    static readonly Piece forklift = new Piece(BuildForklift).Box(1.4f, 2, 2.2f).With(Pallet, 0, -1.9f, height: 0.3f);
    static readonly Piece rack = new Piece(BuildRack) { Variants = 3 }.Box(4, 2.2f, 1.2f);
    static readonly Piece redContainer = Container(Red), blueContainer = Container(Blue), yellowContainer = Container(Yellow);
    static readonly Piece blueHall = Hall(0x5F86A6), greyHall = Hall(0xB5B2A4);

    public static void LayOut(Site yard)
    {
        yard.Pave(Region.Box(0, -1, 42, 32), Apron);
        yard.Pave(Region.Box(0, -2, 44, 6), Tarmac);
        yard.Put(blueHall, -8.5f, 10);
        yard.Put(greyHall, 8.5f, 10);
        yard.Put(blueHall, -12, -13.5f);
        foreach (var x in new[] { -8.5f, 8.5f })
            foreach (var side in Sides) yard.Paint(Yellow, 0.18f, (x + side * 2.4f, 5.4f), (x + side * 2.4f, 1.2f));
        yard.Put(redContainer, 9, -3.6f, 84);
        yard.Put(blueContainer.With(yellowContainer, 0.1f, 0.3f, 3, height: 2.4f), 0, 7);
        yard.Put(yellowContainer, 5, -12.5f);
        yard.Put(blueContainer, 10.5f, -11, 90);
        yard.Put(redContainer.With(blueContainer, 0, 0, -4, height: 2.4f), 17.5f, -12);
        yard.Put(Vehicles.BoxTruck, -11, -2.2f, 100);
        yard.Put(forklift, -3, -1.6f, 305);
        yard.Dot(Cargo, (4.2f, 3), (-4.2f, 3.8f), (13.2f, 3.4f), (-13.4f, 3.6f), (2.6f, -5.8f), (18, -5.5f));
        yard.Dot(Pallet, (6.6f, 0.6f), (-5.4f, -6), (0, -13));
        yard.Put(DrumStack, 18.4f, 7);
        yard.Dot(TrafficCone, (1.4f, 0.6f), (2.4f, -0.4f), (-6.2f, 1));
        yard.Fence(WireFence, (22, -6), (22, -18), (2, -18));
        yard.Fence(WireFence, (22, 2), (22, 16), (12, 17));
        yard.Fence(WireFence, (-22, 2), (-22, 16), (-12, 17));
        yard.Strew(Region.Box(0, -1, 42, 32), 4.6f, [Crack, Stain, Litter], onPaving: true);
    }

    static Piece Hall(uint paint) => new Building(14, 9, new(paint, Pattern.Corrugated with { Width = 0.4f }), TinSheets)
    {
        Height = 3.8f, Rise = 1.3f, IsGableFront = true, Trim = Iron.Shade(1.5f), Floor = Apron, Windows = null,
        Doors = [new(Side.South, Width: 4.4f, Height: 2.7f), new(Side.North, Width: 3)], RoofDetails = BuildHallFittings,
    }.ToPiece("Warehouse")
        .With(rack, -4.6f, 3.5f)
        .With(rack, 4.6f, 3.5f)
        .With(rack, -4.6f, -0.6f)
        .With(Cargo, 4, -0.4f, 15)
        .With(Pallet, 5.6f, -2.8f);

    static void BuildHallFittings(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = 0; i < 11; i++) b.Box(new(i * 0.44f - 2.2f, 3.05f, -4.75f), new(0.44f, 0.32f, 0.3f), i % 2 == 0 ? Yellow : Rubber);
        foreach (var side in Sides)
        {
            b.Box(new(side * 4.8f, 2.9f, -4.66f), new(2.6f, 0.6f, 0.1f), colors.Glass);
            b.Cone(new(0, 5.1f, side * 2.4f), 0.4f, 0.4f, 0.5f, 8, Steel);
            b.Cone(new(0, 5.6f, side * 2.4f), 0.6f, 0, 0.3f, 8, Steel);
            b.Within(new(side * 3.6f, 4.6f, 0), 0, _ => b.Mat(default, 1.6f, 6, colors.Glass), roll: side * -10.3f);
        }
    }

    static Piece Container(Color paint) => new Piece((b, _, dice) =>
    {
        var sheets = new Surface(paint, Pattern.Corrugated with { Width = 0.34f, Height = 7 });
        b.Within(default, 90, _ => b.CladBox(default, new(5.8f, 2.35f, 2.3f), sheets, dice, sheets));
        foreach (var (x, z) in Corners) b.Stand(new(x * 1.12f, 0, z * 2.87f), new(0.2f, 2.4f, 0.2f), paint.Shade(0.7f));
        foreach (var side in Sides)
        {
            b.Box(new(side * 1.12f, 2.33f, 0), new(0.18f, 0.14f, 5.8f), paint.Shade(0.7f));
            b.Stand(new(side * 0.3f, 0.1f, -2.94f), new(0.06f, 2.1f, 0.06f), Steel);
            b.Box(new(side * 1.17f, 1.5f, 1), new(0.03f, 0.55f, 1.9f), Cream);
        }
    })
    { Variants = 1 }.Box(2.4f, 2.4f, 5.9f);

    static void BuildRack(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var (x, z) in Corners) b.Stand(new(x * 1.95f, 0, z * 0.55f), new(0.1f, 2.2f, 0.1f), Blue);
        foreach (var y in new[] { 0.1f, 1.15f })
        {
            b.Stand(new(0, y, 0), new(4, 0.1f, 1.2f), Orange);
            for (var x = -1.4f; x < 1.5f; x += 0.93f)
                b.Stand(new(x, y + 0.1f, 0), new(0.8f, dice.Between(0.6f, 0.92f), 0.95f),
                    dice.Any([Rgb(0xB98E58), Khaki, colors.Wood], 0.1f));
        }
    }

    static void BuildForklift(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(new(0, 0.25f, 0.1f), new(1.25f, 0.65f, 1.9f), Yellow);
        b.Pillow(new(0, 1.05f, 0.8f), new(1.25f, 0.6f, 0.6f), Yellow.Shade(0.85f));
        b.Stand(new(0, 0.9f, 0.25f), new(0.55f, 0.4f, 0.45f), Rubber);
        b.Stand(new(0, 2, 0), new(1.2f, 0.07f, 1.2f), Yellow);
        foreach (var (x, z) in Corners) b.Stand(new(x * 0.55f, 0.9f, z * 0.55f), new(0.07f, 1.1f, 0.07f), Iron);
        foreach (var side in Sides)
            b.Stand(new(side * 0.38f, 0.1f, -1), new(0.13f, 2.2f, 0.15f), Iron)
                .Stand(new(side * 0.38f, 0.25f, -1.7f), new(0.14f, 0.06f, 1.4f), Steel);
        Vehicles.Axles(b, 1.2f, 0.33f, Steel, -0.55f, 0.7f);
    }
}
