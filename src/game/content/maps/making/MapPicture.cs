/*
 * Turns a blueprint into the pixels of a square overview picture. The static Paint makes the
 * bitmap and sets up the canvas so that everything after it works in map units, with the origin in
 * the middle and north up. The private Paint then works from the bottom to the top: open ground,
 * shores and road edges, layered shapes, grid, standing pieces, compass and frame. Each step
 * paints over the earlier ones, so their order decides what stays visible. The helpers at the end
 * do the drawing on the shared canvas and undo any clip they set.
 */
using System.Numerics;
using SkiaSharp;

namespace Game.Content.Maps;

/// <summary>Paints a map like the board of a game: inked shores and roads on soft ground, and all that stands seen at a slant.</summary>
sealed class MapPicture(Blueprint map, SKCanvas canvas)
{
    /// <summary>In pixels.</summary>
    public const int Side = 1536;

    static readonly Color ink = Color.Rgb(0x2F3A2E), paper = Color.Rgb(0xF6EBCB);

    readonly Palette colors = map.Design.Colors;
    /// <summary>
    /// Pen is an 800th of this, so a line one Pen wide covers 1536 / 800 = 1.92 pixels on a map of
    /// any size.
    /// </summary>
    readonly float size = map.Design.Size;

    /// <summary>The width of a line of ink, in map units.</summary>
    float Pen => size / 800;

