/*
 * Drives a match without real players or bots. Each step takes two calls: Decide looks at the
 * world and fills the shared list of actions, then Play dispatches that list to the engine and
 * advances the match by one step. Decide also counts the steps, and that count spreads the slow
 * deeds of the fighters over time. Decide clears the list first, so its result holds only until
 * the next call; a second Play without a new Decide would dispatch the same actions again.
 */
using System.Numerics;
using Game.Actors;
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Util;
using GameEngine;

namespace App.Bench.Battle;

/// <summary>A match whose players and zombies follow a simple script: go there, take this, craft, shoot, throw, mount.</summary>
public sealed class BareFight(EntireHive hive, SettingsDef? settings = null) : BareMatch(hive, settings)
{
    const float Speed = 5;

    readonly List<Game.Battle.Core.Action> actions = [];
    /// <summary>
    /// The last firing state sent for each player; a missing entry counts as not firing.
    /// </summary>
    readonly Dictionary<byte, bool> firing = [];
    long steps;

    /// <summary>Thinks for everybody. Nothing happens yet.</summary>
    public IReadOnlyList<Game.Battle.Core.Action> Decide()
    {
        actions.Clear();
        steps++;
        // Until the match starts, only the first call yields actions: one landing place for each
        // player. Later calls return an empty list.
        if (World.StartsAfter(RichTime.UnixTime()) > 0)
        {
            if (steps == 1) Drop();
            return actions;
        }
        foreach (var player in World.GetAllPlayers())
            if (!player.IsDead() && Scene.GetRenderPlayer(player.Identity) is BareBody body) Think(player, body);
        // Zombies may be null in a match without them.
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

    void Think(Player player, BareBody body)
    {
        var id = player.Identity;
        var enemy = Scene.Nearest(body, 40);
        Walk(player, body, enemy);

        if (IsTurn(id, 10) && NearestItem(player) is { } item) actions.Add(new TakeAction(id, item.Item.Id, 0));
        // Find stops at the first box within 4, so an empty one there means no take in this turn,
        // even if another box is near.
        if (IsTurn(id, 30, 5) && World.GetDropBoxes().Find(b => Distance(player, b.Position) < 4) is { Items: [var first, ..] } box)
            actions.Add(new TakeAction(id, first.Id, box.Id));
        // The step count picks the formula: at step 305 with 4 formulas it is index 1. The list
        // must not be empty, since a remainder by zero throws.
        if (IsTurn(id, 300) && HiveMemory.Hive.GetActorFormulas(id) is var formulas)
            actions.Add(new AssembleAction(id, ProgressState.Start, formulas[(int)(steps % formulas.Count)].Id));
        if (player.Health < 50 && IsTurn(id, 120) && player.HasMedKit(out var kit)) actions.Add(new ConsumeAction(id, kit!.Id, ProgressState.Start));
        if (IsTurn(id, 200) && player.HasTrap(out var trap))
            actions.Add(new TrapAction(id, ProgressState.Start, trap!.Id, player.Orientation.Position3.ToPosition2()));

        // True only with an enemy at hand, which is why the throw below may use it without a null
        // check.
        var isNear = enemy != null && Vector3.Distance(enemy.Position, body.Position) < 14;
        if (isNear && IsTurn(id, 90) && player.HasThrowable(out var grenade))
            actions.Add(new ThrowAction(id, grenade!.Id, enemy!.Position.ToPosition2(), 800));
        if (isNear && !player.HasActiveWeapon()) actions.Add(new MeleeAction(id));
        // A gun action is sent only when the state changes, not in each step. Even identities use
        // automatic fire, odd ones aimed fire, and leaving the range of 14 sends the default
        // input.
        if (firing.GetValueOrDefault(id) != isNear && player.HasActiveWeapon())
        {
            var how = id % 2 == 0 ? GunInput.State.AutoFire : GunInput.State.AimFire;
            actions.Add(new GunAction(id, new GunInput(isNear ? how : default)));
            firing[id] = isNear;
        }
    }

    void Walk(Player player, BareBody body, BareBody? enemy)
    {
        var zone = Engine.ZoneSystem;
        var center = zone.Center.ToVector3();
        // Beyond 80 percent of the radius the way to the center comes before any enemy: with a
        // radius of 100, from a distance of 80 on.
        var isOutside = zone.Exist && Vector3.Distance(body.Position, center) > zone.Radius * 0.8f;
        var goal = isOutside || enemy == null ? center : enemy.Position;
        var position = body.Position;
        // Those who fight circle each other, for nobody stands still.
        if (isOutside || Vector3.Distance(position, goal) > 5) position = Directions.Towards(position, goal, Speed / 30);
        else position += Directions.OnGround(Directions.YawOf(goal - position) + 90) * (Speed / 60);
        // The yaw is taken from the new position, so the player faces the enemy even while
        // stepping sideways. The move itself waits in the list until Play.
        var yaw = Directions.YawOf((enemy?.Position ?? goal) - position);
        actions.Add(new OrientationAction(player.Identity, new(position.ToPosition3(), new(yaw), Orientation.State.Move)));
    }

    void Think(Zombie zombie)
    {
        var position = zombie.Orientation.Position3.ToVector3();
        // Walking is written straight to the zombie here, 0.1 a step towards a player within 12;
        // only the strike, within 1.5 and one step in 45, goes through the list.
        if (Scene.Nearest(Scene.Zombie(zombie.Identity), 12, body => body.ActorType == ActorType.Player) is not { } prey) return;
        if (Vector3.Distance(position, prey.Position) > 1.5f)
            zombie.Orientation = new(Directions.Towards(position, prey.Position, 3 / 30f).ToPosition3(), zombie.Orientation.Rotation, Orientation.State.Sprint);
        else if (IsTurn(zombie.Identity, 45)) actions.Add(new ZombieMeleeAction(zombie.Identity));
    }

    WorldItem? NearestItem(Player player) => World.GetAllWorldItems().Find(item => Distance(player, item.Position) < 4 && !IsUseless(player, item));

    /// <summary>
    /// A third gun is left lying once the player holds two; an item without a definition is never
    /// useless.
    /// </summary>
    static bool IsUseless(Player player, WorldItem item) =>
        GameMeta.GetItemDef(item.Item) is { } def && def.IsGun() && player.DollGuns().Count == 2;

    static float Distance(Player player, Position2 position) => Position2.Distance(player.Orientation.Position3.ToPosition2(), position);
}
