using Game.Ui;

namespace Game.Menu;

/// <summary>Sells a chest.</summary>
public abstract class BuyBoxPopupBehaviour : UiNavogationItemBehaviour;
