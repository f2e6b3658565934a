/*
 * Drives the super ability's button through its states: a percentage while charging, a lit icon
 * when ready and a filling ring during use. Construct must supply the definition first, since the
 * total points and the work time come from it. After that UpdateSuperAbilityState selects the
 * visible parts, and UpdatePoints refreshes the percentage. A click is only announced through
 * ApplyListener; the state changes when a caller reports the new one.
 */
using System.Reactive;
using System.Reactive.Subjects;
using Game.Battle.Core;
using Game.Loadout;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The super ability's button: it shows the charge, offers the ability once it is ready and fills a ring during its use.</summary>
public sealed class SuperAbilityButton : Component
{
    readonly Subject<Unit> applySubject = new();
    readonly PressAnimation press = new();
    CancellationTokenSource? animateUseCancel;
    SuperAbilityDef? superAbilityDef;
    ItemDef? itemDef;
    SuperAbilityState superAbilityState;

    public required Button Button { get; init; }
    public required Image IconImage { get; init; }
    public required Ring CooldownImage { get; init; }
    public required Element OutlineImage { get; init; }
    public required Label InfoText { get; init; }

    public IObservable<Unit> ApplyListener => applySubject;

    public void Construct(SuperAbilityDef def)
    {
        superAbilityDef = def;
        itemDef = GameMeta.GetItemDef(def.ItemDefId);
        IconImage.Sprite = AssetsStorage.GetSuperAbilityIcon(def.GetAbilityType());
        // Runs after the definition is stored and resets the button to 0% before it is shown.
        UpdateSuperAbilityState(SuperAbilityState.Accumulate);
        Object.Active = true;
    }

    public void UpdateSuperAbilityState(SuperAbilityState state)
    {
        superAbilityState = state;
        // An undefined value is stored but leaves the look as it was.
        if (!Enum.IsDefined(state)) return;
        Button.Interactable = OutlineImage.Active = state == SuperAbilityState.Ready;
        InfoText.Active = state == SuperAbilityState.Accumulate;
        IconImage.Active = state is SuperAbilityState.Ready or SuperAbilityState.Use;
        CooldownImage.Active = state == SuperAbilityState.Use;
        // Has an effect only on entering Accumulate, where it clears the percentage left from the
        // last charge.
        UpdatePoints(0);
        if (state == SuperAbilityState.Use) AnimateUseProgress().Forget();
        else animateUseCancel?.Cancel();
    }

    public void UpdatePoints(int points)
    {
        if (superAbilityState != SuperAbilityState.Accumulate) return;
        var total = superAbilityDef?.TotalActivationPoints ?? 0;
        // With 30 of 200 points this shows 15%; a missing or zero total shows 0% instead of
        // dividing by zero.
        InfoText.Text = $"{(total == 0 ? 0 : RichNumber.ToInt(points * 100f / total))}%";
    }

    /// <summary>An ability that puts its own weapon in the hand is in use, so the other weapon controls must be off.</summary>
    public bool IsBlockUiBySuperAbility() =>
        superAbilityState == SuperAbilityState.Use && itemDef != null && (itemDef.IsFlameGun() || itemDef.IsGrenadeGun());

    /// <summary>Fills the ring over the ability's work time.</summary>
    public async Task AnimateUseProgress()
    {
        animateUseCancel?.Cancel();
        // Each run holds its own token, so a newer run or a change of state stops the older loop
        // without touching the new one.
        var cancel = (animateUseCancel = new()).Token;
        var workTime = superAbilityDef?.WorkTime ?? 0;
        // Without a work time the ring starts full, which skips the loop and its division. With 5
        // seconds, a frame of 0.02 seconds adds 0.004.
        CooldownImage.Fill = workTime > 0 ? 0 : 1;
        while (CooldownImage.Fill < 1)
        {
            await Wait.NextFrame();
            if (cancel.IsCancellationRequested) return;
            CooldownImage.Fill += Clock.Delta / workTime;
        }
    }

    protected override void Created() => Button.Clicked.Listen(this, _ => OnClick());

    void OnClick()
    {
        if (!IsRunning) return;
        press.Play(Button);
        applySubject.OnNext(default);
        // Blocks a second request until UpdateSuperAbilityState reports Ready again.
        Button.Interactable = false;
    }
}
