namespace Game.Battle.Core;

/// <summary>Lets a player do something again only after a while.</summary>
sealed class RateLimit
{
    readonly Dictionary<byte, double> last = [];

    /// <summary>A refused attempt does not push the next one back.</summary>
    public bool IsValidInterval(byte emitter, float interval)
    {
        var now = Clock.Seconds;
        if (last.TryGetValue(emitter, out var time) && now - time < interval) return false;
        last[emitter] = now;
        return true;
    }
}
