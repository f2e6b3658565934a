/*
 * Gallery pages for the rewards screen, which RewardsPage opens; the descendants change the saved
 * gifts beforehand or go on from the open screen to a popup or a game.
 */
using Game.Progression;
using Game.Storage;
using GameEngine;
using LocalBackend.Store;

namespace Workbench.Gallery;

public class RewardsPage : MenuPage
{
    public override string About => "the daily gifts and games on a player's first day, which needs no adverts";

    protected override void Show() => Menu.RewardsItem!.Open();
}

public class RewardsNewcomerPage : RewardsPage
{
    public override string About => "the newcomer's chests after the first day: ready for an advert, and waiting";

    /// <summary>
    /// Moves the start back by a day and a quarter, 30 hours. The multiplication comes first; 5 / 4
    /// by itself would be 1 in whole numbers and lose the quarter.
    /// </summary>
    private protected override void Arrange(SavedPlayer saved) => saved.Gifts.NewcomerSince -= SavedGifts.MsPerDay * 5 / 4;

    /// <summary>
    /// A date in the past ends the time without adverts, so the chest asks for one.
    /// </summary>
    protected override void BeforeMenu() => PrefsStorage.Instance.Rewards.AdsFreeFinishDate = Clock.UtcNow.Date.AddDays(-1);

    protected override void Show()
    {
        base.Show();
        ((Button)Find<RewardsBehaviour>().NewcomerLayout.Button.Object).Click();
    }
}

public sealed class RewardsEmptyPage : RewardsPage
{
    public override string About => "the rewards screen when everything is taken";

    private protected override void Arrange(SavedPlayer saved)
    {
        // Today is the count of whole days since 1970, under which the daily, roulette and thimble
        // gifts are filed as taken.
        var (gifts, today) = (SampleMatches.Definitions.Gifts, Clock.UnixMilliseconds / SavedGifts.MsPerDay);
        foreach (var gift in gifts.Daily) saved.Gifts.Daily.Add(today, gift.Id);
        saved.Gifts.Roulette.Add(today, gifts.Roulette[0].Id);
        saved.Gifts.Thimble.Add(today, gifts.Thimble[0].Id);
        saved.Gifts.NewcomerTaken = [.. gifts.Newcomer.Select(gift => gift.Id)];
    }
}

public sealed class RoulettePage : RewardsPage
{
    public override string About => "the daily roulette, with further rolls for adverts";

    protected override void Show()
    {
        base.Show();
        RewardsRootBehaviour.Instance!.OpenRoulette(adsEnable: true);
    }
}

public sealed class ThimblePage : RewardsPage
{
    public override string About => "the daily thimble game, with further picks for adverts";

    protected override void Show()
    {
        base.Show();
        RewardsRootBehaviour.Instance!.OpenWheel(adsEnable: true);
    }
}
