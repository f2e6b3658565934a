/*
 * Walks lists by index from the first element on and does its work at the call, so later changes
 * to the source do not alter a returned collection. Any and the predicate form of FirstOrDefault
 * rest on FindIndex and Find, and Except looks its elements up in the set from ToHashSet. Results
 * keep the order of the source, apart from sets and dictionaries, which promise none. RandomItem
 * accepts a null list; the others throw on it.
 */
namespace Game.Util;

/// <summary>
/// Queries over lists for code that runs every frame: plain loops by index, no enumerators. On a list they take the
/// place of the language's own queries, and their results are new lists, not views.
/// </summary>
public static class RichLinq
{
    /// <summary>
    /// Stops at the first element that fails; an empty list gives true.
    /// </summary>
    public static bool All<T>(this IReadOnlyList<T> source, Func<T, bool> predicate)
    {
        Check(source, predicate);
        for (var i = 0; i < source.Count; i++)
            if (!predicate(source[i])) return false;
        return true;
    }

    public static bool Any<T>(this IReadOnlyList<T> source, Func<T, bool> predicate) => source.FindIndex(predicate) >= 0;

    public static int Count<T>(this IReadOnlyList<T> source, Func<T, bool> predicate)
    {
        Check(source, predicate);
        var count = 0;
        for (var i = 0; i < source.Count; i++)
            if (predicate(source[i])) count++;
        return count;
    }

    /// <summary>
    /// Stops at the first match. For value types a match equal to default looks like no match:
    /// searching numbers for 0 gives 0 either way, so use FindIndex where that matters.
    /// </summary>
    public static T? Find<T>(this IReadOnlyList<T> source, Func<T, bool> predicate)
    {
        Check(source, predicate);
        for (var i = 0; i < source.Count; i++)
        {
            // Read once, so the element tested is the one returned.
            var item = source[i];
            if (predicate(item)) return item;
        }
        return default;
    }

    /// <summary>
    /// Gives -1 when nothing matches, which Any relies on.
    /// </summary>
    public static int FindIndex<T>(this IReadOnlyList<T> source, Func<T, bool> predicate)
    {
        Check(source, predicate);
        for (var i = 0; i < source.Count; i++)
            if (predicate(source[i])) return i;
        return -1;
    }

    public static T? FirstOrDefault<T>(this IReadOnlyList<T> source) => source.Count > 0 ? source[0] : default;

    public static T? FirstOrDefault<T>(this IReadOnlyList<T> source, Func<T, bool> predicate) => source.Find(predicate);

    /// <summary>
    /// Folds from left to right, feeding each result into the next call; an empty list gives the
    /// seed unchanged.
    /// </summary>
    public static TSum Aggregate<T, TSum>(this IReadOnlyList<T> source, TSum seed, Func<TSum, T, TSum> accumulator)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(accumulator);
        var sum = seed;
        for (var i = 0; i < source.Count; i++) sum = accumulator(sum, source[i]);
        return sum;
    }

    public static List<TResult> Select<T, TResult>(this IReadOnlyList<T> source, Func<T, TResult> selector)
    {
        Check(source, selector);
        var result = new List<TResult>(source.Count);
        for (var i = 0; i < source.Count; i++) result.Add(selector(source[i]));
        return result;
    }

    public static List<T> Where<T>(this IReadOnlyList<T> source, Func<T, bool> predicate)
    {
        Check(source, predicate);
        // Starts without a capacity, since the number of matches is not known before the loop.
        var result = new List<T>();
        for (var i = 0; i < source.Count; i++)
        {
            var item = source[i];
            if (predicate(item)) result.Add(item);
        }
        return result;
    }

    /// <summary>Made for short lists: each element is searched for in the result.</summary>
    public static List<T> Distinct<T>(this IReadOnlyList<T> source)
    {
        ArgumentNullException.ThrowIfNull(source);
        var result = new List<T>();
        for (var i = 0; i < source.Count; i++)
            if (!result.Contains(source[i])) result.Add(source[i]);
        return result;
    }

    /// <summary>Keeps the order, and what stands in the source twice.</summary>
    public static List<T> Except<T>(this IReadOnlyList<T> source, IReadOnlyList<T> second)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(second);
        // A set makes each test a hash look-up instead of a walk through the second list. Elements
        // are compared by their default equality.
        var unwanted = second.ToHashSet();
        var result = new List<T>();
        for (var i = 0; i < source.Count; i++)
            if (!unwanted.Contains(source[i])) result.Add(source[i]);
        return result;
    }

    /// <summary>
    /// Puts the same value in each place, so a reference type gives many references to one object.
    /// A null value throws.
    /// </summary>
    public static List<T> Repeat<T>(T source, int count)
    {
        ArgumentNullException.ThrowIfNull(source);
        // A negative capacity would throw; with Max a negative count gives an empty list, as the
        // loop does not run either.
        var result = new List<T>(Math.Max(count, 0));
        for (var i = 0; i < count; i++) result.Add(source);
        return result;
    }

    /// <summary>
    /// Copies the list but not its elements: adding to the copy leaves the source alone, while
    /// changing a shared object shows in both.
    /// </summary>
    public static List<T> ToList<T>(this IReadOnlyList<T> source)
    {
        ArgumentNullException.ThrowIfNull(source);
        var result = new List<T>(source.Count);
        for (var i = 0; i < source.Count; i++) result.Add(source[i]);
        return result;
    }

    public static T[] ToArray<T>(this IReadOnlyList<T> source)
    {
        ArgumentNullException.ThrowIfNull(source);
        var result = new T[source.Count];
        for (var i = 0; i < result.Length; i++) result[i] = source[i];
        return result;
    }

    /// <summary>
    /// Duplicates fall together silently, so the set may be smaller than the list.
    /// </summary>
    public static HashSet<T> ToHashSet<T>(this IReadOnlyList<T> source)
    {
        ArgumentNullException.ThrowIfNull(source);
        var result = new HashSet<T>();
        for (var i = 0; i < source.Count; i++) result.Add(source[i]);
        return result;
    }

    public static Dictionary<TKey, T> ToDictionary<T, TKey>(this IReadOnlyList<T> source, Func<T, TKey> selector) where TKey : notnull
    {
        Check(source, selector);
        var result = new Dictionary<TKey, T>(source.Count);
        // Add throws on a key that is already there, so the selector must give each element a key
        // of its own.
        for (var i = 0; i < source.Count; i++) result.Add(selector(source[i]), source[i]);
        return result;
    }

    public static void ForEach<T>(this IReadOnlyList<T> source, Action<T> action)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(action);
        // Count is read anew on each turn. An action that appends to the list makes the loop visit
        // the new elements too, and one that removes the current element makes it skip the next.
        for (var i = 0; i < source.Count; i++) action(source[i]);
    }

    /// <summary>
    /// The upper bound is exclusive, so a list of 3 gives an index of 0, 1 or 2. A null or empty
    /// list gives default.
    /// </summary>
    public static T? RandomItem<T>(this IReadOnlyList<T>? source) =>
        source is { Count: > 0 } ? source[Chance.Int(0, source.Count)] : default;

    /// <summary>
    /// Taking a plain object and Delegate lets one method serve every element type. The exception
    /// names predicate even where the caller's parameter is a selector.
    /// </summary>
    static void Check(object? source, Delegate? predicate)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(predicate);
    }
}
