namespace Game.Ui;

/// <summary>A navigation item that starts hidden, even when its scene builds it active.</summary>
public class ChangeVisibleNavigationItemBehaviour : UiNavogationItemBehaviour
{
    protected override void Started() => Object.Active = IsActive;

    public override void SetActive(bool isActive)
    {
        base.SetActive(isActive);
        Object.Active = isActive;
    }
}
