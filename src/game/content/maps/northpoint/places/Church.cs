/*
 * Builds a church with its furniture, a separate bell tower and the green around them. The nave is
 * a Building turned into a Piece, to which the altar and the pews are added; its detail builders
 * supply the buttresses, the carpet and the gable with the rose window. LayOut places it all on
 * the site, mirroring the walls, lamps and flower beds around the middle axis. Cross and the list
 * of panes are shared by several builders, and the candles are drawn by Graveyard.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.Pieces;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>A stone church on a green, with one long room between two rows of pews. Those who sought refuge camped outside.</summary>
static class Church
{
    /// <summary>
    /// The rose window and the mosaic walk through this list with the same index, so a change here
    /// recolours both alike.
    /// </summary>
    static readonly Color[] panes = [Red, Blue, Yellow, Teal];

    static readonly Piece pew = new Piece((b, c, _) => b.Within(default, 180, _ => b.Bench(c))).Box(1.9f, 0.9f, 0.6f);
    static readonly Piece altar = new Piece(BuildAltar).Box(2.2f, 0.9f, 1);
    /// <summary>
    /// The bell moves around its own origin, which is the point it hangs from, 4.9 up between the
    /// pillars. The sine swings it by up to 14 to either side, and one full swing takes pi seconds,
    /// about 3.14.
    /// </summary>
    static readonly Piece belfry = new Piece(BuildBelfry) { Variants = 1 }.Box(3.6f, 6, 3.6f)
        .Moving(BuildBell, seconds => (new(0, 4.9f, -0.7f), Directions.Euler(0, 0, MathF.Sin(seconds * 2) * 14)));

    static readonly Piece mosaic = new Piece(BuildMosaic) { Variants = 1 }.Pictured();
    static readonly Piece roseBed = new Piece(BuildRoseBed).Box(3.2f, 0.6f, 1.5f);
    static readonly Piece bedrolls = new(BuildBedrolls) { Variants = 1 };
    static readonly Piece candles = new(BuildCandles);
    static readonly Piece waysideCross = new Piece(BuildWaysideCross).Round(1.2f, 2.6f);

    /// <summary>
    /// Starts from the building with its altar and adds eight pews. The remainder picks the row at
    /// x = -2.5 or 2.5 and the whole division the place in it: i = 5 stands at x = 2.5, z = 2 * 1.9
    /// - 4.4 = -0.6. With pews 1.9 wide an aisle of 3.1 stays free. Static fields are set from top
    /// to bottom, so pew and altar have to be declared above this.
    /// </summary>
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
        green.Pave(Region.Oval(0, -1.5f, 6.5f, 4.6f), Cobbles);
        green.Pave(Region.Box(0, -4, 2.6f, 13), Flagstones);
        green.Put(nave, 0, 8.5f);
        green.Put(belfry, -6.2f, 4);
        green.Put(waysideCross, 7, -0.5f, 15);
        green.Put(mosaic, 0, -2.6f);
        green.Dot(candles, (5.6f, -1.2f), (7.4f, -2));
        green.Put(Bench, 4.6f, -3.6f, 60);
        green.Pave(Region.Blot(-8.4f, -2.2f, 3.4f, 2.5f), Soil);
        green.Put(bedrolls, -8.9f, -1.2f, -12);
        green.Put(Yard.Campfire, -7.8f, -3.6f);
        green.Put(Finds.Suitcases, -4.8f, -0.6f, 25);
        green.Dot(Wildlife.Cypress, (6.4f, 4.5f), (10, 6), (-10.2f, 1.5f), (-6.5f, 10), (-6.5f, 14));
        green.Dot(Bush, (10.5f, -3.5f), (-11.5f, 8));
        green.Dot(Wildlife.Shrub, (-2.9f, 0.9f), (2.9f, 0.9f));
        // Each side gets the same wall, mirrored in x. The walls leave openings: 3.8 wide in front
        // at z = -7.5, between z = 3 and 7 on both sides, and 10 wide at the back.
        foreach (var side in Sides)
        {
            green.Fence(Fences.FieldStones, (side * 1.9f, -7.5f), (side * 10, -7.5f), (side * 14, -3), (side * 14, 3));
            green.Fence(Fences.FieldStones, (side * 14, 7), (side * 14, 17), (side * 5, 19));
            green.Put(Lamp, side * 2.3f, -6.4f);
            green.Put(roseBed, side * 5.6f, -6.3f);
        }
        green.Strew(Region.Box(0, 2, 26, 18), 2.2f, [Flowers, Flowers, Wildlife.Lupins]);
    }

    /// <summary>
    /// All sizes are parts of the height: at 2.1 the bar is 1.26 wide and sits 1.47 above the foot.
    /// The bar is slightly deeper than the post, so their faces do not lie in one plane. The foot
    /// is where it stands, so callers pass the top of their base.
    /// </summary>
    public static void Cross(MeshBuilder b, Vector3 foot, float height, Color color) => b
        .Stand(foot, new(height * 0.15f, height, height * 0.13f), color)
        .Box(foot + new Vector3(0, height * 0.7f, 0), new(height * 0.6f, height * 0.15f, height * 0.14f), color);

    static void BuildButtresses(MeshBuilder b, Palette colors, Random dice)
    {
        // The centres lie 0.05 outside half the building's 8.5 by 13, so the buttresses wrap
        // around its corners. Change them with the size of the nave.
        foreach (var (x, z) in Corners) b.Stand(new(x * 4.3f, 0, z * 6.55f), new(0.9f, 2.2f, 0.9f), colors.Stone, 0.7f);
        b.Glowing(RoomLight, _ => b.Mat(new(0, 0.004f, -1), 1.6f, 10.5f, Red));
    }

    static void BuildGable(MeshBuilder b, Palette colors, Random dice)
    {
        var rose = new Vector3(0, 4.15f, -6.7f);
        // Puts the heading into x and y, so the wheel stands upright in the gable. The 0.13 brings
        // the glass 0.01 in front of the cream disc, which ends at 0.12.
        Vector3 Rim(int i) => rose + new Vector3(GroundPose.Heading(i * 30) * 0.85f, -0.13f);
        b.Rod(rose, rose - new Vector3(0, 0, 0.12f), 1.05f, Cream, 12);
        b.Glowing(0.5f, _ =>
        {
            // Twelve wedges of 30 degrees close the circle, as Rim(12) is at 360 degrees and meets
            // Rim(0). The middle takes its z from the rim to keep a wedge flat.
            for (var i = 0; i < 12; i++) b.Triangle(rose with { Z = Rim(i).Z }, Rim(i), Rim(i + 1), panes[i % panes.Length]);
        });
        b.Within(new(0, 2.3f, -6.9f), 90, _ => b.Roof(default, new(0.9f, 0.75f, 3.2f), Slates.Color, gable: Cream));
        Cross(b, new(0, 6.6f, -6.7f), 1.4f, Brass);
    }

    static void BuildBelfry(MeshBuilder b, Palette colors, Random dice)
    {
        b.CladBox(default, new(3.5f, 3.2f, 3.5f), Masonry, dice);
        // The tower is stacked by hand: walls to 3.2, slab to 3.4, pillars to 5.9, slab to 6.2,
        // spire to 9.8. A new height in one part has to be carried on to those above it and to the
        // bell. The cross starts at 9.6, so its foot sinks into the tip of the spire.
        b.Stand(new(0, 3.2f, 0), new(3.8f, 0.2f, 3.8f), colors.Stone);
        b.Stand(new(0, 1.1f, -1.75f), new(0.5f, 1.3f, 0.1f), DarkGlass);
        foreach (var (x, z) in Corners) b.CladBox(new(x * 1.35f, 3.4f, z * 1.35f), new(0.7f, 2.5f, 0.7f), Masonry, dice);
        b.Stand(new(0, 5.9f, 0), new(3.8f, 0.3f, 3.8f), colors.Stone);
        b.Stand(new(0, 6.2f, 0), new(3.7f, 3.6f, 3.7f), Rgb(0x4F9484), 0.03f);
        Cross(b, new(0, 9.6f, 0), 1.2f, Brass);
    }

    /// <summary>Hangs from the origin.</summary>
    static void BuildBell(MeshBuilder b) =>
        b.Cone(new(0, -1.2f, 0), 0.8f, 0.52f, 0.3f, 10, Brass).Cone(new(0, -0.9f, 0), 0.52f, 0.34f, 0.9f, 10, Brass);

    /// <summary>Repeats the rose window in duller stone.</summary>
    static void BuildMosaic(MeshBuilder b, Palette colors, Random dice)
    {
        // The layers lie 0.002 apart, from the slate rim up to the brass middle, so that the later
        // ones cover the earlier ones without flicker.
        b.Disc(new(0, FloorHeight, 0), 2.7f, 24, Slates.Color).Disc(new(0, FloorHeight + 0.002f, 0), 2.45f, 24, Cream.Shade(0.66f));
        for (var i = 0; i < 12; i++)
        {
            // The angle is an offset from the stone's own direction. A stone is a kite that
            // spreads 13 degrees to both sides, and the next one is 30 degrees on, which leaves a
            // joint of 4 degrees.
            Vector2 At(int degrees, float radius) => GroundPose.Heading(i * 30 + degrees) * radius;
            var stone = Lerp(panes[i % panes.Length], Cobbles.Color, 0.35f).Shade(0.85f);
            b.Flat([At(0, 0.5f), At(-13, 1.75f), At(0, 2.35f), At(13, 1.75f)], FloorHeight + 0.004f, stone);
        }
        b.Disc(new(0, FloorHeight + 0.006f, 0), 0.55f, 12, Brass.Shade(0.85f));
    }

    static void BuildRoseBed(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(3.2f, 0.2f, 1.5f), colors.Stone).Mat(new(0, 0.2f, 0), 2.9f, 1.2f, Mud.Color);
        // The x is the place of the bush, and x + 1 gives the shapes the seeds 0, 1 and 2. It also
        // turns the ring of five blooms by 20 degrees and picks cream for the middle bush.
        for (var x = -1; x <= 1; x++)
        {
            b.Blob(new(x, 0.3f, 0), new(0.55f, 0.35f, 0.5f), dice.Vary(Ivy, 0.1f), x + 1, 0.1f, 3, 6);
            for (var i = 0; i < 5; i++)
                b.Disc(new Vector3(x, 0.64f, 0) + Directions.OnGround(i * 72 + x * 20) * 0.3f, 0.14f, 5, x == 0 ? Cream : Red);
        }
    }

    static void BuildBedrolls(MeshBuilder b, Palette colors, Random dice)
    {
        // Each bed is drawn in its own frame, so the random turn of up to 10 degrees takes the
        // mattress, blanket and pillow along. The blanket is 0.05 wider than the mattress and so
        // covers its edges.
        foreach (var (x, blanket) in new[] { (-1.4f, Red), (0, Blue), (1.4f, Orange) })
            b.Within(new(x, 0, 0), dice.Between(-10, 10), _ => b
                .Stand(default, new(0.95f, 0.1f, 2), Khaki)
                .Stand(new(0, 0, -0.3f), new(1, 0.2f, 1.45f), blanket, 0.9f)
                .Mat(new(0, 0.2f, 0.2f), 0.9f, 0.25f, Cream)
                .Loaf(new(0, 0.1f, 0.72f), new(0.65f, 0.16f, 0.4f), Cream, 0.08f));
    }

    static void BuildCandles(MeshBuilder b, Palette colors, Random dice)
    {
        // Each candle has its own quarter of the circle and stands at least 0.2 from the middle,
        // so two can never roll the same spot.
        for (var i = 0; i < 4; i++) Graveyard.Candle(b, Directions.OnGround(i * 90) * dice.Between(0.2f, 0.55f));
    }

    static void BuildAltar(MeshBuilder b, Palette colors, Random dice)
    {
        // The cross and the candles stand at 0.88, the height of this block; change the three
        // together.
        b.Stand(default, new(2.2f, 0.88f, 1), colors.Stone, cap: Cream);
        Cross(b, new(0, 0.88f, 0.25f), 0.9f, Brass);
        foreach (var side in Sides) Graveyard.Candle(b, new(side * 0.75f, 0.88f, 0));
    }

    static void BuildWaysideCross(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(1.4f, 0.3f, 1.4f), colors.Stone).Stand(new(0, 0.3f, 0), new(0.9f, 0.5f, 0.9f), colors.Stone.Shade(1.08f),
            0.8f);
        // The foot at 0.8 is the top of the two steps, 0.3 + 0.5.
        Cross(b, new(0, 0.8f, 0), 2.1f, colors.Stone.Shade(1.1f));
    }
}
