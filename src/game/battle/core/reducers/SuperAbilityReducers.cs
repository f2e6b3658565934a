/*
 * Turns super ability actions into effects on the player's body and weapon, and into triggers.
 * Applying activates the body first, then equips a gun or starts healing, depending on the item in
 * the ability slot. When the state returns to Accumulate, an ability gun in hand gives way to the
 * previous weapon. The reducers find body and player through SuperAbilityOwner and do nothing
 * unless both exist.
 */
using System.Diagnostics.CodeAnalysis;
using Game.Actors;

namespace Game.Battle.Core;

/// <summary>Activates a player's super ability: equips its weapon or starts healing.</summary>
public sealed class SuperAbilityApplyReducer : Reducer<SuperAbilityApplyAction>
{
    public override void Reduce(Engine engine, SuperAbilityApplyAction action)
    {
        if (!SuperAbilityOwner.TryFind(engine, action.Emitter, out var body, out var player)) return;
        // Comes before the item check, so abilities that need neither a gun nor healing are
        // activated too.
        body.UseSuperAbility();

        if (player.GetItem(DollSlotType.SuperAbility) is not { } item || GameMeta.GetItemDef(item) is not { } def) return;
        if (def.IsFlameGun() || def.IsGrenadeGun())
        {
            body.GunFire.CancelShootOnServer();
            engine.Dispatch(new EquipAction(action.Emitter, item.Id));
        }
        else if (def.IsHealDoT()) engine.Dispatch(new DamageOverTimeAction(action.Emitter, def, player, null));
        // Invisibility and acceleration are handled by the body itself.
    }
}

/// <summary>Reports the phases of a player's super ability, and restores the previous weapon when the ability ends.</summary>
public sealed class SuperAbilityStateReducer : Reducer<SuperAbilityStateAction>
{
    public override void Reduce(Engine engine, SuperAbilityStateAction action)
    {
        if (!SuperAbilityOwner.TryFind(engine, action.Emitter, out var body, out var player)) return;
        // Bots raise no trigger, but their weapon is still restored below.
        if (player.IsReal()) engine.GetTrigger<SuperAbilityStateTrigger>().Next(new(action.Emitter, action.State));

        // Both the ability's item and the weapon in hand must be ability guns: a player who has
        // already switched to, say, a knife keeps it.
        if (action.State == SuperAbilityState.Accumulate && IsWeapon(GameMeta.GetItemDef(body.SuperAbilityItemDefId)) &&
            IsWeapon(GameMeta.GetItemDef(player.ActiveWeapon())))
            engine.Dispatch(new EquipAction(action.Emitter, player.PreviousActiveWeaponId));
    }

    static bool IsWeapon(ItemDef? def) => def != null && (def.IsGrenadeGun() || def.IsFlameGun());
}

/// <summary>
/// Reports points for real players only; nothing is stored here.
/// </summary>
public sealed class SuperAbilityPointsReducer : Reducer<SuperAbilityPointsAction>
{
    public override void Reduce(Engine engine, SuperAbilityPointsAction action)
    {
        if (SuperAbilityOwner.TryFind(engine, action.Emitter, out _, out var player) && player.IsReal())
            engine.GetTrigger<SuperAbilityPointsTrigger>().Next(new(action.Emitter, action.Points));
    }
}

static class SuperAbilityOwner
{
    /// <summary>In a death match, players who wait for their respawn keep their ability.</summary>
    public static bool TryFind(Engine engine, byte identity, [NotNullWhen(true)] out IPlayerBody? body,
        [NotNullWhen(true)] out Player? player)
    {
        // The player is looked up only when a body was found, so a result of true guarantees that
        // both are set, as the attributes promise to callers.
        body = engine.Scene.GetRenderPlayer(identity, ignoreKill: engine.Hive.IsDeathMatchMode());
        player = body == null ? null : engine.World.GetPlayer(identity);
        return player != null;
    }
}
