using System.Reactive.Linq;
using System.Reactive.Subjects;
using Game.Backend;
using Game.Menu;
using Game.Shell;
using Game.ShopModels;
using Game.Ui;
using Serilog;

namespace Game.Shop;

/// <summary>The two ways to pay: in the game's own currencies, and in the store.</summary>
public sealed partial class ShopBuyManager
{
    /// <param name="Request">Builds the backend's request, from the receipt when there is one.</param>
    /// <param name="ResultAction">Applies a reply, which always holds the player.</param>
    sealed record Product(Func<InAppReceipt?, BaseHttpRequest> Request, Action<PurchaseResult> ResultAction);

    static IObservable<bool> SendRequest(Product product) =>
        Complete(Executor.Execute<PurchaseResult>(product.Request(null)).WhileBusy(withTimer: true), product);

    static IObservable<bool> BuyFromStore(string purchaseKey, Product product) => Complete(PayInStore(purchaseKey, product), product);

    /// <summary>The store's purchase is confirmed only once the backend has granted it. Null means failure, which has been shown.</summary>
    static async Task<PurchaseResult?> PayInStore(string purchaseKey, Product product)
    {
        SearchMatchManager.Instance.CancelSearchGame().Forget();
        var storeId = Store.Products.Find(purchaseKey)?.StoreId;
        try
        {
            var store = await Store.GetOrCreate();
            if (storeId != null) PendingPurchases.Remember(storeId, product.Request(null));
            if (await store.Purchase(purchaseKey).DefaultIfEmpty() is not { } purchase) return null; // another one displaced it
            return await PendingPurchases.Redeem(purchase, product.Request);
        }
        catch (Exception e)
        {
            if (e is PurchaseException && storeId != null) PendingPurchases.Forget(storeId);
            ShopManager.ShowBuyItemError(e, SharedUiPresenterBehaviour.VisibleType);
            return null;
        }
    }

    static IObservable<bool> Complete(Task<PurchaseResult?> payment, Product product)
    {
        var answer = new AsyncSubject<bool>();
        Run().Forget();
        return answer;

        async Task Run()
        {
            var isGranted = false;
            try
            {
                if (await payment is not { Player: not null } reply) return;
                isGranted = true;
                product.ResultAction(reply);
            }
            catch (Exception e) { Log.Error(Logger.Events.Exception, e); }
            finally
            {
                // The answer comes before the reload, so that a daily box is recorded before its page is filled again.
                answer.OnNext(isGranted);
                answer.OnCompleted();
            }
            await ShopManager.Instance.Initialize(isRenderError: true);
        }
    }
}
