namespace Game.Backend;

/// <summary>A product as the platform's store sells it.</summary>
public sealed record StoreListing(string Id, StoreProductKind Kind, string Title, string PriceText, decimal Price, string CurrencyCode);

/// <summary>A paid purchase. The store reports it again after each start until it is confirmed.</summary>
public sealed record StorePurchase(string StoreId, string Receipt);

public enum PurchaseFailureReason { PurchasingUnavailable, ProductUnavailable, UserCancelled }

/// <summary>A service that sells products for real money. It never answers inside the call that asks.</summary>
public interface IPlatformStore
{
    /// <summary>Whether it is waiting for the player's decision, which may take any time.</summary>
    bool IsAsking { get; }

    void Initialize(IStoreListener listener, IReadOnlyList<(string Id, StoreProductKind Kind)> products);
}

/// <summary>An initialised store.</summary>
public interface IStoreController
{
    StoreListing? Find(string storeId);
    void InitiatePurchase(string? storeId);
    void ConfirmPendingPurchase(StorePurchase purchase);
}

/// <summary>Receives the store's callbacks, on the frame loop.</summary>
public interface IStoreListener
{
    void OnInitializeFailed(string reason);
    void ProcessPurchase(StorePurchase purchase);
    void OnPurchaseFailed(string? storeId, PurchaseFailureReason reason);
    void OnInitialized(IStoreController controller);
}
