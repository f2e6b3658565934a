/*
 * Checks what a match pays: experience, soft and hard currency, honor, rating, corns and the final
 * GameResult. Most tests don't play but book kills straight into Rules.Kills or damage and
 * distance into Rules.Tracker, and then call the calculators on them. The order of those kills
 * matters, since places follow from who died when, and in a death match the rating follows the
 * teams instead. The last test covers the way back, where the backend's answer overwrites a
 * calculated result.
 */
using Game.Battle.Core;
using Game.Battle.Server;
using GameEngine;
using Workbench.Bench.Battle;

namespace Tests.Battle.Rules;

public class RewardTests : RulesTest
{
    // Ten actors. The player dies after so many others, or never (-1).
    void Play(int diedAfter, int damage = 0, int kills = 0, int seconds = 10, int distance = 100, string mode = "classic")
    {
        Begin(10, mode);
        Rules.Tracker.Increment(1, Keys.Damage, damage);
        Rules.Tracker.Increment(1, Keys.Distance, distance);
        // The first of the victims, numbered from 2 up, go to player 1 until he has his kills; the
        // rest go to 99, who is none of the ten. No more kills count than there are victims.
        for (var i = 0; i < (diedAfter < 0 ? 9 : diedAfter); i++) Rules.Kills.Track((byte)(i < kills ? 1 : 99), (byte)(i + 2), -1);
        // The time passes before his own death, so that it counts as time he survived.
        GameLoop.Step(seconds);
        if (diedAfter >= 0) Rules.Kills.Track(99, 1, -1);
    }

    /// <summary>
    /// The type needs its full name, because plain Rules means this namespace here.
    /// </summary>
    int Sum(Game.Battle.Core.Rules rules) => rules.Apply(1, Rules.Tracker, Rules.Kills).SumOf();

    [Fact]
    public void Each_rule_counts_its_own()
    {
        Play(diedAfter: 5, damage: 2499, seconds: 150);
        // There is one entry for each rule, in a fixed order, and rules that pay nothing stay in
        // the list with 0.
        Assert.Equal([0, 4, 0, 2, 0, 2, 0, 0, 0, 0], new Exp().Apply(1, Rules.Tracker, Rules.Kills).Select(r => r.Result));
        Assert.Equal([2, 0, 2, 0, 1, 0, 0, 0, 0], new Soft().Apply(1, Rules.Tracker, Rules.Kills).Select(r => r.Result));
        // The second rule applied twice and paid 4, so 2 for each time.
        Assert.Equal("2", new Exp().Apply(1, Rules.Tracker, Rules.Kills)[1].Details["times"]);
    }

    [Theory]
    [InlineData(-1, 0, 1, 10, 100, "classic", 5)]
    [InlineData(-1, 0, 0, 10, 100, "duo", 5)]
    [InlineData(-1, 2000, 0, 240, 100, "classic", 4)]
    [InlineData(7, 2000, 2, 10, 100, "classic", 4)]
    [InlineData(5, 1500, 1, 180, 100, "classic", 3)]
    [InlineData(5, 500, 1, 10, 100, "classic", 2)]
    [InlineData(5, 1, 0, 10, 100, "classic", 1)]
    [InlineData(0, 0, 0, 10, 49, "classic", 0)]
    [InlineData(0, 0, 0, 10, 50, "classic", 1)]
    public void Honor_has_six_steps(int diedAfter, int damage, int kills, int seconds, int distance, string mode, int expected)
    {
        Play(diedAfter, damage, kills, seconds, distance, mode);
        Assert.Equal(expected, Sum(new Honor()));
    }

    [Theory]
    [InlineData(2, "10 -10")]
    [InlineData(3, "30 20 -10")]
    [InlineData(4, "20 15 10 -10")]
    [InlineData(5, "30 20 15 -5 -10")]
    [InlineData(6, "30 20 15 10 -5 -10")]
    [InlineData(7, "30 20 15 10 10 10 10")]
    [InlineData(8, "30 20 15 5 5 5 -5 -10")]
    [InlineData(10, "30 20 15 5 5 5 5 5 -5 -10")]
    public void A_place_moves_the_rating(int actors, string expected)
    {
        // Rating.Calculate is not told the mode, so a match has to be begun first, and beginning
        // an arena match changes its answer to 0 for the winner too.
        Begin();
        Assert.Equal(expected, string.Join(' ', Enumerable.Range(1, actors).Select(place => Rating.Calculate(place, actors))));
        Begin(mode: "arena");
        Assert.Equal(0, Rating.Calculate(1, actors));
    }

