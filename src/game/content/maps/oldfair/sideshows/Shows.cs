/*
 * Furnishes a funfair with a fun house, an arcade, a bandstand and a puppet show. Each public
 * LayOut method takes a Site, paves a patch of ground and puts pieces on it, with negative z as
 * the front. The pieces are static fields that wrap the Build methods as callbacks, so one piece
 * can be put down several times or nested in another. Static initialisers run in textual order, so
 * mirror, spiral and slotMachine must stay above the buildings that take them in.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Paints;
using static Game.Content.Maps.OldFair.Props;

namespace Game.Content.Maps.OldFair;

/// <summary>The halls and stages that stand between the places.</summary>
static class Shows
{
    static readonly Piece mirror = new Piece(BuildMirror) { Variants = 4 }.Box(2.2f, 2.1f, 0.3f);
    static readonly Piece slotMachine = new Piece(BuildSlotMachine) { Variants = 6 }.Box(1.1f, 1.8f, 0.9f);
    static readonly Piece spiral = Piece.Group().Moving(BuildSpiral, Motions.Wheeling(new(0, 1.3f, 0), 70));

    /// <summary>
    /// The house is 9 deep, so its front wall lies at z = -4.5. The spirals at -4.8 and the face at
    /// -5 hang just outside it, and a change of depth means moving them too.
    /// </summary>
    static readonly Piece funHouse = new Building(14, 9, new(Lemon.Shade(0.9f), Pattern.Boards), new(Teal, Pattern.Shingles))
    {
        Shape = RoofShape.Sawtooth, IsGableFront = true, Rise = 1.6f, Trim = Cherry, Windows = null, RoofDetails = BuildFunHouseFace,
        Doors = [new(Side.South, Width: 3), new(Side.East, 2), new(Side.West, -2)], Floor = new(0x8A6A96, Pattern.Furrows),
    }.ToPiece()
        .With(mirror, -3.2f, -1.2f, -35).With(mirror, 3.2f, -1.2f, 35).With(mirror, 0, 1.2f).With(mirror, -2.6f, 4).With(mirror, 2.6f, 4)
        .With(spiral, -4.6f, -4.8f).With(spiral, 4.6f, -4.8f);

    static readonly Piece arcade = new Building(10, 7, new(Plum, Pattern.Panels), new(Pink.Shade(0.8f), Pattern.Corrugated))
    {
        Shape = RoofShape.Barrel, Rise = 1.2f, Trim = Gold, Windows = new(1.5f) { Glass = Pink }, Floor = new(0x485078, Pattern.Tiles),
        Doors = [new(Side.South, Width: 3), new(Side.East)],
        RoofDetails = (b, _, _) => b.Signboard("ARCADE", new(0, 3.4f, -4), 0.75f, Teal, roll: -4),
    }.ToPiece()
        .With(slotMachine, -3.8f, 2.8f).With(slotMachine, -2.5f, 2.8f).With(slotMachine, -1.2f, 2.8f).With(slotMachine, 1.6f, 2.8f, 10)
        .With(slotMachine, -4.2f, -0.8f, -90).With(slotMachine, 3.4f, -4.4f).With(Teddy, -3.8f, -4.8f);

    /// <summary>
    /// Starts from the stage and folds in one round obstacle per post. BuildStage draws its poles
    /// from the same Circle(6, 3.8f, 30), so the two calls must change together or players would
    /// bump into empty air.
    /// </summary>
    static readonly Piece bandstand = Trimmings.Circle(6, 3.8f, 30)
        .Aggregate(new Piece(BuildStage), (piece, post) => piece.Round(0.3f, 3, post.Position.X, post.Position.Y))
        .Roofed((b, _, _) => b.Canopy(new(0, 3, 0), 4.5f, 2, 12, Mint, Cream), 8, 9, z: 0.5f);

    static readonly Piece piano = new Piece(BuildPiano).Box(2, 1.6f, 0.9f);

    /// <summary>
    /// The periods of 1.3 and 1.7 keep the puppets out of step: they come back to the same pose
    /// together only after 22.1 seconds, which is 17 swings of one and 13 of the other.
    /// </summary>
    static readonly Piece puppets = new Piece(BuildPuppetBooth)
        .Box(3.2f, 3, 1.6f)
        .Moving(Puppet(b => b.ClownHead(Cherry, Teal)), Motions.Swinging(new(-0.6f, 1, -0.85f), 22, 1.3f))
        .Moving(Puppet(b => b.Skull()), Motions.Swinging(new(0.6f, 1, -0.85f), 26, 1.7f));

    public static void LayOutFunHouse(Site site)
    {
        site.Pave(Region.Oval(0, -3, 11, 7), RoseSetts);
        site.Put(funHouse, 0, 3);
        site.Put(mirror, -8.4f, -4, -25);
        site.Put(FallenClown, 7.6f, -5.6f, 20);
    }

    public static void LayOutArcade(Site site)
    {
        site.Pave(Region.Oval(0, -3, 8, 5), Setts);
        site.Put(arcade, 0, 2);
    }

    public static void LayOutBandstand(Site site)
    {
        site.Pave(Region.Circle(0, 0, 6.5f), Gravel);
        site.Put(bandstand, 0, 0.5f);
        site.Put(piano, 0.4f, 2.4f, 10);
        site.Put(Drum, -1.8f, 0.2f);
        site.Row(Pieces.Bench, 2, (-2.4f, -5), (2.4f, -5), 180);
    }

    public static void LayOutPuppetShow(Site site)
    {
        site.Pave(Region.Blot(0, 0, 6.5f, 5), Sawdust);
        site.Put(puppets, 0, 2.6f);
        // The corner signs spread the bales around (0, -2): the corner (1, -1) gives x 1.9 and z
        // -3.2, turned by -10.
        foreach (var (x, z) in Corners) site.Put(Bale, x * 1.9f, z * 1.2f - 2, x * -10);
        site.Put(Teddy, 5, 0.6f, 30);
    }

    /// <summary>
    /// Returns a builder for a body with the given head on top. It is modelled around its own
    /// origin, because the swinging motion supplies the place in the booth.
    /// </summary>
    static Action<MeshBuilder> Puppet(Action<MeshBuilder> head) =>
        b => b.Cone(default, 0.25f, 0.1f, 0.55f, 6, Plum).Within(new(0, 0.7f, 0), 0, head, scale: 0.32f);

    static void BuildFunHouseFace(MeshBuilder b, Palette colors, Random dice)
    {
        // The callback ignores its argument and draws on the outer b, which works because Within
        // shifts that same builder while the callback runs.
        b.Within(new(0, 3.8f, -5), 0, _ => b.ClownHead(Mint, Cherry), pitch: 20, scale: 1.4f);
        foreach (var side in Sides) b.Signboard(side < 0 ? "HA HA" : "HO HO", new(side * 4.6f, 3.5f, -5.2f), 0.65f, Cherry, side * 8);
    }

    static void BuildSpiral(MeshBuilder b)
    {
        // Radii shrink from 1.1 to 0.26 in steps of 0.21. Odd discs sit 0.1 off centre, which
        // makes the rings wobble as the piece wheels, and each disc is 0.02 nearer the viewer so
        // that the smaller one stays visible.
        for (var i = 0; i < 5; i++)
            b.Roundel(Vector3.UnitX * (i % 2 * 0.1f) - Vector3.UnitZ * i * 0.02f, 1.1f - i * 0.21f, i % 2 == 0 ? Night : Cream);
    }

    static void BuildMirror(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(2.2f, 2.1f, 0.22f), dice.Any(Candy), cap: Gold);
        // The glass is 0.28 deep against 0.22 for the frame, so it stands out by 0.03 on both
        // faces. The white glints below lie at 0.14, exactly on its surface.
        b.Glowing(0.4f, _ => b.Stand(new(0, 0.2f, 0), new(1.8f, 1.7f, 0.28f), colors.Glass));
        foreach (var side in Sides) b.Beam(new(-0.5f, 0.6f, side * 0.14f), new(0.2f, 1.6f, side * 0.14f), 0.07f, Color.White);
    }

    static void BuildSlotMachine(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(1.1f, 1.8f, 0.8f), dice.Any(Candy)).Box(new(0, 0.85f, -0.5f), new(1.05f, 0.14f, 0.35f), Night);
        // The cabinet's front is at z = -0.4, the screen reaches -0.42 and the letters sit at
        // -0.43, so none of them is buried in the layer behind.
        b.Glowing(0.9f, _ => b.Box(new(0, 1.3f, -0.4f), new(0.9f, 0.5f, 0.04f), Bulb).Letters("776", new(0, 1.3f, -0.43f), 0.28f, Cherry));
        b.Beam(new(0.6f, 1, 0), new(0.62f, 1.6f, -0.25f), 0.05f, Steel).Ball(new(0.62f, 1.65f, -0.27f), 0.1f, Cherry);
    }

    static void BuildStage(MeshBuilder b, Palette colors, Random dice)
    {
        b.Glowing(RoomLight, _ => b.Striped(new(0, 0.004f, 0), 4.2f, 0, 0, 12, Timber, Timber.Shade(1.15f)));
        foreach (var post in Trimmings.Circle(6, 3.8f, 30)) b.CandyPole(post.Position.AtHeight(), 0.13f, 3, Teal);
        b.Rod(new(1.2f, 0.15f, -1.6f), new(2.2f, 0.45f, -2.4f), 0.08f, Gold, 8, 0.42f).Hoop(new(1, 0.12f, -1.3f), 0.4f, 0.16f, 8, Gold);
    }

    static void BuildPiano(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(new(0, 0, 0.15f), new(2, 1.6f, 0.6f), Rust).Box(new(0, 0.85f, -0.35f), new(1.9f, 0.14f, 0.45f), Rust, cap: Cream);
        for (var i = -4; i <= 4; i++) b.Box(new(i * 0.2f, 0.93f, -0.28f), new(0.08f, 0.04f, 0.25f), Night);
        b.Crow(new(0.5f, 1.6f, 0.15f), 210);
    }

    static void BuildPuppetBooth(MeshBuilder b, Palette colors, Random dice)
    {
        // Seven boards of 0.46 make 3.22, which matches the 3.2 wide obstacle. The black backdrop
        // lies just before their front at -0.75, and the puppets swing before that, with their
        // feet hidden by the gold shelf.
        for (var i = 0; i < 7; i++) b.Stand(new((i - 3) * 0.46f, 0, 0), new(0.46f, 2.9f, 1.5f), i % 2 == 0 ? Cherry : Cream);
        b.Box(new(0, 1.85f, -0.76f), new(2.5f, 1.3f, 0.04f), Night).Box(new(0, 1.15f, -0.9f), new(2.9f, 0.14f, 0.5f), Gold);
        b.Signboard("PUPPETS", new(0, 3.15f, -0.5f), 0.42f, Teal);
    }
}
