/*
 * Puts together the pictures of goods from signs, prop meshes, chests and money. A stack lays
 * copies of one mesh out as a pyramid and has them drawn as a single portrait. A pack is a layered
 * sprite around an emblem, or, if it has no emblem of its own but a bullet colour, three tracers
 * in that colour.
 */
using System.Numerics;
using Game.Backend;
using Game.Battle.Core;
using Game.Shop;
using Game.Ui;
using SkiaSharp;

namespace Game.Content;

// What the shop sells: stacks of consumables, and packs put together from other pictures.
static partial class Pictures
{
    public const int StackSizes = 4;

    public static Sprite Experience => Sign("upgrade", Color.Rgb(0x57B4FF));
    public static Sprite Rating => Sign("round-star", Style.Gold);
    public static Sprite OlympiadPoints => Sign("trophy-cup", Style.Gold);

    public static Sprite Booster => Sign("power-lightning", gold);
    public static Sprite ElitePass => Sign("ticket", gold);
    public static Sprite Outfit => Sign("t-shirt", blue);

    /// <summary>A pyramid of one consumable: 1, 3, 6 or 10 of it, by a size from 1.</summary>
    public static Sprite Stack(string defId, int size)
    {
        // The id must be one that Props.Find knows, for the result is used unchecked.
        var prop = Props.Find(defId)!;
        var rows = Math.Clamp(size, 1, StackSizes);
        // A single piece is the prop's usual portrait. Larger stacks are kept under prop and rows
        // together, so they do not clash with it.
        return rows == 1 ? Of(prop) : Draw((prop, rows), Side, Line, Standing, () => [.. Pyramid(prop.Mesh, rows)]);
    }

    static IEnumerable<(Mesh, Matrix4x4)> Pyramid(Mesh mesh, int rows)
    {
        // Each row is centred and one shorter than the row below: three rows put pieces at -1, 0,
        // 1, then -0.5, 0.5, then 0 widths. The turn of -0.16 to 0.16 radians looks random but
        // follows from i and row, so a stack looks the same each time.
        var one = mesh.Max - mesh.Min;
        for (var row = 0; row < rows; row++)
            for (var i = 0; i < rows - row; i++)
                yield return (mesh, Matrix4x4.CreateRotationY((i * 7 + row * 11) % 9 * 0.04f - 0.16f) * Matrix4x4.CreateTranslation(
                    (i - (rows - row - 1) / 2f) * one.X * 1.02f, row * Math.Max(one.Y * 0.8f, one.X * 0.45f), -row * one.Z * 0.3f));
    }

    /// <summary>An offer pack: its emblem above a chest, between money and gold.</summary>
    public static Sprite Of(PackType pack) => pack switch
    {
        PackType.Varkon => Bundle(Sign("black-knight-helm", red), BoxType.Premium3),
        PackType.Mexico => Bundle(Sign("sombrero", orange), BoxType.Premium1),
        PackType.Football => Bundle(Sign("soccer-ball", white), BoxType.Premium2),
        PackType.Jorrik => Bundle(Sign("viking-helmet", gold), BoxType.Premium2),
        PackType.Shark => Bundle(Sign("shark-jaws", teal), BoxType.Premium2),
        _ when BulletColors.Of(pack) is { } color => Tracers(color),
        _ => Bundle(Sign("kevlar-vest", olive), BoxType.Premium1),
    };

    /// <summary>
    /// Later layers cover earlier ones: the chest starts at 136 and hides the foot of the emblem,
    /// which reaches 220. Both are centred on 224, half of LargeSide.
    /// </summary>
    static Sprite Bundle(Sprite emblem, BoxType box) => Sprite.FromLayers(LargeSide, LargeSide,
        (emblem, SKRect.Create(114, 0, 220, 220)),
        (Of(box, isLarge: true), SKRect.Create(74, 136, 300, 300)),
        (Stack(ItemDef.MedKitDefId, 2), SKRect.Create(0, 290, 164, 164)),
        (Of(Currency.Hard, 3), SKRect.Create(288, 292, 160, 160)));

    /// <summary>Three shots that fly up to the right, with trails of a colour.</summary>
    public static Sprite Tracers(Color color) => new(Side, Side, (canvas, paint) =>
    {
        using var ink = Tinted(Painting.Paint(Style.Ink), paint);
        // Gradients run in each shot's own coordinates, so one paint serves all three.
        using var trail = Tinted(Painting.Paint(color, color.Fade(0), -20, 84), paint);
        using var head = Tinted(Painting.Paint(Color.Lerp(color, Color.White, 0.8f), color, -70, -24), paint);
        canvas.Translate(Side / 2f, Side / 2f);
        canvas.RotateDegrees(45);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-46, 12), (0, -22), (46, 12)])
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.FillRound(new(-12, -40, 12, 84), 12, trail);
            // Six units larger than the head on each side, which leaves a dark line around it.
            canvas.FillRound(new(-19, -76, 19, -10), 19, ink);
            canvas.FillRound(new(-13, -70, 13, -16), 13, head);
            canvas.Restore();
        }
    });
}
