namespace Game.Ui;

/// <summary>A navigation item that stays visible until it closes, whatever opens above it.</summary>
public class AlwaysVisibleNavigationItemBehaviour : UiNavogationItemBehaviour
{
    protected override void Started() => Object.Active = IsOpen;

    public override void Open()
    {
        base.Open();
        Object.Active = true;
    }

    public override void Close()
    {
        base.Close();
        Object.Active = false;
    }
}
