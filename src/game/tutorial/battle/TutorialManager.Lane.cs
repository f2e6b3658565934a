using System.Numerics;
using System.Reactive.Linq;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Server;

namespace Game.Tutorial;

// The phases in the lane: walking, and taking the first gun.
public sealed partial class TutorialManager
{
    /// <summary>The distance, in map units, within which the gun needs no arrow.</summary>
    const float GunInSight = 4;

    async Task Phase2PositionJoystick()
    {
        using var positionJoystickSource = NewCancellation();
        ShowPositionTutorial(positionJoystickSource.Token).Forget();
        await Enter(triggers.EnterTrigger);
        ShowMoveHand(false);
        positionJoystickSource.Cancel();
        MoveStick.View.Active = true; // a quick player is here before its blinking has ended
    }

    /// <summary>Waits for the gun and not for the click on its row, because the rules refuse a pickup from too far away.</summary>
    async Task Phase3DropBox()
    {
        var loot = uiBehaviour.DropBoxLayout;
        using (loot.OpenListener.Listen(_ => PointAtLoot()))
        using (loot.LeftListener.Merge(loot.CloseListener).Listen(_ => CallToLoot()))
        {
            await tutorialUiBehaviour.HideHint();
            if (loot.IsOpened) PointAtLoot();
            else CallToLoot();
            var gun = HiveMemory.World.GetAllWorldItems()
                .Find(static entry => GameMeta.GetItemDef(entry.Item)?.Id == TutorialSettings.GunDefId);
            await Wait.Until(() =>
            {
                if (gun != null) ShowWayToGun(gun.Position.ToVector3());
                return Player.GetItem(DollSlotType.Gun1) != null;
            });
        }
        tutorialUiBehaviour.WayToGun.Active = false;
        tutorialUiBehaviour.ShowWeaponPickupHint(false, null);
        tutorialUiBehaviour.HideHint().Forget();

        void PointAtLoot()
        {
            tutorialUiBehaviour.HideHint().Forget();
            tutorialUiBehaviour.ShowWeaponPickupHint(true, loot.Rows[0].LayoutButton);
        }

        void CallToLoot()
        {
            tutorialUiBehaviour.ShowHint(BattleHint.TakeWeapon);
            tutorialUiBehaviour.ShowWeaponPickupHint(false, null);
        }
    }

    /// <summary>A running player is soon past the gun, which then lies outside the window or below the hint.</summary>
    void ShowWayToGun(Vector3 gun)
    {
        var isFar = Vector3.Distance(localPlayer.Position, gun) > GunInSight;
        tutorialUiBehaviour.WayToGun.Point(isFar, MapSpace.ArrowAngle(localPlayer.Position, gun));
    }

    /// <summary>Waits until the player is inside the volume, even one that was entered earlier.</summary>
    async Task Enter(Volume volume)
    {
        var isInside = false;
        var stay = new Trigger(TriggerKind.Stay, volume);
        using var listening = localPlayer.MainCollider.Triggers.Listen(trigger => isInside |= trigger == stay);
        await Wait.Until(() => isInside);
    }
}
