using System.Buffers;
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace GameEngine;

/// <summary>
/// Small values kept under a key between two runs: whole numbers, fractions and texts. Each write is in the file when the
/// call returns. A key read as another kind than it was written counts as absent.
/// </summary>
public static class Preferences
{
    static readonly JsonWriterOptions readable = new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    static SortedDictionary<string, object>? values;

    static SortedDictionary<string, object> Values => values ??= Read();

    static string File => Path.Join(DataFolder.Path, "preferences.json");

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

    static T Get<T>(string key, T absent) => Values.TryGetValue(key, out var value) && value is T typed ? typed : absent;

    static void Set(string key, object value)
    {
        if (Values.TryGetValue(key, out var old) && old.Equals(value)) return;
        Values[key] = value;
        Write();
    }

    static SortedDictionary<string, object> Read()
    {
        var read = new SortedDictionary<string, object>(StringComparer.Ordinal);
        if (!System.IO.File.Exists(File)) return read;
        try
        {
            using var json = JsonDocument.Parse(System.IO.File.ReadAllBytes(File));
            foreach (var entry in json.RootElement.EnumerateObject()) read[entry.Name] = ValueOf(entry.Value);
            return read;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException)
        {
            EngineConsole.Warning($"The preferences could not be read and begin anew. The old ones are in {WholeFile.SetAside(File)}");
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
        var text = new ArrayBufferWriter<byte>();
        using (var json = new Utf8JsonWriter(text, readable))
        {
            json.WriteStartObject();
            foreach (var (key, value) in Values)
            {
                json.WritePropertyName(key);
                if (value is string s) json.WriteStringValue(s);
                else if (value is int n) json.WriteNumberValue(n);
                else json.WriteRawValue(WithPoint((float)value));
            }
            json.WriteEndObject();
        }
        try
        {
            WholeFile.Write(File, text.WrittenSpan, untilOnDisk);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The values stay in memory, and the next write tries again with all of them.
            EngineConsole.Error("The preferences could not be written", e);
        }
    }

    /// <summary>The point or the exponent tells a fraction from a whole number when the file is read.</summary>
    static string WithPoint(float value)
    {
        var text = value.ToString(CultureInfo.InvariantCulture);
        return text.AsSpan().IndexOfAny('.', 'E') >= 0 ? text : text + ".0";
    }
}
