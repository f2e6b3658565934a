namespace Game.Content;

/// <summary>The wardrobe: every piece that players can wear. The first of each kind is what they begin with.</summary>
public static partial class Outfits
{
    public static IReadOnlyList<OutfitPiece> Of(OutfitSlot slot) => slot switch
    {
        OutfitSlot.Head => heads,
        OutfitSlot.Face => faces,
        OutfitSlot.Body => bodies,
        OutfitSlot.Legs => legs,
        OutfitSlot.Backpack => backpacks,
        _ => suits,
    };

    public static bool Has(OutfitSlot slot, string? name) => Find(slot, name).Name == name;

    /// <summary>The piece of that name, or the first of its kind.</summary>
    public static OutfitPiece Find(OutfitSlot slot, string? name)
    {
        var pieces = Of(slot);
        foreach (var piece in pieces)
            if (piece.Name == name) return piece;
        return pieces[0];
    }

    /// <summary>Somebody out of the crowd; the same number always gives the same.</summary>
    public static Outfit Random(int seed)
    {
        var dice = new Random(seed);
        string Any(OutfitSlot slot) => Of(slot)[dice.Next(Of(slot).Count)].Name;
        return new(Any(OutfitSlot.Head), dice.Next(3) == 0 ? Any(OutfitSlot.Face) : null, Any(OutfitSlot.Body), Any(OutfitSlot.Legs),
            dice.Next(5) > 0 ? Any(OutfitSlot.Backpack) : null, dice.Next(8) == 0 ? Any(OutfitSlot.Suit) : null);
    }

    static Color C(uint hex) => Color.Rgb(hex);

    static readonly Color ink = C(0x241C28), bone = C(0xF7F1E3), leather = C(0x6A4630), steel = C(0x8B97A3), gold = C(0xF2B632);
}
