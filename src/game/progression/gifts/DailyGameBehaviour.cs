using System.Reactive;
using System.Reactive.Subjects;
using Game.Backend;
using Game.Menu;
using Game.Shell;
using Game.Ui;

namespace Game.Progression;

/// <summary>What the roulette and the thimble game share: how a play begins and ends, and the buttons of their window.</summary>
public abstract class DailyGameBehaviour : Component
{
    ReplaySubject<Unit> getSubject = new();

    public required DailyGameView View { get; init; }
    public required UiNavogationItemBehaviour NavigationItem { get; init; }

    /// <summary>Whether further tries are offered, each after an advert.</summary>
    protected bool AdsEnable { get; private set; }

    protected static RewardsRootBehaviour Service => RewardsRootBehaviour.Instance!;

    protected static MetaPlayer Player => MetaManager.Instance.MetaPlayer;

    /// <summary>The items of the game's record, or null while none is held.</summary>
    protected abstract List<ThimbleItem>? Items { get; }

    protected abstract Task LoadRecord();

    /// <summary>Sets the game up for a new play, just before it shows.</summary>
    protected abstract void Prepare(List<ThimbleItem> items);

    protected abstract Task Play();

    protected abstract Task TryAgain();

    /// <summary>Opens the game. The stream emits for every gift won, and completes when the game closes or cannot open.</summary>
    protected IObservable<Unit> Begin(bool adsEnable)
    {
        getSubject = new();
        AdsEnable = adsEnable;
        Show().Forget();
        return getSubject;
    }

    protected void AnnounceWin() => getSubject.OnNext(default);

    /// <summary>Shows what the player can do next. With no argument the window has no buttons.</summary>
    protected void Offer(bool play = false, bool tryAgain = false, bool nextDay = false, bool close = false)
    {
        View.GetBonusButton.Active = play;
        View.TryAgainButton.Active = tryAgain;
        View.NextText.Active = nextDay;
        View.CloseButton.Active = close;
    }

    /// <summary>Awaits a step under the busy overlay.</summary>
    protected async Task WhileBusy(Task step)
    {
        SharedUiPresenterBehaviour.ShowProcess(SceneType.Menu, withTimer: false);
        try { await step.EndWith(this); }
        finally { SharedUiPresenterBehaviour.HideProcess(SceneType.Menu); }
    }

    protected override void Created()
    {
        On(View.GetBonusButton, () => Play().Forget());
        On(View.TryAgainButton, () => TryAgain().Forget());
        On(View.CloseButton, NavigationItem.Close);
        NavigationItem.Closed += _ => getSubject.OnCompleted();

        void On(Button button, Action action) => button.Clicked.Listen(this, _ =>
        {
            MenuSound.Click();
            action();
        });
    }

    async Task Show()
    {
        // A game's card shows as soon as its date has passed, which may be before its record has come.
        if (Items == null) await WhileBusy(LoadRecord().Succeeds());
        if (Items is not [_, ..] items)
        {
            getSubject.OnCompleted();
            return;
        }
        Prepare(items);
        Offer(play: true);
        NavigationItem.Open();
    }
}
