/*
 * Describes the shop's backend calls: reading the catalogue and offers, buying, and taking a
 * booster's gift. Each class gives a path template, and its PathVariables supply the values for
 * the names in braces, so the two must agree. Purchases in game currency derive from
 * GetProductRequest and carry only an id and perhaps a count, while those that may have a store
 * receipt derive from PostReceiptRequest and send it as JSON. ShopBuyManager creates the purchase
 * requests and hands them to its payment methods.
 */
using System.Globalization;
using Game.Backend;
using Game.ShopModels;

namespace Game.Shop;

[Path("/shop"), Emits(typeof(ShopItems))]
public class GetShopRequest : GetHttpRequest
{
    public override bool Authorized => true;
}

[Path("/offers"), Emits(typeof(OffersDataWrapper))]
public class GetOffersRequest : GetHttpRequest
{
    public override bool Authorized => true;
}

/// <summary>The base of purchases that are paid in the game's own currencies.</summary>
public abstract class GetProductRequest(string id) : GetCommandRequest
{
    public override bool Authorized => true;
    /// <summary>
    /// Derived paths must name their placeholder {id}, since this is the only key supplied here.
    /// </summary>
    public override Dictionary<string, string?> PathVariables => new() { ["id"] = id };
}

[Path("shop/currencies/{id}"), Emits(typeof(PurchaseResult))]
public class GetCurrencyRequest(ShopProduct product) : GetProductRequest(product.Id);

[Path("shop/consumables/{id}"), Emits(typeof(PurchaseResult))]
public class GetConsumableRequest(ShopProduct product) : GetProductRequest(product.Id);

[Path("shop/chests/{id}"), Emits(typeof(PurchaseResult))]
public class GetChestRequest(ShopProduct product) : GetProductRequest(product.Id);

[Path("shop/microtransactions/{id}"), Emits(typeof(Meta.AuthResult))]
public class GetMicrotransactionRequest(string id, int count) : GetProductRequest(id)
{
    /// <summary>
    /// The invariant culture keeps the player's regional number format out of the query.
    /// </summary>
    public override Dictionary<string, string?> QueryVariables => new() { ["count"] = count.ToString(CultureInfo.InvariantCulture) };
}

/// <summary>Takes one of a booster's daily gifts.</summary>
[Path("shop/{boostType}/{productId}/reward/{rewardId}"), Emits(typeof(Meta.AuthResult))]
public class GetBoostRewardRequest(bool isSubscription, string? productId, string? rewardId) : GetCommandRequest
{
    public override bool Authorized => true;

    /// <summary>
    /// The flag selects the path segment: true gives shop/subscriptions/..., false gives
    /// shop/boosts/....
    /// </summary>
    public override Dictionary<string, string?> PathVariables => new()
    {
        ["boostType"] = isSubscription ? "subscriptions" : "boosts", ["productId"] = productId, ["rewardId"] = rewardId,
    };
}

/// <summary>The base of purchases that carry the store's receipt. Without one they have no body.</summary>
public abstract class PostReceiptRequest(InAppReceipt? receipt, string id)
    : PayloadHttpRequest(receipt == null ? [] : Json.AsJson(receipt))
{
    public override string Method => Methods.Post;
    public override string MimeType => MimeTypes.Json;
    public override bool Authorized => true;
    /// <summary>
    /// PostPendingPurchaseRequest uses the same variable for its whole path and query, and
    /// PostOfferRequest extends this dictionary with a type.
    /// </summary>
    public override Dictionary<string, string?> PathVariables => new() { ["id"] = id };
}

[Path("shop/subscriptions/{id}"), Emits(typeof(PurchaseResult))]
public class PostSubscriptionRequest(InAppReceipt? receipt, string id) : PostReceiptRequest(receipt, id);

[Path("shop/boosts/{id}"), Emits(typeof(PurchaseResult))]
public class PostBoostRequest(InAppReceipt? receipt, string id) : PostReceiptRequest(receipt, id);

[Path("shop/passes/{id}"), Emits(typeof(PurchaseResult))]
public class PostPassRequest(InAppReceipt? receipt, string id) : PostReceiptRequest(receipt, id);

[Path("shop/products/{id}"), Emits(typeof(PurchaseResult))]
public class PostProductsRequest(InAppReceipt? receipt, string id) : PostReceiptRequest(receipt, id);

/// <summary>
/// The bullet's id fills {id}. The store's purchase id is a different value and is not sent here.
/// </summary>
[Path("shop/bullets/{id}"), Emits(typeof(PurchaseResult))]
public class PostColoredBulletRequest(InAppReceipt? receipt, string bulletId) : PostReceiptRequest(receipt, bulletId);

/// <summary>Repeats an unfinished purchase's request from its stored path and query.</summary>
[Path("{id}"), Emits(typeof(PurchaseResult))]
public class PostPendingPurchaseRequest(InAppReceipt receipt, string pathAndQuery) : PostReceiptRequest(receipt, pathAndQuery);

/// <summary>
/// The numeric values index pathKeys in PostOfferRequest, so a member that is added or moved here
/// needs the same change there.
/// </summary>
public enum OfferType { Pack, Resource, WeaponSale, WeaponUpgrade, BoxSale }

/// <summary>
/// Example: type BoxSale with id "x" gives offers/boxSales/use/x.
/// </summary>
[Path("offers/{type}/use/{id}"), Emits(typeof(PurchaseResult))]
public class PostOfferRequest(InAppReceipt? receipt, string id, OfferType type) : PostReceiptRequest(receipt, id)
{
    /// <summary>
    /// Kept in the order of OfferType: WeaponUpgrade has the value 3 and so reads "weaponUpgrades".
    /// A missing entry would throw when the path is built.
    /// </summary>
    static readonly string[] pathKeys = ["starters", "resources", "weaponSales", "weaponUpgrades", "boxSales"];

    /// <summary>
    /// Set only by the constructor for weapon upgrades; for the other offers it stays null.
    /// </summary>
    readonly string? cardId;

    public PostOfferRequest(InAppReceipt? receipt, string id, string? cardId) : this(receipt, id, OfferType.WeaponUpgrade) =>
        this.cardId = cardId;

    /// <summary>
    /// Copies the base's variables so that {id} is kept, then adds the segment for {type}.
    /// </summary>
    public override Dictionary<string, string?> PathVariables => new(base.PathVariables) { ["type"] = pathKeys[(int)type] };
    /// <summary>
    /// Without a card there is no query at all, rather than an empty cardId.
    /// </summary>
    public override Dictionary<string, string?>? QueryVariables => string.IsNullOrEmpty(cardId) ? null : new() { ["cardId"] = cardId };
}
