using Silk.NET.OpenGL;
using SkiaSharp;

namespace GameEngine;

/// <summary>A GPU texture that is painted once in memory and then shown in the world.</summary>
sealed unsafe class SpriteTexture
{
    readonly int width, height;
    readonly Action<SKCanvas>? draw;
    readonly Color[]? pixels;
    uint texture;
    int session;

    public SpriteTexture(int width, int height, Action<SKCanvas> draw)
    {
        this.width = Math.Clamp(width, 1, 2048);
        this.height = Math.Clamp(height, 1, 2048);
        this.draw = draw;
    }

    /// <summary>A texture of finished pixels, without mipmaps: a software renderer reads those several times slower.</summary>
    public SpriteTexture(int width, int height, Color[] pixels)
    {
        this.width = width;
        this.height = height;
        this.pixels = pixels;
    }

    /// <summary>The OpenGL texture name. The first call paints and uploads it.</summary>
    public uint Number => session == Graphics.Session ? texture : texture = Make();

    uint Make()
    {
        session = Graphics.Session;
        var gl = Graphics.Gl;
        var made = gl.GenTexture();
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, made);
        if (draw != null) Paint(draw);
        else
            fixed (Color* first = pixels) Upload(0, width, height, first);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter,
            (int)(draw != null ? GLEnum.LinearMipmapLinear : GLEnum.Linear));
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        return made;
    }

    void Paint(Action<SKCanvas> drawing)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Side(width), Side(height), SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            canvas.Scale((float)bitmap.Width / width, (float)bitmap.Height / height);
            drawing(canvas);
        }
        UploadWithMipmaps(0, bitmap);
    }

    /// <summary>Scales the mipmaps itself. A software driver would draw them, and later stall where the texture is used.</summary>
    static void UploadWithMipmaps(int level, SKBitmap bitmap)
    {
        Upload(level, bitmap.Width, bitmap.Height, (void*)bitmap.GetPixels());
        if (bitmap is { Width: 1, Height: 1 }) return;
        var half = new SKSizeI(Math.Max(bitmap.Width / 2, 1), Math.Max(bitmap.Height / 2, 1));
        using var smaller = bitmap.Resize(half, new SKSamplingOptions(SKFilterMode.Linear));
        UploadWithMipmaps(level + 1, smaller);
    }

    static void Upload(int level, int width, int height, void* rows) =>
        Graphics.Gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)width, (uint)height, 0,
            PixelFormat.Rgba, PixelType.UnsignedByte, rows);

    /// <summary>Avoids sides that are powers of two: a software driver may compile a separate shader for them at first use.</summary>
    static int Side(int wanted) => wanted < 3 ? 3 : int.IsPow2(wanted) ? wanted + 1 : wanted;

    ~SpriteTexture()
    {
        var old = texture;
        if (old != 0) Graphics.FreeLater(session, gl => gl.DeleteTexture(old));
    }
}
