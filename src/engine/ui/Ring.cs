using SkiaSharp;

namespace GameEngine;

/// <summary>Draws the outline of a circle, or an arc that runs clockwise from the top.</summary>
public class Ring(string name = "") : Element(name)
{
    Color color = Color.White;
    float thickness = 4, fill = 1;

    public Color Color { get => color; set => SetLook(ref color, value); }

    /// <summary>The width of the line, measured inwards from the outer edge.</summary>
    public float Thickness { get => thickness; set => SetLook(ref thickness, value); }

    /// <summary>The visible fraction, from 0 to 1.</summary>
    public float Fill { get => fill; set => SetLook(ref fill, Math.Clamp(value, 0, 1)); }

    protected internal override void Draw(SKCanvas canvas)
    {
        if (fill == 0) return;
        using var paint = Painting.Paint(color);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = Math.Min(thickness, Math.Min(Width, Height) / 2);
        paint.StrokeCap = fill < 1 ? SKStrokeCap.Round : SKStrokeCap.Butt;
        var area = new SKRect(0, 0, Width, Height);
        area.Inflate(-paint.StrokeWidth / 2, -paint.StrokeWidth / 2);
        if (fill == 1) canvas.DrawOval(area, paint);
        else canvas.DrawArc(area, -90, 360 * fill, false, paint);
    }
}
