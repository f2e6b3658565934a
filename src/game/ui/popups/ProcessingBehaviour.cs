using Game.Backend;
using Game.Shell;

namespace Game.Ui;

/// <summary>
/// The busy overlay, which blocks input while requests are pending. Its panel appears after a delay, so short requests never show it. A
/// slow connection gets a message and finally an error popup.
/// </summary>
public sealed class ProcessingBehaviour : Component
{
    public const int ShowDelay = 200, ConnectTimeout = 6000;

    const int LastTimeout = 6000, LastTimeoutOnApple = 15000;
    const float FadeSeconds = 0.3f;

    readonly Element processPanel, canvasGroup;
    readonly Label message;
    CancellationTokenSource? cancellationToken, timerCancellation;
    Tween? tweener;
    int timedRequests;

    ProcessingBehaviour(Element processPanel, Label message)
    {
        this.processPanel = processPanel;
        canvasGroup = processPanel;
        this.message = message;
    }

    public static Template<Element> Template { get; } = new(() =>
    {
        BodyText message;
        Element panel;
        var overlay = new Element("Busy")
        {
            Anchor = Anchor.Fill, Active = false, TakesTouches = true,
            Children =
            {
                (panel = new Image("Panel")
                {
                    Anchor = Anchor.Fill, Color = Style.Shade, Active = false, HasOwnLayer = true,
                    Children =
                    {
                        new Panel("Ground") { Size = new(820, 330) },
                        new Spinner { Size = new(130, 130), Y = 52 },
                        (message = new("Message") { Y = -88, Size = new(740, 100), Align = Align.Middle, FontSize = 30 }),
                    },
                }),
            },
        };
        overlay.Add(new ProcessingBehaviour(panel, message));
        return overlay;
    });

    /// <summary>Starts showing a request. With the timer, a long wait leads to a message and then to an error popup.</summary>
    public async Task StartListen(bool withTimer)
    {
        var isFirst = cancellationToken == null;
        var cancel = (cancellationToken ??= new()).Token;
        CancellationToken? timer = withTimer && timedRequests++ == 0 ? (timerCancellation = new()).Token : null;
        if (isFirst)
        {
            ShowMessage(GetString("Loading... Please, wait."));
            // A panel that is on its way out for the last request stays for this one.
            if (!processPanel.Active) await GameEngine.Wait.Ms(ShowDelay, cancel);
            SetProcessPanelVisible(true);
        }
        if (timer != null) await SetTimer(timer.Value);
    }

    /// <summary>A request with the timer has ended while others are pending. The timer stops with the last such request.</summary>
    public void StopListen()
    {
        if (timedRequests == 0 || --timedRequests > 0) return;
        timerCancellation?.Cancel();
        ShowMessage(GetString("Loading... Please, wait."));
    }

    public void SetProcessPanelVisible(bool visible)
    {
        tweener?.Kill();
        if (visible && !processPanel.Active) canvasGroup.Opacity = 0;
        processPanel.Active = visible;
        if (visible) Fade(1);
    }

    /// <summary>No request is left.</summary>
    public void HideView()
    {
        Cancel();
        tweener?.Kill();
        if (processPanel.Active) Fade(0).Then(() => Object.Active = false);
        else Object.Active = false;
    }

    protected override void Disabled()
    {
        Cancel();
        tweener?.Kill();
        processPanel.Active = false;
    }

    Tween Fade(float end) =>
        tweener = Tween.To(canvasGroup, () => canvasGroup.Opacity, value => canvasGroup.Opacity = value, end, FadeSeconds);

    void Cancel()
    {
        cancellationToken?.Cancel();
        cancellationToken = null;
        timerCancellation?.Cancel();
        timedRequests = 0;
    }

    void ShowMessage(string text)
    {
        message.Text = text;
        message.Visible = true;
    }

    /// <summary>The time that the player takes in the store's window says nothing about the connection.</summary>
    static Task WaitOutsideStore(int milliseconds, CancellationToken cancel)
    {
        var (last, end) = (Clock.Seconds, Clock.Seconds + milliseconds / 1000.0);
        return GameEngine.Wait.Until(() =>
        {
            if (DeviceServices.Store.IsAsking) end += Clock.Seconds - last;
            return (last = Clock.Seconds) >= end;
        }, cancel: cancel);
    }

    async Task SetTimer(CancellationToken cancel)
    {
        await WaitOutsideStore(ConnectTimeout, cancel);
        ShowMessage(GetString("Loading time is unusually long this time...Please, wait."));
        await WaitOutsideStore(RichPlatform.IsApple ? LastTimeoutOnApple : LastTimeout, cancel);
        message.Visible = false;
        PopupObservable.ShowError(SharedUiPresenterBehaviour.VisibleType, GetString("Connection is lost"),
                GetString("A connection error occurred, check your Internet connection and try again"), outSideTapClose: false)
            .Listen(_ => SceneFactory.Open(SceneType.Menu));
    }
}
