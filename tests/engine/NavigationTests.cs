/*
 * Bakes walk grids from box colliders and lets agents find their way over them. The constructor
 * lays a floor of 80 by 80 units with its top at y = 0; a test adds its walls, bakes, and only
 * then places agents, because an agent needs a grid to stand on. Destinations are set on the agent
 * and the game loop is stepped until Walks says that it has come to rest. The first tests look at
 * the grid itself, the later ones at single agents, crowds and memory.
 */
using System.Numerics;
using GameEngine;

namespace Tests.Engine;

public class NavigationTests : EngineTest
{
    /// <summary>
    /// The bit for layer 9, which has to match the PhysicsLayer of the map object, or the bake
    /// would not find the walls.
    /// </summary>
    const int Walls = 1 << 9;

    readonly SceneObject map = new("map") { PhysicsLayer = 9 };

    public NavigationTests()
    {
        Scene.Add(map);
        Wall(new(80, 1, 80), new(0, -0.5f, 0));
    }

    /// <summary>
    /// The size is the full extent and the middle its centre, so a wall 3 high stands on the floor
    /// with its middle at y = 1.5.
    /// </summary>
    void Wall(Vector3 size, Vector3 middle, float yaw = 0) =>
        map.Add(new BoxCollider(size) { Center = middle, Rotation = Directions.Yaw(yaw) });

    /// <summary>A wall across the map at z = 0 with a door in it.</summary>
    void WallWithDoor(float door, float width = 1.8f, float yaw = 0)
    {
        var turn = Directions.Yaw(yaw);
        // Two pieces 60 long leave the gap between their inner ends. For a door at 3 and a width
        // of 1.8 the middles lie at 33.9 and -27.9, so the gap runs from 2.1 to 3.9. The middles
        // are turned along with the pieces, which turns the whole wall about the centre of the map
        // and still reaches its edges.
        foreach (var side in new[] { -1, 1 })
            Wall(new(60, 3, 0.4f), Vector3.Transform(new(door + side * (30 + width / 2), 1.5f, 0), turn), yaw);
    }

    PathAgent Agent(float x, float z, float speed = 5)
    {
        var o = Scene.Add(new SceneObject("agent") { Position = new(x, 0, z) });
        // At an acceleration of 30 the usual speed of 5 is reached in about 0.17 s, which the
        // short waits below count on.
        return o.Add(new PathAgent { Speed = speed, Acceleration = 30, StoppingDistance = 0.1f });
    }

    /// <summary>The test by which the game tells that somebody walks.</summary>
    static bool Walks(PathAgent a) =>
        a.IsOnMesh && (a.IsPathPending || a.RemainingDistance > a.StoppingDistance || a.HasPath && a.Velocity != Vector3.Zero);

    /// <summary>
    /// Leaves out the height, so that only the distance on the ground counts.
    /// </summary>
    static float Apart(PathAgent agent, Vector3 place) => Vector2.Distance(NavGrid.Flat(agent.Object.Position), NavGrid.Flat(place));

    static void RunUntilAtRest(PathAgent agent, double limit = 60)
    {
        var frames = 0;
        // At least one frame runs before the first look. The limit is in seconds, at 60 frames
        // each.
        do GameLoop.Step();
        while (Walks(agent) && frames++ < limit * 60);
        Assert.False(Walks(agent), $"still on its way at {agent.Object.Position}, {agent.RemainingDistance} left");
        Assert.Equal(Vector3.Zero, agent.Velocity);
    }

    // ---- the ground

