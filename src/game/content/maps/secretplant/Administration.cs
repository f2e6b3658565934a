/*
 * Models the entrance and head office of a secret plant as static pieces, which other code puts on
 * the map. Buildings start from Halls.Hall, override some settings and are turned into pieces by
 * Finish; everything else wraps a Build method. Obstacles are declared apart from the meshes, so
 * the numbers in a field and in its Build method have to be kept in step by hand. Effects such as
 * lights, fire and beacons are joined with + and repeat the position of the part they belong to.
 */
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.SecretPlant.PlantColors;
using static Game.Content.Maps.SecretPlant.PlantEffects;

namespace Game.Content.Maps.SecretPlant;

/// <summary>The gate, the head office and what guarded them.</summary>
static class Administration
{
    /// <summary>
    /// Rooftop gets the size and the height of 3.8 once more, so these must change along with Hall
    /// and Height. The + joins two callbacks that run in turn on the same builder. The two round
    /// obstacles stand where BuildSteps puts its columns; Round takes a diameter, so 0.7 fits a
    /// column of radius 0.38.
    /// </summary>
    public static readonly Piece HeadOffice = (Halls.Hall(26, 11, new(0xD8C8A0, Pattern.Panels)) with
    {
        Height = 3.8f,
        Trim = White,
        Floor = new(0xC49868, Pattern.Planks),
        Windows = new(1.1f, 1.3f, 0.8f, 2.1f),
        Details = BuildSteps,
        RoofDetails = Halls.Rooftop(26, 11, Sodium, 3.8f, "OFFICE") + BuildPortico,
        Doors = [new(Side.South, 0, 2.8f), new(Side.North, -9), new(Side.North, 9), new(Side.East, -2), new(Side.West, 2)],
    }).Finish()
        .Round(0.7f, 3, -2.6f, -7.2f)
        .Round(0.7f, 3, 2.6f, -7.2f);

    /// <summary>
    /// The atom is modelled around its own centre. Its turning point and its light both use height
    /// 3.3, and moving only one would leave the glow behind.
    /// </summary>
    public static readonly Piece Monument = new Piece(BuildPlinth)
        .Round(4, 0.5f)
        .Round(1.6f, 2)
        .Moving(BuildAtom, Turning(new(0, 3.3f, 0), 35))
        .Alive(Shine(new(0, 3.3f, 0), Arc, 5));

    public static readonly Piece Flag = new Piece(BuildFlag).Round(0.25f, 4);
    public static readonly Piece Limousine = new Piece(BuildLimousine).Box(5, 0.9f, 1.9f).Alive(Pool(4.2f, 0, Sodium, 2.6f));
    public static readonly Piece HonourBoard = new Piece(BuildHonourBoard).Box(4, 2.1f, 0.4f);

    public static readonly Piece Guardhouse = (Halls.Hall(6, 5, Brickwork) with
    {
        Height = 2.6f,
        Shape = RoofShape.Hip,
        Rise = 1.2f,
        Overhang = 0.4f,
        Roofing = Sheets(Teal),
        Doors = [new(Side.North), new(Side.South, 1.2f)],
    }).Finish().With(Furniture.Desk, -2.2f, 0, 270);

    /// <summary>Stands astride a road along z, which one of its two booms still closes.</summary>
    public static readonly Piece Gate = new Piece(BuildGate)
        .Box(1.3f, 4, 1.3f, -4.4f)
        .Box(1.3f, 4, 1.3f, 4.4f)
        .Box(3.4f, 0.9f, 0.3f, -2, -1)
        .Alive(Beacon(new(-4.4f, 4.5f, 0), Alarm) + Beacon(new(4.4f, 4.5f, 0), Alarm) + Pool(0, -1.5f, Sodium, 5));

    public static readonly Piece Watchtower = new Piece(BuildWatchtower).Box(2.2f, 3, 2.2f).Alive(Searchlight);

    public static readonly Piece Helicopter = new Piece(BuildHelicopter)
        .Box(4.6f, 2.2f, 2.2f)
        .Box(3.6f, 0.9f, 0.6f, -4)
        .Alive(Ambience.Fire(new(-0.8f, 2.2f, 0), 1.4f) + Steam(new(-0.8f, 3, 0), 1.2f) + Pool(0, 0, Molten, 6));

