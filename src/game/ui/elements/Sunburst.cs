using System.Collections.Concurrent;
using SkiaSharp;

namespace Game.Ui;

/// <summary>Rays of light that fade outwards, to stand behind something that is celebrated.</summary>
public static class Sunburst
{
    const int Rays = 12, Side = 512;
    const float Radius = Side / 2f;

    static readonly ConcurrentDictionary<Color, Sprite> sprites = [];

    /// <summary>For an image that gives it its colour.</summary>
    public static Sprite White => Of(Color.White);

    /// <summary>Rasterised once: shading its gradients at the size of a screen would hold up a frame.</summary>
    public static Sprite Of(Color color) =>
        sprites.GetOrAdd(color, static c => Sprite.FromPixels(Side, Side, () => Drawing(c).ToPixels(Side, Side, Color.White)));

    static Sprite Drawing(Color color) => new(Side, Side, (canvas, _) =>
    {
        SKColor[] colors = [color.ToSkia(), color.Fade(0.45f).ToSkia(), color.Fade(0).ToSkia()];
        using var shader = SKShader.CreateRadialGradient(new(Radius, Radius), Radius, colors, SKShaderTileMode.Clamp);
        using var light = new SKPaint { IsAntialias = true, Shader = shader };
        for (var i = 0; i < Rays; i++) canvas.DrawArc(new(0, 0, Side, Side), i * 360f / Rays, 170f / Rays, true, light);
        light.Color = SKColors.White.WithAlpha(110);
        canvas.DrawCircle(Radius, Radius, Radius, light);
    });
}
