/*
 * Lays out a frozen lake with a river, a skating rink, fishing huts and a boat caught in the ice.
 * LayGround draws the ice and has to run before the roads that cross it; LayOut then places what
 * stands on it. Both use the shore, which also bounds the scattered hummocks and cracks. The clear
 * ice, cracks, shards and fishing holes are public, and the basin of the dam uses them too. The
 * hole must stay declared above the hut, whose initialiser reads it.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.Siberia.Paints;
using static Game.Content.Maps.Siberia.Props;
using static Game.Content.Maps.Siberia.Taiga;
using static Game.Content.Maps.Siberia.Vehicles;

namespace Game.Content.Maps.Siberia;

/// <summary>The frozen lake and its river: long sight lines, broken by fishing huts, ridges of ice and a trapped boat.</summary>
static class Frozen
{
    public static readonly Color ClearIce = Color.Rgb(0x7DB4D2);

    public static readonly Piece Crack = new(BuildCrack) { Variants = 6, Scales = (0.8f, 1.5f) };
    /// <summary>
    /// The same slabs as the hummock's, shrunk to 0.16 and without its cylinder.
    /// </summary>
    public static readonly Piece Shards = new((b, _, dice) => BuildSlabs(b, dice, 0.16f)) { Variants = 3 };
    public static readonly Piece Hole = new(BuildHole) { Variants = 3 };

    static readonly Region shore = Region.Curve(
        (-31, 20), (-27, 40), (-12, 49), (-5, 54), (5, 54), (13, 48), (32, 44), (44, 28), (41, 8), (26, -3), (4, 0), (-12, -6), (-27, 2));

    static readonly Piece hummock = new Piece((b, _, dice) => BuildSlabs(b, dice, 1)) { Variants = 5, Scales = (0.95f, 1.3f) }
        .Round(2.2f, 1.8f);
    static readonly Piece fishRack = new Piece(BuildFishRack).Box(2.6f, 1.7f, 0.3f);
    static readonly Piece boat = new Piece(BuildBoat) { Variants = 1 }.Box(3.6f, 1.8f, 8.5f);
    static readonly Piece goal = new Piece(BuildGoal).Box(2, 0.9f, 0.8f);
    static readonly Piece sunkenLorry = new Piece(BuildSunkenLorry).Box(3, 2, 4.5f);
    /// <summary>
    /// One board fills a stretch of 2 units: centred at 1 and 1.97 long, it leaves a narrow joint
    /// to the next.
    /// </summary>
    static readonly Fence boards = new((b, _, _) => b.Stand(new(1, 0, 0), new(1.97f, 0.8f, 0.2f), Cream, cap: Red), 0.8f, 0.2f);

    /// <summary>
    /// The fishing hole belongs to the hut and turns with it, staying before the door on the
    /// negative z side. The smoke starts at the top of the stovepipe in BuildHut, so the two
    /// positions must agree.
    /// </summary>
    static readonly Piece hut = new Piece(BuildHut) { Variants = 6, FacesCamera = true }.Box(2.2f, 2.2f, 2.2f)
        .With(Hole, 0.8f, -2.6f).Alive(Ambience.Smoke(new(0.6f, 3.1f, 0.4f), 0.5f));

    /// <summary>The ice, which the roads are laid over.</summary>
    public static void LayGround(Site map)
    {
        map.Road(new(ClearIce) { Verge = Ice, Raggedness = 0.7f }, 11, (0, 50), (-1, 60), (0, 70));
        // The lake covers the near end of the river, and the clearer patches below cover the lake,
        // so the order matters.
        map.Pave(shore, new(0x9CC6DC));
        foreach (var (x, z, width, depth) in new[] { (6, 24, 27, 17), (-17, 10, 8, 7), (27, 10, 9, 7), (-2, 45, 9, 5) })
            map.Pave(Region.Blot(x, z, width, depth), new(ClearIce));
        map.Pave(Region.Blot(9, 25, 15, 9), new(0x69A3C8));
    }

    public static void LayOut(Site map)
    {
        // A site with its own origin: everything placed through the rink is relative to its
        // middle.
        var rink = map.At(-19, 24);
        rink.Pave(Region.Box(0, 0, 16, 10), new(0xB4D2E4));
        rink.Paint(Red, 0.25f, (0, -5), (0, 5));
        foreach (var side in Sides)
        {
            rink.Paint(Blue, 0.25f, (side * 3, -5), (side * 3, 5));
            // The goals are modelled with the net behind them towards positive z. Turning them by
            // ±90 points the nets outwards, so both mouths face the centre.
            rink.Put(goal, side * 6.4f, 0, side * 90);
            // Each side gets half of the boards with cut corners. They begin at x = ±1.5, which
            // leaves an entrance 3 wide in the middle of both long sides.
            rink.Fence(boards,
                (side * 1.5f, 5), (side * 6.5f, 5), (side * 8, 3.5f), (side * 8, -3.5f), (side * 6.5f, -5), (side * 1.5f, -5));
        }
        rink.KeepClear(Region.Box(0, 0, 16, 10));
        rink.Put(Snowman, 4.4f, 0.4f, 60);

        foreach (var (x, z) in new[] { (14, 12), (20, 15), (25, 9), (9, 7), (-12, 40), (33, 30), (-16, 5) })
            map.Put(hut, x, z, x * 7 % 40 - 15);
        map.Put(fishRack, 17, 6, 10);
        map.Put(Snowmobile, 21, 4.5f, 60);
        map.Put(Brazier, 18.5f, 10);
        map.Put(boat, 12, 32, 65);
        map.Put(sunkenLorry, -1, 18, 310);
        map.Scatter(shore, 15, [hummock], onPaving: true);
        foreach (var (i, point) in shore.Outline.Index())
            if (i % 5 < 2) map.PutIfFree(ReedBed, point.X * 1.07f - 0.4f, point.Y * 1.1f - 2.3f, i * 50);
        // Runs after the large pieces have been placed, so that it can take them into account.
        map.FillCoverGaps(shore, [hummock]);
        map.Strew(shore, 3.4f, [Crack, Crack, Crack, SnowPatch, Shards], onPaving: true);
        map.Strew(shore, 17, [Hole], onPaving: true);
    }

    static void BuildCrack(MeshBuilder b, Palette colors, Random dice)
    {
        // Three arms start 120 degrees apart, and each consists of three strips that join end to
        // end. They thin from 0.07 to 0.034, and an arm reaches at most 3 × 0.8 = 2.4 before the
        // piece is scaled.
        for (var arm = 0; arm < 3; arm++)
        {
            var from = new Vector3(0, -0.01f, 0);
            for (var i = 0; i < 3; i++)
            {
                float yaw = arm * 120 + dice.Between(-45, 45), length = dice.Between(0.3f, 0.8f);
                b.Within(from, yaw, _ => b.Mat(new(0, 0, length / 2), 0.07f - i * 0.018f, length, Color.Rgb(0xD3E9F4)));
                from += Directions.OnGround(yaw) * length;
            }
        }
    }

    static void BuildSlabs(MeshBuilder b, Random dice, float scale) => b.Within(default, 0, _ =>
    {
        // Five slabs in a ring, 72 degrees apart, each 0.28 lower than the one before. They are
        // sunk by 0.2 so that no edge lifts off the ice when they tilt. The scale applies to ring
        // and mound alike.
        for (var i = 0; i < 5; i++)
            b.Within(Directions.OnGround(i * 72) * 0.9f - new Vector3(0, 0.2f, 0), i * 72 + dice.Next(40), _ =>
                b.Stand(default, new(1.5f, 2.4f - i * 0.28f, 0.45f), dice.Any([Ice, Ice, DeepIce]), 0.6f, Snow), -dice.Between(8, 28));
        b.Mound(default, new(3.2f, 0.3f, 3.2f), Snow, dice);
    }, scale: scale);

    static void BuildHole(MeshBuilder b, Palette colors, Random dice) => b
        .Cone(default, 0.7f, 0.52f, 0.08f, 8, Snow, colors.DeepWater)
        .Rod(new(1, 0, 0.2f), new(0.1f, 0.7f, 0), 0.03f, Red, 3)
        .Cone(new(-1, 0, 0.3f), 0.18f, 0.24f, 0.35f, 6, Steel, Pane)
        .Blob(new(0.6f, 0.04f, -0.8f), new(0.32f, 0.06f, 0.11f), Steel, 0, 0, 2, 6);

    static void BuildHut(MeshBuilder b, Palette colors, Random dice) => b
        .CladBox(default, new(2.2f, 2, 2.2f), new(dice.Any(Bright), Pattern.Boards), dice)
        .Panel(new(-0.4f, 0.85f, -1.12f), 0.8f, 1.6f, OldTimber)
        .Panel(new(0.55f, 1.3f, -1.12f), 0.5f, 0.5f, WarmLight)
        .Within(new(0, 2, 0), 90, _ => b.Roof(default, new(2.6f, 0.7f, 2.7f), Iron, gable: Cream)
            .Roof(new(0, 0.3f, 0), new(2.4f, 0.5f, 1.8f), Snow))
        .Rod(new(0.6f, 2, 0.4f), new(0.6f, 3.1f, 0.4f), 0.1f, Iron);

    static void BuildFishRack(MeshBuilder b, Palette colors, Random dice)
    {
        b.Paired(_ => b.Stand(new(1.25f, 0, 0), new(0.14f, 1.8f, 0.14f), OldTimber))
            .Beam(new(-1.4f, 1.7f, 0), new(1.4f, 1.7f, 0), 0.1f, OldTimber);
        // The fish are centred at 1.15 and reach 0.52 up, so their tips touch the pole at 1.7.
        for (var i = -3; i <= 3; i++) b.Blob(new(i * 0.32f, 1.15f, 0), new(0.14f, 0.52f, 0.06f), dice.Any([Steel, Orange]), 0, 0, 3, 4);
    }

    static void BuildGoal(MeshBuilder b, Palette colors, Random dice) => b
        .Beam(new(-1, 0.9f, -0.4f), new(1, 0.9f, -0.4f), 0.1f, Red)
        .Paired(_ => b.Beam(new(1, 0, -0.4f), new(1, 0.9f, -0.4f), 0.1f, Red))
        .Mat(default, 2, 0.9f, Blue)
        .Clad([new(1, 0, 0.5f), new(1, 0.9f, -0.4f), new(-1, 0.9f, -0.4f), new(-1, 0, 0.5f)], new(Cream, new(0.25f, 0.25f)), dice);

    static void BuildBoat(MeshBuilder b, Palette colors, Random dice)
    {
        b.Mound(default, new(6, 0.4f, 12), Snow, dice);
        b.Within(default, 0, _ =>
        {
            // Corners as x and z, with the bow at z = -5.2. The same outline serves for the red
            // hull from -0.4 to 0.9, the cream one up to 1.7 and the deck, shrunk to 0.9 so that a
            // rim remains.
            Vector2[] hull =
                [new(-1.5f, 4.3f), new(1.5f, 4.3f), new(1.9f, 1), new(1.5f, -2.8f), new(0, -5.2f), new(-1.5f, -2.8f), new(-1.9f, 1)];
            b.Slab(hull, -0.4f, 1.3f, Red)
                .Slab(hull, 0.9f, 0.8f, Cream, Blue)
                .Slab([.. hull.Select(point => point * 0.9f)], 1.7f, 0.02f, Timber);
            b.Stand(new(0, 1.7f, 1.4f), new(2.2f, 1.5f, 2.6f), Cream).Stand(new(0, 2.5f, 1.2f), new(2.24f, 0.45f, 2.24f), Pane);
            b.SnowCap(new(0, 3.2f, 1.4f), 2.3f, 2.7f, dice).Banded(new(0, 3, 2), new(0, 4.3f, 2.2f), 0.38f, 3, Yellow, Coal, 8);
            b.Rod(new(0, 1.7f, -2), new(0, 4.8f, -2), 0.09f, OldTimber)
                .Pennant(new(0, 4.7f, -2), 1, 0.5f, Red)
                .Hoop(new(0.5f, 1.8f, -0.9f), 0.35f, 0.16f, 8, Orange);
        }, roll: 7);
    }

    static void BuildSunkenLorry(MeshBuilder b, Palette colors, Random dice) => b
        .Stain(new(0, -0.004f, 0), 2.7f, 3.4f, Snow)
        .Stain(default, 2.1f, 2.8f, colors.DeepWater)
        .Within(new(0, -0.6f, 0.2f), 0, _ => ArmyTruck.Model(b, colors, dice), 24, 8);
}
