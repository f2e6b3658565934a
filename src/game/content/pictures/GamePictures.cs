/*
 * Draws a cup, a roulette marker, a wheel and a booth as sprites, from SVG path strings on a Skia
 * canvas. The callbacks paint from back to front, so the order of their calls decides what covers
 * what. Shape fills a path and then outlines it; Fill and Outline are called separately where
 * something has to come between the two.
 */
using Game.Ui;
using SkiaSharp;

namespace Game.Content;

/// <summary>The props of the two daily games.</summary>
public static class GamePictures
{
    const float LineWidth = 7;

    /// <summary>A red cup with golden bands, upside down.</summary>
    public static Sprite Cup { get; } = new(240, 260, (canvas, _) =>
    {
        // The outline comes after the two lighter fills, so that they cannot cover its inner half.
        // Shape would draw it too early.
        const string body = "M62 34Q120 12 178 34L216 218Q120 262 24 218Z";
        Fill(canvas, body, Style.Danger.Bottom);
        Fill(canvas, "M62 34Q100 20 146 25L160 236Q84 246 24 218Z", Color.Rgb(0xEE4B55));
        Fill(canvas, "M78 44L98 47L78 226L50 220Z", Color.White.Fade(0.28f));
        Outline(canvas, body);
        Shape(canvas, "M53 72Q120 100 187 72L191 94Q120 124 49 94Z", Style.Gold);
        Shape(canvas, "M26 196Q120 238 214 196Q230 210 224 226Q120 278 16 226Q10 210 26 196Z", Style.Gold);
        Shape(canvas, "M62 34C62 8 178 8 178 34C178 60 62 60 62 34Z", Color.Rgb(0xFF8A8F));
        Shape(canvas, "M120 128L129 150L153 152L135 167L141 190L120 177L99 190L105 167L87 152L111 150Z", Style.Gold, 5);
    });

    /// <summary>The roulette's marker, which hangs from a pin and points down.</summary>
    public static Sprite Marker { get; } = new(80, 120, (canvas, _) =>
    {
        Shape(canvas, "M40 114L10 48A33 33 0 1 1 70 48Z", Style.Gold);
        Fill(canvas, "M40 105L40 7A30 30 0 0 1 67 47Z", Style.Advised.Bottom.Fade(0.7f));
        Shape(canvas, "M29 34A11 11 0 1 0 51 34A11 11 0 1 0 29 34Z", Color.White, 5);
    });

    /// <summary>A wheel of fortune.</summary>
    public static Sprite Wheel { get; } = new(256, 256, (canvas, _) =>
    {
        const int sectors = 12;
        Color[] colors = [Style.Red, Style.Icon, Color.Rgb(0x4AA3F0), Style.Icon];
        // Moves the origin to the centre, which the rotation below and the paths around 0 rely on.
        // The disc's radius of 122 plus half the line, 3.5, stays within 128.
        canvas.Translate(128, 128);
        Shape(canvas, "M-122 0A122 122 0 1 0 122 0A122 122 0 1 0 -122 0Z", Style.Advised.Bottom);
        for (var i = 0; i < sectors; i++)
        {
            // The slice is drawn pointing up and the canvas is turned after it. Its corners at
            // 26.4 and 98.5 lie 15 degrees to either side, which fits 360 / 12 = 30, so another
            // number of sectors needs another path. Four colours divide twelve evenly, and the
            // pattern closes without a seam.
            Shape(canvas, "M0 0L-26.4 -98.5A102 102 0 0 1 26.4 -98.5Z", colors[i % colors.Length], 4);
            // A dot on the border between two slices, about 111 from the centre and so on the rim
            // between 102 and 122.
            Fill(canvas, "M-34 -107A5 5 0 1 0 -24 -107A5 5 0 1 0 -34 -107Z", Color.White);
            canvas.RotateDegrees(360f / sectors);
        }
        // Drawn last to cover the tips of the slices.
        Shape(canvas, "M-58 0A58 58 0 1 0 58 0A58 58 0 1 0 -58 0Z", Style.Gold, 5);
    });

    /// <summary>The back of a fair's booth: a dim striped curtain under a scalloped awning.</summary>
    public static Sprite Booth { get; } = new(1400, 480, (canvas, _) =>
    {
        // The product, 20 * 70 = 1400, is the sprite's width, and the paths below have the 70
        // written into them.
        const int stripes = 20, width = 70;
        using var curtain = Painting.Paint(Color.Rgb(0x1B1440), Color.Rgb(0x4A2A78), 0, 330);
        canvas.DrawRect(0, 0, stripes * width, 480, curtain);
        for (var i = 0; i < stripes; i++)
        {
            if (i % 2 == 0) Fill(canvas, "M0 0H70V480H0Z", Color.White.Fade(0.05f));
            // Starts at y -8 to keep the outline's upper edge out of the picture.
            Shape(canvas, "M0 -8H70V14A35 24 0 0 1 0 14Z", i % 2 == 0 ? Style.Gold : Color.Rgb(0x4AA3F0), 4);
            canvas.Translate(width, 0);
        }
    });

    static void Shape(SKCanvas canvas, string path, Color color, float lineWidth = LineWidth)
    {
        Fill(canvas, path, color);
        Outline(canvas, path, lineWidth);
    }

    static void Fill(SKCanvas canvas, string path, Color color)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var paint = Painting.Paint(color);
        canvas.DrawPath(shape, paint);
    }

    static void Outline(SKCanvas canvas, string path, float lineWidth = LineWidth)
    {
        // A stroke is centred on its path, so half of the width falls outside the shape. Round
        // joins keep sharp corners, such as the star's, from growing spikes.
        using var shape = SKPath.ParseSvgPathData(path);
        using var paint = Painting.Paint(Style.Ink);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = lineWidth;
        paint.StrokeJoin = SKStrokeJoin.Round;
        canvas.DrawPath(shape, paint);
    }
}
