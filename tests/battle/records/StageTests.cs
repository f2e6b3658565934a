/*
 * Checks how the stages of a hive are ordered, where their circles lie and what the match clock
 * shows at a given moment. Tests pass a hive to Begin and then ask about chosen times, in
 * milliseconds. Some count from the creation of the world and others from StartsAt, which comes
 * DelayTime later.
 */
using Game.Battle.Core;

namespace Tests.Battle.Records;

public sealed class StageTests : RecordsTest
{
    /// <summary>
    /// The later stage is listed first, so a lookup by list position instead of StartsAfter would
    /// fail.
    /// </summary>
    readonly EntireHive hive = new()
    {
        DelayTime = 10000,
        Stages =
        [
            new()
            {
                Id = "second", StartsAfter = 120, ShrinksAfter = 150, EndsAfter = 180, Radius = 20,
                FixedAxis = false, AxisDirection = false, SquareWidth = 4, SquareDirection = -5, Point = new(0, 10),
            },
            new()
            {
                Id = "first", StartsAfter = 60, ShrinksAfter = 90, EndsAfter = 118, Radius = 50,
                FixedAxis = true, AxisDirection = true, SquareWidth = 100, SquareDirection = 25, Point = new(40, 0),
            },
        ],
    };

    [Fact]
    public void Each_centre_lies_a_way_from_the_one_before()
    {
        Begin(hive);
        Assert.Equal(new Position2 { X = 6000, Z = 2500 }, ZoneDefines.Layout(hive.GetStage("first")!).Center);
        // Coordinates are in hundredths. The second centre builds on the first: SquareDirection -5
        // takes X from 6000 to 5500.
        Assert.Equal(new Position2 { X = 5500, Z = 3100 }, ZoneDefines.Layout(hive.GetStage("second")!).Center);
        Assert.Equal(Position2.Zero, ZoneDefines.CalculatePosition(null));
    }

    [Fact]
    public void Stages_that_begin_together_keep_their_order()
    {
        var together = new EntireHive { Stages = [new() { Id = "c", StartsAfter = 9 }, new() { Id = "a" }, new() { Id = "b" }] };
        // Asking repeatedly shows that a query does not disturb the order of a and b, which both
        // start at 0.
        for (var i = 0; i < 3; i++) Assert.Equal("a", together.GetFirstStage()?.Id);
        Assert.Equal(("b", "c", null), (together.GetNexStage("a")?.Id, together.GetNexStage("b")?.Id, together.GetNexStage("c")?.Id));
        Assert.Null(together.GetPreviousStage("a"));
        Assert.Null(together.GetPreviousStage("unknown"));
    }

    /// <summary>
    /// Seconds count from creation, so stage times shift by the delay of 10. In a stage the slice
    /// runs to its shrinking (100 - 70 = 30 s), then to its end (128 - 100 = 28 s). With no stage
    /// active it is measured from the start of the first one, hence 70 - 129 = -59 s.
    /// </summary>
    [Theory]
    [InlineData(0, 10000, 70000, null)] // before the start
    [InlineData(10, 0, 60000, null)]
    [InlineData(70, 0, 30000, "first")]
    [InlineData(100, 0, 28000, "first")] // shrinks
    [InlineData(128.9, 0, -900, "first")] // only whole seconds count
    [InlineData(129, 0, -59000, null)] // between two stages
    [InlineData(130, 0, 30000, "second")]
    [InlineData(190.9, 0, -900, "second")]
    [InlineData(191, 0, -121000, null)]
    public void The_clock_shows_the_start_and_the_end_of_what_goes_on(double seconds, long startsAfter, long slice, string? stage)
    {
        var world = Begin(hive);
        var time = world.CreatedTime + (long)(seconds * 1000);
        var line = TimelineExtensions.Create(world, time);
        Assert.Equal((startsAfter, slice, stage), (line.StartsAfter, line.Slice, world.ActiveStage(time)?.Id));
    }

    /// <summary>
    /// Shrinking takes 118 - 90 = 28 s, so 104 gives 14 / 28 = 0.5. The scale is not capped at the
    /// end: 146 gives 56 / 28 = 2. Before shrinking it is 1, not 0.
    /// </summary>
    [Theory]
    [InlineData(89, false, 1)]
    [InlineData(90, true, 0)]
    [InlineData(104, true, 0.5)]
    [InlineData(146, true, 2)]
    public void A_stage_shrinks_from_its_moment_on(double seconds, bool shrinks, float scale)
    {
        var world = Begin(hive);
        var time = world.StartsAt() + (long)(seconds * 1000);
        var stage = hive.GetStage("first")!;
        Assert.Equal(shrinks, stage.Shrinks(world, time));
        Assert.Equal(scale, stage.CalculateScale(world, time), 1e-5);
    }

    [Fact]
    public void A_death_match_lasts_three_and_a_half_minutes()
    {
        var world = Begin(new() { Mode = "deathmatch" });
        // The end lies at 210 s although the hive has no stages, so one second later the slice is
        // -1000.
        Assert.Equal(-1000, TimelineExtensions.Create(world, world.StartsAt() + 211000).Slice);
    }
}
