/*
 * Builds the mesh of a rank's badge from flat outlines, boxes and rounded pillows. Of picks the
 * colours of plate and rim, then adds pieces by rank to one MeshBuilder: chevrons up to 3, stars
 * up to 6, a skull from 7. Helpers place their pieces around the shield's middle, with larger z
 * nearer to the front. Pictures.OfRank clamps the rank before it calls.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>What the eleven ranks wear: cloth, then metal, then more than anybody needs.</summary>
static class Ranks
{
    /// <summary>
    /// Must agree with Of, where the last arm of the switch dresses rank 11.
    /// </summary>
    public const int Count = 11;

    static readonly Color gold = C(0xFFC93C), silver = C(0xD7E0EA), bronze = C(0xD08A4E), ink = C(0x22262E);

    /// <param name="rank">From 1.</param>
    public static Mesh Of(int rank)
    {
        var m = new MeshBuilder();
        var (plate, rim) = rank switch
        {
            1 => (C(0x6C8A52), C(0x4C6638)),
            2 => (C(0x5F8F4A), bronze),
            3 => (C(0x3F8F6A), bronze),
            4 => (C(0x2F86B8), silver),
            5 => (C(0x2F6FD0), silver),
            6 => (C(0x3A4FB8), gold),
            7 => (C(0x8A3FC0), silver),
            8 => (C(0xC0353F), silver),
            9 => (C(0xD9601F), gold),
            10 => (C(0xA8246A), gold),
            _ => (C(0x1F2740), gold),
        };
        // Rank 7 has the skull alone, 8 adds blades, 9 has wings instead, 10 adds the crown, and
        // 11 turns the wings white and adds stars.
        if (rank == 8) Blades(m);
        if (rank >= 9) Wings(m, rank == 11 ? C(0xF4F7FB) : rim);
        Shield(m, 1, 0.1f, rim);
        // Smaller but thicker than the rim, so it stands out and leaves the rim as a border.
        Shield(m, 0.84f, 0.16f, plate);
        // Both rows are centred. Rank 3 puts chevrons at heights -0.18, 0.06 and 0.3; rank 5 puts
        // stars at -0.15 and 0.15 across, and rank 6 lifts the middle one of its three.
        if (rank <= 3)
            for (var i = 0; i < rank; i++)
                Chevron(m, 0.06f + (i - (rank - 1) / 2f) * 0.24f, i == 0 && rank == 1 ? silver : rim.Shade(1.15f));
        else if (rank <= 6)
            for (var i = 0; i < rank - 3; i++) Star(m, new((i - (rank - 4) / 2f) * 0.3f, i == 1 && rank == 6 ? 0.2f : 0.02f), 0.18f, gold);
        else
        {
            Skull(m);
            if (rank >= 10) Crown(m);
            // Five stars in an arc from -1 to 1 radian: the middle one at height 1, the outer ones
            // at about 0.66 to the side and 0.77 up.
            if (rank == 11)
                for (var i = 0; i < 5; i++)
                    Star(m, new(MathF.Sin((i - 2) * 0.5f) * 0.78f, 0.5f + MathF.Cos((i - 2) * 0.5f) * 0.5f), 0.13f, gold);
        }
        return m.Build();
    }

    static Color C(uint hex) => Color.Rgb(hex);

    /// <summary>
    /// Size scales the outline but not the depth. Points go clockwise, as in the other outlines
    /// here.
    /// </summary>
    static void Shield(MeshBuilder m, float size, float depth, Color color) => m.Within(default, 90, b => b
        .Profile(
        [
            .. new Vector2[]
            {
                new(-0.52f, 0.46f), new(0, 0.6f), new(0.52f, 0.46f), new(0.5f, -0.1f), new(0.3f, -0.46f),
                new(0, -0.68f), new(-0.3f, -0.46f), new(-0.5f, -0.1f),
            }.Select(p => p * size),
        ], depth, color, color.Shade(0.8f)));

    static void Chevron(MeshBuilder m, float y, Color color) => m.Within(new(0, y, 0), 90, b => b
        .Profile([new(-0.33f, 0.08f), new(0, -0.1f), new(0.33f, 0.08f), new(0.33f, -0.05f), new(0, -0.23f), new(-0.33f, -0.05f)],
            0.24f, color));

    /// <summary>
    /// Ten points, 36 degrees apart and starting at the top, alternate between the radius and 0.46
    /// of it.
    /// </summary>
    static void Star(MeshBuilder m, Vector2 at, float radius, Color color) => m.Within(new(at.X, at.Y, 0), 90, b => b
        .Profile(
        [
            .. Enumerable.Range(0, 10).Select(i =>
                new Vector2(MathF.Sin(i * MathF.PI / 5), MathF.Cos(i * MathF.PI / 5)) * (i % 2 == 0 ? radius : radius * 0.46f)),
        ], 0.26f, color));

    static void Skull(MeshBuilder m)
    {
        m.Pillow(new(0, 0.08f, 0.1f), new(0.56f, 0.48f, 0.24f), C(0xF4F0E4), 0.3f)
            .Pillow(new(0, -0.2f, 0.1f), new(0.34f, 0.2f, 0.2f), C(0xE6E0D0), 0.25f);
        // Eyes, nose and teeth are centred at z 0.2 or more, ahead of the bone's 0.1, so they show
        // on its face.
        foreach (var x in new[] { -0.125f, 0.125f }) m.Pillow(new(x, 0.04f, 0.21f), new(0.15f, 0.17f, 0.04f), ink, 0.3f);
        m.Pillow(new(0, -0.09f, 0.21f), new(0.06f, 0.08f, 0.04f), ink, 0.3f);
        foreach (var x in new[] { -0.06f, 0.06f }) m.Box(new(x, -0.24f, 0.2f), new(0.02f, 0.12f, 0.03f), ink);
    }

    static void Crown(MeshBuilder m) => m.Within(new(0, 0.5f, 0.05f), 90, b => b
        .Profile(
        [
            new(-0.4f, -0.12f), new(-0.46f, 0.26f), new(-0.2f, 0.08f), new(0, 0.34f), new(0.2f, 0.08f),
            new(0.46f, 0.26f), new(0.4f, -0.12f),
        ], 0.3f, gold, gold.Shade(0.85f)));

    /// <summary>Crossed behind the shield.</summary>
    static void Blades(MeshBuilder m)
    {
        // Each sword is built upright and then rolled 45 degrees to its side. The blade ends at
        // 0.2 + 1.3 / 2 = 0.85, just where the cone of its tip begins.
        foreach (var side in new[] { -1, 1 })
            m.Within(new(0, 0, -0.08f), 0,
                b => b.Box(new(0, 0.2f, 0), new(0.13f, 1.3f, 0.04f), silver)
                    .Cone(new(0, 0.85f, 0), 0.065f, 0, 0.16f, 4, silver)
                    .Box(new(0, -0.52f, 0), new(0.36f, 0.08f, 0.06f), gold)
                    .Box(new(0, -0.68f, 0), new(0.09f, 0.26f, 0.06f), C(0x7A482C)), roll: side * 45);
    }

    static void Wings(MeshBuilder m, Color color)
    {
        // Each lower feather is shorter, darker, flatter and farther back. Its centre moves in by
        // 0.05 as its length drops by 0.1, so the inner ends stay in line.
        foreach (var side in new[] { -1, 1 })
            for (var i = 0; i < 3; i++)
                m.Within(new(side * 0.4f, 0.2f - i * 0.21f, -0.02f - i * 0.02f), 0,
                    b => b.Pillow(new(side * (0.24f - i * 0.05f), 0, 0), new(0.52f - i * 0.1f, 0.21f, 0.1f),
                        color.Shade(1 - i * 0.08f), 0.3f), roll: side * (26 - i * 10));
    }
}
