/*
 * Drops pickups where fighters fall and lets the hero collect them. Leave decides whether anything
 * drops and hangs a new object with a Loot component under the fight. Created then builds the
 * model and its disc, and Update moves the model, times it out and offers it to the hero. One
 * number, the kind, ties together the enum, the random draw and the table of looks.
 */
using System.Numerics;
using Game.Content;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

/// <summary>
/// These values index the kinds table below, so both must keep the same order.
/// </summary>
enum LootKind { Bullets, Grenade, Medkit, Armour }

/// <summary>What a fallen one leaves behind. The hero takes it by walking over it.</summary>
sealed class Loot(Fight fight, LootKind kind) : Component
{
    const float Reach = 1.3f, LiesFor = 20, FadesFor = 1.5f;

    static readonly (Prop Thing, Color Color, string Name)[] kinds =
    [
        (Props.Find("6000")!, Color.Rgb(0xFFD24A), "BULLETS"), (Props.Find("3000")!, Color.Rgb(0x8EE857), "GRENADE"),
        (Props.Find("2000")!, Color.Rgb(0xFF6B74), "MEDKIT"), (Props.Find("5001")!, Color.Rgb(0x57A8FF), "ARMOUR"),
    ];

    /// <summary>
    /// A child of its own, so that its bobbing does not shift Object.Position, from which the reach
    /// is measured.
    /// </summary>
    readonly SceneObject thing = new("Thing") { LocalScale = new(1.7f) };
    double since;

    /// <summary>One in five has something, the large ones and rivals always.</summary>
    public static void Leave(Fight fight, Fighter fallen)
    {
        if (fallen.Team == Team.Friends || fallen.Team == Team.Dead && fallen.Most < 500 && Chance.Float() > 0.2f) return;
        var place = new SceneObject("Loot")
        {
            Position = Fight.OnGround(fallen.Object.Position + new Vector3(Chance.Float(-1, 1), 0, Chance.Float(-1, 1))),
        };
        place.Add(new Loot(fight, (LootKind)Chance.Int(0, kinds.Length)));
        fight.Object.Children.Add(place);
    }

    protected override void Created()
    {
        since = Clock.Seconds;
        var (prop, color, _) = kinds[(int)kind];
        thing.Add(new MeshView(prop.Mesh) { Layer = Fight.FigureLayer, Glow = 0.25f });
        Object.Children.Add(thing);
        Object.Add(new GroundDisc { Radius = 0.95f, IsSoft = true, Color = color.Fade(0.8f) });
        Update();
    }

    protected override void Update()
    {
        var age = (float)(Clock.Seconds - since);
        thing.LocalPosition = new(0, 0.35f + 0.12f * MathF.Sin(age * 3) + 1.6f * MathF.Max(0, 0.3f - age), 0);
        thing.LocalRotation = Directions.Yaw(age * 90);
        // Full size until age 18.5, then shrinking: at 19.25 the factor is 0.75 / 1.5 = 0.5. The
        // floor keeps the scale above zero.
        thing.LocalScale = new(1.7f * Math.Clamp((LiesFor - age) / FadesFor, 0.01f, 1));
        var hero = fight.Hero;
        // Take is asked last, once he is alive and near enough; if it returns false, the thing
        // stays where it lies.
        if (age > LiesFor) Object.Destroy();
        else if (hero.IsAlive && Vector3.DistanceSquared(hero.Object.Position, Object.Position) < Reach * Reach && hero.Take(kind))
        {
            fight.Effects.Say(hero.Chest + new Vector3(0, 1, 0), kinds[(int)kind].Name, kinds[(int)kind].Color, 0.55f);
            fight.Noises.Play(Sounds.Loot, Object.Position);
            Object.Destroy();
        }
    }
}
