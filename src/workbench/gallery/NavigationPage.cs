/*
 * Fills a walled course with a crowd to exercise path finding and ragdolls. Build makes colliders
 * and visible mesh side by side, Surround adds the scenery, and the navigation mesh is baked from
 * the walls' layer before anyone is placed, since Anywhere searches that mesh. From then on each
 * figure's Restless component sends its PathAgent to a new place whenever it has no path, and
 * interrupts this with falls.
 */
using System.Numerics;
using Game.Content;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>A crowd that always wants to be elsewhere. Now and then one of them falls over.</summary>
public sealed class NavigationPage : GalleryPage
{
    const int People = 26;
    const float Width = 44, Depth = 30;

    public override string About => "a crowd that finds its ways around walls and through doors, and falls over";

    public override bool IsScreen => false;

    /// <summary>
    /// Counted from the crowd's start, the first faller (2 s) has stood up at 7 s, and the next
    /// five, who fell between 2.9 and 6.5 s, still lie.
    /// </summary>
    public override double SecondsBeforeScreenshot => 7.3;

    public override void Open(Scene scene)
    {
        scene.Add(new SceneObject("light")).Add(new Light());
        var camera = scene.Add(new SceneObject("camera") { Position = new(0, 25, -22), Rotation = Directions.Euler(50, 0) });
        camera.Add(new Camera { FieldOfView = 42 });

        // The same layer as in the bake mask below; on another one the floor and walls would be
        // missing from the mesh.
        var land = new SceneObject("land") { PhysicsLayer = BattleLayers.Walls };
        var look = new MeshBuilder();
        Build(land, look);
        land.Add(new MeshView(look.Build()) { IsStatic = true });
        scene.Add(land);
        Surround(land);
        Navigation.BakeNow(1 << BattleLayers.Walls);
        // Lets those who walk pass through those who have fallen.
        Physics.SetCollision(BattleLayers.Bodies, BattleLayers.Ragdolls, false);

        for (var i = 0; i < People; i++)
        {
            var figure = Players.Create(Outfits.Random(i));
            figure.Position = Anywhere();
            figure.PhysicsLayer = BattleLayers.Bodies;
            // Speeds repeat as 4, 5, 6. The agent must be added before Restless, which fetches it
            // in Created.
            figure.Add(new PathAgent { Speed = 4 + i % 3, Acceleration = 30, StoppingDistance = 0.2f });
            figure.Add(new Restless(firstFall: 2 + i * 0.9f));
            scene.Add(figure);
        }
    }

    /// <summary>Grass under their feet, and woods where they cannot go.</summary>
    static void Surround(SceneObject land)
    {
        var woods = new Landscape(Palette.Summer, 7);
        // The floor ends at z = 15 and the trees begin at 17, so none stands on walkable ground.
        woods.Scatter(150, new(-50, Depth / 2 + 2), new(50, 60), 1.8f,
            p => woods.Tree(p, woods.Random.Next(2) == 0 ? Plants.Oak : Plants.Pine));
        woods.Scatter(160, new(-Width / 2, -7), new(Width / 2, Depth / 2), 0.3f,
            p => woods.Strew(p, b => b.GrassTuft(woods.Colors, woods.Random)));
        woods.Meadow(new(-60, -30), new(60, 90));
        woods.Show(land);
    }

