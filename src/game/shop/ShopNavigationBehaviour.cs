using System.Reactive.Linq;
using System.Reactive.Subjects;
using Game.Backend;
using Game.Menu;
using Game.Progression;
using Game.Shell;
using Game.Ui;

namespace Game.Shop;

/// <summary>The ways into the shop, and the flows for a player who cannot pay a price. A flow starts with or without subscribers.</summary>
public sealed class ShopNavigationBehaviour : Component
{
    public required ShopBehaviour ShopBehaviour { get; init; }
    public required NeedMoreCurrencyPopupBehaviour CurrencyShopBehaviour { get; init; }
    public required PackPopupBehaviour PackPopupBehaviour { get; init; }
    public required SetAnchorInShopLayout AnchorInShopLayout { get; init; }
    public required CornOfferBehaviour CornBehaviour { get; init; }
    public required CurrencyOfferBehaviour CurrencyOfferBehaviour { get; init; }

    /// <summary>Lies above all screens and popups.</summary>
    public required RewardFlash ArrivalFlash { get; init; }

    public Button? NavigationToSoftButton { get; init; }
    public Button? NavigationToHardButton { get; init; }
    public Button? NavigationToMedKitButton { get; init; }
    public Button? NavigationToThrowableButton { get; init; }
    public Button? NavigationToTrapsButton { get; init; }
    public List<Button> BuyElitePassButtons { get; } = [];

    static MetaPlayer Player => MetaManager.Instance.MetaPlayer;

    /// <summary>Opens the shop at a kind of product. A kind that no page lists keeps the current page.</summary>
    public void NavigateTo(ProductType type)
    {
        AnalyticsWrapper.Event(Analytics.Views.StoreScreen, ("type", type));
        if (ShopBehaviour.NavigationItem.IsOpen) MenuSound.Click();
        ShopBehaviour.NavigationItem.Open();
        ShopBehaviour.SetLayout(type);
        AnchorInShopLayout.SetAnchor(ShopBehaviour.CurrentLayout, type);
    }

    /// <summary>
    /// Offers the currency that the player lacks for a price. True means that some was bought, and the caller may retry. The flow
    /// may answer false while its popup is still open, or never answer at all.
    /// </summary>
    public IObservable<bool> NavigateToBuyCurrency(ProductType type, int value)
    {
        if (Remotes.Instance.CurrencyBuyOfferEnabled && CurrencyOfferBehaviour.IsBuyAvailable(type, value))
        {
            var answer = ShowCurrencyOffer(type, value);
            // Nothing opens when the day's adverts are used up and no other offer is as large as the price.
            if (CurrencyOfferBehaviour.IsOpen) return answer;
        }
        return type is ProductType.Corn or ProductType.Soft ? ShowMicrotransactionOffer(type, value) : ShowWayToShop(type);
    }

    /// <summary>Shows the personal offer of a currency. When it is declined, the follow-up offer is tried.</summary>
    public IObservable<bool> ShowCurrencyOffer(ProductType type, int count)
    {
        var (trigger, followUp) = type == ProductType.Soft
            ? (OfferTriggerType.NotEnoughSoft, OfferTriggerType.NotEnoughSoftPopupClose)
            : (OfferTriggerType.NotEnoughHard, OfferTriggerType.NotEnoughHardPopupClose);
        var answer = new ReplaySubject<bool>(1);
        if (!OfferRootBehaviour.TryShowOffer(trigger, count, out var result)) return answer;
        result.ShowListener.Take(1).Listen(this, isBought =>
        {
            if (!isBought) OfferRootBehaviour.TryShowOffer(followUp, count, out _);
            answer.OnNext(isBought);
        });
        return answer;
    }

    public IObservable<bool> ShowMicrotransactionOffer(ProductType type, int value) => type switch
    {
        ProductType.Corn => ShowCornOffer(notEnough: true, value),
        ProductType.Soft => ShowSoftOffer(value),
        _ => Observable.Return(false),
    };

    public IObservable<bool> ShowCornOffer(bool notEnough, int amount) => CornBehaviour.ShowCornOffer(notEnough, amount);

