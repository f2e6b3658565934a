/*
 * Builds the pieces of a log-house village and places them on a site around a street where a
 * saucer lies in a burnt blot. The static fields hold the pieces, made from builder callbacks that
 * draw into a MeshBuilder, or from Building descriptions that ToPiece converts. LayOut then puts
 * them down by x, z and an optional yaw, after the roads and paving. Izba is the shared recipe for
 * the houses and for the public Cabin. The moving lights of the saucer are a separate mesh that
 * has to keep the pose of the still hull.
 */
using System.Numerics;
using static Game.Content.Maps.Siberia.Barriers;
using static Game.Content.Maps.Siberia.Furniture;
using static Game.Content.Maps.Siberia.Paints;
using static Game.Content.Maps.Siberia.Props;
using static Game.Content.Maps.Siberia.Taiga;
using static Game.Content.Maps.Siberia.Vehicles;

namespace Game.Content.Maps.Siberia;

/// <summary>A village of carved log houses that lost its name for a number when something came down in its street.</summary>
static class Village51
{
    static readonly Color hay = Color.Rgb(0xCBA64F), alloy = Color.Rgb(0x7C78AE), alienLight = Color.Rgb(0x6FF0C8);
    static readonly RoadStyle furrow = new(Color.Rgb(0x6E5644)) { Raggedness = 0.4f };
    /// <summary>
    /// Has to stay above Cabin and houses: static fields are initialised from top to bottom, and
    /// Izba reads this pattern while those two are being made.
    /// </summary>
    static readonly Pattern wideBoards = Pattern.Boards with { Width = 0.7f };

    static readonly Piece haystack = new Piece(BuildHaystack) { Scales = (0.95f, 1.15f) }.Round(2.5f, 2.2f);
    public static readonly Piece Cabin = Izba(OldTimber.Shade(0.9f), Sawn, 0x6E6258);

    static readonly Piece[] houses = [Izba(OldTimber, Color.Rgb(0x4F9BD9), 0x4C8360), Izba(Timber.Shade(0.85f), Cream, 0x9A4B38)];
    static readonly Piece well = new Piece((b, c, dice) => b.Well(c, dice)).Round(1.8f, 0.9f);
    static readonly Piece washing = new((b, c, dice) => b.ClothesLine(c, dice));
    /// <summary>
    /// One variant is enough, because BuildAlienTrail takes nothing from its dice.
    /// </summary>
    static readonly Piece alienTrail = new(BuildAlienTrail) { Variants = 1 };
    static readonly Piece hen = new((b, _, dice) => b.Hen(dice));

    /// <summary>
    /// The height of 0.9 and the tilt of -12 and 12 repeat those of the hull in BuildSaucer, so
    /// change both together or the lights leave the hull. At 40 degrees a second, the ring turns
    /// once in 9 seconds.
    /// </summary>
    static readonly Piece saucer = new Piece(BuildSaucer) { Variants = 1 }.Round(4.4f, 1.8f)
        .Moving(BuildSaucerLights, seconds => (new(0, 0.9f, 0), Directions.Euler(-12, 0, 12) * Directions.Yaw(seconds * 40)));

    static readonly Piece chapel = new Building(6, 7, new(OldTimber), new(0x5C6B72, Pattern.Shingles))
    {
        HasLogWalls = true, Height = 3, Rise = 2.2f, IsGableFront = true, Trim = Sawn, Snow = Snow, RoofDetails = BuildOnionDome,
        Windows = new(0.7f, 1.1f) { IsPointed = true, Glass = WarmLight }, Doors = [new(Side.South), new(Side.East)],
    }.ToPiece().With(Table, 0, 2.5f).With(Rug, 0, -0.5f, 90);

