using System.Numerics;

namespace GameEngine;

// How the grid comes about. A pure maker: it may run on a worker.
public sealed partial class NavGrid
{
    /// <summary>The distance kept between an agent's centre and any solid. Gaps of 1.8 or more stay open at any angle.</summary>
    const float Clearance = 0.54f;
    /// <summary>What ends below this is ground; what begins above a walker's head is scenery.</summary>
    const float GroundTop = 0.35f, Head = 1.8f;
    const short NoGround = short.MinValue;

    /// <summary>The grid of upright boxes and cylinders that are in no scene. Safe on any thread.</summary>
    public static NavGrid Bake(IEnumerable<(Vector3 Center, Vector3 Size, float Yaw, bool IsRound)> shapes) => new(
    [
        .. shapes.Select(shape =>
        {
            var pose = Matrix4x4.CreateFromQuaternion(Directions.Yaw(shape.Yaw)) * Matrix4x4.CreateTranslation(shape.Center);
            return shape.IsRound ? Solid.Round(SolidKind.Cylinder, pose, shape.Size.X / 2, shape.Size.Y) : Solid.Box(pose, shape.Size);
        }),
    ]);

    internal NavGrid(Solid[] solids)
    {
        Vector2 low = new(float.PositiveInfinity), high = new(float.NegativeInfinity);
        foreach (var solid in solids)
            if (IsGround(solid))
            {
                low = Vector2.Min(low, Flat(solid.Min));
                high = Vector2.Max(high, Flat(solid.Max));
            }
        var isEmpty = low.X > high.X;
        corner = isEmpty ? default : low;
        width = isEmpty ? 1 : Math.Max(1, (int)MathF.Ceiling((high.X - low.X) / Cell));
        depth = isEmpty ? 1 : Math.Max(1, (int)MathF.Ceiling((high.Y - low.Y) / Cell));
        area = new int[width * depth];
        nearest = new int[area.Length];
        heights = new short[area.Length];

        Array.Fill(heights, NoGround);
        foreach (var solid in solids)
            if (IsGround(solid)) LayGround(solid);
        for (var cell = 0; cell < area.Length; cell++) area[cell] = heights[cell] == NoGround ? -1 : 0;
        foreach (var solid in solids)
            if (!IsGround(solid) && solid.Max.Y > GroundTop && solid.Min.Y < Head) Block(solid);
        KeepLargest();
        FindNearest();
        for (var cell = 0; cell < area.Length; cell++)
            if (heights[cell] == NoGround) heights[cell] = heights[nearest[cell]] == NoGround ? (short)0 : heights[nearest[cell]];
        Doors = FindAreas();
    }

    static bool IsGround(in Solid solid) => solid.IsUpright && solid.Top is <= GroundTop and > -1;

    void LayGround(in Solid solid)
    {
        var height = (short)MathF.Round(solid.Top * 100);
        var top = solid.Top;
        foreach (var cell in CellsUnder(solid, 0))
        {
            if (heights[cell] >= height) continue;
            var at = Middle(cell);
            if (solid.Distance(new(at.X, top, at.Y), top, out _) < 0.001f) heights[cell] = height;
        }
    }

    void Block(in Solid solid)
    {
        // Only the way aside counts, so look at it within the solid's own height.
        float low = MathF.Max(GroundTop, solid.Min.Y + 0.01f), high = MathF.Max(low, MathF.Min(Head, solid.Max.Y - 0.01f));
        foreach (var cell in CellsUnder(solid, Clearance))
        {
            if (area[cell] < 0) continue;
            var at = Middle(cell);
            if (solid.Distance(new(at.X, low, at.Y), high, out _) < Clearance) area[cell] = -1;
        }
    }

    IEnumerable<int> CellsUnder(Solid solid, float margin)
    {
        int x0 = Math.Max(0, Column(solid.Min.X - margin)), x1 = Math.Min(width - 1, Column(solid.Max.X + margin));
        int z0 = Math.Max(0, Row(solid.Min.Z - margin)), z1 = Math.Min(depth - 1, Row(solid.Max.Z + margin));
        for (var z = z0; z <= z1; z++)
            for (var x = x0; x <= x1; x++)
                yield return z * width + x;
    }

    /// <summary>Numbers what hangs together, and closes all but the largest.</summary>
    void KeepLargest()
    {
        var stack = new int[area.Length];
        int number = 0, largest = 0;
        for (var start = 0; start < area.Length; start++)
        {
            if (area[start] != 0) continue;
            var size = Fill(start, 0, ++number, 0, 0, width, depth, stack);
            if (size <= WalkableCells) continue;
            WalkableCells = size;
            largest = number;
        }
        for (var cell = 0; cell < area.Length; cell++) area[cell] = area[cell] == largest && largest > 0 ? 0 : -1;
    }

    /// <summary>Flood-fills the connected cells of one id with another, within a rectangle. The stack then lists them.</summary>
    int Fill(int start, int old, int number, int x0, int z0, int x1, int z1, int[] stack)
    {
        int count = 1, done = 0;
        stack[0] = start;
        area[start] = number;
        while (done < count)
        {
            var cell = stack[done++];
            int x = cell % width, z = cell / width;
            if (x > x0) Visit(cell - 1);
            if (x < x1 - 1) Visit(cell + 1);
            if (z > z0) Visit(cell - width);
            if (z < z1 - 1) Visit(cell + width);
        }
        return count;

        void Visit(int cell)
        {
            if (area[cell] != old) return;
            area[cell] = number;
            stack[count++] = cell;
        }
    }

    /// <summary>
    /// Computes each cell's nearest walkable cell with an exact distance transform: first along the columns, then as the lower envelope
    /// of their parabolas along the rows.
    /// </summary>
    void FindNearest()
    {
        if (WalkableCells == 0) return;
        const int Far = 1 << 20;
        var rowOf = new int[area.Length]; // the nearest walkable row in the same column
        for (var x = 0; x < width; x++)
        {
            var last = -Far;
            for (var z = 0; z < depth; z++)
            {
                if (area[z * width + x] >= 0) last = z;
                rowOf[z * width + x] = last;
            }
            last = Far;
            for (var z = depth - 1; z >= 0; z--)
            {
                if (area[z * width + x] >= 0) last = z;
                if (last - z < z - rowOf[z * width + x]) rowOf[z * width + x] = last;
            }
        }
        var columns = new int[width];
        var from = new double[width + 1];
        for (var z = 0; z < depth; z++)
        {
            var row = z * width;
            var count = 0;
            for (var x = 0; x < width; x++)
            {
                if (Math.Abs(rowOf[row + x]) >= Far) continue;
                var begins = double.NegativeInfinity;
                while (count > 0 && (begins = Meet(columns[count - 1], x)) <= from[count - 1]) count--;
                columns[count] = x;
                from[count++] = count == 1 ? double.NegativeInfinity : begins;
            }
            for (int x = 0, i = 0; x < width; x++)
            {
                while (i + 1 < count && from[i + 1] < x) i++;
                nearest[row + x] = rowOf[row + columns[i]] * width + columns[i];
            }

            double Meet(int a, int b)
            {
                double up = rowOf[row + a] - z, down = rowOf[row + b] - z;
                return (down * down + (double)b * b - up * up - (double)a * a) / (2.0 * (b - a));
            }
        }
    }
}
