using System.Reactive;
using System.Reactive.Subjects;
using Game.Ui;

namespace Game.Shop;

/// <summary>Switches a camera of the menu on or off while a screen is visible.</summary>
public sealed class MenuCameraEnabledBehaviour : Component
{
    readonly Subject<Unit> updated = new();

    public required Camera CurrentCamera { get; init; }

    /// <summary>Is switched together with the camera.</summary>
    public SceneObject? ExtraItem { get; init; }

    public required UiNavogationItemBehaviour NavifationItem { get; init; }

    /// <summary>Whether the camera is on while the screen is visible. Then this component's object begins inactive.</summary>
    public bool OnOpen { get; init; }

    /// <summary>Emits after every switch.</summary>
    public IObservable<Unit> UpdateListener => updated;

    protected override void Created()
    {
        if (OnOpen) Object.Active = false;
        NavifationItem.Enabled += _ => Apply(OnOpen);
        NavifationItem.Disabled += _ => Apply(!OnOpen);
    }

    void Apply(bool isOn)
    {
        if (IsGone) return;
        CurrentCamera.Object.Active = isOn;
        ExtraItem?.Active = isOn;
        updated.OnNext(default);
    }
}
