/*
 * Models the loose objects that several places share, such as drums, crates, lamps and snowmen,
 * and offers helpers for paving yards and laying snow. A static Piece pairs a build method with
 * settings such as its footprint, variants and effects, and the layout code of a place hands these
 * shared pieces to its Site. A build method draws into the MeshBuilder around its own origin and
 * takes random choices from the dice it is given. Within, Paired and Glowing take a callback that
 * goes on drawing with the same builder, so a placement, mirroring or glow covers what is drawn
 * inside it.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.Siberia.Paints;

namespace Game.Content.Maps.Siberia;

/// <summary>What stands about in the yards of more than one place.</summary>
static class Props
{
    public static readonly Piece Drum = new Piece((b, _, dice) => b.OilDrum(default, dice.Any([Blue, Red, Olive, Rust]), dice))
    { Variants = 6 }.Round(0.85f, 0.9f);

    /// <summary>
    /// Blue is listed twice, so an even pick among the four entries gives it two chances in four.
    /// </summary>
    public static readonly Piece DrumStack = DrumsOf([Blue, Blue, Red, Rust]);

    /// <summary>
    /// The fire starts at 0.95, just over the ember disc that BuildBrazier draws at 0.91. A brazier
    /// of another height needs both moved.
    /// </summary>
    public static readonly Piece Brazier = new Piece(BuildBrazier).Round(0.85f, 0.9f).Alive(Ambience.Fire(new(0, 0.95f, 0), 0.9f));

    /// <summary>
    /// The two effects are joined with +, so the piece gets both: fire among the logs at 0.3 and
    /// smoke higher up at 1.
    /// </summary>
    public static readonly Piece Campfire = new Piece(BuildCampfire).Clearing(2, 2)
        .Alive(Ambience.Fire(new(0, 0.3f, 0)) + Ambience.Smoke(new(0, 1, 0), 0.7f));

    public static readonly Piece Firewood = new Piece(BuildFirewood).Box(2.6f, 1.7f, 1.1f);
    public static readonly Piece LogStack = new Piece(BuildLogStack).Box(5, 1.8f, 2.5f);
    public static readonly Piece Crates = new Piece(BuildCrates) { Variants = 3 }.Box(2.2f, 2, 1.2f);
    public static readonly Piece AmmoBoxes = new Piece(BuildAmmoBoxes) { Variants = 3 }.Box(1.9f, 1.7f, 1.3f);
    public static readonly Piece Tarp = new Piece(BuildTarp) { Variants = 4 }.Box(2.8f, 1.8f, 2);
    public static readonly Piece Tyres = new Piece(BuildTyres).Round(1.3f, 1.7f);
    public static readonly Piece Pallet = new((b, _, dice) => b.PalletAt(default, dice));
    public static readonly Piece CableReel = new Piece(BuildCableReel).Box(1.3f, 1.8f, 1.7f);
    public static readonly Piece StreetLamp = new Piece(BuildStreetLamp).Round(0.3f, 3.6f);
    public static readonly Piece Flagpole = new Piece(BuildFlagpole).Round(0.3f, 4);
    public static readonly Piece Sledge = new Piece(BuildSledge).Box(1, 0.6f, 2.2f);
    public static readonly Piece Snowman = new Piece(BuildSnowman) { Variants = 4 }.Round(1.1f, 1.9f);
    public static readonly Piece SnowHeap = new Piece((b, _, dice) => b.Mound(default, new(3.8f, 2, 3), Snow, dice)).Box(2.6f, 1.7f, 2);

    public static readonly Piece SnowPatch = new(BuildSnowPatch) { Variants = 6, Scales = (0.6f, 1.2f), FacesCamera = true };

    /// <summary>
    /// Ground marks lie at slightly different heights: oil at -0.008, snow patches at -0.006 and
    /// the brazier's ash at -0.004. Marks that overlap in one plane would flicker, so a new kind of
    /// mark wants a height of its own.
    /// </summary>
    public static readonly Piece OilStain = new((b, _, dice) =>
        b.Stain(new(0, -0.008f, 0), dice.Between(0.5f, 1), 0.5f, Tarmac.Color.Shade(0.9f)))
    { Variants = 4 };

    public static readonly Piece Scrap = new(BuildScrap) { Variants = 6 };

    /// <summary>Paves a yard around the middle of a site, with tongues of snow that reach in over its edges.</summary>
    public static void Yard(this Site site, float width, float depth, Surface surface, float north = 0)
    {
        var yard = Region.Box(0, north, width, depth);
        // The surface goes down first because the snow tongues below have to lie over its edges.
        site.Pave(yard, surface);
        // Each point on the closed outline gets one blot. Its two radii come from noise at that
        // point with different second arguments, 1 and 2, so the tongues vary in length and
        // breadth independently, and no dice are needed.
        foreach (var point in Paths.Divide(yard.Closed(), 9))
            site.Pave(Region.Blot(point.X, point.Y, 3 + Noise.At(point, 1) * 3, 1.5f + Noise.At(point, 2) * 2.5f),
                new(site.Colors.Grass[0]));
        // Naming SnowPatch three times beside one Scrap makes snow three times as likely under an
        // even pick.
        site.Strew(yard, 5, [SnowPatch, SnowPatch, SnowPatch, Scrap], onPaving: true);
    }

    /// <summary>Lays tongues of snow over paving.</summary>
    public static void Drifts(this Site site, params (float X, float Z, float RadiusX, float RadiusZ)[] drifts)
    {
        // Uses the site's first grass colour, as Yard does, so that drifts match the ground around
        // the paving. Call it after the paving it should cover.
        foreach (var (x, z, radiusX, radiusZ) in drifts) site.Pave(Region.Blot(x, z, radiusX, radiusZ), new(site.Colors.Grass[0]));
    }

    /// <summary>A board on two posts.</summary>
    public static Piece Sign(string text, Color ink, Color ground)
    {
        const float height = 0.55f;
        // Measured at the same letter height that the board is drawn with, so posts and footprint
        // follow the length of the text.
        var half = Lettering.WidthOf(text, height) / 2;
        // The posts stand half the text width to either side of the middle. The footprint adds 0.3
        // to the full width, which covers the posts, since each reaches 0.09 beyond its centre.
        // Nothing here uses the dice, so one variant is enough.
        return new Piece((b, _, _) => b
            .Paired(_ => b.Stand(new(half, 0, 0.12f), new(0.18f, 2, 0.18f), OldTimber))
            .Within(new(0, 1.55f, -0.1f), 0, _ => b.Board(text, default, height, ink, ground), pitch: 18))
        { Variants = 1 }
            .Box(2 * half + 0.3f, 2, 0.3f);
    }

    /// <summary>
    /// Stacks four drums on the ground and two on top, each painted by its own draw from the given
    /// colours. Repeating a colour in the array raises its share. The array must not be empty, as
    /// there would be nothing to pick.
    /// </summary>
    public static Piece DrumsOf(Color[] paints) => new Piece((b, _, dice) =>
    {
        // Centres 0.9 apart leave 0.02 between the widest parts of neighbours, the bands of radius
        // 0.44.
        foreach (var (x, z) in Corners) b.OilDrum(new(x * 0.45f, 0, z * 0.45f), dice.Any(paints), dice);
        // The upper pair starts at 0.9, exactly one drum height. The 0.12 shift in depth has
        // opposite signs on the two sides, which sets the pair slightly askew.
        foreach (var side in Sides) b.OilDrum(new(side * 0.44f, 0.9f, side * 0.12f), dice.Any(paints), dice);
    })
    { Variants = 3 }.Box(1.7f, 1.8f, 1.7f);

    /// <summary>
    /// Draws a body 0.9 high, a wider band around its middle and a spot of snow on the lid. The
    /// snow lies at 0.91 to clear the lid, and its random shift keeps it on top: at most 0.13 off
    /// centre plus its radius of 0.24 makes 0.37, inside the body's 0.41.
    /// </summary>
    public static MeshBuilder OilDrum(this MeshBuilder b, Vector3 foot, Color paint, Random dice) => b
        .Cone(foot, 0.41f, 0.41f, 0.9f, 8, paint, paint.Shade(0.8f))
        .Cone(foot + new Vector3(0, 0.38f, 0), 0.44f, 0.44f, 0.14f, 8, paint.Shade(0.72f))
        .Disc(foot + new Vector3(dice.Between(-0.1f, 0.1f), 0.91f, 0.08f), 0.24f, 6, Snow);

    public static MeshBuilder PalletAt(this MeshBuilder b, Vector3 foot, Random dice)
    {
        // Five slats 0.22 wide at steps of 0.3 leave gaps of 0.08. They lie at 0.12, the height of
        // the base below, so a load belongs at 0.12 or a little higher.
        for (var i = -2; i <= 2; i++) b.Mat(foot + new Vector3(i * 0.3f, 0.12f, 0), 0.22f, 1.3f, dice.Vary(Timber, 0.1f));
        return b.Stand(foot, new(1.35f, 0.12f, 1.15f), OldTimber);
    }

    /// <summary>The flashes of a short circuit or a welding torch.</summary>
    public static Action<SceneObject> Sparks(Vector3 at) => Ambience.Glow(at, Ice.Fade(0.5f), 0.6f) + (piece =>
        piece.AddChild("Sparks", new Particles
        {
            Rate = 16, IsLooping = true, PlaysAtOnce = true, Speed = (1.5f, 3.5f), Spread = 180, Weight = 7, StartColor = Yellow,
        }).LocalPosition = at);

    /// <summary>A brick stack with a cap of snow around its flue.</summary>
    public static MeshBuilder Chimney(this MeshBuilder b, Vector3 top, Random dice) => b
        .CladBox(top - new Vector3(0, 1.8f, 0), new(0.8f, 1.7f, 0.8f), new(0xA4553F, Pattern.Bricks), dice)
        .Stand(top - new Vector3(0, 0.12f, 0), new(1, 0.16f, 1), Snow)
        .Stand(top, new(0.45f, 0.1f, 0.45f), Coal);

    static void BuildBrazier(MeshBuilder b, Palette colors, Random dice) => b
        .Stain(new(0, -0.004f, 0), 1.1f, 1, Color.Rgb(0x77716F))
        .Banded(default, new(0, 0.9f, 0), 0.42f, 3, Rust, Iron, 8)
        .Glowing(1, _ => b.Disc(new(0, 0.91f, 0), 0.34f, 8, Orange));

    /// <summary>
    /// Rings the embers with eight stones, 45 degrees apart, and leans a charred log towards the
    /// middle at every second one.
    /// </summary>
    static void BuildCampfire(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stain(default, 1.4f, 1.3f, Color.Rgb(0x776A60)).Glowing(1, _ => b.Disc(new(0, 0.03f, 0), 0.45f, 7, Orange));
        for (var i = 0; i < 8; i++)
        {
            var heading = Directions.OnGround(i * 45);
            b.Cone(heading * 0.8f, 0.24f, 0.14f, 0.22f, 5, dice.Vary(colors.Rock, 0.1f));
            // Even steps give headings of 0, 90, 180 and 270, so four logs meet at a height of 0.5
            // over the middle.
            if (i % 2 == 0) b.Rod(heading * 0.55f, new(0, 0.5f, 0), 0.09f, Coal, 4);
        }
    }

    /// <summary>
    /// Fakes a stack of split wood with one solid block and discs for the cut ends on its two long
    /// faces, which spares modelling the logs.
    /// </summary>
    static void BuildFirewood(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(2.5f, 1.55f, 1), OldTimber);
        // The pitch of 90 degrees stands the flat discs upright, and 0.51 puts them 0.01 in front
        // of the block. The two faces pitch opposite ways, so the minus before side is what makes
        // row 0 the lowest on both.
        foreach (var side in Sides)
            b.Within(new(0, 0, side * 0.51f), 0, _ =>
            {
                // Row 3 has its centres at 0.2 + 3 * 0.37 = 1.31, so discs of radius 0.2 end at
                // 1.51, below the block's top at 1.55. Odd rows shift by 0.1 and then reach x =
                // 1.25, the very edge of the block.
                for (var row = 0; row < 4; row++)
                    for (var i = 0; i < 6; i++)
                        b.Disc(new(i * 0.4f - 1.05f + row % 2 * 0.1f, 0, -side * (0.2f + row * 0.37f)), 0.2f, 5,
                            dice.Vary(Sawn.Shade(0.9f), 0.14f));
            }, pitch: side * 90);
        b.Stand(new(0, 1.55f, 0), new(2.7f, 0.1f, 1.2f), OldTimber).SnowCap(new(0.1f, 1.65f, 0.1f), 2.3f, 0.95f, dice);
    }

    static void BuildLogStack(MeshBuilder b, Palette colors, Random dice)
    {
        // Lays rows of four, three and two logs, nine in all.
        for (var row = 0; row < 3; row++)
            for (var i = 0; i < 4 - row; i++)
            {
                // Adding row / 2f moves each row by half a spacing, so its logs rest over the gaps
                // below: row 0 lies at z of -0.99, -0.33, 0.33 and 0.99, row 1 at -0.66, 0 and
                // 0.66. The division must stay in floating point, or row 1 would not shift.
                Vector3 center = new(dice.Between(-0.25f, 0.25f), 0.33f + row * 0.56f, (i - 1.5f + row / 2f) * 0.66f),
                    half = new(2.4f, 0, 0);
                b.Rod(center - half, center + half, 0.35f, dice.Vary(OldTimber.Shade(1.15f), 0.12f));
                // A thinner, slightly longer rod inside the log sticks out 0.024 at each end and
                // shows as the pale sawn face within a ring of bark.
                b.Rod(center - half * 1.01f, center + half * 1.01f, 0.27f, Sawn);
            }
        b.SnowCap(new(0, 1.7f, 0), 3.8f, 1.1f, dice);
    }

    static void BuildCrates(MeshBuilder b, Palette colors, Random dice)
    {
        // Reuses the model of the common crate stack with the same dice, then adds snow at 2.05. A
        // change in that stack's height calls for a new height here.
        Pieces.CrateStack.Model(b, colors, dice);
        b.SnowCap(new(0, 2.05f, 0), 0.8f, 0.8f, dice);
    }

    static void BuildAmmoBoxes(MeshBuilder b, Palette colors, Random dice)
    {
        // Boxes are 0.55 high but stacked every 0.57. The dark bands are 0.57 high, so they bridge
        // the gap and carry the box above.
        for (var i = 0; i < 3; i++)
            b.Within(new(dice.Between(-0.1f, 0.1f), i * 0.57f, 0), dice.Between(-9, 9), _ =>
            {
                b.Stand(default, new(1.8f, 0.55f, 1.2f), dice.Vary(Olive, 0.12f)).Panel(new(0, 0.28f, -0.61f), 0.5f, 0.16f, Yellow);
                b.Paired(_ => b.Stand(new(0.6f, 0, 0), new(0.12f, 0.57f, 1.24f), Olive.Shade(0.65f)));
            });
    }

    static void BuildTarp(MeshBuilder b, Palette colors, Random dice)
    {
        b.Pillow(new(0, 0.85f, 0), new(2.9f, 1.8f, 2.1f), dice.Any([Teal.Shade(0.85f), Olive, Blue, Khaki]), 0.12f, 0.85f, 0.8f);
        // The straps are plain blocks that run right through the tarp. At 1.78 high and 2.14 deep
        // they just exceed its top at 1.75 and its depth of 2.1, so their edges show as bands.
        b.Paired(_ => b.Stand(new(0.75f, 0, 0), new(0.08f, 1.78f, 2.14f), Sawn, 0.85f)).SnowCap(new(0.1f, 1.75f, 0.1f), 1.3f, 1.2f, dice);
    }

    static void BuildTyres(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = 0; i < 4; i++)
        {
            // Each tyre gets its own small shift. The step of 0.43 exceeds the tyre's height of
            // 0.38, which leaves a dark line between them.
            var foot = new Vector3(dice.Between(-0.1f, 0.1f), i * 0.43f, dice.Between(-0.1f, 0.1f));
            b.Cone(foot, 0.62f, 0.66f, 0.38f, 9, dice.Vary(Rubber.Shade(1.3f), 0.15f))
                .Disc(foot + new Vector3(0, 0.39f, 0), 0.34f, 8, Coal);
        }
    }

    static void BuildCableReel(MeshBuilder b, Palette colors, Random dice) => b
        .Rod(new(-0.5f, 0.88f, 0), new(0.5f, 0.88f, 0), 0.6f, Iron, 9)
        .Paired(_ => b.Wheel(new(0.56f, 0.88f, 0), 0.9f, 0.14f, Timber, OldTimber));

    /// <summary>
    /// The lamp head hangs 0.9 out towards negative z, while the footprint given to the piece is
    /// round and covers the post. The bulb spans 3.33 to 3.59, so it shows below the shade, which
    /// starts at 3.55.
    /// </summary>
    static void BuildStreetLamp(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(0.3f, 3.5f, 0.3f), Concrete, 0.55f)
        .Beam(new(0, 3.3f, 0), new(0, 3.7f, -0.8f), 0.1f, Iron)
        .Cone(new(0, 3.55f, -0.9f), 0.36f, 0.1f, 0.22f, 6, Green)
        .Glowing(1, _ => b.Box(new(0, 3.46f, -0.9f), new(0.26f), WarmLight));

    static void BuildFlagpole(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(0.7f, 0.3f, 0.7f), Concrete)
        .Rod(default, new(0, 4.4f, 0), 0.07f, Cream, 5)
        .Pennant(new(0, 4.3f, 0), 1.8f, 1.1f, Red);

    static void BuildSledge(MeshBuilder b, Palette colors, Random dice)
    {
        b.Paired(_ =>
        {
            b.Beam(new(0.45f, 0.05f, 1.1f), new(0.45f, 0.05f, -0.9f), 0.1f, Red)
                .Beam(new(0.45f, 0.05f, -0.9f), new(0.45f, 0.6f, -1.3f), 0.1f, Red);
            foreach (var end in Sides) b.Stand(new(0.45f, 0, end * 0.65f), new(0.1f, 0.4f, 0.1f), OldTimber);
        });
        b.CladBox(new(0, 0.35f, 0.1f), new(1, 0.08f, 1.9f), new(Timber), dice, new(Timber, Pattern.Boards));
        b.Pillow(new(0, 0.6f, 0.45f), new(0.75f, 0.4f, 0.9f), dice.Any([Khaki, Teal]));
    }

    static void BuildSnowman(MeshBuilder b, Palette colors, Random dice)
    {
        // The balls overlap: the lowest ends at 1.07 while the next begins at 0.69, and that one
        // ends at 1.61 while the head begins at 1.36. The lowest also sinks 0.17 into the ground.
        foreach (var (y, radius) in new[] { (0.45f, 0.62f), (1.15f, 0.46f), (1.7f, 0.34f) })
            b.Blob(new(0, y, 0), new(radius), Color.White, 1, 0.03f, 5, 8);
        // Drawn once and kept, so that the loop round the neck and the hanging end match.
        var scarf = dice.Any(Bright);
        b.Cone(new(0, 1.4f, 0), 0.38f, 0.32f, 0.14f, 8, scarf).Box(new(0.2f, 1.2f, -0.44f), new(0.16f, 0.5f, 0.06f), scarf);
        b.Cone(new(0, 1.95f, 0.04f), 0.27f, 0.2f, 0.34f, 7, Iron).Rod(new(0, 1.7f, -0.3f), new(0, 1.7f, -0.75f), 0.08f, Orange, 4, 0);
        b.Paired(_ => b.Box(new(0.12f, 1.82f, -0.29f), new(0.08f), Coal).Rod(new(0.4f, 1.25f, 0), new(1, 1.65f, 0), 0.04f, OldTimber, 3));
    }

    /// <summary>Thin streaks of snow that the wind has laid over bare ground.</summary>
    static void BuildSnowPatch(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = -1; i <= 1; i++)
            b.Stain(new(dice.Between(-1, 1), -0.006f, i * 0.45f), dice.Between(0.8f, 1.6f), dice.Between(0.3f, 0.5f), PackedSnow.Color);
    }

    static void BuildScrap(MeshBuilder b, Palette colors, Random dice)
    {
        // Scrap is 0.06 thick and boxes are placed by their middle, so 0.03 rests an untilted
        // piece on the ground.
        for (var i = 0; i < 2; i++)
            b.Within(new(dice.Between(-0.7f, 0.7f), 0.03f, dice.Between(-0.7f, 0.7f)), dice.Next(360), _ =>
                b.Box(default, new(dice.Between(0.3f, 0.9f), 0.06f, 0.22f), dice.Any([Concrete, OldTimber])), roll: dice.Between(0, 12));
    }
}
