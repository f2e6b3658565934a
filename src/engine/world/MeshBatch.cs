using System.Numerics;
using System.Runtime.Intrinsics;
using Silk.NET.OpenGL;

namespace GameEngine;

/// <summary>
/// Batches many small moving meshes in world space each frame and draws them in one call, since draw calls cost more than vertices.
/// </summary>
sealed class MeshBatch
{
    MeshVertex[] vertices = new MeshVertex[4096];
    uint[] indices = new uint[8192];
    int vertexCount;
    MeshBuffer? buffer;

    public int IndexCount { get; private set; }

    public void Clear() => vertexCount = IndexCount = 0;

    public void Add(MeshView view)
    {
        var mesh = view.Mesh;
        Grow(ref vertices, vertexCount + mesh.Vertices.Length);

        var world = view.Object.World;
        var tint = view.Tint;
        var plain = tint == Color.White;
        var own = (byte)(255 - Math.Clamp(view.DrawnGlow, 0, 1) * 255);
        // Directions are packed in bytes: bring them back to full length whatever the scale.
        var stretch = 1 / MathF.Max(new Vector3(world.M21, world.M22, world.M23).Length(), 1e-6f);
        var target = vertices.AsSpan(vertexCount, mesh.Vertices.Length);
        for (var i = 0; i < target.Length; i++)
        {
            ref readonly var from = ref mesh.Vertices[i];
            ref var to = ref target[i];
            to.Position = Vector3.Transform(from.Position, world);
            var normal = Vector3.TransformNormal(new(from.NormalX, from.NormalY, from.NormalZ), world) * stretch;
            var whole = Vector128.ConvertToInt32Native(Vector3.ClampNative(normal, new(-127), new(127)).AsVector128Unsafe());
            to.NormalX = (sbyte)whole[0];
            to.NormalY = (sbyte)whole[1];
            to.NormalZ = (sbyte)whole[2];
            to.Sway = 0;
            var color = plain ? from.Color : from.Color * tint;
            to.Color = color with { A = Math.Min(from.Color.A, own) };
        }
        Finish(mesh.Indices, target.Length);
    }

    /// <summary>Adds a mesh's hull in one colour, inflated by a width and then transformed, both in world space.</summary>
    public void AddHull(MeshView view, float width, in Matrix4x4 push, Color color)
    {
        var hull = view.Mesh.Hull;
        Grow(ref vertices, vertexCount + hull.Vertices.Length);
        var world = view.Object.World * push;
        var turn = Matrix4x4.CreateFromQuaternion(view.Object.Rotation) * width;
        var target = vertices.AsSpan(vertexCount, hull.Vertices.Length);
        for (var i = 0; i < target.Length; i++)
        {
            var (position, outward) = hull.Vertices[i];
            target[i].Position = Vector3.Transform(position, world) + Vector3.TransformNormal(outward, turn);
            target[i].Color = color;
        }
        Finish(hull.Indices, target.Length);
    }

    /// <summary>Adds the triangles of the vertices that were just written.</summary>
    void Finish(uint[] triangles, int newVertices)
    {
        Grow(ref indices, IndexCount + triangles.Length);
        var faces = indices.AsSpan(IndexCount, triangles.Length);
        for (var i = 0; i < faces.Length; i++) faces[i] = triangles[i] + (uint)vertexCount;
        vertexCount += newVertices;
        IndexCount += faces.Length;
    }

    /// <summary>Adds a screen-space rectangle, with edges from -1 to 1.</summary>
    public void AddPatch(Vector4 edges)
    {
        Grow(ref vertices, vertexCount + 4);
        Grow(ref indices, IndexCount + 6);
        for (var i = 0; i < 4; i++)
            vertices[vertexCount + i].Position = new(i % 2 == 0 ? edges.X : edges.Z, i / 2 == 0 ? edges.Y : edges.W, 0);
        ReadOnlySpan<uint> corners = [0, 1, 2, 1, 3, 2];
        foreach (var i in corners) indices[IndexCount++] = (uint)vertexCount + i;
        vertexCount += 4;
    }

    public void Upload()
    {
        buffer ??= new();
        if (IndexCount > 0) buffer.Fill(vertices.AsSpan(0, vertexCount), indices.AsSpan(0, IndexCount), BufferUsageARB.StreamDraw);
    }

    /// <summary>Draws the faces between two marks of <see cref="IndexCount"/>.</summary>
    public void Draw(int from, int to) => buffer!.Draw(from, to - from);

    /// <summary>Forgets the GPU resources, which went with the window.</summary>
    public void Close() => buffer = null;

    static void Grow<T>(ref T[] array, int count)
    {
        if (count > array.Length) Array.Resize(ref array, Math.Max(count, array.Length * 2));
    }
}
