using Game.Ui;

namespace Game.Shop;

/// <summary>Skips the wait for a chest.</summary>
public abstract class SkipPopupBehaviour : UiNavogationItemBehaviour;
