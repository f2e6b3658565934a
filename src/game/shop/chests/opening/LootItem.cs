using Game.Backend;
using Game.Menu;
using Game.Ui;

namespace Game.Shop;

/// <summary>One thing that a chest shows when it is opened.</summary>
public class LootItem
{
    public LootItemType LootType;
    public long Count;
    /// <summary>The player's own card of the model.</summary>
    public Blueprint? Blueprint;

    public RarityToken Rarity => Blueprint?.Token?.Rarity ?? RarityToken.Common;

    public string CountText => string.Format(Strings.OpenBoxCountCardFormatP1, (IsSoft ? Currency.Soft : Currency.None).AmountText(Count));

    public Color Color => IsSoft ? MenuStylingBehaviour.GetSoftSlotColor() : MenuStylingBehaviour.GetCardColor(Rarity, 1);

    public Sprite? Icon => IsSoft
        ? MenuItemStorageBehaviour.GetProductIcon(ProductType.Soft, int.MaxValue)
        : MenuItemStorageBehaviour.GetWeaponIcon(Blueprint?.Item?.RootId);

    /// <summary>The same picture, fine enough to be shown alone.</summary>
    public Sprite? LargeIcon => AssetsStorage.GetItemPreviewIcon(Blueprint?.Item?.RootId) ?? Icon;

    bool IsSoft => LootType == LootItemType.Soft;
}
