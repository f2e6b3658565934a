/*
 * Splits the walkable ground into small connected areas and finds one crossing point for each pair
 * that touches. FindAreas replaces the 0 of each walkable cell with an area id, leaves -1 alone,
 * collects the border cells of each pair and has MostCentral choose among them. It has to run
 * after KeepLargest, which reads 0 as walkable but not yet numbered.
 */
using System.Numerics;

namespace GameEngine;

// The coarse map for long ways: squares of cells, cut where walls part them.
public sealed partial class NavGrid
{
    const int AreaCells = 16;

    /// <summary>Each area's crossings into its neighbours.</summary>
    internal readonly NavDoor[][] Doors;

    NavDoor[][] FindAreas()
    {
        // Ids start at 0, so walkable cells are moved off 0 first; otherwise Fill could not tell
        // area 0 from cells it has yet to reach.
        const int Open = int.MaxValue;
        for (var cell = 0; cell < area.Length; cell++) if (area[cell] >= 0) area[cell] = Open;
        var count = 0;
        // Fill renumbers a cell as it stacks it, so none enters twice and one square's worth of
        // room is enough.
        var stack = new int[AreaCells * AreaCells];
        for (var z0 = 0; z0 < depth; z0 += AreaCells)
            for (var x0 = 0; x0 < width; x0 += AreaCells)
            {
                int x1 = Math.Min(width, x0 + AreaCells), z1 = Math.Min(depth, z0 + AreaCells);
                for (var z = z0; z < z1; z++)
                    for (var x = x0; x < x1; x++)
                    {
                        if (area[z * width + x] != Open) continue;
                        Fill(z * width + x, Open, count++, x0, z0, x1, z1, stack);
                    }
            }

        var borders = new Dictionary<(int, int), List<int>>();
        for (var z = 0; z < depth; z++)
            for (var x = 0; x < width; x++)
            {
                var cell = z * width + x;
                if (area[cell] < 0) continue;
                if (x + 1 < width) Note(cell, cell + 1);
                if (z + 1 < depth) Note(cell, cell + width);
                // Across a corner, where all four squares are open.
                if (x + 1 >= width || z + 1 >= depth || (x + 1) % AreaCells != 0 || (z + 1) % AreaCells != 0) continue;
                if (area[cell + 1] < 0 || area[cell + width] < 0 || area[cell + width + 1] < 0) continue;
                Note(cell, cell + width + 1);
                Note(cell + 1, cell + width);
            }
        var doors = new List<NavDoor>[count];
        for (var i = 0; i < count; i++) doors[i] = [];
        foreach (var ((a, b), cells) in borders)
        {
            var at = MostCentral(cells);
            doors[a].Add(new(b, at));
            doors[b].Add(new(a, at));
        }
        return [.. doors.Select(d => d.ToArray())];

        void Note(int cell, int other)
        {
            int a = area[cell], b = area[other];
            if (a == b || b < 0) return;
            // The lower id goes first, so areas 5 and 2 share the key (2, 5) from whichever side
            // they are met.
            var key = (Math.Min(a, b), Math.Max(a, b));
            if (!borders.TryGetValue(key, out var cells)) borders[key] = cells = [];
            cells.Add(cell);
        }
    }

    Vector2 MostCentral(List<int> cells)
    {
        var middle = Vector2.Zero;
        foreach (var cell in cells) middle += Middle(cell) / cells.Count;
        // The average can lie in a wall where a border is split, so a listed cell's middle is
        // returned: columns 2, 3 and 9 average 4.67 and give 3.
        return cells.Select(Middle).MinBy(at => Vector2.DistanceSquared(at, middle));
    }
}

/// <summary>A crossing from one navigation area into another.</summary>
readonly record struct NavDoor(int To, Vector2 At);
