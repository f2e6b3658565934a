/*
 * Furnishes three woodland places, each laid out by its own public method on the site it is given.
 * The fields hold the pieces, built by the private Build methods, and a few of them are public so
 * that other places can use them. A layout colours and paves the ground first, then puts its main
 * pieces by hand, and fills in loose growth and litter last. Layout coordinates are both
 * horizontal, while the Build methods use y for height and draw their random shades, sizes and
 * angles from the dice passed in.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static Game.Content.Maps.Pieces;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>
/// The three places under trees: the hunters' camp, the forester's hut and the old woodlands. All are poor, with many bushes.
/// </summary>
static class Forest
{
    public static readonly Piece HighSeat = new Piece(BuildHighSeat).Box(1.7f, 2, 1.7f);
    public static readonly Piece MossyLog = new Piece(BuildMossyLog) { Variants = 3 }.Box(0.9f, 0.85f, 4);
    public static readonly Piece Beehive = new Piece(BuildBeehive) { Variants = 4 }.Box(0.8f, 0.9f, 0.8f);

    static readonly Piece hideFrame = new Piece(BuildHideFrame) { Variants = 3 }.Box(2, 2, 0.3f);
    static readonly Piece target = new Piece(BuildTarget).Box(1.4f, 1.7f, 0.5f);
    /// <summary>
    /// No footprint is given, as the spit shares its spot with the campfire in LayOutHuntingCamp.
    /// </summary>
    static readonly Piece spit = new(BuildSpit);
    static readonly Piece bearskin = new((b, _, _) => Hide(b, Bark.Shade(0.7f)));
    static readonly Piece trophyPole = new Piece(BuildTrophyPole).Round(0.4f, 2.2f);
    static readonly Piece feeder = new Piece(BuildFeeder).Box(2.2f, 1.9f, 1.2f);
    /// <summary>
    /// The crown of 3.6 follows from BuildAncientOak: a bough reaches 2 outwards and its leaves
    /// have a radius of 1.6. Change them together.
    /// </summary>
    static readonly Piece ancientOak = new Piece(BuildAncientOak) { Variants = 3, Crown = 3.6f }.Round(2, 3);
    static readonly Piece standingStone = new Piece(BuildStandingStone) { Variants = 4 }.Round(1, 1.9f);

    /// <summary>
    /// The front wall stands at z -3, half of the depth of 6, so the antlers at -3.3 hang just
    /// before it. The chimney and the smoke repeat the point (2, 5.2, 1) and must move together.
    /// </summary>
    static readonly Piece hut = new Building(8, 6, new(Bark.Shade(1.15f)), new(0x5E7F3F, Pattern.Shingles with { Variation = 0.14f }))
    {
        HasLogWalls = true, IsGableFront = true, Height = 2.6f, Rise = 2.3f, Trim = CutWood,
        Windows = new(Width: 0.9f, Height: 0.8f) { Shutters = Green, HasFlowers = true },
        RoofDetails = (b, _, dice) =>
        {
            Chimney(b, dice, new(2, 5.2f, 1));
            Antlers(b, new(0, 3, -3.3f), 1.1f);
        },
    }.AsHome("ForestersHut").Alive(Ambience.Smoke(new(2, 5.2f, 1)));

    public static void LayOutHuntingCamp(Site camp)
    {
        camp.Pave(Region.Blot(0, 0, 8, 5.5f), Mud);
        // The fire and the spit share one position, which puts the roast over the flames; move
        // them as a pair.
        camp.Put(Campfire, 0, -1);
        camp.Put(spit, 0, -1);
        camp.Put(Tent(Khaki, 3.6f, 4), -3.4f, 6, -14);
        camp.Put(Tent(Olive), -9, 0.6f, -65);
        camp.Put(bearskin, -2.8f, 1.8f, -14);
        camp.Put(hideFrame, 1.8f, 5, 5);
        camp.Put(hideFrame, 4.6f, 4.2f, 22);
        camp.Put(HighSeat, 9, 4.4f, 20);
        camp.Put(target, 8.4f, -2.6f, 35);
        camp.Dot(trophyPole, (-6.4f, 3.4f));
        camp.Put(trophyPole, 4, -5);
        camp.Put(Log, 2.8f, -0.6f, -10);
        camp.Put(Log, -1.6f, -3.6f, 115);
        camp.Put(Vehicles.Pickup, -7.6f, -6.2f, 115);
        camp.Put(CrateStack, 3, 10, 15);
        camp.Dot(Bush, (12, -0.5f), (-9, 7), (8, -8), (-13, -4), (-2, 12));
        camp.KeepClear(Region.Oval(0, -1, 10, 9));
        camp.Strew(Region.Blot(0, 0, 10, 7), 2, [FallenLeaves, Chips, Pebbles], onPaving: true);
    }

    public static void LayOutForester(Site glade)
    {
        glade.Tint(Region.Blot(0, 0, 12, 10), Rgb(0x7FAA48));
        glade.Pave(Region.Blot(-1, 0, 5, 3), Soil);
        glade.Put(hut, -1.5f, 6);
        glade.Put(Firewood, -7, 3.4f, 80);
        glade.Put(Firewood, -7.2f, 5.8f, 85);
        glade.Row(Beehive, 4, (4.8f, 4), (10, 2.4f), 12);
        glade.Put(feeder, 7.6f, -2.6f, 25);
        glade.Put(Wildlife.Deer, 4.8f, -3.4f, 250);
        glade.Put(Bench, 1.9f, 1.9f);
        glade.Put(Stump, -4.6f, -0.6f);
        // The bed is centred on (-7, -4.4), and so are the saplings: five columns from -9.2 to
        // -4.8 and three rows from -5.5 to -3.3. Shift the bed and the start of the grid by the
        // same amount.
        glade.Pave(Region.Box(-7, -4.4f, 6, 3.6f), new(Mud.Color, Pattern.Furrows));
        for (var row = 0; row < 3; row++)
            for (var i = 0; i < 5; i++) glade.Dot(Wildlife.Sapling, (-9.2f + i * 1.1f, -5.5f + row * 1.1f));
        // Rails run along two sides of the bed only, so it stays open towards the hut.
        glade.Fence(Fences.Rails, (-10.6f, -2), (-10.6f, -6.8f), (-3.4f, -6.8f));
        glade.Put(Signpost, 1.6f, -5.6f);
        glade.Dot(Bush, (12, 6), (-12, 1));
        glade.KeepClear(Region.Oval(0, -1, 11, 9));
        glade.Strew(Region.Oval(5, 1, 8, 6), 1.4f, [Flowers, Wildlife.Lupins]);
    }

    public static void LayOutWoodlands(Site wood)
    {
        wood.Tint(Region.Blot(0, 0, 22, 20), Rgb(0x41693A));
        wood.Pave(Region.Blot(-0.5f, 1, 4.4f, 3.8f), new(0x80744A));
        wood.Dot(ancientOak, (-6.5f, 5), (8, 7), (-14, -8), (14, -12), (-2, 17), (-17, 9));
        // Each pass takes a site at the middle of the paved patch, turned by a further 72 degrees,
        // and puts a stone 3.1 ahead of it. The turns 36, 108, 180, 252 and 324 close a ring,
        // which fits on the patch of 4.4 by 3.8.
        for (var i = 0; i < 5; i++) wood.At(-0.5f, 1, i * 72 + 36).Put(standingStone, 0, 3.1f);
        wood.Put(MossyLog, -6.4f, -3.4f, 60);
        wood.Put(Wildlife.Deer, 6.6f, -0.6f, 70);
        // The same deer at 0.58 of its size makes a fawn beside the grown one.
        wood.Put(Wildlife.Deer, 5.4f, -3.8f, 120, scale: 0.58f);
        wood.Dot(Bush, (-10.5f, -0.5f), (11.5f, -4.5f), (1.5f, 8), (-3, -8));
        // Reserved before Scatter is called, because the scatter region of 22 by 20 covers this
        // oval too and contains trees and boulders.
        wood.KeepClear(Region.Oval(0, -1, 9, 7.5f));
        wood.Scatter(Region.Blot(0, 0, 22, 20), 3.8f, [Bush, Bush, Oak, Oak, Birch, MossyLog, Boulder]);
        wood.Strew(Region.Blot(0, 0, 14, 12), 3, [Wildlife.Fern, Wildlife.Fern, Wildlife.Mushrooms]);
    }

    /// <summary>
    /// The storeys rest on each other: the cabin begins at 2.2 and is 0.8 high, the corner posts go
    /// from 3 to 3.7, and the roof begins there. A change to one height has to be carried through
    /// to those above.
    /// </summary>
    static void BuildHighSeat(MeshBuilder b, Palette colors, Random dice)
    {
        var boards = new Surface(colors.DarkWood, Pattern.Planks);
        b.Lattice(default, 1.8f, 1.4f, 2.2f, 2, Bark, 0.18f).Blob(new(0, 0.6f, 0), new(0.9f, 1.1f, 0.9f), Ivy, dice.Next(), 0.2f,
            vary: 0.1f);
        b.CladBox(new(0, 2.2f, 0), new(1.8f, 0.8f, 1.8f), boards, dice, new(Rubber));
        foreach (var (x, z) in Corners) b.Stand(new(x * 0.82f, 3, z * 0.82f), new(0.1f, 0.7f, 0.1f), Bark);
        b.Roof(new(0, 3.7f, 0), new(2.3f, 0.5f, 2.3f), Olive);
        foreach (var side in Sides) b.Beam(new(side * 0.3f, 0, -1.7f), new(side * 0.3f, 2.4f, -0.95f), 0.08f, CutWood);
        // The rungs follow the slope of the ladder's rails, which move 0.75 in z over a height of
        // 2.4, or about 0.31 for each unit. The rung at y 2.2 thus lies at z -1.02.
        for (var y = 0.3f; y < 2.3f; y += 0.38f) b.Box(new(0, y, -1.7f + y * 0.31f), new(0.6f, 0.06f, 0.06f), CutWood);
    }

    /// <summary>A pelt that lies flat on the origin.</summary>
    static void Hide(MeshBuilder b, Color fur)
    {
        Vector2[] half =
            [new(0.2f, 1), new(0.3f, 0.6f), new(0.85f, 0.75f), new(0.5f, 0.2f), new(0.5f, -0.3f), new(0.85f, -0.8f), new(0.2f, -0.65f)];
        // The mirrored half is added in reverse, so the outline runs down one side and up the
        // other. Without the reversal its edges would cross. Seven points give fourteen.
        b.Slab([.. half, .. half.Reverse().Select(point => point with { X = -point.X })], 0, 0.04f, fur);
        b.Mat(new(0, 0.04f, 0), 0.3f, 1.1f, fur.Shade(0.8f));
    }

    /// <summary>
    /// Frame and pelt are made lying flat and then tilted by 70 degrees around a point 1.05 up,
    /// which turns local z into height. The poles reach 1.15 below that point, and 1.15 * sin 70 is
    /// 1.08, so their feet just enter the ground.
    /// </summary>
    static void BuildHideFrame(MeshBuilder b, Palette colors, Random dice) => b.Within(new(0, 1.05f, 0), 0, _ =>
    {
        foreach (var side in Sides)
            b.Beam(new(side * 0.95f, 0, -1.15f), new(side * 0.95f, 0, 1.2f), 0.11f, Bark)
                .Beam(new(-1.1f, 0, side * 0.9f), new(1.1f, 0, side * 0.9f), 0.1f, Bark);
        Hide(b, dice.Any([Rgb(0xC08A50), Rgb(0xD8C4A0), Rust]));
    }, pitch: -70);

    /// <summary>
    /// Built flat and tilted like the hide frame, with local y pointing out of the target's face.
    /// </summary>
    static void BuildTarget(MeshBuilder b, Palette colors, Random dice) => b.Within(new(0, 1.05f, 0), 0, _ =>
    {
        Color[] rings = [Cream, Red, Cream, Red];
        b.Cone(new(0, -0.25f, 0), 0.78f, 0.78f, 0.25f, 12, Hay);
        // Each disc is 0.17 smaller and lies 0.005 higher than the one before, from radius 0.68
        // down to 0.17. The lift keeps the faces from sharing a plane, where they would flicker.
        for (var i = 0; i < rings.Length; i++) b.Disc(new(0, 0.01f + i * 0.005f, 0), 0.68f - i * 0.17f, 12, rings[i]);
        foreach (var side in Sides) b.Beam(new(side * 0.3f, -0.2f, 0), new(side * 0.6f, -0.2f, -1.15f), 0.1f, Bark);
        b.Rod(new(0.15f, 0, 0.1f), new(0.25f, 0.7f, 0.15f), 0.025f, Iron, 3);
    }, pitch: -70);

    static void BuildSpit(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides) b.Stand(new(side, 0, 0), new(0.08f, 1.25f, 0.08f), Bark);
        b.Beam(new(-1.2f, 1.15f, 0), new(1.2f, 1.15f, 0), 0.05f, Iron);
        b.Blob(new(0, 1.15f, 0), new(0.55f, 0.26f, 0.26f), Rust.Shade(1.2f), 2);
    }

    static void BuildTrophyPole(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 0.18f, 0.13f, 2, 6, Bark);
        b.Box(new(0, 1.8f, -0.2f), new(0.18f, 0.5f, 0.2f), Cream, 1.8f);
        // The antlers share the skull's z of -0.2, so both have to move together.
        Antlers(b, new(0, 2, -0.2f), 1);
    }

    static void BuildBeehive(MeshBuilder b, Palette colors, Random dice) => b
        .CladBox(default, new(0.7f, 0.72f, 0.7f), new(dice.Any([Yellow, Blue, Cream, Teal]), Pattern.Planks with { Height = 0.24f }), dice)
        .Box(new(0, 0.2f, -0.36f), new(0.36f, 0.07f, 0.04f), Rubber)
        .Roof(new(0, 0.72f, 0), new(0.92f, 0.2f, 0.92f), Red);

    static void BuildFeeder(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides) b.Stand(new(side, 0, 0), new(0.14f, 1.8f, 0.14f), Bark);
        b.Blob(new(0, 1, 0), new(0.95f, 0.5f, 0.5f), Hay, 1, 0.15f, vary: 0.08f);
        // Slats lean out from the middle to both sides and form a V that holds the hay. The last
        // pair belongs at 0.8; the limit of 0.9 leaves room for rounding in the repeated addition,
        // so that it isn't dropped.
        for (var x = -0.8f; x < 0.9f; x += 0.32f)
            foreach (var side in Sides) b.Beam(new(x, 0.4f, 0), new(x, 1.25f, side * 0.62f), 0.05f, colors.DarkWood);
        b.Roof(new(0, 1.75f, 0), new(2.5f, 0.5f, 1.2f), Shakes.Color);
    }

    static void BuildMossyLog(MeshBuilder b, Palette colors, Random dice)
    {
        // Radius 0.44 and length 4 are what the footprint of 0.9 by 0.85 by 4 is cut to.
        Trunk(b, dice, new(0, 0.4f, 0), 0.44f, 4);
        foreach (var z in new[] { -1.1f, 0.2f, 1.2f })
            b.Blob(new(0, 0.68f, z), new(0.36f, 0.2f, dice.Between(0.35f, 0.6f)), Ivy.Shade(1.25f), dice.Next(), 0.2f, 3, 5);
        b.Rod(new(0, 0.5f, 0.6f), new(0.8f, 0.9f, 0.9f), 0.12f, Bark, 5, 0.06f);
    }

    static void BuildAncientOak(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 1.1f, 0.75f, 3.4f, 9, Bark);
        for (var i = 0; i < 6; i++)
        {
            // Boughs are 60 degrees apart plus 0 to 24 at random, so neighbours stay at least 36
            // degrees from each other.
            var outwards = Directions.OnGround(i * 60 + dice.Next(25));
            // Undoes the sway that the previous pass set for its leaves, because roots and boughs
            // must stand still.
            b.Sway = 0;
            b.Rod(outwards * 0.6f + new Vector3(0, 0.6f, 0), outwards * 2.2f, 0.42f, dice.Vary(Bark), 5, 0.08f);
            var bough = outwards * 2 + new Vector3(0, dice.Between(4, 4.8f), 0);
            // Sway is set after this rod is built, so it applies to the leaves that follow. The
            // last pass leaves it on, and the top of the crown moves as well.
            b.Rod(new(0, 2.6f, 0), bough, 0.35f, Bark, 5, 0.15f).Sway = 0.05f;
            b.Blob(bough, new(1.6f, 1.1f, 1.6f), dice.Vary(colors.Leaves[2], 0.1f), dice.Next(), 0.14f, vary: 0.05f);
        }
        b.Blob(new(0, 5.4f, 0), new(2, 1.3f, 2), colors.Leaves[0], dice.Next(), 0.14f, 5, 8, 0.05f);
    }

    /// <summary>
    /// The stone and its ivy lean together, by up to 6 degrees on two axes. These angles are
    /// arguments, so they are drawn before the shade inside the lambda; a draw added earlier
    /// changes the look of the rest.
    /// </summary>
    static void BuildStandingStone(MeshBuilder b, Palette colors, Random dice) => b.Within(default, 0, _ => b
        .Stand(default, new(1.05f, 1.9f, 0.7f), dice.Vary(colors.Rock.Shade(1.1f), 0.08f), 0.65f)
        .Blob(new(0.2f, 0.15f, -0.2f), new(0.55f, 0.4f, 0.4f), Ivy, dice.Next(), 0.2f, 3, 5), dice.Between(-6, 6), dice.Between(-6, 6));
}
