/*
 * Builds the backdrop as three models, each filled by one method: hills, city and mountains with
 * clouds. Positions are chosen in the picture, and TownSpace.SeenAt turns them into model points
 * at a given depth, so a thing can move back without shifting in the view. Each shape is then
 * built around its own origin and tilted by Lean. The dice are drawn in the order of building, so
 * an extra draw changes the shapes that follow.
 */
using System.Numerics;
using Game.Content.Maps;
using static Game.Content.Town.TownKit;
using static GameEngine.Color;

namespace Game.Content.Town;

/// <summary>What lies in the haze behind the town: wooded hills, a ruined city, mountains and clouds.</summary>
static class Valley
{
    /// <summary>Far things lean back, so that they are seen from the side like a horizon.</summary>
    const float Lean = 27;

    public static void Hills(MeshBuilder b, Palette colors, Random dice)
    {
        // Top is the crest's height in the picture: the hill's 4 units upwards are 2 at the
        // picture's scale, hence top - 2 for its centre.
        foreach (var (z, top) in (ReadOnlySpan<(float, float)>)[(52, 6.2f), (36, 5.5f)])
            for (var x = -8f; x < 25; x += dice.Between(3.5f, 5))
                b.Within(TownSpace.SeenAt(x, top - 2 + dice.Between(-0.3f, 0.3f), z), 0, _ =>
                {
                    b.Blob(default, new(8.5f, 4, 3), dice.Vary(colors.Grass[2]), dice.Next(), 0.04f, 8, 12, 0.04f);
                    for (var i = 0; i < 26; i++)
                    {
                        float across = dice.Between(-0.75f, 0.75f), forward = dice.Between(0, 0.6f), size = dice.Between(0.3f, 0.48f);
                        // Puts the tree on the hill's ellipsoid, on the side that faces the
                        // viewer. The ranges keep the root real: at worst 1 - 0.5625 - 0.36 =
                        // 0.0775. Using 3.8 instead of the hill's 4 sinks the foot a little.
                        var foot = new Vector3(across * 8.5f, 3.8f * MathF.Sqrt(1 - across * across - forward * forward), -forward * 3);
                        b.Cone(foot, size, 0, size * 3, 5, dice.Any(colors.Needles));
                    }
                }, Lean);
    }

    public static void City(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = 0; i < 13; i++)
        {
            // The sine adds nothing at both ends and 1.9 at the seventh tower, which gives the
            // skyline its arch.
            var height = dice.Between(2.2f, 3.6f) + 1.9f * MathF.Sin(i / 12f * MathF.PI);
            b.Within(TownSpace.SeenAt(8.2f + i * 0.52f, 5.3f, 60 + i % 3 * 3), 0, _ => b.Within(default, 25, _ =>
            {
                var concrete = dice.Vary(Rgb(0x4C6090), 0.15f);
                b.Stand(default, new(1, height, 1), concrete);
                b.Stand(new(dice.Between(-0.3f, 0.3f), height, 0), new(0.4f, 0.4f, 1), concrete);
                // Windows fill rows of three from the bottom, and about one in four is left out. A
                // height of 3 gives 15 places in five rows, the highest centred at 2.3.
                for (var window = 0; window < height * 6 - 3; window++)
                    if (dice.Next(4) > 0)
                        b.Box(new((window % 3 - 1) * 0.28f, window / 3 * 0.5f + 0.3f, -0.5f), new(0.15f, 0.24f, 0.05f), Shadow);
            }, roll: i % 5 == 3 ? 9 : 0), Lean);
        }
    }

    public static void Mountains(MeshBuilder b, Palette colors, Random dice)
    {
        (float X, float Top, float Z)[] peaks =
            [(-6, 8.5f, 80), (-1.5f, 7.9f, 74), (2.6f, 8.5f, 82), (6, 7.7f, 76), (11, 7.3f, 90), (16.5f, 8, 84), (21, 8.5f, 78)];
        foreach (var (x, top, z) in peaks) b.Within(TownSpace.SeenAt(x, top, z), 0, _ => Peak(b, dice), Lean);
        // The glow stays on for whatever is added next, so the peaks must be built before it and
        // the clouds after.
        b.Glow = 0.8f;
        (float X, float Y, float Size)[] clouds = [(0.3f, 8.1f, 0.8f), (6.6f, 8.15f, 1), (14, 8.2f, 1.2f), (19, 7, 0.9f)];
        foreach (var (x, y, size) in clouds)
            b.Within(TownSpace.SeenAt(x, y, 46), 0, _ =>
            {
                for (var i = -2; i <= 2; i++)
                {
                    // Puffs shrink from the middle outwards, 0.85, 0.63 and 0.41 before the dice,
                    // and each centre rises with its radius, which keeps the cloud's base nearly
                    // level.
                    var radius = 0.85f - 0.22f * Math.Abs(i) + dice.Between(0, 0.12f);
                    b.Blob(new(i * 0.95f, radius * 0.6f, 0), new(radius * 1.3f, radius * 0.8f, radius), White, dice.Next(), 0.04f, 6, 9);
                }
            }, Lean, scale: size);
    }

    /// <summary>A snow-capped mountain that hangs from its summit.</summary>
    static void Peak(MeshBuilder b, Random dice)
    {
        const int sides = 11, rings = 4;
        var seed = dice.Next(1000);
        Vector3 At(int side, int ring)
        {
            // Ring 0 gives zero, so all its corners meet at the summit. Taking side % sides gives
            // the last corner the same noise as the first, which closes the mountain without a
            // gap.
            var down = ring * (1.5f + 0.7f * Noise.At(side % sides, ring, seed));
            var around =
                Directions.OnGround((side + ring % 2 * 0.4f) * 360f / sides) * down * (1 + 0.5f * Noise.At(side % sides, ring, seed + 1));
            return new(around.X, -down, around.Z * 0.5f);
        }
        for (var ring = 0; ring < rings; ring++)
            for (var side = 0; side < sides; side++)
            {
                var stone = dice.Vary(Rgb(0x2C54A4), 0.08f);
                b.Triangle(At(side + 1, ring + 1), At(side, ring), At(side, ring + 1), ring == 0 ? White : stone);
                // At ring 0 this triangle has no area. At ring 1 the even sides stay white and
                // point downwards, which makes the snow line jagged.
                b.Triangle(At(side + 1, ring + 1), At(side + 1, ring), At(side, ring), ring == 1 && side % 2 == 0 ? White : stone);
            }
    }
}
