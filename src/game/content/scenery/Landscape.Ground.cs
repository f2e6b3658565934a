/*
 * Lays the ground of a place as thin flat layers in the ground meshes, where height alone decides
 * which one shows on top. Meadow draws the grass at height 0; Road, Pond and, unless told
 * otherwise, Spot draw over it and note their outlines in roads and spots. IsPaved reads those two
 * lists for IsFree, so they must be laid before plants are scattered, or plants may land on them.
 * DressRoads likewise sees only the roads already there. Much of the variation comes from the
 * shared Random, so another order of calls gives another place from the same seed.
 */
using System.Numerics;

namespace Game.Content;

// Meadows, roads, yards and water: all flat, each a finger's breadth above the one before.
public sealed partial class Landscape
{
    /// <summary>
    /// Side of a grass square. Halving it makes four times as many triangles.
    /// </summary>
    const float Cell = 3;

    /// <summary>
    /// Way is the smoothed middle line, not the points given to Road. Width is the full width
    /// without the border.
    /// </summary>
    readonly List<(Vector2[] Way, float Width)> roads = [];
    /// <summary>
    /// Radii are the half axes of an ellipse along X and Z, before Disc makes its rim uneven.
    /// </summary>
    readonly List<(Vector2 Middle, Vector2 Radii)> spots = [];

    /// <summary>
    /// Measures on the ground plane only, so the height of the place does not matter. A larger near
    /// widens roads and spots alike.
    /// </summary>
    bool IsPaved(Vector3 place, float near)
    {
        var p = new Vector2(place.X, place.Z);
        foreach (var (way, width) in roads)
            for (var i = 1; i < way.Length; i++)
            {
                Vector2 from = way[i - 1], along = way[i] - from;
                // Share of the stretch at which p lies beside it. The clamp measures from the
                // nearer end when p lies beyond: from (0,0) along (2,0), p at (3,1) gives 1.5, so
                // 1, and a distance of about 1.41.
                var t = Math.Clamp(Vector2.Dot(p - from, along) / along.LengthSquared(), 0, 1);
                if (Vector2.Distance(p, from + along * t) < width / 2 + near) return true;
            }
        // Dividing by the widened radii turns the ellipse into a unit circle. With radii (3,2) and
        // near 1, an offset of (2,0) becomes (0.5,0), which is inside.
        foreach (var (middle, radii) in spots)
            if (((p - middle) / (radii + new Vector2(near))).LengthSquared() < 1) return true;
        return false;
    }

    /// <summary>Grass in soft patches over a rectangle.</summary>
    public void Meadow(Vector2 from, Vector2 to)
    {
        // Rounding up covers the whole rectangle but may run past its far edges: a width of 10
        // gives 4 columns, so 12.
        int columns = (int)MathF.Ceiling((to.X - from.X) / Cell), rows = (int)MathF.Ceiling((to.Y - from.Y) / Cell);
        Vector3 At(int x, int z)
        {
            // Only inner corners are shifted, by up to 1.05 each way. The rim stays straight, so
            // the meadow keeps its outline. Spread gives a shared corner the same shift for all
            // its squares, so no cracks open.
            var inner = x > 0 && z > 0 && x < columns && z < rows;
            return new(from.X + (x + (inner ? Spread(x, z, 1) * 0.35f : 0)) * Cell, 0,
                from.Y + (z + (inner ? Spread(x, z, 2) * 0.35f : 0)) * Cell);
        }
        for (var x = 0; x < columns; x++)
            for (var z = 0; z < rows; z++)
            {
                Vector3 a = At(x, z), b = At(x, z + 1), c = At(x + 1, z + 1), d = At(x + 1, z);
                var builder = ground.At((a + c) / 2);
                // The diagonal changes from square to square like a chessboard, so that the folds
                // do not all run one way.
                if ((x + z) % 2 == 0)
                {
                    builder.Triangle(a, b, c, GrassAt((a + b + c) / 3));
                    builder.Triangle(a, c, d, GrassAt((a + c + d) / 3));
                }
                else
                {
                    builder.Triangle(a, b, d, GrassAt((a + b + d) / 3));
                    builder.Triangle(b, c, d, GrassAt((b + c + d) / 3));
                }
            }
    }

