using Game.Shop;

namespace Game.Ui;

/// <summary>Assigns a world canvas the first of its cameras that is enabled.</summary>
public sealed class CanvasCameraEnableReflector(Canvas canvas, Camera[] cameras, MenuCameraEnabledBehaviour[] updaters) : Component
{
    protected override void Created()
    {
        foreach (var updater in updaters)
            updater.UpdateListener.Listen(this, _ => canvas.Camera = Array.Find(cameras, camera => camera.IsRunning));
    }
}