    [Theory]
    [InlineData("classic", null, -1)]
    [InlineData("duo", null, -2)]
    [InlineData("arena", 16, -3)]
    [InlineData("duel", 7, -4)]
    [InlineData("deathmatch", null, 0)]
    public void Some_modes_pay_and_most_cost(string mode, int? hard, int corn)
    {
        Play(diedAfter: -1, kills: 3, mode: mode);
        var args = new GameResultCalculator.Args(1, Rules, Rules.Tracker, Rules.Kills, new());
        Assert.Equal((hard, corn), (Hard.Calculate(args), Corn.Calculate(args)));
    }

    /// <summary>
    /// Null comes back for a bot and for an unknown identity. The factor of 1.5 is what turns 20
    /// exp into 30 season points below.
    /// </summary>
    GameResult? Calculate(byte identity) =>
        GameResultCalculator.Calculate(new(identity, Rules, Rules.Tracker, Rules.Kills, new() { MetaPointsFactor = 1.5f }));

    /// <summary>
    /// Single also fails when a key is missing or there twice, so each lookup checks that as well.
    /// </summary>
    int Statistic(GameResult result, string key) => result.Statistics.Single(s => s.Key == key).Value;

    [Fact]
    public void A_result_holds_all_that_a_match_brought()
    {
        Begin(4, change: hive =>
        {
            // The list counts from 0 and identities from 1: index 3 is the bot with identity 4,
            // and index 1 gives the booster to player 2.
            hive.Players![3].IsAi = true;
            hive.Players[3].Ai = new() { TypeId = 7 };
            hive.Players[1].Boosts = [new()];
        });
        var gun = GiveInHand(1, BareDefinitions.Smg);
        // The order of the kills makes the places: 4 dies first, then 3, then 2, and player 1 is
        // left.
        Rules.Dispatch(new KillAction(KillerId.Zone, 4, Position2.Zero, -1));
        Rules.Dispatch(new KillAction(1, 3, Position2.Zero, Index(ItemDef.TrapDefId)));
        Rules.Dispatch(new KillAction(1, 2, Position2.Zero, Index(BareDefinitions.Pistol)));

        Assert.Null(Calculate(4));
        Assert.Null(Calculate(50));
        var (first, second, third) = (Calculate(1)!, Calculate(2)!, Calculate(3)!);
        Assert.Equal((1, 2, 3), (first.Place, second.Place, third.Place));
        Assert.Equal((1, gun.ItemDefIndex), (first.PreviewPlayerIdentity, first.PreviewPlayerWeaponDefIndex));
        // The loser sees his killer with the weapon of the kill, the pistol, although the killer
        // holds another gun. After a trap that killer's gun in hand is shown instead.
        Assert.Equal((1, Index(BareDefinitions.Pistol)), (second.PreviewPlayerIdentity, second.PreviewPlayerWeaponDefIndex));
        Assert.Equal((1, gun.ItemDefIndex), (third.PreviewPlayerIdentity, third.PreviewPlayerWeaponDefIndex)); // a trap is no sight
        // Exp: two kills, the first one, the place.
        Assert.Equal((20, 11, 5, 20, -1, 30), (first.Exp, first.Soft, first.Honor, first.Rating, first.Corns, first.SeasonPoints));
        // Second place: 3 soft and 10 exp, doubled by the booster where it counts.
        Assert.Equal((10, 6, 30), (second.Exp, second.Soft, second.SeasonPoints));
        // The finish statistics add up: the winner also counts as second and third, and the
        // runner-up as third. The zone's kill is not among his two.
        Assert.Equal((1, 1, 1, 1, 7, 2),
            (Statistic(first, "finishFirst"), Statistic(first, "finishSecond"), Statistic(first, "finishThird"),
            Statistic(first, "gameMode"), Statistic(first, "hiveActorAiTypeId"), Statistic(first, "killPlayers")));
        Assert.Equal((0, 1, 1), (Statistic(second, "finishFirst"), Statistic(second, "finishSecond"), Statistic(second, "finishThird")));
        // Statistics that stayed at zero are listed too, so the count equals that of the full set
        // of keys.
        Assert.Equal(Keys.InsertZeroKeys([], true).Count, first.Statistics.Count);
        Assert.Equal(["2000", "3000", "4000"], first.Consumables.Select(c => c.Id));
    }

