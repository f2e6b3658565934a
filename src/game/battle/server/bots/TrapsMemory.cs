using System.Numerics;

namespace Game.Battle.Server;

/// <summary>The traps that a bot has watched being mounted. It judges each trap once, and forgets it after a while.</summary>
public sealed class TrapsMemory
{
    const float DetectionRange = 15, DetectedMemoryTime = 10;

    readonly Dictionary<int, TrapMemorySettings> traps = [];
    readonly List<Vector3> positions = [];

    /// <param name="range">The trap's distance from the bot.</param>
    public void Add(int trapId, Vector3 position, float range) => traps.TryAdd(trapId, new(Clock.Time, range < DetectionRange, position));

    /// <summary>The remembered traps, in a list that the next call reuses.</summary>
    public List<Vector3> GetPositions()
    {
        positions.Clear();
        foreach (var trap in traps.Values)
            if (trap.CanDetect) positions.Add(trap.Position);
        return positions;
    }

    readonly record struct TrapMemorySettings(float DetectionTime, bool Detected, Vector3 Position)
    {
        public bool CanDetect => Detected && Clock.Time - DetectionTime < DetectedMemoryTime;
    }
}
