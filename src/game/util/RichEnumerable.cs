/*
 * Tests, joins, reorders and picks from sequences. The tests, CountSafe, AsString and
 * RandomElement answer a null source with true, 0, an empty text or default, whereas Randomize and
 * ForEach throw. Randomize leaves the drawing to the lazy Draw, which works on its own copy, so
 * the source stays as it was; Shuffle and Swap change the caller's list.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game.Util;

/// <summary>Tests that forgive null, joined texts, and random order and picks, over any sequence.</summary>
public static class RichEnumerable
{
    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? text) => string.IsNullOrEmpty(text);

    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this ICollection<T>? source) => source is not { Count: > 0 };

    /// <summary>
    /// Any may have to start the sequence, so a lazy source can run up to its first element here
    /// and again when it is read.
    /// </summary>
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this IEnumerable<T>? source) => source == null || !source.Any();

    public static int CountSafe<T>(this IEnumerable<T>? source) => source?.Count() ?? 0;

    public static IEnumerable<T> NotNull<T>(this IEnumerable<T?> source) where T : class => source.OfType<T>();

    public static string AsString<T>(this IEnumerable<T>? source, Func<T, string?> text) =>
        source == null ? "" : string.Join(", ", source.Select(text));

    public static string AsString<T>(this IEnumerable<T>? source, string separator) =>
        source == null ? "" : string.Join(separator, source);

    /// <summary>In random order; each pass draws anew.</summary>
    public static IEnumerable<T> Randomize<T>(this IEnumerable<T> source) => source.Randomize(new Random());

    /// <inheritdoc cref="Randomize{T}(IEnumerable{T})"/>
    public static IEnumerable<T> Randomize<T>(this IEnumerable<T> source, Random range)
    {
        // Checked here because the body of an iterator such as Draw runs only when the first
        // element is asked for, so a null would surface far from the call.
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(range);
        return Draw(source, range);
    }

    static IEnumerable<T> Draw<T>(IEnumerable<T> source, Random range)
    {
        var left = new List<T>(source);
        for (var i = 0; i < left.Count; i++)
        {
            // Slots before i are spent, so the draw covers only i and later. With A, B, C and a
            // first draw of 2, C is returned, A moves to slot 2, and the next draw picks from B
            // and A.
            var drawn = range.Next(i, left.Count);
            yield return left[drawn];
            // Keeps the element of slot i, which no later draw can reach; the drawn one is
            // overwritten and cannot come again.
            left[drawn] = left[i];
        }
    }

    public static T? RandomElement<T>(this IEnumerable<T>? source)
    {
        // A lazy source is run twice, once to count and once to fetch, so it must give the same
        // elements both times.
        var count = source.CountSafe();
        return count > 0 ? source!.ElementAt(Chance.Int(0, count)) : default;
    }

    /// <summary>
    /// Mixes the list in place. It always swaps the first element, so not every order is equally likely:
    /// good for looks, not for fairness.
    /// </summary>
    public static void Shuffle<T>(this IList<T> list)
    {
        for (var left = list.Count; left >= 1; left--) list.Swap(0, Chance.Int(0, left));
    }

    public static void Swap<T>(this IList<T> list, int i, int j) => (list[i], list[j]) = (list[j], list[i]);

    public static void ForEach<T>(this IEnumerable<T> source, Action<T> action)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(action);
        foreach (var item in source) action(item);
    }
}
