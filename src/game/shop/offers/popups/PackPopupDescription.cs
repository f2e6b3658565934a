/*
 * Writes a pack's offer into labels and pictures that are reused from one showing to the next.
 * Initialize picks the header by pack type, rebuilds the content lines, and then leaves the prices
 * and the countdown to ShowSale. That method runs again when the timer emits, so the sale's layout
 * follows the time left. Price and timer subscriptions go into the caller's OfferFilling, which
 * must have begun its new showing beforehand.
 */
using Game.Content;
using Game.Menu;
using Game.Ui;

namespace Game.Shop;

/// <summary>What the pack popup says about its pack: the title, the contents, the prices and the time of its sale.</summary>
public sealed class PackPopupDescription : Component
{
    const int LeastValue = 2, MostValue = 7;

    public required Label TitleText { get; init; }
    public required Showcase Stage { get; init; }
    public required Element Manikin { get; init; }
    public required TimerBehaviour TimerBehaviour { get; init; }
    public required Element TimerLayout { get; init; }
    public required Label ValueText { get; init; }
    public required Label FullPriceText { get; init; }
    public required Label CurrentPriceText { get; init; }
    public required Label BulletBuyPriceText { get; init; }
    public required Func<PackPopupProduct> ProductTemplate { get; init; }
    public required Element ProductSpawnPoint { get; init; }

    internal void Initialize(OfferPack pack, ShopBullet? bullet, OfferFilling filling)
    {
        var type = PackExtensions.GetTypeById(pack.Id);
        ShowHeader(type);
        // ToArray takes a snapshot, because destroying a line while walking the live child list
        // could change that list.
        foreach (var line in ProductSpawnPoint.Children.ToArray()) line.DestroyNow();
        foreach (var product in PackExtensions.GetProducts(pack))
        {
            var line = ProductTemplate();
            line.Initialize(product, type);
            ProductSpawnPoint.Children.Add(line.Object);
        }

        // Without this, a pack with no bullet would keep the price of the pack shown before it.
        BulletBuyPriceText.Text = "";
        if (bullet != null) filling.ShowPrice(BulletBuyPriceText, bullet.PurchaseId);
        ShowSale(pack, filling);
    }

    /// <summary>A pack of bullets shows them in their colour; any other one shows the mannequin.</summary>
    void ShowHeader(PackType type)
    {
        var color = BulletColors.Of(type);
        TitleText.Text = ShopNames.GetTitlePack(type) ?? "";
        TitleText.Color = color ?? Style.Text;
        Stage.Picture.Active = color != null;
        Manikin.Active = color == null;
        Stage.Picture.Sprite = MenuItemStorageBehaviour.GetPackIcon(type);
        Stage.LightColor = color ?? Style.Gold;
    }

    /// <summary>Shows the price and, while the pack's sale runs, the full price and the time left.</summary>
    void ShowSale(OfferPack pack, OfferFilling filling)
    {
        var action = ActionInfo.Find(pack.Id);
        var leftTime = action?.ActionLeftTime ?? 0;
        // One condition drives the timer, the struck-through price and the key below. A missing
        // action counts as 0 milliseconds left, so action is not null wherever isRunning is true.
        var isRunning = TimerLayout.Active = FullPriceText.Active = leftTime > 0;
        if (isRunning) filling.ShowPrice(FullPriceText, action!.Id);
        // The key is the action's ActionId during a sale, its Id after the sale, and the pack's
        // own PurchaseId if there is no action.
        filling.ShowPrice(CurrentPriceText, isRunning ? action!.ActionId : action?.Id ?? pack.PurchaseId);
        TimerBehaviour.TurnOffTimer();
        if (isRunning)
        {
            TimerBehaviour.StartTimer(Clock.UtcNow.AddMilliseconds(leftTime), Strings.ProccesingTime)
                .Listen(_ => ShowSale(pack, filling))
                .AddTo(filling.Bindings);
        }
        ValueText.Text = $"+{Chance.Int(LeastValue, MostValue + 1) * (isRunning ? 2 : 1)}00%";
    }
}
