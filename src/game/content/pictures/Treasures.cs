/*
 * Builds a mesh that pictures an amount of one currency, with more pieces for a larger size. Of
 * starts a new builder, picks the layout by currency and returns the finished mesh. Pile places
 * copies of a single piece, Notes or Bar, that is modelled around its own origin, while Cobs
 * arranges copies of Cob itself. Nothing is random: turns and offsets come from the loop indices,
 * so the same arguments give the same layout.
 */
using System.Numerics;
using Game.Shop;

namespace Game.Content;

/// <summary>What the currencies look like, from a handful to more than one can carry.</summary>
static class Treasures
{
    public const int Sizes = 6;

    public static Mesh Of(Currency currency, int size)
    {
        var m = new MeshBuilder();
        switch (currency)
        {
            case Currency.Soft: Pile(m, size, new(0.52f, 0.235f, 0.27f), Notes); break;
            case Currency.Hard: Pile(m, size, new(0.44f, 0.21f, 0.25f), Bar); break;
            default: Cobs(m, size); break;
        }
        return m.Build();
    }

    /// <summary>Rows on rows, the upper ones shorter; the largest piles are two deep and have lost something in front.</summary>
    static void Pile(MeshBuilder m, int size, Vector3 one, Action<MeshBuilder> build)
    {
        // Index 0 is the bottom row. Sizes 1 to 5 have their own arm; any other number gets the
        // tallest stack.
        int[] rows = size switch
        {
            1 => [1],
            2 => [2, 1],
            3 => [2, 2, 1],
            4 => [3, 2, 2, 1],
            5 => [3, 3, 3, 2, 1],
            _ => [4, 4, 4, 3, 3, 2, 1],
        };
        var depth = size > 3 ? 2 : 1;
        // Subtracting half of (count - 1) centres a row: three pieces sit at -1, 0 and 1 steps.
        // The remainder gives a turn from -4 to 4 degrees; i = 1, row = 2, z = 0 makes 29 % 9 - 4
        // = -2.
        for (var z = 0; z < depth; z++)
            for (var row = 0; row < rows.Length; row++)
                for (var i = 0; i < rows[row]; i++)
                    m.Within(new((i - (rows[row] - 1) / 2f) * one.X * 1.04f, row * one.Y, (z - (depth - 1) / 2f) * one.Z * 1.08f),
                        size == 1 ? 14 : (i * 7 + row * 11 + z * 5) % 9 - 4, build);
        if (size > 3) m.Within(new(one.X * 0.8f, 0, -one.Z * 1.9f), 28, build).Within(new(-one.X * 0.7f, 0, -one.Z * 1.8f), -17, build);
    }

    static void Notes(MeshBuilder m)
    {
        m.Box(new(0, 0.1f, 0), new(0.5f, 0.2f, 0.25f), Color.Rgb(0x4FB356), 1, Color.Rgb(0x8BE36B));
        m.Box(new(0, 0.102f, 0), new(0.12f, 0.208f, 0.256f), Color.Rgb(0xF2E2B0), 1, Color.Rgb(0xFFF4D0));
        foreach (var x in new[] { -0.155f, 0.155f }) m.Cone(new(x, 0.2f, 0), 0.052f, 0.052f, 0.004f, 8, Color.Rgb(0x3C9A48));
    }

    static void Bar(MeshBuilder m)
    {
        m.Box(new(0, 0.1f, 0), new(0.42f, 0.2f, 0.23f), Color.Rgb(0xF2AE24), new Vector2(0.82f, 0.66f), Color.Rgb(0xFFDC5E));
        m.Box(new(0, 0.201f, 0), new(0.2f, 0.006f, 0.07f), Color.Rgb(0xF2AE24));
    }

    static void Cobs(MeshBuilder m, int size)
    {
        if (size > 3)
            m.Loft([new(0, 0.42f, 0.3f), new(0.3f, 0.54f, 0.38f), new(0.34f, 0.56f, 0.4f)], Color.Rgb(0xB07A44), 0.6f, Color.Rgb(0x5A3A22));
        var count = size switch { 1 => 1, 2 => 2, 3 => 3, 4 => 4, _ => 6 };
        for (var i = 0; i < count; i++)
        {
            // Runs from -0.5 to 0.5 across the group. A single cob is handled apart because 0 / 0f
            // would be NaN.
            var across = count == 1 ? 0 : i / (count - 1f) - 0.5f;
            m.Within(new(across * (size > 3 ? 0.75f : 0.5f), size > 3 ? 0.16f + i % 2 * 0.07f : 0,
                size > 3 ? (i % 2 - 0.5f) * 0.2f : -i * 0.05f), i * 40, Cob, roll: -across * 62 + (count == 1 ? -16 : 0));
        }
    }

    static void Cob(MeshBuilder m)
    {
        for (var ring = 0; ring < 6; ring++)
        {
            // The root must stay positive: ring 5 gives about 0.71, but a ring index of 7 would
            // give NaN.
            var width = 0.155f * MathF.Sqrt(1 - MathF.Pow((ring - 1.2f) / 5.4f, 2));
            m.Loft(
            [
                new(0.1f + ring * 0.085f, width * 0.93f, width * 0.93f),
                new(0.14f + ring * 0.085f, width * 1.06f, width * 1.06f),
                new(0.184f + ring * 0.085f, width * 0.9f, width * 0.9f),
            ], Color.Rgb(ring % 2 == 0 ? 0xFFD23Fu : 0xF9BE2Bu), 0.45f);
        }
        for (var i = 0; i < 4; i++)
            m.Within(default, i * 90 + 45, b => b.Within(new(0, 0, 0.1f), 0,
                c => c.Loft([new(0, 0.06f, 0.035f), new(0.14f, 0.095f, 0.02f, 0.05f), new(0.34f, 0.02f, 0.01f, 0.1f)],
                    Color.Rgb(i % 2 == 0 ? 0x5FB548u : 0x4A9A3Au)), pitch: 8));
    }
}
