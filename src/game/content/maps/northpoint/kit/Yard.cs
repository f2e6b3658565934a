/*
 * Holds the props, ground marks and fences that several places share, together with helpers that
 * draw parts such as trunks, awnings, flags and antlers into another model. Builders work around
 * the origin with the ground at 0, and fronts look towards -z. Many shapes overlap or stick out by
 * a hair so that two faces do not lie in one plane and the upper one stays visible; the small
 * offsets are therefore part of the design. Tent and Writing make a new Piece at each call, while
 * the fields are made once.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>What lies around in the yards and camps of more than one place.</summary>
static class Yard
{
    public static readonly Piece OilDrum = new Piece((b, _, dice) => Drum(b, default, dice)) { Variants = 6 }.Round(0.8f, 0.9f);
    public static readonly Piece DrumStack = new Piece(BuildDrumStack) { Variants = 3 }.Box(1.7f, 1.9f, 1.7f);
    public static readonly Piece Tyre = new((b, _, dice) => Tyres(b, default, 1, 0.29f, dice));
    public static readonly Piece TyreStack = new Piece(BuildTyreStack).Round(1.9f, 1.7f);
    public static readonly Piece Pallet = new((b, colors, dice) => PalletBoards(b, colors, dice));
    public static readonly Piece Cargo = new Piece(BuildCargo) { Variants = 5 }.Box(1.7f, 1.7f, 1.5f);
    public static readonly Piece Firewood = new Piece((b, c, d) => b.WoodPile(c, d)).Box(2.2f, 0.9f, 1.2f);
    /// <summary>
    /// The solid box follows from Logs: the bottom row is about 2.8 wide, and the third row's
    /// trunks end at 0.36 + 2 * 0.6 + 0.37 = 1.93. Change it with the rows or the length.
    /// </summary>
    public static readonly Piece LogPile = new Piece((b, _, dice) => Logs(b, dice, rows: 3, length: 5.5f)).Box(2.8f, 1.9f, 5.5f);
    public static readonly Piece Log = new Piece((b, _, dice) => Trunk(b, dice, new(0, 0.32f, 0), 0.34f, 2.6f)).Box(0.7f, 0.65f, 2.6f);
    public static readonly Piece HayBale = new Piece((b, _, dice) => b.HayBale(dice)).Box(1.4f, 1.7f, 1.7f);
    public static readonly Piece HayCart = new Piece((b, c, d) => b.Cart(c, d)).Box(1.8f, 1.6f, 2.4f);
    public static readonly Piece PicnicTable = new Piece(BuildPicnicTable).Box(2.1f, 0.8f, 1.9f);
    public static readonly Piece VegetableBed = new Piece((b, c, d) => b.VegetableBed(c, d)).Clearing(3.4f, 2.6f);
    public static readonly Piece Washing = new Piece((b, c, d) => b.ClothesLine(c, d)).Clearing(4.5f, 1.5f);
    public static readonly Piece Well = new Piece((b, c, d) => b.Well(c, d)).Round(2.2f, 2.4f);
    public static readonly Piece TrafficCone = new(BuildTrafficCone);
    /// <summary>
    /// The fire and the smoke are placed in the model's own coordinates, above the logs that meet
    /// at a height of 0.5.
    /// </summary>
    public static readonly Piece Campfire = new Piece(BuildCampfire)
        .Round(1.3f, 0.45f)
        .Alive(Ambience.Fire(new(0, 0.3f, 0)))
        .Alive(Ambience.Smoke(new(0, 1.4f, 0), 0.6f));

    // Flat things, also for strewing.
    public static readonly Piece Stain = new(BuildStain) { Variants = 5, Scales = (0.6f, 1.2f) };
    public static readonly Piece Crack = new(BuildCrack) { Variants = 5 };
    public static readonly Piece Litter = new(BuildLitter) { Variants = 6 };
    public static readonly Piece Chips = new((b, _, dice) => Flecks(b, dice, [Sawdust.Color, Soil.Color], 0.11f, 0.26f)) { Variants = 4 };
    public static readonly Piece Straw = new((b, _, dice) => Flecks(b, dice, [Hay], 0.05f, 0.55f)) { Variants = 4 };
    public static readonly Piece FallenLeaves =
        new((b, _, dice) => Flecks(b, dice, [Soil.Color, Sawdust.Color, Rgb(0xA5703A)], 0.15f, 0.2f)) { Variants = 4 };

    public static readonly Fence Hedge = new(BuildHedge, 1.7f, 1.2f, 2.4f);
    public static readonly Fence WireFence = new(BuildWireFence, 2, Length: 3);

    /// <summary>
    /// Static fields are set from top to bottom, so this is still null while the pieces above are
    /// made. Their builders can read it only because they run later than that.
    /// </summary>
    static readonly Color[] drumPaints = [Red, Blue, Rust, Green, Yellow];

    /// <summary>A pile of trunks that lie along z.</summary>
    public static void Logs(MeshBuilder b, Random dice, int rows, float length)
    {
        // A row has one trunk less than the row below: 3 rows give 4, 3 and 2 trunks. Halving rows
        // - row as a float centres the row, so the trunks of the next one rest in the gaps.
        for (var row = 0; row < rows; row++)
            for (var i = 0; i <= rows - row; i++)
                Trunk(b, dice, new((i - (rows - row) / 2f) * 0.7f, 0.36f + row * 0.6f, dice.Between(-0.25f, 0.25f)), 0.37f, length);
    }

    /// <summary>A trunk along z with sawn ends.</summary>
    public static void Trunk(MeshBuilder b, Random dice, Vector3 center, float radius, float length)
    {
        var half = new Vector3(0, 0, length / 2);
        b.Rod(center - half, center + half, radius, dice.Vary(Bark, 0.14f), 7);
        // A thinner, paler rod that is 1% longer pokes out of both ends, so the bark shows as a
        // ring around the cut wood. At a length of 5.5 it sticks out by 0.0275.
        b.Rod(center - half * 1.01f, center + half * 1.01f, radius * 0.8f, dice.Vary(CutWood), 7);
    }

    /// <summary>A brick chimney, 2 high, that hangs down from the point of its top.</summary>
    public static void Chimney(MeshBuilder b, Random dice, Vector3 top)
    {
        // The shaft starts 2 below the top and is 1.85 high, so it ends where the cap begins, 0.15
        // below the top. The cap reaches 0.03 above it, where the dark opening lies.
        b.CladBox(top - new Vector3(0, 2, 0), new(0.8f, 1.85f, 0.8f), Brickwork, dice);
        b.Stand(top - new Vector3(0, 0.15f, 0), new(1, 0.18f, 1), Concrete);
        b.Mat(top + new Vector3(0, 0.03f, 0), 0.55f, 0.55f, Rubber);
    }

    /// <summary>A striped cloth roof over a shop window; the point is the middle of its upper edge.</summary>
    public static void Awning(MeshBuilder b, Vector3 at, float width, Color color) => b.Within(at, 0, _ =>
    {
        // Doubling and adding one keeps the count odd, so both outer stripes get the colour and
        // not the cream. A width of 6 gives 6 * 2 + 1 = 13 stripes, and one below 0.9 gives a
        // single stripe.
        var stripes = (int)(width / 0.9f) * 2 + 1;
        for (var i = 0; i < stripes; i++)
        {
            // The x is the middle of the stripe: with 13 stripes over a width of 6 the first lies
            // at 0.23 - 3 = -2.77.
            var (x, paint) = ((i + 0.5f) * width / stripes - width / 2, i % 2 == 0 ? color : Cream);
            b.Box(new(x, 0, -0.6f), new(width / stripes, 0.06f, 1.2f), paint);
            // The hanging edge sits at z = -1.2, just where the cloth above ends, and tilts with
            // it.
            b.Box(new(x, -0.11f, -1.2f), new(width / stripes, 0.26f, 0.05f), paint);
        }
    }, pitch: -22);

    /// <summary>A clock's face that looks towards -z.</summary>
    public static void Dial(MeshBuilder b, Vector3 at, float radius)
    {
        // The x and y are parts of the radius, but the distance to the front is in plain units.
        // The rim, the face and the hands use 0.1, 0.14 and 0.16, so that each covers the one
        // behind it at any radius.
        Vector3 Front(float by, float x = 0, float y = 0) => at + new Vector3(x * radius, y * radius, -by);
        b.Rod(at, Front(0.1f), radius * 1.15f, Iron, 12).Rod(at, Front(0.14f), radius, Cream, 12);
        b.Beam(Front(0.16f), Front(0.16f, 0, 0.8f), 0.07f, Iron);
        b.Beam(Front(0.16f), Front(0.16f, 0.5f, -0.2f), 0.08f, Iron);
    }

    public static void Flag(MeshBuilder b, Vector3 foot, float height, Color cloth)
    {
        b.Cone(foot, 0.08f, 0.05f, height, 6, Cream);
        b.Blob(foot + new Vector3(0, height, 0), new(0.13f), Brass);
        for (var i = 0; i < 4; i++)
        {
            // The sway grows from 0 at the pole to 0.48 at the free end, so the cloth stays
            // attached while its end flutters.
            b.Sway = i * 0.16f;
            // Strips are 0.46 wide but 0.4 apart; the overlap hides gaps when neighbours sway by
            // different amounts. Every second strip is set back by 0.05 to keep the overlapping
            // faces apart.
            b.Box(foot + new Vector3(0.25f + i * 0.4f, height - 0.65f, i % 2 * 0.05f), new(0.46f, 1, 0.06f), i == 1 ? Cream : cloth);
        }
        // Sway stays set on the builder, so without this the shapes that the caller adds next
        // would flutter too.
        b.Sway = 0;
    }

    /// <summary>Antlers that spread to both sides of a point.</summary>
    public static void Antlers(MeshBuilder b, Vector3 at, float size)
    {
        foreach (var side in Sides)
        {
            // Mirrors the point for the side, leans it back by a fifth of its height and scales
            // it. At size 0.7, (0.55, 0.95) on the positive side lies 0.385 across, 0.665 up and
            // 0.133 towards -z.
            Vector3 At(float x, float y) => at + new Vector3(side * x, y, -0.2f * y) * size;
            b.Beam(at, At(0.45f, 0.35f), 0.08f * size, Cream);
            b.Beam(At(0.45f, 0.35f), At(0.55f, 0.95f), 0.06f * size, Cream);
            b.Beam(At(0.25f, 0.2f), At(0.18f, 0.6f), 0.05f * size, Cream);
            b.Beam(At(0.47f, 0.5f), At(0.85f, 0.7f), 0.05f * size, Cream);
        }
    }

    /// <summary>A ridge tent with its opening towards -z.</summary>
    public static Piece Tent(Color cloth, float width = 2.8f, float depth = 3.2f) => new Piece((b, colors, _) =>
    {
        const float height = 1.95f;
        // Negative, as the opening looks towards -z: a depth of 3.2 gives -1.6. Its negation is
        // the back.
        var front = -depth / 2;
        // The roof's ridge runs along x, so the depth is given as its first size and a quarter
        // turn brings the ridge onto z.
        b.Within(default, 90, _ => b.Roof(default, new(depth, height, width), cloth, gable: cloth.Shade(0.88f)));
        // A dark triangle 0.02 in front of the gable stands for the opening.
        b.Triangle(new(-0.6f, 0, front - 0.02f), new(0, 1.5f, front - 0.02f), new(0.6f, 0, front - 0.02f), Rubber);
        b.Beam(new(0, height, front - 0.2f), new(0, height, 0.2f - front), 0.09f, Cream);
        foreach (var side in Sides)
        {
            b.Beam(new(0, 1.55f, front), new(side * 0.8f, 0.1f, front - 0.15f), 0.16f, cloth.Shade(1.2f));
            // Multiplying by end mirrors the ropes to the back: with front = -1.6 they run from z
            // = -1.6 to -2.6 and from 1.6 to 2.6.
            foreach (var end in Sides) b.Beam(new(0, height, end * front), new(side * width * 0.45f, 0, end * (front - 1)), 0.03f, Cream);
        }
        b.Mat(new(0, 0, front - 0.5f), 1.3f, 0.9f, colors.DarkWood);
    })
    { Variants = 1 }.Box(width * 0.8f, 1.8f, depth);

    /// <summary>A line of text on the ground.</summary>
    public static Piece Writing(string text, float height) =>
        new((b, _, _) => b.Within(new(0, FloorHeight, 0), 0, _ => b.Letters(text, default, height, Cream), pitch: 90)) { Variants = 1 };

    /// <summary>A board with a line of text, which leans back to face the camera.</summary>
    public static MeshBuilder Signboard(this MeshBuilder b, string text, Vector3 center, float height, Color ink) =>
        b.Within(center, 0, _ => b
            .Box(default, new(Lettering.WidthOf(text, height) + height * 0.6f, height * 1.7f, 0.08f), Cream)
            .Letters(text, new(0, 0, -0.05f), height, ink), pitch: 20);

    /// <summary>A patch of a colour that lies flat, with an irregular edge.</summary>
    public static void Splash(MeshBuilder b, Random dice, float radius, Color color, float lift = 0) => b.Flat(
        [.. Enumerable.Range(0, 9).Select(i => GroundPose.Heading(i * 40) * radius * dice.Between(0.65f, 1.1f))], lift + 0.002f, color);

    /// <summary>
    /// The band is 0.02 wider than the drum, which is what makes it show. It is cream in one roll
    /// of two and else a darker shade of the paint.
    /// </summary>
    static void Drum(MeshBuilder b, Vector3 foot, Random dice)
    {
        var paint = dice.Any(drumPaints);
        b.Cone(foot, 0.38f, 0.38f, 0.9f, 9, paint, paint.Shade(0.8f));
        b.Disc(foot + new Vector3(0.18f, 0.91f, 0), 0.07f, 5, Steel);
        b.Cone(foot + new Vector3(0, 0.32f, 0), 0.4f, 0.4f, 0.26f, 9, dice.Next(2) == 0 ? Cream : paint.Shade(0.75f));
    }

    static void BuildDrumStack(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var (x, z) in Corners) Drum(b, new(x * 0.42f, 0, z * 0.42f), dice);
        b.Stand(new(0, 0.9f, 0), new(1.6f, 0.08f, 1.6f), colors.Wood);
        // Skips the first corner, so three drums stand on the board and one place is empty. They
        // start at 0.98, the top of the board: 0.9 for the lower drums and 0.08 for its thickness.
        foreach (var (x, z) in Corners[1..]) Drum(b, new(x * 0.4f, 0.98f, z * 0.4f), dice);
    }

    static void Tyres(MeshBuilder b, Vector3 foot, int count, float height, Random dice)
    {
        for (var i = 0; i < count; i++)
        {
            var at = foot + new Vector3(dice.Between(-0.06f, 0.06f), i * height, dice.Between(-0.06f, 0.06f));
            // A tyre is 0.03 lower than the step to the next, which leaves a dark groove between
            // them.
            b.Cone(at, 0.45f, 0.5f, height - 0.03f, 8, dice.Vary(Rubber.Shade(1.25f), 0.15f));
            // The hole is drawn just over the top tyre alone, since the others are covered.
            if (i == count - 1) b.Disc(at + new Vector3(0, height - 0.02f, 0), 0.27f, 8, Rubber.Shade(0.5f));
        }
    }

    static void BuildTyreStack(MeshBuilder b, Palette colors, Random dice)
    {
        // Each stack has four tyres, but the step shrinks from 0.43 to 0.41 and 0.39, so the tops
        // end at different heights, 1.69, 1.61 and 1.53.
        for (var i = 0; i < 3; i++) Tyres(b, Directions.OnGround(i * 120) * 0.55f, 4, 0.43f - i * 0.02f, dice);
    }

    static void PalletBoards(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides) b.Stand(new(0, 0, side * 0.6f), new(1.7f, 0.1f, 0.16f), colors.DarkWood);
        // Five boards of 0.26 at steps of 0.36 leave gaps of 0.1 and span 1.7, the length of the
        // two beams below. Their top at 0.15 is where BuildCargo sets its first crates.
        for (var i = -2; i <= 2; i++) b.Stand(new(i * 0.36f, 0.1f, 0), new(0.26f, 0.05f, 1.5f), dice.Vary(colors.Wood, 0.1f));
    }

    static void BuildCargo(MeshBuilder b, Palette colors, Random dice)
    {
        PalletBoards(b, colors, dice);
        // Crates 0 to 3 fill the corners of the lower layer and 4 to 6 those of the upper one, at
        // 0.15 + 0.78 = 0.93; the last corner stays empty.
        for (var i = 0; i < 7; i++)
        {
            var (x, z) = Corners[i % 4];
            var foot = new Vector3(x * 0.41f, 0.15f + i / 4 * 0.78f, z * 0.36f);
            b.Stand(foot, new(0.78f, 0.76f, 0.68f), dice.Vary(Rgb(0xB98E58), 0.1f));
            // The strip is 0.01 higher than the crate and 0.02 deeper, so it shows on the top, the
            // front and the back.
            b.Stand(foot + new Vector3(0, 0.4f, 0), new(0.14f, 0.37f, 0.7f), Cream);
        }
    }

    static void BuildPicnicTable(MeshBuilder b, Palette colors, Random dice)
    {
        b.CladBox(new(0, 0.7f, 0), new(2.1f, 0.1f, 0.9f), new(colors.DarkWood), dice, new(colors.Wood, Pattern.Planks));
        // One pass adds a bench on a side along z and a pair of supports on a side along x. The
        // low bar is 0.38 high to carry the benches, and the post 0.7 to carry the table top.
        foreach (var side in Sides)
        {
            b.Stand(new(0, 0.38f, side * 0.8f), new(2.1f, 0.08f, 0.34f), colors.Wood);
            b.Stand(new(side * 0.75f, 0, 0), new(0.12f, 0.38f, 1.8f), colors.DarkWood);
            b.Stand(new(side * 0.75f, 0, 0), new(0.13f, 0.7f, 0.5f), colors.DarkWood);
            b.Disc(new(side * 0.55f, 0.83f, 0), 0.18f, 8, Cream);
        }
        b.Cone(new(0, 0.8f, 0.1f), 0.09f, 0.05f, 0.32f, 6, Green);
    }

    /// <summary>
    /// The cream band follows the slope of the cone about 0.01 outside it; at its foot the cone has
    /// a radius of 0.123 and the band 0.135.
    /// </summary>
    static void BuildTrafficCone(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(0.46f, 0.05f, 0.46f), Orange)
        .Cone(default, 0.19f, 0.04f, 0.58f, 6, Orange)
        .Cone(new(0, 0.26f, 0), 0.135f, 0.1f, 0.13f, 6, Cream);

    static void BuildCampfire(MeshBuilder b, Palette colors, Random dice)
    {
        Splash(b, dice, 1.2f, Cinders.Color);
        // The index is also the seed of the shape, so the nine stones differ from each other but
        // keep their shapes from build to build.
        for (var i = 0; i < 9; i++) b.Blob(Directions.OnGround(i * 40) * 0.72f, new(0.24f), dice.Vary(colors.Rock, 0.15f), i, 0.2f, 3, 5);
        for (var i = 0; i < 5; i++) b.Rod(Directions.OnGround(i * 72) * 0.5f, new(0, 0.5f, 0), 0.08f, Bark.Shade(0.7f), 5);
        b.Glowing(1, _ => b.Cone(default, 0.36f, 0, 0.65f, 5, Orange));
    }

    /// <summary>
    /// The lift is rolled from four steps of 0.001, so that stains which overlap seldom lie at the
    /// same height and flicker.
    /// </summary>
    static void BuildStain(MeshBuilder b, Palette colors, Random dice) =>
        Splash(b, dice, 0.6f, Rgb(0x56575B), lift: 0.016f + dice.Next(4) * 0.001f);

    static void BuildCrack(MeshBuilder b, Palette colors, Random dice)
    {
        var at = Vector3.Zero;
        for (var i = 0; i < 4; i++)
        {
            // The same angle must turn the piece of crack and move the point, or the pieces come
            // apart. A piece reaches from 0.02 behind its start to 0.52 ahead, while the point
            // moves on by 0.5, so the joints overlap.
            var yaw = dice.Between(-50, 50);
            b.Within(at, yaw, _ => b.Mat(new(0, 0, 0.25f), 0.05f, 0.54f, Cinders.Color));
            at += Directions.OnGround(yaw) * 0.5f;
        }
        b.GrassTuft(colors, dice);
    }

    static void BuildLitter(MeshBuilder b, Palette colors, Random dice)
    {
        b.Mat(default, 0.32f, 0.42f, dice.Any([Cream, Khaki]));
        b.Rod(new(0.5f, 0.07f, 0.3f), new(0.7f, 0.07f, 0.42f), 0.07f, dice.Any(drumPaints), 5);
    }

    static void Flecks(MeshBuilder b, Random dice, Color[] tones, float width, float length)
    {
        // Each fleck lies 0.001 above the one before, so that crossing flecks do not flicker. Half
        // a turn covers all directions, since a rectangle looks the same after 180 degrees.
        for (var i = 0; i < 7; i++)
            b.Within(new(dice.Between(-0.8f, 0.8f), i * 0.001f, dice.Between(-0.8f, 0.8f)), dice.Next(180),
                _ => b.Mat(default, width, length, dice.Any(tones, 0.1f)));
    }

    static void BuildHedge(MeshBuilder b, Palette colors, Random dice)
    {
        // Runs from x = -0.15 to 2.55, past both ends of the 2.4 long section, so that
        // neighbouring sections grow into each other.
        b.Pillow(new(1.2f, 0.82f, 0), new(2.7f, 1.66f, 1.25f), dice.Vary(Ivy.Shade(0.92f), 0.04f), 0.2f, 0.92f, 0.8f);
        for (var i = 0; i < 3; i++)
            b.Blob(new(0.4f + i * 0.8f, 1.42f, dice.Between(-0.2f, 0.2f)), new(0.62f, 0.42f, 0.55f), dice.Vary(Ivy, 0.1f), dice.Next(),
                0.2f, 3, 5);
    }

    /// <summary>Sheets up to the chest, so that it looks like the cover that it is, and wire above.</summary>
    static void BuildWireFence(MeshBuilder b, Palette colors, Random dice)
    {
        // The post stands only at the start of a section; the next section brings the post for the
        // far end. The sheet runs from 0.1 to 2.9, so its edge hides in the 0.26 wide post, and
        // the wires go the full 3 to meet the next ones.
        b.Stand(default, new(0.26f, 2.3f, 0.3f), Concrete);
        b.CladBox(new(1.5f, 0, 0), new(2.8f, 1.7f, 0.14f), new(dice.Vary(Rgb(0x74857F)), Pattern.Corrugated with { Width = 0.4f }), dice);
        foreach (var y in new[] { 1.95f, 2.2f }) b.Rod(new(0, y, 0), new(3, y, 0), 0.025f, Iron, 3);
    }
}
