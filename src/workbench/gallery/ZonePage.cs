/*
 * Draws the zone's border and the safe area as two circles about one centre, a marker for the way
 * there, and nine walking zombies in two staggered rows. The player stands at the origin, about 30
 * from the centre, and so inside the border of 34 but outside the safe radius of 24.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Content;
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>The marks of the safe zone and the three zombies through the battle's camera, on any ground.</summary>
public sealed class ZonePage : BattleGroundPage
{
    const float BorderRadius = 34, SafeRadius = 24;

    static readonly Vector3 center = new(-26, 0, 15);

    public override string About => "the zone's border, the safe area and the way to it";

    public override void Open(Scene scene)
    {
        AddField(scene, land => land.Scatter(12, new(-20, 7), new(20, 16), 1.8f, place => land.Tree(place, Plants.Pine)));

        var player = AddPlayer(scene, 12, Vector3.Zero, 0);

        scene.Add(new SceneObject("Border")).Add(new ZoneCircleBehaviour(ZoneLook.Border, 0.01f)).SetCircle(center, BorderRadius);
        scene.Add(new SceneObject("Safe area")).Add(new ZoneCircleBehaviour(ZoneLook.SafeArea, 0)).SetCircle(center, SafeRadius);
        var way = scene.Add(new SceneObject("Safe way")).Add(new SafeWayMarker());
        // The centre's length is its distance from the player only while the player stands at the
        // origin; here about 6 remain to the safe edge.
        Timers.Every(TimeSpan.Zero, () => way.Point(player.Position, center, center.Length() - SafeRadius)).EndWith(way);

        for (var i = 0; i < 9; i++)
        {
            // The asset is cloned for each zombie, and the types go round 1, 2, 3.
            var zombie = AssetsStorage.GetRenderZombie((ZombieType)(i % 3 + 1))!.Clone(null);
            zombie.Position = new(-10 + 2.6f * i, 0, i % 2 == 0 ? 2.6f : -4.4f);
            zombie.Yaw = 140 + 12 * i;
            zombie.Get<RenderZombie>()!.WalkAnimation();
        }
    }
}
