using Game.Backend;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Menu;

/// <summary>Seeded random clicks and keys through the whole menu, on a backend that is slow and fails one call in ten.</summary>
public class AnyClickTests : MenuTest
{
    const int Steps = 700;

    public static TheoryData<int> Seeds => new(Enumerable.Range(1, int.Parse(Environment.GetEnvironmentVariable("SEEDS") ?? "4")));

    [Theory, MemberData(nameof(Seeds))]
    public void No_screen_is_left_dead_and_the_purse_stays_right(int seed)
    {
        var random = new Random(seed);
        Open(new BusyPlayerPage(hasHubTown: seed % 2 == 1));
        var (failures, isHealthy) = (new Random(seed), false);
        Sandbox.Backend.Interceptor = context =>
        {
            // No search may succeed, or the clicks would go on in a battle.
            var path = context.Request.Path;
            var fails = path.StartsWithSegments("/match/find") || path.StartsWithSegments("/match/state")
                || !isHealthy && failures.Next(10) == 0;
            if (fails) context.Response.StatusCode = 500;
            return Task.FromResult(fails);
        };
        for (var step = 0; step < Steps; step++)
        {
            Sandbox.Latency = random.Next(10) == 0 ? 1.5 : 0.01;
            RandomInput.Act(random);
            GameLoop.Run(random.Next(3) == 0 ? 0.1 : 0.5, 0.1);
            Assert.True(Player is { Soft: >= 0, Hard: >= 0, Corn: >= 0 }, $"A negative amount after step {step}.");
        }

        (isHealthy, Sandbox.Latency) = (true, 0.01);
        for (var tries = 0; Views.TryFind("Play") is not { IsReachable: true }; tries++)
        {
            Assert.True(tries < 80, "No way back from: " + string.Join(" | ", Views.Texts));
            if (tries % 3 == 2) RandomInput.ClickAnything(random);
            else Views.Keys.Tap(KeyCode.Escape);
            GameLoop.Run(1, 0.1);
        }
        GameLoop.Run(10, 0.1);
        var stored = Sandbox.StoredPlayer.Player;
        Assert.Equal((stored.Soft, stored.Hard, stored.Corn), (Player.Soft, Player.Hard, Player.Corn));
        Errors.RemoveAll(error => error.Contains("500 Internal Server Error"));
    }

    sealed class BusyPlayerPage(bool hasHubTown) : MenuPage
    {
        public override string About => "";

        protected override bool Greets => true;

        protected override void BeforeMenu() => Sandbox.SetRemote("ab_newMenuEnabled", $"{hasHubTown}");
    }
}
