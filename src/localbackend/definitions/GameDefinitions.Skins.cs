/*
 * Reads the skins, checks that each has its pieces and a proper price, and turns them into the
 * client's records. ReadSkins runs in the constructor before the seasons and the shop, which look
 * skins up by season and by name. A skin's type is not stored: it comes from its name, and
 * HasPieces uses it to choose where the piece is looked up.
 */
using Game.Content;
using Game.Loadout;

namespace LocalBackend.Definitions;

sealed record SkinsFile(SkinEntry[] Skins);

/// <param name="Season">The season whose reward it is; 0 for none.</param>
/// <param name="Pack">It is sold only within a pack.</param>
sealed record SkinEntry(string Name, int? Soft, int? Hard, int Ads, bool Booster, int Season, bool Pack)
{
    /// <summary>
    /// The part before the first hyphen decides: "Spray-Spray3" is a Spray. An unknown part gives
    /// None, which HasPieces refuses.
    /// </summary>
    public SkinType Type => Enum.TryParse<SkinType>(Name.Split('-')[0], out var type) ? type : SkinType.None;

    public bool IsFree => Soft == null && Hard == null;

    /// <summary>Whether it is offered to everybody from the start.</summary>
    public bool IsAvailable => Season == 0 && !Pack;

    /// <summary>The record for the client, which lists a pack's skin as locked for as long as its season lies ahead.</summary>
    public Skin ToRecord() => new(Name, Name)
    {
        RawType = Type.GetName(), Version = SkinsManager.CurrentVersion, Price = Soft ?? Hard,
        RawCurrency = IsFree ? null : Pack ? "real" : Soft != null ? "soft" : "hard",
        AvailableFlag = IsAvailable, Season = Pack ? int.MaxValue : Season, IsAvailableForSubscription = Booster, MaxAdsCount = Ads,
    };
}

sealed partial class GameDefinitions
{
    const string SkinsName = "skins.json";

    public SkinEntry[] Skins { get; }

    public SkinEntry? FindSkin(string? name) => Array.Find(Skins, skin => skin.Name == name);

    SkinEntry[] ReadSkins()
    {
        var skins = Read<SkinsFile>(SkinsName).Skins ?? [];
        foreach (var skin in skins)
        {
            var entry = $"skin \"{skin.Name}\"";
            // The null test comes first, since HasPieces splits the name.
            Demand(skin.Name != null && HasPieces(skin), SkinsName, entry, "there is no such piece");
            Demand(skins.Count(other => other.Name == skin.Name) == 1, SkinsName, entry, "there are two of it");
            // Both prices together or a price of 0 fail. A skin without a price is free, so it
            // must not be a season's or a pack's.
            var hasOnePrice = skin is { Soft: > 0, Hard: null } or { Soft: null, Hard: > 0 };
            Demand(hasOnePrice || skin is { IsFree: true, IsAvailable: true, Ads: 0, Booster: false }, SkinsName, entry,
                "it needs one price above 0, or everybody could wear it");
        }
        string[] defaults =
        [
            SkinsManager.DefaultHead, SkinsManager.DefaultBody, SkinsManager.DefaultLegs, SkinsManager.DefaultBackpack,
            SkinsManager.DefaultSpray, ActorSkin.DefaultBackpack, ActorSkin.DefaultSpray,
        ];
        foreach (var name in defaults)
            Demand(skins.Any(skin => skin.Name == name && skin.IsFree), SkinsName, $"skin \"{name}\"", "a default skin must be free");
        return skins;
    }

    /// <summary>
    /// A type without an arm of its own needs an OutfitSlot of the same name, or Enum.Parse throws.
    /// </summary>
    static bool HasPieces(SkinEntry skin) => skin.Type switch
    {
        SkinType.None => false,
        SkinType.Spray => Enumerable.Range(1, SkinPictures.Sprays.Count).Any(number => skin.Name == $"Spray-Spray{number}"),
        SkinType.Head => ActorSkin.ParseHeadType(skin.Name) is { } head && Outfits.Has(OutfitSlot.Head, head.Object)
            && (head.SubObject == null || Outfits.Has(OutfitSlot.Face, head.SubObject)),
        var type => Outfits.Of(Enum.Parse<OutfitSlot>($"{type}")).Any(piece => piece.SkinName == skin.Name),
    };
}
