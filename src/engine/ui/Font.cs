using SkiaSharp;

namespace GameEngine;

/// <summary>A typeface with stand-ins: what the first file cannot write, the next one does.</summary>
/// <param name="files">Paths, seen from the folder of the program.</param>
public sealed class Font(params string[] files)
{
    FontFace[]? faces;

    /// <summary>For texts that name no font.</summary>
    public static Font Default { get; set; } = new();

    internal FontFace[] Faces => faces ??= Load();

    FontFace[] Load()
    {
        var found = new List<FontFace>();
        foreach (var file in files)
        {
            var path = Path.Combine(AppContext.BaseDirectory, file);
            if (File.Exists(path) && SKTypeface.FromFile(path) is { } face) found.Add(new(face));
            else EngineConsole.Warning($"The typeface {file} is missing; another one takes its place.");
        }
        return found.Count > 0 ? [.. found] : [new(SKTypeface.Default)];
    }

    /// <summary>The first face that has the character.</summary>
    internal FontFace FaceFor(int character)
    {
        foreach (var face in Faces)
            if (face.Has(character)) return face;
        return Faces[0];
    }
}
