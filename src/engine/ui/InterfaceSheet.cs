/*
 * Keeps a copy of the interface picture in memory and in an OpenGL texture, and draws the
 * texture's covered areas onto a framebuffer. Draw is called per frame: it resizes if needed, lets
 * the renderer paint into the `now` pixels while the picture may still change, and has HandOver
 * upload the tiles that differ from `shown`. Take compares and classifies each tile, Arrange turns
 * the classes into triangles, and Show draws them, also in frames where nothing was painted. The
 * constructor and later calls need the OpenGL context to be current.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace GameEngine;

/// <summary>
/// Composites the interface in memory for software OpenGL drivers, where each small draw call is expensive, and uploads only the tiles
/// that changed.
/// </summary>
sealed unsafe class InterfaceSheet : IDisposable
{
    const int Tile = 64;

    /// <summary>
    /// Nothing means that all pixels are zero, Whole that all have alpha 255, and Part covers the
    /// rest. Nothing is the default value, so a new array matches zeroed pixels.
    /// </summary>
    enum Cover : byte { Nothing, Part, Whole }

    readonly GL gl = Graphics.Gl;
    /// <summary>
    /// Corners are in pixels with y downwards. Texture row 0 is the top while gl_FragCoord counts
    /// from the bottom, hence the flip: at height 600, the lowest fragment reads row 599.
    /// </summary>
    readonly ShaderProgram program = new(
        """
        layout(location = 0) in vec2 corner;
        uniform vec2 size;
        void main() { gl_Position = vec4(corner.x / size.x * 2.0 - 1.0, 1.0 - corner.y / size.y * 2.0, 0.0, 1.0); }
        """,
        """
        uniform sampler2D picture;
        out vec4 color;
        void main() { color = texelFetch(picture, ivec2(gl_FragCoord.x, textureSize(picture, 0).y - 1 - int(gl_FragCoord.y)), 0); }
        """);
    readonly uint texture, corners, buffer;
    /// <summary>
    /// Triangle corners, six per rectangle. They stay valid between frames, and their counts tell
    /// Show which vertices to draw.
    /// </summary>
    readonly List<Vector2> whole = [], parts = [];
    SKSurface surface = null!;
    /// <summary>
    /// Unmanaged pixels, width * height each: Skia paints into `now`, and `shown` mirrors what the
    /// texture holds.
    /// </summary>
    uint* now, shown;
    int width, height, columns, rows;
    Cover[] covers = [];
    long drawnChange;
    int framesSinceChange;

    public InterfaceSheet()
    {
        texture = gl.GenTexture();
        corners = gl.GenVertexArray();
        buffer = gl.GenBuffer();
        gl.BindVertexArray(corners);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        gl.EnableVertexAttribArray(0);
        gl.VertexAttribPointer(0, 2, VertexAttribPointerType.Float, false, (uint)sizeof(Vector2), null);
        gl.BindVertexArray(0);
    }

    public void Draw(InterfaceRenderer renderer, int width, int height, uint framebuffer)
    {
        // Elements that have just settled may be repainted within a few frames; after that the picture is final.
        const int framesToSettle = 3;
        var isNew = (width, height) != (this.width, this.height);
        if (isNew) Resize(width, height);
        // A change sets the counter to 0, and frames with 0 to 3 are painted. After one isolated
        // change that makes four paintings; from the fifth frame on, only the existing texture is
        // drawn.
        framesSinceChange = isNew || Interface.Changes != drawnChange || renderer.SeesTheWorld ? 0 : framesSinceChange + 1;
        drawnChange = Interface.Changes;
        gl.ActiveTexture(TextureUnit.Texture0);
        var isOld = framesSinceChange <= framesToSettle;
        if (isOld)
        {
            // The surface keeps the last frame's pixels, and translucent parts would otherwise add
            // up.
            surface.Canvas.Clear();
            renderer.Draw(surface.Canvas, width, height);
        }
        // Bound only after painting, because painting a camera view can call Read, which binds
        // another texture.
        gl.BindTexture(TextureTarget.Texture2D, texture);
        if (isOld) HandOver();
        Show(framebuffer);
    }

    void Resize(int width, int height)
    {
        Free();
        this.width = width;
        this.height = height;
        // Rounded up, so the last tile may be narrower: 1000 pixels give 16 columns, the last one
        // 40 wide.
        columns = (width + Tile - 1) / Tile;
        rows = (height + Tile - 1) / Tile;
        covers = new Cover[columns * rows];
        // Both buffers, the texture and the covers start out empty and thus agree, so tiles that
        // stay empty are not uploaded.
        now = (uint*)NativeMemory.AllocZeroed((nuint)(width * height), sizeof(uint));
        shown = (uint*)NativeMemory.AllocZeroed((nuint)(width * height), sizeof(uint));
        surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul),
            (nint)now, width * sizeof(uint));
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0,
            PixelFormat.Bgra, PixelType.UnsignedByte, shown);
        // The default minifying filter expects mipmaps, and without them the texture would be
        // incomplete.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Nearest);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Nearest);
    }

    void HandOver()
    {
        // With an unpack buffer bound, OpenGL would take the pointer for an offset into that
        // buffer.
        gl.BindBuffer(BufferTargetARB.PixelUnpackBuffer, 0);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 4);
        // The source is a cut-out of the full picture, so OpenGL must step a whole picture row
        // from line to line.
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, width);
        var coversChanged = false;
        for (var row = 0; row < rows; row++)
        {
            var top = row * Tile;
            var tall = Math.Min(Tile, height - top);
            var from = -1;
            // Adjacent changed tiles share one upload: columns 2 to 4 become one that starts at x
            // = 128 and is 192 wide. The extra round at `columns` ends a run that reaches the
            // right edge.
            for (var column = 0; column <= columns; column++)
            {
                if (column < columns && Take(column, top, tall, ref covers[row * columns + column], ref coversChanged))
                {
                    if (from < 0) from = column;
                }
                else if (from >= 0)
                {
                    var left = from * Tile;
                    gl.TexSubImage2D(TextureTarget.Texture2D, 0, left, top, (uint)(Math.Min(column * Tile, width) - left), (uint)tall,
                        PixelFormat.Bgra, PixelType.UnsignedByte, now + top * width + left);
                    from = -1;
                }
            }
        }
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
        // New colours alone don't alter the rectangles.
        if (coversChanged) Arrange();
    }

    /// <summary>Compares the tile with the uploaded one and determines its current coverage.</summary>
    bool Take(int column, int top, int tall, ref Cover cover, ref bool coversChanged)
    {
        var left = column * Tile;
        var wide = Math.Min(Tile, width - left);
        var differs = false;
        uint any = 0, all = uint.MaxValue;
        for (var y = top; y < top + tall; y++)
        {
            var line = new ReadOnlySpan<uint>(now + y * width + left, wide);
            var before = new Span<uint>(shown + y * width + left, wide);
            if (line.SequenceEqual(before)) continue;
            differs = true;
            line.CopyTo(before);
        }
        if (!differs) return false;
        // Coverage depends on the unchanged rows too, so this second pass reads the entire tile.
        for (var y = top; y < top + tall; y++)
        {
            var line = new ReadOnlySpan<uint>(now + y * width + left, wide);
            // The cast drops pixels that don't fill a vector. With 8 per vector, a row of 43 gives
            // 5 vectors, and the last loop handles the other 3.
            var vectors = MemoryMarshal.Cast<uint, Vector<uint>>(line);
            Vector<uint> some = default, every = new(uint.MaxValue);
            foreach (var v in vectors)
            {
                some |= v;
                every &= v;
            }
            for (var i = 0; i < Vector<uint>.Count; i++)
            {
                any |= some[i];
                all &= every[i];
            }
            foreach (var pixel in line[(vectors.Length * Vector<uint>.Count)..])
            {
                any |= pixel;
                all &= pixel;
            }
        }
        // Alpha is the top byte. ANDing keeps it at 255 only if each pixel has 255; a single 254
        // makes the tile Part.
        var found = any == 0 ? Cover.Nothing : all >> 24 == 255 ? Cover.Whole : Cover.Part;
        coversChanged |= found != cover;
        cover = found;
        return true;
    }

    /// <summary>Merges covered tiles into rectangles: opaque ones need no blending, and empty ones are skipped.</summary>
    void Arrange()
    {
        whole.Clear();
        parts.Clear();
        for (var row = 0; row < rows; row++)
            for (int column = 0, next; column < columns; column = next)
            {
                var cover = covers[row * columns + column];
                // Finds the end of a run of equal tiles. Whole, Whole, Nothing, Part gives an
                // opaque rectangle from 0 to 128 and a blended one from 192 to 256.
                for (next = column + 1; next < columns && covers[row * columns + next] == cover;) next++;
                if (cover == Cover.Nothing) continue;
                float left = column * Tile, right = Math.Min(next * Tile, width), top = row * Tile, bottom = Math.Min(top + Tile, height);
                (cover == Cover.Whole ? whole : parts).AddRange(
                [
                    new(left, top), new(right, top), new(left, bottom), new(left, bottom), new(right, top), new(right, bottom),
                ]);
            }
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        // Allocates room for both lists. Opaque corners come first, and Show relies on that order.
        gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)((whole.Count + parts.Count) * sizeof(Vector2)),
            null, BufferUsageARB.DynamicDraw);
        gl.BufferSubData(BufferTargetARB.ArrayBuffer, 0, (ReadOnlySpan<Vector2>)CollectionsMarshal.AsSpan(whole));
        gl.BufferSubData(BufferTargetARB.ArrayBuffer, whole.Count * sizeof(Vector2),
            (ReadOnlySpan<Vector2>)CollectionsMarshal.AsSpan(parts));
    }

    void Show(uint framebuffer)
    {
        if (whole.Count + parts.Count == 0) return;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.ScissorTest);
        gl.Disable(EnableCap.Blend);
        // A bound sampler object would override the texture's own filters.
        gl.BindSampler(0, 0);
        program.Use();
        program.Set("picture", 0);
        program.Set("size", new Vector2(width, height));
        gl.BindVertexArray(corners);
        if (whole.Count > 0) gl.DrawArrays(PrimitiveType.Triangles, 0, (uint)whole.Count);
        if (parts.Count > 0)
        {
            gl.Enable(EnableCap.Blend);
            gl.BlendEquation(BlendEquationModeEXT.FuncAdd);
            // The colours are already multiplied by alpha, so the source factor is One: at alpha
            // 0.25, the picture's colour is added to 75% of the background.
            gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
            gl.DrawArrays(PrimitiveType.Triangles, whole.Count, (uint)parts.Count);
        }
        gl.BindVertexArray(0);
        gl.UseProgram(0);
    }

    /// <summary>Reads a camera's finished texture back from the GPU.</summary>
    public static SKImage Read(FrameBuffer drawn)
    {
        var gl = Graphics.Gl;
        using var pixels = SKData.Create(drawn.Width * drawn.Height * sizeof(uint));
        // A bound pack buffer would receive the pixels instead of this memory.
        gl.BindBuffer(BufferTargetARB.PixelPackBuffer, 0);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 4);
        gl.BindTexture(TextureTarget.Texture2D, drawn.Texture);
        gl.GetTexImage(TextureTarget.Texture2D, 0, PixelFormat.Bgra, PixelType.UnsignedByte, (void*)pixels.Data);
        // OpenGL stores the bottom row first.
        var rows = new Span<uint>((void*)pixels.Data, drawn.Width * drawn.Height);
        Span<uint> spare = stackalloc uint[drawn.Width];
        // Swaps rows from the outside in; with 5 rows, 0 and 4 then 1 and 3 trade places, and the
        // middle one stays.
        for (int top = 0, bottom = drawn.Height - 1; top < bottom; top++, bottom--)
        {
            Span<uint> upper = rows.Slice(top * spare.Length, spare.Length), lower = rows.Slice(bottom * spare.Length, spare.Length);
            upper.CopyTo(spare);
            lower.CopyTo(upper);
            spare.CopyTo(lower);
        }
        // The image holds its own reference to the data, so the pixels outlive the `using` above.
        return SKImage.FromPixels(new SKImageInfo(drawn.Width, drawn.Height, SKColorType.Bgra8888, SKAlphaType.Premul), pixels);
    }

    void Free()
    {
        // The surface goes first because it draws into `now`. On the first Resize everything is
        // still null, which Free accepts.
        surface?.Dispose();
        NativeMemory.Free(now);
        NativeMemory.Free(shown);
        now = shown = null;
    }

    public void Dispose()
    {
        Free();
        gl.DeleteTexture(texture);
        gl.DeleteVertexArray(corners);
        gl.DeleteBuffer(buffer);
    }
}
