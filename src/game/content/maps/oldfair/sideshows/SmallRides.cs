/*
 * Builds the smaller funfair rides: a helter-skelter, a bouncy castle, a rocket roundabout, a
 * pirate ship and a wrecked railway. Each public LayOut method paves its site and puts the ride
 * down with some props around it. A ride's fixed parts come from the callback given to Piece,
 * while its moving parts come from a second callback passed to Moving, along with a motion that
 * places and turns them over time. Moving parts are therefore modelled around their pivot and not
 * around the ground.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Paints;
using static Game.Content.Maps.OldFair.Props;

namespace Game.Content.Maps.OldFair;

/// <summary>The rides that stand between the places.</summary>
static class SmallRides
{
    static readonly Piece helterSkelter = new Piece(BuildHelterSkelter) { Crown = 4 }.Round(4.6f, 6);
    /// <summary>
    /// The second box is the back wall at z = 2. BuildTurrets models that wall around z = 0 and Sag
    /// moves it to 2, so the box and the offset in Sag have to agree.
    /// </summary>
    static readonly Piece bouncyCastle = new Piece(BuildMattress).Box(6, 0.6f, 5).Box(6, 2, 1, z: 2).Moving(BuildTurrets, Sag);

    static readonly Piece rockets = new Piece(BuildPlanet) { Crown = 3 }
        .Round(1.8f, 3)
        .Moving(BuildRockets, Motions.Turning(new(0, 2.7f, 0), 38));

    /// <summary>
    /// The ship is modelled 5 below the pivot, which lies on the axle at 6.4. At rest its origin is
    /// thus at 1.4 and its keel at 0.7, above the base of 0.4.
    /// </summary>
    static readonly Piece pirateShip = new Piece(BuildGallows) { Crown = 5 }
        .Box(12, 0.5f, 4.4f)
        .Box(4, 2, 2)
        .Moving(b => b.Within(new(0, -5, 0), 0, BuildShip), Motions.Swinging(new(0, 6.4f, 0), degrees: 20, period: 5.5f));

    static readonly Piece engine = new Piece(BuildEngine).Box(3.2f, 1.9f, 1.5f).Alive(Ambience.Smoke(new(-1, 2.2f, 0), 0.6f));
    static readonly Piece carriage = new Piece(BuildCarriage) { Variants = 6 }.Box(2.4f, 0.9f, 1.4f);

    public static void LayOutHelterSkelter(Site site)
    {
        site.Pave(Region.Circle(0, 0, 6.5f), Gravel);
        site.Put(helterSkelter, 0, 0.6f);
        site.Put(Trunks, 5, -2, 20);
        site.Put(Balloons, -3.6f, -2.6f);
        site.Fence(Barriers.Rope, (-2, -3.4f), (-2, -5.4f), (2, -5.4f));
    }

    public static void LayOutBouncyCastle(Site site)
    {
        site.Pave(Region.Blot(0, 0, 7, 6), Sawdust);
        site.Put(bouncyCastle, 0, 0.5f, -8);
        site.Put(Generator, 5.6f, 3, 20);
        site.Put(Teddy, -5.4f, -2, -20);
    }

    public static void LayOutRockets(Site site)
    {
        site.Pave(Region.Circle(0, 0, 6.5f), new(0x4E5478));
        site.Pave(new(Trimmings.StarOutline(6)), new(0x77739A));
        site.Put(rockets, 0, 0);
        site.Put(Booth, 6.4f, 3.6f, 15);
    }

    public static void LayOutPirateShip(Site site)
    {
        site.Pave(Region.Oval(0, -1, 11, 7.5f), Sawdust);
        site.Pave(Region.Box(0, -3.4f, 14, 3), Boardwalk);
        site.Put(pirateShip, 0, 0.5f);
        site.Put(Trunks, -8.4f, -3, -15);
        site.Put(Sign("AHOY", Night), 8.4f, -2, 15);
        site.Dot(Pieces.Barrel, (5.4f, -5.6f), (6.4f, -5.2f), (-5.6f, -5.4f));
    }

    public static void LayOutRailway(Site site)
    {
        // The outline is closed first, so that the track runs back to its starting point, and its
        // points are then turned into the pairs that Road takes.
        var oval = Region.Oval(0, 0, 10, 6).Closed();
        site.Road(GhostTrain.Rails with { Color = Gravel.Color.Shade(0.8f) }, 1.9f, [.. oval.Select(point => (point.X, point.Y))]);
        site.Pave(Region.Box(0, -3.4f, 9, 2.6f), Boardwalk);
        // The engine faces negative x and the carriages trail behind it. The first three vehicles
        // follow the oval: at x = 3.4 it passes z = -5.64, close to the -5.6 used here. The last
        // carriage is off the rails, since at x = 6.6 the oval has already curved in to about
        // -4.5.
        site.Put(engine, -2.6f, -5.8f, 8);
        site.Put(carriage, 0.6f, -5.95f);
        site.Put(carriage, 3.4f, -5.6f, -12);
        site.Put(carriage, 6.6f, -5.4f, 30);
        site.Put(Sign("LAST STOP", Cherry, 0.42f), 0, -1.8f);
        site.Put(Pieces.Bench, 3.4f, -2.6f);
        site.Put(Trunks, -5, -1.6f);
    }

    /// <summary>The blower still runs, but only just.</summary>
    static (Vector3, Quaternion) Sag(float seconds)
    {
        // One wave drives both the height and the first angle, so the wall droops as it sinks: a
        // wave of 1 gives +0.12 and 2 degrees, a wave of -1 gives -0.12 and -10. The sideways lean
        // has its own period of 4.7, which keeps the movement from looking mechanical.
        var air = Motions.Wave(seconds, 3);
        return (new(0, air * 0.12f, 2), Directions.Euler(air * 6 - 4, 0, Motions.Wave(seconds, 4.7f) * 3));
    }

    static void BuildMattress(MeshBuilder b, Palette colors, Random dice)
    {
        // The pillows are 0.92 wide but only 0.86 apart, so neighbours overlap and leave no gaps.
        // Together they span 6.08, about the width of the obstacle.
        for (var i = 0; i < 7; i++) b.Pillow(new((i - 3) * 0.86f, 0.25f, 0), new(0.92f, 0.65f, 5), i % 2 == 0 ? Sky : Lemon, 0.35f);
        // These two turrets belong to the fixed mesh and do not sag with the wall: one lies nearly
        // flat at -82 degrees, the other leans by 32.
        b.Within(new(2.6f, 0.9f, -1.2f), 20, BuildTurret, pitch: -82);
        b.Within(new(-2.6f, 0.4f, -1.8f), 0, BuildTurret, roll: 32, scale: 0.8f);
    }

    static void BuildTurrets(MeshBuilder b)
    {
        // Tubes of radius 0.36 stacked 0.55 apart sink into each other and close the wall.
        for (var i = 0; i < 3; i++)
            b.Rod(new(-2.6f, 0.8f + i * 0.55f, 0), new(2.6f, 0.8f + i * 0.55f, 0), 0.36f, i == 1 ? Cream : Cherry, 8);
        for (var i = -1; i <= 1; i++) b.Pillow(new(i * 1.3f, 2.4f, 0), new(0.7f), Cherry);
        foreach (var side in Sides) b.Within(new(side * 2.7f, 0.3f, 0), 0, BuildTurret, roll: side * -7);
    }

    static void BuildTurret(MeshBuilder b) => b.Cone(default, 0.55f, 0.62f, 2.2f, 8, Pink).Cone(new(0, 2.2f, 0), 0.8f, 0, 1.1f, 8, Teal);

    static void BuildPlanet(MeshBuilder b, Palette colors, Random dice) => b
        .Striped(default, 1, 0.55f, 2.8f, 10, Steel, Cherry)
        .Ball(new(0, 3.6f, 0), 1, Tangerine)
        .Within(new(0, 3.6f, 0), 0, _ => b.Striped(default, 1.7f, 1.25f, 0, 16, Lemon, Cream), roll: 18);

    /// <summary>
    /// Runs once per arm, with the builder already turned to that arm, so each rocket is drawn as
    /// if it were the first. The nose points along x, across the arm and thus along the flight. Odd
    /// arms ride 0.6 higher; as five is odd, the low arms 4 and 0 are neighbours.
    /// </summary>
    static void BuildRockets(MeshBuilder b) => b.Around(5, 0, i =>
    {
        var at = new Vector3(0, i % 2 * 0.6f, 3.8f);
        b.Beam(default, at, 0.16f, Steel).Rod(at - Vector3.UnitX, at + Vector3.UnitX * 0.6f, 0.34f, Cream, 8, 0.48f);
        b.Rod(at + Vector3.UnitX * 0.6f, at + Vector3.UnitX * 1.5f, 0.48f, CandyAt(i), 8, 0);
        b.Box(at + new Vector3(0, 0.38f, 0), new(0.7f, 0.16f, 0.5f), Night);
        b.Box(at - Vector3.UnitX * 0.85f, new(0.5f, 0.07f, 1.5f), CandyAt(i));
        b.Box(at - Vector3.UnitX * 0.85f, new(0.5f, 1.2f, 0.07f), CandyAt(i));
    });

    static void BuildGallows(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(12, 0.4f, 4.4f), Teal, cap: Teal.Shade(0.7f)).Within(new(0, 6.3f, -1.8f), 0, _ => b.Skull(), 20, scale: 0.7f);
        // The legs lean in to the axle from a foot at z = 2 to a top at 1.5, which leaves room
        // between the frames for a hull that reaches only 1 to either side.
        foreach (var (x, z) in Corners) b.Beam(new(x * 5.2f, 0.3f, z * 2), new(0, 6.4f, z * 1.5f), 0.3f, Cherry);
        b.Rod(new(0, 6.4f, -1.6f), new(0, 6.4f, 1.6f), 0.25f, Iron);
        // Eleven waves, each 1.1 wide and 1.08 apart, overlap slightly and cover the front of the
        // 12 wide base.
        for (var i = -5; i <= 5; i++)
            b.Cutout(new(i * 1.08f, 0, -2.25f), 0.08f, Sky, (-0.55f, 0), (-0.3f, 0.5f), (0.35f, 0.85f), (0.15f, 0.45f), (0.55f, 0));
    }

    static void BuildShip(MeshBuilder b)
    {
        b.Cutout(default, 2, Timber,
            (-4.4f, 1.7f), (-3, 0.7f), (2.6f, 0.7f), (2.7f, 1.5f), (4, 1.7f), (3.3f, 0), (1.8f, -0.7f), (-2, -0.7f), (-3.4f, 0.1f));
        // The deck is 2.12 wide on a hull of 2, so its edge shows as a gold strip along both
        // sides.
        b.Box(new(-0.2f, 0.6f, 0), new(5.8f, 0.24f, 2.12f), Gold, cap: Rust).Beam(new(0, 0.7f, 0), new(0, 5, 0), 0.2f, Timber);
        for (var i = -2; i <= 2; i++)
            b.Box(new(i * 1.05f, 0.85f, 0), new(0.35f, 0.3f, 1.7f), Cherry).Roundel(new(i * 1.05f, 0.05f, -1), 0.2f, Night);
        b.Cloth(Night, new(-1.6f, 1.9f, -0.5f), new(-1.3f, 4, -0.15f), new(1.3f, 4, -0.15f), new(1.6f, 1.9f, -0.5f));
        b.Within(new(0, 3, -0.35f), 0, _ => b.Skull(), scale: 0.5f);
    }

    static void BuildEngine(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(new(0, 0.25f, 0), new(3.2f, 0.3f, 1.4f), Cherry).Rod(new(-1.4f, 1.1f, 0), new(0.4f, 1.1f, 0), 0.6f, Teal, 10);
        b.Stand(new(0.95f, 0.5f, 0), new(1.2f, 1.4f, 1.4f), Teal).Box(new(0.95f, 1.45f, 0), new(0.7f, 0.5f, 1.44f), Night);
        b.Stand(new(0.95f, 1.9f, 0), new(1.5f, 0.14f, 1.6f), Cherry).Cone(new(-1, 1.6f, 0), 0.18f, 0.38f, 0.65f, 8, Gold, Night);
        b.Ball(new(-0.2f, 1.7f, 0), 0.26f, Gold).Within(new(-1.5f, 1.1f, 0), 90, _ => b.ClownHead(Cherry, Sky), scale: 0.5f);
        // A wheel is 1.55 wide and the chassis 1.4, so a single drum pokes out on both sides and
        // does for a pair.
        for (var i = -1; i <= 1; i++) b.Within(new(i, 0.38f, 0), 90, _ => b.Wheel(default, 0.38f, 1.55f, Lemon, Cherry));
    }

    static void BuildCarriage(MeshBuilder b, Palette colors, Random dice)
    {
        // Drawn once and kept, because the darker inside has to be a shade of the same colour as
        // the body.
        var paint = dice.Any(Candy);
        b.Stand(new(0, 0.25f, 0), new(2.4f, 0.55f, 1.35f), paint, cap: paint.Shade(0.5f));
        foreach (var side in Sides)
            b.Box(new(side * 0.95f, 0.8f, 0), new(0.45f, 0.2f, 1.3f), Cream).Within(new(side * 0.7f, 0.28f, 0), 90, _ =>
                b.Wheel(default, 0.28f, 1.45f, Lemon, Cherry));
    }

    static void BuildHelterSkelter(MeshBuilder b, Palette colors, Random dice)
    {
        const int steps = 30;
        b.Striped(default, 2.3f, 1.1f, 6.2f, 12, Cherry, Cream).Canopy(new(0, 6.3f, 0), 1.6f, 1.6f, 12, Sky, Cream);
        // Gives a point on the slide. Thirty steps of 24 degrees make two full turns, while the
        // radius shrinks from 2.2 to 1.1 with the tapering tower and the height climbs from 0.1 to
        // 5.5. Step 15 has a share of 0.5: one turn done, radius 1.65, height 2.8. The cast
        // matters, as integer division would give 0 until the last step.
        Vector3 At(int step, float outwards, float up)
        {
            var share = step / (float)steps;
            return Directions.OnGround(200 + step * 24) * (2.2f - share * 1.1f + outwards) + new Vector3(0, 0.1f + share * 5.4f + up, 0);
        }
        for (var i = 0; i < steps; i++)
        {
            // Each stretch ends on the very points where the next begins, so the slide has no
            // seams. The second cloth is the outer side wall, which starts 0.1 below the bed to
            // cover its edge.
            b.Cloth(Lemon, At(i, 0, 0), At(i + 1, 0, 0), At(i + 1, 0.9f, 0), At(i, 0.9f, 0));
            b.Cloth(i % 2 == 0 ? Teal : Sky, At(i, 0.9f, -0.1f), At(i + 1, 0.9f, -0.1f), At(i + 1, 1, 0.45f), At(i, 1, 0.45f));
        }
        b.Mat(new(0.3f, 0, -2.9f), 2.2f, 1.3f, Rust);
    }
}
