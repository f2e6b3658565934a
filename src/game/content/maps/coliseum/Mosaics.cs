/*
 * Lays floors out of single stones, in two ways. Lay turns a picture of characters into a square
 * grid, and Rings sets stones in circles and asks a function for the colour of each. Panel uses
 * the first, Sun the second, and Medallion puts a grid inside a ring border. Panel and Medallion
 * return pieces, whereas Sun draws straight into the caller's builder. Both ways vary the colours
 * with the dice.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps.Coliseum;

/// <summary>The mosaic floors. Their colours are muted, because loot and figures must stand out on them.</summary>
static class Mosaics
{
    /// <summary>
    /// Tessera is the pitch from stone to stone and includes the joint, so a stone measures 0.27 -
    /// 0.025 = 0.245.
    /// </summary>
    const float Tessera = 0.27f, Joint = 0.025f;

    // In a picture, # is a light stone, o a golden one, and every other character takes the background's colour.
    public static readonly string[] Swords =
    [
        "##...........##",
        "###.........###",
        ".###.......###.",
        "..###.....###..",
        "...###...###...",
        "....###.###....",
        ".....#####.....",
        "......###......",
        "..o..#####..o..",
        "..oo###.###oo..",
        "...oo#...#oo...",
        "..oooo...oooo..",
        ".ooo.oo.oo.ooo.",
        "ooo.........ooo",
        "oo...........oo",
    ];

    /// <summary>
    /// An emblem of 15 by 15 has its corners about 2.85 from the centre, which just fits the
    /// medallion's field of radius 3. A larger one would run into the border.
    /// </summary>
    public static readonly string[] Trident =
    [
        ".......#.......",
        "..#...###...#..",
        ".###.#####.###.",
        ".###..###..###.",
        "..##..###..##..",
        "..##..###..##..",
        "..##..###..##..",
        "..###########..",
        "...#########...",
        ".....ooooo.....",
        "......ooo......",
        "......ooo......",
        "......ooo......",
        "......ooo......",
        ".....ooooo.....",
    ];

    public static readonly string[] Fishes =
    [
        ".............................",
        "......oo......#......oo......",
        ".o...#####.........#####...o.",
        ".oo.#####.#..#....#.#####.oo.",
        ".oo#########.....#########oo.",
        ".oo.#######....#..#######.oo.",
        ".o...#####.........#####...o.",
        ".............................",
    ];

    static readonly Color light = Color.Rgb(0xD3C5A6), ochre = Color.Rgb(0xCF9E42), rust = Color.Rgb(0xAD6544);
    static readonly Color teal = Color.Rgb(0x4E8588), dark = Color.Rgb(0x6B5548), mortar = Color.Rgb(0x9A876C);

    public static Piece Panel(string[] picture, Color background) => new((b, _, dice) => Lay(b, dice, picture, background));

    /// <summary>A side's emblem within a round border.</summary>
    public static Piece Medallion(string[] emblem, Color team) => new((b, _, dice) =>
    {
        const float radius = 3.8f;
        var field = Color.Lerp(team, dark, 0.25f);
        // Three rings fit between 3 and 3.8. The middle one has 96 stones, four to each of the 24
        // steps, so it alternates two of the field with two light ones.
        Rings(b, dice, 3, radius, (ring, turn) => ring == 1 && turn * 24 % 1 < 0.5f ? field : ring == 1 ? light : ochre);
        // Heights keep the layers apart: mortar at half of FloorHeight, border stones at one, this
        // field at 1.3, and the emblem raised by a further half.
        b.Disc(new(0, FloorHeight * 1.3f, 0), 3, 24, field);
        b.Within(new(0, FloorHeight / 2, 0), 0, _ => Lay(b, dice, emblem, field));
    });

    /// <summary>The sun in the middle of the arena, with a border of waves.</summary>
    public static void Sun(MeshBuilder b, Random dice) => Rings(b, dice, 1.35f, 6.75f, (ring, turn) =>
    {
        // A triangle wave: 1 at whole phases, 0 halfway between them.
        static float Zigzag(float phase) => MathF.Abs(phase % 1 * 2 - 1);
        // Rings run from 0 to 19. In 4 to 13 twelve rays taper as the threshold climbs from 0 to
        // 0.9; a second twelve, half a step round, show where the first leave room and end after
        // ring 11. In 15 to 18 the teal share of each of 24 waves falls from 7/8 to 1/8.
        return ring switch
        {
            < 3 => ochre,
            3 or 14 or 19 => dark,
            < 14 when Zigzag(turn * 12) > (ring - 4) / 10f => ring < 8 ? ochre : Color.Lerp(ochre, light, 0.35f),
            < 14 => Zigzag(turn * 12 + 0.5f) > (ring - 2) / 10f ? light : rust,
            _ => turn * 24 % 1 > (ring - 14.5f) / 4 ? teal : light,
        };
    });

    /// <param name="colorAt">Takes the number of the ring from the inside, and the share of a full turn.</param>
    static void Rings(MeshBuilder b, Random dice, float from, float to, Func<int, float, Color> colorAt)
    {
        b.Disc(new(0, FloorHeight / 2, 0), to + 0.08f, 48, mortar);
        // A ring is laid if its middle lies within the limit. The half also keeps rounding from
        // adding or losing a ring when the width is a whole number of stones, as in Sun, where 5.4
        // / 0.27 = 20.
        for (var ring = 0; from + (ring + 0.5f) * Tessera < to; ring++)
        {
            var inner = from + ring * Tessera;
            var outer = inner + Tessera - Joint;
            // Rounded up to a multiple of 24, so that patterns with 12 or 24 repeats close evenly.
            // For inner = 1.35 the circle holds 31.4 stones, which gives 48. An inner radius of
            // zero would give none.
            var count = 24 * (int)MathF.Ceiling(inner * MathF.Tau / Tessera / 24);
            for (var i = 0; i < count; i++)
            {
                Vector3 start = Directions.OnGround((i + 0.05f) * 360 / count), end = Directions.OnGround((i + 0.95f) * 360 / count);
                var lift = new Vector3(0, FloorHeight, 0);
                var color = dice.Vary(colorAt(ring, (i + 0.5f) / count));
                // About one stone in forty is left out, and the mortar disc shows through.
                if (dice.Next(40) > 0) b.Quad(start * inner + lift, start * outer + lift, end * outer + lift, end * inner + lift, color);
            }
        }
    }

    static void Lay(MeshBuilder b, Random dice, string[] picture, Color background)
    {
        foreach (var (row, line) in picture.Index())
            foreach (var (column, stone) in line.Index())
            {
                // Centres the picture on the origin with its first row at the far +z side: 15 rows
                // run from 1.89 to -1.89. Each row is centred by its own length, so rows must be
                // equally long for the columns to line up.
                var at = new Vector3(column - (line.Length - 1) / 2f, 0, (picture.Length - 1) / 2f - row) * Tessera;
                var color = stone switch { '#' => light, 'o' => ochre, _ => background };
                b.Mat(at, Tessera - Joint, Tessera - Joint, dice.Vary(color));
            }
    }
}
