/*
 * Shows the reminder when Initialize first runs without a connected account, and hides it at any
 * later call or button click.
 */
using Game.Backend;

namespace Game.Menu;

/// <summary>Reminds an anonymous player to connect the account, at most once per menu.</summary>
public sealed class LogInPopUpBehaviour : Component
{
    bool wasRender;

    public required Label TitleText { get; init; }
    public required IReadOnlyList<Button> CloseButtons { get; init; }

    public void Initialize()
    {
        TitleText.Text = GetString("Connect account").ToUpper();
        Object.Active = !AuthorizationManager.Instance.HasConnectedAccount && !wasRender;
        // Set even if the popup stayed hidden, so a connected account at the first call also uses
        // up the reminder.
        wasRender = true;
    }

    protected override void Created()
    {
        foreach (var button in CloseButtons) button.Clicked.Listen(this, _ => Close());
    }

    void Close()
    {
        Object.Active = false;
        MenuSound.Click();
    }
}
