/*
 * Gallery pages that click the menu's booster button and vary what it brings up: two choose a
 * promotion layout through the platform and a remote value, and one saves a running boost.
 */
using Game.Shop;
using GameEngine;
using LocalBackend.Store;

namespace Workbench.Gallery;

public class BoosterPage : MenuPage
{
    public override string About => "the booster's promotion as a desktop shows it";

    protected override void Show() => Find<BoostStatusBehaviour>().BoosterButton.Click();
}

public sealed class BoosterSecondPage : BoosterPage
{
    public override string About => "its second layout, which only phones are given";

    protected override void BeforeMenu()
    {
        // The remote key carries the platform's name, so both lines must speak of the same
        // platform.
        Device.Platform = DevicePlatform.Android;
        Sandbox.SetRemote("ab_boosterPromotionTypeAndroid", "2");
    }
}

public sealed class BoosterThirdPage : BoosterPage
{
    public override string About => "its third layout, with the weekly subscription";

    protected override void BeforeMenu()
    {
        Device.Platform = DevicePlatform.Apple;
        Sandbox.SetRemote("ab_boosterPromotionTypeiOS", "3");
    }
}

public sealed class BoosterInfoPage : BoosterPage
{
    public override string About => "what a running booster does, and its time on the first view";

    /// <summary>
    /// "O" writes the round-trip ISO 8601 form; 0.3 of a day is 7.2 hours, so 12 days and about 7
    /// hours remain.
    /// </summary>
    private protected override void Arrange(SavedPlayer saved) =>
        saved.Player.Boosts = [new() { Id = "boost-1", FinishesAt = Clock.UtcNow.AddDays(12.3).ToString("O") }];
}
