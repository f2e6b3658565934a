namespace Game.Battle.Render;

/// <summary>A pool of battle scene objects. Idle instances are kept under the pool's parent, wherever they were attached in use.</summary>
public sealed class RenderEntityPool<T> : EntityPool<T> where T : Component
{
    readonly SceneObject parent;

    public RenderEntityPool(Template<SceneObject> template, SceneObject parent) : base(template, parent) => this.parent = parent;

    protected override void OnBeforeReturn(T instance)
    {
        base.OnBeforeReturn(instance);
        // While the scene is being switched off, everything is returned and nothing is worth moving.
        if (parent.ActiveInTree && instance.Object.Parent != parent) instance.Object.SetParent(parent);
    }
}
