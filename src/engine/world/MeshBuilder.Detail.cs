namespace GameEngine;

// Leaves out the faces that nobody could make out from a known distance.
public sealed partial class MeshBuilder
{
    /// <summary>
    /// How far a solid may stray from its true shape. Small round solids get fewer sides, thin rods lose their ends and thin slabs and
    /// profiles their edges. Boxes stay whole: a thin one often shows only its edge, as a bar or a strap. At 0 every face is built.
    /// </summary>
    public float Tolerance { get; init; }

    /// <summary>Leaves out both ends of the next cones and rods, where their neighbours cover them.</summary>
    public bool IsOpenEnded { get; set; }

    /// <summary>The tolerance in the units of the next solids, which <see cref="At"/> may scale.</summary>
    float LocalTolerance => Tolerance == 0 ? 0 : Tolerance / MathF.Cbrt(MathF.Abs(At.GetDeterminant()));

    bool IsThin(float length) => MathF.Abs(length) < 2 * LocalTolerance;

    bool HasEnd(float radius) => radius > 0 && !IsOpenEnded && !IsThin(radius);

    /// <summary>The fewest sides, up to those asked for, that keep a circle within the tolerance.</summary>
    int SidesFor(float radius, int asked, int fewest)
    {
        var sides = Math.Min(fewest, asked);
        var tolerance = LocalTolerance;
        while (sides < asked && radius * (1 - MathF.Cos(MathF.PI / sides)) >= tolerance) sides++;
        return sides;
    }
}
