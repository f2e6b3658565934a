/*
 * Gives a camera an offscreen target with colour and depth renderbuffers, whose picture is then
 * copied to a texture or the window. Begin binds the target, drawing follows, and FinishTexture or
 * ShowInWindow blits the result through Copy. Copy leaves the window's framebuffer bound, so Begin
 * is needed again before more drawing. The OpenGL names belong to the session in which they were
 * made, which decides both whether the buffer still fits and whether its names are still to be
 * deleted.
 */
using Silk.NET.OpenGL;

namespace GameEngine;

/// <summary>An OpenGL framebuffer for a camera: multisampled, or backed by a texture.</summary>
sealed unsafe class FrameBuffer
{
    readonly int samples, session = Graphics.Session;
    readonly uint frame, color, depth;
    /// <summary>
    /// Stays 0 without a texture, and to OpenGL 0 is the window's own framebuffer.
    /// </summary>
    readonly uint resolved;

    public readonly int Width, Height;
    public readonly uint Texture;

    public FrameBuffer(int width, int height, int samples, bool withTexture)
    {
        Width = width;
        Height = height;
        this.samples = samples;
        var gl = Graphics.Gl;
        if (withTexture)
        {
            Texture = gl.GenTexture();
            gl.ActiveTexture(TextureUnit.Texture0);
            gl.BindTexture(TextureTarget.Texture2D, Texture);
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0,
                PixelFormat.Rgba, PixelType.UnsignedByte, null);
            foreach (var name in new[] { TextureParameterName.TextureMinFilter, TextureParameterName.TextureMagFilter })
                gl.TexParameter(TextureTarget.Texture2D, name, (int)GLEnum.Linear);
            foreach (var name in new[] { TextureParameterName.TextureWrapS, TextureParameterName.TextureWrapT })
                gl.TexParameter(TextureTarget.Texture2D, name, (int)GLEnum.ClampToEdge);
            resolved = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, resolved);
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0,
                TextureTarget.Texture2D, Texture, 0);
        }
        frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        color = Renderbuffer(gl, InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        depth = Renderbuffer(gl, InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment);
    }

    /// <summary>
    /// Attaches to whichever framebuffer is bound, so the constructor binds frame first. It also
    /// reads samples, Width and Height, which must be set by then. Zero samples gives ordinary
    /// single-sample storage.
    /// </summary>
    uint Renderbuffer(GL gl, InternalFormat format, FramebufferAttachment place)
    {
        var buffer = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)samples, format, (uint)Width, (uint)Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
        return buffer;
    }

    /// <summary>
    /// The session counts too: after the window is reopened, a buffer of equal size and samples
    /// does not fit, because its names died with the old context.
    /// </summary>
    public bool Fits(int width, int height, int wantedSamples) =>
        (Width, Height, samples, session) == (width, height, wantedSamples, Graphics.Session);

    public void Begin() => Graphics.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);

    /// <summary>Brings what was drawn into the texture.</summary>
    public void FinishTexture() => Copy(resolved, Width, Height);

    /// <summary>Brings what was drawn into the window.</summary>
    public void ShowInWindow(int width, int height) => Copy(0, width, height);

    void Copy(uint target, int width, int height)
    {
        var gl = Graphics.Gl;
        // A blit is clipped by the scissor, which a DepthMap leaves enabled; the copy would lose
        // its borders.
        gl.Disable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, target);
        var same = (width, height) == (Width, Height);
        // Only colour is copied, and several samples are resolved to one on the way. Equal sizes
        // map pixel to pixel and need no filtering.
        gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, width, height, ClearBufferMask.ColorBufferBit,
            same ? BlitFramebufferFilter.Nearest : BlitFramebufferFilter.Linear);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    /// <summary>Frees the GPU resources in the next frame.</summary>
    public void Free()
    {
        GC.SuppressFinalize(this);
        // Copied to locals so that the queued action does not capture this object and keep it
        // alive.
        var (f, c, d, r, t) = (frame, color, depth, resolved, Texture);
        Graphics.FreeLater(session, gl =>
        {
            gl.DeleteFramebuffer(f);
            gl.DeleteRenderbuffer(c);
            gl.DeleteRenderbuffer(d);
            // Without a texture there is no second framebuffer either, so both deletions are
            // skipped.
            if (t == 0) return;
            gl.DeleteFramebuffer(r);
            gl.DeleteTexture(t);
        });
    }

    /// <summary>
    /// Finalizers run on their own thread, where the OpenGL context is not current, hence the queue
    /// in Free.
    /// </summary>
    ~FrameBuffer() => Free();
}
