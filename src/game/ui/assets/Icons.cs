using System.Collections.Concurrent;
using System.Text;

namespace Game.Ui;

/// <summary>Loads icons and flags from the installed packages by name. Thread-safe.</summary>
public static class Icons
{
    const int Side = 512;

    static readonly Sprite missing =
        Sprite.FromPath("M256 96a160 160 0 1 0 0 320a160 160 0 1 0 0-320zm0 48a112 112 0 1 1 0 224a112 112 0 1 1 0-224z", Side, Side);
    static readonly ConcurrentDictionary<string, Sprite> shapes = [], flags = [];
    static readonly Lazy<IconSet> shapeSet = new(() => new("content/icons/shapes.json")),
        flagSet = new(() => new("content/icons/flags.json"));

    /// <summary>Reads the list of shapes. Any thread may do that, before the first is asked for.</summary>
    public static void Prepare() => _ = shapeSet.Value;

    /// <summary>A shape that takes any colour; a plain ring when it is missing.</summary>
    public static Sprite Get(string name) => Find(name, shapes, shapeSet, static body => Sprite.FromPath(Paths(body), Side, Side));

    /// <summary>The same shape in colours of its own, with a line around it as wide as a share of its side.</summary>
    public static Sprite Outlined(string name, Color top, Color bottom, Color outline, float outlineWidth) =>
        shapeSet.Value.Find(name) is { } body
            ? Sprite.FromPath(Paths(body), Side, Side, top, bottom, outline, outlineWidth * Side)
            : Get(name);

    /// <summary>The round flag of a country, by its two letters.</summary>
    public static Sprite Flag(string country) => Find(country.ToLowerInvariant(), flags, flagSet,
        static body => Sprite.FromSvg(
            $"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {Side} {Side}" width="{Side}" height="{Side}">{body}</svg>""",
            Side, Side));

    static Sprite Find(string name, ConcurrentDictionary<string, Sprite> known, Lazy<IconSet> set, Func<string, Sprite> make)
    {
        if (known.TryGetValue(name, out var sprite)) return sprite;
        if (set.Value.Find(name) is { } body) sprite = make(body);
        else if (!set.Value.IsEmpty) EngineConsole.Error($"There is no icon \"{name}\".");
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
}
