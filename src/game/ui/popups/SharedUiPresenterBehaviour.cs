using Game.Shell;

namespace Game.Ui;

/// <summary>Shows a scene's popups and busy overlay above its other views. Instances are looked up by scene type.</summary>
public sealed class SharedUiPresenterBehaviour(SceneType sceneType) : Component
{
    enum ProcessingType { None, Request, SearchGame }

    const int AboveScreens = 500;

    static readonly List<SharedUiPresenterBehaviour> Instances = new(3);

    readonly List<PopupBehaviour> popups = [];
    readonly List<ProcessingType> processingObjects = [];
    Element? processView;

    /// <summary>A scene's presenter on a canvas of its own.</summary>
    public static Canvas Build(SceneType sceneType)
    {
        var canvas = new Canvas("Shared UI") { Order = AboveScreens };
        canvas.Add(new SharedUiPresenterBehaviour(sceneType));
        return canvas;
    }

    /// <summary>
    /// The scene whose popups the player sees now: the active one, or, when that one has no presenter, the one that came last.
    /// </summary>
    public static SceneType VisibleType
    {
        get
        {
            var active = SceneFactory.ActiveType;
            if (Of(active) is { IsRunning: true }) return active;
            return Instances.FindLast(p => p.IsRunning)?.SceneType ?? active;
        }
    }

    /// <summary>Whether the player sees a popup now.</summary>
    public static bool IsPopupOpen => Of(VisibleType) is { } presenter && presenter.popups.Exists(popup => popup.Object.Active);

    /// <summary>
    /// Returns an unused popup, which counts as unused until it is opened. Logs a warning and returns null when the scene has no
    /// presenter.
    /// </summary>
    public static PopupBehaviour? CreatePopup(SceneType sceneType)
    {
        if (Of(sceneType) is { } presenter) return presenter.CreatePopup();
        Serilog.Log.Warning("The scene {SceneType} shows no popups", sceneType);
        return null;
    }

    public static bool ShowsPopups(SceneType sceneType) => Of(sceneType) != null;

    /// <summary>Shows a view above the others.</summary>
    public static bool PresentView(SceneType sceneType, SceneObject view)
    {
        if (Of(sceneType) is not { } presenter) return false;
        presenter.PresentView(view);
        return true;
    }

    /// <summary>Hides a view and returns whether it was visible.</summary>
    public static bool HideView(SceneType sceneType, SceneObject view) => Of(sceneType)?.HideView(view) ?? false;

    /// <summary>Adds a pending request. Returns the overlay, or null when the scene has no presenter.</summary>
    public static SceneObject? ShowProcess(SceneType sceneType, bool withTimer) => Of(sceneType)?.ShowProcessView(withTimer);

    /// <summary>Ends one pending request. <paramref name="withTimer"/> repeats what it was shown with.</summary>
    public static void HideProcess(SceneType sceneType, bool withTimer = false) => Of(sceneType)?.HideProcessView(withTimer);

    internal int Pending => processingObjects.Count;

    SceneType SceneType => sceneType;

    static SharedUiPresenterBehaviour? Of(SceneType sceneType) => Instances.Find(p => p.SceneType == sceneType);

    protected override void Created()
    {
        if (!Instances.Contains(this)) Instances.Add(this);
    }

    protected override void Destroyed()
    {
        popups.Clear();
        Instances.Remove(this);
    }

    PopupBehaviour CreatePopup()
    {
        if (popups.Find(p => !p.Object.Active) is { } free) return free;
        var popup = PopupView.Template.Clone(Object).Get<PopupBehaviour>()!;
        popup.Initialize();
        popup.SceneType = sceneType;
        popups.Add(popup);
        return popup;
    }

    void PresentView(SceneObject view)
    {
        view.SetParent(Object);
        view.Active = true;
    }

    bool HideView(SceneObject view)
    {
        var wasActive = view.Active;
        if (view.Get<ProcessingBehaviour>() is { } processing) processing.HideView();
        else view.Active = false;
        if (view.Parent != Object) view.SetParent(Object);
        return wasActive;
    }

    Element ShowProcessView(bool withTimer)
    {
        processView ??= ProcessingBehaviour.Template.Clone(Object);
        if (!processView.Active) PresentView(processView); // a popup that came after it stays above it, or nobody could answer
        processView.Get<ProcessingBehaviour>()!.StartListen(withTimer).Forget();
        processingObjects.Add(ProcessingType.Request);
        return processView;
    }

    void HideProcessView(bool withTimer)
    {
        if (processView == null || !processingObjects.Remove(ProcessingType.Request)) return;
        if (!processingObjects.Contains(ProcessingType.Request)) HideView(processView);
        else if (withTimer) processView.Get<ProcessingBehaviour>()!.StopListen();
    }
}
