namespace GameEngine;

/// <summary>A tree of objects that is loaded and unloaded as one.</summary>
public sealed class Scene(string name)
{
    readonly List<SceneObject> objects = [];

    public string Name { get; } = name;

    /// <summary>The whole tree is built.</summary>
    public bool IsLoaded { get; internal set; }

    /// <summary>The top-level objects.</summary>
    public IEnumerable<SceneObject> Objects => objects.Where(o => !o.IsGone);

    /// <summary>Puts an object, with all below it, at the top of this scene.</summary>
    public T Add<T>(T o) where T : SceneObject
    {
        o.AttachTo(this);
        return o;
    }

    internal T? FindComponent<T>(bool alsoInactive) where T : class
    {
        foreach (var o in objects)
            if (o.GetInChildren<T>(alsoInactive) is { } found) return found;
        return null;
    }

    public SceneObject? Find(string objectName) =>
        Objects.SelectMany(o => o.Tree()).FirstOrDefault(o => o.Name == objectName);

    internal void Keep(SceneObject o) => objects.Add(o);

    internal void Drop(SceneObject o) => objects.Remove(o);

    internal void End()
    {
        IsLoaded = false;
        foreach (var o in objects.ToArray()) o.DestroyNow();
        objects.Clear();
    }
}
