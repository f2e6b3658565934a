/*
 * Fills a reusable pack popup, binds its three buttons and dresses the mannequin for the time it
 * is open. Initialize starts a new showing in the shared OfferFilling, and passes that on to the
 * description so that the price bindings end with the button bindings. Disabled undoes the try-on
 * and clears those bindings.
 */
using Game.Backend;
using Game.Loadout;
using Game.ShopModels;
using Game.Ui;

namespace Game.Shop;

/// <summary>The popup that sells a pack. While it is open, the mannequin tries the pack's skin and weapon on.</summary>
public sealed class PackPopupBehaviour : Component
{
    readonly OfferFilling filling = new();

    public required Button CloseButton { get; init; }
    public required Button BuyButton { get; init; }
    public required Button BuyBulletsButton { get; init; }
    public required PackPopupDescription DescriptionBehaviour { get; init; }
    public required UiNavogationItemBehaviour NavigationItem { get; init; }

    /// <summary>Fills the popup, which the caller then opens. A failed purchase gives no answer.</summary>
    public IObservable<bool> Initialize(OfferPack pack)
    {
        // Closing comes before Begin and TryOn, because Disabled would otherwise clear the new
        // bindings and undo the new try-on.
        if (NavigationItem.IsOpen) NavigationItem.Close();
        var answer = filling.Begin();
        // Stays null if the shop data does not list the pack's bullet; the bullets button then
        // only closes the popup and gives no answer.
        var bullet = pack.HasBullets ? ShopManager.Instance.ShopData?.Bullets?.FirstOrDefault(b => b.Id == pack.Def.ColoredBullet) : null;
        void Buy(IShopBuyable? item)
        {
            NavigationItem.Close();
            if (item == null) return;
            OfferFilling.Buy(item).Listen(this, _ =>
            {
                answer.OnNext(true);
                OfferFilling.ShowPurchaseComplete();
            });
        }

        filling.On(BuyButton, () => Buy(pack));
        filling.On(BuyBulletsButton, () => Buy(bullet));
        filling.On(CloseButton, () =>
        {
            NavigationItem.Close();
            answer.OnNext(false);
        });
        BuyBulletsButton.Active = pack.HasBullets;
        TryOn(pack.Def);
        DescriptionBehaviour.Initialize(pack, bullet, filling);
        return answer;
    }

    protected override void Disabled()
    {
        SkinWardrobe.ReturnToDefault();
        ManikinRenderBehaviour.SetWeapon("");
        ManikinRenderBehaviour.IsAutoWeaponChange = true;
        filling.Bindings.Clear();
    }

    static void TryOn(PackDef pack)
    {
        if (!string.IsNullOrEmpty(pack.Skin))
        {
            SkinWardrobe.Save();
            SkinWardrobe.DressPlayer(MetaManager.Instance.MetaPlayer, SkinTypeExtensions.GetTypeByName(pack.Skin), pack.Skin);
        }
        // Automatic changes go off before the weapon is set, and stay off until Disabled. A pack
        // without a weapon sets "".
        ManikinRenderBehaviour.IsAutoWeaponChange = false;
        ManikinRenderBehaviour.SetWeapon(pack.WeaponId ?? "");
    }
}
