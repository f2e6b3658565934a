namespace Game.Battle.Core;

static class Resources
{
    /// <summary>A player's count of a resource fits one signed byte: a rich find fills it and never wraps around.</summary>
    public static sbyte Add(sbyte count, int more) => (sbyte)Math.Clamp(count + more, sbyte.MinValue, sbyte.MaxValue);
}
