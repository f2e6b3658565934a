using System.Numerics;

namespace GameEngine;

/// <summary>The walkable ground as a grid of square cells. Only the largest connected region is kept. Immutable once baked.</summary>
public sealed partial class NavGrid
{
    public const float Cell = 0.5f;

    readonly int width, depth;
    readonly Vector2 corner;
    /// <summary>Each cell's area; -1 where it is not walkable.</summary>
    readonly int[] area;
    /// <summary>Each cell's nearest walkable cell, which may be itself.</summary>
    readonly int[] nearest;
    /// <summary>Height of the ground in hundredths.</summary>
    readonly short[] heights;

    /// <summary>The number of walkable cells.</summary>
    public int WalkableCells { get; private set; }

    public bool IsWalkable(Vector3 point) => IsWalkable(Flat(point));

    /// <summary>Finds the nearest walkable point within a distance, also from outside the map.</summary>
    public bool Nearest(Vector3 point, float within, out Vector3 found)
    {
        found = point;
        if (WalkableCells == 0) return false;
        var at = Nearest(Flat(point));
        var ground = new Vector3(at.X, HeightAt(at), at.Y);
        if (Vector3.DistanceSquared(ground, point) > within * within) return false;
        found = ground;
        return true;
    }

    /// <summary>Whether the straight line between two points is walkable.</summary>
    public bool IsStraight(Vector3 from, Vector3 to) => IsStraight(Flat(from), Flat(to));

    internal int Width => width;

    internal int Cells => area.Length;

    internal int AreaAt(Vector2 point) => area[CellAt(point)];

    internal bool IsOpen(int cell, out int areaOfCell)
    {
        areaOfCell = (uint)cell < (uint)area.Length ? area[cell] : -1;
        return areaOfCell >= 0;
    }

    internal static Vector2 Flat(Vector3 point) => new(point.X, point.Z);

    internal float HeightAt(Vector2 point) => heights[CellAt(point)] / 100f;

    internal bool IsWalkable(Vector2 point)
    {
        int x = Column(point.X), z = Row(point.Y);
        return (uint)x < (uint)width && (uint)z < (uint)depth && area[z * width + x] >= 0;
    }

    internal Vector2 Nearest(Vector2 point)
    {
        if (IsWalkable(point)) return point;
        const float Inside = Cell / 2 - 0.01f;
        var middle = Middle(nearest[CellAt(point)]);
        return Vector2.Clamp(point, middle - new Vector2(Inside), middle + new Vector2(Inside));
    }

    internal bool IsStraight(Vector2 from, Vector2 to)
    {
        int x = Column(from.X), z = Row(from.Y), lastX = Column(to.X), lastZ = Row(to.Y);
        if (!Has(x, z) || !Has(lastX, lastZ)) return false;
        var cell = z * width + x;
        if (area[cell] < 0) return false;
        var way = to - from;
        int stepX = way.X >= 0 ? 1 : -1, stepZ = way.Y >= 0 ? 1 : -1;
        float acrossX = Cell / MathF.Max(MathF.Abs(way.X), 1e-9f), acrossZ = Cell / MathF.Max(MathF.Abs(way.Y), 1e-9f);
        var nextX = MathF.Abs(corner.X + (x + (stepX > 0 ? 1 : 0)) * Cell - from.X) / Cell * acrossX;
        var nextZ = MathF.Abs(corner.Y + (z + (stepZ > 0 ? 1 : 0)) * Cell - from.Y) / Cell * acrossZ;
        var rowStep = stepZ * width;
        for (var left = Math.Abs(lastX - x) + Math.Abs(lastZ - z); left > 0; left--)
        {
            if (nextX < nextZ)
            {
                nextX += acrossX;
                cell += stepX;
            }
            else
            {
                nextZ += acrossZ;
                cell += rowStep;
            }
            if ((uint)cell >= (uint)area.Length || area[cell] < 0) return false;
        }
        return true;
    }

    int Column(float x) => (int)MathF.Floor((x - corner.X) / Cell);

    int Row(float z) => (int)MathF.Floor((z - corner.Y) / Cell);

    bool Has(int x, int z) => (uint)x < (uint)width && (uint)z < (uint)depth;

    /// <summary>The cell of a point; outside the map, the nearest at its rim.</summary>
    internal int CellAt(Vector2 point) =>
        Math.Clamp(Row(point.Y), 0, depth - 1) * width + Math.Clamp(Column(point.X), 0, width - 1);

    internal Vector2 Middle(int cell) => corner + new Vector2(cell % width + 0.5f, cell / width + 0.5f) * Cell;
}