    [Fact]
    public void The_nearest_point_is_found_also_from_within_walls_and_outside_the_map()
    {
        Wall(new(10, 3, 10), new(0, 1.5f, 0));
        Wall(new(8, 0.2f, 8), new(20, 0.1f, 0)); // a low platform
        Wall(new(8, 0.5f, 8), new(-20, 4, 0)); // a roof over free ground
        Navigation.BakeNow(Walls);

        Assert.True(Navigation.Nearest(new(30, 0, 30), 0.1f, out var found));
        Assert.Equal(new(30, 0, 30), found);
        // The middle of the platform is walkable at its own height, so the point is lifted to y =
        // 0.2.
        Assert.True(Navigation.Nearest(new(20, 0, 0), 800, out found));
        Assert.Equal(new(20, 0.2f, 0), found);
        Assert.True(Navigation.Nearest(new(-20, 0, 0), 0.1f, out _));
        // The block ends at x = 5 and the nearest free ground keeps some clearance from it, hence
        // at least 5.2.
        Assert.True(Navigation.Nearest(new(4, 0, 0.1f), 800, out found));
        Assert.InRange(found.X, 5.2f, 6.2f);
        // Nothing lies within 1 unit, and on failure the point that was asked for comes back
        // unchanged.
        Assert.False(Navigation.Nearest(new(4, 0, 0.1f), 1, out found));
        Assert.Equal(new(4, 0, 0.1f), found);
        // From x = 700 the edge of the map at 40 is 660 away: within a reach of 800, but not of
        // 600.
        Assert.True(Navigation.Nearest(new(700, 0, 10), 800, out found));
        Assert.InRange(found.X, 39, 40);
        Assert.Equal(10, found.Z, 1);
        Assert.False(Navigation.Nearest(new(700, 0, 10), 600, out _));
    }

    [Fact]
    public void The_nearest_cell_is_exact()
    {
        for (var i = 0; i < 60; i++)
            Wall(new(Chance.Float(1, 12), 2, Chance.Float(1, 12)), new(Chance.Float(-40, 40), 1, Chance.Float(-40, 40)),
                Chance.Float(0, 90));
        Navigation.BakeNow(Walls);
        var grid = Navigation.Grid!;
        // The slow but plain answer to compare with: the middles of all open cells, searched one
        // by one.
        var open = Enumerable.Range(0, grid.Cells).Where(c => grid.IsOpen(c, out _)).Select(grid.Middle).ToArray();
        for (var i = 0; i < 200; i++)
        {
            var cell = Chance.Int(0, grid.Cells);
            var middle = grid.Middle(cell);
            var best = open.Min(o => Vector2.Distance(o, middle));
            var nearest = grid.Nearest(middle);
            Assert.True(grid.IsWalkable(nearest));
            // The result may be a point within the cell that is closer than its middle. A cell is
            // 0.5 wide, so this gains at most half its diagonal, about 0.354.
            Assert.InRange(Vector2.Distance(nearest, middle), best - 0.36f, best + 1e-3f);
        }
    }

