/*
 * Builds the laboratory, greenhouse and rocket pieces as static fields, many of them wrapping a
 * Build method that draws the mesh, with shapes, lights and motion chained on. The Build methods
 * draw from the Random in code order, so moving a draw changes what a given seed yields. Fields
 * are initialised from top to bottom and the buildings hold pieces declared above them, so
 * Stretcher must stay before Tent and Bed before Greenhouse. Round and Box repeat measurements
 * from the meshes, and the two have to change together.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.SecretPlant.PlantColors;
using static Game.Content.Maps.SecretPlant.PlantEffects;

namespace Game.Content.Maps.SecretPlant;

/// <summary>What the plant was kept secret for: its laboratories, its greenhouses and its rocket.</summary>
static class Research
{
    static readonly Color specimen = Color.Rgb(0x6C4C94);

    /// <summary>
    /// Halls.Rooftop is given the same 28 by 18 as the hall, so a new size has to go into both
    /// calls.
    /// </summary>
    public static readonly Piece Laboratory = (Halls.Hall(28, 18, new(White, Pattern.Panels)) with
    {
        Floor = CleanFloor,
        Trim = Teal.Shade(0.8f),
        Windows = Halls.Glazing(Toxic),
        RoofDetails = Halls.Rooftop(28, 18, Toxic, title: "LAB 4"),
        Roofing = new(0x4C8C8C, Pattern.Slabs),
        Doors = [new(Side.South, 0, 3), new(Side.North, -10), new(Side.North, 10), new(Side.East, -2.5f), new(Side.West, 2.5f)],
    }).Finish(Toxic);

    public static readonly Piece Tube = new Piece(BuildTube) { Variants = 3 }
        .Round(1.6f, 2.4f)
        .Alive(Motes(new(0, 0.8f, -0.6f), Toxic, 0.3f));

    /// <summary>
    /// The width of 3 is about twice the base radius of 1.45 to 1.55. The shape is only 0.8 high,
    /// while the shards standing in the base can reach 1.6.
    /// </summary>
    public static readonly Piece BrokenTube = new Piece(BuildBrokenTube).Round(3, 0.8f).Alive(Motes(new(0, 0.6f, 0), Toxic, 1));
    public static readonly Piece LabBench = new Piece(BuildLabBench) { Variants = 4 }.Box(3, 0.85f, 1);
    public static readonly Piece Stretcher = new Piece(BuildStretcher).Box(2.2f, 0.85f, 0.9f);
    public static readonly Piece Cage = new Piece(BuildCage).Box(2.2f, 1.9f, 1.8f);
    public static readonly Piece GreenLight = Piece.Group().Alive(Pool(0, 0, Toxic, 4.2f));

    public static readonly Piece Tent = (new Building(7, 5, new(Yellow.Shade(0.95f)), new(White, Pattern.Boards with { Width = 1.2f }))
    {
        Height = 2.3f, Rise = 1, Overhang = 0.1f, Trim = White, Floor = CleanFloor, Windows = Halls.Glazing(Toxic) with { Sill = 1 },
        Doors = [new(Side.South, 1.5f), new(Side.West)],
    }).Finish(Toxic).With(Stretcher, 1.5f, 1.6f);

    public static readonly Piece Bed = new Piece(BuildBed) { Variants = 3 }.Box(3.2f, 0.5f, 1.3f);

    /// <summary>
    /// BuildPanes lays glass over this roof with numbers of its own: 3.9 is half the width of 7.5
    /// plus 0.15, 2.44 is the height of 2.3 plus 0.14, and 1.6 repeats Rise. Change one without the
    /// other and the panes float above the roof or sink into it. Beds turned by 90 fill three
    /// corners, and the mutant has the fourth.
    /// </summary>
    public static readonly Piece Greenhouse = (new Building(7.5f, 12, new(0xA8C8C8, Pattern.Tiles), new(0x9A70B8))
    {
        Height = 2.3f, Rise = 1.6f, Overhang = 0, IsGableFront = true, Trim = White, Floor = new(0x8A7C74, Pattern.Tiles),
        Windows = new(1.3f, 1.3f, 0.7f, 1.6f) { Glass = GrowLight }, RoofDetails = BuildPanes,
    }).Finish(GrowLight, variants: 3)
        .With(Bed, -2.7f, -3, 90)
        .With(Bed, 2.7f, -3, 90)
        .With(Bed, -2.7f, 3, 90)
        .With(Overgrowth.Mutant, 2, 3);

    /// <summary>The plant that all the others came from.</summary>
    public static readonly Piece Maw = new Piece(BuildRoots)
        .Round(2.6f, 2)
        .Moving(BuildBloom, seconds => (new(0, 1.9f, 0), Directions.Euler(MathF.Sin(seconds) * 9 - 12, 0, MathF.Sin(seconds * 0.7f) * 12)))
        .Alive(Motes(new(0, 2, 0), Sodium, 1.5f) + Pool(0, 0, GrowLight, 6));

    /// <summary>
    /// The first Round is the rim of the pit, 6.6 across for a radius of 3.3, and the second is the
    /// rocket. The boxes are the side blocks, moved out by the same 4.9 as in BuildSilo. The
    /// beacons at height 1 sit just above the posts, 0.9 high, that BuildSilo puts at the same x
    /// and z.
    /// </summary>
    public static readonly Piece Silo = new Piece(BuildSilo)
        .Round(6.6f, 0.7f)
        .Round(2, 4)
        .Box(3, 0.7f, 5.6f, -4.9f)
        .Box(3, 0.7f, 5.6f, 4.9f)
        .Alive(Steam(new(-1.7f, 0.4f, -0.8f), 1.1f) + Steam(new(1.7f, 0.4f, 0.6f), 1.1f) + Pool(0, -1, Alarm, 6))
        .Alive(Beacon(new(-3, 1, -3), Alarm) + Beacon(new(3, 1, -3), Alarm));

    /// <summary>
    /// Moved by -1, the box runs from x -5 to 3, and -5 is also where BuildTransporter puts the
    /// tail of the rocket.
    /// </summary>
    public static readonly Piece Transporter = new Piece(BuildTransporter).Box(8, 2.4f, 2.3f, -1);

    /// <summary>
    /// The height of 1.9 is also that of the cone in BuildPedestal, so the dish turns exactly on
    /// top of it.
    /// </summary>
    public static readonly Piece Radar = new Piece(BuildPedestal).Round(2.4f, 1.9f).Moving(BuildDish, Turning(new(0, 1.9f, 0), 28));

    public static readonly Piece Radome = new Piece(BuildRadome).Box(4, 3, 4);

    static void BuildTube(MeshBuilder b, Palette colors, Random dice)
    {
        // Each ring of a vessel is a radius, a height and a colour, joined to the ring before it.
        // A last ring of radius 0 closes the top.
        b.Vessel(default, 10, (0.85f, 0, Iron), (0.8f, 0.45f, Steel), (0, 0.45f, Iron)).Indicators(new(0, 0.25f, -0.82f), 3, dice);
        b.Cone(new(0, 2.2f, 0.1f), 0.7f, 0.45f, 0.25f, 10, Steel).Pipe(0.1f, Iron, new(0, 2.4f, 0), new(0, 2.6f, 0.8f), new(0, 0, 0.9f));
        // The glass is opaque, so the specimen is a flat shape in front of it.
        b.Lit(_ =>
            b.Vessel(default, 10, (0.68f, 0.45f, Toxic), (0.68f, 1.9f, Toxic), (0.68f, 2.2f, Color.Rgb(0xD0FFB0)), (0, 2.2f, Toxic)));
        // The front is towards negative z, and -0.66 is roughly where the glass of radius 0.68
        // ends. The legs reach down to 1.25 - 0.7 = 0.55, just above the glass's lower edge at
        // 0.45. The roll is drawn before the arms, because arguments are evaluated before the
        // lambda can run.
        b.Within(new(0, 1.25f, -0.66f), 0, _ => b.Lit(_ =>
        {
            b.Pillow(new(0, 0.42f, 0), new(0.5f, 0.45f, 0.14f), specimen).Box(new(0, -0.05f, 0), new(0.4f, 0.5f, 0.1f), specimen);
            foreach (var side in Sides)
                b.Beam(new(side * 0.1f, -0.3f, 0), new(side * 0.16f, -0.7f, 0), 0.13f, specimen)
                    .Beam(new(side * 0.2f, 0.12f, 0), new(side * 0.4f, dice.Between(-0.3f, 0.3f), 0.06f), 0.1f, specimen)
                    .Box(new(side * 0.11f, 0.45f, -0.07f), new(0.1f, 0.1f, 0.03f), Yellow);
        }, 0.6f), roll: dice.Between(-10, 10));
    }

    static void BuildBrokenTube(MeshBuilder b, Palette colors, Random dice)
    {
        // The last ring stops at radius 1.2 and leaves a hole. The disc of radius 1.25 below fills
        // it from slightly lower down, with its edge hidden under the ring.
        b.Vessel(default, 12, (1.55f, 0, Iron), (1.45f, 0.5f, Steel), (1.2f, 0.5f, Iron)).HazardRing(new(0, 0.01f, 0), 2.2f, 0.4f);
        b.Lit(_ =>
        {
            b.Disc(new(0, 0.45f, 0), 1.25f, 12, Toxic).Splash(new(0.2f, 0.03f, -2.2f), 1.5f, 1.4f, Sludge, dice);
            // The drips lead away from the spill in two staggered lines, x -0.2 and 0.4 by turns,
            // with z going from -4 to -8.
            for (var i = 0; i < 6; i++) b.Splash(new(i % 2 * 0.6f - 0.2f, 0.03f, -4 - i * 0.8f), 0.2f, 0.32f, Sludge, dice);
            // Nine shards stand at -120 to 120 degrees. The missing ones, around 180, leave the
            // glass open towards negative z, where the sludge has run out.
            for (var i = -4; i <= 4; i++)
                b.Within(default, i * 30, _ => b.Box(new(0, 0.8f, 1.2f), new(0.6f, dice.Between(0.6f, 1.6f), 0.05f), Color.Rgb(0xB8F0D8),
                    new Vector2(0.1f, 1)));
        }, 0.8f);
    }

    static void BuildLabBench(MeshBuilder b, Palette colors, Random dice)
    {
        Furniture.Monitor(Furniture.Table(b, 3, White, Teal), new(1, 0.8f, 0.15f), Toxic);
        // The flasks stand at x -1.15, -0.7, -0.25 and 0.2, which keeps them clear of the monitor
        // at x 1.
        for (var i = 0; i < 4; i++)
        {
            var brew = dice.Any([Toxic, GrowLight, Arc, Sodium]);
            b.Lit(_ => b.Vessel(new(i * 0.45f - 1.15f, 0.8f, dice.Between(-0.25f, 0.25f)), 6, (0.19f, 0, brew), (0.06f, 0.3f, brew),
                (0.06f, 0.46f, White), (0, 0.46f, White)));
        }
    }

    static void BuildStretcher(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var (x, z) in Corners) b.Stand(new(x * 0.9f, 0, z * 0.35f), new(0.07f, 0.6f, 0.07f), Iron);
        b.Stand(new(0, 0.55f, 0), new(2.2f, 0.1f, 0.9f), Steel).Pillow(new(0.1f, 0.75f, 0), new(1.6f, 0.3f, 0.7f), White);
        b.Pillow(new(-0.8f, 0.8f, 0), new(0.45f, 0.4f, 0.5f), White).Stand(new(0.1f, 0.6f, 0), new(0.12f, 0.33f, 0.8f), Red);
        // The white cover ends at x 0.9, so these two blocks in the specimen's colour stick out
        // from under it.
        foreach (var side in Sides) b.Stand(new(0.98f, 0.65f, side * 0.15f), new(0.15f, 0.35f, 0.18f), specimen);
    }

    /// <summary>Two of the bars in front are bent apart.</summary>
    static void BuildCage(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(2.2f, 0.15f, 1.8f), Iron).Stand(new(0, 0, 0.85f), new(2.2f, 1.8f, 0.1f), Soot);
        b.Stand(new(0, 1.8f, 0), new(2.2f, 0.1f, 1.8f), Iron).Hazard(new(0, 1.9f, -0.7f), 2.2f, 0.35f);
        foreach (var side in Sides)
        {
            b.Stand(new(side * 1.05f, 0, 0), new(0.1f, 1.8f, 1.8f), Steel);
            b.Rod(new(side * 0.8f, 0, -0.85f), new(side * 0.8f, 1.8f, -0.85f), 0.05f, White);
            // The ends of both bars stay at x 0.2 from the middle, but halfway up they bend out to
            // 0.6 and forward to z -1.05, which opens a gap 1.2 wide.
            b.Pipe(0.05f, White, new(side * 0.2f, 0, -0.85f), new(side * 0.6f, 0.9f, -1.05f), new(side * 0.2f, 1.8f, -0.85f));
        }
    }

    static void BuildBed(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(3.2f, 0.45f, 1.3f), White).Bare(_ => b.Mat(new(0, 0.45f, 0), 3, 1.1f, Color.Rgb(0x54403C)));
        // Four plants grow at x -1.1, -0.37, 0.36 and 1.09. The lambdas capture x, which a for
        // loop shares between its rounds, so this relies on Bare and Lit running them at once.
        for (var x = -1.1f; x < 1.2f; x += 0.73f)
            b.Bare(_ => b.Blob(new(x, 0.55f, 0), new(0.38f, 0.2f, 0.42f), dice.Vary(Teal, 0.15f), dice.Next(), 0.3f, 2, 6))
                .Lit(_ => b.Blob(new(x, 0.78f, 0), new(dice.Between(0.1f, 0.18f)), dice.Any([GrowLight, Toxic]), 0, 0, 2, 5));
    }

    static void BuildPanes(MeshBuilder b, Palette colors, Random dice)
    {
        // Gives a point on the roof slope: up 0 is the eaves at x 3.9 on the given side, and up 1
        // is the ridge at x 0, 1.6 higher.
        Vector3 At(int side, float up, float z) => new(side * 3.9f * (1 - up), 2.44f + up * 1.6f, z);
        foreach (var side in Sides)
            for (var z = -6f; z < 6; z += 1.5f)
            {
                b.Beam(At(side, 0, z), At(side, 1, z), 0.1f, White);
                // Three rows start at 0, 1/3 and 2/3. The limit of 0.9 keeps a rounding error in
                // the sum from adding a fourth at the ridge. Panes are 0.31 high, which leaves a
                // slit between rows.
                for (var up = 0f; up < 0.9f; up += 1 / 3f)
                {
                    // One pane in nine is dark. For the others the share of GrowLight falls from
                    // 0.8 at the eaves to about 0.13 in the top row.
                    var pane = dice.Next(9) == 0 ? Soot : dice.Vary(Color.Lerp(Color.Rgb(0x8868C0), GrowLight, 0.8f - up), 0.1f);
                    // On side 1 near is z and far is z + 1.5; on side -1 they swap. Mirroring x
                    // alone would reverse the order of the corners and turn one slope's panes to
                    // face inwards.
                    var (near, far) = (z + 0.75f - side * 0.75f, z + 0.75f + side * 0.75f);
                    b.Lit(_ =>
                        b.Quad(At(side, up, near), At(side, up + 0.31f, near), At(side, up + 0.31f, far), At(side, up, far), pane), 0.7f);
                }
            }
    }

    static void BuildRoots(MeshBuilder b, Palette colors, Random dice) => b.Bare(_ =>
    {
        b.Splash(default, 3.4f, 3.2f, Color.Rgb(0x54403C), dice)
            .Blob(new(0, 0.8f, 0), new(1.35f, 1.3f, 1.35f), Teal.Shade(0.7f), 2, vary: 0.1f);
        // Nine roots, each of four pieces ending 1.5, 3, 4.5 and 6 from the middle. The direction
        // is drawn anew within 14 degrees of the same yaw for each piece, so a root wriggles
        // without straying.
        for (var yaw = 0; yaw < 360; yaw += 40)
        {
            var from = new Vector3(0, 0.5f, 0);
            for (var step = 1; step <= 4; step++)
            {
                var to = Directions.OnGround(yaw + dice.Between(-14, 14)) * step * 1.5f + new Vector3(0, 0.06f, 0);
                // The end radius of a piece equals the start radius of the next, so the joints
                // don't show: the first goes from 0.29 to 0.22, the second starts at 0.22, and the
                // last tapers to 0.01.
                b.Rod(from, to, 0.36f - step * 0.07f, dice.Vary(specimen, 0.15f), 5, 0.29f - step * 0.07f);
                from = to;
            }
        }
    });

    /// <summary>
    /// Built around its own origin, because Maw's motion lifts it to 1.9 and tilts it. The two
    /// sways run at rates 1 and 0.7, so the whole movement repeats after about 63 seconds.
    /// </summary>
    static void BuildBloom(MeshBuilder b)
    {
        for (var yaw = 0; yaw < 360; yaw += 45)
            b.Within(default, yaw, _ => b
                .Lit(_ => b.Blob(new(0, 0, 1.45f), new(0.68f, 0.14f, 1.1f), yaw % 90 == 0 ? GrowLight : Red, 0, 0, 4, 6, 0.08f), 0.45f)
                .Rod(new(0, 0.1f, 0.8f), new(0, 0.75f, 0.55f), 0.15f, White, 4, 0), pitch: -14);
        b.Lit(_ => b.Vessel(default, 8, (0.85f, 0.3f, Sodium), (0.5f, 0.35f, Sodium), (0, 0.2f, Soot)));
    }

    /// <summary>
    /// Heights on the body are fractions of the length and widths are multiples of the radius, so
    /// one drawing serves both rockets. The fins are the exception: their heights of 0.6 and 1.7
    /// stay fixed. They reach out to 1.9 radii, about 2 for the silo's rocket.
    /// </summary>
    static void Rocket(MeshBuilder b, float radius, float length)
    {
        b.Bare(_ => b.Vessel(default, 12, (0, 0, Soot), (radius, 0, Iron), (radius, length * 0.3f, White), (radius, length * 0.38f, Soot),
            (radius, length * 0.62f, White), (radius * 0.92f, length * 0.72f, White), (radius * 0.6f, length * 0.88f, Red),
            (0, length, Red)));
        for (var yaw = 45; yaw < 360; yaw += 90)
            b.Within(default, yaw, _ =>
                b.Profile([new(radius, 0), new(radius * 1.9f, 0), new(radius * 1.9f, 0.6f), new(radius, 1.7f)], 0.12f, Red));
    }

    static void BuildSilo(MeshBuilder b, Palette colors, Random dice)
    {
        b.Vessel(default, 20, (3.4f, 0, Concrete), (3.3f, 0.7f, Concrete), (2.6f, 0.7f, Iron)).HazardRing(new(0, 0.7f, 0), 3.25f, 0.55f);
        // The pit isn't dug into the ground. The rim is raised to 0.7 and these rings lead down
        // inside it to 0.05, which also hides the foot of the rocket standing at 0.
        b.Lit(_ =>
            b.Vessel(default, 20, (2.6f, 0.7f, Red), (2.4f, 0.05f, Red.Shade(0.7f)), (1.8f, 0.05f, Red.Shade(0.4f)), (0, 0.05f, Soot)));
        Rocket(b, 1.05f, 6);
        foreach (var side in Sides)
            b.CladBox(new(side * 4.9f, 0, 0), new(3, 0.7f, 5.6f), new(Iron), dice, new(Olive, Pattern.Tiles))
                .Within(new(side * 3.75f, 0.72f, 0), 90, _ => b.Hazard(default, 5.6f, 0.6f))
                .Stencil(new(side * 5.2f, 0.72f, 0), side < 0 ? "0" : "7", 1.6f, White)
                .Stand(new(side * 3, 0, -3), new(0.2f, 0.9f, 0.2f), Iron);
    }

    static void BuildTransporter(MeshBuilder b, Palette colors, Random dice)
    {
        Vehicles.Lorry(b, Olive);
        // Rocket draws upright, so the pitch of 79 lays it down to 11 degrees short of flat.
        b.Stand(new(-3.5f, 0.2f, 0), new(3, 0.8f, 2), Olive).Within(new(-5, 1.6f, 0), 90, _ => Rocket(b, 0.62f, 7.5f), pitch: 79);
    }

    /// <summary>
    /// The lit block is 4.1 deep in a box 4 deep, so just 0.05 of it shows at the front and back,
    /// as a glowing strip. The ball's lower part sinks into the box.
    /// </summary>
    static void BuildRadome(MeshBuilder b, Palette colors, Random dice) => b
        .CladBox(default, new(4, 1.7f, 4), Precast, dice)
        .Blob(new(0, 2.7f, 0), new(2.1f), White, 0, 0, 6, 10, 0.07f)
        .Lit(_ => b.Stand(new(0, 0.9f, 0), new(2.4f, 0.4f, 4.1f), Arc));

    static void BuildPedestal(MeshBuilder b, Palette colors, Random dice) =>
        b.Cone(default, 1.3f, 0.8f, 1.9f, 8, Olive).RoundRailing(new(0, 1.4f, 0), 1.2f, 8);

    static void BuildDish(MeshBuilder b) => b.Stand(default, new(0.7f, 0.9f, 0.7f), Iron).Within(new(0, 0.9f, 0), 0, _ =>
    {
        // The rings run out along the underside to the rim at 2.3, then back inside to the middle,
        // so the bowl has two faces and can be seen from both sides.
        b.Vessel(default, 14, (0, -0.1f, Steel), (1.3f, 0.15f, Steel), (2.3f, 0.7f, Steel), (2.1f, 0.7f, Red), (1.2f, 0.25f, White),
            (0, 0.1f, White));
        for (var i = 0; i < 3; i++) b.Beam(Directions.OnGround(i * 120) * 2 + new Vector3(0, 0.65f, 0), new(0, 1.9f, 0), 0.06f, Iron);
        b.Lit(_ => b.Box(new(0, 1.9f, 0), new(0.26f), Alarm));
    }, pitch: -38);
}
