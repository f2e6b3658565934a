using Game.Backend;
using Game.Battle.Core;
using Game.Content;
using Game.Progression;
using Game.Shop;

namespace Game.Menu;

/// <summary>A set of icons that is asked by a shop product's type and capacity.</summary>
public interface IProductCollection
{
    Sprite? GetIcon(ProductType type, int value);
}

/// <summary>A set of icons that is asked by a reward's type and value.</summary>
public interface IRewardCollection
{
    Sprite? GetIcon(RewardType type, string? value);
}

/// <summary>The silhouettes of the weapon classes.</summary>
public sealed class WeaponItems
{
    public IReadOnlyDictionary<WeaponTypes, Sprite> ClassIcons { get; init; } =
        Enum.GetValues<WeaponTypes>().Where(type => type != WeaponTypes.All).ToDictionary(type => type, Pictures.Of);
}

/// <summary>The icons of the offer packs and of the lines of their contents.</summary>
public sealed class PackItems
{
    public IReadOnlyDictionary<PackType, Sprite> PackSprites { get; init; } =
        Enum.GetValues<PackType>().Where(type => type != PackType.None).ToDictionary(type => type, Pictures.Of);

    public IReadOnlyDictionary<ProductType, Sprite> OfferProductIcons { get; init; } = new Dictionary<ProductType, Sprite>
    {
        [ProductType.Soft] = Pictures.Of(Currency.Soft, 3),
        [ProductType.Hard] = Pictures.Of(Currency.Hard, 3),
        [ProductType.Corn] = Pictures.Of(Currency.Corn, 3),
        [ProductType.Box] = Pictures.Of(BoxType.Premium2),
        [ProductType.Kit] = Pictures.Stack(ItemDef.MedKitDefId, 2),
        [ProductType.Throwable] = Pictures.Stack(ItemDef.ThrowableDefId, 2),
        [ProductType.Trap] = Pictures.Stack(ItemDef.TrapDefId, 2),
        [ProductType.Skin] = Pictures.Outfit,
        [ProductType.ColoredBullet] = Pictures.Tracers(Color.White),
        [ProductType.Boost] = Pictures.Booster,
        [ProductType.Subscription] = Pictures.Booster,
        [ProductType.Pass] = Pictures.ElitePass,
    };
}
