/*
 * Sets the texts of the terms popup and hides it at either button. Accept and close are merged
 * into one stream because both do the same.
 */
using System.Reactive.Linq;
using Game.Ui;

namespace Game.Menu;

/// <summary>The terms popup. Accepting stores nothing: consent is asked for when the game starts.</summary>
public sealed class LicensePopUpBehaviour : Component
{
    public required PlateButton AcceptButton { get; init; }
    public required Button CloseButton { get; init; }
    public required Label TitleText { get; init; }
    public required Label DescriptionText { get; init; }
    public required Label AcceptDescriptionText { get; init; }

    protected override void Created()
    {
        TitleText.Text = GetString("License").ToUpper();
        DescriptionText.Text = GetString("Please read and accept before starting the game");
        AcceptButton.Text = GetString("Accept").ToUpper();
        AcceptDescriptionText.Text = GetString("Press the button to accept").ToLower();
        AcceptButton.Clicked.Merge(CloseButton.Clicked).Listen(this, _ =>
        {
            MenuSound.Click();
            // Switches the object off directly, without a navigation item, so showing the popup
            // again means setting Active back to true.
            Object.Active = false;
        });
    }
}
