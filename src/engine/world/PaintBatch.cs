using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace GameEngine;

[StructLayout(LayoutKind.Sequential)]
struct PaintVertex
{
    public Vector3 Position;
    /// <summary>The texture coordinate from 0 to 1. Without a texture, the offset from the centre, with length 1 at the rim.</summary>
    public Vector2 Spot;
    /// <summary>How hard the rim is.</summary>
    public float Edge;
    /// <summary>1 covers what is behind, 0 adds its light to it.</summary>
    public float Cover;
    public Color Color;
}

/// <summary>Collects transparent quads in drawing order, and draws each run that shares a texture in one call.</summary>
sealed unsafe class PaintBatch
{
    PaintVertex[] vertices = new PaintVertex[4096];
    uint[] indices = new uint[8192];
    int vertexCount, indexCount;
    readonly List<(int end, uint picture, bool isOnTop)> runs = [];
    uint array, corners, faces;
    ShaderProgram? plain, pictured;

    /// <summary>What the camera's right, up and forward are: most of these things face it.</summary>
    public Vector3 Right, Up, Forward, Eye;

    /// <summary>What is added from the next <see cref="Use"/> on is not hidden by solids.</summary>
    public bool IsOnTop;

    public void Begin(Camera camera)
    {
        var o = camera.Object;
        Right = o.Right;
        Up = o.Up;
        Forward = o.Forward;
        Eye = o.Position;
        vertexCount = indexCount = 0;
        runs.Clear();
    }

    /// <summary>Sets the texture of the following quads; null for none.</summary>
    public void Use(uint picture)
    {
        if (runs.Count > 0 && runs[^1].picture == picture && runs[^1].isOnTop == IsOnTop) return;
        if (runs.Count > 0) runs[^1] = runs[^1] with { end = indexCount };
        runs.Add((indexCount, picture, IsOnTop));
    }

    public uint Add(Vector3 position, Vector2 spot, Color color, float edge = 1000, bool shines = false)
    {
        if (vertexCount == vertices.Length) Array.Resize(ref vertices, vertexCount * 2);
        vertices[vertexCount] = new() { Position = position, Spot = spot, Edge = edge, Cover = shines ? 0 : 1, Color = color };
        return (uint)vertexCount++;
    }

    public void Triangle(uint a, uint b, uint c)
    {
        if (indexCount + 3 > indices.Length) Array.Resize(ref indices, indices.Length * 2);
        indices[indexCount++] = a;
        indices[indexCount++] = b;
        indices[indexCount++] = c;
    }

    public void Quad(uint a, uint b, uint c, uint d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>A round spot around a place, spanned by two half sides.</summary>
    public void Spot(Vector3 middle, Vector3 x, Vector3 y, Color color, float edge, bool shines) =>
        Quad(Add(middle - x - y, new(-1, -1), color, edge, shines), Add(middle - x + y, new(-1, 1), color, edge, shines),
            Add(middle + x + y, new(1, 1), color, edge, shines), Add(middle + x - y, new(1, -1), color, edge, shines));

    /// <summary>Adds a textured quad, given by its centre and two half axes.</summary>
    public void Picture(Vector3 middle, Vector3 x, Vector3 y, Color color, bool mirrored, bool shines = false)
    {
        float left = mirrored ? 1 : 0;
        Picture(middle, x, y, new(left, 0), new(1 - left, 1), color, shines);
    }

    /// <summary>Adds a quad with the part of the texture between an upper left and a lower right coordinate.</summary>
    public void Picture(Vector3 middle, Vector3 x, Vector3 y, Vector2 from, Vector2 to, Color color, bool shines = false) =>
        Quad(Add(middle - x - y, new(from.X, to.Y), color, 0, shines), Add(middle - x + y, from, color, 0, shines),
            Add(middle + x + y, new(to.X, from.Y), color, 0, shines), Add(middle + x - y, to, color, 0, shines));

    /// <summary>A band between two points that turns its width to the camera.</summary>
    public void Band(Vector3 from, Vector3 to, float fromWidth, float toWidth, Color fromColor, Color toColor, float edge, bool shines)
    {
        var way = to - from;
        if (way.LengthSquared() < 1e-10f) return;
        BeginBand();
        BandPoint(from, way, fromWidth, fromColor, edge, shines);
        BandPoint(to, way, toWidth, toColor, edge, shines);
    }

    uint? bandEnd;

    /// <summary>The next band point begins a new band.</summary>
    public void BeginBand() => bandEnd = null;

    /// <summary>Extends the ribbon to a point with a direction. Segments share their vertices, so no joint shows.</summary>
    public void BandPoint(Vector3 at, Vector3 way, float width, Color color, float edge, bool shines)
    {
        var side = Vector3.Cross(way, at - Eye);
        side *= width / 2 / MathF.Max(side.Length(), 1e-9f);
        var left = Add(at - side, new(0, -1), color, edge, shines);
        var right = Add(at + side, new(0, 1), color, edge, shines);
        if (bandEnd is { } before) Quad(before, before + 1, right, left);
        bandEnd = left;
    }

    public void Draw(in Matrix4x4 viewProjection, float grey)
    {
        if (indexCount == 0) return;
        runs[^1] = runs[^1] with { end = indexCount };
        var gl = Graphics.Gl;
        if (array == 0) Prepare(gl);
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, corners);
        gl.BufferData<PaintVertex>(BufferTargetARB.ArrayBuffer, vertices.AsSpan(0, vertexCount), BufferUsageARB.StreamDraw);
        gl.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, indices.AsSpan(0, indexCount), BufferUsageARB.StreamDraw);
        var start = 0;
        gl.ActiveTexture(TextureUnit.Texture0);
        foreach (var (end, picture, isOnTop) in runs)
        {
            if (end == start) continue;
            var shader = picture == 0 ? plain! : pictured!;
            shader.Use();
            shader.Set("viewProjection", viewProjection);
            shader.Set("grey", grey);
            gl.DepthFunc(isOnTop ? DepthFunction.Always : DepthFunction.Lequal);
            if (picture != 0) gl.BindTexture(TextureTarget.Texture2D, picture);
            gl.DrawElements(PrimitiveType.Triangles, (uint)(end - start), DrawElementsType.UnsignedInt, (void*)(start * sizeof(uint)));
            start = end;
        }
        gl.DepthFunc(DepthFunction.Lequal);
    }

    /// <summary>Forgets the GPU resources, which went with the window.</summary>
    public void Close() => array = 0;

    void Prepare(GL gl)
    {
        plain = new(Shaders.Paint, Shaders.PaintPixel);
        pictured = new(Shaders.Paint, Shaders.PaintPixel, "PICTURE");
        array = gl.GenVertexArray();
        corners = gl.GenBuffer();
        faces = gl.GenBuffer();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, corners);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, faces);
        var size = (uint)sizeof(PaintVertex);
        for (var i = 0u; i < 4; i++) gl.EnableVertexAttribArray(i);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, null);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, size, (void*)12);
        gl.VertexAttribPointer(2, 2, VertexAttribPointerType.Float, false, size, (void*)20);
        gl.VertexAttribPointer(3, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)28);
    }
}
