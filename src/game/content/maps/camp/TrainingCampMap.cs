/*
 * Lays out the tutorial map: its fences, its outline and all that is placed in the camp. LayOut is
 * handed to the design as a delegate and does the work on a Site, first the lane and the yard,
 * then the four stations along the lane, then the tents and the plants. Fence corners are world
 * coordinates shared between several lists, so a corner that moves has to move in each of them. A
 * station's method gets a Site of its own, and its coordinates count from that station's centre.
 */
using System.Numerics;
using static Game.Content.Maps.Camp.CampColors;
using static Game.Content.Maps.Pieces;

namespace Game.Content.Maps.Camp;

/// <summary>
/// The map of the first battle: a pen in the south-west, a fenced lane, a gate, and a yard with a tower in the north-east. The tutorial
/// puts its items and zombies at fixed points, so these four must stay where they are. The camp around them is only seen.
/// </summary>
public static class TrainingCampMap
{
    /// <summary>The middle of the tower's platform, on which the instructor stands.</summary>
    public static readonly Vector3 TowerTop = new(17.05f, 3, 13.55f);

    // From the back of the pen to the gate, left and right of somebody who walks there.
    static readonly (float X, float Z)[] leftFence =
    [
        (-21.8f, -22.6f), (-22.2f, -18.6f), (-20, -16.8f), (-18.4f, -12.35f), (-13.1f, -11.2f), (-9.9f, -9.3f), (-7.55f, -4.75f),
        (-3.7f, -0.47f), (0.15f, 3.82f), (4, 8.1f),
    ];

    /// <summary>
    /// Starts at the same point as leftFence, which closes the back of the pen. The two ends, (4,
    /// 8.1) and (7.5, 4.8), leave the opening for the gate.
    /// </summary>
    static readonly (float X, float Z)[] rightFence =
    [
        (-21.8f, -22.6f), (-16, -23), (-14.6f, -20.2f), (-15.2f, -17.9f), (-14.75f, -16.45f), (-11.3f, -15.7f), (-6.3f, -12.75f),
        (-3.6f, -7.5f), (7.5f, 4.8f),
    ];

    /// <summary>
    /// Begins where leftFence ends and runs round the north of the yard to (21, 6.5).
    /// </summary>
    static readonly (float X, float Z)[] palisade = [(4, 8.1f), (4, 17.5f), (6.5f, 20), (18.5f, 20), (21, 17.5f), (21, 6.5f)];
    /// <summary>
    /// Goes on from the end of the palisade and stops where rightFence ends, so that only the
    /// gate's opening is left in the ring around the yard.
    /// </summary>
    static readonly (float X, float Z)[] sandbags = [(21, 6.5f), (19.2f, 4.4f), (7.5f, 4.8f)];

    /// <summary>
    /// The first, third, fifth and sixth points are the centres of Arrival, Assault Course, Range
    /// and Kitchen in LayOut. Move a station and its point here together.
    /// </summary>
    static readonly (float X, float Z)[] lane =
        [(-18.4f, -19.7f), (-16.57f, -14.4f), (-12.2f, -13.46f), (-8.11f, -11.04f), (-5.58f, -6.12f), (1, 1), (7.5f, 8.4f)];

    /// <summary>
    /// The outline walks once around the playable ground: up the left fence, round the palisade,
    /// back along the sandbags and down the right fence in reverse. The slices drop corners that
    /// the lists share, so none comes twice: 10 + 5 + 2 + 7 = 24 points. The fence lists must stay
    /// above this field, because static fields are initialised in textual order and the polygon
    /// reads them at once.
    /// </summary>
    public static readonly MapDesign Design = new(MapPlans.Tutorial, 64, Palette.Summer, Mood.Summer, LayOut)
    {
        Outline = Region.Polygon([.. leftFence, .. palisade[1..], .. sandbags[1..], .. rightFence[1..^1].Reverse()]),
    };

    static readonly Surface trodden = new(0x9C7E54), sand = new(0xAE9160), mud = new(0x76593D), puddle = new(0x6F9EA6);
    static readonly Surface kitchenFloor = new(0x9A9484, Pattern.Tiles with { Joint = 0.08f, JointShade = 0.8f });

