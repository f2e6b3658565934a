/*
 * Adds props for a map to a mesh builder, made of boxes, cones, rods and blobs. Each method models
 * around the builder's present place with y = 0 as the ground, and returns the builder so that
 * calls can be chained. Within sets up a turned frame for a part; its lambdas mostly ignore their
 * argument and draw through the captured b. Colours come from the palette and small differences
 * from the dice, so adding or moving a draw changes everything drawn later from the same dice.
 * Glow and Sway are settings of the builder that stay on until they are put back to 0.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>What people left standing around. Each stands on the builder's present place.</summary>
public static class Furnishings
{
    public static MeshBuilder Crate(this MeshBuilder b, Palette colors, Random dice, float size = 0.9f)
    {
        var wood = dice.Vary(colors.Wood, 0.06f);
        // The bars scale with the crate. A centre at half - bar / 2 puts a bar's outer face
        // exactly at half: for size 0.9 the bar is 0.117 wide, its centre lies at 0.3915 and its
        // face at 0.45. The panel is only 0.94 of the size, so the frame stands out from it.
        float half = size / 2, bar = size * 0.13f;
        b.Box(new(0, half, 0), new(size * 0.94f), wood);
        foreach (var (x, z) in new[] { (-1, -1), (1, -1), (1, 1), (-1, 1) })
            b.Box(new(x * (half - bar / 2), half, z * (half - bar / 2)), new(bar, size, bar), colors.DarkWood);
        // Each pass adds one bar along x and one along z, eight in all; with the four posts they
        // cover the twelve edges of the cube.
        foreach (var side in new[] { -1, 1 })
            foreach (var y in new[] { bar / 2, size - bar / 2 })
            {
                b.Box(new(0, y, side * (half - bar / 2)), new(size, bar, bar), colors.DarkWood);
                b.Box(new(side * (half - bar / 2), y, 0), new(bar, bar, size), colors.DarkWood);
            }
        // The brace is on the -z face only. Its front lies 0.005 beyond the frame, which keeps the
        // two faces from coinciding and flickering.
        return b.Within(new(0, half, -half + 0.02f), 0,
            _ => b.Box(Vector3.Zero, new(bar, size * 1.15f, 0.05f), colors.DarkWood.Shade(1.12f)), 0, 42);
    }

    public static MeshBuilder Barrel(this MeshBuilder b, Palette colors, Random dice, Color? paint = null)
    {
        // Without paint the barrel is wood. The colour is drawn once, so both halves match.
        var side = dice.Vary(paint ?? colors.Wood);
        // Two cones meet at their widest, 0.46, at a height of 0.45. The hoops below are wider
        // than the staves where they sit: at 0.17 the staves measure about 0.41 and the hoop 0.45.
        b.Cone(Vector3.Zero, 0.38f, 0.46f, 0.45f, 9, side);
        b.Cone(new(0, 0.45f, 0), 0.46f, 0.38f, 0.45f, 9, side.Shade(1.04f), side.Shade(0.75f));
        b.Cone(new(0, 0.17f, 0), 0.45f, 0.46f, 0.08f, 9, colors.Metal);
        return b.Cone(new(0, 0.65f, 0), 0.46f, 0.45f, 0.08f, 9, colors.Metal);
    }

    /// <summary>One field of a fence, 2 long, from its post to the next along +x. Some boards hang.</summary>
    public static MeshBuilder FenceField(this MeshBuilder b, Palette colors, Random dice, float length = 2)
    {
        // Only the starting post belongs to a field, so fields in a row share posts and the end of
        // a run needs one of its own.
        b.Box(new(0, 0.47f, 0), new(0.2f, 0.94f, 0.2f), dice.Vary(colors.DarkWood), 0.8f);
        var board = dice.Vary(colors.Wood, 0.07f);
        // The frame's origin is at the post and the board reaches out from it, so the roll lifts
        // or drops the far end: 2 degrees over a length of 2 is about 0.07.
        b.Within(new(0, 0.7f, 0), 0, _ => b.Box(new(length / 2, 0, 0), new(length + 0.1f, 0.17f, 0.09f), board), 0, dice.Between(-2, 2));
        return b.Within(new(0, 0.34f, 0), 0, _ => b.Box(new(length / 2, 0, 0), new(length + 0.1f, 0.17f, 0.09f), board.Shade(0.95f)),
            0, dice.Between(-3, 3));
    }

    /// <summary>A white garden fence of pales, 2 long along +x.</summary>
    public static MeshBuilder PicketField(this MeshBuilder b, Palette colors, Random dice, float length = 2)
    {
        b.Box(new(length / 2, 0.62f, 0.05f), new(length, 0.1f, 0.06f), colors.Trim.Shade(0.9f));
        b.Box(new(length / 2, 0.25f, 0.05f), new(length, 0.1f, 0.06f), colors.Trim.Shade(0.9f));
        // A length of 2 gives pales at 0.2, 0.6, 1, 1.4 and 1.8. The next field begins at 2.2, so
        // the spacing carries on across the joint when length is a multiple of 0.4.
        for (var x = 0.2f; x < length; x += 0.4f)
            b.Box(new(x, 0.44f + dice.Between(-0.02f, 0.02f), 0), new(0.2f, 0.88f, 0.07f),
                dice.Vary(colors.Trim, 0.02f), new Vector2(0.55f, 1));
        return b;
    }

    /// <summary>A low wall of stones, 2 long along +x.</summary>
    public static MeshBuilder StoneWallField(this MeshBuilder b, Palette colors, Random dice, float length = 2)
    {
        for (var row = 0; row < 2; row++)
            for (var i = 0; i < 3; i++)
            {
                // The upper row is shifted by a fifth of a stone so that joints don't line up. For
                // a length of 2 the lower stones are centred at 0.33, 1 and 1.67 and the upper at
                // 0.47, 1.13 and 1.8, so the top row reaches about 0.16 past the end, into the
                // next field.
                var at = (i + 0.5f + row * 0.2f) * length / 3;
                b.Within(new(at, 0.24f + row * 0.4f, 0), dice.Between(-7, 7), _ =>
                    b.Box(Vector3.Zero, new(length / 3 + 0.06f, 0.48f, 0.62f - row * 0.1f), dice.Vary(colors.Stone, 0.08f), 0.92f),
                    dice.Between(-3, 3));
            }
        return b;
    }

    /// <summary>A well with a roof, its bucket on the rim.</summary>
    public static MeshBuilder Well(this MeshBuilder b, Palette colors, Random dice)
    {
        const int stones = 10;
        // Stones stand 36 degrees apart and the second row is turned by half of that. At a radius
        // of 0.95 ten sides need a width of about 0.62, so 0.64 closes the ring; a change of count
        // or radius needs a new width.
        for (var row = 0; row < 2; row++)
            for (var i = 0; i < stones; i++)
                b.Within(new(0, 0.22f + row * 0.42f, 0), (i + row * 0.5f) * 360f / stones, _ =>
                    b.Box(new(0, 0, 0.95f), new(0.64f, 0.42f, 0.34f), dice.Vary(colors.Stone, 0.08f)));
        // The water's edge at 0.84 is hidden in the stones, whose inner faces are at 0.78. Its
        // surface at 0.57 stays below the rim at 0.85.
        b.Cone(new(0, 0.02f, 0), 0.84f, 0.84f, 0.55f, 10, colors.DeepWater, colors.DeepWater.Shade(0.8f));
        foreach (var side in new[] { -1, 1 }) b.Box(new(side * 1.02f, 1.3f, 0), new(0.17f, 2.2f, 0.17f), colors.DarkWood);
        b.Rod(new(-1.15f, 1.75f, 0), new(1.25f, 1.75f, 0), 0.09f, colors.Wood);
        // The rope ends at 1.1, inside the bucket, which reaches from 0.85 to 1.15.
        b.Rod(new(0.1f, 1.1f, 0), new(0.1f, 1.75f, 0), 0.025f, colors.Trim, 4);
        b.Cone(new(0.1f, 0.85f, 0), 0.15f, 0.2f, 0.3f, 7, colors.Wood, colors.DarkWood);
        return b.Roof(new(0, 2.3f, 0), new(2.9f, 0.85f, 2.1f), Color.Rgb(0xB5563F), 1, colors.Wood);
    }

    public static MeshBuilder HayBale(this MeshBuilder b, Random dice)
    {
        var hay = dice.Vary(Color.Rgb(0xDDB85A));
        // The roll runs from 0 to 1.3 along local x, so starting at -0.65 centres it. The two
        // darker bands are 0.02 wider in radius to show on its surface.
        return b.Within(new(-0.65f, 0.83f, 0), 0, _ =>
        {
            b.Rod(Vector3.Zero, new(1.3f, 0, 0), 0.86f, hay, 10);
            b.Rod(new(0.25f, 0, 0), new(0.33f, 0, 0), 0.88f, hay.Shade(0.75f), 10);
            b.Rod(new(0.95f, 0, 0), new(1.03f, 0, 0), 0.88f, hay.Shade(0.75f), 10);
        });
    }

    public static MeshBuilder WoodPile(this MeshBuilder b, Palette colors, Random dice)
    {
        for (var row = 0; row < 3; row++)
            for (var i = 0; i < 6 - row; i++)
            {
                // Rows hold 6, 5 and 4 logs, each row centred, so an upper log lies over the gap
                // between two lower ones. The step of 0.36 is twice the radius; the rise of 0.29
                // is less because logs sink into the gaps.
                var at = new Vector3((i - (5 - row) / 2f) * 0.36f, 0.16f + row * 0.29f, dice.Between(-0.08f, 0.08f));
                b.Rod(at - new Vector3(0, 0, 0.55f), at + new Vector3(0, 0, 0.55f), 0.18f, dice.Vary(Color.Rgb(0xC49A66), 0.1f), 6);
            }
        return b;
    }

    /// <summary>A two-wheeled cart, its shafts on the ground.</summary>
    public static MeshBuilder Cart(this MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in new[] { -1, 1 })
        {
            b.Rod(new(side * 0.85f, 0.55f, 0), new(side * 0.98f, 0.55f, 0), 0.55f, colors.DarkWood, 10);
            b.Rod(new(side * 0.8f, 0.55f, 0), new(side * 1.04f, 0.55f, 0), 0.14f, colors.Metal, 6);
        }
        // Bed, sides, shafts and hay share one frame near the axle, so they tilt together by 9
        // degrees while the wheels stay as they are.
        return b.Within(new(0, 0.62f, 0), 0, _ =>
        {
            b.Box(new(0, 0.06f, 0), new(1.45f, 0.12f, 2.3f), colors.Wood);
            foreach (var side in new[] { -1, 1 })
            {
                b.Box(new(side * 0.7f, 0.34f, 0), new(0.09f, 0.5f, 2.3f), dice.Vary(colors.Wood));
                b.Box(new(side * 0.55f, 0.02f, -1.9f), new(0.1f, 0.1f, 1.7f), colors.DarkWood);
            }
            b.Box(new(0, 0.34f, 1.12f), new(1.45f, 0.5f, 0.09f), dice.Vary(colors.Wood));
            b.Blob(new(0, 0.45f, 0.1f), new(0.66f, 0.7f, 1), Color.Rgb(0xDDB85A), dice.Next(), 0.12f, 4, 7, 0.06f);
        }, 9);
    }

    /// <summary>A market stall with a striped awning, its goods towards -z. 3.2 wide.</summary>
    public static MeshBuilder Stall(this MeshBuilder b, Palette colors, Random dice, Color awning)
    {
        // The front posts, at -z, are shorter to meet the tilted awning: 12 degrees about a height
        // of 2.32 gives roughly 2.14 at the front and 2.5 at the back.
        foreach (var (x, z) in new[] { (-1, -1), (1, -1), (1, 1), (-1, 1) })
            b.Box(new(x * 1.5f, z < 0 ? 1.05f : 1.25f, z * 0.85f), new(0.12f, z < 0 ? 2.1f : 2.5f, 0.12f), colors.DarkWood);
        b.Box(new(0, 0.42f, -0.35f), new(3, 0.84f, 0.9f), colors.Wood);
        b.Box(new(0, 0.88f, -0.38f), new(3.2f, 0.08f, 1.1f), colors.Wood.Shade(1.12f));
        b.Within(new(0, 2.32f, 0), 0, _ =>
        {
            for (var i = 0; i < 8; i++)
            {
                var stripe = i % 2 == 0 ? awning : colors.Trim;
                b.Box(new(-1.58f + i * 0.45f, 0, -0.1f), new(0.45f, 0.07f, 2.4f), stripe);
                // The hanging edge is drawn inside the tilted frame, so it keeps to the front of
                // its stripe whatever the angle.
                b.Box(new(-1.58f + i * 0.45f, -0.14f, -1.28f), new(0.45f, 0.3f, 0.05f), stripe.Shade(0.94f));
            }
        }, -12);
        Color[] goods = [Color.Rgb(0xD9402F), Color.Rgb(0xF09A2C), Color.Rgb(0x8CB93F), Color.Rgb(0xF2CF4A)];
        // Each tray takes the colour at its own index, so goods needs as many entries as there are
        // trays.
        for (var tray = 0; tray < 4; tray++)
        {
            var middle = new Vector3(-1.12f + tray * 0.75f, 0.98f, -0.42f);
            b.Box(middle, new(0.66f, 0.14f, 0.72f), colors.DarkWood);
            // i % 3 is the column and the whole-number i / 3 the row: i = 4 is the middle of the
            // second row.
            for (var i = 0; i < 6; i++)
                b.Box(middle + new Vector3(-0.18f + i % 3 * 0.18f, 0.13f, -0.16f + i / 3 * 0.32f),
                    new(0.17f), dice.Vary(goods[tray], 0.08f), 0.7f);
        }
        return b;
    }

    /// <summary>A ripe pumpkin on the ground.</summary>
    public static MeshBuilder Pumpkin(this MeshBuilder b, Random dice)
    {
        b.Blob(new(0, 0.26f, 0), new(0.38f, 0.28f, 0.38f), dice.Vary(Color.Rgb(0xEE8A2A), 0.06f), dice.Next(), 0.05f, 4, 7, 0.06f);
        return b.Cone(new(0, 0.5f, 0), 0.05f, 0.03f, 0.14f, 4, Color.Rgb(0x5E7A38));
    }

    public static MeshBuilder Bench(this MeshBuilder b, Palette colors)
    {
        foreach (var side in new[] { -1, 1 }) b.Box(new(side * 0.75f, 0.24f, 0), new(0.12f, 0.48f, 0.45f), colors.DarkWood);
        b.Box(new(0, 0.5f, 0), new(1.9f, 0.08f, 0.5f), colors.Wood);
        // The backrest stands at +z and leans away from the seat, so one sits facing -z.
        return b.Within(new(0, 0.82f, 0.25f), 0, _ => b.Box(Vector3.Zero, new(1.9f, 0.4f, 0.07f), colors.Wood.Shade(1.05f)), 10);
    }

    public static MeshBuilder Signpost(this MeshBuilder b, Palette colors)
    {
        b.Box(new(0, 1.1f, 0), new(0.16f, 2.2f, 0.16f), colors.DarkWood);
        // Points follow each other around the outline, with the tip at x = 1.4 and the blunt end
        // at -0.2, behind the post. Both arms use the same shape.
        Vector2[] arrow = [new(-0.2f, 0), new(1.1f, 0), new(1.4f, 0.18f), new(1.1f, 0.36f), new(-0.2f, 0.36f)];
        b.Within(new(0, 1.7f, -0.1f), 80, _ => b.Profile(arrow, 0.08f, colors.Wood));
        return b.Within(new(0, 1.25f, -0.1f), 290, _ => b.Profile(arrow, 0.08f, colors.Wood.Shade(1.1f)));
    }

    public static MeshBuilder Lamp(this MeshBuilder b, Palette colors)
    {
        b.Cone(Vector3.Zero, 0.2f, 0.12f, 0.3f, 6, colors.Metal.Shade(0.6f));
        b.Cone(Vector3.Zero, 0.07f, 0.06f, 2.9f, 6, colors.Metal.Shade(0.6f));
        // Must be set before the lantern and cleared after it, or the cap and whatever is built
        // next would glow too. The lower bound of 0.3 keeps the lantern lit where the palette has
        // no lamplight.
        b.Glow = MathF.Max(colors.Lamplight, 0.3f);
        b.Box(new(0, 3.05f, 0), new(0.3f, 0.36f, 0.3f), Color.Rgb(0xFFE9AE), 1.25f);
        b.Glow = 0;
        return b.Cone(new(0, 3.23f, 0), 0.32f, 0, 0.24f, 6, colors.Metal.Shade(0.6f));
    }

    /// <summary>A bed of dug soil with rows of cabbages and a few stakes of beans.</summary>
    public static MeshBuilder VegetableBed(this MeshBuilder b, Palette colors, Random dice)
    {
        b.Box(new(0, 0.08f, 0), new(3.2f, 0.16f, 2.4f), colors.Soil.Shade(0.78f), 0.94f);
        for (var row = 0; row < 3; row++)
            for (var i = 0; i < 5; i++)
            {
                var at = new Vector3(-1.25f + i * 0.62f, 0.2f, -0.75f + row * 0.75f);
                // The middle row is beans, a stake with leaves halfway up; the outer two are
                // cabbages in two greens. Bushes must have at least one entry for [^1].
                if (row == 1)
                    b.Cone(at, 0.05f, 0.02f, 0.9f, 4, colors.Wood)
                        .Blob(at + new Vector3(0, 0.45f, 0), new(0.2f, 0.42f, 0.2f), colors.Bushes[^1], dice.Next(), 0.2f, 3, 5);
                else b.Blob(at, new(0.24f, 0.19f, 0.24f), dice.Vary(row == 0 ? Color.Rgb(0x9CCB6A) : Color.Rgb(0x7FA06F), 0.07f),
                    dice.Next(), 0.15f, 3, 6);
            }
        return b;
    }

    /// <summary>Washing on a line, 4 long along x.</summary>
    public static MeshBuilder ClothesLine(this MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in new[] { -1, 1 }) b.Box(new(side * 2, 1, 0), new(0.13f, 2, 0.13f), colors.DarkWood);
        b.Rod(new(-2, 1.9f, 0), new(2, 1.9f, 0), 0.02f, colors.Trim, 3);
        Color[] cloths = [Color.Rgb(0xF3EADB), Color.Rgb(0xD9604C), Color.Rgb(0x5F8FC4), Color.Rgb(0xF0C24B), Color.Rgb(0xF3EADB)];
        // Set only after posts and line are drawn, so that just the cloths move, and cleared
        // before the builder goes back to the caller.
        b.Sway = 0.22f;
        for (var i = 0; i < cloths.Length; i++)
        {
            var high = dice.Between(0.6f, 1);
            // The centre drops by half the height, so every cloth has its top at 1.88, just under
            // the line, however long it is.
            b.Box(new(-1.5f + i * 0.75f, 1.88f - high / 2, 0), new(dice.Between(0.45f, 0.64f), high, 0.04f), cloths[i]);
        }
        b.Sway = 0;
        return b;
    }

    /// <summary>A jetty that begins on the bank and leads along +z over the water.</summary>
    public static MeshBuilder Jetty(this MeshBuilder b, Palette colors, Random dice, float length = 4)
    {
        // The loop tests the centre of a plank, so the last can reach past length: for 4 it is
        // centred at 3.98 and ends at 4.16.
        for (var z = 0.2f; z < length; z += 0.42f)
            b.Box(new(dice.Between(-0.04f, 0.04f), 0.24f, z), new(1.5f, 0.09f, 0.36f), dice.Vary(colors.Wood, 0.08f));
        foreach (var side in new[] { -1, 1 })
            for (var z = 0.6f; z < length; z += 1.5f) b.Cone(new(side * 0.72f, 0, z), 0.1f, 0.1f, 0.62f, 6, colors.DarkWood);
        return b;
    }

    /// <summary>The tower of a windmill; its sails turn on their own at (0, 7.2, -2).</summary>
    public static MeshBuilder WindmillTower(this MeshBuilder b, Palette colors, Random dice)
    {
        var wall = Color.Rgb(0xF1E6D2);
        b.Cone(Vector3.Zero, 2.7f, 2.5f, 1, 8, colors.Stone);
        b.Cone(new(0, 1, 0), 2.4f, 1.6f, 5.4f, 8, wall);
        b.Cone(new(0, 6.4f, 0), 1.95f, 0, 2.3f, 8, Color.Rgb(0xB5563F));
        b.Box(new(0, 6.4f, 0), new(2.3f, 0.2f, 2.3f), colors.DarkWood);
        b.Box(new(0, 1.15f, -2.35f), new(1.2f, 2.2f, 0.3f), colors.DarkWood);
        // The shift in z follows the taper of the wall, about 0.15 inwards per unit of height: the
        // upper window, 1.7 higher, sits 0.22 further in.
        foreach (var y in new[] { 3.3f, 5 }) b.Box(new(0, y, -2.05f + (y - 3.3f) * 0.13f), new(0.7f, 0.8f, 0.25f), colors.Glass);
        return b.Rod(new(0, 7.2f, 0), new(0, 7.2f, -2.1f), 0.2f, colors.DarkWood);
    }

    /// <summary>Four sails around the middle, turning about z.</summary>
    public static MeshBuilder WindmillSails(this MeshBuilder b, Palette colors)
    {
        b.Rod(new(0, 0, 0.15f), new(0, 0, -0.3f), 0.3f, colors.DarkWood);
        // Each sail is built upright and then rolled, 90 degrees apart from a start of 20. The
        // cloth lies on the same side of every spar, and the hub is at the origin, so turning the
        // object about z spins it in place.
        for (var i = 0; i < 4; i++)
            b.Within(Vector3.Zero, 0, _ =>
            {
                b.Box(new(0, 2.3f, 0), new(0.14f, 4.6f, 0.12f), colors.DarkWood);
                for (var y = 0.9f; y < 4.5f; y += 0.62f) b.Box(new(0.5f, y, 0), new(0.95f, 0.07f, 0.06f), colors.DarkWood);
                b.Box(new(0.52f, 2.75f, 0.03f), new(0.82f, 3.6f, 0.03f), colors.Trim);
            }, 0, i * 90 + 20);
        return b;
    }
}