    /// <summary>Offers to exchange gold for the money that is missing. A player who lacks the gold too is led to it.</summary>
    public IObservable<bool> ShowSoftOffer(int needSoft)
    {
        if (ShopManager.Instance.ShopData?.Microtransactions?.FirstOrDefault(def => def.SoftCount != 0) is not { } unit)
            return ShowWayToShop(ProductType.Soft);
        var shortfall = (int)(needSoft - Player.Soft);
        var exchange = ShopMicrotransaction.Covering(unit, shortfall);
        AnalyticsWrapper.Event(Analytics.Views.MicrotransactionPopup);
        var answer = new Subject<bool>();
        OnAccepted(CurrencyShopBehaviour.GoToShop(ProductType.Soft, shortfall, (int)exchange.TotalCost), () =>
        {
            if (Player.Hard < exchange.TotalCost)
            {
                answer.OnCompleted();
                LeaveFor(ProductType.Hard);
                return;
            }
            OnAccepted(ShopManager.BuyItem(exchange), () =>
            {
                CurrencyShopBehaviour.Close();
                answer.OnNext(true);
            });
        });
        return answer;
    }

    /// <summary>Asks before the current screen is left for the shop. For a chest, a fitting offer takes the question's place.</summary>
    public void NavigateToShopViaPopup(ProductType type, string? title = null, string? body = null)
    {
        if (type == ProductType.Box && OfferRootBehaviour.TryShowOffer(OfferTriggerType.NotEnoughCards, out _)) return;
        var (sure, no) = (GetString("Sure").ToUpper(), GetString("No thanks").ToUpper());
        PopupObservable.MakeSure(SceneType.Menu, popup =>
        {
            popup.TitleText = title ?? GetString("Go to shop?").ToUpper();
            popup.BodyText = body ?? GetString("Do you want to go to shop");
            popup.DescriptionText = "";
            popup.OutSideTapClose = false;
            popup.InitButtons(sure, no);
            popup.CancelButton = no;
        }, sure, () => LeaveFor(type), negative: null);
    }

    public void OpenPackPromotion(OfferPack pack)
    {
        PackPopupBehaviour.Initialize(pack);
        PackPopupBehaviour.NavigationItem.Open();
    }

    public void PurchaseElitePass()
    {
        if (ShopManager.Instance.ShopData?.Passes is [var pass, ..])
            ShopManager.BuyItem(pass).AsProcessView(SceneType.Menu).Listen(this, static _ => { });
    }

    /// <summary>Called after an offer was bought. It shows nothing: the goods present themselves.</summary>
    public void ShowPurchaseCompleteScreen() { }

    protected override void Created()
    {
        Bind(NavigationToSoftButton, ProductType.Soft);
        Bind(NavigationToHardButton, ProductType.Hard);
        Bind(NavigationToMedKitButton, ProductType.Kit, Analytics.Taps.NeedMoreMedKit);
        Bind(NavigationToThrowableButton, ProductType.Throwable, Analytics.Taps.NeedMoreGrenade);
        Bind(NavigationToTrapsButton, ProductType.Trap, Analytics.Taps.NeedMoreTrap);
        foreach (var button in BuyElitePassButtons) button.Clicked.Listen(this, _ => PurchaseElitePass());
    }

    void Bind(Button? button, ProductType type, string? analytic = null) => button?.Clicked.Listen(this, _ =>
    {
        if (analytic != null) AnalyticsWrapper.Event(analytic);
        NavigateTo(type);
    });

    IObservable<bool> ShowWayToShop(ProductType type)
    {
        OnAccepted(CurrencyShopBehaviour.GoToShop(type, softCount: 0, hardCount: 0), () => LeaveFor(type));
        return Observable.Return(false);
    }

    void OnAccepted(IObservable<bool> answer, Action action) => answer.Where(isAccepted => isAccepted).Listen(this, _ => action());

    void LeaveFor(ProductType type)
    {
        MainMenuBehaviour.Instance?.SlotInformation = null;
        NavigateTo(type);
    }
}
