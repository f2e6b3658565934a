using System.Numerics;
using Game.Ui;

namespace Game.Content;

/// <summary>Pictures of what can be worn and sprayed, by the folder of their kind and the names that records give them.</summary>
public static class SkinPictures
{
    const int Side = 208, BustSide = 320;

    /// <summary>What can be sprayed on the ground, as shapes of the icon set; "Spray1" is the first.</summary>
    public static IReadOnlyList<string> Sprays { get; } =
    [
        "thumb-up", "death-skull", "hearts", "plastic-duck", "crown", "biohazard", "paw-print", "banana-peeled",
        "ghost", "laurels-trophy", "broken-heart", "bear-face",
        "sunglasses", "flame", "donut", "pig-face", "poker-hand", "wolf-head", "brain", "radioactive",
        "pizza-slice", "sharp-lips", "cat", "trophy-cup",
    ];

    /// <summary>A sprite by its path below the sprites' folder, like "Body/Shirt3".</summary>
    public static object? Find(string path)
    {
        if (path.Split('/') is not [var kind, var name]) return null;
        if (kind == "Spray") return SprayOf(name);
        if (kind == "Backpack" && name == Outfits.NoBackpack) return Pictures.Sign("interdiction", Style.Dim);
        var parts = PartsOf(kind, name).ToArray();
        if (parts.Length == 0) return null;
        // A suit that leaves the face free is shown with somebody in it.
        if (parts is [{ Slot: OutfitSlot.Suit } suit] && suit.SkinName.EndsWith(bool.TrueString, StringComparison.Ordinal))
            parts = [suit, suit.CoversHair ? Outfits.Of(OutfitSlot.Head)[0].Bare! : Outfits.Of(OutfitSlot.Head)[0]];
        return Portray(Side, kind == "Backpack" ? 25 : 205, parts.SelectMany(part => Sewn(part, part.Skin)));
    }

    /// <summary>A figure from the waist up.</summary>
    public static Sprite Bust(OutfitPiece head, OutfitPiece body) =>
        Portray(BustSide, 200, new[] { head, body }.SelectMany(part => Sewn(part, head.Skin)));

    /// <summary>The piece itself, under the name that records give what it is made of.</summary>
    public static object? FindPiece(string path) => path.Split('/') is [var kind, var name] ? PartsOf(kind, name).FirstOrDefault() : null;

    /// <param name="meshes">Enumerated only when the sprite is drawn.</param>
    static Sprite Portray(int side, float yaw, IEnumerable<(Mesh, Matrix4x4)> meshes)
    {
        var portrait = new Portrait(side) { Rotation = Directions.Euler(-8, 0) * Directions.Yaw(yaw), Outline = Style.Ink };
        return Sprite.FromPixels(side, side, () => portrait.Render(meshes.ToArray()));
    }

    static Sprite? SprayOf(string name) =>
        name.StartsWith("Spray", StringComparison.Ordinal) && int.TryParse(name.AsSpan(5), out var number)
            && number > 0 && number <= Sprays.Count
            ? Icons.Get(Sprays[number - 1])
            : null;

    static IEnumerable<OutfitPiece> PartsOf(string kind, string name)
    {
        if (!Enum.TryParse<OutfitSlot>(kind, out var slot)) yield break;
        if (Outfits.Of(slot).FirstOrDefault(p => p.Name == name) is { } piece) yield return piece;
        // A head that wears something has both names, one after the other.
        else if (slot == OutfitSlot.Head)
        {
            var head = Outfits.Of(slot)
                .FirstOrDefault(h =>
                    name.StartsWith(h.Name, StringComparison.Ordinal) && Outfits.Of(OutfitSlot.Face).Any(f => h.Name + f.Name == name));
            if (head == null) yield break;
            yield return head;
            yield return Outfits.Of(OutfitSlot.Face).First(f => head.Name + f.Name == name);
        }
    }

    static IEnumerable<(Mesh, Matrix4x4)> Sewn(OutfitPiece piece, Color? skin)
    {
        var tailor = new Tailor(skin ?? Color.Rgb(0xF0C09A));
        piece.Sew(tailor);
        return tailor.Finish().Select(part => (part.Value, Matrix4x4.CreateTranslation(PlaceOf(part.Key))));
    }

    /// <summary>Where a bone's joint is while somebody stands still.</summary>
    static Vector3 PlaceOf(Bone bone)
    {
        var shape = FigureShape.Human;
        var side = new Vector3(bone.ToString().EndsWith("Left", StringComparison.Ordinal) ? -1 : 1, 1, 1);
        return new Vector3(0, shape.Hips, 0) + side * bone switch
        {
            Bone.Head => shape.Neck,
            Bone.ArmLeft or Bone.ArmRight => shape.Shoulder,
            Bone.HandLeft or Bone.HandRight => shape.Shoulder - new Vector3(0, shape.Arm, 0),
            Bone.LegLeft or Bone.LegRight => new(shape.Leg, 0, 0),
            Bone.FootLeft or Bone.FootRight => new(shape.Leg, -shape.Knee, 0),
            _ => Vector3.Zero,
        };
    }
}
