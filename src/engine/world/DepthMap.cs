/*
 * Creates a square depth texture and a framebuffer that draws into it. The constructor makes both
 * and ends in Begin, which binds the framebuffer, clears it to the greatest depth and then narrows
 * drawing through KeepRim. Begin starts each new round of drawing, and leaves its binding,
 * viewport and scissor set for the draws that follow. Free deletes both objects at once, so it
 * needs the open window's context.
 */
using Silk.NET.OpenGL;

namespace GameEngine;

/// <summary>A square shadow map.</summary>
sealed unsafe class DepthMap
{
    public readonly int Size;
    public readonly uint Texture, Buffer;

    /// <param name="compares">The GPU compares depths when it is sampled; otherwise the raw depths can be read.</param>
    public DepthMap(int size, bool compares)
    {
        Size = size;
        var gl = Graphics.Gl;
        Texture = gl.GenTexture();
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, Texture);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.DepthComponent24, (uint)size, (uint)size, 0,
            PixelFormat.DepthComponent, PixelType.UnsignedInt, null);
        void Set(TextureParameterName name, GLEnum value) => gl.TexParameter(TextureTarget.Texture2D, name, (int)value);
        if (compares)
        {
            Set(TextureParameterName.TextureCompareMode, GLEnum.CompareRefToTexture);
            Set(TextureParameterName.TextureCompareFunc, GLEnum.Lequal);
        }
        Set(TextureParameterName.TextureMinFilter, GLEnum.Nearest);
        Set(TextureParameterName.TextureMagFilter, GLEnum.Nearest);
        Set(TextureParameterName.TextureWrapS, GLEnum.ClampToEdge);
        Set(TextureParameterName.TextureWrapT, GLEnum.ClampToEdge);

        Buffer = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Buffer);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, Texture, 0);
        // There is no colour attachment, so colour output and reading are switched off; older
        // OpenGL versions would otherwise treat the framebuffer as incomplete.
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
        Begin();
    }

    /// <summary>Draws go here from now on, all of it empty. Its rim stays empty for good: what lies outside is in the sun.</summary>
    public void Begin()
    {
        var gl = Graphics.Gl;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Buffer);
        gl.Viewport(0, 0, (uint)Size, (uint)Size);
        // Scissor and depth mask both restrict a clear, so they are opened first; the rim would
        // otherwise keep stale depths.
        gl.Disable(EnableCap.ScissorTest);
        gl.DepthMask(true);
        gl.ClearDepth(1);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        KeepRim();
    }

    public void KeepRim()
    {
        // With a Size of 1024, drawing reaches texels 1 to 1022, while 0 and 1023 keep depth 1.
        // Edge clamping repeats that depth outside the map, where the comparison passes for every
        // reference up to 1.
        Graphics.Gl.Enable(EnableCap.ScissorTest);
        Graphics.Gl.Scissor(1, 1, (uint)Math.Max(Size - 2, 0), (uint)Math.Max(Size - 2, 0));
    }

    public void Free()
    {
        Graphics.Gl.DeleteFramebuffer(Buffer);
        Graphics.Gl.DeleteTexture(Texture);
    }
}