    /// <summary>Rows of red, green, blue and alpha, the northern one first.</summary>
    public static byte[] Paint(Blueprint map)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Translate(Side / 2f, Side / 2f);
        // The negative factor flips the vertical axis: at size 96 a unit is 16 pixels, and the
        // north-eastern corner (48, 48) lands on pixel (1536, 0).
        canvas.Scale(Side / (float)map.Design.Size, -Side / (float)map.Design.Size);
        new MapPicture(map, canvas).Paint();
        return bitmap.Bytes;
    }

    void Paint()
    {
        PaintOpenGround();
        // Centred on the shore, so 2.25 units show on land once the water is painted over the
        // inner half.
        foreach (var water in map.Waters) Stroke(water.Region.Closed(), 4.5f, GroundMeshes.Bank(colors));
        // The dark edges go under all roads before any road is filled, so that crossings stay
        // open. 1.2 Pens remain visible on each side.
        foreach (var road in map.Roads.Where(road => road.Style.Verge != null))
            Stroke(road.Path, road.Width + Pen * 2.4f, Color.Lerp(road.Style.Color, ink, 0.55f));
        IEnumerable<(int Layer, Action Paint)> shapes =
        [
            .. map.Pavings.Select(paving => (paving.Layer, (Action)(() => Paint(paving)))),
            .. map.Roads.Select(road => (road.Layer, (Action)(() => Paint(road)))),
            .. map.Waters.Select(water => (water.Layer, (Action)(() => Paint(water)))),
        ];
        // Lowest first, the reverse of GroundMeshes, because here later paint covers earlier. The
        // sort is stable: on equal layers pavings come first, then roads, then water.
        foreach (var (_, paint) in shapes.OrderBy(shape => shape.Layer)) paint();
        PaintGrid();
        PaintPieces();
        PaintCompass();
        PaintFrame();
    }

    void PaintOpenGround()
    {
        const int samples = 150;
        using var ground = new SKBitmap(samples, samples);
        // Samples the colour at the middle of each of 150 by 150 cells, southern row first as
        // DrawOverAll expects; the smooth scaling there blends them.
        ground.Pixels =
        [
            .. Enumerable.Range(0, samples * samples)
                .Select(i => (new Vector2(i % samples + 0.5f, i / samples + 0.5f) / samples - new Vector2(0.5f)) * size)
                .Select(point => Color.Lerp(GroundMeshes.OpenGround(map, point), paper, 0.16f).ToSkia()),
        ];
        DrawOverAll(ground, null);
        foreach (var tuft in Noise.Points(new(-size / 2), new(size / 2), Pen * 17, 1))
            Stroke([tuft + new Vector2(-1.2f, 1.8f) * Pen, tuft, tuft + new Vector2(1.2f, 2.2f) * Pen], Pen * 0.6f, ink.Fade(0.2f));
    }

    void Paint(Paving paving)
    {
        var (region, surface, frame, _) = paving;
        Fill(region, surface.Color);
        if (!surface.Pattern.IsPlain)
            Within(region, () =>
            {
                // By the triangle inequality no point of the region is farther from the frame's
                // position than this, so the lines cross all of it at any yaw.
                var reach = Vector2.Distance(frame.Position, region.Min) + Vector2.Distance(region.Min, region.Max);
                var line = surface.Color.Shade(0.82f);
                // The lower limit keeps fine patterns from merging into a solid tone, and keeps
                // the loop advancing if the width is 0.
                for (var at = -reach; at < reach; at += MathF.Max(surface.Pattern.Width, Pen * 4.5f))
                {
                    Stroke([frame.Apply(new Vector2(at, -reach)), frame.Apply(new Vector2(at, reach))], Pen * 0.8f, line);
                    if (surface.Pattern.Alternation > 0) continue;
                    Stroke([frame.Apply(new Vector2(-reach, at)), frame.Apply(new Vector2(reach, at))], Pen * 0.8f, line);
                }
            });
        Stroke(region.Closed(), Pen * 0.8f, Color.Lerp(surface.Color, ink, surface.Pattern.IsPlain ? 0.15f : 0.5f));
    }

    void Paint(Road road)
    {
        var (style, width, path, _) = road;
        Stroke(path, width, Color.Lerp(style.Color, paper, 0.2f));
        if (style.Track != null)
        {
            // Dashes across most of the road's width become the sleepers. The ink line and the
            // narrower one over it then leave two rails, each one Pen wide.
            Stroke(path, width * 0.8f, colors.DarkWood, dash: 0.7f);
            Stroke(path, 1.7f, ink);
            Stroke(path, 1.7f - Pen * 2, style.Color);
        }
        foreach (var stripe in style.Stripes.Where(stripe => stripe.Offset == 0)) Stroke(path, Pen * 1.2f, stripe.Color, dash: 2.5f);
    }

    void Paint(WaterBody water)
    {
        var region = water.Region;
        var shore = region.Closed();
        Fill(region, colors.DeepWater);
        Within(region, () =>
        {
            // Widest first, so that the narrower, lighter rings stay on top. The clip hides the
            // outer halves: widths 15, 10 and 5 reach 7.5, 5 and 2.5 units into the water.
            for (var ring = 3; ring > 0; ring--) Stroke(shore, ring * 5, Color.Lerp(colors.Water, colors.DeepWater, (ring - 1) / 3f));
            Stroke(shore, Pen * 5, Color.Lerp(colors.Water, Color.White, 0.75f));
        });
        Stroke(shore, Pen, Color.Lerp(colors.DeepWater, ink, 0.6f));
        // Distances are negative inside a region, so waves keep more than 7 units from the shore
        // and their 4 units of length stay clear of it.
        foreach (var wave in Noise.Points(region.Min, region.Max, 11, 2).Where(point => region.Distance(point) < -7))
            Stroke([.. Enumerable.Range(0, 5).Select(i => wave + new Vector2(i - 2, i % 2 * 0.7f))], Pen, Color.White.Fade(0.55f));
    }

    void PaintGrid()
    {
        const int squares = 6;
        for (var i = 1; i < squares; i++)
        {
            // At size 96 the lines lie at -32, -16, 0, 16 and 32.
            var at = size * i / squares - size / 2;
            Stroke([new(at, -size), new(at, size)], Pen * 0.7f, paper.Fade(0.3f));
            Stroke([new(-size, at), new(size, at)], Pen * 0.7f, paper.Fade(0.3f));
        }
    }

    void PaintPieces()
    {
        using var pieces = new MapRelief(map).Draw(ink);
        // SrcIn keeps only the alpha of the pieces and replaces their colours, which turns the
        // same bitmap into a flat, translucent silhouette.
        using var shadow = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(new(20, 50, 60, 70), SKBlendMode.SrcIn) };
        canvas.Save();
        // In map units, so the shadow falls east and south. It must be undone before the pieces
        // themselves are drawn.
        canvas.Translate(0.9f, -0.5f);
        DrawOverAll(pieces, shadow);
        canvas.Restore();
        DrawOverAll(pieces, null);
    }

    /// <summary>A compass rose in the north-eastern corner, if there is open water for it.</summary>
    void PaintCompass()
    {
        var (center, radius) = (new Vector2(size * 0.44f), size * 0.036f);
        // The centre must lie deeper than the radius within a single body of water, so that the
        // whole rose fits.
        if (!map.Waters.Any(water => water.Region.Distance(center) < -radius)) return;
        Stroke(Region.Circle(center.X, center.Y, radius * 0.7f).Closed(), Pen * 1.5f, paper);
        // The short diagonal points come first, so that the long ones cover their inner ends;
        // north comes last and has the red half.
        foreach (var yaw in new[] { 45, 135, 225, 315, 90, 180, 270, 0 })
            foreach (var side in Modelling.Sides)
            {
                var half = Region.Polygon((0, 0), (0, yaw % 90 == 0 ? radius : radius * 0.6f), (side * radius / 6, radius / 6));
                Fill(half.At(new(center, yaw)), side < 0 ? paper : yaw == 0 ? Color.Rgb(0xD0452F) : ink);
            }
    }

    /// <summary>A border of light and dark lengths, as on a sea chart.</summary>
    void PaintFrame()
    {
        var edge = Region.Box(0, 0, size - Pen * 6, size - Pen * 6).Closed();
        Stroke(edge, Pen * 7, ink, join: SKStrokeJoin.Miter);
        // Half as wide as the ink below it, so a dark rim of 1.75 Pens remains on both sides of
        // the light dashes.
        Stroke(edge, Pen * 3.5f, paper, dash: size / 24, join: SKStrokeJoin.Miter);
    }

    /// <summary>Draws a bitmap whose first row is the southern one over the whole map.</summary>
    void DrawOverAll(SKBitmap bitmap, SKPaint? paint)
    {
        // An immutable bitmap can share its pixels with the image instead of being copied, so it
        // must not be changed from here on.
        bitmap.SetImmutable();
        using var image = SKImage.FromBitmap(bitmap);
        canvas.DrawImage(image, SKRect.Create(-size / 2, -size / 2, size, size), new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    void Within(Region region, Action paint)
    {
        using var path = PathOf(region.Outline);
        canvas.Save();
        canvas.ClipPath(path, antialias: true);
        paint();
        canvas.Restore();
    }

    void Fill(Region region, Color color)
    {
        using var path = PathOf(region.Outline);
        using var paint = Painting.Paint(color);
        canvas.DrawPath(path, paint);
    }

    /// <summary>
    /// Width and dash are in map units, as the canvas scales them. A dash of 0 gives a solid line;
    /// otherwise gaps are as long as dashes.
    /// </summary>
    void Stroke(Vector2[] line, float width, Color color, float dash = 0, SKStrokeJoin join = SKStrokeJoin.Round)
    {
        using var path = PathOf(line);
        using var paint = Painting.Paint(color);
        using var dashes = dash > 0 ? SKPathEffect.CreateDash([dash, dash], 0) : null;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.StrokeJoin = join;
        paint.PathEffect = dashes;
        canvas.DrawPath(path, paint);
    }

    static SKPath PathOf(Vector2[] points)
    {
        using var path = new SKPathBuilder();
        // A line that ends exactly where it began is closed, which gives its seam a proper join
        // instead of two loose ends. The list must not be empty.
        path.AddPoly([.. points.Select(point => new SKPoint(point.X, point.Y))], close: points[0] == points[^1]);
        return path.Detach();
    }
}
