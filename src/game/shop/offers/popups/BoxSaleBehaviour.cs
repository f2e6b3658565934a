using Game.Ui;

namespace Game.Shop;

/// <summary>The popup that sells the best chest together with some gold. It can be bought again until the sale is used up.</summary>
public sealed class BoxSaleBehaviour : UiNavogationItemBehaviour
{
    readonly OfferFilling filling = new();

    public required Label RewardText { get; init; }
    public required PlateButton BuyButton { get; init; }
    public required Button CloseButton { get; init; }

    /// <summary>Fills the popup, which the caller then opens.</summary>
    public IObservable<bool> Initialize(OfferBoxSale sale)
    {
        var answer = filling.Begin();
        RewardText.Text = $"{GetString("Champion's box").ToUpper()} +{Currency.Hard.AmountText(sale.HardCount)}";
        BuyButton.Interactable = sale.IsAvailable;
        filling.ShowPrice(BuyButton.ShowCaption(), sale.PurchaseId);
        filling.On(BuyButton, () => OfferFilling.Buy(sale).Listen(this, _ =>
        {
            BuyButton.Interactable = sale.IsAvailable;
            answer.OnNext(true);
            OfferFilling.ShowPurchaseComplete();
        }));
        filling.On(CloseButton, () =>
        {
            Close();
            answer.OnNext(false);
        });
        OfferFilling.ReportView("championsBoxSale", sale);
        return answer;
    }
}
