/*
 * Lays out one figure for each outfit in a grid before an orthographic camera that is sized to
 * hold them all. A derived page supplies the outfits in Worn and the usual turn in Yaw, and Open
 * does the placing. The options write to fields that Open reads, so they must be applied before it
 * runs. Worn is a lazy query over the helpers All, Cycle and Suits, which Open runs once into an
 * array.
 */
using System.Globalization;
using Game.Content;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>A contact sheet of outfit pieces worn with each other, for finding holes and clipping. Open it large.</summary>
public abstract class WardrobePage : GalleryPage
{
    const float ColumnWidth = 1.25f, RowHeight = 2.3f;

    /// <summary>
    /// Null leaves the hands empty; a value also brings the rifle.
    /// </summary>
    string? pose;
    /// <summary>
    /// Null means the page's own Yaw, so a given 0 still counts as an angle.
    /// </summary>
    float? yaw;

    public override bool IsScreen => false;

    public override IEnumerable<PageOption> Options =>
    [
        new("--pose", "PARAMETER", "IsRun or IsAim, with a rifle in the hands", value => pose = value),
        new("--yaw", "DEGREES", "turns everybody; 180 shows the faces", value => yaw = float.Parse(value, CultureInfo.InvariantCulture)),
    ];

    protected abstract float Yaw { get; }

    protected abstract IEnumerable<Outfit> Worn { get; }

    public override void Open(Scene scene)
    {
        var outfits = Worn.ToArray();
        // Picks the columns so that the sheet comes near 16:9. For 40 outfits the root is about
        // 11.4, hence 12 columns and 4 rows, 15 wide and 9.2 high. Without outfits there would be
        // no columns, and the next line would divide by zero.
        var columns = (int)MathF.Ceiling(MathF.Sqrt(outfits.Length * RowHeight / ColumnWidth * 16 / 9));
        var rows = (outfits.Length + columns - 1) / columns;
        var rifle = Props.Guns.First(gun => gun.Hold == HoldPose.Assault);
        foreach (var (index, outfit) in outfits.Index())
        {
            var figure = scene.Add(Players.Create(outfit));
            // Integer division cuts towards zero, so the minus sign does no harm: with 12 columns,
            // index 13 lands in column 1, one row down at -2.3.
            figure.Position = new(index % columns * ColumnWidth, -index / columns * RowHeight, 0);
            figure.Yaw = yaw ?? Yaw;
            if (pose == null) continue;
            figure.Grip.Children.Add(rifle.ToObject());
            figure.Animator.Set("WeaponType", (int)rifle.Hold);
            figure.Animator.Set(pose, true);
        }
        var eye = scene.Add(new SceneObject("camera"));
        eye.Position = new((columns - 1) * ColumnWidth / 2, 1 - (rows - 1) * RowHeight / 2, -9);
        eye.Add(new Camera
        {
            Orthographic = true, Size = MathF.Max(rows * RowHeight, columns * ColumnWidth * 9 / 16) / 2, ShadowReach = 0,
            Background = Color.Rgb(0x8FA6D8), Light = new() { Direction = new(0.4f, -0.45f, 0.85f) },
        });
    }

    protected static IEnumerable<string> All(OutfitSlot slot) => Outfits.Of(slot).Select(piece => piece.Name);

    /// <summary>
    /// Wraps round at the end of the slot: of 5 pieces, index 7 gives the one at 2. The slot must
    /// not be empty.
    /// </summary>
    protected static string Cycle(OutfitSlot slot, int index) => Outfits.Of(slot)[index % Outfits.Of(slot).Count].Name;

    protected static IEnumerable<Outfit> Suits => Outfits.Of(OutfitSlot.Suit)
        .Select(suit => new Outfit(null, Suit: suit.Name, SuitShowsHead: suit.SkinName.EndsWith(bool.TrueString)));
}

public sealed class WardrobeClothesPage : WardrobePage
{
    public override string About => "every body with all legs";

    protected override float Yaw => 200;

    /// <summary>
    /// Pairs each body with each legs piece, then deals out heads in turn, but only the first three
    /// backpacks.
    /// </summary>
    protected override IEnumerable<Outfit> Worn => All(OutfitSlot.Body)
        .SelectMany(_ => All(OutfitSlot.Legs), (body, legs) => new Outfit(null, Body: body, Legs: legs))
        .Select((outfit, i) => outfit with { Head = Cycle(OutfitSlot.Head, i), Backpack = Cycle(OutfitSlot.Backpack, i % 3) });
}

public sealed class WardrobeHoodsPage : WardrobePage
{
    public override string About => "every head in every suit that shows it";

    protected override float Yaw => 205;

    /// <summary>
    /// Within each suit the first heads get one face each, and the heads beyond the number of faces
    /// get none.
    /// </summary>
    protected override IEnumerable<Outfit> Worn => Suits
        .Where(suit => suit.SuitShowsHead)
        .SelectMany(suit => All(OutfitSlot.Head).Select((head, i) =>
            suit with { Head = head, Face = i < Outfits.Of(OutfitSlot.Face).Count ? Cycle(OutfitSlot.Face, i) : null }));
}

public sealed class WardrobeBacksPage : WardrobePage
{
    public override string About => "every backpack on every suit and body";

    protected override float Yaw => 40;

    protected override IEnumerable<Outfit> Worn => Suits
        .Concat(All(OutfitSlot.Body).Select(body => new Outfit(null, Body: body)))
        .SelectMany(_ => All(OutfitSlot.Backpack), (outfit, backpack) => outfit with { Backpack = backpack })
        .Select((outfit, i) => outfit with { Head = Cycle(OutfitSlot.Head, i) });
}