    public static void LayOut(Site site)
    {
        site.Road(Footpath, 2, (0, 0.6f), (0.5f, 10), (-3, 22));
        site.Road(Footpath, 2, (-4, -5.6f), (-3, -12), (2, -22));
        // The furrow ends at (5.5, -1.5), the centre of the first blot below, which borrows the
        // furrow's colour so that the two run together. The darker blot is smaller by about a unit
        // and leaves a rim of bare earth around the saucer.
        site.Road(furrow, 2.6f, (13, -10), (9.5f, -5.6f), (5.5f, -1.5f));
        site.Pave(Region.Blot(5.5f, -1.5f, 5, 4), new(furrow.Color));
        site.Pave(Region.Blot(5.3f, -1.7f, 3.8f, 3.1f), new(0x3E3A40));
        site.KeepClear(Region.Box(0, 0, 24, 16));
        site.Put(houses[0], -6.5f, 8);
        site.Put(houses[1], 7, 9, 6);
        site.Put(houses[1], -19, 6, -8);
        site.Put(houses[0], 19.5f, 10);
        site.Put(houses[0], -13, -15, 5);
        site.Put(Cabin, 10, -16, -6);
        site.Put(chapel, -10, 22);
        site.Put(saucer, 5.5f, -1.2f);
        // The prints run towards -x from here: the first lies at x 2.2 - 1.9 = 0.3 and the last at
        // 2.2 - 7.85 = -5.65, which leads them away from the saucer and along the street.
        site.Put(alienTrail, 2.2f, -2.6f);
        site.Put(Sign("VILLAGE 51", Coal, Cream), -5.5f, 1.2f);
        site.Put(well, -11, -5.8f);
        site.Put(haystack, -6.5f, -7);
        site.Put(Sledge, -2.5f, -5.8f, 70);
        site.Put(Firewood, -12.5f, 6.5f, 90);
        site.Put(Firewood, 16, -14, 90);
        site.Put(ArmyTruck, 16, -6.5f, 60);
        site.Put(washing, 8, 17);
        site.Put(RoadBlock, 10.5f, 1, 60);
        site.Put(RoadBlock, 4, -6.6f, 10);
        site.Dot(haystack, (-21, -10), (-23, -15), (14, 20), (3, 21));
        site.Dot(Rowan, (-13, 1.5f), (13, 5), (-6, -12));
        site.Dot(hen, (-3, 3), (-7, -4));
        site.Fence(Palings, (-2, 6), (-2, 14), (-6, 14));
        site.Fence(Palings, (2.6f, 6.5f), (2.6f, 14.5f), (5, 14.5f));
        site.Fence(Palings, (-24, 0), (-21, 0.3f));
        site.Fence(Palings, (-18, -8.5f), (-12, -8.5f));
        site.Fence(Palings, (4, -20), (4, -10), (8, -10));
    }

    /// <summary>
    /// The smoke starts 0.1 above the point given to Chimney, so move both together.
    /// BuildCarvedGable has this house's width, depth and rise written into its numbers and does
    /// not follow a change made here.
    /// </summary>
    static Piece Izba(Color logs, Color carving, uint roof) => new Building(6.6f, 7.5f, new(logs), new(roof, wideBoards))
    {
        HasLogWalls = true, Height = 2.6f, Rise = 2.2f, IsGableFront = true, Trim = carving, Snow = Snow,
        Windows = new(1.1f, 0.85f, 0.9f, 2.6f) { Shutters = carving, IsPointed = true, Glass = WarmLight },
        Doors = [new(Side.South, 1.7f, 2), new(Side.North, -1.2f)],
        RoofDetails = (b, _, dice) => BuildCarvedGable(b, carving, logs, dice).Chimney(new(-1.5f, 5, 2), dice),
    }.ToPiece().With(Oven, -2, 2.7f).With(Table, -1.8f, -2.4f).With(Bed, -2.5f, 0.2f).With(Rug, 0.9f, 0, 90)
        .Alive(Ambience.Smoke(new(-1.5f, 5.1f, 2), 0.8f));

    /// <summary>
    /// The frame stands 0.2 in front of the wall, whose face is at z -7.5 / 2 = -3.75, and 0.1
    /// above the wall height of 2.6. Returns the builder so that Izba can chain the chimney.
    /// </summary>
    static MeshBuilder BuildCarvedGable(MeshBuilder b, Color carving, Color logs, Random dice) => b.Within(new(0, 2.7f, -3.95f), 0, _ =>
    {
        // The corners go from left over the top to right, the same turn as in Panel, so that the
        // boards face -z. The triangle's rise of 2.2 equals the roof's.
        b.Clad([new(-3.4f, 0, 0), new(0, 2.2f, 0), new(3.4f, 0, 0)], new(logs.Shade(1.2f), Pattern.Boards), dice);
        // The pane lies at -0.06, just before the box's front at -0.05, or the box would hide it.
        b.Box(new(0, 0.8f, 0), new(0.9f, 0.9f, 0.1f), carving).Panel(new(0, 0.8f, -0.06f), 0.6f, 0.6f, Pane).Paired(_ =>
        {
            // Nine scales, from x 0.2 to 3.56, descend 0.64 per unit and so follow the gable's
            // edge, which falls 2.2 / 3.4 = 0.65. The pitch of -90 stands the flat discs upright,
            // and Paired mirrors them onto the other slope.
            for (var x = 0.2f; x < 3.7f; x += 0.42f)
                b.Within(new(x, 2.05f - x * 0.64f, -0.45f), 0, _ => b.Disc(default, 0.22f, 4, carving), pitch: -90);
        });
    });

