/*
 * Turns one product of a pack into a row with a picture, a name and an optional amount. Initialize
 * writes the plain count first, lets ShowPromise replace it for a chest, and only then decides
 * whether the amount is shown. It is meant to run once on each new row, since it widens the name
 * relative to its current width.
 */
using Game.Backend;
using Game.Ui;

namespace Game.Shop;

/// <summary>One line of a pack's contents.</summary>
public sealed class PackPopupProduct : Component
{
    public required Label NameText { get; init; }
    public required Label CountText { get; init; }
    public required Label DescriptionText { get; init; }
    public required Image ProductImage { get; init; }

    public void Initialize(PackProduct line, PackType pack)
    {
        CountText.Text = line.Count >= 2 ? $"x{line.CountText}" : "";
        ProductImage.Sprite = line.GetIcon(pack);
        NameText.Text = line.Type switch
        {
            ProductType.Blueprint => ItemsNamesStorage.GetItemName(line.Id),
            ProductType.Skin => ShopNames.GetPackSkinName(pack),
            ProductType.ColoredBullet => GetString("COLORED BULLETS"),
            _ => ShopNames.GetPackProductName(line.Type),
        } ?? "";
        if (line.Type == ProductType.Box) ShowPromise(BoxTypeExtensions.GetBoxTypeFromString(line.Id));
        // Must follow ShowPromise, which can fill a count that was empty. A single skin has no
        // count, so its name grows from 314 to 654 units.
        CountText.Active = CountText.Text != "";
        if (!CountText.Active) NameText.Width += CountText.MaxWidth;
    }

    /// <summary>A chest promises no rare cards to a player whose level has opened none.</summary>
    void ShowPromise(BoxType box)
    {
        var chest = ShopManager.Instance.ShopData?.Chests?.FirstOrDefault(chest => chest.BoxType == box);
        // An unlisted chest, or one with 0 rare cards, keeps its plain count and a hidden
        // description.
        if (chest is not { Def.RareCardCount: > 0 and var rare }) return;
        CountText.Text = $"{rare} {GetString("Rare cards").ToUpper()}";
        DescriptionText.Text = GetString("Contains at least").ToUpper();
        DescriptionText.Active = true;
    }
}
