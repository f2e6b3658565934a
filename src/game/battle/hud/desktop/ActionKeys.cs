using Game.Battle.Core;
using Game.Battle.Net;
using Game.Battle.Render;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>
/// The keys of the buttons that the rules block after every shot. Such a key stops the fire and takes effect as soon as the rules
/// allow it; only the newest one waits.
/// </summary>
sealed class ActionKeys(HiveUiBehaviour hud)
{
    /// <summary>How long a key waits: the slowest gun's interval, and the time it takes to lower that gun.</summary>
    const double Patience = 2;

    /// <summary>After an aim the loot panel takes so long to open again.</summary>
    const double LootPause = 0.3;

    /// <summary>How long the fire stays off after a click, besides the latency, until the server has started the action.</summary>
    const double AnswerTime = 0.12;

    /// <summary>The fire stays off for at least this many frames, because one frame may be longer than that.</summary>
    const int AnswerFrames = 2;

    /// <summary>Notches of the wheel that follow each other faster than this are one turn.</summary>
    const double WheelPause = 0.25;

    static readonly GameAction[] actions =
    [
        GameAction.Spray, GameAction.Trap, GameAction.Medkit, GameAction.CraftOffered, GameAction.SwitchWeapon,
        GameAction.Grenade, GameAction.Gun2, GameAction.Gun1, GameAction.ThrowGrenade, GameAction.Knife, GameAction.Roll,
        GameAction.TakeLoot,
    ];

    GameAction? waiting;
    OverlapItem? offeredLoot;
    double holdFireUntil, wheelQuietAt, lootOfferUntil;
    long holdFireThroughFrame;

    /// <summary>The fire must stay off: a key waits, or its action is about to start.</summary>
    public bool HoldsFire => waiting != null || Clock.Seconds < holdFireUntil || Clock.Frame <= holdFireThroughFrame;

    /// <summary>When the newest key was pressed that could do something.</summary>
    public double PressedAt { get; private set; } = double.NegativeInfinity;

    public void Reset() => waiting = null;

    public void Update(RenderPlayer avatar)
    {
        if (Pointers.Wheel != 0)
        {
            if (Clock.Seconds >= wheelQuietAt) Press(GameAction.SwitchWeapon);
            wheelQuietAt = Clock.Seconds + WheelPause;
        }
        WatchLoot(avatar);
        foreach (var action in actions)
            if (KeyBindings.IsPressed(action)) Press(action);

        if (waiting is not { } next) return;
        if (Clock.Seconds > PressedAt + Patience || EffectOf(next) is not { } effect) waiting = null;
        else if (IsAllowed(next, avatar)) Run(next, effect, avatar);
    }

    /// <summary>Aiming closes the loot panel. What it showed before can still be taken, and nothing else.</summary>
    void WatchLoot(RenderPlayer avatar)
    {
        if (waiting == GameAction.TakeLoot) return;
        var panel = hud.DropBoxLayout;
        if (panel.IsOpened || avatar.IsAimState) lootOfferUntil = Clock.Seconds + LootPause;
        if (panel is { IsOpened: true, Rows: [var first, ..] }) offeredLoot = first.Loot;
        else if (Clock.Seconds > lootOfferUntil) offeredLoot = null;
    }

    void Press(GameAction action)
    {
        if (EffectOf(action) == null) return;
        waiting = action;
        PressedAt = Clock.Seconds;
    }

    bool IsAllowed(GameAction action, RenderPlayer avatar)
    {
        if (action == GameAction.TakeLoot && hud.DropBoxLayout.IsOpened) return true;
        if (avatar.IsBlockPlayerUi || hud.JoystickLayout.RotationButton.Down || avatar.IsAimFire || avatar.IsAutoFire) return false;
        return action switch
        {
            // The pose of aiming outlasts the fire. It would cancel a timed action at once, and it forbids the quick throw.
            GameAction.Medkit or GameAction.Trap or GameAction.Spray or GameAction.CraftOffered => !avatar.IsAnyActiveState,
            GameAction.ThrowGrenade => !avatar.IsAimState || !avatar.HasThrowableTarget,
            _ => true,
        };
    }

    void Run(GameAction action, System.Action effect, RenderPlayer avatar)
    {
        // A roll goes where the figure faces, and after a shot that is still the crosshair.
        var walk = DesktopControls.WalkDirection;
        if (action == GameAction.Roll && walk != default) avatar.UpdateAimRotation(Directions.LookRotation(new(walk.X, 0, walk.Y)));
        effect();
        waiting = null;
        // A finger that came back while the grenade is in hand would aim a second throw.
        var isThrowing = action == GameAction.ThrowGrenade && avatar.IsBlockPlayerUi;
        holdFireUntil = Clock.Seconds + HiveWireBehaviour.Latency / 1000.0 + (isThrowing ? RenderPlayer.ThrowingBlockUiTime : AnswerTime);
        holdFireThroughFrame = Clock.Frame + AnswerFrames;
    }

    /// <summary>What the action's key would do now, if anything. Other keys must not interrupt the fire.</summary>
    System.Action? EffectOf(GameAction action) => action switch
    {
        // In a fight their panels let touches through; see PanelOverField.
        GameAction.TakeLoot => offeredLoot is { } loot && hud.CanTake(loot) ? () => hud.DropBoxLayout.Take(loot) : null,
        GameAction.CraftOffered => hud.CraftNotifyButton is { IsOpened: true, Button: { IsInteractable: true } offer } ? offer.Click : null,
        _ => ButtonOf(action) is { IsInteractable: true, IsReachable: true } button ? button.Click : null,
    };

    /// <summary>The action's button, if a tap on it could do something.</summary>
    Button? ButtonOf(GameAction action)
    {
        var buttons = hud.AbilityLayout;
        return action switch
        {
            GameAction.Roll => Ready(buttons.FlipButton),
            GameAction.Knife => Ready(buttons.MeleeButton),
            GameAction.ThrowGrenade => Ready(buttons.GrenadeButton),
            GameAction.Spray => Ready(buttons.SprayButton),
            GameAction.SwitchWeapon => Ready(buttons.SwitchSlotsButton),
            GameAction.Gun1 => Slot(DollSlotType.Gun1),
            GameAction.Gun2 => Slot(DollSlotType.Gun2),
            GameAction.Grenade => Slot(DollSlotType.Grenade),
            GameAction.Trap => Slot(DollSlotType.Trap),
            GameAction.Medkit => Slot(DollSlotType.MedKit),
            _ => null,
        };
    }

    static Button? Ready(AbilityButton button) => button.IsCooldown ? null : button.Button;

    Button? Slot(DollSlotType slot) =>
        hud.InventoryLayout.GetButton(slot) is { IsEmpty: false, IsSelected: false } item ? item.Button : null;
}
