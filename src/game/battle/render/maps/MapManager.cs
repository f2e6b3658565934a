using System.Numerics;
using Game.Content;

namespace Game.Battle.Render;

/// <summary>
/// The component of a map scene: it bakes the map's navigation grid and streams its chunks in around the player, one at a time and
/// nearest first. While no map is loaded, its values are 0 and false and its operations do nothing.
/// </summary>
/// <param name="archives">The archives of the chunks, by the names that <see cref="ArchiveName"/> gives.</param>
public sealed class MapManager(Map map, IReadOnlyDictionary<string, ChunkArchive> archives) : Component
{
    /// <summary>The seconds for which loading keeps its priority after streaming starts.</summary>
    public const int MapGenerationTime = 8;

    /// <summary>The next chunk is looked for once in this many frames.</summary>
    public const int FramesLimit = 30;

    const int PauseAfterLoadMs = 500;

    static MapManager? instance;

    readonly Map map = map;
    readonly IReadOnlyDictionary<string, ChunkArchive> archives = archives;
    readonly Dictionary<string, MapChunk> mapChunks = map.Chunks.ToDictionary(chunk => chunk.Name);
    readonly HashSet<string> failedChunks = [];
    SceneObject? player;
    bool lockLoadOrUnload;

    /// <summary>Null until <see cref="Prepare"/>.</summary>
    ArchiveManager? archiveManager;

    static MapManager() => GameLoop.ResetParts += () => instance = null;

    public static int MapSize => instance?.map.Size ?? 0;
    public static int ChunksGenerationTime => instance?.map.ChunksGenerationTime ?? 0;
    public static bool ShowPlayersIndicators => instance?.map.ShowPlayersIndicators ?? false;
    public static bool GenerateOnStart => instance?.map.GenerateOnStart ?? false;
    public static bool IsSelectPositionLock => instance?.map.IsSelectPositionLock ?? false;

    /// <summary>The plan of the loaded map, or null.</summary>
    public static MapPlan? Plan => MapPlans.Find(instance?.map.Id);

    /// <summary>Whether a place lies under a roof, where no weather reaches.</summary>
    public static bool IsIndoors(Vector3 place) => instance?.map.IsIndoors(place) ?? false;

    /// <summary>Opens the archives, once for each match. Phones also unpack them ahead, in the background.</summary>
    public static void Prepare()
    {
        if (instance == null) return;
        instance.archiveManager = new(instance.archives);
        if (!RichPlatform.IsAndroid && !RichPlatform.IsApple) return;
        BackgroundLoadingPriority.SetHighPriority();
        instance.PrepareArchives().Forget();
    }

    /// <summary>Starts streaming around an object.</summary>
    public static void AddPlayer(SceneObject? player)
    {
        if (instance == null) return;
        instance.player = player;
        instance.Disposables.Add(Timers.After(TimeSpan.FromSeconds(MapGenerationTime), BackgroundLoadingPriority.SetLowPriority));
    }

    /// <summary>Stops streaming. A load that has begun is finished.</summary>
    public static void RemovePlayer() => instance?.player = null;

    /// <summary>Unloads every chunk, before the map's own scene goes.</summary>
    public static Task UnloadAll() => instance?.UnloadChunks() ?? Task.CompletedTask;

    /// <summary>The name of the archive that holds a chunk of the loaded map.</summary>
    public static string GetBundleSceneName(string chunkName) => instance == null ? "" : ArchiveName(instance.map.Name, chunkName);

    /// <summary>The names of all archives that contain the key.</summary>
    public static string[] GetArchiveNames(string key) => [.. instance?.archiveManager?.Manifest.Where(name => name.Contains(key)) ?? []];

    public static string ArchiveName(string mapName, string chunkName) => $"maps/{mapName}/chunks/{chunkName}".ToLowerInvariant();

    protected override void Created()
    {
        if (instance != null && instance != this) Destroy();
        else instance = this;
    }

    protected override void Enabled()
    {
        Scenes.Loaded += OnSceneLoaded;
        Scenes.Unloaded += OnSceneUnloaded;
    }

    // Colliders count only once their scene is active, and the grid must stand before the match's world is made.
    protected override void Started() => Navigation.BakeNow(BattleLayers.WallsMask);

    protected override void Update()
    {
        if (archiveManager == null || !player.Exists() || lockLoadOrUnload || Clock.Frame % FramesLimit != 0) return;
        if (FindNextChunk(new(player.Position.X, player.Position.Z)) is { } chunk) Load(archiveManager, chunk).Forget();
    }

    protected override void Disabled()
    {
        Scenes.Loaded -= OnSceneLoaded;
        Scenes.Unloaded -= OnSceneUnloaded;
    }

    protected override void Destroyed()
    {
        if (instance != this) return;
        BackgroundLoadingPriority.SetNormalPriority();
        Navigation.Grid = null;
        instance = null;
    }

    async Task PrepareArchives()
    {
        foreach (var name in GetArchiveNames(map.Name.ToLowerInvariant() + "/"))
            if (archiveManager != null) await archiveManager.LoadArchive(name);
    }

    MapChunk? FindNextChunk(Vector2 position)
    {
        MapChunk? nearest = null;
        float least = map.NextChunksSqrDistance;
        for (var i = 0; i < map.Chunks.Count; i++)
        {
            var chunk = map.Chunks[i];
            var distance = Vector2.DistanceSquared(chunk.Position, position);
            if (!chunk.IsLoaded && distance < least && !failedChunks.Contains(chunk.Name)) (nearest, least) = (chunk, distance);
        }
        return nearest;
    }

    async Task Load(ArchiveManager from, MapChunk chunk)
    {
        lockLoadOrUnload = true;
        try
        {
            await from.LoadScene(GetBundleSceneName(chunk.Name), chunk.Name);
        }
        catch (Exception e)
        {
            // No notification will come to clear the lock, and leaving the battle waits for it.
            Serilog.Log.Error(e, "Chunk {Chunk} of the map {Map} could not be loaded", chunk.Name, map.Name);
            failedChunks.Add(chunk.Name);
            lockLoadOrUnload = false;
        }
    }

    void OnSceneLoaded(Scene scene)
    {
        if (!mapChunks.TryGetValue(scene.Name, out var chunk)) return;
        chunk.IsLoaded = true;
        Unlock(PauseAfterLoadMs).Forget();
    }

    void OnSceneUnloaded(Scene scene)
    {
        if (!mapChunks.TryGetValue(scene.Name, out var chunk)) return;
        chunk.IsLoaded = false;
        Unlock(0).Forget();
    }

    async Task Unlock(int pauseMs)
    {
        await Wait.NextFrame();
        if (pauseMs > 0) await Wait.Ms(pauseMs);
        lockLoadOrUnload = false;
    }

    async Task UnloadChunks()
    {
        player = null;
        await Wait.Until(() => !lockLoadOrUnload);
        foreach (var chunk in map.Chunks.Where(chunk => chunk.IsLoaded))
        {
            if (Scenes.Find(chunk.Name) is { } scene) Scenes.Unload(scene);
            await Wait.NextFrame();
        }
        if (archiveManager == null) return;
        archiveManager.Dispose();
        archiveManager = null;
        await Wait.NextFrame();
    }
}
