/*
 * Plays a whole match by script, to put load on the rules. Decide and Play are meant to alternate:
 * Decide fills the shared list of actions from the present state of the world, and Play dispatches
 * them in that order and steps the clock once. Playing twice would send the same actions again.
 * The step counter gives everybody his turns and the firing table remembers each trigger, so both
 * carry over from one decision to the next.
 */
using System.Numerics;
using Game.Actors;
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Util;
using GameEngine;

namespace Workbench.Bench.Battle;

/// <summary>
/// A match whose players and zombies follow a simple script: loot, build, shoot, throw, mount, heal, and stay inside the zone.
/// </summary>
public sealed class BareFight(EntireHive hive, SettingsDef? settings = null) : BareMatch(hive, settings)
{
    const float Sight = 40;

    /// <summary>
    /// Decide returns this very list and clears it at the next call, so whoever wants to keep the
    /// actions must copy them.
    /// </summary>
    readonly List<Game.Battle.Core.Action> actions = [];
    /// <summary>
    /// The trigger state last sent for each player. No entry means that it is released.
    /// </summary>
    readonly Dictionary<byte, bool> firing = [];
    long steps;

    /// <summary>Thinks for everybody. Nothing happens yet.</summary>
    public IReadOnlyList<Game.Battle.Core.Action> Decide()
    {
        actions.Clear();
        steps++;
        if (World.StartsAfter(HiveMemory.Now) > 0)
        {
            // The landing places are sent once, with the first decision. The steps up to the start
            // then pass without actions.
            if (steps == 1) Drop();
            return actions;
        }
        foreach (var player in World.GetAllPlayers())
            if (!player.IsDead() && Scene.GetRenderPlayer(player.Identity) is BareBody body) Think(player, body);
            else firing.Remove(player.Identity); // who comes back presses the trigger anew
        foreach (var zombie in World.Zombies ?? [])
            if (!zombie.IsDead()) Think(zombie);
        return actions;
    }

    /// <summary>Does all that was decided, and lets one logic step pass.</summary>
    public void Play()
    {
        foreach (var action in actions) Engine.Dispatch(action);
        Step();
    }

    // Everybody chooses to land a little beside the place that he was given.
    void Drop()
    {
        foreach (var player in World.GetAllPlayers())
            actions.Add(new PositionAction(player.Identity, player.Orientation.Position3.ToPosition2().GetNearbyRandomPosition(5)));
    }

    // Everybody has his turn for the slow things at another time.
    bool IsTurn(int identity, int everySteps, int shift = 0) => (steps + identity * 7 + shift) % everySteps == 0;

    /// <summary>
    /// Walk comes first, so the turn towards the enemy is dispatched before the shot. The record
    /// changes only when the actions are played, so all distances here are those from before the
    /// step.
    /// </summary>
    void Think(Player player, BareBody body)
    {
        var id = player.Identity;
        var gun = GameMeta.GetItemDef(player.ActiveWeapon());
        var enemy = Scene.Nearest(body, Sight);
        Walk(player, body, enemy, gun);

        // With 30 steps a second a turn in 10 comes three times a second and one in 120 every four
        // seconds. Player 1 has this one at steps 3, 13 and 23, player 2 at 6 and 16.
        if (IsTurn(id, 10) && NearestItem(player, 4) is { } item) actions.Add(new TakeAction(id, item.Item.Id, 0));
        if (IsTurn(id, 30, 5)
            && World.GetDropBoxes()
                .Find(b => b.Type == DropBoxType.Player && Distance(player, b.Position) < 4) is { Items: { } inside } box &&
            inside.Find(i => IsUseful(player, i)) is { } found)
            actions.Add(new TakeAction(id, found.Id, box.Id));
        if (IsTurn(id, 120) && NextFormula(player) is { } formula) actions.Add(new AssembleAction(id, ProgressState.Start, formula.Id));
        if (player.Health < player.MaxHealth() / 2 && IsTurn(id, 120) && player.HasMedKit(out var kit))
            actions.Add(new ConsumeAction(id, kit.Id, ProgressState.Start));
        if (IsTurn(id, 200) && player.HasTrap(out var trap))
            actions.Add(new TrapAction(id, ProgressState.Start, trap.Id, player.Orientation.Position3.ToPosition2()));

        // Without an enemy the distance is the largest float, so every range test below fails and
        // the enemy is not touched.
        var distance = enemy == null ? float.MaxValue : Vector3.Distance(enemy.Position, body.Position);
        if (distance < 14 && IsTurn(id, 90) && player.HasThrowable(out var grenade))
            actions.Add(new ThrowAction(id, grenade.Id, enemy!.Position.ToPosition2(), 800));
        if (distance < 3 && gun == null) actions.Add(new MeleeAction(id));
        var fires = gun != null && distance < gun.Distance;
        // Only a change of the trigger is sent, not its state at each step. A player who has never
        // fired counts as released and sends nothing.
        if (firing.GetValueOrDefault(id) == fires) return;
        // Even identities fire automatically and odd ones aimed, so that both ways are exercised
        // in one match.
        var how = id % 2 == 0 ? GunInput.State.AutoFire : GunInput.State.AimFire;
        actions.Add(new GunAction(id, new GunInput(fires ? how : default)));
        firing[id] = fires;
    }

