/*
 * Lays out the food court: kiosks shaped like food, tables, and a diner that can be entered. The
 * kiosks are plain pieces drawn by one builder each, while the diner is a Building turned into a
 * Piece, with its furniture added by With. LayOut then sets them on the tiles. The food colours
 * are shared between builders, so the bun of the burger is also that of the hot dog and the dough
 * of the doughnut.
 */
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Paints;
using static Game.Content.Maps.OldFair.Props;

namespace Game.Content.Maps.OldFair;

/// <summary>Kiosks in the shape of what they sold, and a diner. The crows have the tables now.</summary>
static class FoodCourt
{
    public static readonly Piece IceCream = new Piece(BuildIceCream) { FacesCamera = true }.Round(1.9f, 2.4f);
    public static readonly Piece Doughnut = new Piece(BuildDoughnut) { Variants = 3, FacesCamera = true }.Box(2.8f, 2.6f, 1);

    static readonly Color bun = Color.Rgb(0xD39A52), meat = Color.Rgb(0x6A3E2E), lettuce = Color.Rgb(0x7FB04E);

    /// <summary>
    /// The smoke starts at (1, 3.8, 0.6), the top of the chimney that BuildBurger sets at height 3
    /// with a length of 0.8.
    /// </summary>
    static readonly Piece burger = new Piece(BuildBurger).Round(4.8f, 3).Alive(Ambience.Smoke(new(1, 3.8f, 0.6f), 0.6f));
    static readonly Piece hotDog = new Piece(BuildHotDog).Box(4.4f, 1.9f, 1.7f);
    static readonly Piece counter = new Piece(BuildCounter).Box(4.4f, 0.9f, 0.9f);
    static readonly Piece seats = new Piece(BuildSeats).Box(2.4f, 0.9f, 1.3f);
    static readonly Piece fridge = new Piece(BuildFridge).Box(1.5f, 1.9f, 0.9f);

    /// <summary>
    /// Must stay below counter, seats and fridge. Static fields are filled from top to bottom, so
    /// further up it would take in nulls. The furniture is placed from the middle of the building,
    /// whose walls are at x ±6.5 and z ±3.5.
    /// </summary>
    static readonly Piece diner = new Building(13, 7, new(Mint, Pattern.Corrugated), new(Cream.Shade(0.85f), Pattern.Boards))
    {
        Shape = RoofShape.Barrel, Rise = 1.1f, Trim = Cherry, Windows = new(1.8f, 1),
        Doors = [new(Side.South, 3), new(Side.West), new(Side.North, -3)],
        Floor = new(0xC4B49C, Pattern.Tiles with { Alternation = 0.3f }),
        RoofDetails = (b, _, _) => b
            .Awning(new(0, 3, -3.7f), 13, 1.1f, 0.3f, Cherry, Cream)
            .Signboard("EAT", new(0, 4, -3), 1, Cherry, roll: 6),
    }.ToPiece().With(counter, -2, 1.8f).With(seats, -3, -1.7f).With(seats, 0, -1.7f).With(fridge, 5.6f, 0, 90);

    public static void LayOut(Site site)
    {
        site.Pave(Region.Oval(0, 2, 15, 12), new(0x8C8270, Pattern.Tiles with { Width = 1.5f, Height = 1.5f, Variation = 0.09f }));
        site.Put(burger, -0.6f, 3.8f);
        site.Put(IceCream, 6.6f, 3.4f);
        site.Put(hotDog, -8, 2.4f, -22);
        site.Put(Doughnut, 10, -1.6f, 22);
        site.Put(diner, -4, 14);
        site.Dot(Table, (-5.4f, -2.6f), (-1.6f, -5.6f), (4.8f, -3), (-9.6f, -5.4f));
        site.Put(Crows, -2, -2);
        site.Put(PopcornCart, 7, -8, 10);
        site.Dot(Bin, (3.2f, 1.4f), (-4.2f, 1));
    }

    static void BuildBurger(MeshBuilder b, Palette colors, Random dice)
    {
        // The layers are stacked by hand, each starting where the last one ends: bun to 0.9, meat
        // to 1.5, cheese to 1.62. A thicker layer means lifting all that lies above it.
        b.Cone(default, 2.1f, 2.4f, 0.9f, 14, bun).Cone(new(0, 0.9f, 0), 2.5f, 2.5f, 0.6f, 14, meat);
        b.Within(new(0, 1.5f, 0), 45, _ => b.Stand(default, new(4.1f, 0.12f, 4.1f), Lemon));
        b.Cone(new(0, 1.62f, 0), 2.4f, 2.4f, 0.25f, 12, Cherry);
        // The index serves as the seed of the blob, so the twelve leaves differ in shape.
        b.Around(12, 2.1f, i => b.Blob(default, new(0.65f, 0.14f, 0.55f), lettuce, i, 0.2f, 3, 5), height: 1.95f);
        b.Cone(new(0, 2.05f, 0), 2.4f, 2.3f, 0.5f, 14, bun);
        b.Cone(new(0, 2.55f, 0), 2.3f, 1.5f, 0.65f, 14, bun).Cone(new(0, 3.2f, 0), 1.5f, 0, 0.3f, 14, bun);
        // Steps of 137 degrees, close to the golden angle, spread the seeds without visible rows.
        for (var i = 0; i < 22; i++)
        {
            var radius = dice.Between(0.3f, 2.1f);
            // The two lines follow the two cones of the upper bun, which meet at radius 1.5 and
            // height 3.2. At radius 1 the first gives 3.3, and at radius 2 the second gives 2.8.
            // The lower one is the surface, so new cone sizes need new numbers here.
            b.Within(default, i * 137, _ =>
                b.Box(new(0, MathF.Min(3.5f - radius * 0.2f, 4.42f - radius * 0.81f), radius), new(0.12f, 0.08f, 0.22f), Cream));
        }
        b.Cone(new(1, 3, 0.6f), 0.14f, 0.14f, 0.8f, 6, Iron, Night).Signboard("BURGERS", new(0, 0.55f, -2.6f), 0.36f, Cherry);
    }

