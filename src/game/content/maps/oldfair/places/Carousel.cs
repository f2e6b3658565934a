/*
 * Lays out the central square with its carousel and the stalls round it. The ride is one Piece: a
 * still base, a roof that turns as a whole, and one moving part per horse, whose pose Gallop works
 * out from the time. Roof and horses share Radius, Horses and Speed, and that is what keeps the
 * horses on their poles. LayOut places the ride and the square's trimmings from a centre of their
 * own, and the stalls from the site's.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Paints;
using static Game.Content.Maps.OldFair.Props;

namespace Game.Content.Maps.OldFair;

/// <summary>The middle of the fair: a round square on which all avenues meet, and horses that still go round. Open and guarded.</summary>
static class Carousel
{
    /// <summary>
    /// The horse lies on its side, hence a box just 0.6 high. The pole is drawn inside the same
    /// Within, so it tips over with the horse.
    /// </summary>
    public static readonly Piece StrayHorse = new Piece((b, _, dice) => b.Within(new(0, 0.3f, 0), 0, _ =>
        b.Horse(Cream, dice.Any(Candy)).Rod(new(0, -1, 0), new(0, 1.9f, 0), 0.05f, Gold), roll: 78, scale: 1.15f)).Box(1.2f, 0.6f, 1.8f);

    const float Radius = 4.7f, Eaves = 4, Speed = 17;
    const int Horses = 10;

    /// <summary>
    /// The fold starts with base and roof and adds one moving part per horse. Horses 3 and 7 come
    /// out dark. The two rounds match the platform and the central column of BuildBase, so a change
    /// of radius there is needed here too.
    /// </summary>
    static readonly Piece ride = Enumerable.Range(0, Horses).Aggregate(
        new Piece(BuildBase) { Crown = 5.6f }.Round(Radius * 2, 0.45f).Round(3.2f, Eaves).Moving(BuildTop, Motions.Turning(default, Speed)),
        (piece, i) => piece.Moving(b => b.Horse(i % 4 == 3 ? Night : Cream, CandyAt(i)), seconds => Gallop(i, seconds)));

    static readonly Piece organ = new Piece(BuildOrgan).Box(3.2f, 2.4f, 1.4f);

    public static void LayOut(Site site)
    {
        // Coordinates given to square count from (0, 2), those given to site do not: the organ at
        // (-9, 4.5) is 2.5 beyond the ride's centre in z, not 4.5.
        var square = site.At(0, 2);
        square.Pave(Region.Circle(0, 0, 14.5f), Setts);
        square.Pave(new(Trimmings.StarOutline(13.5f)), RoseSetts);
        square.Put(ride, 0, 0);
        foreach (var (at, yaw) in Trimmings.Circle(8, 13.4f, 22.5f)) square.Put(GlobeLamp, at.X, at.Y);
        foreach (var (at, yaw) in Trimmings.Circle(4, 12.6f, 45)) square.Put(Pieces.Bench, at.X, at.Y, yaw);
        site.Put(organ, -9, 4.5f, -25);
        site.Put(Booth, 8.6f, 3.5f, 20);
        site.Put(PopcornCart, -7.6f, -4.4f, -15);
        site.Put(StrayHorse, 4.6f, -5.4f, 70);
        site.Put(Balloons, 7, 1.2f);
        site.Put(Teddy, 8.8f, -4, 25);
        site.Put(Trunks, -3.5f, 12, 10);
        site.Put(Bin, -10.4f, -1);
    }

    static (Vector3, Quaternion) Gallop(int horse, float seconds)
    {
        // Horses stand 36 degrees apart. The poles turn through Motions.Turning and the horses
        // through Creak, so both must give the same angle for the same Speed.
        var yaw = Motions.Creak(seconds, Speed) + horse * 360f / Horses;
        // The shift of 1.1 seconds per horse keeps neighbours from rising together.
        var height = 1.45f + Motions.Wave(seconds + horse * 1.1f, 2.6f) * 0.25f;
        // A distance of Radius - 0.7 is also that of the poles in BuildTop. Adding 90 degrees
        // turns the horse from facing outwards to facing along the circle.
        return (Directions.OnGround(yaw) * (Radius - 0.7f) + new Vector3(0, height, 0), Directions.Yaw(yaw + 90));
    }

    static void BuildBase(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, Radius + 0.2f, Radius + 0.1f, 0.22f, 20, Teal, Gold);
        b.Striped(new(0, 0.42f, 0), Radius - 0.1f, 0, 0, 20, Pink, Cream);
        b.Cone(new(0, 0.2f, 0), Radius - 0.1f, Radius - 0.1f, 0.2f, 20, Cherry).Striped(default, 1.6f, 1.6f, Eaves, 12, Sky, Gold);
    }

    static void BuildTop(MeshBuilder b)
    {
        b.Canopy(new(0, Eaves, 0), Radius - 0.2f, 2, 20, Pink, Cream).Canopy(new(0, Eaves + 1.5f, 0), 1.2f, 0.9f, 10, Teal, Cream);
        // The poles start on the platform at 0.4 and are 3.6 long, so they end at the eaves.
        b.Around(Horses, Radius - 0.7f, _ => b.Cone(default, 0.06f, 0.06f, Eaves - 0.4f, 5, Gold), height: 0.4f);
        // Ten boards at distance 4.4 close the ring at a width of 2 * 4.4 * tan 18°, about 2.86,
        // and these are 2.84 wide. Another number of horses needs other board points.
        b.Around(Horses, Radius - 0.3f, i =>
        {
            b.Cutout(default, 0.12f, i % 2 == 0 ? Teal : Cherry, (-1.42f, 0), (-1.42f, 0.35f), (0, 0.85f), (1.42f, 0.35f), (1.42f, 0));
            b.Star(new(0, 0.42f, 0.07f), 0.28f, Gold).Bulbs(new(-1.4f, 0.05f, 0.1f), new(1.4f, 0.05f, 0.1f), 4);
        }, Eaves);
    }

    static void BuildOrgan(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(3.2f, 0.9f, 1.4f), Cherry, cap: Cream).Stand(new(0, 0, 0.35f), new(3.1f, 2.3f, 0.7f), Teal);
        b.Cutout(new(0, 2.3f, 0.3f), 0.3f, Gold, (-1.7f, 0), (-1, 0.4f), (0, 0.8f), (1, 0.4f), (1.7f, 0));
        b.Star(new(0, 2.65f, 0.12f), 0.3f, Cherry);
        // Nine pipes, from 1.4 high in the middle down to 0.68 at the ends.
        for (var i = -4; i <= 4; i++) b.Cone(new(i * 0.3f, 0.9f, -0.2f), 0.11f, 0.12f, 1.4f - Math.Abs(i) * 0.18f, 6, Gold, Night);
        foreach (var side in Sides) b.Roundel(new(side * 0.95f, 0.45f, -0.7f), 0.36f, Cream);
    }
}
