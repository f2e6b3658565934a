/*
 * Models the chemical works and the foundry of a secret plant: tanks, vats, basins, furnaces and
 * the hall around them. Most shapes are Vessel profiles, lists of radius, height and colour that
 * are turned around the vertical axis from the first entry to the last. Two entries at one height
 * make a flat ledge, and a radius of 0 closes the shape. Vat and Clarifier are factories that take
 * colours, while the other pieces are fixed fields. Glowing parts are drawn inside Lit, and
 * matching particles and light pools are added through Alive.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.SecretPlant.PlantColors;
using static Game.Content.Maps.SecretPlant.PlantEffects;

namespace Game.Content.Maps.SecretPlant;

/// <summary>The tanks, stills and basins, and the foundry's furnaces.</summary>
static class Chemistry
{
    /// <summary>
    /// Round takes a diameter while profiles use radii, so 7 here goes with the 3.6 in BuildTank.
    /// The variants can differ in band colour, number and snow.
    /// </summary>
    public static readonly Piece Tank = new Piece(BuildTank) { Variants = 5 }.Round(7, 3.2f);
    public static readonly Piece Sphere = new Piece(BuildSphere).Round(4.4f, 4);
    public static readonly Piece Cistern = new Piece(BuildCistern) { IsAligned = true, Variants = 3 }.Box(5, 2.3f, 2);
    public static readonly Piece Rectifier = new Piece(BuildRectifier) { Variants = 4 }.Round(2.2f, 5);

    public static readonly Piece Flare = new Piece(BuildFlare)
        .Box(1.5f, 4, 1.5f)
        .Alive(Ambience.Fire(new(0, 4.6f, 0), 2) + Pool(0, 0, Molten, 6));

    public static readonly Piece AcidVat = Vat(Toxic, Sludge);
    public static readonly Piece DyeVat = Vat(GrowLight, Color.Rgb(0x9A48C0));

    /// <summary>Taps into a runner in front of it.</summary>
    public static readonly Piece Furnace = new Piece(BuildFurnace)
        .Round(4.4f, 3)
        .Alive(Sparks(new(0, 0.6f, -2.5f), Sodium) + Shine(new(0, 1, -2.4f), Molten, 5.5f));

    public static readonly Piece Ladle = new Piece(BuildLadle)
        .Round(2.4f, 1.8f)
        .Alive(Motes(new(0, 1.8f, 0), Molten, 0.6f) + Pool(0, 0, Molten, 4));

    public static readonly Piece Moulds = new Piece(BuildMoulds).Box(4.6f, 0.45f, 2).Alive(Pool(0, 0, Molten, 3.6f));
    public static readonly Piece Ingots = new Piece(BuildIngots) { IsAligned = true }.Box(1.8f, 0.9f, 1.8f);

    /// <summary>
    /// One section of a fence, which starts at x = 0 and covers 2 along x. Its parts are centred at
    /// x = 1 so that sections can join end to end.
    /// </summary>
    public static readonly Fence Runner = new((b, _, dice) => b
        .Stand(new(1, 0, 0), new(2, 0.42f, 1), Soot, 0.95f)
        .Lit(_ => b.Mat(new(1, 0.42f, 0), 2, 0.55f, Molten).Splash(new(1, 0.44f, 0), 0.8f, 0.14f, Color.Rgb(0xFFE070), dice)), 0.45f, 1);

    /// <summary>
    /// SawtoothLights repeats the size 26 by 18, the height 3.5 and the rise 1.7. Change them
    /// together, or the lights leave the roof.
    /// </summary>
    public static readonly Piece Foundry = (Halls.Hall(26, 18, Sheets(Rust)) with
    {
        Shape = RoofShape.Sawtooth,
        IsGableFront = true,
        Rise = 1.7f,
        Height = 3.5f,
        Roofing = Sheets(Rust.Shade(0.8f)),
        Floor = new(0x94847C, Pattern.Slabs with { Width = 1.6f, Height = 1.6f }),
        Windows = Halls.Glazing(Molten),
        RoofDetails = Halls.SawtoothLights(26, 18, 3.5f, 1.7f, Molten) + BuildFoundryRoof,
        Doors = [new(Side.South, 0, 4), new(Side.North, 0, 3), new(Side.East, -3, 3), new(Side.West, 3, 3)],
    }).Finish(Molten);

    /// <summary>
    /// The froth colour also tints the particles and the light on the ground, so a new kind of vat
    /// needs only two colours.
    /// </summary>
    static Piece Vat(Color froth, Color brew) => new Piece((b, _, dice) =>
    {
        b.Vessel(default, 12, (1.3f, 0, Iron), (1.5f, 0.4f, Iron), (1.5f, 1.5f, Steel), (1.62f, 1.5f, Iron), (1.62f, 1.7f, Yellow),
            (1.35f, 1.7f, Steel));
        // The pipe climbs outside, crosses the rim at 2.3 and ends at 1.5, just under the surface
        // of the brew at 1.55.
        b.Pipe(0.14f, Copper, new(1.7f, 0, 0.6f), new(1.7f, 2.3f, 0.6f), new(0.6f, 2.3f, 0.3f), new(0.6f, 1.5f, 0.3f));
        b.Lit(_ =>
        {
            // The brew has a radius of 1.45, more than the opening of 1.35 but less than the wall
            // of 1.5, so its edge stays hidden under the rim.
            b.Disc(new(0, 1.55f, 0), 1.45f, 12, brew).Splash(new(0.2f, 1.57f, 0.1f), 0.9f, 0.8f, froth, dice);
            b.Stand(new(0, 0.5f, -1.45f), new(0.25f, 0.9f, 0.15f), froth);
        });
    }).Round(3.1f, 1.7f).Alive(Motes(new(0, 1.6f, 0), froth, 0.8f) + Pool(0, -0.5f, froth, 3.8f));

    static void BuildTank(MeshBuilder b, Palette colors, Random dice)
    {
        // Drawn once, since the stripe and the lid must match. Draws are taken in order, so a new
        // one placed above would change what the number and the snow get.
        var band = dice.Any([Red, Blue, Orange]);
        b.Vessel(default, 20, (3.6f, 0, Iron), (3.6f, 0.3f, Iron), (3.45f, 0.3f, Iron), (3.45f, 1.9f, White), (3.45f, 2.6f, band),
            (3.45f, 3.2f, White), (3.2f, 3.25f, Steel), (0.7f, 3.7f, White.Shade(0.9f)), (0.7f, 3.9f, band), (0, 3.95f, band));
        b.RoundRailing(new(0, 3.2f, 0), 3.35f, 14).Within(default, -27, _ => b.Ladder(new(0, 0, -3.5f), 3.7f));
        // The upper bound of Next is exclusive, so the number runs from 1 to 9 and stays a single
        // digit.
        b.Within(default, 9, _ => b.Upright(new(0, 1.1f, -3.45f), _ => b.Stencil(default, $"{dice.Next(1, 10)}", 1, Iron)));
        b.Pipe(0.15f, Iron, new(-0.6f, 3.9f, 0), new(-2.9f, 3.6f, -2.2f), new(-2.9f, 0, -2.2f))
            .SnowCap(new(0.9f, 3.5f, 1.5f), 1.6f, 1.1f, dice);
    }

    static void BuildSphere(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 2.3f, 2.3f, 0.3f, 12, Concrete);
        // The points keep about 2.2 from the centre, for example 1.3 out and 1.8 up, which is what
        // makes the profile a ball. With the centre at 2.5 its bottom just touches the concrete
        // pad at 0.3.
        b.Vessel(new(0, 2.5f, 0), 16, (0, -2.2f, White), (1.3f, -1.8f, White), (1.95f, -1, White), (2.2f, -0.3f, White),
            (2.2f, 0.3f, Orange),
            (1.95f, 1, White), (1.3f, 1.8f, White), (0.6f, 2.12f, White), (0.6f, 2.3f, Iron), (0, 2.3f, Iron));
        for (var i = 0; i < 8; i++) b.Cone(Directions.OnGround(i * 45 + 22) * 2.15f, 0.14f, 0.14f, 2.5f, 5, Red);
    }

    static void BuildCistern(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides) b.Stand(new(side * 1.4f, 0, 0), new(0.6f, 0.9f, 2), Concrete, 0.8f);
        b.Cistern(new(-2.5f, 1.35f, 0), 5, 1, dice.Any([White, Teal, Yellow]), Red).Ladder(new(1.1f, 0, -1.05f), 2);
    }

    static void BuildRectifier(MeshBuilder b, Palette colors, Random dice)
    {
        // The height is drawn once because the top of the column, the pipe and the upper lamp all
        // hang on it. Even the lowest column, at 4, has its upper lamp at 3.7, clear of the
        // platform at 3.2.
        var (height, steel) = (dice.Between(4, 5.6f), Steel.Shade(1.2f));
        b.Vessel(default, 10, (1.15f, 0, Iron), (1.1f, 0.6f, Iron), (0.95f, 0.6f, Iron), (0.95f, 2.4f, steel), (0.7f, 2.9f, Red),
            (0.7f, height, steel), (0.4f, height + 0.4f, steel), (0, height + 0.5f, steel));
        b.Cone(new(0, 3.1f, 0), 1.35f, 1.35f, 0.1f, 10, Iron).RoundRailing(new(0, 3.2f, 0), 1.3f, 8).Ladder(new(0.3f, 0, -1.1f), 3.2f);
        b.Pipe(0.16f, Teal, new(0, height + 0.3f, 0), new(0, height + 0.8f, 0), new(-1.1f, height + 0.8f, 0), new(-1.1f, 0, 0));
        b.Lit(_ => b.Box(new(-0.4f, 2.2f, -0.95f), new(0.22f), Sodium).Box(new(0.3f, height - 0.3f, -0.7f), new(0.22f), Sodium));
    }

    static void BuildFlare(MeshBuilder b, Palette colors, Random dice) => b
        .Lattice(default, 1.5f, 0.6f, 4, 3, Red, 0.12f)
        .Vessel(default, 8, (0.5f, 0, Iron), (0.45f, 1.7f, Iron), (0.22f, 2, Iron), (0.22f, 4.1f, Steel), (0.45f, 4.6f, Soot),
            (0, 4.5f, Molten));

    /// <summary>A round basin whose water goes from one colour at the rim to another in the middle.</summary>
    public static Piece Clarifier(Color rim, Color middle) => new Piece((b, _, dice) => BuildClarifier(b, dice, rim, middle))
        .Round(9, 0.8f)
        .Moving(BuildScraper, Turning(new(0, 0.85f, 0), 9))
        .Alive(Motes(new(0, 0.6f, 0), middle, 2.5f));

    static void BuildClarifier(MeshBuilder b, Random dice, Color rim, Color middle)
    {
        b.HazardRing(default, 4.95f, 0.4f);
        b.Pipe(0.28f, Rust, new(-3.9f, 0, 3.3f), new(-3.7f, 1.2f, 3.1f), new(-2.5f, 1.2f, 2.1f));
        b.Vessel(default, 24, (4.55f, 0, Concrete), (4.5f, 0.8f, Concrete), (4.1f, 0.8f, Concrete), (4.1f, 0.4f, Iron));
        b.Lit(_ =>
        {
            // With all heights at 0 this profile is a flat sheet of rings. The ring at 1.1 is an
            // even mix of both colours and softens the change from rim to middle.
            b.Vessel(new(0, 0.45f, 0), 24, (4.1f, 0, rim), (3.6f, 0, rim.Shade(0.7f)), (3.45f, 0, Steel), (2.2f, 0, rim),
                (1.1f, 0, Color.Lerp(rim, middle, 0.5f)), (0, 0, middle));
            // Steps of 51 degrees spread seven patches almost evenly around the basin. Each lies
            // 0.002 above the one before, so that overlapping patches do not flicker.
            for (var i = 0; i < 7; i++)
                b.Splash(Directions.OnGround(i * 51) * dice.Between(1.8f, 3) + new Vector3(0, 0.47f + i * 0.002f, 0), 0.45f, 0.3f,
                    middle.Shade(0.8f), dice);
            b.Rod(new(-2.5f, 1.15f, 2.1f), new(-2.2f, 0.45f, 1.85f), 0.2f, middle);
            b.Splash(new(-2.2f, 0.5f, 1.85f), 0.7f, 0.6f, middle, dice);
        }, 0.7f);
    }

    static void BuildScraper(MeshBuilder b)
    {
        // The arm runs from -0.6 to 4.4, so its far end rests over the wall between 4.1 and 4.5
        // while the short end covers the pivot.
        b.Box(new(1.9f, 0, 0), new(5, 0.12f, 0.8f), Iron).Cone(new(0, -0.4f, 0), 0.5f, 0.4f, 0.9f, 8, Blue);
        foreach (var side in Sides) b.Railing(new(0.4f, 0, side * 0.4f), new(4.3f, 0, side * 0.4f), 0.5f);
    }

    static void BuildFurnace(MeshBuilder b, Palette colors, Random dice)
    {
        b.Vessel(default, 12, (2.3f, 0, Iron), (2.2f, 0.5f, Iron), (2, 0.5f, Iron), (2.1f, 1.7f, Brickwork.Color), (2.15f, 2, Iron),
            (1.4f, 2.9f, Brickwork.Color), (1.5f, 3.1f, Iron), (1.15f, 3.1f, Soot));
        b.Stand(new(0, 0, -1.9f), new(1.7f, 1.6f, 0.7f), Iron).Hoop(new(0, 2, 0), 2.35f, 0.3f, 12, Steel);
        // This profile starts at the inner edge of the shell, at 3.1, and goes down to 2.8, which
        // makes a glowing hollow. The tap hole stands 0.03 out of the iron block, or it would be
        // hidden inside.
        b.Lit(_ => b
            .Vessel(default, 12, (1.15f, 3.1f, Molten), (0.7f, 2.8f, Molten), (0, 2.8f, Color.Rgb(0xFFE070)))
            .Stand(new(0, 0.4f, -2), new(1.2f, 0.9f, 0.56f), Color.Rgb(0xFFD050), 0.9f));
    }

    static void BuildLadle(MeshBuilder b, Palette colors, Random dice)
    {
        b.Vessel(default, 10, (0.8f, 0, Soot), (1.05f, 1, Iron), (1.12f, 1.25f, Rust), (1.2f, 1.8f, Iron), (1, 1.8f, Soot));
        // The melt is slightly wider than the opening and 0.1 below the rim, so no gap shows
        // around it.
        b.Lit(_ => b.Disc(new(0, 1.7f, 0), 1.05f, 10, Molten).Splash(new(0, 1.72f, 0), 0.65f, 0.6f, Color.Rgb(0xFFE070), dice));
        b.Pipe(0.1f, Yellow, new(-1.25f, 1.2f, 0), new(-1.25f, 2.4f, 0.5f), new(1.25f, 2.4f, 0.5f), new(1.25f, 1.2f, 0));
    }

    static void BuildMoulds(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(4.6f, 0.4f, 2), Soot.Shade(1.3f));
        // Fills six columns of two, from x = -1.8 to 1.8. The colour goes from bright at mould 0
        // to dull red at mould 11, as if they had been poured in turn; dividing by 11f keeps the
        // fraction.
        for (var i = 0; i < 12; i++)
            b.Lit(_ =>
                b.Mat(new(i / 2 * 0.72f - 1.8f, 0.4f, i % 2 * 0.9f - 0.45f), 0.48f, 0.7f, Color.Lerp(Sodium, Red.Shade(0.7f), i / 11f)));
    }

    static void BuildIngots(MeshBuilder b, Palette colors, Random dice)
    {
        // Three layers of three, each turned by a further 90 degrees so that the bars cross. Ingot
        // 5 is in layer 1, at height 0.3, turned by 90 and 0.6 off the middle.
        for (var i = 0; i < 9; i++)
            b.Within(new(0, i / 3 * 0.3f, 0), i / 3 * 90, _ =>
                b.Stand(new(0, 0, (i % 3 - 1) * 0.6f), new(1.8f, 0.3f, 0.48f), dice.Vary(Copper, 0.1f), 0.88f));
    }

    static void BuildFoundryRoof(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = 0; i < 9; i++)
        {
            // A grid of three by three stacks: the remainder sets x to about -9.5, -0.7 or 8, and
            // the integer quotient sets z to -5.5, 0 or 5.5.
            var foot = new Vector3(i % 3 * 8.77f - 9.5f, 4.3f, i / 3 * 5.5f - 5.5f);
            b.Vessel(foot, 8, (0.75f, 0, Iron), (0.65f, 1.3f, Iron), (0.85f, 1.5f, Soot), (0.55f, 1.5f, Soot));
            b.Lit(_ => b.Disc(foot + new Vector3(0, 1.45f, 0), 0.6f, 8, Molten));
            b.Within(foot + new Vector3(0.4f, 0.36f, 2.6f), 0, _ => b.SnowCap(default, 1.8f, 1.2f, dice), roll: 14.5f);
        }
        // Inside Upright the local y axis points out of the wall, so 0.02 lifts the letters off
        // their dark board. The sign hangs 0.2 before the front wall at z = -9.
        b.Upright(new(0, 3, -9.2f), _ => b.Mat(default, 5.4f, 1, Soot).Lit(_ => b.Stencil(new(0, 0.02f, 0), "FOUNDRY", 0.6f, Molten)));
    }
}
