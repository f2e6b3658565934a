/*
 * Defines the fair's furniture, cover and signs as Piece values. Each joins a build method, which
 * adds the mesh, with calls such as Round or Box that give its extent, and some add a moving part,
 * smoke or fire. Nothing links those numbers to the mesh, so a change of size or place has to be
 * made in both. Build methods draw their variety from dice, and many share smaller ones such as
 * BuildBale or the creatures from Figures. What should be seen goes on the side towards -z.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Paints;

namespace Game.Content.Maps.OldFair;

/// <summary>What stands about all over the fair.</summary>
static class Props
{
    /// <summary>Two poles, 8 apart along x, with a string between them.</summary>
    public static readonly Piece Bunting = new Piece(BuildPoles) { Variants = 4 }
        .Round(0.25f, 3.5f, x: -4)
        .Round(0.25f, 3.5f, x: 4)
        .Moving(b => b.Pennants(new(-4, 0, 0), new(4, 0, 0), new(2)), Flutter) with
    {
        Still = null, // on the map's picture the string would be nothing but ink
    };

    /// <summary>
    /// Starts from an empty group and adds one circling crow at a time. Each flies higher, wider
    /// and slower than the last, at 50, 43 and 36 degrees a second, and starts 130 degrees further
    /// on, so the three do not move as one.
    /// </summary>
    public static readonly Piece Crows = Enumerable.Range(0, 3).Aggregate(Piece.Group(), (flock, i) =>
        flock.Moving(b => b.FlyingCrow(), Motions.Circling(new(0, 4 + i * 0.5f, 0), 3 + i, 2.4f + i * 0.5f, 50 - i * 7, i * 130)));

    public static readonly Piece GlobeLamp = new Piece(BuildGlobeLamp) { Variants = 4, FacesCamera = true, Crown = 1.2f }.Round(0.3f, 3);
    /// <summary>
    /// The first number for Round follows the width of the mesh and not its radius: 0.8 here for a
    /// rim of radius 0.42.
    /// </summary>
    public static readonly Piece Bin = new Piece(BuildBin) { Variants = 3 }.Round(0.8f, 0.9f);
    public static readonly Piece Drum = new Piece(BuildDrum) { Variants = 5 }.Round(1.4f, 0.8f);
    public static readonly Piece Bale = new Piece((b, _, dice) => BuildBale(b, default, dice)).Box(1.5f, 0.65f, 0.9f);
    public static readonly Piece Table = new Piece(BuildTable) { Variants = 6, Crown = 1.4f }.Round(1.5f, 0.8f);
    public static readonly Piece Pumpkins = new(BuildPumpkins) { Variants = 4, FacesCamera = true };

    /// <summary>
    /// The weight stands still and only the balloons swing. Their strings start at the origin of
    /// BuildBalloons, which the motion puts at 0.2, just inside the weight's top at 0.25, so they
    /// stay attached.
    /// </summary>
    public static readonly Piece Balloons = new Piece((b, _, _) => b.Cone(default, 0.25f, 0.15f, 0.25f, 6, Iron))
        .Moving(BuildBalloons, Motions.Swinging(new(0, 0.2f, 0), degrees: 9, period: 3.7f));

    // Cover.
    public static readonly Piece BaleStack = new Piece(BuildBaleStack) { FacesCamera = true }.Box(2.8f, 1.9f, 1.1f);
    public static readonly Piece Pavilion = new Piece(BuildPavilion) { Variants = 8, FacesCamera = true }.Round(3.2f, 2.1f);
    public static readonly Piece Teddy = new Piece((b, _, dice) => b.Teddy(dice.Any([Pink, Timber, Lemon, Tangerine])))
    {
        Variants = 5, FacesCamera = true,
    }.Round(1.6f, 2);

    public static readonly Piece FallenClown = new Piece(BuildFallenClown) { Variants = 4, FacesCamera = true }.Round(2.5f, 2);
    public static readonly Piece PopcornCart = new Piece(BuildPopcornCart) { Variants = 4, FacesCamera = true }.Box(2, 2, 1.2f);
    public static readonly Piece Toilets = new Piece(BuildToilets) { Variants = 3, FacesCamera = true }.Box(2.8f, 2.3f, 1.3f);
    public static readonly Piece Poster = new Piece(BuildPoster) { Variants = 8, FacesCamera = true }.Box(2.8f, 2.3f, 0.4f);
    public static readonly Piece Trunks = new Piece(BuildTrunks) { Variants = 4, FacesCamera = true }.Box(2, 1.9f, 1.2f);
    /// <summary>
    /// Repeats the size of the clad box in BuildBooth.
    /// </summary>
    public static readonly Piece Booth = new Piece(BuildBooth) { Variants = 6, FacesCamera = true }.Box(2, 2.4f, 1.8f);

    /// <summary>
    /// The smoke starts at the mouth of the chimney in BuildGenerator, whose foot is at 1.7 and
    /// which is 0.7 high. Move both together.
    /// </summary>
    public static readonly Piece Generator = new Piece(BuildGenerator) { FacesCamera = true }
        .Box(2.6f, 1.7f, 1.4f)
        .Alive(Ambience.Smoke(new(0.9f, 2.4f, 0.3f), 0.5f));

    public static readonly Piece Brazier = new Piece((b, colors, dice) => b.Barrel(colors, dice, Rust))
        .Round(0.9f, 0.9f)
        .Alive(Ambience.Fire(new(0, 0.9f, 0), 0.8f));

    /// <summary>A board with a text, on two poles.</summary>
    public static Piece Sign(string text, Color board, float height = 0.5f)
    {
        // Poles stand 0.2 inside the ends of the text: a text 3 wide puts them at -1.3 and 1.3. It
        // is worked out once, outside the builder, so that the poles and both Round calls agree.
        var half = Lettering.WidthOf(text, height) / 2 - 0.2f;
        return new Piece((b, _, dice) =>
        {
            // The poles are 0.2 behind the board, so they do not cut through the letters.
            foreach (var side in Sides) b.CandyPole(new(side * half, 0, 0.2f), 0.1f, 2.3f, board);
            b.Signboard(text, new(0, 2.3f, 0), height, board, dice.Between(-5, 5));
        }).Round(0.25f, 2.2f, -half, 0.2f).Round(0.25f, 2.2f, half, 0.2f);
    }

    /// <summary>Words daubed on the ground by those who were here last.</summary>
    public static Piece Daub(string text, float height = 0.9f) => new((b, _, _) =>
        b.Within(new(0, FloorHeight, 0), 0, _ => b.Letters(text, default, height, Cream.Shade(0.85f)), pitch: 90));

    /// <summary>
    /// Pitch runs from 20 - 16 = 4 to 20 + 16 = 36 degrees, so the pennants blow to one side only.
    /// The string lies along the x axis of its own mesh, so it stays in place as they turn about
    /// it, just below the tops of the poles.
    /// </summary>
    static (Vector3, Quaternion) Flutter(float seconds) => (new(0, 3.5f, 0), Directions.Euler(20 + Motions.Wave(seconds, 2.4f) * 16, 0));

    static void BuildPoles(MeshBuilder b, Palette colors, Random dice)
    {
        var paint = dice.Any(Candy);
        // The 4 here recurs in Bunting, for both Round calls and for the ends of the string.
        foreach (var side in Sides) b.CandyPole(new(side * 4, 0, 0), 0.1f, 3.6f, paint).Ball(new(side * 4, 3.7f, 0), 0.17f, Gold);
    }

    static void BuildGlobeLamp(MeshBuilder b, Palette colors, Random dice) => b.Within(default, 0, _ =>
    {
        b.Cone(default, 0.26f, 0.1f, 0.6f, 6, Teal).Cone(default, 0.08f, 0.06f, 3, 5, Teal);
        b.Beam(new(-0.55f, 2.6f, 0), new(0.55f, 2.6f, 0), 0.08f, Teal);
        b.Glowing(0.7f, _ => b.Ball(new(0, 3.15f, 0), 0.27f, Bulb).Ball(new(-0.55f, 2.8f, 0), 0.2f, Bulb));
        // The third globe never shines: on half the draws a crow sits on the arm in its place,
        // otherwise it is a dull ball outside Glowing.
        if (dice.Next(2) == 0) b.Crow(new(0.5f, 2.6f, 0), 140);
        else b.Ball(new(0.55f, 2.8f, 0), 0.2f, Steel);
    }, roll: dice.Between(-6, 6));

    static void BuildBin(MeshBuilder b, Palette colors, Random dice)
    {
        // The dark disc lies 0.15 below the rim and passes for the inside. Its radius of 0.39 just
        // fits the wall, which is about 0.4 wide at that height.
        b.Striped(default, 0.32f, 0.42f, 0.85f, 10, dice.Any(Candy), Cream).Disc(new(0, 0.7f, 0), 0.39f, 10, Night);
        for (var i = 0; i < 3; i++)
            b.Blob(new(dice.Between(-0.2f, 0.2f), 0.8f, i * 0.15f - 0.15f), new(0.15f), dice.Any(Candy), i, 0.3f, 2, 4);
    }

    static void BuildDrum(MeshBuilder b, Palette colors, Random dice)
    {
        var paint = dice.Any(Candy);
        b.Striped(default, 0.75f, 0.62f, 0.7f, 12, paint, Cream).Cone(new(0, 0.68f, 0), 0.68f, 0.68f, 0.1f, 12, Gold, paint);
        // The drumhead ends at 0.68 + 0.1 = 0.78, so the star lies just clear of it.
        b.Flat(Trimmings.StarOutline(0.5f), 0.79f, Cream);
    }

    static void BuildBale(MeshBuilder b, Vector3 foot, Random dice) => b.Within(foot, dice.Between(-7, 7), _ =>
    {
        b.Stand(default, new(1.4f, 0.63f, 0.9f), dice.Vary(Straw, 0.08f));
        // The straps are slightly taller and deeper than the straw, or they would vanish inside
        // it.
        foreach (var side in Sides) b.Stand(new(side * 0.35f, 0, 0), new(0.06f, 0.65f, 0.93f), Rust);
    });

    static void BuildBaleStack(MeshBuilder b, Palette colors, Random dice)
    {
        // The remainder picks the left or right column and the whole division the layer: bale 5
        // goes to x = 0.71 and y = 1.26, give or take 0.1 sideways. Layers rise by the height of
        // the straw, which puts the top at 1.89, where the lantern and the crow stand.
        for (var i = 0; i < 6; i++) BuildBale(b, new(i % 2 * 1.42f - 0.71f + dice.Between(-0.1f, 0.1f), i / 2 * 0.63f, 0), dice);
        b.Within(new(0.6f, 1.89f, 0), 0, _ => b.Lantern(dice)).Crow(new(-0.8f, 1.89f, 0), 120);
    }

    static void BuildTable(MeshBuilder b, Palette colors, Random dice)
    {
        var paint = dice.Any(Candy);
        b.Cone(new(0, 0.7f, 0), 0.75f, 0.75f, 0.08f, 10, Cream).Cone(default, 0.3f, 0.05f, 0.7f, 5, Iron);
        b.Around(3, 1.1f, _ => b.Cone(default, 0.2f, 0.28f, 0.42f, 7, Iron, paint));
        b.Cone(new(0.35f, 0.78f, -0.3f), 0.08f, 0.11f, 0.25f, 5, Cherry, Cream).Disc(new(-0.3f, 0.79f, -0.2f), 0.22f, 7, Lemon);
        // A crow stands on the table top at 0.78 in one case of four. Otherwise a parasol takes
        // the middle, so the two never share a table.
        if (dice.Next(4) == 0) b.Crow(new(0, 0.78f, 0.2f), 200);
        else b.Rod(default, new(0, 2.4f, 0), 0.04f, Cream).Canopy(new(0, 2.3f, 0), 1.2f, 0.55f, 10, paint, Cream);
    }

    static void BuildPumpkins(MeshBuilder b, Palette colors, Random dice)
    {
        b.Within(default, 0, _ => b.Lantern(dice), pitch: 10, scale: 1.35f);
        foreach (var side in Sides)
            b.Within(new(side * 0.85f, 0, dice.Between(-0.5f, 0.6f)), 0, _ => b.Pumpkin(dice), scale: dice.Between(0.6f, 1));
    }

    static void BuildBalloons(MeshBuilder b)
    {
        for (var i = 0; i < 5; i++)
        {
            // Steps of 80 degrees spread five balloons without closing the circle, and i % 3 sets
            // their heights to 2, 2.35, 2.7, 2 and 2.35, so that neighbours differ.
            var top = Directions.OnGround(i * 80) * 0.45f + new Vector3(0, 2 + i % 3 * 0.35f, 0);
            // There is no dice here, so CandyAt picks the colours; five balloons get five
            // different ones.
            b.Rod(default, top, 0.012f, Cream, 3).Egg(top, new(0.3f, 0.38f, 0.3f), CandyAt(i));
        }
    }

    static void BuildPavilion(MeshBuilder b, Palette colors, Random dice)
    {
        var paint = dice.Any(Candy);
        b.Striped(default, 1.65f, 1.5f, 2.1f, 14, paint, Cream).Canopy(new(0, 2.1f, 0), 1.85f, 1.4f, 14, paint, Cream);
        b.Ivy(new(-1.15f, 0, -1.1f), dice.Between(0.6f, 2.2f), dice);
        // The wall narrows from 1.65 to 1.5 over a height of 2.1, a slope of about 4 degrees. The
        // pitch at the end gives the entrance the same slope, so that it lies along the wall.
        b.Within(new(0, 0, -1.62f), 0, _ =>
        {
            b.Cutout(default, 0.14f, Night, (-0.6f, 0), (0, 1.7f), (0.6f, 0));
            // Leaves only this inner function, so half the pavilions have no eyes in the dark but
            // still get their flag below.
            if (dice.Next(2) == 0) return;
            b.Glowing(1, _ => b.Roundel(new(-0.12f, 0.7f, -0.05f), 0.06f, Lemon).Roundel(new(0.12f, 0.7f, -0.05f), 0.06f, Lemon));
        }, pitch: 4);
        b.Cloth(dice.Any(Candy), new(0, 3.6f, 0), new(0, 4.05f, 0), new(0.85f, 3.85f, -0.1f));
        b.Rod(new(0, 3.4f, 0), new(0, 4.1f, 0), 0.03f, Iron, 3);
    }

    /// <summary>
    /// The head has a radius of 1.15 after scaling but its middle is at 0.95, so it lies partly
    /// sunk in the ground.
    /// </summary>
    static void BuildFallenClown(MeshBuilder b, Palette colors, Random dice) =>
        b.Within(new(0, 0.95f, 0), 0, _ =>
            b.ClownHead(dice.Any([Tangerine, Cherry, Teal]), dice.Any(Candy)), 32, dice.Between(-30, 30), 1.15f);

    static void BuildPopcornCart(MeshBuilder b, Palette colors, Random dice)
    {
        var paint = dice.Any([Cherry, Teal, Pink]);
        b.Stand(new(0, 0.35f, 0), new(1.9f, 0.8f, 1.1f), paint).Letters("POP", new(0.3f, 0.78f, -0.56f), 0.38f, Cream);
        b.Stand(new(0, 1.15f, 0), new(1.7f, 0.85f, 0.95f), Lemon).Canopy(new(0, 2.1f, 0.1f), 1.15f, 0.6f, 8, paint, Cream);
        b.Within(new(-0.6f, 0.45f, 0), 90, _ => b.Wheel(default, 0.45f, 1.25f, Iron, Gold));
        // The posts are 2.1 high to meet the foot of the canopy.
        foreach (var (x, z) in Corners) b.Stand(new(x * 0.86f, 0, z * 0.48f), new(0.09f, 2.1f, 0.09f), Gold);
        // Spilt popcorn, strewn on the ground from 0.6 to 1.6 in front of the cart.
        for (var i = 0; i < 14; i++) b.Disc(new(dice.Between(-1, 1.4f), 0.03f, -0.6f - dice.Between(0, 1)), 0.09f, 4, Cream);
    }

    static void BuildToilets(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides)
            b.Within(new(side * 0.7f, 0, 0), side * 3, _ =>
            {
                var paint = dice.Vary(side < 0 ? Sky : Pink);
                b.Stand(default, new(1.3f, 2.15f, 1.25f), paint).Stand(new(0, 2.15f, 0), new(1.4f, 0.25f, 1.35f), Cream, 0.6f);
                b.Stand(new(0, 0.1f, -0.63f), new(0.95f, 1.9f, 0.06f), paint.Shade(0.8f));
                b.Letters("WC", new(0, 1.55f, -0.67f), 0.34f, Cream);
            });
        // Runs for -1 and 1 only. One plank rises from 0.4 to 1.1 and the other falls from 1.2 to
        // 0.5, which makes a cross over the door of the right-hand cabin.
        for (var i = -1; i <= 1; i += 2) b.Beam(new(0.1f, 0.8f + i * 0.4f, -0.74f), new(1.3f, 0.8f - i * 0.3f, -0.74f), 0.15f, Timber);
    }

    static void BuildPoster(MeshBuilder b, Palette colors, Random dice)
    {
        var paint = dice.Any([Cherry, Teal, Plum, Sky]);
        string[] slogans = ["SMILE", "JOIN US", "FUN", "STAY", "WIN", "TONIGHT"];
        foreach (var side in Sides) b.Stand(new(side * 1.35f, 0, 0.1f), new(0.16f, 2.5f, 0.3f), Timber);
        // The board leans by 8 degrees with all that is on it, while the posts outside this frame
        // stay upright.
        b.Within(default, 0, _ =>
        {
            b.Stand(new(0, 0.2f, 0), new(2.7f, 2.2f, 0.12f), Cream).Stand(new(0, 0.32f, -0.02f), new(2.45f, 1.96f, 0.12f), paint);
            // With no height and a top radius of 0 the striped cone becomes a flat disc of rays,
            // and the pitch stands it up behind the clown's head.
            b.Within(new(0, 1.55f, -0.09f), 0, _ => b.Striped(default, 0.72f, 0, 0, 12, Lemon, Tangerine), pitch: -90);
            b.Within(new(0, 1.5f, -0.08f), 0, _ => b.ClownHead(Cherry, Teal), scale: 0.4f);
            // The draw uses the array's length, so a new slogan joins in by itself, but it has to
            // fit the painted panel, 2.45 wide.
            b.Letters(slogans[dice.Next(slogans.Length)], new(0, 0.6f, -0.09f), 0.34f, Cream);
        }, pitch: 8);
    }

    static void BuildTrunks(MeshBuilder b, Palette colors, Random dice)
    {
        // Each trunk draws its own turn and paint. Steps of 0.64 leave 0.01 between trunks 0.63
        // high, and each is 0.2 narrower than the one below.
        for (var i = 0; i < 3; i++)
            b.Within(new(0, i * 0.64f, 0), dice.Between(-12, 12), _ =>
            {
                var size = new Vector3(2 - i * 0.2f, 0.63f, 1.2f - i * 0.1f);
                // The star is placed by the trunk's own depth, so it stays on the front as the
                // trunks shrink.
                b.Stand(default, size, dice.Any(Candy).Shade(0.85f)).Star(new(0, 0.32f, -size.Z / 2), 0.22f, Cream);
                foreach (var side in Sides) b.Stand(new(side * size.X * 0.33f, 0, 0), new(0.12f, 0.65f, size.Z + 0.04f), Gold);
            });
    }

    static void BuildBooth(MeshBuilder b, Palette colors, Random dice)
    {
        var paint = dice.Any([Cherry, Teal, Sky, Plum]);
        b.CladBox(default, new(2, 2.4f, 1.8f), new(paint, Pattern.Boards), dice).Canopy(new(0, 2.45f, 0.1f), 1.35f, 1.1f, 8, paint, Cream);
        b.Box(new(0, 1.5f, -0.9f), new(1.4f, 0.8f, 0.08f), Night).Box(new(0, 1.05f, -1), new(1.7f, 0.09f, 0.4f), Cream);
        // The backs of the bars, at -0.94, meet the front of the dark window, so they stand out
        // from it.
        for (var i = -2; i <= 2; i++) b.Box(new(i * 0.27f, 1.5f, -0.96f), new(0.04f, 0.8f, 0.04f), Gold);
        b.Signboard("TICKETS", new(0, 0.55f, -1.08f), 0.27f, Cream).Ivy(new(1, 0, -0.75f), dice.Between(0.8f, 2.6f), dice);
    }

    static void BuildGenerator(MeshBuilder b, Palette colors, Random dice)
    {
        b.CladBox(new(0, 0.35f, 0), new(2.6f, 1.35f, 1.4f), new(Teal, Pattern.Corrugated), dice, new(Rust));
        b.Within(new(0, 0.38f, 0), 90, _ => b.Wheel(default, 0.38f, 1.6f, Night, Steel));
        b.Cone(new(0.9f, 1.7f, 0.3f), 0.1f, 0.1f, 0.7f, 6, Iron);
        b.Cutout(new(-0.6f, 0.95f, -0.72f), 0.04f, Lemon, (-0.35f, 0), (0, 0.55f), (0.35f, 0));
        Vector3[] cable = [new(-1.3f, 0.6f, 0), new(-1.8f, 0.04f, -0.3f), new(-2.4f, 0.04f, -1.3f), new(-3.6f, 0.04f, -1.1f)];
        // Pairs each point with the next, so four points give three beams. The first starts at the
        // side of the casing and the rest lie along the ground.
        foreach (var (from, to) in cable.Zip(cable.Skip(1))) b.Beam(from, to, 0.07f, Night);
    }
}
