/*
 * Builds a tea party: a ride of six cups around a pot, on a chequered cloth with oversized food
 * beside it. The ride starts as the pot on its platform and gains one moving part per cup, posed
 * by Waltz from the seconds alone. BuildCup is shared with UpturnedCup, which other places can put
 * down as well. LayOut centres the cloth on (0, 1) and the ride half a unit further north.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Greenery;
using static Game.Content.Maps.OldFair.Paints;
using static Game.Content.Maps.OldFair.Props;

namespace Game.Content.Maps.OldFair;

/// <summary>A tea party on a chequered cloth: cups that waltz around a steaming pot.</summary>
static class Teacups
{
    /// <summary>
    /// At this scale the rim is 1.575 from the foot. Turned over from 1.75, its middle hangs about
    /// 0.19 above the ground, and the remaining 8 degrees of tilt bring one edge down to it.
    /// </summary>
    public static readonly Piece UpturnedCup = new Piece((b, _, dice) =>
        b.Within(new(0, 1.75f, 0), 0, _ => BuildCup(b, dice.Any(Candy)), pitch: 172, scale: 1.75f))
    { Variants = 6 }.Round(3, 1.7f);

    const float Radius = 5.4f, Speed = 14;
    const int Cups = 6;

    /// <summary>
    /// The saucer is drawn by the argument of BuildCup, which hands on the same builder, so cup and
    /// saucer form one moving part and spin together.
    /// </summary>
    static readonly Piece ride = Enumerable.Range(0, Cups).Aggregate(
        new Piece(BuildPot).Round(Radius * 2, 0.45f).Round(3.2f, 2.8f).Alive(Ambience.Smoke(new(-2.5f, 2.9f, 0), 0.5f)),
        (piece, i) => piece.Moving(b => BuildCup(b.Cone(default, 0.9f, 1.25f, 0.1f, 12, Cream), CandyAt(i)), seconds => Waltz(i, seconds)));

    static readonly Piece chequers = new Piece(BuildChequers) with { Still = BuildChequers };
    static readonly Piece spill = new((b, _, _) => b.Flat(Region.Blot(0, 0, 2.6f, 1.5f).Outline, FloorHeight, Timber.Shade(0.75f)));
    static readonly Piece sugar = new Piece(BuildSugar).Box(2, 1.9f, 1.1f);
    static readonly Piece cake = new Piece(BuildCake).Round(3, 1.9f);
    static readonly Piece spoon =
        new((b, _, _) => b.Egg(new(0, 0.08f, 0), new(0.5f, 0.14f, 0.7f), Steel).Box(new(0, 0.1f, 1.7f), new(0.22f, 0.1f, 2.4f), Steel));

    public static void LayOut(Site site)
    {
        site.Pave(Region.Circle(0, 1, 13), new(0x9A917F));
        site.Put(chequers, 0, 1);
        site.Put(ride, 0, 1.5f);
        site.Put(UpturnedCup, -8.8f, -3, 30);
        site.Put(cake, 9.2f, 3.6f);
        site.Put(sugar, 7.6f, -4.4f, 15);
        site.Put(spoon, -4.4f, -6, 75);
        site.Put(spill, -7, -4.6f);
        site.Put(Teddy, 3.4f, -6.2f, 25);
        site.Put(Dahlias, -4, -10);
        site.Put(Sign("TEA TIME", Pink), -9, 5.4f, -15);
        site.Put(Booth, 4, 11.5f);
        // The ring is computed around the origin; adding 1 centres it on the cloth.
        foreach (var (at, _) in Trimmings.Circle(8, 14.4f, 22.5f)) site.PutIfFree(Topiary, at.X, at.Y + 1);
    }

    static (Vector3, Quaternion) Waltz(int cup, float seconds)
    {
        // The cups are 60 degrees apart and share one base angle, so their spacing never changes.
        var yaw = Motions.Creak(seconds, Speed) + cup * 360f / Cups;
        // Even cups spin four times as fast as they circle, odd ones three times and backwards.
        // Whole factors matter: if the base angle jumps by 360, the spin jumps by full turns and
        // nothing is seen. The height 0.3 clears the platform's top at 0.28.
        return (Directions.OnGround(yaw) * 3.9f + new Vector3(0, 0.3f, 0), Directions.Yaw(yaw * (cup % 2 == 0 ? 4 : -3)));
    }

    static void BuildChequers(MeshBuilder b, Palette colors, Random dice)
    {
        const float side = 2.2f;
        var cloth = Region.Circle(0, 0, 12.6f);
        // Stepping by two over rows of 13 shifts the start by one from row to row: 0, 2, 4, then
        // 14, which is column 1. An even row length would give stripes. Squares that the clip
        // leaves empty are skipped, and those on the edge are cut round.
        for (var i = 0; i < 13 * 13; i += 2)
            if (cloth.Clip(Region.Box((i % 13 - 6) * side, (i / 13 - 6) * side, side, side).Outline) is { Length: > 0 } square)
                b.Flat(square, 0.004f, dice.Vary(Color.Rgb(0x648A84)));
    }

    static void BuildCup(MeshBuilder b, Color glaze)
    {
        b.Cone(default, 0.5f, 0.88f, 0.45f, 12, glaze).Striped(new(0, 0.45f, 0), 0.88f, 1, 0.45f, 12, glaze, glaze);
        b.Hoop(new(0, 0.9f, 0), 1, 0.11f, 12, Cream).Disc(new(0, 0.6f, 0), 0.9f, 12, Timber.Shade(0.7f));
        b.Within(new(1.1f, 0.52f, 0), 0, _ => b.Hoop(default, 0.3f, 0.13f, 7, Cream), pitch: 90);
        // The wall widens from 0.88 to 1 between heights 0.45 and 0.9, so it is about 0.91 here,
        // and dots at 0.9 sit half sunk in it.
        b.Around(6, 0.9f, _ => b.Egg(default, new(0.15f, 0.15f, 0.06f), Cream), height: 0.58f);
    }

    static void BuildPot(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, Radius + 0.1f, Radius, 0.28f, 24, Gold).Striped(new(0, 0.29f, 0), Radius - 0.2f, 0, 0, 24, Plum, Plum.Shade(1.25f));
        b.Egg(new(0, 1.6f, 0), new(1.65f, 1.4f, 1.65f), Cream);
        b.Cone(new(0, 2.75f, 0), 0.95f, 0.3f, 0.45f, 12, Sky).Ball(new(0, 3.35f, 0), 0.26f, Gold);
        b.Rod(new(-1.3f, 1.3f, 0), new(-2.1f, 1.8f, 0), 0.5f, Cream, 7, 0.34f);
        // The spout ends at (-2.5, 2.8, 0), just under the smoke set up in ride; move them
        // together.
        b.Rod(new(-2, 1.7f, 0), new(-2.5f, 2.8f, 0), 0.35f, Sky, 7, 0.2f);
        b.Within(new(1.8f, 1.8f, 0), 0, _ => b.Hoop(default, 0.75f, 0.24f, 10, Sky), pitch: 90);
        b.Around(9, 1.52f, i => b.Egg(default, new(0.3f, 0.3f, 0.12f), i % 2 == 0 ? Pink : Sky), height: 1.95f);
    }

    static void BuildSugar(MeshBuilder b, Palette colors, Random dice)
    {
        // Two lumps stand side by side and the third rests on them, 0.95 up, slightly less than a
        // lump's 0.98, so no gap shows.
        foreach (var foot in new Vector3[] { new(-0.52f, 0, 0), new(0.52f, 0, 0), new(0, 0.95f, 0) })
            b.Within(foot, dice.Between(-15, 15), _ => b.Pillow(new(0, 0.48f, 0), new(0.98f), dice.Vary(Cream), 0.08f, corner: 0.85f));
    }

    static void BuildCake(MeshBuilder b, Palette colors, Random dice)
    {
        b.Striped(default, 1.2f, 1.55f, 1.1f, 20, Lemon, Lemon.Shade(0.85f)).Cone(new(0, 1.1f, 0), 1.65f, 1.3f, 0.5f, 12, Pink);
        b.Cone(new(0, 1.6f, 0), 1.1f, 0.6f, 0.5f, 10, Cream).Ball(new(0, 2.35f, 0), 0.36f, Cherry).Crow(new(1, 1.6f, -0.6f), 250);
    }
}
