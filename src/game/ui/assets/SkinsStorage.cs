/*
 * Keeps outfit pieces and icons in two dictionaries by path, filled by the async methods ahead of
 * need or by the Unsafe getters at the moment of need. Both ways end in Assets.Load, and the
 * static constructor registers the finders for the two skin folders there. A null entry means that
 * a preload has claimed the path but left no asset yet. GameLoop.ResetParts drops the instance and
 * both caches with it.
 */
using Game.Content;

namespace Game.Ui;

/// <summary>
/// Outfit pieces and their icons by path. They are preloaded in the background, or loaded synchronously when needed earlier.
/// </summary>
public sealed class SkinsStorage
{
    static SkinsStorage? instance;

    static SkinsStorage()
    {
        GameLoop.ResetParts += () => instance = null;
        Assets.AddFrom("Skins/Sprites", SkinPictures.Find);
        Assets.AddFrom("Skins/Materials", SkinPictures.FindPiece);
    }

    readonly Dictionary<string, OutfitPiece?> materialsCache = [];
    readonly Dictionary<string, Sprite?> iconsCache = [];

    public static SkinsStorage Instance => instance ??= new();

    /// <summary>Returns the loaded piece to the first caller only; later callers get null.</summary>
    public Task<OutfitPiece?> CacheMaterialAsync(string materialPath) => CacheAsync(materialsCache, materialPath);

    /// <summary>
    /// Results keep the order of the paths; a path listed twice gives null the second time.
    /// </summary>
    public Task<OutfitPiece?[]> CacheMaterialAsync(IReadOnlyList<string> materialsPaths) =>
        Task.WhenAll(materialsPaths.Select(CacheMaterialAsync));

    public Task<Sprite?> CacheIconAsync(string iconPath) => CacheAsync(iconsCache, iconPath);

    public Task<Sprite?[]> CacheIconAsync(IReadOnlyList<string> iconsPaths) => Task.WhenAll(iconsPaths.Select(CacheIconAsync));

    public OutfitPiece? GetMaterialUnsafe(string materialPath) => GetUnsafe(materialsCache, materialPath);

    public Sprite? GetIconUnsafe(string iconPath) => GetUnsafe(iconsCache, iconPath);

    static async Task<T?> CacheAsync<T>(Dictionary<string, T?> cache, string path) where T : class
    {
        // The null entry claims the path before the first await, so a second call starts no second
        // load.
        if (!cache.TryAdd(path, null)) return null;
        try
        {
            var loaded = await Task.Run(() =>
            {
                var asset = Assets.Load(path) as T;
                (asset as Sprite)?.Prepare();
                return asset;
            });
            if (loaded != null) cache[path] = loaded;
            return loaded;
        }
        catch (Exception e)
        {
            EngineConsole.Warning($"{path} could not be loaded: {e.Message}");
            return null;
        }
    }

    static T? GetUnsafe<T>(Dictionary<string, T?> cache, string path) where T : class
    {
        // A null entry counts as unknown, so a running or failed preload does not stop this
        // blocking load.
        if (cache.GetValueOrDefault(path) is { } known) return known;
        var loaded = Assets.Load(path) as T;
        if (loaded != null) cache[path] = loaded;
        return loaded;
    }
}
