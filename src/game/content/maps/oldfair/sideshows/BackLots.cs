/*
 * Lays out four separate spots at the edge of the fair, each through a public method of its own
 * that fills the site it is given. The pieces made here are shared static fields, and three of
 * them are buildings furnished through With. Much of the rest is borrowed from other places, such
 * as the stray horse, the lucky wheel and the upturned cup, so a change to one of those shows up
 * here too.
 */
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Greenery;
using static Game.Content.Maps.OldFair.Paints;
using static Game.Content.Maps.OldFair.Props;

namespace Game.Content.Maps.OldFair;

/// <summary>What lies around the edge of the fair: a harvest show, a paddock, a heap of old rides, a first aid post.</summary>
static class BackLots
{
    static readonly Piece scarecrow = new Piece(BuildScarecrow).Round(0.3f, 2).With(Crows, 0, 0);
    static readonly Piece prizePumpkin =
        new Piece((b, _, dice) => b.Within(default, 0, _ => b.Lantern(dice), pitch: 8, scale: 4.4f)).Round(3.2f, 2.2f);
    /// <summary>
    /// Has to stay above aidTent, which takes it in while the static fields are initialised from
    /// top to bottom.
    /// </summary>
    static readonly Piece stretcher = new Piece(BuildStretcher) { Variants = 4 }.Box(0.9f, 0.5f, 2.1f);

    /// <summary>
    /// The four hens get wider and wider rounds, 1.5 by 1 for the first and 3.6 by 2.5 for the
    /// last, with starting values 2.1 apart so that they do not move in step. The rounds come from
    /// a function, which makes a new object per call instead of one shared by all copies of the
    /// piece.
    /// </summary>
    static readonly Piece hens = Enumerable.Range(0, 4).Aggregate(Piece.Group(), (flock, i) => flock.Alive(Ambience.Moving(
        b => b.Hen(new(i)), default, () => new Animals.Rounds(default, new(1.5f + i * 0.7f, 1 + i * 0.5f), 0.3f, i * 2.1f, true))));

    static readonly Piece stable = new Building(8, 5.5f, new(Cherry.Shade(0.85f), Pattern.Boards), new(Straw.Shade(0.85f), Pattern.Boards))
    {
        Height = 2.6f, Rise = 1.5f, Windows = null, Floor = Sawdust, Doors = [new(Side.South, Width: 3), new(Side.East)],
        RoofDetails = (b, _, _) => b.Signboard("PONIES", new(0, 3, -3.3f), 0.5f, Cream, roll: 7),
    }.ToPiece().With(BaleStack, -2.2f, 1.9f).With(Bale, -3, -1, 80);

    static readonly Piece paintShop = new Building(10, 7, new(Sky.Shade(0.85f), Pattern.Corrugated), new(Rust, Pattern.Corrugated))
    {
        Shape = RoofShape.Shed, Rise = 1.1f, Trim = Iron, Floor = new(0x7C7570, Pattern.Slabs),
        Doors = [new(Side.South, 1, 3.6f), new(Side.East)],
        RoofDetails = (b, _, _) => b.Signboard("STAFF ONLY", new(0, 3.1f, -4.1f), 0.45f, Lemon),
    }.ToPiece().With(Carousel.StrayHorse, -2.8f, 1.6f, 70).With(FallenClown, 1, 2).With(Pieces.Barrel, -4, -2.4f);

    static readonly Piece aidTent = new Building(9, 6, new(Cream.Shade(0.9f), Pattern.Panels), new(Cream.Shade(0.85f), Pattern.Panels))
    {
        Height = 2.4f, Rise = 1.6f, Trim = Teal, Windows = null, Floor = new(0x6F8580),
        Doors = [new(Side.South, Width: 2.8f), new(Side.West)],
        RoofDetails = (b, _, _) => b.Signboard("FIRST AID", new(0, 3.1f, -2.6f), 0.6f, Teal),
    }.ToPiece().With(stretcher, -1.4f, 1.6f).With(stretcher, 0.8f, 1.6f, 8).With(Trunks, 3.2f, 2);

