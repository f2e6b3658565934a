using SkiaSharp;

namespace GameEngine;

/// <summary>
/// Paints an element's subtree into its cached layer. The layer is split wherever a descendant has its own, which preserves the drawing
/// order.
/// </summary>
sealed class LayerPainter(InterfaceRenderer renderer) : IDisposable
{
    static readonly SKRect anywhere = new(-16000, -16000, 16000, 16000);

    readonly SKPictureRecorder recorder = new();
    readonly List<Element> entered = [];
    ElementLayer picture = null!;
    Element root = null!;
    SKMatrix toPicture;
    SKMatrix fromCanvas;
    SKCanvas canvas = null!;

    public void Draw(Element element, ElementLayer into, float scale, SKPoint phase)
    {
        root = element;
        picture = into;
        picture.Clear();
        picture.Scale = scale;
        picture.Phase = phase;
        toPicture = new(scale, 0, phase.X, 0, -scale, phase.Y, 0, 0, 1);
        fromCanvas = element.OnCanvas.ToSkia().Invert();
        element.PictureIsOld = false;
        element.WasDrawn = true;
        Begin();
        Walk(element);
        Finish();
        entered.Clear();
    }

    public void Dispose() => recorder.Dispose();

    void Walk(Element element)
    {
        element.WasDrawn = true;
        var saves = Enter(element);
        // Skia has no bounds for content with a scale of 0 and would allocate the largest possible layer.
        if (element.Visible && element is not CameraView && TopLeftOf(element) is { IsInvertible: true } place)
        {
            canvas.Save();
            canvas.Concat(place);
            element.Draw(canvas);
            canvas.Restore();
        }
        WalkBelow(element, element);
        entered.RemoveAt(entered.Count - 1);
        for (; saves > 0; saves--) canvas.Restore();
    }

    void WalkBelow(SceneObject above, Element parent)
    {
        foreach (var child in above.Children)
        {
            if (!child.Active) continue;
            if (child is not Element element)
            {
                WalkBelow(child, parent);
                continue;
            }
            // Subtrees larger than the window are not cached in one piece, because most of it would be invisible.
            var isRow = parent == root && renderer.IsTooLarge(root, picture.Scale);
            element.IsApart = element.Lift != null || element is CameraView || element.WantsOwnPicture || isRow;
            if (element.Lift != null) continue;
            if (!element.IsApart)
            {
                element.DropPicture(); // changes no longer reach this layer, so it would be outdated when it is needed again
                Walk(element);
                continue;
            }
            Finish();
            picture.Pieces.Add(new(null, 0, 0, element, isRow));
            Begin();
        }
    }

    /// <summary>
    /// Applies the element's clip and opacity to its descendants. The root's own are applied when its layer is composited.
    /// </summary>
    int Enter(Element element)
    {
        entered.Add(element);
        return Open(element);
    }

    int Open(Element element)
    {
        var saves = 0;
        if (element != root && element.Opacity < 1)
        {
            using var fade = new SKPaint { Color = SKColors.White.WithAlpha((byte)MathF.Round(element.Opacity * 255)) };
            canvas.SaveLayer(fade);
            saves++;
        }
        if (element.ClipsChildren)
        {
            canvas.Save();
            canvas.Concat(TopLeftOf(element));
            InterfaceRenderer.Clip(canvas, element);
            canvas.Concat(TopLeftOf(element).Invert());
            saves++;
        }
        return saves;
    }

    SKMatrix TopLeftOf(Element element)
    {
        var place = element == root ? SKMatrix.Identity : fromCanvas.PreConcat(element.OnCanvas.ToSkia());
        return place.PreConcat(InterfaceRenderer.TopLeft(element));
    }

    void Begin()
    {
        canvas = recorder.BeginRecording(anywhere, true);
        canvas.Concat(toPicture);
        foreach (var element in entered) Open(element);
    }

    void Finish()
    {
        using var recorded = recorder.EndRecording();
        if (recorded.ApproximateOperationCount == 0) return;
        var bounds = renderer.Limit(SKRectI.Ceiling(recorded.CullRect, true));
        if (bounds.Width <= 0 || bounds.Height <= 0) return;
        using var surface = renderer.NewSurface(bounds.Width, bounds.Height);
        surface.Canvas.Clear();
        surface.Canvas.DrawPicture(recorded, -bounds.Left, -bounds.Top);
        picture.Pieces.Add(new(surface.Snapshot(), bounds.Left, bounds.Top, null));
    }
}
