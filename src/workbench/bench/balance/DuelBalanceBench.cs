using Game.Battle.Core;
using Workbench.Match;

namespace Workbench.Bench.Balance;

/// <summary>Who wins when two real bots meet in the arena: gun against gun, level against level, strength against strength.</summary>
sealed class DuelBalanceBench : Benchmark
{
    const int Duels = 60;

    /// <summary>Guns are compared by bots that aim about as well as a fair player: weak ones would only favour wide cones.</summary>
    const int FairStrength = 3;

    public override bool MeasuresSpeed => false;

    public override void Measure(BenchReport report)
    {
        var guns = SampleMatches.Definitions.GunsOpenAt(int.MaxValue);
        var firstGuns = guns.OrderBy(gun => gun.OpensAt).DistinctBy(gun => gun.Type).ToList();
        var strongest = SampleMatches.Definitions.Bots.Strengths.Length - 1;
        var plain = new Fighter(firstGuns.First(gun => gun.Type == ItemDef.TypeAssault).ItemId(1));

        report.Value("the strongest bot against the weakest, equal guns",
            firstGuns.Average(gun => Wins(new(gun.ItemId(1), strongest), new(gun.ItemId(1), Strength: 0), Duels / 2)), "P0", min: 0.8);
        report.Value("a gun at level 10 against itself at level 1",
            firstGuns.Average(gun => Wins(new(gun.ItemId(10)), new(gun.ItemId(1)), Duels / 2)), "P0", 0.65, 0.9);
        foreach (var gun in guns.OrderBy(gun => gun.Type).ThenBy(gun => gun.OpensAt))
            report.Value($"{gun.Rarity} {gun.Type} {gun.Model} against the plain assault rifle", Wins(new(gun.ItemId(1)), plain, Duels),
                "P0", 0.25, 0.85);
    }

    /// <summary>The share of duels that the first fighter wins. They are fought in death matches, which bring the loser back.</summary>
    static double Wins(Fighter first, Fighter second, int duels)
    {
        var (won, fought) = (0, 0);
        for (var seed = 1; fought < duels; seed++)
        {
            ResetEngine(seed);
            using var hosted = new HostedMatch { FrameSeconds = 1 / 30.0 };
            var isSwapped = seed % 2 == 0;
            var match = new BotMatch(hosted, isSwapped ? Arrange(second, first, seed) : Arrange(first, second, seed));
            hosted.Engine.GetTrigger<KillTrigger>().Listener.Subscribe(kill =>
            {
                if (kill.Emitter == KillerId.Zone) return;
                fought++;
                if (kill.Emitter == (isSwapped ? 3 : 2)) won++;
            });
            hosted.Engine.GetTrigger<RestorePlayerTrigger>().Listener.Subscribe(_ => EvenUp(hosted.World));
            while (!match.IsOver && fought < duels) match.RunTo(match.Seconds + 1);
        }
        return won / (double)fought;
    }

    /// <summary>An empty arena with the spectator and the two fighters, as identities 2 and 3, each in a team of its own.</summary>
    static EntireHive Arrange(Fighter first, Fighter second, int seed)
    {
        EntireHive Generate(int strength) =>
            SampleMatches.Generate(MatchMode.DeathMatch, new() { Players = 4, BotStrength = strength }, seed);

        var hive = Generate(first.Strength);
        hive.Players = [hive.Players![0], hive.Players[1], Generate(second.Strength).Players![2]];
        foreach (var actor in hive.Players)
        {
            actor.Team = actor.Id;
            actor.Health = hive.Players[0].Health;
            actor.SuperAbilityIds = [];
            actor.LocalSettings!.RootFormulaIds = [];
        }
        hive.Items = new() { ["dealt"] = [.. new[] { first.Gun, first.Gun, second.Gun }.Select(gun => new HiveItem { ItemDefId = gun })] };
        hive.ChestDrops = null;
        hive.AirDrops = null;
        return hive;
    }

    /// <summary>Lets the next duel begin like the first: both unhurt and loaded, neither shielded, and no loot about.</summary>
    static void EvenUp(EntireWorld world)
    {
        world.GetAllWorldItems().Clear();
        foreach (var player in world.GetAllPlayers().Where(player => !player.IsDead()))
        {
            player.SetMaxHealth();
            player.ClearArmor();
            player.SyncImmortalTime = 0;
            foreach (var gun in player.DollGuns()) gun.Item.DynamicValue = GameMeta.GetItemDef(gun.Item)!.MaxBullets;
        }
    }

    sealed record Fighter(string Gun, int Strength = FairStrength);
}
