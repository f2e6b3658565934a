using Game.Ui;

namespace Game.Loadout;

/// <summary>The screen of the super abilities.</summary>
public abstract class SuperAbilitiesBehaviour : Component
{
    public abstract UiNavogationItemBehaviour navigationItem { get; }
}
