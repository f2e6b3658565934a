using System.Reactive.Linq;
using System.Reactive.Subjects;

namespace GameEngine;

/// <summary>A button with an on and an off state. In a group, turning one on turns the others off.</summary>
public class Toggle(string name = "") : Button(name)
{
    readonly Subject<bool> changed = new();
    bool isOn;
    ToggleGroup? group;

    /// <summary>Published only when the value has changed, also when it was set by code.</summary>
    public IObservable<bool> Changed => changed;

    /// <summary>Publishes the current value and then every change.</summary>
    public IObservable<bool> States => Observable.Defer(() => changed.StartWith(isOn));

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value || !value && group?.On == this) return;
            isOn = value;
            if (value) group?.SwitchedOn(this);
            ShowValue();
            changed.OnNext(value);
        }
    }

    /// <summary>Active only while the toggle is on.</summary>
    public Element? Mark
    {
        get;
        set
        {
            field = value;
            ShowValue();
        }
    }

    public ToggleGroup? Group
    {
        get => group;
        set
        {
            group = value;
            if (isOn) group?.SwitchedOn(this);
        }
    }

    protected override void OnClicked(Touch touch) => IsOn = !IsOn;

    protected virtual void ShowValue()
    {
        if (Mark != null) Mark.Active = isOn;
    }
}

/// <summary>A set of toggles of which at most one is on. It can be turned off only by turning on another one.</summary>
public sealed class ToggleGroup
{
    public Toggle? On { get; private set; }

    internal void SwitchedOn(Toggle toggle)
    {
        var before = On;
        On = toggle;
        if (before != null && before != toggle) before.IsOn = false;
    }
}
