using System.Numerics;
using System.Runtime.InteropServices;

namespace GameEngine;

/// <summary>
/// A mesh vertex. Shading is flat: a triangle takes colour and normal from its last vertex alone, so neighbours can share the other
/// two.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public struct MeshVertex
{
    public Vector3 Position;
    /// <summary>Alpha is what the sun lights; the rest of it shines by itself.</summary>
    public Color Color;
    public sbyte NormalX, NormalY, NormalZ;
    /// <summary>How far the wind moves it.</summary>
    public sbyte Sway;
}

/// <summary>Immutable geometry, made by a <see cref="MeshBuilder"/> on any thread. Its GPU copy lives as long as it does.</summary>
public sealed class Mesh
{
    public static readonly Mesh Empty = new([], []);

    internal readonly MeshVertex[] Vertices;
    internal readonly uint[] Indices;
    internal MeshBuffer? Buffer;
    Task? hullPreparation;

    internal Mesh(MeshVertex[] vertices, uint[] indices)
    {
        Vertices = vertices;
        Indices = indices;
        if (vertices.Length == 0) return;
        Min = new(float.MaxValue);
        Max = new(float.MinValue);
        foreach (ref readonly var v in vertices.AsSpan())
        {
            Min = Vector3.Min(Min, v.Position);
            Max = Vector3.Max(Max, v.Position);
        }
        Center = (Min + Max) / 2;
        foreach (ref readonly var v in vertices.AsSpan()) Radius = MathF.Max(Radius, Vector3.DistanceSquared(v.Position, Center));
        Radius = MathF.Sqrt(Radius);
    }

    internal Hull Hull => field ??= new(this);

    /// <summary>Builds the hull on a worker. A frame that needs it sooner builds an equal one itself.</summary>
    internal void PrepareHull() => hullPreparation ??= Task.Run(() => Hull);

    public int TriangleCount => Indices.Length / 3;
    public int VertexCount => Vertices.Length;

    public Vector3 Min { get; }
    public Vector3 Max { get; }
    public Vector3 Center { get; }

    /// <summary>Of the ball around <see cref="Center"/> that holds all of it.</summary>
    public float Radius { get; }

    /// <summary>The vertices of a triangle, clockwise as seen from outside, and its colour.</summary>
    public (Vector3 A, Vector3 B, Vector3 C, Color Color) Triangle(int index)
    {
        ref readonly var last = ref Vertices[Indices[index * 3 + 2]];
        return (Vertices[Indices[index * 3]].Position, Vertices[Indices[index * 3 + 1]].Position, last.Position, last.Color);
    }

    /// <summary>
    /// One mesh from copies of others, each placed and made lighter or darker. It is far quicker than building them again. A placement
    /// must not mirror.
    /// </summary>
    public static Mesh Combine((Mesh Mesh, Matrix4x4 Place, float Shade)[] parts)
    {
        var vertices = new MeshVertex[parts.Sum(part => part.Mesh.Vertices.Length)];
        var indices = new uint[parts.Sum(part => part.Mesh.Indices.Length)];
        int vertexCount = 0, indexCount = 0;
        foreach (var (mesh, place, shade) in parts)
        {
            foreach (var index in mesh.Indices) indices[indexCount++] = index + (uint)vertexCount;
            foreach (var vertex in mesh.Vertices)
            {
                var normal = Vector3.TransformNormal(new(vertex.NormalX, vertex.NormalY, vertex.NormalZ), place);
                normal *= 127 / MathF.Max(normal.Length(), 1);
                vertices[vertexCount++] = vertex with
                {
                    Position = Vector3.Transform(vertex.Position, place),
                    Color = vertex.Color.Shade(shade),
                    NormalX = (sbyte)normal.X,
                    NormalY = (sbyte)normal.Y,
                    NormalZ = (sbyte)normal.Z,
                };
            }
        }
        return new(vertices, indices);
    }
}
