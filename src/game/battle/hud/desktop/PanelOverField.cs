namespace Game.Battle.Hud;

/// <summary>
/// A panel or button that lies over the field. It takes a press once it has been visible for a moment. In a fight, presses go through it
/// to the field. Its key always works.
/// </summary>
sealed class PanelOverField(Element view)
{
    const double SettleSeconds = 0.3;

    double hiddenAt;

    public void Update(bool isFighting, bool isTouchLook)
    {
        if (!view.ActiveInTree) hiddenAt = Clock.Seconds;
        // A press stays with what it has hit: held fire goes on, and a click counts even if an enemy comes near before the release.
        if (Pointers.IsDown(MouseButton.Left)) return;
        view.BlocksTouches = isTouchLook || !isFighting && Clock.Seconds - hiddenAt >= SettleSeconds;
    }
}
