namespace GameEngine;

/// <summary>A factory for a subtree of scene objects. Each clone calls its builder.</summary>
public sealed class Template<T>(Func<T> build) where T : SceneObject
{
    public string Name { get; init; } = typeof(T).Name;

    /// <summary>
    /// Creates a copy under a parent, keeping its local or optionally its world pose. Its components are created at once, even under an
    /// inactive parent. Without a parent it becomes a root of the active scene.
    /// </summary>
    public T Clone(SceneObject? parent, bool keepWorldPose = false)
    {
        var clone = build();
        if (parent != null) clone.SetParent(parent, keepWorldPose);
        else Scenes.Active?.Add(clone);
        clone.CreateAll();
        return clone;
    }
}
