namespace Game.Battle.Core;

/// <summary>The active effects over time on one body, each identified by its source and its type.</summary>
public sealed class DamageOverTimeMemories
{
    readonly List<DamageOverTimeMemory> memories = [];

    public bool HasDamageOverTime(byte emitter, string kind) => memories.Exists(m => m.Emitter == emitter && m.Kind == kind);

    public DamageOverTimeMemory CreateDamageOverTime(byte emitter, string kind)
    {
        var memory = new DamageOverTimeMemory(emitter, kind);
        memories.Add(memory);
        return memory;
    }

    public void CancelDamageOverTime(string kind) => Cancel(m => m.Kind == kind);

    public void CancelFlameDamageOverTime() => CancelDamageOverTime(ItemDef.TypeDotFlame);

    public void CancelAllDamageOverTime() => Cancel(_ => true);

    void Cancel(Predicate<DamageOverTimeMemory> which)
    {
        // Removed first, because disposing an effect may start another one.
        var ended = memories.FindAll(which);
        memories.RemoveAll(which);
        foreach (var memory in ended) memory.Disposable?.Dispose();
    }
}

public sealed class DamageOverTimeMemory(byte emitter, string kind)
{
    public byte Emitter { get; } = emitter;
    public string Kind { get; } = kind;

    /// <summary>Ends the effect.</summary>
    public IDisposable? Disposable { get; set; }
}
