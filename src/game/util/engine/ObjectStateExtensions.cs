namespace Game.Util;

public static class ObjectStateExtensions
{
    /// <summary>Tells when the object becomes active or inactive, also through those above it.</summary>
    public static ObjectStateListener GetStateListener(this SceneObject o) => o.Get<ObjectStateListener>() ?? o.Add<ObjectStateListener>();

    public sealed class ObjectStateListener : StateHooks
    {
        public new event Action? Enabled;
        public new event Action? Disabled;

        protected override void StateChanged(bool isActive) => (isActive ? Enabled : Disabled)?.Invoke();
    }

    /// <summary>Takes the hooks, so that the events may bear their names.</summary>
    public abstract class StateHooks : Component
    {
        protected abstract void StateChanged(bool isActive);

        protected sealed override void Enabled() => StateChanged(true);
        protected sealed override void Disabled() => StateChanged(false);
    }
}
