namespace GameEngine;

/// <summary>A subtree that can be made again and again. Making it calls its builder.</summary>
public sealed class Template<T>(Func<T> build) where T : SceneObject
{
    public string Name { get; init; } = typeof(T).Name;

    /// <summary>
    /// A new copy under a parent, its local pose kept or, on wish, its world pose. Its components are created at once,
    /// also while the parent is inactive. Without a parent it stands at the top of the active scene.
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
