using System.Reactive.Disposables;
using System.Reactive.Linq;
using Game.Shell;

namespace Game.Ui;

/// <summary>The base of observers that show a popup during their subscription.</summary>
public abstract class BasePopupObserver<TSource, TResult>(IObserver<TResult> watcher, IDisposable cancel, SceneType sceneType)
    : OperatorObserver<TSource, TResult>(watcher, cancel)
{
    readonly SerialDisposable popupSubscription = new();

    /// <summary>The one it uses now.</summary>
    public virtual PopupBehaviour? Popup { get; set; }

    /// <summary>Begins. Disposing the result ends it.</summary>
    public virtual IDisposable Run() => popupSubscription;

    /// <summary>Listens to the texts of the buttons that are pressed.</summary>
    protected abstract IDisposable SupscribeOnPopup(IObservable<string> buttons);

    protected virtual void CustomizePopup(PopupBehaviour popup) => popup.CurrentPopupType = PopupTypes.None;

    /// <summary>Opens the popup, or completes the stream when no popup can be shown.</summary>
    protected void InitPopupIfNeeded()
    {
        if (Popup == null)
        {
            if (SharedUiPresenterBehaviour.CreatePopup(sceneType) is not { } popup)
            {
                OnCompleted();
                return;
            }
            Popup = popup;
            CustomizePopup(popup);
        }
        // A popup that closes by itself is free for others at once: it must not be closed again from here.
        var buttons = Popup.Open().Do(static _ => { }, () => Popup = null);
        popupSubscription.Disposable = SupscribeOnPopup(buttons).AddToPopup(Popup);
    }

    /// <summary>Closes the popup without hearing of it.</summary>
    protected void ClosePopupIfNeeded()
    {
        if (Popup is not { } popup) return;
        popupSubscription.Disposable = null;
        Popup = null;
        popup.Close();
    }

    protected void ShowStartProcess()
    {
        if (Popup != null) Popup.CurrentPopupType |= PopupTypes.WithSpiner | PopupTypes.DisableButtons;
    }

    protected void ShowEndProcess()
    {
        if (Popup != null) Popup.CurrentPopupType &= ~(PopupTypes.WithSpiner | PopupTypes.DisableButtons);
    }

    /// <summary>Sends the observer its final notification, and closes the popup even if that throws.</summary>
    protected void End(Action<IObserver<TResult>> lastWord)
    {
        try { lastWord(TakeWatcher()); }
        finally
        {
            ClosePopupIfNeeded();
            Dispose();
        }
    }
}

/// <summary>A popup observer of which only the latest instance has a popup open.</summary>
public abstract class SingletonPopupObserver<TSource, TResult>(IObserver<TResult> watcher, IDisposable cancel, SceneType sceneType)
    : BasePopupObserver<TSource, TResult>(watcher, cancel, sceneType)
{
    static PopupBehaviour? Instance;

    PopupBehaviour? popup;

    static SingletonPopupObserver() => GameLoop.ResetParts += () => Instance = null;

    public override PopupBehaviour? Popup
    {
        get => popup;
        set
        {
            popup = value;
            CloseOther();
            Instance = value;
        }
    }

    public override IDisposable Run()
    {
        CloseOther();
        return base.Run();
    }

    void CloseOther()
    {
        if (Instance is not { } other || other == popup) return;
        Instance = null;
        other.Close();
    }
}
