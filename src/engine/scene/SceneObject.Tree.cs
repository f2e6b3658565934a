using System.Numerics;

namespace GameEngine;

// What hangs where, and in which order.
public partial class SceneObject
{
    /// <summary>Hangs this under another object, at the end of its children. Null takes it out of its scene.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPose = false)
    {
        if (parent == this || parent?.IsDescendantOf(this) == true)
            throw new InvalidOperationException($"{Name} cannot hang below itself.");
        var (position, rotation) = keepWorldPose ? (Position, Rotation) : default;
        // What hung nowhere has no size in the world yet, only its own.
        var change = keepWorldPose && scene != null ? ScaleOf(Parent) / ScaleOf(parent) : 1;
        Hang(parent, parent?.scene);
        if (keepWorldPose)
        {
            Position = position;
            Rotation = rotation;
            if (float.IsFinite(change) && MathF.Abs(change - 1) > 1e-4f) LocalScale *= change;
        }
        RefreshActivity();
    }

    /// <summary>Creates a child with components, at the end of the children.</summary>
    public SceneObject AddChild(string name, params ReadOnlySpan<Component> components)
    {
        var child = new SceneObject(name);
        foreach (var component in components) child.Add(component);
        child.SetParent(this);
        return child;
    }

    /// <summary>Creates an empty child at a local position.</summary>
    public SceneObject AddChild(string name, Vector3 localPosition)
    {
        var child = AddChild(name);
        child.LocalPosition = localPosition;
        return child;
    }

    /// <summary>Creates an empty child that is switched off until it is needed.</summary>
    public SceneObject AddInactiveChild(string name, Vector3 localPosition = default)
    {
        var child = AddChild(name, localPosition);
        child.Active = false;
        return child;
    }

    /// <summary>Puts this at the top of a scene.</summary>
    internal void AttachTo(Scene target)
    {
        Hang(null, target);
        RefreshActivity();
    }

    void Hang(SceneObject? parent, Scene? target)
    {
        var before = Parent;
        if (before == null) scene?.Drop(this);
        else before.children.Remove(this);
        Parent = parent;
        if (parent == null) target?.Keep(this);
        else parent.children.Add(this);
        EnterScene(target);
        PoseMoved();
        ParentChanged();
        before?.ChildrenReordered();
        parent?.ChildrenReordered();
    }

    void EnterScene(Scene? value)
    {
        if (scene == value) return;
        scene = value;
        foreach (var child in children) child.EnterScene(value);
    }

    public bool IsDescendantOf(SceneObject other)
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

    /// <summary>Called when a child came, went or changed its place. Plain objects leave it to those above.</summary>
    protected virtual void ChildrenReordered() => Parent?.ChildrenReordered();

    /// <summary>Called once this hangs elsewhere, before its activity changes.</summary>
    protected virtual void ParentChanged() { }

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

    /// <summary>An object's children, skipping destroyed ones.</summary>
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

        /// <summary>Steps backwards without allocating: start with <see cref="End"/>; returns null after the first child.</summary>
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

        /// <summary>Enumerates without allocating. Children may be added or removed during the enumeration.</summary>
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
