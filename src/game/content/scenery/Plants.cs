/*
 * Builds plants and rocks from simple shapes around the builder's origin, with the foot at height
 * 0. Landscape sets place, turn and scale before it calls them, and adds any solid block itself,
 * so a changed trunk or rock here does not change what bodies meet. Colours come from the palette
 * and variation from dice; one draw more or less shifts all later draws from the same Random. Sway
 * and IsLitFromAbove are settings of the builder that hold until changed, so whoever sets one must
 * set it back before returning.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>Trees, bushes and what grows between them. Each stands on the builder's present place.</summary>
public static class Plants
{
    /// <summary>
    /// Shared by the crowns of trees, so that a wood moves alike; birches take a little more.
    /// </summary>
    const float CrownSway = 0.1f;

    /// <summary>
    /// Only what build adds gets the sway, which is why trunks are built outside it and stand
    /// still. Afterwards it is set to 0, not to its former value, so calls must not be nested.
    /// </summary>
    static MeshBuilder Swaying(this MeshBuilder b, float sway, Action<MeshBuilder> build)
    {
        b.Sway = sway;
        build(b);
        b.Sway = 0;
        return b;
    }

    /// <summary>A broad tree with a crown of several tufts.</summary>
    public static MeshBuilder Oak(this MeshBuilder b, Palette colors, Random dice)
    {
        // Picked once, so that all tufts of the crown are shades of one tone.
        var leaf = dice.Any(colors.Leaves, 0.03f);
        b.Cone(Vector3.Zero, 0.34f, 0.2f, 1.9f, 6, dice.Vary(colors.Trunk));
        b.Rod(new(0, 1.2f, 0), new(0.75f, 2.1f, 0.3f), 0.11f, colors.Trunk, 4, 0.07f);
        return b.Swaying(CrownSway, _ =>
        {
            // Reaches down to about 1.5, so it hides the trunk's top at 1.9.
            b.Blob(new(0, 2.75f, 0), new(1.5f, 1.25f, 1.5f), leaf.Shade(1.06f), dice.Next(), 0.13f, 5, 8, 0.035f);
            var turn = dice.NextSingle() * 6;
            for (var i = 0; i < 3; i++)
            {
                // 2.1 is about a third of a full turn, which spaces the three tufts evenly from a
                // random start.
                var (x, z) = MathF.SinCos(turn + i * 2.1f);
                var size = dice.Between(0.75f, 1.05f);
                b.Blob(new(x * 1.05f, dice.Between(1.95f, 2.5f), z * 1.05f), new(size, size * 0.85f, size),
                    leaf.Shade(dice.Between(0.9f, 1.02f)), dice.Next(), 0.13f, 4, 7, 0.035f);
            }
        });
    }

    /// <summary>A conifer of stacked skirts, each a little askew.</summary>
    public static MeshBuilder Pine(this MeshBuilder b, Palette colors, Random dice)
    {
        var needle = dice.Any(colors.Needles, 0.04f);
        b.Cone(Vector3.Zero, 0.26f, 0.16f, 1.2f, 6, dice.Vary(colors.Trunk));
        return b.Swaying(CrownSway, _ =>
        {
            const int skirts = 4;
            for (var i = 0; i < skirts; i++)
            {
                // The skirts narrow from 1.55 to 0.53. Each starts below the tip of the one
                // before, the second at 1.57 under a tip at 2.2, so no gap shows between them.
                var width = 1.55f - i * 0.34f;
                b.Within(new(0, 0.75f + i * 0.82f, 0), dice.Next(360), _ =>
                    b.Cone(Vector3.Zero, width, 0, 1.45f - i * 0.08f, 8, needle.Shade(0.92f + i * 0.06f)),
                    dice.Between(-3, 3), dice.Between(-3, 3));
            }
        });
    }

    /// <summary>A slender tree with a white, marked trunk and a light crown.</summary>
    public static MeshBuilder Birch(this MeshBuilder b, Palette colors, Random dice)
    {
        var bark = Color.Rgb(0xE9E4DA);
        b.Cone(Vector3.Zero, 0.17f, 0.1f, 3.1f, 6, bark);
        // Marks at heights 0.5, 1.1 and 1.7, mostly sunk into the bark. The trunk thins upwards,
        // so the higher ones stand out more.
        for (var i = 0; i < 3; i++)
            b.Within(new(0, 0.5f + i * 0.6f, 0), dice.Next(360), _ => b.Box(new(0, 0, 0.1f), new(0.16f, 0.07f, 0.1f), Color.Rgb(0x4A4440)));
        var leaf = colors.Leaves[^1];
        return b.Swaying(CrownSway * 1.2f, _ =>
        {
            b.Blob(new(0, 3.3f, 0), new(0.95f, 1.35f, 0.95f), dice.Vary(leaf), dice.Next(), 0.14f, 5, 7, 0.04f);
            b.Blob(new(0.45f, 2.5f, 0.3f), new(0.7f, 0.6f, 0.7f), dice.Vary(leaf.Shade(0.94f)), dice.Next(), 0.14f, 4, 6, 0.04f);
        });
    }

    /// <summary>A tree that has lost its leaves, or its life.</summary>
    public static MeshBuilder BareTree(this MeshBuilder b, Palette colors, Random dice)
    {
        var bark = dice.Vary(colors.Trunk.Shade(0.9f), 0.08f);
        b.Cone(Vector3.Zero, 0.3f, 0.14f, 2.2f, 6, bark);
        // Branches start from 1.2 up to 2.08, just below the trunk's top at 2.2, and wind around
        // it with a random part in each turn.
        for (var i = 0; i < 5; i++)
        {
            var (x, z) = MathF.SinCos(i * 1.3f + dice.NextSingle());
            var from = new Vector3(0, 1.2f + i * 0.22f, 0);
            var to = from + new Vector3(x * 0.95f, dice.Between(0.5f, 1), z * 0.95f);
            b.Rod(from, to, 0.09f, bark, 4, 0.05f);
            // The parts with z and -x point across the branch, and the next twig has them
            // reversed, so the two fork to either side.
            b.Rod(to, to + new Vector3(x * 0.2f + z * 0.3f, 0.55f, z * 0.2f - x * 0.3f), 0.05f, bark, 3, 0.01f);
            b.Rod(to, to + new Vector3(x * 0.45f - z * 0.2f, 0.3f, z * 0.45f + x * 0.2f), 0.05f, bark, 3, 0.01f);
        }
        return b.Rod(new(0, 2.2f, 0), new(0.1f, 3.3f, 0.1f), 0.13f, bark, 4, 0.02f);
    }

    public static MeshBuilder Palm(this MeshBuilder b, Palette colors, Random dice)
    {
        var lean = dice.Between(0.2f, 0.6f);
        var from = Vector3.Zero;
        for (var i = 1; i <= 5; i++)
        {
            // The shift grows with the square of i, which bends the trunk: with a lean of 0.4 it
            // is 0.024 at the first joint and 0.6 at the top, 3.6 high.
            var to = new Vector3(lean * i * i * 0.06f, i * 0.72f, 0);
            // Each piece ends thinner than the next begins, 0.155 against 0.17 at the first joint,
            // which leaves visible rings.
            b.Rod(from, to, 0.2f - i * 0.015f, dice.Vary(colors.Trunk.Shade(1.1f), 0.07f), 6, 0.17f - i * 0.015f);
            from = to;
        }
        return b.Swaying(CrownSway, _ =>
        {
            // After the loop above, from is the top of the trunk, where the leaves are fixed. Up
            // to 14 degrees of chance on steps of 45 keep them from overlapping fully.
            for (var i = 0; i < 8; i++)
                b.Within(from, i * 45 + dice.Next(15), _ =>
                {
                    var leaf = dice.Any(colors.Leaves);
                    b.Box(new(0, 0.12f, 0.6f), new(0.42f, 0.07f, 1.2f), leaf);
                    // The outer half starts where the inner one ends and is tilted the opposite
                    // way, so the leaf has a kink.
                    b.Within(new(0, 0.12f, 1.2f), 0, _ => b.Box(new(0, 0, 0.45f), new(0.34f, 0.06f, 0.95f), leaf.Shade(0.93f)), 38);
                }, -14);
            // Covers the joint of the leaves. Its fixed seed gives the same shape each time and
            // takes no draw.
            b.Blob(from - new Vector3(0, 0.12f, 0), new(0.26f, 0.2f, 0.26f), colors.DarkWood, 1);
        });
    }

    public static MeshBuilder Cactus(this MeshBuilder b, Palette colors, Random dice)
    {
        // A green of its own, since no palette entry is meant for it; only the blossom follows the
        // palette.
        var green = dice.Vary(Color.Rgb(0x5E9560), 0.07f);
        b.Cone(Vector3.Zero, 0.3f, 0.27f, 1.9f, 7, green).Cone(new(0, 1.9f, 0), 0.27f, 0, 0.22f, 7, green.Shade(1.08f));
        foreach (var side in new[] { -1, 1 })
        {
            var height = dice.Between(0.7f, 1.2f);
            b.Rod(new(0, height, 0), new(side * 0.6f, height, 0), 0.15f, green, 6);
            // Starts 0.1 below the arm's middle to close the elbow and ends at height + 0.65,
            // where the cap sits.
            b.Cone(new(side * 0.6f, height - 0.1f, 0), 0.16f, 0.14f, 0.75f, 6, green)
                .Cone(new(side * 0.6f, height + 0.65f, 0), 0.14f, 0, 0.14f, 6, green);
        }
        // Just above the tip at 2.12, so that the blossom is not buried in it.
        return b.Disc(new(0, 2.13f, 0), 0.12f, 5, colors.Flowers[0]);
    }

    /// <summary>A small round tree full of red fruit.</summary>
    public static MeshBuilder AppleTree(this MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(Vector3.Zero, 0.2f, 0.13f, 1.2f, 6, dice.Vary(colors.Trunk));
        return b.Swaying(CrownSway, _ =>
        {
            b.Blob(new(0, 1.95f, 0), new(1.15f, 0.95f, 1.15f), dice.Vary(colors.Leaves[0]), dice.Next(), 0.12f, 5, 8, 0.04f);
            for (var i = 0; i < 9; i++)
            {
                // 2.4 is close to the golden angle, so the nine apples spread around the crown
                // without forming rows.
                var (x, z) = MathF.SinCos(i * 2.4f);
                var up = dice.Between(-0.3f, 0.75f);
                // Puts the apple on a unit sphere, which is then stretched to the crown's radii.
                // An up of 0.6 gives 0.8, so the apple hangs 0.92 from the axis at a height of
                // 2.52. Up stays within -0.3 and 0.75, so the root is always defined.
                var out_ = MathF.Sqrt(1 - up * up);
                b.Box(new(x * out_ * 1.15f, 1.95f + up * 0.95f, z * out_ * 1.15f), new(0.19f), Color.Rgb(0xD9402F));
            }
        });
    }

    /// <summary>A bush to hide in, about 3.4 wide and 1.6 high.</summary>
    public static MeshBuilder Bush(this MeshBuilder b, Palette colors, Random dice)
    {
        const int tufts = 6;
        var leaf = dice.Any(colors.Bushes);
        return b.Swaying(0.14f, _ =>
        {
            b.Blob(new(0, 0.75f, 0), new(1.15f, 0.9f, 1.15f), leaf.Shade(1.08f), dice.Next(), 0.16f, 4, 7, 0.05f);
            for (var i = 0; i < tufts; i++)
            {
                var size = dice.Between(0.65f, 0.9f);
                // A tuft's middle lies at 0.65 of its size, so its lower part is in the ground and
                // no gap shows beneath. At 1.05 from the middle, even the smallest tufts make the
                // bush about 3.4 wide.
                var at = Directions.OnGround(i * 360f / tufts + dice.Next(25)) * 1.05f + new Vector3(0, size * 0.65f, 0);
                b.Blob(at, new(size), dice.Vary(leaf, 0.08f), dice.Next(), 0.16f, 3, 6, 0.05f);
            }
        });
    }

    /// <summary>A garden plant, too small to hide in.</summary>
    public static MeshBuilder Shrub(this MeshBuilder b, Palette colors, Random dice)
    {
        var leaf = dice.Any(colors.Bushes);
        return b.Swaying(0.14f, _ =>
        {
            b.Blob(new(0, 0.5f, 0), new(0.8f, 0.65f, 0.75f), leaf, dice.Next(), 0.16f, 4, 7, 0.05f);
            b.Blob(new(0.55f, 0.35f, 0.25f), new(0.5f, 0.45f, 0.5f), leaf.Shade(1.07f), dice.Next(), 0.16f, 4, 6, 0.05f);
            b.Blob(new(-0.5f, 0.32f, -0.2f), new(0.5f, 0.42f, 0.5f), leaf.Shade(0.94f), dice.Next(), 0.16f, 4, 6, 0.05f);
        });
    }

    /// <summary>A few blades that bend in the wind.</summary>
    public static MeshBuilder GrassTuft(this MeshBuilder b, Palette colors, Random dice) => b.Swaying(0.9f, _ =>
    {
        // Set back below, or whatever is built next with this builder would be lit this way too.
        b.IsLitFromAbove = true;
        var tone = dice.Any(colors.Grass, 0.05f).Shade(dice.Between(0.84f, 1.1f));
        var turn = dice.NextSingle() * 6;
        for (var i = 0; i < 3; i++)
        {
            var (x, z) = MathF.SinCos(turn + i * 2.1f);
            var foot = new Vector3(x, 0, z) * 0.09f;
            var tip = new Vector3(x * 0.3f, dice.Between(0.32f, 0.55f), z * 0.3f);
            // At right angles to the direction of the blade, to give it width.
            var side = new Vector3(z, 0, -x) * 0.06f;
            b.Triangle(foot - side, tip, foot + side, tone.Shade(1 + i * 0.04f));
            // The same triangle turned round, so that the flat blade is seen from both sides.
            b.Triangle(foot + side, tip, foot - side, tone.Shade(1 + i * 0.04f));
        }
        b.IsLitFromAbove = false;
    });

    /// <summary>A handful of flowers of one colour.</summary>
    public static MeshBuilder Flowers(this MeshBuilder b, Palette colors, Random dice) => b.Swaying(0.5f, _ =>
    {
        // Picked before the loop, so that the whole handful shares it.
        var petal = dice.Any(colors.Flowers);
        b.IsLitFromAbove = true;
        for (var i = 0; i < 5; i++)
        {
            var at = new Vector3(dice.Between(-0.55f, 0.55f), 0, dice.Between(-0.55f, 0.55f));
            var height = dice.Between(0.2f, 0.36f);
            b.Cone(at, 0.035f, 0, height, 3, colors.Grass[^1]);
            b.Disc(at + new Vector3(0, height, 0), 0.13f, 5, petal);
            // A hundredth above the petals; at the same height the two discs would flicker.
            b.Disc(at + new Vector3(0, height + 0.01f, 0), 0.05f, 4, Color.Rgb(0xFBE9A0));
        }
        b.IsLitFromAbove = false;
    });

    /// <summary>A patch of clover, flat on the ground but for a few blossoms.</summary>
    public static MeshBuilder Clover(this MeshBuilder b, Palette colors, Random dice)
    {
        var tone = dice.Any(colors.Bushes, 0.04f);
        b.IsLitFromAbove = true;
        // Each disc lies 0.004 above the last, from 0.04 to 0.064, so overlapping ones do not
        // share a plane.
        for (var i = 0; i < 7; i++)
            b.Disc(new(dice.Between(-0.8f, 0.8f), 0.04f + i * 0.004f, dice.Between(-0.8f, 0.8f)),
                dice.Between(0.14f, 0.27f), 5, dice.Vary(tone, 0.06f));
        b.IsLitFromAbove = false;
        return b;
    }

    /// <summary>Reeds at the water's edge.</summary>
    public static MeshBuilder Reeds(this MeshBuilder b, Palette colors, Random dice) => b.Swaying(0.35f, _ =>
    {
        for (var i = 0; i < 6; i++)
        {
            var at = new Vector3(dice.Between(-0.4f, 0.4f), 0, dice.Between(-0.4f, 0.4f));
            var height = dice.Between(0.8f, 1.3f);
            b.Cone(at, 0.05f, 0, height, 3, dice.Vary(colors.Grass[^1].Shade(0.85f)));
            // Each second reed gets a dark head near its tip: at a height of 1 it spans 0.75 to 1.
            if (i % 2 == 0) b.Cone(at + new Vector3(0, height * 0.75f, 0), 0.06f, 0.05f, 0.25f, 5, colors.DarkWood);
        }
    });

    /// <summary>A rock about 1.15 high.</summary>
    public static MeshBuilder Rock(this MeshBuilder b, Palette colors, Random dice)
    {
        var stone = dice.Vary(colors.Rock, 0.06f);
        // The middle is lower than the stone's half height, so about 0.33 is sunk and it seems to
        // grow out of the ground.
        b.Blob(new(0, 0.42f, 0), new(dice.Between(0.8f, 1.1f), 0.75f, dice.Between(0.7f, 0.95f)), stone, dice.Next(), 0.2f, 4, 6, 0.05f);
        return b.Blob(new(0.75f, 0.2f, 0.4f), new(0.4f, 0.32f, 0.36f), stone.Shade(0.94f), dice.Next(), 0.2f, 3, 5, 0.05f);
    }

    public static MeshBuilder Stump(this MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(Vector3.Zero, 0.46f, 0.34f, 0.45f, 7, colors.Trunk, Color.Rgb(0xD9B583));
        // A thin darker plate on the cut at 0.45, raised by 0.01 so that it shows.
        return b.Cone(new(0, 0.45f, 0), 0.18f, 0.18f, 0.01f, 6, Color.Rgb(0xB98D5C));
    }
}
