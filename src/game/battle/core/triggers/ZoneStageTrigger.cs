/*
 * Runs the zone in one of two ways. In a normal match, the first step only passes on the number of
 * stages; later steps announce stage changes, move the circle towards the next stage and deal
 * damage at the active stage's interval. In a death match, the first stage is announced once and
 * its circle stays fixed. Both ways end in DamageOutside, which reads the circle from ZoneSystem,
 * so the circle must be updated before it is called.
 */
using Game.Battle.Server;

namespace Game.Battle.Core;

/// <summary>Controls the safe zone: its stages, its circle, and the damage outside it.</summary>
public sealed class ZoneStageTrigger : Trigger<ZoneStageTriggerArg>
{
    const float Tolerance = 0.0001f;

    bool isPrepared;
    HiveStage? activeStage;
    /// <summary>
    /// The last stage whose shrinking was announced. It differs from activeStage.Id while that
    /// announcement is still due.
    /// </summary>
    string? activeStageId;
    /// <summary>
    /// When damage was last dealt, in Unix ms.
    /// </summary>
    long syncTime;

    public override void Step(Engine engine)
    {
        if (engine.Hive.IsDeathMatchMode()) UpdateDeathMatchZone(engine);
        else UpdateZone(engine);
    }

    void UpdateZone(Engine engine)
    {
        if (!isPrepared)
        {
            engine.ZoneSystem.SetStagesCount(engine.Hive.Stages?.Count ?? 0);
            isPrepared = true;
            return;
        }

        var now = HiveMemory.Now;
        Announce(engine, now);
        if (activeStage == null) return;
        MoveCircle(engine, activeStage, now);

        // DamageDelay is in seconds: 1.5 means at least 1500 ms between two rounds.
        if (now < syncTime + (long)(activeStage.DamageDelay * 1000)) return;
        syncTime = now;
        DamageOutside(engine, activeStage);
    }

    // When a stage starts late, its start and its shrinking are announced in two consecutive steps.
    void Announce(Engine engine, long now)
    {
        // Checked before a new stage is taken over, so Start always comes before Shrink for the
        // same stage.
        if (activeStage != null && activeStage.Id != activeStageId && activeStage.Shrinks(engine.World, now))
        {
            activeStageId = activeStage.Id;
            Subject.OnNext(new(ZoneStageType.Shrink, activeStage.Id));
            engine.ZoneSystem.IncrementStage();
        }
        if (engine.World.ActiveStage(now) is not { } due || due.Id == activeStage?.Id) return;
        activeStage = due;
        Subject.OnNext(new(ZoneStageType.Start, due.Id));
    }

    static void MoveCircle(Engine engine, HiveStage stage, long now)
    {
        var zone = ZoneDefines.Layout(stage);
        var target = engine.World.NextStage(now, stage) is { } next ? ZoneDefines.Layout(next) : new Zone();
        // A scale of 1 also means that shrinking has not begun yet, so the circle must not move.
        var scale = stage.CalculateScale(engine.World, now);
        scale = Math.Abs(scale - 1) < Tolerance ? 0 : Math.Clamp(scale, 0, 1);

        // A target centre at the origin counts as none, and the circle keeps its centre. The
        // radius is interpolated regardless: from 100 to 60 at scale 0.25 it is 90.
        var center = target.Center == Position2.Zero ? zone.Center : Position2.Lerp(zone.Center, target.Center, scale);
        engine.ZoneSystem.Update(zone.Radius + (target.Radius - zone.Radius) * scale, center);
    }

    void UpdateDeathMatchZone(Engine engine)
    {
        if (activeStage == null)
        {
            if (engine.Hive.Stages is not { Count: > 0 } all) return;
            activeStage = all[0];
            engine.ZoneSystem.SetStagesCount(1);
            Subject.OnNext(new(ZoneStageType.Start, activeStage.Id));
            return;
        }
        // Damage follows in every step after the first; DamageDelay is not used here.
        engine.ZoneSystem.Update(activeStage.Radius, activeStage.Point.ToPosition2());
        DamageOutside(engine, activeStage);
    }

    // Zone damage ignores armour.
    static void DamageOutside(Engine engine, HiveStage stage)
    {
        // The fraction is dropped, so 2.9 becomes 2.
        var damage = unchecked((short)(int)stage.Damage);
        List<byte>? targets = null;
        foreach (var player in engine.World.GetAllPlayers())
        {
            if (player.IsDead() ||
                Position2.Distance(player.Orientation.Position3.ToPosition2(), engine.ZoneSystem.Center) <= engine.ZoneSystem.Radius)
                continue;
            player.SetDamage(damage, true);
            // The kill has no weapon, hence -1, and is dispatched before the damage event is
            // published. It is left out when KillsSystem.IsPlayer already returns true.
            if (player.IsDead() && !engine.KillsSystem.IsPlayer(player.Identity))
                engine.Dispatch(new KillAction(KillerId.Zone, player.Identity, Position2.Zero, -1));
            (targets ??= []).Add(player.Identity);
        }
        if (targets == null) return;
        engine.GetTrigger<ZoneDamageTrigger>().Next(new(targets, damage));
        foreach (var target in targets) engine.Tracker.Increment(target, Keys.DealZoneDamage, damage);
    }
}
