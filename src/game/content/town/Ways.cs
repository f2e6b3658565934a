/*
 * Adds the town's flat surfaces and water to a mesh builder: Paving lays roads, square and stairs,
 * and Water lays brook, pond and waterfalls. Both read the courses in Roads and Brook, which are
 * smoothed once when the class is initialised. Surfaces that overlap are kept apart by steps of
 * 0.01 in height, so a new layer needs a height of its own. Falls adds the moving spray as a
 * separate piece, and it must stay aligned with the still water that Fall builds.
 */
using System.Numerics;
using Game.Content.Maps;
using static Game.Content.Town.Hillside;
using static Game.Content.Town.TownKit;
using static GameEngine.Color;

namespace Game.Content.Town;

/// <summary>What lies flat on the town's ground or leads over its rock faces: paths, the square, the stairs and the brook.</summary>
static class Ways
{
    public const float StairsX = 4.4f, UpperFallX = -22.2f, LowerFallX = -27.5f;

    /// <summary>
    /// Brook reads this while the class is initialised, and static fields are set in the order they
    /// are written. Moved below Brook, it would still be zero there and the last stream would start
    /// at the origin.
    /// </summary>
    public static readonly Vector2 Pond = new(-29.5f, -4.5f);

    /// <summary>Each stays on one level.</summary>
    public static readonly (float Width, Vector2[] Line)[] Roads =
    [
        (3.6f, Line(new(1, -10), new(1, -17), new(1.6f, -22), new(5, -27), new(6, -33))),
        (2, Line(new(-2, -9), new(-7, -8.2f), new(-10.5f, -6.5f), new(-13.5f, -7))),
        (2, Line(new(-5, -8.5f), new(-6.6f, -7), new(-7, -5))),
        (2, Line(new(4, -9), new(8, -9.4f), new(12, -12), new(16.5f, -12))),
        (1.8f, Line(new(5, -8), new(7, -6.6f), new(7.8f, -4))),
        (2.2f, Line(new(3, -5), new(StairsX, -3), new(StairsX, 0))),
        (1.9f, Line(new(-14.5f, 7), new(-10, 5.6f), new(-4, 5.6f), new(2, 5.2f), new(7, 5.4f), new(12.4f, 5.6f))),
    ];

    /// <summary>
    /// The first two courses start half a unit in front of a rock edge, at the foot of a waterfall.
    /// The second ends at UpperFallX on the terrace, and the third leaves the pond.
    /// </summary>
    public static readonly Vector2[][] Brook =
    [
        Line(new(UpperFallX, CragEdge(UpperFallX) - 0.5f), new(-23, 16), new(-26, 21), new(-27, 28)),
        Line(new(LowerFallX, TerraceEdge(LowerFallX) - 0.5f), new(-27, 5.6f), new(-23, 7.4f), new(UpperFallX, 11)),
        Line(Pond, new(-32, -11), new(-29.5f, -18), new(-31, -25), new(-36, -33)),
    ];

    /// <summary>The spray that runs down both waterfalls. It stands at the origin.</summary>
    public static readonly Piece Falls = Piece.Group()
        .Alive(Spray(new(LowerFallX, TerraceHeight - 0.4f, TerraceEdge(LowerFallX) - 2.2f), 0.55f))
        .Alive(Spray(new(UpperFallX, CragHeight(UpperFallX) - 0.4f, CragEdge(UpperFallX) - 2.2f), 1.1f));

    public static void Paving(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var (width, line) in Roads)
        {
            // The height at the second smoothed point serves the whole road, so a road that
            // crossed to another level would float or sink.
            var level = At(line[1].X, line[1].Y).Y;
            Ribbon(b, line, width + 0.7f, level + 0.01f, Lerp(colors.Road, colors.Grass[0], 0.5f));
            Ribbon(b, line, width, level + 0.02f, colors.Road);
            foreach (var point in line)
                b.Disc(point.AtHeight(level + 0.03f) + new Vector3(dice.Between(-0.35f, 0.35f), 0, dice.Between(-0.3f, 0.3f)) * width,
                    dice.Between(0.1f, 0.3f), 5, dice.Vary(colors.Road.Shade(0.9f), 0.1f));
        }
        // The square starts at 0.04, above the pebbles at 0.03, so roads can run under it without
        // showing through.
        b.Within(TownSite.Monument.Ground.AtHeight(0.04f), 0, _ =>
        {
            b.Disc(default, 5.5f, 22, colors.Road);
            // Four rings come out, at radius 2.8, 3.52, 4.24 and 4.96, with 17, 22, 27 and 31
            // slabs. The last lies beyond 4.5, where about one slab in three is left out to fray
            // the border.
            for (var radius = 2.8f; radius < 5.3f; radius += 0.72f)
                for (int i = 0, count = (int)(radius * 6.4f); i < count; i++)
                    if (radius < 4.5f || dice.Next(3) > 0)
                        b.Within(default, (i + radius) * 360 / count,
                            _ => b.Stand(new(0, 0, radius), new(0.86f, 0.04f, 0.62f), dice.Vary(Rgb(0xB49C78), 0.09f)));
        });