    static void BuildSteps(MeshBuilder b, Palette colors, Random dice)
    {
        // The carpet runs from z = -10.2 to -0.2, through the south door in the wall at -5.5, and
        // lies 0.014 up so as not to coincide with the floor.
        b.Lit(_ => b.Mat(new(0, 0.014f, -5.2f), 2, 10, Red.Shade(0.8f)), RoomLight);
        foreach (var side in Sides) b.Cone(new(side * 2.6f, 0, -7.2f), 0.38f, 0.32f, 3.3f, 8, White);
    }

    /// <summary>
    /// Stacks on what is below: the slab rests on the column tops at 3.3 and the roof on the slab
    /// at 3.65. The roof is turned by 90 degrees to lay its length of 6.6 across the front, and the
    /// disc sits 0.02 before its edge.
    /// </summary>
    static void BuildPortico(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(new(0, 3.3f, -6.5f), new(6.4f, 0.35f, 2.4f), White)
        .Within(new(0, 3.65f, -6.3f), 90, _ => b.Roof(default, new(2.8f, 1.1f, 6.6f), Teal, gable: White))
        .Upright(new(0, 4.05f, -7.72f), _ => b.Lit(_ => b.Disc(default, 0.34f, 10, Sodium)));

    static void BuildPlinth(MeshBuilder b, Palette colors, Random dice) =>
        b.Vessel(default, 8, (2.1f, 0, Concrete), (2.1f, 0.25f, Concrete), (1.6f, 0.25f, Snow), (1.6f, 0.5f, Concrete),
            (0.9f, 0.5f, Snow), (0.6f, 1.8f, Red.Shade(0.8f)), (0, 2, Yellow));

    static void BuildAtom(MeshBuilder b) => b.Lit(_ =>
    {
        b.Blob(default, new(0.42f), Arc, 0, 0.1f, 4, 7, 0.1f);
        // Gives the yaws 0, 120 and 240, hence three tilted orbits. The small blob lies at 1.5,
        // the radius of the hoop, and so sits on its ring.
        for (var yaw = 0; yaw < 360; yaw += 120)
            b.Within(default, yaw, _ =>
                b.Hoop(default, 1.5f, 0.1f, 16, Yellow).Blob(new(1.5f, 0, 0), new(0.2f), White, 0, 0, 3, 5), pitch: 58);
    }, 0.7f);

    static void BuildFlag(MeshBuilder b, Palette colors, Random dice)
    {
        // Set before anything is drawn, so that pole and cloth are both built with it.
        b.Sway = 0.15f;
        b.Cone(default, 0.3f, 0.2f, 0.3f, 6, Concrete).Cone(default, 0.06f, 0.05f, 4, 5, White);
        // The panels turn by -20, 20 and -20 degrees, which folds the cloth into a ripple. They
        // are 0.56 wide at a spacing of 0.5, so the folds stay closed.
        for (var i = 0; i < 3; i++)
            b.Within(new(0.3f + i * 0.5f, 3.4f, 0), i % 2 * 40 - 20, _ => b.Box(default, new(0.56f, 0.95f, 0.04f), i == 1 ? White : Teal));
    }

    static void BuildLimousine(MeshBuilder b, Palette colors, Random dice) => b.Bare(_ =>
    {
        b.Pillow(new(0, 0.5f, 0), new(5, 0.55f, 1.9f), Soot, corner: 0.88f).Stand(new(0, 0.35f, 0), new(5.1f, 0.1f, 1.7f), White);
        b.Stand(new(-0.3f, 0.75f, 0), new(2.8f, 0.4f, 1.6f), Blue, 0.82f, Soot).SnowCap(new(-0.4f, 1.13f, 0), 0.9f, 0.5f, dice);
        // An open door. It is shifted by half its width, which puts the hinge at its front edge
        // instead of its middle.
        b.Within(new(0.6f, 0.3f, -0.95f), -50, _ => b.Stand(new(-0.5f, 0, 0), new(1, 0.6f, 0.08f), Soot));
        foreach (var (x, z) in Corners) b.Within(new(x * 1.6f, 0.34f, z * 0.85f), 90, _ => b.Wheel(default, 0.34f, 0.26f, Soot, White));
        foreach (var side in Sides) b.Lit(_ => b.Box(new(2.45f, 0.62f, side * 0.6f), new(0.2f, 0.2f, 0.34f), Sodium));
    });

    static void BuildHonourBoard(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(4, 2.1f, 0.4f), Red, cap: Snow);
        // Integer division picks the column and the remainder picks the row: portrait 7 is in
        // column 3 of the upper row, at x = 0.72 and y = 1.6. Portraits 0, 3, 6 and 9 get the
        // other colour.
        for (var i = 0; i < 10; i++)
            b.Upright(new(i / 2 * 0.72f - 1.44f, 0.85f + i % 2 * 0.75f, -0.2f), _ => b.Lit(_ =>
                b.Mat(default, 0.5f, 0.6f, White).Disc(new(0, 0.03f, 0), 0.17f, 6, i % 3 == 0 ? Sludge : Copper), 0.4f));
    }

