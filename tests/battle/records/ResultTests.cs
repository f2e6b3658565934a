/*
 * Checks match bookkeeping: the places and killers that follow from a series of deaths, the
 * counters held per player, and the JSON form of a result. The kill tests feed deaths to Track in
 * order and then query them, with Ten supplying ten actors. The other two tests need no such
 * series.
 */
using System.Text;
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Server;
using GameEngine;

namespace Tests.Battle.Records;

public sealed class ResultTests : RecordsTest
{
    /// <summary>
    /// Only identity 1 counts as a living ally, which lets the theory tell a team win from a lone
    /// place.
    /// </summary>
    sealed class Ten(bool isCoop) : Kills.IActorsProvider
    {
        public int Count => 10;
        public bool IsCoop => isCoop;
        public bool IsAllyAlive(byte identity) => identity == 1;
    }

    [Fact]
    public void Who_dies_first_is_last()
    {
        var kills = new Kills(HiveMemory.Now, new Ten(false));
        foreach (byte target in (byte[])[5, 6, 7])
        {
            GameLoop.Step(0.25);
            kills.Track(1, target, 40 + target);
        }
        // A second death of 7, by its own hand, adds a death but no kill; place 8 and killer 1
        // with item 47 stay as the first death set them. Four tracked deaths leave the living at
        // 10 - 4 = 6.
        kills.Track(7, 7, -1);
        Assert.Equal((10, 8, 6), (kills.PositionOf(5), kills.PositionOf(7), kills.PositionOf(1)));
        Assert.Equal((3, 0, 2), (kills.KillsOf(1), kills.KillsOf(7), kills.DeathsOf(7)));
        Assert.Equal((1, 47, 0, -1),
            (kills.KillerOf(7), kills.KillerItemDefIndexByTarget(7), kills.KillerOf(1), kills.KillerItemDefIndexByTarget(1)));
        // Life time stops at death, 2 x 250 ms for 6, and runs on to the present for the living 1.
        Assert.Equal((500, 750), (kills.LifeTimeOf(6), kills.LifeTimeOf(1)));
    }

    [Theory]
    [InlineData(true, 1, 1)]
    [InlineData(true, 2, 2)]
    [InlineData(false, 1, 2)]
    public void A_team_wins_together(bool isCoop, byte identity, int place)
    {
        var kills = new Kills(0, new Ten(isCoop));
        // Eight deaths come first, so the next one gets place 10 - 8 = 2, unless co-op and a
        // living ally lift it to 1.
        for (byte target = 11; target < 19; target++) kills.Track(3, target, 0);
        kills.Track(3, identity, 0);
        Assert.Equal(place, kills.PositionOf(identity));
    }

    [Fact]
    public void Counters_travel_by_name()
    {
        var tracker = new Tracker();
        tracker.Increment(1, Keys.KillPlayersKinfe, 2);
        tracker.Increment(1, Keys.Damage, 5);
        tracker.Increment(1, Keys.KillPlayersKinfe, 1);
        tracker.IncrementIncome(1, 2, 30);
        Assert.Equal((3, 0, 30, 0),
            (tracker.Get(1, Keys.KillPlayersKinfe), tracker.Get(2, Keys.Damage), tracker.GetIncome(1, 2), tracker.GetIncome(2, 1)));
        Assert.Equal(["killPlayersKinfe", "damage"], tracker.ValuesOf(1, true).Keys);
        Assert.Equal("", Keys.AsString(5000, true));

        var all = Keys.InsertZeroKeys([new("kill", 4)], true);
        Assert.Equal(["kill", "damage", "take"], all.Take(3).Select(value => value.Key));
        // Equal counts show that a key already present is not added twice.
        Assert.Equal(Keys.InsertZeroKeys([], true).Count, all.Count);
        Assert.Contains(all, value => value is { Key: "killPlayersKinfe", Value: 0 });
    }

    [Fact]
    public void A_result_without_hard_currency_does_not_speak_of_it()
    {
        // Hard stays null and is left out, while unset numbers are written as 0.
        var json = Json.AsJsonString(new MetaGameResult { Exp = 5, ConsumableReduces = [new() { Id = "2000" }] });
        Assert.Equal("""
            {"xp":5,"soft":0,"points":0,"ratingPoints":0,"olympiadPoints":0,"equipments_reduce":[{"id":"2000","count":0}],
            "place":0,"seasonPoints":0,"corns":0}
            """.ReplaceLineEndings(""), json);
        Assert.Null(Json.FromJson<PlayerMatchResult>(Encoding.UTF8.GetBytes("""{"result": {"xp": 3}}"""))!.OlympiadResult);
    }
}
