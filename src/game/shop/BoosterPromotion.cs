using Game.Ui;

namespace Game.Shop;

/// <summary>The popup that sells the speed booster. Until the shop sells it, the popup says so.</summary>
public sealed class BoosterPromotion : UiNavogationItemBehaviour
{
    public override void Open() => PopupObservable
        .ShowError(SharedUiPresenterBehaviour.VisibleType, GetString("Booster"), GetString("Coming soon"), outSideTapClose: true)
        .Listen(this, static _ => { });
}
