using Game.Battle.Hud;
using Game.Battle.Net;

namespace Game.Battle.Render;

/// <summary>Builds the presentation's part of the battle scene: the render world, the camera, the zone view and the presenter.</summary>
public static class HivePresentation
{
    public static HiveRenderBehaviour AddTo(SceneObject root, HiveWireBehaviour wire, HiveUiBehaviour hud)
    {
        Add("World", new RenderWorld());
        Add("Bullets", new RenderBulletSystem());
        root.Children.Add(HiveAudio.Build());
        root.Children.Add(EnvironmentManager.Build());
        var camera = Add("Camera", new HiveCamera());
        hud.ZoneBehaviour = Add("Zone", new ZoneBehaviour
        {
            ZoneIndicatorLayout = hud.ZoneIndicatorLayout,
            PlayerMapLayout = hud.PlayerMapLayout,
        });
        return Add("Presenter", new HiveRenderBehaviour { WireBehaviour = wire, UiBehaviour = hud, HiveCamera = camera });

        T Add<T>(string name, T component) where T : Component
        {
            var child = new SceneObject(name);
            root.Children.Add(child);
            return child.Add(component);
        }
    }
}
