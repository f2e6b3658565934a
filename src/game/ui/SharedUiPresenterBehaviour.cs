namespace Game.Ui;

/// <summary>Shows popups and the busy overlay of its scene. Everyone reaches it by the scene's type.</summary>
public class SharedUiPresenterBehaviour(SceneType sceneType) : Component
{
    static readonly List<SharedUiPresenterBehaviour> Instances = new(3);

    readonly List<PopupBehaviour> popups = [];
    int pending;

    /// <summary>Requests that the busy overlay waits for.</summary>
    public int Pending => pending;

    public static PopupBehaviour? CreatePopup(SceneType scene) => Of(scene)?.FreePopup();

    /// <summary>Counts one request; gives nothing when the scene has no presenter.</summary>
    public static SceneObject? ShowProcess(SceneType scene, bool withTimer)
    {
        if (Of(scene) is not { } presenter) return null;
        presenter.pending++;
        return presenter.Object;
    }

    public static void HideProcess(SceneType scene)
    {
        if (Of(scene) is { pending: > 0 } presenter) presenter.pending--;
    }

    protected override void Created() => Instances.Add(this);

    protected override void Destroyed() => Instances.Remove(this);

    static SharedUiPresenterBehaviour? Of(SceneType scene) => Instances.Find(p => p.SceneType == scene);

    SceneType SceneType => sceneType;

    PopupBehaviour FreePopup()
    {
        if (popups.Find(p => !p.Object.Active) is { } free) return free;
        var o = new SceneObject("Popup") { Active = false };
        Object.Children.Add(o);
        var popup = o.Add(new PopupBehaviour());
        popups.Add(popup);
        return popup;
    }
}
