/*
 * Moves a circle through endless stages and tells others whether a place is inside, how to get
 * inside and what being outside costs. Each stage waits 40 s, then blends from the old circle to
 * Next over 18 s; at its end Update makes Next the start and picks another. Update also redraws
 * the edge when the circle has changed.
 */
using System.Numerics;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

/// <summary>The circle in which one can live. It waits, closes in on a smaller one, and after the smallest opens again.</summary>
sealed class Zone : Component
{
    const float Waits = 40, Closes = 18, Hurts = 45;
    const int Corners = 120;

    /// <summary>
    /// Taken in turn after the opening 24 and 15: 30, 20, 12, 28, then 30 again.
    /// </summary>
    static readonly float[] radii = [30, 20, 12, 28];
    static readonly Color glow = Color.Rgb(0xFF4D5A);

    readonly WorldLine edge = new() { Width = 0.26f, Halo = 1.9f }, upper = new() { Width = 0.06f, Halo = 0.8f };
    readonly GroundDisc outside = new() { Color = glow.Fade(0.16f), Radius = 120, Height = 0.05f, SortingOrder = -9 };
    readonly Vector3[] circle = new Vector3[Corners + 1];
    int stage;
    double stageAt;
    (Vector3 Middle, float Radius) from = (new(1, 0, 4), 24), shown;

    public Vector3 Middle { get; private set; }
    public float Radius { get; private set; }
    public (Vector3 Middle, float Radius) Next { get; private set; } = (new(-2, 0, 6), 15);
    public bool IsClosing => Clock.Seconds - stageAt > Waits;

    /// <summary>Until the next thing happens.</summary>
    public int SecondsLeft => (int)Math.Ceiling(stageAt + Waits + (IsClosing ? Closes : 0) - Clock.Seconds);

    protected override void Created()
    {
        foreach (var part in new PaintedComponent[] { edge, upper, outside })
        {
            var o = new SceneObject("Zone");
            o.Add(part);
            Object.Children.Add(o);
        }
        // Must be set before Update, which measures the stage from it and fills Middle and Radius.
        stageAt = Clock.Seconds;
        Update();
    }

    /// <summary>
    /// Middle stays at height 0, so the place is flattened before measuring.
    /// </summary>
    public bool Contains(Vector3 place) => Vector3.DistanceSquared(place with { Y = 0 }, Middle) < Radius * Radius;

    /// <summary>The same place, or the nearest so far inside the edge.</summary>
    public Vector3 Inside(Vector3 place, float room)
    {
        var way = place - Middle;
        // Never below 1, even when room exceeds the radius.
        var most = MathF.Max(Radius - room, 1);
        return way.Length() > most ? Middle + Vector3.Normalize(way) * most : place;
    }

    /// <summary>What a body loses in this frame.</summary>
    public float Damage(Vector3 place) => Contains(place) ? 0 : Hurts * Clock.Delta;

    protected override void Update()
    {
        // Stays 0 while waiting; 49 s into the first stage it is 0.5, which gives a radius of
        // 19.5.
        var share = Math.Clamp((float)(Clock.Seconds - stageAt - Waits) / Closes, 0, 1);
        (Middle, Radius) = (Vector3.Lerp(from.Middle, Next.Middle, share), from.Radius + (Next.Radius - from.Radius) * share);
        if (share >= 1)
        {
            (from, stageAt) = (Next, Clock.Seconds);
            var radius = radii[stage++ % radii.Length];
            // Keeps the smaller circle within the larger: from 30 to 20 the middle moves at most
            // 7, and 7 + 20 is under 30.
            var room = MathF.Abs(from.Radius - radius) * 0.7f;
            var way = Directions.OnGround(Chance.Float(0, 360)) * Chance.Float(0, room);
            Next = (Vector3.Clamp(Middle + way, new(-14, 0, -14), new(14, 0, 20)), radius);
        }
        var pulse = 0.85f + 0.15f * MathF.Sin(Clock.Time * 3.2f);
        edge.SetColor(glow.Fade(pulse));
        upper.SetColor(glow.Fade(pulse * 0.5f));
        // The glow pulses each frame, but the points are rebuilt only after a change, so not while
        // waiting.
        if (shown == (Middle, Radius)) return;
        shown = (Middle, Radius);
        Draw(edge, 0.25f);
        Draw(upper, 1.1f);
        outside.Object.Position = Middle;
        outside.Hole = Radius / outside.Radius;
    }

    void Draw(WorldLine line, float height)
    {
        // One point more than there are corners: the last wraps to angle 0 and closes the ring.
        for (var i = 0; i <= Corners; i++)
            circle[i] = Middle + Directions.OnGround(i % Corners * 360f / Corners) * Radius + new Vector3(0, height, 0);
        line.SetPoints(circle);
    }
}
