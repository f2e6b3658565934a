/*
 * Lays out a crazy golf course: gravel, five lanes, and obstacles that stand on the lanes. Lane
 * draws the strip, rounds off both ends and puts a hole at the last point, so the order of the
 * points sets the direction of play. The obstacles are placed by hand at coordinates that lie on
 * the lanes, so moving a lane means moving its obstacle as well. The builders draw in local
 * coordinates and are called through the static pieces.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Greenery;
using static Game.Content.Maps.OldFair.Paints;
using static Game.Content.Maps.OldFair.Props;

namespace Game.Content.Maps.OldFair;

/// <summary>Green lanes between a windmill, a castle and a dinosaur. Poor and quiet.</summary>
static class CrazyGolf
{
    static readonly Piece dinosaur = new Piece(BuildDinosaur).Box(3.4f, 2.2f, 1.7f);
    /// <summary>
    /// BuildSails draws round the origin, and Wheeling carries the sails to the hub at height 2.3,
    /// in front of the tower.
    /// </summary>
    static readonly Piece windmill =
        new Piece(BuildWindmill).Round(2.2f, 2.6f).Moving(BuildSails, Motions.Wheeling(new(0, 2.3f, -1.15f), 35));
    static readonly Piece castle = new Piece(BuildCastle).Box(3.4f, 1.9f, 1.4f);
    static readonly Piece golfBall = new Piece(BuildGolfBall).Round(2, 2);
    /// <summary>
    /// The flag's colour comes from the dice, so variants are what give the holes different flags.
    /// No body is set, so a hole is not in the player's way.
    /// </summary>
    static readonly Piece hole = new(BuildHole) { Variants = 6 };

    /// <summary>
    /// The cream of the stripes is repeated in Lane for the rims of the end circles, and the two
    /// must match.
    /// </summary>
    static readonly RoadStyle lane = new(Color.Rgb(0x4A7C58)) { Stripes = [new(0.5f, 0.3f, Cream.Shade(0.85f))] };

    public static void LayOut(Site site)
    {
        site.Pave(Region.Blot(0, 1, 16, 14), Gravel);
        Lane(site, (-10, -5), (-6, -4), (-5, 0), (-5.5f, 7));
        Lane(site, (-1.6f, -5.6f), (2.5f, -5), (6, -3), (10, -4.6f));
        Lane(site, (-1, -1.6f), (0.6f, 1.5f), (1, 8));
        Lane(site, (4.6f, 0.6f), (8, 1.6f), (9, 6), (7, 11));
        Lane(site, (-12, 0), (-11.5f, 7), (-8, 11.5f), (-2, 12));
        // The first lane runs from (-5, 0) to (-5.5, 7), so at z 3 it passes under the windmill at
        // x -5.2. The castle and the dinosaur stand on the third and fourth lanes in the same way.
        site.Put(windmill, -5.1f, 3);
        site.Put(castle, 0.9f, 4.4f);
        site.Put(dinosaur, 8.4f, 2.6f, 10);
        site.Put(FallenClown, 5, -3.4f);
        site.Put(Sign("GOLF", Mint), -9, 2.4f, -10);
        site.Put(Booth, -5, -10);
        site.Put(golfBall, -9.4f, -2.2f);
        site.Dot(Dahlias, (-2.4f, 7.6f), (11.6f, -8), (1, -9.4f));
        site.Dot(Topiary, (4.8f, 7), (13, -1), (3, 12));
    }

    /// <summary>
    /// Needs at least one point, since it reads the first and the last. An empty list fails at
    /// through[0].
    /// </summary>
    static void Lane(Site site, params (float X, float Z)[] through)
    {
        site.Road(lane, 2.3f, through);
        foreach (var (x, z) in new[] { through[0], through[^1] })
        {
            // The cream circle goes down first and the smaller green one on top of it, which
            // leaves a rim 0.3 wide.
            site.Pave(Region.Circle(x, z, 1.7f), new(Cream.Shade(0.85f)));
            site.Pave(Region.Circle(x, z, 1.4f), new(lane.Color));
        }
        site.Put(hole, through[^1].X, through[^1].Z);
    }

    static void BuildGolfBall(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 0.7f, 0.5f, 0.3f, 8, Cherry).Blob(new(0, 1.15f, 0), Vector3.One, Cream, rough: 0, rings: 7, sides: 12, vary: 0.1f);
        b.Rod(new(1.2f, 0.2f, -0.9f), new(0.2f, 2.6f, 0.9f), 0.07f, Steel).Box(new(1.45f, 0.2f, -1), new(0.9f, 0.4f, 0.25f), Steel);
    }

    static void BuildHole(MeshBuilder b, Palette colors, Random dice)
    {
        b.Disc(new(0, FloorHeight, 0), 0.25f, 8, Night);
        b.Rod(default, new(0, 1.6f, 0), 0.04f, Cream, 4).Ball(new(-0.6f, 0.1f, -0.5f), 0.11f, Cream);
        // Set after the pole and the ball, so that the sway applies to the cloth alone.
        b.Sway = 0.3f;
        b.Cloth(dice.Any(Candy), new(0, 1.6f, 0), new(0.8f, 1.35f, -0.1f), new(0, 1.05f, 0));
    }

    static void BuildWindmill(MeshBuilder b, Palette colors, Random dice) => b
        .Cone(default, 1.2f, 0.8f, 2.4f, 8, Cream)
        .Striped(new(0, 2.4f, 0), 1.05f, 0, 1, 8, Cherry, Cherry.Shade(0.85f))
        .Roundel(new(0, 0.2f, -1.12f), 0.42f, Night);

    static void BuildSails(MeshBuilder b)
    {
        // The lambda reads the loop's own i for the colour, so it has to run before the loop moves
        // on.
        for (var i = 0; i < 4; i++)
            b.Within(default, 0, _ =>
                b.Beam(default, new(0, 1.7f, 0), 0.09f, Timber).Box(new(0.25f, 1.1f, 0), new(0.5f, 1.2f, 0.04f), CandyAt(i)), roll: i * 90);
    }

    static void BuildCastle(MeshBuilder b, Palette colors, Random dice)
    {
        b.CladBox(default, new(2.4f, 1.7f, 1.2f), new(Pink, Pattern.Bricks), dice).Roundel(new(0, 0.25f, -0.6f), 0.5f, Night);
        for (var i = -1; i <= 1; i++) b.Stand(new(i * 0.6f, 1.7f, -0.45f), new(0.35f, 0.3f, 0.3f), Pink);
        foreach (var side in Sides)
            b.Cone(new(side * 1.3f, 0, 0), 0.6f, 0.55f, 2.2f, 8, Cream).Striped(new(side * 1.3f, 2.2f, 0), 0.75f, 0, 1, 8, Sky, Teal);
    }

    static void BuildDinosaur(MeshBuilder b, Palette colors, Random dice)
    {
        var hide = Tangerine;
        // The head points to -x and the tail to +x. The last two numbers of a rod are its sides
        // and its end radius, so the tail thins from 0.55 to 0.05.
        b.Egg(new(0, 1.4f, 0), new(1.6f, 0.9f, 0.9f), hide).Rod(new(1.2f, 1.4f, 0), new(3.2f, 0.3f, -0.4f), 0.55f, hide, 7, 0.05f);
        b.Rod(new(-1, 1.6f, 0), new(-1.9f, 3.2f, -0.2f), 0.5f, hide, 7, 0.28f).Egg(new(-2.2f, 3.3f, -0.3f), new(0.65f, 0.38f, 0.42f), hide);
        b.Ball(new(-2.1f, 3.52f, -0.58f), 0.16f, Cream).Box(new(-2.14f, 3.55f, -0.71f), new(0.1f), Night);
        b.Striped(new(-2, 3.62f, -0.2f), 0.25f, 0, 0.6f, 6, Cherry, Cream);
        foreach (var (x, z) in Corners) b.Cone(new(x * 0.9f, 0, z * 0.5f), 0.36f, 0.32f, 1.1f, 6, hide.Shade(0.88f));
        // The square term bends the row of spikes along the back: 2.2 high at i 0, 2.13 at -1 and
        // 1.57 at 3, where the tail drops.
        for (var i = -1; i <= 3; i++) b.Cone(new(i * 0.5f, 2.2f - i * i * 0.07f, 0), 0.26f, 0, 0.5f, 4, Lemon);
    }
}
