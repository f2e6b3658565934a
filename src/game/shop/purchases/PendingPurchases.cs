using Game.Backend;
using Game.ShopModels;
using Game.Storage;
using Serilog;

namespace Game.Shop;

/// <summary>
/// Carries paid purchases through to their goods. The request is on disk before the store is asked, the store reports a purchase
/// until it is confirmed, and the backend grants a receipt once. So a purchase can be interrupted anywhere and delivered later.
/// </summary>
static class PendingPurchases
{
    public static void Remember(string storeId, BaseHttpRequest request)
    {
        Edit(requests => requests[storeId] = request.PathAndQuery);
        Preferences.Flush();
    }

    public static void Forget(string storeId) => Edit(requests => requests.Remove(storeId));

    /// <summary>Hands the receipt to the backend, and confirms the purchase if that answers with the player.</summary>
    public static async Task<PurchaseResult?> Redeem(StorePurchase purchase, Func<InAppReceipt, BaseHttpRequest> request)
    {
        var reply = await Executor.ExecuteAsync<PurchaseResult>(request(new() { Receipt = purchase.Receipt }));
        if (reply?.Player == null) return reply;
        Store.ConfirmPurchase(purchase);
        Forget(purchase.StoreId);
        ShopManager.LogPurchaseImpl(purchase);
        return reply;
    }

    /// <summary>Silently finishes a purchase that no caller waits for. After a failure it stays pending.</summary>
    public static async Task Deliver(StorePurchase purchase)
    {
        if (!PrefsStorage.Instance.PendingPurchases.TryGetValue(purchase.StoreId, out var path)) return;
        try
        {
            if (await Redeem(purchase, receipt => new PostPendingPurchaseRequest(receipt, path)) is not { Player: not null } reply) return;
            MetaManager.Instance.RefreshPlayer(reply, byPause: true);
            await ShopManager.Instance.Initialize(isRenderError: true);
        }
        catch (HttpException e) { Log.Warning("The purchase of {StoreId} is still pending: {Reason:l}", purchase.StoreId, e.Message); }
    }

    static void Edit(Action<Dictionary<string, string>> change)
    {
        var requests = PrefsStorage.Instance.PendingPurchases;
        change(requests);
        PrefsStorage.Instance.PendingPurchases = requests;
    }
}
