using System.Text;
using System.Text.Json;

namespace Game.Ui;

/// <summary>The icons and flags of the installed packages, by their names there.</summary>
public static class Icons
{
    const int Side = 512;

    static readonly Sprite missing = Sprite.FromPath("M256 96a160 160 0 1 0 0 320a160 160 0 1 0 0-320zm0 48a112 112 0 1 1 0 224a112 112 0 1 1 0-224z", Side, Side);
    static readonly Dictionary<string, Sprite> shapes = [], flags = [];
    static readonly Lazy<JsonElement?> shapeSet = new(() => Load("content/icons/shapes.json")), flagSet = new(() => Load("content/icons/flags.json"));

    /// <summary>A shape that takes any colour; a plain ring when it is missing.</summary>
    public static Sprite Get(string name) => Find(name, shapes, shapeSet, static body => Sprite.FromPath(Paths(body), Side, Side));

    /// <summary>The same shape in colours of its own, with a line around it as wide as a share of its side.</summary>
    public static Sprite Outlined(string name, Color top, Color bottom, Color outline, float outlineWidth) =>
        shapeSet.Value is { } icons && icons.TryGetProperty(name, out var icon)
            ? Sprite.FromPath(Paths(icon.GetProperty("body").GetString()!), Side, Side, top, bottom, outline, outlineWidth * Side)
            : Get(name);

    /// <summary>The round flag of a country, by its two letters.</summary>
    public static Sprite Flag(string country) => Find(country.ToLowerInvariant(), flags, flagSet,
        static body => Sprite.FromSvg($"<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 {Side} {Side}\" width=\"{Side}\" height=\"{Side}\">{body}</svg>"));

    static Sprite Find(string name, Dictionary<string, Sprite> known, Lazy<JsonElement?> set, Func<string, Sprite> make)
    {
        if (known.TryGetValue(name, out var sprite)) return sprite;
        if (set.Value is { } icons)
        {
            if (icons.TryGetProperty(name, out var icon)) sprite = make(icon.GetProperty("body").GetString()!);
            else EngineConsole.Warning($"There is no icon \"{name}\".");
        }
        return known[name] = sprite ?? missing;
    }

    static string Paths(string body)
    {
        const string start = " d=\"";
        var paths = new StringBuilder();
        for (var at = body.IndexOf(start, StringComparison.Ordinal); at >= 0; at = body.IndexOf(start, at, StringComparison.Ordinal))
        {
            at += start.Length;
            var end = body.IndexOf('"', at);
            paths.Append(body, at, end - at).Append(' ');
        }
        return paths.ToString();
    }

    static JsonElement? Load(string file)
    {
        try { return JsonDocument.Parse(File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, file))).RootElement.GetProperty("icons"); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException or KeyNotFoundException)
        {
            EngineConsole.Warning($"The icons of {file} are missing: {e.Message}");
            return null;
        }
    }
}
