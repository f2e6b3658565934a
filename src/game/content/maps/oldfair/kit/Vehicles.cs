/*
 * Builds the models of the fair's vehicles, from plain cars to a cage on wheels. Each Piece pairs
 * a Build method, which draws the mesh, with boxes whose sizes are typed in by hand, so a change
 * to one calls for a look at the other. BuildCar also serves the clown car at a smaller scale, and
 * BuildChassis carries both the wagon and the cage. The turning parts, a key and an ice cream, are
 * drawn around their own origin and put in place by their motion.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Paints;

namespace Game.Content.Maps.OldFair;

/// <summary>What visitors and showmen came in. Cars head towards -z; wagons show their long side.</summary>
static class Vehicles
{
    /// <summary>
    /// The low box covers the full length, and the tall one the cabin, set back by 0.3 like the
    /// roof, whose top in BuildCar is 1.6 + 0.1 = 1.7.
    /// </summary>
    public static readonly Piece Car = new Piece((b, colors, dice) => BuildCar(b, colors, dice, dice.Any(Candy).Shade(0.85f)))
    {
        Variants = 10,
    }.Box(2, 0.9f, 4).Box(1.8f, 1.7f, 2.2f, z: 0.3f);

    public static readonly Piece ClownCar = new Piece(BuildClownCar)
        .Box(1.7f, 1.7f, 2.8f)
        .Moving(BuildKey, Motions.Turning(new(0, 1.3f, 0.2f), 60));

    /// <summary>
    /// The tip of the cone turns at 2.3, a little inside the roof at 1.8 + 0.6 = 2.4, so that no
    /// gap shows under it.
    /// </summary>
    public static readonly Piece IceCreamVan = new Piece(BuildVan)
        .Box(2.3f, 2.4f, 5)
        .Moving(b => b.Within(default, 0, _ => IceCream(b), roll: 12, scale: 0.45f), Motions.Turning(new(0, 2.3f, 0), 35));

    public static readonly Piece Cage = new Piece(BuildCage) { Variants = 3, FacesCamera = true }.Box(4.4f, 2.6f, 2.2f);

    public static Piece Wagon(Color paint) =>
        new Piece((b, _, dice) => BuildWagon(b, dice, paint)) { FacesCamera = true }.Box(5, 2.8f, 2.3f);

    /// <summary>A cone with three scoops, 4.5 high, that stands on its tip.</summary>
    public static void IceCream(MeshBuilder b)
    {
        b.Striped(default, 0.15f, 1, 2.5f, 12, Straw, Straw.Shade(0.85f)).Ball(new(-0.42f, 2.8f, -0.2f), 0.8f, Pink);
        b.Ball(new(0.5f, 2.8f, 0.1f), 0.8f, Mint).Ball(new(0, 3.6f, 0), 0.75f, Cream).Ball(new(0, 4.4f, 0), 0.22f, Cherry);
    }

    static void BuildCar(MeshBuilder b, Palette colors, Random dice, Color paint)
    {
        b.Pillow(new(0, 0.62f, 0), new(1.9f, 0.7f, 4), paint, 0.3f).Box(new(0, 1.25f, 0.3f), new(1.7f, 0.62f, 2.3f), Iron, 0.78f);
        b.Pillow(new(0, 1.6f, 0.3f), new(1.45f, 0.2f, 1.9f), Cream).Disc(new(dice.Between(-0.4f, 0.4f), 0.98f, -1.3f), 0.35f, 5, Rust);
        // One wheel call spans the whole width, so here the two sides are front and rear axle. For
        // the headlights the same variable means left and right.
        foreach (var side in Sides)
        {
            b.Wheel(new(0, 0.36f, side * 1.25f), 0.38f, 1.9f, Night, Cream).Box(new(0, 0.42f, side * 2), new(1.8f, 0.16f, 0.16f), Steel);
            b.Roundel(new(side * 0.58f, 0.72f, -1.97f), 0.17f, Cream);
        }
        // Each fallen leaf lies 0.002 above the last, because overlapping discs in one plane would
        // flicker. The ranges keep them within the roof's edges.
        for (var i = 0; i < 5; i++)
            b.Disc(new(dice.Between(-0.5f, 0.5f), 1.71f + i * 0.002f, dice.Between(-0.4f, 1)), 0.17f, 4, dice.Any(colors.Leaves));
    }

    static void BuildClownCar(MeshBuilder b, Palette colors, Random dice)
    {
        b.Within(default, 0, _ => BuildCar(b, colors, dice, Lemon), scale: 0.8f).Ball(new(0, 0.65f, -1.7f), 0.3f, Cherry);
        // The stem ends at 1.3 + 0.5 = 1.8. The loops of BuildKey are centred at 1.3 + 0.7 = 2 and
        // reach down to about 1.7, so they meet it.
        b.Cone(new(0, 1.3f, 0.2f), 0.12f, 0.08f, 0.5f, 6, Gold);
        foreach (var side in Sides)
            for (var i = 0; i < 3; i++) b.Egg(new(side * 0.72f, 0.58f, i * 0.8f - 0.8f), new(0.08f, 0.17f, 0.2f), CandyAt(i * 3));
    }

    static void BuildKey(MeshBuilder b)
    {
        foreach (var side in Sides) b.Within(new(side * 0.36f, 0.7f, 0), 0, _ => b.Hoop(default, 0.3f, 0.13f, 8, Gold), pitch: 90);
    }

    static void BuildVan(MeshBuilder b, Palette colors, Random dice)
    {
        b.Pillow(new(0, 0.8f, 0), new(2.3f, 1, 5), Pink, 0.15f).Pillow(new(0, 1.8f, 0.45f), new(2.2f, 1.2f, 3.9f), Cream, 0.2f);
        b.Box(new(0, 1.75f, -1.4f), new(1.8f, 0.6f, 0.3f), Iron).Box(new(0, 1.7f, 0.7f), new(2.24f, 0.7f, 2.2f), Night);
        foreach (var side in Sides)
        {
            b.Wheel(new(0, 0.42f, side * 1.6f), 0.44f, 2.3f, Night, Cream).Roundel(new(side * 0.7f, 0.9f, -2.48f), 0.2f, Cream);
            // The quarter turn points -z outwards on either flank, which is where awning and
            // letters face. The text lies at 1.1 + 0.07 = 1.17, just clear of the body's 1.15.
            b.Within(new(side * 1.1f, 0, 0.7f), side * -90, _ =>
                b.Awning(new(0, 2.4f, 0), 2.6f, 0.6f, 0.15f, Mint, Cream).Letters("ICES", new(0, 0.9f, -0.07f), 0.42f, Cream));
        }
    }

    static void BuildChassis(MeshBuilder b, float length, Color paint)
    {
        // The top ends at 0.6 + 0.25 = 0.85, the height from which wagon and cage build upwards.
        // Length runs along x here, so the wheels below need a quarter turn.
        b.Stand(new(0, 0.6f, 0), new(length, 0.25f, 2.2f), paint, cap: Straw);
        b.Beam(new(length / 2, 0.6f, 0), new(length / 2 + 1.2f, 0.05f, 0), 0.12f, Timber);
        foreach (var side in Sides) b.Within(new(side * length * 0.3f, 0.58f, 0), 90, _ => b.Wheel(default, 0.58f, 2.35f, Lemon, Cherry));
    }

    static void BuildWagon(MeshBuilder b, Random dice, Color paint)
    {
        BuildChassis(b, 5, Gold);
        b.CladBox(new(0, 0.85f, 0), new(4.8f, 1.6f, 2.1f), new(paint, Pattern.Boards), dice).Star(new(0, 1.6f, -1.08f), 0.45f, Gold);
        b.Within(new(0, 2.45f, 0), 0, _ =>
            b.Profile([new(-1.25f, 0), new(-0.8f, 0.42f), new(0, 0.58f), new(0.8f, 0.42f), new(1.25f, 0)], 5.2f, paint, Cream));
        b.Stand(new(0, 2.9f, 0), new(3.4f, 0.3f, 0.8f), Gold, cap: paint).Cone(new(-2, 2.8f, 0.4f), 0.12f, 0.12f, 0.8f, 6, Iron, Night);
        // Each box runs right through the body and so makes a window on both long sides. The
        // depths must keep growing, 2.1 for the wall, 2.16 and 2.2, or the inner layer vanishes.
        foreach (var side in Sides)
            b.Box(new(side * 1.45f, 1.75f, 0), new(1, 0.8f, 2.16f), Cream).Box(new(side * 1.45f, 1.75f, 0), new(0.75f, 0.58f, 2.2f), Night);
    }

    /// <summary>Its bars were bent apart from within.</summary>
    static void BuildCage(MeshBuilder b, Palette colors, Random dice)
    {
        BuildChassis(b, 4.4f, Cherry);
        b.Stand(new(0, 0.85f, 1), new(4.4f, 1.7f, 0.15f), Cherry.Shade(0.6f));
        b.Stand(new(0, 2.5f, 0.3f), new(4.6f, 0.18f, 1.8f), Gold, cap: Cherry);
        foreach (var side in Sides) b.Stand(new(side * 2.1f, 0.85f, 0), new(0.2f, 1.7f, 2.2f), Cherry);
        b.Signboard(dice.Next(2) == 0 ? "LION" : "TIGER", new(0, 2.8f, -0.5f), 0.4f, Lemon);
        b.Beam(new(-2.1f, 2.5f, -1), new(2.1f, 2.5f, -1), 0.14f, Gold);
        for (var i = 0; i < 10; i++)
        {
            var x = i * 0.4f - 1.8f;
            // Bars 4 and 5 stand at -0.2 and 0.2 and are pushed to -0.6 and 0.6 halfway up, which
            // widens their gap from 0.4 to 1.2.
            var bend = new Vector3(x + (i is 4 or 5 ? x * 2 : 0), 1.7f, -1.05f);
            b.Beam(new(x, 0.85f, -1), bend, 0.06f, Steel).Beam(bend, new(x, 2.5f, -1), 0.06f, Steel);
        }
        // Paw prints lead away from the bars, alternating left and right while drifting sideways:
        // x is 0, 0.7, 0.4, 1.1, 0.8.
        for (var i = 0; i < 5; i++)
            b.Within(new(i % 2 * 0.5f + i * 0.2f, FloorHeight, -1.6f - i * 0.7f), 170, _ =>
            {
                b.Disc(default, 0.17f, 6, Night);
                for (var toe = -1; toe <= 1; toe++) b.Disc(new(toe * 0.17f, 0, 0.25f), 0.07f, 5, Night);
            });
    }
}
