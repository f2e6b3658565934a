using System.Globalization;
using Game.Backend;
using Game.Shell;
using Game.Storage;
using Game.Ui;

namespace Game.Shop;

public sealed partial class ShopManager
{
    /// <summary>
    /// Starts a purchase, with or without subscribers. It answers exactly once: true when the goods have reached the player's model.
    /// </summary>
    public static IObservable<bool> BuyItem(IShopBuyable item) => item.Accept(new ShopBuyManager());

    public static void ShowBuyItemError(Exception? error, SceneType sceneType)
    {
        var text = error switch
        {
            HttpException { IsNetworkError: true } => GetString("Item was not purchased, please try again later"),
            PurchaseException => GetString("The purchase was not completed"),
            _ => GetString("Item was not purchased"),
        };
        PopupObservable.ShowError(sceneType, GetString("Buy Item Error"), text, outSideTapClose: true).Listen(static _ => { });
    }

    /// <summary>Counts and reports a store purchase whose goods were granted.</summary>
    public static void LogPurchaseImpl(StorePurchase purchase) => Store.GetProductById(purchase.StoreId).Listen(product =>
    {
        if (product == null) return;
        var count = ++PrefsStorage.Instance.PurchaseCount;
        AnalyticsWrapper.Property(Analytics.Properties.IsConverted, "true", AnalyticsWrapper.Default);
        AnalyticsWrapper.Property(Analytics.Properties.PurchaseCount, $"{count}", AnalyticsWrapper.Default);
        var source = product.Kind == StoreProductKind.Subscription ? SubscriptionBehaviour.Instance?.Source ?? "" : "";
        AnalyticsWrapper.Purchase(
            product.Id, product.Kind, product.Price.ToString(CultureInfo.InvariantCulture), product.CurrencyCode, source);
    });
}
