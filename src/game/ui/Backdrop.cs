/*
 * Draws a radial gradient over the whole element, then nine faint wedges that spread from the same
 * bright point, left of the centre and slightly above it. All measures derive from the current
 * width and height, so the picture fits any size.
 */
using SkiaSharp;

namespace Game.Ui;

/// <summary>The ground of a menu screen: light where the eye should go, and faint rays from there.</summary>
public class Backdrop : Element
{
    const int Rays = 9;

    public Backdrop(string name = "Backdrop") : base(name)
    {
        Anchor = Anchor.Fill;
        KeepsOwnPicture = true;
    }

    protected override bool IsSurface => true;

    protected override void Draw(SKCanvas canvas)
    {
        var (w, h) = (Width, Height);
        var light = new SKPoint(w * 0.28f, h * 0.47f);
        // The three stops need exactly three colours in Style.Ground.
        using (var shader = SKShader.CreateRadialGradient(light, w * 0.85f, Array.ConvertAll(Style.Ground, static c => c.ToSkia()), [0, 0.55f, 1], SKShaderTileMode.Clamp))
        using (var ground = new SKPaint { Shader = shader, IsDither = true }) canvas.DrawRect(0, 0, w, h, ground);

        // Longer than the diagonal, so the outer corners of each wedge lie beyond the element
        // whatever its shape.
        var reach = w + h;
        using var fade = SKShader.CreateRadialGradient(light, w * 0.8f, [new(255, 255, 255, 15), new(255, 255, 255, 3)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = fade };
        for (var i = 0; i < Rays; i++)
        {
            using var builder = new SKPathBuilder();
            builder.MoveTo(light);
            foreach (var side in (ReadOnlySpan<float>)[-0.075f, 0.075f])
            {
                // Angles run clockwise from straight up. The wedges are 40 degrees apart and 0.15
                // radians wide, about 8.6 degrees.
                var angle = i * MathF.Tau / Rays + side;
                builder.LineTo(light.X + MathF.Sin(angle) * reach, light.Y - MathF.Cos(angle) * reach);
            }
            builder.Close();
            using var ray = builder.Detach();
            // Cut out of the ground, so that nothing is drawn that lies beyond it.
            canvas.Save();
            // Clips add up, so without the Save and Restore around this, the second ray would be
            // cut to its overlap with the first.
            canvas.ClipPath(ray, antialias: true);
            canvas.DrawRect(0, 0, w, h, paint);
            canvas.Restore();
        }
    }
}
