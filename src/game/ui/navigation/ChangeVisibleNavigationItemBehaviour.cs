namespace Game.Ui;

/// <summary>Starts hidden, even if its scene shows it.</summary>
public class ChangeVisibleNavigationItemBehaviour : UiNavogationItemBehaviour
{
    protected override void Started() => Object.Active = IsActive;

    public override void SetActive(bool isActive)
    {
        base.SetActive(isActive);
        Object.Active = isActive;
    }
}
