/*
 * Builds the railway station and its rolling stock and lays them out on a site. LayOut draws the
 * siding and the platform first, then puts the trains, buildings and props on them by fixed
 * coordinates. Wagon supplies the frame and wheels for the goods wagons, and a Model passed to it
 * draws the load on top. Wagons and locomotive are built along z and turned by 90 degrees to stand
 * on tracks along x, while the carriage is a Building that is already long in x.
 */
using System.Numerics;
using static Game.Content.Maps.Siberia.Furniture;
using static Game.Content.Maps.Siberia.Paints;
using static Game.Content.Maps.Siberia.Props;
using static Game.Content.Maps.Siberia.Taiga;
using static Game.Content.Maps.Siberia.Vehicles;

namespace Game.Content.Maps.Siberia;

/// <summary>The station, with a diesel whose plough is stuck in a drift, and a goods train in the siding.</summary>
static class RailWay
{
    /// <summary>
    /// These must stay above the pieces: static fields are set in the order they are written, and
    /// the initialisers of carriage and station read coachBlue and mint at once.
    /// </summary>
    static readonly Color mint = Color.Rgb(0x74B5A0), coachBlue = Color.Rgb(0x2F5C96), oxide = Color.Rgb(0x8F4634);

    /// <summary>
    /// Cistern returns a model, which is called straight away inside the scaled placement, so the
    /// tank grows by 15 per cent and the wagon's frame does not.
    /// </summary>
    public static readonly Piece TankWagon = Wagon((b, c, d) =>
        b.Within(default, 0, _ => Cistern(Iron.Shade(1.2f))(b, c, d), scale: 1.15f), 5);
    public static readonly Piece CoalWagon = Wagon(BuildCoalBody, 7);
    /// <summary>
    /// The shared log stack lies along x, so it is turned by 90 degrees to run along the wagon. Its
    /// logs are 4.8 long and fit the frame of 6.
    /// </summary>
    public static readonly Piece TimberWagon = Wagon((b, c, d) => b.Within(default, 90, _ => LogStack.Model(b, c, d)), 6);
    public static readonly Piece Signal = new Piece(BuildSignal)
        .Round(0.3f, 3.4f)
        .Alive(Ambience.Glow(new(0, 3, -0.3f), Red.Fade(0.6f), 0.7f));

    /// <summary>
    /// The footprint is moved by -0.8 to take in much of the plough, which reaches forward to z =
    /// -6.4 while the body ends at 4.1. The smoke starts at 3.5, the top of the exhaust, and the
    /// fan turns at 3.24, just above the dark disc at 3.21.
    /// </summary>
    static readonly Piece locomotive = new Piece(BuildLocomotive) { Variants = 1 }.Box(2.5f, 3, 10, z: -0.8f)
        .Alive(Ambience.Smoke(new(0, 3.5f, 0), 0.7f) + Ambience.Spinning(BuildFan, new(0, 3.24f, 2.2f), Vector3.UnitY, 260));
    static readonly Piece waterTower = new Piece(BuildWaterTower).Round(2.8f, 4);

    static readonly Piece carriage = new Building(12, 3.8f, new(coachBlue), new(0x7B8088))
    {
        Height = 2.5f, Shape = RoofShape.Barrel, Rise = 0.7f, Overhang = 0.12f, Trim = Cream, Snow = Snow, Details = BuildCarriageWheels,
        Windows = new(1, 0.8f, 1.2f, 1.4f) { Glass = WarmLight, Panes = 1 }, Doors = [new(Side.South, -4), new(Side.North, -4)],
    }.ToPiece().With(Sofa, -1.4f, 1.25f).With(Sofa, 1.2f, 1.25f);

    static readonly Piece station = new Building(16, 7, new(mint, Pattern.Planks), new(0x8F4634, Pattern.Corrugated))
    {
        Height = 3.2f, Shape = RoofShape.Hip, Snow = Snow, Windows = new(1.1f, 1.3f, 0.8f) { IsPointed = true },
        Doors = [new(Side.South, Width: 2.6f), new(Side.North), new(Side.East)],
        RoofDetails = (b, _, _) => b.Board("TAIGA", new(0, 3.2f, -4.1f), 0.7f, Blue, Cream),
    }.ToPiece()
        .With(Oven, -6.5f, 2.5f)
        .With(Pieces.Bench, -3.5f, 2.7f)
        .With(Pieces.Bench, 3.5f, 2.7f)
        .With(Table, -5, -1.8f)
        .With(Rug, 0, 0);

