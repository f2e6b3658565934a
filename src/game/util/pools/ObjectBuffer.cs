using System.Numerics;

namespace Game.Util;

/// <summary>
/// Hands out copies of a template, never more than its size at once: then the oldest copy is taken over, in use or not.
/// </summary>
public sealed class ObjectBuffer<T>(Template<T>? template, int size) where T : SceneObject
{
    /// <summary>All copies, the oldest first, also those in use.</summary>
    readonly Queue<T> copies = new(size);

    public string Id { get; } = $"{RichRandom.Str(12)}-{template?.Name}";
    public Template<T>? Template => template;
    public int Size => size;

    /// <summary>How many copies were ever made.</summary>
    public long InstantiateCount { get; private set; }

    public T? Instantiate(SceneObject? parent) => Instantiate(Vector3.Zero, Quaternion.Identity, parent);

    public T? Instantiate(Vector3 position, Quaternion rotation, SceneObject? parent)
    {
        if (template == null) return null;
        // Copies go with the screen they lie on.
        while (copies.TryPeek(out var oldest) && !oldest.Exists()) copies.Dequeue();
        T copy;
        if (copies.Count < size)
        {
            copy = template.Clone(parent, keepWorldPose: true);
            copy.Name = $"kq-buffer-{Id}-object-{++InstantiateCount}";
        }
        else
        {
            copy = copies.Dequeue();
            copy.Active = true;
        }
        copy.Position = position;
        copy.Rotation = rotation;
        copies.Enqueue(copy);
        return copy;
    }

    /// <summary>Takes a copy out of use. It is kept, and found by its name.</summary>
    public void Destroy(SceneObject? copy)
    {
        if (copy == null || copies.FirstOrDefault(c => c.Name == copy.Name) is not { } kept || !kept.Exists()) return;
        kept.Active = false;
        kept.Name = $"kq-buffer-{Id}-destroyed-{RichRandom.Str(12)}";
        kept.Position = Vector3.Zero;
        kept.Rotation = Quaternion.Identity;
    }

    /// <summary>The same after a while, if the owner still lives then.</summary>
    public void Destroy(Component owner, SceneObject copy, float delaySeconds)
    {
        async Task Later()
        {
            await Wait.Seconds(delaySeconds, owner.DestroyToken);
            Destroy(copy);
        }
        Later().Forget();
    }

    /// <summary>Makes all copies now, so that none has to be made while they are needed.</summary>
    public void Fill(SceneObject? parent)
    {
        for (var i = 0; i < size; i++) Destroy(Instantiate(parent));
    }

    /// <summary>Destroys the copies for good.</summary>
    public void Clear()
    {
        while (copies.TryDequeue(out var copy)) copy.Destroy();
    }

    public override string ToString() => Id;
}
