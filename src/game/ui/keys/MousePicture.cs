/*
 * Paints a mouse from its height alone, in layers from back to front. An ink shape forms the outer
 * rim, and the shell, the lit buttons and the dividing lines are drawn inside it under a rounded
 * clip. The light edge and the wheel follow once the clip is lifted. The two lit flags only choose
 * whether a button's half is filled.
 */
using SkiaSharp;

namespace Game.Ui;

/// <summary>A computer mouse whose two buttons can be lit.</summary>
public sealed class MousePicture : Element
{
    bool isLeftLit, isRightLit;

    public MousePicture(float height) : base("Mouse")
    {
        Size = new(height * 0.68f, height);
        BlocksTouches = false;
    }

    /// <summary>The colour of a lit button, in place of gold.</summary>
    public Color? LitColor { get; init; }

    public bool IsLeftLit { get => isLeftLit; set => SetLook(ref isLeftLit, value); }
    public bool IsRightLit { get => isRightLit; set => SetLook(ref isRightLit, value); }

    protected override void Draw(SKCanvas canvas)
    {
        var body = new SKRect(0, 0, Width, Height);
        // The line is Height / 48 but at least 1.5, so it grows only above a height of 72: a
        // height of 96 gives 2.
        var (radius, split, line) = (Width * 0.48f, Height * 0.46f, Math.Max(1.5f, Height / 48));
        using var ink = Painting.Paint(Style.Ink);
        using var shell = Painting.Paint(Style.Inset.Top, Style.Ink, 0, Height);
        using var light = LitColor is { } color
            ? Painting.Paint(Color.Lerp(color, Color.White, 0.35f), color, 0, split)
            : Painting.Paint(Style.Advised.Top, Style.Advised.Bottom, 0, split);
        using var edge = Painting.Paint(Color.White.Fade(0.5f));
        edge.Style = SKPaintStyle.Stroke;
        edge.StrokeWidth = line;

        canvas.FillRound(body, radius, ink);
        // This shrinks body itself, so everything below uses the inner shape and leaves a rim of
        // ink one line wide.
        body.Inflate(-line, -line);
        canvas.Save();
        // The clip rounds off the square corners of the rectangles drawn next, which reach out to
        // the full width.
        using (var outline = new SKRoundRect(body, radius - line)) canvas.ClipRoundRect(outline, antialias: true);
        canvas.DrawRect(body, shell);
        if (isLeftLit) canvas.DrawRect(new(0, 0, body.MidX, split), light);
        if (isRightLit) canvas.DrawRect(new(body.MidX, 0, Width, split), light);
        canvas.DrawLine(body.MidX, 0, body.MidX, split, edge);
        canvas.DrawLine(0, split, Width, split, edge);
        canvas.Restore();
        // A stroke is centred on its path, so moving the path in by half a line puts the stroke's
        // outer side on the body's edge.
        canvas.FillRound(SKRect.Inflate(body, -line / 2, -line / 2), radius - line, edge);

        var wheel = SKRect.Create(body.MidX - Width * 0.1f, Height * 0.13f, Width * 0.2f, Height * 0.23f);
        canvas.FillRound(wheel, wheel.Width / 2, ink);
        canvas.FillRound(wheel, wheel.Width / 2, edge);
    }
}
