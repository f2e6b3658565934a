namespace Game.Ui;

/// <summary>A button that reports its navigation item when clicked.</summary>
public sealed class NavigationButtonBehaviour(Button button, UiNavogationItemBehaviour item) : Component
{
    /// <summary>Ends with the button.</summary>
    public void InitClickCallback(Action<UiNavogationItemBehaviour> callback) => button.Clicked.Listen(_ => callback(item));
}
