/*
 * Keeps the roster of one battle and what all its fighters share: effects, noises, the zone and
 * the camera. Fighters enter through Add when they are created, then ask here for targets and for
 * places to go. When one falls it calls Tell, which raises Happened for the hero's score and the
 * display and then leaves loot. Explode goes through the same roster and hurts whoever is in
 * reach. Hero is null until a Hero has been added, and places around him, as well as blasts, need
 * him.
 */
using System.Numerics;
using Game.Content;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

/// <summary>One of them fell.</summary>
readonly record struct Fall(Fighter Who, Fighter? By, Prop? With);

/// <summary>Knows all who fight, and where there is room for the next.</summary>
sealed class Fight : Component
{
    /// <summary>The render layer of all who fight: the map's picture is taken without them.</summary>
    public const int FigureLayer = 6;

    public const int Shootable = 1 << BattleLayers.Walls | 1 << BattleLayers.Bodies;

    public List<Fighter> Fighters { get; } = [];
    public Hero Hero { get; private set; } = null!;
    public Effects Effects { get; } = new();
    public Noises Noises { get; } = new();
    public Zone Zone { get; } = new();
    public BattleCamera Camera { get; } = new();

    public event Action<Fall>? Happened;

    protected override void Created()
    {
        Object.Add(Effects);
        Object.Add(Noises);
        Object.Add(Zone);
    }

    public void Add(Fighter fighter)
    {
        Fighters.Add(fighter);
        if (fighter is Hero hero) Hero = hero;
    }

    public void Tell(Fighter who, Fighter? by, Prop? with)
    {
        Happened?.Invoke(new(who, by, with));
        Loot.Leave(this, who);
    }

    /// <summary>The nearest enemy within a distance whom nothing hides.</summary>
    public Fighter? Nearest(Fighter seeker, float within)
    {
        Fighter? best = null;
        var most = within * within;
        foreach (var other in Fighters)
        {
            if (other.Team == seeker.Team || !other.IsAlive || !other.IsRunning || other.IsHidden) continue;
            var distance = Vector3.DistanceSquared(other.Object.Position, seeker.Object.Position);
            // The cheap distance test comes first, so a line is cast for closer candidates alone.
            // A hit on the walls layer means that a wall hides this one.
            if (distance >= most || Physics.CastLine(seeker.Chest, other.Chest, 1 << BattleLayers.Walls)) continue;
            (best, most) = (other, distance);
        }
        return best;
    }

    /// <summary>A place to walk to around the hero, inside the zone.</summary>
    public Vector3 Somewhere(float from, float to)
    {
        var place = Hero.Object.Position + Directions.OnGround(Chance.Float(0, 360)) * Chance.Float(from, to);
        return OnGround(Zone.Inside(place, 3));
    }

    /// <summary>A place that is near, but not to be seen, for those who come back.</summary>
    public Vector3 OutOfSight()
    {
        var place = Vector3.Zero;
        // Twelve tries at most; if each of them is in view, the last place is returned all the
        // same.
        for (var i = 0; i < 12; i++)
        {
            place = OnGround(Hero.Object.Position + Directions.OnGround(Chance.Float(0, 360)) * Chance.Float(17, 27));
            if (GameEngine.Camera.Main is not { } camera) break;
            var seen = camera.ToScreen(place + new Vector3(0, 1, 0));
            const float rim = 60;
            if (seen.X < -rim || seen.Y < -rim || seen.X > Screen.Width + rim || seen.Y > Screen.Height + rim) break;
        }
        return place;
    }

    public static Vector3 OnGround(Vector3 place) => Navigation.Nearest(place with { Y = 0 }, 800, out var found) ? found : place;

    public void Explode(Vector3 at, Fighter by, Prop with, float damage, float reach)
    {
        Effects.Blast(at);
        Noises.Play(Sounds.Explosion, at, 1, 45);
        // The shake fades with his distance: 0.42 at the centre, 0.21 at 11, none from 22 on.
        Camera.Shake(0.42f * Math.Clamp(1 - Vector3.Distance(Hero.Object.Position, at) / 22, 0, 1));
        // Hurt can raise Happened while this list is being walked, so no handler may add a
        // fighter: the loop would throw.
        foreach (var victim in Fighters)
        {
            var way = victim.Object.Position - at;
            var distance = way.Length();
            // The thrower's team is spared, but not the thrower himself.
            if (distance > reach || victim.Team == by.Team && victim != by) continue;
            // Falls to half at the rim. With 450 and a reach of 3.8 that is 450 at the centre,
            // 337.5 at 1.9 and 225 at the edge; the thrower takes 30 percent of it.
            var hurt = damage * (1 - 0.5f * distance / reach) * (victim == by ? 0.3f : 1);
            if (victim.IsAlive && victim.Team != by.Team) Effects.Say(victim.Chest, $"{hurt:F0}", Color.Rgb(0xFFB43C), 0.75f);
            victim.Hurt(hurt, distance > 0.1f ? way / distance : Vector3.UnitY, by, with, 7000);
        }
    }
}
