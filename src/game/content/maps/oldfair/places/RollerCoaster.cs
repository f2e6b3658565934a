/*
 * Runs trains around a closed circuit and builds its track, with a stray car and a wreck beside
 * it. The circuit is the shared source: AddCar takes the motion of the cars from it, and
 * PutSection and BuildTrack take the rails, trestles and blocking shapes from its steps. LayOut
 * splits the step indices into sections but keeps them global, so trestles keep their spacing
 * across section borders. BuildCar serves the trains, the stray car and the wreck alike.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Greenery;
using static Game.Content.Maps.OldFair.Paints;
using static Game.Content.Maps.OldFair.Props;

namespace Game.Content.Maps.OldFair;

/// <summary>A red track on white trestles, with empty trains that never stop. Rich, with a wood of posts to run through.</summary>
static class RollerCoaster
{
    /// <summary>Under a lower track nobody can walk.</summary>
    const float Headroom = 2.3f;

    const int TrestleSteps = 4, Trains = 3, Cars = 4, CarSteps = 2, SectionSteps = 12;

    static readonly Circuit circuit = new(
        new(-19, 0.6f, 1), new(-10, 0.6f, 1), new(-3, 0.6f, 1), new(1.2f, 0.9f, 1.1f), new(3.4f, 3.3f, 1.5f), new(0.8f, 5.9f, 2.1f),
        new(-1.8f, 3.3f, 2.7f), new(0.4f, 0.9f, 3.1f), new(4.6f, 0.6f, 3.2f), new(11, 3.2f, 2.6f), new(18, 3.6f, -2), new(19, 3, -11),
        new(26, 2.8f, -15), new(32, 3.4f, -8), new(30, 5, 4), new(27, 6.5f, 17), new(19, 8.5f, 25), new(9, 4, 26), new(0, 9.5f, 26),
        new(-11, 6, 26), new(-19, 4.4f, 22), new(-16, 3.4f, 15), new(-8, 3, 13.5f), new(-13, 2.9f, 9),
        new(-23, 2.8f, 10), new(-26, 1.4f, 4));

    static readonly Piece car =
        new Piece((b, _, _) => b.Within(new(0, -0.1f, 0), 0, _ => BuildCar(b, Teal), roll: 10)).Box(1.3f, 0.9f, 1.7f);

    static readonly Piece wreck = new Piece(BuildWreck).Box(2.8f, 1.8f, 1.6f).Alive(Ambience.Smoke(new(0, 1.2f, 0), 0.6f));

    public static void LayOut(Site site)
    {
        site.Tint(Region.Blot(6, 12, 28, 18), Color.Rgb(0x8A7444));
        site.Pave(Region.Oval(0, -1, 19, 9), Setts);
        site.Pave(Region.Box(-11, -2, 15, 4.4f), Boardwalk);
        // The group stands at (0, 0) because the ride yields positions in the site's own
        // coordinates, as the track does.
        site.Put(Enumerable.Range(0, Trains * Cars).Aggregate(Piece.Group(), AddCar), 0, 0);
        foreach (var steps in Enumerable.Range(0, circuit.Steps.Length).Chunk(SectionSteps)) PutSection(site, steps);
        site.Put(Sign("LOOPER", Teal, 0.7f), -7.5f, 3.6f);
        site.Put(Booth, -10, -5.4f, -10);
        site.Fence(Barriers.Railing, (-7.5f, -4.3f), (-3.5f, -4.3f), (-3.5f, -2.3f));
        site.Put(wreck, 6.4f, -2.6f, 10);
        site.Put(car, 3.4f, -4.6f, 55);
        site.Put(Balloons, -8, -3.2f);
        site.Put(Trunks, 11.5f, -5, 15);
        site.Put(Generator, 7, 9, -10);
        site.Put(Poster, -17, -6, -15);
        site.Put(Daub("NO BRAKES", 0.7f), 0, -1.6f, -4);
        site.Put(Bin, -2.6f, -5);
        site.Put(Pavilion, 16, 14);
        site.Put(FallenClown, 25.5f, -7, 10);
        site.Dot(Bramble, (-3, 8), (12, 8), (23, 6), (-6, 20), (11, 20));
    }

    static Piece AddCar(Piece trains, int index)
    {
        // The remainder picks the place within a train and the quotient picks the train. Index 5
        // is the second car of the second train: it rides from step 2, 8 seconds ahead of the
        // first train, because the delay is added to the clock.
        var (ride, delay) = (circuit.Ride(index % Cars * CarSteps), index / Cars * 8);
        return trains.Moving(b => BuildCar(b, CandyAt(index + 1)), seconds => ride(seconds + delay));
    }

    /// <summary>The track is placed in sections, so that only those in view are drawn.</summary>
    static void PutSection(Site site, int[] steps)
    {
        // The first step, dropped to the ground, becomes the section's origin. BuildTrack works in
        // circuit coordinates, so the model is shifted back by this origin and the piece is put
        // there; both must use the same point. Chunk yields no empty arrays, so there is a first
        // step.
        var origin = circuit.Steps[steps[0]].Position with { Y = 0 };
        var section = new Piece((b, colors, dice) => b.Within(-origin, 0, _ => BuildTrack(b, colors, dice, steps)));
        foreach (var step in steps)
        {
            var at = circuit.Steps[step].Position - origin;
            // Low track is blocked at each step, which closes the way beneath it. Higher track is
            // blocked only where a trestle stands, so one can pass between the posts.
            if (at.Y < Headroom) section = section.Round(1.5f, 0.7f, at.X, at.Z);
            else if (HasTrestle(step)) section = section.Round(0.5f, at.Y, at.X, at.Z);
        }
        site.Put(section, origin.X, origin.Z);
    }

    /// <summary>The loop carries itself.</summary>
    static bool HasTrestle(int step) =>
        step % TrestleSteps == 0 && Vector3.Transform(Vector3.UnitY, circuit.Steps[step].Rotation).Y > 0.55f;

    static void BuildTrack(MeshBuilder b, Palette colors, Random dice, int[] steps)
    {
        // Offsets are turned with the step, so rails and ties follow banks and the loop. StepAt is
        // used here since i + 1 runs past the last index at the end of the circuit.
        Vector3 At(int step, float x, float y) =>
            circuit.StepAt(step).Position + Vector3.Transform(new(x, y, 0), circuit.StepAt(step).Rotation);
        foreach (var i in steps)
        {
            var paint = dice.Next(9) == 0 ? Rust : dice.Vary(Cherry);
            foreach (var side in Sides) b.Strut(At(i, side * 0.6f, 0), At(i + 1, side * 0.6f, 0), 0.19f, paint);
            b.Strut(At(i, -0.75f, -0.1f), At(i, 0.75f, -0.1f), 0.17f, Lemon).Strut(At(i, 0, -0.28f), At(i + 1, 0, -0.28f), 0.26f, Cream);
            // Trestles come on every fourth step, and only where the track's up direction has a Y
            // above 0.55, a tilt of less than about 57 degrees. That leaves out the steep and
            // upside-down parts of the loop.
            if (!HasTrestle(i)) continue;
            var top = At(i, 0, -0.3f);
            b.Strut(top with { Y = 0 }, top, 0.3f, Cream).Stand(top with { Y = 0 }, new(0.8f, 0.25f, 0.8f), colors.Stone, 0.8f);
            // This tests the top of the post, 0.3 below the rails. Level track at 2.5 thus has a
            // post but no braces.
            if (top.Y < Headroom) continue;
            // Braces leave the post 2.4 below its top but no lower than 1.9: a top at 6 gives 3.6,
            // a top at 3 gives 1.9.
            foreach (var side in Sides) b.Strut(top with { Y = MathF.Max(top.Y - 2.4f, 1.9f) }, At(i + side * 2, 0, -0.3f), 0.13f, Cream);
        }
    }

    /// <summary>The train that did not make the loop.</summary>
    static void BuildWreck(MeshBuilder b, Palette colors, Random dice)
    {
        b.Blob(default, new(1.9f, 0.4f, 1.3f), Mud.Color, 1, 0.2f).Within(new(0.6f, 0.9f, 0), 90, _ => BuildCar(b, Cherry), pitch: 55);
        b.Within(new(-0.9f, 1.2f, 0), 100, _ => BuildCar(b, Lemon), pitch: -25).Within(new(-0.9f, 0, 0), 70, _ => BuildCar(b, Sky));
    }

    static void BuildCar(MeshBuilder b, Color paint)
    {
        // The car faces +z: the star is on that end and the backrest on the other.
        b.Pillow(new(0, 0.45f, 0), new(1.25f, 0.65f, 1.65f), paint).Box(new(0, 0.76f, -0.1f), new(0.9f, 0.08f, 0.85f), Night);
        b.Wheel(new(0, 0.2f, 0.45f), 0.22f, 1.35f, Iron, Gold).Star(new(0, 0.5f, 0.84f), 0.25f, Gold);
        b.Box(new(0, 0.85f, -0.6f), new(1, 0.4f, 0.2f), Cream).Beam(new(-0.45f, 0.92f, 0.25f), new(0.45f, 0.92f, 0.25f), 0.07f, Gold);
    }
}
