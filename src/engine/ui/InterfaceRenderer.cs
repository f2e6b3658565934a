using System.Numerics;
using SkiaSharp;

namespace GameEngine;

/// <summary>Composites all canvases from their cached layers, on the GPU or in memory.</summary>
public sealed class InterfaceRenderer : IDisposable
{
    const uint Rgba8 = 0x8058, Texture2D = 0x0DE1;

    /// <summary>The number of frames after which an unused camera image is released.</summary>
    const int LongUnseen = 600;

    static readonly SKRoundRect round = new();

    readonly GRContext? gpu;
    readonly LayerPainter maker;
    readonly SKPaint paint = new() { IsAntialias = true };
    readonly Dictionary<RenderTexture, (uint texture, long version, long shownAt, SKImage image)> cameraPictures = [];
    readonly InterfaceSheet? sheet;
    SKSurface? window;
    GRBackendRenderTarget? target;
    (int width, int height, uint framebuffer) windowShape;
    SKCanvas canvas = null!;
    SKMatrix toPixels;
    Vector2 size;

    /// <summary>Creates a renderer that draws in memory.</summary>
    public InterfaceRenderer() => maker = new(this);

    InterfaceRenderer(GRContext gpu) : this() => this.gpu = gpu;

    InterfaceRenderer(InterfaceSheet sheet) : this() => this.sheet = sheet;

    /// <summary>Creates a renderer for the current OpenGL context, or returns null when that is unsuitable.</summary>
    public static InterfaceRenderer? OnWindow() => Graphics.IsSoftware ? new(new InterfaceSheet()) : OnGpu();

    /// <summary>Creates a renderer that composites with OpenGL, even on a software driver.</summary>
    internal static InterfaceRenderer? OnGpu()
    {
        // GLX returns an address for every function name, including the EGL functions that Skia would then call.
        var api = GRGlInterface.CreateOpenGl(static name => name.StartsWith("egl") ? 0 : Graphics.AddressOf(name));
        var context = api == null ? null : GRContext.CreateGl(api);
        return context == null ? null : new(context);
    }

    /// <summary>Whether a visible canvas is in the 3D world. Its picture may change without notification.</summary>
    internal bool SeesTheWorld { get; private set; }

    /// <summary>The number of layers that were repainted since the start.</summary>
    public long PicturesDrawn { get; private set; }

