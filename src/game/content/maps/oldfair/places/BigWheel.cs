/*
 * Lays out the waterfront and builds the ride from a fixed frame, a turning wheel and gondolas
 * that move on their own. The wheel turns as one mesh, while Hang works out for each gondola where
 * its bar is at a given time and keeps it upright. Wheel and gondolas therefore stay together only
 * as long as they share hub, Radius, Speed and the count.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Paints;
using static Game.Content.Maps.OldFair.Props;

namespace Game.Content.Maps.OldFair;

/// <summary>The wheel at the head of the main avenue. Only water lies behind it, so that it hides nobody.</summary>
static class BigWheel
{
    public static readonly Piece FallenGondola = new Piece((b, _, dice) =>
        b.Within(new(0.9f, 1.9f, 0.7f), 0, _ => BuildGondola(b, dice.Any(Candy)), 22, -28, 1.15f))
    { Variants = 5 }.Round(2, 1.9f);

    /// <summary>
    /// The rims run at Gauge to either side, which leaves room for a gondola, 0.99 in radius, to
    /// swing between them.
    /// </summary>
    const float Radius = 7.5f, Speed = 6, Gauge = 1.25f;
    const int Gondolas = 14;

    /// <summary>
    /// The lowest gondola ends at 10.1 - 7.5 - 2 = 0.6, just above the deck at 0.45. This field
    /// must stay above ride, because static fields are set in textual order and ride reads it at
    /// once.
    /// </summary>
    static readonly Vector3 hub = new(0, Radius + 2.6f, 0);

    /// <summary>
    /// Adds the gondolas one by one to the frame and wheel. Number 5 is skipped and leaves its bar
    /// empty; FallenGondola lies on the ground instead. Each lambda keeps its own i, and with it
    /// its colour and place.
    /// </summary>
    static readonly Piece ride = Enumerable.Range(0, Gondolas).Aggregate(
        new Piece(BuildFrame) { Crown = 7 }.Box(15, 0.5f, 5).Moving(BuildWheel, Motions.Wheeling(hub, Speed)),
        (piece, i) => i == 5 ? piece : piece.Moving(b => BuildGondola(b, CandyAt(i)), seconds => Hang(i, seconds))) with
    {
        Still = BuildEmblem,
    };

    public static void LayOut(Site site)
    {
        site.Pave(Region.Oval(0, -3, 18, 11), Setts);
        site.Pave(Region.Box(0, 1, 26, 8), Boardwalk);
        site.Water(Region.Curve((-13, 5.6f), (0, 5), (13, 5.6f), (22, 12), (18, 24), (-18, 24), (-23, 12)));
        site.Put(ride, 0, 1.4f);
        site.Put(Booth, -9.6f, -2.6f, -15);
        site.Put(FallenGondola, 7, -6, 20);
        site.Put(Generator, 11, 2, 10);
        site.Put(Sign("BIG WHEEL", Cherry, 0.42f), 8.6f, -1.6f, 10);
        site.Put(Teddy, -5.6f, -7.4f, -15);
        site.Put(Balloons, -7.4f, -3);
        site.Fence(Barriers.Rope, (-6, -4), (2, -4));
        site.Fence(Barriers.Rope, (-2, -6.4f), (4, -6.4f), (4, -2.4f));
        site.Put(PopcornCart, -12, -9, -10);
        site.Put(Poster, 13.5f, -7, 20);
        site.Put(Bin, -8, -6.4f);
        site.Dot(GlobeLamp, (-12.4f, 3.6f), (12.6f, -2), (-5, -12), (5, -12));
        site.Strew(Region.Oval(0, 14, 27, 13), 1.6f, [Pieces.Reeds], 0.3f);
    }

    static (Vector3 Position, Quaternion Rotation) Hang(int gondola, float seconds)
    {
        var turn = Directions.Euler(0, 0, Motions.Creak(seconds, Speed) + gondola * 360f / Gondolas);
        // The wheel's turn goes into the position only, so the gondola doesn't tip over with the
        // wheel. Adding its number to the time keeps neighbours from swinging in step.
        return (hub + Vector3.Transform(new(0, Radius, 0), turn), Directions.Euler(0, 0, Motions.Wave(seconds + gondola, 3.1f) * 6));
    }

    /// <summary>The wheel leans back on the map's picture, where it would otherwise be squashed to an oval.</summary>
    static void BuildEmblem(MeshBuilder b, Palette colors, Random dice) => b.Within(hub + new Vector3(0, 6, -1), 0, _ =>
    {
        BuildWheel(b.Star(new(0, 0, -2), 1.8f, Gold));
        // Hang answers in the ride's coordinates, so the hub is taken off again: the surrounding
        // Within has already moved there.
        for (var i = 0; i < Gondolas; i++)
            b.Within(Hang(i, 0).Position - hub + new Vector3(0, 1, -2.4f), 0, _ => BuildGondola(b, CandyAt(i)), scale: 1.2f);
    }, pitch: 36);

    static void BuildFrame(MeshBuilder b, Palette colors, Random dice)
    {
        b.CladBox(default, new(15, 0.45f, 5), new(Teal, Pattern.Boards), dice, Boardwalk);
        b.Rod(hub - new Vector3(0, 0, 1.9f), hub + new Vector3(0, 0, 1.9f), 0.45f, Iron).Star(hub - new Vector3(0, 0, 2), 1.4f, Gold);
        foreach (var (x, z) in Corners)
        {
            var foot = new Vector3(x * 6.6f, 0.4f, z * 2.1f);
            // The legs meet the axle at 1.7, outside the rims at 1.25, so the wheel turns freely
            // between them.
            b.Beam(foot, hub + new Vector3(0, 0, z * 1.7f), 0.36f, Teal).Stand(foot, new(0.9f, 0.4f, 0.7f), Rust, 0.7f);
        }
        b.Bulbs(new(-7.4f, 0.5f, -2.5f), new(7.4f, 0.5f, -2.5f), 22);
    }

    static void BuildWheel(MeshBuilder b)
    {
        // Draws one fourteenth of the wheel around the origin and repeats it in steps of 25.7
        // degrees. Each rim piece ends where the next begins, which closes the circle.
        for (var i = 0; i < Gondolas; i++)
            b.Within(default, 0, _ =>
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau / Gondolas);
                foreach (var side in Sides)
                {
                    Vector3 axle = new(0, 0, side * Gauge), here = new(0, Radius, 0), next = new Vector3(sin, cos, 0) * Radius;
                    b.Beam(axle, axle + here, 0.13f, Cream).Beam(axle + here, axle + next, 0.24f, Cherry);
                    b.Beam(axle + here * 0.62f, axle + next * 0.62f, 0.16f, Lemon);
                    // Only the front, towards -z, has bulbs. The factor 1.12 moves them to 1.4,
                    // clear of the spokes.
                    if (side < 0) b.Bulbs(axle * 1.12f + here * 0.3f, axle * 1.12f + here, 6);
                }
                b.Beam(new(0, Radius, -Gauge), new(0, Radius, Gauge), 0.12f, Iron);
            }, roll: i * 360f / Gondolas);
    }

    /// <summary>It hangs from the origin.</summary>
    static void BuildGondola(MeshBuilder b, Color paint)
    {
        // The pole reaches from -1.4 up to 0, the point that Hang places on the bar, so everything
        // else has to stay below.
        b.Canopy(new(0, -0.55f, 0), 0.95f, 0.5f, 8, paint, Cream).Cone(new(0, -2, 0), 0.65f, 0.95f, 0.7f, 8, paint, paint.Shade(0.5f));
        b.Striped(new(0, -1.35f, 0), 0.97f, 0.99f, 0.14f, 8, Cream, Cream).Cone(new(0, -1.4f, 0), 0.3f, 0.08f, 1.4f, 5, Gold);
    }
}
