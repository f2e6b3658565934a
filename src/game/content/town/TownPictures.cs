using System.Numerics;
using Game.Ui;
using SkiaSharp;

namespace Game.Content.Town;

/// <summary>Views of the painted town as sprites for the interface. They wait for the painting, so a worker prepares them.</summary>
public static class TownPictures
{
    /// <summary>The buildings within the palisade.</summary>
    public static Sprite Camp { get; } = Cut(new(0.6f, 0.2f), 880, 520, step: 2);

    /// <summary>The whole valley out of focus, to stand behind a figure.</summary>
    public static Sprite SoftFocus { get; } = Soften(Cut(Vector2.Zero, 880, 360, step: 4));

    static Sprite Cut(Vector2 center, int width, int height, int step) =>
        Sprite.FromPixels(width, height, () => TownArt.Prepare().Result.Picture.Crop(center, width, height, step));

    /// <summary>Blurs a picture and lays the interface's blue over its upper and lower edges, where titles and buttons stand.</summary>
    static Sprite Soften(Sprite sharp)
    {
        var area = new SKRect(0, 0, sharp.Width, sharp.Height);
        var soft = new Sprite(area.Width, area.Height, (canvas, _) =>
        {
            using var blur = SKImageFilter.CreateBlur(1.6f, 1.6f, SKShaderTileMode.Clamp, null, area);
            using var layer = new SKPaint { ImageFilter = blur };
            canvas.SaveLayer(layer);
            sharp.Draw(canvas, area, Color.White);
            canvas.Restore();

            SKColor[] haze = [Style.Ground[1].Fade(0.5f).ToSkia(), Style.Dim.Fade(0.1f).ToSkia(), Style.Ground[1].Fade(0.4f).ToSkia()];
            using var shader = SKShader.CreateLinearGradient(default, new(0, area.Height), haze, [0, 0.3f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = shader };
            canvas.DrawRect(area, paint);
        });
        var (width, height) = ((int)area.Width, (int)area.Height);
        return Sprite.FromPixels(width, height, () => soft.ToPixels(width, height, Color.White));
    }
}
