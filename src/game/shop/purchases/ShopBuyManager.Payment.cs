using System.Reactive.Linq;
using System.Reactive.Subjects;
using System.Reactive.Threading.Tasks;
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

    /// <summary>The request is never sent anew: with a new key, the backend would take it for a second purchase.</summary>
    static IObservable<bool> SendRequest(Product product)
    {
        var request = Executor.Execute<PurchaseResult>(product.Request(null)).AsProcessView(SceneType.Menu, withTimer: true);
        return Complete(request.DefaultIfEmpty().ToTask(), product, ReloadPlayer);
    }

    static IObservable<bool> BuyFromStore(string purchaseKey, Product product) => Complete(
        PayInStore(purchaseKey, product), product, error => ShopManager.ShowBuyItemError(error, SharedUiPresenterBehaviour.VisibleType));

    /// <summary>The store's purchase is confirmed only once the backend has granted it.</summary>
    static async Task<PurchaseResult?> PayInStore(string purchaseKey, Product product)
    {
        SearchMatchManager.Instance.CancelSearchGame().Forget();
        var storeId = Store.Products.Find(purchaseKey)?.StoreId;
        var store = await Store.GetOrCreate();
        if (storeId != null) PendingPurchases.Remember(storeId, product.Request(null));
        try
        {
            if (await store.Purchase(purchaseKey).DefaultIfEmpty() is not { } purchase) return null; // another one displaced it
            return await PendingPurchases.Redeem(purchase, product.Request);
        }
        catch (PurchaseException) when (storeId != null)
        {
            PendingPurchases.Forget(storeId);
            throw;
        }
    }

    /// <summary>Perhaps only the reply was lost. With a stale purse, the player would buy the goods a second time.</summary>
    static void ReloadPlayer(Exception error)
    {
        Log.Warning(Logger.Events.Exception, error);
        MetaManager.Instance.ReloadAsync().Succeeds().Forget();
    }

    static IObservable<bool> Complete(Task<PurchaseResult?> payment, Product product, Action<Exception> onFailure)
    {
        var answer = new AsyncSubject<bool>();
        Run().Forget();
        return answer;

        async Task Run()
        {
            PurchaseResult? reply = null;
            try
            {
                reply = await payment;
                if (reply?.Player != null) product.ResultAction(reply);
            }
            catch (Exception e) when (reply == null)
            {
                onFailure(e);
                return;
            }
            finally
            {
                // The answer comes before the reload, so that a daily box is recorded before its page is filled again.
                answer.OnNext(reply?.Player != null);
                answer.OnCompleted();
            }
            await ShopManager.Instance.Initialize(isRenderError: true);
        }
    }
}
