namespace Game.Menu;

/// <summary>Shows the search for a match.</summary>
public partial class FindGameMonitorBehaviour : Component
{
    static FindGameMonitorBehaviour? instance;

    /// <summary>Nothing where the scene has no such monitor.</summary>
    public static SceneObject? ShowProcess() => SetView(true);

    public static void HideProcess() => SetView(false);

    protected override void Created() => instance = this;

    static SceneObject? SetView(bool isShown)
    {
        if (!instance.Exists()) return null;
        foreach (var view in instance.Object.Children) view.Active = isShown;
        return instance.Object;
    }
}
