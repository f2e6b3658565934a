/*
 * Checks the zone: when its stages start and shrink, where its circle lies, and whom it hurts.
 * Each test replaces the Stages through the change of Begin, which runs after Begin has set their
 * damage to 0, so the damage given here counts. Stage times are seconds after the start, and
 * positions are compared with Rules.ZoneSystem after Match.Run.
 */
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Util;

namespace Tests.Battle.Rules;

public class ZoneTests : RulesTest
{
    [Fact]
    public void Stages_start_and_shrink_one_after_the_other()
    {
        var told = new List<string>();
        // The stages are given out of order on purpose. Each centre lies SquareDirection further
        // along x than the one before: 20, then 30, then 40.
        Begin(change: hive => hive.Stages =
        [
            new() { Id = "B", StartsAfter = 60, ShrinksAfter = 90, EndsAfter = 120, Radius = 50, SquareDirection = 10 },
            new() { Id = "A", StartsAfter = 2, ShrinksAfter = 30, EndsAfter = 60, Radius = 150, SquareDirection = 20 },
            new() { Id = "late", StartsAfter = 118, ShrinksAfter = 119, EndsAfter = 130, Radius = 5, SquareDirection = 10 },
        ]);
        Rules.GetTrigger<ZoneStageTrigger>().Listener.Subscribe(e =>
            told.Add($"{e.StageType} {e.Id} {World.TimeShift(HiveMemory.Now) / 1000}"));
        Assert.False(Rules.ZoneSystem.Exist);

        Match.Run(20);
        Assert.Equal((150f, new Position2(20, 0)), (Rules.ZoneSystem.Radius, Rules.ZoneSystem.Center));
        Match.Run(25); // half of the way
        // At 45 s, halfway between 30 and 60, the radius is between 150 and 50 and the centre
        // between 20 and 30.
        Assert.Equal(100, Rules.ZoneSystem.Radius, 1f);
        Assert.Equal(25, Rules.ZoneSystem.Center.WrapX, 0.1f);
        Match.Run(80);
        Assert.Equal(new Position2(40, 0), Rules.ZoneSystem.Center); // the last circle closes where it is
        // A stage waits for the one before to end: "late" is due at 118, but B lasts until 120. By
        // 121 its shrinking is due as well, so both are told together.
        Assert.Equal(["Start A 2", "Shrink A 30", "Start B 61", "Shrink B 90", "Start late 121", "Shrink late 121"], told);
    }

    [Fact]
    public void The_zone_hurts_those_outside_at_its_own_rhythm_through_all_armour()
    {
        Begin(change: hive => hive.Stages =
        [
            new() { Id = "A", StartsAfter = 2, ShrinksAfter = 500, EndsAfter = 600, Radius = 50, DamageDelay = 2.5f, Damage = 7.9f },
        ]);
        Put(1, 50, 0);
        Put(2, 0, 51).Armor = 100;
        Put(3, 0, 60).Health = 7;
        var kills = Hear(Rules.GetTrigger<KillTrigger>());
        var blows = Hear(Rules.GetTrigger<ZoneDamageTrigger>());
        Match.Run(2);
        // Player 1 stands exactly on the edge and counts as inside. The damage of 7.9 is cut to 7,
        // and armour takes none of it.
        Assert.Equal((100, 93, 100), (Player(1).Health, Player(2).Health, Player(2).Armor));
        Match.Run(5.1);
        // Blows fall at 2, 4.5 and 7 s, so player 2 loses 3 * 7 = 21. Player 3 dies from the first
        // and is not hit again.
        Assert.Equal((100, 79), (Player(1).Health, Player(2).Health));
        Assert.Equal([new(KillerId.Zone, 3, Position2.Zero, -1)], kills);
        Assert.Equal(["2 3", "2", "2"], blows.Select(b => string.Join(' ', b.Targets!)));
        Assert.Equal(21, Get(2, Keys.DealZoneDamage));
    }

    [Fact]
    public void A_death_match_has_one_arena_that_hurts_all_the_time()
    {
        Begin(4, "deathmatch",
            change: hive => hive.Stages = [new() { Id = "arena", Radius = 20, Point = new(100, 0), Damage = 1 }, new() { Id = "unused" }]);
        // The arena may already have hurt somebody while Begin ran, so health is set again before
        // measuring.
        foreach (byte id in (byte[])[1, 2, 3, 4]) Put(id, 100, 0).Health = 100;
        Put(2, 0, 0);
        Match.Run(1);
        Assert.Equal((100, 70), (Player(1).Health, Player(2).Health));
        Assert.Equal((20f, new Position2(100, 0)), (Rules.ZoneSystem.Radius, Rules.ZoneSystem.Center));
    }
}
