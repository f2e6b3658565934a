using Game.Backend;

namespace Game.Menu;

/// <summary>The classic main menu.</summary>
public abstract class MainMenuBehaviour : Component
{
    static MainMenuBehaviour() => GameLoop.ResetParts += () => Instance = null;

    public static MainMenuBehaviour? Instance { get; protected set; }

    /// <summary>The card on its information screen; none closes the screen.</summary>
    public abstract Blueprint? SlotInformation { set; }
}
