/*
 * Builds the cards of the daily, newcomer and booster pages and runs what follows a tap.
 * RebuildPage empties the shared pool, waits for the gift library and lets the page's Add method
 * draw its cards through a Rebuild. A tap goes through Flow into a Take method or PlayGame, which
 * may require an advert, sends the request, applies the reply to the player and reloads the list.
 * The field newestRebuild decides which of several overlapping rebuilds may go on.
 */
using System.Reactive;
using System.Reactive.Linq;
using Game.Backend;
using Game.Menu;
using Game.Shop;
using Game.Storage;
using Game.Ui;

namespace Game.Progression;

// The cards of the three pages, and what a tap on each does.
public sealed partial class RewardsBehaviour
{
    /// <summary>
    /// Serves as a token: a rebuild whose reference is no longer stored here has been overtaken.
    /// </summary>
    Rebuild? newestRebuild;

    static MetaPlayer Player => MetaManager.Instance.MetaPlayer;

    /// <summary>Whether a gift needs an advert first. The player's first day is free of them.</summary>
    static bool NewcomerNeedsAds => Remotes.Instance.AdsEnableFirstDay || Clock.UtcNow > PrefsStorage.Instance.Rewards.AdsFreeFinishDate;

    /// <summary>
    /// A speed booster lifts the adverts from daily gifts, but not from newcomer gifts, which look
    /// at NewcomerNeedsAds alone.
    /// </summary>
    static bool DailyNeedsAds => !Player.HasSpeedBooster && NewcomerNeedsAds;

    async Task RebuildPage(CellsRewardListLayout layout, Func<Rebuild, Task> addCards)
    {
        var rebuild = newestRebuild = new(this, layout);
        Pool.Clear();
        // The library comes first because the cards look up their gifts in it.
        var isLoaded = await rebuild.After(Service.HasLibrary) && await addCards(rebuild).Succeeds();
        // An overtaken rebuild also ends up here, with isLoaded false. Without this check it would
        // show the failure notice over the newer page.
        if (rebuild != newestRebuild) return;
        // A page without cards shows the countdown if its load succeeded and the failure notice if
        // it did not. A page with at least one card shows neither, even after a failed load.
        SetUnavailableObject(layout.IsEmpty && isLoaded);
        FailedNotice.Active = layout.IsEmpty && !isLoaded;
    }

    // ---- daily

    async Task AddDailyCards(Rebuild page)
    {
        var (daily, stored, ads) = (Service.DailyBonuses, PrefsStorage.Instance.Rewards, DailyNeedsAds);
        // The games are added before the list is awaited, so they appear at once and remain if the
        // list fails to load.
        if (stored.WheelOpenDate <= Clock.UtcNow)
        {
            AddGame(WheelIcon(), GetString("Thimbles"), GetString("Pick a cup and keep what it hides"),
                Analytics.Taps.TakeDailyBonus, Service.OpenWheel, daily.UpdateWheel);
        }
        if (stored.RouletteOpenDate <= Clock.UtcNow)
        {
            AddGame(RouletteIcon(), GetString("Roulette"), GetString("Spin it and win Bucks"),
                Analytics.Taps.DailyRewardSoft, Service.OpenRoulette, daily.UpdateRoulette);
        }
        foreach (var bonus in await page.After(daily.GetRewards()) ?? [])
        {
            // A gift id that the library lacks has no type or amount to show, so the entry is
            // skipped.
            if (!Service.GiftLibrary.TryGetValue(bonus.GiftId, out var gift)) continue;
            page.Card()
                .Initialize(RewardPictures.Large(gift.Type, gift.Value), Flow(() => TakeDaily(bonus, gift, ads)), gift.CountText, ads)
                .Describe(gift.Type);
        }

        // The card itself carries no advert mark, since the first play needs none. The ads flag
        // goes to the game, where it decides whether further tries are offered.
        void AddGame(SceneObject icon, string name, string about, string tapEvent, Func<bool, IObservable<Unit>> open, Func<Task> reload) =>
            page.Card()
                .Initialize(icon, Flow(() => PlayGame(tapEvent, () => open(ads), reload)), "", adsEnable: false)
                .Describe(name, about, Style.Of(RarityToken.Rare));
    }

    static async Task PlayGame(string tapEvent, Func<IObservable<Unit>> open, Func<Task> reloadRecord)
    {
        AnalyticsWrapper.Event(tapEvent);
        var daily = Service.DailyBonuses;
        // Any gives true at the first win, without waiting for the game to close, and false if the
        // game completes with no win.
        if (!await open().Any()) return;
        // Needed because Update leaves a held record alone unless its date lies beyond the next
        // midnight. The reload stores the new open date, and the Update after it publishes the
        // list.
        await reloadRecord();
        await daily.Update();
    }

