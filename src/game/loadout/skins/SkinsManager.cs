using System.Diagnostics.CodeAnalysis;
using System.Reactive;
using System.Reactive.Linq;
using System.Reactive.Threading.Tasks;
using Game.Backend;
using Game.Ui;

namespace Game.Loadout;

/// <summary>Owns the skin catalogue, which is loaded once, and decides what the wardrobe shows and the player may wear.</summary>
public sealed partial class SkinsManager
{
    public const string MaterialsPath = "Skins/Materials", SpritesPath = "Skins/Sprites";

    public const string DefaultHead = "Head-Head3a:Head3$null:null";
    public const string DefaultBody = "Body-Shirt:Shirt3";
    public const string DefaultLegs = "Legs-Legs1:Legs1";
    public const string DefaultBackpack = "Backpack-BackpackWithout:Backpack1";
    public const string DefaultSpray = "Spray-Spray2";

    public const int LegacyVersion = 1, CurrentVersion = 2;

    static SkinsManager? instance;

    Skin[]? v1Skins, v2Skins;

    static SkinsManager() => GameLoop.ResetParts += () => instance = null;

    public static SkinsManager Instance => instance ??= new();

    /// <summary>A record that holds only the default outfit.</summary>
    public static Meta.Player DefaultOutfit => new()
    {
        Head = DefaultHead, Body = DefaultBody, Legs = DefaultLegs, Backpack = DefaultBackpack, Spray = DefaultSpray,
        Suit = SkinTypeExtensions.Empty,
    };

    /// <summary>The skins that the wardrobe shows, the wearable ones first. Each read filters and sorts the whole catalogue.</summary>
    public Skin[] Available =>
    [
        .. FetchSkins(IsListed)
            .OrderByDescending(skin => skin.CanApply)
            .ThenByDescending(skin => skin.Available)
            .ThenBy(skin => skin.Season)
            .ThenBy(skin => skin.Price),
    ];

    static MetaPlayer Player => MetaManager.Instance.MetaPlayer;

    /// <summary>Loads the catalogue, unless it is loaded already.</summary>
    public IObservable<Unit> Initialize(bool isErrorView) => v2Skins != null
        ? Observable.Return(Unit.Default)
        : Executor.Execute<SkinsWrapper>(new GetSkinsRequest(LegacyVersion), isErrorView).Select(reply =>
        {
            Store(reply?.Skins ?? throw new InvalidDataException("The backend sent no skins."));
            return Unit.Default;
        });

    public Task InitializeAsync(bool isErrorView) => Initialize(isErrorView).ToTask();

    /// <summary>Filters the whole catalogue, in its own order.</summary>
    public Skin[] FetchSkins(Predicate<Skin> predicate) => Array.FindAll(v2Skins ?? [], predicate);

    public Skin[] FetchAvailableSkins(Predicate<Skin> predicate) => Array.FindAll(Available, predicate);

    /// <summary>Returns the successor of a legacy name, and any other name as it is.</summary>
    [return: NotNullIfNotNull(nameof(name))]
    public string? AsVersion2Name(string? name) => Array.Find(v1Skins ?? [], skin => skin.RawName == name)?.Comment ?? name;

    /// <summary>Whether the player may wear a skin. Before the catalogue is loaded, everything may be worn.</summary>
    public bool CanApply(string? name)
    {
        if (name is null or SkinTypeExtensions.Empty || v2Skins == null) return true;
        return Array.Find(Available, skin => skin.RawName == name) is { } skin
            && (!skin.IsPurchasable || skin.CanApply || skin.IsAvailableForSubscription && Player.HasSpeedBooster);
    }

    /// <summary>Whether the player may wear all six parts of the present outfit.</summary>
    public bool CanApply() =>
        Array.TrueForAll([Player.Head, Player.Body, Player.Legs, Player.Backpack, Player.Spray, Player.Suit], CanApply);

    /// <summary>Returns a skin's icon, or null. A spray is a white shape, to be tinted.</summary>
    public static Sprite? FetchSprite(string? type, string? name) => SkinsStorage.Instance.GetIconUnsafe(ParseSpritePath(type, name));

    public static string ParseSpritePath(string? type, string? name) =>
        $"{SpritesPath}/{RichString.FirstToUpper(type)}/{ActorSkin.AsSprite(type, name)}";

    public static string[]? ParseMaterialPath(string? type, string? name) =>
        ActorSkin.AsMaterials(type, name)?.Select(material => $"{MaterialsPath}/{RichString.FirstToUpper(type)}/{material}").ToArray();

    /// <summary>The rewards of coming seasons and the skins of packs are listed too, with a lock.</summary>
    static bool IsListed(Skin skin) =>
        skin.Available || skin.CanApply || skin.AvailableBySeason || !string.IsNullOrEmpty(skin.RawCurrency) && skin.Season != 0;

    void Store(Skin[] skins)
    {
        v1Skins = Array.FindAll(skins, skin => skin.Version == LegacyVersion);
        v2Skins = Array.FindAll(skins, skin => skin.Version == CurrentVersion);
        if (GameWindow.IsOpen) WarmUp(v2Skins).Forget();
    }

    static async Task WarmUp(Skin[] skins)
    {
        var storage = SkinsStorage.Instance;
        await storage.CacheMaterialAsync([.. skins.SelectMany(skin => ParseMaterialPath(skin.RawType, skin.RawName) ?? [])]);
        // One at a time: all at once would hold every worker thread while the start still waits for replies and for the town.
        foreach (var skin in skins) await storage.CacheIconAsync(ParseSpritePath(skin.RawType, skin.RawName));
    }
}
