using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace GameEngine;

/// <summary>The visible pixels of a diorama's tagged parts, with their centre and height in the picture's units.</summary>
/// <param name="Center">Its z is that of the nearest pixel.</param>
/// <param name="Rim">A white silhouette of the same size, a little wider than the parts.</param>
public sealed record CutOut(Sprite Sprite, Sprite Rim, Vector3 Center, float Height);

/// <summary>A painted <see cref="Diorama"/>: a colour and a coarse depth for every pixel.</summary>
public sealed class DioramaPicture
{
    const int RimPixels = 6;

    readonly byte[] tags;

    internal DioramaPicture(Vector2 size, int rows)
    {
        Size = size;
        Width = (int)MathF.Round(rows * size.X / size.Y);
        Height = rows;
        Pixels = GC.AllocateUninitializedArray<Color>(Width * Height);
        tags = GC.AllocateUninitializedArray<byte>(Width * Height);
    }

    public Vector2 Size { get; }
    public int Width { get; }
    public int Height { get; }

    /// <summary>Depths are kept from this far before the picture's centre to this far behind it. Nothing beyond has ink lines.</summary>
    public float FarthestDepth => Size.Y;

    /// <summary>Rows from the top. Alpha holds the depth, so that showing a pixel takes one texture lookup.</summary>
    internal Color[] Pixels { get; }

    /// <summary>The colour at a point, measured from the centre with y up.</summary>
    public Color ColorAt(Vector2 point) =>
        Pixels[(int)((0.5f - point.Y / Size.Y) * Height) * Width + (int)((point.X / Size.X + 0.5f) * Width)] with { A = 255 };

    /// <summary>Returns RGBA rows of the area around a point. Each of their pixels is the mean of step by step painted ones.</summary>
    public byte[] Crop(Vector2 center, int width, int height, int step)
    {
        var left = (int)((center.X / Size.X + 0.5f) * Width) - width * step / 2;
        var top = (int)((0.5f - center.Y / Size.Y) * Height) - height * step / 2;
        var cropped = new Color[width * height];
        for (var i = 0; i < cropped.Length; i++)
        {
            var (first, sum) = ((top + i / width * step) * Width + left + i % width * step, Vector3.Zero);
            for (var row = 0; row < step; row++)
                foreach (var pixel in Pixels.AsSpan(first + row * Width, step)) sum += new Vector3(pixel.R, pixel.G, pixel.B);
            sum /= step * step;
            cropped[i] = new((byte)sum.X, (byte)sum.Y, (byte)sum.Z, 255);
        }
        return MemoryMarshal.AsBytes(cropped.AsSpan()).ToArray();
    }

    /// <summary>Cuts out the parts with a tag, of which some must be visible.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public CutOut Cut(byte tag)
    {
        int left = Width, right = 0, top = tags.IndexOf(tag) / Width, bottom = tags.LastIndexOf(tag) / Width;
        for (var row = top; row <= bottom; row++)
        {
            var line = tags.AsSpan(row * Width, Width);
            if (line.Contains(tag)) (left, right) = (Math.Min(left, line.IndexOf(tag)), Math.Max(right, line.LastIndexOf(tag)));
        }
        const int border = RimPixels + 2;
        int width = right - left + 1 + 2 * border, height = bottom - top + 1 + 2 * border;
        Color[] colors = new Color[width * height], rim = new Color[width * height];
        var nearest = byte.MaxValue;
        for (var row = top; row <= bottom; row++)
            for (var column = left; column <= right; column++)
            {
                if (tags[row * Width + column] != tag) continue;
                var (pixel, at) = (Pixels[row * Width + column], (row - top + border) * width + column - left + border);
                colors[at] = pixel with { A = 255 };
                nearest = Math.Min(nearest, pixel.A);
                for (var y = -RimPixels; y <= RimPixels; y++)
                {
                    var half = (int)MathF.Sqrt(RimPixels * RimPixels - y * y);
                    rim.AsSpan(at + y * width - half, 2 * half + 1).Fill(Color.White);
                }
            }
        var unit = Size.Y / Height;
        var center = new Vector3((left + right + 1 - Width) * unit / 2, (Height - top - bottom - 1) * unit / 2,
            ((nearest - 2) / 127.5f - 1) * FarthestDepth);
        return new(ToSprite(colors), ToSprite(rim), center, height * unit);

        Sprite ToSprite(Color[] pixels) => Sprite.FromPixels(width, height, () => MemoryMarshal.AsBytes(pixels.AsSpan()).ToArray());
    }

    /// <summary>The depth is rounded away from the viewer, so that the ground never cuts off the feet of what stands on it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal void Set(int column, int row, Vector3 color, float depth, byte tag)
    {
        var value = Vector4.ClampNative(new Vector4(color * 255, (depth / FarthestDepth + 1) * 127.5f + 1.5f), default, new(255));
        Pixels[row * Width + column] = new(Byte(value.X), Byte(value.Y), Byte(value.Z), Byte(value.W));
        tags[row * Width + column] = tag;

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        static byte Byte(float part) => (byte)float.ConvertToIntegerNative<int>(part);
    }
}
