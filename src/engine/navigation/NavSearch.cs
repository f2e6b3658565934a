using System.Numerics;

namespace GameEngine;

/// <summary>
/// A hierarchical path search with reusable buffers, one search at a time. It finds the areas to cross, then the cells of the nearest
/// ones; an agent on a long path searches again as it goes.
/// </summary>
sealed class NavSearch
{
    /// <summary>How many areas ahead a path is computed cell by cell.</summary>
    const int AreasAhead = 4;
    const int Straight = 5, Diagonal = 7;

    readonly NavGrid grid;
    readonly NavHeap heap = new();
    readonly List<int> found = [];
    int search;

    readonly int[] areaSeen, areaFrom, inCorridor;
    readonly float[] areaCost;
    readonly Vector2[] areaEntry;

    readonly int[] cellSeen, cellFrom, cellCost;

    public NavSearch(NavGrid grid)
    {
        this.grid = grid;
        var areas = grid.Doors.Length;
        areaSeen = new int[areas];
        areaFrom = new int[areas];
        inCorridor = new int[areas];
        areaCost = new float[areas];
        areaEntry = new Vector2[areas];
        cellSeen = new int[grid.Cells];
        cellFrom = new int[grid.Cells];
        cellCost = new int[grid.Cells];
    }

    /// <summary>How many places were looked at so far: the measure of the work done.</summary>
    public long Work { get; private set; }

    /// <summary>Computes the path between two walkable points.</summary>
    public void Find(Vector2 from, Vector2 to, NavPath path)
    {
        search++;
        var (end, rest) = FindAreas(from, to);
        FindCells(grid.CellAt(from), grid.CellAt(end));

        path.Clear();
        path.Add(from);
        var corner = from;
        var last = from;
        // Straight as far as one can see from each corner.
        for (var i = found.Count - 2; i >= 0; i--)
        {
            var next = i == 0 ? end : grid.Middle(found[i]);
            if (last != corner && !grid.IsStraight(corner, next))
            {
                path.Add(last);
                corner = last;
            }
            last = next;
        }
        path.Add(end);
        path.Finish(rest);
    }

    /// <summary>Marks the areas to search. Returns this search's end point and the estimated length beyond it.</summary>
    (Vector2 End, float Beyond) FindAreas(Vector2 from, Vector2 to)
    {
        int start = grid.AreaAt(from), goal = grid.AreaAt(to);
        heap.Clear();
        areaSeen[start] = search;
        areaCost[start] = 0;
        areaFrom[start] = -1;
        areaEntry[start] = from;
        heap.Push(Vector2.Distance(from, to), start);
        while (heap.Pop(out var key, out var area))
        {
            Work++;
            if (area == goal) break;
            var entry = areaEntry[area];
            var cost = areaCost[area];
            if (key > cost + Vector2.Distance(entry, to) + 0.01f) continue; // found a shorter way since
            foreach (var door in grid.Doors[area])
            {
                var total = cost + Vector2.Distance(entry, door.At) + 0.1f;
                if (areaSeen[door.To] == search && areaCost[door.To] <= total) continue;
                areaSeen[door.To] = search;
                areaCost[door.To] = total;
                areaFrom[door.To] = area;
                areaEntry[door.To] = door.At;
                heap.Push(total + Vector2.Distance(door.At, to), door.To);
            }
        }

        var length = 0;
        for (var area = goal; area >= 0; area = areaFrom[area]) length++;
        var (end, rest) = (to, 0f);
        for (var area = goal; area >= 0; area = areaFrom[area], length--)
        {
            if (length > AreasAhead)
            {
                end = areaEntry[area];
                rest = areaCost[goal] + Vector2.Distance(areaEntry[goal], to) - areaCost[area];
                continue;
            }
            inCorridor[area] = search;
            foreach (var door in grid.Doors[area]) inCorridor[door.To] = search;
        }
        return (end, rest);
    }

    /// <summary>Stores the path's cells in <see cref="found"/>, in reverse order.</summary>
    void FindCells(int start, int goal)
    {
        var width = grid.Width;
        int goalX = goal % width, goalZ = goal / width;
        heap.Clear();
        cellSeen[start] = search;
        cellCost[start] = 0;
        cellFrom[start] = -1;
        heap.Push(Guess(start), start);
        while (heap.Pop(out var key, out var cell))
        {
            Work++;
            if (cell == goal) break;
            var cost = cellCost[cell];
            if (key > cost + Guess(cell)) continue;
            var x = cell % width;
            bool left = x > 0 && Try(cell - 1, Straight), right = x < width - 1 && Try(cell + 1, Straight);
            if (Try(cell - width, Straight))
            {
                if (left) Try(cell - width - 1, Diagonal);
                if (right) Try(cell - width + 1, Diagonal);
            }
            if (Try(cell + width, Straight))
            {
                if (left) Try(cell + width - 1, Diagonal);
                if (right) Try(cell + width + 1, Diagonal);
            }

            bool Try(int next, int step)
            {
                if (!grid.IsOpen(next, out var area)) return false;
                if (inCorridor[area] != search) return true;
                var total = cost + step;
                if (cellSeen[next] == search && cellCost[next] <= total) return true;
                cellSeen[next] = search;
                cellCost[next] = total;
                cellFrom[next] = cell;
                heap.Push(total + Guess(next), next);
                return true;
            }
        }
        found.Clear();
        for (var cell = goal; cell >= 0; cell = cellFrom[cell]) found.Add(cell);

        int Guess(int cell)
        {
            int x = Math.Abs(cell % width - goalX), z = Math.Abs(cell / width - goalZ);
            return Straight * Math.Max(x, z) + (Diagonal - Straight) * Math.Min(x, z);
        }
    }
}
