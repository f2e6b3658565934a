/*
 * Opens the shop at the section that Type names. Subclasses mostly override that one property;
 * those that need a special state set it in BeforeMenu, ahead of the first request for the
 * catalogue, and the checkout goes one step further and starts a purchase.
 */
using Game.Shop;

namespace Workbench.Gallery;

public class ShopPage : MenuPage
{
    public override string About => "the shop's first page: the pass, the booster and the packs";

    /// <summary>
    /// None asks for no section, which leaves the shop at its first page.
    /// </summary>
    protected virtual ProductType Type => ProductType.None;

    protected override void Show() => Menu.ShopNavigationBehaviour!.NavigateTo(Type);
}

public sealed class ShopDailyPage : ShopPage
{
    public override string About => "the daily boxes: one sold out, one free, and a rarity that is still closed";

    protected override ProductType Type => ProductType.Blueprint;

    /// <summary>
    /// The record carries the present time and is written before the menu opens, so the daily boxes
    /// find it when they are set up.
    /// </summary>
    protected override void BeforeMenu() =>
        LastBlueprintWrapper.SetLastBlueprint(Game.Backend.RarityToken.Common, 3, GameEngine.Clock.UtcNow);
}

public sealed class ShopGoldPage : ShopPage
{
    public override string About => "the packs of gold";

    protected override ProductType Type => ProductType.Hard;
}

public sealed class ShopMoneyPage : ShopPage
{
    public override string About => "the packs of money";

    protected override ProductType Type => ProductType.Soft;
}

public sealed class ShopResourcesPage : ShopPage
{
    public override string About => "chests, medkits, grenades and traps";

    protected override ProductType Type => ProductType.Box;
}

public sealed class ShopFailedPage : ShopPage
{
    public override string About => "the shop when its catalogue could not be loaded";

    protected override void BeforeMenu()
    {
        // A catalogue kept from an earlier page would hide the failing route, so it is dropped
        // first.
        ShopManager.Reset();
        Sandbox.Fail("/shop");
    }
}

public sealed class CheckoutPage : ShopPage
{
    public override string About => "the window of the stand-in store";

    protected override ProductType Type => ProductType.Hard;

    protected override void Show()
    {
        base.Show();
        // Buys the third gold pack, so the catalogue needs at least three. The gold page is opened
        // first and stays behind the window.
        ShopManager.BuyItem(ShopManager.Instance.ShopData!.Hard![2]);
    }
}
