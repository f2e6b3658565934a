using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace GameEngine;

/// <summary>
/// A named thing in a scene's tree, with a pose, children in order and components. It lives once it hangs in a scene:
/// active in the tree when itself and all above it are active.
/// </summary>
public partial class SceneObject(string name = "")
{
    readonly List<SceneObject> children = [];
    readonly List<Component> components = [];
    ChildList? childList;
    bool active = true;
    Scene? scene;

    public string Name { get; set; } = name;

    /// <summary>A mark by which groups of objects are found.</summary>
    public string? Tag { get; set; }

    public SceneObject? Parent { get; private set; }

    /// <summary>The scene it hangs in, if any.</summary>
    public Scene? Scene => scene;

    /// <summary>Its own flag; what hangs in an inactive parent keeps its own.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value) return;
            active = value;
            RefreshActivity();
        }
    }

    public bool ActiveInTree { get; private set; }

    /// <summary>Destroyed, though perhaps not yet removed. See <see cref="SceneObjectExtensions.Exists(SceneObject?)"/>.</summary>
    public bool IsGone { get; private set; }

    /// <summary>In drawing order, without what was destroyed. Adding attaches.</summary>
    public ChildList Children => childList ??= new(this);

    public IReadOnlyList<Component> Components => components;

    // ---- the tree

    /// <summary>Hangs this under another object, at the end of its children. Null takes it out of its scene.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPose = false)
    {
        if (parent == this || parent?.IsBelow(this) == true) throw new InvalidOperationException($"{Name} cannot hang below itself.");
        var (position, rotation, scale) = keepWorldPose ? (Position, Rotation, ScaleOf(Parent)) : default;
        var before = Parent;
        before?.children.Remove(this);
        if (before == null) scene?.Drop(this);
        Parent = parent;
        parent?.children.Add(this);
        EnterScene(parent?.scene);
        PoseMoved();
        ParentChanged();
        before?.ChildrenReordered();
        parent?.ChildrenReordered();
        if (keepWorldPose)
        {
            (Position, Rotation) = (position, rotation);
            var change = scale / ScaleOf(parent);
            if (float.IsFinite(change) && MathF.Abs(change - 1) > 1e-4f) LocalScale *= change;
        }
        RefreshActivity();
    }

    /// <summary>Puts this at the top of a scene.</summary>
    internal void HangIn(Scene target)
    {
        Parent?.children.Remove(this);
        if (Parent == null) scene?.Drop(this);
        Parent = null;
        target.Keep(this);
        EnterScene(target);
        PoseMoved();
        ParentChanged();
        RefreshActivity();
    }

    void EnterScene(Scene? value)
    {
        if (scene == value) return;
        scene = value;
        foreach (var child in children) child.EnterScene(value);
    }

    public bool IsBelow(SceneObject other)
    {
        for (var o = Parent; o != null; o = o.Parent)
            if (o == other) return true;
        return false;
    }

    /// <summary>Its place among its parent's children. Later ones are drawn on top.</summary>
    public int SiblingIndex
    {
        get => Parent?.Children.IndexOf(this) ?? scene?.Objects.ToList().IndexOf(this) ?? 0;
        set
        {
            if (Parent == null || Math.Clamp(value, 0, Parent.Children.Count - 1) == SiblingIndex) return;
            var siblings = Parent.children;
            siblings.Remove(this);
            var place = 0;
            while (place < siblings.Count && (siblings[place].IsGone || value-- > 0)) place++;
            siblings.Insert(place, this);
            Parent.ChildrenReordered();
        }
    }

    public void ToFirst() => SiblingIndex = 0;

    public void ToLast() => SiblingIndex = int.MaxValue;

    /// <summary>Called when a child came, went or changed its place.</summary>
    protected virtual void ChildrenReordered() { }

    /// <summary>Called once this hangs elsewhere, before its activity changes.</summary>
    protected virtual void ParentChanged() { }

    // ---- components

    public T Add<T>(T component) where T : Component
    {
        if (component.Owner != null) throw new InvalidOperationException($"{typeof(T).Name} belongs to {component.Owner.Name} already.");
        components.Add(component);
        component.Owner = this;
        component.Refresh();
        return component;
    }

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>The first component (or interface) of this kind on this very object.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found && !component.IsGone) return found;
        return null;
    }

    /// <summary>The first on this object or below it, in the order of the tree.</summary>
    public T? GetBelow<T>(bool alsoInactive = true) where T : class
    {
        // Asked every frame by some: no memory is taken.
        if (IsGone || !alsoInactive && !active) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if (child.GetBelow<T>(alsoInactive) is { } found) return found;
        return null;
    }

    /// <summary>All on this object and below it, in the order of the tree.</summary>
    public IEnumerable<T> AllBelow<T>(bool alsoInactive = true) where T : class
    {
        foreach (var o in Tree(alsoInactive))
            foreach (var component in o.components.ToArray())
                if (component is T found && !component.IsGone) yield return found;
    }

    /// <summary>The nearest on this object or above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var o = this; o != null; o = o.Parent)
            if (o.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>This object and all below it as they are now, parents first.</summary>
    public List<SceneObject> Tree(bool alsoInactive = true)
    {
        var tree = new List<SceneObject>();
        Gather(tree, alsoInactive, alsoGone: false);
        return tree;
    }

    void Gather(List<SceneObject> tree, bool alsoInactive, bool alsoGone)
    {
        if (IsGone && !alsoGone || !active && !alsoInactive) return;
        tree.Add(this);
        foreach (var child in children) child.Gather(tree, alsoInactive, alsoGone);
    }

    /// <summary>The first object of that name below this one.</summary>
    public SceneObject? Find(string name) => Tree().Skip(1).FirstOrDefault(o => o.Name == name);

    // ---- life

    void RefreshActivity()
    {
        var now = !IsGone && scene != null && active && (Parent?.ActiveInTree ?? true);
        if (now == ActiveInTree) return;
        var changed = new List<SceneObject>();
        if (!now) Retire();
        Spread(now, changed);
        // First everyone exists, then everyone acts: what one registers on creation, another may use when enabled. Any hook may
        // change the activity again, so each object is asked anew.
        if (now)
            foreach (var o in changed)
                foreach (var component in o.components.ToArray())
                    if (o.ActiveInTree) component.Create();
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
        SceneObjects.RemoveLater(this);
    }

    /// <summary>Removes it within this call.</summary>
    public void DestroyNow()
    {
        if (!IsGone) Retire();
        MarkGone();
        Remove();
    }

    public void DestroyChildren()
    {
        foreach (var child in children.ToArray()) child.Destroy();
    }

    /// <summary>Called while all still stands, before this object becomes inactive or is destroyed.</summary>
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
        Parent?.ChildrenReordered();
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

    public override string ToString() => $"{GetType().Name} \"{Name}\"";

    /// <summary>The living children; gone ones are passed over.</summary>
    public sealed class ChildList(SceneObject owner) : IReadOnlyList<SceneObject>
    {
        public void Add(SceneObject child) => child.SetParent(owner);

        public int Count
        {
            get
            {
                var count = 0;
                foreach (var child in owner.children) if (!child.IsGone) count++;
                return count;
            }
        }

        public SceneObject this[int index]
        {
            get
            {
                foreach (var child in owner.children)
                    if (!child.IsGone && index-- == 0) return child;
                throw new ArgumentOutOfRangeException(nameof(index));
            }
        }

        /// <summary>From the last one down, without memory or counting: begin with <see cref="End"/>; null after the first.</summary>
        internal SceneObject? Before(ref int place)
        {
            while (--place >= 0)
                if (place < owner.children.Count && !owner.children[place].IsGone) return owner.children[place];
            return null;
        }

        internal int End => owner.children.Count;

        public int IndexOf(SceneObject child)
        {
            var index = 0;
            foreach (var other in owner.children)
            {
                if (other == child) return index;
                if (!other.IsGone) index++;
            }
            return -1;
        }

        public Enumerator GetEnumerator() => new(owner.children);

        IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() => GetEnumerator();

        System.Collections.IEnumerator System.Collections.IEnumerable.GetEnumerator() => GetEnumerator();

        /// <summary>Walks without memory of its own; children added or taken out on the way do no harm.</summary>
        public struct Enumerator(List<SceneObject> all) : IEnumerator<SceneObject>
        {
            int index = -1;

            public readonly SceneObject Current => all[index];
            readonly object System.Collections.IEnumerator.Current => Current;

            public bool MoveNext()
            {
                do index++; while (index < all.Count && all[index].IsGone);
                return index < all.Count;
            }

            public void Reset() => index = -1;
            public readonly void Dispose() { }
        }
    }
}

public static class SceneObjectExtensions
{
    /// <summary>Neither missing nor destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this SceneObject? o) => o is { IsGone: false };

    /// <inheritdoc cref="Exists(SceneObject?)"/>
    public static bool Exists([NotNullWhen(true)] this Component? c) => c is { IsGone: false };
}
