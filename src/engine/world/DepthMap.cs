using Silk.NET.OpenGL;

namespace GameEngine;

/// <summary>A square of distances from the light, which the graphics side compares by itself.</summary>
sealed unsafe class DepthMap
{
    public readonly int Size;
    public readonly uint Texture, Buffer;

    public DepthMap(int size)
    {
        Size = size;
        var gl = Graphics.Gl;
        Texture = gl.GenTexture();
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, Texture);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.DepthComponent24, (uint)size, (uint)size, 0,
            PixelFormat.DepthComponent, PixelType.UnsignedInt, null);
        void Set(TextureParameterName name, GLEnum value) => gl.TexParameter(TextureTarget.Texture2D, name, (int)value);
        Set(TextureParameterName.TextureCompareMode, GLEnum.CompareRefToTexture);
        Set(TextureParameterName.TextureCompareFunc, GLEnum.Lequal);
        Set(TextureParameterName.TextureMinFilter, GLEnum.Nearest);
        Set(TextureParameterName.TextureMagFilter, GLEnum.Nearest);
        Set(TextureParameterName.TextureWrapS, GLEnum.ClampToEdge);
        Set(TextureParameterName.TextureWrapT, GLEnum.ClampToEdge);

        Buffer = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Buffer);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, Texture, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
        gl.DepthMask(true);
        gl.Disable(EnableCap.ScissorTest);
        gl.ClearDepth(1);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    public void Free()
    {
        Graphics.Gl.DeleteFramebuffer(Buffer);
        Graphics.Gl.DeleteTexture(Texture);
    }
}
