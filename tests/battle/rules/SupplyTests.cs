/*
 * Checks what lies on the map and acts on those near it: air drops, chests and traps. Supplies go
 * in through the change of Begin, traps through World.AddTrapHook afterwards; then bodies are put
 * at measured distances and the match runs. The events heard on the way are compared with the
 * boxes, items and traps left in World. Opening takes about 3 seconds of staying near, and several
 * tests choose their times around that.
 */
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Util;
using Workbench.Bench.Battle;

namespace Tests.Battle.Rules;

public class SupplyTests : RulesTest
{
    /// <summary>
    /// Times are seconds after the start, and Position.Y is the z of the world. The unknown id in
    /// the middle must be skipped, so two items remain and the armour moves up to index 1.
    /// </summary>
    static HiveAirDrop Drop(int id, int start, int land, int disappear) => new()
    {
        Id = id, StartAfter = start, LandAfter = land, DisappearAfter = disappear, Position = new() { X = 50, Y = 50 },
        ItemDefIds = [ItemDef.TrapDefId, "unknown", ItemDef.ArmorDefId],
    };

    [Fact]
    public void Supplies_are_announced_land_and_disappear()
    {
        // When several states are due at once, the last one is told: drop 2 starts and lands at 7
        // and gives no Notice, and drop 3 gives nothing but its Disappear.
        Begin(change: hive => hive.AirDrops = [Drop(1, 0, 5, 10), Drop(2, 7, 7, 9), Drop(3, 20, 20, 20)]);
        // Far from (50, 50) these players cannot open a box and so disturb the times.
        foreach (byte id in (byte[])[1, 2, 3]) Put(id, 0, 0);
        var told = new List<string>();
        Rules.GetTrigger<MapEntityStateTrigger>().Listener.Subscribe(e =>
            told.Add($"{World.TimeShift(HiveMemory.Now) / 1000}: {e.State} {e.Id}"));
        // At 8 s the drops due at 5 and 7 have landed, and the first to leave goes at 9.
        Match.Run(8);
        Assert.Equal(2, World.GetDropBoxes().Count);
        Assert.Equal(30, World.GetDropBoxes()[0].Items![1].DynamicValue);
        Match.Run(20);
        Assert.Equal(["1: Notice 1", "5: Land 1", "7: Land 2", "9: Disappear 2", "10: Disappear 1", "20: Disappear 3"], told);
        Assert.Empty(World.GetDropBoxes());
        Assert.Empty(World.AirDrops!);
    }

    [Fact]
    public void A_chest_opens_for_who_stays_beside_it()
    {
        Begin(change: hive =>
            hive.ChestDrops = [new() { Id = 4, Position = new() { X = 20 }, ItemDefIds = [ItemDef.TrapDefId, ItemDef.MedKitDefId] }]);
        var progress = Hear(Rules.GetTrigger<DropBoxStateTrigger>());
        var told = Hear(Rules.GetTrigger<MapEntityStateTrigger>());
        Put(1, 22, 0);
        Put(2, 21, 0);
        Match.Run(2);
        // Progress counts milliseconds. Both players stand within 2 of the chest, yet two seconds
        // give no more than 2000.
        Assert.InRange(World.GetDropBoxes()[0].Progress, 1900, 2000);
        // At a distance of 3 both are out of reach, which sets progress back to 0. The next
        // opening needs its full time again: not done after 2.9 s, done after 3.1.
        Put(1, 23, 0);
        Put(2, 23, 0);
        Match.Run(2);
        Assert.Equal(0, World.GetDropBoxes()[0].Progress);
        Put(2, 21, 0);
        Match.Run(2.9);
        Assert.Single(World.GetDropBoxes());
        Match.Run(0.2);

        Assert.Equal([ProgressState.Start, ProgressState.Cancel, ProgressState.Start, ProgressState.Done], progress.Select(p => p.State));
        Assert.Equal([new(MapEntityType.ChestDrop, 4, MapEntityState.Disappear, 2)], told);
        Assert.Empty(World.GetDropBoxes());
        Assert.Equal([new(20, 2), new(20, -2)], World.GetAllWorldItems().Select(i => i.Position));
    }

