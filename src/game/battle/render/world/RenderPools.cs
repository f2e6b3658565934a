namespace Game.Battle.Render;

/// <summary>One pool for each key, created on first use. An instance goes back to the pool it came from.</summary>
sealed class RenderPools<TKey, T>(Func<TKey, Template<SceneObject>?> getTemplate) : IDisposable
    where TKey : notnull
    where T : Component
{
    readonly Dictionary<TKey, RenderEntityPool<T>> pools = [];
    readonly Dictionary<T, RenderEntityPool<T>> origins = [];

    /// <summary>For keys that come from a packet: null when the key has no template.</summary>
    public T? TryRent(TKey key)
    {
        if (GetPool(key) is not { } pool) return null;
        var instance = pool.Rent();
        origins[instance] = pool;
        return instance;
    }

    public T Rent(TKey key) => TryRent(key) ?? throw new InvalidOperationException($"{typeof(T).Name} has no template for {key}.");

    public void Return(T? instance)
    {
        if (instance != null && origins.TryGetValue(instance, out var pool)) pool.Return(instance);
    }

    public void Preload(TKey key, int count, int perFrame = 1) => GetPool(key)?.Preload(count, perFrame).Forget();

    public void Dispose()
    {
        foreach (var pool in pools.Values) pool.Dispose();
    }

    /// <summary>Null when the key has no template.</summary>
    RenderEntityPool<T>? GetPool(TKey key)
    {
        if (pools.TryGetValue(key, out var pool)) return pool;
        return getTemplate(key) is { } template ? pools[key] = new(template, RenderWorld.Root) : null;
    }
}

/// <summary>A single pool that is created on first use.</summary>
sealed class RenderPool<T>(Func<Template<SceneObject>?> getTemplate) : IDisposable where T : Component
{
    RenderEntityPool<T>? pool;

    RenderEntityPool<T> Pool =>
        pool ??= new(getTemplate() ?? throw new InvalidOperationException($"{typeof(T).Name} has no template."), RenderWorld.Root);

    public T Rent() => Pool.Rent();

    public void Return(T instance) => Pool.Return(instance);

    public void Preload(int count, int perFrame = 1) => Pool.Preload(count, perFrame).Forget();

    public void Dispose() => pool?.Dispose();
}
