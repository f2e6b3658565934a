/*
 * Draws one slot from the chest it is given and turns a tap into the action that the chest's
 * status allows. UpdateChest stores the chest, switches the parts of the slot through Show and,
 * for a chest that is unlocking, starts a countdown whose end marks it ready. OnTap reads the
 * status again at each tap, so it follows that change without another update.
 */
using Game.Backend;
using Game.Menu;
using Game.Ui;
using ChestDef = Game.RequestModels.BoxDef;

namespace Game.Shop;

/// <summary>One chest slot: empty, locked, unlocking or ready.</summary>
public sealed class ChestBehaviour : Component
{
    public required PlateButton OpenButton { get; init; }
    public required Image ChestImage { get; init; }
    public required Element EmptyImage { get; init; }
    public required Element CanOpenObject { get; init; }
    public required Element WaitingObject { get; init; }
    public required Element UnlockObject { get; init; }
    public required Label CanOpenTime { get; init; }
    public required TimerBehaviour WaitTimer { get; init; }
    public required BounceWithBlinkAnimation Animation { get; init; }

    /// <summary>
    /// Falls back to an empty list, so callers can count and search without a null check.
    /// </summary>
    public static IReadOnlyList<ChestDef> Boxes => MetaManager.Instance.MetaPlayer.Boxes ?? [];

    public ChestDef? Box { get; private set; }

    public void UpdateChest(ChestDef? box)
    {
        Box = box;
        // Stops the countdown of the chest shown before, whose end would otherwise redraw this
        // slot from that chest's status.
        WaitTimer.TurnOffTimer();
        Show(box?.Status);
        if (box == null) return;
        ChestImage.Sprite = MenuItemStorageBehaviour.GetBoxIcon(box.Type, isBig: false);
        ShowUnlockTime();
        if (box is not { Status: BoxStatus.Processing, UnlockTimeLeft: { } left }) return;
        // The backend is not asked at zero, so the model learns here that the chest is ready.
        WaitTimer.StartTimer(Clock.UtcNow.AddMilliseconds(left), Strings.GetChestProccesingTime).Listen(_ =>
        {
            // Must come before Show, which reads the status again and relies on it to follow from
            // the time left.
            box.UnlockTimeLeft = 0;
            Show(box.Status);
        });
    }

    /// <summary>Shows how long a locked chest will take.</summary>
    public void ShowUnlockTime() => CanOpenTime.Text =
        Box != null && ChestsBehaviour.UnlockTime(Box.Type) is { } time ? Strings.GetChestCanOpenTime(time.TotalMilliseconds) : "";

    protected override void Created() => OpenButton.Clicked.Listen(this, _ => OnTap());

    /// <summary>
    /// A null status means an empty slot. Each known status turns on one state element and turns
    /// off the other three: Lock gives the picture with CanOpenObject, full opacity and the quiet
    /// look.
    /// </summary>
    void Show(BoxStatus? status)
    {
        ChestImage.Active = status != null;
        EmptyImage.Active = status == null;
        CanOpenObject.Active = status == BoxStatus.Lock;
        WaitingObject.Active = status == BoxStatus.Processing;
        UnlockObject.Active = status == BoxStatus.Unlock;
        Animation.SetState(status == BoxStatus.Unlock);
        OpenButton.Face.Opacity = status == null ? 0.86f : 1;
        OpenButton.Look = status switch
        {
            BoxStatus.Lock => Style.Quiet,
            BoxStatus.Processing => Style.Of(RarityToken.Uncommon),
            BoxStatus.Unlock => Style.Advised,
            _ => Style.Inset,
        };
    }

    void OnTap()
    {
        switch (Box?.Status)
        {
            case null: return;
            // Tried before the plain Lock case: while one chest is unlocking, a tap on a locked
            // one ends in this message, without the popup or the click sound.
            case BoxStatus.Lock when Boxes.Any(box => box.Status == BoxStatus.Processing):
                MessageControllerBehaviour.ShowMessage(GetString("You can’t open several boxes at the same time"));
                return;
            case BoxStatus.Lock:
                ChestsBehaviour.TapOnBox(Box);
                break;
            case BoxStatus.Processing:
                ChestsBehaviour.SkipTimeForBox(Box);
                break;
            case BoxStatus.Unlock:
                AnalyticsWrapper.Event(Analytics.Taps.OpenBox, ("type", Box.Type.ToString()), AnalyticsWrapper.Default);
                MetaManager.Instance.OpenBox(Box);
                break;
        }
        MenuSound.Click();
    }
}
