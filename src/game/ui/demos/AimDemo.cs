/*
 * Moves a mouse picture sideways on a sine wave while a cone turns about its lower tip and a
 * zombie above it changes colour. The constructor places the parts once, and the base class then
 * calls Show with the share of the loop that has passed. One swing value from -1 to 1 drives the
 * mouse, the cone and the colour, which keeps them in step.
 */
using SkiaSharp;

namespace Game.Ui;

/// <summary>A mouse swings with its left button held, and the green cone follows it over a zombie.</summary>
public sealed class AimDemo : ControlDemo
{
    const float MouseX = -88, Swing = 14, SweepDegrees = 20, HitDegrees = 12;

    readonly MousePicture mouse = new(132) { IsLeftLit = true, LitColor = Style.Aim, HasOwnLayer = true };
    readonly Cone cone = new() { Pivot = new(0.5f, 0), AnchoredPosition = new(52, -70), Size = new(104, 152), HasOwnLayer = true };
    readonly IconView target = Target(64);

    public AimDemo() : base("Aim demo", periodSeconds: 2.6f)
    {
        target.AnchoredPosition = new(52, 40);
        Children.Add(mouse);
        Children.Add(cone);
        Children.Add(target);
        Children.Add(new Plate("Player") { AnchoredPosition = cone.AnchoredPosition, Size = new(28), Look = Style.Knob });
    }

    protected override void Show(float progress)
    {
        var swing = MathF.Sin(progress * MathF.Tau);
        mouse.X = MouseX + swing * Swing;
        cone.Angle = -swing * SweepDegrees;
        // Red while |swing| is below 12 / 20 = 0.6, which is well inside the cone's half width of
        // 19 degrees.
        target.Color = MathF.Abs(swing * SweepDegrees) < HitDegrees ? Style.Red : Style.Icon;
    }

    sealed class Cone() : Element("Cone")
    {
        const float Degrees = 38;

        protected override void Draw(SKCanvas canvas)
        {
            // The circle's centre is the middle of the lower edge, the same point as the pivot, so
            // the cone turns about its tip.
            var circle = new SKRect(Width / 2 - Height, 0, Width / 2 + Height, 2 * Height);
            using var fill = Painting.Paint(Style.Green.Fade(0.35f), Style.Green.Fade(0.9f), 0, Height);
            canvas.DrawArc(circle, -90 - Degrees / 2, Degrees, useCenter: true, fill);
            using var edge = Painting.Paint(Style.Green);
            edge.Style = SKPaintStyle.Stroke;
            edge.StrokeWidth = 3;
            edge.StrokeJoin = SKStrokeJoin.Round;
            canvas.DrawArc(circle, -90 - Degrees / 2, Degrees, useCenter: true, edge);
        }
    }
}
