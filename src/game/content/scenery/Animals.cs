/*
 * Models a duck and a hen out of simple solids and moves animals and water rings about. The model
 * methods add to the builder they are called on and return it, taking colours from the dice, so
 * the order of draws decides the look. Rounds and Ripples recompute their whole state from
 * Clock.Time at each update; their phase sets several of them apart.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>Small company: they harm nobody and are in nobody's way.</summary>
public static class Animals
{
    public static MeshBuilder Duck(this MeshBuilder b, Random dice)
    {
        var feathers = dice.Next(2) == 0 ? Color.Rgb(0xF4F1E8) : Color.Rgb(0x9C7B58);
        b.Blob(new(0, 0.1f, 0), new(0.2f, 0.16f, 0.32f), feathers, 1, 0.05f, 4, 7);
        b.Box(new(0, 0.2f, -0.3f), new(0.14f, 0.1f, 0.16f), feathers.Shade(0.9f), 0.5f);
        // A light duck keeps its colour on the head: red 0xF4 is over 0xC0. The brown one, with
        // 0x9C, gets a green head.
        b.Blob(new(0, 0.36f, 0.24f), new(0.13f, 0.13f, 0.14f), feathers.R > 0xC0 ? feathers : Color.Rgb(0x2F7A5B), 2, 0.04f, 4, 6);
        return b.Box(new(0, 0.34f, 0.4f), new(0.11f, 0.05f, 0.14f), Color.Rgb(0xF09A1C));
    }

    public static MeshBuilder Hen(this MeshBuilder b, Random dice)
    {
        var feathers = dice.Vary(dice.Next(3) == 0 ? Color.Rgb(0xF4EFE4) : Color.Rgb(0xB86A35), 0.08f);
        foreach (var side in new[] { -1, 1 }) b.Box(new(side * 0.07f, 0.08f, 0), new(0.035f, 0.16f, 0.035f), Color.Rgb(0xE8A33A));
        b.Blob(new(0, 0.3f, 0), new(0.17f, 0.17f, 0.25f), feathers, 1, 0.06f, 4, 7);
        b.Within(new(0, 0.42f, -0.2f), 0, _ => b.Box(Vector3.Zero, new(0.08f, 0.26f, 0.14f), feathers.Shade(0.8f)), -30);
        b.Box(new(0, 0.52f, 0.17f), new(0.13f, 0.2f, 0.13f), feathers, 0.8f);
        b.Box(new(0, 0.65f, 0.16f), new(0.04f, 0.09f, 0.12f), Color.Rgb(0xD8342F));
        return b.Box(new(0, 0.54f, 0.27f), new(0.05f, 0.04f, 0.08f), Color.Rgb(0xE8A33A));
    }

    /// <summary>Goes its rounds about a place: on the water without a stop, on land with pauses to peck.</summary>
    public sealed class Rounds(Vector3 middle, Vector2 radii, float speed, float phase, bool pecks) : Component
    {
        protected override void Update()
        {
            var time = Clock.Time * speed + phase;
            // The first 40 percent of each unit covers the whole unit and the rest stands still:
            // 3.2 becomes 3.5, and 3.4 to 4 all become 4, so there is no jump.
            if (pecks) time = MathF.Floor(time) + Math.Clamp((time - MathF.Floor(time)) * 2.5f, 0, 1); // it walks, then stands
            var (x, z) = MathF.SinCos(time);
            var place = middle + new Vector3(x * radii.X, 0, z * radii.Y);
            // Compares with the position left by the previous update, so it must come before
            // LocalPosition is set.
            var stands = pecks && Vector3.DistanceSquared(place, Object.LocalPosition) < 1e-8f;
            var nod = stands ? 28 * MathF.Max(0, MathF.Sin(Clock.Time * 9 + phase)) : 0;
            Object.LocalPosition = place;
            // The vector is the derivative of place by time, the direction of travel when speed is
            // positive.
            Object.LocalRotation = Directions.Euler(nod, Directions.YawOf(new Vector3(z * radii.X, 0, -x * radii.Y)));
        }
    }

    /// <summary>Rings that widen on the water, one after another.</summary>
    public sealed class Ripples(GroundDisc ring, Vector3 middle, Vector2 room, float phase) : Component
    {
        const float Seconds = 3.4f;

        protected override void Update()
        {
            var time = Clock.Time / Seconds + phase;
            var (round, part) = (MathF.Floor(time), time - MathF.Floor(time));
            // Depends on round alone, so a ring stays put while it widens and moves only when the
            // next begins, as its colour has faded to 0.
            Object.LocalPosition = middle
                + new Vector3(MathF.Sin(round * 2.4f + phase * 9) * room.X, 0, MathF.Cos(round * 4.1f + phase * 7) * room.Y);
            ring.Radius = 0.15f + part * 1.1f;
            ring.Hole = 0.86f + part * 0.08f;
            ring.Color = Color.White.Fade(0.42f * (1 - part));
        }
    }
}
