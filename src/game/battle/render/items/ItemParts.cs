using System.Numerics;

namespace Game.Battle.Render;

/// <summary>The objects of an item's template.</summary>
/// <param name="Model">Spins on the ground; its authored pose is the one for lying there.</param>
/// <param name="Handle">Below the model; its authored pose centres the mesh, its identity puts the grip on the origin.</param>
/// <param name="Mesh">Below the handle. Its object is scaled by <paramref name="HeldScale"/> while the item is in use.</param>
/// <param name="Muzzle">Where shots leave the mesh, in the mesh's own space.</param>
/// <param name="BulletOrigin">Below the handle, kept on the muzzle: what hangs here is not stretched with the mesh.</param>
/// <param name="Ground">The ring below an item that can be picked up.</param>
public sealed record ItemParts(
    string DefId,
    SceneObject Model,
    SceneObject Handle,
    MeshView Mesh,
    Vector3 HeldScale,
    Vector3 Muzzle,
    SceneObject BulletOrigin,
    SceneObject Ground);

/// <summary>An object's pose relative to its parent.</summary>
readonly record struct LocalPose(Vector3 Position, Quaternion Rotation, Vector3 Scale)
{
    public static readonly LocalPose Identity = new(Vector3.Zero, Quaternion.Identity, Vector3.One);

    public static LocalPose Of(SceneObject source) => new(source.LocalPosition, source.LocalRotation, source.LocalScale);

    public void ApplyTo(SceneObject target) => (target.LocalPosition, target.LocalRotation, target.LocalScale) = this;
}
