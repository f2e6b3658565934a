/*
 * Holds the state of one inventory button and turns taps into a callback with its slot.
 * InventoryLayout calls Construct once, then SetData or ClearData whenever the player's items
 * change, and UpdateNoticeText when only the counter does. Subclasses draw the item through
 * ShowItem and may extend the virtual methods.
 */
using Game.Actors;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>What both kinds of inventory button share: the slot, its placeholder icon and the counter.</summary>
public abstract class ItemButton : Component, IItemButton
{
    DollSlotType slotType;
    Action<DollSlotType>? onClick;
    bool isNoticeTextActive;

    public required Button Button { get; init; }

    /// <summary>The placeholder that an empty slot shows.</summary>
    public required Image TypeIcon { get; init; }

    public required Image IconImage { get; init; }

    /// <summary>The counter: a gun's bullets, or the number of such items carried.</summary>
    public required Label NoticeText { get; init; }

    public bool IsSelected { get; protected set; }

    public bool IsEmpty { get; private set; } = true;

    public void Construct(DollSlotType slot, Action<DollSlotType> click)
    {
        slotType = slot;
        onClick = click;
        TypeIcon.Sprite = AssetsStorage.GetDollItemSlotIcon(slot);
        ClearData();
    }

    public virtual void SetData(Player player, Item item, bool selected, bool isNoticeTextActive)
    {
        // Must be stored first, because UpdateNoticeText and SetEmpty below both read it.
        this.isNoticeTextActive = isNoticeTextActive;
        if (GameMeta.GetItemDef(item) is { } def) ShowItem(def);
        UpdateNoticeText(player, item);
        SetEmpty(false);
    }

    public virtual void ClearData() => SetEmpty(true);

    public void UpdateNoticeText(Player player, Item item)
    {
        if (GameMeta.GetItemDef(item) is not { } def) return;
        if (!isNoticeTextActive) NoticeText.Active = false;
        // A gun shows its own DynamicValue; other items are counted over all that the player
        // carries, so one slot can stand for several items.
        var count = def.IsGun() ? item.DynamicValue : def.GetItemStackSize(player.GetAllItems());
        NoticeText.Text = IntToStringBuffer.Get(count);
        NoticeText.Color = count > 0 ? Style.Text : Style.Red;
    }

    public virtual void Click()
    {
        // A tap on an empty slot or on the weapon already in hand reports nothing.
        if (!IsEmpty && !IsSelected) onClick?.Invoke(slotType);
    }

    protected abstract void ShowItem(ItemDef def);

    protected override void Created() => Button.Clicked.Listen(this, _ =>
    {
        // Only real taps pass this check; SwitchToNextSlot calls Click directly.
        if (IsRunning) Click();
    });

    protected override void Destroyed() => onClick = null;

    void SetEmpty(bool value)
    {
        // The placeholder and the item's picture are switched as opposites, so just one of them is
        // active.
        TypeIcon.Active = IsEmpty = value;
        IconImage.Active = !value;
        NoticeText.Active = !value && isNoticeTextActive;
    }
}
