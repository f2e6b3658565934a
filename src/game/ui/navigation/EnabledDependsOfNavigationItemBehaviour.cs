/*
 * Sets its object's visibility from the events of several items, without counting how many are
 * open: after two open, closing one already applies the closed state.
 */
namespace Game.Ui;

/// <summary>Shows or hides its object while one of some navigation items is open. The latest event wins.</summary>
public sealed class EnabledDependsOfNavigationItemBehaviour(bool activeWhenOpen, params UiNavogationItemBehaviour[] navigationItems)
    : Component
{
    /// <summary>
    /// Nothing is applied here, so the object keeps its state until the first event.
    /// </summary>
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

    /// <summary>
    /// Mirrors Created, since the items' events would otherwise go on holding and calling this
    /// component.
    /// </summary>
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
