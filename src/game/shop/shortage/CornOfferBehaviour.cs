/*
 * Runs the food popup. ShowCornOffer stores what the match needs, takes a fresh answer subject and
 * calls Fill, which draws the supplies and the three ways to get food. Fill is also the listener
 * for changes of the player's food and of the farm, so a gain from either redraws everything. It
 * clears filling.Bindings before it listens again, and OnDisabled clears them too, so listeners do
 * not pile up. Buying with gold or an advert ends in OnBought, which answers true; taking food
 * from the farm gives no answer.
 */
using System.Reactive.Linq;
using System.Reactive.Subjects;
using Game.Backend;
using Game.Menu;
using Game.ShopModels;
using Game.Ui;

namespace Game.Shop;

/// <summary>The popup that offers food: from the farm, for an advert, or for gold up to the maximum. It stays open.</summary>
public sealed class CornOfferBehaviour : UiNavogationItemBehaviour
{
    /// <summary>The elements of one way to get food.</summary>
    public sealed record Way(Element Card, PlateButton Button, Label CornCount);

    const float FadeSeconds = 0.3f, UnusableAlpha = 0.6f, EmptyFarmAlpha = 0.5f;

    readonly OfferFilling filling = new();
    Subject<bool> buySubject = new();
    bool forBattle;
    int cornBattleCount;

    public required Label HeaderText { get; init; }
    public required Button CloseButton { get; init; }
    public required Element BattlePanel { get; init; }
    public required Label BattleCountText { get; init; }
    public required Element InfoPanel { get; init; }
    public required Bar Slider { get; init; }
    public required Way Farm { get; init; }
    public required Way Advert { get; init; }
    public required Way Buy { get; init; }

    static MetaPlayer Player => MetaManager.Instance.MetaPlayer;

    /// <summary>Opens the popup. It answers true after each purchase, and nothing when it is closed.</summary>
    /// <param name="forBattle">Whether a match needs the food.</param>
    /// <param name="cornBattleCount">How much the match needs.</param>
    public IObservable<bool> ShowCornOffer(bool forBattle, int cornBattleCount)
    {
        AnalyticsWrapper.Event(Analytics.Views.CornScreen, ("source", forBattle ? "battleStart" : "topBar"), AnalyticsWrapper.Default);
        this.forBattle = forBattle;
        this.cornBattleCount = cornBattleCount;
        buySubject = filling.Begin();
        // Opening must come before Fill, which returns without drawing while the popup is not
        // running.
        if (!IsOpen) Open();
        Fill();
        return buySubject;
    }

    protected override void Created() => CloseButton.Clicked.Listen(this, _ => Close());

    protected override void OnDisabled()
    {
        filling.Bindings.Clear();
        base.OnDisabled();
    }

    void Fill()
    {
        if (!IsRunning) return;
        filling.Bindings.Clear();
        // This can only turn the flag off. If a match needs 5 and the player has 3, the battle
        // panel shows; at 5 the test 5 < 5 fails, and the popup stays a plain warehouse until the
        // next ShowCornOffer.
        forBattle &= Player.Corn < cornBattleCount;
        var most = Meta.MetaSettings.Settings!.CommonSettings!.MaxPlayerCorn;
        Slider.Max = most;
        Slider.Value = Player.Corn;
        Slider.Text = string.Format(Strings.ProgressTextP2, Player.Corn, most);
        // Food above the maximum gives 0, not a negative need: with 60 of 50 the result is 0, and
        // the gold and advert buttons are disabled.
        var need = (int)Math.Max(0, most - Player.Corn);
        FillBuy(need);
        FillAdvert(need);
        FillFarm();

        HeaderText.Text = (forBattle ? GetString("Not enough food!") : GetString("Warehouse")).ToUpper();
        BattleCountText.Text = cornBattleCount.ToString();
        (forBattle ? InfoPanel : BattlePanel).Active = false;
        (forBattle ? BattlePanel : InfoPanel).FadeIn(FadeSeconds);
    }

