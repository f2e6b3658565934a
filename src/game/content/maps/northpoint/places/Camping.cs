/*
 * Lays out a camp site around a fire and builds what belongs to it alone: caravans, dome tents,
 * deck chairs, a grill, canoes, sunshades and a kiosk. LayOut is the way in; it paves the ground,
 * puts single pieces by position and angle, dots and keeps areas clear, and strews small things
 * last. Shared props come from Yard and trees from Pieces. The builders roll their colours from
 * one list, so that the camp looks bright but of one kind.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static Game.Content.Maps.Pieces;

namespace Game.Content.Maps.NorthPoint;

/// <summary>Bright tents and caravans behind the beach. Poor and quiet: a safe start.</summary>
static class Camping
{
    public static readonly Piece Sunshade = new(BuildSunshade) { Variants = 4 };

    static readonly Color[] brights = [Red, Blue, Yellow, Teal, Orange];

    static readonly Piece caravan = new Piece(BuildCaravan) { Variants = 4 }.Box(5, 2.4f, 2.3f);
    static readonly Piece dome = new Piece(BuildDomeTent) { Variants = 6 }.Round(2.6f, 1.6f);
    static readonly Piece deckChair = new(BuildDeckChair) { Variants = 4 };
    static readonly Piece grill = new Piece(BuildGrill).Round(0.8f, 0.9f);
    static readonly Piece canoe = new Piece(BuildCanoe) { Variants = 4 }.Box(0.8f, 0.45f, 3.6f);

    /// <summary>
    /// The awning hangs at 2.8, the same as Height, and 0.4 in front of half the depth of 5. Change
    /// these numbers together.
    /// </summary>
    static readonly Piece kiosk = new Building(6.5f, 5, new(0x7FC0C4, Pattern.Boards), new(0xD9A441, Pattern.Shingles))
    {
        Height = 2.8f, Shape = RoofShape.Hip, Rise = 1.3f, RoofDetails = (b, _, _) => Awning(b, new(0, 2.8f, -2.9f), 6, Orange),
    }.AsShop("Kiosk");

    public static void LayOut(Site site)
    {
        site.Pave(Region.Blot(0, -0.5f, 4.6f, 3.4f), Sawdust);
        site.Put(Campfire, 0, -0.5f);
        // The two logs are turned a quarter from each other, 10 and 100 degrees, and lie on two
        // sides of the fire as seats.
        site.Put(Log, -2.6f, -0.2f, 10);
        site.Put(Log, 0.4f, 2, 100);
        site.Put(caravan, -6.5f, 6, -12);
        site.Put(caravan, -15, -7, 60);
        site.Put(kiosk, 15, 1, 30);
        // Tent returns a new Piece for its colour, whereas the domes below reuse one field whose
        // builder rolls the colour.
        site.Put(Tent(Orange), 1.6f, 6.4f, 8);
        site.Put(Tent(Blue), -9.6f, -1, -65);
        site.Put(dome, 7, 4, 30);
        site.Put(dome, 8.2f, -3.6f, 70);
        site.Put(dome, -3, -11, -20);
        site.Put(deckChair, 3, -1.6f, 110);
        site.Put(deckChair, -5.6f, 2.6f, -15);
        site.Put(PicnicTable, -5, -5, 15);
        site.Put(grill, -2.4f, -5.2f);
        site.Put(Sunshade, 3.4f, -5.6f, 40);
        site.Put(Washing, -12, 8, -30);
        site.Put(Vehicles.Car, 11, -11, 50);
        site.Dot(canoe, (5.5f, 11), (7.6f, 11.6f));
        site.Dot(Birch, (-12.5f, 3), (11, 8), (-9, -10));
        site.KeepClear(Region.Oval(0, 1, 13, 10));
        site.Strew(Region.Oval(0, 0, 14, 10), 2.6f, [Flowers, Clover, Litter]);
    }

    static void BuildCaravan(MeshBuilder b, Palette colors, Random dice)
    {
        // Rolled once and used for the stripe, the door and the awning, so they match.
        var paint = dice.Any(brights);
        // The outline of the side as (along, up) points in order around the edge; the wheels and
        // the tow bar must fit below its floor at 0.4.
        Vector2[] side = [new(-2.2f, 0.4f), new(-2.5f, 1.3f), new(-2, 2.3f), new(1.7f, 2.4f), new(2.5f, 1.6f), new(2.4f, 0.4f)];
        // In this frame the caravan is long in z, and the quarter turn lays it along x. What
        // follows after the frame therefore uses x for the length and z for the width.
        b.Within(default, 90, _ =>
        {
            b.Profile(side, 2.2f, Cream).Box(new(0, 0.95f, 0), new(2.24f, 0.5f, 4.7f), paint);
            Vehicles.Axles(b, 2.1f, 0.38f, Cream, 0.2f);
            b.Beam(new(0, 0.45f, -2.2f), new(0, 0.3f, -3.3f), 0.1f, Iron);
            b.Stand(new(0, 2.35f, 0), new(0.8f, 0.14f, 0.8f), colors.Glass);
        });
        // One box goes through the whole caravan. At 2.26 it is 0.06 wider than the body, so it
        // shows as a window on both sides.
        foreach (var x in new[] { -1.3f, 0.1f }) b.Box(new(x, 1.65f, 0), new(1, 0.55f, 2.26f), DarkGlass.Shade(1.6f));
        b.Stand(new(1.4f, 0.45f, -1.1f), new(0.75f, 1.6f, 0.1f), paint.Shade(0.8f));
        Awning(b, new(0, 2.35f, -1.1f), 3.6f, paint);
    }

    static void BuildDomeTent(MeshBuilder b, Palette colors, Random dice)
    {
        var cloth = dice.Any(brights);
        // The blob is centred on the ground, so its lower half is hidden and the tent is 1.65
        // high.
        b.Blob(default, new(1.45f, 1.65f, 1.45f), cloth, rough: 0, rings: 6, sides: 8, vary: 0.06f);
        // The cap has a radius of 0.78, a little more than the tent's 0.74 at this height, so it
        // lies over the cloth.
        b.Cone(new(0, 1.42f, 0), 0.78f, 0, 0.32f, 8, Cream);
        // The turned porch reaches from z = -1.65 to -0.55; it sticks out 0.2 in front of the
        // dome, and its back end is buried inside.
        b.Within(new(0, 0, -1.1f), 90, _ => b.Roof(default, new(1.1f, 1.15f, 1.4f), cloth.Shade(0.85f), gable: Rubber));
    }

    static void BuildDeckChair(MeshBuilder b, Palette colors, Random dice)
    {
        var cloth = new Surface(dice.Any(brights), Pattern.Corrugated with { Width = 0.14f, Alternation = -0.5f });
        b.CladBox(new(0, 0.22f, -0.3f), new(0.7f, 0.06f, 0.9f), new(colors.Wood), dice, cloth);
        // The frame's origin is the hinge: the seat ends at z = -0.3 + 0.45 = 0.15, and the back
        // starts at 0 in the frame. Tilting it thus keeps the two joined.
        b.Within(new(0, 0.22f, 0.15f), 0, _ =>
            b.CladBox(new(0, 0, 0.4f), new(0.7f, 0.06f, 0.8f), new(colors.Wood), dice, cloth), pitch: -45);
        foreach (var (x, z) in Corners) b.Stand(new(x * 0.3f, 0, z * 0.4f - 0.25f), new(0.06f, 0.22f, 0.06f), colors.Wood);
    }

    static void BuildGrill(MeshBuilder b, Palette colors, Random dice)
    {
        b.Lattice(default, 0.55f, 0.3f, 0.55f, 1, Iron, 0.05f);
        b.Cone(new(0, 0.55f, 0), 0.2f, 0.45f, 0.3f, 9, Red, Rubber);
        // The bars start at 0.845, just below the rim of the bowl at 0.55 + 0.3 = 0.85, so they
        // seem to rest on it.
        for (var i = -1; i <= 1; i++) b.Box(new(i * 0.18f, 0.88f, 0), new(0.09f, 0.07f, 0.4f), Rust.Shade(1.3f));
    }

    static void BuildCanoe(MeshBuilder b, Palette colors, Random dice) => b
        .Slab([new(0, -2), new(-0.4f, -0.8f), new(-0.4f, 0.8f), new(0, 2), new(0.4f, 0.8f), new(0.4f, -0.8f)], 0, 0.4f, dice.Any(brights))
        .Mat(new(0, 0.4f, 0), 0.5f, 1.3f, Rubber);

    static void BuildSunshade(MeshBuilder b, Palette colors, Random dice)
    {
        var cloth = dice.Any(brights);
        b.Mat(default, 1.1f, 2, cloth);
        // The stripes lie 0.004 above the towel to stay visible.
        b.Mat(new(0, 0.004f, 0.6f), 1.1f, 0.25f, Cream);
        b.Mat(new(0, 0.004f, -0.6f), 1.1f, 0.25f, Cream);
        // The ball rolls its own colour, which can turn out the same as the cloth.
        b.Blob(new(-1, 0.24f, -0.6f), new(0.26f), dice.Any(brights), rough: 0, vary: 0.3f);
        b.Cone(new(0.9f, 0, 0.8f), 0.04f, 0.04f, 1.8f, 4, Cream);
        // The pole ends at 1.8 inside the shade. The cream top starts at 1.7 + 0.25 = 1.95 with
        // the same radius of 0.4, so the two cones join without a step.
        b.Cone(new(0.9f, 1.7f, 0.8f), 1.05f, 0.4f, 0.25f, 8, cloth);
        b.Cone(new(0.9f, 1.95f, 0.8f), 0.4f, 0, 0.12f, 8, Cream);
    }
}