    Color GrassAt(Vector3 p)
    {
        // The waves depend on the place alone, so patches run on across the edge between two
        // meadows. The sum stays between -2 and 2.
        var wave = MathF.Sin(p.X * 0.13f + 1.3f * MathF.Sin(p.Z * 0.07f)) + MathF.Sin(p.Z * 0.11f - 0.8f * MathF.Sin(p.X * 0.09f));
        var lush = Math.Clamp(wave * 0.28f + 0.55f + Random.Between(-0.1f, 0.1f), 0, 1) * (Colors.Grass.Length - 1);
        // Stopping one short of the end keeps tone + 1 within the array: with three tones and lush
        // at 2, tone is 1 and the blend gives the last one fully. Grass therefore needs at least
        // two tones.
        var tone = Math.Min((int)lush, Colors.Grass.Length - 2);
        return Random.Vary(Color.Lerp(Colors.Grass[tone], Colors.Grass[tone + 1], lush - tone), 0.018f);
    }

    /// <summary>From -1 to 1, the same for the same place.</summary>
    static float Spread(int x, int z, int kind)
    {
        // A hash instead of Random, so asking again for a corner gives the same answer and uses up
        // no draw. It relies on overflow wrapping around; kind separates the X shift from the Z
        // shift.
        var n = (uint)(x * 374761393 + z * 668265263 + kind * 974711);
        n = (n ^ n >> 13) * 1274126177;
        // Sixteen bits are stretched to the range: 0 gives -1 and 65535 gives 1.
        return (n >> 8 & 0xFFFF) / 32767.5f - 1;
    }

    /// <summary>A road through points, with ragged edges and the ruts of wheels.</summary>
    public void Road(float width, params Vector2[] through)
    {
        var way = Smooth(through, 2.2f);
        roads.Add((way, width));

        // The direction runs from the point before to the point after, so both stretches that meet
        // at i get the same corners and bends leave no gap. The ends use their only neighbour.
        Vector3 At(int i, float aside, float height)
        {
            var along = Vector2.Normalize(way[Math.Min(i + 1, way.Length - 1)] - way[Math.Max(i - 1, 0)]);
            return new(way[i].X + along.Y * aside, height, way[i].Y - along.X * aside);
        }
        // Fills the stretch from point i - 1 to i. The l values count to the left of the middle
        // line and the r values to the right; a negative one lies across it.
        void Band(int i, float l0, float r0, float l1, float r1, float height, Color color)
        {
            Vector3 a = At(i - 1, -l0, height), b = At(i, -l1, height), c = At(i, r1, height), d = At(i - 1, r0, height);
            ground.At((a + c) / 2).Quad(a, b, c, d, color);
        }
        var half = width / 2;
        var border = Color.Lerp(Colors.Road, Colors.Grass[0], 0.55f);
        // One number for each point, not each stretch, so that neighbouring bands meet at the same
        // edge.
        float[] Ragged(float from, float to) => [.. way.Select(_ => Random.Between(from, to))];
        float[] left = Ragged(-0.3f, 0.3f), right = Ragged(-0.3f, 0.3f);
        // Grass comes back here and there where no wheel rolls.
        float[] strip = [.. way.Select((_, i) => MathF.Max(0, MathF.Sin(i * 0.55f) * 0.25f + 0.12f + Random.Between(-0.05f, 0.05f)))];
        float[] rutNear = Ragged(-0.06f, 0.06f), rutFar = Ragged(-0.06f, 0.06f);
        for (var i = 1; i < way.Length; i++)
        {
            // On the left the border keeps 0.45 beyond the road. On the right the sign is turned,
            // so its width changes: an offset of 0.2 leaves 0.05, and -0.2 leaves 0.85.
            Band(i, half + 0.45f + left[i - 1], half + 0.45f - right[i - 1], half + 0.45f + left[i],
                half + 0.45f - right[i], 0.01f, Random.Vary(border, 0.02f));
            Band(i, half + left[i - 1], half + right[i - 1], half + left[i], half + right[i], 0.02f, Random.Vary(Colors.Road, 0.02f));
            if (width > 3)
                Band(i, strip[i - 1], strip[i - 1], strip[i], strip[i], 0.026f,
                    Random.Vary(Color.Lerp(Colors.Road, Colors.Grass[0], 0.5f), 0.02f));
            foreach (var side in new[] { -1, 1 })
            {
                // The rut's distance from the middle. For width 4 and side 1 it is 0.8, so the
                // band reaches from 0.58 to 1.02, give or take the wobble.
                var rut = side * width * 0.2f;
                Band(i, 0.22f + rutNear[i - 1] - rut, 0.22f + rutFar[i - 1] + rut, 0.22f + rutNear[i] - rut,
                    0.22f + rutFar[i] + rut, 0.03f, Random.Vary(Colors.Track, 0.02f));
            }
        }
    }

