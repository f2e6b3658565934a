/*
 * Holds the identifiers of what can be bought for real money and resolves a shop key to its store
 * product. The shop works with short keys, and the platform's store with ids. Products joins the
 * fixed table with the entries that AddProducts appends, and GetOrCreate passes the whole of it to
 * the store at initialisation. A product that is missing from the table at that moment is
 * therefore not registered with the store.
 */
using Game.Backend;

namespace Game.Shop;

/// <summary>Maps the key under which the shop asks for a product to the store's id of it.</summary>
public sealed record StoreProduct(string ShopKey, string StoreId, StoreProductKind Type = StoreProductKind.Consumable)
{
    /// <summary>For the backend's purchase ids, which are both.</summary>
    public StoreProduct(string purchaseId) : this(purchaseId, purchaseId) { }
}

public sealed partial class Store
{
    /// <summary>
    /// Each key is paired with the id that the platform's store uses. Both must also be entered in
    /// Products.Fixed, because the constants alone register nothing.
    /// </summary>
    public const string Hard1Key = "hard1", Hard1Id = "com.pellory.velk.inapp.level1";
    public const string Hard2Key = "hard2", Hard2Id = "com.pellory.velk.inapp.level2";
    public const string Hard3Key = "hard3", Hard3Id = "com.pellory.velk.inapp.level3";
    public const string Hard4Key = "hard4", Hard4Id = "com.pellory.velk.inapp.level4";
    public const string Hard5Key = "hard5", Hard5Id = "com.pellory.velk.inapp.level5";
    public const string Hard6Key = "hard6", Hard6Id = "com.pellory.velk.inapp.level6";
    /// <summary>
    /// The first season's id ends without a number while the later ones have one, so an id cannot
    /// be computed from its key.
    /// </summary>
    public const string EliteSeason1Key = "pass-elite-1", EliteSeason1Id = "com.pellory.velk.inapp.pass";
    public const string EliteSeason2Key = "pass-elite-2", EliteSeason2Id = "com.pellory.velk.inapp.pass2";
    public const string EliteSeason3Key = "pass-elite-3", EliteSeason3Id = "com.pellory.velk.inapp.pass3";
    public const string EliteSeason4Key = "pass-elite-4", EliteSeason4Id = "com.pellory.velk.inapp.pass4";
    public const string EliteSeason5Key = "pass-elite-5", EliteSeason5Id = "com.pellory.velk.inapp.pass5";
    /// <summary>
    /// The boost has two store products, one for each price. Both are registered, so the
    /// configuration can switch between them without a new initialisation.
    /// </summary>
    public const string BoostInAppKey = "boost-1", BoostInAppId = "com.pellory.velk.inapp.boost1";
    public const string BoostInAppIncKey = "boost-1-inc", BoostInAppIncId = "com.pellory.velk.inapp.boost1.inc";
    public const string BoostSubscriptionKey = "boost-weekly", BoostSubscriptionId = "com.pellory.velk.weekly.boost";
    public const string BoostSubscriptionIncKey = "boost-weekly-inc", BoostSubscriptionIncId = "com.pellory.velk.weekly.boost.inc";
    /// <summary>
    /// The starter packs have no key constants here: their keys are the Id and ActionId of
    /// ActionInfo.StarterPackShopAction, as the last entries of Fixed show.
    /// </summary>
    public const string StarterPackId = "com.pellory.velk.inapp.starterpack";
    public const string StarterPackActionId = "com.pellory.velk.inapp.starterpack.rookie";

    /// <summary>The boost has two prices, and the remote configuration chooses.</summary>
    public static string CurrentBoostKey => Remotes.Instance.BoosterPurchaseIncEnabled ? BoostInAppIncKey : BoostInAppKey;

    /// <summary>
    /// Chosen by a flag of its own, so the subscription and the one-time boost can be at different
    /// prices independently.
    /// </summary>
    public static string CurrentSubscriptionKey =>
        Remotes.Instance.BoosterSubscriptionIncEnabled ? BoostSubscriptionIncKey : BoostSubscriptionKey;

    /// <summary>The table of all that the store sells.</summary>
    public static class Products
    {
        /// <summary>The products that are known without a catalogue.</summary>
        public static IReadOnlyList<StoreProduct> Fixed { get; } =
        [
            new(Hard1Key, Hard1Id), new(Hard2Key, Hard2Id), new(Hard3Key, Hard3Id),
            new(Hard4Key, Hard4Id), new(Hard5Key, Hard5Id), new(Hard6Key, Hard6Id),
            new(EliteSeason1Key, EliteSeason1Id), new(EliteSeason2Key, EliteSeason2Id), new(EliteSeason3Key, EliteSeason3Id),
            new(EliteSeason4Key, EliteSeason4Id), new(EliteSeason5Key, EliteSeason5Id),
            new(BoostInAppKey, BoostInAppId), new(BoostInAppIncKey, BoostInAppIncId),
            new(BoostSubscriptionKey, BoostSubscriptionId, StoreProductKind.Subscription),
            new(BoostSubscriptionIncKey, BoostSubscriptionIncId, StoreProductKind.Subscription),
            new(ActionInfo.StarterPackShopAction.Id, StarterPackId), new(ActionInfo.StarterPackShopAction.ActionId, StarterPackActionId),
        ];

        /// <summary>
        /// Evaluated anew at each enumeration, so it includes products added since the last one and
        /// is without them after a reset has cleared the list.
        /// </summary>
        public static IEnumerable<StoreProduct> All => Fixed.Concat(added);

        /// <summary>
        /// Compares keys exactly, including case, and returns null for an unknown one. If a key
        /// occurs twice the first entry wins, so a fixed product takes precedence over an added
        /// one.
        /// </summary>
        public static StoreProduct? Find(string shopKey) => All.FirstOrDefault(product => product.ShopKey == shopKey);
    }
}
