/*
 * Fills the weapon sale popup from the weapon's model and reports the outcome through the answer
 * of the current showing. Initialize begins that showing first, which ends the previous answer and
 * its button bindings, and then looks the weapon up. The popup stays open during a purchase and
 * closes only on success or through its close button.
 */
using System.Reactive.Linq;
using Game.Backend;
using Game.Battle.Core;
using Game.Menu;
using Game.Ui;

namespace Game.Shop;

/// <summary>The popup that sells a weapon which the player does not own, together with some money.</summary>
public sealed class WeaponSaleBehaviour : Component
{
    readonly OfferFilling filling = new();

    public required Showcase Stage { get; init; }
    public required Label NameText { get; init; }
    public required Label SoftText { get; init; }
    public required PlateButton BuyButton { get; init; }
    public required Button CloseButton { get; init; }
    public required UiNavogationItemBehaviour NavigationItem { get; init; }

    /// <summary>Fills the popup, which the caller then opens. An unknown weapon answers false at once.</summary>
    public IObservable<bool> Initialize(OfferWeaponSale sale)
    {
        var answer = filling.Begin();
        // The caller gets a separate answer that emits false and completes. No button is bound on
        // this path, as Begin has already cleared the old bindings.
        if (GameMeta.GetTokenModelDef(sale.WeaponId) is not { } model)
        {
            NavigationItem.Close();
            return Observable.Return(false);
        }

        Stage.Picture.Sprite = AssetsStorage.GetItemPreviewIcon(sale.WeaponId);
        // The rarity decides one card colour, which lights the stage and from which the name's
        // text colour is derived.
        var color = MenuStylingBehaviour.GetCardColor(model.Rarity);
        Stage.LightColor = color;
        NameText.Color = AssetsStorage.GetRarityTextColor(color);
        NameText.Text = model.Type.GetLocalizationName();
        SoftText.Text = $"+{Currency.Soft.AmountText(sale.Soft)}";
        filling.ShowPrice(BuyButton.ShowCaption(), sale.PurchaseId);
        filling.On(BuyButton, () => OfferFilling.Buy(sale).Listen(this, _ =>
        {
            answer.OnNext(true);
            NavigationItem.Close();
            OfferFilling.ShowPurchaseComplete();
        }));
        filling.On(CloseButton, () =>
        {
            NavigationItem.Close();
            answer.OnNext(false);
            answer.OnCompleted();
        });
        OfferFilling.ReportView("weaponSale", sale);
        return answer;
    }
}
