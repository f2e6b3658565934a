/*
 * Fills a shop cell with one pack: its title, gold, kit, pictures and prices. UpdateItem looks up
 * the pack type and a running sale by the product's id, sets the countdown, and then fills the
 * rest only when the product is an OfferPack. BuyItem makes no purchase itself; it opens the
 * pack's promotion.
 */
using Game.Loadout;
using Game.Menu;

namespace Game.Shop;

/// <summary>A pack's cell. While the pack's sale runs, it shows both prices and the time left.</summary>
public sealed class ShopPackItemBehaviour : ShopItemBehaviour
{
    /// <summary>The pack's picture stands beside its skin.</summary>
    const float PackScale = 0.6f, BesideSkin = 84;

    public required Image SkinImage { get; init; }
    public required Label HardText { get; init; }
    public required Label KitText { get; init; }
    public required TimerBehaviour TimerBehaviour { get; init; }
    public required Element TimerWorkLayout { get; init; }
    public required Element TimeOutLayout { get; init; }
    public required IReadOnlyList<Label> PricesWithOutSale { get; init; }
    public required Label PriceWithSale { get; init; }

    public static Sprite? SkinOf(OfferPack pack) => pack.Def.Skin is { Length: > 0 } skin
        ? MenuItemStorageBehaviour.GetSkinIcon(SkinTypeExtensions.GetTypeByName(skin).GetName()!, skin)
        : null;

    protected override void UpdateItem(ShopProduct product)
    {
        var (type, sale) = (PackExtensions.GetTypeById(product.Id), ActionInfo.Find(product.Id));
        // No sale counts as 0 ms left. This runs before the type check below, so a timer left from
        // an earlier product is stopped for other products too.
        ShowCountdown(sale?.ActionLeftTime ?? 0);
        TitleText.Text = ShopNames.GetTitlePack(type) ?? "";
        if (product is not OfferPack pack) return;

        if (sale != null) Bindings.Add(PriceWithSale.ShowStorePrice(sale.ActionId));
        // During a sale these labels show the price under the sale's Id, while PriceWithSale shows
        // the one under its ActionId. Without a sale they use the pack's own PurchaseId.
        foreach (var label in PricesWithOutSale) Bindings.Add(label.ShowStorePrice(sale?.Id ?? pack.PurchaseId));
        HardText.Text = Currency.Hard.AmountText(pack.Def.Hard);
        KitText.Text = $"{pack.Def.Kit}";
        ShowPictures(type, SkinOf(pack));
    }

    protected override void BuyItem(ShopProduct product)
    {
        MenuSound.Click();
        if (product is OfferPack pack) Navigation.OpenPackPromotion(pack);
    }

    void ShowPictures(PackType type, Sprite? skin)
    {
        SkinImage.Sprite = skin;
        SkinImage.Active = skin != null;
        ItemImage!.Sprite = MenuItemStorageBehaviour.GetPackIcon(type);
        ItemImage.Scale = PackScale;
        ItemImage.X = SkinImage.Active ? BesideSkin : 0;
    }

    void ShowCountdown(double leftMs)
    {
        TimerBehaviour.TurnOffTimer();
        ShowSale(leftMs > 0);
        if (leftMs <= 0) return;
        // The end is a fixed moment: 90,000 ms left gives a timer that ends 90 seconds from now.
        // Its signal swaps the layouts without another UpdateItem.
        Bindings.Add(TimerBehaviour
            .StartTimer(Clock.UtcNow.AddMilliseconds(leftMs), Strings.StarterpackProccesingTime)
            .Listen(_ => ShowSale(false)));
    }

    void ShowSale(bool isRunning)
    {
        TimerWorkLayout.Active = TimerBehaviour.View.Active = isRunning;
        TimeOutLayout.Active = !isRunning;
    }
}