    /// <summary>Pebbles and tufts along the edges of all roads laid so far.</summary>
    public void DressRoads()
    {
        foreach (var (way, width) in roads)
            for (var i = 1; i < way.Length; i++)
            {
                var along = Vector2.Normalize(way[i] - way[i - 1]);
                for (var n = 0; n < 2; n++)
                {
                    // Picks a side, then a distance from just inside the road's edge to 0.7
                    // outside it.
                    var aside = (Random.Next(2) * 2 - 1) * (width / 2 + Random.Between(-0.1f, 0.7f));
                    var flat = way[i] + new Vector2(along.Y, -along.X) * aside + along * Random.Between(-1, 1);
                    var place = new Vector3(flat.X, 0, flat.Y);
                    // Skips what would lie on another road, as at a crossing. Ways are compared as
                    // references, so a road does not rule out its own edge.
                    if (roads.Any(r => r.Way != way && r.Way.Any(p => Vector2.Distance(p, flat) < r.Width / 2 + 0.6f))) continue;
                    if (Random.Next(3) == 0)
                        Strew(place,
                            b => b.Blob(new(0, 0.05f, 0), new(0.2f, 0.14f, 0.17f), Random.Vary(Colors.Rock, 0.08f),
                                Random.Next(), 0.2f, 3, 5), Random.Between(0.5f, 1.3f));
                    else Strew(place, b => b.GrassTuft(Colors, Random), Random.Between(0.7f, 1.1f));
                }
            }
    }

    /// <summary>A spot of bare soil, gravel or stone: a yard, a square, the ground under a tree.</summary>
    public void Spot(Vector2 middle, Vector2 radii, Color color, float height = 0.015f, bool keepFree = true)
    {
        // Without this entry the spot is only paint, and IsFree still lets things grow on it.
        if (keepFree) spots.Add((middle, radii));
        Disc(middle, radii, color, height, 0.12f);
    }

    void Disc(Vector2 middle, Vector2 radii, Color color, float height, float ragged)
    {
        // Larger discs get more corners: radii (3,3) give 16. Small ones keep at least 9, and 22
        // is the limit.
        var parts = Math.Clamp((int)(radii.Length() * 4), 9, 22);
        var rim = new Vector3[parts];
        for (var i = 0; i < parts; i++)
        {
            // With the sine as X, the rim turns the same way round as the triangles of Meadow, so
            // both face the same side.
            var (x, z) = MathF.SinCos(i * MathF.Tau / parts);
            var push = 1 + Random.Between(-ragged, ragged);
            rim[i] = new(middle.X + x * radii.X * push, height, middle.Y + z * radii.Y * push);
        }
        var builder = ground.At(new(middle.X, 0, middle.Y));
        for (var i = 0; i < parts; i++)
            builder.Triangle(new(middle.X, height, middle.Y), rim[i], rim[(i + 1) % parts], Random.Vary(color, 0.018f));
    }

