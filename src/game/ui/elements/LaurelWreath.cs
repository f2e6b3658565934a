/*
 * Draws a wreath as a sprite from two mirrored branches. The sprite's callback moves the origin to
 * the centre, draws the left branch, flips the canvas and draws the same branch again as the right
 * one. DrawBranch places the leaves along a circle and DrawLeaf paints each one.
 */
using SkiaSharp;

namespace Game.Ui;

/// <summary>A golden wreath that is open at the top, to frame a winner.</summary>
public static class LaurelWreath
{
    const float Side = 760, Radius = 292, FirstDegrees = 20, StepDegrees = 13.4f;
    const int LeafPairs = 9;

    public static readonly Sprite Sprite = new(Side, Side, (canvas, _) =>
    {
        canvas.Translate(Side / 2, Side / 2);
        DrawBranch(canvas);
        canvas.Scale(-1, 1);
        DrawBranch(canvas);
    });

    /// <summary>Draws the left branch from its tip down, so that each pair of leaves covers the stalks of the one above.</summary>
    static void DrawBranch(SKCanvas canvas)
    {
        // Runs from 20 + 9 × 13.4 = 140.6 degrees, near the top, down to 20 degrees, near the
        // bottom. Angles count clockwise from straight down, so the gap between the two tips is
        // about 79 degrees.
        for (var i = LeafPairs; i >= 0; i--)
        {
            canvas.Save();
            canvas.RotateDegrees(FirstDegrees + i * StepDegrees);
            canvas.Translate(0, Radius);
            // Leaves shrink towards the tip, from 1.08 at the bottom to 0.81.
            canvas.Scale(1.08f - 0.03f * i);
            if (i == LeafPairs) DrawLeaf(canvas, 8, Style.Gold);
            else
            {
                DrawLeaf(canvas, 40, Style.Advised.Bottom);
                DrawLeaf(canvas, -24, Style.Gold);
            }
            canvas.Restore();
        }
    }

    static void DrawLeaf(SKCanvas canvas, float degrees, Color color)
    {
        using var leaf = SKPath.ParseSvgPathData("M0 0Q-52 -46 -128 0Q-52 46 0 0Z");
        using var half = SKPath.ParseSvgPathData("M0 0Q-52 46 -128 0Z");
        using var paint = Painting.Paint(Style.Ink);
        canvas.Save();
        canvas.RotateDegrees(degrees);
        // The outline goes first; the fill then covers its inner half, leaving 4.5 visible around
        // the leaf.
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 9;
        paint.StrokeJoin = SKStrokeJoin.Round;
        canvas.DrawPath(leaf, paint);
        paint.Style = SKPaintStyle.Fill;
        paint.Color = color.ToSkia();
        canvas.DrawPath(leaf, paint);
        paint.Color = Color.Lerp(color, Color.White, 0.35f).ToSkia();
        canvas.DrawPath(half, paint);
        canvas.Restore();
    }
}
