/*
 * Checks how the rules accept a player's reported orientation and how they pick a start place.
 * Pose dispatches an orientation along one axis, and the tests then read what the server kept in
 * Player(n).Orientation, the scene or the statistics. Start places go through PositionAction,
 * which may put a player elsewhere than he asked. Both actions work right at Dispatch, so time is
 * run only to get past the start of the match.
 */
using Game.Battle.Core;
using Game.Battle.Server;

namespace Tests.Battle.Rules;

public class MovementTests : RulesTest
{
    void Pose(byte identity, float x, Orientation.State states = default) =>
        Rules.Dispatch(new OrientationAction(identity, new(new(x, 0, 0), new(90), states)));

    [Fact]
    public void Nobody_moves_before_the_start()
    {
        Begin(change: hive => hive.DelayTime = 0);
        // The delay is in milliseconds and Match.Run counts seconds, so Run(5) just reaches the
        // start. It is set once Begin has returned, so that the first pose meets a match still
        // waiting.
        HiveMemory.Hive.DelayTime = 5000;
        var before = Player(1).Orientation;
        Pose(1, 5);
        Assert.Same(before, Player(1).Orientation);
        Match.Run(5);
        Pose(1, 5);
        // Positions are kept in hundredths of a unit: 5 becomes 500.
        Assert.Equal(500, Player(1).Orientation.Position3.X);
    }

    [Fact]
    public void The_server_knows_best_what_state_a_player_is_in()
    {
        Begin();
        Match.Scene.Player(1).IsInvisibleState = true;
        Player(1).SyncImmortalTime();
        Pose(1, 1, Orientation.State.Move | Orientation.State.AutoFire | Orientation.State.Acceleration);
        // Of the reported states Move is kept, while AutoFire and Acceleration are dropped.
        // Invisibility and Immortal come from the server's own knowledge, although the client did
        // not report them.
        Assert.Equal(Orientation.State.Move | Orientation.State.Invisibility | Orientation.State.Immortal, Player(1).Orientation.States);
    }

    [Fact]
    public void Small_steps_add_up_to_a_way()
    {
        Begin();
        var walked = new List<int>();
        foreach (var x in (float[])[0, 0.4f, 0.8f, 1.2f, 4])
        {
            Pose(1, x);
            walked.Add(Get(1, Keys.WalkDistance));
        }
        // Steps of 0.4 are saved up until they pass a whole unit: three of them make 1.2 and book
        // 1. The last step of 2.8 books 2 more, so 4 units of way end as 3.
        Assert.Equal([0, 0, 0, 1, 3], walked);
    }

    [Fact]
    public void A_start_place_moves_a_player_or_a_bots_body()
    {
        Begin(change: hive => hive.Players![1].IsAi = true);
        var told = Hear(Rules.GetTrigger<PositionTrigger>());
        Rules.Dispatch(new PositionAction(1, new(7, 8)));
        Rules.Dispatch(new PositionAction(2, new(9, 8)));
        // There is no player 77, so nothing is told about him.
        Rules.Dispatch(new PositionAction(77, new(9, 8)));
        Assert.Equal([new(1, new(7, 8)), new(2, new(9, 8))], told);
        // A player's place is read from his orientation, but a bot's from its body in the scene.
        Assert.Equal((7f, 9f), (Player(1).Orientation.Position3.WrapX, Match.Scene.Player(2).Position.X));
    }

    [Fact]
    public void One_lands_beside_the_picked_place_but_not_in_the_range_of_a_zombie()
    {
        Begin(zombies: 2);
        PutZombie(1, 60, 0);
        PutZombie(2, 70, 0);
        // The wish lies 2 units from one zombie and 8 from the other. Going 12 units sideways
        // gives about 12.2 and 14.4, which is far enough from both; along their line the nearest
        // free place would be 14 away and miss the limit of 13.
        Rules.Dispatch(new PositionAction(1, new(62, 0)));
        var landing = Player(1).Orientation;
        Assert.All(World.Zombies!, zombie => Assert.True(Position3.Distance(zombie.Orientation.Position3, landing.Position3) >= 12));
        Assert.True(Position3.Distance(landing.Position3, new(62, 0, 0)) < 13);
    }
}
