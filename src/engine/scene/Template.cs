namespace GameEngine;

/// <summary>A subtree that can be made again and again. Making it calls its builder.</summary>
public sealed class Template<T>(Func<T> build) where T : SceneObject
{
    /// <summary>
    /// A new copy under a parent, its local pose kept or, on wish, its world pose. Its components are created at once,
    /// also while the parent is inactive.
    /// </summary>
    public T Clone(SceneObject parent, bool keepWorldPose = false)
    {
        var clone = build();
        clone.SetParent(parent, keepWorldPose);
        clone.CreateAll();
        return clone;
    }
}
