using System.Diagnostics.CodeAnalysis;
using Game.Actors;

namespace Game.Battle.Core;

/// <summary>Uses a player's super ability: takes its weapon into the hand or begins to heal.</summary>
public sealed class SuperAbilityApplyReducer : Reducer<SuperAbilityApplyAction>
{
    public override void Reduce(Engine engine, SuperAbilityApplyAction action)
    {
        if (!SuperAbilityOwner.TryFind(engine, action.Emitter, out var body, out var player)) return;
        body.UseSuperAbility();

        if (player.GetItem(DollSlotType.SuperAbility) is not { } item || GameMeta.GetItemDef(item) is not { } def) return;
        if (def.IsFlameGun() || def.IsGrenadeGun())
        {
            body.GunFire.CancelShootOnServer();
            engine.Dispatch(new EquipAction(action.Emitter, item.Id));
        }
        else if (def.IsHealDoT()) engine.Dispatch(new DamageOverTimeAction(action.Emitter, def, player, null));
        // Invisibility and acceleration are states of the body.
    }
}

/// <summary>Tells a player of his ability's phases, and gives him back his weapon when its time is over.</summary>
public sealed class SuperAbilityStateReducer : Reducer<SuperAbilityStateAction>
{
    public override void Reduce(Engine engine, SuperAbilityStateAction action)
    {
        if (!SuperAbilityOwner.TryFind(engine, action.Emitter, out var body, out var player)) return;
        if (player.IsReal()) engine.GetTrigger<SuperAbilityStateTrigger>().Next(new(action.Emitter, action.State));

        if (action.State == SuperAbilityState.Accumulate && IsWeapon(GameMeta.GetItemDef(body.SuperAbilityItemDefId)) &&
            IsWeapon(GameMeta.GetItemDef(player.ActiveWeapon())))
            engine.Dispatch(new EquipAction(action.Emitter, player.PreviousActiveWeaponId));
    }

    static bool IsWeapon(ItemDef? def) => def != null && (def.IsGrenadeGun() || def.IsFlameGun());
}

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
    /// <summary>Who waits in a death match to come back still has his ability.</summary>
    public static bool TryFind(Engine engine, byte identity, [NotNullWhen(true)] out IPlayerBody? body,
        [NotNullWhen(true)] out Player? player)
    {
        body = engine.Scene.GetRenderPlayer(identity, ignoreKill: engine.Hive.IsDeathMatchMode());
        player = body == null ? null : engine.World.GetPlayer(identity);
        return player != null;
    }
}