    static void LayOut(Site map)
    {
        LayOutLane(map);
        LayOutYard(map);
        // Each of the four stations is placed with no zombies of its own, and the returned Site
        // becomes the origin for everything in its method.
        LayOutArrival(map.Place("Arrival", -18.4f, -19.7f, 5, Richness.Poor, zombies: 0));
        LayOutAssaultCourse(map.Place("Assault Course", -12.2f, -13.46f, 5, Richness.Poor, zombies: 0));
        LayOutRange(map.Place("Range", -5.58f, -6.12f, 5, Richness.Poor, zombies: 0));
        LayOutKitchen(map.Place("Kitchen", 1, 1, 5, Richness.Poor, zombies: 0));
        LayOutQuarters(map);
        Plant(map);
        // This piece is put down only to carry the hook that adds the camp's triggers, and it
        // stands at the world's origin.
        map.Put(Piece.Group("Triggers").Alive(CampTriggers.AddTo), 0, 0);
    }

    static void LayOutLane(Site map)
    {
        map.Road(RoadStyle.Path(map.Colors) with { Color = trodden.Color }, 3.2f, lane);
        map.Pave(Region.Blot(-18.4f, -20, 3.2f, 2.7f), trodden);
        map.Fence(Defences.LaneFence, leftFence);
        map.Fence(Defences.LaneFence, rightFence);
        // The bunting leaves out the first two points, at the back of the pen. Its posts also
        // leave out the last point, where the gate and the palisade meet the fence, so there are
        // seven of them.
        map.Fence(Defences.Bunting, leftFence[2..]);
        foreach (var (x, z) in leftFence[2..^1]) map.Put(Defences.BuntingPost, x, z);

        // Between the points where items lie.
        (float X, float Z, float Yaw)[] arrows =
        [
            (-17.4f, -16.7f, 19), (-14.4f, -13.8f, 78), (-10.1f, -12.3f, 59), (-6.8f, -8.6f, 27), (-3.4f, -3.75f, 43), (-1.2f, -1.4f, 43),
            (2.5f, 2.8f, 41), (5.9f, 6.7f, 42),
        ];
        // An arrow points along +z at yaw 0, so its yaw is the heading of the lane beneath it.
        // From (-5.58, -6.12) to (1, 1) the lane goes 6.58 in x and 7.12 in z, and atan(6.58 /
        // 7.12) is about 43 degrees. Turn the arrows when the lane changes.
        foreach (var (x, z, yaw) in arrows) map.Put(Markings.Arrow, x, z, yaw);
        map.Strew(map.Everywhere, 2.6f, [Markings.BootPrints, Markings.BootPrints, Markings.Weeds], onPaving: true);
    }

    static void LayOutYard(Site map)
    {
        var yard = map.Place("Yard", 10, 12, 12, Richness.Poor, zombies: 0);
        // Paving and fences here use world coordinates through map, while the props below go
        // through yard and count from (10, 12).
        map.Pave(Region.Curve((5.6f, 7.4f), (5.2f, 13), (6.6f, 18.4f), (13, 19), (19.4f, 18), (20, 12), (19, 6), (12, 5.6f)), trodden);
        map.Pave(Region.Circle(11.6f, 12, 4.3f), sand);
        map.Pave(Region.Blot(17.4f, 7.2f, 1.7f, 1), mud);
        // Lies inside the mud, so it is paved after it.
        map.Pave(Region.Blot(17.3f, 7.2f, 1.1f, 0.6f), puddle);
        map.Pave(Region.Box(12, 18.6f, 3.4f, 2), new(0x8C8880, Pattern.Cobbles));
        map.Strew(Region.Box(8.2f, 17.8f, 4.5f, 2.4f), 0.8f, [Markings.Chaff], onPaving: true);
        map.Strew(Region.Box(15.6f, 18, 3, 2), 0.8f, [Markings.Chaff], onPaving: true);
        map.Fence(Defences.Palisade, palisade);
        map.Fence(Defences.Sandbags, sandbags);
        // The gate stands halfway between the fence ends (4, 8.1) and (7.5, 4.8), which is (5.75,
        // 6.45). Its yaw follows the line between them: atan(3.3 / 3.5) is 43.3 degrees.
        map.Put(Defences.Gate, 5.75f, 6.45f, 43.3f);
        // Taken from TowerTop, so the tower stays under the point on which the instructor stands.
        map.Put(Defences.Tower, TowerTop.X, TowerTop.Z);
        // In world coordinates this is (11.6, 12), the centre of the sand circle above.
        yard.Put(Markings.Ring.Pictured(), 1.6f, 0);
        yard.Put(Defences.Flagpole, -4.9f, 2.2f);
        yard.Put(Defences.ZombieHatch, 2, 7.7f);
        yard.Put(Drills.Dummy, -2.6f, 6.7f, -10);
        yard.Put(Drills.Dummy, -1, 7, 8);
        yard.Put(Drills.Target, 5.4f, 7);
        yard.Put(CrateStack, 8.7f, 6.3f, 40);
        yard.Put(Barrel, 10.1f, 4.4f);
        yard.Put(Drills.TyreStack, 10.1f, -3.2f);
        yard.Put(Drills.TyreStack, 9.9f, -4.5f);
        yard.Put(Drills.GymMat, 8.2f, -1.8f);
        yard.Put(Drills.Barbell, 8.2f, -1.5f, 10);
    }