    public static void LayOutHarvestShow(Site site)
    {
        // The furrows end at z = 4 and the maize field begins at 6, which leaves a strip of 2
        // between them unpaved.
        site.Pave(Region.Box(0, -3, 22, 14), new(Mud.Color, Pattern.Furrows));
        site.Put(prizePumpkin, -3, 0);
        site.Put(Sign("1ST PRIZE", Teal, 0.4f), -3, 2.8f);
        site.Put(scarecrow, 4, -3);
        site.Put(BaleStack, 8, 2.4f, 10);
        site.Put(BaleStack, -9, -7, -10);
        site.Scatter(Region.Box(0, -3, 21, 13), 3.8f, [Pumpkins], onPaving: true);
        site.Pave(Region.Box(0, 11.5f, 22, 11), Mud);
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 7; column++)
                if (column != 2 + row % 2) site.Put(Maize, column * 3 - 9, 8.4f + row * 3.1f);
    }

    public static void LayOutPaddock(Site site)
    {
        site.Pave(Region.Blot(0, -2, 7.5f, 5.5f), Sawdust);
        site.Put(stable, 0, 5);
        // The two fences leave an entrance of 3.5 to the south, between x = -2 and 1.5. This one
        // starts beside the stable, whose front is at z = 2.25; the other stops at (7.6, -1) and
        // leaves the north-east open.
        site.Fence(Fences.Rails, (-4.4f, 2), (-8, 1), (-8, -6), (-2, -8));
        site.Fence(Fences.Rails, (1.5f, -8), (7, -6), (7.6f, -1));
        site.Put(hens, 0, -3);
        site.Put(BaleStack, -5.4f, -2, -30);
        site.Put(Carousel.StrayHorse, 4.6f, -3.6f, 60);
    }

    public static void LayOutScrapHeap(Site site)
    {
        // The wrecks are whole pieces from the rides, turned and set down again, so the wheel
        // placed here still spins.
        site.Pave(Region.Blot(0, -1, 13, 10), Mud);
        site.Put(paintShop, -2, 5);
        site.Put(Brazier, 1, -3);
        site.Put(Crows, 4, -4);
        site.Put(BigWheel.FallenGondola, -6, -2.4f);
        site.Put(Teacups.UpturnedCup, 7, -1.6f);
        site.Put(FallenClown, -2.4f, -6.4f, -15);
        site.Put(FoodCourt.Doughnut, 9, 6, 20);
        site.Put(Midway.LuckyWheel, -10, 0.6f, -25);
        site.Put(BumperCars.Car(Mint), 4, -6.4f, 240);
        site.Put(BumperCars.Car(Cherry), 9.4f, -6.4f, 130);
        site.Dot(Carousel.StrayHorse, (-8, -6.6f), (1.6f, -9.6f));
    }

    /// <summary>Where it began.</summary>
    public static void LayOutFirstAid(Site site)
    {
        site.Pave(Region.Blot(0, -1, 10, 7), Mud);
        site.Put(aidTent, 0, 4);
        site.Row(stretcher, 3, (-7, -1.6f), (-3.4f, -2), 6);
        site.Put(stretcher, 4, -2.6f, 60);
        site.Put(Toilets, 8, 2, 15);
        site.Put(Daub("IT BITES"), 0, -5, 4);
        site.Fence(Barriers.Rope, (-9, 1), (-9, -5), (-5, -7));
    }

    static void BuildScarecrow(MeshBuilder b, Palette colors, Random dice)
    {
        b.Beam(default, new(0, 2, 0), 0.12f, Timber).Beam(new(-1.2f, 1.7f, 0), new(1.2f, 1.8f, 0), 0.12f, Straw);
        // The sleeves lie on the slope of the straw arms, which rise from 1.7 to 1.8 over a width
        // of 2.4. At 0.9 to either side that gives about 1.71 and 1.79; if the arms are tilted
        // differently, these heights must follow.
        b.Beam(new(-0.9f, 1.71f, 0), new(0.9f, 1.79f, 0), 0.26f, Plum).Striped(new(0, 0.8f, 0), 0.55f, 0.28f, 1.1f, 8, Plum, Lemon);
        b.Within(new(0, 1.9f, 0), 0, _ => b.Lantern(dice).Cone(new(0, 0.48f, 0), 0.36f, 0, 0.6f, 7, Night), pitch: 15, scale: 1.2f);
        b.Crow(new(1, 1.9f, 0), 200);
    }

    /// <summary>Whoever lay on it has got up and walked.</summary>
    static void BuildStretcher(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(new(0, 0.35f, 0), new(0.85f, 0.1f, 2), Teal).Pillow(new(0, 0.52f, 0.7f), new(0.6f, 0.16f, 0.4f), Cream);
        // The blanket's place and its shape both come from the dice, so stretchers built from
        // different dice do not look alike.
        b.Blob(new(dice.Between(-0.3f, 0.3f), 0.45f, -0.4f), new(0.5f, 0.14f, 0.55f), Cream, dice.Next(), 0.3f, 3, 6);
        foreach (var (x, z) in Corners) b.Stand(new(x * 0.38f, 0, z * 0.85f), new(0.07f, 0.36f, 0.07f), Steel);
        // Four footprints lead away from the foot end. The remainder swaps left and right while
        // the second term drifts sideways, so x runs 0, 0.4, 0.2, 0.6 as z goes from -1.4 to -2.9.
        // They reach beyond the stretcher's box, so leave room on that side when placing it.
        for (var i = 0; i < 4; i++) b.Mat(new(i % 2 * 0.3f + i * 0.1f, 0, -1.4f - i * 0.5f), 0.16f, 0.32f, Slime.Shade(0.55f));
    }
}
