namespace Game.Social;

/// <summary>Polls the backend for friends and invitations while the menu is idle.</summary>
public abstract class FriendsMonitorBehaviour : Component
{
    static FriendsMonitorBehaviour() => GameLoop.ResetParts += () => Instance = null;

    public static FriendsMonitorBehaviour? Instance { get; protected set; }

    /// <summary>Does nothing while the polling runs already.</summary>
    public abstract void StartLoop();

    public abstract void StopLoop();
}