    /// <summary>
    /// The chapel's ridge is at 3 + 2.2 = 5.2, and its roof has dropped 0.44 at the drum's radius
    /// of 0.6, hence a foot at 4.8. The loft begins at height 1 with that same radius, so it closes
    /// on the drum without a step.
    /// </summary>
    static void BuildOnionDome(MeshBuilder b, Palette colors, Random dice) => b.Within(new(0, 4.8f, -1.5f), 0, _ => b
        .Cone(default, 0.6f, 0.6f, 1, 8, Timber)
        .Loft([new(1, 0.6f, 0.6f), new(1.5f, 1.05f, 1.05f), new(2, 0.9f, 0.9f), new(2.5f, 0.3f, 0.3f), new(3.2f, 0.03f, 0.03f)], Yellow,
            0.41f));

    /// <summary>
    /// The blob's centre is at 0.7, so its lower part is underground and its top reaches 2.4. The
    /// snow and the pole start below that top and leave no gap.
    /// </summary>
    static void BuildHaystack(MeshBuilder b, Palette colors, Random dice) => b
        .Stain(default, 1.8f, 1.7f, Sawn)
        .Blob(new(0, 0.7f, 0), new(1.35f, 1.7f, 1.35f), hay, dice.Next(), 0.06f, 5, 9, 0.08f)
        .Cone(new(0, 1.95f, 0), 1.1f, 0.3f, 0.6f, 8, Snow)
        .Rod(new(0, 2, 0), new(0.1f, 3.2f, 0), 0.06f, OldTimber, 4);

    /// <summary>
    /// The mound stays outside the tilted frame and therefore level. Within the frame y 0 is the
    /// rim, where both cones have radius 2.6 and meet.
    /// </summary>
    static void BuildSaucer(MeshBuilder b, Palette colors, Random dice) => b
        .Mound(new(-1.5f, 0, 0.6f), new(3, 0.8f, 4.5f), OldTimber, dice)
        .Within(new(0, 0.9f, 0), 0, _ => b
            .Cone(new(0, -0.6f, 0), 1, 2.6f, 0.6f, 14, Steel)
            .Cone(default, 2.6f, 1.2f, 0.55f, 14, alloy)
            .Hoop(new(0, 0.55f, 0), 1.2f, 0.14f, 14, Iron)
            .Glowing(0.4f, _ => b.Blob(new(0, 0.55f, 0), new(1.1f, 0.9f, 1.1f), Teal, 0, 0, 6, 10)), -12, 12);

    /// <summary>Three-toed prints that lead from a leak along the street.</summary>
    static void BuildAlienTrail(MeshBuilder b, Palette colors, Random dice) => b.Glowing(0.5f, _ =>
    {
        var slime = alienLight.Shade(0.65f);
        b.Stain(default, 1.3f, 0.9f, slime);
        for (var step = 0; step < 8; step++)
        {
            // The heading turns 7 degrees a step to follow the bend that the squared term puts
            // into z. The remainder sets odd steps 0.5 aside, like left and right feet. Step 3 has
            // heading -69, x -4.45 and z 0.45 + 0.5 - 0.4 = 0.55.
            var heading = step * 7 - 90;
            var at = new Vector3(-1.9f - step * 0.85f, Modelling.FloorHeight, step * step * 0.05f + step % 2 * 0.5f - 0.4f);
            for (var toe = -1; toe <= 1; toe++)
                b.Within(at, heading + toe * 42, _ => b.Triangle(default, new(-0.11f, 0, 0.55f), new(0.11f, 0, 0.55f), slime));
        }
    });

    static void BuildSaucerLights(MeshBuilder b) => b.Glowing(1, _ =>
    {
        // Eight lights in the hull's own coordinates. At radius 2 the upper cone is 0.6 / 1.4 *
        // 0.55 = 0.24 high, so blobs centred at 0.26 sit half sunk in it.
        for (var angle = 0; angle < 360; angle += 45)
            b.Blob(Directions.OnGround(angle) * 2 + new Vector3(0, 0.26f, 0), new(0.2f), alienLight, 0, 0, 3, 5);
    });
}
