/*
 * Shows the death of players and zombies and the return of restored players. A kill records the
 * identity, stops the avatar, and pushes the body away from the kill's origin before later steps
 * are scheduled with After. Outside a death match the bodies of other players are deleted, while a
 * death match keeps them so that RenderRestorePlayer can revive the same avatar.
 */
using Game.Battle.Core;
using Game.Battle.Server;

namespace Game.Battle.Render;

// Kills and restores.
public sealed partial class HiveRenderBehaviour
{
    const double KillSprayDelay = 2;
    const double BotRelaunchDelay = 0.1;

    public void RenderKill(KillTriggerArg kill)
    {
        var killer = RenderWorld.GetRenderPlayer(kill.Emitter);
        if (RenderWorld.GetRenderPlayer(kill.Target) is not { } victim) return;
        killedPlayers.Add(kill.Target);
        RenderWorld.StopRenderPlayer(victim);
        // Points from the origin to the victim: a victim at x = 5 and an origin at x = 2 give +3,
        // a push away from the source. A killer that is not found is passed on as null.
        var fromOrigin = victim.Root.Position - kill.Origin.ToVector3();
        var weapon = GameMeta.GetItemDefByIndex(kill.ItemDefIndex);
        victim.RenderKill(KillPush.Calculate(killer?.Root, weapon, fromOrigin, KillPush.PlayerBlastFactor));

        // Outside a death match any local killer sprays; in one, only a VIP does.
        if (killer is { IsLocalPlayer: true } && (!HiveMemory.IsDeathMatch || killer.HiveActor.IsVip()))
            After(KillSprayDelay, () => SprayOnBody(killer, victim));
        if (HiveMemory.IsDeathMatch) return;
        // The local player's own avatar is not deleted.
        if (!victim.IsLocalPlayer) After(RenderWorld.RenderActorDestroyTime, () => RenderWorld.DeleteRenderPlayer(kill.Target));
        if (HiveMemory.Hive.IsGameWithAllies() && LocalPlayer?.IsAlly(victim) == true)
            UiBehaviour.PlayerMapLayout.SetActiveAllyIndicator(kill.Target, false);
    }

    public void RenderZombieKill(ZombieKillTriggerArg kill)
    {
        var killer = RenderWorld.GetRenderPlayer(kill.Emitter);
        if (RenderWorld.GetRenderZombie(kill.Target) is not { } victim) return;
        killedZombies.Add(kill.Target);
        RenderWorld.StopRenderZombie(victim);
        var fromOrigin = victim.Root.Position - kill.Origin.ToVector3();
        var weapon = GameMeta.GetItemDefByIndex(kill.ItemDefIndex);
        victim.RenderKill(KillPush.Calculate(killer?.Root, weapon, fromOrigin, KillPush.ZombieBlastFactor));
        // Zombies are deleted in every mode, death match included.
        After(RenderWorld.RenderActorDestroyTime, () => RenderWorld.DeleteRenderZombie(victim));
    }

    public void RenderRestorePlayer(RestorePlayerTriggerArg restore)
    {
        // Comes before the lookup, so that a player without an avatar can be created again from
        // the next snapshot.
        killedPlayers.Remove(restore.Target);
        if (RenderWorld.GetRenderPlayer(restore.Target, ignoreKill: true) is not { } avatar) return;
        // The subscriptions ended when the avatar was stopped. Subscribing clears the old ones
        // first, so a repeated restore does not double them.
        if (avatar.IsLocalPlayer) SubscribeLocalPlayerEvents(avatar);
        avatar.Restore(restore.Position.ToVector3());
        if (avatar.IsNpcActor) After(BotRelaunchDelay, () => RelaunchBot(avatar));
    }

    /// <summary>
    /// The body's position is read when the delay is over, so the spray lands where it came to rest
    /// by then.
    /// </summary>
    void SprayOnBody(RenderPlayer killer, RenderPlayer victim) =>
        WireBehaviour.SendSprayDrawMounting(killer.Identity, ProgressState.Done, victim.GetRagDollPosition().ToPosition2());

    static void RelaunchBot(RenderPlayer avatar)
    {
        // The zone or a blast may have killed it again in the meantime.
        if (!avatar.IsKilled) avatar.Object.Get<NpcRenderPlayer>()?.Launch();
    }
}
