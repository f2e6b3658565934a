/*
 * Builds a summer village with a hero on a CharacterController, strolling people and zombies, and
 * points a camera at it. Open seeds Chance, opens the village, adds the figures and then calls
 * Look, the step that VistaPage replaces. Near turns chance into places on the ground, both for
 * where figures start and for the goals that each Stroller hands to its PathAgent.
 */
using System.Numerics;
using Game.Content;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>A figure that keys and mouse steer, and others that go their own ways.</summary>
public class LandscapePage : GalleryPage
{
    const int Zombies = 13, People = 6;

    static readonly Vector3 cameraFrom = new(0, 20, -16.8f);

    public override string About => "a summer village through the battle's camera; W A S D walk";

    public override bool IsScreen => false;

    public override double SecondsBeforeScreenshot => 2.5;

    public override void Open(Scene scene)
    {
        Chance.Seed(5);
        SummerVillage.Open(scene);
        scene.Add(new SceneObject("Sun")).Add(new Light());

        var hero = Person(scene, 12, new(0.4f, 0, -0.6f));
        hero.Yaw = 20;
        hero.Add(new CharacterController(0.4f, 1.8f));
        hero.Add(new Steered());
        for (var i = 0; i < People; i++) Person(scene, i + 20, Near(9 + i * 2)).Add(new Stroller("IsRun", 4.5f));
        for (var i = 0; i < Zombies; i++)
        {
            // The remainder cycles through the type values 1, 2 and 3, so i = 4 gives 2.
            var zombie = Game.Content.Zombies.Create((Game.Battle.Core.ZombieType)(i % 3 + 1), i);
            (zombie.Position, zombie.PhysicsLayer) = (Near(4 + i), BattleLayers.Bodies);
            // Added before the Stroller, whose Created then takes this agent instead of making its
            // own.
            zombie.Add(new PathAgent { Speed = 1.6f, StoppingDistance = 0.2f });
            zombie.Add(new Stroller("", 1.6f));
            scene.Add(zombie);
        }
        var camera = scene.Add(new SceneObject("Camera"));
        camera.Add(new Camera());
        Look(camera.Get<Camera>()!, hero);
    }

    protected virtual void Look(Camera camera, SceneObject hero)
    {
        camera.FieldOfView = 27 + 9; // an automatic rifle's range of 18 adds half of it
        camera.FavorsSpeed = true;
        // The pitch fits cameraFrom: atan(20 / 16.8) is about 50 degrees, so the hero's position
        // stays in the middle of the picture. Change both together.
        camera.Object.Rotation = Directions.Euler(50, 0);
        camera.Object.Add(new Follower(hero, cameraFrom));
    }

    static Figure Person(Scene scene, int outfit, Vector3 place)
    {
        var figure = Players.Create(Outfits.Random(outfit));
        (figure.Position, figure.PhysicsLayer, figure.Outline) = (place, BattleLayers.Bodies, Figure.BattleOutline);
        scene.Add(figure);
        return figure;
    }

    static Vector3 Near(float distance)
    {
        var way = Directions.OnGround(Chance.Float(-60, 60)) * distance;
        // Snaps to the navigation mesh within 50 units; if nothing is found there, the raw point
        // is used, which may lie off the mesh.
        return Navigation.Nearest(way, 50, out var place) ? place : way;
    }

    sealed class Follower(SceneObject target, Vector3 offset) : Component
    {
        /// <summary>
        /// Places the camera at once instead of leaving it at its default position until the first
        /// LateUpdate.
        /// </summary>
        protected override void Created() => LateUpdate();
        protected override void LateUpdate() => Object.Position = target.Position + offset;
    }

    /// <summary>
    /// With a parameter name, that animator flag follows the movement in every frame; without one,
    /// "walk" is fired once each time movement begins. The speed counts only if the figure has no
    /// agent yet.
    /// </summary>
    sealed class Stroller(string running, float speed) : Component
    {
        PathAgent agent = null!;

        protected override void Created() =>
            agent = Object.Get<PathAgent>() ?? Object.Add(new PathAgent { Speed = speed, Acceleration = 20, StoppingDistance = 0.3f });

        protected override void Update()
        {
            if (agent is { IsPathPending: false, HasPath: false }) agent.Destination = Near(Chance.Float(2, 24));
            var animator = ((Figure)Object).Animator;
            if (running != "") animator.Set(running, agent.Velocity != Vector3.Zero);
            else if (agent.Velocity != Vector3.Zero && !isWalking) animator.Fire("walk");
            // Stored after the test above, which needs the previous frame's value to notice the
            // start of a walk.
            isWalking = agent.Velocity != Vector3.Zero;
        }

        bool isWalking;
    }
}

public sealed class VistaPage : LandscapePage
{
    public override string About => "the same village from lower down";

    /// <summary>
    /// Leaves out the base call, so no Follower is added and the camera stays put while the hero
    /// walks.
    /// </summary>
    protected override void Look(Camera camera, SceneObject hero)
    {
        camera.FieldOfView = 50;
        (camera.Object.Position, camera.Object.Rotation) = (new(3, 6, -15), Directions.Euler(13, -4));
    }
}
