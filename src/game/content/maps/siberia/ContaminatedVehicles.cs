/*
 * Lays out a fenced yard of abandoned, contaminated vehicles. The fields derive most of the
 * vehicles from shared models, by passing other colours or a callback that adds a load or a sign,
 * and add a helicopter, a wash tent, leaking drums and warning signs. LayOut prepares the ground,
 * places the pieces, closes the yard with four runs of wire and strews small litter last. The
 * callbacks given to Within, Glowing or Paired ignore their argument and draw with the outer
 * builder, which applies the placement while they run.
 */
using static Game.Content.Maps.Siberia.Barriers;
using static Game.Content.Maps.Siberia.Furniture;
using static Game.Content.Maps.Siberia.Paints;
using static Game.Content.Maps.Siberia.Props;
using static Game.Content.Maps.Siberia.Taiga;
using static Game.Content.Maps.Siberia.Vehicles;

namespace Game.Content.Maps.Siberia;

/// <summary>Where the machines of a clean-up were left to rust behind wire, among puddles that do not freeze.</summary>
static class ContaminatedVehicles
{
    static readonly Color faded = Color.Rgb(0x8A7F55);

    /// <summary>
    /// Lying turns the sign flat, so that it is painted on the roof, at a height of 2.56.
    /// </summary>
    static readonly Piece bus = Bus(Color.Rgb(0xC29A45), Rust, (b, _, _) => b.Lying(new(0, 2.56f, -0.7f), _ => b.Trefoil(default, 0.8f)));
    static readonly Piece lorry = Truck(Rust, BuildWasteLoad);
    static readonly Piece fireEngine = Truck(Red.Shade(0.85f), Cistern(Rust));
    static readonly Piece tank = new Piece((b, _, dice) => b.TankHull(Rust, dice).Turret(new(0, 1.3f, 0), faded, dice)).Box(3, 2, 5);
    static readonly Piece wasteDrums = DrumsOf([Yellow, Yellow, Rust]);
    static readonly Piece warning = new Piece(BuildWarning) { FacesCamera = true }.Round(0.25f, 1.8f);
    /// <summary>
    /// Fumes is passed as a method and attaches the particles to the scene object of a placed leak.
    /// </summary>
    static readonly Piece leak = new Piece(BuildLeak).Round(0.9f, 0.8f).Alive(Fumes);
    static readonly Piece ooze = new((b, _, dice) =>
        b.Glowing(0.3f, _ => b.Stain(default, dice.Between(0.3f, 0.7f), 0.35f, Toxic.Shade(0.8f))));

    /// <summary>
    /// The rotor's height of 3.5 is that of the top of the mast in BuildHelicopter; keep the two
    /// equal. At 7 degrees a second it only drifts, taking about 51 seconds for a turn.
    /// </summary>
    static readonly Piece helicopter = new Piece(BuildHelicopter) { Variants = 1 }.Box(2.6f, 2.6f, 6)
        .Moving(BuildRotor, seconds => (new(0, 3.5f, 0), Directions.Yaw(seconds * 7)));

    static readonly Piece washTent = new Building(7, 6, new(0xD9B53A), new(0xE0BE45))
    {
        Height = 2.4f, Rise = 1.3f, Overhang = 0.15f, IsGableFront = true, Trim = Iron, Windows = null,
        Floor = new(0x7FA6A0, Pattern.Tiles),
        RoofDetails = (b, _, _) => b.Trefoil(new(0, 3, -3.2f), 0.5f),
    }.ToPiece().With(Lockers, -2.9f, 0, 270).With(Bed, 2.6f, 0.5f);

    public static void LayOut(Site site)
    {
        site.Tint(Region.Blot(0, 0, 25, 19), Color.Rgb(0xB4B88C), 9);
        site.Pave(Region.Blot(0, 0, 19, 12), new(0x8C8A6C));
        site.Put(helicopter, -3.5f, 4, 65);
        site.Put(bus, 6.5f, 4.5f, 15);
        site.Put(fireEngine, 11.5f, 3, 8);
        site.Put(tank, -10, -2.5f, 310);
        site.Put(lorry, 6.5f, -5.5f, 80);
        site.Row(bus, 2, (-17, 10), (-12, 11), -10);
        site.Row(lorry, 3, (-3, 13.5f), (7, 13.5f), 170);
        site.Row(tank, 2, (17, -4), (18, 5), 60);
        site.Row(fireEngine, 2, (-8, -12), (-3, -12.5f), 200);
        site.Put(bus, 10, -13, 100);
        site.Put(Van, -18, -8, 40);
        site.Put(washTent, 16, 15);
        site.Dot(leak, (2.6f, 0.2f), (-4, -4.6f), (-16, 1), (3, -11), (14, -8));
        site.Dot(wasteDrums, (-11, 4.5f), (-13, -13));
        // Several of these signs stand by openings in the wire, for example (-24, 4) beside the
        // gap in the west and (0, -19) before the one in the south. Move them along with the
        // fences below.
        foreach (var (x, z) in new[] { (-2, -1), (10, -2), (-7, -6), (-9, 19), (-24, 4), (23, -8), (0, -19) }) site.Put(warning, x, z);
        // The runs do not meet, and the gaps are the ways in: from z = 3 to -2 at x = -23, from x
        // = -2 to 3 at z = -18, from x = -10 to -4 near z = 18, and the corner by the wash tent.
        site.Fence(Wire, (-10, 18), (-22, 17), (-23, 3));
        site.Fence(Wire, (-23, -2), (-22, -17), (-2, -18));
        site.Fence(Wire, (3, -18), (22, -17), (23, 10));
        site.Fence(Wire, (-4, 18.5f), (10, 19));
        site.Strew(Region.Blot(0, 0, 22, 16), 3.2f, [ooze, SnowPatch, DryGrass, Scrap], onPaving: true);
    }

