/*
 * Plays whole matches in six modes on the game's own definitions and checks how they end. Each
 * case builds a fight, counts kills through a trigger subscription, steps until the fight is over
 * and then calculates a result for each player from the engine's records.
 */
using Game.Battle.Core;
using Game.Battle.Server;
using LocalBackend.Definitions;
using Workbench.Bench.Battle;

namespace Tests.LocalBackend;

public class PlayedMatchTests : EngineTest
{
    static readonly GameDefinitions game = OpenField.OwnFigures();

    [Theory]
    [InlineData("classic")]
    [InlineData("squad")]
    [InlineData("arena")]
    [InlineData("duel")]
    [InlineData("duo")]
    [InlineData("deathmatch")]
    public void The_games_own_figures_make_a_match(string mode)
    {
        var fight = new BareFight(new OpenField(game).Hive(mode), game.Settings);
        var kills = 0;
        fight.Engine.GetTrigger<KillTrigger>().Listener.Subscribe(_ => kills++);
        // The bound of 12,900 steps turns a match that never ends into a failed assertion instead
        // of an endless loop.
        for (var step = 0; step < 430 * 30 && !fight.IsOver; step++)
        {
            fight.Decide();
            fight.Play();
        }

        Assert.True(fight.IsOver);
        var players = HiveMemory.Hive.Players!;
        Assert.True(kills >= players.Count - (mode == "duo" ? 2 : 1));
        var results = players.ConvertAll(p =>
            GameResultCalculator.Calculate(new(p.Identity, fight.Engine, fight.Engine.Tracker, fight.Engine.Kills, new()))!);
        // Both sides are booleans: a first place in arena or duel must pay at least DuelRateWin,
        // and a first place in another mode must pay less.
        Assert.All(results,
            r => Assert.Equal(mode is "arena" or "duel" && r.Place == 1, r.Place == 1 && r.Hard >= game.Common.DuelRateWin));
        if (mode is "classic" or "squad" or "duo")
            Assert.Contains(results, r => r.Statistics.Single(s => s.Key == "assembleWeapon").Value > 0);
    }
}
