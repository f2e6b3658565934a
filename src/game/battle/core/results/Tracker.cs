using System.Runtime.InteropServices;

namespace Game.Battle.Core;

/// <summary>Counts what each player does in a match, by the numbers in <see cref="Keys"/>.</summary>
public sealed class Tracker
{
    readonly Dictionary<byte, Dictionary<int, int>> keys = [];
    readonly Dictionary<byte, Dictionary<int, int>> incomeDamage = [];

    public void Increment(byte identity, int key, int value) => Add(keys, identity, key, value);
    public int Get(byte identity, int key) => Read(keys, identity, key);

    /// <summary>Adds to the damage that the receiver took from the emitter.</summary>
    public void IncrementIncome(byte receiver, byte emitter, int value) => Add(incomeDamage, receiver, emitter, value);
    public int GetIncome(byte receiver, byte emitter) => Read(incomeDamage, receiver, emitter);

    /// <summary>The player's counters by name, in the order of their first increment.</summary>
    public Dictionary<string, int> ValuesOf(byte identity, bool normalize)
    {
        var values = new Dictionary<string, int>();
        foreach (var (key, value) in keys.GetValueOrDefault(identity) ?? []) values[Keys.AsString(key, normalize)] = value;
        return values;
    }

    static void Add(Dictionary<byte, Dictionary<int, int>> counters, byte identity, int key, int value)
    {
        ref var own = ref CollectionsMarshal.GetValueRefOrAddDefault(counters, identity, out _);
        CollectionsMarshal.GetValueRefOrAddDefault(own ??= [], key, out _) += value;
    }

    static int Read(Dictionary<byte, Dictionary<int, int>> counters, byte identity, int key) =>
        counters.TryGetValue(identity, out var own) ? own.GetValueOrDefault(key) : 0;
}
