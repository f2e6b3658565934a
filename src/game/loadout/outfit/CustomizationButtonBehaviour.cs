/*
 * Decides what the buy panel offers for one skin and carries out the sale. OnUpdateButton hides
 * everything, then shows a lock reason, the booster button, or a price with an optional advert
 * button. Price and advert clicks both end in BuySkin, which emits the skin's name only after a
 * successful purchase. currentSkin ties the display to those clicks: ShowLock and ShowPrice set
 * it, ClearButton drops it, and without it they do nothing.
 */
using System.Reactive.Subjects;
using Game.Backend;
using Game.Content;
using Game.Shell;
using Game.Shop;
using Game.Storage;
using Game.Ui;

namespace Game.Loadout;

/// <summary>The outfit screen's buy panel: sells the picked skin, or says why it cannot be had.</summary>
public sealed class CustomizationButtonBehaviour : MetaReflectorBehaviour
{
    readonly Subject<string> buySubject = new();
    Skin? currentSkin;

    public required SceneObject LockLayout { get; init; }
    public required PlateButton BuyButton { get; init; }
    public required PlateButton SubscriptionButton { get; init; }
    public required SkinAdsButton SkinAdsButton { get; init; }
    public required Label LockText { get; init; }

    /// <summary>The name of each skin that was bought.</summary>
    public IObservable<string> BuyListener => buySubject;

    public void OnUpdateButton(Skin? skin)
    {
        ClearButton();
        BuyButton.Active = SubscriptionButton.Active = LockText.Active = false;
        if (skin == null) return;
        // The order matters: a skin that is neither on sale nor wearable shows its lock even if
        // the booster would cover it. One priced at 500, on sale, not owned and outside the
        // subscription reaches ShowPrice. A free or owned one outside the subscription matches no
        // case, so the panel stays hidden.
        if (skin is { AvailableBySeason: false, Available: false, CanApply: false }) ShowLock(skin);
        else if (skin.IsAvailableForSubscription && !Player.HasSpeedBooster) LockLayout.Active = SubscriptionButton.Active = true;
        else if (skin is { CanApply: false, IsAvailableForSubscription: false }) ShowPrice(skin);
    }

    public void ClearButton()
    {
        currentSkin = null;
        // The buy button, booster button and reason vanish with this layout, which contains them.
        LockLayout.Active = false;
        SkinAdsButton.SetActive(false);
    }

    protected override void Created()
    {
        BuyButton.Clicked.Listen(this, _ => BuySkin(byAds: false).Forget());
        SubscriptionButton.Clicked.Listen(this, _ => SubscriptionBehaviour.Instance?.OpenBoosterBanner("customization"));
        SkinAdsButton.ClickListener.Listen(this, _ => OnClickAds().Forget());
        SubscriptionButton.Text = GetString("Get now").ToUpper();
        ClearButton();
    }

    void ShowLock(Skin skin)
    {
        currentSkin = skin;
        var reason = skin.Currency == Currency.Real
            ? GetString("Purchasable in store")
            : string.Format(GetString("Opens in season {0}"), skin.Season);
        LockText.Text = reason.ToUpper();
        LockLayout.Active = LockText.Active = true;
    }

    void ShowPrice(Skin skin)
    {
        currentSkin = skin;
        BuyButton.Picture = Pictures.Currencies[skin.PriceCurrency];
        BuyButton.Text = skin.PriceText;
        LockLayout.Active = BuyButton.Active = true;
        SkinAdsButton.Initialize(skin);
    }

    async Task BuySkin(bool byAds)
    {
        // The skin is captured before the wait, so the name emitted is that of the skin paid for,
        // even if another is picked meanwhile.
        if (currentSkin is { } skin && await SkinsManager.Instance.Purchase(skin, byAds).EndWith(this)) buySubject.OnNext(skin.RawName!);
    }

    async Task OnClickAds()
    {
        if (currentSkin is not { } skin) return;
        if (SkinAdsButton.CountOf(skin) < skin.MaxAdsCount) await WatchAdvert(skin).EndWith(this);
        // The count is read again after the advert. With a maximum of 3, the advert that brings it
        // to 3 buys at once, and a later click at 3 skips the advert.
        if (SkinAdsButton.CountOf(skin) >= skin.MaxAdsCount) await BuySkin(byAds: true);
    }

    async Task WatchAdvert(Skin skin)
    {
        SharedUiPresenterBehaviour.ShowProcess(SceneType.Menu, withTimer: false);
        try
        {
            if (RichPlatform.IsAndroid || RichPlatform.IsApple) await AdsWrapper.Instance.VideoAsync(AdUnitType.SuitReward);
            // Not reached when VideoAsync throws, so such an advert does not count.
            PrefsStorage.Instance.IncreaseSkinAdsCount(skin.RawName!, skin.MaxAdsCount);
            SkinAdsButton.Initialize(skin);
        }
        catch (Exception e)
        {
            await AdsWrapper.Instance.RenderError(e);
        }
        finally
        {
            SharedUiPresenterBehaviour.HideProcess(SceneType.Menu);
        }
    }
}
