using Game.Backend;
using Game.Battle.Render;

namespace Game.Shell;

/// <summary>
/// Switches between the menu and battles. The root scene stays loaded and serves as the loading screen. A battle also loads its map's
/// scene, which becomes the active one.
/// </summary>
public static class SceneFactory
{
    /// <summary>The object of the root scene that starts the game.</summary>
    public const string RootObject = "Behaviour";

    static Scene? currentScene;
    static bool isLoadingShown = true;

    static SceneFactory() => GameLoop.ResetParts += () =>
    {
        currentScene = null;
        isLoadingShown = true;
        CurrentMapScene = SceneType.None;
    };

    /// <summary>The map that is loaded, if any.</summary>
    public static SceneType CurrentMapScene { get; private set; }

    /// <summary>The active scene's type, or <see cref="SceneType.None"/> for any other scene.</summary>
    public static SceneType ActiveType => Array.Find(Enum.GetValues<SceneType>(), type => type.ToString() == Scenes.Active?.Name);

    static RootBehaviour? Root => GetRootScene()?.Find(RootObject)?.Get<RootBehaviour>();

    /// <summary>
    /// Starts a scene switch and returns at once. Do not start another before it has finished. The map id applies to battles only.
    /// </summary>
    public static void Open(SceneType type, IProgress<float>? progress = null, string? mapId = null) =>
        Switch(type, progress, mapId).Forget();

    /// <summary>For a process that only hosts matches: shows the map alone.</summary>
    public static async Task OpenMap(string mapId)
    {
        var map = await Load(MapDef.GetSceneType(mapId), null);
        await Wait.NextFrame();
        Scenes.Active = map;
    }

    /// <summary>For a process that only hosts matches: unloads all scenes and starts over.</summary>
    public static void Recycle()
    {
        currentScene = null;
        isLoadingShown = true;
        CurrentMapScene = SceneType.None;
        foreach (var scene in Scenes.All.ToArray()) Scenes.Unload(scene);
        RootScene.Open();
    }

    public static Scene? GetSceneBySceneType(SceneType type) => Scenes.Find(type.ToString());

    public static Scene? GetRootScene() => GetSceneBySceneType(SceneType.Root);

    public static bool IsRootActive() => Scenes.Active?.Name == nameof(SceneType.Root);

    public static void SetObjectsActive(Scene? scene, bool active)
    {
        foreach (var o in scene?.Objects.ToArray() ?? []) o.Active = active;
    }

    /// <summary>The loading bar of the root scene.</summary>
    public static IProgress<float>? FetchDefaultProgress() => Root?.FetchDefaultProgress();

    static async Task Switch(SceneType type, IProgress<float>? progress, string? mapId)
    {
        try
        {
            await SwitchUnsafe(type, progress ?? FetchDefaultProgress(), mapId);
        }
        catch (Exception e)
        {
            Serilog.Log.Error(Logger.Events.Exception, e);
            // Nothing else would ever take the loading screen away.
            if (Root is { } root) RootErrorPopupPresenter.CustomizePopupForException(e, root.Retry);
        }
    }

    static async Task SwitchUnsafe(SceneType type, IProgress<float>? progress, string? mapId)
    {
        ShowLoading();
        if (type == SceneType.Root)
        {
            Root?.Load().Forget();
            return;
        }
        var hadScene = currentScene is { IsLoaded: true };
        if (hadScene) Unload(currentScene!, progress);
        // A map may be there without its battle, when that failed to load.
        if (GetSceneBySceneType(CurrentMapScene) != null) await UnloadMapScene(progress);
        CurrentMapScene = SceneType.None;
        WorldLabel.ForgetTextures(); // the next match has other names
        if (hadScene) await UnloadScenesAssets();
        if (Scenes.FindComponent<SocialLoginBehaviour>(alsoInactive: true) is { } social) social.IsEnabled = type != SceneType.Hive;
        if (type == SceneType.Hive)
        {
            var map = MapDef.GetSceneType(mapId);
            if (map != SceneType.None)
            {
                CurrentMapScene = map;
                Scenes.Active = await Load(map, progress);
            }
            if (GameWindow.IsOpen) ReturnGarbage();
            currentScene = await Load(type, progress);
        }
        else Scenes.Active = currentScene = await Load(type, progress);
        SetObjectsActive(GetRootScene(), false);
        isLoadingShown = false;
    }

    /// <summary>Only this kind of collection returns the room of the large arrays that the town and the map were made in.</summary>
    static void ReturnGarbage()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers();
        NativeHeap.Trim();
    }

    /// <summary>Tracks the loading screen with a flag, because a battle without a map leaves the root scene active.</summary>
    static void ShowLoading()
    {
        if (isLoadingShown) return;
        isLoadingShown = true;
        Scenes.Active = GetRootScene();
        SetObjectsActive(GetRootScene(), true);
        SetObjectsActive(currentScene, false);
    }

    static Task<Scene> Load(SceneType type, IProgress<float>? progress) =>
        Scenes.LoadAsync(type.ToString(), value => progress?.Report(value));

    static void Unload(Scene scene, IProgress<float>? progress)
    {
        Scenes.Unload(scene);
        progress?.Report(1);
    }

    public static async Task UnloadMapScene(IProgress<float>? progress)
    {
        await MapManager.UnloadAll();
        await Wait.AfterLateUpdate();
        if (GetSceneBySceneType(CurrentMapScene) is { } map) Unload(map, progress);
        await Wait.AfterLateUpdate();
    }

    /// <summary>Collects garbage behind the loading screen, where a pause does no harm.</summary>
    public static async Task UnloadScenesAssets()
    {
        await Wait.AfterLateUpdate();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        await Wait.AfterLateUpdate();
        NativeHeap.Trim();
    }
}
