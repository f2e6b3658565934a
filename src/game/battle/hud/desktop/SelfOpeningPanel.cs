using System.Numerics;

namespace Game.Battle.Hud;

/// <summary>
/// Keeps a panel that opens by itself from catching a shot. Presses go through it to the field until the mouse has moved onto it from
/// outside, and while the player fires. Its key always works.
/// </summary>
sealed class SelfOpeningPanel(Element view)
{
    bool isMeant, wasOver;

    public void Update(bool isOpened, bool isFiring, bool isTouchLook)
    {
        var mouse = Pointers.Mouse ?? default;
        var isOver = IsAt(mouse);
        var hasComeToMouse = isOver && !wasOver && IsAt(mouse - Pointers.MouseDelta);
        isMeant = isOpened && !hasComeToMouse && (!isOver || isMeant && !isFiring);
        wasOver = isOver;
        view.BlocksTouches = isMeant || isTouchLook;
    }

    bool IsAt(Vector2 pixel) => view.TryToLocal(pixel, out var point) && view.Contains(point);
}
