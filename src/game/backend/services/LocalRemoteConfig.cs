/*
 * Keeps configuration values as text in three dictionaries: the defaults, the active overrides,
 * and a fetched set that waits for activation. Fetch reads the file into the waiting set, Activate
 * swaps it in, and the getters look in the active set before the defaults.
 */
using System.Globalization;
using Newtonsoft.Json;
using Serilog;

namespace Game.Backend;

/// <summary>The desktop stand-in for remote configuration: the defaults, overridden by "remotes.json" in the data folder.</summary>
public sealed class LocalRemoteConfig : IRemoteConfig
{
    readonly Dictionary<string, string> defaults = [];
    Dictionary<string, string> active = [];
    /// <summary>
    /// Null means that nothing waits for Activate; an empty dictionary is a completed fetch without
    /// overrides.
    /// </summary>
    Dictionary<string, string>? fetched;

    static string File => Path.Join(DataFolder.Path, "remotes.json");

    public bool DeveloperMode { get; set; }

    public void SetDefaults(IReadOnlyDictionary<string, object> values)
    {
        // The invariant culture matches the parsing in the getters, so 1.5 is stored as "1.5"
        // whatever the system's language.
        foreach (var (key, value) in values) defaults[key] = Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
    }

    public async Task Fetch()
    {
        try
        {
            var bytes = System.IO.File.Exists(File) ? await System.IO.File.ReadAllBytesAsync(File) : null;
            fetched = Json.FromJson<Dictionary<string, string>>(bytes) ?? [];
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning("{File} cannot be read, so the defaults are used: {Cause}", File, e.Message);
            // An empty set rather than null, so the next Activate also drops earlier overrides.
            fetched = [];
        }
    }

    public bool Activate()
    {
        if (fetched == null) return false;
        // The whole set is replaced, not merged: a key that is absent from the new file returns to
        // its default.
        active = fetched;
        fetched = null;
        return true;
    }

    public IReadOnlyList<string> Keys => [.. defaults.Keys.Union(active.Keys)];

    public bool GetBool(string key) => Read(key, (string text, out bool value) => bool.TryParse(text, out value));

    public long GetLong(string key) =>
        Read(key, (string text, out long value) => long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value));

    public double GetDouble(string key) =>
        Read(key, (string text, out double value) => double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value));

    /// <summary>
    /// Only a missing or null override falls through to the default; an empty one counts as a
    /// value.
    /// </summary>
    public string GetText(string key) => active.GetValueOrDefault(key) ?? defaults.GetValueOrDefault(key) ?? "";

    public Task<string> RequestInstanceId() => Task.FromResult(Guid.NewGuid().ToString("N"));

    delegate bool Parser<T>(string text, out T value);

    /// <summary>Values that cannot be parsed are ignored.</summary>
    T Read<T>(string key, Parser<T> parse) where T : struct
    {
        // With an override "abc" and a default "3", GetLong fails to parse the first and returns
        // 3. Without a usable default either, the result is 0 or false.
        if (active.TryGetValue(key, out var text) && parse(text, out var value)) return value;
        if (defaults.TryGetValue(key, out text) && parse(text, out value)) return value;
        return default;
    }
}
