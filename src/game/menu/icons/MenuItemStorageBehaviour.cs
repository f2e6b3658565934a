using Game.Backend;
using Game.Content;
using Game.Loadout;
using Game.Progression;
using Game.Shop;
using Game.Ui;

namespace Game.Menu;

/// <summary>The catalogue of icons for everything that the player can buy or receive. It lives in the root scene.</summary>
public sealed class MenuItemStorageBehaviour : Component
{
    static MenuItemStorageBehaviour? instance;

    bool isInScene;

    static MenuItemStorageBehaviour() => GameLoop.ResetParts += () => instance = null;

    public BoxItems Boxes { get; init; } = new();
    public WeaponItems Weapons { get; init; } = new();
    public ConsumableItems Consumables { get; init; } = new();
    public PackItems Packs { get; init; } = new();

    /// <summary>Icons can be looked up also before a scene carries a catalogue.</summary>
    static MenuItemStorageBehaviour Instance => instance ??= new();

    protected override void Created()
    {
        if (instance != this && instance is { isInScene: true, IsGone: false })
        {
            Destroy();
            return;
        }
        instance = this;
        isInScene = true;
    }

    /// <summary>Returns a shop product's icon by its capacity: the size of a pile from 1, or a <see cref="BoxType"/>.</summary>
    public static Sprite? GetProductIcon(ProductType type, int value) =>
        Instance.Consumables.GetIcon(type, value) ?? Instance.Boxes.GetIcon(type, value);

    /// <summary>Returns a reward's icon. The value matters only for chests, where it names the type.</summary>
    public static Sprite? GetRewardIcon(RewardType type, string? value) =>
        Instance.Consumables.GetIcon(type, value) ?? Instance.Boxes.GetIcon(type, value);

    public static Sprite? GetBoxIcon(BoxType type, bool isBig) => Instance.Boxes.GetIcon(type, isBig);

    public static Sprite? GetPackIcon(PackType type) => Instance.Packs.PackSprites.GetValueOrDefault(type);

    /// <summary>Returns the icon of one line of a pack's contents.</summary>
    public static Sprite? GetPackProductIcon(ProductType type) => Instance.Packs.OfferProductIcons.GetValueOrDefault(type);

    /// <summary>Returns the badge of a rank, counted from 1 and clamped to the ranks that exist.</summary>
    public static Sprite GetRankIcon(int rank) => Pictures.OfRank(rank);

    /// <summary>Returns the flag of a country's name or code, or the default flag.</summary>
    public static Sprite GetFlagIcon(string? country) => Pictures.Flag(country);

    public static Sprite? GetWeaponIcon(string? defId) => AssetsStorage.GetIconByDefId(defId);

    public static Sprite? GetWeaponIcon(WeaponTypes type) => Instance.Weapons.ClassIcons.GetValueOrDefault(type);

    public static Sprite? GetSkinIcon(string type, string value) => SkinsManager.FetchSprite(type, value);
}
