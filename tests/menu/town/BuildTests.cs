/*
 * Checks when a building's stock grows between answers of the backend, by setting the time of the
 * last collection relative to the clock's start and running the game loop past the expected
 * moment.
 */
using Game.Backend;
using Game.Menu;
using GameEngine;

namespace Tests.Menu;

public sealed class BuildTests : EngineTest
{
    static BuildDef Definition(double secondsAgo, int count = 0, int periodMs = 60_000) => new()
    {
        Id = 1, ResourceType = "corn", Amount = 4, MaxAmount = 10, Period = periodMs, Count = count,
        CreatedAt = Start.AddDays(-1).ToString("O"), LastCollectAt = Start.AddSeconds(-secondsAgo).ToString("O"),
    };

    /// <summary>
    /// At 95 seconds, 25 remain of the second period and the wait is 3 longer, 28. A collection 30
    /// seconds ahead gives 30 + 3, and a period ending right now gives one full period.
    /// </summary>
    [Theory]
    [InlineData(95, 28)]
    [InlineData(120, 60)] // a period ends in this very second
    [InlineData(-30, 33)] // the backend's clock is ahead
    public void The_stock_grows_just_after_the_backends_next_period_in_any_time_zone(double secondsAgo, int wait)
    {
        Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("East", TimeSpan.FromHours(5.5), "East", "East");
        var build = Build.UpdateOrCreate(Definition(secondsAgo));
        Assert.Equal(Clock.Now.AddSeconds(wait), build.NextUpdateAt);

        GameLoop.Run(wait - 0.5, 0.25);
        Assert.Equal(0, build.Count);
        GameLoop.Run(1, 0.25);
        Assert.Equal(4, build.Count);
    }

    [Fact]
    public void An_update_replaces_the_timer_and_a_full_stock_stops_growing()
    {
        var build = Build.UpdateOrCreate(Definition(50));
        List<int> counts = [];
        build.UpdateListener.Listen(updated => counts.Add(updated.Count));
        Assert.Same(build, Build.UpdateOrCreate(Definition(40, count: 8), build));

        GameLoop.Run(200, 0.25);
        // The update reports 8, then one period adds 4. The 12 exceeds the maximum of 10 uncut,
        // and growth ends there; a surviving first timer would have added another entry.
        Assert.Equal([8, 12], counts);
        Assert.Equal(DateTime.MinValue, build.NextUpdateAt);
    }

    [Fact]
    public void A_period_below_a_second_has_no_timer()
    {
        var build = Build.UpdateOrCreate(Definition(5, periodMs: 500));
        GameLoop.Run(10, 0.25);
        Assert.Equal(0, build.Count);
    }
}
