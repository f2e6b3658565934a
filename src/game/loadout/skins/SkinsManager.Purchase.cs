/*
 * Pays for one skin: a skin without a price or a name is refused, a player short of currency is
 * sent to the shop, and a backend request makes the purchase. The reply updates the player first;
 * the sound and the reports follow, so they run for a completed purchase only.
 */
using System.Reactive.Linq;
using System.Reactive.Threading.Tasks;
using Game.Backend;
using Game.Menu;
using Game.Shop;
using Game.Ui;

namespace Game.Loadout;

public sealed partial class SkinsManager
{
    /// <summary>
    /// Buys a priced skin, offering currency first while the player is short of it. Returns true once the player model has the skin.
    /// </summary>
    public async Task<bool> Purchase(Skin? skin, bool byAds)
    {
        if (skin is not { Price: { } price, RawName: { } name }) return false;
        var isHard = skin.Currency == Currency.Hard;
        MenuSound.Click();
        // The balance is read again after a purchase in the shop. If it then stands at 800 against
        // a price of 1000, the shop opens once more. Payment by ads skips the loop.
        while (!byAds && (isHard ? Player.Hard : Player.Soft) < price)
        {
            var shop = RootMenuNavigationBehaviour.Instance?.ShopNavigationBehaviour;
            var bought = shop?.NavigateToBuyCurrency(isHard ? ProductType.Hard : ProductType.Soft, price);
            // A missing shop gives null, and a stream that ends without a value gives false. Both
            // stop the purchase just as a refusal does, so the loop can't spin without the player.
            if (bought == null || !await bought.FirstOrDefaultAsync().ToTask()) return false;
        }
        if (await Executor.Execute<Meta.AuthResult>(new PostSkinRequest(name, byAds)).WhileBusy(withTimer: true) is not { } reply)
            return false;

        Player.UpdateValue(reply, skin);
        MenuSound.Play(Sound.BuyСlothes);
        ResourcesWrapper.Spent(isHard ? ResourceType.Gold : ResourceType.Money, Target.OutfitUnlock, price);
        AnalyticsWrapper.Event(Analytics.Meta.PurchaseOutfit,
            new Dictionary<string, object?> { ["outfit_name"] = name, ["purchase_type"] = byAds ? "ads" : "gold" },
            AnalyticsWrapper.Default);
        return true;
    }
}
