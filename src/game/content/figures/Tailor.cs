using System.Numerics;

namespace Game.Content;

/// <summary>Sews one piece of an outfit: a mesh for each bone that it covers, built around the bone's own joint.</summary>
public sealed class Tailor(Color skin)
{
    static readonly Matrix4x4 mirror = Matrix4x4.CreateScale(-1, 1, 1);

    readonly Dictionary<Bone, MeshBuilder> meshes = [];

    /// <summary>Of whoever will wear it.</summary>
    public Color Skin => skin;

    public MeshBuilder this[Bone bone] => meshes.TryGetValue(bone, out var mesh) ? mesh : meshes[bone] = new();

    /// <summary>Builds for the right arm and, mirrored, for the left one.</summary>
    public void Arms(Action<MeshBuilder> arm, Action<MeshBuilder> hand) =>
        Both(Bone.ArmRight, Bone.ArmLeft, arm, Bone.HandRight, Bone.HandLeft, hand);

    /// <summary>Builds for the right leg and, mirrored, for the left one.</summary>
    public void Legs(Action<MeshBuilder> leg, Action<MeshBuilder> foot) =>
        Both(Bone.LegRight, Bone.LegLeft, leg, Bone.FootRight, Bone.FootLeft, foot);

    void Both(Bone upperRight, Bone upperLeft, Action<MeshBuilder> upper, Bone lowerRight, Bone lowerLeft, Action<MeshBuilder> lower)
    {
        foreach (var (right, left, build) in new[] { (upperRight, upperLeft, upper), (lowerRight, lowerLeft, lower) })
        {
            build(this[right]);
            var mesh = this[left];
            var before = mesh.At;
            mesh.At = mirror * before;
            build(mesh);
            mesh.At = before;
        }
    }

    public IReadOnlyDictionary<Bone, Mesh> Finish() => meshes.ToDictionary(m => m.Key, m => m.Value.Build());
}
