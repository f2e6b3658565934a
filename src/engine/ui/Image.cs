using SkiaSharp;

namespace GameEngine;

public enum ImageFill { Whole, Radial, FromLeft, FromBottom }

/// <summary>An element that draws a tinted sprite, or a plain rectangle when it has no sprite.</summary>
public class Image(string name = "") : Element(name)
{
    Sprite? sprite, awaited;
    Color color = Color.White, shadow = Color.Clear;
    float fill = 1;
    ImageFill fillKind;
    bool keepsAspect = true, isMirrored;

    public Sprite? Sprite { get => sprite; set => SetLook(ref sprite, value); }

    /// <summary>The tint colour with its alpha.</summary>
    public Color Color { get => color; set => SetLook(ref color, value); }

    /// <summary>The outline colour; transparent for no outline.</summary>
    public Color Shadow { get => shadow; set => SetLook(ref shadow, value); }

    /// <summary>The visible fraction from 0 to 1, applied as <see cref="FillKind"/> specifies.</summary>
    public float Fill { get => fill; set => SetLook(ref fill, Math.Clamp(value, 0, 1)); }

    /// <summary>Radial fills start at the top and run clockwise.</summary>
    public ImageFill FillKind { get => fillKind; set => SetLook(ref fillKind, value); }

    /// <summary>Whether the sprite keeps its aspect ratio within the rectangle.</summary>
    public bool KeepsAspect { get => keepsAspect; set => SetLook(ref keepsAspect, value); }

    public bool IsMirrored { get => isMirrored; set => SetLook(ref isMirrored, value); }

    /// <summary>The corner radius of the plain rectangle that is drawn without a sprite.</summary>
    public float Radius { get; set => SetLook(ref field, value); }

    protected override bool IsSurface => Visible && color.A > 0;

    protected internal override void Draw(SKCanvas canvas)
    {
        var area = new SKRect(0, 0, Width, Height);
        if (area.IsEmpty || color.A == 0) return;
        if (sprite is { IsReady: false } && GameWindow.IsOpen)
        {
            RedrawWhenReady(sprite).Forget();
            return;
        }
        if (keepsAspect && sprite != null)
        {
            var scale = Math.Min(area.Width / sprite.Width, area.Height / sprite.Height);
            area.Inflate((sprite.Width * scale - area.Width) / 2, (sprite.Height * scale - area.Height) / 2);
        }
        canvas.Save();
        if (isMirrored) canvas.Scale(-1, 1, area.MidX, 0);
        if (fillKind != ImageFill.Whole && fill < 1) ClipToFill(canvas, area);
        if (shadow.A > 0 && sprite != null)
        {
            var lower = area;
            lower.Offset(0, area.Height * 0.03f);
            sprite.Draw(canvas, lower, shadow);
        }
        if (sprite != null) sprite.Draw(canvas, area, color);
        else
        {
            using var paint = Painting.Paint(color);
            if (Radius > 0) canvas.FillRound(area, Radius, paint);
            else canvas.DrawRect(area, paint);
        }
        canvas.Restore();
    }

    /// <summary>Prepares large sprites in the background: showing them a few frames late is better than delaying a frame.</summary>
    async Task RedrawWhenReady(Sprite wanted)
    {
        if (awaited == wanted) return;
        awaited = wanted;
        await Task.Run(wanted.Prepare);
        await Wait.NextFrame(); // the layer must not be invalidated while it is painted
        if (sprite == wanted && !IsGone) Redraw();
    }

    void ClipToFill(SKCanvas canvas, SKRect area)
    {
        switch (fillKind)
        {
            case ImageFill.FromLeft: canvas.ClipRect(area with { Right = area.Left + area.Width * fill }, antialias: true); break;
            case ImageFill.FromBottom: canvas.ClipRect(area with { Top = area.Bottom - area.Height * fill }, antialias: true); break;
            case ImageFill.Radial:
                var reach = area.Width + area.Height;
                using (var builder = new SKPathBuilder())
                {
                    builder.MoveTo(area.MidX, area.MidY);
                    builder.ArcTo(new(area.MidX - reach, area.MidY - reach, area.MidX + reach, area.MidY + reach),
                        -90, 359.99f * fill, false);
                    builder.Close();
                    using var pie = builder.Detach();
                    canvas.ClipPath(pie, antialias: true);
                }
                break;
        }
    }
}