    /// <summary>The main line runs through the site 3 north of its middle.</summary>
    public static void LayOut(Site site)
    {
        // The siding leaves the main line near x = -44, swings south to about z = -3.5 and returns
        // near x = 44. The goods wagons below are placed at that z, so they have to move with it.
        site.Road(Rails(site.Colors), 3.4f, (-44, 3.3f), (-33, 0), (-22, -3.4f), (0, -3.6f), (22, -3.4f), (33, 0), (44, 3));
        // The platform reaches from z = 5 to 9.6. The yellow line follows at 5.3, which is 0.3 in
        // from the edge beside the track, and is painted after the paving it lies on.
        site.Pave(Region.Box(0, 7.3f, 38, 4.6f), new(0x9B968E, Pattern.Tiles));
        site.Paint(Yellow, 0.25f, (-19, 5.3f), (19, 5.3f));
        site.KeepClear(Region.Box(0, 0, 36, 16));
        // With a depth of 7 the station's front stands at z = 9.5, so it meets the back of the
        // platform at 9.6.
        site.Put(station, -1, 13);
        site.Put(locomotive, -4.8f, 3, 90);
        site.Put(carriage, 7.4f, 3);
        site.Put(carriage, 22, 3);
        site.Put(TankWagon, 8, -3.6f, 90);
        site.Put(CoalWagon, 14.6f, -3.6f, 90);
        site.Put(TimberWagon, -10.5f, -3.6f, 90);
        site.Put(CoalWagon, -19.5f, -3.5f, 90);
        site.Put(waterTower, -15, 12);
        site.Put(Signal, -12.5f, 0.2f);
        site.Row(StreetLamp, 3, (-12, 8.8f), (16, 8.8f));
        site.Put(Pieces.Bench, 10, 8.8f);
        site.Put(Crates, 13, 12, 10);
        site.Put(Brazier, 2.5f, -6.6f);
        site.Put(Sledge, -2.4f, -6.6f, 100);
        site.Put(Snowman, -5, -0.6f);
        site.Put(DrumStack, 4, -11);
        site.Put(LogStack, -8, -11, 5);
        site.Strew(Region.Box(0, 0, 50, 16), 4.5f, [CoalMines.Lumps, SnowPatch, DryGrass], onPaving: true);
    }

    /// <summary>
    /// Makes a goods wagon of the given length along z. The body is drawn from an origin on top of
    /// the frame, at 0.65 + 0.25 = 0.9, and must itself fit the length, since nothing scales or
    /// clips it.
    /// </summary>
    public static Piece Wagon(Model body, float length) => new Piece((b, colors, dice) =>
    {
        // The axles sit 0.8 in from each end, so a length of 7 puts them at -2.7 and 2.7. At 1.6
        // or less they would meet or cross.
        b.Stand(new(0, 0.65f, 0), new(2.3f, 0.25f, length), Iron).Axles(0.42f, 0.8f, 0.8f - length / 2, length / 2 - 0.8f);
        // The dark beam is 0.7 longer than the frame and so sticks out 0.35 at each end as a
        // coupling.
        b.Stand(new(0, 0.65f, 0), new(0.3f, 0.2f, length + 0.7f), Coal).Within(new(0, 0.9f, 0), 0, _ => body(b, colors, dice));
    }).Box(2.4f, 2.3f, length);

    /// <summary>
    /// Draws an open box with a heap of coal, sized for a frame of 7: its length of 6.8 is fixed
    /// here and does not follow the one passed to Wagon.
    /// </summary>
    static void BuildCoalBody(MeshBuilder b, Palette colors, Random dice)
    {
        b.CladBox(default, new(2.4f, 1.3f, 6.8f), new(oxide, Pattern.Planks), dice)
            .Mound(new(0, 1.3f, 0), new(2.3f, 0.6f, 6.6f), Coal, dice);
        // The five ribs are 2.52 wide against the box's 2.4, so each stands out 0.06 on both
        // sides.
        for (var i = -2; i <= 2; i++) b.Stand(new(0, 0, i * 1.65f), new(2.52f, 1.28f, 0.14f), Iron);
        b.SnowCap(new(0, 1.72f, 0.6f), 1, 2.4f, dice);
    }

