/*
 * Lays out a dam between a lake and an icy basin. BuildWall makes the section that plain bays and
 * spillways share, six units wide, and LayOut sets these side by side to form the whole wall. The
 * running spillway in the middle adds moving foam and mist, while its two neighbours get columns
 * of ice. LayOut first draws lake and basin, from large surfaces to small ones, then mirrors the
 * structures around x = 0 and finally places the loose things by hand.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.Siberia.Furniture;
using static Game.Content.Maps.Siberia.Paints;
using static Game.Content.Maps.Siberia.Props;
using static Game.Content.Maps.Siberia.Taiga;

namespace Game.Content.Maps.Siberia;

/// <summary>The dam above the lake. Two of its spillways have frozen; the middle one still runs.</summary>
static class Dam
{
    /// <summary>
    /// Crest is the height of the wall, and BayWidth both the width of a section and the distance
    /// at which LayOut places them. The positions 12 and 24 there are multiples of it and must
    /// follow a change.
    /// </summary>
    const float Crest = 4.2f, BayWidth = 6;

    static readonly Piece bay = new Piece(BuildBay).Box(BayWidth, Crest, 6, z: 3);
    static readonly Piece frozenSpillway = new Piece((b, c, d) => BuildSpillway(b, c, d, isFrozen: true)).Box(BayWidth, Crest, 6, z: 3);

    /// <summary>
    /// The foam slides 0.7 down and 0.7 forward three times a second and then jumps back. BuildFoam
    /// repeats its streaks at the same distance of 0.7, which hides the jump.
    /// </summary>
    static readonly Piece runningSpillway = new Piece((b, c, d) => BuildSpillway(b, c, d, isFrozen: false)).Box(BayWidth, Crest, 6, z: 3)
        .Moving(BuildFoam, seconds => (new Vector3(0, -0.7f, -0.7f) * (seconds * 3 % 1), Quaternion.Identity))
        .Alive(Ambience.Smoke(new(-1.2f, 0, -0.4f), 0.7f) + Ambience.Smoke(new(1.2f, 0, -0.4f), 0.7f));

    static readonly Piece floe = new(BuildFloe) { Variants = 4, Scales = (0.7f, 1.4f) };
    static readonly Piece baffle = new Piece(BuildBaffle).Box(1.5f, 1.7f, 1.7f);
    static readonly Piece driftwood = new Piece(BuildDriftwood).Box(3.4f, 0.7f, 1.2f);
    static readonly Piece dinghy = new Piece(BuildDinghy).Box(1.4f, 0.7f, 3.2f);
    static readonly Piece penstock = new Piece(BuildPenstock).Box(1.8f, 1.9f, 5);

    static readonly Piece valveHouse = new Building(9, 6.5f, new(0xC9C3B2, Pattern.Panels), RoofFelt)
    {
        Shape = RoofShape.Flat, Trim = Blue, Snow = Snow, Floor = Screed, Doors = [new(Side.South), new(Side.West), new(Side.East)],
    }.ToPiece().With(ControlDesk, -2, 2.4f).With(Lockers, 2.5f, 2.7f);

    public static void LayOut(Site site)
    {
        // The near shore at z = 8 to 8.5 runs beneath the wall, which reaches from z = 3 to 9, so
        // no gap shows between water and concrete.
        site.Water(Region.Curve((-26, 8.5f), (-30, 16), (-28, 25), (-37, 36), (-34, 50), (-40, 86), (28, 86), (24, 50), (29, 36), (22, 26),
            (29, 16), (26, 8.5f), (12, 8), (-12, 8)));
        site.Dot(floe, (-21, 14), (-14, 20), (-24, 33), (-8, 13), (4, 28), (17, 15), (12, 38), (-12, 40), (20, 42), (9, 17), (-27, 43));
        site.Pave(Region.Box(0, -3, 50, 13), Slabs);
        // Ice, a bluer patch and the course of the stream lie on top of each other and on the
        // slabs, so each has to come after the surface that it covers.
        site.Pave(Region.Polygon((-9, 3.5f), (9, 3.5f), (9, -4), (5.5f, -10), (-5.5f, -10), (-9, -4)), new(Frozen.ClearIce));
        site.Pave(Region.Blot(0, -1.6f, 6.4f, 4.4f), new(0x5C9BC6));
        site.Road(new(Color.Rgb(0x3F7DB0)) { Raggedness = 0.5f }, 2.8f, (0, 1), (0.6f, -3), (-0.6f, -6), (0, -9));
        site.Drifts((-10.6f, -5.6f, 4.4f, 3), (10.6f, -6, 4.4f, 2.8f), (-8.2f, 1.8f, 2.2f, 1.4f), (8.4f, 1.6f, 2, 1.6f));
        site.Water(Region.Curve((-3.4f, 3.4f), (3.4f, 3.4f), (3.8f, 1.4f), (2, 0.5f), (0, 0.8f), (-2.4f, 0.3f), (-3.9f, 1.5f)));
        site.Put(runningSpillway, 0, 3);
        foreach (var side in Sides)
        {
            site.Put(frozenSpillway, side * BayWidth, 3);
            // The frozen spillway ends at 6 + 3 = 9, where the first bay around 12 begins. Three
            // bays at a distance of 6 then carry the wall on to 27 on both sides.
            site.Row(bay, 3, (side * 12, 3), (side * 24, 3));
            site.Row(penstock, 2, (side * 12, 1), (side * 17.5f, 1));
            site.Put(baffle, side * 6.6f, -1);
            site.Put(valveHouse, side * 17, -8.5f);
            site.Put(Peak, side * 31, 8);
            site.Put(StreetLamp, side * 9.8f, -2.2f);
        }
        site.Put(CableReel, 23, -1.5f, 30);
        site.Put(DrumStack, -22.5f, -1.5f, 10);
        site.Dot(Frozen.Hole, (2.6f, -2.2f), (-1.2f, -6));
        site.Put(Sledge, 3.4f, -5.2f, 65);
        site.Put(dinghy, -3.6f, -2.8f, 305);
        site.Put(driftwood, 5.4f, 1.3f, 15);
        site.Put(Sign("THIN ICE", Cream, Red), 7.4f, -5.5f);
        site.Put(Brazier, -5.4f, -5.8f);
        site.Dot(Juniper, (-9, -5.4f));
        // The floes of the lake are reused here at a small scale as drifting ice in the open pool
        // below the running spillway.
        site.Put(floe, -2.2f, 1.5f, 20, scale: 0.3f);
        site.Put(floe, 1.9f, 1.4f, 140, scale: 0.24f);
        site.Dot(Stone, (-5.8f, 1.6f), (10.6f, -4.6f));
        // Well within the basin, because a crack reaches far from its middle and must not run over the concrete.
        site.Strew(Region.Polygon((-6.5f, 1), (6.5f, 1), (6.5f, -3.5f), (3.5f, -8), (-3.5f, -8), (-6.5f, -3.5f)), 2.6f,
            [Frozen.Crack, Frozen.Shards], onPaving: true);
    }

    static void BuildWall(MeshBuilder b, Color face, Random dice)
    {
        const float half = BayWidth / 2;
        // The outline is given as z and height and is drawn out over the width of the bay: a slope
        // up to 3.6, a short upright edge, then a flat crest from z = 3.5 to 6.
        b.Profile([new(0.1f, 0), new(3.5f, Crest - 0.6f), new(3.5f, Crest), new(6, Crest), new(6, 0)], BayWidth, Concrete);
        // The facing lies slightly before the concrete slope, 0.1 at the foot and 0.05 at the top,
        // so that the concrete does not show through.
        b.Clad([new(-half, 0, 0), new(-half, Crest - 0.6f, 3.45f), new(half, Crest - 0.6f, 3.45f), new(half, 0, 0)],
            new(face, Pattern.Panels), dice);
        b.Mat(new(0, Crest, 4.8f), BayWidth, 1.6f, Tarmac.Color)
            .Beam(new(-half, Crest + 0.6f, 3.6f), new(half, Crest + 0.6f, 3.6f), 0.09f, Yellow);
        // The ribs are 0.44 wide and centred 0.22 inside the edge, so they end flush with the bay.
        // Where two bays meet, their ribs join into one pier of 0.88.
        b.Paired(_ => b.Within(new(half - 0.22f, 0, 0), 0, _ => b
            .Profile([new(-0.3f, 0), new(-0.3f, 0.9f), new(3, Crest + 0.3f), new(3.8f, Crest + 0.3f), new(3.8f, 0)], 0.44f, Concrete,
                Cream.Shade(0.85f))));
    }

    static void BuildBay(MeshBuilder b, Palette colors, Random dice)
    {
        BuildWall(b, Concrete.Shade(0.85f), dice);
        b.Icicles(new(-2.6f, Crest, 3.35f), new(2.6f, Crest, 3.35f), dice)
            .Mound(new(dice.Between(-1, 1), 0, 0.2f), new(3.4f, 0.5f, 1.6f), Snow, dice);
    }

    static void BuildSpillway(MeshBuilder b, Palette colors, Random dice, bool isFrozen)
    {
        BuildWall(b, isFrozen ? DeepIce : colors.Water, dice);
        b.CladBox(new(0, Crest - 1.1f, 3), new(5.1f, 1.3f, 0.4f), new(Red, Pattern.Boards), dice);
        // Nine columns from -2.2 to 2.2. The limit of 2.4 leaves room for rounding errors in the
        // repeated addition, which could otherwise drop or add one.
        for (var x = -2.2f; x < 2.4f; x += 0.55f)
        {
            var foot = new Vector3(x, 0.1f, dice.Between(-0.5f, 0.1f));
            // The ice starts right under the red gate, whose lower edge is at Crest - 1.1, and
            // thickens towards its foot. The foot is shared with the blob below, so the ice column
            // and its splash meet.
            if (isFrozen) b.Rod(new(x, Crest - 1.15f, 2.8f), foot, 0.2f, dice.Any([Ice, Snow, Ice]), 5, dice.Between(0.25f, 0.42f));
            b.Blob(foot, new(dice.Between(0.35f, 0.6f)), isFrozen ? Ice : Color.White, dice.Next(), 0.2f, 3, 5, 0.05f);
        }
    }

    /// <summary>Streaks that repeat down the slope at the distance by which they move.</summary>
    static void BuildFoam(MeshBuilder b)
    {
        for (var column = -4; column <= 4; column++)
            for (var along = 0.6f + column * column * 0.37f % 0.7f; along < 3; along += 0.7f)
                b.Rod(new(column * 0.55f, along + 0.1f, along), new(column * 0.55f, along + 0.45f, along + 0.34f), 0.12f, Color.White, 3,
                    0.03f);
    }

    static void BuildFloe(MeshBuilder b, Palette colors, Random dice) =>
        b.Slab(Region.Blot(0, 0, dice.Between(2, 3), 1.8f).Outline, 0, 0.3f, Snow, Ice)
            .Mound(new(0.5f, 0.3f, 0), new(1.8f, 0.6f, 1.4f), Snow, dice);

    static void BuildDriftwood(MeshBuilder b, Palette colors, Random dice)
    {
        // For i = -1 the bitwise test also gives 1, where a remainder would give -1. Both outer
        // logs therefore lie at 0.4, on top of the middle one at 0.2.
        for (var i = -1; i <= 1; i++)
            b.Within(new(0, 0.2f + (i & 1) * 0.2f, i * 0.35f), i * 14, _ =>
                b.Rod(new(-1.7f, 0, 0), new(1.7f, 0, 0), 0.26f, dice.Vary(OldTimber, 0.2f)), roll: i * 7);
    }

    static void BuildDinghy(MeshBuilder b, Palette colors, Random dice) => b.Mound(default, new(2.6f, 0.2f, 4.4f), Snow, dice)
        .Within(default, 0, _ =>
        {
            Vector2[] hull = [new(-0.6f, 1.6f), new(0.6f, 1.6f), new(0.78f, -0.3f), new(0, -1.9f), new(-0.78f, -0.3f)];
            // The hull ends at -0.2 + 0.75 = 0.55. The inner floor at 0.56 and the benches at 0.57
            // lie just above it and leave a rim, because the floor's outline is shrunk to 0.84.
            b.Slab(hull, -0.2f, 0.75f, Cream, Orange).Flat([.. hull.Select(point => point * 0.84f)], 0.56f, Orange.Shade(0.6f));
            foreach (var z in new[] { -0.4f, 0.8f }) b.Mat(new(0, 0.57f, z), 1.3f, 0.35f, Timber);
            b.Beam(new(0.2f, 0.7f, 0.2f), new(1.9f, 0, 0.9f), 0.1f, Sawn).Hoop(new(0, 0.65f, 1.2f), 0.28f, 0.14f, 6, Red);
        }, roll: 8);

    static void BuildBaffle(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(1.6f, 1.7f, 1.9f), Concrete, 0.7f)
        .Stand(new(0, 1.1f, 0), new(1.33f, 0.3f, 1.57f), Yellow, 0.94f)
        .Mound(default, new(2.4f, 0.35f, 2.7f), Ice, dice)
        .SnowCap(new(0, 1.7f, 0), 1.1f, 1.3f, dice);

    static void BuildPenstock(MeshBuilder b, Palette colors, Random dice)
    {
        // The two pipes overlap between z = 2.2 and 2.6 to fill the bend. In LayOut the rising one
        // ends at z = 1 + 5.4 = 6.4 and a height of 3, behind the sloping face of the bay, so its
        // open end is hidden in the wall.
        b.Rod(new(0, 0.9f, -2), new(0, 0.9f, 2.6f), 0.85f, Teal, 10).Rod(new(0, 0.8f, 2.2f), new(0, 3, 5.4f), 0.85f, Teal, 10);
        for (var z = -1; z <= 2; z++) b.Rod(new(0, 0.9f, z), new(0, 0.9f, z + 0.16f), 0.94f, Teal.Shade(0.7f), 10);
        b.Stand(new(0, 0, -2), new(2, 1.9f, 1), Concrete, cap: Snow).Rod(new(0, 1.7f, -0.4f), new(0, 2.2f, -0.4f), 0.08f, Iron);
        b.Hoop(new(0, 2.2f, -0.4f), 0.5f, 0.1f, 8, Red).Beam(new(-0.5f, 2.2f, -0.4f), new(0.5f, 2.2f, -0.4f), 0.08f, Red);
    }
}
