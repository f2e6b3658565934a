/*
 * Translates packs between backend ids, pack types and the lines that a popup shows. GetProducts
 * splits a pack's definition into PackProduct lines, and each line then supplies its own icon and
 * amount text, or both together through AsGain.
 */
using Game.Backend;
using Game.Loadout;
using Game.Progression;
using static Game.Menu.MenuItemStorageBehaviour;

namespace Game.Shop;

/// <summary>One line of a pack's contents: an amount, or the id of one thing.</summary>
public sealed record PackProduct(ProductType Type, string Id = "", int Count = 0)
{
    const int PileSize = 3;

    public string CountText => (Type == ProductType.Hard ? Currency.Hard : Currency.None).AmountText(Count);

    /// <summary>
    /// Things known by id have a count of 0, so they show an icon without a number.
    /// </summary>
    public Gain AsGain(PackType pack) => new(GetIcon(pack), Count > 0 ? CountText : "");

    /// <param name="pack">The pack that holds it.</param>
    public Sprite? GetIcon(PackType pack) => Type switch
    {
        ProductType.Box when BoxTypeExtensions.GetBoxTypeFromString(Id) is not BoxType.Premium2 and var box => GetBoxIcon(box, isBig: true),
        ProductType.Blueprint => GetWeaponIcon(Id),
        ProductType.Skin => GetSkinIcon(SkinTypeExtensions.GetTypeByName(Id).GetName() ?? "", Id),
        ProductType.ColoredBullet => GetPackIcon(pack),
        _ => GetPackProductIcon(Type) ?? GetProductIcon(Type, PileSize),
    };
}

public static class PackExtensions
{
    /// <summary>
    /// Read in both directions, so each type should appear once: GetIdByType returns the first id
    /// that matches.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, PackType> PackNames = new Dictionary<string, PackType>
    {
        ["starter-1"] = PackType.Starter,
        ["pack-varkon-1"] = PackType.Varkon,
        ["pack-mexico-1"] = PackType.Mexico,
        ["pack-football-1"] = PackType.Football,
        ["pack-jorrik-1"] = PackType.Jorrik,
        ["pack-shark-1"] = PackType.Shark,
        ["pack_bullet_color_violet"] = PackType.VioletBullets,
        ["pack_bullet_color_red"] = PackType.RedBullets,
        ["pack_bullet_color_green"] = PackType.GreenBullets,
        ["pack_bullet_color_blue"] = PackType.BlueBullets,
    };

    /// <summary>
    /// An unknown id gives the enum's zero value rather than an exception.
    /// </summary>
    public static PackType GetTypeById(string id) => PackNames.GetValueOrDefault(id);

    /// <summary>
    /// Without a match, FirstOrDefault returns an empty pair whose key is null, hence the empty
    /// string.
    /// </summary>
    public static string GetIdByType(PackType type) => PackNames.FirstOrDefault(entry => entry.Value == type).Key ?? "";

    /// <summary>The pack's contents in the order in which they are shown.</summary>
    public static List<PackProduct> GetProducts(this OfferPack pack)
    {
        var def = pack.Def;
        // The order here is the order shown. A pack with 2 kits, 500 gold and nothing else yields
        // two lines, kits first.
        PackProduct[] lines =
        [
            new(ProductType.ColoredBullet, def.ColoredBullet), new(ProductType.Kit, Count: def.Kit), new(ProductType.Hard, Count: def.Hard),
            new(ProductType.Blueprint, def.WeaponId), new(ProductType.Skin, def.Skin), new(ProductType.Box, def.ChestType),
        ];
        // A line stays if it has an amount or an id, which drops whatever the pack does not hold.
        return [.. lines.Where(line => line.Count != 0 || !string.IsNullOrEmpty(line.Id))];
    }
}