    static void BuildLocomotive(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(new(0, 0.45f, 0), new(2.1f, 0.6f, 7.8f), Coal).Axles(0.45f, 0.98f, -2.8f, -1.7f, 1.9f, 3);
        // The profile is a side view in z and y, drawn 2.5 wide, with a nose that slopes from (-4,
        // 2.1) to (-3.5, 3). The windscreen follows that slope about 0.015 in front of it: at
        // height 2.2 the nose is at z = -3.944 and the glass at -3.96. Changing the nose means
        // working out the glass again.
        b.Profile([new(-4, 1), new(-4, 2.1f), new(-3.5f, 3), new(4.1f, 3), new(4.1f, 1)], 2.5f, Orange)
            .Stand(new(0, 1.35f, 0.05f), new(2.54f, 0.32f, 8.14f), Cream)
            .Stand(new(0, 3, 0.3f), new(2.4f, 0.2f, 7.4f), Steel, 0.9f)
            .Quad(new(-1, 2.2f, -3.96f), new(-1, 2.9f, -3.57f), new(1, 2.9f, -3.57f), new(1, 2.2f, -3.96f), Pane);
        b.Glowing(0.6f, _ => b.Stand(new(0, 2.15f, -2.8f), new(2.54f, 0.65f, 1), WarmLight));
        // Gives five grilles, at z = -1.2, -0.1, 1, 2.1 and 3.2. They are 2.54 wide, so they show
        // 0.02 outside the body on both sides.
        for (var z = -1.2f; z < 3.6f; z += 1.1f) b.Stand(new(0, 2, z), new(2.54f, 0.7f, 0.8f), Rust);
        b.Disc(new(0, 3.21f, 2.2f), 0.9f, 10, Coal).Stand(new(0, 3.2f, 0), new(0.8f, 0.3f, 0.5f), Iron, cap: Coal)
            .SnowCap(new(0, 3.2f, -2), 1.8f, 2.2f, dice);

        // Corners of one half of the plough: tip and heel on the ground, crest and wing at a
        // height of 2. Tip and crest have x = 0, so the mirrored halves join without a gap.
        Vector3 tip = new(0, 0, -6.4f), crest = new(0, 2, -4.7f), heel = new(1.7f, 0, -4), wing = new(1.7f, 2, -3.8f);
        b.Paired(_ =>
        {
            for (var stripe = 0; stripe < 5; stripe++)
            {
                // Each stripe covers a fifth of the way from the middle edge to the outer one. The
                // f matters: in whole numbers, stripe / 5 would be 0 for all five.
                float from = stripe / 5f, to = from + 0.2f;
                // The corners run bottom, top, top, bottom, in the same sense as the windscreen's.
                // Another order would turn the face the wrong way round.
                b.Quad(Vector3.Lerp(tip, heel, from), Vector3.Lerp(crest, wing, from), Vector3.Lerp(crest, wing, to),
                    Vector3.Lerp(tip, heel, to), stripe % 2 == 0 ? Yellow : Coal);
            }
            b.Triangle(crest, wing with { X = 0 }, wing, Iron).Mound(new(1.3f, 0, -6.2f), new(2.2f, 0.4f, 2.6f), Snow, dice);
        });
    }

    static void BuildFan(MeshBuilder b)
    {
        // Steps of 72 degrees give five blades. Each reaches from 0.04 to 0.8, inside the disc of
        // radius 0.9 beneath.
        for (var angle = 0; angle < 360; angle += 72) b.Within(default, angle, _ => b.Mat(new(0, 0, 0.42f), 0.26f, 0.76f, Cream));
    }

    /// <summary>
    /// The axles are laid out along z, so they are turned to follow the carriage, which is long in
    /// x.
    /// </summary>
    static void BuildCarriageWheels(MeshBuilder b, Palette colors, Random dice) =>
        b.Within(default, 90, _ => b.Axles(0.42f, 1.95f, -2, -1, 1, 2));

    /// <summary>
    /// The tank begins at 3.2, where the tapering base ends. The icicles hang from that height too,
    /// between points 1.92 from the axis, right at the tank's rim of 1.9.
    /// </summary>
    static void BuildWaterTower(MeshBuilder b, Palette colors, Random dice) => b
        .Cone(default, 1.5f, 1.25f, 3.2f, 8, oxide)
        .Panel(new(0, 0.9f, -1.45f), 0.8f, 1.8f, OldTimber)
        .Banded(new(0, 3.2f, 0), new(0, 5.2f, 0), 1.9f, 5, Timber, OldTimber, 8)
        .Cone(new(0, 5.2f, 0), 2.2f, 0, 1.2f, 8, Snow)
        .Icicles(new(-1.2f, 3.2f, -1.5f), new(1.2f, 3.2f, -1.5f), dice);

    static void BuildSignal(MeshBuilder b, Palette colors, Random dice) => b
        .Banded(default, new(0, 2.4f, 0), 0.1f, 6, Cream, Coal)
        .Pillow(new(0, 2.8f, 0), new(0.55f, 1.1f, 0.3f), Coal)
        .Glowing(1, _ => b.Panel(new(0, 3, -0.16f), 0.28f, 0.28f, Red));
}
