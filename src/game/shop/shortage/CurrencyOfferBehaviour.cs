using System.Reactive.Linq;
using Game.Backend;
using Game.Battle.Core;
using Game.Content;
using Game.Menu;
using Game.Storage;
using Game.Ui;

namespace Game.Shop;

/// <summary>The popup of a personal offer of money or gold, which is paid in the store or with an advert.</summary>
public sealed class CurrencyOfferBehaviour : UiNavogationItemBehaviour
{
    const int PileSize = 4;

    readonly OfferFilling filling = new();

    public required Label Title { get; init; }
    public required Image Picture { get; init; }
    public required Label CountText { get; init; }
    public required PlateButton GetButton { get; init; }
    public required StoreNote StoreNote { get; init; }
    public required Button CloseButton { get; init; }

    /// <summary>Whether an offer covers what the player lacks for this price.</summary>
    public static bool IsBuyAvailable(ProductType type, int count) =>
        type is ProductType.Soft or ProductType.Hard && CurrencyOffer.GetCurrencyOffer(type, count)?.Offer.IsAvailable == true;

    /// <summary>Whether the offer may be shown now. An advert offer that may is counted against the day's limit.</summary>
    public static bool IsAvailable(OfferResource offer)
    {
        if (offer.Currency != Currency.Ads) return true;
        if (!Remotes.Instance.CurrencyAdsOfferEnabled) return false;
        var (storage, today) = (PrefsStorage.Instance.Offer, Clock.Now.Date);
        var shown = storage.GetDailyAdsCount(offer.Type) is { } daily && daily.Date.Date == today ? daily.Count : 0;
        if (shown >= Meta.MetaSettings.Settings!.CommonSettings!.GetOfferShowCount(offer.Type, isAds: true)) return false;
        storage.SetDailyAdsCount(offer.Type, new() { Date = today, Count = shown + 1 });
        return true;
    }

    /// <summary>Opens the popup; the caller closes it on the answer. An offer that is not available answers false at once.</summary>
    public IObservable<bool> ShowCurrencyOffer(OfferResource? offer)
    {
        if (offer == null || !IsAvailable(offer)) return Observable.Return(false);
        AnalyticsWrapper.Event(Analytics.Views.CurrencyOffer, ("type", offer.Type), AnalyticsWrapper.Default);
        var answer = filling.Begin();
        var (isHard, isAdvert) = (offer.Type == ProductType.Hard, offer.Currency == Currency.Ads);
        var currency = isHard ? Currency.Hard : Currency.Soft;
        Title.Text = (isHard ? GetString("Not enough hard") : GetString("Not enough soft")).ToUpper();
        Picture.Sprite = Pictures.Of(currency, PileSize);
        CountText.Text = currency.AmountText(offer.Count);
        StoreNote.Active = !isAdvert;
        GetButton.Picture = isAdvert ? Pictures.Currencies[Currency.Ads] : null;
        if (isAdvert) GetButton.Text = GetString("Get").ToUpper();
        else filling.ShowPrice(GetButton.ShowCaption(), offer.PurchaseId);

        filling.On(GetButton, () => Get(offer, answer).Forget());
        filling.On(CloseButton, () =>
        {
            MenuSound.Click();
            answer.OnNext(false);
        });
        if (!IsOpen) Open();
        return answer;
    }

    async Task Get(OfferResource offer, IObserver<bool> answer)
    {
        MenuSound.Click();
        if (offer.Currency == Currency.Ads && !await CurrencyOffer.ShowCurrencyAd(offer.Type)) return;
        OfferFilling.Buy(offer).Listen(this, _ =>
        {
            var resource = offer.Type == ProductType.Soft ? ResourceType.Money : ResourceType.Gold;
            ResourcesWrapper.Received(resource, Source.CurrencyOffer, offer.Count);
            answer.OnNext(true);
        });
    }
}