        const int steps = 9;
        var top = TerraceEdge(StairsX) - 0.5f;
        // Step 0 is the highest. The blocks all stand on the ground and get lower towards the
        // front: step 0 has the full TerraceHeight and step 8 a ninth of it, plus 0.04 each.
        for (var step = 0; step < steps; step++)
        {
            var (foot, height) = (new Vector3(StairsX, 0, top - step * 0.45f), TerraceHeight * (steps - step) / steps + 0.04f);
            b.Stand(foot, new(2.3f, height, step == 0 ? 1.4f : 0.9f), dice.Vary(Rgb(0xAC9878)));
            foreach (var side in Modelling.Sides)
                b.Stand(foot + new Vector3(side * 1.3f, 0, 0), new(0.4f, height + 0.35f, 0.9f), dice.Vary(colors.Rock));
        }
    }

    public static void Water(MeshBuilder b, Palette colors, Random dice)
    {
        (float Grow, Color Color, float Glow)[] layers =
            [(1, colors.Road, 0), (0.3f, Rgb(0xA4E4E4), 0.3f), (0, colors.Water, 0.4f), (-1.3f, colors.DeepWater, 0.4f)];
        // Layers go from wide and low to narrow and high, so each leaves a rim of the one below in
        // sight: the brook is 3.6, 2.9, 2.6 and 1.3 wide at lifts 0.02 to 0.05.
        for (var i = 0; i < layers.Length; i++)
        {
            var (grow, color, lift) = (layers[i].Grow, layers[i].Color, 0.02f + i * 0.01f);
            b.Glow = layers[i].Glow;
            foreach (var line in Brook) Ribbon(b, line, 2.6f + grow, At(line[1].X, line[1].Y).Y + lift, color);
            // No ground level is added here, unlike for the brook, so the pond lies at height
            // zero.
            b.Flat(Region.Blot(Pond.X, Pond.Y + 1, 4.2f + grow * 0.9f, 5 + grow * 0.9f).Outline, lift, color);
        }
        b.Glow = 0;
        // The leaves float at 0.07, above the top water layer at 0.05, on an arc of headings from
        // 60 to 292.
        for (var i = 0; i < 9; i++)
            b.Disc((Pond + GroundPose.Heading(60 + i * 29) * dice.Between(2.2f, 3.2f)).AtHeight(0.07f), dice.Between(0.2f, 0.4f), 7,
                dice.Any(colors.Leaves));
        Fall(b, LowerFallX, TerraceEdge(LowerFallX), 0, TerraceHeight, dice);
        Fall(b, UpperFallX, CragEdge(UpperFallX), TerraceHeight, CragHeight(UpperFallX), dice);
    }

    static Vector2[] Line(params Vector2[] through) => Paths.Smooth(through, 0.9f);

    /// <summary>
    /// The lifetime sets how far the drops fall, since their speed is the same at both waterfalls:
    /// the higher one gets 1.1 seconds, the lower one 0.55.
    /// </summary>
    static Action<SceneObject> Spray(Vector3 top, float seconds) => piece =>
    {
        var emitter = piece.AddChild("Spray");
        emitter.LocalPosition = top;
        emitter.LocalRotation = Directions.Euler(86, 0);
        emitter.Add(new Particles
        {
            Rate = 22, IsLooping = true, PlaysAtOnce = true, Lifetime = (seconds * 0.8f, seconds), Speed = (3.6f, 4.4f),
            Size = (0.14f, 0.3f),
            EndSize = 1, Spread = 0, SpawnExtents = new(1.1f, 0, 0), Streak = 0.35f, ColorOverLife = new(White, White.Fade(0.5f)),
        });
    };

    static void Fall(MeshBuilder b, float x, float edge, float foot, float top, Random dice)
    {
        b.Glow = 0.65f;
        // Seven strips, 0.36 apart and 0.37 wide, overlap slightly so that no gap shows between
        // their different tints. Together they are about 2.5 wide, close to the brook's 2.6.
        for (var i = -3; i <= 3; i++)
        {
            var color = Lerp(Colors.Water, White, dice.Between(0.05f, 0.6f));
            // The first number runs from the rock edge outward, the second is height. Water leaves
            // the lip 0.06 above the top, bends 1.1 in front of the edge and lands 2.1 in front,
            // just behind the spray at 2.2.
            Vector2[] arc = [new(0, top + 0.06f), new(-1.1f, top + 0.06f), new(-1.6f, top - 0.6f), new(-2.1f, foot), new(0, foot)];
            b.Within(new(x + i * 0.36f, 0, edge), 0, _ => b.Profile(arc, 0.37f, color));
            b.Blob(new(x + i * 0.45f, foot, edge - 2.2f - dice.Between(0, 0.4f)), new(dice.Between(0.35f, 0.6f)), White, dice.Next());
        }
    }
}
