/*
 * Fills a reusable card with a game, a gift, or a gift that is still counting down. Initialize
 * comes first, as it picks the status label and binds the tap, and Describe then adds the name,
 * text and colour. Clear undoes this when RewardsItemPool takes the card back, so that the next
 * use starts without the old icon, tap or timer.
 */
using System.Reactive.Disposables;
using Game.Backend;
using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>One gift or game on the rewards screen.</summary>
public sealed class RewardCard : Component
{
    /// <summary>
    /// Setting a new value disposes the one before, so a reused card holds no more than one tap
    /// handler and one timer.
    /// </summary>
    readonly SerialDisposable click = new(), countdown = new();
    Label? statusText;

    public required PlateButton GetButton { get; init; }
    public required Label NameText { get; init; }
    public required Label DescriptionText { get; init; }
    public required Image Icon { get; init; }
    public required SceneObject CustomIconSpot { get; init; }
    public required Label CountText { get; init; }
    public required SceneObject EnabledPanel { get; init; }
    public required SceneObject DisabledPanel { get; init; }
    public required SceneObject GetPanel { get; init; }
    public required Label GetText { get; init; }
    public required SceneObject AdsPanel { get; init; }
    public required Label AdsText { get; init; }

    /// <summary>Shows a game.</summary>
    public RewardCard Initialize(SceneObject iconObject, Action action, string count, bool adsEnable)
    {
        SetDefaultInfo(action, count, adsEnable);
        iconObject.SetParent(CustomIconSpot);
        return this;
    }

    /// <summary>Shows a gift.</summary>
    public RewardCard Initialize(Sprite? icon, Action action, string count, bool adsEnable)
    {
        SetDefaultInfo(action, count, adsEnable);
        Icon.Sprite = icon;
        Icon.Active = icon != null;
        return this;
    }

    /// <summary>Shows a gift that counts down to its time, which is in UTC.</summary>
    public RewardCard Initialize(Sprite? icon, Action action, DateTime readyTime, bool adsEnable)
    {
        // Has to run first: it chooses the status label and marks the card as ready, which
        // ShowTimeLeft then corrects.
        Initialize(icon, action, "", adsEnable);
        // Set before the direct call below, because that call clears the timer at once when the
        // gift is already ready. In the other order the timer would be left running.
        countdown.Disposable = Timers.Every(TimeSpan.FromSeconds(1), () => ShowTimeLeft(readyTime));
        ShowTimeLeft(readyTime);
        return this;
    }

    /// <summary>Names a gift after its kind, and gives the card the kind's colour.</summary>
    public void Describe(RewardType type, string? description = null)
    {
        var (name, use) = Strings.GetRewardInformation(type);
        var rarity = type switch
        {
            RewardType.Hard => RarityToken.Legendary,
            RewardType.Soft => RarityToken.Common,
            _ => RarityToken.Uncommon,
        };
        Describe(name, description ?? use, Style.Of(rarity));
    }

    public void Describe(string name, string description, PlateLook look)
    {
        GetButton.Name = NameText.Text = name.ToUpper();
        DescriptionText.Text = description;
        GetButton.Look = look;
    }

    public void Clear(SceneObject parking)
    {
        AdsPanel.Active = GetPanel.Active = Object.Active = false;
        // A game's icon is a scene object made for one rebuild. Left here, it would show under the
        // card's next content.
        CustomIconSpot.DestroyChildren();
        Object.SetParent(parking);
        click.Disposable = countdown.Disposable = null;
    }

    protected override void Destroyed() => countdown.Dispose();

    void SetDefaultInfo(Action action, string count, bool adsEnable)
    {
        statusText = adsEnable ? AdsText : GetText;
        AdsPanel.Active = adsEnable;
        GetPanel.Active = !adsEnable;
        // Games draw their picture in CustomIconSpot, so the sprite stays hidden unless the gift
        // overload turns it on again.
        Icon.Active = false;
        CountText.Text = count == "" ? "" : $"X{count}";
        ShowStatus(isEnabled: true, GetString("Get now").ToUpper());
        click.Disposable = GetButton.Clicked.Listen(_ =>
        {
            MenuSound.Play(Sound.ButtonClick);
            action();
        });
    }

    void ShowTimeLeft(DateTime readyTime)
    {
        var left = readyTime - Clock.UtcNow;
        // At exactly zero the gift still counts as waiting, and the next tick makes it ready.
        var isReady = left < TimeSpan.Zero;
        if (isReady) countdown.Disposable = null;
        ShowStatus(isReady, isReady ? GetString("Get now").ToUpper() : Strings.ChestProccesingTime(left));
    }

    void ShowStatus(bool isEnabled, string text)
    {
        EnabledPanel.Active = isEnabled;
        DisabledPanel.Active = !isEnabled;
        statusText!.Text = text;
        statusText.Color = isEnabled ? Color.Black : Color.White;
    }
}