    static void BuildIceCream(MeshBuilder b, Palette colors, Random dice)
    {
        b.Striped(default, 1, 0.85f, 1.6f, 12, Sky, Cream);
        b.Disc(new(0, 1.6f, 0), 0.85f, 12, Sky).Within(default, 0, Vehicles.IceCream, roll: -6);
        b.Flat(Region.Blot(-0.6f, -1.1f, 1.2f, 0.8f).Outline, FloorHeight, Pink.Shade(0.9f));
    }

    /// <summary>
    /// The ring is built lying flat and then tipped up by 72 degrees. Its lower edge reaches 0.95 *
    /// sin 72° + 0.48 = 1.38 below the centre, so at 1.35 it just touches the ground.
    /// </summary>
    static void BuildDoughnut(MeshBuilder b, Palette colors, Random dice) => b.Within(new(0, 1.35f, 0), 0, _ =>
    {
        // Drawn once, outside the ring, so that all twelve segments get the same icing.
        var icing = dice.Any([Pink, meat, Mint]);
        b.Around(12, 0.95f, i =>
        {
            // The icing is thinner than the dough but sits 0.18 higher, so it shows on the upper
            // side alone, which faces forwards once the ring is tipped.
            b.Rod(new(-0.38f, 0, 0), new(0.38f, 0, 0), 0.48f, bun, 7).Rod(new(-0.37f, 0.18f, 0), new(0.37f, 0.18f, 0), 0.41f, icing, 7);
            b.Within(new(0, 0.58f, dice.Between(-0.15f, 0.15f)), dice.Next(180), _ => b.Box(default, new(0.3f, 0.07f, 0.08f), CandyAt(i)));
        });
    }, pitch: -72);

    static void BuildHotDog(MeshBuilder b, Palette colors, Random dice)
    {
        b.CladBox(default, new(4, 1.1f, 1.6f), new(Teal, Pattern.Boards), dice).Letters("HOT DOGS", new(0, 0.55f, -0.83f), 0.45f, Cream);
        // The balls have the radius of the sausage and sit at its two ends, which rounds them off.
        foreach (var side in Sides)
            b.Pillow(new(0, 1.55f, side * 0.48f), new(4.1f, 0.9f, 0.7f), bun, 0.4f).Ball(new(side * 2.2f, 1.85f, 0), 0.42f, Cherry);
        b.Rod(new(-2.2f, 1.85f, 0), new(2.2f, 1.85f, 0), 0.42f, Cherry, 8);
        // Mustard in a zigzag: even strokes run from z -0.15 to 0.15 and odd ones back. Stroke 0
        // ends at (-1.35, 0.15), where stroke 1 begins.
        for (var i = 0; i < 8; i++)
            b.Beam(new(i * 0.45f - 1.8f, 2.27f, i % 2 * 0.3f - 0.15f), new(i * 0.45f - 1.35f, 2.27f, 0.15f - i % 2 * 0.3f), 0.12f, Lemon);
    }

    static void BuildSeats(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(0.9f, 0.72f, 1.3f), Steel, cap: Cream).Cone(new(0, 0.72f, 0.2f), 0.2f, 0.16f, 0.16f, 7, bun);
        foreach (var side in Sides)
            b.Stand(new(side * 0.8f, 0, 0), new(0.6f, 0.42f, 1.3f), Cherry).Stand(new(side * 1.1f, 0, 0), new(0.2f, 0.9f, 1.3f), Cherry);
    }

    static void BuildFridge(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(1.5f, 1.9f, 0.9f), Cream).Box(new(0, 1.05f, -0.44f), new(1.2f, 1.4f, 0.05f), Teal);
        // Whole-number division makes two shelves of three bottles, at heights 0.55 and 1.15.
        for (var i = 0; i < 6; i++) b.Cone(new(i % 3 * 0.36f - 0.36f, 0.55f + i / 3 * 0.6f, -0.48f), 0.1f, 0.05f, 0.4f, 5, CandyAt(i));
    }

    static void BuildCounter(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(4.4f, 0.88f, 0.9f), Cherry, cap: Cream);
        for (var i = -1; i <= 1; i++)
        {
            b.Cone(new(i * 1.4f, 0.88f, 0), 0.3f, 0.28f, 0.2f, 8, bun, dice.Any(Candy));
            // The stools stand at z -0.8, outside the counter's box, which ends at -0.45, so they
            // do not stop the player.
            b.Cone(new(i * 1.4f, 0, -0.8f), 0.1f, 0.26f, 0.5f, 7, Steel, Cherry);
        }
    }
}
