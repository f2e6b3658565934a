using System.Reactive.Disposables;
using Game.Battle.Render;
using Game.Shell;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The full-screen overlay shown while a battle loads or connects, and when its connection fails or is being restored.</summary>
public sealed class OverlayLayoutBehaviour : ViewBehaviour
{
    /// <summary>Milliseconds of reconnecting after which the player is offered to quit.</summary>
    public const int ReconnectLoadingTime = 20000;

    readonly CompositeDisposable compositeDisposable = [];
    Action? quitAction;

    public required Label MessageText { get; init; }
    public required Label NoticeText { get; init; }
    public required Label LoadingStatusText { get; init; }
    public required Element CraftTutorialObject { get; init; }
    public required Element ControlsTutorialObject { get; init; }
    public required Button MenuButton { get; init; }
    public required Element LoadingPanel { get; init; }

    /// <summary>Turns while neither the loading panel nor the button shows.</summary>
    public required Element Spinner { get; init; }

    public void RenderText(string message, string? notice, bool isError)
    {
        MessageText.Text = message;
        MessageText.Color = isError ? Style.Red : Style.Text;
        NoticeText.Text = notice ?? "";
        ShowFooter(isLoading: LoadingPanel.Active && quitAction == null, canQuit: isError);
        quitAction = null;
    }

    /// <summary>Shows one of the two tips at random.</summary>
    public void RenderTutorial()
    {
        var isCrafting = Chance.Float() >= 0.5f;
        CraftTutorialObject.Active = isCrafting;
        ControlsTutorialObject.Active = !isCrafting;
    }

    /// <param name="action">Runs when the player quits, before the menu opens.</param>
    public void OpenConnectionLostScreen(string message, string? notice, Action? action)
    {
        RenderTutorial();
        RenderText(message, notice, isError: false);
        quitAction = action;
        RenderReconnect();
    }

    public void RenderReconnect()
    {
        compositeDisposable.Clear();
        LoadingStatusText.Text = GetString("Connection Lost. Restoring session.").ToUpper() + "...";
        ShowFooter(isLoading: true, canQuit: false);
        Timers
            .After(TimeSpan.FromMilliseconds(ReconnectLoadingTime), () => ShowFooter(isLoading: false, canQuit: true))
            .AddTo(compositeDisposable);
    }

    public void CloseConnectionLostScreen()
    {
        quitAction = null;
        LoadingPanel.Active = false;
        View.Active = false;
        compositeDisposable.Clear();
    }

    protected override void Created()
    {
        compositeDisposable.EndWith(this);
        MenuButton.Clicked.Listen(this, _ => Quit());
    }

    protected override void Disabled() => compositeDisposable.Clear();

    void ShowFooter(bool isLoading, bool canQuit)
    {
        LoadingPanel.Active = isLoading;
        MenuButton.Active = canQuit;
        Spinner.Active = !isLoading && !canQuit;
    }

    void Quit()
    {
        quitAction?.Invoke();
        HiveAudio.Play(Sound.ButtonClick);
        SceneFactory.Open(SceneType.Menu);
    }
}
