using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace GameEngine;

/// <summary>
/// A persistent key-value store for ints, floats and strings. Each write is in the file when the call returns. A key read as a
/// different type counts as absent.
/// </summary>
public static class Preferences
{
    static readonly JsonSerializerOptions readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    static SortedDictionary<string, Entry>? values;

    static SortedDictionary<string, Entry> Values => values ??= Read();

    static string File => Path.Join(DataFolder.Path, "preferences.json");

    /// <summary>Reads the file now rather than at its first use, so that the caller can report one that is not readable.</summary>
    public static void Load() => values = Read();

    public static int GetInt(string key, int absent = 0) => Get(key, absent);
    public static float GetFloat(string key, float absent = 0) => Get(key, absent);
    public static string GetText(string key, string absent = "") => Get(key, absent);

    public static void SetInt(string key, int value) => Set(key, value);
    public static void SetText(string key, string value) => Set(key, value);

    public static void SetFloat(string key, float value)
    {
        if (!float.IsFinite(value)) throw new ArgumentOutOfRangeException(nameof(value), value, "Only numbers can be kept.");
        Set(key, value);
    }

    public static bool Has(string key) => Values.ContainsKey(key);

    public static void Delete(string key)
    {
        if (Values.Remove(key)) Write();
    }

    public static void DeleteAll()
    {
        Values.Clear();
        Write();
    }

    /// <summary>Returns once the disk has it all.</summary>
    public static void Flush() => Write(untilOnDisk: true);

    internal static void Forget() => values = null;

    static T Get<T>(string key, T absent) => Values.TryGetValue(key, out var entry) && entry.Value is T value ? value : absent;

    static void Set(string key, object value)
    {
        if (Values.TryGetValue(key, out var old) && old.Value.Equals(value)) return;
        Values[key] = new(key, value);
        Write();
    }

    static SortedDictionary<string, Entry> Read()
    {
        var read = new SortedDictionary<string, Entry>(StringComparer.Ordinal);
        if (!System.IO.File.Exists(File)) return read;
        try
        {
            using var json = JsonDocument.Parse(System.IO.File.ReadAllBytes(File));
            foreach (var entry in json.RootElement.EnumerateObject()) read[entry.Name] = new(entry.Name, ValueOf(entry.Value));
            return read;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException)
        {
            EngineConsole.Warning($"The preferences could not be read and begin anew. The old ones are in {AtomicFile.SetAside(File)}");
            return new(StringComparer.Ordinal);
        }
    }

    static object ValueOf(JsonElement value)
    {
        if (value.ValueKind == JsonValueKind.String) return value.GetString()!;
        if (value.GetRawText().AsSpan().IndexOfAny('.', 'E') >= 0) return value.GetSingle();
        return value.GetInt32();
    }

    static void Write(bool untilOnDisk = false)
    {
        var text = new MemoryStream(Values.Values.Sum(entry => entry.Line.Length + 2) + 4);
        text.Write("{\n"u8);
        var left = Values.Count;
        foreach (var entry in Values.Values)
        {
            text.Write(entry.Line);
            text.Write(--left > 0 ? ",\n"u8 : "\n"u8);
        }
        text.Write("}\n"u8);
        try
        {
            AtomicFile.Write(File, text.GetBuffer().AsSpan(0, (int)text.Length), untilOnDisk);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The values stay in memory, and the next write tries again with all of them.
            EngineConsole.Error("The preferences could not be written", e);
        }
    }

    /// <summary>A value with its cached line of the file: some values are long, and every write includes all of them.</summary>
    sealed class Entry(string key, object value)
    {
        public object Value => value;

        public byte[] Line { get; } = Encoding.UTF8.GetBytes($"{Quoted(key)}: {value switch
        {
            string text => Quoted(text),
            float fraction => WithPoint(fraction.ToString(CultureInfo.InvariantCulture)),
            _ => ((int)value).ToString(CultureInfo.InvariantCulture),
        }}");

        static string Quoted(string text) => JsonSerializer.Serialize(text, readable);

        /// <summary>A decimal point or an exponent distinguishes a float from an int when the file is read.</summary>
        static string WithPoint(string number) => number.AsSpan().IndexOfAny('.', 'E') >= 0 ? number : number + ".0";
    }
}
