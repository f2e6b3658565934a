namespace GameEngine;

/// <summary>A pool of reusable instances. The one that has been idle longest is rented first.</summary>
public abstract class ObjectPool<T> : IDisposable where T : class
{
    readonly Queue<T> idle = new();
    readonly HashSet<T> idleSet = new(ReferenceEqualityComparer.Instance);
    CancellationTokenSource? preloading;

    public int IdleCount => idle.Count;

    public bool IsDisposed { get; private set; }

    protected abstract T CreateInstance();
    protected virtual void OnBeforeRent(T instance) { }
    protected virtual void OnBeforeReturn(T instance) { }

    /// <summary>Ends an instance that will not be used again.</summary>
    protected virtual void OnClear(T instance) { }

    /// <summary>An idle instance that was destroyed meanwhile is passed over.</summary>
    protected virtual bool IsUsable(T instance) => true;

    public T Rent()
    {
        ObjectDisposedException.ThrowIf(IsDisposed, this);
        T? instance = null;
        while (instance == null && idle.TryDequeue(out var kept))
        {
            idleSet.Remove(kept);
            if (IsUsable(kept)) instance = kept;
        }
        instance ??= CreateInstance();
        OnBeforeRent(instance);
        return instance;
    }

    /// <summary>Takes an instance back. One that is back already stays where it is; one that comes too late is ended.</summary>
    public void Return(T instance)
    {
        if (IsDisposed) OnClear(instance);
        if (IsDisposed || !idleSet.Add(instance)) return;
        OnBeforeReturn(instance);
        idle.Enqueue(instance);
    }

    /// <summary>Makes instances in the background, so many a frame, until enough are idle.</summary>
    public async Task Preload(int idleCount, int perFrame)
    {
        preloading?.Cancel();
        var cancel = (preloading = new()).Token;
        while (idle.Count < idleCount)
        {
            for (var i = 0; i < perFrame && idle.Count < idleCount; i++) Return(CreateInstance());
            await Wait.NextFrame(cancel);
        }
    }

    /// <summary>Ends all idle instances.</summary>
    public void Clear()
    {
        preloading?.Cancel();
        foreach (var instance in idle) OnClear(instance);
        idle.Clear();
        idleSet.Clear();
    }

    public void Dispose()
    {
        if (IsDisposed) return;
        Clear();
        IsDisposed = true;
        GC.SuppressFinalize(this);
    }
}
