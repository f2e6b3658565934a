using System.Reactive.Disposables;
using System.Reactive.Linq;
using Game.Backend;
using Game.Menu;
using Game.Shell;
using Game.Ui;

namespace Game.Shop;

/// <summary>A cell's price in one currency. A cell has one for each currency that it can show.</summary>
public sealed class ShopItemPriceBehaviour : ViewBehaviour
{
    public required Currency Type { get; init; }
    public required Label Text { get; init; }
}

/// <summary>A product's cell. A tap buys the product, or opens the popup that sells its kind.</summary>
public class ShopItemBehaviour : Component
{
    public required Label TitleText { get; init; }
    public Image? ItemImage { get; init; }
    public IReadOnlyList<ShopItemPriceBehaviour> Prices { get; init; } = [];

    public ShopProduct? CurrentItem
    {
        get;
        set
        {
            field = value;
            Bindings.Clear();
            if (value != null) UpdateItem(value);
        }
    }

    protected static ShopNavigationBehaviour Navigation => RootMenuNavigationBehaviour.Instance!.ShopNavigationBehaviour!;

    /// <summary>The subscriptions of the current product.</summary>
    protected CompositeDisposable Bindings { get; } = [];

    protected override void Created()
    {
        Disposables.Add(Bindings);
        ((Button)Object).Clicked.Listen(this, _ =>
        {
            if (CurrentItem != null) BuyItem(CurrentItem);
        });
    }

    protected virtual void UpdateItem(ShopProduct product)
    {
        TitleText.Text = ShopNames.GetTitleShopItem(product).ToUpper();
        InitPrice(product.Id, product.Currency, product.Cost ?? 0);
        if (ItemImage != null && product.Capacity >= 0)
            ItemImage.Sprite = MenuItemStorageBehaviour.GetProductIcon(product.Type, product.Capacity) ?? ItemImage.Sprite;
    }

    protected virtual void BuyItem(ShopProduct product)
    {
        MenuSound.Click();
        if (product is ShopBox { Type: ProductType.Box } box)
            IfTrue(RootMenuNavigationBehaviour.Instance!.BuyBoxPopupBehaviour!.BuyBox(box), () => TryBuyItem(box));
        else if (product.Type is ProductType.Subscription or ProductType.Boost) SubscriptionBehaviour.Instance?.OpenBoosterBanner("store");
        else TryBuyItem(product);
    }

    /// <summary>Buys the product, or starts the shortage flow and tries again after it.</summary>
    /// <param name="answered">Gets the purchase's answer, even when the cell is gone by then.</param>
    protected void TryBuyItem(ShopProduct product, Action<bool>? answered = null)
    {
        var player = MetaManager.Instance.MetaPlayer;
        var (currency, balance) = product.Currency == Currency.Hard ? (ProductType.Hard, player.Hard) : (ProductType.Soft, player.Soft);
        if (product.Currency is Currency.Hard or Currency.Soft && product.Cost > balance)
            IfTrue(Navigation.NavigateToBuyCurrency(currency, (int)product.Cost), () => TryBuyItem(product, answered));
        else ShopManager.BuyItem(product).AsProcessView(SceneType.Menu).Listen(isBought => answered?.Invoke(isBought));
    }

    /// <param name="shopKey">Names a price in real money.</param>
    protected void InitPrice(string shopKey, Currency currency, float cost)
    {
        if (Prices.FirstOrDefault(price => price.Type == currency) is not { } shown) return;
        foreach (var price in Prices) price.View.Active = price == shown;
        if (currency == Currency.Real) Bindings.Add(shown.Text.ShowStorePrice(shopKey));
        shown.Text.Text = currency switch
        {
            Currency.None => GetString("Delivery soon").ToUpper() + "!",
            Currency.Hard or Currency.Soft => currency.AmountText((long)cost),
            Currency.Free => GetString("Free").ToUpper() + "!",
            Currency.Ads => GetString("Get now").ToUpper(),
            _ => shown.Text.Text,
        };
    }

    void IfTrue(IObservable<bool> answer, Action action) => answer.Where(isTrue => isTrue).Take(1).Listen(this, _ => action());
}
