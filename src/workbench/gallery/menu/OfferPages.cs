/*
 * Shows sales, packs and the popups for missing money or food. The offer pages take an entry from
 * the loaded catalogue, hand it to a popup and then open it, while the food pages change the
 * stored player in Arrange and let the popup read the outcome. Catalogue data belongs in Show,
 * since Prepare has let the menu's requests finish by then.
 */
using Game.Shop;
using LocalBackend.Store;

namespace Workbench.Gallery;

/// <summary>A popup with one of the catalogue's offers, for a player to whom every rarity is open.</summary>
public abstract class OfferPage : MenuPage
{
    /// <summary>
    /// The null-forgiving marks here and below rest on the catalogue having been loaded, so use
    /// this from Show and not from Arrange or BeforeMenu.
    /// </summary>
    protected static OfferData Offers => ShopManager.Instance.OfferData!;

    protected override int Level => 20;

    protected static void ShowPack(PackType type)
    {
        var popup = Find<PackPopupBehaviour>();
        // The popup gets its pack before it opens. First throws if the catalogue has no pack with
        // the id of this type.
        popup.Initialize(Offers.Packs!.First(pack => pack.Id == PackExtensions.GetIdByType(type)));
        popup.NavigationItem.Open();
    }
}

public sealed class StarterPackPage : OfferPage
{
    public override string About => "the starter pack during its sale";

    protected override void Show() => ShowPack(PackType.Starter);
}

public sealed class SkinPackPage : OfferPage
{
    public override string About => "a pack whose suit the mannequin tries on";

    protected override void Show() => ShowPack(PackType.Shark);
}

public sealed class BulletPackPage : OfferPage
{
    public override string About => "a pack of coloured bullets, which are also sold alone";

    protected override void Show() => ShowPack(PackType.VioletBullets);
}

public sealed class WeaponSalePage : OfferPage
{
    public override string About => "the sale of a gun that the player does not own";

    protected override void Show()
    {
        var popup = Find<WeaponSaleBehaviour>();
        // Entries that are not available are passed over, and of the rest the last one is taken.
        popup.Initialize(Offers.WeaponSales!.Last(sale => sale.IsAvailable));
        popup.NavigationItem.Open();
    }
}

public sealed class BoxSalePage : OfferPage
{
    public override string About => "the sale of the champion's chest";

    protected override void Show()
    {
        var popup = Find<BoxSaleBehaviour>();
        popup.Initialize(Offers.BoxSales!.First());
        popup.Open();
    }
}

public sealed class CurrencyOfferPage : OfferPage
{
    public override string About => "money for an advert";

    /// <summary>
    /// Goes through the game's own trigger for too little money, so the offer rules pick the popup
    /// and not this page.
    /// </summary>
    protected override void Show() => OfferRootBehaviour.TryShowOffer(OfferTriggerType.NotEnoughSoft, 1, out _);
}

public sealed class NeedMorePage : MenuPage
{
    public override string About => "missing money, offered for gold";

    protected override void Show() => Find<NeedMoreCurrencyPopupBehaviour>().GoToShop(ProductType.Soft, 75, 8);
}

public sealed class FoodOfferPage : MenuPage
{
    public override string About => "too little food for a match, and some on the farm";

    private protected override void Arrange(SavedPlayer saved)
    {
        saved.Player.Corn = 1;
        // The values are start times in milliseconds. Taking away 25 × 60 × 1000 = 1,500,000 makes
        // a building look as if it had worked 25 minutes longer, which puts food on the farm.
        foreach (var building in saved.ProducingSince.Keys)
            saved.ProducingSince[building] -= (long)TimeSpan.FromMinutes(25).TotalMilliseconds;
    }

    protected override void Show() => Find<CornOfferBehaviour>().ShowCornOffer(forBattle: true, 2);
}

public sealed class FoodFullPage : MenuPage
{
    public override string About => "the food popup with a full warehouse and an empty farm";

    /// <summary>
    /// Twenty cobs fill the warehouse; the start times stay as they are, so the farm has nothing to
    /// collect.
    /// </summary>
    private protected override void Arrange(SavedPlayer saved) => saved.Player.Corn = 20;

    protected override void Show() => Find<CornOfferBehaviour>().ShowCornOffer(forBattle: false, 0);
}
