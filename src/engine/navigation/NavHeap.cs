/*
 * Keeps key and place pairs in one array as a binary tree, where slot i has its children at 2i + 1
 * and 2i + 2 and no child's key is below its parent's.
 */
namespace GameEngine;

/// <summary>A binary min-heap for the path search.</summary>
sealed class NavHeap
{
    (float Key, int Place)[] items = new (float, int)[256];
    int count;

    public void Clear() => count = 0;

    /// <summary>
    /// A place already in the heap is not looked up but added again, so the caller must skip
    /// outdated entries when they are popped.
    /// </summary>
    public void Push(float key, int place)
    {
        if (count == items.Length) Array.Resize(ref items, count * 2);
        var at = count++;
        while (at > 0)
        {
            var parent = (at - 1) / 2;
            if (items[parent].Key <= key) break;
            items[at] = items[parent];
            at = parent;
        }
        items[at] = (key, place);
    }

    public bool Pop(out float key, out int place)
    {
        if (count == 0)
        {
            key = 0;
            place = -1;
            return false;
        }
        (key, place) = items[0];
        // The last entry must find a new slot: smaller children move up from the root until it
        // fits.
        var last = items[--count];
        var at = 0;
        while (at * 2 + 1 < count)
        {
            var child = at * 2 + 1;
            if (child + 1 < count && items[child + 1].Key < items[child].Key) child++;
            if (last.Key <= items[child].Key) break;
            items[at] = items[child];
            at = child;
        }
        // After the only entry is popped, this just rewrites slot 0, which is no longer counted.
        items[at] = last;
        return true;
    }
}
