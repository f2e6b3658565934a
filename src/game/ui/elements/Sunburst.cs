using SkiaSharp;

namespace Game.Ui;

/// <summary>Rays of light that fade outwards, to stand behind something that is celebrated.</summary>
public static class Sunburst
{
    const int Rays = 12;
    const float Radius = 256;

    /// <summary>For an image that gives it its colour.</summary>
    public static Sprite White { get; } = Of(Color.White);

    public static Sprite Of(Color color) => new(2 * Radius, 2 * Radius, (canvas, paint) =>
    {
        SKColor[] colors = [color.ToSkia(), color.Fade(0.45f).ToSkia(), color.Fade(0).ToSkia()];
        using var shader = SKShader.CreateRadialGradient(new(Radius, Radius), Radius, colors, SKShaderTileMode.Clamp);
        using var tint = SKColorFilter.CreateBlendMode(paint.Color, SKBlendMode.Modulate);
        using var light = new SKPaint { IsAntialias = true, Shader = shader, ColorFilter = tint };
        for (var i = 0; i < Rays; i++) canvas.DrawArc(new(0, 0, 2 * Radius, 2 * Radius), i * 360f / Rays, 170f / Rays, true, light);
        light.Color = SKColors.White.WithAlpha(110);
        canvas.DrawCircle(Radius, Radius, Radius, light);
    });
}