    static void BuildGate(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides)
            b.CladBox(new(side * 4.4f, 0, 0), new(1.3f, 4.3f, 1.3f), Precast, dice)
                .Upright(new(side * 4.4f, 1, -0.67f), _ => b.Hazard(default, 1.3f, 0.8f))
                .Stand(new(side * 3.6f, 0, -1), new(0.45f, 0.9f, 0.45f), Yellow)
                .Within(new(side * 3.5f, 0.8f, -1), 0, _ => Boom(b, -side), roll: side < 0 ? 0 : -60);
        b.Box(new(0, 3.7f, 0), new(7.6f, 1.2f, 0.4f), Iron).Upright(new(0, 3.7f, -0.21f), _ =>
        {
            b.Lit(_ => b.Stencil(default, "PLANT 17", 0.6f, Sodium));
            foreach (var side in Sides) b.Trefoil(new(side * 3.15f, 0, 0), 0.5f);
        });
    }

    static void Boom(MeshBuilder b, int direction)
    {
        // The seven segments reach 3.22 from the post. The lambda reads the shared loop variable,
        // so it relies on Lit calling it at once; run later, each would see i as 7.
        for (var i = 0; i < 7; i++)
            b.Lit(_ => b.Box(new(direction * (i + 0.5f) * 0.46f, 0, 0), new(0.46f, 0.2f, 0.2f), i % 2 == 0 ? Red : White), 0.3f);
    }

    static void BuildWatchtower(MeshBuilder b, Palette colors, Random dice) => b
        .Lattice(default, 2.2f, 1.7f, 3, 2, Iron)
        .Stand(default, new(1.8f, 1.7f, 1.8f), Concrete)
        .CladBox(new(0, 3, 0), new(2.4f, 0.8f, 2.4f), Sheets(Olive), dice)
        .Lit(_ => b.Stand(new(0, 3.8f, 0), new(2, 0.7f, 2), Sodium))
        .Stand(new(0, 4.5f, 0), new(2.7f, 0.6f, 2.7f), Teal, 0.15f)
        .Ladder(new(0, 0, -1.15f), 3);

    static void BuildHelicopter(MeshBuilder b, Palette colors, Random dice)
    {
        b.Splash(default, 5, 3.6f, Cinders.Color, dice).Within(new(0, 1, 0), 0, _ =>
        {
            b.Pillow(default, new(4.6f, 2, 2.2f), Olive, 0.3f).Blob(new(1.8f, 0.2f, 0), new(1, 0.75f, 0.95f), Blue, 0, 0);
            b.Pillow(new(-0.3f, 1.1f, 0), new(2.2f, 0.6f, 1.2f), Iron).Rod(new(-2, 0.2f, 0), new(-5.8f, -0.4f, 0), 0.5f, Olive, 6, 0.2f);
            b.Box(new(-5.7f, 0.2f, 0), new(0.7f, 1.3f, 0.12f), Red).Box(new(-0.3f, 0, 0), new(1.2f, 1.2f, 2.24f), Soot);
            // Yaws of 20, 110, 200 and 290 make four blades. Each box is centred at half its
            // length, so it starts at the hub, and each droops by its own random angle.
            for (var yaw = 20; yaw < 300; yaw += 90)
                b.Within(new(0, 1.55f, 0), yaw, _ => b.Box(new(0, 0, 1.9f), new(0.34f, 0.05f, 3.8f), Soot), pitch: dice.Between(4, 20));
        }, pitch: -14);
    }
}
