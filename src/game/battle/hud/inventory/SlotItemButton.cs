/*
 * Adds rarity, level and selection to the shared button. SetData lets the base class show the item
 * through ShowItem and then applies the selection, while ClearData removes all three, so a reused
 * slot keeps no marks of its last item.
 */
using Game.Actors;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The button of a gun slot or of the grenade slot. The one with the weapon in hand is larger and outlined in gold.</summary>
public sealed class SlotItemButton : ItemButton
{
    const float SelectedRootScale = 1.2f;

    static readonly Color normalOutlineColor = RichPlatform.TryParseColor("#FFFFFF90");
    static readonly Color selectedOutlineColor = RichPlatform.TryParseColor("#FFBA00");

    public required Element Root { get; init; }
    public required Image OutlineImage { get; init; }
    public required Image RarityImage { get; init; }
    public required Image LevelImage { get; init; }
    public required Label LevelText { get; init; }

    public override void SetData(Player player, Item item, bool selected, bool isNoticeTextActive)
    {
        base.SetData(player, item, selected, isNoticeTextActive);
        RarityImage.Active = true;
        SetSelected(selected);
    }

    public override void ClearData()
    {
        base.ClearData();
        LevelImage.Active = RarityImage.Active = false;
        SetSelected(false);
    }

    protected override void ShowItem(ItemDef def)
    {
        // Picture and rarity are looked up by RootId, unlike in QuickItemButton, which uses the
        // definition's own Id.
        IconImage.Sprite = AssetsStorage.GetIconByDefId(def.RootId);
        RarityImage.Color = AssetsStorage.GetRarityColor(def, GameMeta.GetRarity(def.RootId));
        // Level 0 hides the tag together with its number.
        LevelImage.Active = def.Level > 0;
        LevelText.Text = IntToStringBuffer.Get(def.Level);
    }

    void SetSelected(bool value)
    {
        // Click and InventoryLayout.SwitchToNextSlot read this flag, so it must change together
        // with the look.
        IsSelected = value;
        Root.Scale = value ? SelectedRootScale : 1;
        OutlineImage.Color = LevelImage.Color = value ? selectedOutlineColor : normalOutlineColor;
    }
}
