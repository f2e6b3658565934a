/*
 * Moves a thrown grenade along an arc, lets it lie until the fuse ends, and then calls
 * Fight.Explode in the hero's name, so that the kills count for him. Throw builds the object and
 * Created marks the target on a second object, which Update has to destroy along with the grenade.
 */
using System.Numerics;
using Game.Content;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

/// <summary>Flies to a place, lies there for a moment, and goes off. A ring shows how far it reaches.</summary>
sealed class Grenade(Fight fight, Vector3 to) : Component
{
    public const float Reach = 3.8f, Damage = 450;

    const float FlightSeconds = 0.6f, FuseSeconds = 0.55f;

    public static readonly Prop Prop = Props.Find("3000")!;

    readonly GroundDisc ring = new() { Radius = Reach, Hole = 0.94f, Color = Color.Rgb(0xFF4D5A).Fade(0.7f) },
        area = new() { Color = Color.Rgb(0xFF4D5A).Fade(0.16f) };
    Vector3 from;
    double began;

    public static void Throw(Fight fight, Vector3 from, Vector3 to)
    {
        // The position must be set before Created runs, which takes it as the start of the flight.
        var grenade = Prop.ToObject();
        (grenade.Position, grenade.LocalScale) = (from, new(1.7f));
        grenade.Add(new Trail { Color = Color.Rgb(0xFFE9AE).Fade(0.7f), Width = 0.24f, Duration = 0.3f });
        grenade.Add(new Grenade(fight, to));
        fight.Object.Children.Add(grenade);
    }

    protected override void Created()
    {
        (from, began) = (Object.Position, Clock.Seconds);
        var mark = new SceneObject("Reach") { Position = to };
        mark.Add(ring);
        mark.Add(area);
        fight.Object.Children.Add(mark);
    }

    protected override void Update()
    {
        var time = (float)(Clock.Seconds - began);
        var share = Math.Min(time / FlightSeconds, 1);
        // The parabola is zero at both ends and highest halfway, where it adds 9 * 0.25 = 2.25 to
        // the straight line.
        Object.Position = Vector3.Lerp(from, to, share) + new Vector3(0, 0.15f + 9 * share * (1 - share), 0);
        Object.Rotation = Directions.Euler(time * 700, 40);
        area.Radius = Reach * Math.Clamp(time / (FlightSeconds + FuseSeconds), 0, 1);
        if (time < FlightSeconds + FuseSeconds) return;
        fight.Explode(to, fight.Hero, Prop, Damage, Reach);
        ring.Object.Destroy();
        Object.Destroy();
    }
}
