using System.Numerics;
using Game.Ui;

namespace Game.Menu;

/// <summary>Keeps an element that is anchored at its canvas's lower left corner on a point of the world.</summary>
sealed class PinToWorld(Camera camera, SceneObject target, Vector2 offset) : ViewBehaviour
{
    protected override void LateUpdate() =>
        View.AnchoredPosition = camera.ToScreen(target.Position + new Vector3(offset, 0)).AsVector2() / Interface.PixelsPerUnit;
}
