using System.Reactive;

namespace Game.Shop;

/// <summary>Switches a camera of the menu on and off.</summary>
public abstract class MenuCameraEnabledBehaviour : Component
{
    /// <summary>It has switched.</summary>
    public abstract IObservable<Unit> Updated { get; }
}
