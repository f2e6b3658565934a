using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace GameEngine;

/// <summary>One typeface file with its cache of shaped words.</summary>
sealed class FontFace
{
    // Words are shaped once at a fixed size and then scaled.
    const float ShapedAt = 64;
    const int MostWords = 8192;

    readonly SKShaper? shaper;
    readonly SKFont font;
    readonly Dictionary<string, Word> words = [];
    readonly Dictionary<int, bool> known = [];

    public sealed record Word(ushort[] Glyphs, SKPoint[] Points, float Width);

    public FontFace(SKTypeface typeface)
    {
        Typeface = typeface;
        // When no typeface is installed, texts keep their layout but are invisible.
        shaper = typeface.GlyphCount > 0 ? new(typeface) : null;
        font = SizedFont(ShapedAt);
        font.GetFontMetrics(out var metrics);
        Ascent = metrics.Ascent < 0 ? -metrics.Ascent / ShapedAt : 0.9f;
        Descent = metrics.Descent > 0 ? metrics.Descent / ShapedAt : 0.25f;
        CapHeight = metrics.CapHeight > 0 ? metrics.CapHeight / ShapedAt : 0.7f;
    }

    public SKTypeface Typeface { get; }

    /// <summary>As a fraction of the font size.</summary>
    public float Ascent { get; }

    /// <inheritdoc cref="Ascent"/>
    public float Descent { get; }

    /// <inheritdoc cref="Ascent"/>
    public float CapHeight { get; }

    public SKFont SizedFont(float size) =>
        new(Typeface, size) { Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias };

    public bool Has(int character)
    {
        if (!known.TryGetValue(character, out var has)) known[character] = has = font.ContainsGlyph(character);
        return has;
    }

    /// <summary>The glyphs of a word, with positions as fractions of the font size.</summary>
    public Word Shape(string text)
    {
        if (words.TryGetValue(text, out var word)) return word;
        if (words.Count >= MostWords) words.Clear();
        if (shaper == null) return words[text] = new([], [], text.Length * 0.55f);
        var shaped = shaper.Shape(text, font);
        word = new(
            Array.ConvertAll(shaped.Codepoints, static c => (ushort)c),
            Array.ConvertAll(shaped.Points, static p => new SKPoint(p.X / ShapedAt, p.Y / ShapedAt)),
            shaped.Width / ShapedAt);
        return words[text] = word;
    }
}
