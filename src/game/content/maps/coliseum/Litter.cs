/*
 * Builds the small debris and tracks that lie on the arena floor. Flecks and Trail are factories
 * that return a piece for a given colour or print, and the other pieces wrap a builder of their
 * own. Scattered pieces draw their positions from the dice, and Variants asks for several such
 * builds. Trail ignores the dice, so its pieces set no variants.
 */
using static Game.Content.Maps.Coliseum.ArenaColors;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps.Coliseum;

/// <summary>What earlier fights have left in the sand. All of it is flat and dull, so that none of it is taken for loot.</summary>
static class Litter
{
    static readonly Palette withered = Desert with { Grass = [Color.Rgb(0x8F8A45), Color.Rgb(0x7F8644), Color.Rgb(0x9C8848)] };

    /// <summary>
    /// Passes on the withered palette in place of the one it is given, so the grass looks dry on
    /// any ground.
    /// </summary>
    public static readonly Piece DryGrass = new((b, _, dice) => Pieces.Grass.Model(b, withered, dice)) { Variants = 5 };
    public static readonly Piece Ripples = new(BuildRipples) { Variants = 4, Scales = (0.8f, 1.3f) };
    public static readonly Piece Arrows = new(BuildArrows) { Variants = 4 };
    public static readonly Piece Bones = new(BuildBones) { Variants = 4, Scales = (0.8f, 1.3f) };
    public static readonly Piece Shards = Flecks(Terracotta, 5, 0.2f, 0.14f);
    public static readonly Piece Roses = Flecks(Color.Rgb(0xD9566A), 4, 0.12f, 0.1f);
    public static readonly Piece Hay = Flecks(Straw, 9, 0.5f, 0.045f);
    public static readonly Piece Footprints = Trail((b, shade) => b.Mat(default, 0.14f, 0.3f, shade));
    public static readonly Piece PawPrints = Trail(PawPrint);

    static Piece Flecks(Color color, int count, float length, float width) => new((b, _, dice) =>
    {
        // Each fleck lies 0.0005 above the last, so that overlapping ones don't share a plane and
        // flicker. Half a turn is enough, as a rectangle looks the same after 180 degrees.
        for (var i = 0; i < count; i++)
            b.Within(new(dice.Between(-0.4f, 0.4f), i * 0.0005f, dice.Between(-0.4f, 0.4f)), dice.Next(180), _ =>
                b.Mat(default, length, width, dice.Vary(color, 0.12f)));
    })
    { Variants = 4 };

    static Piece Trail(Action<MeshBuilder, Color> print) => new((b, colors, _) =>
    {
        // Left and right alternate at x = 0 and 0.3, while z runs from -1 to 0.8. The shade comes
        // from the ground's own palette, which needs at least three grass colours.
        for (var step = 0; step < 5; step++)
            b.Within(new(step % 2 * 0.3f, -0.01f, step * 0.45f - 1), 0, _ => print(b, colors.Grass[2].Shade(0.86f)));
    });

    static void PawPrint(MeshBuilder b, Color shade)
    {
        b.Disc(new(0, FloorHeight, 0), 0.1f, 5, shade);
        for (var toe = -1; toe <= 1; toe++) b.Mat(Directions.OnGround(toe * 40) * 0.17f, 0.07f, 0.07f, shade);
    }

    static void BuildRipples(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = -1; i <= 1; i++)
        {
            // Drawn once, outside the outline, so that both tips are equally far from the middle.
            var half = dice.Between(0.4f, 0.8f);
            b.Within(new(dice.Between(-0.2f, 0.2f), 0, i * 0.3f), 0, _ =>
                b.Flat([new(-half, 0), new(0, 0.17f), new(half, 0), new(0, 0.08f)], 0.002f, colors.Grass[2].Shade(0.95f)));
        }
    }

    static void BuildArrows(MeshBuilder b, Palette colors, Random dice)
    {
        // The pale flights sit at the upper end, from 0.48 to 0.66 on a shaft of 0.65, so the
        // arrow's point is in the sand.
        for (var i = 0; i < 3; i++)
            b.Within(new(dice.Between(-0.5f, 0.5f), 0, dice.Between(-0.5f, 0.5f)), dice.Next(30), _ => b
                .Cone(default, 0.025f, 0.025f, 0.65f, 3, colors.DarkWood)
                .Cone(new(0, 0.48f, 0), 0.03f, 0.08f, 0.18f, 3, Linen), pitch: dice.Between(20, 40));
    }

    static void BuildBones(MeshBuilder b, Palette colors, Random dice)
    {
        // The knobs reuse this half length, which keeps them at the ends of the shaft.
        var half = dice.Between(0.18f, 0.32f);
        b.Rod(new(-half, 0.04f, 0), new(half, 0.04f, 0), 0.045f, Ivory, 4);
        foreach (var (x, z) in Corners) b.Disc(new(x * half, 0.08f, z * 0.055f), 0.075f, 4, Ivory);
    }
}
