namespace GameEngine;

/// <summary>
/// Builds a scene's objects under a root that is still inactive. It yields its progress from 0 to 1, which lets frames pass in between.
/// </summary>
public delegate IEnumerable<float> SceneBuilder(SceneObject root);

/// <summary>The registry of scene builders and the list of loaded scenes.</summary>
public static class Scenes
{
    static readonly Dictionary<string, SceneBuilder> builders = [];
    static readonly List<Scene> loaded = [];
    static Scene? active;

    public static event Action<Scene>? Loaded;
    public static event Action<Scene>? Unloaded;

    /// <summary>How much of a frame the building of scenes may take.</summary>
    public static LoadingPriority LoadingPriority { get; set; } = LoadingPriority.BelowNormal;

    /// <summary>In the order in which they were loaded.</summary>
    public static IReadOnlyList<Scene> All => loaded;

    /// <summary>The one that was made active last; without it, the oldest.</summary>
    public static Scene? Active
    {
        get => active is { IsLoaded: true } ? active : loaded.FirstOrDefault();
        set => active = value;
    }

    public static void Register(string name, SceneBuilder builder) => builders[name] = builder;

    public static Scene? Find(string name) => loaded.Find(s => s.Name == name);

    /// <summary>An empty scene, filled by hand.</summary>
    public static Scene Create(string name)
    {
        var scene = new Scene(name) { IsLoaded = true };
        loaded.Add(scene);
        return scene;
    }

    /// <summary>Loads a scene beside the others, a few milliseconds a frame.</summary>
    public static async Task<Scene> LoadAsync(string name, Action<float>? progress = null, CancellationToken cancel = default) =>
        builders.TryGetValue(name, out var build)
            ? await LoadAsync(name, build, progress, cancel)
            : throw new ArgumentException($"There is no scene \"{name}\".");

    /// <summary>
    /// For a builder that waits for a worker: blocks for at most a millisecond and returns whether the work is over. Yielding in
    /// between lets frames pass, while a clock that is stepped by hand sees the scene loaded at once.
    /// </summary>
    public static bool WaitBriefly(Task work) => Task.WaitAny([work], 1) == 0;

    /// <summary>Loads a scene that is not registered.</summary>
    public static async Task<Scene> LoadAsync(string name, SceneBuilder build, Action<float>? progress = null,
        CancellationToken cancel = default)
    {
        var scene = new Scene(name);
        var root = new SceneObject(name) { Active = false };
        scene.Add(root);
        try
        {
            progress?.Invoke(0);
            var began = Clock.RealSeconds;
            foreach (var done in build(root))
            {
                if (Clock.RealSeconds - began < (int)LoadingPriority / 1000.0) continue;
                progress?.Invoke(done);
                await Wait.NextFrame(cancel);
                began = Clock.RealSeconds;
            }
        }
        catch
        {
            scene.End();
            throw;
        }
        scene.IsLoaded = true;
        loaded.Add(scene);
        root.Active = true;
        progress?.Invoke(1);
        Loaded?.Invoke(scene);
        return scene;
    }

    public static void Unload(Scene scene)
    {
        if (!loaded.Remove(scene)) return;
        scene.End();
        Unloaded?.Invoke(scene);
    }

    /// <summary>The first living component of a kind in all loaded scenes.</summary>
    public static T? FindComponent<T>(bool alsoInactive = false) where T : class
    {
        foreach (var scene in loaded)
            if (scene.FindComponent<T>(alsoInactive) is { } found) return found;
        return null;
    }

    public static IEnumerable<T> AllComponents<T>(bool alsoInactive = false) where T : class =>
        loaded.ToArray().SelectMany(s => s.Objects.ToArray()).SelectMany(o => o.GetAllInChildren<T>(alsoInactive));

    /// <summary>The living objects that carry a tag, active or not.</summary>
    public static IEnumerable<SceneObject> WithTag(string tag) =>
        loaded.ToArray().SelectMany(s => s.Objects.ToArray()).SelectMany(o => o.Tree()).Where(o => o.Tag == tag);

    /// <summary>Sends a window event to the components of all active objects.</summary>
    internal static void Broadcast(Action<Component> news)
    {
        foreach (var component in AllComponents<Component>().ToArray()) news(component);
    }

    internal static void Clear()
    {
        foreach (var scene in loaded.ToArray()) scene.End();
        loaded.Clear();
        active = null;
        LoadingPriority = LoadingPriority.BelowNormal;
        SceneObjects.Clear();
    }
}
