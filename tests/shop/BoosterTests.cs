/*
 * Checks the booster from purchase to expiry: its status text, its effect on chest times and the
 * banner that advertises it. Sample pages supply the saved state, and Settle lets the game time
 * pass.
 */
using Game.Shop;
using Game.Storage;
using GameEngine;
using Workbench;
using Workbench.Gallery;

namespace Tests.Shop;

public class BoosterTests : MenuTest
{
    static string Status => Find<BoostStatusBehaviour>().Timer.TimerText.Text;

    [Fact]
    public void A_bought_booster_shows_its_time_and_halves_the_wait_of_chests()
    {
        Open(new ChestsPage());
        Assert.Equal("OFF", Status);
        Tap("Booster");
        Tap("Buy");
        Tap("Pay");
        // Waits for the shop dialog to go and the menu to return, since payment takes an
        // unspecified number of frames.
        Sandbox.RunUntil(() => Views.TryFind("Buy") == null && Views.TryFind("Booster") != null);
        Settle();

        Assert.StartsWith("29", Status);
        // Compares with the definition, not a fixed number: 60 minutes would be shown as 30 M.
        var minutes = SampleMatches.Definitions.Chest("bronze").UnlocksInMs / 60_000;
        Assert.Contains($"{minutes / 2} M.", Views.Texts);
        Tap("Booster");
        Assert.Contains("SPEED BOOSTER", Views.Texts);
    }

    [Fact]
    public void The_status_turns_off_when_the_boost_ends()
    {
        Open(new HomePage { Edit = saved => saved.Player.Boosts = [new() { FinishesAt = Clock.UtcNow.AddSeconds(5).ToString("O") }] });
        Assert.NotEqual("OFF", Status);
        Settle(5);
        Assert.Equal("OFF", Status);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(3, false)]
    public void The_banner_greets_at_most_three_times_and_once_a_session(int shownBefore, bool greets)
    {
        PrefsStorage.Instance.Promotions.BoosterShowCount = shownBefore;
        Open(new GreetingPage("Booster Subscription"));
        Settle(2);
        Assert.Equal(greets, Find<BoosterPromotion>().IsOpen);

        // Reopening the menu stays within the session, so the banner keeps quiet even when it has
        // been shown just once.
        Sandbox.OpenMenu();
        Settle(2);
        Assert.False(Find<BoosterPromotion>().IsOpen);
    }
}
