namespace Game.Shop;

/// <summary>The booster's cell. Its price is that of the store product which this platform sells.</summary>
public sealed class ShopBoostItemBehaviour : ShopItemBehaviour
{
    protected override void UpdateItem(ShopProduct product)
    {
        TitleText.Text = ShopNames.GetTitleShopItem(product).ToUpper();
        InitPrice(RichPlatform.IsApple ? Store.CurrentSubscriptionKey : Store.CurrentBoostKey, Currency.Real, 0);
    }
}