    void Walk(Player player, BareBody body, BareBody? enemy, ItemDef? gun)
    {
        var zone = Engine.ZoneSystem;
        var center = zone.Center.ToVector3();
        var position = body.Position;
        // People turn back before they reach the edge: in a zone of radius 60 they do so from 48
        // on.
        var isOutside = zone.Exist && Vector3.Distance(position, center) > zone.Radius * 0.8f;
        // Who is armed seeks a fight, the others arm themselves first.
        var seeks = gun != null ? enemy : null;
        var goal = isOutside ? center : seeks?.Position ?? NearestItem(player, Sight)?.Position.ToVector3() ?? enemy?.Position ?? center;

        // Speed is per second and a step is a thirtieth of one, hence the division by 30. Circling
        // goes at half that pace. With a gun that reaches 15, a player closes in until 9 and then
        // moves at right angles to the enemy.
        var speed = GameMeta.GetActorDef().Speed * (gun is { RunSpeedMultiplier: > 0 } ? gun.RunSpeedMultiplier : 1);
        // Those who fight circle each other, for nobody stands still.
        if (isOutside || seeks == null || Vector3.Distance(position, goal) > gun!.Distance * 0.6f)
            position = Directions.Towards(position, goal, speed / 30);
        else position += Directions.OnGround(Directions.YawOf(goal - position) + 90) * (speed / 60);
        // Measured from the new position, and towards the enemy even if the way leads elsewhere,
        // so people can shoot while they flee the zone.
        var yaw = Directions.YawOf((enemy?.Position ?? goal) - position);
        actions.Add(new OrientationAction(player.Identity, new(position.ToPosition3(), new(yaw), Orientation.State.Move)));
    }

    void Think(Zombie zombie)
    {
        var def = HiveMemory.Hive.GetZombie(zombie.Identity)!;
        var position = zombie.Orientation.Position3.ToVector3();
        if (Scene.Nearest(Scene.Zombie(zombie.Identity), def.EnemyDetectRange, body => body.ActorType == ActorType.Player) is not { } prey)
            return;
        // A running zombie's record is written at once and not queued, so the zombies after it
        // already see the new place. Only the blow waits for Play.
        if (Vector3.Distance(position, prey.Position) > def.AttackRange)
            zombie.Orientation = new(Directions.Towards(position, prey.Position, def.RunSpeed / 30).ToPosition3(),
                zombie.Orientation.Rotation, Orientation.State.Sprint);
        else if (IsTurn(zombie.Identity, 45)) actions.Add(new ZombieMeleeAction(zombie.Identity));
    }

    /// <summary>Something that he can pay: a gun as long as he has only a half-built one, then whatever comes next.</summary>
    Formula? NextFormula(Player player)
    {
        // Until a finished gun is held only gun formulas pass the filter, and afterwards only the
        // others. The step counter then picks among those that can be paid.
        var hasGun = player.DollGuns().Exists(g => GameMeta.GetItemDef(g.Item) is { Level: > 0 });
        var formulas = HiveMemory.Hive
            .GetActorFormulas(player.Identity)
            .FindAll(f => f.Resource1 <= player.Resource1 && f.Resource2 <= player.Resource2 &&
            (GameMeta.GetItemDef(f.OutputItemDefId)?.IsGun() ?? false) != hasGun);
        return formulas.Count > 0 ? formulas[(int)(steps % formulas.Count)] : null;
    }

    WorldItem? NearestItem(Player player, float range)
    {
        WorldItem? nearest = null;
        foreach (var item in World.GetAllWorldItems())
        {
            var distance = Distance(player, item.Position);
            // The range shrinks to each item found, so a later one must be strictly nearer to
            // replace it.
            if (distance >= range || !IsUseful(player, item.Item)) continue;
            (nearest, range) = (item, distance);
        }
        return nearest;
    }

    /// <summary>
    /// Guns are wanted up to two, ammo and throwables as long as there is room, and everything else
    /// that has a definition always.
    /// </summary>
    static bool IsUseful(Player player, Item item) => GameMeta.GetItemDef(item) is { } def &&
        (def.IsGun() ? player.DollGuns().Count < 2 : def.IsAmmo() ? player.CanTakeAmmo() : !def.IsThrowable() || player.CanTakeGrenade());

    static float Distance(Player player, Position2 position) => Position2.Distance(player.Orientation.Position3.ToPosition2(), position);
}
