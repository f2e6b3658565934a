/*
 * Lays out a dodgems floor as one place on the map. The static pieces hold builder functions that
 * draw meshes in local coordinates, and LayOut sets them on a Site, paving first and then wall,
 * fences, pylons and cars. BuildCar is shared by the loose cars, the circling one and the pile-up,
 * so a change to it shows in all three. The backdrop's pennants are measured to reach the pylons,
 * so the positions in LayOut and BuildBackdrop have to change together.
 */
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Paints;
using static Game.Content.Maps.OldFair.Props;

namespace Game.Content.Maps.OldFair;

/// <summary>A steel floor that has lost its roof. The cars stop legs and no shots, so a fight here is short.</summary>
static class BumperCars
{
    /// <summary>
    /// The skid marks are the still part of the piece, and the car is a moving part that turns
    /// above them.
    /// </summary>
    static readonly Piece runaway = new Piece(BuildSkidMarks)
        .Round(2.4f, 0.8f)
        .Moving(b => BuildCar(b, Cherry), Motions.Turning(default, 110))
        .Alive(Ambience.Smoke(new(0, 0.8f, 0), 0.4f));

    static readonly Piece pileUp = new Piece(BuildPileUp).Box(2.6f, 1.9f, 2.2f);
    static readonly Piece backdrop = new Piece(BuildBackdrop).Box(12, 2.6f, 0.4f);
    static readonly Piece pylon =
        new Piece((b, _, _) => b.CandyPole(default, 0.22f, 3.2f, Sky).Star(new(0, 3.6f, 0), 0.55f, Gold)).Round(0.45f, 3);

    /// <summary>
    /// Two blocks of length 1 fill x from 0 to 2, lemon and then night, so sections laid end to end
    /// keep alternating.
    /// </summary>
    static readonly Fence bumper = new((b, _, _) =>
    {
        for (var i = 0; i < 2; i++) b.Stand(new(i + 0.5f, 0, 0), new(1, 0.5f, 0.5f), i == 0 ? Lemon : Night);
    }, Height: 0.5f, Thickness: 0.5f);

    public static Piece Car(Color paint) => new Piece((b, _, _) => BuildCar(b, paint)).Box(1.5f, 0.8f, 2.1f);

    public static void LayOut(Site site)
    {
        site.Pave(Region.Oval(0, 0, 17, 13), RoseSetts);
        site.Pave(Region.Box(0, 0, 20, 12), new(0x5E6B7C, Pattern.Slabs with { Width = 2, Height = 2, Variation = 0.07f }));
        site.Put(backdrop, 0, 6.1f);
        // At z -6 the fences start at x -2 and 2, which leaves an entrance 4 wide. At z 6 they
        // start at 8.4, which leaves room for the backdrop, 12 wide. Ending at z 1.6 keeps a gap
        // of 3.2 in both short sides.
        foreach (var (x, z) in Corners)
        {
            site.Fence(bumper, (x * (z < 0 ? 2 : 8.4f), z * 6), (x * 10, z * 6), (x * 10, z * 1.6f));
            site.Put(pylon, x * 10, z * 6);
        }
        site.Put(runaway, 0.5f, 0.4f);
        site.Put(pileUp, -6, 2.6f, 20);
        (float X, float Z, float Yaw)[] cars =
            [(-4, -2.8f, 120), (-7.4f, -2.4f, 250), (4.4f, 3.4f, 200), (6.2f, 2, 290), (5, -3, 150), (14, -7, 100)];
        // The place in the list picks the paint, so reordering the cars recolours them.
        foreach (var (i, (x, z, yaw)) in cars.Index()) site.Put(Car(CandyAt(i + 1)), x, z, yaw);
        site.Put(Booth, -13.4f, 4, -20);
        site.Put(Generator, 13.6f, 4.4f, 15);
        site.Put(Trunks, -8, -9.4f, 10);
        site.Put(Bin, 3.4f, -7.2f);
    }

    /// <summary>
    /// The car faces +z: the lamps sit at z 0.88, the backrest at -0.68 and the pole behind it.
    /// </summary>
    static void BuildCar(MeshBuilder b, Color paint)
    {
        b.Pillow(new(0, 0.17f, 0), new(1.6f, 0.32f, 2.2f), Night).Pillow(new(0, 0.48f, 0), new(1.35f, 0.5f, 1.95f), paint, top: 0.85f);
        b.Box(new(0, 0.72f, -0.15f), new(0.9f, 0.06f, 0.75f), Night).Pillow(new(0, 0.78f, -0.68f), new(1.1f, 0.4f, 0.3f), Cream);
        b.Box(new(0, 0.73f, 0.6f), new(0.25f, 0.04f, 0.6f), Cream).Cone(new(0, 0.78f, 0.15f), 0.17f, 0.17f, 0.05f, 7, Steel);
        b.Rod(new(0, 0.7f, -0.88f), new(0, 2.4f, -0.95f), 0.035f, Steel, 4);
        b.Cloth(paint, new(0, 2.4f, -0.95f), new(0, 2, -0.95f), new(0.3f, 2.2f, -1.5f));
        foreach (var side in Sides) b.Glowing(0.6f, _ => b.Box(new(side * 0.36f, 0.58f, 0.88f), new(0.2f), Bulb));
    }

    static void BuildSkidMarks(MeshBuilder b, Palette colors, Random dice)
    {
        var rubber = Color.Rgb(0x454C5A);
        // A height of 0 makes flat rings 0.12 wide, with outer radii of 1.5, 1.8 and 2.1. Shifting
        // their centres makes them cross like tyre tracks.
        for (var i = 0; i < 3; i++)
            b.Striped(new(i * 0.25f - 0.25f, FloorHeight, i % 2 * 0.3f), 1.5f + i * 0.3f, 1.38f + i * 0.3f, 0, 16, rubber, rubber);
    }

    static void BuildPileUp(MeshBuilder b, Palette colors, Random dice)
    {
        b.Within(new(-0.6f, 0, 0), 170, _ => BuildCar(b, Mint)).Within(new(0.8f, 0.75f, 0), 10, _ => BuildCar(b, Lemon), roll: -65);
        b.Within(new(-0.3f, 1.05f, 0), 120, _ => BuildCar(b, Pink), pitch: -20);
    }

    static void BuildBackdrop(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(12, 2.6f, 0.35f), Plum, cap: Gold).Signboard("DODGEMS", new(0, 1.9f, -0.6f), 0.85f, Cherry, roll: -3);
        foreach (var side in Sides)
        {
            b.Cutout(new(side * 4.6f, 1.3f, -0.2f), 0.08f, Lemon,
                (0.5f, 1.1f), (-0.6f, -0.1f), (-0.1f, -0.1f), (-0.5f, -1.1f), (0.6f, 0.2f), (0.1f, 0.2f));
            b.Pennants(new(side * 6, 2.6f, 0), new(side * 10, 3.2f, 0), dice);
            // The backdrop stands at z 6.1, so -12 here comes out at -5.9, beside the pylon at -6.
            b.Pennants(new(side * 10, 3.2f, 0), new(side * 10, 3.2f, -12), dice);
        }
    }
}