    static void LayOutArrival(Site start)
    {
        // The road comes in from the west and ends at about (-22.9, -20.1) in the world, just
        // outside the pen, with the bus standing on it.
        start.Road(RoadStyle.Dirt(start.Colors), 3.6f, (-45, -9), (-24, -3), (-12, -0.4f), (-4.5f, -0.4f));
        start.Put(Markings.Start, 0, -1.7f);
        start.Put(Vehicles.Bus, -8.4f, 0.2f, -4);
        start.Put(Markings.Sign("WELCOME"), -4.6f, 5, -6);
        start.Put(Quarters.Luggage, -5.2f, -2.9f);
        start.Put(Bench, -8.6f, 4.4f);
        start.Put(Quarters.PupTent(Orange), -11.6f, 7.2f, -20);

        start.Put(Wildlife.Butterflies, 1.5f, -5.5f);
        start.Strew(Region.Blot(1, -5.4f, 5, 1.6f), 0.9f, [Flowers]);

        // The pond gets an origin of its own, so its water, ducks, canoe and reeds move together
        // when this point changes.
        var pond = start.At(12.4f, -5.2f);
        pond.Water(Region.Blot(0, 0, 4.4f, 2.4f));
        pond.Put(Wildlife.Ducks, 0, 0);
        pond.Put(Wildlife.Canoe.Pictured(), -4.4f, -1.6f, 55);
        pond.Dot(Reeds, (-4.4f, 1.4f), (4.4f, 1.8f), (5, -1), (2.1f, -2.9f), (-5.1f, 0.6f));
    }

    // These three lie closer together than the camera sees, so each has a ground of its own and takes both sides of the lane.
    static void LayOutAssaultCourse(Site place)
    {
        // This mud lies on the left of the lane, and the second patch below on its right.
        place.Pave(Region.Curve((-11.5f, 4), (-10, 6.6f), (-5, 7.2f), (1.6f, 7), (1.4f, 4.8f), (-2, 3.2f), (-6.5f, 2.8f)), mud);
        place.Put(Drills.TyreRun.Pictured(), -8.8f, 4.6f);
        place.Put(Drills.CrawlNet, -4, 4.3f, -10);
        place.Put(Drills.ClimbingWall, -0.2f, 5.6f, -12);
        place.Put(Drills.MonkeyBars, -6, 7.6f, -5);

        place.Pave(Region.Curve((-1.2f, -3.8f), (2, -3), (6.4f, -0.4f), (9, -1), (9.6f, -4.6f), (5, -6.6f), (-0.8f, -6.8f)), mud);
        place.Pave(Region.Blot(2, -5, 2.6f, 1.1f), puddle);
        place.Put(Drills.BalanceLogs.Pictured(), 2, -5, -6);
        place.Row(Drills.Hurdle, 3, (5.6f, -3.4f), (8.6f, -2.2f), 60);
    }

    static void LayOutRange(Site place)
    {
        place.Put(Markings.Bullseye, 0, 0);
        LayOutFiringLanes(place.At(-5.6f, 2.6f), Drills.MovingZombie);
        LayOutFiringLanes(place.At(8, -5.6f), Drills.Target);
    }

    /// <summary>Three lanes, from a site on the middle firing point to the targets in the north.</summary>
    static void LayOutFiringLanes(Site site, Piece middleTarget)
    {
        // The sand is 3 * 2.4 + 0.6 = 7.8 wide, which leaves a margin of 0.3 beside the outer
        // lanes.
        const float width = 2.4f, length = 4.6f;
        site.Pave(Region.Box(0, 1.8f, 3 * width + 0.6f, 7.8f), sand);
        site.Row(Drills.FiringPoint.Pictured(), 3, (-width, 0), (width, 0));
        // Only the outer lanes get their target here, 0.3 further out than their firing points.
        // The middle one is left for the piece that the caller chose.
        site.Row(Drills.Target, 2, (-width - 0.3f, length), (width + 0.3f, length));
        site.Put(middleTarget, 0, length);
    }

