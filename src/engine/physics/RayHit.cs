using System.Numerics;

namespace GameEngine;

public readonly record struct RayHit(Vector3 Point, Vector3 Normal, float Distance, Collider Collider)
{
    public SceneObject Object => Collider.Object;

    public int Layer => Object.PhysicsLayer;

    /// <summary>The nearest component (or interface) of a kind on the object that was hit or above it.</summary>
    public T? Find<T>() where T : class => Object.GetInParents<T>();
}
