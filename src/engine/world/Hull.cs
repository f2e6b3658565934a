using System.Numerics;

namespace GameEngine;

/// <summary>
/// The shell of a mesh, for outlines: its larger solids with their vertices welded, each vertex with the direction in which it
/// moves when the shell is inflated.
/// </summary>
sealed class Hull
{
    /// <summary>Solids smaller than this share of the whole mesh are left out: they would add triangles but hardly any pixels.</summary>
    const float SmallestSolid = 0.25f;

    public readonly (Vector3 Position, Vector3 Outward)[] Vertices;
    public readonly uint[] Indices;

    public Hull(Mesh mesh)
    {
        var (points, indices) = Weld(mesh);
        var isKept = FindLargeSolids(points, indices, mesh.Radius * 2 * SmallestSolid);
        var outward = new Vector3[points.Count];
        for (var i = 0; i < indices.Length; i++)
        {
            // Weighting by the corner's angle makes the result independent of how a face was cut into triangles.
            var first = i - i % 3;
            var next = Vector3.Normalize(points[indices[first + (i + 1) % 3]] - points[indices[i]]);
            var previous = Vector3.Normalize(points[indices[first + (i + 2) % 3]] - points[indices[i]]);
            var normal = Vector3.Cross(next, previous);
            if (normal.LengthSquared() > 1e-10f)
                outward[indices[i]] += Vector3.Normalize(normal) * MathF.Acos(Math.Clamp(Vector3.Dot(next, previous), -1, 1));
        }

        var vertices = new List<(Vector3, Vector3)>();
        var newIndex = new uint[points.Count];
        for (var i = 0; i < points.Count; i++)
        {
            newIndex[i] = (uint)vertices.Count;
            if (isKept[i]) vertices.Add((points[i], outward[i] / MathF.Max(outward[i].Length(), 1e-6f)));
        }
        Vertices = [.. vertices];
        Indices = [.. indices.Where(index => isKept[index]).Select(index => newIndex[index])];
    }

    static (List<Vector3> Points, int[] Indices) Weld(Mesh mesh)
    {
        var points = new List<Vector3>();
        var known = new Dictionary<Vector3, int>();
        var indices = new int[mesh.Indices.Length];
        for (var i = 0; i < indices.Length; i++)
        {
            var position = mesh.Vertices[mesh.Indices[i]].Position;
            var key = Vector3.Round(position * 2048) + Vector3.Zero; // adding zero turns -0 into 0
            if (known.TryAdd(key, points.Count)) points.Add(position);
            indices[i] = known[key];
        }
        return (points, indices);
    }

    /// <summary>For each point, whether the connected solid that it belongs to has a diagonal of at least the given length.</summary>
    static bool[] FindLargeSolids(List<Vector3> points, int[] indices, float leastDiagonal)
    {
        var parents = Enumerable.Range(0, points.Count).ToArray();
        int RootOf(int point)
        {
            while (parents[point] != point) point = parents[point] = parents[parents[point]];
            return point;
        }
        for (var i = 0; i < indices.Length; i++) parents[RootOf(indices[i])] = RootOf(indices[i - i % 3]);

        Vector3[] min = [.. points], max = [.. points];
        for (var i = 0; i < points.Count; i++)
        {
            var root = RootOf(i);
            (min[root], max[root]) = (Vector3.Min(min[root], points[i]), Vector3.Max(max[root], points[i]));
        }
        return [.. parents.Select(RootOf).Select(root => Vector3.Distance(min[root], max[root]) >= leastDiagonal)];
    }
}
