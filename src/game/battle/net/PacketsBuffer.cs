using Game.Battle.Core;

namespace Game.Battle.Net;

/// <summary>
/// Holds the high-rate packets until the frame handles them, at most one of each code. Only the newest of a code is kept, except for
/// shots, of which five may wait.
/// </summary>
public sealed class PacketsBuffer
{
    const int MaxWaitingShots = 5;

    // In the order in which a frame handles them.
    readonly (byte Code, LimitedQueue<byte[]?> Bodies)[] queues =
    [
        (Codes.DynamicWorld, new(1)),
        (Codes.ShotTrigger, new(MaxWaitingShots)),
        (Codes.DamageOverTimeTrigger, new(1)),
        (Codes.SuperAbilityPointsTrigger, new(1)),
        (Codes.ZombieDamageTrigger, new(1)),
        (Codes.ZoneDamageTrigger, new(1)),
    ];

    /// <summary>Returns false for a code that is not buffered.</summary>
    public bool TryAdd(byte code, byte[]? body)
    {
        foreach (var queue in queues)
        {
            if (queue.Code != code) continue;
            queue.Bodies.Enqueue(body);
            return true;
        }
        return false;
    }

    /// <summary>Takes one frame's share.</summary>
    public void Process(Action<byte, byte[]?> handle)
    {
        foreach (var (code, bodies) in queues)
            if (bodies.TryDequeue(out var body)) handle(code, body);
    }

    public void Clear()
    {
        foreach (var queue in queues) queue.Bodies.Clear();
    }
}
