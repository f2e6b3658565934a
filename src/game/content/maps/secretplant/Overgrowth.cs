/*
 * Makes the loose scenery of the grounds as static pieces, each from a builder that draws into a
 * MeshBuilder with a Palette and a Random. The builders share no state of their own and lean on
 * the helpers of PlantModelling, where Bare keeps snow off a shape and Lit makes it glow as well.
 * Variety comes from the dice, so adding or moving one draw changes the numbers that later draws
 * in the same build get. The palette needs at least three grass colours, since thin snow reads the
 * third.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.SecretPlant.PlantColors;

namespace Game.Content.Maps.SecretPlant;

/// <summary>What grows, drifts and lies about on the plant's grounds.</summary>
static class Overgrowth
{
    static readonly Color straw = Color.Rgb(0xB8A070), flesh = Color.Rgb(0x8A4A9C);

    public static readonly Piece Fir = Pieces.Tree(BuildFir, nameof(Fir));

    /// <summary>A thicket with red berries, to hide in.</summary>
    public static readonly Piece Thicket = new Piece(BuildThicket) { Variants = 4, Scales = (0.95f, 1.15f) }.Hiding(2.8f, 2.8f);

    /// <summary>What escaped from the greenhouses: broad leaves around glowing pods, to hide in.</summary>
    public static readonly Piece Mutant = new Piece(BuildMutant) { Variants = 4, Scales = (0.95f, 1.15f) }.Hiding(2.8f, 2.8f);

    public static readonly Piece Toadstools = new(BuildToadstools) { Variants = 4, Scales = (0.7f, 1.3f) };
    public static readonly Piece Weeds = new(BuildWeeds) { Variants = 5, Scales = (0.8f, 1.3f) };

    public static readonly Piece Snowdrift = new((b, _, dice) =>
        b.SnowCap(default, 1.3f, 0.7f, dice).SnowCap(new(0.9f, 0, 0.4f), 0.8f, 0.5f, dice))
    {
        Variants = 4, Scales = (0.7f, 1.3f),
    };

    public static readonly Piece ThinSnow = new(BuildThinSnow) { Variants = 6, Scales = (0.7f, 1.4f) };
    public static readonly Piece Crack = new(BuildCrack) { Variants = 5, Scales = (0.8f, 1.3f) };
    public static readonly Piece Scrap = new(BuildScrap) { Variants = 6 };
    public static readonly Piece Papers = new(BuildPapers) { Variants = 4 };
    public static readonly Piece Footprints = new(BuildFootprints) { Variants = 3 };

    static void BuildFir(MeshBuilder b, Palette colors, Random dice)
    {
        var needles = dice.Any(colors.Needles);
        b.Cone(default, 0.26f, 0.2f, 1, 5, colors.Trunk);
        for (var tier = 0; tier < 3; tier++)
        {
            // A tier is 1.45 high but starts only 0.9 above the last, so the tiers overlap: radii
            // 1.45, 1.07 and 0.69 at heights 0.8, 1.7 and 2.6, with the tip at 4.05. The top band
            // of each is already painted as snow, hence Bare.
            var radius = 1.45f - tier * 0.38f;
            b.Within(new(0, 0.8f + tier * 0.9f, 0), dice.Next(60), _ => b.Bare(_ => b
                .Vessel(default, 7, (0, 0, needles), (radius, 0, needles), (radius * 0.68f, 0.5f, needles), (0, 1.45f, Snow))));
        }
    }

    static void BuildThicket(MeshBuilder b, Palette colors, Random dice)
    {
        b.Bush(colors, dice);
        for (var i = 0; i < 9; i++)
        {
            // Steps of 40 degrees with a jitter of 0 to 29 leave at least 11 degrees between
            // neighbouring berries.
            var at = Directions.OnGround(i * 40 + dice.Next(30)) * dice.Between(0.9f, 1.3f) + new Vector3(0, 1.15f, 0);
            b.Lit(_ => b.Cone(at, 0.11f, 0, 0.22f, 4, Red), 0.4f);
        }
        b.SnowCap(new(0, 1.55f, 0), 0.75f, 0.7f, dice);
    }

    static void BuildMutant(MeshBuilder b, Palette colors, Random dice) => b.Bare(_ =>
    {
        // Sway is state of the builder and holds for the leaves and pods that follow, so it must
        // go back to 0 once they are built.
        b.Sway = 0.2f;
        b.Blob(new(0, 0.6f, 0), new(1.1f, 0.9f, 1.1f), Teal.Shade(0.6f), dice.Next());
        // The pitch alternates between -18 and -46 degrees, which spreads the leaves over two
        // rings. Leaves 0, 3, 6 and 9 take the flesh colour.
        for (var i = 0; i < 10; i++)
            b.Within(new(0, 0.3f, 0), i * 36 + dice.Next(20), _ =>
                b.Blob(new(0, 0, 1.05f), new(0.42f, 0.12f, 0.95f), dice.Vary(i % 3 == 0 ? flesh : Teal, 0.12f), 0, 0, 2, 6),
                    pitch: -18 - i % 2 * 28);
        for (var i = 0; i < 3; i++)
        {
            var pod = Directions.OnGround(i * 120 + dice.Next(60)) * 0.55f + new Vector3(0, dice.Between(1.6f, 2), 0);
            b.Rod(new(0, 0.8f, 0), pod, 0.06f, flesh, 4).Lit(_ => b.Blob(pod, new(0.22f, 0.29f, 0.22f), GrowLight, 0, 0, 2, 6));
        }
        b.Sway = 0;
    });

    static void BuildToadstools(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = 0; i < 3; i++)
        {
            // One size drives stalk and cap, so they always meet: at 0.2 the stalk is 0.28 high
            // and the cap goes on from there to 0.38.
            var (foot, size) = (Directions.OnGround(i * 120 + dice.Next(60)) * 0.35f, dice.Between(0.14f, 0.28f));
            b.Cone(foot, 0.05f, 0.04f, size * 1.4f, 4, White);
            b.Lit(_ => b.Cone(foot + new Vector3(0, size * 1.4f, 0), size, size * 0.4f, size * 0.5f, 6, Color.Rgb(0x48A890)), 0.4f);
        }
    }

    static void BuildWeeds(MeshBuilder b, Palette colors, Random dice)
    {
        // This is a copy, so the palette passed in keeps its own grass.
        var dry = colors with { Grass = [straw, straw.Shade(0.8f)] };
        for (var i = 0; i < 3; i++)
            b.Within(new(dice.Between(-0.4f, 0.4f), 0, dice.Between(-0.4f, 0.4f)), 0, _ =>
                b.Bare(_ => b.GrassTuft(dry, dice)), scale: 1.3f);
    }

    static void BuildThinSnow(MeshBuilder b, Palette colors, Random dice)
    {
        var snow = colors.Grass[2].Shade(0.88f);
        b.Splash(default, 1.7f, 0.8f, snow, dice)
            .Splash(new(1.2f, 0, 0.5f), 1, 0.55f, snow, dice)
            .Splash(new(-2, 0, -0.5f), 0.4f, 0.25f, snow, dice);
    }

    static void BuildCrack(MeshBuilder b, Palette colors, Random dice) => b.Bare(_ =>
    {
        // A quarter of FloorHeight is lower than a Splash, at half, and the painted markings, at a
        // whole one, so those cover the crack.
        var from = new Vector3(-1.2f, FloorHeight / 4, 0);
        for (var i = 0; i < 4; i++)
        {
            var (to, width) = (from + new Vector3(0.6f, 0, dice.Between(-0.45f, 0.45f)), new Vector3(0, 0, 0.07f));
            b.Quad(from, from + width, to + width, to, Iron);
            // The next quad starts where this one ended and has the same width vector, so the
            // crack has no gaps. Four steps of 0.6 bring it to x 1.2.
            from = to;
        }
    });

    static void BuildScrap(MeshBuilder b, Palette colors, Random dice)
    {
        // Heights of 0.08, 0.1 and 0.12 keep the tops of crossing pieces out of one plane, where
        // they would flicker.
        for (var i = 0; i < 3; i++)
            b.Within(new(dice.Between(-0.6f, 0.6f), 0, dice.Between(-0.6f, 0.6f)), dice.Next(180), _ =>
                b.Stand(default, new(dice.Between(0.25f, 0.9f), 0.08f + i * 0.02f, 0.18f), dice.Any([Rust.Shade(0.7f), Iron])));
    }

    static void BuildPapers(MeshBuilder b, Palette colors, Random dice)
    {
        // Each sheet lies 0.002 above the last, which gives overlapping sheets a clear order in
        // depth.
        for (var i = 0; i < 5; i++)
            b.Within(new(dice.Between(-1, 1), 0.006f + i * 0.002f, dice.Between(-0.8f, 0.8f)), dice.Next(180), _ =>
                b.Mat(default, 0.3f, 0.42f, dice.Vary(Concrete)));
    }

    static void BuildFootprints(MeshBuilder b, Palette colors, Random dice) => b.Bare(_ =>
    {
        for (var i = 0; i < 7; i++)
            b.Mat(new(i * 0.5f - 1.5f, -0.008f, i % 2 * 0.3f + dice.Between(0, 0.1f)), 0.3f, 0.15f, colors.Grass[1].Shade(0.75f));
    });
}
