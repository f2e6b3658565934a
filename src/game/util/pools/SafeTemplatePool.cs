namespace Game.Util;

/// <summary>A pool for views that may be destroyed while they are in use.</summary>
public sealed class SafeTemplatePool<T>(Template<SceneObject> template, SceneObject? parent = null) : EntityPool<T>(template, parent)
    where T : Component
{
    /// <summary>Takes an instance back, unless it is missing or gone.</summary>
    public void ReturnSafe(T? instance)
    {
        if (instance.Exists()) Return(instance);
    }
}
