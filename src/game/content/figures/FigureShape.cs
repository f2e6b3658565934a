using System.Numerics;

namespace Game.Content;

/// <summary>Where the joints of a standing figure are; those on its right side speak for both.</summary>
/// <param name="Hips">Height of the hips above the ground.</param>
/// <param name="Neck">From the hips.</param>
/// <param name="Shoulder">From the hips.</param>
/// <param name="Arm">From the shoulder to the elbow.</param>
/// <param name="Hand">From the elbow to the palm.</param>
/// <param name="Leg">From the middle of the hips to where a leg hangs.</param>
/// <param name="Knee">From there to the knee.</param>
public sealed record FigureShape(float Hips, Vector3 Neck, Vector3 Shoulder, float Arm, float Hand, float Leg, float Knee)
{
    /// <summary>1.8 high, a third of it head.</summary>
    public static readonly FigureShape Human = new(0.56f, new(0, 0.58f, 0), new(0.315f, 0.47f, 0), 0.21f, 0.25f, 0.135f, 0.25f);

    /// <summary>A mountain with arms down to its knees.</summary>
    public static readonly FigureShape Tank = new(0.62f, new(0, 0.92f, 0.26f), new(0.66f, 0.82f, 0.06f), 0.46f, 0.5f, 0.24f, 0.28f);
}
