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

    /// <summary>Ends with the gun, not with the press on its row: the rules refuse that to a player who has run too far.</summary>
    async Task Phase3DropBox()
    {
        var loot = hud.DropBoxLayout;
        using (loot.OpenListener.Listen(_ => PointAtLoot()))
        using (loot.LeftListener.Merge(loot.CloseListener).Listen(_ => CallToLoot()))
        {
            await ui.HideHint();
            if (loot.IsOpened) PointAtLoot();
            else CallToLoot();
            await Wait.Until(() => Player.GetItem(DollSlotType.Gun1) != null);
        }
        ui.ShowWeaponPickupHint(false, null);
        ui.HideHint().Forget();

        void PointAtLoot()
        {
            ui.HideHint().Forget();
            ui.ShowWeaponPickupHint(true, loot.Rows[0].LayoutButton);
        }

        void CallToLoot()
        {
            ui.ShowHint(BattleHint.TakeWeapon);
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
