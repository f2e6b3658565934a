/*
 * Sets up the whole skirmish when the page opens. Open seeds chance, opens the village, then
 * creates the Fight that every fighter is given, and after it the hero, the soldiers and the
 * zombies. Camera, veil, hud and result plate come last, as they need the fight or the hero.
 * Person and Add are the shared steps for dressing a figure and joining it to its fighter.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Content;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

/// <summary>The village fights for its life: everything that engine and content can do, at once.</summary>
public sealed class SkirmishPage : GalleryPage
{
    public const int HeroOutfit = 12;

    const int Zombies = 13;

    /// <summary>
    /// ResultPlate repeats the names and outfit numbers of Mira and Otto; change them in both
    /// places.
    /// </summary>
    static readonly (string Name, Team Team, Gun Gun, int Outfit, Vector3 Place)[] people =
    [
        ("Mira", Team.Friends, Gun.Smg, 21, new(-3.4f, 0, -1.6f)), ("Otto", Team.Friends, Gun.Pistol, 22, new(4.6f, 0, 1.2f)),
        ("Pike", Team.Rivals, Gun.Rifle, 26, new(12, 0, 22)), ("Juno", Team.Rivals, Gun.Shotgun, 23, new(-19, 0, 20)),
        ("Sable", Team.Rivals, Gun.Smg, 27, new(22, 0, 9)), ("Wren", Team.Rivals, Gun.Sniper, 25, new(-24, 0, -8)),
    ];

    public override string About => "a fight in the summer village: W A S D and the mouse, SPACE rolls, 1 2 3 guns, G F H Q R, TAB";

    public override bool IsScreen => false;

    public override double SecondsBeforeScreenshot => 1.45;

    public override void Open(Scene scene)
    {
        // Comes before anything is drawn by chance, so that the places and turns below come out
        // the same at each opening.
        Chance.Seed(5);
        var land = SummerVillage.Open(scene);
        Physics.SetCollision(BattleLayers.Bodies, BattleLayers.Ragdolls, false); // who lies there stops nobody
        scene.Add(new SceneObject("Sun")).Add(new Light());

        var fight = scene.Add(new SceneObject("Fight")).Add(new Fight());
        var hero = Add(scene, Person(HeroOutfit, new(0.4f, 0, -0.6f)), new Hero(fight));
        // The ears are on the hero, so Noises measures its reach from him and not from the camera.
        hero.Object.Add(new AudioListener());
        foreach (var (name, team, gun, outfit, place) in people)
            Add(scene, Person(outfit, Fight.OnGround(place)), new Soldier(fight, name, team, gun));
        for (var i = 0; i < Zombies; i++)
        {
            // Of 13, numbers 5 and 11 are tanks, the seven even ones men, and 1, 3, 7 and 9 women.
            var type = i % 6 == 5 ? ZombieType.Tank : i % 2 == 0 ? ZombieType.Man : ZombieType.Woman;
            var zombie = Game.Content.Zombies.Create(type, i);
            // Each stands 1.3 further out than the last, from 6 to 21.6, within 75 degrees to
            // either side of straight ahead.
            zombie.Position = Fight.OnGround(Directions.OnGround(Chance.Float(-75, 75)) * (6 + i * 1.3f));
            zombie.Yaw = Chance.Float(120, 240);
            Add(scene, zombie, new Undead(fight, type));
        }

        fight.Camera.Hero = hero;
        scene.Add(new SceneObject("Camera")).Add(fight.Camera);
        fight.Object.Add(new Veil(land, hero));
        var canvas = scene.Add(new Canvas("Hud"));
        canvas.Add(new Hud(fight, hero, canvas));
        fight.Object.Add(new ResultPlate(fight));
    }

    static Figure Person(int outfit, Vector3 place)
    {
        var figure = Players.Create(Outfits.Random(outfit));
        figure.Position = place;
        return figure;
    }

    static T Add<T>(Scene scene, Figure figure, T fighter) where T : Fighter
    {
        (figure.PhysicsLayer, figure.Layer) = (BattleLayers.Bodies, Fight.FigureLayer);
        // The layers are set before the figure enters the scene; the map camera leaves out
        // FigureLayer, so no fighter is caught in its still picture.
        scene.Add(figure);
        return figure.Add(fighter);
    }
}
