/*
 * Builds a winter hotel in party dress, with a lodge, chalets, a sauna, a hot pool and a decorated
 * tree, and lays it out on a site. LayOut packs the snow and lays the paths and decking before it
 * places the pieces by fixed coordinates. The buildings are made from Building settings, and their
 * furniture is attached in the same expression. Chalet and BuildGableWindow are shared by several
 * buildings, which vary them by roof colour and by size.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.Siberia.Furniture;
using static Game.Content.Maps.Siberia.Paints;
using static Game.Content.Maps.Siberia.Props;
using static Game.Content.Maps.Siberia.Vehicles;

namespace Game.Content.Maps.Siberia;

/// <summary>The hotel that gave the land its name, left in the middle of its New Year's party: a lodge, chalets and a hot pool.</summary>
static class Resort
{
    static readonly Color poolWater = Color.Rgb(0x35BFC4);
    /// <summary>
    /// A changed copy of the shared shingle pattern; the shared one stays as it is. It must stand
    /// above lodge and chalets, whose initialisers read it when the class is set up.
    /// </summary>
    static readonly Pattern shakes = Pattern.Shingles with { Width = 1.1f, Height = 0.8f };

    /// <summary>
    /// Has to be declared before lodge, which takes this piece as furniture while its own field is
    /// being set.
    /// </summary>
    public static readonly Piece SkiRack = new Piece(BuildSkiRack).Box(2.6f, 1.8f, 0.5f);
    public static readonly Piece DeckChair = new Piece(BuildDeckChair) { Variants = 5 }.Box(0.8f, 0.6f, 1.8f);

    /// <summary>
    /// Chimney draws its flue up to 0.1 above the point it is given, so with the chimney at 4.6 the
    /// smoke starts at 4.7. The lodge keeps the same rule with 6.9 and 7.
    /// </summary>
    public static readonly Piece Sauna = new Building(6, 5, new(OldTimber), new(0x4F7F58, Pattern.Boards))
    {
        HasLogWalls = true, Height = 2.5f, Rise = 1.5f, Trim = Timber, Snow = Snow, Windows = null,
        Doors = [new(Side.South, -1), new(Side.East)],
        RoofDetails = (b, _, dice) => b.Chimney(new(-1.8f, 4.6f, 0.8f), dice).Board("SAUNA", new(1.2f, 2.1f, -3.05f), 0.45f, Cream, Red),
    }.ToPiece().With(IronStove, -2, 1.5f).With(Pieces.Bench, 0.3f, 1.8f).Alive(Ambience.Smoke(new(-1.8f, 4.7f, 0.8f)));

    static readonly Piece lodge = new Building(19, 9, new(Timber), new(0xB23F30, shakes))
    {
        HasLogWalls = true, Height = 3.2f, Rise = 2.8f, Trim = OldTimber, Snow = Snow, RoofDetails = BuildLodgeGables,
        Windows = new(1.4f, 1.1f) { Glass = WarmLight, Shutters = Green },
        Doors = [new(Side.South, Width: 3), new(Side.North, 5), new(Side.East), new(Side.West)],
    }.ToPiece()
        .With(Oven, 0, 3.5f).With(Rug, 0, 0.6f).With(Sofa, -2.7f, 1.2f, 270).With(Sofa, 2.7f, 1.2f, 90).With(Table, -6, -2.6f)
        .With(Table, 6, -2.6f).With(Bed, 8, 3).With(Bed, 6, 3).With(SkiRack, -7.8f, 3.8f).With(Rug, 6, 0).With(Rug, -6, 0)
        .Alive(Ambience.Smoke(new(0, 7, 2.5f)));

    /// <summary>
    /// Three pieces serve five chalets: LayOut places the first two twice.
    /// </summary>
    static readonly Piece[] chalets = [Chalet(0x2F8586), Chalet(0xD08A2E), Chalet(0x3A68A8)];

    /// <summary>
    /// The swim ring drifts round the middle at a radius of 1.7 and 9 degrees a second, which makes
    /// 40 seconds a lap, and turns about itself once in 18 seconds. It stays well within the
    /// water's radius of 2.95.
    /// </summary>
    static readonly Piece pool = new Piece(BuildPool) { Variants = 1 }.Round(6.4f, 0.5f)
        .Alive(Ambience.Smoke(new(-1.2f, 0.3f, 0.6f), 0.8f) + Ambience.Smoke(new(1.3f, 0.3f, -0.5f), 0.7f))
        .Moving(BuildSwimRing, seconds => (Directions.OnGround(seconds * 9) * 1.7f, Directions.Yaw(seconds * 20)));

    static readonly Piece newYearTree = new Piece(BuildNewYearTree) { Variants = 1, Crown = 2 }.Round(2.6f, 3);
    static readonly Piece kiosk = new Piece((b, c, dice) => b.Stall(c, dice, Teal)).Box(2.6f, 0.9f, 1.2f);
    /// <summary>
    /// The two small footprints stand for the posts at x = -3.5 and 3.5, so the way under the flags
    /// stays open.
    /// </summary>
    static readonly Piece garland = new Piece(BuildGarland).Round(0.25f, 3, -3.5f).Round(0.25f, 3, 3.5f);
    static readonly Piece confetti = new(BuildConfetti) { Variants = 4 };

    public static void LayOut(Site site)
    {
        site.Pave(Region.Blot(0, -1, 17, 10), PackedSnow);
        site.Road(Footpath, 2.2f, (-17, 10), (-14, 2), (-16, -8), (-10, -21), (4, -20), (15, -13), (14, -2), (26, 0));
        // This deck lies between the lodge's front at z = 6 and the pool. The circle below shares
        // its centre with the pool, so the two must be moved together.
        site.Pave(Region.Box(0, 4.6f, 20, 3.2f), Decking);
        site.Pave(Region.Circle(-6.5f, -1.8f, 5.3f), Decking);
        site.Put(lodge, 0, 10.5f);
        site.Put(pool, -6.5f, -1.8f);
        site.Put(newYearTree, 6, -0.5f);
        site.Row(DeckChair, 3, (-8.8f, 3.4f), (-5.6f, 3.4f));
        site.Put(DeckChair, -11.2f, -0.5f, 290);
        site.Put(SkiRack, 4.6f, 5.2f);
        site.Put(garland, 0.5f, -6.5f);
        site.Put(kiosk, 11.5f, 2.5f, 25);
        site.Put(Table, 10, -3.6f, 15);
        site.Put(Snowman, 2.2f, -3.6f, 15);
        site.Put(Sledge, 6.6f, -5.8f, 65);
        site.Put(Brazier, -2.6f, 2.4f);
        site.Put(Sign("RESORT", Cream, Red), -3, -16);
        site.Row(Snowmobile, 3, (2, -14), (6.5f, -14), 20);
        site.Put(Bus(Cream, Teal), 11, -23, 70);
        site.Put(chalets[0], -19, 15, -15);
        site.Put(chalets[1], -21, -1, -70);
        // Stands alone in its colour; the other two chalet colours appear twice.
        site.Put(chalets[2], -11, -15.5f);
        site.Put(chalets[0], 16, -15, 20);
        site.Put(chalets[1], 16, 18, 10);
        site.Put(Sauna, 19.5f, 5);
        site.Put(Firewood, -6, 18.5f);
        site.Put(Firewood, 19.5f, 9.6f);
        site.Put(Snowcat, 2, 21, 80);
        site.Strew(Region.Oval(4, -2, 8, 6), 1.8f, [confetti], onPaving: true);
    }

    /// <summary>
    /// Makes a chalet that differs in nothing but the colour of its roof. The window sits at z =
    /// -3.7, which is 0.2 in front of the gable wall, as the house is 7 deep.
    /// </summary>
    static Piece Chalet(uint roof) => new Building(6.5f, 7, new(Timber, Pattern.Boards), new(roof, shakes))
    {
        Height = 2.45f, Rise = 3.3f, Overhang = 0.8f, IsGableFront = true, Trim = Cream, Snow = Snow,
        Windows = new(0.9f) { Glass = WarmLight },
        RoofDetails = (b, _, _) => b.Within(new(0, 2.9f, -3.7f), 0, _ => BuildGableWindow(b, 1.5f)),
    }.ToPiece().With(Bed, -2.3f, 2).With(Sofa, 2.5f, 0, 90).With(IronStove, -2.4f, -2.2f).With(Rug, 0, 0, 90);

    /// <summary>
    /// Draws a cream triangle with two glowing panes 0.02 in front of it, facing negative z. The
    /// panes start 0.06 from the middle, so a bar of 0.12 is left between them. The size is half
    /// the width of the glass and also sets its height.
    /// </summary>
    static void BuildGableWindow(MeshBuilder b, float size) => b
        .Triangle(new(-size - 0.2f, -0.1f, 0), new(0, size + 0.15f, 0), new(size + 0.2f, -0.1f, 0), Cream)
        .Glowing(0.6f, _ =>
            b.Paired(_ => b.Triangle(new(0.06f, 0, -0.02f), new(0.06f, size - 0.06f, -0.02f), new(size, 0, -0.02f), WarmLight)));

    static void BuildLodgeGables(MeshBuilder b, Palette colors, Random dice)
    {
        // The dormer roofs are turned by 90 degrees to point out of the front, and the inner turn
        // of -90 brings the window back to face the way the lodge does. At 2.22 it stands 0.02
        // beyond the end of a roof 4.4 long.
        foreach (var side in Sides)
            b.Within(new(side * 6, 3.3f, -2.7f), 90, _ => b
                .Roof(default, new(4.4f, 1.9f, 4), Snow, gable: Timber)
                .Within(new(2.22f, 0.25f, 0), -90, _ => BuildGableWindow(b, 1.1f)));
        b.Within(new(0, 3.3f, -5.3f), 0, _ => b.Board("RESORT", default, 0.8f, Cream, Green), pitch: 20).Chimney(new(0, 6.9f, 2.5f), dice);
    }

    static void BuildPool(MeshBuilder b, Palette colors, Random dice)
    {
        // Sixteen stones at 22.5 degrees close the ring. Each is 1.25 wide against a share of 2π *
        // 3 / 16 = 1.18, so neighbours overlap and leave no gaps.
        for (var i = 0; i < 16; i++)
            b.Within(Directions.OnGround(i * 22.5f) * 3, i * 22.5f, _ => b.Stand(default, new(1.25f, 0.45f, 0.5f), dice.Vary(Cream), 0.9f));
        // The darker inner disc lies 0.01 above the water and reads as depth. Both stay below the
        // rim at 0.45.
        b.Glowing(0.25f, _ => b.Disc(new(0, 0.25f, 0), 2.95f, 16, poolWater).Disc(new(0, 0.26f, 0), 2.1f, 12, poolWater.Shade(0.88f)));
        b.Paired(_ => b.Beam(new(0.35f, 0, 3.4f), new(0.35f, 0.95f, 3), 0.08f, Steel)
            .Beam(new(0.35f, 0.95f, 3), new(0.35f, 0.2f, 2.3f), 0.08f, Steel));
    }

    static void BuildSwimRing(MeshBuilder b) => b.Hoop(new(0, 0.32f, 0), 0.42f, 0.24f, 8, Red);

    static void BuildNewYearTree(MeshBuilder b, Palette colors, Random dice)
    {
        for (var tier = 0; tier < 4; tier++)
        {
            // The tiers shrink from a radius of 2 to 0.74 and start 0.95 apart. As each is 1.8
            // high, it hides the tip of the one below, and the last ends at 5.15, just under the
            // star.
            float radius = 2 - tier * 0.42f, foot = 0.5f + tier * 0.95f;
            b.Cone(new(0, foot, 0), radius, 0, 1.8f, 9, Green.Shade(0.85f + tier * 0.06f));
            // At 0.55 above its foot the cone has narrowed to 0.69 of its radius, so 0.71 lays the
            // chain just outside the surface. The lights follow the same rule: 0.89 at 0.2 above
            // the foot, placed at 0.92.
            b.Hoop(new(0, foot + 0.55f, 0), radius * 0.71f, 0.07f, 9, Cream).Glowing(0.6f, _ =>
            {
                // Higher tiers start further round and take wider steps, so the lights thin out
                // with the radius: ten on the lowest tier, then eight, six and five.
                for (var angle = tier * 20; angle < 360; angle += 36 + tier * 10)
                    b.Blob(Directions.OnGround(angle) * radius * 0.92f + new Vector3(0, foot + 0.2f, 0), new(0.18f),
                        dice.Any([Red, Yellow, Ice]), 0, 0, 2, 4);
            });
        }
        b.Cone(default, 0.4f, 0.3f, 0.6f, 6, OldTimber)
            .Glowing(1, _ => b.Within(new(0, 5.3f, -0.1f), 0, _ => b.Star(default, 0.6f, Red), 35));
        // Six presents spread from 95 to 260 degrees, so they lie round one side of the tree. Each
        // takes its own colour by index, so Bright must hold at least six. The ribbons are 0.02
        // larger than the box, which lets them show on its faces.
        for (var i = 0; i < 6; i++)
            b.Within(Directions.OnGround(95 + i * 33) * 2.1f, dice.Next(90), _ => b
                .Stand(default, new(0.55f, 0.36f, 0.55f), Bright[i])
                .Stand(default, new(0.12f, 0.38f, 0.57f), Cream)
                .Stand(default, new(0.57f, 0.38f, 0.12f), Cream));
    }

    static void BuildGarland(MeshBuilder b, Palette colors, Random dice)
    {
        // The cord follows a parabola, from 2.4 in the middle to 2.4 + 25 * 0.024 = 3 at both
        // ends, just below the post tops at 3.1.
        static Vector3 At(int i) => new(i * 0.7f, 2.4f + i * i * 0.024f, 0);
        b.Paired(_ => b.Banded(new(3.5f, 0, 0), new(3.5f, 3.1f, 0), 0.1f, 7, Red, Cream));
        // Ten stretches join eleven points. Adding 5 makes the colour index start at 0, because
        // the remainder of a negative number is negative in C# and would fall outside the array.
        for (var i = -5; i < 5; i++)
            b.Rod(At(i), At(i + 1), 0.025f, Iron, 3)
                .Triangle(At(i), At(i + 1), At(i) + new Vector3(0.35f, -0.5f, -0.2f), Bright[(i + 5) % Bright.Length]);
    }

    static void BuildSkiRack(MeshBuilder b, Palette colors, Random dice)
    {
        b.Paired(_ => b.Stand(new(1.25f, 0, 0.15f), new(0.14f, 1.5f, 0.14f), OldTimber))
            .Stand(new(0, 1.3f, 0.15f), new(2.6f, 0.14f, 0.12f), OldTimber);
        // Whole-number division puts the skis in pairs: i / 2 picks the pair and its colour, and i
        // % 2 moves the second ski by 0.18. The row runs evenly from x = -1.05 to 1.05. Their
        // pitch of 20 degrees brings them against the rail at a height of 1.3.
        for (var i = 0; i < 10; i++)
            b.Within(new(i / 2 * 0.48f + i % 2 * 0.18f - 1.05f, 0, -0.4f), 0, _ =>
                b.Stand(default, new(0.15f, 2, 0.05f), Bright[i / 2]), pitch: 20);
    }

    static void BuildDeckChair(MeshBuilder b, Palette colors, Random dice)
    {
        // Drawn once, before the loop, so that the two outer strips match in both seat and back.
        var cloth = dice.Any([Red, Blue, Orange]);
        b.Stand(new(0, 0, -0.25f), new(0.8f, 0.25f, 1.2f), Sawn);
        for (var i = -1; i <= 1; i++)
            b.Mat(new(i * 0.23f, 0.25f, -0.25f), 0.23f, 1.15f, i == 0 ? Cream : cloth)
                .Within(new(i * 0.23f, 0.22f, 0.3f), 0, _ => b.Stand(default, new(0.23f, 0.85f, 0.06f), i == 0 ? Cream : cloth), pitch: 50);
    }

    static void BuildConfetti(MeshBuilder b, Palette colors, Random dice)
    {
        // A disc with three sides is a triangle, the cheapest scrap of paper. It lies at 0.005 to
        // stay clear of the ground.
        for (var i = 0; i < 4; i++) b.Disc(new(dice.Between(-0.8f, 0.8f), 0.005f, dice.Between(-0.8f, 0.8f)), 0.08f, 3, dice.Any(Bright));
    }
}
