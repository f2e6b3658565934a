/*
 * Builds the camp's animals and a canoe as pieces that are held in static fields. Ducks and hens
 * go through Flock, which makes three birds and lets Animals.Rounds lead them about. The dog's
 * tail and the butterflies are moving parts instead: a delegate turns the seconds into a position
 * and a rotation, with no state kept between calls.
 */
using System.Numerics;
using static Game.Content.Maps.Camp.CampColors;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps.Camp;

/// <summary>The animals of the camp, and the pond's canoe.</summary>
static class Wildlife
{
    public static readonly Piece Ducks = Flock((b, dice) => b.Duck(dice), new(2.4f, 1.3f), 0.22f, pecks: false);
    public static readonly Piece Hens = Flock((b, dice) => b.Hen(dice), new(1.3f, 1), 0.5f, pecks: true);
    public static readonly Piece Canoe = new(BuildCanoe);

    /// <summary>It lies by the fire and wags its tail.</summary>
    public static readonly Piece Dog = new Piece(BuildDog).Moving(
        b => b.Rod(default, new(0, 0.3f, -0.35f), 0.07f, Chalk, 4, 0.03f),
        seconds => (new(0, 0.25f, -0.45f), Directions.Yaw(MathF.Sin(seconds * 9) * 40)));

    /// <summary>
    /// Both butterflies share Flutter. The second one's clock runs at 0.85 of the speed and 4
    /// seconds ahead, so that the two do not fly in step.
    /// </summary>
    public static readonly Piece Butterflies = Piece.Group()
        .Moving(b => Butterfly(b, Yellow), Flutter)
        .Moving(b => Butterfly(b, Chalk), seconds => Flutter(seconds * 0.85f + 4));

    /// <summary>
    /// The index of a bird is also its random seed, so bird 0, 1 or 2 looks the same each time it
    /// is built. Each ring is 15% of the full radii smaller than the one before: the ducks' 2.4 by
    /// 1.3 becomes 2.04 by 1.105 and then 1.68 by 0.91.
    /// </summary>
    static Piece Flock(Action<MeshBuilder, Random> bird, Vector2 radii, float speed, bool pecks) => Enumerable.Range(0, 3).Aggregate(
        Piece.Group(),
        (flock, i) => flock.Alive(Ambience.Moving(b => bird(b, new(i)), default, () =>
            new Animals.Rounds(default, radii * (1 - i * 0.15f), speed, i * 1.7f, pecks))));

    /// <summary>
    /// Height stays between 0.75 and 1.05. The swings along x and z have different frequencies, 0.7
    /// and 1.1, so that the path is no plain ellipse.
    /// </summary>
    static (Vector3, Quaternion) Flutter(float seconds) => (
        new(MathF.Sin(seconds * 0.7f) * 2, 0.9f + MathF.Sin(seconds * 5) * 0.15f, MathF.Sin(seconds * 1.1f)),
        Directions.Euler(0, seconds * 50, MathF.Sin(seconds * 22) * 45));

    static void Butterfly(MeshBuilder b, Color color)
    {
        foreach (var side in Sides) b.Flat([new(0, 0), new(side * 0.2f, 0.16f), new(side * 0.16f, -0.14f)], 0, color);
    }

    static void BuildDog(MeshBuilder b, Palette colors, Random dice)
    {
        var fur = Color.Rgb(0x8A5430);
        b.Pillow(new(0, 0.2f, 0), new(0.46f, 0.4f, 0.95f), Chalk);
        b.Pillow(new(0, 0.26f, -0.1f), new(0.48f, 0.32f, 0.42f), fur);
        b.Pillow(new(0, 0.5f, 0.5f), new(0.42f, 0.38f, 0.4f), Chalk);
        b.Box(new(0, 0.44f, 0.76f), new(0.22f, 0.17f, 0.22f), Chalk).Box(new(0, 0.5f, 0.87f), new(0.09f), Gloom);
        foreach (var side in Sides)
            b.Box(new(side * 0.24f, 0.52f, 0.45f), new(0.09f, 0.32f, 0.2f), fur)
                .Stand(new(side * 0.16f, 0, 0.62f), new(0.13f, 0.13f, 0.45f), Chalk);
    }

    static void BuildCanoe(MeshBuilder b, Palette colors, Random dice)
    {
        Vector2[] hull = [new(0, -1.7f), new(-0.45f, -0.7f), new(-0.45f, 0.7f), new(0, 1.7f), new(0.45f, 0.7f), new(0.45f, -0.7f)];
        b.Slab(hull, 0, 0.36f, Red);
        // The same outline at 80% leaves a red rim, and it lies 0.01 above the hull's top at 0.36
        // so that the two faces do not coincide.
        b.Flat([.. hull.Select(point => point * 0.8f)], 0.37f, colors.DarkWood);
        foreach (var end in Sides) b.Stand(new(0, 0.36f, end * 0.55f), new(0.8f, 0.04f, 0.22f), Sapwood);
        b.Beam(new(-0.7f, 0.45f, -0.5f), new(0.8f, 0.42f, 0.4f), 0.07f, Sapwood);
    }
}
