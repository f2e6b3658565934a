using App.Bench.Battle;
using Game.Battle.Core;
using Game.Battle.Server;
using GameEngine;
using LocalBackend.Definitions;

namespace Tests.LocalBackend;

public class PlayedMatchTests : EngineTest
{
    static readonly GameDefinitions game = new(Path.Combine(AppContext.BaseDirectory, "definitions"));

    [Theory]
    [InlineData("classic")]
    [InlineData("squad")]
    [InlineData("arena")]
    [InlineData("duel")]
    [InlineData("duo")]
    [InlineData("deathmatch")]
    public void The_games_own_figures_make_a_match(string mode)
    {
        var hive = BareDefinitions.Hive(mode, 20, zombies: 20, items: 150);
        hive.Players!.ForEach(p => p.Health = (short)game.HealthAt(1));
        // Everybody begins with the first gun of some class.
        var guns = game.Settings.Items.Where(i => i.IsGun() && i.Level == 1).DistinctBy(i => i.Type).ToList();
        for (var i = 0; i < hive.Players.Count; i++) hive.Items!["loot"][i].ItemDefId = guns[i % guns.Count].Id;
        var fight = new BareFight(hive, game.Settings);
        var killers = new HashSet<string>();
        fight.Engine.GetTrigger<KillTrigger>().Listener.Subscribe(k => killers.Add(GameMeta.GetItemDefByIndex(k.ItemDefIndex)?.Type ?? $"{k.Emitter}"));
        for (var step = 0; step < 330 * 30 && !fight.IsOver; step++)
        {
            fight.Decide();
            fight.Play();
        }

        Assert.True(fight.IsOver);
        Assert.True(killers.Count >= 4, string.Join(' ', killers));
        var results = hive.Players.ConvertAll(p => GameResultCalculator.Calculate(new(p.Identity, fight.Engine, fight.Engine.Tracker, fight.Engine.Kills, new()))!);
        Assert.All(results, r => Assert.Equal(mode is "arena" or "duel" && r.Place == 1, r.Place == 1 && r.Hard >= game.Common.DuelRateWin));
    }
}
