namespace Game.Ui;

/// <summary>Renames the engine's hooks, so that navigation items can use those names for their events.</summary>
public abstract class NavigationHooks : Component
{
    protected sealed override void Enabled() => OnEnabled();
    protected sealed override void Disabled() => OnDisabled();

    protected abstract void OnEnabled();
    protected abstract void OnDisabled();
}

/// <summary>A navigable screen, panel or popup. It opens and closes through its container, which shows the item opened last.</summary>
public class UiNavogationItemBehaviour : NavigationHooks
{
    public event Action<UiNavogationItemBehaviour>? Opened;
    public event Action<UiNavogationItemBehaviour>? Closed;

    /// <summary>It is to be seen from now on.</summary>
    public new event Action<UiNavogationItemBehaviour>? Enabled;

    /// <summary>It is hidden from now on.</summary>
    public new event Action<UiNavogationItemBehaviour>? Disabled;

    public bool IsOpen { get; private set; }

    /// <summary>The last visibility that was set. Its object is active exactly while this is true.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Only the root has none.</summary>
    public UiNavogationItemsBehaviour? Parent { get; init; }

    public NavigationItems NavigationItem { get; init; }

    /// <summary>Hides the menu's back button while this is the deepest open item.</summary>
    public bool HideBackButton { get; init; }

    /// <summary>Opened by the game itself: nobody has tapped, so there is no click.</summary>
    public bool OpensSilently { get; init; }

    /// <summary>It lies above all screens, and opening anything else closes it.</summary>
    public bool IsPopup { get; init; }

    /// <summary>The container on whose stack it is while it is open: a popup is always on the root's.</summary>
    UiNavogationItemsBehaviour? Holder => IsPopup ? Parent?.Root : Parent;

    public virtual void SetActive(bool isActive)
    {
        IsActive = isActive;
        UpdateStatus();
    }

    public virtual void Open()
    {
        if (Parent == null) return;
        Parent.ChildOpened(this);
        IsOpen = true;
        Opened?.Invoke(this);
        UpdateStatus();
    }

    public virtual void Close()
    {
        if (Parent == null) return;
        Holder!.ChildClosed(this);
        IsOpen = false;
        SetActive(false);
        Closed?.Invoke(this);
        UpdateStatus();
    }

    protected override void OnEnabled() => Enabled?.Invoke(this);

    protected override void OnDisabled() => Disabled?.Invoke(this);

    /// <summary>Makes every item known to its container. The root does it once, when it is created.</summary>
    protected void InitAllChild()
    {
        if (Parent != null) return;
        foreach (var item in Scenes.AllComponents<UiNavogationItemBehaviour>(alsoInactive: true))
            if (item != this) item.Parent?.AddedChild(item);
    }

    void UpdateStatus() => Object.Active = IsActive;
}
