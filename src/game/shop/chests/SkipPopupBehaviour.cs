/*
 * Drives one popup with two faces, which Show picks by the chest's status. For a locked chest the
 * button starts the unlocking, and OnUnlocking then opens a chest that is ready at once or asks
 * for the price of skipping, whose reply leads to OpenSkipPopup. From there the wait ends by the
 * countdown, by gold or by an advert. The buttons act on currentBox and hardForSkip, so both must
 * be set before an offer is seen, and the chest notification is sent or cancelled along with the
 * wait.
 */
using System.Reactive.Linq;
using Game.Backend;
using Game.Menu;
using Game.Ui;
using ChestDef = Game.RequestModels.BoxDef;

namespace Game.Shop;

/// <summary>The popup that starts a chest's unlocking, and then offers to end the wait for gold or to shorten it for an advert.</summary>
public sealed class SkipPopupBehaviour : Component
{
    /// <summary>
    /// Starts as a blank chest, so it is not null before the first Show replaces it.
    /// </summary>
    ChestDef currentBox = new();
    int hardForSkip;
    /// <summary>
    /// The title as the view left it, remembered at the first Show and put back whenever the popup
    /// offers to speed up.
    /// </summary>
    string? speedUpTitle;

    public required UiNavogationItemBehaviour PopupItemBehaviour { get; init; }
    public required Label Title { get; init; }
    public required TimerBehaviour Timer { get; init; }
    public required Label CountHardText { get; init; }
    public required Image ChestImage { get; init; }
    public required Button CloseButton { get; init; }
    public required Button OpenNowButton { get; init; }
    public required PlateButton SkipTimeViaAdButton { get; init; }
    public required Button UnlockButton { get; init; }

    static MetaManager Manager => MetaManager.Instance;

    /// <summary>Offers to start unlocking a locked chest.</summary>
    public void UnlockBoxBoxPopup(ChestDef box)
    {
        if (box.Status != BoxStatus.Lock) return;
        Show(box, Analytics.Views.UnlockBox);
        if (ChestsBehaviour.UnlockTime(box.Type) is { } time) Timer.SetText(Strings.GetChestProccesingTime(time.TotalMilliseconds));
    }

    /// <summary>Offers to speed up a chest that is unlocking. When its time runs out meanwhile, it opens by itself.</summary>
    public void OpenSkipPopup(ChestDef box, int price)
    {
        hardForSkip = price;
        if (box is not { Status: BoxStatus.Processing, UnlockTimeLeft: { } left }) return;
        Show(box, Analytics.Views.SpeedUpBox);
        CountHardText.Text = Currency.Hard.AmountText(price);
        // The setting is in milliseconds and the button shows minutes: 1,800,000 / 60,000 gives
        // "-30" before the unit.
        SkipTimeViaAdButton.Text = $"-{Meta.MetaSettings.Settings!.CommonSettings!.AdSkipTime / 60_000} {GetString("Min").ToUpper()}";
        Timer.StartTimer(Clock.UtcNow.AddMilliseconds(left), Strings.GetChestProccesingTime).Listen(_ =>
        {
            // The popup goes first, so that it does not stay over the opening of the chest.
            Close();
            Manager.OpenBox(box);
        });
    }

    public void Close()
    {
        PopupItemBehaviour.Close();
        MenuSound.Click();
    }

    protected override void Created()
    {
        CloseButton.Clicked.Listen(this, _ => Close());
        UnlockButton.Clicked.Listen(this, _ => Manager.BoxTap(currentBox).Listen(this, OnUnlocking));
        OpenNowButton.Clicked.Listen(this, _ => SkipByHard(currentBox, hardForSkip));
        SkipTimeViaAdButton.Clicked.Listen(this, _ => SkipByAdvert(currentBox).Forget());
    }

    /// <summary>
    /// Without this the countdown could run out behind a closed popup and open the chest unasked.
    /// </summary>
    protected override void Disabled() => Timer.TurnOffTimer();

    void Show(ChestDef box, string analytic)
    {
        currentBox = box;
        var isLocked = box.Status == BoxStatus.Lock;
        // Must run before the title is overwritten on the next line, or the locked title would be
        // remembered instead.
        speedUpTitle ??= Title.Text;
        Title.Text = isLocked ? GetString("Chest").ToUpper() : speedUpTitle;
        UnlockButton.Active = isLocked;
        OpenNowButton.Active = SkipTimeViaAdButton.Active = !isLocked;
        ChestImage.Sprite = MenuItemStorageBehaviour.GetBoxIcon(box.Type, isBig: true);
        // The popup is still open when a started unlocking turns into the offer to skip, so only
        // its content changes then.
        if (!PopupItemBehaviour.IsOpen) PopupItemBehaviour.Open();
        AnalyticsWrapper.Event(analytic, ("type", box.Type.ToString()), AnalyticsWrapper.Default);
    }

    /// <summary>
    /// Looks the chest up again, because the status that counts is the one the player holds after
    /// the request.
    /// </summary>
    static void OnUnlocking(ChestDef box)
    {
        if (Manager.MetaPlayer.GetCurrentChest(box) is { Status: BoxStatus.Unlock } ready)
        {
            Manager.OpenBox(ready);
            return;
        }
        ChestsBehaviour.SkipTimeForBox(box);
        // The wait has only just begun, so the notification is set for the whole of it.
        if (ChestsBehaviour.UnlockTime(box.Type) is { } time) Notifications.SendChestNotification(time);
    }

    /// <summary>
    /// A balance equal to the price is enough. With 30 gold and a price of 50 it leads to the shop,
    /// and a completed purchase calls it again with the same chest and price, which checks the
    /// balance anew. The popup closes in both cases.
    /// </summary>
    void SkipByHard(ChestDef box, int price)
    {
        if (Manager.MetaPlayer.Hard >= price)
        {
            Manager.BoxSkipTimeByHard(box);
            Notifications.CancelChestNotification();
        }
        else
        {
            RootMenuNavigationBehaviour.Instance?.ShopNavigationBehaviour?.NavigateToBuyCurrency(ProductType.Hard, price)
                .Where(isBought => isBought)
                .Listen(this, _ => SkipByHard(box, price));
        }
        Close();
    }

    async Task SkipByAdvert(ChestDef box)
    {
        // The wait may end during the advert, and the chest is open by then.
        if (!await AdsPopup.WatchVideo(AdUnitType.SkipBoxTimeReward) || Manager.MetaPlayer.GetCurrentChest(box) == null) return;
        // A chest in the reply means that the wait is over. Without one, a chest that the player
        // still holds is offered again at a newly asked price, and its notification moves to the
        // time that is left.
        Manager.BoxSkipTimeViaAd(box, opened =>
        {
            if (opened != null)
            {
                Notifications.CancelChestNotification();
                if (!IsGone) Close();
            }
            else if (Manager.MetaPlayer.GetCurrentChest(box) is { } current)
            {
                ChestsBehaviour.SkipTimeForBox(current);
                Notifications.SendChestNotification(TimeSpan.FromMilliseconds(current.UnlockTimeLeft ?? 0));
            }
        });
    }
}
