using Game.Backend;
using Game.Loadout;
using Game.Ui;
using static Game.Menu.MenuItemStorageBehaviour;

namespace Game.Shop;

/// <summary>One line of a pack's contents.</summary>
public sealed class PackPopupProduct : Component
{
    const int PileSize = 3;

    public required Label NameText { get; init; }
    public required Label CountText { get; init; }
    public required Label DescriptionText { get; init; }
    public required Image ProductImage { get; init; }

    public void Initialize(PackProduct line, PackType pack)
    {
        var (name, id) = (ShopNames.GetPackProductName(line.Type), line.Id);
        var count = line.Type == ProductType.Hard ? Currency.Hard.Shown(line.Count) : line.Count;
        CountText.Text = count >= 2 ? $"x{count}" : "";
        var box = BoxTypeExtensions.GetBoxTypeFromString(id);
        (name, ProductImage.Sprite) = line.Type switch
        {
            ProductType.Box => (name, box == BoxType.Premium2 ? GetPackProductIcon(line.Type) : GetBoxIcon(box, isBig: true)),
            ProductType.Blueprint => (ItemsNamesStorage.GetItemName(id), GetWeaponIcon(id)),
            ProductType.Skin => (name ?? ShopNames.GetPackSkinName(pack), pack == PackType.Starter
                ? GetPackProductIcon(line.Type)
                : GetSkinIcon(SkinTypeExtensions.GetTypeByName(id).GetName() ?? "", id)),
            ProductType.ColoredBullet => (GetString("COLORED BULLETS"), GetPackIcon(pack)),
            _ => (name, GetPackProductIcon(line.Type) ?? GetProductIcon(line.Type, PileSize)),
        };
        NameText.Text = name ?? "";
        if (line.Type == ProductType.Box) ShowPromise(box);
        CountText.Active = CountText.Text != "";
        if (!CountText.Active) NameText.Width += CountText.MaxWidth;
    }

    /// <summary>A chest promises no rare cards to a player whose level has opened none.</summary>
    void ShowPromise(BoxType box)
    {
        var chest = ShopManager.Instance.ShopData?.Chests?.FirstOrDefault(chest => chest.BoxType == box);
        if (chest is not { Def.RareCardCount: > 0 and var rare }) return;
        CountText.Text = $"{rare} {GetString("Rare cards").ToUpper()}";
        (DescriptionText.Text, DescriptionText.Active) = (GetString("Contains at least").ToUpper(), true);
    }
}
