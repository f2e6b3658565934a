using System.Numerics;

namespace Game.Content.Maps;

/// <summary>What a spot of a map is taken by.</summary>
[Flags]
enum Use : ushort
{
    None = 0,
    Solid = 1,
    Road = 2,
    Paved = 4,
    Water = 8,
    Indoors = 16,
    Reserved = 32,
    Bush = 64,
    /// <summary>Something hides it from the camera.</summary>
    Screened = 128,
    /// <summary>Within the map's outline.</summary>
    Playable = 256,
}

/// <summary>A raster of what a map's ground is used for, and of how many flat layers lie on it.</summary>
sealed class GroundUse(float halfSide)
{
    public const float Cell = 0.5f;

    readonly int side = (int)(2 * halfSide / Cell);
    readonly Use[] uses = new Use[(int)(2 * halfSide / Cell) * (int)(2 * halfSide / Cell)];
    readonly byte[] layers = new byte[(int)(2 * halfSide / Cell) * (int)(2 * halfSide / Cell)];

    public Use At(Vector2 point) => uses[Index(point.Y) * side + Index(point.X)];

    /// <summary>All uses within a circle.</summary>
    public Use Around(Vector2 point, float radius)
    {
        var found = At(point);
        for (var row = Index(point.Y - radius); row <= Index(point.Y + radius); row++)
        {
            var aside = Middle(row) - point.Y;
            var half = MathF.Sqrt(MathF.Max(radius * radius - aside * aside, 0));
            for (int column = Index(point.X - half), last = Index(point.X + half); column <= last; column++)
                found |= uses[row * side + column];
        }
        return found;
    }

    public void Mark(Region region, Use use)
    {
        foreach (var (first, count) in Runs(region))
            foreach (ref var cell in uses.AsSpan(first, count)) cell |= use;
    }

    /// <summary>
    /// Lays two flat layers over some regions, and returns the number of the lower: it is above all that lies there already.
    /// </summary>
    public int Cover(IEnumerable<Region> regions)
    {
        var runs = regions.SelectMany(Runs).ToList();
        var top = GroundMeshes.LastFixedLayer;
        foreach (var (first, count) in runs)
            foreach (var layer in layers.AsSpan(first, count)) top = Math.Max(top, layer);
        foreach (var (first, count) in runs) layers.AsSpan(first, count).Fill((byte)(top + 2));
        return top + 1;
    }

    /// <summary>The cells whose centres lie in a region, row by row.</summary>
    IEnumerable<(int First, int Count)> Runs(Region region)
    {
        var crossings = new List<float>();
        var outline = region.Outline;
        for (var row = Index(region.Min.Y); row <= Index(region.Max.Y); row++)
        {
            var z = Middle(row);
            crossings.Clear();
            for (int i = 0, last = outline.Length - 1; i < outline.Length; last = i++)
            {
                Vector2 a = outline[last], b = outline[i];
                if (a.Y > z != b.Y > z) crossings.Add(a.X + (z - a.Y) / (b.Y - a.Y) * (b.X - a.X));
            }
            crossings.Sort();
            for (var i = 1; i < crossings.Count; i += 2)
            {
                int from = Index(crossings[i - 1] + Cell / 2), to = Index(crossings[i] - Cell / 2);
                if (to >= from) yield return (row * side + from, to - from + 1);
            }
        }
    }

    int Index(float coordinate) => Math.Clamp((int)((coordinate + halfSide) / Cell), 0, side - 1);

    float Middle(int index) => (index + 0.5f) * Cell - halfSide;
}
