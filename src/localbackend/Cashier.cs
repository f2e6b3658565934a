using Game.Backend;
using Game.Shop;
using Game.ShopModels;
using LocalBackend.Store;
using Microsoft.AspNetCore.Http;

namespace LocalBackend;

/// <summary>The steps that all purchases share: finding the goods, taking a receipt, and replying.</summary>
sealed class Cashier(PlayerStore store, Accounting accounting)
{
    /// <summary>The store id behind one of the client's fixed keys, or null.</summary>
    public static string? StoreIdOf(string shopKey) =>
        Game.Shop.Store.Products.Fixed.FirstOrDefault(product => product.ShopKey == shopKey)?.StoreId;

    /// <summary>The goods that the route's "id" names.</summary>
    public static T Find<T>(HttpRequest request, IEnumerable<T>? goods, Func<T, string> idOf) where T : class =>
        goods?.FirstOrDefault(entry => idOf(entry) == request.Route("id")) ?? throw Refusal.NotFound("no such goods");

    /// <summary>
    /// Grants goods for the request's receipt, in the transaction that uses the receipt up. A repetition grants nothing and gets the
    /// player as he is now, so that the client can confirm the purchase.
    /// </summary>
    /// <param name="storeIds">The store products that pay for these goods.</param>
    /// <param name="grant">Returns the loot to show, if any. It must not refuse for a limit: the player has paid.</param>
    public PurchaseResult Redeem(HttpRequest request, SavedPlayer me, string?[] storeIds, Func<Loot?> grant)
    {
        var receipt = Calls.Body<InAppReceipt>(request).Receipt ?? "";
        if (store.FindReceipt(receipt) is not var (storeId, redeemedBy) || !storeIds.Contains(storeId))
            throw Refusal.BadReceipt("it was not issued for these goods");
        if (redeemedBy == me.Player.PlayerId) return Reply(me);
        if (redeemedBy != null) throw Refusal.BadReceipt("another player has used it");
        store.RedeemReceipt(receipt, me.Player.PlayerId!);
        me.Player.IsPayer = true;
        return Reply(me, grant());
    }

    /// <summary>The same for goods without loot.</summary>
    public PurchaseResult Redeem(HttpRequest request, SavedPlayer me, string?[] storeIds, Action grant) =>
        Redeem(request, me, storeIds, () =>
        {
            grant();
            return null;
        });

    public PurchaseResult Reply(SavedPlayer me, Loot? loot = null)
    {
        var reply = accounting.Reply<PurchaseResult>(me);
        reply.Loot = loot;
        return reply;
    }

    public static void GrantBullet(SavedPlayer me, string color)
    {
        if (!me.Player.ColoredBullets!.Contains(color)) me.Player.ColoredBullets.Add(color);
    }
}
