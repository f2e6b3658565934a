namespace Game.Util;

public static class RichTransform
{
    /// <summary>Destroys all children: within the call, or at the end of the frame.</summary>
    public static SceneObject Clear(this SceneObject transform, bool immediately)
    {
        foreach (var child in transform.GetChildren())
        {
            if (immediately) child.DestroyNow();
            else child.Destroy();
        }
        return transform;
    }

    /// <summary>Removes every inactive subtree: nothing below can be switched on again.</summary>
    public static void OptimizeUnsafe(this SceneObject transform)
    {
        if (!transform.Active) transform.Destroy();
        else foreach (var child in transform.GetChildren()) child.OptimizeUnsafe();
    }

    public static List<SceneObject> GetChildren(this SceneObject? transform) => transform == null ? [] : [.. transform.Children];

    public static SceneObject? GetFirstChild(this SceneObject transform) => transform.Children.FirstOrDefault();
}