    [Fact]
    public void Who_was_killed_by_the_zone_has_nobody_to_look_at()
    {
        Begin();
        Rules.Dispatch(new KillAction(KillerId.Zone, 2, Position2.Zero, -1));
        var result = Calculate(2)!;
        Assert.Equal((0, -1), (result.PreviewPlayerIdentity, result.PreviewPlayerWeaponDefIndex));
    }

    [Theory]
    [InlineData(1, 0, 1, 2)]
    [InlineData(0, 1, 2, 1)]
    [InlineData(1, 1, 1, 1)]
    public void A_death_match_is_won_by_a_team(int redKills, int blueKills, int redPlace, int bluePlace)
    {
        Begin(4, "deathmatch");
        // Players 1 and 3 are red, 2 and 4 blue. The results are asked for 3 and 2, who killed
        // nobody themselves, so what they get comes from their team.
        for (var i = 0; i < redKills; i++) Rules.Kills.Track(1, 2, -1);
        for (var i = 0; i < blueKills; i++) Rules.Kills.Track(4, 3, -1);
        var (red, blue) = (Calculate(3)!, Calculate(2)!);
        Assert.Equal((redPlace, bluePlace), (red.TeamPlace, blue.TeamPlace));
        Assert.Equal((redKills, blueKills), (red.RedTeamKillsCount, red.BlueTeamKillsCount));
    }

    [Fact]
    public void Nobody_loses_rating_in_a_tied_death_match()
    {
        Begin(10, "deathmatch");
        Rules.Kills.Track(1, 2, -1);
        Rules.Kills.Track(4, 3, -1);
        // At 1:1 each team's killer gets 30, and even the two who died get 5 where a low place
        // among ten would cost rating.
        Assert.Equal((30, 5), (Calculate(1)!.Rating, Calculate(3)!.Rating));
        Assert.Equal((30, 5), (Calculate(4)!.Rating, Calculate(2)!.Rating));
    }

    [Fact]
    public void A_death_match_rates_the_team_first_and_not_who_died_first()
    {
        Begin(10, "deathmatch"); // the odd ones are red
        (byte Killer, byte Target)[] kills = [(2, 1), (1, 2), (1, 4), (3, 6), (3, 2), (5, 8)];
        foreach (var (killer, target) in kills) Rules.Kills.Track(killer, target, -1);

        // 5:1. Player 1 died first; 3 has as many kills, but lives.
        byte[] order = [3, 1, 5, 7, 2];
        var results = order.Select(identity => Calculate(identity)!).ToList();
        // The red players come before the blue ones, then more kills, then fewer deaths: 3 before
        // 1, then 5 and 7. Player 2 has a kill more than 7 but ranks behind the red team, where 5
        // is still the rating.
        Assert.Equal([30, 20, 15, 5, 5], results.Select(result => result.Rating));
        Assert.Equal([1, 0, 0, 0, 0], results.Select(result => Statistic(result, "finishFirst")));
        // Place still follows the order of death, so the second best by rating is last by place,
        // and finishFirst goes with the rating.
        Assert.Equal(10, results[1].Place);
    }

    [Fact]
    public void The_backend_has_the_last_word_on_what_it_books()
    {
        Begin();
        var result = Calculate(1)!;
        // Kept aside first, because SetPlayerMatchResultResult changes the result it is given.
        var (corns, statistics) = (result.Corns, result.Statistics);
        // An answer without a MetaGameResult must leave the calculated values alone.
        GameResultCalculator.SetPlayerMatchResultResult(result, new());
        Assert.Same(statistics, result.Statistics);

        var booked = GameResultCalculator.AsMetaGameResult(result);
        (booked.Exp, booked.OlympiadPoints) = (999, 3);
        GameResultCalculator.SetPlayerMatchResultResult(result,
            new() { MetaGameResult = booked, OlympiadResult = new() { FinalPoints = 12 } });
        var told = GameResultCalculator.AsPlayerGameResult(result);
        // Exp and olympiad points come from the booked result and the final points from the
        // separate OlympiadResult; the corns, which nobody changed in the booking, stay as
        // calculated.
        Assert.Equal((999, 3, 12, corns), (told.Exp, told.OlympiadPoints, told.OlympiadResult, result.Corns));
        Assert.Equal(statistics.Count, told.Statistics!.Count);
    }
}
