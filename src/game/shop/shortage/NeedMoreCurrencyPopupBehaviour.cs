using System.Reactive.Subjects;
using Game.Content;
using Game.Ui;

namespace Game.Shop;

/// <summary>The popup that states a shortfall. It offers missing money for gold, and leads to the shop for anything else.</summary>
public sealed class NeedMoreCurrencyPopupBehaviour : UiNavogationItemBehaviour
{
    const int PileSize = 4;
    const float AboveValue = 40;

    Subject<bool>? subjectButtonsHandler;

    public required Image Picture { get; init; }
    public required Label ValueText { get; init; }
    public required PlateButton GoToShopButton { get; init; }
    public required Button ClosePopupButton { get; init; }

    /// <summary>Opens the popup. It answers at most once: true for its main button, false for its close button.</summary>
    /// <param name="softCount">The missing money.</param>
    /// <param name="hardCount">What that costs in gold.</param>
    public IObservable<bool> GoToShop(ProductType currencyType, int softCount, int hardCount)
    {
        var isSoft = currencyType == ProductType.Soft;
        var currency = isSoft ? Currency.Soft : currencyType == ProductType.Corn ? Currency.Corn : Currency.Hard;
        Picture.Sprite = Pictures.Of(currency, PileSize);
        Picture.Y = softCount != 0 ? AboveValue : 0;
        ValueText.Text = softCount != 0 ? Currency.Soft.AmountText(softCount) : "";
        var isExchange = isSoft && hardCount != 0;
        GoToShopButton.Picture = isExchange ? Pictures.Currencies[Currency.Hard] : null;
        GoToShopButton.Text = isExchange ? Currency.Hard.AmountText(hardCount) : GetString("Go to shop").ToUpper();
        if (!IsOpen) Open();
        EndAnswer();
        return subjectButtonsHandler = new();
    }

    public override void Close()
    {
        base.Close();
        EndAnswer();
    }

    protected override void Created()
    {
        GoToShopButton.Clicked.Listen(this, _ => Answer(true));
        ClosePopupButton.Clicked.Listen(this, _ => Answer(false));
    }

    protected override void Destroyed() => EndAnswer();

    void Answer(bool isAccepted)
    {
        subjectButtonsHandler?.OnNext(isAccepted);
        Close();
    }

    void EndAnswer()
    {
        subjectButtonsHandler?.OnCompleted();
        subjectButtonsHandler = null;
    }
}
