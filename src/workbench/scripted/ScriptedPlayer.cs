using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Render;
using Game.Ui;
using GameEngine;

namespace Workbench.Scripted;

/// <summary>
/// Plays one battle as a fair, average person would: through the mouse and the keys alone, knowing only what the window shows.
/// It chooses a drop zone, loots, crafts, heals, fights and keeps inside the zone. The result screen is left to the caller.
/// </summary>
[UpdateOrder(AfterCrosshair)]
public sealed class ScriptedPlayer : Component
{
    internal const int AfterCrosshair = 2;

    const float LookSeconds = 0.1f, HealBelow = 0.65f;

    readonly HiveUiBehaviour hud;
    readonly Hands hands = new();
    readonly Route route = new();
    readonly Random random;
    readonly Looting looting;
    readonly Fighting fighting;
    Vector3? item, stroll;
    double lookAt, strollUntil, healAt;

    ScriptedPlayer(HiveUiBehaviour hud, int seed)
    {
        this.hud = hud;
        random = new(seed);
        looting = new(hud, hands);
        fighting = new(hud, hands, random);
    }

    /// <summary>The point of the map to land on; null keeps the one that the match offers.</summary>
    public Vector2? DropZone { get; set; }

    /// <summary>A place to walk to when nothing else is to do, such as the one that a tutorial points at.</summary>
    public Vector3? Destination { get; set; }

    /// <summary>The enemy that it is fighting now.</summary>
    public RenderActor? Enemy => fighting.Enemy;

    RenderPlayer Me => hud.LocalRenderPlayer!;

    /// <summary>Takes over the mouse and the keys until the loaded battle scene ends.</summary>
    public static ScriptedPlayer Join(int seed = 1)
    {
        var hud = Scenes.FindComponent<HiveUiBehaviour>() ?? throw new InvalidOperationException("No battle is loaded.");
        return hud.Object.Add(new ScriptedPlayer(hud, seed));
    }

    protected override void Disabled()
    {
        hands.BeginFrame();
        hands.LetGo();
    }

    protected override void LateUpdate()
    {
        hands.BeginFrame();
        if (hud.LocalRenderPlayer is not { IsKilled: false, Player: not null } || !hud.PlayLayoutRoot.Active) hands.LetGo();
        else if (hud.MatchOnboardingLayout.Object.Active) ChooseDropZone();
        else Play();
    }

    void ChooseDropZone()
    {
        if (DropZone is not { } point) return;
        var map = hud.MatchOnboardingLayout.MapLayout.MapContainer;
        if (hands.ClickAt(map.ToScreen(MapSpace.ToDrawing(point)))) DropZone = null;
    }

    void Play()
    {
        if (Clock.Seconds >= lookAt)
        {
            lookAt = Clock.Seconds + LookSeconds;
            fighting.Look();
            item = looting.FindItem(Me.Position, IsOnTheWay);
            if (!Me.IsBlockPlayerUi) looting.ChooseGun(Enemy == null && looting.IsNearGun(Me.Position));
        }
        var isArmed = Looting.IsArmed(Me.Player!);
        if (Enemy is { } enemy && isArmed)
        {
            fighting.Shoot(enemy);
            WalkTo(MustRun ? SafeArea.Center : fighting.Footwork(enemy));
            return;
        }

        hands.LetGo();
        if (Enemy is { } attacker) fighting.Stab(attacker);
        var mayRest = Enemy == null && !MustRun;
        if (mayRest && (Me.IsAnyProgressState || Heal() || looting.Craft()) || looting.TakeFromPanel()) return;
        if (hud.CraftingLayout.IsOpened) hands.Tap(GameAction.Back);
        WalkTo(item ?? Destination ?? Stroll());
    }

    bool Heal()
    {
        var player = Me.Player!;
        if (player.Health > HealBelow * player.MaxHealth() || !player.HasMedKit(out _)) return false;
        if (Clock.Seconds < healAt) return true;
        healAt = Clock.Seconds + 1;
        hands.Tap(GameAction.Medkit);
        return true;
    }

    void WalkTo(Vector3 goal) => hands.Walk(route.Direction(Me.Position, goal));

    /// <summary>The white circle on the map; the whole map before there is one.</summary>
    (Vector3 Center, float Radius) SafeArea => hud.ZoneBehaviour.SafeArea ?? (default, MapManager.MapSize / 2);

    /// <summary>The zone closes in on the player. The last circle is too small to stand in, so near its middle is safe enough.</summary>
    bool MustRun => hud.ZoneBehaviour.IsShrinking && OutsideBy(Me.Position) > 0 && Vector3.Distance(Me.Position, SafeArea.Center) > 6;

    float OutsideBy(Vector3 point) => Vector3.Distance(point, SafeArea.Center) - SafeArea.Radius;

    /// <summary>Outside the safe area, only a short detour is worth it, and none while the zone closes in.</summary>
    bool IsOnTheWay(Vector3 point) => OutsideBy(point) < 0 || !MustRun && OutsideBy(point) < OutsideBy(Me.Position) + 4;

    /// <summary>A point well inside the safe area, and a new one whenever that is reached or no longer safe.</summary>
    Vector3 Stroll()
    {
        if (stroll is { } old && Clock.Seconds < strollUntil && Vector3.Distance(old, Me.Position) > 2 && OutsideBy(old) <= 0) return old;
        var (center, radius) = SafeArea;
        strollUntil = Clock.Seconds + 20;
        return (stroll = center + Directions.OnGround(360 * random.NextSingle()) * radius * 0.6f * random.NextSingle()).Value;
    }
}
