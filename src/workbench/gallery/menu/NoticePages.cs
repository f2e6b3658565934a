/*
 * Opens single notices of the menu for the seasoned player. Each page calls the popup directly
 * once the menu has loaded, so nothing has to be bought or played to bring it up.
 */
using Game.Menu;
using Game.Shop;

namespace Workbench.Gallery;

public sealed class ChatPage : MenuPage
{
    public override string About => "the invitation to the chat";

    protected override void Show() => Find<ChatPromotionBehaviour>().NavigationItem.Open();
}

public sealed class RatePage : MenuPage
{
    public override string About => "the request for a review";

    protected override void Show() => Find<RateBehaviour>().NavigationItem.Open();
}

public sealed class PurchaseCompletePage : MenuPage
{
    public override string About => "the note after a purchase";

    protected override void Show() => Find<PurchaseCompleteBehaviour>().NavigationItem.Open();
}

public sealed class BuyBoxPage : MenuPage
{
    public override string About => "the question before a chest is bought";

    protected override int Level => 20;

    /// <summary>
    /// Takes the last chest of type Box in the loaded catalogue; Last throws if there is none.
    /// </summary>
    protected override void Show() =>
        Menu.BuyBoxPopupBehaviour!.BuyBox(ShopManager.Instance.ShopData!.Chests!.Last(box => box.Type == ProductType.Box));
}
