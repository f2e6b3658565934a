using Game.Backend;
using Game.Menu;
using Game.Ui;

namespace Game.Shop;

/// <summary>The cell of one rarity's daily boxes.</summary>
public sealed class ShopBlueprintItemBehaviour : ShopItemBehaviour
{
    public required Label StockText { get; init; }
    public required Plate Ground { get; init; }
    public required Showcase Showcase { get; init; }

    /// <summary>The boxes of this rarity that are left today. Set it before the product.</summary>
    public int Stock { get; set; }

    protected override void UpdateItem(ShopProduct product)
    {
        base.UpdateItem(product);
        StockText.Text = $"{GetString("In stock").ToUpper()} : {Stock}";
        if (product is ShopBox box)
        {
            Ground.Look = Style.Of(box.Rarity);
            Showcase.LightColor = MenuStylingBehaviour.GetCardColor(box.Rarity);
        }
        if (Stock == 0) InitPrice(product.Id, Currency.None, 0);
    }

    protected override void BuyItem(ShopProduct product)
    {
        if (Stock > 0 && product is ShopBox box) Buy(box).Forget();
    }

    async Task Buy(ShopBox box)
    {
        if (box.Currency == Currency.Ads && !await AdsPopup.WatchAds(PlacementOf(box.Rarity))) return;
        TryBuyItem(box, isBought =>
        {
            if (isBought) LastBlueprintWrapper.SetLastBlueprint(box.Rarity, box.Position, Clock.UtcNow);
            else ShopManager.Instance.Initialize(isRenderError: true).Forget(); // if only the reply was lost, the box is no longer listed
        });
    }

    static AdUnitType PlacementOf(RarityToken rarity) => rarity switch
    {
        RarityToken.Rare => AdUnitType.BlueprintRareReward,
        RarityToken.Uncommon => AdUnitType.BlueprintUncommonReward,
        _ => AdUnitType.BlueprintCommonReward,
    };
}