    [Fact]
    public void Supplies_that_disappear_while_they_are_opened_leave_nothing_behind()
    {
        // The box lies there from 2 to 4, too short a time to open it. Done is told all the same,
        // so Done alone does not mean that items were dropped.
        Begin(change: hive => hive.AirDrops = [Drop(1, 1, 2, 4)]);
        Put(1, 50, 51);
        var progress = Hear(Rules.GetTrigger<DropBoxStateTrigger>());
        Match.Run(10);
        Assert.Equal([ProgressState.Start, ProgressState.Done], progress.Select(p => p.State));
        Assert.Empty(World.GetAllWorldItems());
    }

    [Fact]
    public void An_opened_air_drop_disappears_once()
    {
        // Landed at 2, the box is open at about 5; the time 8 then passes without a second
        // Disappear.
        Begin(change: hive => hive.AirDrops = [Drop(1, 1, 2, 8)]);
        Put(2, 50, 51);
        var told = Hear(Rules.GetTrigger<MapEntityStateTrigger>());
        Match.Run(10);
        MapEntityStateTriggerArg[] expected =
        [
            new(MapEntityType.AirDrop, 1, MapEntityState.Notice, 0), new(MapEntityType.AirDrop, 1, MapEntityState.Land, 0),
            new(MapEntityType.AirDrop, 1, MapEntityState.Disappear, 2),
        ];
        Assert.Equal(expected, told);
        Assert.Equal(2, World.GetAllWorldItems().Count);
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(3, "0,2 1.7,-1 -1.7,-1")]
    [InlineData(5, "0,2 2,0 0,-2 -2,0 0,0")]
    public void Items_are_scattered_in_a_ring(int count, string expected)
    {
        // Items stand at equal angles, starting at +z: three are 120 degrees apart, so the second
        // has x = 2 sin 120 = 1.7 and z = 2 cos 120 = -1. Of five, four form the ring and the last
        // lies in the middle.
        var positions = DropBoxStateTrigger.GetPositions(count, Position2.Zero, 2);
        Assert.Equal(expected,
            string.Join(' ', positions.Select(p => FormattableString.Invariant($"{Math.Round(p.WrapX, 1)},{Math.Round(p.WrapZ, 1)}"))));
    }

    // Who owns the trap, who comes, for how long he stays on it, and whether it goes off.
    [Theory]
    [InlineData("duo", 1, 3, 0.5, true)]
    [InlineData("duo", 1, 3, 0.3, false)]
    [InlineData("duo", 1, 2, 0.5, false)]
    [InlineData("duo", 1, 1, 0.5, false)]
    [InlineData("classic", 1, 2, 0.5, true)]
    public void A_trap_waits_for_an_enemy_who_stays(string mode, byte owner, byte comer, double seconds, bool goesOff)
    {
        Begin(4, mode);
        World.AddTrapHook(owner, new(30, 0));
        var explosions = Hear(Rules.GetTrigger<ExplodeTrigger>());
        // Two visits of 0.3 s make 0.6 s together, longer than the single stay of 0.5 that sets a
        // trap off. The step to 33.1 is out of reach and must make the waiting start afresh.
        for (var visit = 0; visit < 2; visit++)
        {
            Put(comer, 33, 0);
            Match.Run(seconds);
            Put(comer, 33.1f, 0);
            Match.Run(0.1);
        }
        Assert.Equal(goesOff, explosions.Count == 1);
        Assert.Equal(goesOff ? 0 : 1, World.GetAllTrapHooks().Count);
        if (goesOff) Assert.Equal((owner, Index(ItemDef.TrapDefId)), (explosions[0].Emitter, explosions[0].ItemDefIndex));
    }

    [Fact]
    public void Any_trap_is_good_for_a_zombie()
    {
        Begin(zombies: 1);
        PutZombie(1, 100, 0);
        World.AddTrapHook(1, new(100, 1));
        Match.Run(0.5);
        Assert.True(World.GetZombie(1)!.IsDead());
        Assert.NotEmpty(World.GetAllWorldItems());
        // The expected health comes from a fresh hive, so the first zombie's drop must not depend
        // on the number of players.
        Assert.Equal(BareDefinitions.Hive("classic", 1, 1).Zombies![0].Drop!.Health, World.GetAllWorldItems()[0].Item.DynamicValue);
    }
}
