using Game.Ui;

namespace Game.Progression;

/// <summary>The track of the player's levels.</summary>
public abstract class LevelProgressBehaviour : Component
{
    public abstract UiNavogationItemBehaviour NavigationItem { get; }

    public abstract void ScrollToReward(int level);
}
