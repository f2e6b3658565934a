/*
 * Checks what a bot in a hosted match does by itself with its items, its health and its way. Each
 * test starts with Begin, directly or through BeginHealing, which sets the intervals under test
 * and leaves the bot's brain off, so the test itself gives the moves and names the enemies. It
 * then deals items or sets health and places, lets match time pass, and reads the outcome from
 * Bot, Record or a list filled by Collect.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Server;
using GameEngine;
using Workbench.Match;

namespace Tests.Battle.Bots;

public class BotRoutineTests : BotTest
{
    [Fact]
    public void A_bot_wants_only_what_it_can_use()
    {
        Begin(SampleHive.Create());
        // The item is only created, not put into the world or taken, so one question does not
        // change the answer to the next.
        bool Wants(string id, int? bullets = null)
        {
            var item = Match.World.CreateItem(id)!;
            item.DynamicValue = bullets ?? item.DynamicValue;
            return Bot.CanTakeItem(item);
        }

        Assert.Equal((true, false, false), (Wants("1101"), Wants(Assault, bullets: 0), Wants(ItemDef.AmmoDefId)));
        var gun = Give(Assault);
        Assert.Equal((false, true, true, true), (Wants(Pistol), Wants(RarePistol), Wants("101202"), Wants(ItemDef.AmmoDefId)));
        // A second gun of the same kind must hold more bullets than the carried one: an equal
        // count is refused, one more is accepted.
        Assert.Equal((false, true), (Wants(Assault), Wants(Assault, gun.DynamicValue + 1)));
        gun.DynamicValue = 0;
        Assert.True(Wants("1101"));
        for (var i = 0; i < 3; i++) Give(ItemDef.ThrowableDefId);
        Assert.Equal((false, true), (Wants(ItemDef.ThrowableDefId), Wants(ItemDef.TrapDefId)));
    }

    [Theory]
    [InlineData(null, Pistol)]
    [InlineData("1101", Assault)]
    public void A_bot_crafts_the_best_gun_it_can_pay_for_but_the_first_with_empty_hands(string? held, string crafted)
    {
        var hive = SampleHive.Create();
        // The order matters: empty hands get the first entry, Pistol, although the same resources
        // would also pay for Assault, the last.
        hive.Players![1].LocalSettings!.RootFormulaIds = [Pistol, RarePistol, Assault];
        Begin(hive, ai => ai.CraftInterval = 1);
        if (held != null) Give(held);
        (Record.Resource1, Record.Resource2) = (6, 4);
        Match.Run(4);
        Assert.Equal((crafted, 0), (InHand(Record), (int)Record.Resource1));
    }

    [Fact]
    public void A_bot_switches_to_its_best_loaded_gun()
    {
        Begin(SampleHive.Create(), ai => ai.EquipNextWeaponInterval = 0.5f);
        var better = Give(Assault);
        Give(Pistol);
        Match.Run(1);
        Assert.Equal(Assault, InHand(Record));
        better.DynamicValue = 0;
        Match.Run(1);
        Assert.Equal(Pistol, InHand(Record));
    }

    [Theory]
    [InlineData(false, 850)]
    [InlineData(true, 1000)]
    public void A_bot_stands_still_to_heal_and_walks_again_however_that_ends(bool isInterrupted, int health)
    {
        BeginHealing();
        Bot.Move(Lane(10), MoveType.Random);
        Assert.False(Bot.IsMoveOnNavMesh);
        if (isInterrupted)
        {
            // The routine's next tick now cancels the running one, and finds nothing to do.
            Record.SetMaxHealth();
            Match.Engine.Dispatch(new ConsumeAction(2, 0, ProgressState.Cancel));
        }
        // Long enough for the kit to run its course: 400 becomes 850. In the interrupted case
        // SetMaxHealth has already given 1000, and the cancelled kit must not change that.
        Match.Run(3.2);
        Bot.Move(Lane(10), MoveType.Random);
        Match.Run(3);

        Assert.Equal(health, Record.Health);
        Assert.True(Vector3.Distance(Bot.Position, Lane(10)) < 0.5f);
    }

    [Fact]
    public void A_bot_that_is_killed_while_healing_stays_down_and_walks_again_once_restored()
    {
        BeginHealing(MatchMode.DeathMatch);
        Match.Kill(2);
        Match.Run(4);
        Assert.False(Bot.Object.Get<PathAgent>()!.IsEnabled);
        // The bot has to be walking between 4 and 7 seconds after the kill; before that its path
        // agent was still off.
        Match.RunUntil(() => Bot.IsMoveOnNavMesh, limitSeconds: 3);
    }

    [Theory]
    [InlineData(4.5f, 0)]
    [InlineData(10, 1)]
    public void A_bot_throws_only_from_a_safe_distance_and_takes_its_gun_again(float distance, int throws)
    {
        Begin(SampleHive.Create(dealt: [Pistol, ItemDef.ThrowableDefId]), ai => ai.ThrowGrenadeInterval = 1);
        FaceOff(distance);
        var blasts = Collect(Match.Engine.GetTrigger<ExplodeTrigger>());
        Bot.EnemyPlayers.Add(Person);
        Match.Run(5);

        // Counts only blasts that hit the person and nobody else, so one that caught the bot too
        // does not match. One throwable was dealt, hence one at most.
        Assert.Equal(throws, blasts.Count(blast => blast.Actors.SequenceEqual([SampleHive.Person])));
        Assert.Equal(Pistol, InHand(Record));
    }

    [Fact]
    public void A_bot_uses_its_launcher_once_it_sees_a_player_and_the_rules_accept_every_shell()
    {
        var hive = SampleHive.Create(dealt: Pistol);
        hive.Players![1].SuperAbilityIds = ["101"];
        Begin(hive, ai => ai.UseSuperAbilityInterval = 0.5f);
        FaceOff(12);
        while (!Bot.Player.IsReadyUseSuperAbility)
        {
            Bot.Player.UpdateActivationPointPerHit();
            Match.Run(1 / 30.0);
        }
        // Two intervals pass with the ability ready but no enemy named, and it must stay unused.
        Match.Run(1);
        Assert.False(Bot.Player.IsUseSuperAbility);

        var shells = Collect(Match.Engine.GetTrigger<ThrowTrigger>());
        // Keeps the person alive under all four shells, so that the target lasts for the whole
        // salvo.
        Match.LocalPlayer.Health = short.MaxValue;
        Bot.EnemyPlayers.Add(Person);
        Bot.SetAimEnemy(Person.Root);
        Match.RunUntil(() => Bot.Player.HasActiveGrenadeGun, limitSeconds: 1);
        Match.Run(5);
        Assert.Equal(4, shells.Count);
        Assert.All(shells, shell => Assert.True(Vector3.Distance(shell.Position.ToVector3(), Person.Position) <= 2.1f));
    }

    [Fact]
    public void A_bot_rolls_along_its_way_and_then_walks_on()
    {
        Begin(SampleHive.Create(), ai => ai.FlipInterval = 2);
        Bot.SetTeleportPosition(Lane(0));
        SendPersonAway();
        Bot.Move(Lane(25), MoveType.Random);
        Match.RunUntil(() => Bot.Player.IsFlipState, limitSeconds: 2.2);
        var start = Bot.Position;
        Match.Run(1);
        Assert.InRange(Vector3.Distance(start, Bot.Position), 5, 7);
        Bot.Move(Lane(0), MoveType.Random);
        Assert.True(Bot.IsMoveOnNavMesh);
    }

    /// <summary>
    /// Returns while the kit is still being used. Health is lowered only after FaceOff, because
    /// that lets 0.6 seconds pass, more than the interval of 0.5, and a bot hurt earlier could
    /// start healing before the wait.
    /// </summary>
    void BeginHealing(MatchMode mode = MatchMode.Classic)
    {
        Begin(SampleHive.Create(mode, dealt: ItemDef.MedKitDefId),
            ai => (ai.ConsumeMedKitInterval, ai.ConsumeMedKitHealthLimit, ai.ConsumeMedKitRate) = (0.5f, 0.5f, 1));
        FaceOff(20);
        Record.Health = 400;
        Match.RunUntil(() => Bot.IsAnyProgressState, limitSeconds: 1);
    }
}
