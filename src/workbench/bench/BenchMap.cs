/*
 * Builds the ground and its boxes from draws of Chance, so the same seed gives the same map only
 * while the number and order of the draws stay as they are.
 */
using System.Numerics;
using Game.Content;
using GameEngine;

namespace Workbench.Bench;

/// <summary>Flat ground with boxes all over it, most of them turned.</summary>
static class BenchMap
{
    public static void Build(Scene scene, float size, int boxes)
    {
        var map = new SceneObject("Map") { PhysicsLayer = BattleLayers.Walls };
        // One unit thick and centred half a unit down, so its top is at height 0, where the boxes
        // stand.
        map.Add(new BoxCollider(new(size, 1, size)) { Center = new(0, -0.5f, 0) });
        for (var i = 0; i < boxes; i++)
        {
            var wall = Chance.Float() < 0.3f
                ? new Vector3(Chance.Float(4, 12), 3, 0.3f)
                : new Vector3(Chance.Float(0.5f, 3), Chance.Float(0.5f, 4), Chance.Float(0.5f, 3));
            map.Add(new BoxCollider(wall)
            {
                Center = new(Chance.Float(-size / 2, size / 2), wall.Y / 2, Chance.Float(-size / 2, size / 2)),
                Rotation = Directions.Yaw(Chance.Float() < 0.5f ? 0 : Chance.Float(0, 180)),
            });
        }
        scene.Add(map);
    }
}
