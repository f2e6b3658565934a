/*
 * Keeps solids in numbered slots and finds those that a ray enters or a box touches. A solid is
 * entered in each 4 by 4 square that its bounds cover, seen from above, as a link in that cell's
 * chain; very large ones go to a separate list. Cast walks the squares along the ray and Near
 * scans those under a box, both marking slots in seen so that chains sharing a solid test it once
 * per search. A slot is valid from Add to Remove. Its links are found again through its stored
 * bounds, so those may change only through Move.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace GameEngine;

/// <summary>
/// A spatial hash of solids. Its cells wrap around, so the world needs no bounds; solids from another repetition are rejected by their
/// own bounds.
/// </summary>
sealed class SolidGrid<T> where T : class
{
    const float Square = 4;
    /// <summary>
    /// Must be a power of two because Index wraps by masking. The pattern repeats after 256 * 4 =
    /// 1024 units.
    /// </summary>
    const int Side = 256;
    /// <summary>What covers more squares than this (the ground, as a rule) is looked at in every search.</summary>
    const int MostSquares = 256;

    /// <summary>
    /// The head entry of each cell's chain. A zeroed array means that all chains are empty.
    /// </summary>
    readonly int[] first = new int[Side * Side];
    /// <summary>
    /// Runs parallel to entrySolid: one holds the next link, the other the slot. Unused entries are
    /// chained through it too, from freeEntry.
    /// </summary>
    int[] nextEntry = new int[4096];
    int[] entrySolid = new int[4096];
    int entries = 1; // 0 ends a chain
    int freeEntry;

    Solid[] solids = new Solid[256];
    T?[] owners = new T?[256];
    /// <summary>
    /// The number of the last search that looked at a slot. Searches count from 1, so a fresh 0
    /// never matches.
    /// </summary>
    int[] seen = new int[256];
    int[] freeSlots = new int[256];
    int used, free, search;
    readonly List<int> wide = [];
    /// <summary>
    /// Only ever grows: removing or moving a solid does not shrink it, so it may be larger than
    /// needed but never too small.
    /// </summary>
    Vector3 min = new(float.PositiveInfinity), max = new(float.NegativeInfinity);

    public int Count => used - free;

    public T Owner(int slot) => owners[slot]!;

    public T? OwnerOrNone(int slot) => owners[slot];

    /// <summary>
    /// Refers into the array itself, which Add may replace when it grows; do not hold the reference
    /// across an Add.
    /// </summary>
    public ref readonly Solid this[int slot] => ref solids[slot];

    public int Add(in Solid solid, T owner)
    {
        // Freed slots are reused last in, first out, so a slot number kept after Remove may come
        // to mean another solid.
        var slot = free > 0 ? freeSlots[--free] : used++;
        // Only a new slot can reach the length, and the four arrays share one size, so they must
        // grow together.
        if (slot == solids.Length)
        {
            Array.Resize(ref solids, slot * 2);
            Array.Resize(ref owners, slot * 2);
            Array.Resize(ref seen, slot * 2);
            Array.Resize(ref freeSlots, slot * 2);
        }
        owners[slot] = owner;
        solids[slot] = solid;
        Enter(slot);
        return slot;
    }

    public void Remove(int slot)
    {
        Leave(slot);
        // A null owner marks the slot as free; All relies on it, since the old solid stays in the
        // array.
        owners[slot] = null;
        freeSlots[free++] = slot;
    }

    public void Move(int slot, in Solid solid)
    {
        // Most small moves stay within the same squares, so the chains, or the place in the wide
        // list, remain right and only the shape is replaced.
        if (Squares.Of(solids[slot].Min, solids[slot].Max) == Squares.Of(solid.Min, solid.Max))
        {
            solids[slot] = solid;
            Widen(solid);
            return;
        }
        // Leave reads the old bounds to find the links, so it must run before the new solid is
        // stored.
        Leave(slot);
        solids[slot] = solid;
        Enter(slot);
    }

    /// <summary>The nearest solid that a ray enters, among the layers of the mask; -1 without one.</summary>
    public int Cast(Vector3 origin, Vector3 way, int mask, ref float nearest, ref Vector3 normal)
    {
        var found = -1;
        var inverse = new Vector3(Inverse(way.X), Inverse(way.Y), Inverse(way.Z));
        // Wide solids go first: a hit on one shortens the walk through the squares below.
        foreach (var slot in wide) Try(slot, origin, way, inverse, mask, ref nearest, ref normal, ref found);

        // Nothing is met outside the bounds of everything: that keeps endless rays short.
        float t = 0, end = nearest;
        if (!Crosses(min, max, origin, inverse, ref t, ref end)) return found;

        // A new number makes all old marks stale without clearing them; only when the numbers run
        // out are they wiped.
        if (++search == int.MaxValue) { Array.Clear(seen); search = 1; }
        var at = origin + way * t;
        int x = (int)MathF.Floor(at.X / Square), z = (int)MathF.Floor(at.Z / Square);
        int stepX = way.X >= 0 ? 1 : -1, stepZ = way.Z >= 0 ? 1 : -1;
        float acrossX = MathF.Abs(inverse.X) * Square, acrossZ = MathF.Abs(inverse.Z) * Square;
        // The fraction of the ray at which it crosses into the next column. From X 1 with way 8
        // that is (4 - 1) / 8 = 0.375, and then another 4 / 8 = 0.5 for each further column.
        var nextX = ((x + (stepX > 0 ? 1 : 0)) * Square - origin.X) * inverse.X;
        var nextZ = ((z + (stepZ > 0 ? 1 : 0)) * Square - origin.Z) * inverse.Z;
        while (true)
        {
            for (var entry = first[Index(x, z)]; entry != 0; entry = nextEntry[entry])
            {
                var slot = entrySolid[entry];
                if (seen[slot] == search) continue;
                seen[slot] = search;
                Try(slot, origin, way, inverse, mask, ref nearest, ref normal, ref found);
            }
            var next = MathF.Min(nextX, nextZ);
            // Solids in later squares cannot be entered before this crossing, so a hit up to here
            // is final. A hit beyond it is not, as the next square may hold something nearer.
            if (next > end || next >= nearest) return found;
            if (nextX < nextZ)
            {
                x += stepX;
                nextX += acrossX;
            }
            else
            {
                z += stepZ;
                nextZ += acrossZ;
            }
        }
    }

    /// <summary>Writes down the solids whose bounds touch a box, as many as there is room for.</summary>
    public int Near(Vector3 low, Vector3 high, int mask, Span<int> into)
    {
        if (++search == int.MaxValue) { Array.Clear(seen); search = 1; }
        var count = 0;
        // Wide solids are in no chain and so need no mark.
        foreach (var slot in wide)
            if (Touches(slot, low, high, mask) && count < into.Length) into[count++] = slot;
        var squares = Squares.Of(low, high);
        // A box wider than the grid visits cells again through the wrapping; the marks keep slots
        // from being written twice.
        for (var z = squares.Z0; z <= squares.Z1; z++)
            for (var x = squares.X0; x <= squares.X1; x++)
                for (var entry = first[Index(x, z)]; entry != 0; entry = nextEntry[entry])
                {
                    var slot = entrySolid[entry];
                    if (seen[slot] == search) continue;
                    seen[slot] = search;
                    if (Touches(slot, low, high, mask) && count < into.Length) into[count++] = slot;
                }
        return count;
    }

    /// <summary>Copies of all solids on the layers of the mask.</summary>
    public Solid[] All(int mask)
    {
        var all = new List<Solid>(Count);
        for (var slot = 0; slot < used; slot++)
            if (owners[slot] != null && (solids[slot].LayerBit & mask) != 0) all.Add(solids[slot]);
        return [.. all];
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    void Try(int slot, Vector3 origin, Vector3 way, Vector3 inverse, int mask, ref float nearest, ref Vector3 normal, ref int found)
    {
        ref var solid = ref solids[slot];
        if ((solid.LayerBit & mask) == 0) return;
        // Bounds that begin beyond the nearest hit so far are rejected before the costlier shape
        // test. The slot is noted only when Enters has also updated nearest and normal.
        float enter = 0, leave = nearest;
        if (Crosses(solid.Min, solid.Max, origin, inverse, ref enter, ref leave)
            && solid.Enters(origin, way, ref nearest, ref normal)) found = slot;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static bool Crosses(Vector3 min, Vector3 max, Vector3 origin, Vector3 inverse, ref float enter, ref float leave)
    {
        // The fractions at which the ray meets the two planes of each axis. Min and Max sort them,
        // as a negative way meets the far plane first.
        var a = (min - origin) * inverse;
        var b = (max - origin) * inverse;
        var near = Vector3.Min(a, b);
        var far = Vector3.Max(a, b);
        enter = MathF.Max(MathF.Max(near.X, near.Y), MathF.Max(near.Z, enter));
        leave = MathF.Min(MathF.Min(far.X, far.Y), MathF.Min(far.Z, leave));
        // Equality counts, so bounds that are flat along an axis can still be crossed.
        return enter <= leave;
    }

    bool Touches(int slot, Vector3 low, Vector3 high, int mask)
    {
        ref var solid = ref solids[slot];
        return (solid.LayerBit & mask) != 0
            && solid.Min.X <= high.X && solid.Max.X >= low.X && solid.Min.Y <= high.Y && solid.Max.Y >= low.Y
            && solid.Min.Z <= high.Z && solid.Max.Z >= low.Z;
    }

    void Enter(int slot)
    {
        ref var solid = ref solids[slot];
        Widen(solid);
        var squares = Squares.Of(solid.Min, solid.Max);
        // Leave makes the same test on the same bounds and so looks in the place where the solid
        // was put.
        if (squares.AreMany)
        {
            wide.Add(slot);
            return;
        }
        for (var z = squares.Z0; z <= squares.Z1; z++)
            for (var x = squares.X0; x <= squares.X1; x++)
            {
                var entry = NewEntry();
                entrySolid[entry] = slot;
                // By reference, so that the new entry becomes the head of the chain in place.
                ref var head = ref first[Index(x, z)];
                nextEntry[entry] = head;
                head = entry;
            }
    }

    void Leave(int slot)
    {
        var squares = Squares.Of(solids[slot].Min, solids[slot].Max);
        if (squares.AreMany)
        {
            wide.Remove(slot);
            return;
        }
        for (var z = squares.Z0; z <= squares.Z1; z++)
            for (var x = squares.X0; x <= squares.X1; x++)
            {
                // Follows references to the links themselves, so that unlinking the head and a
                // later entry is the same step. The loop has no check for the chain's end: the
                // slot must have been entered with exactly these bounds.
                ref var link = ref first[Index(x, z)];
                while (entrySolid[link] != slot) link = ref nextEntry[link];
                var entry = link;
                link = nextEntry[entry];
                nextEntry[entry] = freeEntry;
                freeEntry = entry;
            }
    }

    int NewEntry()
    {
        if (freeEntry != 0)
        {
            var entry = freeEntry;
            freeEntry = nextEntry[entry];
            return entry;
        }
        if (entries == nextEntry.Length)
        {
            Array.Resize(ref nextEntry, entries * 2);
            Array.Resize(ref entrySolid, entries * 2);
        }
        return entries++;
    }

    void Widen(in Solid solid)
    {
        min = Vector3.Min(min, solid.Min);
        max = Vector3.Max(max, solid.Max);
    }

    // Large instead of infinite, so that zero times it is zero.
    static float Inverse(float way) => MathF.Abs(way) > 1e-12f ? 1 / way : way < 0 ? -1e12f : 1e12f;

    /// <summary>
    /// Masking also wraps negatives: column -1 becomes 255 and column 256 becomes 0.
    /// </summary>
    static int Index(int x, int z) => (z & Side - 1) * Side + (x & Side - 1);

    readonly record struct Squares(int X0, int Z0, int X1, int Z1)
    {
        /// <summary>
        /// Widened to long because the clamped range allows 500001 squares a side, whose product
        /// overflows an int. 16 by 16 squares still go into chains, 17 by 16 do not.
        /// </summary>
        public bool AreMany => (long)(X1 - X0 + 1) * (Z1 - Z0 + 1) > MostSquares;

        public static Squares Of(Vector3 low, Vector3 high) => new(At(low.X), At(low.Z), At(high.X), At(high.Z));

        // Far outside, where a lost body may be, all squares are one.
        static int At(float v) => (int)MathF.Floor(Math.Clamp(v, -1e6f, 1e6f) / Square);
    }
}