    void FillBuy(int need)
    {
        if (Offer(Buy, isPaid: true, need) is not { } unit) return;
        // At least 1 is asked for, so that a full warehouse still has a count and a price to show
        // beside the disabled button.
        var purchase = ShopMicrotransaction.Covering(unit, Math.Max(1, need));
        var (count, price) = (purchase.TotalCount, purchase.TotalCost);
        Buy.CornCount.Text = count.ToString();
        Buy.Button.Text = Currency.Hard.AmountText(price);
        filling.On(Buy.Button, BuyForGold);

        // Runs again once the shop reports that gold was obtained, so the balance is checked
        // afresh. It keeps the purchase and price of the Fill that made it.
        void BuyForGold()
        {
            if (Player.Hard < price)
            {
                // The shop is given the whole price, not just the gold that is missing.
                RootMenuNavigationBehaviour.Instance?.ShopNavigationBehaviour?
                    .NavigateToBuyCurrency(ProductType.Hard, (int)price)
                    .Where(isObtained => isObtained)
                    .Listen(this, _ => BuyForGold());
                return;
            }
            OfferFilling.Buy(purchase).Listen(this, _ =>
            {
                ResourcesWrapper.Spent(ResourceType.Gold, Target.Energy, price);
                OnBought(count);
                OfferFilling.ShowPurchaseComplete();
            });
        }
    }

    void FillAdvert(int need)
    {
        if (Offer(Advert, isPaid: false, need) is not { } unit) return;
        Advert.CornCount.Text = unit.CornCount.ToString();
        filling.On(Advert.Button, () => BuyForAdvert(unit).Forget());
    }

    /// <summary>Finds a way's unit in the catalogue, and makes the way usable when there is one and the food has room.</summary>
    static MicrotransactionDef? Offer(Way way, bool isPaid, int need)
    {
        // The comparison reads as (HardCost != 0) == isPaid. A unit that costs 0 gold gives false
        // == false and so belongs to the advert; one that costs 20 belongs to the gold way. The
        // first match in catalogue order wins, and without one the card is hidden.
        var unit = ShopManager.Instance.ShopData?.Microtransactions?.FirstOrDefault(u => u.CornCount != 0 && u.HardCost != 0 == isPaid);
        way.Card.Active = unit != null;
        way.Button.Interactable = need > 0;
        way.Card.Opacity = need > 0 ? 1 : UnusableAlpha;
        return unit;
    }

    void FillFarm()
    {
        var farm = HubTownBehaviour.GetBuild(Currency.Corn);
        // A farm that has not loaded counts as empty, so a stock above 0 also proves below that
        // the farm is not null.
        var stock = farm?.Count ?? 0;
        Farm.CornCount.Text = stock.ToString();
        Farm.Card.Opacity = stock > 0 ? 1 : EmptyFarmAlpha;
        filling.On(Farm.Button, () =>
        {
            MenuSound.Play(stock > 0 ? Sound.BuyMedkit : Sound.ButtonClick);
            if (stock > 0) HubTownBehaviour.GetResourceFromBuild(farm!, updatePlayerImmediately: true);
        });
        farm?.UpdateListener.Listen(_ => Fill()).AddTo(filling.Bindings);
        Player.OnPropertyChanges(player => player.Corn, player => player.Corn).Listen(_ => Fill()).AddTo(filling.Bindings);
        if (farm == null) FillOnceLoaded().Forget();
    }

    /// <summary>Playing again after a match opens this popup before the town's buildings have come.</summary>
    async Task FillOnceLoaded()
    {
        while (HubTownBehaviour.GetBuild(Currency.Corn) == null) await WaitWhileRunning.Seconds(FadeSeconds);
        Fill();
    }

    async Task BuyForAdvert(MicrotransactionDef unit)
    {
        // An advert that was not watched to its reward ends here without an answer. Otherwise one
        // whole unit is granted, however little room is left.
        if (await AdsPopup.WatchAds(AdUnitType.CornOffer))
            OfferFilling.Buy(new ShopMicrotransaction(unit, 1)).Listen(this, _ => OnBought(unit.CornCount));
    }

    void OnBought(long count)
    {
        MenuSound.Play(Sound.BuyMedkit);
        ResourcesWrapper.Received(ResourceType.Corn, Source.EnergyScreen, count);
        // The subject is not completed, so one opening can answer several times. A caller may
        // close the popup on this answer; the check at the top of Fill covers that.
        buySubject.OnNext(true);
        Fill();
    }
}
