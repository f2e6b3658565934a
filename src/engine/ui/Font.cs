using SkiaSharp;

namespace GameEngine;

/// <summary>A typeface with fallbacks for the glyphs that it lacks.</summary>
/// <param name="files">Paths relative to the program's folder.</param>
public sealed class Font(params string[] files)
{
    static readonly Dictionary<string, FontFace?> loaded = [];

    FontFace[]? faces;

    /// <summary>The font of labels that do not set one.</summary>
    public static Font Default { get; set; } = new();

    internal FontFace[] Faces => faces ??= Load();

    FontFace[] Load()
    {
        var found = files.Select(Load).OfType<FontFace>().ToArray();
        return found.Length > 0 ? found : [new(SKTypeface.Default)];
    }

    static FontFace? Load(string file)
    {
        if (loaded.TryGetValue(file, out var face)) return face;
        var path = Path.Combine(AppContext.BaseDirectory, file);
        if (File.Exists(path) && SKTypeface.FromFile(path) is { } typeface) face = new(typeface);
        else EngineConsole.Warning($"The typeface {file} is missing; another one takes its place.");
        return loaded[file] = face;
    }

    /// <summary>The first face that contains the character.</summary>
    internal FontFace FaceFor(int character)
    {
        foreach (var face in Faces)
            if (face.Has(character)) return face;
        return Faces[0];
    }
}
