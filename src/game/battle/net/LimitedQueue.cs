using System.Diagnostics.CodeAnalysis;

namespace Game.Battle.Net;

/// <summary>A first-in first-out queue that drops its oldest elements to stay within a limit.</summary>
public sealed class LimitedQueue<T>(int limit)
{
    readonly Queue<T> items = new(limit);

    public void Enqueue(T item)
    {
        while (items.Count >= limit) items.Dequeue();
        items.Enqueue(item);
    }

    public bool TryDequeue([MaybeNullWhen(false)] out T item) => items.TryDequeue(out item);

    public void Clear() => items.Clear();
}
