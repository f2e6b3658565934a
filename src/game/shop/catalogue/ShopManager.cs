using Game.Backend;
using Game.ShopModels;
using Game.Ui;
using Serilog;

namespace Game.Shop;

/// <summary>The catalogue and the personal offers, as they were loaded last. Each property is null until it has been loaded.</summary>
public sealed partial class ShopManager : BaseNotifyPropertyChanged
{
    static ShopManager? instance;

    bool isInitialized;

    static ShopManager() => GameLoop.ResetParts += Reset;

    public static ShopManager Instance => instance ??= new();

    /// <summary>What the shop screen lists, in its order.</summary>
    public IReadOnlyList<ShopProduct>? ShopProducts { get; private set => Set(ref field, value); }

    public ShopData? ShopData { get; private set => Set(ref field, value); }

    public OfferData? OfferData { get; private set => Set(ref field, value); }

    /// <summary>Loads the catalogue and the offers. When either request fails, both stay as they were, and nothing is shown.</summary>
    public async Task Initialize(bool isRenderError)
    {
        if (await Load(isRenderError) is var (shop, offers))
        {
            // Views ask for prices as soon as they hear of the data, so the store learns the keys first.
            if (!isInitialized) Store.AddProducts([.. offers.GetOfferStoreKeys(), .. shop.GetOfferStoreKeys()]);
            isInitialized = true;
            OfferData = offers;
            ShopData = shop;
        }
        ShopProducts = GetProductList();
        Store.GetOrCreate(); // once it is initialised, it reports the purchases that an earlier run left unfinished
    }

    /// <summary>Forgets all that was loaded.</summary>
    public static void Reset() => instance = null;

    static async Task<(ShopData, OfferData)?> Load(bool isRenderError)
    {
        try
        {
            var shop = await Executor.ExecuteAsync<ShopItems>(new GetShopRequest(), isRenderError);
            var offers = await Executor.ExecuteAsync<OffersDataWrapper>(new GetOffersRequest(), isRenderError);
            if (shop?.Data != null && offers?.Data != null) return (new(shop.Data), new(offers.Data));
        }
        catch (Exception e) { Log.Warning("The shop was not loaded: {Reason:l}", e.Message); }
        return null;
    }

    ShopProduct[] GetProductList()
    {
        IEnumerable<ShopProduct>?[] groups =
        [
            ShopData?.Soft, ShopData?.Consumables, ShopData?.Chests, ShopData?.Subscriptions, ShopData?.Passes, ShopData?.Boosts,
            ShopData?.Hard, ShopData?.Bullets, OfferData?.Packs?.Where(pack => pack.IsForShop),
        ];
        return [.. groups.SelectMany(group => (group ?? []).Where(p => p.IsAvailable).OrderBy(p => p.Count).ThenBy(p => p.Cost))];
    }
}

/// <summary>The base of views bound to the <see cref="ShopManager"/>.</summary>
public abstract class ShopDataReflectorBehaviour : BaseDataReflectorBehaviour<ShopManager>
{
    public override ShopManager Player => ShopManager.Instance;
}
