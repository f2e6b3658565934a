/*
 * Paints the ground of a menu screen once into an image and afterwards only copies that image to
 * the canvas. Draw works out the size in pixels, has Paint render a new image when the stored one
 * has another size, and then draws it over the whole element. The image is static, so backdrops of
 * the same pixel size share one painting.
 */
using SkiaSharp;

namespace Game.Ui;

/// <summary>A menu screen's background: a radial gradient with faint rays.</summary>
public class Backdrop : Element
{
    const int Rays = 9;

    // All screens stand on the same ground, and no other picture takes as long to draw.
    static SKImage? ground;

    public Backdrop(string name = "Backdrop") : base(name)
    {
        Anchor = Anchor.Fill;
        HasOwnLayer = true;
    }

    protected override bool IsSurface => true;

    protected override void Draw(SKCanvas canvas)
    {
        // Device pixels, not layout units, keep the image sharp: a width of 1920 at scale 1.5
        // gives 2880. Height uses the horizontal scale too, so this relies on even scaling.
        var scale = canvas.TotalMatrix.ScaleX;
        var (width, height) = ((int)MathF.Round(Width * scale), (int)MathF.Round(Height * scale));
        // No surface can be made without pixels.
        if (width <= 0 || height <= 0) return;
        if (ground == null || (ground.Width, ground.Height) != (width, height))
        {
            ground?.Dispose();
            using var surface = SKSurface.Create(new SKImageInfo(width, height));
            Paint(surface.Canvas, width, height);
            ground = surface.Snapshot();
        }
        // The target is in layout units; the canvas's own scale brings it back to the image's
        // pixel size.
        canvas.DrawImage(ground, new SKRect(0, 0, Width, Height), SKSamplingOptions.Default);
    }

    static void Paint(SKCanvas canvas, float w, float h)
    {
        var light = new SKPoint(w * 0.28f, h * 0.47f);
        using (var shader = SKShader.CreateRadialGradient(light, w * 0.85f, Array.ConvertAll(Style.Ground, static c => c.ToSkia()),
            [0, 0.55f, 1], SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { Shader = shader, IsDither = true }) canvas.DrawRect(0, 0, w, h, paint);

        // Longer than the diagonal, so the rays' outer ends lie beyond the picture.
        var reach = w + h;
        using var fade = SKShader.CreateRadialGradient(light, w * 0.8f, [new(255, 255, 255, 15), new(255, 255, 255, 3)],
            SKShaderTileMode.Clamp);
        using var rays = new SKPaint { IsAntialias = true, Shader = fade };
        using var builder = new SKPathBuilder();
        for (var i = 0; i < Rays; i++)
        {
            builder.MoveTo(light);
            foreach (var side in (ReadOnlySpan<float>)[-0.075f, 0.075f])
            {
                // Angle 0 points straight up. The rays are 40 degrees apart, and each is 0.15
                // radians wide, about 8.6 degrees.
                var angle = i * MathF.Tau / Rays + side;
                builder.LineTo(light.X + MathF.Sin(angle) * reach, light.Y - MathF.Cos(angle) * reach);
            }
            builder.Close();
        }
        using var path = builder.Detach();
        canvas.DrawPath(path, rays);
    }
}
