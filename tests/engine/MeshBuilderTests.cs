/*
 * Checks shapes by what can be measured on the finished mesh, such as its enclosed volume, its
 * triangle count or its normals, not by comparing vertex lists. The two tables pair a build action
 * with the expected number, and a theory runs that action on a fresh builder. VolumeOf and At read
 * the built mesh through its index buffer, three indices to a triangle.
 */
using System.Numerics;
using GameEngine;

namespace Tests.Engine;

public class MeshBuilderTests
{
    static readonly Color Red = new(200, 40, 40), Blue = new(40, 40, 200);

    /// <summary>
    /// The numbers are volumes worked out by hand. The tapered box is a frustum: 2 / 3 * (4 + 1 +
    /// 2) = 8 * 7 / 12. Four sides around radius 1 make a square of area 2, so the cone holds 2 * 3
    /// / 3 = 2 and the rod from (0, 0, 0) to (3, 0, 4), 5 long, holds 10. The dented outline has
    /// area 4 - 1 = 3.
    /// </summary>
    public static TheoryData<string, Action<MeshBuilder>, float> Solids => new()
    {
        { "box", b => b.Box(new(1, 2, 3), new(2, 3, 4), Red), 24 },
        { "tapered box", b => b.Box(new(0, 1, 0), new(2, 2, 2), Red, 0.5f), 8 * 7 / 12f },
        { "box that stands turned and scaled", b => b.Place(new(5, 0, -3), 70, 2).Box(new(1, 2, 3), new(1), Red), 8 },
        { "mirrored box", b => { b.At = Matrix4x4.CreateScale(-1, 1, 1); b.Box(new(1, 0, 0), new(1), Red); }, 1 },
        { "cone", b => b.Cone(new(1, 0, 0), 1, 0, 3, 4, Red), 2 },
        { "cone on its tip", b => b.Cone(new(1, 0, 0), 0, 1, 3, 4, Red), 2 },
        { "column", b => b.Cone(Vector3.Zero, 1, 1, 3, 4, Red), 6 },
        { "rod", b => b.Rod(new(0, 0, 0), new(3, 0, 4), 1, Red, 4), 10 },
        { "rod that hangs", b => b.Rod(new(0, 3, 0), new(0, 0, 0), 1, Red, 4), 6 },
        { "gabled roof", b => b.Roof(Vector3.Zero, new(4, 2, 3), Red), 12 },
        { "hipped roof", b => b.Roof(Vector3.Zero, new(3, 2, 3), Red, 0), 6 },
        { "side view with a dent", b => b.Profile([new(0, 0), new(2, 0), new(2, 2), new(1, 1), new(0, 2)], 0.5f, Red), 1.5f },
        { "floor plan, given the other way round", b => b.Slab([new(0, 2), new(1, 1), new(2, 2), new(2, 0), new(0, 0)], 1, 2, Red), 6 },
    };

    [Theory]
    [MemberData(nameof(Solids))]
    public void Solids_are_closed_and_look_outwards(string name, Action<MeshBuilder> build, float volume)
    {
        var builder = new MeshBuilder();
        build(builder);
        Assert.True(MathF.Abs(VolumeOf(builder.Build()) - volume) < 0.01f, $"{name}: {VolumeOf(builder.Build())}");
    }

    /// <summary>
    /// The numbers are triangles at a tolerance of 0.032. A wire of radius 0.03 falls below it and
    /// keeps 3 sides * 2 = 6 without caps, but scaled by 20 its radius is 0.6 and it is built in
    /// full.
    /// </summary>
    public static TheoryData<string, Action<MeshBuilder>, int> CoarseSolids => new()
    {
        { "a wire is three bare sides", b => b.Rod(default, new(0, 2, 0), 0.03f, Red), 6 },
        { "a wire that is scaled up is a whole rod", b => b.Place(default, 0, 20).Rod(default, new(0, 2, 0), 0.03f, Red), 20 },
        { "a thin box keeps its edges", b => b.Box(default, new(1, 1, 0.04f), Red), 12 },
        { "a leaf is two faces", b => b.Slab([new(0, 0), new(1, 0), new(0, 1)], 0, 0.03f, Red), 2 },
        { "a berry is an octahedron", b => b.Blob(default, new(0.08f), Red), 8 },
        { "a crown keeps all", b => b.Blob(default, new(1), Red), 42 },
    };

    [Theory]
    [MemberData(nameof(CoarseSolids))]
    public void A_tolerance_leaves_out_only_what_is_too_small_to_see(string name, Action<MeshBuilder> build, int triangles)
    {
        var builder = new MeshBuilder { Tolerance = 0.032f };
        build(builder);
        Assert.True(builder.TriangleCount == triangles, $"{name}: {builder.TriangleCount}");
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void On_the_ground_only_what_looks_down_is_left_out(float side)
    {
        // A scale of -1 mirrors the shape and so reverses its winding; what looks down has to be
        // judged after that.
        var builder = new MeshBuilder { IsOnGround = true, At = Matrix4x4.CreateScale(side, 1, 1) };
        // The box reaches from y = 0 to 1, so its bottom goes: 12 - 2 = 10. The count runs on, and
        // a disc of 6 corners adds 4.
        Assert.Equal(10, builder.Box(new(1, 0.5f, 0), new(1), Red).TriangleCount);
        Assert.Equal(14, builder.Disc(new(3, 0, 0), 1, 6, Red).TriangleCount);
    }

    [Fact]
    public void A_blob_keeps_about_the_size_of_its_ball()
    {
        // A ball of radius 2 holds about 33.5, which the rough blob may miss by some way.
        var mesh = new MeshBuilder().Blob(new(3, 1, 2), new(2), Red, 5, 0.1f, 8, 12).Build();
        Assert.InRange(VolumeOf(mesh), 24, 36);
        Assert.InRange(mesh.Radius, 1.7f, 2.4f);
    }

    [Fact]
    public void Every_face_keeps_its_own_colour_and_direction_although_neighbours_share_corners()
    {
        var mesh = new MeshBuilder().Box(Vector3.Zero, new(1), Red, 1, Blue).Build();
        Assert.True(mesh.VertexCount <= 12, $"{mesh.VertexCount} corners for a box");
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            Vector3 a = At(mesh, i), b = At(mesh, i + 1), c = At(mesh, i + 2);
            var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            // The third corner of a triangle carries the normal and colour for the whole face.
            // That lets neighbours share the other corners, where four corners to a side would
            // need 24.
            var giver = mesh.Vertices[mesh.Indices[i + 2]];
            Assert.True(Vector3.Distance(normal * 127, new(giver.NormalX, giver.NormalY, giver.NormalZ)) < 1);
            Assert.Equal(normal.Y > 0.5f ? Blue : Red, giver.Color);
        }
    }

    static Vector3 At(Mesh mesh, int index) => mesh.Vertices[mesh.Indices[index]].Position;

    /// <summary>Right only when every face is there and turns its outside out.</summary>
    static float VolumeOf(Mesh mesh)
    {
        var volume = 0f;
        // Adds the signed volume of the tetrahedron between the origin and the triangle. Faces
        // turned towards the origin count negative, so only the inside remains.
        for (var i = 0; i < mesh.Indices.Length; i += 3)
            volume += Vector3.Dot(At(mesh, i), Vector3.Cross(At(mesh, i + 1), At(mesh, i + 2))) / 6;
        return volume;
    }
}
