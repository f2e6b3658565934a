/*
 * Runs the roulette from its opening to the result. Prepare resets the number of rolls and fills
 * the strip the first time; Play asks the backend for a gift, rolls the strip to it and passes it
 * to InitWinner, which offers another roll or the next day. TryAgain offers Play again once an
 * advert was watched. The strip only acts out a result that is already fixed, so the reply has to
 * come before the roll.
 */
using System.Reactive;
using System.Reactive.Linq;
using Game.Backend;
using Game.Menu;
using Game.Shell;
using Game.Ui;

namespace Game.Progression;

/// <summary>The daily roulette. The backend draws the gift, and the strip then rolls until that gift is under the marker.</summary>
public sealed class BonusRouletteBehaviour : DailyGameBehaviour
{
    /// <summary>Per opening: one is free, the others follow an advert.</summary>
    public const int MaxRollCount = 3;

    const int ResultDelayMs = 200;

    SoftRoulette? roulette;
    int rollCountLeft;
    /// <summary>
    /// Covers the request only, so that a second call to Play returns at once. It is cleared before
    /// the strip moves.
    /// </summary>
    bool isScrolling;

    public required RouletteStrip Strip { get; init; }
    public required RewardFlash Flash { get; init; }

    protected override List<ThimbleItem>? Items => Service.DailyBonuses.RouletteWrapper?.Items;

    /// <summary>Opens the roulette. The stream emits for every roll that the backend granted.</summary>
    public IObservable<Unit> Initialize(bool adsEnable) => Begin(adsEnable);

    protected override Task LoadRecord() => Service.DailyBonuses.UpdateRoulette();

    protected override void Prepare(List<ThimbleItem> items)
    {
        rollCountLeft = MaxRollCount;
        // The strip keeps its cells between openings, so only the first opening fills it.
        if (roulette == null) Strip.Initialize(roulette = new(items, Service.GiftLibrary));
    }

    protected override async Task Play()
    {
        if (isScrolling) return;
        isScrolling = true;
        var reply = await Executor.Execute<ThimbleWrapper>(new PostRouletteRequest()).WhileBusy().EndWith(this);
        isScrolling = false;
        if (reply is not { Item: { } won, Player: { } player })
        {
            await ShowConnectionError();
            return;
        }
        AnnounceWin();
        Offer();
        // Several places may hold the same gift, so one of them is chosen at random; without a
        // match the reply's own item is used. Positions count from 1 and indices from 0: position
        // 3 is index 2.
        var winner = roulette!.Bonuses.Randomize().FirstOrDefault(item => item.GiftId == won.GiftId, won);
        await Strip.Scroll(winner.Position - 1);
        await Wait.Ms(ResultDelayMs);
        InitWinner(Service.GiftLibrary[won.GiftId], player);
    }

    protected override async Task TryAgain()
    {
        var isWatched = await AdsPopup.WatchAds(AdUnitType.DailyRewardSoft).EndWith(this);
        Offer(play: isWatched, tryAgain: !isWatched, close: !isWatched);
    }

    /// <summary>The purse is updated only now, or it would give the result away.</summary>
    void InitWinner(BonusItemWrapper gift, Meta.Player player)
    {
        // Lowered once per granted roll, from 3 to 2, 1 and 0, so the third win offers no further
        // advert.
        var hasMore = --rollCountLeft > 0 && AdsEnable;
        Strip.SelectedCell.SetHighlighted(true);
        Flash.Show(Sound.NewDraft, new Gain(Strip.SelectedCell.Icon.Sprite, gift.CountText));
        Offer(tryAgain: hasMore, nextDay: !hasMore, close: true);
        Player.UpdateCurrencies(player);
        ResourcesWrapper.Received(ResourceType.Money, Source.DailySoft, gift.Count);
    }

    async Task ShowConnectionError()
    {
        var text = GetString("A connection error occurred, check your Internet connection and try again");
        // Awaiting a stream that ends without a value throws, so DefaultIfEmpty supplies one.
        await PopupObservable
            .ShowError(SceneType.Menu, GetString("Connection is lost").ToUpper(), text, outSideTapClose: false)
            .DefaultIfEmpty();
        if (!IsGone) NavigationItem.Close();
    }
}
