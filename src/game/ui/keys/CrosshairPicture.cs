using SkiaSharp;

namespace Game.Ui;

/// <summary>The crosshair's picture: four ticks and a dot, outlined so that they show on every ground.</summary>
public sealed class CrosshairPicture : Element
{
    const float Side = 64, Tick = 12, Thickness = 4, Outline = 2.5f;

    bool isFiring;

    public CrosshairPicture() : base("Crosshair")
    {
        Size = new(Side);
        BlocksTouches = false;
    }

    /// <summary>The ticks close in and turn gold.</summary>
    public bool IsFiring { get => isFiring; set => SetLook(ref isFiring, value); }

    protected override void Draw(SKCanvas canvas)
    {
        var gap = isFiring ? 10 : 14;
        canvas.Save();
        canvas.Translate(Side / 2, Side / 2);
        Paint(Style.Ink, Thickness / 2 + Outline);
        Paint(isFiring ? Style.Gold : Style.Text, Thickness / 2);
        canvas.Restore();

        void Paint(Color color, float radius)
        {
            using var paint = Painting.Paint(color);
            canvas.DrawCircle(0, 0, radius + 0.5f, paint);
            for (var i = 0; i < 4; i++)
            {
                canvas.FillRound(new(gap - radius, -radius, gap + Tick + radius, radius), radius, paint);
                canvas.RotateDegrees(90);
            }
        }
    }
}
