/*
 * Lays out a ski run beside a moving chair lift, in coordinates relative to the site it is given.
 * LayOut puts down the snow and ski trails, then the gates, the ropeway with its two terminals and
 * masts, and the props. Ropeway, terminals and masts are separate pieces that meet only because
 * they share Length, Gauge and CableHeight. The moving parts are functions of the elapsed seconds
 * and keep no state.
 */
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.Siberia.Barriers;
using static Game.Content.Maps.Siberia.Paints;
using static Game.Content.Maps.Siberia.Props;
using static Game.Content.Maps.Siberia.Vehicles;

namespace Game.Content.Maps.Siberia;

/// <summary>The resort's piste, with a slalom course and a chair lift that still runs.</summary>
static class SkiSlope
{
    /// <summary>
    /// Length has to remain a whole multiple of ChairGap, here 8 gaps, or the row of chairs no
    /// longer fits the cable from end to end.
    /// </summary>
    const float Length = 48, ChairGap = 6, Gauge = 1.5f, CableHeight = 4.4f;

    static readonly Piece mast = new Piece(BuildMast).Round(0.6f, 4);
    static readonly Piece[] gates = [new((b, _, _) => BuildGate(b, Red)), new((b, _, _) => BuildGate(b, Blue))];

    /// <summary>
    /// At 45 degrees a second the rim, 1.5 from the hub, travels about 1.18 units a second, close
    /// to the chairs' 1.2. A change to one speed calls for the other.
    /// </summary>
    static readonly Piece terminal = new Piece(BuildTerminal).Box(1.4f, 4, 1.4f)
        .Moving(BuildBullwheel, seconds => (new(0, CableHeight, 0), Directions.Yaw(seconds * -45)));

    /// <summary>
    /// The fold adds one moving row of chairs per side to the same cables. Side 1 travels north and
    /// is turned by 180 degrees, side -1 travels south unturned. The offset grows to 6 in 5 seconds
    /// and drops back to 0, when each chair takes its neighbour's place.
    /// </summary>
    static readonly Piece ropeway = Sides.Aggregate(
        new Piece((b, _, _) =>
            b.Paired(_ => b.Rod(new(Gauge, CableHeight, 0), new(Gauge, CableHeight, Length), 0.04f, Coal, 3)), nameof(ropeway)),
        (piece, side) => piece.Moving(BuildChairs, seconds =>
            (new(side * Gauge, CableHeight, Length / 2 + side * (seconds * 1.2f % ChairGap)), Directions.Yaw(side * 90 + 90))));

    /// <summary>The lift runs north from the middle of the site.</summary>
    public static void LayOut(Site site)
    {
        site.Pave(Region.Curve((-5, -5), (8, -6), (15, 6), (15, 30), (13, 52), (-3, 53), (-4, 24)), new(0xCFDAEA));
        foreach (var shift in new[] { 0, 0.9f })
            site.Road(SkiTrail, 0.9f, [.. Enumerable.Range(0, 9).Select(i => (8 + (i % 2 * 2 - 1) * (2.6f - shift), i * 6 + shift))]);
        // Odd gates are blue and stand at x 10.4, even ones red at x 5.6. The trail above swings
        // by the same i % 2 rule, so its first track turns at x 10.6 between the poles of gate 1.
        for (var i = 1; i < 8; i++) site.Put(gates[i % 2], 8 + (i % 2 * 2 - 1) * 2.4f, i * 6);
        site.Put(ropeway, 0, 0);
        site.Row(terminal, 2, (0, 0), (0, Length));
        site.Row(mast, 3, (0, 12), (0, 36));
        site.Put(Sign("FINISH", Cream, Blue), 8, -2);
        site.Put(Resort.SkiRack, -5, -2, -20);
        site.Row(Resort.DeckChair, 3, (3, -7), (6.5f, -7.5f));
        site.Put(Snowcat, 13, 26, 20);
        site.Put(Snowman, 13, 9);
        site.Put(Sledge, 4, 21, 30);
        site.Dot(SnowHeap, (4, 39), (13, 42));
        site.Fence(SnowFence, (-5, 8), (-5.5f, 16));
        site.Fence(SnowFence, (-5.5f, 28), (-5, 36));
    }

    static void BuildMast(MeshBuilder b, Palette colors, Random dice) => b
        .Cone(default, 0.4f, 0.4f, 1.6f, 8, Orange)
        .Cone(default, 0.22f, 0.16f, CableHeight + 0.3f, 6, Steel)
        .Paired(_ => b.Beam(new(0, CableHeight + 0.25f, 0), new(Gauge, CableHeight + 0.25f, 0), 0.18f, Steel)
            .Box(new(Gauge, CableHeight + 0.1f, 0), new(0.16f, 0.22f, 1.2f), Red));

    static void BuildTerminal(MeshBuilder b, Palette colors, Random dice) => b
        .Mat(default, 5.5f, 4, Green.Shade(0.8f))
        .CladBox(default, new(1.4f, 2, 1.4f), new(Red, Pattern.Boards), dice, new(Snow))
        .Cone(default, 0.3f, 0.3f, CableHeight, 6, Steel);

    static void BuildBullwheel(MeshBuilder b)
    {
        b.Hoop(default, Gauge, 0.2f, 12, Red);
        // Each beam spans the full wheel, so three beams make six spokes; an angle of 180 would
        // repeat the first.
        for (var angle = 0; angle < 180; angle += 60)
            b.Beam(Directions.OnGround(angle) * Gauge, Directions.OnGround(angle) * -Gauge, 0.14f, Yellow);
    }

    /// <summary>They hang at the distance by which they move, so that the motion repeats unseen.</summary>
    static void BuildChairs(MeshBuilder b)
    {
        // The row runs from -18 to 24, one gap short at one end. With the turn and the offset from
        // 0 to 6, both sides keep their chairs between z 0 and 48 of the lift.
        for (var z = ChairGap - Length / 2; z <= Length / 2; z += ChairGap)
            b.Rod(new(0, 0, z), new(0, -1.3f, z + 0.3f), 0.05f, Iron, 4)
                .Box(new(0, -1.75f, z), new(1.3f, 0.1f, 0.6f), Yellow)
                .Box(new(0, -1.45f, z + 0.3f), new(1.3f, 0.45f, 0.08f), Red);
    }

    static void BuildGate(MeshBuilder b, Color color) =>
        b.Paired(_ => b.Rod(new(0.9f, 0, 0), new(0.9f, 1.7f, 0), 0.05f, color, 4)).Pennant(new(-0.9f, 1.7f, 0), 1.8f, 0.5f, color);
}
