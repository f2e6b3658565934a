using Game.Shop;

namespace Game.Ui;

/// <summary>Keeps a canvas in the world seen by whichever of its cameras is on; earlier ones are preferred.</summary>
public sealed class CanvasCameraEnableReflector(Canvas canvas, Camera[] cameras, MenuCameraEnabledBehaviour[] updaters) : Component
{
    protected override void Created()
    {
        foreach (var updater in updaters)
            updater.Updated.Listen(this, _ => canvas.Camera = Array.Find(cameras, camera => camera.IsRunning));
    }
}
