namespace Game.Ui;

/// <summary>Lets a view act when it becomes visible, without a component of its own.</summary>
public static class ShowHooks
{
    /// <summary>Puts work off until the object first becomes active. Screens build their contents this way.</summary>
    public static void WhenFirstShown(this SceneObject view, Action action) => view.Add(new FirstShown(action));

    /// <summary>Runs the action each time the object becomes active.</summary>
    public static void WhenShown(this SceneObject view, Action action) => view.Add(new Shown(action));

    sealed class FirstShown(Action action) : Component
    {
        protected override void Created() => action();
    }

    sealed class Shown(Action action) : Component
    {
        protected override void Enabled() => action();
    }
}
