/*
 * Connects the buttons and lists of the HUD to handlers, which check the local avatar's state and
 * then send a wire input or call the avatar. SubscribeInputHandlers makes the connections and has
 * to run once, or a tap would be handled twice. Most fighting handlers start from ReadyAvatar,
 * which is null while the controls are blocked, and then start a block and a cooldown of their
 * own. Timed actions such as crafting, healing and trap mounting exclude each other:
 * TryCancelProgressState runs before a new one is started.
 */
using System.Numerics;
using System.Reactive;
using Game.Actors;
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Ui;

namespace Game.Battle.Hud;

// Turns the player's taps into wire inputs and into actions of the local avatar.
public sealed partial class HiveUiBehaviour
{
    /// <summary>
    /// In seconds: how long a throw waits for the grenade to be in the hand.
    /// </summary>
    const double EquipGrenadeTimeLimit = 2;

    readonly string craftNewWeaponString = GetString("You can craft new weapon!");
    /// <summary>
    /// Set at the first chosen start position, so that analytics counts one choice per HUD.
    /// </summary>
    bool isPositionSent;

    /// <summary>The local avatar, unless its controls are blocked.</summary>
    RenderPlayer? ReadyAvatar => LocalRenderPlayer is { IsBlockPlayerUi: false } avatar ? avatar : null;

    bool IsBlockedBySuperAbility => SuperAbilityLayout.SuperAbilityButton.IsBlockUiBySuperAbility();

    /// <summary>Whether the item is in reach, and not the gun that the player has just exchanged for another one.</summary>
    public bool CanTake(OverlapItem loot)
    {
        // Covers the short pause that RenderInventory starts when a gun leaves the player's slots;
        // other items stay takeable during it.
        if (laidDownPause.IsRunning && loot.Item.Id == laidDownGunId) return false;
        // Loot in a drop box is measured from the box, loose loot from its own place in the world.
        // If neither is found, the place is null and the item cannot be taken.
        var place = loot.DropBox?.Position ?? HiveMemory.World.GetWorldItem(loot.Item.Id)?.Position;
        return LocalRenderPlayer is { } avatar && place is { } position
            && Position2.Distance(avatar.Position.ToPosition2(), position) < TakeReducer.MaxTakeDistance;
    }

    /// <summary>Cancels the avatar's timed actions. Each is shown first, which clears its flag, so only one cancel is sent.</summary>
    public void TryCancelProgressState()
    {
        if (LocalRenderPlayer is not { } avatar) return;
        if (avatar.IsItemCraft)
        {
            avatar.RenderCraftItem(ProgressState.Cancel);
            WireBehaviour.SendCrafting(ProgressState.Cancel, null);
        }
        if (avatar.IsConsumeMedKit)
        {
            avatar.RenderConsumeMedKit(ProgressState.Cancel);
            WireBehaviour.SendConsuming(ProgressState.Cancel, 0);
        }
        if (avatar.IsMountTrap)
        {
            avatar.RenderTrapMounting(ProgressState.Cancel);
            WireBehaviour.SendTrapMounting(ProgressState.Cancel, 0, Position2.Zero);
        }
        if (avatar.IsDrawSprayDraw)
        {
            avatar.RenderSprayDrawMounting(ProgressState.Cancel);
            WireBehaviour.SendSprayDrawMounting(LocalIdentity, ProgressState.Cancel, Position2.Zero);
        }
    }

    /// <summary>
    /// Switches the inventory together with the weapon buttons. RenderInventory calls the narrower
    /// method below, which leaves the inventory's own state as it is.
    /// </summary>
    public void SetInteractablePlayerWeapons(bool interactable, Player? player)
    {
        InventoryLayout.SetInteractable(interactable);
        SetInteractableWeaponButtons(interactable, player);
    }

    void SetInteractableWeaponButtons(bool interactable, Player? player)
    {
        // Having a grenade is required as well as permission, so a button without an item stays
        // disabled even when the block ends.
        AbilityLayout.GrenadeButton.SetInteractable(interactable && player?.GetItem(DollSlotType.Grenade) != null);
        // Switching needs at least two guns. Without a player the comparison with null is false,
        // which disables the button.
        AbilityLayout.SwitchSlotsButton.SetInteractable(interactable && player?.DollGuns().Count > 1);
        AbilityLayout.MeleeButton.SetInteractable(interactable);
        AbilityLayout.FlipButton.SetInteractable(interactable);
    }

