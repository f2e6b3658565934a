using Game.Battle.Core;
using Game.Content;
using Game.Loadout;

namespace Game.Battle.Render;

/// <summary>Dresses a figure in a player's skins. A part that is missing or unknown is replaced by the first of its kind.</summary>
public sealed class RenderPlayerSkin
{
    public const string BackpackWithoutKey = "BackpackWithout";

    /// <summary>Returns false, and changes nothing, when the skin or the figure is missing.</summary>
    public bool Apply(ActorSkin? skin, Figure? root)
    {
        if (skin == null || root == null) return false;
        root.Wear(ToOutfit(skin));
        return true;
    }

    public bool Apply(HiveActor actor, Figure? root) => Apply(ActorSkin.From(actor), root);

    /// <summary>
    /// Dresses a battle avatar and outlines it. Nothing has to be merged: the renderer batches the parts of all figures into one
    /// draw call.
    /// </summary>
    public void ApplyOptimizedSkin(HiveActor actor, Figure root)
    {
        if (!Apply(actor, root)) root.Wear(Outfit.Default);
        root.Outline = Figure.BattleOutline;
    }

    public static Outfit ToOutfit(ActorSkin skin)
    {
        // The empty name matches no backpack, and so gives the first one.
        var backpack = skin.BackpackObject == BackpackWithoutKey ? null : skin.BackpackObject ?? "";
        var wearsSuit = skin.Suit is not (null or "" or SkinTypeExtensions.Empty);
        if (wearsSuit && !Outfits.Has(OutfitSlot.Suit, skin.SuitObject)) return Outfit.Default with { Backpack = backpack };

        var isHeadKnown = Outfits.Has(OutfitSlot.Head, skin.HeadObject)
            && (skin.HeadSubObject == null || Outfits.Has(OutfitSlot.Face, skin.HeadSubObject));
        var (head, face) = isHeadKnown ? (skin.HeadObject, skin.HeadSubObject) : (null, null);
        return new(head, face, skin.BodyMaterial, skin.LegsMaterial, backpack, skin.SuitObject, skin.SuitHeadEnabled);
    }
}
