using Game.Ui;
using Serilog;

namespace Game.Backend;

/// <summary>
/// The desktop stand-in for the platform's store. It asks in a window of its own, and nothing real is paid. A purchase counts as
/// paid from the moment at which it is in the data folder, where it stays until it is confirmed.
/// </summary>
public sealed class LocalStore : IPlatformStore
{
    /// <summary>Issues the receipt for a store id. Without it every purchase fails.</summary>
    public Func<string, string>? ReceiptSource { get; set; }

    /// <summary>The question that is on the screen.</summary>
    public LocalCheckout? Checkout { get; private set; }

    public bool IsAsking => Checkout != null;

    /// <summary>The purchases that are paid and not confirmed.</summary>
    public static List<StorePurchase> Unconfirmed
    {
        get => (File.Exists(FilePath) ? Json.TryFromJson<List<StorePurchase>>(File.ReadAllText(FilePath)) : null) ?? [];
        private set => AtomicFile.Write(FilePath, Json.AsJson(value), untilOnDisk: true);
    }

    static string FilePath => Path.Join(DataFolder.Path, "purchases.json");

    public void Initialize(IStoreListener listener, IReadOnlyList<(string Id, StoreProductKind Kind)> products) => Later(() =>
    {
        var listings = products.Select(product => LocalPriceList.Find(product.Id, product.Kind)).OfType<StoreListing>();
        listener.OnInitialized(new Controller(this, listener, [.. listings]));
        Unconfirmed.ForEach(listener.ProcessPurchase);
    });

    void Ask(StoreListing listing, IStoreListener listener)
    {
        Checkout?.Withdraw();
        var checkout = Checkout = new(listing, isAccepted =>
        {
            if (!isAccepted) listener.OnPurchaseFailed(listing.Id, PurchaseFailureReason.UserCancelled);
            else if (Pay(listing.Id) is { } purchase) listener.ProcessPurchase(purchase);
            else listener.OnPurchaseFailed(listing.Id, PurchaseFailureReason.PurchasingUnavailable);
        });
        checkout.Closed += () => Checkout = null;
        CheckoutView.Present(checkout);
    }

    StorePurchase? Pay(string storeId)
    {
        try
        {
            if (ReceiptSource?.Invoke(storeId) is not { } receipt) return null;
            var purchase = new StorePurchase(storeId, receipt);
            Unconfirmed = [.. Unconfirmed, purchase];
            return purchase;
        }
        catch (Exception e)
        {
            Log.Warning("The purchase of {StoreId} could not be recorded: {Reason:l}", storeId, e.Message);
            return null;
        }
    }

    static void Later(Action action) => Timers.After(TimeSpan.Zero, action);

    sealed class Controller(LocalStore store, IStoreListener listener, List<StoreListing> listings) : IStoreController
    {
        public StoreListing? Find(string? storeId) => listings.Find(listing => listing.Id == storeId);

        public void InitiatePurchase(string? storeId)
        {
            // Asking again for goods that were paid and never arrived costs nothing.
            if (Unconfirmed.Find(purchase => purchase.StoreId == storeId) is { } paid) Later(() => listener.ProcessPurchase(paid));
            else if (Find(storeId) is { } listing) Later(() => store.Ask(listing, listener));
            else Later(() => listener.OnPurchaseFailed(storeId, PurchaseFailureReason.ProductUnavailable));
        }

        public void ConfirmPendingPurchase(StorePurchase purchase) => Unconfirmed = Unconfirmed.FindAll(other => other != purchase);
    }
}
