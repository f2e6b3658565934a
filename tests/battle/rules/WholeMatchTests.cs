/*
 * Plays a whole match in each mode with a BareFight and then checks that its events, its survivors
 * and the calculated results agree. Listeners are attached before the first step, because kills,
 * deaths and event counts are gathered while the fight runs. Each round lets the bodies decide and
 * then plays the step. Afterwards the order of deaths serves as the independent measure for
 * places, and the recorded kills as the measure for the statistics.
 */
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Util;
using Workbench.Bench.Battle;

namespace Tests.Battle.Rules;

public class WholeMatchTests : EngineTest
{
    [Theory]
    [InlineData("classic")]
    [InlineData("squad")]
    [InlineData("arena")]
    [InlineData("duel")]
    [InlineData("duo")]
    [InlineData("deathmatch")]
    public void A_match_is_played_from_the_drop_to_its_end(string mode)
    {
        const int people = 20;
        var fight = new BareFight(BareDefinitions.Hive(mode, people, zombies: 20, items: 150));
        var engine = fight.Engine;
        var kills = new List<KillTriggerArg>();
        var deaths = new List<byte>();
        var events = new Dictionary<string, int>();
        // A trigger gets its key at its first event, so one that stays silent is missing from the
        // dictionary. That is what lets the number of keys prove that each of the nine happened.
        void Count<T>(Trigger<T> trigger) => trigger.Listener.Subscribe(_ =>
            events[trigger.GetType().Name] = events.GetValueOrDefault(trigger.GetType().Name) + 1);
        engine.GetTrigger<KillTrigger>().Listener.Subscribe(kills.Add);
        engine.GetTrigger<DeathTrigger>().Listener.Subscribe(deaths.Add);
        Count(engine.GetTrigger<PositionTrigger>());
        Count(engine.GetTrigger<StartTrigger>());
        Count(engine.GetTrigger<TakeTrigger>());
        Count(engine.GetTrigger<AssembleTrigger>());
        Count(engine.GetTrigger<ShotTrigger>());
        Count(engine.GetTrigger<ThrowTrigger>());
        Count(engine.GetTrigger<ExplodeTrigger>());
        Count(engine.GetTrigger<TrapTrigger>());
        Count(engine.GetTrigger<ZombieKillTrigger>());

        // The limit of 9900 steps turns a match that does not end into a failed assertion instead
        // of an endless loop.
        for (var step = 0; step < 330 * 30 && !fight.IsOver; step++)
        {
            fight.Decide();
            fight.Play();
        }

        Assert.True(fight.IsOver);
        Assert.Equal((people, 1), (events[nameof(PositionTrigger)], events[nameof(StartTrigger)]));
        Assert.Equal(9, events.Count); // all of it was done by somebody
        var alive = fight.World.GetAlivePlayers();
        var hive = HiveMemory.Hive;
        if (mode == "deathmatch")
        {
            Assert.Equal(210, (HiveMemory.Now - fight.World.StartsAt()) / 1000.0, 0.1);
            Assert.Empty(deaths);
        }
        else
        {
            // The survivors must share one team in a duo and be one single player elsewhere; an
            // empty field fails too.
            Assert.Single(alive.Select(p => mode == "duo" ? hive.GetPlayer(p.Identity)!.Team : $"{p.Identity}").Distinct());
            Assert.Equal(people - alive.Count, deaths.Count);
            // Each death has its kill, in the same order, and the next line makes sure that nobody
            // dies twice.
            Assert.Equal(deaths, kills.Select(k => k.Target));
            Assert.Equal(deaths.Distinct(), deaths);
        }

        var results = hive.Players!.ConvertAll(p =>
            GameResultCalculator.Calculate(new(p.Identity, engine, engine.Tracker, engine.Kills, new() { MetaPointsFactor = 1 }))!);
        // Single throws when a player's statistics lack the key or hold it twice, so a missing
        // entry is not taken for zero.
        int Sum(string key) => results.Sum(r => r.Statistics.Single(s => s.Key == key).Value);

        // Everybody has the place that his death gave him; the survivors of a duo are both first.
        if (mode != "deathmatch")
            foreach (var result in results)
            {
                var died = deaths.IndexOf(result.PlayerIdentity);
                // The first of 20 to die has index 0 and place 20; the nineteenth has index 18 and
                // place 2. A survivor has index -1 and place 1.
                var place = died < 0 ? 1 : people - died;
                // A partner who lives on wins for the one who came second.
                if (mode == "duo" && place == 2 && alive.Exists(p => hive.IsAllies(p.Identity, result.PlayerIdentity))) place = 1;
                Assert.Equal(mode == "duo" && died < 0 ? 1 : place, result.Place);
            }
        // Identities above the number of people are not players, so kills by other causes are left
        // out.
        var byPlayers = kills.FindAll(k => k.Emitter <= people);
        Assert.Equal(byPlayers.Count, Sum("kill"));
        // The "kill" statistic includes players who killed themselves, while PlayerKillsCount does
        // not.
        Assert.Equal(byPlayers.Count(k => k.Emitter != k.Target), results.Sum(r => r.PlayerKillsCount));
        Assert.Equal(kills.Count, results.Sum(r => r.PlayerDeathsCount));
        Assert.Equal(Sum("damage"), Sum("dealDamage"));
        Assert.True(Sum("assembleItems") > 0);
        Assert.All(results, r =>
        {
            Assert.Equal(r.Exp, r.SeasonPoints);
            if (mode != "deathmatch") Assert.Equal(hive.HasRating() ? Rating.CalculateAny(r.Place, people) : 0, r.Rating);
            Assert.Equal(mode is "arena" or "duel", r.Hard != null);
        });
        // Each kill brings 2, and a further 10 are shared out once for the whole match.
        if (mode == "arena") Assert.Equal(2 * results.Sum(r => r.PlayerKillsCount) + 10, results.Sum(r => r.Hard));
        if (mode == "duel") Assert.Equal(7, results.Sum(r => r.Hard));
        if (mode == "deathmatch")
        {
            // Teams alternate in the order of the hive's players, so even indexes are red. Each
            // result carries the totals of both teams, not just its own.
            var red = results.Where((_, i) => i % 2 == 0).Sum(r => r.PlayerKillsCount);
            Assert.All(results,
                r => Assert.Equal((red, results.Sum(o => o.PlayerKillsCount) - red), (r.RedTeamKillsCount, r.BlueTeamKillsCount)));
        }
    }
}
