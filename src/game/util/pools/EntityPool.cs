namespace Game.Util;

/// <summary>Copies of a template that carry a component. They are active while in use, and kept inactive.</summary>
public class EntityPool<T>(Template<SceneObject> template, SceneObject? parent = null) : ObjectPool<T> where T : Component
{
    protected override T CreateInstance()
    {
        var copy = template.Clone(parent, keepWorldPose: true);
        return copy.Get<T>() ?? throw new InvalidOperationException($"The template {template.Name} has no {typeof(T).Name}.");
    }

    protected override void OnBeforeRent(T instance) => instance.Object.Active = true;

    protected override void OnBeforeReturn(T instance) => instance.Object.Active = false;

    protected override void OnClear(T instance) => instance.Object.Destroy();

    protected override bool IsUsable(T instance) => instance.Exists();
}