    /// <summary>
    /// The spawn area has no depth along its own z, and the turn by -90 lays it flat on the ground.
    /// The rotation is set on the child that AddChild returns, so the leak itself keeps its own.
    /// </summary>
    static void Fumes(SceneObject piece) => piece.AddChild("Fumes", new Particles
    {
        Rate = 4, IsLooping = true, PlaysAtOnce = true, Lifetime = (1.5f, 2.5f), Speed = (0.3f, 0.7f), Size = (0.12f, 0.3f),
        SpawnExtents = new(1.1f, 1.1f, 0), StartColor = Toxic,
    }).Rotation = Directions.Euler(-90, 0);

    static void BuildWasteLoad(MeshBuilder b, Palette colors, Random dice)
    {
        b.CladBox(default, new(2.3f, 0.6f, 3.6f), new(faded, Pattern.Planks), dice);
        // The remainder picks the column and the integer division the row: drums 0 and 1 lie at z
        // = -1.1, 2 and 3 at 0, and drum 4 stands alone at x = -0.5, z = 1.1. Their feet sink 0.1
        // into the bed, which hides the seam.
        for (var i = 0; i < 5; i++) b.OilDrum(new(i % 2 - 0.5f, 0.5f, i / 2 * 1.1f - 1.1f), dice.Vary(Yellow, 0.15f), dice);
    }

    static void BuildWarning(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(0.12f, 1.6f, 0.12f), Iron)
        .Within(new(0, 1.6f, -0.15f), 0, _ => b.Box(default, new(1.2f, 1.2f, 0.06f), Coal).Trefoil(new(0, 0, -0.04f), 0.58f), 25, 6);

    static void BuildLeak(MeshBuilder b, Palette colors, Random dice) => b
        .Stain(new(0.6f, -0.004f, -0.5f), 2.1f, 1.6f, Olive)
        .Glowing(0.5f, _ => b.Stain(new(0.6f, 0, -0.5f), 1.6f, 1.2f, Toxic))
        .Banded(new(-0.45f, 0.4f, 0.1f), new(0.45f, 0.38f, -0.1f), 0.42f, 3, Yellow, Coal, 8);

    static void BuildHelicopter(MeshBuilder b, Palette colors, Random dice)
    {
        b.Pillow(new(0, 1.5f, 0.2f), new(2.6f, 2.3f, 5), faded, 0.3f, 0.9f, 0.75f)
            .Blob(new(0, 1.35f, -2.3f), new(1.15f, 1.05f, 1.3f), Pane, 0, 0, 4, 8);
        // The tail boom narrows from 0.65 to 0.22. The points of the fin are pairs of z and
        // height, and the fin starts before the boom ends at z = 7.4, so the two stay joined.
        b.Rod(new(0, 1.9f, 2.2f), new(0, 2.5f, 7.4f), 0.65f, faded, 7, 0.22f)
            .Profile([new(6.8f, 2.3f), new(7.9f, 3.9f), new(8.4f, 3.9f), new(7.6f, 2.3f)], 0.16f, Rust);
        // What follows in Paired is modelled for positive x and mirrored to the other side:
        // engine, tank, three portholes and star.
        b.Rod(new(0, 2.6f, 0), new(0, 3.5f, 0), 0.16f, Iron).Axles(0.35f, 1.4f, -1.4f, 1.3f).Paired(_ =>
        {
            b.Rod(new(0.45f, 2.75f, -1.5f), new(0.45f, 2.75f, 1.4f), 0.42f, Rust, 7)
                .Rod(new(1.45f, 0.9f, -0.8f), new(1.45f, 0.9f, 1), 0.36f, Rust, 7);
            for (var i = 0; i < 3; i++) b.Rod(new(1.1f, 1.75f, i * 0.8f - 1.2f), new(1.28f, 1.75f, i * 0.8f - 1.2f), 0.26f, Coal, 7);
            b.Within(new(1.28f, 1.7f, 1.4f), -90, _ => b.Star(default, 0.5f, Red));
        });
    }

    static void BuildRotor(MeshBuilder b)
    {
        // Five blades, 72 degrees apart. Each box is centred at 2.1 with a length of 4.2 and
        // therefore starts at the hub; the yellow tip continues from 4.2 to 4.6. The last argument
        // pitches the blades by 8 degrees.
        for (var blade = 0; blade < 5; blade++)
            b.Within(default, blade * 72, _ => b.Box(new(0, 0, 2.1f), new(0.36f, 0.06f, 4.2f), Iron)
                .Box(new(0, 0, 4.4f), new(0.36f, 0.06f, 0.4f), Yellow), 8);
    }
}
