using Game.Backend;
using Game.Loadout;
using Game.Meta;
using LocalBackend.Definitions;
using static Game.Loadout.SkinTypeExtensions;

namespace LocalBackend;

/// <summary>One player's skins, and the rule of what may be worn: a skin that is free, owned, or lent by a running booster.</summary>
sealed class Wardrobe(GameDefinitions definitions, Player player)
{
    public bool Owns(string name) => player.Skins!.Exists(skin => skin.RawName == name);

    /// <summary>Adds a skin of the catalogue to the collection without putting it on. Returns false when it is owned already.</summary>
    public bool Grant(string name)
    {
        if (Owns(name)) return false;
        player.Skins!.Add(definitions.FindSkin(name)?.ToRecord() ?? throw Refusal.NotFound("no such skin"));
        return true;
    }

    /// <summary>Gives a new character one available skin for each of the four parts, priced or not. Returns whether it gave any.</summary>
    public bool GrantFirstChoice(IEnumerable<Skin> chosen)
    {
        if (player.Skins!.Count > 0) return false;
        var skins = chosen
            .Select(skin => definitions.FindSkin(skin.RawName))
            .Where(skin => skin is { IsAvailable: true, Type: SkinType.Head or SkinType.Body or SkinType.Legs or SkinType.Backpack })
            .DistinctBy(skin => skin!.Type);
        foreach (var skin in skins) Grant(skin!.Name);
        return player.Skins.Count > 0;
    }

    /// <summary>Puts on those parts of an outfit that may be worn. The others stay as they are.</summary>
    public void Dress(PlayerProps outfit)
    {
        player.Suit = outfit.SuitSkin is null or Empty ? Empty : Wearable(SkinType.Suit, outfit.SuitSkin) ?? player.Suit;
        player.Head = Wearable(SkinType.Head, outfit.HeadSkin) ?? player.Head;
        player.Body = Wearable(SkinType.Body, outfit.BodySkin) ?? player.Body;
        player.Legs = Wearable(SkinType.Legs, outfit.LegsSkin) ?? player.Legs;
        player.Backpack = Wearable(SkinType.Backpack, outfit.BackpackSkin) ?? player.Backpack;
        player.Spray = Wearable(SkinType.Spray, outfit.SpraySkin) ?? player.Spray;
        TakeOffWhatMayNotBeWorn();
    }

    /// <summary>Replaces each part that is missing, unknown or no longer lent by its default.</summary>
    public void TakeOffWhatMayNotBeWorn()
    {
        player.Suit = Wearable(SkinType.Suit, player.Suit) ?? Empty;
        player.Head = Wearable(SkinType.Head, player.Head) ?? SkinsManager.DefaultHead;
        player.Body = Wearable(SkinType.Body, player.Body) ?? SkinsManager.DefaultBody;
        player.Legs = Wearable(SkinType.Legs, player.Legs) ?? SkinsManager.DefaultLegs;
        player.Backpack = Wearable(SkinType.Backpack, player.Backpack) ?? SkinsManager.DefaultBackpack;
        player.Spray = Wearable(SkinType.Spray, player.Spray) ?? SkinsManager.DefaultSpray;
    }

    // A booster that has ended was removed when the player was loaded.
    bool HasBooster => player.BoosterSubscription != null || player.Boosts!.Count > 0;

    /// <summary>Returns the name when it may be worn on that part, else null. Body and legs may be empty under a suit.</summary>
    string? Wearable(SkinType part, string? name)
    {
        var mayWear = name == Empty
            ? part is SkinType.Body or SkinType.Legs && player.Suit != Empty
            : definitions.FindSkin(name) is { } skin && skin.Type == part && (skin.IsFree || Owns(skin.Name) || skin.Booster && HasBooster);
        return mayWear ? name : null;
    }
}
