/*
 * Plays scripted fights with the game's own definitions and notes the figures, without setting
 * limits. Wins compares two guns over many duels; Play runs whole matches of a mode and gathers
 * lengths, first guns, currency and causes of death through triggers. Both reset the engine before
 * each fight and leave the stepping to End.
 */
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Util;
using GameEngine;
using LocalBackend.Definitions;

namespace Workbench.Bench.Battle;

/// <summary>
/// What the game's figures come to when a script plays them: where a gun is too strong, a match too long or loot too rare.
/// </summary>
sealed class BalanceBench : Benchmark
{
    const int Duels = 100, Matches = 8;

    readonly GameDefinitions game = OpenField.OwnFigures();

    public override bool MeasuresSpeed => false;

    public override void Measure(BenchReport report)
    {
        var field = new OpenField(game);
        var plain = game.Settings.Items.First(i => i.Type == ItemDef.TypeAssault && i.Level == 1).Id;
        foreach (var gun in field.Guns())
        {
            report.Note($"{gun.Type} {gun.Id}: wins against the plain assault gun", $"{Wins(field, gun.Id, plain):P0}");
            // The level 10 id is made by replacing the last two characters, so this relies on ids
            // that end in a level of two digits.
            report.Note($"{gun.Type} {gun.Id}: wins at level 10 against level 1", $"{Wins(field, gun.Id[..^2] + "10", gun.Id):P0}");
        }
        foreach (var mode in (string[])["classic", "duo", "arena", "deathmatch"]) Play(report, field, mode);
    }

    /// <summary>
    /// Gives the share of duels after which the holder of the first gun still has health, when the
    /// fight is over or 60 s have passed.
    /// </summary>
    double Wins(OpenField field, string gun, string other)
    {
        var won = 0;
        for (var i = 0; i < Duels; i++)
        {
            // Both stand on either side, for one side aims and the other fires by itself.
            var isFirst = i % 2 == 0;
            // The seeds 1 to 100 are the same for every pair of guns, so the pairs are compared
            // under like conditions.
            ResetEngine(i + 1);
            var fight = new BareFight(isFirst ? field.Duel(gun, other) : field.Duel(other, gun), game.Settings);
            End(fight, 60);
            if (fight.World.GetPlayer((byte)(isFirst ? 1 : 2))!.Health > 0) won++;
        }
        return won / (double)Duels;
    }

    void Play(BenchReport report, OpenField field, string mode)
    {
        var (lengths, firstGuns, soft) = (new List<double>(), new List<double>(), new List<double>());
        var killers = new Dictionary<string, int>();
        for (var i = 0; i < Matches; i++)
        {
            ResetEngine(i + 1);
            var fight = new BareFight(field.Hive(mode), game.Settings);
            var armed = new HashSet<byte>();
            double Now() => fight.World.TimeShift(RichTime.UnixTime()) / 1000.0;
            fight.Engine.GetTrigger<TakeTrigger>().Listener.Subscribe(take =>
            {
                // The order of the conditions matters: Add comes last, so taking something other
                // than a gun does not mark the player as armed. It returns true only once for each
                // player, which keeps later guns out of the list.
                if (take.TakeState == TakeState.Apply && GameMeta.GetItemDefByIndex(take.ItemDefIndex)!.IsGun() && armed.Add(take.Emitter))
                    firstGuns.Add(Now());
            });
            fight.Engine.GetTrigger<KillTrigger>().Listener.Subscribe(kill =>
            {
                // The emitter is checked first, so the item is looked up only for kills by neither
                // zombies nor the zone.
                var by = kill.Emitter switch
                {
                    KillerId.Zombie => "zombies",
                    KillerId.Zone => "zone",
                    _ => GameMeta.GetItemDefByIndex(kill.ItemDefIndex)!.Type,
                };
                killers[by] = killers.GetValueOrDefault(by) + 1;
            });
            End(fight, 430);
            lengths.Add(Now());
            soft.AddRange(HiveMemory.Hive.Players!.Select(p =>
                (double)GameResultCalculator.Calculate(
                    new(p.Identity, fight.Engine, fight.Engine.Tracker, fight.Engine.Kills, new()))!.Soft));
        }
        report.Note($"{mode}: length", $"{lengths.Average():F0} s");
        // Takes the value three quarters up the sorted list: of 40 entries, the one at index 30.
        report.Note($"{mode}: first gun, three of four players", $"{firstGuns.Order().ElementAt(firstGuns.Count * 3 / 4):F0} s");
        report.Note($"{mode}: soft currency, on average and at most", $"{soft.Average():F0}, {soft.Max():F0}");
        report.Note($"{mode}: killed by",
            string.Join(", ", killers.OrderByDescending(k => k.Value).Select(k => $"{k.Key} {k.Value / (double)killers.Values.Sum():P0}")));
    }

    static void End(BareFight fight, int seconds)
    {
        // Thirty steps make a second, so 60 s allow 1,800 steps and 430 s allow 12,900. The cap
        // ends the loop even if the fight does not.
        for (var step = 0; step < seconds * 30 && !fight.IsOver; step++)
        {
            fight.Decide();
            fight.Play();
        }
    }
}
