/*
 * SetSelected passes one flag to both the page and its button, while TurnOff hides the page and
 * leaves the button to its own TurnOff.
 */
namespace Game.Ui;

/// <summary>A page and the button that selects it.</summary>
public class CellsListLayout : Component
{
    public required SceneObject Layout { get; init; }
    public required MenuButton Button { get; init; }

    public virtual void SetSelected(bool isActive)
    {
        Button.SetSelected(isActive);
        Layout.Active = isActive;
    }

    public void TurnOff()
    {
        Layout.Active = false;
        Button.TurnOff();
    }
}
