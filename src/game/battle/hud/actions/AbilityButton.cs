/*
 * Publishes clicks on a round button through ClickListener and shows two separate conditions:
 * whether the action is allowed, set by SetInteractable, and whether a cooldown runs, set by
 * RenderCooldown. The interactable field remembers the first, so that the end of a cooldown can
 * restore it. Created ties the button's clicks to OnClick, which drops them while a cooldown runs.
 */
using System.Reactive;
using System.Reactive.Subjects;

namespace Game.Battle.Hud;

/// <summary>A round action button with a highlight, a disabled look and a radial cooldown.</summary>
public sealed class AbilityButton : Component
{
    const float DisabledFace = 0.8f, DisabledIcon = 0.6f;

    readonly Subject<Unit> clickSubject = new();
    readonly PressAnimation press = new();
    Sprite? icon;
    bool interactable = true;

    public required Button Button { get; init; }
    public required Plate Face { get; init; }
    public required Image IconImage { get; init; }
    public required Image CooldownImage { get; init; }

    /// <summary>Takes the icon's place while the button is disabled. Without one the icon only dims.</summary>
    public Sprite? OffIcon { get; init; }

    public required Element OutlineImage { get; init; }

    public IObservable<Unit> ClickListener => clickSubject;

    public bool IsCooldown { get; private set; }

    public void SetActiveOutline(bool active) => OutlineImage.Active = active;

    public void SetInteractable(bool value)
    {
        Button.Interactable = interactable = value;
        Face.Light = Face.Opacity = value ? 1 : DisabledFace;
        // The first call stores the normal sprite before OffIcon can replace it, so that enabling
        // the button can bring it back.
        icon ??= IconImage.Sprite;
        IconImage.Sprite = value ? icon : OffIcon ?? icon;
        IconImage.Color = value ? Color.White : Color.White.Shade(DisabledIcon).Fade(DisabledIcon);
    }

    public async Task RenderCooldown(float seconds)
    {
        if (seconds == 0 || !Button.Interactable) return;
        IsCooldown = true;
        Button.Interactable = false;
        for (var timer = 0f; timer <= seconds; timer += Clock.Delta)
        {
            // The overlay drains from full to empty: 1 second into a cooldown of 4 seconds leaves
            // 0.75.
            CooldownImage.Fill = 1 - timer / seconds;
            await Wait.AfterLateUpdate();
        }
        IsCooldown = false;
        // Takes the latest SetInteractable value, which may have changed during the wait.
        Button.Interactable = interactable;
        CooldownImage.Fill = 0;
    }

    protected override void Created() => Button.Clicked.Listen(this, _ => OnClick());

    protected override void Destroyed() => IsCooldown = false;

    void OnClick()
    {
        // SetInteractable(true) turns the button itself on even in a cooldown, so IsCooldown is
        // tested here as well.
        if (!IsRunning || IsCooldown) return;
        press.Play(Button);
        clickSubject.OnNext(default);
    }
}
