namespace Game.Ui;

/// <summary>Is to be seen from its opening until it closes, whatever is opened above it.</summary>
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
