using Game.Battle.Hud;
using Game.Battle.Net;

namespace Game.Battle.Render;

/// <summary>Builds the presentation's part of the battle scene: the render world, the camera, the zone view and the presenter.</summary>
public static class HivePresentation
{
    public static HiveRenderBehaviour AddTo(SceneObject root, HiveWireBehaviour wire, HiveUiBehaviour hud)
    {
        var camera = new HiveCamera();
        var zone = new ZoneBehaviour { ZoneIndicatorLayout = hud.ZoneIndicatorLayout, PlayerMapLayout = hud.PlayerMapLayout };
        var presenter = new HiveRenderBehaviour { WireBehaviour = wire, UiBehaviour = hud, HiveCamera = camera };
        hud.ZoneBehaviour = zone;
        root.AddChild("World", new RenderWorld(), new RenderBulletSystem());
        root.Children.Add(HiveAudio.Build());
        root.Children.Add(EnvironmentManager.Build());
        root.AddChild("Camera", camera);
        root.AddChild("Zone", zone);
        root.AddChild("Presenter", presenter);
        return presenter;
    }
}
