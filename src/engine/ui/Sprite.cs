using SkiaSharp;
using Svg.Skia;

namespace GameEngine;

/// <summary>A shared, immutable image that can be drawn in any size and tint.</summary>
public sealed class Sprite
{
    /// <summary>Without blending between mipmaps, which takes fifty times as long.</summary>
    static readonly SKSamplingOptions sharp = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    readonly Action<SKCanvas, SKPaint> draw;
    readonly SKRect area;
    Action? prepare;
    Func<bool>? isReady;

    /// <param name="width">The width in the units that <paramref name="draw"/> uses.</param>
    /// <param name="draw">Draws the picture; the paint contains the tint.</param>
    public Sprite(float width, float height, Action<SKCanvas, SKPaint> draw)
    {
        area = new(0, 0, width, height);
        this.draw = draw;
    }

    public float Width => area.Width;
    public float Height => area.Height;

    /// <summary>Whether the sprite can be drawn without first rendering its pixels or parsing its document.</summary>
    public bool IsReady => isReady?.Invoke() ?? true;

    /// <summary>Creates a single-colour sprite from SVG path data.</summary>
    public static Sprite FromPath(string path, float width, float height)
    {
        var shape = SKPath.ParseSvgPathData(path) ?? new SKPath();
        return new(width, height, (canvas, paint) => canvas.DrawPath(shape, paint));
    }

    /// <summary>Creates a sprite from an SVG document, which is parsed when first drawn or prepared.</summary>
    public static Sprite FromSvg(string svg, float width, float height)
    {
        var picture = new Lazy<SKPicture?>(() => SKSvg.CreateFromSvg(svg).Picture);
        return new(width, height, (canvas, paint) =>
        {
            if (picture.Value is { } drawing) canvas.DrawPicture(drawing, Tinted(paint));
        })
        {
            prepare = () => _ = picture.Value,
            isReady = () => picture.IsValueCreated,
        };
    }

    /// <summary>Creates a shape with a gradient and an outline that also covers its holes.</summary>
    public static Sprite FromPath(string path, float width, float height, Color top, Color bottom, Color outline, float outlineWidth)
    {
        var drawing = new Lazy<(SKPath Shape, List<SKPath> Parts)>(() => Parse(path));
        return new(width, height, (canvas, paint) =>
        {
            var (shape, parts) = drawing.Value;
            using var tint = SKColorFilter.CreateBlendMode(paint.Color.WithAlpha(255), SKBlendMode.Modulate);
            using var line = Painting.Paint(outline);
            line.Style = SKPaintStyle.StrokeAndFill;
            line.StrokeWidth = outlineWidth * 2;
            line.StrokeJoin = SKStrokeJoin.Round;
            line.ColorFilter = tint;
            using var fill = Painting.Paint(top, bottom, shape.Bounds.Top, shape.Bounds.Bottom);
            fill.ColorFilter = tint;
            using var whole = new SKPaint { Color = SKColors.White.WithAlpha(paint.Color.Alpha) };
            if (paint.Color.Alpha < 255) canvas.SaveLayer(whole);
            canvas.Translate(width / 2, height / 2);
            canvas.Scale(1 - 2 * outlineWidth / width);
            canvas.Translate(-width / 2, -height / 2);
            foreach (var part in parts) canvas.DrawPath(part, line);
            canvas.DrawPath(shape, fill);
            if (paint.Color.Alpha < 255) canvas.Restore();
        })
        {
            prepare = () => _ = drawing.Value,
        };
    }

    /// <summary>Returns the shape itself and each of its closed contours.</summary>
    static (SKPath, List<SKPath>) Parse(string path)
    {
        var shape = SKPath.ParseSvgPathData(path) ?? new SKPath();
        var parts = new List<SKPath>();
        using var measure = new SKPathMeasure(shape, forceClosed: true);
        do
        {
            using var part = new SKPathBuilder();
            if (measure.GetSegment(0, measure.Length, part, true)) parts.Add(part.Detach());
        }
        while (measure.NextContour());
        return (shape, parts);
    }

    /// <summary>Creates a sprite from RGBA rows, top to bottom, which are produced when it is first drawn or prepared.</summary>
    public static Sprite FromPixels(int width, int height, Func<byte[]> make)
    {
        var image = new Lazy<SKImage>(() =>
        {
            // Converted once to the format that is drawn fastest.
            using var given = SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul), make());
            using var surface = SKSurface.Create(new SKImageInfo(width, height));
            surface.Canvas.DrawImage(given, 0, 0, SKSamplingOptions.Default, null);
            return surface.Snapshot();
        });
        return new(width, height, (canvas, paint) => canvas.DrawImage(image.Value, 0, 0, sharp, Tinted(paint)))
        {
            prepare = () => _ = image.Value,
            isReady = () => image.IsValueCreated,
        };
    }

    /// <summary>Combines sprites, each in its own area. Later ones are on top.</summary>
    public static Sprite FromLayers(float width, float height, params (Sprite Sprite, SKRect Area)[] layers) =>
        new(width, height, (canvas, paint) =>
        {
            var tint = new Color(paint.Color.Red, paint.Color.Green, paint.Color.Blue, paint.Color.Alpha);
            foreach (var (sprite, area) in layers) sprite.Draw(canvas, area, tint);
        })
        {
            prepare = () => Array.ForEach(layers, layer => layer.Sprite.Prepare()),
            isReady = () => Array.TrueForAll(layers, static layer => layer.Sprite.IsReady),
        };

    /// <summary>Creates a sprite that is looked up at the first drawing or by <see cref="Prepare"/>, because finding it is slow.</summary>
    public static Sprite Deferred(float width, float height, Func<Sprite> find)
    {
        var found = new Lazy<Sprite>(find);
        return new(width, height, (canvas, paint) => found.Value.draw(canvas, paint))
        {
            prepare = () => found.Value.Prepare(),
            isReady = () => found.IsValueCreated && found.Value.IsReady,
        };
    }

    /// <summary>Performs the slow part of the first drawing. Can be called on any thread.</summary>
    public void Prepare() => prepare?.Invoke();

    /// <summary>Prepares sprites on a background thread. Does nothing when there is no window.</summary>
    public static void PrepareInBackground(IEnumerable<Sprite?> sprites)
    {
        if (!GameWindow.IsOpen) return;
        var all = sprites.ToArray();
        Task.Run(() => Array.ForEach(all, sprite => sprite?.Prepare())).Forget();
    }

    /// <summary>Rasterises the sprite to RGBA rows, for use outside the interface.</summary>
    public byte[] ToPixels(int width, int height, Color tint)
    {
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var bitmap = new SKBitmap(info);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        Draw(canvas, new(0, 0, width, height), tint);
        canvas.Flush();
        return bitmap.Bytes;
    }

    public void Draw(SKCanvas canvas, SKRect into, Color tint)
    {
        if (into.Width == 0 || into.Height == 0) return;
        using var paint = Painting.Paint(tint);
        canvas.Save();
        canvas.Translate(into.Left, into.Top);
        canvas.Scale(into.Width / area.Width, into.Height / area.Height);
        draw(canvas, paint);
        canvas.Restore();
    }

    /// <summary>Multiplies a sprite's own colours by the tint.</summary>
    static SKPaint Tinted(SKPaint paint)
    {
        if (paint.Color == SKColors.White) return paint;
        using var filter = SKColorFilter.CreateBlendMode(paint.Color.WithAlpha(255), SKBlendMode.Modulate);
        paint.ColorFilter = filter;
        return paint;
    }
}
