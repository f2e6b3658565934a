using System.Numerics;
using System.Runtime.CompilerServices;

namespace GameEngine;

/// <summary>A mesh in a <see cref="Diorama"/>. Parts that share a tag other than 0 can be cut out of the picture together.</summary>
public readonly record struct DioramaPart(Mesh Mesh, Matrix4x4 Place, byte Tag = 0);

/// <summary>A triangle of a diorama, with its colours in the shade and in the sun.</summary>
struct DioramaFace
{
    static readonly float[] linear = [.. Enumerable.Range(0, 256).Select(value => MathF.Pow(value / 255f, 1.75f))];

    public Vector3 A, B, C, Normal, Shade, Lit;

    /// <summary>How much it shines by itself, from 0 to 1.</summary>
    public float Glow;

    public byte Tag;

    /// <summary>Places and lights all triangles, as <see cref="Shaders.Solid"/> would, so that live meshes match the picture.</summary>
    public static DioramaFace[] Of(IReadOnlyList<DioramaPart> parts, Light light)
    {
        var starts = new int[parts.Count + 1];
        for (var i = 0; i < parts.Count; i++) starts[i + 1] = starts[i] + parts[i].Mesh.TriangleCount;
        var faces = GC.AllocateUninitializedArray<DioramaFace>(starts[^1]);
        Parallel.For(0, parts.Count, Diorama.Workers, i => Fill(faces.AsSpan(starts[i]..starts[i + 1]), parts[i], light));
        return faces;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Fill(Span<DioramaFace> faces, DioramaPart part, Light light)
    {
        Vector3 sun = Linear(light.Color) * 1.75f * light.Strength, sky = Linear(light.Sky) * 0.95f, earth = Linear(light.GroundBounce);
        var (vertices, indices, toSun) = (part.Mesh.Vertices, part.Mesh.Indices, -light.Direction);
        for (var i = 0; i < faces.Length; i++)
        {
            ref readonly var last = ref vertices[indices[i * 3 + 2]];
            var normal = Vector3.Normalize(Vector3.TransformNormal(new(last.NormalX, last.NormalY, last.NormalZ), part.Place));
            Vector3 own = new Vector3(last.Color.R, last.Color.G, last.Color.B) / 255, albedo = Linear(last.Color);
            var soft = Vector3.Lerp(earth, sky, normal.Y * 0.5f + 0.5f);
            var glow = 1 - last.Color.A / 255f;
            faces[i] = new()
            {
                A = Vector3.Transform(vertices[indices[i * 3]].Position, part.Place),
                B = Vector3.Transform(vertices[indices[i * 3 + 1]].Position, part.Place),
                C = Vector3.Transform(last.Position, part.Place),
                Shade = Vector3.Lerp(Tone(albedo * soft + sky * 0.06f), own, glow),
                Lit = Vector3.Lerp(Tone(albedo * (soft + sun * MathF.Max(Vector3.Dot(normal, toSun), 0)) + sky * 0.018f), own, glow),
                Normal = normal, Glow = glow, Tag = part.Tag,
            };
        }
    }

    static Vector3 Linear(Color color) => new(linear[color.R], linear[color.G], linear[color.B]);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector3 Tone(Vector3 c) =>
        Vector3.Min(c * (2.43f * c + new Vector3(0.03f)) / (c * (2.43f * c + new Vector3(0.59f)) + new Vector3(0.14f)), Vector3.One);
}
