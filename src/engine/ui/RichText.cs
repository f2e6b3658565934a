using System.Globalization;
using System.Text;

namespace GameEngine;

/// <summary>
/// Parses colour and size tags: color=#RRGGBB, #RRGGBBAA or a name, and size=36. They may be quoted, in any case, and nested. Any other
/// text is kept as it is.
/// </summary>
static class RichText
{
    /// <summary>The colour and size from this index on; null means the label's own.</summary>
    public readonly record struct Style(int Start, Color? Color, float? Size);

    public static string Parse(string text, List<Style> styles)
    {
        styles.Clear();
        styles.Add(new(0, null, null));
        if (!text.Contains('<')) return text;

        var plain = new StringBuilder(text.Length);
        var colors = new Stack<Color>();
        var sizes = new Stack<float>();
        for (var i = 0; i < text.Length; i++)
        {
            var end = text[i] == '<' ? text.IndexOf('>', i) : -1;
            // Turkish capitals have a dotted I, also within a tag.
            if (end < 0 || !Read(text[(i + 1)..end].Replace('İ', 'I'), colors, sizes))
            {
                plain.Append(text[i]);
                continue;
            }
            i = end;
            styles.Add(new(plain.Length, colors.TryPeek(out var color) ? color : null, sizes.TryPeek(out var size) ? size : null));
        }
        return plain.ToString();
    }

    static bool Read(ReadOnlySpan<char> tag, Stack<Color> colors, Stack<float> sizes)
    {
        tag = tag.Trim();
        if (tag.Equals("/color", StringComparison.OrdinalIgnoreCase)) return colors.TryPop(out _) || true;
        if (tag.Equals("/size", StringComparison.OrdinalIgnoreCase)) return sizes.TryPop(out _) || true;
        var equals = tag.IndexOf('=');
        if (equals < 0) return false;
        var name = tag[..equals].TrimEnd();
        var value = tag[(equals + 1)..].Trim(" \"'");
        if (name.Equals("color", StringComparison.OrdinalIgnoreCase))
        {
            colors.Push(Color.Parse(value.ToString()));
            return true;
        }
        if (!name.Equals("size", StringComparison.OrdinalIgnoreCase)
            || !float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var size)) return false;
        sizes.Push(size);
        return true;
    }
}
