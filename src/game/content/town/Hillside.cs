/*
 * Defines the ground through functions of x that give the edges and heights of its levels, and
 * builds the meshes from those same functions. At and IsLevel answer questions about the ground
 * with them, so a changed curve moves both the mesh and whatever is placed by it. Meadow, Terrace
 * and Crag lay turf with Lawn, and the latter two then line their front edge with RockFace. The
 * viewer is towards negative z.
 */
using System.Numerics;
using Game.Content.Maps;
using static Game.Content.Town.TownKit;
using static GameEngine.Color;

namespace Game.Content.Town;

/// <summary>The town's ground: a meadow, a terrace behind it and a crag on that, each with a rock face towards the viewer.</summary>
static class Hillside
{
    public const float TerraceHeight = 2.8f, HalfWidth = 46, Front = -32;

    const float Cell = 1.25f, CragEnd = -4;

    /// <summary>The z of the terrace's rock face.</summary>
    public static float TerraceEdge(float x) =>
        3.1f + 0.55f * MathF.Sin(x * 0.42f) + 0.3f * MathF.Sin(x * 0.9f + 1) - 7 * Ramp(MathF.Abs(x), 27, 46);

    /// <summary>The z behind which the terrace falls away into the valley.</summary>
    public static float Ridge(float x) => 16 + MathF.Sin(x * 0.3f) - 3 * Ramp(x, 14, 30) + 6 * Ramp(x, 32, 46);

    public static float CragEdge(float x) => 11.5f + 0.7f * MathF.Sin(x * 0.5f) + 3 * Ramp(x, -12, CragEnd) - 3 * Ramp(-x, 28, 46);

    public static float CragRidge(float x) => CragEdge(x) + 2 + 16 * Ramp(-x, -CragEnd, 30);

    /// <summary>
    /// At CragEnd the ramp is 0 and the crag is level with the terrace, so it grows out of it
    /// without a step. It reaches 2.8 + 5.4 = 8.2 at x = -14.
    /// </summary>
    public static float CragHeight(float x) => TerraceHeight + 5.4f * Ramp(-x, -CragEnd, 14);

    /// <summary>The point of the ground at (x, z).</summary>
    public static Vector3 At(float x, float z) => new(x, z < TerraceEdge(x) ? 0 : z < CragEdge(x) ? TerraceHeight : CragHeight(x), z);

    /// <summary>Whether a point is on level ground, at least a margin away from every rock face and ridge.</summary>
    public static bool IsLevel(Vector2 point, float margin) =>
        MathF.Abs(point.Y - TerraceEdge(point.X)) > margin
        && (point.X > CragEnd ? point.Y < Ridge(point.X) : point.Y < CragRidge(point.X) && MathF.Abs(point.Y - CragEdge(point.X)) > margin);

    /// <summary>
    /// The grass runs 1 past the terrace's edge, so that it continues beneath the rocks. At x = 0
    /// the 28 rows are about 1.3 deep, close to Cell.
    /// </summary>
    public static void Meadow(MeshBuilder b, Palette colors, Random dice) =>
        Lawn(b, HalfWidth, _ => Front, x => TerraceEdge(x) + 1, _ => 0, 28, dice);

    public static void Terrace(MeshBuilder b, Palette colors, Random dice)
    {
        Lawn(b, HalfWidth, TerraceEdge, Ridge, _ => TerraceHeight, 11, dice);
        RockFace(b, HalfWidth, TerraceEdge, 0, _ => TerraceHeight, dice);
    }

    public static void Crag(MeshBuilder b, Palette colors, Random dice)
    {
        Lawn(b, CragEnd, CragEdge, CragRidge, CragHeight, 10, dice);
        // RockFace measures its height at x + 1, so stopping 1 before CragEnd keeps that height
        // above zero.
        RockFace(b, CragEnd - 1, CragEdge, TerraceHeight, CragHeight, dice);
    }

