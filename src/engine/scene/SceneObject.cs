using System.Diagnostics.CodeAnalysis;

namespace GameEngine;

/// <summary>
/// A named node of a scene's tree, with a pose, ordered children and components. It is active in the tree while it is in a scene and it
/// and all its ancestors are active.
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
    public T? GetInChildren<T>(bool alsoInactive = true) where T : class
    {
        // Asked every frame by some: no memory is taken.
        if (IsGone || !alsoInactive && !active) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if (child.GetInChildren<T>(alsoInactive) is { } found) return found;
        return null;
    }

    /// <summary>All on this object and below it, in the order of the tree.</summary>
    public IEnumerable<T> GetAllInChildren<T>(bool alsoInactive = true) where T : class
    {
        foreach (var o in Tree(alsoInactive))
            foreach (var component in o.components.ToArray())
                if (component is T found && !component.IsGone) yield return found;
    }

    /// <summary>The nearest on this object or above it.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var o = this; o != null; o = o.Parent)
            if (o.Get<T>() is { } found) return found;
        return null;
    }

    public override string ToString() => $"{GetType().Name} \"{Name}\"";
}

public static class SceneObjectExtensions
{
    /// <summary>Neither missing nor destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this SceneObject? o) => o is { IsGone: false };

    /// <inheritdoc cref="Exists(SceneObject?)"/>
    public static bool Exists([NotNullWhen(true)] this Component? c) => c is { IsGone: false };
}
