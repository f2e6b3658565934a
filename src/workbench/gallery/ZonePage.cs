using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Content;
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>The marks of the safe zone and the three zombies through the battle's camera, on any ground.</summary>
public sealed class ZonePage : GalleryPage
{
    const float BorderRadius = 34, SafeRadius = 24;

    static readonly Vector3 center = new(-26, 0, 15);

    Ground ground;

    enum Ground { Summer, Winter, Dusk, Autumn, Desert }

    public override string About => "the zone's border, the safe area and the way to it";

    public override IEnumerable<PageOption> Options =>
        [new("--ground", "NAME", "summer, winter, dusk, autumn or desert", value => ground = Enum.Parse<Ground>(value, ignoreCase: true))];

    public override void Open(Scene scene)
    {
        var (colors, mood) = ground switch
        {
            Ground.Winter => (Palette.Winter, Mood.Winter),
            Ground.Dusk => (Palette.Works, Mood.Dusk),
            Ground.Autumn => (Palette.Autumn, Mood.Autumn),
            Ground.Desert => (Palette.Desert, Mood.Desert),
            _ => (Palette.Summer, Mood.Summer),
        };
        SeasonPage.AddYard(scene, colors, mood, Plants.Pine, Plants.Oak);

        var player = scene.Add(Players.Create(Outfits.Random(12)));
        var camera = scene.Add(new SceneObject("Camera")).Add(new HiveCamera());
        camera.SetTarget(player);
        camera.Object.Position = camera.GetTargetPosition();
        (camera.IsEnabled, camera.Camera.FieldOfView) = (false, 36);

        scene.Add(new SceneObject("Border")).Add(new ZoneCircleBehaviour(ZoneLook.Border, 0.01f)).SetCircle(center, BorderRadius);
        scene.Add(new SceneObject("Safe area")).Add(new ZoneCircleBehaviour(ZoneLook.SafeArea, 0)).SetCircle(center, SafeRadius);
        var way = scene.Add(new SceneObject("Safe way")).Add(new SafeWayMarker());
        Timers.Every(TimeSpan.Zero, () => way.Point(player.Position, center, center.Length() - SafeRadius)).EndWith(way);

        for (var i = 0; i < 9; i++)
        {
            var zombie = AssetsStorage.GetRenderZombie((ZombieType)(i % 3 + 1))!.Clone(null);
            (zombie.Position, zombie.Yaw) = (new(-10 + 2.6f * i, 0, i % 2 == 0 ? 2.6f : -4.4f), 140 + 12 * i);
            zombie.Get<RenderZombie>()!.WalkAnimation();
        }
    }
}
