using Game.Backend;
using Game.Content;
using Game.Progression;
using Game.Shop;

namespace Game.Menu;

/// <summary>The chests' icons in two sizes. A missing size falls back to the other one, and a missing type to the bronze chest.</summary>
public sealed class BoxItems : IProductCollection, IRewardCollection
{
    public IReadOnlyDictionary<BoxType, Sprite> SmallIcons { get; init; } = All(isBig: false);
    public IReadOnlyDictionary<BoxType, Sprite> BigIcons { get; init; } = All(isBig: true);

    public Sprite? GetIcon(ProductType type, int value) => GetIcon((BoxType)value, isBig: true);

    public Sprite? GetIcon(RewardType type, string? value) => GetIcon(BoxTypeExtensions.GetBoxTypeFromString(value), isBig: false);

    public Sprite? GetIcon(BoxType type, bool isBig) => Find(type, isBig) ?? Find(BoxType.Bronze, isBig);

    Sprite? Find(BoxType type, bool isBig) =>
        (isBig ? BigIcons : SmallIcons).GetValueOrDefault(type) ?? (isBig ? SmallIcons : BigIcons).GetValueOrDefault(type);

    static Dictionary<BoxType, Sprite> All(bool isBig) =>
        Enum.GetValues<BoxType>().Where(type => type != BoxType.None).ToDictionary(type => type, type => Pictures.Of(type, isBig));
}
