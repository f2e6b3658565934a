/*
 * Converts engine colours and matrices to Skia types and builds the antialiased paints and rounded
 * rectangles with which elements draw themselves.
 */
using System.Numerics;
using SkiaSharp;

namespace GameEngine;

/// <summary>Drawing helpers for elements.</summary>
public static class Painting
{
    public static SKColor ToSkia(this Color c) => new(c.R, c.G, c.B, c.A);

    /// <summary>
    /// Numerics multiplies row vectors and Skia column vectors, so the matrix is transposed: x
    /// becomes x * M11 + y * M21 + M31.
    /// </summary>
    internal static SKMatrix ToSkia(this Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    /// <summary>Creates a paint of a single colour. The caller disposes it.</summary>
    public static SKPaint Paint(Color color) => new() { IsAntialias = true, Color = color.ToSkia() };

    /// <summary>Creates a paint with a vertical gradient.</summary>
    public static SKPaint Paint(Color top, Color bottom, float from, float to)
    {
        if (top == bottom) return Paint(top);
        // The paint holds its own reference to the shader, so this one can be released here.
        using var shader = SKShader.CreateLinearGradient(new(0, from), new(0, to), [top.ToSkia(), bottom.ToSkia()], SKShaderTileMode.Clamp);
        return new() { IsAntialias = true, Shader = shader };
    }

    public static void FillRound(this SKCanvas canvas, SKRect area, float radius, SKPaint paint)
    {
        if (area.Width <= 0 || area.Height <= 0) return;
        // A 100 by 20 area limits a radius of 16 to 10; negative radii become 0.
        radius = Math.Clamp(radius, 0, Math.Min(area.Width, area.Height) / 2);
        canvas.DrawRoundRect(area, radius, radius, paint);
    }
}
