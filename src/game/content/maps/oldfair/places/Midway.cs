/*
 * Builds the stalls and rides of a boardwalk street and places them. The four stalls share one
 * shell from StallModel, to which Stall adds a builder for the wares, while the striker, wheel and
 * pond are pieces of their own. Parts that move are built separately and get their pose from a
 * function of the seconds, so no state is kept between frames. LayOut only places the finished
 * pieces, and some of them stand more than once.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Paints;
using static Game.Content.Maps.OldFair.Props;

namespace Game.Content.Maps.OldFair;

/// <summary>Two rows of games along a boardwalk. A long street with narrow alleys between the stalls.</summary>
static class Midway
{
    public static readonly Piece CanStall = Stall("CANS", Teal, BuildCans);
    public static readonly Piece PrizeStall = Stall("PRIZES", Pink, BuildPrizes);
    public static readonly Piece DartStall = Stall("DARTS", Sky, BuildDarts);

    /// <summary>
    /// The row of ducks shifts sideways as one part and never turns, as the rotation is the
    /// identity. Their centres span -1.6 to 1.6, so a wave value of 1 takes the outermost to 2.1,
    /// within the stall's half width of 2.5.
    /// </summary>
    public static readonly Piece ShootingGallery = Stall("SHOOT", Cherry, BuildTargets)
        .Moving(BuildTinDucks, seconds => (new(Motions.Wave(seconds, 4) * 0.5f, 1, -0.5f), Quaternion.Identity));

    /// <summary>
    /// Max cuts off the negative part of the wave, so the puck rests at 0.5 for that time. A wave
    /// value of 1 lifts it to 3.7, just below the ball at 4.1.
    /// </summary>
    public static readonly Piece HighStriker = new Piece(BuildHighStriker) { FacesCamera = true }
        .Round(0.6f, 4)
        .Moving(b => b.Box(default, new(0.3f), Night), seconds =>
            (new(0, 0.5f + MathF.Max(0, Motions.Wave(seconds, 3)) * 3.2f, -0.25f), Quaternion.Identity));

    /// <summary>
    /// The pointer belongs to the still model and the disc to the moving one, so the disc turns
    /// beneath it. Its tip at height 2.9 overlaps the stripes, whose top edge is at 1.9 + 1.08 =
    /// 2.98.
    /// </summary>
    public static readonly Piece LuckyWheel = new Piece((b, _, _) => b
            .Stand(default, new(2, 1.7f, 0.7f), Plum, 0.6f)
            .Cutout(new(0, 3.1f, -0.6f), 0.1f, Gold, (-0.2f, 0.3f), (0.2f, 0.3f), (0, -0.2f)))
    { FacesCamera = true }
        .Box(2, 2.6f, 0.8f)
        .Moving(BuildLuckyDisc, Motions.Wheeling(new(0, 1.9f, -0.42f), 50));

    /// <summary>
    /// The ducks turn about a point at 0.48, the height of the water disc; change both together or
    /// they will hover or sink.
    /// </summary>
    public static readonly Piece DuckPond = new Piece((b, colors, _) => b
            .Striped(default, 1.7f, 1.7f, 0.6f, 14, Sky, Cream)
            .Hoop(new(0, 0.6f, 0), 1.7f, 0.16f, 14, Gold)
            .Disc(new(0, 0.48f, 0), 1.68f, 14, colors.Water))
        .Round(3.4f, 0.65f)
        .Moving(b => b.Around(7, 1.1f, _ => BuildDuck(b)), Motions.Turning(new(0, 0.48f, 0), 22));

    public static void LayOut(Site site)
    {
        site.Pave(Region.Box(0, -1, 46, 13), Boardwalk);
        Piece[] north = [DartStall, PrizeStall, ShootingGallery, CanStall, PrizeStall, DartStall];
        // Read by the same index as the stalls, so it needs at least as many entries. Neighbours
        // are 7.2 apart and stalls are 5 wide, which leaves alleys of 2.2; the middle gap is 5.4.
        float[] columns = [-19.6f, -12.4f, -5.2f, 5.2f, 12.4f, 19.6f];
        for (var i = 0; i < north.Length; i++) site.Put(north[i], columns[i], 3.8f);
        site.Put(CanStall, -17, -10, -6);
        site.Put(ShootingGallery, 16, -10, 5);
        site.Put(Bunting, 0, 7);
        site.Put(Bunting, -12, -2.4f, 30);
        site.Put(Bunting, 13, -2.4f, -30);
        site.Put(DuckPond, 4.6f, -3.6f);
        site.Put(LuckyWheel, -6, -4, -10);
        site.Put(HighStriker, 1.6f, 0.8f);
        site.Put(Daub("NO WINNERS", 0.6f), -1, -2.6f, 5);
        site.Put(Teddy, 9, -6.4f, 20);
        site.Put(Trunks, -9, 9, 10);
        site.Put(Generator, 10, 9);
        site.Put(Balloons, -8.8f, 1.4f);
        site.Dot(Bin, (-3.4f, -6.4f), (16, 1));
    }

    /// <summary>
    /// The + chains two delegates: the shell is built first, then the wares, with the same builder
    /// and the same dice. One more draw in StallModel therefore changes how the wares come out. The
    /// second box covers the counter, whose top is at 0.9, where the wares stand.
    /// </summary>
    static Piece Stall(string name, Color paint, Model wares) =>
        new Piece(StallModel(name, paint) + wares, name) { Variants = 4, FacesCamera = true }
            .Box(5, 2.9f, 1, z: 0.75f)
            .Box(5, 0.9f, 1.5f, z: -0.5f);

    static Model StallModel(string name, Color paint) => (b, _, dice) =>
    {
        b.CladBox(new(0, 0, 0.75f), new(5, 2.9f, 1), new(paint.Shade(0.55f), Pattern.Boards), dice);
        // Nine planks of 5/9 fill the width from -2.5 to 2.5. The odd count puts the stall's own
        // colour at both ends.
        for (var i = 0; i < 9; i++) b.Stand(new((i - 4) * 5 / 9f, 0, -0.5f), new(5 / 9f, 0.82f, 1.5f), i % 2 == 0 ? paint : Cream);
        b.Stand(new(0, 0.82f, -0.5f), new(5.1f, 0.08f, 1.6f), Timber);
        foreach (var side in Sides) b.CandyPole(new(side * 2.45f, 0, -0.5f), 0.09f, 2.9f, paint);
        b.Awning(new(0, 3.3f, 1.3f), 5.4f, 1.8f, 0.35f, paint, Cream);
        b.Signboard(name, new(0, 3.55f, 0.1f), 0.5f, Cream, dice.Between(-6, 6));
        b.Ivy(new(dice.Next(2) * 5 - 2.5f, 0, -0.9f), dice.Between(1, 3), dice);
    };

    static void BuildCans(MeshBuilder b, Palette colors, Random dice)
    {
        for (var stack = -1; stack <= 1; stack++)
            for (var row = 0; row < 3; row++)
                for (var i = 0; i < 3 - row; i++)
                {
                    // Rows hold 3, 2 and 1 cans. Half a step per row keeps them centred: -0.36, 0,
                    // 0.36, then -0.18, 0.18, then 0. The division must stay in floats, or the
                    // second row would not shift.
                    var foot = new Vector3(stack * 1.55f + (i - 1 + row / 2f) * 0.36f, 0.9f + row * 0.34f, -0.6f);
                    b.Cone(foot, 0.16f, 0.16f, 0.33f, 6, dice.Any(Candy), Steel);
                }
    }

    static void BuildPrizes(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = 0; i < 4; i++)
            b.Within(new(i * 1.15f - 1.72f, 0.9f, -0.55f), dice.Between(-20, 20), _ => b.Teddy(CandyAt(i + 1)), scale: 0.48f);
    }

    static void BuildDarts(MeshBuilder b, Palette colors, Random dice)
    {
        // Integer division splits the fourteen into two rows of seven. One balloon in six is left
        // out on average, as if already burst.
        for (var i = 0; i < 14; i++)
            if (dice.Next(6) > 0) b.Ball(new(i % 7 * 0.62f - 1.86f, 1.15f + i / 7 * 0.5f, -0.45f + i / 7 * 0.4f), 0.26f, CandyAt(i));
    }

    static void BuildTargets(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = -1; i <= 1; i++)
            for (var ring = 0; ring < 3; ring++)
                b.Roundel(new(i * 1.5f, 1.6f, 0.2f - ring * 0.03f), 0.5f - ring * 0.17f, ring == 1 ? Cherry : Cream);
    }

    static void BuildTinDucks(MeshBuilder b)
    {
        for (var i = -2; i <= 2; i++) b.Within(new(i * 0.8f, -0.1f, -0.2f), 0, _ => BuildDuck(b));
    }

    /// <summary>It swims towards +x.</summary>
    static void BuildDuck(MeshBuilder b) => b
        .Egg(new(0, 0.12f, 0), new(0.3f, 0.18f, 0.2f), Lemon)
        .Ball(new(0.18f, 0.36f, 0), 0.15f, Lemon)
        .Box(new(0.36f, 0.34f, 0), new(0.14f, 0.05f, 0.12f), Tangerine);

    static void BuildHighStriker(MeshBuilder b, Palette colors, Random dice)
    {
        Color[] scale = [Mint, Cream, Lemon, Tangerine, Cherry];
        for (var i = 0; i < scale.Length; i++) b.Stand(new(0, i * 0.78f, 0), new(0.6f, 0.78f, 0.25f), scale[i]);
        b.Ball(new(0, 4.1f, 0), 0.4f, Gold).Cone(new(0, 0, -0.6f), 0.42f, 0.35f, 0.25f, 8, Iron, Cherry);
        b.Beam(new(-0.5f, 0.1f, -0.5f), new(-1.3f, 0.25f, -1.3f), 0.08f, Timber);
        b.Rod(new(-1.55f, 0.25f, -1.05f), new(-1.05f, 0.25f, -1.55f), 0.24f, Cherry);
    }

    static void BuildLuckyDisc(MeshBuilder b) => b
        .Roundel(new(0, 0, 0.07f), 1.2f, Gold)
        .Within(default, 0, _ => b
            .Striped(default, 1.08f, 0.5f, 0, 14, Cherry, Cream)
            .Striped(default, 0.5f, 0, 0.15f, 14, Lemon, Teal), pitch: -90);
}