    void SubscribeInputHandlers()
    {
        // Drops the empty tap value so that plain methods can serve as handlers, and ties the
        // subscription to the given view.
        static void OnTap(IObservable<Unit> taps, Component view, Action handler) => taps.Listen(view, _ => handler());

        MatchOnboardingLayout.PositionListener.Listen(MatchOnboardingLayout, OnLocalPlayerSelectStartPosition);
        InventoryLayout.ClickListener.Listen(InventoryLayout, OnItemClick);
        OnTap(InventoryLayout.CraftingLayoutButton.ClickListener, InventoryLayout, OnCraftingLayoutOpen);
        CraftingLayout.CurrentOffer = () => CraftNotifyButton.Offer;
        CraftingLayout.AssembleNotifyListener.Listen(CraftingLayout, OnCraftingNotify);
        CraftingLayout.AssembleListener.Listen(CraftingLayout, OnCraftingStart);
        // Closing goes through the inventory's crafting button, so OnCraftingLayoutOpen closes the
        // panel and updates the button's look in one place.
        OnTap(CraftingLayout.CloseListener, CraftingLayout, InventoryLayout.CraftingLayoutButton.Click);
        CraftNotifyButton.AssembleListener.Listen(CraftNotifyButton, OnCraftingStart);
        AssembleViewBehaviour.CanCancel = () => ReadyAvatar != null;
        // Sends the cancel without touching the panel; RenderAssemble closes it when the resulting
        // state comes back.
        OnTap(AssembleViewBehaviour.CancelListener, AssembleViewBehaviour, () => WireBehaviour.SendCrafting(ProgressState.Cancel, null));
        OnTap(AbilityLayout.GrenadeButton.ClickListener, AbilityLayout, () => OnThrowGrenadeClick().Forget());
        OnTap(AbilityLayout.CancelThrowButton.ClickListener, AbilityLayout, OnCancelThrowGrenadeClick);
        OnTap(AbilityLayout.MeleeButton.ClickListener, AbilityLayout, OnMeleeClick);
        OnTap(AbilityLayout.FlipButton.ClickListener, AbilityLayout, OnFlipButton);
        OnTap(AbilityLayout.SprayButton.ClickListener, AbilityLayout, OnSprayButton);
        OnTap(AbilityLayout.SwitchSlotsButton.ClickListener, AbilityLayout, OnSwitchSlotsClick);
        OnTap(SuperAbilityLayout.SuperAbilityButton.ApplyListener, SuperAbilityLayout, OnApplySuperAbility);
        DropBoxLayout.ClickListener.Listen(DropBoxLayout, OnTakeLoot);
        // Closing the loot list closes the crafting panel too.
        OnTap(DropBoxLayout.CloseListener, DropBoxLayout, CraftingLayout.Close);
    }

    void OnLocalPlayerSelectStartPosition(Vector2 position)
    {
        // Sent for every choice, so the player can still change the position; the flag below
        // limits the analytics event alone.
        WireBehaviour.SendPosition(position);
        if (isPositionSent) return;
        isPositionSent = true;
        AnalyticsWrapper.Event(Analytics.Onboarding.SelectPosition, null, AnalyticsWrapper.Default);
    }

    void OnItemClick(DollSlotType slot)
    {
        // Ignores the tap when the controls are blocked, the avatar has no player record or the
        // slot is empty.
        if (ReadyAvatar?.Player is not { } player || player.GetItem(slot) is not { } item) return;
        // Traps and medkits start a timed action, so a running one is cancelled first. Equipping
        // from another slot sends no cancel here.
        if (slot is DollSlotType.Trap or DollSlotType.MedKit) TryCancelProgressState();
        switch (slot)
        {
            case DollSlotType.Trap:
                WireBehaviour.SendTrapMounting(ProgressState.Start, item.Id, player.Orientation.Position3.ToPosition2());
                break;
            case DollSlotType.MedKit: WireBehaviour.SendConsuming(ProgressState.Start, item.Id); break;
            default: WireBehaviour.SendEquip(LocalIdentity, slot, item.Id); break;
        }
        HiveAudio.Play(Sound.ButtonClick);
    }

    void OnTakeLoot(OverlapItem loot)
    {
        // The reach is checked again at the tap, since the player may have moved after the list
        // was shown. Box id 0 stands for loot outside a drop box.
        if (CanTake(loot)) WireBehaviour.SendTake(loot.Item.Id, loot.DropBox?.Id ?? 0);
    }

    /// <summary>
    /// Toggles the panel. It asks for LocalRenderPlayer instead of ReadyAvatar, so recipes can be
    /// opened while the controls are blocked.
    /// </summary>
    void OnCraftingLayoutOpen()
    {
        if (LocalRenderPlayer?.Player is not { } player) return;
        if (CraftingLayout.IsOpened) CraftingLayout.Close();
        else
        {
            // The offer gives way to the full panel, which lists the formulas itself.
            CraftNotifyButton.Close();
            CraftingLayout.Open(player);
        }
        // Reads IsOpened after the toggle, so the button shows the panel's new state.
        InventoryLayout.CraftingLayoutButton.SetStateView(CraftingLayout.IsOpened);
        HiveAudio.Play(Sound.ButtonClick);
    }

