/*
 * Marks the victim as killed, announces the kill and then credits the killer in the trackers.
 * Outside death match, CallKill scatters loot and drops the inventory. In death match, CallRestore
 * leaves the inventory alone, empties the hand and sets a timer, after which Restore brings the
 * player back near the home point. KillsSystem holds the dead: AddPlayer runs before anything is
 * dispatched on both paths, since other reducers ask it before they dispatch a kill, and Restore
 * removes the entry.
 */
using System.Numerics;
using Game.Actors;
using Game.Battle.Server;

namespace Game.Battle.Core;

/// <summary>Kills a player. In a death match the player respawns after a few seconds.</summary>
public sealed class KillPlayerReducer : Reducer<KillAction>
{
    const float RestoreRadius = 10;

    public override void Reduce(Engine engine, KillAction action)
    {
        if (engine.Hive.IsDeathMatchMode()) CallRestore(engine, action);
        else CallKill(engine, action);
        TrackKills(engine, action);
        TrackKillWeapon(engine, action);
    }

    /// <summary>
    /// Called first on both paths, so a missing target stops the kill before anything is recorded.
    /// </summary>
    static Player GetTarget(Engine engine, KillAction action) => engine.World.GetPlayer(action.Target) ??
        throw new InvalidOperationException($"Player {action.Target} was killed but is not in the world.");

    public void CallKill(Engine engine, KillAction action)
    {
        var target = GetTarget(engine, action);
        engine.KillsSystem.AddPlayer(action.Target);
        engine.Dispatch(new DynamicAction(true, action.Target, target.Orientation.Position3, false));
        if (target.GetAllItemIdsExceptSuperAbilities() is { Count: > 0 } ids) engine.Dispatch(new DropAction(action.Target, ids));
        RaiseKill(engine, action);
        if (target.IsReal()) engine.GetTrigger<DeathTrigger>().Next(action.Target);
    }

    public void CallRestore(Engine engine, KillAction action)
    {
        var target = GetTarget(engine, action);
        engine.KillsSystem.AddPlayer(action.Target);
        // The victim is registered as killed by now, so the lookup has to ignore that.
        if (engine.Scene.GetRenderPlayer(action.Target, ignoreKill: true) is { } body)
        {
            body.ResetUseAnySuperAbility();
            body.DamageOverTime.CancelAllDamageOverTime();
        }
        // Must be read before the EquipAction below, which clears the active weapon and overwrites
        // the previous one. If the active weapon is the super ability, say 7, and the previous was
        // 3, the player comes back with 3. Without a super ability the comparison is with null,
        // and the active weapon is kept.
        var weapon = target.ActiveWeaponId == target.GetSuperAbilityWeapon()?.Item.Id
            ? target.PreviousActiveWeaponId
            : target.ActiveWeaponId;
        engine.Dispatch(new EquipAction(action.Target, 0));
        RaiseKill(engine, action);
        engine.Dispatch(new DynamicAction(true, action.Target, target.Orientation.Position3, true));
        var home = engine.Hive.GetPlayer(action.Target)!.Point;
        engine.Timer(TimeSpan.FromSeconds(HiveConfig.RestorePlayerTime), () => Restore(engine, target, home, weapon));
    }

    static void Restore(Engine engine, Player player, UnitPoint home, int weapon)
    {
        // From here on the other reducers can dispatch a kill for this player again.
        engine.KillsSystem.RemovePlayer(player.Identity);

        // A random point in the unit circle is scaled by 10 and laid on the ground: (0.5, -0.2)
        // moves the point 5 along X and -2 along Z, before it is put on the nav mesh.
        var offset = Chance.InsideUnitCircle() * RestoreRadius;
        var point = home.ToVector3() + new Vector3(offset.X, 0, offset.Y);
        engine.Scene.PutPointOnNavMesh(ref point);
        var position = point.ToPosition3();
        player.Orientation = new Orientation(position, player.Orientation.Rotation, player.Orientation.States);
        player.SyncImmortalTime();
        player.SetMaxHealth();
        player.ClearArmor();
        engine.GetTrigger<RestorePlayerTrigger>().Next(new(player.Identity, position));

        // The player may have dropped the weapon, or may have held none.
        if (player.GetItem(weapon) == null) weapon = player.DollGuns().FirstOrDefault()?.Item.Id ?? 0;
        engine.Dispatch(new EquipAction(player.Identity, weapon));
    }

    static void RaiseKill(Engine engine, KillAction action) =>
        engine.GetTrigger<KillTrigger>().Next(new(action.Emitter, action.Target, action.Origin, action.ItemDefIndex));

    public void TrackKills(Engine engine, KillAction action)
    {
        engine.Kills.Track(action.Emitter, action.Target, action.ItemDefIndex);
        engine.Tracker.Increment(action.Emitter, Keys.KillPlayers, 1);
        engine.Tracker.Increment(action.Emitter, Keys.Kill, 1);
    }

    /// <summary>
    /// An item that is unknown or of another type adds nothing here and leaves only the general
    /// counters of TrackKills.
    /// </summary>
    public void TrackKillWeapon(Engine engine, KillAction action)
    {
        int? key = GameMeta.GetItemDefByIndex(action.ItemDefIndex)?.Type switch
        {
            ItemDef.TypePistol => Keys.KillPlayersPistol,
            ItemDef.TypeAssault => Keys.KillPlayersAutorifle,
            ItemDef.TypeShotgun => Keys.KillPlayersShotgun,
            ItemDef.TypeSmg => Keys.KillPlayersSmg,
            ItemDef.TypeMachineGun => Keys.KillPlayersMachinegun,
            ItemDef.TypeSniper => Keys.KillPlayersSniper,
            ItemDef.TypeMelee => Keys.KillPlayersKinfe,
            ItemDef.TypeGrenade => Keys.KillPlayersThrowable,
            ItemDef.TypeTrap => Keys.KillPlayersTrap,
            _ => null,
        };
        if (key != null) engine.Tracker.Increment(action.Emitter, key.Value, 1);
    }
}
