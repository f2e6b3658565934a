namespace Game.Ui;

/// <summary>Taps its element when the action's key goes down. A hidden, covered or disabled element ignores the key.</summary>
public sealed class KeyClick(GameAction action) : Component
{
    protected override void Created() => Object.Add(new KeyFinger(() => IsRunning && KeyBindings.IsPressed(action))
    {
        IsAlwaysMeant = action == GameAction.Back,
    });
}
