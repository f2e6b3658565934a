using System.Numerics;
using Game.Battle.Core;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>
/// Plays the HUD with mouse and keys. They reach the sticks as synthetic touches and the buttons as clicks, so every rule of
/// the touch controls stays in force.
/// </summary>
[UpdateOrder(FrameOrder.Sticks - 1)]
public sealed class DesktopControls : Component
{
    readonly HiveUiBehaviour hud;
    readonly ActionKeys keys;
    readonly MouseTrigger trigger;
    readonly PanelOverField[] panels;
    bool wasInTimedAction;
    long moveLiftFrame = -1;

    public DesktopControls(HiveUiBehaviour hud, CrosshairPicture picture)
    {
        this.hud = hud;
        Crosshair = new(hud, picture);
        keys = new(hud);
        trigger = new(hud, Crosshair, keys);
        panels =
        [
            new(hud.DropBoxLayout.View), new(hud.CraftNotifyButton.Button), new(hud.PlayerMapLayout.MiniMapButton),
            new(hud.TasksLayout.Header),
        ];
    }

    public Crosshair Crosshair { get; }

    /// <summary>The direction of the held movement keys, x to the east and y to the north; zero without any.</summary>
    public static Vector2 WalkDirection =>
        new(Axis(GameAction.MoveLeft, GameAction.MoveRight), Axis(GameAction.MoveDown, GameAction.MoveUp));

    JoystickLayout Sticks => hud.JoystickLayout;

    protected override void Created()
    {
        Object.Add(Crosshair);
        var move = Sticks.PositionButton;
        move.Object.Add(new KeyFinger(IsMoveFingerDown, () => Vector2.Normalize(WalkDirection) * move.Radius));
        Sticks.RotationButton.Object.Add(new KeyFinger(IsAimFingerDown, trigger.FingerOffset));
    }

    protected override void Disabled()
    {
        trigger.Reset();
        keys.Reset();
    }

    protected override void Update()
    {
        ShowDevice();
        if (hud.LocalRenderPlayer is not { } avatar) return;
        if (avatar.IsAnyProgressState && !wasInTimedAction && !Sticks.IsTouchLook) StandStill();
        keys.Update(avatar);
        var isLoaded = avatar is { HasActiveGun: true, HasBullets: true } or { HasActiveGrenadeGun: true };
        var isFighting = isLoaded && (trigger.IsRightHeld || Crosshair.IsNearEnemy);
        foreach (var panel in panels) panel.Update(isFighting, Sticks.IsTouchLook);
        wasInTimedAction = avatar.IsAnyProgressState;
    }

    static float Axis(GameAction less, GameAction more) => (KeyBindings.IsDown(more) ? 1 : 0) - (KeyBindings.IsDown(less) ? 1 : 0);

    // Asked before the interface hands out the touches, so that a click reaches the stick without losing a frame.
    bool IsAimFingerDown()
    {
        if (hud.LocalRenderPlayer is { } avatar) trigger.Update(avatar);
        return trigger.IsFingerDown;
    }

    bool IsMoveFingerDown() => WalkDirection != default && Clock.Frame != moveLiftFrame;

    /// <summary>A held stick cancels a timed action, so its start lets go of everything. Only a new press cancels it.</summary>
    void StandStill()
    {
        foreach (var action in MoveKeysPicture.Actions) KeyBindings.Consume(action);
        Sticks.PositionButton.Down = false;
        moveLiftFrame = Clock.Frame + 1; // also if another key goes down meanwhile, which is a new press
        trigger.LetGo();
    }

    void ShowDevice()
    {
        var isTouched = false;
        for (var i = 0; i < Pointers.Touches.Count; i++) isTouched |= Pointers.Touches[i].Id != Finger.MouseId;
        var isDesktopUsed = WalkDirection != default || Pointers.MouseDelta != default || Pointers.AnyBegan;
        if (isTouched || isDesktopUsed) Sticks.IsTouchLook = isTouched;
        Sticks.MoveKeys.ShowHeldKeys();
        Sticks.Mouse.IsLeftLit = trigger.IsLeftHeld;
        Sticks.Mouse.IsRightLit = trigger.IsRightHeld;
    }
}
