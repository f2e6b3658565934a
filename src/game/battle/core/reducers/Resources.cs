namespace Game.Battle.Core;

static class Resources
{
    /// <summary>Adds to a player's resource count, which is sent as one signed byte. Saturates instead of overflowing.</summary>
    public static sbyte Add(sbyte count, int more) => (sbyte)Math.Clamp(count + more, sbyte.MinValue, sbyte.MaxValue);
}
