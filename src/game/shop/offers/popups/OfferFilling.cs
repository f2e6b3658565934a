using System.Reactive.Disposables;
using System.Reactive.Linq;
using System.Reactive.Subjects;
using Game.Backend;
using Game.Ui;

namespace Game.Shop;

/// <summary>
/// What belongs to one showing of a popup that is reused: its answer and its bindings. Beginning the next showing ends both, so that
/// a tap never buys an earlier offer.
/// </summary>
sealed class OfferFilling
{
    Subject<bool>? answer;

    public CompositeDisposable Bindings { get; } = [];

    /// <summary>Buys under the busy overlay, and emits only on success. A purchase outlives the popup that started it.</summary>
    public static IObservable<bool> Buy(IShopBuyable item) =>
        ShopManager.BuyItem(item).AsProcessView(SharedUiPresenterBehaviour.VisibleType).Where(isBought => isBought);

    public static void ShowPurchaseComplete() =>
        RootMenuNavigationBehaviour.Instance?.ShopNavigationBehaviour?.ShowPurchaseCompleteScreen();

    public static void ReportView(string source, IOfferTrigger offer) => AnalyticsWrapper.Event(Analytics.Views.OfferScreen,
        new Dictionary<string, object?> { ["source"] = source, ["trigger"] = offer.OfferTrigger }, AnalyticsWrapper.Default);

    /// <summary>Returns the new showing's answer: true when something was bought, false when the popup was closed.</summary>
    public Subject<bool> Begin()
    {
        Bindings.Clear();
        answer?.OnCompleted();
        return answer = new();
    }

    public void On(Button button, Action action) => button.Clicked.Listen(_ => action()).AddTo(Bindings);

    public void ShowPrice(Label label, string key) => label.ShowStorePrice(key).AddTo(Bindings);
}
