namespace GameEngine;

// How it becomes active and inactive, and how it ends.
public partial class SceneObject
{
    void RefreshActivity()
    {
        var now = !IsGone && scene != null && active && (Parent?.ActiveInTree ?? true);
        if (now == ActiveInTree) return;
        var changed = new List<SceneObject>();
        if (!now) Retire();
        Spread(now, changed);
        // First everyone exists, then everyone acts: what one registers on creation, another may use when enabled. Any hook may
        // change the activity again, so each object is checked again.
        if (now)
            foreach (var o in changed)
                foreach (var component in o.components.ToArray())
                    if (o is { ActiveInTree: true, IsGone: false }) component.Create();
        foreach (var o in changed)
            foreach (var component in o.components.ToArray())
            {
                if (!now) component.Rest();
                component.Refresh();
            }
        foreach (var o in changed) o.ActivityChanged();
    }

    void Spread(bool now, List<SceneObject> changed)
    {
        if (ActiveInTree == now || now && (!active || IsGone)) return;
        ActiveInTree = now;
        changed.Add(this);
        foreach (var child in children) child.Spread(now, changed);
    }

    /// <summary>Called after the components heard that this object became active or inactive.</summary>
    protected virtual void ActivityChanged() { }

    /// <summary>Creates the components of a fresh clone although its new parent may be inactive.</summary>
    internal void CreateAll()
    {
        if (IsGone || !active) return;
        foreach (var component in components.ToArray()) component.Create();
        foreach (var child in children.ToArray()) child.CreateAll();
    }

    /// <summary>Counts as gone from now on, and is removed at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsGone) return;
        Retire();
        MarkGone();
        Parent?.ChildrenReordered();
        SceneObjects.RemoveLater(this);
    }

    /// <summary>Removes it within this call.</summary>
    public void DestroyNow()
    {
        if (!IsGone) Retire();
        MarkGone();
        Parent?.ChildrenReordered();
        Remove();
    }

    public void DestroyChildren()
    {
        foreach (var child in children.ToArray()) child.Destroy();
    }

    /// <summary>Called before this object is deactivated or destroyed, while the tree is still intact.</summary>
    internal Action? WhenRetiring;

    void Retire()
    {
        WhenRetiring?.Invoke();
        foreach (var child in children.ToArray()) child.Retire();
    }

    void MarkGone()
    {
        IsGone = true;
        foreach (var child in children) child.MarkGone();
    }

    internal void Remove()
    {
        var tree = new List<SceneObject>();
        Gather(tree, alsoInactive: true, alsoGone: true);
        foreach (var o in tree)
        {
            o.ActiveInTree = false;
            o.IsGone = true; // it may have come after its parent was destroyed
            foreach (var component in o.components.ToArray()) component.End();
            o.Removed();
        }
        Parent?.children.Remove(this);
        if (Parent == null) scene?.Drop(this);
    }

    protected virtual void Removed() { }

    internal void Forget(Component component) => components.Remove(component);
}
