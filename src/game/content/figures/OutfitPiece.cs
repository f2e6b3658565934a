namespace Game.Content;

/// <summary>One thing to wear, told apart by its name within its slot.</summary>
/// <param name="SkinName">What records and shops call it, with the parts it is made of.</param>
/// <param name="Skin">The colour of whoever has this head; others take theirs from it.</param>
public sealed record OutfitPiece(OutfitSlot Slot, string Name, string SkinName, Action<Tailor> Sew, Color? Skin = null)
{
    readonly Dictionary<Color, IReadOnlyDictionary<Bone, Mesh>> sewn = [];

    /// <summary>
    /// Of a head: the same without hair and hat, which would poke through a hood. Of a backpack: the same without straps, which would
    /// poke through a suit.
    /// </summary>
    public OutfitPiece? Bare { get; init; }

    /// <summary>Of a suit: it has a hood or a mask that takes the place of the hair.</summary>
    public bool CoversHair { get; init; }

    /// <summary>Its meshes for somebody of this colour, made once.</summary>
    public IReadOnlyDictionary<Bone, Mesh> For(Color skin)
    {
        if (sewn.TryGetValue(skin, out var meshes)) return meshes;
        var tailor = new Tailor(skin);
        Sew(tailor);
        return sewn[skin] = tailor.Finish();
    }
}
