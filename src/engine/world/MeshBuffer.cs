/*
 * Keeps a mesh's vertices and indices on the GPU and draws them as triangles. Meshes that keep
 * their shape go through Of, which uploads once and reuses the result; changing ones call Fill
 * again before drawing. Both rely on the vertex array set up in the constructor, which remembers
 * the layout and the index buffer.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace GameEngine;

/// <summary>A mesh's GPU buffers. They are freed after it has been garbage-collected.</summary>
sealed unsafe class MeshBuffer
{
    readonly int session = Graphics.Session;
    readonly uint array, corners, faces;
    int cornerRoom, faceRoom;

    public int IndexCount { get; private set; }

    public MeshBuffer()
    {
        var gl = Graphics.Gl;
        array = gl.GenVertexArray();
        corners = gl.GenBuffer();
        faces = gl.GenBuffer();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, corners);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, faces);
        var size = (uint)sizeof(MeshVertex);
        gl.EnableVertexAttribArray(0);
        gl.EnableVertexAttribArray(1);
        gl.EnableVertexAttribArray(2);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, null);
        // Byte offsets must match MeshVertex: 12 follows the three position floats, 16 the four
        // colour bytes. Normalizing turns 255 into 1 here and a signed 127 into 1 below.
        gl.VertexAttribPointer(1, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)12);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.Byte, true, size, (void*)16);
    }

    public static MeshBuffer Of(Mesh mesh)
    {
        // A missing buffer compares as null, so it is built anew just like one from another
        // session.
        if (mesh.Buffer?.session == Graphics.Session) return mesh.Buffer;
        mesh.Buffer = new();
        mesh.Buffer.Fill(mesh.Vertices, mesh.Indices, BufferUsageARB.StaticDraw);
        return mesh.Buffer;
    }

    public void Fill(ReadOnlySpan<MeshVertex> vertices, ReadOnlySpan<uint> indices, BufferUsageARB usage)
    {
        var gl = Graphics.Gl;
        gl.BindVertexArray(array);
        // Binding the vertex array restores the index buffer but not this one.
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, corners);
        Fill(gl, BufferTargetARB.ArrayBuffer, MemoryMarshal.AsBytes(vertices), usage, ref cornerRoom);
        Fill(gl, BufferTargetARB.ElementArrayBuffer, MemoryMarshal.AsBytes(indices), usage, ref faceRoom);
        IndexCount = indices.Length;
    }

    static void Fill(GL gl, BufferTargetARB target, ReadOnlySpan<byte> data, BufferUsageARB usage, ref int room)
    {
        fixed (byte* bytes = data)
            if (usage == BufferUsageARB.StaticDraw) gl.BufferData(target, (nuint)data.Length, bytes, usage);
            else
            {
                // Orphans the buffer, so that the upload does not wait for the frame that still reads it.
                room = Math.Max(room, (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)Math.Max(data.Length, 4096)));
                // Room never shrinks: 5000 bytes reserve 8192, and a later 3000 keep them.
                gl.BufferData(target, (nuint)room, null, usage);
                gl.BufferSubData(target, 0, (nuint)data.Length, bytes);
            }
    }

    public void Draw() => Draw(0, IndexCount);

    public void Draw(int first, int count)
    {
        if (count == 0) return;
        Graphics.Gl.BindVertexArray(array);
        // The offset counts bytes: index 6 starts at 24.
        Graphics.Gl.DrawElements(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedInt, (void*)(first * sizeof(uint)));
    }

    ~MeshBuffer()
    {
        // Copies the names so that the delayed delegate does not capture this object and keep it
        // alive.
        var (a, c, f) = (array, corners, faces);
        Graphics.FreeLater(session, gl =>
        {
            gl.DeleteVertexArray(a);
            gl.DeleteBuffer(c);
            gl.DeleteBuffer(f);
        });
    }
}
