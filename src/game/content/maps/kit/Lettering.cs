using System.Numerics;

namespace Game.Content.Maps;

/// <summary>Painted capitals for the signs of a map.</summary>
public static class Lettering
{
    /// <summary>As shares of a letter's height.</summary>
    const float Width = 0.52f, Advance = 0.86f, Stroke = 0.21f;

    /// <summary>The strokes of each sign. A digit is a point of the letter, laid out as on a numeric keypad.</summary>
    static readonly Dictionary<char, string> glyphs = new()
    {
        ['A'] = "14863 46", ['B'] = "17954 5631", ['C'] = "9713", ['D'] = "178621", ['E'] = "9713 45", ['F'] = "971 45", ['G'] = "971365",
        ['H'] = "71 93 46", ['I'] = "79 82 13", ['J'] = "9314", ['K'] = "71 943", ['L'] = "713", ['M'] = "17593", ['N'] = "1739",
        ['O'] = "17931", ['P'] = "17964", ['Q'] = "17931 53", ['R'] = "179643", ['S'] = "974631", ['T'] = "79 82", ['U'] = "7139",
        ['V'] = "729", ['W'] = "71539", ['X'] = "73 91", ['Y'] = "759 52", ['Z'] = "7913", ['0'] = "17931", ['1'] = "482 13",
        ['2'] = "796413", ['3'] = "7931 56", ['4'] = "746 93", ['5'] = "974631", ['6'] = "971364", ['7'] = "792", ['8'] = "17931 46",
        ['9'] = "647931", ['-'] = "46", ['>'] = "761", ['<'] = "943", [' '] = "",
    };

    /// <summary>Paints a line of text that faces -z around a centre. Within a pitch of 90 it lies on the ground.</summary>
    public static MeshBuilder Letters(this MeshBuilder b, string text, Vector3 center, float height, Color color)
    {
        for (var i = 0; i < text.Length; i++)
        {
            var middle = center + new Vector3((i - (text.Length - 1) / 2f) * Advance * height, 0, 0);
            Vector3 At(char key) => middle + new Vector3(((key - '1') % 3 - 1) * Width, (key - '1') / 3 - 1, 0) * height / 2;
            foreach (var line in glyphs[text[i]].Split(' '))
                foreach (var (from, to) in line.Zip(line.Skip(1)))
                {
                    var along = Vector3.Normalize(At(to) - At(from)) * Stroke * height / 2;
                    Vector3 left = new(-along.Y, along.X, 0), start = At(from) - along * 0.8f, end = At(to) + along * 0.8f;
                    b.Quad(start - left, start + left, end + left, end - left, color);
                }
        }
        return b;
    }

    public static float WidthOf(string text, float height) => text.Length * Advance * height;
}
