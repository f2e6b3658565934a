using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.Pieces;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>A stone church on a green, with one long room between two rows of pews.</summary>
static class Church
{
    static readonly Piece pew = new Piece((b, c, _) => b.Within(default, 180, _ => b.Bench(c))).Box(1.9f, 0.9f, 0.6f);
    static readonly Piece altar = new Piece(BuildAltar).Box(2.2f, 0.9f, 1);
    static readonly Piece belfry = new Piece(BuildBelfry) { Variants = 1 }.Box(3.6f, 6, 3.6f);
    static readonly Piece waysideCross = new Piece(BuildWaysideCross).Round(1.2f, 2.6f);

    static readonly Piece nave = Enumerable.Range(0, 8).Aggregate(
        new Building(8.5f, 13, new(0xC9C0AA, Pattern.Stones), Slates)
        {
            Height = 3.3f, Rise = 3.2f, IsGableFront = true, Floor = Flagstones, DoorLeaves = Bark, Trim = Rgb(0xB2A998),
            Doors = [new(Side.South), new(Side.East, 4)], Details = BuildButtresses, RoofDetails = BuildGable,
            Windows = new(Width: 0.75f, Height: 1.3f, Sill: 0.9f, Spacing: 2.4f) { Glass = Rgb(0x5A5FC0), Panes = 1, IsPointed = true },
        }.ToPiece("Church").With(altar, 0, 5.2f),
        (church, i) => church.With(pew, i % 2 * 5 - 2.5f, i / 2 * 1.9f - 4.4f));

    public static void LayOut(Site green)
    {
        green.Pave(Region.Oval(0, -1.5f, 6.5f, 4.2f), Gravel);
        green.Pave(Region.Box(0, -4, 2.6f, 13), Flagstones);
        green.Put(nave, 0, 8.5f);
        green.Put(belfry, -6.2f, 4);
        green.Put(waysideCross, 7, -0.5f, 15);
        green.Put(Bench, -5.2f, -2.4f, -60);
        green.Dot(Wildlife.Cypress, (6.4f, 4.5f), (10, 6), (-10.2f, 1.5f), (-6.5f, 10), (-6.5f, 14));
        green.Dot(Bush, (10.5f, -3.5f), (-11.5f, 8));
        green.Dot(Wildlife.Shrub, (-2.9f, 0.9f), (2.9f, 0.9f));
        foreach (var side in Sides)
        {
            green.Fence(Fences.FieldStones, (side * 1.9f, -7.5f), (side * 10, -7.5f), (side * 14, -3), (side * 14, 3));
            green.Fence(Fences.FieldStones, (side * 14, 7), (side * 14, 17), (side * 5, 19));
            green.Put(Lamp, side * 2.3f, -6.4f);
        }
        green.Strew(Region.Box(0, 2, 26, 18), 2.2f, [Flowers, Flowers, Wildlife.Lupins]);
    }

    public static void Cross(MeshBuilder b, Vector3 foot, float height, Color color) => b
        .Stand(foot, new(height * 0.15f, height, height * 0.13f), color)
        .Box(foot + new Vector3(0, height * 0.7f, 0), new(height * 0.6f, height * 0.15f, height * 0.14f), color);

    static void BuildButtresses(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var (x, z) in Corners) b.Stand(new(x * 4.3f, 0, z * 6.55f), new(0.9f, 2.2f, 0.9f), colors.Stone, 0.7f);
        b.Glowing(RoomLight, _ => b.Mat(new(0, 0.004f, -1), 1.6f, 10.5f, Red));
    }

    static void BuildGable(MeshBuilder b, Palette colors, Random dice)
    {
        Color[] panes = [Red, Blue, Yellow, Teal];
        var rose = new Vector3(0, 4.15f, -6.7f);
        Vector3 Rim(int i) => rose + new Vector3(GroundPose.Heading(i * 30) * 0.85f, -0.13f);
        b.Rod(rose, rose - new Vector3(0, 0, 0.12f), 1.05f, Cream, 12);
        b.Glowing(0.5f, _ =>
        {
            for (var i = 0; i < 12; i++) b.Triangle(rose with { Z = Rim(i).Z }, Rim(i), Rim(i + 1), panes[i % panes.Length]);
        });
        b.Within(new(0, 2.3f, -6.9f), 90, _ => b.Roof(default, new(0.9f, 0.75f, 3.2f), Slates.Color, gable: Cream));
        Cross(b, new(0, 6.6f, -6.7f), 1.4f, Brass);
    }

    static void BuildBelfry(MeshBuilder b, Palette colors, Random dice)
    {
        b.CladBox(default, new(3.5f, 3.2f, 3.5f), Masonry, dice);
        b.Stand(new(0, 3.2f, 0), new(3.8f, 0.2f, 3.8f), colors.Stone);
        b.Stand(new(0, 1.1f, -1.75f), new(0.5f, 1.3f, 0.1f), DarkGlass);
        foreach (var (x, z) in Corners) b.CladBox(new(x * 1.35f, 3.4f, z * 1.35f), new(0.7f, 2.5f, 0.7f), Masonry, dice);
        var bell = new Vector3(0, 3.7f, -0.7f);
        b.Cone(bell, 0.8f, 0.52f, 0.3f, 10, Brass);
        b.Cone(bell + new Vector3(0, 0.3f, 0), 0.52f, 0.34f, 0.9f, 10, Brass);
        b.Stand(new(0, 5.9f, 0), new(3.8f, 0.3f, 3.8f), colors.Stone);
        b.Stand(new(0, 6.2f, 0), new(3.7f, 3.6f, 3.7f), Rgb(0x4F9484), 0.03f);
        Cross(b, new(0, 9.6f, 0), 1.2f, Brass);
    }

    static void BuildAltar(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(2.2f, 0.88f, 1), colors.Stone, cap: Cream);
        Cross(b, new(0, 0.88f, 0.25f), 0.9f, Brass);
        foreach (var side in Sides) Graveyard.Candle(b, new(side * 0.75f, 0.88f, 0));
    }

    static void BuildWaysideCross(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(1.4f, 0.3f, 1.4f), colors.Stone).Stand(new(0, 0.3f, 0), new(0.9f, 0.5f, 0.9f), colors.Stone.Shade(1.08f),
            0.8f);
        Cross(b, new(0, 0.8f, 0), 2.1f, colors.Stone.Shade(1.1f));
    }
}
