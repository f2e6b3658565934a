/*
 * Lays out two neighbouring places, the gate of the fair and its car park, through one method
 * each. The gate is split in two: BuildTowers draws the solid towers, and BuildArch draws what
 * hangs between them and can be hidden. Span places the towers, their bodies and the beam that
 * joins them. Much of the gate is mirrored by a loop over both sides, with the clutter set by hand
 * afterwards to break the symmetry.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Greenery;
using static Game.Content.Maps.OldFair.Paints;
using static Game.Content.Maps.OldFair.Props;

namespace Game.Content.Maps.OldFair;

/// <summary>The way in, under the grin of a clown, and the car park that nobody drove home from.</summary>
static class Entrance
{
    /// <summary>
    /// The distance from the middle of the gate to the centre of a tower, so the towers stand 11.2
    /// apart.
    /// </summary>
    const float Span = 5.6f;

    /// <summary>The arch vanishes while the player is in the ground that it would hide.</summary>
    static readonly Piece gate = new Piece(BuildTowers)
        .Round(2.6f, 3.4f, x: -Span)
        .Round(2.6f, 3.4f, x: Span)
        .Roofed(BuildArch, width: 9, depth: 5, z: 3.2f);

    /// <summary>
    /// The post is still and the four arms turn at height 0.87, just above its top. They are no
    /// part of the body, so the post alone blocks the way.
    /// </summary>
    static readonly Piece turnstile = new Piece((b, _, _) => b.Stand(default, new(0.5f, 0.8f, 1.2f), Teal, cap: Gold))
        .Box(0.5f, 0.9f, 1.2f)
        .Moving(b => b.Around(4, 0, _ => b.Beam(default, new(0, 0, 0.7f), 0.08f, Steel)), Motions.Turning(new(0, 0.87f, 0), 30));

    /// <summary>
    /// Colours and tilts come from the dice, so the variants let two barricades near each other
    /// look different.
    /// </summary>
    static readonly Piece barricade = new Piece(BuildBarricade) { Variants = 3 }.Box(3.2f, 1.7f, 0.6f);

    public static void LayOutGate(Site site)
    {
        site.Pave(Region.Oval(0, -2, 15, 12), Setts);
        site.Pave(Region.Box(0, -2, 7, 22), RoseSetts);
        site.Put(gate, 0, 1.4f);
        foreach (var side in Sides)
        {
            site.Put(turnstile, side * 1.5f, 0.6f);
            site.Put(Booth, side * 9.6f, -1.4f, side * 15);
            // A tower's foot reaches x 5.6 + 1.45 = 7.05, so a hoarding that starts at 6.8 leaves
            // no slit beside it. The next one starts at 16, which leaves a way through 3 wide.
            site.Fence(Barriers.Hoarding, (side * 6.8f, 1.6f), (side * 13, 2.4f));
            site.Fence(Barriers.Hoarding, (side * 16, 2.4f), (side * 22, 0));
            site.Put(GlobeLamp, side * 4.4f, -9);
            site.Put(Pumpkins, side * 5.6f, -1);
        }
        site.Put(barricade, -6, -5, -15);
        site.Put(barricade, 7, -5.6f, 20);
        site.Put(Brazier, 4.2f, -3.6f);
        site.Put(Daub("GO HOME"), -0.4f, -4.6f, -5);
        site.Put(Balloons, -7.6f, -2.4f);
        site.Put(Poster, -8, 8, -10);
        site.Put(Carousel.StrayHorse, -11.4f, -6, 110);
        site.Put(Bramble, 12.4f, -6.4f);
        site.Put(PopcornCart, 8, 8, 10);
    }

    public static void LayOutCarPark(Site site)
    {
        site.Pave(Region.Box(0, 0, 34, 22), Tarmac);
        // Eleven lines at x -15 to 15 mark ten bays on both sides of a middle lane. The centre of
        // a bay lies halfway between two lines, at 1.5, 4.5, 7.5 and so on, and most cars below
        // are parked near one.
        for (var bay = -5; bay <= 5; bay++)
            foreach (var side in Sides) site.Paint(Cream.Shade(0.75f), 0.14f, (bay * 3, side * 2.6f), (bay * 3, side * 7.6f));
        (float X, float Z, float Yaw)[] cars =
        [
            (-13.5f, 5, 3), (-7.5f, 5.2f, 176), (-4.4f, 4.8f, 6), (13.5f, 5, 0),
            (-10.5f, -5, 184), (-4.5f, -5.4f, -8), (7.6f, -4.6f, 160), (13.5f, -5, 4),
        ];
        foreach (var (x, z, yaw) in cars) site.Put(Vehicles.Car, x, z, yaw);
        site.Put(Vehicles.IceCreamVan, 5.4f, 3.6f, 70);
        site.Put(Vehicles.ClownCar, 0.4f, -2.2f, 55);
        site.Put(Sign("PARKING", Sky), -1, 8.6f);
        site.Put(Trunks, -9, -9.4f);
        site.Put(Toilets, 10, 13);
        site.Put(Bramble, 10.4f, 7.4f);
        site.Put(Bramble, 2.4f, -8.6f);
        site.Put(Maple, -10.4f, 6.6f);
        site.Put(Daub("EXIT >"), -7, 0);
        site.Put(Balloons, -1.6f, -3.4f);
        site.Dot(GlobeLamp, (-16, 9), (16, 9), (0.6f, 5.6f));
        site.Fence(Barriers.Railing, (-17, 4), (-17, 11), (-5, 11));
    }

    /// <summary>
    /// The shaft's radius of 1.3 is half the 2.6 given to Round in the gate, so the body fits the
    /// shaft and not the wider foot.
    /// </summary>
    static void BuildTowers(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides)
        {
            var foot = new Vector3(side * Span, 0, 0);
            b.Cone(foot, 1.45f, 1.4f, 0.5f, 12, Teal).Striped(foot, 1.3f, 1.2f, 3.8f, 12, Cherry, Cream);
            b.Canopy(foot with { Y = 3.8f }, 1.7f, 2, 12, Teal, Lemon).Star(foot + new Vector3(0, 2.2f, -1.3f), 0.55f, Gold);
        }
    }

    /// <summary>
    /// What is drawn here disappears with the roof, so nothing that should stay in sight or stop
    /// the player belongs in it.
    /// </summary>
    static void BuildArch(MeshBuilder b, Palette colors, Random dice)
    {
        // A flat disc, as its height is 0, tipped up by 66 degrees to stand behind the clown's
        // head like a sun.
        b.Within(new(0, 4.1f, 0.3f), 0, _ => b.Striped(default, 2.5f, 0, 0, 20, Lemon, Tangerine), pitch: -66);
        b.Within(new(0, 4.3f, -0.2f), 0, _ => b.ClownHead(Cherry, Sky), pitch: 24, scale: 1.5f);
        foreach (var side in Sides) b.Signboard(side < 0 ? "FUN" : "FAIR", new(side * 3.1f, 3, -1.5f), 0.7f, Plum, side * -9);
        b.Box(new(0, 3.2f, 0.1f), new(Span * 2, 0.4f, 0.4f), Teal);
    }

    static void BuildBarricade(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides) b.Stand(new(side * 1.3f, 0, 0.15f), new(0.2f, 1.8f, 0.5f), Timber, 0.5f);
        // Four planks at heights 0.25, 0.67, 1.09 and 1.51. Each has its own tilt of up to 6
        // degrees and its own colour.
        for (var i = 0; i < 4; i++)
            b.Within(new(0, 0.25f + i * 0.42f, -0.1f), 0, _ =>
                b.Box(default, new(3.2f, 0.38f, 0.08f), dice.Any(Candy).Shade(0.85f)), roll: dice.Between(-6, 6));
        b.Signboard("CLOSED", new(0, 1.1f, -0.35f), 0.36f, Cream, dice.Between(-12, 12));
    }
}
