using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Tutorial;
using Game.Ui;
using Game.Util;
using GameEngine;

namespace Workbench.Scripted;

/// <summary>
/// Plays the first battle as a willing newcomer would, through the mouse and the keys alone. It goes by what the overlay and the
/// window show, so it can take over at any moment.
/// </summary>
[UpdateOrder(ScriptedPlayer.AfterCrosshair)]
public sealed class ScriptedPupil : Component
{
    /// <summary>Seconds that a press gets to take effect; a second one would toggle the crafting panel.</summary>
    const double PressPause = 0.5;

    /// <summary>Where the arrows on the ground lead.</summary>
    static readonly Vector3 yard = new(8, 0, 8.5f);

    readonly HiveUiBehaviour hud;
    readonly TutorialUiBehaviour overlay;
    readonly Hands hands = new();
    readonly Route route = new();
    readonly Fighting fighting;
    readonly Dictionary<object, double> firstSeen = [];
    double nextPressAt;
    bool knowsKeys;

    ScriptedPupil(HiveUiBehaviour hud, TutorialUiBehaviour overlay)
    {
        this.hud = hud;
        this.overlay = overlay;
        fighting = new(hud, hands, new(1));
    }

    /// <summary>How long it looks at each lesson before it acts. With 0 it does everything as early as it can.</summary>
    public double ReadingSeconds { get; set; } = 1;

    /// <summary>Takes over the mouse and the keys until the loaded first battle ends.</summary>
    public static ScriptedPupil Join()
    {
        var overlay = Scenes.FindComponent<TutorialUiBehaviour>() ?? throw new InvalidOperationException("No first battle is loaded.");
        return overlay.Object.Add(new ScriptedPupil(Scenes.FindComponent<HiveUiBehaviour>(alsoInactive: true)!, overlay));
    }

    protected override void Disabled()
    {
        hands.BeginFrame();
        hands.LetGo();
    }

    protected override void LateUpdate()
    {
        hands.BeginFrame();
        if (hud.LocalRenderPlayer is not { Player: { } player } me) return;
        knowsKeys |= ReadingSeconds == 0 || overlay.PositionTutorial.Active || overlay.CurrentHint > BattleHint.Move || me.HasAnyWeapon;
        var zombie = RenderWorld.GetRenderZombies().Where(zombie => zombie.IsRunning).MinBy(fighting.DistanceTo);
        if (zombie != null && hud.JoystickLayout.RotationButton.IsRunning && me.HasActiveGun)
        {
            Fight(me, zombie);
            return;
        }

        hands.LetGo();
        if (me.IsAnyProgressState) return;
        if (overlay.WeaponCraftHint is { Active: true, Target: { } formula })
        {
            if (HasRead(formula) && hands.ClickAt(formula)) nextPressAt = Clock.Seconds + PressPause;
        }
        else if (overlay.InventoryTapHint.Active) Press(GameAction.Crafting);
        else if (hud.DropBoxLayout.IsOpened) Press(GameAction.TakeLoot);
        else if (knowsKeys && HasRead(route)) Walk(me, player);
    }

    void Fight(RenderPlayer me, RenderZombie zombie)
    {
        // The zombies of a wave appear together, so they are all read at once.
        var isReady = RenderWorld.GetRenderZombies().Count(other => other.IsRunning && HasRead(other)) > 0;
        if (isReady) fighting.Shoot(zombie);
        else hands.HoldTrigger(false);
        var isFar = fighting.DistanceTo(zombie) > 0.7f * me.GunRange;
        hands.Walk(isReady && isFar ? route.Direction(me.Position, zombie.Position) : default);
    }

    void Walk(RenderPlayer me, Game.Actors.Player player)
    {
        var wanted = HiveMemory.World.GetAllWorldItems()
            .Where(lying => player.HasAnyWeapon() ? IsScrapInYard(lying) : lying.Item.IsGun())
            .Select(lying => lying.Position.ToVector3());
        hands.Walk(route.Direction(me.Position, wanted.DefaultIfEmpty(yard).MinBy(place => Vector3.Distance(place, me.Position))));
    }

    static bool IsScrapInYard(WorldItem lying) => lying.Position.ToVector3() is { X: > 5 } && lying.Item.IsAutoTake();

    void Press(GameAction action)
    {
        if (!HasRead(action) || Clock.Seconds < nextPressAt) return;
        nextPressAt = Clock.Seconds + PressPause;
        hands.Tap(action);
    }

    bool HasRead(object lesson)
    {
        firstSeen.TryAdd(lesson, Clock.Seconds);
        return Clock.Seconds >= firstSeen[lesson] + ReadingSeconds;
    }
}