    static void Build(SceneObject land, MeshBuilder look)
    {
        // The foot is the middle of the underside, hence the lift by half the height. Without a
        // colour the block only collides: the floor is covered by the meadow, and the crates draw
        // themselves.
        void Block(Vector3 foot, Vector3 size, uint? color, float yaw = 0, float pitch = 0)
        {
            var (middle, turn) = (foot + new Vector3(0, size.Y / 2, 0), Directions.Euler(pitch, yaw));
            land.Add(new BoxCollider(size) { Center = middle, Rotation = turn });
            if (color == null) return;
            // Turn first, then move; the other way round, the block would swing about the origin
            // and leave its collider.
            look.At = Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(middle);
            look.Box(default, size, Color.Rgb(color.Value), 1, Color.Rgb(color.Value).Shade(1.12f));
        }

        // A foot at -1 and a height of 1 put the walking surface at y = 0.
        Block(new(0, -1, 0), new(Width, 1, Depth), color: null);
        // A house with two doors, a long wall with one, and a yard of turned crates.
        const uint House = 0xE8D9B5, Wall = 0xC8553D;
        var dice = new Random(1);
        // The doors are gaps between blocks. The right-hand wall has pieces from z = 1.8 to 6.2
        // and from -4.2 to 0, which leaves 1.8 open; the inner wall ends at -0.6, short of the
        // front. The long wall is open from 1.1 to 3.
        Block(new(-12, 0, 6), new(10, 1.6f, 0.4f), House);
        Block(new(-12, 0, -4), new(10, 1.6f, 0.4f), House);
        Block(new(-17, 0, 1), new(0.4f, 1.6f, 10.4f), House);
        Block(new(-7, 0, 4), new(0.4f, 1.6f, 4.4f), House);
        Block(new(-7, 0, -2.1f), new(0.4f, 1.6f, 4.2f), House);
        Block(new(-12, 0, 2.6f), new(0.4f, 1.6f, 6.4f), House);
        Block(new(4, 0, 9), new(0.5f, 1.4f, 12), Wall);
        Block(new(4, 0, -5.5f), new(0.5f, 1.4f, 13.2f), Wall);
        for (var i = 0; i < 11; i++)
        {
            // Four columns, rows by integer division, and odd crates set back by 2: i = 5 gives x
            // = 12.6, z = 0.5.
            var place = new Vector3(9 + i % 4 * 3.6f, 0, -9 + i / 4 * 7.5f + i % 2 * 2);
            land.Add(new CylinderCollider(0.5f, 1) { Center = place + new Vector3(-1.2f, 0.5f, 2.4f) });
            look.Place(place + new Vector3(-1.2f, 0, 2.4f)).Barrel(Palette.Summer, dice, Color.Rgb(0x4E87A8));
            // The yaw and size must match those of the crate drawn below, or people would bump
            // into air.
            Block(place, new(1.6f, 1.6f, 1.6f), color: null, yaw: i * 37);
            look.Place(place, i * 37).Crate(Palette.Summer, dice, 1.6f);
        }
        // A ramp: tilted by 12 degrees, its top runs from just below the floor to about 0.8 above
        // it.
        Block(new(-13, -0.6f, -10), new(8, 1, 4), 0xB58249, pitch: -12);
    }

    static Vector3 Anywhere()
    {
        // The reach of 800 spans the whole floor, so the result is not tested; this relies on the
        // mesh being baked.
        Navigation.Nearest(new(Chance.Float(-Width, Width) / 2, 0, Chance.Float(-Depth, Depth) / 2), 800, out var place);
        return place;
    }

    /// <summary>
    /// Update and Fall share the agent, and its IsEnabled tells them apart: while a figure lies,
    /// Update gives it no new goal.
    /// </summary>
    [UpdateOrder(Navigation.UpdateOrder - 100)]
    sealed class Restless(float firstFall) : Component
    {
        PathAgent agent = null!;

        protected override void Created() => agent = Object.Get<PathAgent>()!;

        protected override void Started() => Fall().Forget();

        protected override void Update()
        {
            var figure = (Figure)Object;
            if (agent is { IsEnabled: true, IsPathPending: false, HasPath: false }) agent.Destination = Anywhere();
            figure.Animator.Set("IsRun", agent.Velocity != Vector3.Zero);
        }

        async Task Fall()
        {
            var figure = (Figure)Object;
            await Wait.Seconds(firstFall);
            // Each round takes 5 s lying and 26 s on foot. First falls are 0.9 s apart, so the
            // figures stay staggered.
            while (true)
            {
                // Switched off before the collapse, so that the agent does not steer a body that
                // physics moves, and on again only after StandUp.
                agent.IsEnabled = false;
                figure.Collapse(Directions.OnGround(Chance.Float(0, 360)) * Chance.Float(2000, 12000) + new Vector3(0, 4000, 0));
                await Wait.Seconds(5);
                figure.StandUp();
                agent.IsEnabled = true;
                await Wait.Seconds(People);
            }
        }
    }
}
