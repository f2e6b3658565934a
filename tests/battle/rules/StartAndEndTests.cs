/*
 * Checks how a match starts and what ends it: the dealing of loot, the deaths that decide each
 * mode, and the clock. The dealing test builds its own BareMatch, while the others go through
 * Begin and so join a match that has just started. There, a change to the world shows in
 * Match.IsOver once Match.Run has let the rules act.
 */
using Game.Battle.Core;
using Workbench.Bench.Battle;

namespace Tests.Battle.Rules;

public class StartAndEndTests : RulesTest
{
    [Fact]
    public void The_starting_equipment_is_dealt_like_cards()
    {
        // Begin would not do here, since it clears Items and runs past the start.
        var hive = BareDefinitions.Hive("classic", 3);
        hive.Items = new() { ["loot"] = [.. Enumerable.Range(0, 7).Select(_ => new HiveItem { ItemDefId = ItemDef.TrapDefId })] };
        hive.ChestDrops = null;
        var match = new BareMatch(hive);
        var order = new List<string>();
        // Both triggers write to one list, so it also proves that the dealing comes before the
        // start.
        match.Engine.GetTrigger<TakeTrigger>().Listener.Subscribe(t => order.Add(t.Emitter.ToString()));
        match.Engine.GetTrigger<StartTrigger>().Listener.Subscribe(_ => order.Add("start"));
        match.Run(0.9);
        Assert.Empty(order);
        match.Run(1);
        Assert.Equal(["1", "2", "3", "1", "2", "3", "1", "start"], order);
        // Seven items go round three players, so the first gets numbers 1, 4 and 7.
        Assert.Equal([1, 4, 7], match.World.GetPlayer(1)!.GetAllItems().Select(i => i.Id));
    }

    // The players still alive, and whether that ends the match. Of six the last two are bots; a duo's teams are 1+2, 3+4, 5+6.
    [Theory]
    [InlineData("classic", "1 2", false)]
    [InlineData("classic", "1", true)]
    [InlineData("classic", "1 5", false)]
    [InlineData("classic", "5 6", true)]
    [InlineData("squad", "1", true)]
    [InlineData("arena", "1 2", false)]
    [InlineData("duel", "2", true)]
    [InlineData("duo", "1 2", true)]
    [InlineData("duo", "1 3", false)]
    [InlineData("duo", "1 2 3", false)]
    [InlineData("duo", "4", true)]
    [InlineData("duo", "5", true)]
    [InlineData("deathmatch", "1", false)]
    [InlineData("deathmatch", "", false)]
    public void A_match_is_over_once_it_is_decided(string mode, string alive, bool isOver)
    {
        Begin(6, mode, change: hive => hive.Players!.TakeLast(2).ToList().ForEach(p => p.IsAi = true));
        Assert.False(Match.IsOver);
        // With "1 5" a person still faces a bot and play goes on, while "5 6" leaves two bots and
        // ends it.
        foreach (var player in World.GetAllPlayers())
            if (!alive.Split(' ').Contains(player.Identity.ToString())) player.Health = 0;
        Match.Run(0.1);
        Assert.Equal(isOver, Match.IsOver);
    }

    [Theory]
    [InlineData("deathmatch", 210)]
    [InlineData("classic", 300)]
    public void A_match_is_over_when_its_time_is_up(string mode, int seconds)
    {
        Begin(4, mode);
        var ends = Hear(Rules.GetTrigger<EndTrigger>());
        // Begin has already used 0.1 s, so for 300 this stops at 299.9 and the next run reaches
        // 300.9.
        Match.Run(seconds - 0.2);
        Assert.Empty(ends);
        Match.Run(1);
        Assert.Single(ends);
    }

    [Fact]
    public void Without_stages_only_deaths_end_a_match()
    {
        // Begin walks through Stages before it calls change, so null does no harm there.
        Begin(change: hive => hive.Stages = null);
        Match.Run(600);
        Assert.False(Match.IsOver);
    }
}
