using System.Reactive.Linq;
using System.Reactive.Subjects;
using Game.Backend;

namespace Game.Shop;

/// <summary>The game's only contact with the platform's store: it turns the store's callbacks into streams.</summary>
public sealed partial class Store : IStoreListener
{
    static readonly List<StoreProduct> added = [];
    static Store? instance;

    ReplaySubject<Store>? onInstanceSubject = new(1);
    ReplaySubject<StorePurchase>? onPurchaseSubject;
    string? purchaseStoreId;

    static Store() => GameLoop.ResetParts += () =>
    {
        instance = null;
        added.Clear();
    };

    Store() { }

    /// <summary>Null until the initialisation has succeeded.</summary>
    public IStoreController? Controller { get; private set; }

    /// <summary>Emits the store once its initialisation has ended. Only those who waited for it learn that it failed.</summary>
    public static IObservable<Store> GetOrCreate()
    {
        if (instance != null) return instance.onInstanceSubject ?? Observable.Return(instance);
        instance = new();
        var initialized = instance.onInstanceSubject!;
        DeviceServices.Store.Initialize(instance, [.. Products.All.Select(product => (product.StoreId, product.Type))]);
        return initialized;
    }

    /// <summary>Emits the local price text of a shop key, or null when the store does not sell it.</summary>
    public static IObservable<string?> GetProductPrice(string shopKey) => GetOrCreate().Select(store => GetPrice(store, shopKey));

    public static string? GetPrice(Store? store, string shopKey) =>
        Products.Find(shopKey) is { } product ? store?.Controller?.Find(product.StoreId)?.PriceText : null;

    public static IObservable<StoreListing?> GetProductById(string storeId) =>
        GetOrCreate().Select(store => store.Controller?.Find(storeId));

    /// <summary>A store learns its products when it is initialised, so a running one is replaced.</summary>
    public static void AddProducts(IEnumerable<StoreProduct> products)
    {
        added.AddRange(products);
        if (instance == null) return;
        instance = null;
        GetOrCreate();
    }

    /// <summary>Ends a purchase for good. Only for goods that the backend has granted.</summary>
    public static void ConfirmPurchase(StorePurchase purchase) =>
        GetOrCreate().Listen(store => store.Controller?.ConfirmPendingPurchase(purchase));

    /// <summary>
    /// Starts a purchase. The stream emits it when it is paid, fails with a <see cref="PurchaseException"/>, or completes without a
    /// value when another purchase displaces it.
    /// </summary>
    public IObservable<StorePurchase> Purchase(string shopKey)
    {
        AnalyticsWrapper.Event(Special.EventType.InitiateCheckout);
        if (Controller == null) return Observable.Throw<StorePurchase>(new InvalidOperationException("The store is not initialised."));
        TakePurchaseStream()?.OnCompleted();
        var stream = onPurchaseSubject = new(1);
        Controller.InitiatePurchase(purchaseStoreId = Products.Find(shopKey)?.StoreId);
        return stream;
    }

    void IStoreListener.OnInitializeFailed(string reason) => TakeInstanceStream()?.OnError(new InitializeException(reason));

    void IStoreListener.ProcessPurchase(StorePurchase purchase)
    {
        if (purchase.StoreId == purchaseStoreId && TakePurchaseStream() is { } stream) End(stream, purchase);
        else PendingPurchases.Deliver(purchase).Forget();
    }

    void IStoreListener.OnPurchaseFailed(string? storeId, PurchaseFailureReason reason) =>
        TakePurchaseStream()?.OnError(new PurchaseException(storeId, $"{reason}"));

    void IStoreListener.OnInitialized(IStoreController controller)
    {
        Controller = controller;
        if (TakeInstanceStream() is { } stream) End(stream, this);
    }

    ReplaySubject<Store>? TakeInstanceStream() => Interlocked.Exchange(ref onInstanceSubject, null);

    ReplaySubject<StorePurchase>? TakePurchaseStream() => Interlocked.Exchange(ref onPurchaseSubject, null);

    static void End<T>(ReplaySubject<T> stream, T value)
    {
        stream.OnNext(value);
        stream.OnCompleted();
    }
}

/// <summary>The store could not be initialised. The message is the platform's reason.</summary>
public sealed class InitializeException(string reason) : Exception(reason);

/// <summary>A purchase failed in the store, or the player cancelled it. Nothing was paid.</summary>
public sealed class PurchaseException(string? productId, string reason) : Exception($"{productId}: {reason}")
{
    public string? ProductId => productId;
    public string Reason => reason;
}
