namespace Game.Battle.Core;

/// <summary>Limits how often each player can do something.</summary>
sealed class RateLimit
{
    readonly Dictionary<byte, double> last = [];

    /// <summary>Rejected attempts do not extend the wait.</summary>
    public bool IsValidInterval(byte emitter, float interval)
    {
        var now = Clock.Seconds;
        if (last.TryGetValue(emitter, out var time) && now - time < interval) return false;
        last[emitter] = now;
        return true;
    }
}
