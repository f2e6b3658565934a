using SkiaSharp;

namespace Game.Ui;

/// <summary>The yellow frame around a chosen cell. It fills its parent and begins hidden.</summary>
public class SelectionFrame : Element
{
    const float Thickness = 7;

    readonly float radius;

    public SelectionFrame(float radius = 22) : base("Selection")
    {
        this.radius = radius;
        Anchor = Anchor.Fill;
        BlocksTouches = false;
        Active = false;
    }

    protected override void Draw(SKCanvas canvas)
    {
        using var paint = Painting.Paint(Style.Gold);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = Thickness;
        canvas.DrawRoundRect(new SKRect(0, 0, Width, Height), radius, radius, paint);
    }
}
