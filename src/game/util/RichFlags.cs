namespace Game.Util;

public static class RichFlags
{
    /// <summary>Whether a mask of 32 layers holds the layer.</summary>
    public static bool Contains(this int mask, int layer) => (mask & 1 << layer) != 0;
}
