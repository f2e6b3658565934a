using System.Numerics;
using Game.Battle.Core;

namespace Game.Content;

/// <summary>
/// A thing that lies about, is held or is shown: its model, made when it is first asked for. What is held has its origin in
/// the palm and points forward; everything else stands on its origin.
/// </summary>
/// <param name="RootId">Under which item definitions ask for it.</param>
/// <param name="Muzzle">Where shots leave it.</param>
public sealed record Prop(string RootId, string Name, HoldPose Hold, Action<MeshBuilder> Build, Vector3 Muzzle = default)
{
    Mesh? mesh;

    /// <summary>It lies along the hand that holds it, like a gun or a blade.</summary>
    public bool IsHeldLong => Muzzle != default || RootId == ItemDef.MeleeDefId;

    public Mesh Mesh
    {
        get
        {
            if (mesh != null) return mesh;
            var builder = new MeshBuilder();
            Build(builder);
            return mesh = builder.Build();
        }
    }

    /// <summary>Its model, to be put into a scene or a hand.</summary>
    public SceneObject ToObject()
    {
        var model = new SceneObject(Name);
        model.Add(new MeshView(Mesh));
        return model;
    }
}