    /// <summary>Draws on top of a framebuffer's content; 0 is the window.</summary>
    public void Draw(int width, int height, uint framebuffer = 0)
    {
        if (sheet != null)
        {
            sheet.Draw(this, width, height, framebuffer);
            return;
        }
        if (gpu == null) throw new InvalidOperationException("This one draws in memory.");
        gpu.ResetContext();
        if (window == null || windowShape != (width, height, framebuffer))
        {
            window?.Dispose();
            target?.Dispose();
            target = new(width, height, 0, 8, new GRGlFramebufferInfo(framebuffer, Rgba8));
            window = SKSurface.Create(gpu, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
            windowShape = (width, height, framebuffer);
        }
        Draw(window.Canvas, width, height);
        gpu.Flush();
    }

    /// <summary>Renders the interface to an image.</summary>
    public SKImage Snapshot(int width, int height, Color ground)
    {
        using var surface = NewSurface(width, height);
        surface.Canvas.Clear(ground.ToSkia());
        Draw(surface.Canvas, width, height);
        return surface.Snapshot();
    }

    public void Draw(SKCanvas onto, int width, int height)
    {
        canvas = onto;
        size = new(width, height);
        canvas.Save();
        SeesTheWorld = false;
        foreach (var plane in Interface.Sheets)
        {
            if (plane.IsInWorld && !IsInSight(plane)) continue;
            SeesTheWorld |= plane.IsInWorld;
            toPixels = plane.ToPixels(size);
            Show(plane, 1);
        }
        foreach (var element in Interface.Lifted)
        {
            if (!element.ActiveInTree || element.Canvas is not { } plane) continue;
            toPixels = plane.ToPixels(size);
            var alpha = 1f;
            for (var e = element.ParentElement; e != null; e = e.ParentElement) alpha *= e.Opacity;
            Show(element, alpha);
        }
        canvas.Restore();
        canvas.Flush();
        if (cameraPictures.Count > 0 && Clock.Frame % LongUnseen == 0) ForgetUnseen();
    }

    void ForgetUnseen()
    {
        foreach (var (picture, known) in cameraPictures)
        {
            if (Clock.Frame - known.shownAt < LongUnseen) continue;
            known.image.Dispose();
            cameraPictures.Remove(picture);
        }
    }

    static bool IsInSight(Canvas plane) =>
        plane.Camera != null && Vector4.Transform(plane.Position, plane.Camera.ViewProjection) is { W: > 0.01f };

    void Show(Element element, float alpha)
    {
        alpha *= element.Opacity;
        if (alpha <= 0.002f || !element.ActiveInTree) return;
        var place = toPixels.PreConcat(element.OnCanvas.ToSkia());
        if (PictureOf(element, place) is not { } picture) return;

        paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(alpha * 255));
        if (element is CameraView view) Show(view, place);
        for (var i = 0; i < picture.Pieces.Count; i++)
        {
            var piece = picture.Pieces[i];
            if (piece.Image != null)
            {
                Put(picture, piece, place);
                continue;
            }
            var child = piece.Element!;
            if (!child.Exists()) continue;
            var saves = canvas.SaveCount;
            var shown = alpha;
            for (var above = child.ParentElement; above != null; above = above.ParentElement)
            {
                if (above.ClipsChildren)
                {
                    canvas.Save();
                    canvas.SetMatrix(toPixels.PreConcat(above.OnCanvas.ToSkia()).PreConcat(TopLeft(above)));
                    Clip(canvas, above);
                }
                if (above == element) break;
                shown *= above.Opacity;
            }
            // Rows and buttons keep their contents near their rectangles, so they need no layer while they are scrolled out of view.
            if (!(piece.IsRow || child is Button) || IsNear(child)) Show(child, shown);
            canvas.RestoreToCount(saves);
            paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(alpha * 255));
        }
    }

    void Put(ElementLayer picture, ElementLayer.Piece piece, SKMatrix place)
    {
        if (IsUpright(place) && MathF.Abs(place.ScaleX - picture.Scale) < 0.001f * picture.Scale)
        {
            // Aligned to whole pixels, which keeps text sharp.
            canvas.SetMatrix(SKMatrix.Identity);
            canvas.DrawImage(piece.Image, MathF.Round(place.TransX - picture.Phase.X) + piece.X,
                MathF.Round(place.TransY - picture.Phase.Y) + piece.Y, SKSamplingOptions.Default, paint);
            return;
        }
        var unit = 1 / picture.Scale;
        canvas.SetMatrix(place.PreConcat(new(unit, 0, -picture.Phase.X * unit, 0, -unit, picture.Phase.Y * unit, 0, 0, 1)));
        canvas.DrawImage(piece.Image, piece.X, piece.Y, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    static bool IsUpright(in SKMatrix place) => place is { SkewX: 0, SkewY: 0, Persp0: 0, Persp1: 0, ScaleX: > 0 };

    /// <summary>Returns the element's cached layer, repainted if it is dirty or was painted at a very different scale.</summary>
    ElementLayer? PictureOf(Element element, in SKMatrix place)
    {
        var scale = ScaleOf(place, element);
        if (!float.IsFinite(scale) || scale < 0.002f) return null;
        var picture = element.KeptPicture;
        if (picture == null || picture.Owner != this)
        {
            picture?.Dispose();
            element.KeptPicture = picture = new(this);
            element.PictureIsOld = true;
        }
        // While the element is growing or shrinking, the old layer is scaled; it is repainted when the scale has settled.
        var rests = picture.ShownScale == scale;
        picture.ShownScale = scale;
        var fits = MathF.Abs(picture.Scale - scale) < 0.002f * scale;
        if (!element.PictureIsOld && (fits || !rests && scale < picture.Scale * 1.5f)) return picture;

        // An element that pops up is painted once, at its final size.
        var full = !rests && element is not GameEngine.Canvas && element.Scale is > 0 and < 1 ? scale / element.Scale : scale;
        if (element.PictureIsOld && !rests && picture.Scale > scale && picture.Scale < scale * 4) full = picture.Scale;
        maker.Draw(element, picture, full, new(place.TransX - MathF.Floor(place.TransX), place.TransY - MathF.Floor(place.TransY)));
        PicturesDrawn++;
        return picture;
    }

    /// <summary>Pixels per canvas unit at the element's pivot.</summary>
    static float ScaleOf(in SKMatrix place, Element element)
    {
        if (place is { Persp0: 0, Persp1: 0 }) return MathF.Sqrt(MathF.Abs(place.ScaleX * place.ScaleY - place.SkewX * place.SkewY));
        var center = element.Center;
        var (a, b, c) = (place.MapPoint(center.X, center.Y), place.MapPoint(center.X + 1, center.Y),
            place.MapPoint(center.X, center.Y + 1));
        return Math.Max(SKPoint.Distance(a, b), SKPoint.Distance(a, c));
    }

    bool IsNear(Element element)
    {
        const float around = 60;
        canvas.SetMatrix(toPixels.PreConcat(element.OnCanvas.ToSkia()).PreConcat(TopLeft(element)));
        return !canvas.QuickReject(new SKRect(-around, -around, element.Width + around, element.Height + around));
    }

    void Show(CameraView view, SKMatrix place)
    {
        if (view.Texture is not { Texture: > 0 } picture || !view.Visible || ImageOf(picture) is not { } image) return;
        place = place.PreConcat(TopLeft(view));
        var area = new SKRect(0, 0, view.Width, view.Height);
        var shown = place.MapRect(area);
        if (IsUpright(place) && MathF.Abs(shown.Width - image.Width) < 2 && MathF.Abs(shown.Height - image.Height) < 2)
        {
            // Aligned to whole pixels, which in memory is many times faster than resampling.
            canvas.SetMatrix(SKMatrix.Identity);
            canvas.DrawImage(image, MathF.Round(shown.Left), MathF.Round(shown.Top), SKSamplingOptions.Default, paint);
            return;
        }
        canvas.SetMatrix(place);
        canvas.DrawImage(image, area, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    SKImage? ImageOf(RenderTexture picture)
    {
        var drawn = picture.Buffer!; // a new size of the picture applies from its next rendering on
        if (cameraPictures.TryGetValue(picture, out var known) && known.texture == picture.Texture
            && known.image.Width == drawn.Width && known.image.Height == drawn.Height
            && (gpu != null || known.version == picture.Version))
        {
            cameraPictures[picture] = known with { shownAt = Clock.Frame };
            return known.image;
        }
        known.image?.Dispose();
        cameraPictures.Remove(picture);
        if (gpu == null && sheet == null) return null;
        using var texture = gpu == null
            ? null
            : new GRBackendTexture(drawn.Width, drawn.Height, false, new GRGlTextureInfo(Texture2D, drawn.Texture, Rgba8));
        var image = gpu != null
            ? SKImage.FromTexture(gpu, texture, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
            : InterfaceSheet.Read(drawn);
        if (image != null) cameraPictures[picture] = (picture.Texture, picture.Version, Clock.Frame, image);
        return image;
    }

    /// <summary>The transform from the element's upper left corner, with y downwards, to its own space.</summary>
    internal static SKMatrix TopLeft(Element element)
    {
        var corner = element.Corner;
        return new(1, 0, corner.X, 0, -1, corner.Y + element.Height, 0, 0, 1);
    }

    internal static void Clip(SKCanvas canvas, Element element)
    {
        var area = new SKRect(0, 0, element.Width, element.Height);
        if (element.ClipRadius <= 0)
        {
            canvas.ClipRect(area, antialias: true);
            return;
        }
        round.SetRect(area, element.ClipRadius, element.ClipRadius);
        canvas.ClipRoundRect(round, antialias: true);
    }

    internal bool IsTooLarge(Element element, float scale) =>
        element is not GameEngine.Canvas && element.Width * element.Height * scale * scale > 1.5f * size.X * size.Y;

    internal SKRectI Limit(SKRectI bounds)
    {
        // Limits the layer to about the size of the window, however far a shape extends.
        var most = (int)Math.Max(size.X, size.Y) * 2;
        return new(Math.Max(bounds.Left, -most), Math.Max(bounds.Top, -most), Math.Min(bounds.Right, most), Math.Min(bounds.Bottom, most));
    }

    internal SKSurface NewSurface(int width, int height)
    {
        // In memory, the platform's native colour order is copied several times faster than others.
        return gpu == null
            ? SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul))
            : SKSurface.Create(gpu, true, new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
    }

    public void Dispose()
    {
        foreach (var (_, _, _, image) in cameraPictures.Values) image.Dispose();
        foreach (var plane in Interface.Sheets)
            foreach (var o in plane.Tree())
                if (o is Element element) element.DropPicture();
        maker.Dispose();
        paint.Dispose();
        sheet?.Dispose();
        window?.Dispose();
        target?.Dispose();
        gpu?.Dispose();
    }
}
