using System.Numerics;
using SkiaSharp;

namespace GameEngine;

/// <summary>A line of text in the world: names, numbers, distances.</summary>
public sealed class WorldLabel : WorldQuad
{
    internal const float PixelsHigh = 56, Margin = 0.2f;
    const int MostKept = 300;

    readonly record struct Look(string Text, Font Font, Color Color, Color Outline, bool IsPlain);

    sealed record Drawn(SpriteTexture Texture, Vector2 Size);

    // The same names and notices are shown again and again.
    static readonly Dictionary<Look, Drawn> kept = [];

    /// <summary>It may hold the same tags as a label of the interface.</summary>
    public string Text { get; set; } = "";

    /// <summary>Shows the text as it is, without reading tags: for names that players chose.</summary>
    public bool IsPlain { get; set; }

    public Font? Font { get; set; }
    public Color Color { get; set; } = Color.White;

    /// <summary>Clear for none.</summary>
    public Color Outline { get; set; } = Color.Rgb(0x141A33);

    /// <summary>The font's size in the object's own units.</summary>
    public float FontSize { get; set; } = 0.5f;

    /// <summary>A text that has only these characters is composed from them, and needs no texture of its own.</summary>
    public GlyphAtlas? Glyphs { get; set; }

    public override Vector2 Size => Text.Length == 0 ? default : (Atlas?.Measure(Text) ?? Picture.Size) * FontSize;

    private protected override uint Texture => (Atlas?.Texture ?? Picture.Texture).Number;
    private protected override Color Ink => Color.White with { A = Color.A };

    GlyphAtlas? Atlas => Glyphs?.Covers(Text) == true ? Glyphs : null;

    Drawn Picture
    {
        get
        {
            var look = new Look(Text, Font ?? Font.Default, Color with { A = 255 }, Outline, IsPlain);
            if (kept.TryGetValue(look, out var drawn)) return drawn;
            if (kept.Count >= MostKept) ForgetTextures();
            return kept[look] = Draw(look);
        }
    }

    /// <summary>Lets go of the textures of all texts. Those still shown are painted again.</summary>
    public static void ForgetTextures() => kept.Clear();

    internal static void DrawOutline(SKCanvas canvas, TextLayout layout, Vector2 room, Color color)
    {
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round };
        layout.Draw(canvas, room, Align.Middle, Align.Middle, paint, color, isForced: true, outline: 0.2f);
    }

    internal static void DrawFill(SKCanvas canvas, TextLayout layout, Vector2 room, Color color)
    {
        using var paint = new SKPaint { IsAntialias = true };
        layout.Draw(canvas, room, Align.Middle, Align.Middle, paint, color);
    }

    private protected override void Fill(PaintBatch paint, Vector3 middle, Vector3 x, Vector3 y)
    {
        if (Atlas is { } atlas) atlas.Paint(paint, Text, middle, x, y, Color, Outline * Ink);
        else base.Fill(paint, middle, x, y);
    }

    static Drawn Draw(Look look)
    {
        Vector2 size;
        using (var layout = Layout(look)) size = layout.Size + new Vector2(2 * Margin * PixelsHigh);
        return new(new((int)MathF.Ceiling(size.X), (int)MathF.Ceiling(size.Y), canvas =>
        {
            using var layout = Layout(look);
            if (look.Outline.A > 0) DrawOutline(canvas, layout, size, look.Outline);
            DrawFill(canvas, layout, size, look.Color);
        }), size / PixelsHigh);
    }

    static TextLayout Layout(Look look) => new(look.Text, !look.IsPlain, look.Font, PixelsHigh, float.PositiveInfinity, 1);
}