    async Task TakeDaily(DailyBonusItemWrapper bonus, BonusItemWrapper gift, bool needsAds)
    {
        var service = Service;
        var tapEvent = gift.Type switch
        {
            RewardType.Box => Analytics.Taps.DailyRewardChest,
            RewardType.Hard => Analytics.Taps.DailyRewardGold,
            RewardType.Soft => Analytics.Taps.DailyRewardSoft,
            _ => null,
        };
        if (tapEvent != null) AnalyticsWrapper.Event(tapEvent);
        if (needsAds && !await AdsPopup.WatchAds(AdUnits.GetIdFromType(gift.Type))) return;
        if (await Executor.Execute<RewardsWrapper>(new GetDailyBonusRewardRequest(bonus.Id)).WhileBusy() is not { } reply) return;
        // The reply may name another gift than the card did, and that one is granted. If it names
        // none, or one the library lacks, the card's gift is used.
        var taken = service.GiftLibrary.GetValueOrDefault(reply.Gift?.Id ?? gift.Id, gift);
        // A chest's contents come from the reply's loot and go through the player's box update.
        // Other gifts go through Receive.
        if (taken.BoxType != BoxType.None) Player.UpdateValue(new Box(reply.Loot), taken.BoxType, reply.Player);
        else Receive(reply, taken.Type, taken.Count);
        await service.DailyBonuses.Update();
    }

    // ---- newcomer

    async Task AddNewcomerCards(Rebuild page)
    {
        var ads = NewcomerNeedsAds;
        foreach (var bonus in await page.After(Service.NewcomerBonuses.GetRewards()) ?? [])
        {
            if (Service.GiftLibrary.GetValueOrDefault(bonus.GiftId) is not { BoxType: var box }) continue;
            var icon = MenuItemStorageBehaviour.GetBoxIcon(box, isBig: true);
            page.Card().Initialize(icon, Flow(() => TakeNewcomer(bonus, box, ads)), bonus.FinishTime, ads).Describe(RewardType.Box);
        }
    }

    static async Task TakeNewcomer(NewcomerBonusItemWrapper bonus, BoxType box, bool needsAds)
    {
        var list = Service.NewcomerBonuses;
        // The button still reacts to taps during the countdown, so the time is checked here, and
        // before the advert, so that none is watched for a gift that cannot be taken yet.
        if (Clock.UtcNow < bonus.FinishTime || needsAds && !await AdsPopup.WatchAds(AdUnits.GetIdFromType(box))) return;
        if (await Executor.Execute<RewardsWrapper>(new GetNewcomerRewardRequest(bonus.Id)).WhileBusy() is not { } reply) return;
        Player.UpdateValue(new Box(reply.Loot), box, reply.Player);
        await list.Update();
    }

    // ---- booster

    async Task AddBoosterCards(Rebuild page)
    {
        // Null and empty differ here: null leads to the teaser cards of the first subscription in
        // the shop, while an empty list adds no cards and so leads to the countdown.
        if (await page.After(Service.SubBonuses.GetRewards()) is { } rewards)
        {
            foreach (var reward in rewards)
                Add(RewardTypeExtensions.GetTypeFromName(reward.Name), reward.Count, Flow(() => TakeBooster(reward)));
        }
        else if (ShopManager.Instance.ShopData?.Subscriptions is [{ Def: var teaser }, ..])
        {
            var condition = GetString("Every day with the Booster");
            Add(RewardType.Medkit, teaser.Kit, Promote, condition);
            Add(RewardType.Trap, teaser.Trap, Promote, condition);
            Add(RewardType.Grenade, teaser.Throwable, Promote, condition);
        }

        void Add(RewardType type, int count, Action action, string? description = null) =>
            page.Card()
                .Initialize(RewardPictures.Large(type, null), action, type.AmountText(count), adsEnable: false)
                .Describe(type, description);

        static void Promote() => SubscriptionBehaviour.Instance?.OpenBoosterBanner("rewards");
    }

    async Task TakeBooster(BoostReward reward)
    {
        var list = Service.SubBonuses;
        var request = new GetBoostRewardRequest(list.IsSubscription, list.ShopBoostId, reward.Id);
        if (await Executor.Execute<Meta.AuthResult>(request).WhileBusy() is not { } reply) return;
        Receive(reply, RewardTypeExtensions.GetTypeFromName(reward.Name), reward.Count);
        await list.Update();
    }

    // ---- shared

    static Action Flow(Func<Task> flow) => () => flow().Succeeds().Forget();

    void Receive(Meta.AuthResult reply, RewardType type, int count)
    {
        // With no player in the reply nothing is applied, and no gain is shown.
        if (reply.Player is not { } player) return;
        Player.UpdateValue(player, byPause: false);
        // The player is updated even if the screen has stopped running meanwhile. Only the flash
        // depends on it.
        if (IsRunning) Flash.Show(Sound.PassReward, new Gain(RewardPictures.Large(type, null), type.AmountText(count)));
    }

    /// <summary>One rebuild of a page. Rebuilds overlap while they wait for their lists, and only the newest may add cards.</summary>
    sealed class Rebuild(RewardsBehaviour screen, CellsRewardListLayout layout)
    {
        public RewardCard Card() => screen.Pool.GetPoolBonus(layout.ContentPosition);

        /// <summary>Awaits a step, and cancels the rebuild when a newer one has begun meanwhile.</summary>
        public async Task<T> After<T>(Task<T> step)
        {
            var result = await step.EndWith(screen);
            // The exception leaves the page's Add method before it can draw into the pool, which
            // by now belongs to the newer rebuild.
            return screen.newestRebuild == this ? result : throw new OperationCanceledException();
        }
    }
}
