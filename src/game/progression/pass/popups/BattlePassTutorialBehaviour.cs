/*
 * Plays a click whenever the announcement opens or closes; both buttons lead to Close, so Inspect
 * simply dismisses the popup, and the sound belongs in the overrides, not in the button handlers.
 */
using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>The announcement that introduces the pass.</summary>
public sealed class BattlePassTutorialBehaviour : UiNavogationItemBehaviour
{
    public required Button CloseButton { get; init; }
    public required Button InspectButton { get; init; }

    public override void Open()
    {
        MenuSound.Click();
        base.Open();
    }

    public override void Close()
    {
        MenuSound.Click();
        base.Close();
    }

    protected override void Created()
    {
        CloseButton.Clicked.Listen(this, _ => Close());
        InspectButton.Clicked.Listen(this, _ => Close());
    }
}
