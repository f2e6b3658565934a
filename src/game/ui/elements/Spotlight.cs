using SkiaSharp;

namespace Game.Ui;

/// <summary>A soft pool of light that sets a model off from the panel behind it.</summary>
public class Spotlight() : Element("Spotlight")
{
    static readonly Color light = Color.Rgb(0x8FB4FF);

    protected override void Draw(SKCanvas canvas)
    {
        using var shader = SKShader.CreateRadialGradient(new(Width / 2, Height * 0.45f), MathF.Max(Width, Height) * 0.58f,
            [light.Fade(0.8f).ToSkia(), light.Fade(0.25f).ToSkia(), light.Fade(0).ToSkia()], [0, 0.6f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsAntialias = true };
        canvas.DrawRoundRect(new SKRect(0, 0, Width, Height), Style.Inset.Radius, Style.Inset.Radius, paint);
    }
}
