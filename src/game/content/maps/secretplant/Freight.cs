/*
 * Builds the goods and machines that stand in the yards, as static Piece values that other code
 * places. A field pairs a build method, which draws the mesh, with Box or Round shapes given
 * separately as plain numbers, so a change of size in one has to be repeated in the other. The
 * build methods take their random colours and offsets from the dice they are handed. Drum is the
 * shared part behind the loose drums, the two stacks and the spill, and Container is reused in the
 * container stack and on the crane. Static fields are initialised from top to bottom, so Container
 * has to stay above the fields that use it.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.SecretPlant.PlantColors;
using static Game.Content.Maps.SecretPlant.PlantEffects;

namespace Game.Content.Maps.SecretPlant;

/// <summary>What is stored in the plant's yards.</summary>
static class Freight
{
    /// <summary>
    /// One of these is drawn per build. Posts, rails and walls then use shades of that one paint.
    /// </summary>
    static readonly Color[] containerPaints = [Red, Blue, Orange, Teal, Yellow.Shade(0.9f), Steel];
    /// <summary>
    /// The same three numbers are written again in the Box of Container, and the height also in
    /// ContainerStack.
    /// </summary>
    static readonly Vector3 containerSize = new(6, 2.3f, 2.4f);

    public static readonly Piece Container = new Piece(BuildContainer) { IsAligned = true, Variants = 15 }.Box(6, 2.3f, 2.4f);
    /// <summary>
    /// The second container is raised by 2.3, the height of the first, so it rests on its roof. The
    /// small shift and the turn of 2 degrees keep the two from lining up exactly.
    /// </summary>
    public static readonly Piece ContainerStack = Container.With(Container, 0.3f, 0.05f, 2, height: 2.3f);

    /// <summary>Open at both ends: a way through.</summary>
    public static readonly Piece OpenContainer = new Piece(BuildOpenContainer) { Variants = 4 }
        .Box(6, 2.3f, 0.15f, 0, -1.25f)
        .Box(6, 2.3f, 0.15f, 0, 1.25f)
        .Roofed((b, _, dice) => b.CladBox(new(0, 2.3f, 0), new(6, 0.1f, 2.7f), new(Iron), dice, Sheets(Rust)), 6, 2.3f)
        .Alive(Pool(-3, 0, Toxic, 2.6f));

    public static readonly Piece Drums = new Piece(BuildDrums) { IsAligned = true, Variants = 5 }.Box(1.9f, 0.9f, 1.9f);

    /// <summary>
    /// The box follows from Stack: 2 × (0.9 + 0.42) is about 2.7 wide, 2 × (0.45 + 0.42) about 1.8
    /// deep, and an upper drum ends at 1 + 0.9 = 1.9. WasteStack uses the same numbers because it
    /// has the same layout.
    /// </summary>
    public static readonly Piece DrumStack = new Piece((b, _, dice) =>
        Stack(b, dice, dice.Any([Blue, Red, Teal])))
    { IsAligned = true, Variants = 4 }
        .Box(2.7f, 1.9f, 1.8f);

    public static readonly Piece WasteStack = new Piece((b, _, dice) => Stack(b, dice, Yellow, isWaste: true)) { Variants = 3 }
        .Box(2.7f, 1.9f, 1.8f);

    /// <summary>
    /// The solid part covers only the drum. The clearing, the glow and the motes are centred on z =
    /// -1.4, where BuildSpill pours the large puddle, and have to move with it.
    /// </summary>
    public static readonly Piece Spill = new Piece(BuildSpill) { Variants = 3 }
        .Round(1.1f, 0.8f)
        .Clearing(3, 3, 0, -1.4f)
        .Alive(Pool(0, -1.4f, Toxic, 3.2f) + Motes(new(0, 0, -1.4f), Toxic, 0.7f));

    public static readonly Piece Cases = new Piece(BuildCases) { IsAligned = true, Variants = 4 }.Box(2.3f, 1.8f, 1.6f);
    public static readonly Piece Pallets = new Piece(BuildPallets) { Variants = 3 }.Box(1.5f, 0.6f, 1.3f);
    public static readonly Piece CableDrum = new Piece(BuildCableDrum) { Variants = 3 }.Box(1.3f, 1.8f, 1.6f);
    public static readonly Piece PipeStack = new Piece(BuildPipeStack) { IsAligned = true }.Box(2.7f, 1.7f, 4);
    public static readonly Piece GasBottles = new Piece(BuildGasBottles) { IsAligned = true, Variants = 3 }.Box(2, 1.7f, 0.8f);
    public static readonly Piece Skip = new Piece(BuildSkip) { IsAligned = true }.Box(3, 0.9f, 1.7f);
    public static readonly Piece CoalHeap = new Piece(BuildCoalHeap) { Variants = 3, Scales = (0.9f, 1.2f) }.Round(4.2f, 1.9f);

    /// <summary>Stands astride 14 units along x, with a container on its hook.</summary>
    public static readonly Piece GantryCrane = new Piece(BuildGantry)
        .Box(0.9f, 5, 4.4f, -7)
        .Box(0.9f, 5, 4.4f, 7)
        .With(Container, 2.5f, 0, 8, height: 2.5f)
        .Alive(Beacon(new(-7, 6.2f, -1), Alarm) + Shine(new(-3.5f, 5.2f, -1.3f), Sodium, 5));

    /// <summary>
    /// A drum 0.9 high with a radius of 0.42, standing on foot. The lid lies 0.01 above the end and
    /// the band is 0.015 wider than the wall, so neither coincides with the surface behind it.
    /// Stack and BuildSpill rely on both measurements.
    /// </summary>
    static void Drum(MeshBuilder b, Vector3 foot, Color paint) => b
        .Cone(foot, 0.42f, 0.42f, 0.9f, 8, paint, paint.Shade(0.7f))
        .Disc(foot + new Vector3(0, 0.91f, 0), 0.34f, 8, paint)
        .OpenEnded(_ => b.Cone(foot + new Vector3(0, 0.35f, 0), 0.435f, 0.435f, 0.2f, 8, paint.Shade(0.55f)));

    static void BuildContainer(MeshBuilder b, Palette colors, Random dice)
    {
        var paint = dice.Any(containerPaints);
        b.CladBox(default, containerSize, Sheets(paint), dice, Sheets(paint));
        // Posts reach 0.04 beyond the walls (2.93 + 0.11 against 3) and 0.06 above them, so they
        // stand out as a frame and don't share a plane with the cladding.
        foreach (var (x, z) in Corners) b.Stand(new(x * 2.93f, 0, z * 1.13f), new(0.22f, 2.36f, 0.22f), paint.Shade(0.65f));
        foreach (var side in Sides) b.Box(new(0, 2.26f, side * 1.16f), new(6, 0.16f, 0.16f), paint.Shade(0.7f));
        // Next excludes its upper bound, so the number runs from 10 to 98 and has two digits. It
        // is painted 0.02 in front of the wall at z = -1.2.
        b.Upright(new(1.7f, 1.4f, -1.22f), _ => b.Stencil(default, $"{dice.Next(10, 99)}", 0.7f, White));
        b.SnowCap(new(dice.Between(-1.4f, 1.4f), 2.3f, 0.2f), 1.5f, 0.8f, dice);
    }

    static void BuildOpenContainer(MeshBuilder b, Palette colors, Random dice)
    {
        b.Bare(_ => b.Mat(default, 6, 2.5f, Timber.Shade(0.8f)));
        foreach (var side in Sides) b.CladBox(new(0, 0, side * 1.25f), new(6, 2.3f, 0.15f), Sheets(Rust), dice);
        // A trail of puddles from x = -1 to x = -5, alternating between z = -0.25 and 0.25. The
        // container ends at x = -3, so the last three lie outside. The lambda captures the loop
        // variable itself, which is right only as long as Lit runs it before the next round.
        for (var i = 0; i < 6; i++)
            b.Lit(_ => b.Splash(new(-1 - i * 0.8f, 0.012f, i % 2 * 0.5f - 0.25f), 0.28f, 0.15f, Sludge, dice));
    }

    static void BuildDrums(MeshBuilder b, Palette colors, Random dice)
    {
        var paint = dice.Any([Blue, Red, Yellow, Teal]);
        // Neighbours stand 0.96 apart and are 0.84 wide. The jitter along x can take at most 0.12
        // from that gap, so the walls touch at worst. About one drum in four is rusty instead of
        // painted.
        foreach (var (x, z) in Corners)
            Drum(b, new(x * 0.48f + dice.Between(-0.06f, 0.06f), 0, z * 0.48f), dice.Next(4) == 0 ? Rust : dice.Vary(paint, 0.08f));
    }

    static void Stack(MeshBuilder b, Random dice, Color paint, bool isWaste = false)
    {
        // Two rows of three: i % 3 picks the column and the integer division i / 3 the row. For i
        // = 4 that gives x = 0 and z = 0.45.
        for (var i = 0; i < 6; i++) Drum(b, new((i % 3 - 1) * 0.9f, 0, i / 3 * 0.9f - 0.45f), dice.Vary(paint, 0.1f));
        // The board lies on the lower drums at 0.9 and is 0.1 thick, which is why the upper drums
        // start at y = 1.
        b.Stand(new(0, 0.9f, 0), new(2.6f, 0.1f, 1.5f), Timber);
        for (var i = -1; i <= 1; i++)
        {
            var foot = new Vector3(i * 0.88f, 1, dice.Between(-0.3f, 0.3f));
            Drum(b, foot, dice.Vary(paint, 0.1f));
            if (isWaste) b.Trefoil(foot + new Vector3(0, 0.9f, 0), 0.34f);
        }
    }

    /// <summary>
    /// The drum is tipped over so that its axis runs from z = 0.45 to -0.45, and raised by its
    /// radius of 0.42 so that it lies on the ground. The small bright puddle is 0.006 above the
    /// large one, or the two would share a plane.
    /// </summary>
    static void BuildSpill(MeshBuilder b, Palette colors, Random dice) => b
        .Within(new(0, 0.42f, 0.45f), 0, _ => Drum(b, default, Yellow), pitch: -90)
        .Lit(_ => b
            .Splash(new(0, 0.008f, -1.4f), 1.6f, 1.3f, Sludge, dice)
            .Splash(new(0, 0.014f, -1.1f), 0.8f, 0.8f, Toxic, dice)
            .Upright(new(0, 0.42f, -0.46f), _ => b.Disc(default, 0.33f, 8, Toxic)), 0.9f);

    static void BuildCases(MeshBuilder b, Palette colors, Random dice)
    {
        var paint = dice.Any([Olive, Timber, Steel]);
        void Case(Vector3 foot, Vector3 size) => b.Within(foot, dice.Between(-7, 7), _ =>
        {
            b.Stand(default, size, dice.Vary(paint, 0.08f));
            // Straps have the size of the case with X replaced, plus 0.04 all round. A case of
            // 1.08 by 0.95 by 1.55 gets straps of 0.12 by 0.99 by 1.59, which stick out 0.02 at
            // front and back.
            foreach (var side in Sides) b.Stand(new(side * size.X * 0.3f, 0, 0), size with { X = 0.08f } + new Vector3(0.04f),
                paint.Shade(0.6f));
            b.Upright(new(0, size.Y / 2, -size.Z / 2), _ => b.Mat(default, 0.35f, 0.28f, Yellow));
        });
        foreach (var side in Sides) Case(new(side * 0.58f, 0, 0), new(1.08f, 0.95f, 1.55f));
        // Stands at 0.95, the height of the two lower cases, and ends at 1.8, the height given to
        // the box of Cases.
        Case(new(0, 0.95f, 0), new(1.8f, 0.85f, 1.2f));
    }

    static void BuildPallets(MeshBuilder b, Palette colors, Random dice)
    {
        // A pallet is 0.14 of base and 0.06 of boards, hence the step of 0.2. Three make the 0.6
        // of the box.
        for (var level = 0; level < 3; level++)
            b.Within(new(0, level * 0.2f, 0), dice.Between(-14, 14), _ =>
            {
                b.Stand(default, new(1.3f, 0.14f, 1.15f), Timber.Shade(0.5f));
                for (var i = 0; i < 4; i++) b.Stand(new(0, 0.14f, i * 0.33f - 0.5f), new(1.5f, 0.06f, 0.24f), dice.Vary(Timber, 0.1f));
            });
    }

    static void BuildCableDrum(MeshBuilder b, Palette colors, Random dice)
    {
        b.Rod(new(-0.55f, 0.9f, 0), new(0.55f, 0.9f, 0), 0.65f, dice.Any([Copper, Soot, Red]), 10);
        foreach (var side in Sides) b.Wheel(new(side * 0.58f, 0.9f, 0), 0.92f, 0.14f, Timber, Timber.Shade(0.7f));
    }

    static void BuildPipeStack(MeshBuilder b, Palette colors, Random dice)
    {
        var paint = dice.Any([Rust, Concrete]);
        for (var i = 0; i < 5; i++)
        {
            // Even i lie in the lower row at x = -0.92, 0 and 0.92, odd i in the gaps above at x =
            // -0.46 and 0.46. The random z leaves the pipe ends uneven.
            var (color, foot) = (dice.Vary(paint, 0.1f), new Vector3(i * 0.46f - 0.92f, 0.45f + i % 2 * 0.8f, dice.Between(1.8f, 2.2f)));
            // The profile lists radius and height: out to the wall, along its 4 units, in to the
            // rim at 0.35 and back to a point at 3.4. That hollow of 0.6 makes a closed shape look
            // like an open pipe.
            b.Upright(foot, _ => b.Vessel(default, 8, (0, 0, Soot), (0.46f, 0, Soot), (0.46f, 4, color), (0.35f, 4, color.Shade(1.2f)),
                (0, 3.4f, Soot)));
        }
    }

    static void BuildGasBottles(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(2.1f, 0.12f, 0.8f), Iron).Stand(new(0, 0.9f, 0), new(2.04f, 0.1f, 0.6f), Yellow);
        foreach (var side in Sides) b.Stand(new(side * 1.02f, 0, 0), new(0.08f, 1.7f, 0.6f), Iron);
        for (var i = 0; i < 4; i++)
        {
            var paint = dice.Any([Blue, Red, White]);
            // Radius over height: a straight wall to 1.35, a shoulder to 1.55 and a copper tip at
            // 1.8. Bottles are 0.46 wide and 0.48 apart, so they don't touch.
            b.Vessel(new(i * 0.48f - 0.72f, 0, 0), 6, (0.23f, 0, paint), (0.23f, 1.35f, paint), (0.08f, 1.55f, paint), (0, 1.8f, Copper));
        }
    }

    static void BuildSkip(MeshBuilder b, Palette colors, Random dice)
    {
        // The box is placed by its centre, so 0.4 is half its height. The last argument widens the
        // top: 2.4 × 1.27 and 1.6 × 1.08 give about the 3 by 1.7 of the box of Skip.
        b.Box(new(0, 0.4f, 0), new(2.4f, 0.8f, 1.6f), dice.Any([Orange, Teal]), new Vector2(1.27f, 1.08f))
            .Mat(new(0, 0.8f, 0), 2.8f, 1.5f, Soot);
        for (var i = 0; i < 7; i++)
            b.Within(new(i * 0.33f - 1, 0.82f, dice.Between(-0.3f, 0.3f)), dice.Next(180), _ =>
                b.Box(default, new(0.9f, 0.14f, 0.3f), dice.Any([Rust, Steel, Timber])), roll: dice.Between(-15, 15));
    }

    static void BuildCoalHeap(MeshBuilder b, Palette colors, Random dice) => b
        .Splash(default, 3.3f, 3.1f, Cinders.Color.Shade(0.75f), dice)
        .Bare(_ => b.Blob(default, new(2.3f, 2, 2.3f), Soot.Shade(1.5f), dice.Next(), 0.16f, 8, 10, 0.2f))
        .SnowCap(new(0, 1.9f, 0.1f), 0.9f, 0.8f, dice);

    static void BuildGantry(MeshBuilder b, Palette colors, Random dice) => b.Bare(_ =>
    {
        // Legs lean inwards from z = 1.9 at the foot to 0.7 at the top, where the two long girders
        // run.
        foreach (var (x, z) in Corners) b.Beam(new(x * 7, 0.6f, z * 1.9f), new(x * 7, 5.6f, z * 0.7f), 0.42f, Yellow);
        foreach (var side in Sides)
        {
            b.Stand(new(side * 7, 0, 0), new(0.9f, 1.7f, 4.4f), Iron, 0.85f).Box(new(side * 7, 5.7f, 0), new(0.7f, 0.6f, 2), Yellow);
            b.Box(new(0, 5.7f, side * 0.7f), new(15, 0.5f, 0.34f), Yellow);
            // The slings end at y = 4.8, the roof of the hanging container: GantryCrane places it
            // at x = 2.5 and 2.5 high, and it is 2.3 tall. Move both together.
            b.Beam(new(2.5f, 5.6f, 0), new(2.5f + side * 2.4f, 4.8f, 0), 0.07f, Soot);
        }
        b.Upright(new(0, 5.7f, -0.87f), _ => b.Hazard(default, 15, 0.45f)).Box(new(2.5f, 6, 0), new(1.6f, 0.5f, 1.8f), Red);
        // The lit box is narrower than the cab but reaches z = -1.3, 0.05 further forward, so it
        // shows as a window in the front alone.
        b.Box(new(-3.5f, 5, -0.7f), new(1.4f, 1.2f, 1.1f), White).Lit(_ => b.Box(new(-3.5f, 5.1f, -0.8f), new(1.2f, 0.6f, 1), Sodium));
    });
}
