using System.Text;
using System.Text.Json;

namespace Game.Ui;

/// <summary>
/// The icons of one package. The file is large and few icons are used, so only their offsets are indexed and each is read on demand.
/// </summary>
sealed class IconSet
{
    readonly byte[] text = [];
    readonly Dictionary<string, int> places = [];

    /// <param name="file">Seen from the folder of the program. When it is missing, the set is empty.</param>
    public IconSet(string file)
    {
        try { text = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, file)); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineConsole.Warning($"The icons of {file} are missing: {e.Message}");
            return;
        }
        // "name": { "body": ...  Found by its body, an icon costs no reading of the long path within.
        var all = text.AsSpan();
        var body = "\"body\""u8;
        for (int at = 0, next; (next = all[at..].IndexOf(body)) >= 0; at += next + body.Length)
        {
            var start = all[..(at + next)].LastIndexOf((byte)'{');
            var end = start < 0 ? -1 : all[..start].LastIndexOf((byte)'"');
            var name = end < 0 ? -1 : all[..end].LastIndexOf((byte)'"');
            if (name >= 0) places[Encoding.UTF8.GetString(all[(name + 1)..end])] = start;
        }
    }

    public bool IsEmpty => places.Count == 0;

    /// <summary>Returns the body of the icon's SVG.</summary>
    public string? Find(string name)
    {
        if (!places.TryGetValue(name, out var place)) return null;
        var reader = new Utf8JsonReader(text.AsSpan(place));
        return JsonDocument.TryParseValue(ref reader, out var icon) ? icon.RootElement.GetProperty("body").GetString() : null;
    }
}
