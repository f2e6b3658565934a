/*
 * Builds small still lifes for open land out of simple shapes. The Build methods draw one object
 * each into a MeshBuilder and take their random choices from the dice they are given; the Piece
 * fields wrap these methods with a size and a number of variants. Scene starts an empty group, and
 * All fills nine such groups with pieces from here and from other classes, each set by x, z and an
 * optional turn. Static fields are initialised from top to bottom, so a piece must be declared
 * above All to be used in it.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>Small scenes that are scattered over the open land: what people left where they stood.</summary>
static class Finds
{
    public static readonly Piece Bicycle = new(BuildBicycle) { Variants = 3 };
    public static readonly Piece Suitcases = new Piece(BuildSuitcases) { Variants = 4 }.Box(1.5f, 0.8f, 1);
    /// <summary>
    /// The copy keeps the variants and the box of Suitcases. Adding delegates makes one that runs
    /// both in turn, so the clothes are drawn after the cases, into the same mesh. They lie at x
    /// from -1 to -2, outside the 1.5 wide box.
    /// </summary>
    public static readonly Piece Luggage = Suitcases with { Model = Suitcases.Model + BuildClothes };
    /// <summary>
    /// The round shape is moved to z 1.1 because BuildGrave puts the post there; the mound is left
    /// out of it. Move both together.
    /// </summary>
    public static readonly Piece Grave = new Piece(BuildGrave) { FacesCamera = true }.Round(0.3f, 1.6f, z: 1.1f);

    static readonly string[] warnings = ["RUN", "GO BACK", "THEY BITE", "NOT SAFE"];

    static readonly Piece blanket = new(BuildBlanket) { Variants = 4 };
    static readonly Piece kite = new(BuildKite) { Variants = 3 };
    static readonly Piece easel = new Piece(BuildEasel).Round(0.5f, 1.9f);
    static readonly Piece trough = new Piece(BuildTrough).Box(2.2f, 0.6f, 0.8f);
    static readonly Piece warning = new Piece(BuildWarning) { Variants = 6 }.Round(0.3f, 1.9f);
    static readonly Piece bareGround = new((b, _, dice) => Splash(b, dice, 2.4f, Soil.Color.Shade(1.12f)));

    /// <summary>For scattering.</summary>
    public static readonly Piece[] All =
    [
        Scene().With(blanket, 0, 0, 20).With(Bicycle, 2.2f, 0.6f, 30).With(Camping.Sunshade, -1.4f, 1.2f),
        Scene().With(bareGround, 0, 0).With(Tent(Blue, 2.2f, 2.4f), -0.6f, 0.8f, -20).With(Luggage, 1.6f, -1, 40),
        Scene().With(bareGround, 0, 0).With(trough, 0, 1).With(Wildlife.Sheep, -0.6f, -0.2f, 170).With(Wildlife.Sheep, 1.6f, -1, 100),
        Scene().With(Grave, -1, 0, -6).With(Grave, 1, 0.2f, 8),
        Scene().With(easel, 0.6f, 0.6f, 10).With(blanket, -1.2f, -0.8f, 70),
        Scene().With(bareGround, 0, 0).With(Vehicles.Wreck, 0, 0, 60).With(Tyre, 1.6f, -1.4f),
        Scene().With(warning, 0, 0.6f).With(Luggage, 1.2f, -1, 160),
        Scene().With(kite, 0, 0, 40).With(Pieces.Bench, 0.4f, 1.8f),
        Scene().With(bareGround, 0, 0).With(HayCart, 0.6f, 0, 50).With(Wildlife.Pumpkin, -1.4f, -0.8f).With(Wildlife.Pumpkin, -0.6f, -1.6f),
    ];

    /// <summary>
    /// Each call gives a new group, and all of them share the one name.
    /// </summary>
    static Piece Scene() => Piece.Group(nameof(Finds)) with { FacesCamera = true };

    static void BuildBlanket(MeshBuilder b, Palette colors, Random dice)
    {
        var check = dice.Any([Red, Blue]);
        // Five columns by four rows, centred on the origin. Tile 7 has column 2 and, by whole
        // division, row 1, so it lies at x 0, z -0.23. The checks alternate in both directions
        // only because the number of columns is odd; with an even number they would become
        // stripes.
        for (var i = 0; i < 20; i++)
            b.Mat(new(i % 5 * 0.46f - 0.92f, 0.01f, i / 5 * 0.46f - 0.69f), 0.46f, 0.46f, i % 2 == 0 ? check : Cream);
        b.Stand(new(0.5f, 0, 0.3f), new(0.6f, 0.34f, 0.4f), Bark.Shade(1.3f), 1.15f, CutWood);
        b.Disc(new(-0.4f, 0.04f, -0.2f), 0.3f, 7, White).Disc(new(-0.4f, 0.05f, -0.2f), 0.2f, 6, Orange);
    }

    /// <summary>It lies on its side.</summary>
    static void BuildBicycle(MeshBuilder b, Palette colors, Random dice)
    {
        var paint = dice.Any([Red, Blue, Teal]);
        // The points form a zigzag from one wheel's centre to the other, at z 0.65 and -0.65, so
        // that the loop below can join neighbours. The height stays at 0.1 because the bicycle is
        // lying down.
        Vector3[] frame = [new(0, 0.1f, 0.65f), new(0.6f, 0.1f, 0.3f), new(0, 0.1f, 0), new(0.65f, 0.1f, -0.45f), new(0, 0.1f, -0.65f)];
        foreach (var end in Sides) b.Hoop(new(0, 0.05f, end * 0.65f), 0.4f, 0.08f, 8, Rubber);
        for (var i = 1; i < frame.Length; i++) b.Beam(frame[i - 1], frame[i], 0.09f, paint);
        // Closes the frame between its two outer corners, then lets the handlebar rise to 0.4 from
        // the front one.
        b.Beam(frame[1], frame[3], 0.09f, paint).Beam(frame[3], new(0.85f, 0.4f, -0.4f), 0.07f, Steel);
    }

    static void BuildSuitcases(MeshBuilder b, Palette colors, Random dice)
    {
        // The second case starts at 0.38, the height of the first, and is scaled to 0.8. The strap
        // is a little taller and deeper than its case, so that it shows on the outside.
        for (var i = 0; i < 2; i++)
            b.Within(new(0, i * 0.38f, 0), dice.Between(-25, 25), _ => b
                .Stand(default, new(1.4f, 0.38f, 0.9f), dice.Any([Bark, Rust, Slates.Color]))
                .Stand(default, new(0.14f, 0.4f, 0.94f), Khaki), scale: 1 - i * 0.2f);
    }

    static void BuildClothes(MeshBuilder b, Palette colors, Random dice)
    {
        // Shirts are 0.5 apart but up to 0.85 wide, so they can overlap. Raising each by 0.003
        // keeps flat cloth from flickering where two would share a plane.
        for (var i = 0; i < 3; i++)
            b.Within(new(-1 - i * 0.5f, i * 0.003f, dice.Between(-0.9f, 0.3f)), dice.Next(360), _ =>
            {
                // Drawn once per shirt, so that body and sleeves match.
                var shirt = dice.Any([Cream, Teal, Orange]);
                b.Mat(default, 0.42f, 0.6f, shirt).Mat(new(0, 0, 0.2f), 0.85f, 0.2f, shirt);
            });
    }

    static void BuildGrave(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(1.1f, 0.22f, 2), Mud.Color, 0.7f)
        .Stand(new(0, 0, 1.1f), new(0.16f, 1.6f, 0.12f), CutWood)
        .Box(new(0, 1.1f, 1.06f), new(0.9f, 0.16f, 0.1f), CutWood)
        .Cone(new(0, 1.5f, 1.1f), 0.3f, 0.14f, 0.22f, 6, dice.Any([Olive, Hay]))
        .Within(new(0, 0.1f, 0), 0, _ => b.Flowers(colors, dice), scale: 0.7f);

    static void BuildKite(MeshBuilder b, Palette colors, Random dice)
    {
        Vector3[] tips = [new(0, 0.05f, 0.9f), new(0.8f, 0.05f, 0), new(0, 0.05f, -1.4f), new(-0.8f, 0.05f, 0)];
        Color[] silks = [dice.Any([Red, Blue]), Yellow];
        // The remainder joins the last tip to the first and closes the kite. The same loop draws
        // the tail: its x grows with the square of i, as 0, 0.12, 0.48 and 1.08, which bends it to
        // one side.
        for (var i = 0; i < 4; i++)
            b.Triangle(new(0, 0.22f, 0), tips[i], tips[(i + 1) % 4], silks[i % 2])
                .Disc(new(i * i * 0.12f, 0.05f, -1.7f - i * 0.4f), 0.18f, 3, silks[i % 2]);
    }

    static void BuildEasel(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = 0; i < 3; i++) b.Beam(Directions.OnGround(i * 120) * 0.6f, new(0, 1.9f, 0), 0.08f, CutWood);
        // The picture is composed lying flat, because mats are flat, and the pitch then tilts
        // canvas and paint as one.
        b.Within(new(0, 1.2f, -0.25f), 0, _ => b
            .Box(default, new(1.3f, 0.05f, 1), Cream)
            .Mat(new(0, 0.02f, 0.2f), 1.1f, 0.4f, Blue)
            .Mat(new(0, 0.02f, -0.2f), 1.1f, 0.4f, Green)
            .Disc(new(0.25f, 0.04f, 0.2f), 0.14f, 6, Yellow), pitch: -68);
    }

    static void BuildTrough(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(2, 0.55f, 0.7f), colors.DarkWood, 1.12f)
        .Mat(new(0, 0.55f, 0), 2, 0.55f, colors.Water);

    static void BuildWarning(MeshBuilder b, Palette colors, Random dice)
    {
        // Next leaves out its upper bound, so the index always fits and a new text needs no change
        // here. The list must not be empty.
        var text = warnings[dice.Next(warnings.Length)];
        b.Stand(new(0, 0, 0.1f), new(0.16f, 1.9f, 0.16f), Bark).Signboard(text, new(0, 1.5f, -0.1f), 0.4f, Red);
    }
}
