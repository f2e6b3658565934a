/*
 * Drives the inventory bar directly, without a match. Carry puts items into the local player's
 * slots and redraws the bar, and the tests then read its texts or tap its slots and compare the
 * recorded clicks. The bar shows a change to an item or to the weapon in hand only after
 * UpdateLayout or UpdateText, so each change is followed by one of them.
 */
using Game.Battle.Core;
using Game.Battle.Hud;

namespace Tests.Battle.Hud;

public class InventoryBarTests : ControlsViewTest
{
    InventoryLayout Bar => Page.Inventory;

    /// <summary>
    /// Sets the weapon in hand before the redraw, because the bar draws from the player's state at
    /// that moment. Returns the item so that a test can change it later.
    /// </summary>
    Item Carry(DollSlotType slot, string id, int value = 0, bool isInHand = false)
    {
        var item = Page.Make(id, value);
        Me.AddItem(slot, item);
        if (isInHand) Me.ActiveWeaponId = item.Id;
        Bar.UpdateLayout(Me);
        return item;
    }

    [Fact]
    public void Slots_show_level_bullets_and_stacks_in_the_order_of_their_keys()
    {
        var gun = Carry(DollSlotType.Gun1, "100103", 12, isInHand: true);
        Carry(DollSlotType.Gun2, "1102", 7);
        Carry(DollSlotType.Grenade, ItemDef.ThrowableDefId);
        for (var i = 0; i < 3; i++) Carry(DollSlotType.MedKit, ItemDef.MedKitDefId);
        Assert.Equal(["3", "12", "7", "1", "1"], TextsOf(Bar.WeaponsContainer));
        Assert.Equal(["3"], TextsOf(Bar.HealButton.Object));
        Assert.Empty(TextsOf(Bar.TrapButton.Object));

        gun.DynamicValue--;
        Bar.UpdateText(Me);
        Assert.Equal("11", Bar.GetButton(DollSlotType.Gun1)!.NoticeText.Text);

        // Hides bullets and stacks but not levels: of the gun slots' texts only 3 and 1 remain.
        Bar.IsNoticeTextActive = false;
        Bar.UpdateLayout(Me);
        Assert.Equal(["3", "1"], TextsOf(Bar.WeaponsContainer));
        Assert.Empty(TextsOf(Bar.HealButton.Object));
    }

    [Fact]
    public void Only_a_filled_slot_that_is_not_in_hand_answers_a_tap()
    {
        var clicks = Record(Bar.ClickListener);
        Carry(DollSlotType.Gun1, "100101", isInHand: true);
        Carry(DollSlotType.Grenade, ItemDef.ThrowableDefId);
        Carry(DollSlotType.MedKit, ItemDef.MedKitDefId);
        // Gun1 is in hand and Gun2 is empty, so neither may report a click.
        for (var slot = DollSlotType.Gun1; slot <= DollSlotType.MedKit; slot++) Views.Tap(Bar.GetButton(slot)!.Button);
        Assert.Equal([DollSlotType.Grenade, DollSlotType.MedKit], clicks);

        Bar.SetInteractable(false);
        Views.Pointer.Tap(Bar.HealButton.Button);
        Assert.Equal((2, 0.5f), (clicks.Count, Bar.View.Opacity));
    }

    [Fact]
    public void Switching_needs_two_guns_and_one_of_them_in_hand()
    {
        var clicks = Record(Bar.ClickListener);
        var first = Carry(DollSlotType.Gun1, "100101", isInHand: true);
        // With a single gun there is nothing to switch to, and no click is recorded.
        Bar.SwitchToNextSlot();
        var second = Carry(DollSlotType.Gun2, "100401");
        // The id 0 stands for no gun in hand and adds no third click.
        foreach (var inHand in new[] { first.Id, second.Id, 0 })
        {
            Me.ActiveWeaponId = inHand;
            Bar.UpdateLayout(Me);
            Bar.SwitchToNextSlot();
        }
        Assert.Equal([DollSlotType.Gun2, DollSlotType.Gun1], clicks);
    }
}
