namespace Game.Ui;

/// <summary>Shows its object while one of some items is open, or hides it then. The last event decides.</summary>
public sealed class EnabledDependsOfNavigationItemBehaviour(bool activeWhenOpen, params UiNavogationItemBehaviour[] navigationItems)
    : Component
{
    protected override void Created()
    {
        foreach (var item in navigationItems)
        {
            item.Opened += OnOpen;
            item.Enabled += OnOpen;
            item.Closed += OnClose;
            item.Disabled += OnClose;
        }
    }

    protected override void Destroyed()
    {
        foreach (var item in navigationItems)
        {
            item.Opened -= OnOpen;
            item.Enabled -= OnOpen;
            item.Closed -= OnClose;
            item.Disabled -= OnClose;
        }
    }

    void OnOpen(UiNavogationItemBehaviour item) => Object.Active = activeWhenOpen;

    void OnClose(UiNavogationItemBehaviour item) => Object.Active = !activeWhenOpen;
}
