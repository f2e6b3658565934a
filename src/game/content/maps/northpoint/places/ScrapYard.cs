/*
 * Builds a fenced scrap yard with a crane, an office, heaps, bales and stacked cars. LayOut
 * prepares the ground, closes it in with four runs of fence, then places the pieces and strews the
 * small things last. The Build methods shape those pieces, drawing their colours from the shared
 * scraps list, and Part supplies the loose scrap for both the heaps and the crane's magnet. The
 * dice vary the shapes, so a change in how often they are drawn alters what follows in the same
 * piece.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static Game.Content.Maps.Pieces;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>A maze of stacked wrecks around a crane, behind a fence of odd sheets. Rich, and easy to be surprised in.</summary>
static class ScrapYard
{
    /// <summary>
    /// Rust fills three of the eight places, so that it turns up more often than any other colour.
    /// </summary>
    static readonly Color[] scraps = [Rust, Rust, Rust.Shade(0.7f), Steel, Iron, Blue.Shade(0.8f), Red.Shade(0.85f), Cream.Shade(0.8f)];
    static readonly Pattern wideRibs = Pattern.Corrugated with { Width = 0.44f };

    static readonly Piece stack = new Piece(BuildStack) { Variants = 6 }.Box(2, 2.6f, 4.2f);
    static readonly Piece heap = new Piece(BuildHeap) { Variants = 4 }.Round(4, 1.8f);
    static readonly Piece bales = new Piece(BuildBales) { Variants = 3 }.Box(2.3f, 2, 1.2f);
    static readonly Piece crane = new Piece(BuildCrane) { Variants = 1 }.Box(2.9f, 2.6f, 3.8f);
    static readonly Fence sheets = new(BuildSheets, 1.9f, Length: 2.4f);

    /// <summary>Large and flat, because small parts on the ground would be taken for loot.</summary>
    static readonly Piece oddSheet = new((b, _, dice) =>
        b.CladBox(default, new(1.5f, 0.02f, 1), new(Rust), dice, new(dice.Any([Rust.Shade(0.8f), Cinders.Color]), Pattern.Corrugated)))
    {
        Variants = 4, Scales = (0.7f, 1.1f),
    };

    static readonly Piece office = new Building(6.5f, 5, new(0x5E8F8A, Pattern.Corrugated), RustySheets)
    {
        Height = 2.6f, Shape = RoofShape.Shed, Rise = 0.7f, Trim = Rust,
    }.AsWorkshop("ScrapOffice");

    public static void LayOut(Site yard)
    {
        yard.Tint(Region.Box(0, 0, 42, 36), Rgb(0x9A8F58));
        yard.Pave(Region.Polygon((-17, 15), (0, 17), (17, 15), (19, 0), (18, -14), (4, -17), (-17, -15), (-19, 1)), new(0x80664A));
        yard.Pave(Region.Blot(1, -1, 5, 3), Mud);
        // The four runs follow the edge of the paving and leave the ways in between them: 4 wide
        // in the west, south and east, and 6 wide in the north, from x -3 to 3.
        yard.Fence(sheets, (-3, 16), (-17, 15), (-19, 3));
        yard.Fence(sheets, (-19, -1), (-17, -15), (2, -16));
        yard.Fence(sheets, (6, -16), (18, -14), (19, -2));
        yard.Fence(sheets, (19, 2), (17, 15), (3, 16));
        yard.Put(office, -10, 10.5f, -4);
        yard.Put(crane, 7.5f, 4.4f, 62);
        yard.Dot(heap, (0.5f, 6), (-11, -9), (12.5f, 10), (12, -9.5f));
        (float X, float Z, float Yaw)[] stacks =
            [(-6.4f, 3.6f, 70), (-10.6f, 1.8f, 20), (11.5f, -1.6f, 15), (-3, -11, 95), (-14.5f, -3.5f, 5), (5, 11.5f, 100)];
        // Each stack has its own angle, so they are put one by one instead of as dots, which take
        // a position only.
        foreach (var (x, z, yaw) in stacks) yard.Put(stack, x, z, yaw);
        yard.Put(Vehicles.Wreck, -4.6f, -3.6f, 120);
        yard.Put(Vehicles.Wreck, 6.2f, -5, 50);
        // Stands outside the fence, whose east side is at x 19.
        yard.Put(Vehicles.Bus, 27, 6, 15);
        yard.Put(bales, 5, -11, 10);
        yard.Put(bales, 15.5f, 4.5f, 80);
        yard.Dot(TyreStack, (-8.6f, -3.2f), (-3.5f, 12));
        yard.Dot(OilDrum, (0.4f, -5.6f), (1.3f, -6), (-3.2f, 2.6f));
        yard.Strew(Region.Blot(0, 0, 18, 15), 2.9f, [oddSheet, oddSheet, Stain, Tyre, Grass, Grass, Pebbles], onPaving: true);
    }

    /// <summary>A sheet, a pipe, a wheel or a casing.</summary>
    static void Part(MeshBuilder b, Random dice, Vector3 at, float size) => b.Within(at, dice.Next(360), _ =>
    {
        // Chosen inside the call, so each part gets its own colour. The wheel uses it for the hub
        // only.
        var color = dice.Any(scraps, 0.12f);
        switch (dice.Next(4))
        {
            case 0: b.Box(default, new(1.3f, 0.08f, 0.9f), color); break;
            // The hub lies at 0.26, just above the tyre's top at 0.25, or it would be hidden.
            case 1: b.Rod(new(-0.9f, 0, 0), new(0.9f, 0, 0), 0.12f, color, 5); break;
            case 2: b.Cone(default, 0.45f, 0.45f, 0.25f, 8, Rubber).Disc(new(0, 0.26f, 0), 0.26f, 6, color); break;
            // The tilt grows with the size as well: at 1.15 a part leans up to about 40 degrees,
            // at 0.8 only up to 28.
            default: b.Box(default, new(0.8f, 0.5f, 0.6f), color, 0.85f); break;
        }
    }, dice.Between(-35, 35) * size, dice.Between(-35, 35) * size, size);

    static void BuildHeap(MeshBuilder b, Palette colors, Random dice)
    {
        b.Blob(default, new(2.1f, 1.7f, 2.1f), Rust.Shade(0.6f), dice.Next(), 0.12f, 6, 8, 0.2f);
        // The parts cover the mound like seeds in a sunflower: each is turned 137.5 degrees from
        // the last, and the square root keeps them evenly dense instead of crowded in the middle.
        for (var i = 0; i < 24; i++)
        {
            // The divisor must stay a float, because whole numbers would give 0 for every part and
            // pile them all on the top.
            var radius = MathF.Sqrt(i / 24f) * 2.1f;
            // The height falls with the square of the radius, to follow the mound: 1.85 in the
            // middle, about 1.48 at a radius of 1.05 and 0.35 at 2.1.
            Part(b, dice, Directions.OnGround(i * 137.5f) * radius + new Vector3(0, 1.85f - radius * radius * 0.34f, 0), 1.15f);
        }
    }

    static void BuildStack(MeshBuilder b, Palette colors, Random dice)
    {
        // The cars start at -0.15, 0.63 and 1.41. The middle one faces the other way, as i % 2 is
        // worked out before the product with 180.
        for (var i = 0; i < 3; i++)
            b.Within(new(0, i * 0.78f - 0.15f, dice.Between(-0.25f, 0.25f)), i % 2 * 180 + dice.Between(-9, 9), _ =>
            {
                // Only the top car keeps its full shape; the two that carry weight are pressed
                // flat.
                if (i == 2) Vehicles.Saloon(b, dice, isWreck: true);
                else Vehicles.PressedSaloon(b, dice);
            }, roll: dice.Between(-4, 4));
    }

    static void BuildBales(MeshBuilder b, Palette colors, Random dice)
    {
        // Two bales side by side, 0.06 apart, and a third at height 1, which is exactly their top.
        foreach (var foot in new Vector3[] { new(-0.58f, 0, 0), new(0.58f, 0, 0), new(0.1f, 1, 0) })
        {
            var pressed = new Surface(dice.Any(scraps), Pattern.Stones with { Width = 0.45f, Height = 0.22f, Variation = 0.35f });
            b.CladBox(foot, new(1.1f, 1, 1.1f), pressed, dice, pressed);
        }
    }

    static void BuildCrane(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides) b.Pillow(new(side * 1.1f, 0.4f, 0), new(0.7f, 0.8f, 3.8f), Rubber, 0.3f, corner: 0.9f);
        b.Stand(new(0, 0.8f, 0.4f), new(2.4f, 1.1f, 2.8f), Yellow);
        b.Stand(new(0, 1.9f, 1.1f), new(1.6f, 0.12f, 1), Iron);
        // Stands on the body, whose top is at 0.8 + 1.1 = 1.9.
        var cab = new Vector3(0.6f, 1.9f, -0.4f);
        b.Stand(cab, new(1.1f, 0.8f, 1.2f), DarkGlass.Shade(1.5f), 0.9f);
        b.Stand(cab + new Vector3(0, 0.8f, 0), new(1.15f, 0.1f, 1.25f), Yellow);
        b.Within(new(-0.5f, 1.6f, -0.6f), 0, _ => b.Lattice(default, 0.7f, 0.35f, 5.6f, 6, Yellow, 0.13f), pitch: -55);
        // Hangs below the tip of the boom. The boom is 5.6 long, starts at (-0.5, 1.6, -0.6) and
        // leans 55 degrees, so its tip is near y 4.8 and z -5.2. If its length, foot or pitch
        // changes, this point and the cable's top must follow.
        var magnet = new Vector3(-0.5f, 2.9f, -5.15f);
        b.Rod(magnet, magnet with { Y = 4.8f }, 0.04f, Iron, 4);
        b.Cone(magnet, 0.8f, 0.6f, 0.35f, 10, Iron, Red);
        // Four pieces of scrap, a quarter turn apart, cling to the underside of the magnet.
        for (var i = 0; i < 4; i++) Part(b, dice, magnet + Directions.OnGround(i * 90) * 0.4f - new Vector3(0, 0.2f, 0), 0.8f);
    }

    static void BuildSheets(MeshBuilder b, Palette colors, Random dice)
    {
        // Each sheet is 1.3 wide but they stand 1.2 apart, so they overlap by 0.1. The second is
        // set back 0.06 to keep their faces from coinciding.
        for (var i = 0; i < 2; i++)
            b.Within(new(0.6f + i * 1.2f, 0, i * 0.06f), 0, _ =>
                b.CladBox(default, new(1.3f, dice.Between(1.75f, 2.15f), 0.08f), new(dice.Any(scraps), wideRibs), dice),
                    roll: dice.Between(-3, 3));
        // One post at the start of each section is enough, as the next section brings its own.
        b.Stand(new(0, 0, 0.12f), new(0.16f, 2.2f, 0.16f), Bark);
    }
}
