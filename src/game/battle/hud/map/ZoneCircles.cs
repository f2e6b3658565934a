using System.Numerics;
using Game.Ui;
using SkiaSharp;

namespace Game.Battle.Hud;

/// <summary>A circle on the map, in drawing units.</summary>
public readonly record struct MapCircle(Vector2 Center, float Radius);

/// <summary>
/// Draws the current zone, with the land outside it tinted, and the next one. It is a square as large as the visible part of the map:
/// elements as large as the circles would take milliseconds to redraw in every frame of a shrink.
/// </summary>
public sealed class ZoneCircles() : Element("Zones")
{
    const float LineWidth = 5;

    /// <summary>Null until the first update.</summary>
    public MapCircle? Outer { get; set => SetLook(ref field, Rounded(value)); }

    /// <inheritdoc cref="Outer"/>
    public MapCircle? Inner { get; set => SetLook(ref field, Rounded(value)); }

    public float LineScale { get; set => SetLook(ref field, value); } = 1;

    /// <summary>The point of the map in the middle of its visible part, which this element covers.</summary>
    public Vector2 Focus
    {
        get;
        set
        {
            if (SetLook(ref field, Vector2.Round(value))) AnchoredPosition = field;
        }
    }

    // A layer is as large as the shapes drawn into it, whatever clips them; so the circles are cut out by a surface of their own.
    protected override void Draw(SKCanvas canvas)
    {
        var side = (int)MathF.Ceiling(Width * canvas.TotalMatrix.ScaleX);
        if (side <= 0 || Outer == null && Inner == null) return;
        using var surface = SKSurface.Create(new SKImageInfo(side, side));
        surface.Canvas.Scale(side / Width);
        DrawCircles(surface.Canvas);
        using var image = surface.Snapshot();
        canvas.DrawImage(image, new SKRect(0, 0, Width, Height), SKSamplingOptions.Default);
    }

    void DrawCircles(SKCanvas canvas)
    {
        if (Outer is { } outer)
        {
            using var builder = new SKPathBuilder { FillType = SKPathFillType.InverseWinding };
            builder.AddOval(Bounds(outer));
            using var outside = builder.Detach();
            using var tint = Painting.Paint(Style.Red.Fade(0.36f));
            canvas.DrawPath(outside, tint);
            DrawLine(canvas, outer, Style.Red);
        }
        if (Inner is { } inner) DrawLine(canvas, inner, Style.Text);
    }

    static MapCircle? Rounded(MapCircle? circle) => circle is { } c ? new(Vector2.Round(c.Center), MathF.Round(c.Radius)) : null;

    SKRect Bounds(MapCircle circle)
    {
        var (x, y) = (Width / 2 - Focus.X + circle.Center.X, Height / 2 + Focus.Y - circle.Center.Y);
        return new(x - circle.Radius, y - circle.Radius, x + circle.Radius, y + circle.Radius);
    }

    void DrawLine(SKCanvas canvas, MapCircle circle, Color color)
    {
        using var paint = Painting.Paint(Style.Ink.Fade(0.55f));
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = (LineWidth + 4) * LineScale;
        canvas.DrawOval(Bounds(circle), paint);
        paint.Color = color.ToSkia();
        paint.StrokeWidth = LineWidth * LineScale;
        canvas.DrawOval(Bounds(circle), paint);
    }
}
