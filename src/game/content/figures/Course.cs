namespace Game.Content;

/// <summary>Ways along a movement, whose share runs from 0 to 1.</summary>
static class Course
{
    /// <summary>To and fro, once in the whole movement.</summary>
    public static float Swing(float share, float shift = 0) => MathF.Sin((share + shift) * MathF.Tau);

    /// <summary>From 0 to 1 between two shares of the way, with a soft start and end.</summary>
    public static float Between(float share, float from, float to)
    {
        var t = Math.Clamp((share - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }
}
