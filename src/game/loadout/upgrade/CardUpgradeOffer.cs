/*
 * Runs the upgrade offer from its opening to its answer. ShowOffer begins an answer, binds the
 * buttons, fills in the texts and returns the answer while Open carries on with the timed entry.
 * Buy emits true after a successful purchase, whereas ConfirmClose asks first and lets Close fade
 * the popup out without emitting. The same popup serves one offer after another, so opening has to
 * undo what the last closing left behind.
 */
using System.Reactive.Subjects;
using Game.Backend;
using Game.Battle.Core;
using Game.Menu;
using Game.Shell;
using Game.Shop;
using Game.Ui;

namespace Game.Loadout;

/// <summary>The popup that sells, once, the copies and the money for a card's next level.</summary>
public sealed class CardUpgradeOffer : ViewBehaviour
{
    /// <summary>Milliseconds.</summary>
    const int WeaponDelay = 60, SoundDelay = 700, CloseDelay = 500;

    readonly OfferFilling filling = new();
    /// <summary>
    /// The fade of the latest closing, kept so that the next opening can stop it.
    /// </summary>
    Tween? closing;

    public required Label TitleText { get; init; }
    public required WeaponStand Stand { get; init; }
    public required IReadOnlyList<CardPassiveSkillWithDescription> SkillCells { get; init; }
    public required Label WeaponLevelText { get; init; }
    public required CardUpgradeProgressBarBehaviour SliderBehaviour { get; init; }
    public required Plate BlueprintCell { get; init; }
    public required Image BlueprintImage { get; init; }
    public required Label BlueprintCountText { get; init; }
    public required Label CurrencyCountText { get; init; }
    public required Button CloseButton { get; init; }
    public required PlateButton BuyButton { get; init; }

    /// <summary>Opens the popup. The result emits true when the offer was bought, and nothing when it was declined.</summary>
    public IObservable<bool> ShowOffer(OfferWeaponUpgrade offer, Blueprint card)
    {
        var answer = filling.Begin();
        filling.On(BuyButton, () => Buy(offer, card.ItemId, answer));
        filling.On(CloseButton, ConfirmClose);
        Initialize(card, offer);
        return answer;
    }

    protected override void Destroyed() => filling.Bindings.Dispose();

    void Initialize(Blueprint card, OfferWeaponUpgrade offer)
    {
        // A fade that is still running would end by deactivating the view, and so hide the offer
        // that is just being opened.
        closing?.Kill();
        // The card must have an item; the stand, the bar and the skills are all filled from it.
        var item = card.Item!;
        BlueprintCell.Look = Style.Of(MenuStylingBehaviour.GetCardColor(offer.Rarity, 1));
        BlueprintImage.Sprite = card.Icon;
        InitText(card, offer);
        // Without a next item the bar compares the item with itself, for example 120 with 120,
        // instead of failing.
        SliderBehaviour.SetValue(item.Dps(), (card.GetNextItem() ?? item).Dps());
        CardPassiveSkillBehaviour.ShowSkills(SkillCells, item, card.Level + 1);
        Dictionary<string, object?> arguments = new() { ["source"] = "weaponUpgrade", ["weapon_id"] = card.Name, ["level"] = card.Level };
        AnalyticsWrapper.Event(Analytics.Views.OfferScreen, arguments, AnalyticsWrapper.Default);
        Open(item).Forget();
    }

    void InitText(Blueprint card, OfferWeaponUpgrade offer)
    {
        TitleText.Text = string.Format(GetString("Upgrade weapon to level {0}"), offer.Level).ToUpper();
        WeaponLevelText.Text = CardDisplay.LevelCaption(offer.Level);
        // Both amounts are what the card needs for its next level and are not read from the offer:
        // a need of 20 copies shows as x20.
        CurrencyCountText.Text = $"+{Currency.Soft.AmountText(card.CountSoftForNextLevel)}";
        BlueprintCountText.Text = $"x{card.CountCardForNextLevel}";
        filling.ShowPrice(BuyButton.ShowCaption(), offer.PurchaseId);
    }

    void Buy(OfferWeaponUpgrade offer, string cardId, Subject<bool> answer)
    {
        // Set before BuyItem is called, so that the offer names its card when the purchase begins.
        offer.CardId = cardId;
        // Held in the bindings, which Destroyed disposes of, so that a late result can't reach a
        // destroyed popup.
        filling.Bindings.Add(ShopManager.BuyItem(offer).AsProcessView(SceneType.Menu, withTimer: true).Listen(isBought =>
        {
            // A failed purchase leaves the popup open and emits nothing, so the player can try
            // again or decline.
            if (!isBought) return;
            // Hidden before the answer goes out, because OnNext runs its subscribers at once,
            // inside this call.
            View.Active = false;
            answer.OnNext(true);
            OfferFilling.ShowPurchaseComplete();
        }));
    }

    void ConfirmClose()
    {
        MenuSound.Play(Sound.ButtonClick);
        var (sure, no) = (GetString("Sure").ToUpper(), GetString("No thanks").ToUpper());
        PopupObservable.MakeSure(SceneType.Menu, popup =>
        {
            popup.TitleText = GetString("Are you sure?").ToUpper();
            popup.BodyText = GetString("If you close the offer, it will disappear forever!").ToUpper();
            popup.DescriptionText = "";
            popup.OutSideTapClose = false;
            popup.InitButtons(sure, no);
            popup.CancelButton = no;
        }, sure, Close, null);
    }

    async Task Open(ItemDef gun)
    {
        Stand.SpawnPoint.DestroyChildren();
        // Close leaves the view transparent and not interactive, so both must be restored before
        // it is shown again.
        View.Opacity = 1;
        View.Interactable = true;
        View.Active = true;
        await WaitWhileRunning.Ms(WeaponDelay);
        Stand.Show(gun.RootId, spin: true);
        // Counted from the moment the gun appears, so the sound comes about 60 + 700 = 760
        // milliseconds after the opening.
        await WaitWhileRunning.Ms(SoundDelay);
        MenuSound.Play(Sound.NewDraft);
    }

    void Close()
    {
        Stand.SpawnPoint.DestroyChildren();
        View.Interactable = false;
        // The fade takes seconds: 500 / 1000f is 0.5, where a division of integers would give 0.
        // The view stays active until the fade ends, which is why interaction is cut off before it
        // starts.
        closing = View.FadeTo(0, CloseDelay / 1000f).Then(() => View.Active = false);
    }
}
