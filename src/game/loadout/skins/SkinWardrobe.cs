using Game.Backend;
using static Game.Loadout.SkinTypeExtensions;

namespace Game.Loadout;

/// <summary>Dresses the player model, and remembers the last valid outfit while something is only tried on.</summary>
public static class SkinWardrobe
{
    static Meta.Player? validatedPlayer;

    static SkinWardrobe() => GameLoop.ResetParts += () => validatedPlayer = null;

    /// <summary>Whether a try-on is in progress.</summary>
    public static bool IsUsing => validatedPlayer != null;

    /// <summary>Remembers the present outfit as the valid one.</summary>
    public static void Save() => (validatedPlayer ??= new()).CopyCustomization(MetaManager.Instance.MetaPlayer);

    /// <summary>Remembers a record's outfit as the valid one.</summary>
    public static void Save(Meta.Player player) => validatedPlayer = player;

    /// <summary>Ends the try-on and puts the valid outfit back on.</summary>
    public static void ReturnToDefault()
    {
        if (validatedPlayer == null) return;
        MetaManager.Instance.MetaPlayer.UpdateCustomization(validatedPlayer, fromServer: false);
        validatedPlayer = null;
    }

    /// <summary>
    /// Puts one skin on. A suit replaces body and legs; either of those takes the suit off and fills in the other. A head takes off a suit
    /// that is only tried on.
    /// </summary>
    public static void DressPlayer(MetaPlayer player, SkinType type, string? rawName)
    {
        var outfit = OutfitOf(player);
        if (type == SkinType.Head) TakeOffTriedSuit(outfit);
        Dress(outfit, type, rawName);
        player.UpdateCustomization(outfit, fromServer: false);
    }

    /// <summary>
    /// Remembers what may be worn of the present outfit as valid: all of it, or else only the skin that was put on last.
    /// </summary>
    public static void KeepWearable(SkinType type, string? rawName)
    {
        if (SkinsManager.Instance.CanApply()) Save();
        else if (validatedPlayer != null && SkinsManager.Instance.CanApply(rawName)) Dress(validatedPlayer, type, rawName);
    }

    /// <summary>What the player wears without what is only tried on.</summary>
    public static Meta.Player ValidOutfitOf(MetaPlayer player) => validatedPlayer ?? OutfitOf(player);

    /// <summary>The name of the skin that the player wears on a part; empty for a type that is no part.</summary>
    public static string? GetCurrentSkinRaw(this MetaPlayer player, SkinType type) => type switch
    {
        SkinType.Head => player.Head,
        SkinType.Body => player.Body,
        SkinType.Legs => player.Legs,
        SkinType.Spray => player.Spray,
        SkinType.Backpack => player.Backpack,
        SkinType.Suit => player.Suit,
        _ => "",
    };

    /// <summary>Puts the player's own clothes back on: most suits cover the head, or its hair and hat.</summary>
    static void TakeOffTriedSuit(Meta.Player outfit)
    {
        if (validatedPlayer == null || SkinsManager.Instance.CanApply(outfit.Suit)) return;
        outfit.Body = validatedPlayer.Body;
        outfit.Legs = validatedPlayer.Legs;
        outfit.Suit = validatedPlayer.Suit;
    }

    static Meta.Player OutfitOf(MetaPlayer player)
    {
        var outfit = new Meta.Player();
        outfit.CopyCustomization(player);
        return outfit;
    }

    static void Dress(Meta.Player player, SkinType type, string? rawName)
    {
        var name = SkinsManager.Instance.AsVersion2Name(rawName);
        switch (type)
        {
            case SkinType.Head: player.Head = name; break;
            case SkinType.Body:
                player.Suit = Empty;
                player.Body = name;
                break;
            case SkinType.Legs:
                player.Suit = Empty;
                player.Legs = name;
                break;
            case SkinType.Spray: player.Spray = name; break;
            case SkinType.Backpack: player.Backpack = name; break;
            case SkinType.Suit:
                player.Body = Empty;
                player.Legs = Empty;
                player.Suit = name;
                break;
        }
        if (player is { Body: Empty, Suit: Empty }) player.Body = FirstWearable(SkinType.Body);
        if (player is { Legs: Empty, Suit: Empty }) player.Legs = FirstWearable(SkinType.Legs);
    }

    static string? FirstWearable(SkinType type)
    {
        var skins = SkinsManager.Instance;
        var first = skins.Available
            .OrderBy(skin => skin.RawName, StringComparer.CurrentCulture)
            .First(skin => skin.SkinType == type && skin.CanApply);
        return skins.AsVersion2Name(first.RawName);
    }
}
