/*
 * Builds the roof in a frame whose origin is the top of the walls; BuildUpperPart turns that frame
 * by 90 degrees for a gable front. BuildRoof picks one of three ways: a flat deck, a hip roof, or
 * slopes drawn along the line that Section returns. Sloped faces go through BuildSlope, which adds
 * the underside and then the snow. BuildSnow relies on the order of the corners: the first and the
 * last must share a level edge.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps;

// A roof is built on top of the walls, with its ridge along x.
public sealed partial record Building
{
    /// <summary>Lifts the slopes clear of the corner posts.</summary>
    const float EaveHeight = 0.1f;

    /// <summary>
    /// Under a gable front the ridge runs along the depth, so length and span swap places to match
    /// the turned frame.
    /// </summary>
    float RidgeLength => IsGableFront ? Depth : Width;
    float Span => IsGableFront ? Width : Depth;

    void BuildRoof(MeshBuilder b, Random dice)
    {
        if (Shape == RoofShape.Flat) BuildFlatRoof(b, dice);
        else if (Shape == RoofShape.Hip) BuildHipRoof(b, dice);
        else BuildSlopes(b, dice);
    }

    /// <summary>The line of the roof from eave to eave: x from -1 to 1 across the building, y from 0 to 1 up to the ridge.</summary>
    Vector2[] Section() => Shape switch
    {
        RoofShape.Gambrel => [new(-1, 0), new(-0.58f, 0.68f), new(0, 1), new(0.58f, 0.68f), new(1, 0)],
        RoofShape.Barrel => [.. Enumerable.Range(0, 9).Select(i => GroundPose.Heading(i * 22.5f - 90))],
        RoofShape.Shed => [new(-1, 0), new(1, 1)],
        RoofShape.Sawtooth => [.. Enumerable.Range(0, 7).Select(i => new Vector2(i / 2 * 2 / 3f - 1 + i % 2 * 0.5f, i % 2))],
        _ => [new(-1, 0), new(0, 1), new(1, 0)],
    };

    void BuildSlopes(MeshBuilder b, Random dice)
    {
        Vector2[] section = [.. Section().Select(point => point * new Vector2((Span + Thickness) / 2, Rise) + new Vector2(0, EaveHeight))];
        static Vector3 At(float x, Vector2 point) => new(x, point.Y, point.X);
        float gable = (RidgeLength + Thickness) / 2, end = gable + Overhang;
        for (var i = 1; i < section.Length; i++)
        {
            Vector2 from = section[i - 1], to = section[i], fromFoot = new(from.X, 0), toFoot = new(to.X, 0);
            // The gable is filled strip by strip down to the wall's top, before the eaves are
            // lengthened, so it doesn't stick out under them. The second call lists its corners
            // the other way round to face the opposite end.
            b.Clad([At(gable, fromFoot), At(gable, from), At(gable, to), At(gable, toFoot)], Walls, dice);
            b.Clad([At(-gable, toFoot), At(-gable, to), At(-gable, from), At(-gable, fromFoot)], Walls, dice);

            // The outer slopes continue in their own direction. That takes a low eave below its
            // corner, and BuildSnow hangs icicles where the edge lies below EaveHeight.
            var eave = Vector2.Normalize(to - from) * Overhang;
            if (i == 1) from -= eave;
            if (i == section.Length - 1) to += eave;
            // In the sawtooth line the even stretches are the steep ones that fall from a tip.
            var isSkylight = Shape == RoofShape.Sawtooth && i % 2 == 0;
            BuildSlope(b, dice, [At(-end, from), At(-end, to), At(end, to), At(end, from)], isSkylight
                ? new(0x8FC3D4, Pattern.Tiles) : Roofing);
            foreach (var side in Sides) b.Beam(At(side * end, from), At(side * end, to), 0.17f, Trim);
            // A barrel gets no beams at its bends, which would break up the curve.
            if (Shape != RoofShape.Barrel) b.Beam(At(-end, to), At(end, to), 0.18f, Roofing.Color.Shade(0.78f));
            if (i == 1) b.Beam(At(-end, from), At(end, from), 0.14f, Roofing.Color.Shade(0.7f));
        }
        Vector2 last = section[^1], lastFoot = last with { Y = 0 };
        // A shed roof ends at its highest point, so the wall below that edge is still open.
        if (Shape == RoofShape.Shed) b.Clad([At(gable, lastFoot), At(gable, last), At(-gable, last), At(-gable, lastFoot)], Walls, dice);
    }

    void BuildHipRoof(MeshBuilder b, Random dice)
    {
        // The ridge is shorter than the eaves by 0.85 of z at each end: x = 5 and z = 3 give 2.45.
        // On a nearly square building it would vanish or turn negative, so 0.01 keeps the peaks
        // apart.
        float x = RidgeLength / 2 + Overhang, z = Span / 2 + Overhang, ridge = MathF.Max(x - z * 0.85f, 0.01f);
        Vector3 Eave(int i) => new(Corners[i % 4].X * x, -0.08f, Corners[i % 4].Z * z);
        Vector3 Peak(int i) => new(Corners[i % 4].X * ridge, Rise, 0);
        for (var i = 0; i < 4; i++)
        {
            // Even sides run along the ridge and have two peaks. At odd sides both corners lead to
            // the same peak, so a triangle is enough.
            BuildSlope(b, dice, i % 2 == 0 ? [Eave(i), Peak(i), Peak(i + 1), Eave(i + 1)] : [Eave(i), Peak(i), Eave(i + 1)], Roofing);
            b.Beam(Eave(i), Peak(i), 0.16f, Roofing.Color.Shade(0.8f)).Beam(Eave(i), Eave(i + 1), 0.15f, Trim);
        }
        b.Beam(Peak(0), Peak(1), 0.2f, Roofing.Color.Shade(0.78f));
    }

    void BuildFlatRoof(MeshBuilder b, Random dice)
    {
        b.CladBox(Vector3.Zero, new(RidgeLength, 0.12f, Span), new(Trim), dice, Roofing);
        BuildSnowOnFlatRoof(b, dice);
        foreach (var side in Sides)
        {
            // This pair is 0.55 longer and fills the corners, and the other is 0.55 shorter to fit
            // between. The rim ends at 0.4, above the deck at 0.12.
            b.Stand(new(0, -0.05f, side * Span / 2), new(RidgeLength + 0.55f, 0.45f, 0.55f), Trim);
            b.Stand(new(side * RidgeLength / 2, -0.05f, 0), new(0.55f, 0.45f, Span - 0.55f), Trim);
        }
    }

    /// <summary>Only faces that look away from the sun cast a shadow, so a slope needs its underside.</summary>
    void BuildSlope(MeshBuilder b, Random dice, Vector3[] face, Surface surface)
    {
        // The underside repeats the corners in reverse order, so it faces down, and lies 0.05
        // lower to keep the two apart.
        b.Clad(face, surface, dice).Face([.. face.Reverse().Select(corner => corner - new Vector3(0, 0.05f, 0))], surface.Backing);
        BuildSnow(b, dice, face);
    }
}
