/*
 * Supplies the walls, fences, road blocks and towers that the map's layouts place. A Fence wraps a
 * builder that models one section, starting at x 0 and running along +x, to be repeated along a
 * line of points; a Piece wraps a builder that models a single object around its origin. BuildCoil
 * is shared by the prison wall and the wire. The sizes given in the fields repeat dimensions used
 * in the builders, so the two have to be changed together.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.Siberia.Paints;

namespace Game.Content.Maps.Siberia;

/// <summary>Walls, wire, road blocks and the towers that watch over them.</summary>
static class Barriers
{
    /// <summary>
    /// The closing 3 is the section's length, and BuildPanelWall fills it with a slab 2.94 wide
    /// centred on 1.5. Fences that leave the length out are modelled 2 long.
    /// </summary>
    public static readonly Fence PanelWall = new(BuildPanelWall, 2, 0.4f, 3);
    public static readonly Fence PrisonWall = new(BuildPrisonWall, 2.4f, 0.7f, 3);
    public static readonly Fence Wire = new(BuildWire, 0.9f, 0.5f);
    public static readonly Fence Sandbags = new(BuildSandbags, 0.85f, 0.7f);
    public static readonly Fence Palings = new(BuildPalings, 0.9f, 0.2f);
    public static readonly Fence SnowFence = new(BuildSnowFence, 1.7f, 0.3f, 2.5f);

    public static readonly Piece Hedgehog = new Piece(BuildHedgehog).Round(1.2f, 0.9f);
    public static readonly Piece RoadBlock = new Piece(BuildRoadBlock).Box(2.4f, 0.9f, 0.8f);
    public static readonly Piece Boom = new Piece(BuildBoom).Round(0.5f, 0.9f);
    public static readonly Piece SentryBox = new Piece(BuildSentryBox).Box(1.5f, 2.4f, 1.5f);

    /// <summary>
    /// The searchlight spins about the upright axis at 5.6, clear of the roof, whose top is at 5.3.
    /// </summary>
    public static readonly Piece Watchtower = new Piece(BuildWatchtower) { Variants = 1 }.Box(2.2f, 3, 2.2f)
        .Alive(Ambience.Spinning(BuildSearchlight, new(0, 5.6f, 0), Vector3.UnitY, 30));

    /// <summary>A coil of barbed wire along +x.</summary>
    static void BuildCoil(MeshBuilder b, float length, float height, float radius)
    {
        // Five steps make one turn, and the cast drops the fraction so that the turns are whole
        // and neighbouring sections meet at the same angle. A length of 3 gives 5 turns in 25
        // steps, and 2 gives 3 turns in 15. Below about 0.6 there are no steps and nothing is
        // drawn.
        var (steps, width) = ((int)(length * 1.7f) * 5, new Vector3(0.07f, 0, 0));
        Vector3 At(int i) => new(length * i / steps, height + MathF.Cos(i * MathF.Tau / 5) * radius, MathF.Sin(i * MathF.Tau / 5) * radius);
        // Each strip is laid twice with its corners in opposite order, so that the flat wire can
        // be seen from both sides.
        for (var i = 0; i < steps; i++)
            b.Quad(At(i), At(i + 1), At(i + 1) + width, At(i) + width, Iron).Quad(At(i), At(i) + width, At(i + 1) + width, At(i + 1), Iron);
    }

    static void BuildPanelWall(MeshBuilder b, Palette colors, Random dice)
    {
        var slab = dice.Vary(Concrete, 0.07f);
        b.Stand(new(1.5f, 0, 0), new(2.94f, 2, 0.26f), slab).Stand(default, new(0.4f, 0.5f, 0.8f), slab.Shade(0.85f), 0.7f);
        // The diamonds are laid out flat and then tipped upright, 0.01 clear of the slab's face.
        // Tipping goes the opposite way for the two faces, and the factor -side makes up for that,
        // so the heights are 0.7 and 1.45 on both. Whole-number division picks the column: i = 3
        // is column 1, upper row, at x 1.15.
        foreach (var side in Sides)
            b.Within(new(0, 0, side * 0.14f), 0, _ =>
            {
                for (var i = 0; i < 8; i++)
                    b.Disc(new(0.45f + i / 2 * 0.7f, 0, -side * (0.7f + i % 2 * 0.75f)), 0.32f, 4, slab.Shade(0.82f));
            }, pitch: side * 90);
        b.Stand(new(1.5f, 2, 0), new(dice.Between(1.8f, 2.9f), 0.12f, 0.34f), Snow, 0.85f);
    }

    static void BuildPrisonWall(MeshBuilder b, Palette colors, Random dice)
    {
        b.CladBox(new(1.5f, 0, 0), new(3, 2.3f, 0.7f), new(0x8A8683, Pattern.Slabs), dice, new(Snow));
        b.Stand(new(1.5f, 1.5f, 0), new(3, 0.3f, 0.75f), Red.Shade(0.8f)).Stand(default, new(0.4f, 2.45f, 0.95f), Concrete);
        // With five corners to a turn, the coil's lowest points come to about 2.36, just above the
        // wall's top at 2.3.
        BuildCoil(b, 3, 2.65f, 0.36f);
    }

    static void BuildWire(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides) b.Beam(new(0, 0, side * 0.4f), new(0, 0.95f, side * -0.3f), 0.11f, OldTimber);
        BuildCoil(b, 2, 0.45f, 0.4f);
    }

    static void BuildSandbags(MeshBuilder b, Palette colors, Random dice)
    {
        // The middle row is shifted by 0.3 so that its joints do not stand over those below, and
        // each row is 0.08 thinner than the one beneath.
        for (var row = 0; row < 3; row++)
            for (var i = 0; i < 2; i++)
                b.Stand(new(0.35f + i + row % 2 * 0.3f, row * 0.28f, 0), new(0.98f, 0.28f, 0.75f - row * 0.08f), dice.Vary(Khaki, 0.1f),
                    0.86f);
        b.SnowCap(new(dice.Between(0.7f, 1.2f), 0.82f, 0), 1.1f, 0.45f, dice);
    }

    static void BuildPalings(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(new(1, 0.5f, 0.06f), new(2, 0.1f, 0.06f), OldTimber);
        // Each paling tilts about its own foot, so the feet stay evenly spaced at 0.25, 0.75, 1.25
        // and 1.75, which carries on unbroken into the next section.
        for (var i = 0; i < 4; i++)
            b.Within(new(0.25f + i * 0.5f, 0, 0), 0, _ =>
                b.Stand(default, new(0.32f, dice.Between(0.75f, 0.95f), 0.1f), dice.Vary(Teal.Shade(0.85f), 0.15f), cap: Snow),
                roll: dice.Between(-6, 6));
    }

    static void BuildSnowFence(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(0.2f, 1.85f, 0.2f), OldTimber, cap: Snow).Mound(new(1.25f, 0, 0.2f), new(3, 0.4f, 1.4f), Snow, dice);
        for (var i = 0; i < 4; i++) b.Stand(new(1.25f, 0.25f + i * 0.38f, 0), new(2.5f, 0.3f, 0.1f), dice.Vary(Timber.Shade(0.85f), 0.12f));
    }

    static void BuildHedgehog(MeshBuilder b, Palette colors, Random dice)
    {
        // The 0.08 sideways shift makes the three beams pass beside the centre; without it they
        // would run through one point at a height of about 0.5.
        for (var i = 0; i < 3; i++)
            b.Within(default, i * 120, _ =>
                b.Beam(new(0.08f, 0, -0.65f), new(0.08f, 0.92f, 0.55f), 0.18f, dice.Vary(Rust.Shade(0.8f), 0.15f)));
    }

    static void BuildRoadBlock(MeshBuilder b, Palette colors, Random dice)
    {
        // Box is placed by its centre, hence 0.44 for a height of 0.88, whereas Stand rests on the
        // point it is given. The four blocks span -1.2 to 1.2.
        for (var i = 0; i < 4; i++)
            b.Box(new(i * 0.6f - 0.9f, 0.44f, 0), new(0.6f, 0.88f, 0.8f), i % 2 == 0 ? Red : Cream, new Vector2(1, 0.4f));
    }

    static void BuildBoom(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(0.45f, 0.9f, 0.45f), Yellow)
        .Banded(new(-0.3f, 0.5f, 0), new(2, 3.6f, 0), 0.1f, 7, Red, Cream, 4);

    static void BuildSentryBox(MeshBuilder b, Palette colors, Random dice)
    {
        // Five bands of 0.44 reach 2.2, where the roof below is set.
        for (var i = 0; i < 5; i++) b.Stand(new(0, i * 0.44f, 0), new(1.5f, 0.44f, 1.5f), i % 2 == 0 ? Cream : Iron);
        b.Panel(new(0, 1, -0.76f), 0.8f, 1.9f, Coal).Stand(new(0, 2.2f, 0), new(1.9f, 0.55f, 1.9f), Red, 0.35f, Snow);
    }

    /// <summary>
    /// The parts are stacked by hand: base to 1.7, lattice to 3, cabin to 3.9, posts to 4.8, with
    /// the roof set at 4.75 so that the posts end inside it. Raising one part means moving those
    /// above it and the searchlight.
    /// </summary>
    static void BuildWatchtower(MeshBuilder b, Palette colors, Random dice)
    {
        b.CladBox(default, new(2.2f, 1.7f, 2.2f), new(Concrete, Pattern.Stones), dice, new(Snow));
        b.Lattice(new(0, 1.7f, 0), 2, 1.8f, 1.3f, 1, OldTimber, 0.2f);
        b.CladBox(new(0, 3, 0), new(2.5f, 0.9f, 2.5f), new(Olive, Pattern.Boards), dice, new(OldTimber));
        foreach (var (x, z) in Corners) b.Stand(new(x * 1.1f, 3.9f, z * 1.1f), new(0.14f, 0.9f, 0.14f), OldTimber);
        b.Stand(new(0, 4.75f, 0), new(2.9f, 0.55f, 2.9f), Rust, 0.45f, Snow);
    }

    static void BuildSearchlight(MeshBuilder b) => b
        .Rod(new(0, 0.05f, 0.35f), new(0, -0.05f, -0.35f), 0.26f, Iron, 8, 0.38f)
        .Glowing(1, _ => b.Rod(new(0, -0.05f, -0.35f), new(0, -0.06f, -0.42f), 0.33f, Cream, 8));
}