    /// <summary>A pond with a sandy bank, stones and reeds.</summary>
    public void Pond(Vector2 middle, Vector2 radii)
    {
        // Kept free a little beyond the water, so scattered things stay off most of the bank.
        spots.Add((middle, radii + new Vector2(0.8f)));
        Disc(middle, radii + new Vector2(1), Color.Lerp(Colors.Road, Colors.Grass[0], 0.3f), 0.012f, 0.06f);
        Disc(middle, radii, Colors.Water, 0.02f, 0.05f);
        Disc(middle, radii * 0.78f, Color.Lerp(Colors.Water, Colors.DeepWater, 0.5f), 0.027f, 0.07f);
        Disc(middle, radii * 0.5f, Colors.DeepWater, 0.034f, 0.09f);
        // Of each three places one gets reeds, one a rock and one stays empty. None of them adds a
        // block.
        for (var i = 0; i < 22; i++)
        {
            var (x, z) = MathF.SinCos(i * MathF.Tau / 22 + Random.Between(-0.1f, 0.1f));
            var place = new Vector3(middle.X + x * (radii.X + 0.35f), 0, middle.Y + z * (radii.Y + 0.35f));
            if (i % 3 == 0) Put(place, 0, b => b.Reeds(Colors, Random));
            else if (i % 3 == 1) Put(place, Random.Next(360), b => b.Rock(Colors, Random), Random.Between(0.25f, 0.5f));
        }
        for (var i = 0; i < 5; i++) // lily pads
        {
            // Steps of about 109 degrees spread the five pads around the pond. Their height of
            // 0.045 lies above the topmost water at 0.034.
            var (x, z) = MathF.SinCos(i * 1.9f);
            var place = new Vector3(middle.X + x * radii.X * 0.6f, 0.045f, middle.Y + z * radii.Y * 0.6f);
            Put(place, Random.Next(360), b =>
            {
                b.Cone(Vector3.Zero, 0.42f, 0.4f, 0.03f, 8, Colors.Needles[^1].Shade(1.25f));
                if (i % 2 == 0) b.Cone(new(0.1f, 0.03f, 0), 0.08f, 0.2f, 0.14f, 6, Colors.Flowers[^1], Colors.Flowers[0]);
            });
        }
        // Slightly narrower than the water, so bodies can step just over its edge before they are
        // stopped.
        blocks.Add(new(new(middle.X, 0.3f, middle.Y), new(radii.X * 1.9f, 0.6f, radii.Y * 1.9f), 0,
            IsRound: MathF.Abs(radii.X - radii.Y) < 0.5f));
    }

    /// <summary>A curve through all points, in steps of about the same length.</summary>
    static Vector2[] Smooth(Vector2[] points, float step)
    {
        // A Catmull-Rom curve: each section runs from b to c, while a and d only shape its bends.
        // Needs at least one point.
        var way = new List<Vector2>();
        for (var i = 0; i + 1 < points.Length; i++)
        {
            // At the ends, where a neighbour is missing, the end point itself stands in.
            Vector2 a = points[Math.Max(i - 1, 0)], b = points[i], c = points[i + 1], d = points[Math.Min(i + 2, points.Length - 1)];
            // Rounded down, so steps come out no shorter than asked unless the section itself is:
            // 7 at a step of 2.2 gives 3 parts of about 2.33.
            var parts = Math.Max(1, (int)(Vector2.Distance(b, c) / step));
            for (var p = 0; p < parts; p++)
            {
                var t = p / (float)parts;
                way.Add(0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t));
            }
        }
        // Each section stops before its c, which the next one adds as its b. Only the very last
        // point is left to add.
        way.Add(points[^1]);
        return [.. way];
    }
}
