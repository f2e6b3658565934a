using System.Numerics;

namespace GameEngine;

/// <summary>
/// A few characters of a font in one white texture, outlines above and fills below. A <see cref="WorldLabel"/> composes numbers from
/// it in any colour, without painting a texture for each.
/// </summary>
public sealed class GlyphAtlas
{
    const float PixelsHigh = WorldLabel.PixelsHigh, Margin = WorldLabel.Margin;

    readonly string characters;

    // In font sizes. Every character has a cell of the same size, and stands in its middle.
    readonly float[] advances;
    readonly Vector2 cell;

    public GlyphAtlas(Font font, string characters)
    {
        TextLayout Layout(char character) => new(character.ToString(), false, font, PixelsHigh, float.PositiveInfinity, 1);
        Vector2 SizeOf(char character)
        {
            using var layout = Layout(character);
            return layout.Size;
        }

        var sizes = characters.Select(SizeOf).ToArray();
        var pixels = Vector2.Round(sizes.Aggregate(Vector2.Max) + new Vector2(2 * Margin * PixelsHigh));
        this.characters = characters;
        advances = [.. sizes.Select(size => size.X / PixelsHigh)];
        cell = pixels / PixelsHigh;
        Texture = new((int)pixels.X * characters.Length, (int)pixels.Y * 2, canvas =>
        {
            foreach (var character in characters)
            {
                using var layout = Layout(character);
                WorldLabel.DrawOutline(canvas, layout, pixels, Color.White);
                canvas.Translate(0, pixels.Y);
                WorldLabel.DrawFill(canvas, layout, pixels, Color.White);
                canvas.Translate(pixels.X, -pixels.Y);
            }
        });
    }

    internal SpriteTexture Texture { get; }

    internal bool Covers(string text) => !text.AsSpan().ContainsAnyExcept(characters);

    /// <summary>The size of a text with its margins, in font sizes.</summary>
    internal Vector2 Measure(string text)
    {
        var width = 2 * Margin;
        foreach (var character in text) width += advances[characters.IndexOf(character)];
        return new(width, cell.Y);
    }

    /// <summary>Fills a quad with a text. All outlines come first, so that none covers its neighbour's fill.</summary>
    internal void Paint(PaintBatch paint, string text, Vector3 middle, Vector3 x, Vector3 y, Color fill, Color outline)
    {
        var halfWidth = Measure(text).X / 2;
        var right = x / halfWidth;
        var span = new Vector2(1f / characters.Length, 0.5f);
        for (var row = 0; row < 2; row++)
        {
            var pen = Margin - halfWidth;
            foreach (var character in text)
            {
                var index = characters.IndexOf(character);
                var corner = new Vector2(index, row) * span;
                var center = middle + right * (pen + advances[index] / 2);
                paint.Picture(center, right * cell.X / 2, y, corner, corner + span, row == 0 ? outline : fill);
                pen += advances[index];
            }
        }
    }
}
