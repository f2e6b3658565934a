using System.Reactive.Disposables;
using System.Reactive.Linq;
using Game.Battle.Core;

namespace Game.Tutorial;

// The phases in the lane: walking, and taking the first gun.
public sealed partial class TutorialManager
{
    async Task Phase2PositionJoystick()
    {
        using var positionJoystickSource = NewCancellation();
        ShowPositionTutorial(positionJoystickSource.Token).Forget();
        await Enter(triggers.EnterTrigger);
        ShowMoveHand(false);
        positionJoystickSource.Cancel();
        MoveStick.View.Active = true; // a quick player is here before its blinking has ended
    }

    async Task Phase3DropBox()
    {
        var loot = hud.DropBoxLayout;
        var isClicked = false;
        using (new CompositeDisposable(
            loot.ClickListener.Listen(_ => isClicked = true),
            loot.OpenListener.Listen(_ => PointAtLoot()),
            loot.LeftListener.Merge(loot.CloseListener).Listen(_ => CallToLoot())))
        {
            await ui.HideHint();
            if (loot.IsOpened) PointAtLoot();
            else if (!IsTaken()) CallToLoot();
            await Wait.Until(IsTaken);
        }
        ui.ShowWeaponPickupHint(false, null);
        ui.HideHint().Forget();

        bool IsTaken() => isClicked || Player.GetItem(DollSlotType.Gun1) != null;

        void PointAtLoot()
        {
            ui.HideHint().Forget();
            ui.ShowWeaponPickupHint(true, loot.Rows[0].LayoutButton);
        }

        void CallToLoot()
        {
            if (!isClicked) ui.ShowHint(BattleHint.TakeWeapon);
            ui.ShowWeaponPickupHint(false, null);
        }
    }

    /// <summary>Ends when the player is inside the volume, whenever he came in.</summary>
    async Task Enter(Volume volume)
    {
        var isInside = false;
        var stay = new Trigger(TriggerKind.Stay, volume);
        using var listening = localPlayer.MainCollider.Triggers.Listen(trigger => isInside |= trigger == stay);
        await Wait.Until(() => isInside);
    }
}
