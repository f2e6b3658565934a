/*
 * Plays a seeded match with random actions and checks after each step that the world still agrees
 * with itself. Anything builds one action from what the world holds at that moment. The test
 * dispatches four of them, steps the match, and then looks at items, limits, kill records and the
 * number alive. The choices come from the shared Chance generator, seeded once after Begin, so
 * adding or moving a draw changes the rest of the run. Errors that the rules catch are gathered in
 * a list and looked at only when the run is over.
 */
using Game.Battle.Core;
using GameEngine;
using Workbench.Bench.Battle;
using Action = Game.Battle.Core.Action;

namespace Tests.Battle.Rules;

public class AnyInputTests : RulesTest
{
    /// <summary>
    /// The last entry, 0, equals none of the three before it, so the rules also meet a progress
    /// state that says nothing.
    /// </summary>
    static readonly ProgressState[] states = [ProgressState.Start, ProgressState.Cancel, ProgressState.Done, 0];

    /// <summary>Whatever clients send, and however often, the rules raise no error and every item stays in one place.</summary>
    [Theory]
    [InlineData("classic", 1)]
    [InlineData("duo", 2)]
    [InlineData("deathmatch", 3)]
    public void The_rules_stand_any_input(string mode, int seed)
    {
        Begin(8, mode, zombies: 5, change: hive =>
        {
            // Only the three item lists are taken from this second hive. Its radius of 25 equals
            // the reach of the random places in Anything, so players and items share the same
            // ground.
            var full = BareDefinitions.Hive(mode, 8, 5, items: 200, radius: 25);
            (hive.Items, hive.AirDrops, hive.ChestDrops) = (full.Items, full.AirDrops, full.ChestDrops);
        });
        var failures = new List<Exception>();
        Rules.ExceptionListener.Subscribe(failures.Add);
        Chance.Seed(seed);
        var alive = World.GetAlivePlayers().Count;
        for (var step = 0; step < 30 * 60; step++)
        {
            for (var i = 0; i < 4; i++) Rules.Dispatch(Anything());
            Match.Step();

            // An item that was copied instead of moved would show up here with the same id twice.
            // Items may vanish when used, so only duplicates are looked for, not a fixed total.
            var items = World.GetAllWorldItems().Select(i => i.Item).Concat(World.GetDropBoxes().SelectMany(b => b.Items!))
                .Concat(World.GetAllPlayers().SelectMany(p => p.GetAllItems())).Select(i => i.Id).ToList();
            Assert.Equal(items.Count, items.Distinct().Count());
            foreach (var player in World.GetAllPlayers())
            {
                // A deadly hit may push health below zero, but armor must stop at zero.
                Assert.InRange(player.Health, short.MinValue, player.MaxHealth());
                Assert.InRange(player.Armor, 0, player.MaxArmor());
                Assert.True(player.DollGuns().Count <= 2 && player.Doll!.Count(d => d.SlotType == DollSlotType.Grenade) <= 3);
                Assert.Equal(player.IsDead(), Rules.KillsSystem.IsPlayer(player.Identity));
            }
            // In a deathmatch the dead come back, so the count may rise there. In the other modes
            // it may only stay or fall from one step to the next.
            if (mode == "deathmatch") continue;
            Assert.True(World.GetAlivePlayers().Count <= alive);
            alive = World.GetAlivePlayers().Count;
        }
        Assert.Empty(failures);
        // Without this, a run in which the rules refused everything would pass too.
        Assert.True(Rules.Tracker.Get(1, Keys.Take) > 0);
    }

    Action Anything()
    {
        var who = (byte)Chance.Int(1, 9);
        var player = World.GetPlayer(who);
        var place = Chance.InsideUnitCircle() * 25;
        var point = new Position2(place.X, place.Y);
        var lying = World.GetAllWorldItems();
        var carried = player?.GetAllItems() ?? [];
        // About one time in eight the id is random and may be another's item or none. Otherwise it
        // is something he carries, or 0 with empty hands.
        var item = Chance.Int(0, 8) == 0 ? Chance.Int(0, 300) : carried.Count > 0 ? carried[Chance.Int(0, carried.Count)].Id : 0;
        var boxes = World.GetDropBoxes();
        var state = states[Chance.Int(0, states.Length)];
        string[] formulas = ["craft4", "craft3", "medkit", "grenade", "trap", "none"];
        // When a guard fails because there is no box or lying item, the draw falls through to the
        // default, as 15 does.
        switch (Chance.Int(0, 16))
        {
            case 0: return new PositionAction(who, point);
            case 1: return new TakeAction(who, item, Chance.Int(0, 5));
            case 2 when boxes.Count > 0:
                var box = boxes[Chance.Int(0, boxes.Count)];
                // He is moved onto the box first, so distance is no reason for a refusal. An empty
                // box gives item id 0.
                if (player != null) Put(who, box.Position.WrapX, box.Position.WrapZ);
                return new TakeAction(who, box.Items!.FirstOrDefault()?.Id ?? 0, box.Id);
            case 3: return new EquipAction(who, item);
            case 4: return new ConsumeAction(who, item, state);
            case 5: return new TrapAction(who, state, item, point);
            case 6: return new AssembleAction(who, state, formulas[Chance.Int(0, formulas.Length)]);
            case 7: return new SprayDrawAction(who, state, point);
            case 8 or 9: return new GunAction(who, new((GunInput.State)Chance.Int(0, 4)));
            case 10: return new MeleeAction(who);
            case 11: return new ThrowAction(who, item, point, Chance.Int(0, 3000));
            case 12: return new SuperAbilityApplyAction(who);
            // Ids run from 1 to 6 for five zombies, so some blows come from a zombie that is not
            // there.
            case 13: return new ZombieMeleeAction((byte)Chance.Int(1, 7));
            case 14 when lying.Count > 0:
                var found = lying[Chance.Int(0, lying.Count)];
                if (player != null) Put(who, found.Position.WrapX, found.Position.WrapZ);
                return new TakeAction(who, found.Item.Id, 0);
            default:
                return new OrientationAction(who,
                    new(new(place.X, 0, place.Y), new(Chance.Float(0, 360)), (Orientation.State)Chance.Int(0, 512)));
        }
    }
}
