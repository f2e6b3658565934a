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
        (this.width, this.height) = (Math.Clamp(width, 1, 2048), Math.Clamp(height, 1, 2048));
        this.draw = draw;
    }

    /// <summary>A texture of finished pixels, without mipmaps: a software renderer reads those several times slower.</summary>
    public SpriteTexture(int width, int height, Color[] pixels) => (this.width, this.height, this.pixels) = (width, height, pixels);

    /// <summary>The OpenGL texture name. The first call paints and uploads it.</summary>
    public uint Number => session == Graphics.Session ? texture : texture = Make();

    uint Make()
    {
        if (draw == null)
            fixed (Color* first = pixels) return Upload(first, withMipmaps: false);
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            draw(canvas);
        }
        return Upload((void*)bitmap.GetPixels(), withMipmaps: true);
    }

    uint Upload(void* rows, bool withMipmaps)
    {
        session = Graphics.Session;
        var gl = Graphics.Gl;
        var made = gl.GenTexture();
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, made);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0,
            PixelFormat.Rgba, PixelType.UnsignedByte, rows);
        if (withMipmaps) gl.GenerateMipmap(TextureTarget.Texture2D);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter,
            (int)(withMipmaps ? GLEnum.LinearMipmapLinear : GLEnum.Linear));
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        return made;
    }

    ~SpriteTexture()
    {
        var old = texture;
        if (old != 0) Graphics.FreeLater(session, gl => gl.DeleteTexture(old));
    }
}