    static void LayOutKitchen(Site place)
    {
        // The kitchen floor comes in two parts, one on each side of the lane. Their slanted edges,
        // here from (1.6, 6.4) to (-2, 2.4), run nearly parallel to the lane, so they have to
        // follow when it turns.
        place.Pave(Region.Polygon((-7.4f, 2.4f), (-7.4f, 9.4f), (1.6f, 9.4f), (1.6f, 6.4f), (-2, 2.4f)), kitchenFloor);
        place.Put(Kitchen.Stove, -1, 7.2f, scale: 1.25f);
        place.Put(Kitchen.Counter, -4.9f, 4, scale: 1.15f);
        place.Put(Kitchen.Firewood, -5.8f, 8, -10);
        place.Put(Kitchen.WaterButt, -1.9f, 4.6f, 180, scale: 0.8f);

        place.Pave(Region.Polygon((0.2f, -4), (6.4f, 2.6f), (12, 2.6f), (12, -4.8f), (0.2f, -4.8f)), kitchenFloor);
        place.Put(Kitchen.Cauldron, 3.9f, -2.9f);
        place.Put(Kitchen.Spit, 6.6f, 0.6f);
        place.Put(Wildlife.Dog, 6.6f, -1.6f, 20);
        place.Row(Kitchen.MessTable, 2, (10, 0.8f), (9.6f, -2.8f));

        // The furrows have the same centre as the vegetables put on them.
        place.Pave(Region.Box(10.6f, -8, 6.4f, 2.4f), new(0x86653F, Pattern.Furrows));
        place.Put(Kitchen.Vegetables.Pictured(), 10.6f, -8);
        place.Put(Wildlife.Hens, 14.4f, -4.4f);
        place.Put(Kitchen.Coop, 16.4f, -3.2f, 25);
        place.Pave(Region.Blot(17, 0.4f, 3.6f, 2), trodden);
        place.Put(Vehicles.Jeep, 17, 0.4f, 14);
    }

    /// <summary>The tents around the yard, which the first picture shows.</summary>
    static void LayOutQuarters(Site map)
    {
        // A path for the tents alone, narrower than the lane at 1.6 against 3.2. It stays west of
        // the palisade and ends north of it.
        map.Road(RoadStyle.Path(map.Colors) with { Color = trodden.Color }, 1.6f, (-2, 8), (2.4f, 11), (2.4f, 18), (4, 21));
        map.Put(Quarters.Tent(Khaki), -0.4f, 13.4f, -25);
        map.Put(Quarters.FirstAidTent, -1, 19.2f, -18);
        map.Put(Quarters.Tent(Orange), 6, 23.6f, -6);
        map.Put(Quarters.Tent(Khaki), 11.6f, 23.6f);
        map.Put(Quarters.Tent(Teal), 17.2f, 23.6f, 5);
        map.Put(Quarters.BellTent, 24.4f, 17.6f, 25);
        map.Put(Quarters.Tent(Orange), 24.4f, 11.4f, 20);
        map.Put(Quarters.Washing, 24, 6.6f, 15);
        map.Put(Quarters.BellTent, -7.4f, 14, -20);
    }

    static void Plant(Site map)
    {
        // Trees keep away from the camera's side of the lane and the yard, and from the clearing that the camp stands in.
        var clearing = Region.Curve(
            (-31, -24), (-20, -29), (-2, -28), (11, -14), (26, -3), (28, 12), (26, 24), (10, 27), (-6, 22), (-16, 7), (-27, -2));
        // The darker tint goes over the whole ground first, and the clearing is then tinted on top
        // of it.
        map.Tint(Region.Box(0, 0, 200, 200), map.Colors.Grass[2].Shade(0.9f));
        map.Tint(clearing, map.Colors.Grass[1], 6);
        map.KeepClear(clearing);
        map.Dot(Birch, (-19, 2), (-24.5f, -11.5f), (3, 23.5f), (22, 22.5f), (-5.5f, 18.5f));
        map.Dot(Bush, (-13, -29), (-26, -26.5f), (2.5f, -20), (10.5f, -14), (17.5f, -7), (23.5f, 1));
        map.Dot(Rock, (-13, -23), (20.5f, -2.5f), (-17.5f, -1.5f));
        map.Dot(Stump, (-22, -13), (5.5f, -16), (-10, 8.5f));
        // Pine is listed twice here, as Grass is three times below, to give it a larger share of
        // the mix.
        map.Beyond(4.2f, [Pine, Pine, Oak, Birch]);
        map.Strew(Region.Box(0, 0, 84, 84), 1.65f, [Grass, Grass, Grass, Flowers, Clover]);
    }
}
