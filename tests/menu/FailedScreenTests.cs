/*
 * Opens menu pages whose load fails, then calls Recover and runs the loop so that the reload can
 * come in.
 */
using Workbench.Gallery;

namespace Tests.Menu;

public class FailedScreenTests : MenuTest
{
    [Theory]
    [InlineData(typeof(RewardsFailedPage), "ROULETTE")]
    [InlineData(typeof(LevelsFailedPage), "CAPTAIN")]
    [InlineData(typeof(RatingFailedPage), "[bot]")]
    [InlineData(typeof(OlympiadFailedPage), "[bot]")]
    public void A_screen_that_could_not_load_is_filled_at_the_next_visit(Type type, string content)
    {
        var page = (FailedPage)Activator.CreateInstance(type)!;
        Open(page);
        // Proves that the failure was on screen first, so its absence after Recover means
        // something.
        Assert.NotNull(Views.TryFind("LoadFailed"));

        page.Recover();
        Settle(2);
        Assert.Contains(Views.Texts, text => text.Contains(content));
        Assert.Null(Views.TryFind("LoadFailed"));
    }

    [Fact]
    public void A_tap_on_a_pass_that_could_not_load_opens_it_when_the_reload_has_come()
    {
        var page = new PassFailedPage();
        Open(page);
        // The tap has left the hub town current, because the pass had nothing to show yet.
        Assert.Same(Menu.HubTownItem, Menu.CurrentItem);
        page.Recover();
        Settle(2);
        Assert.Contains("BASE PASS", Views.Texts);
    }
}
