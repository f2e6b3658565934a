using SkiaSharp;

namespace GameEngine;

/// <summary>The cached rendering of an element's subtree: images, interleaved with the descendants that have layers of their own.</summary>
sealed class ElementLayer(InterfaceRenderer owner) : IDisposable
{
    /// <summary>Either an image with its offset in pixels from the element's pivot, or a descendant with its own layer.</summary>
    public readonly record struct Piece(SKImage? Image, float X, float Y, Element? Element, bool IsRow = false);

    public InterfaceRenderer Owner => owner;

    public List<Piece> Pieces { get; } = [];

    /// <summary>Pixels per canvas unit when it was painted.</summary>
    public float Scale { get; set; }

    /// <summary>Pixels per canvas unit when it was last drawn.</summary>
    public float ShownScale { get; set; }

    /// <summary>The pivot's position within its pixel when the layer was painted.</summary>
    public SKPoint Phase { get; set; }

    public void Clear()
    {
        foreach (var piece in Pieces) piece.Image?.Dispose();
        Pieces.Clear();
    }

    public void Dispose() => Clear();
}
