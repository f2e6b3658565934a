/*
 * Builds the pipes, machines and drain as pieces and as fences. Pieces are modelled around their
 * origin, while a fence builder draws one section from x 0 to 4, the length given to its Fence, so
 * that the ends of neighbouring sections meet. PipeBridge and Riser both read the bundle table,
 * which keeps their pipes in line. Footprints and effects are given apart from the meshes, so a
 * change of measure in a builder has to be repeated in the field above it.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.SecretPlant.PlantColors;
using static Game.Content.Maps.SecretPlant.PlantEffects;

namespace Game.Content.Maps.SecretPlant;

/// <summary>The pipes and the open drain that join the plant's parts.</summary>
static class Pipework
{
    /// <summary>
    /// The pipes run from x -4.5 to 4.5, so bridges set 9 apart in a row join up.
    /// </summary>
    public const float BridgeSpan = 9;

    /// <summary>One span of pipes overhead, along x, on a trestle at its middle.</summary>
    public static readonly Piece PipeBridge = new Piece(BuildBridge).Box(0.4f, 3.2f, 0.4f, 0, -1.15f).Box(0.4f, 3.2f, 0.4f, 0, 1.15f);

    /// <summary>Takes the pipes of a bridge that ends at its origin, coming from -x, into the ground.</summary>
    public static readonly Piece Riser = new Piece(BuildRiser).Box(1.1f, 3.2f, 2.3f).Alive(Steam(new(0, 3.6f, 0)));

    public static readonly Piece Valves = new Piece(BuildValves) { IsAligned = true, Variants = 3 }.Box(3, 0.9f, 1.7f);
    public static readonly Piece Pump = new Piece(BuildPump) { IsAligned = true }.Box(3, 1.7f, 1.4f);

    /// <summary>
    /// The fan turns inside the opening that BuildCooler leaves on top: its height of 1.82 is
    /// between the dark floor at 1.73 and the rim at 1.95, and its blades reach 0.76, short of the
    /// inner wall at 0.88.
    /// </summary>
    public static readonly Piece Cooler = new Piece(BuildCooler) { IsAligned = true }
        .Box(2.2f, 1.7f, 2.2f)
        .Alive(Fan(new(0, 1.82f, 0), 0.8f));

    /// <summary>A pipe that pours into the drain in front of it.</summary>
    public static readonly Piece Outfall = new Piece(BuildOutfall).Alive(Motes(new(0, 0.4f, -2), Toxic, 0.8f) + Pool(0, -2, Toxic, 5));

    /// <summary>Shots pass over it.</summary>
    public static readonly Fence LowPipes = new(BuildLowPipes, 0.8f, 1.1f, 4) { Post = BuildAnchor };

    /// <summary>
    /// The post is 1.8 high and the pipe's top is at 1.72, so the post swallows the ends of the
    /// sections that meet in it.
    /// </summary>
    public static readonly Fence SteamMain = new(BuildSteamMain, 1.7f, 1.2f, 4)
    {
        Post = (b, _, _) => b.Stand(default, new(1.6f, 1.8f, 1.6f), Concrete, 0.9f).HandWheel(new(0, 2.1f, 0), 0.45f),
    };

    /// <summary>A channel of glowing waste, which stops walkers and no shots.</summary>
    public static readonly Fence Drain = new(BuildDrain, 0.6f, 4.4f, 4);

    /// <summary>The deck of a road along x where it crosses the drain.</summary>
    public static readonly Piece Culvert = new Piece(BuildCulvert).Clearing(9, 6);

    /// <summary>
    /// Static fields are set in the order of the text, so this is still null while PipeBridge and
    /// Riser are created; their builders can read it only later. The values leave about 0.11
    /// between neighbouring pipes.
    /// </summary>
    static readonly (float Z, float Radius, Color Paint)[] bundle = [(-0.7f, 0.2f, Yellow), (-0.05f, 0.34f, Steel), (0.65f, 0.25f, Teal)];

    static void BuildBridge(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides)
        {
            b.Stand(new(0, 0, side * 1.15f), new(0.55f, 0.6f, 0.55f), Yellow, 0.8f)
                .Stand(new(0, 0, side * 1.15f), new(0.22f, 3.6f, 0.22f), Rust);
            b.Beam(new(0, 2.3f, side * 1.15f), new(0, 3.1f, side * 0.4f), 0.1f, Rust);
        }
        // The crossbeams are centred at 3.1 and 0.2 thick, so their tops are at 3.2. Adding each
        // radius to 3.2 below rests thick and thin pipes alike on them.
        for (var x = -3; x <= 3; x += 3) b.Box(new(x, 3.1f, 0), new(0.2f, 0.2f, 2.4f), Rust);
        foreach (var (z, radius, paint) in bundle)
        {
            var center = new Vector3(0, 3.2f + radius, z);
            b.Pipe(radius, paint, center with { X = -BridgeSpan / 2 }, center with { X = BridgeSpan / 2 });
            // The sleeves are wide enough to run into each other side by side, so z also shifts
            // them along x: they start at 0.7, 1.35 and 2.05 and are 0.2 long.
            b.Pipe(radius + 0.07f, paint.Shade(0.7f), center with { X = 1.4f + z }, center with { X = 1.6f + z });
        }
    }

    static void BuildRiser(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(1.2f, 0.7f, 2.4f), Concrete);
        // Starting at x -0.4 lets the pipes overlap the end of the bridge. The middle point gets
        // Pipe's collar, and the block below hides where they enter the ground.
        foreach (var (z, radius, paint) in bundle)
            b.Pipe(radius, paint, new(-0.4f, 3.2f + radius, z), new(0, 3.2f + radius, z), new(0, 0, z));
    }

    static void BuildValves(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(3.2f, 0.12f, 1.9f), Concrete.Shade(0.8f));
        foreach (var side in Sides)
        {
            // The valve body is 0.5 wide, so a shift of at most 0.6 ends it at 0.85, clear of the
            // bends at 1.2 and their collars.
            var (z, x) = (side * 0.45f, dice.Between(-0.6f, 0.6f));
            b.Pipe(0.22f, dice.Any([Teal, Yellow, Steel, Blue]), new(-1.2f, 0, z), new(-1.2f, 0.5f, z), new(1.2f, 0.5f, z),
                new(1.2f, 0, z));
            b.Box(new(x, 0.5f, z), new(0.5f, 0.56f, 0.56f), Iron).HandWheel(new(x, 0.95f, z));
        }
    }

    static void BuildPump(MeshBuilder b, Palette colors, Random dice)
    {
        var paint = dice.Any([Blue, Teal]);
        b.Stand(default, new(3, 0.35f, 1.4f), Iron).Upright(new(0, 0.18f, -0.7f), _ => b.Hazard(default, 3, 0.3f));
        // Lying turns heights into distances along x, counted from -1.4. The red housing, from 2
        // to 2.5, thus stands at x 0.6 to 1.1, and the steel pipe below leaves from its middle at
        // 0.85.
        b.Lying(new(-1.4f, 1, 0), _ => b.Vessel(default, 10, (0, 0, Iron), (0.55f, 0.1f, Iron), (0.62f, 0.3f, paint), (0.62f, 1.4f, paint),
            (0.2f, 1.5f, Iron), (0.2f, 1.9f, Steel), (0.75f, 2, Red), (0.75f, 2.5f, Red), (0, 2.7f, Red)));
        b.Pipe(0.24f, Steel, new(0.85f, 1, 0), new(0.85f, 2, 0), new(0.85f, 2, 0.8f), new(0.85f, 0, 0.8f));
        b.Stand(new(-0.6f, 1.5f, 0), new(0.7f, 0.35f, 0.5f), Iron).Indicators(new(-0.6f, 1.72f, -0.25f), 2, dice);
    }

    static void BuildCooler(MeshBuilder b, Palette colors, Random dice) => b
        .CladBox(default, new(2.2f, 1.7f, 2.2f), new(dice.Any([Steel, White]), new Pattern(3, 0.3f) { Joint = 0.1f, JointShade = 0.5f }),
            dice)
        .Bare(_ =>
            b.Vessel(new(0, 1.7f, 0), 10, (1, 0, Iron), (1, 0.25f, Teal), (0.88f, 0.25f, Teal), (0.88f, 0.03f, Soot), (0, 0.03f, Soot)));

    /// <summary>
    /// The stream starts inside the pipe's mouth and falls to z -1.9, beside the splash, motes and
    /// light at -2. The splash at 0.13 is above the drain's highest, at 0.122, so it shows on top
    /// of them.
    /// </summary>
    static void BuildOutfall(MeshBuilder b, Palette colors, Random dice) => b
        .Pipe(0.42f, Rust, new(0, 0, 0), new(0, 0.9f, -0.1f), new(0, 0.9f, -1.2f))
        .Lit(_ => b.Pipe(0.24f, Toxic, new(0, 0.85f, -1.1f), new(0, 0.7f, -1.6f), new(0, 0, -1.9f)))
        .Lit(_ => b.Splash(new(0, 0.13f, -2), 1, 0.9f, Toxic, dice));

    static void BuildLowPipes(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(new(2, 0, 0), new(0.4f, 0.3f, 1.3f), Concrete)
        .Pipe(0.28f, dice.Vary(Rust), new(0, 0.52f, 0.25f), new(4, 0.52f, 0.25f))
        .Pipe(0.35f, Iron, new(1.9f, 0.52f, 0.25f), new(2.1f, 0.52f, 0.25f))
        .Pipe(0.18f, Yellow, new(0, 0.45f, -0.32f), new(4, 0.45f, -0.32f));

    static void BuildAnchor(MeshBuilder b, Palette colors, Random dice) =>
        b.Stand(default, new(1.2f, 0.85f, 1.2f), Concrete, 0.9f).HandWheel(new(0, 1, 0));

    /// <summary>
    /// The iron ring is only at the start of a section, so a joint gets one ring and not two.
    /// </summary>
    static void BuildSteamMain(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(new(2, 0, 0), new(0.6f, 0.8f, 1.3f), Concrete, 0.8f)
        .Pipe(0.62f, dice.Vary(Steel.Shade(1.12f)), new(0, 1.1f, 0), new(4, 1.1f, 0))
        .Pipe(0.68f, Red, new(1.8f, 1.1f, 0), new(2.2f, 1.1f, 0))
        .Pipe(0.66f, Iron, new(0, 1.1f, 0), new(0.12f, 1.1f, 0));

    static void BuildDrain(MeshBuilder b, Palette colors, Random dice)
    {
        // The walls cover z 1.7 to 2.2 on both sides, which makes up the fence's width of 4.4 and
        // leaves 3.4 for the sludge between them. At 3.96 long they stop 0.02 short of each end of
        // the section.
        foreach (var side in Sides)
            b.Stand(new(2, 0, side * 1.95f), new(3.96f, 0.6f, 0.5f), dice.Vary(Concrete))
                .SnowCap(new(2, 0.58f, side * 1.95f), 1.4f, 0.26f, dice);
        b.Lit(_ =>
        {
            // The flat layers are stacked at 0.08, 0.09 and from 0.11 up, each splash 0.004 above
            // the last, as layers at one height would flicker.
            b.Mat(new(2, 0.08f, 0), 4, 3.4f, Sludge.Shade(0.7f)).Mat(new(2, 0.09f, 0), 4, 2.5f, Sludge);
            for (var i = 0; i < 4; i++)
                b.Splash(new(0.5f + i, 0.11f + i * 0.004f, dice.Between(-1, 1)), dice.Between(0.3f, 0.7f), 0.16f, Toxic.Shade(0.85f), dice);
        }, 0.85f);
    }

    static void BuildCulvert(MeshBuilder b, Palette colors, Random dice)
    {
        b.Bare(_ => b.Mat(default, 4.6f, 5.6f, Iron));
        // Nine glowing slots from x -1.6 to 1.6 lie 0.006 above the deck, so that the iron does
        // not hide them.
        for (var i = -4; i <= 4; i++) b.Lit(_ => b.Mat(new(i * 0.4f, 0.006f, 0), 0.1f, 5.2f, Sludge), 0.7f);
        foreach (var side in Sides)
            b.Stand(new(0, 0, side * 3.1f), new(4.8f, 0.7f, 0.4f), Concrete).Hazard(new(0, 0.7f, side * 3.1f), 4.8f, 0.4f);
    }
}
