/*
 * Times two physics operations against one scene of boxes: a line cast and the move of a character
 * controller. The boxes are built first, so both measurements run in the same world.
 */
using System.Numerics;
using Game.Content;
using GameEngine;

namespace Workbench.Bench;

public sealed class PhysicsBench : Benchmark
{
    public override void Measure(BenchReport report)
    {
        var scene = Scenes.Create("Bench");
        BenchMap.Build(scene, 400, 3000);

        var rays = new (Vector3 From, Vector3 To)[1024];
        foreach (ref var ray in rays.AsSpan())
        {
            var from = new Vector3(Chance.Float(-190, 190), 1.5f, Chance.Float(-190, 190));
            ray = (from, from + Directions.OnGround(Chance.Float(0, 360)) * 50);
        }
        var next = 0;
        report.Time("ray of 50 units among 3,000 boxes", () =>
        {
            // The mask sends call 1024 back to ray 0. That works only while the array's length is
            // a power of two and the mask is one less.
            var ray = rays[next++ & 1023];
            Physics.CastLine(ray.From, ray.To, 1 << BattleLayers.Walls, out _);
        }, new(MeanMs: 0.0013));

        var body = scene.Add(new SceneObject("Body") { PhysicsLayer = BattleLayers.Bodies });
        body.Add(new CapsuleCollider(0.4f, 1.8f));
        var controller = body.Add(new CharacterController(0.4f, 1.8f));
        var yaw = 0f;
        report.Time("character move among 3,000 boxes", () =>
        {
            yaw += 0.5f;
            controller.Move(Directions.OnGround(yaw) * 0.08f + new Vector3(0, -0.028f, 0));
        });
    }
}
