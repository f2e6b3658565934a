/*
 * Checks what the rules engine does around the single rules: a failing action, the end of a match,
 * and triggers that only pass events on. These tests need a running match. The last two build a
 * shot record and a zone system directly and check their counting without one.
 */
using Game.Battle.Core;

namespace Tests.Battle.Rules;

public class EngineRulesTests : RulesTest
{
    [Fact]
    public void A_failing_action_ends_alone_and_is_told_once()
    {
        Begin();
        Settings.DynamicRules = null!; // the loot of a dead player cannot be scattered
        // The dead player needs something to leave behind, or the failing step might not be
        // reached.
        Give(2, ItemDef.TrapDefId, DollSlotType.Trap);
        var failures = new List<Exception>();
        Rules.ExceptionListener.Subscribe(failures.Add);
        var kills = Hear(Rules.GetTrigger<KillTrigger>());

        Rules.Dispatch(new KillAction(1, 2, Position2.Zero, -1));

        // The error is reported once, and the rest of the death still happens: the kill is told
        // and counted and the box is there.
        Assert.Single(failures);
        Assert.Single(kills);
        Assert.Single(World.GetDropBoxes());
        Assert.Equal(1, Get(1, Keys.Kill));
        // This error was wanted, so it is taken out of those gathered for the test.
        Errors.Clear();
    }

    [Fact]
    public void After_the_end_nothing_is_done_any_more_but_timers_go_on()
    {
        Begin();
        var sprays = Hear(Rules.GetTrigger<SprayTrigger>());
        var ticks = 0;
        using var timer = Rules.Interval(TimeSpan.FromSeconds(1), () => ticks++);
        Rules.Dispatch(new SprayDrawAction(1, ProgressState.Start, Position2.Zero));
        Rules.Stop();
        // Stopping a second time must do no harm.
        Rules.Stop();
        Match.Run(3.1);
        // Only the start of the drawing was heard. Its end fell after the stop, so nothing was
        // drawn, while the interval ticked at 1, 2 and 3 seconds.
        Assert.Single(sprays);
        Assert.Empty(World.GetAllSprayDraws());
        Assert.Equal(3, ticks);
    }

    [Fact]
    public void Event_triggers_are_never_stepped()
    {
        Begin();
        var trigger = Rules.GetTrigger<ShotTrigger>();
        // Setting the property has no effect on a trigger of this kind.
        trigger.Off = false;
        Assert.True(trigger.Off);
        trigger.Next(new(1, false, 0)); // nobody listens, and that is no error
    }

    [Fact]
    public void A_shot_counts_its_pellets()
    {
        var shot = new ShotTrigger.Arg(1, isAutoFire: true, 300);
        shot.SetZombieTarget(7);
        shot.SetDamage(10, isCritical: false);
        // The second pellet does no damage: it adds to the critical hits but not to the hits.
        shot.SetDamage(0, isCritical: true);
        Assert.Equal((7, 10, 1, 1), (shot.Target, shot.Damage, shot.HitsCount, shot.CriticalHitsCount));
        Assert.Equal(ActorType.Zombie, shot.ShotParams.GetTargetType());
        Assert.True(shot.ShotParams.IsAutoFire());
    }

    [Fact]
    public void The_zone_knows_its_last_two_stages()
    {
        var zone = new ZoneSystem();
        // Before a count is set, the answer is already yes.
        Assert.True(zone.IsLastTwoStages());
        zone.SetStagesCount(5);
        // Of 5 stages, the third step is the first to answer yes. Select is lazy, so the zone
        // advances only while the comparison below reads the answers.
        var answers = Enumerable.Range(0, 3).Select(_ => { zone.IncrementStage(); return zone.IsLastTwoStages(); });
        Assert.Equal([false, false, true], answers);
    }
}
