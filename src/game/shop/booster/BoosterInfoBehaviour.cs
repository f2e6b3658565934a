/*
 * Hides the popup rather than destroying it: both buttons run the same Close, which plays the
 * click sound and sets the object inactive.
 */
using Game.Menu;

namespace Game.Shop;

/// <summary>The popup that says what a running booster does.</summary>
public sealed class BoosterInfoBehaviour : Component
{
    public required Button CloseButton { get; init; }
    public required Button OkayButton { get; init; }

    protected override void Created()
    {
        CloseButton.Clicked.Listen(this, _ => Close());
        OkayButton.Clicked.Listen(this, _ => Close());
    }

    void Close()
    {
        MenuSound.Click();
        Object.Active = false;
    }
}
