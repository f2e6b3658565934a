using System.Diagnostics.CodeAnalysis;

namespace Game.Util;

/// <summary>Dictionary look-ups that forgive a missing dictionary, and a missing key.</summary>
public static class RichDictionary
{
    public static bool ContainsKeySafe<TKey, T>([NotNullWhen(true)] this IReadOnlyDictionary<TKey, T>? source, TKey key) =>
        source != null && source.ContainsKey(key);

    public static T? GetSafe<TKey, T>(this IReadOnlyDictionary<TKey, T>? source, TKey? key) =>
        source != null && key is not null && source.TryGetValue(key, out var value) ? value : default;
}
