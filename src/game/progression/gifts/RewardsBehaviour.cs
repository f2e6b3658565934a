/*
 * Runs the tabs of the rewards screen and the line that counts down to the next daily gifts.
 * Created gives each layout a RefreshAction that rebuilds its page, and SetLayout calls it when
 * the tab changes. UpdateLayout calls it for the current tab when the service announces a refresh,
 * and then sets the tab highlights. Selecting a tab also rebuilds because the tabs share one pool
 * of cards.
 */
using System.Reactive.Disposables;
using Game.Backend;
using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>The rewards screen: three tabs of cards, and a countdown where a tab has none. The two daily games open inside it.</summary>
public sealed partial class RewardsBehaviour : UiNavogationItemsBehaviour
{
    readonly SerialDisposable unavailableTimer = new();
    CellsRewardListLayout? currentLayout;

    public required SceneObject UnavailablePanel { get; init; }
    public required Label UnavailableText { get; init; }
    public required SceneObject FailedNotice { get; init; }
    public required RewardsItemPool Pool { get; init; }
    public required Func<SceneObject> WheelIcon { get; init; }
    public required Func<SceneObject> RouletteIcon { get; init; }
    public required CellsRewardListLayout DailyLayout { get; init; }
    public required CellsRewardListLayout SubLayout { get; init; }
    public required CellsRewardListLayout NewcomerLayout { get; init; }
    public required RewardFlash Flash { get; init; }

    static RewardsRootBehaviour Service => RewardsRootBehaviour.Instance!;

    public override void Open()
    {
        Service.RetryFailedLoad();
        base.Open();
        // The first opening selects the daily tab. Later the remembered tab is passed, and
        // SetLayout returns at once because it is already current.
        SetLayout(currentLayout ?? DailyLayout);
    }

    protected override void Created()
    {
        unavailableTimer.EndWith(this);
        SetUp(DailyLayout, GetString("Daily rewards"), AddDailyCards);
        SetUp(SubLayout, GetString("Booster rewards"), AddBoosterCards);
        SetUp(NewcomerLayout, GetString("Newcomer rewards"), AddNewcomerCards);
        Service.RefreshListener.Listen(this, _ => UpdateLayout().Succeeds().Forget());
        UpdateLayout().Succeeds().Forget();
    }

    void SetUp(CellsRewardListLayout layout, string title, Func<Rebuild, Task> addCards)
    {
        layout.TitleText.Text = title.ToUpper();
        // Set before the first SetLayout or UpdateLayout, as both call it.
        layout.RefreshAction = () => RebuildPage(layout, addCards);
        layout.Button.SetButtonClickAction(() =>
        {
            SetLayout(layout);
            MenuSound.Play(Sound.ButtonClick);
        });
    }

    void SetLayout(CellsRewardListLayout layout)
    {
        if (layout == currentLayout) return;
        currentLayout?.SetSelected(false);
        currentLayout = layout;
        layout.SetSelected(true);
        layout.RefreshAction().Forget();
        AnalyticsWrapper.Event(Analytics.Views.RewardsScreen, ("source", layout.ToString()));
    }

    async Task UpdateLayout()
    {
        if (await Service.NewcomerBonuses.GetRewards().EndWith(this) is null or [])
        {
            // Moves the player off the newcomer tab before it is turned off, so that the current
            // tab is one that can be seen.
            if (currentLayout == NewcomerLayout) SetLayout(DailyLayout);
            NewcomerLayout.TurnOff();
        }
        currentLayout?.RefreshAction().Forget();
        // The three checks run in turn and may load their lists. If one throws, the highlights
        // after it stay as they were.
        DailyLayout.Button.SetHighlighted(await Service.DailyBonuses.GetStatus().EndWith(this));
        SubLayout.Button.SetHighlighted(await Service.SubBonuses.GetStatus().EndWith(this));
        NewcomerLayout.Button.SetHighlighted(await Service.NewcomerBonuses.GetStatus().EndWith(this));
    }

    void SetUnavailableObject(bool isEmpty)
    {
        UnavailablePanel.Active = isEmpty;
        // Stops the old timer before the early return, so that none keeps ticking behind a page
        // with cards.
        unavailableTimer.Disposable = null;
        if (!isEmpty) return;
        // Read once, outside ShowTime. At 21:30 UTC the countdown starts at two and a half hours.
        // Read on each tick, it would jump back to a full day at midnight and never reach the
        // "Unavailable" text.
        var midnight = DailyBonuses.NextMidnight;
        unavailableTimer.Disposable = Timers.Every(TimeSpan.FromSeconds(1), ShowTime);
        ShowTime();

        void ShowTime()
        {
            var left = midnight - Clock.UtcNow;
            var time = left < TimeSpan.Zero ? GetString("Unavailable").ToUpper() : Strings.GetFormatTimeSpan(left);
            UnavailableText.Text = $"{GetString("Next rewards will be available").ToUpper()} : {time}";
        }
    }
}
