/*
 * Plays battle events on the avatars they concern. Each handler looks its actors up by identity in
 * RenderWorld, then starts an animation, a sound, a damage effect or a HUD notice. Strikes begin
 * their animation at once and put the hit off with After, so that it falls on the moment of
 * contact. Whether a lookup passes ignoreKill decides if a killed actor still takes part, so that
 * argument matters when a handler is changed.
 */
using Game.Battle.Core;
using Game.Ui;

namespace Game.Battle.Render;

// Hits, shots, throws and timed actions. An event about an actor that is not shown changes nothing.
public sealed partial class HiveRenderBehaviour
{
    // Seconds from the start of a strike's animation to the moment it lands.
    const double KnifeHitDelay = 0.05, ZombieHitDelay = 0.4;

    const float TrapExplosionHeight = 0.25f;

    public void RenderMeleeDamage(MeleeTriggerArg strike)
    {
        // The attacker is found even if its own kill was handled first, so a strike made just
        // before death is still shown.
        if (RenderWorld.GetRenderPlayer(strike.Emitter, ignoreKill: true) is not { } attacker) return;
        attacker.InputMelee().Forget();
        // No target means a miss, whose sound plays without the hit delay.
        if (RenderWorld.GetRenderActor(strike.ActorType, strike.Target, ignoreKill: true) is not { } target)
        {
            attacker.MainAudioSource.PlaySound(Sound.KnifeMissClip);
            return;
        }
        After(KnifeHitDelay, () =>
        {
            attacker.MainAudioSource.PlaySound(Sound.KnifeClip);
            // The target was looked up before the delay and may have stopped since, so its state
            // is checked again at the moment of landing. The sound and the HUD notice do not
            // depend on it.
            if (target.IsRunning) target.RenderActiveDamage(attacker.Root, DamageType.Critical, strike.Health);
            UiBehaviour.RenderDamage(attacker, target);
        });
    }

    public void RenderZombieDamage(ZombieMeleeArg strike)
    {
        if (RenderWorld.GetRenderZombie(strike.Emitter) is not { } zombie) return;
        zombie.Attack();
        After(ZombieHitDelay, () =>
        {
            // Looked up only when the blow lands: a player killed within those 0.4 seconds gets
            // neither the sound nor the damage.
            if (RenderWorld.GetRenderPlayer(strike.Target) is not { } target) return;
            zombie.PlayAttackSound();
            if (strike.Health == 0) return; // the training zombies are harmless
            target.RenderActiveDamage(zombie.Root, DamageType.Base, strike.Health);
            if (target.IsLocalPlayer) UiBehaviour.RenderDamage(null, target);
        });
    }

    /// <summary>A grenade's blast is played by its projectile; only a trap's is played here.</summary>
    public void RenderExplodeTrigger(ExplosionTriggerArg explosion)
    {
        // An unknown item index ends the event before the vibration, the blast and the damage.
        if (GameMeta.GetItemDefByIndex(explosion.ItemDefIndex) is not { } itemDef) return;
        if (RenderWorld.GetRenderPlayer(explosion.Emitter, ignoreKill: true) is { IsLocalPlayer: true }) Vibrations.SetHeavyMode();
        if (itemDef.IsTrap()) RenderWorld.RentExplosion(ExplosionType.Trap).Play(explosion.Position.ToVector3().Lift(TrapExplosionHeight));
        // Health is the damage the item deals, and each listed actor is shown the same full
        // amount. Items that deal none stop here.
        if (itemDef.Health <= 0) return;
        RenderBlastDamage(ActorType.Player, explosion.Actors, itemDef.Health);
        RenderBlastDamage(ActorType.Zombie, explosion.Zombies, itemDef.Health);
    }

    public void RenderShotDamage(ShotTriggerArg shot)
    {
        if (RenderWorld.GetRenderPlayer(shot.Emitter) is not { HasActiveGun: true } shooter) return;
        // May be null when the shot hit nobody; the shot is still queued and the HUD is still
        // told.
        var target = RenderWorld.GetRenderActor(shot.ShotParams.GetTargetType(), shot.Target, ignoreKill: true);
        shooter.AddShotToQueue(shot, target);
        UiBehaviour.RenderDamage(shooter, target);
    }

    public void RenderShootState(ShootStateTriggerArg arg)
    {
        if (RenderWorld.GetRenderPlayer(arg.Emitter) is not { HasActiveGun: true } shooter) return;
        if (arg.State == ProgressState.Start) shooter.StartShoot();
        else shooter.DoneShoot();
    }

    public void RenderThrowTrigger(ThrowTriggerArg arg)
    {
        if (RenderWorld.GetRenderPlayer(arg.Emitter) is not { } thrower) return;
        // The throwable is tested first and only one branch runs. With neither active, for
        // instance after a weapon change, nothing is shown.
        if (thrower.HasActiveThrowable) thrower.RenderThrowableThrow(arg.Position.ToVector3()).Forget();
        else if (thrower.HasActiveGrenadeGun) thrower.RenderGrenadeGunShot(arg.Position.ToVector3()).Forget();
    }

    public void RenderTrapMounting(TrapTriggerArg arg) => RenderWorld.GetRenderPlayer(arg.Emitter)?.RenderTrapMounting(arg.State);

    public void RenderSprayMounting(SprayDrawTriggerArg arg) =>
        RenderWorld.GetRenderPlayer(arg.Emitter)?.RenderSprayDrawMounting(arg.State);

    public void RenderConsumeMedKit(ConsumeTriggerArg arg) => RenderWorld.GetRenderPlayer(arg.Emitter)?.RenderConsumeMedKit(arg.State);

    public void RenderCraftItem(AssembleTriggerArg arg) => RenderWorld.GetRenderPlayer(arg.Emitter)?.RenderCraftItem(arg.State);

    /// <summary>
    /// Killed targets are left out here, unlike in a blast, so the effect does not appear on a
    /// body.
    /// </summary>
    public void RenderDamageOverTime(DamageOverTimeTriggerArg tick)
    {
        if (GameMeta.GetItemDefByIndex(tick.ItemDefIndex) is { } itemDef)
            RenderWorld.GetRenderActor(tick.ActorType, tick.Target)?.RenderDamageOverTimeEffect(itemDef);
    }

    public void RenderSuperAbilityState(SuperAbilityStateTriggerArg arg)
    {
        // Other players' ability states are dropped; only the local avatar is updated.
        if (RenderWorld.GetRenderPlayer(arg.Emitter) is { IsLocalPlayer: true } player) player.UpdateSuperAbilityState(arg.State);
    }

    /// <summary>The scene has nothing to show for it: the box comes with a diff, and the HUD announces it.</summary>
    public void RenderAirDropStage(HiveAirDrop? airDrop, MapEntityState state, byte emitter) { }

    static void RenderBlastDamage(ActorType type, List<byte>? identities, int damage)
    {
        // A null list counts as empty. Killed actors are included, so a victim whose kill was
        // handled before the blast still shows its damage.
        foreach (var identity in identities ?? [])
            RenderWorld.GetRenderActor(type, identity, ignoreKill: true)?.RenderActiveDamage(null, DamageType.Critical, damage);
    }
}
