/*
 * Captions the button of the purchase note and closes its navigation item at a click; a further
 * way to close needs just an entry in CloseButtons.
 */
using Game.Ui;

namespace Game.Menu;

/// <summary>Confirms a purchase, and closes at any of its buttons.</summary>
public sealed class PurchaseCompleteBehaviour : Component
{
    public required UiNavogationItemBehaviour NavigationItem { get; init; }
    public required IReadOnlyList<Button> CloseButtons { get; init; }
    public required Label CloseButtonText { get; init; }

    protected override void Created()
    {
        CloseButtonText.Text = GetString("Ok").ToUpper();
        foreach (var button in CloseButtons) button.Clicked.Listen(this, _ => NavigationItem.Close());
    }
}
