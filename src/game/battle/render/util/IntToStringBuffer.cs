using System.Globalization;

namespace Game.Battle.Render;

/// <summary>Caches the decimal texts of integers, so that counters which change every frame allocate nothing.</summary>
public static class IntToStringBuffer
{
    const int LastPrepared = 1000;

    static readonly Dictionary<int, string> buffer = [];
    static bool initialized;

    /// <summary>The same string object for every call with the same value; empty for a negative one.</summary>
    public static string Get(int value)
    {
        if (value < 0) return "";
        Initialize();
        return buffer.TryGetValue(value, out var text) ? text : Add(value);
    }

    public static void Initialize()
    {
        if (initialized) return;
        for (var value = 0; value <= LastPrepared; value++) Add(value);
        initialized = true;
    }

    static string Add(int value) => buffer[value] = value.ToString(CultureInfo.InvariantCulture);
}
