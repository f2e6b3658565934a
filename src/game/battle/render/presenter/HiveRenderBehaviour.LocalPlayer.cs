using System.Reactive.Disposables;
using Game.Battle.Core;
using Game.Battle.Hud;

namespace Game.Battle.Render;

// The local player: the HUD's sticks steer the avatar, and what the avatar decides goes to the server.
public sealed partial class HiveRenderBehaviour
{
    /// <summary>The seconds between two requests for the same item.</summary>
    const float TakeAgainDelay = 1;

    readonly DelayedCall takeAgain = new();

    /// <summary>The subscriptions end when the avatar stops, and are made again when it is restored.</summary>
    public void SubscribeLocalPlayerEvents(RenderPlayer avatar)
    {
        var subscriptions = avatar.LocalPlayerEventsDisposable;
        subscriptions.Clear();
        avatar.GunInputListener.Listen(WireBehaviour.SendGunInput).AddTo(subscriptions);
        avatar.MeleeStatusListener.Listen(UiBehaviour.SetMeleeButtonOutline).AddTo(subscriptions);
        avatar.StartThrowListener.Listen(SendThrow).AddTo(subscriptions);
        avatar.CancelThrowListener.Listen(ShowCancelThrowButton).AddTo(subscriptions);
        avatar.EquipListener.Listen(equip => WireBehaviour.SendEquip(equip.Emitter, equip.SlotType, equip.ItemId)).AddTo(subscriptions);
        avatar.OverlapItemsListener.Listen(items => OfferLoot(avatar, items)).AddTo(subscriptions);
        UiBehaviour.JoystickLayout.PositionButton.InputListener.Listen(stick => Move(avatar, stick)).AddTo(subscriptions);
        UiBehaviour.JoystickLayout.RotationButton.InputListener.Listen(stick => Aim(avatar, stick)).AddTo(subscriptions);
        // No further sample of the stick would take the camera's shift back from a player who is killed while aiming.
        Disposable.Create(() => HiveCamera.IsAimState = false).AddTo(subscriptions);
        Disposable.Create(takeAgain.Cancel).AddTo(subscriptions);
    }

    void ShowCancelThrowButton(bool isShown) => UiBehaviour.AbilityLayout.CancelThrowButton.Object.Active = isShown;

    void SendThrow(RenderPlayer.ThrowResult result) =>
        WireBehaviour.SendThrow(result.Emitter, result.ItemId, result.Position.ToPosition2(), result.Delay);

    /// <summary>Takes the first item that is taken on contact; without one, lists the loot in reach.</summary>
    void OfferLoot(RenderPlayer avatar, List<OverlapItem> items)
    {
        // The server refuses ammunition to a player without a gun. Left in, it would hide the gun that lies beside it.
        if (avatar.Player?.HasAnyWeapon() != true)
            items = items.FindAll(overlap => GameMeta.GetItemDef(overlap.Item)?.IsAmmo() != true);

        var autoTake = items.FindIndex(overlap => overlap.Item.IsAutoTake());
        var isListed = autoTake < 0 && items.Count > 0 && !avatar.IsAimState;
        UiBehaviour.SetActiveDropBoxLayout(isListed, isListed ? items : null);
        takeAgain.Cancel();
        if (autoTake >= 0) Take(items[autoTake].Item.Id);
    }

    /// <summary>
    /// Repeats the request until the loot in reach changes. The server knows the player's place a little later, and ignores a request
    /// from too far away.
    /// </summary>
    void Take(int itemId)
    {
        WireBehaviour.SendTake(itemId, 0);
        takeAgain.Schedule(this, TakeAgainDelay, () => Take(itemId));
    }

    void Move(RenderPlayer avatar, JoystickInput stick)
    {
        if (stick.Down || avatar.IsAnyActiveState) UiBehaviour.TryCancelProgressState();
        avatar.IsSprintState = stick.Force;
        avatar.MoveLocalPlayer(stick.Horizontal, stick.Vertical);
    }

    void Aim(RenderPlayer avatar, JoystickInput stick)
    {
        avatar.InputGunShoot(stick.Down, stick.Aim, stick.Tap);
        avatar.InputGrenadeGunShoot(stick.Down, stick.Aim, stick.Tap, stick.Distance);
        avatar.InputThrowableThrow(stick.Down, stick.Aim, stick.Tap, stick.Distance);
        if (stick.Aim && avatar.HasAnyWeapon) avatar.UpdateLocalPlayerAimRotation(stick.Horizontal, stick.Vertical);
        // The camera shifts ahead only where the player points. Automatic fire turns to the nearest enemy, and would swing the view.
        HiveCamera.IsAimState = avatar is { IsAimState: true, IsAutoFire: false } && (stick.Aim || HiveCamera.IsAimState);
    }
}
