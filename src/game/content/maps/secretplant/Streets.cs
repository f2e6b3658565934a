/*
 * Describes the street furniture, fences, road styles and lettering that the map's layout methods
 * put down. Each Piece or Fence field pairs a Build method, which draws the mesh, with a simple
 * solid shape and, for some, a light or steam effect. The shapes and effects repeat measurements
 * from the meshes by hand, so a change to a mesh has to be carried over to its field. Pieces are
 * centred on their origin with their front towards -z, while fence sections run from x = 0 to 3.
 * The builders take their random variation from the dice they are given, so an added draw changes
 * every later one in the same mesh.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.SecretPlant.PlantColors;
using static Game.Content.Maps.SecretPlant.PlantEffects;

namespace Game.Content.Maps.SecretPlant;

/// <summary>What stands and lies along the plant's streets: lamps, barriers, walls and markings.</summary>
static class Streets
{
    /// <summary>
    /// Shares its verge colour with Lane, so the edges match where a street turns into a lane.
    /// </summary>
    public static readonly RoadStyle Street = new(Color.Rgb(0x526276))
    {
        Verge = Color.Rgb(0xD0E2F4),
        Raggedness = 0.06f,
        IsCurved = false,
        Stripes = [new(0, 0.2f, Color.Rgb(0xE0C060), IsDashed: true), new(0.25f, 0.7f, Color.Rgb(0x4A5A6E)), new(0.48f, 0.3f, Concrete)],
    };

    /// <summary>Wheel tracks in packed snow.</summary>
    public static readonly RoadStyle Lane = new(Color.Rgb(0x98B0CC))
    {
        Verge = Color.Rgb(0xD0E2F4), Raggedness = 0.25f, Stripes = [new(0.22f, 0.55f, Color.Rgb(0x7088A6))],
    };

    /// <summary>Its arm reaches to the front.</summary>
    public static readonly Piece StreetLamp = new Piece(BuildStreetLamp).Round(0.35f, 4).Alive(Shine(new(0, 3.8f, -1.4f), Sodium, 4.6f));

    /// <summary>
    /// The box covers only the cart, whose top is at 0.2 + 0.65 = 0.85. The mast above it is not
    /// solid, and the pool of light falls 2.2 in front.
    /// </summary>
    public static readonly Piece Floodlight = new Piece(BuildFloodlight)
        .Box(1.3f, 0.85f, 0.9f)
        .Alive(Ambience.Glow(new(0, 2.9f, -0.2f), Arc.Fade(0.4f), 1.2f) + Pool(0, -2.2f, Color.Rgb(0xCFEFFF), 4.2f));

    public static readonly Piece Roadblock = new Piece(BuildRoadblock) { IsAligned = true }.Box(2.4f, 0.9f, 0.7f);
    /// <summary>
    /// The length of 3.2 fits three slabs set 1.07 apart, which measure 3.14 together. Checkpoints
    /// counts on it to cover half a street with each wall.
    /// </summary>
    public static readonly Piece BlastWall = new Piece(BuildBlastWall) { IsAligned = true, Variants = 3 }.Box(3.2f, 2, 0.7f);
    public static readonly Piece Sandbags = new Piece(BuildSandbags).Box(2.7f, 0.85f, 0.7f);
    public static readonly Piece Hedgehog = new Piece(BuildHedgehog).Round(1.1f, 0.9f);
    public static readonly Piece WarningSign = new Piece(BuildWarningSign) { FacesCamera = true }.Round(0.25f, 2);
    /// <summary>
    /// Has no Box or Round, so unlike the barriers above it declares no solid shape. The same goes
    /// for Manhole, Crossing and RadiationMark.
    /// </summary>
    public static readonly Piece Cones = new(BuildCones) { Variants = 3 };
    public static readonly Piece Manhole = new Piece(BuildManhole).Alive(Steam(new(0, 0.1f, 0), 0.7f));
    public static readonly Piece Crossing = new(BuildCrossing);
    public static readonly Piece RadiationMark = new Piece((b, _, _) => b.Trefoil(default, 1.7f)).Clearing(3, 3);

    /// <summary>The night shift's, in a gas mask and a hard hat.</summary>
    public static readonly Piece Snowman = new Piece(BuildSnowman).Round(1.2f, 1.9f);

    public static readonly Piece Brazier = new Piece(BuildBrazier)
        .Round(0.9f, 0.9f)
        .Alive(Ambience.Fire(new(0, 0.95f, 0), 0.9f) + Pool(0, 0, Molten, 3.2f));

    /// <summary>
    /// Shares its panel and pillars with YardWall and differs by the wire on top, hence the greater
    /// height. The last number is the section's length and must match the 3 that the panel is drawn
    /// to.
    /// </summary>
    public static readonly Fence Perimeter = new(BuildPerimeter, 2.3f, 0.4f, 3) { Post = BuildPillar };
    public static readonly Fence YardWall = new(BuildPanel, 2, 0.4f, 3) { Post = BuildPillar };
    public static readonly Fence BrickWall = Fences.Wall(Brickwork, 1.9f, Snow);
    public static readonly Fence Guardrail = new((b, _, _) => b.Railing(default, new(3, 0, 0)), 0.9f, 0.2f, 3);

    /// <summary>The kerb that keeps a spill within a tank's yard.</summary>
    public static readonly Fence Bund = new((b, _, dice) => b
        .Stand(new(1.5f, 0, 0), new(3, 0.55f, 0.5f), dice.Vary(Concrete))
        .Hazard(new(1.5f, 0.55f, 0), 3, 0.34f), 0.55f, 0.5f, 3);

    /// <summary>Lettering on the ground.</summary>
    public static Piece Marking(string text, float height = 1.8f) =>
        new Piece((b, _, _) => b.Stencil(default, text, height, White.Shade(0.8f))) { Variants = 1 }
            .Clearing(Lettering.WidthOf(text, height), height);

    /// <summary>A slab with a name in lit letters.</summary>
    public static Piece Sign(string name, Color light)
    {
        var width = Lettering.WidthOf(name, 0.5f) + 0.7f;
        return new Piece((b, _, _) => b
            .Stand(default, new(width, 1.9f, 0.4f), Concrete, cap: Snow)
            .Upright(new(0, 0.45f, -0.2f), _ => b.Hazard(default, width, 0.35f))
            .Upright(new(0, 1.3f, -0.2f), _ =>
                b.Mat(default, width - 0.2f, 0.9f, Soot).Lit(_ => b.Stencil(new(0, 0.02f, 0), name, 0.5f, light))))
            .Box(width, 1.9f, 0.4f)
            .Clearing(width, 2, 0, -1)
            .Alive(Pool(0, -1, light, 2.4f));
    }

    /// <summary>
    /// One variant is enough, since nothing in the mesh is random.
    /// </summary>
    public static Piece Stripes(float length) => new((b, _, _) => b.Hazard(default, length, 0.55f)) { Variants = 1 };

    static void BuildStreetLamp(MeshBuilder b, Palette colors, Random dice) => b
        .Cone(default, 0.24f, 0.18f, 0.7f, 6, Yellow)
        .Pipe(0.08f, Iron, default, new(0, 3.6f, 0), new(0, 4, -0.5f), new(0, 4, -1.2f))
        .Stand(new(0, 3.95f, -1.4f), new(0.36f, 0.14f, 0.7f), Iron, 0.7f)
        .Lit(_ => b.Stand(new(0, 3.75f, -1.4f), new(0.46f, 0.2f, 0.8f), Color.Rgb(0xFFE8B0)));

    static void BuildFloodlight(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(new(0, 0.2f, 0), new(1.3f, 0.65f, 0.8f), Orange, 0.9f).Indicators(new(0, 0.55f, -0.4f), 3, dice);
        b.Beam(default, new(0, 2.9f, 0), 0.12f, Steel).Box(new(0, 2.9f, 0), new(1.3f, 0.5f, 0.2f), Iron);
        foreach (var side in Sides)
        {
            b.Wheel(new(side * 0.68f, 0.25f, 0), 0.25f, 0.16f, Soot, Steel);
            b.Lit(_ => b.Box(new(side * 0.32f, 2.9f, -0.12f), new(0.5f, 0.38f, 0.14f), Color.Rgb(0xEAFAFF)));
        }
    }

    static void BuildBrazier(MeshBuilder b, Palette colors, Random dice) => b
        .Vessel(default, 8, (0.42f, 0, Rust), (0.45f, 0.9f, Rust), (0.38f, 0.9f, Soot))
        .Lit(_ => b.Disc(new(0, 0.85f, 0), 0.4f, 8, Molten));

    static void BuildRoadblock(MeshBuilder b, Palette colors, Random dice) => b
        .Box(new(0, 0.15f, 0), new(2.4f, 0.3f, 0.75f), Concrete.Shade(0.9f), new Vector2(1, 0.55f))
        .Stand(new(0, 0.3f, 0), new(2.4f, 0.6f, 0.36f), dice.Vary(Concrete), cap: Snow)
        .Upright(new(0, 0.62f, -0.18f), _ => b.Hazard(default, 2.3f, 0.36f, Red, White));

    static void BuildBlastWall(MeshBuilder b, Palette colors, Random dice)
    {
        // Each slab turns by up to 4 degrees on its own, so the wall looks set down by crane. The
        // yellow band is 0.02 larger than the slab each way, to stand out from its faces.
        for (var i = -1; i <= 1; i++)
            b.Within(new(i * 1.07f, 0, 0), dice.Between(-4, 4), _ => b
                .Box(new(0, 0.2f, 0), new(1, 0.4f, 1), Concrete.Shade(0.85f), new Vector2(1, 0.4f))
                .Stand(default, new(1, 2, 0.36f), dice.Vary(Concrete, 0.07f), cap: Snow)
                .Stand(new(0, 1.4f, 0), new(1.02f, 0.25f, 0.38f), Yellow));
    }

    static void BuildSandbags(MeshBuilder b, Palette colors, Random dice)
    {
        for (var row = 0; row < 3; row++)
            for (var x = row % 2 * 0.45f - 0.9f; x < 1; x += 0.9f)
                b.Blob(new(x, 0.15f + row * 0.27f, 0), new(0.55f, 0.21f, 0.38f), dice.Vary(Color.Rgb(0xB0A27C), 0.08f), 1, 0.05f, 3, 6);
    }

    static void BuildHedgehog(MeshBuilder b, Palette colors, Random dice)
    {
        // The beams are shifted 0.08 sideways before they are turned, so the three pass beside one
        // another instead of through a single point.
        for (var yaw = 0; yaw < 360; yaw += 120)
            b.Within(default, yaw, _ => b.Beam(new(0.08f, 0, -0.65f), new(0.08f, 0.9f, 0.55f), 0.16f, dice.Vary(Rust, 0.1f)));
    }

    static void BuildWarningSign(MeshBuilder b, Palette colors, Random dice) => b.Within(default, 0, _ => b
        .Stand(default, new(0.1f, 1.6f, 0.1f), Iron)
        .Box(new(0, 1.6f, -0.06f), new(1, 1, 0.05f), Soot)
        .Upright(new(0, 1.6f, -0.09f), _ => b.Trefoil(default, 0.46f)), pitch: 10, roll: dice.Between(-7, 7));

    static void BuildCones(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = -1; i <= 1; i++)
            b.Within(new(i * 1.1f, 0.03f, dice.Between(-0.4f, 0.4f)), dice.Next(360), _ => b
                .Stand(default, new(0.46f, 0.05f, 0.46f), Soot)
                .Bare(_ => b.Vessel(default, 6, (0.2f, 0, Orange), (0.14f, 0.25f, Orange), (0.1f, 0.4f, White), (0, 0.65f, Orange))));
    }

    /// <summary>
    /// The flat layers lie at 0.003, 0.015 and 0.022, since surfaces at equal heights would
    /// flicker. The rust-coloured cover is pushed aside, so the glowing hole shows within its steel
    /// ring.
    /// </summary>
    static void BuildManhole(MeshBuilder b, Palette colors, Random dice) => b
        .Splash(new(0, 0.003f, 0), 1.3f, 1.1f, Color.Rgb(0x464E5C), dice)
        .Bare(_ => b.Disc(new(0, 0.015f, 0), 0.62f, 10, Steel).Cone(new(0.45f, 0.02f, 0.2f), 0.52f, 0.52f, 0.07f, 10, Rust))
        .Lit(_ => b.Disc(new(0, 0.022f, 0), 0.5f, 10, Sludge));

    static void BuildCrossing(MeshBuilder b, Palette colors, Random dice) => b.Bare(_ =>
    {
        for (var i = -2; i <= 2; i++) b.Mat(new(0, 0, i), 2.4f, 0.5f, dice.Vary(Concrete));
    });

    static void BuildPanel(MeshBuilder b, Palette colors, Random dice)
    {
        var concrete = dice.Vary(Concrete, 0.07f);
        // The slab is 2.94 long in a section of 3, so a seam of 0.06 is left between neighbours,
        // and the post at x = 0 covers it.
        b.Stand(new(1.5f, 0, 0), new(2.94f, 2, 0.3f), concrete, cap: Snow).Stand(default, new(0.35f, 2.1f, 0.5f), concrete.Shade(0.8f));
        b.Stand(new(1.5f, 0, 0), new(2.96f, 0.5f, 0.34f), Teal.Shade(0.75f));
        // The ribs are 0.44 deep against the slab's 0.3 and so stand out by 0.07 on both faces.
        for (var i = 0; i < 3; i++) b.Stand(new(0.65f + i * 0.85f, 0.8f, 0), new(0.65f, 0.9f, 0.44f), concrete.Shade(0.92f), 0.75f);
    }

    static void BuildPerimeter(MeshBuilder b, Palette colors, Random dice)
    {
        BuildPanel(b, colors, dice);
        // Eight pieces of wire zigzag between 2.05 and 2.55. Points 0 and 8 are both low, so the
        // wire of one section meets that of the next; an odd number of pieces would break the
        // line.
        for (var i = 0; i < 8; i++) b.Rod(Wire(i), Wire(i + 1), 0.03f, Soot, 3);
        b.Rod(new(0, 2.55f, 0), new(3, 2.55f, 0), 0.03f, Soot, 3).Stand(new(0, 2, 0), new(0.07f, 0.6f, 0.07f), Iron);
        static Vector3 Wire(int i) => new(i * 3 / 8f, 2.05f + i % 2 * 0.5f, 0);
    }

    static void BuildPillar(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(0.6f, 2.25f, 0.6f), Concrete.Shade(0.9f), cap: Snow)
        .Upright(new(0, 1.1f, -0.3f), _ => b.Within(default, 90, _ => b.Hazard(default, 1.8f, 0.45f)))
        .Lit(_ => b.Stand(new(0, 2.25f, 0), new(0.26f, 0.24f, 0.26f), Sodium, 0.7f));

    static void BuildSnowman(MeshBuilder b, Palette colors, Random dice)
    {
        b.Blob(new(0, 0.45f, 0), new(0.68f), Snow).Blob(new(0, 1.15f, 0), new(0.5f), Snow, 1).Blob(new(0, 1.75f, 0), new(0.36f), Snow, 2);
        b.Vessel(new(0, 1.95f, 0), 8, (0.44f, 0, Orange), (0.32f, 0.05f, Orange), (0.22f, 0.25f, Orange), (0, 0.3f, Orange));
        // The hose hangs from the face towards -z, the same side as the two eyepieces below.
        b.Rod(new(0, 1.68f, -0.25f), new(0, 1.55f, -0.6f), 0.13f, Olive);
        foreach (var side in Sides)
            b.Rod(new(side * 0.15f, 1.82f, -0.2f), new(side * 0.15f, 1.82f, -0.38f), 0.1f, Soot)
                .Beam(new(side * 0.4f, 1.25f, 0), new(side * 1, 1.6f, 0), 0.06f, Rust);
    }
}