    /// <summary>A strip with ragged edges on level ground: a path, a brook.</summary>
    public static void Ribbon(MeshBuilder b, Vector2[] path, float width, float height, Color color)
    {
        // A corner depends only on its path point and side, with no dice, so adjoining quads meet.
        // The side also goes into the noise, which lets the two edges differ. A path of fewer than
        // two points draws nothing.
        Vector3 Edge(int i, int side) =>
            (path[i] + Paths.Right(path, i) * side * width * (0.42f + 0.16f * Noise.At(path[i], side))).AtHeight(height);
        for (var i = 1; i < path.Length; i++) b.Quad(Edge(i - 1, -1), Edge(i, -1), Edge(i, 1), Edge(i - 1, 1), color);
    }

    /// <summary>
    /// Eases from 0 to 1 with no kink at either end, and stays there outside the range: a quarter
    /// of the way gives 0.156, halfway 0.5. The two bounds must differ, or the division fails.
    /// </summary>
    static float Ramp(float value, float from, float to)
    {
        var t = Math.Clamp((value - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    static void Lawn(MeshBuilder b, float right, Func<float, float> front, Func<float, float> back, Func<float, float> height, int rows,
        Random dice)
    {
        Vector3 Corner(int column, int row)
        {
            // Row 0 is left unjittered so that the lawn starts exactly on the front curve.
            // Neighbouring cells compute shared corners anew, so dice must not be used here.
            var grid = row == 0 ? new(column, 0) : Noise.Jittered(column, row, rows, 0.32f);
            var x = -HalfWidth + grid.X * Cell;
            return new(x, height(x), float.Lerp(front(x), back(x), grid.Y / rows));
        }
        for (var column = 0; -HalfWidth + column * Cell < right; column++)
            for (var row = 0; row < rows; row++)
            {
                Vector3 near = Corner(column, row), far = Corner(column + 1, row + 1);
                Vector3 left = Corner(column, row + 1), opposite = Corner(column + 1, row);
                b.Triangle(near, left, far, Grass(left, dice)).Triangle(near, far, opposite, Grass(opposite, dice));
            }
    }

    static Color Grass(Vector3 point, Random dice)
    {
        // Broad patches are mixed with finer ones. At lush 1 the colour is Grass[1], and at 2 it
        // is Grass[2].
        var lush = 2.3f * Noise.Smooth(point.Flat() / 7, 5) + 0.7f * Noise.Smooth(point.Flat() / 2.5f, 6) - 0.55f;
        return dice.Vary(Lerp(Lerp(Colors.Grass[0], Colors.Grass[1], lush), Colors.Grass[2], lush - 1), 0.018f);
    }

    /// <summary>Columns of rock in layers, each with a cap of turf.</summary>
    static void RockFace(MeshBuilder b, float right, Func<float, float> edge, float foot, Func<float, float> top, Random dice)
    {
        for (var x = -HalfWidth; x < right; x += dice.Between(1, 1.6f))
        {
            float height = top(x + 1) - foot, radius = dice.Between(1.05f, 1.4f);
            // The terrace's 2.8 gives 2 layers and the crag's full 5.4 gives 4. Low faces still
            // get one.
            var layers = Math.Max(1, (int)(height / 1.3f));
            for (var layer = 0; layer < layers; layer++)
            {
                var forward = (layers - 1 - layer) * 0.22f + dice.Between(0, 0.3f);
                var at = new Vector3(x + dice.Between(-0.25f, 0.25f), foot, edge(x) + 0.6f - forward);
                var isTop = layer == layers - 1;
                // Each layer starts at the foot, the lower ones shorter and further forward. Even
                // the highest draw, layer + 1.3, leaves them below the top one.
                var rise = isTop ? height - 0.2f : height * (layer + dice.Between(0.6f, 1.3f)) / layers;
                var stone = dice.Vary(Lerp(Colors.Rock, Rgb(0xA88A68), dice.NextSingle()), 0.07f);
                b.Within(at, dice.Next(360), _ =>
                {
                    b.Cone(default, radius * 1.08f, radius * 0.9f, rise, 5, stone, dice.Next(3) == 0 ? Grass(at, dice) : stone);
                    if (!isTop) return;
                    // The cap ends 0.005 to 0.03 below the full height, so it stays just under the
                    // lawn it borders.
                    b.Cone(new(0, rise - 0.12f, 0), radius, radius, dice.Between(0.29f, 0.315f), 5, Colors.Grass[2], Grass(at, dice));
                });
            }
        }
    }
}
