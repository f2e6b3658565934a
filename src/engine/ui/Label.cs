using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace GameEngine;

/// <summary>
/// A text element. It wraps at its width, or only at line breaks when it has none. Rich-text tags change colour and size:
/// color=#RRGGBB, color=#RRGGBBAA, color=name and size=36, each with its closing tag.
/// </summary>
public class Label(string name = "") : Element(name)
{
    TextLayout? layout;
    Vector2? preferred;
    string text = "";
    Font? font;
    Color color = Color.White, outline = Color.Clear, shadow = Color.Clear;
    float fontSize = 28, minFontSize, maxWidth, outlineWidth = 0.16f, lineSpacing = 1;
    Align align, verticalAlign = Align.Middle;
    bool isRich = true, isUpper, wraps = true;

    public string Text { get => text; set => Set(ref text, value ?? ""); }

    public Font Font { get => font ?? Font.Default; set => Set(ref font, value); }

    public float FontSize { get => fontSize; set => Set(ref fontSize, value); }

    /// <summary>The minimum font size for text that does not fit its rectangle; 0 disables shrinking.</summary>
    public float MinFontSize { get => minFontSize; set => Set(ref minFontSize, value); }

    public Color Color { get => color; set => SetLook(ref color, value); }

    /// <summary>The outline colour; transparent for no outline.</summary>
    public Color Outline { get => outline; set => SetLook(ref outline, value); }

    /// <summary>As a fraction of the font size.</summary>
    public float OutlineWidth { get => outlineWidth; set => SetLook(ref outlineWidth, value); }

    /// <summary>The shadow colour; transparent for no shadow.</summary>
    public Color Shadow { get => shadow; set => SetLook(ref shadow, value); }

    public Align Align { get => align; set => SetLook(ref align, value); }

    public Align VerticalAlign { get => verticalAlign; set => SetLook(ref verticalAlign, value); }

    public float LineSpacing { get => lineSpacing; set => Set(ref lineSpacing, value); }

    /// <summary>Whether tags are interpreted. Must be off for text written by players.</summary>
    public bool IsRich { get => isRich; set => Set(ref isRich, value); }

    /// <summary>Whether the text is shown in capitals, by the rules of the current language.</summary>
    public bool IsUpper { get => isUpper; set => Set(ref isUpper, value); }

    public bool Wraps { get => wraps; set => Set(ref wraps, value); }

    /// <summary>The maximum width when the width follows the text, or 0 for none.</summary>
    public float MaxWidth { get => maxWidth; set => Set(ref maxWidth, value); }

    /// <summary>The size of the text, wrapped at the element's width if that is fixed.</summary>
    public override Vector2 PreferredSize
    {
        get
        {
            if (!FitWidth && Wraps && Width > 0) return Layout.Size;
            if (preferred is { } known) return known;
            using var free = MakeLayout(fontSize, WidestLine);
            var width = maxWidth > 0 ? Math.Min(maxWidth, free.Size.X) : free.Size.X;
            preferred = new Vector2(MathF.Ceiling(width), MathF.Ceiling(free.Size.Y));
            return preferred.Value;
        }
    }

    float WidestLine
    {
        get
        {
            if (!wraps) return float.PositiveInfinity;
            if (!FitWidth && Width > 0) return Width;
            return maxWidth > 0 ? maxWidth : float.PositiveInfinity;
        }
    }

    internal float ShownWidth => Layout.Size.X;

    /// <summary>The font size after any shrinking.</summary>
    internal float ShownFontSize => Layout.FontSize;

    /// <summary>Whether the text fits into its rectangle without cutting a word. A single line may be higher than the rectangle.</summary>
    internal bool TextFits => Width <= 0 || Fits(Layout, Size);

    TextLayout Layout => layout ??= Fitted();

    string Shown => isUpper ? text.ToUpper(CultureInfo.CurrentCulture) : text;

    TextLayout MakeLayout(float size, float width) => new(Shown, isRich, Font, size, width, lineSpacing);

    TextLayout Fitted()
    {
        var room = Size;
        var width = WidestLine;
        var made = MakeLayout(fontSize, width);
        if (minFontSize <= 0 || room.X <= 0) return made;
        for (var size = fontSize; size > minFontSize && !Fits(made, room);)
        {
            size = Math.Max(minFontSize, size * 0.94f);
            made.Dispose();
            made = MakeLayout(size, width);
        }
        return made;
    }

    static bool Fits(TextLayout layout, Vector2 room) =>
        !layout.CutsWord
        && layout.Size.X <= room.X + 0.5f
        && (room.Y <= 0 || layout.LineCount == 1 || layout.Size.Y <= room.Y + 0.5f);

    void Set<T>(ref T field, T value)
    {
        if (!SetLook(ref field, value)) return;
        Forget();
        preferred = null;
        LayOutLater();
    }

    void Forget()
    {
        layout?.Dispose();
        layout = null;
    }

    protected override void SizeChanged() => Forget();

    protected override void Removed()
    {
        Forget();
        base.Removed();
    }

    protected internal override void Draw(SKCanvas canvas)
    {
        if (text.Length == 0) return;
        var room = Size;
        using var paint = new SKPaint { IsAntialias = true };
        if (shadow.A > 0) Layout.Draw(canvas, room, align, verticalAlign, paint, shadow, isForced: true, drop: 0.09f);
        if (outline.A > 0)
        {
            paint.Style = SKPaintStyle.StrokeAndFill;
            paint.StrokeJoin = SKStrokeJoin.Round;
            Layout.Draw(canvas, room, align, verticalAlign, paint, outline, isForced: true, outline: outlineWidth, drop: 0.05f);
            paint.Style = SKPaintStyle.Fill;
        }
        Layout.Draw(canvas, room, align, verticalAlign, paint, color);
    }
}