    [Fact]
    public void Only_the_largest_part_of_the_ground_counts()
    {
        WallWithDoor(door: 0, width: 0.6f); // too narrow
        // The block takes ground away from the side with negative z, so that the other side is
        // clearly the larger.
        Wall(new(5, 3, 5), new(0, 1.5f, -20));
        Navigation.BakeNow(Walls);
        Assert.True(Navigation.Grid!.IsWalkable(new Vector3(3, 0, 20)));
        // This point is clear of the wall and the block, yet it is not walkable, because it
        // belongs to the smaller part.
        Assert.False(Navigation.Grid.IsWalkable(new Vector3(3, 0, -10)));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.13f, 0)]
    [InlineData(0.31f, 0)]
    [InlineData(0, 10)]
    [InlineData(0.2f, 33)]
    [InlineData(0.4f, 45)]
    [InlineData(0.1f, 70)]
    public void A_door_is_open_wherever_it_stands_and_however_it_is_turned(float door, float yaw)
    {
        WallWithDoor(door, yaw: yaw);
        Navigation.BakeNow(Walls);
        // Start and goal turn with the wall, so they stay 8 units before and behind it at any yaw.
        // The 6 units to the side keep the way from being one straight line.
        var ahead = Directions.OnGround(yaw);
        var agent = Agent(-ahead.X * 8, -ahead.Z * 8);
        agent.Destination = ahead * 8 + Directions.OnGround(yaw + 90) * 6;
        RunUntilAtRest(agent);
        Assert.True(Apart(agent, agent.Destination) < 0.2f);
    }

    [Fact]
    public void A_worker_can_make_the_grid()
    {
        Finish(Navigation.Bake(Walls));
        // The floor is 80 units wide and a cell 0.5, which makes 160 cells a side. Those at the
        // border count too.
        Assert.Equal(160 * 160, Navigation.Grid!.WalkableCells);
    }

    // ---- agents

    [Fact]
    public void An_agent_walks_around_a_wall_and_never_through_it()
    {
        Wall(new(30, 3, 0.4f), new(0, 1.5f, 0));
        Navigation.BakeNow(Walls);
        var agent = Agent(0, -5);
        agent.Destination = new(1, 0, 5);
        // Setting a destination only asks for a path; the next step finds it.
        Assert.True(agent.IsPathPending);
        Assert.True(Walks(agent));
        GameLoop.Step();
        Assert.False(agent.IsPathPending);
        // The shortest way around the end of the wall at x = 15 is about 15.8 + 14.9 = 30.7, and
        // the clearance adds a little.
        Assert.InRange(agent.RemainingDistance, 30, 36);
        var length = agent.RemainingDistance;
        var frames = 0;
        while (Walks(agent) && frames++ < 1000)
        {
            GameLoop.Step();
            var at = agent.Object.Position;
            // The wall is 0.2 thick to either side of z = 0, so this also forbids brushing along
            // it.
            Assert.False(MathF.Abs(at.Z) < 0.4f && MathF.Abs(at.X) < 15.2f, $"in the wall at {at}");
            Assert.True(agent.Velocity.Length() < 5.01f);
        }
        // Full speed over the whole length is the least time possible; the 0.6 s are for speeding
        // up and braking.
        Assert.InRange(frames / 60f, length / 5, length / 5 + 0.6f);
        Assert.True(Apart(agent, new(1, 0, 5)) < 0.15f);
        Assert.Equal(0, agent.RemainingDistance);
    }

    [Fact]
    public void What_cannot_be_reached_leads_to_the_nearest_place_that_can()
    {
        Wall(new(10, 3, 10), new(0, 1.5f, 0));
        Navigation.BakeNow(Walls);
        var agent = Agent(-20, 1);
        agent.Destination = new(3, 0, 0.2f); // inside the block, behind its middle
        RunUntilAtRest(agent);
        // The goal lies nearer to the far side of the block, so the agent has to walk round and
        // not halt at the side it came from.
        Assert.InRange(agent.Object.Position.X, 5.2f, 6.3f);
        agent.Destination = new(300, 0, 0);
        RunUntilAtRest(agent);
        Assert.InRange(agent.Object.Position.X, 39, 40);
    }

    [Fact]
    public void Switching_stopping_clearing_and_warping()
    {
        Wall(new(10, 3, 10), new(0, 1.5f, 0));
        Navigation.BakeNow(Walls);
        var agent = Agent(-10, 0);
        agent.IsEnabled = false;
        Assert.False(agent.IsOnMesh);
        // A disabled agent does not take up a destination.
        agent.Destination = new(20, 0, 0);
        Assert.False(agent.HasPath || agent.IsPathPending || Walks(agent));

        agent.Object.Position = new(0, 0, 0); // more than 2 units inside the block
        agent.IsEnabled = true;
        Assert.False(agent.IsOnMesh);
        // The agent looks for its place on the ground when it is enabled, so it is switched off
        // before it is moved and on again afterwards.
        agent.IsEnabled = false;
        agent.Object.Position = new(-4.5f, 0, 0);
        agent.IsEnabled = true;
        Assert.True(agent.IsOnMesh);
        // From half a unit inside the block it was put out beyond the wall at -5.
        Assert.True(agent.Object.Position.X < -5.2f);

        agent.Destination = new(-30, 0, 0);
        GameLoop.Run(1);
        Assert.True(agent.Velocity.Length() > 4.9f);
        // Stopping brakes the agent but keeps the path, so it walks on once released. ClearPath
        // below drops path and speed at once, without a frame in between.
        agent.IsStopped = true;
        GameLoop.Run(0.5);
        Assert.Equal(Vector3.Zero, agent.Velocity);
        Assert.True(agent.HasPath);
        agent.IsStopped = false;
        GameLoop.Run(0.5);
        Assert.True(agent.Velocity.Length() > 4.9f);
        agent.ClearPath();
        Assert.Equal((false, 0f, Vector3.Zero), (agent.HasPath, agent.RemainingDistance, agent.Velocity));
        var place = agent.Object.Position;
        GameLoop.Run(0.5);
        Assert.Equal(place, agent.Object.Position);

        agent.Destination = new(30, 0, 0);
        // A warp also drops the destination set just before, or the agent would set off again.
        agent.Warp(new(0, 0, 20));
        Assert.Equal(new(0, 0, 20), agent.Object.Position);
        GameLoop.Run(0.5);
        Assert.False(Walks(agent));
        Assert.Equal(new(0, 0, 20), agent.Object.Position);
    }

    [Fact]
    public void Another_map_takes_the_place_of_the_first_while_agents_wait()
    {
        Wall(new(30, 3, 0.4f), new(0, 1.5f, 0));
        Navigation.BakeNow(Walls);
        var agent = Agent(0, -5);
        agent.Destination = new(0, 0, 5);
        // The grid goes while the path is still pending, so the request has nothing left to be
        // answered from.
        Navigation.Grid = null;
        Assert.False(agent.IsOnMesh);
        GameLoop.Step();
        Navigation.BakeNow(Walls);
        GameLoop.Step();
        Assert.True(agent.IsOnMesh);
        // The agent finds its place on the new grid by itself, but the old destination is
        // forgotten and has to be set again.
        Assert.False(agent.HasPath || agent.IsPathPending);
        agent.Destination = new(0, 0, 5);
        RunUntilAtRest(agent);
        Assert.True(Apart(agent, new(0, 0, 5)) < 0.2f);
    }

    [Fact]
    public void Long_frames_make_nobody_slower_or_leave_the_way()
    {
        Wall(new(30, 3, 0.4f), new(0, 1.5f, 0));
        Navigation.BakeNow(Walls);
        var agent = Agent(0, -5);
        agent.Destination = new(0, 0, 5);
        // One step finds the path, whose length then gives the number of frames.
        GameLoop.Step();
        // At speed 5 a frame of 0.3 s covers 1.5 units, far more than the thickness of the wall.
        // Three frames are added for speeding up and braking.
        var frames = agent.RemainingDistance / 5 / 0.3f;
        GameLoop.Run((frames + 3) * 0.3, 0.3);
        Assert.False(Walks(agent));
        Assert.True(Apart(agent, new(0, 0, 5)) < 0.2f);
    }

    [Fact]
    public void A_body_is_turned_only_when_it_should_be()
    {
        Navigation.BakeNow(Walls);
        var turned = Agent(0, 0);
        var free = Agent(0, 10);
        free.TurnsBody = false;
        turned.Destination = new(20, 0, 0);
        free.Destination = new(20, 0, 10);
        GameLoop.Run(1);
        Assert.Equal(90, turned.Object.Yaw, 1);
        Assert.Equal(0, free.Object.Yaw, 1);
    }

    [Theory]
    [InlineData(3, 0, 15)]
    [InlineData(0, 0, 8)]
    [InlineData(-6.2f, -39, 39)] // the corner of the map
    public void A_crowd_comes_through_one_door_and_then_stands_apart_and_at_rest(float door, float x, float z)
    {
        WallWithDoor(door);
        Navigation.BakeNow(Walls);
        // Ten columns from x = -10 to 8 and six rows from z = -20 to -10, all on the near side of
        // the wall.
        var crowd = Enumerable.Range(0, 60).Select(i => Agent(-10 + i % 10 * 2, -20 + i / 10 * 2)).ToArray();
        // All are sent to the same point, where only one can stand; the others have to settle
        // around it.
        foreach (var agent in crowd) agent.Destination = new(x, 0, z);
        GameLoop.Run(25);
        Assert.All(crowd, a => Assert.True(a.Object.Position.Z > 2, $"{a.Object.Position}"));
        Assert.All(crowd, a => Assert.False(Walks(a)));
        Assert.All(crowd, a => Assert.Equal(Vector3.Zero, a.Velocity));
        var places = crowd.Select(a => a.Object.Position).ToArray();
        for (var i = 0; i < places.Length; i++)
            for (var j = 0; j < i; j++) Assert.True(Vector3.Distance(places[i], places[j]) > 0.6f);
        GameLoop.Run(1);
        // Compared exactly: agents at rest must not push each other about, even slightly.
        Assert.Equal(places, crowd.Select(a => a.Object.Position));
    }

    [Fact]
    public void Two_crowds_pass_each_other_in_one_door()
    {
        WallWithDoor(door: 0);
        Navigation.BakeNow(Walls);
        // Rows at z = -8 and -9 face rows at z = 10 and 11. Mirroring z gives goals at 8, 9, -10
        // and -11, so no two agents want the same place.
        var crowd = Enumerable.Range(0, 20).Select(i => Agent(i % 5 * 2 - 5, i < 10 ? -8 - i / 5 : 8 + i / 5)).ToArray();
        foreach (var agent in crowd) agent.Destination = agent.Object.Position with { Z = -agent.Object.Position.Z };
        GameLoop.Run(20);
        Assert.All(crowd, a => Assert.True(Apart(a, a.Destination) < 1.5f, $"{a.Object.Position} instead of {a.Destination}"));
    }

    [Fact]
    public void A_moving_target_is_caught_behind_walls()
    {
        // In C# the remainder of a negative odd number is -1, so the walls shift to z = -12, 0 or
        // 12 and leave their gaps at different ends.
        for (var i = -3; i <= 3; i++) Wall(new(0.4f, 3, 30), new(i * 8, 1.5f, i % 2 * 12));
        Navigation.BakeNow(Walls);
        var agent = Agent(-35, 0, speed: 6);
        var target = new Vector3(20, 0, 0);
        for (var i = 0; i < 60 * 40 && Apart(agent, target) > 1; i++)
        {
            // The target moves at most 3.6 units a second along x and 3 along z, together under
            // 4.7, so an agent with speed 6 can catch it.
            target = new(20 + MathF.Sin(i / 200f) * 12, 0, MathF.Cos(i / 600f) * 30);
            // A new destination waits until the last path has been found.
            if (!agent.IsPathPending) agent.Destination = target;
            GameLoop.Step();
        }
        Assert.True(Apart(agent, target) <= 1, $"{agent.Object.Position}, {target}");
    }

    [Fact]
    public void A_steady_frame_of_walking_agents_takes_no_memory()
    {
        WallWithDoor(door: 3);
        Navigation.BakeNow(Walls);
        var agents = Enumerable.Range(0, 10).Select(i => Agent(i * 2, -20)).ToArray();
        void Chase(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                for (var a = 0; a < agents.Length; a++)
                    if (!agents[a].IsPathPending) agents[a].Destination = new(MathF.Sin(i * 0.01f + a) * 20, 0, 20);
                GameLoop.Step();
            }
        }
        // The first round lets buffers grow and code be compiled. The measured round repeats the
        // first 100 of its frames.
        Chase(200);
        // Counts only what this thread allocates.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Chase(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