    void OnCraftingNotify(Formula? formula)
    {
        // A blocked notification is dropped whole: neither the offer nor the ready mark changes,
        // even when the formula is null.
        if (IsBlockedBySuperAbility) return;
        if (formula != null)
        {
            ShowInventoryNotify(craftNewWeaponString);
            CraftNotifyButton.Open(formula);
        }
        else CraftNotifyButton.Close();
        InventoryLayout.CraftingLayoutButton.UpdateReadyCraftingView(formula != null);
    }

    void OnCraftingStart(RootFormula formula)
    {
        // Must precede the start. Sent afterwards, the cancel could end the craft that was just
        // requested.
        TryCancelProgressState();
        WireBehaviour.SendCrafting(ProgressState.Start, formula.Id);
        CraftingLayout.Close();
        CraftNotifyButton.Close();
        // Hides the notice only while it still announces the new weapon, so a full ammo message
        // stays.
        HideInventoryNotify(craftNewWeaponString);
        // Set directly, because this path closes the panel without going through the button's
        // toggle.
        InventoryLayout.CraftingLayoutButton.SetStateView(false);
    }

    /// <summary>Takes a grenade into the hand and throws it at the nearest enemy.</summary>
    async Task OnThrowGrenadeClick()
    {
        var button = AbilityLayout.GrenadeButton;
        if (ReadyAvatar is not { } avatar || button.IsCooldown) return;
        // Checked before anything is equipped, so a tap without a target costs neither the
        // cooldown nor the weapon in hand.
        if (!avatar.HasThrowableTarget)
        {
            avatar.RenderNoThrowingTarget();
            return;
        }
        // TryEquipGrenade stands last because it acts: an avatar that aims or flips must not have
        // its weapon changed.
        if (avatar.IsAimState || avatar.IsFlipState || !avatar.TryEquipGrenade()) return;
        var reloadTime = GameMeta.GetThrowableDef()?.ReloadTime ?? 0;
        // Cooldown and block start with the equipping, not with the throw, so a second tap during
        // the wait below is rejected. Without a definition both last 0.
        button.RenderCooldown(reloadTime).Forget();
        avatar.BlockPlayerUi(reloadTime);
        // If the grenade is not active within the 2 second limit, the avatar goes back to a gun or
        // its default instead of staying without a usable weapon.
        if (await Wait.Until(() => avatar.HasActiveThrowable, EquipGrenadeTimeLimit)) avatar.TryAutoThrowThrowable();
        else avatar.TryEquipFirstWeaponOrDefault();
    }

    void OnCancelThrowGrenadeClick()
    {
        if (LocalRenderPlayer is not { } avatar) return;
        // The stick is reset before the throw is cancelled, so that it no longer holds an aim.
        JoystickLayout.ResetRotationJoystick();
        avatar.CancelThrowing();
    }

    void OnMeleeClick()
    {
        if (ReadyAvatar is not { } avatar || AbilityLayout.MeleeButton.IsCooldown) return;
        WireBehaviour.SendMelee(LocalIdentity, new MeleeInput());
        // Two separate times: the block covers the swing and stops the other ReadyAvatar actions,
        // while the cooldown holds back this button alone.
        avatar.BlockPlayerUi(RenderPlayer.MeleeTime);
        AbilityLayout.MeleeButton.RenderCooldown(GameMeta.GetMeleeItemDef()?.ReloadTime ?? 0).Forget();
    }

    void OnFlipButton()
    {
        if (ReadyAvatar is not { } avatar || AbilityLayout.FlipButton.IsCooldown) return;
        avatar.Flip().Forget();
        avatar.BlockPlayerUi(RenderPlayer.FlipTime);
        AbilityLayout.FlipButton.RenderCooldown(avatar.FlipReloadTime).Forget();
    }

    void OnSprayButton()
    {
        if (ReadyAvatar is not { } avatar || AbilityLayout.SprayButton.IsCooldown) return;
        // The spray is placed where the avatar stands at the tap. Unlike melee and flip, this
        // handler starts no block.
        WireBehaviour.SendSprayDrawMounting(LocalIdentity, ProgressState.Start, avatar.Position.ToPosition2());
        AbilityLayout.SprayButton.RenderCooldown(GameMeta.GetSprayDrawDef()?.ReloadTime ?? 0).Forget();
    }

    void OnSwitchSlotsClick()
    {
        if (ReadyAvatar != null) InventoryLayout.SwitchToNextSlot();
    }

    void OnApplySuperAbility()
    {
        if (LocalRenderPlayer is not { } avatar) return;
        // Disabled at once, without waiting for the answer; RenderSuperAbilityState later sets the
        // controls to match the reported state.
        SetInteractablePlayerWeapons(false, avatar.Player);
        WireBehaviour.SendApplySuperAbility(avatar.Identity);
    }
}
