/*
 * Models the buildings as Piece fields, each joining a still mesh from a build method to live
 * effects such as smoke, sparkles, a glow or a flag. The effects are placed by hand in the same
 * space as the mesh, so a chimney or flask that moves needs its effect moved too. Fronts face
 * negative z, and details are layered by small steps in that direction so that each one shows
 * before the surface behind it. Within gives a group its own origin, and Shirt and Gift are shapes
 * reused at several sizes.
 */
using System.Numerics;
using Game.Content.Maps;
using Game.Content.Maps.NorthPoint;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Town.TownKit;
using static GameEngine.Color;

namespace Game.Content.Town;

/// <summary>The five buildings that lead to a screen.</summary>
static class Landmarks
{
    /// <summary>
    /// Static fields are initialised in the order they are written, so this must stay above
    /// Laboratory, which reads it. Further down it would still hold the default colour at that
    /// point.
    /// </summary>
    static readonly Color spark = Rgb(0x7FF0FF);

    /// <summary>
    /// The smoke starts 0.1 above the stack, whose rim ends at 3.7 + 0.3 = 4. The sparkles hover
    /// over the anvil in front of the forge.
    /// </summary>
    public static readonly Piece Armory = new Piece(BuildArmory)
        .Alive(TownLife.Smoke(new(5.2f, 4.1f, 1.2f)))
        .Alive(TownLife.Sparkles(new(-1.3f, 1.1f, -2.7f), new(0.5f, 0.3f, 0.2f), Rgb(0xFFB040)));

    /// <summary>
    /// The glow shares its centre with the ball on the coil mast, at (-3.2, 4.9, 0.3), and the
    /// first sparkles float 0.6 in front of it. The green ones rise above the flask, whose rim ends
    /// at 3.46.
    /// </summary>
    public static readonly Piece Laboratory = new Piece(BuildLaboratory)
        .Alive(Ambience.Glow(new(-3.2f, 4.9f, 0.3f), spark.Fade(0.5f), 1.7f))
        .Alive(TownLife.Sparkles(new(-3.2f, 4.9f, -0.3f), new(0.9f), spark))
        .Alive(TownLife.Sparkles(new(3, 4.2f, -1), new(0.3f, 0.6f, 0.3f), Rgb(0xB4FF6A)));

    public static readonly Piece Home = new Piece(BuildHome).Alive(TownLife.Smoke(new(2.2f, 5, 1.2f)));
    /// <summary>
    /// The flag starts on the tent's axis, 0.2 below its tip at 3.2 + 1.2 = 4.4, so no gap shows
    /// between them.
    /// </summary>
    public static readonly Piece PrizeTent = new Piece(BuildPrizeTent).Flagged(new(0.6f, 4.2f, 0.8f), 1.6f, Gold);
    public static readonly Piece Monument =
        new Piece(BuildMonument).Alive(TownLife.Sparkles(new(0, 5, -0.8f), new(1.3f, 1.2f, 0.2f), White));

    static void BuildArmory(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(8.2f, 0.2f, 5.2f), Concrete);
        b.CladBox(default, new(7.4f, 3.2f, 4.2f), new(0xA8482F, Pattern.Bricks), dice);
        b.CladBox(new(0, 3.2f, 0), new(7.9f, 0.36f, 4.7f), new(Iron), dice, new(0x7C8C98, Pattern.Corrugated));
        // The corner posts reach 0.2 beyond the walls on both axes, 3.9 against 3.7 and 2.3
        // against 2.1, yet stay under the roof, whose half sizes are 3.95 and 2.35.
        foreach (var (x, z) in Corners) b.Stand(new(x * 3.65f, 0, z * 2.05f), new(0.5f, 3.2f, 0.5f), Concrete);
        b.CladBox(new(4.7f, 0, 0.4f), new(2, 2.1f, 3), new(0x3E8C94, Pattern.Corrugated), dice, RustySheets);
        b.Cone(new(5.2f, 2, 1.2f), 0.3f, 0.3f, 2, 8, Steel).Cone(new(5.2f, 3.7f, 1.2f), 0.42f, 0.42f, 0.3f, 8, Rust, Shadow);

        // The open forge, in a frame of warning stripes.
        b.Glowing(1, _ => b
            .Stand(new(-1.3f, 0.2f, -2.1f), new(2.9f, 2.2f, 0.1f), Rgb(0x3A2220))
            .Stand(new(-1.3f, 0.5f, -2.14f), new(1.7f, 1.1f, 0.1f), Rgb(0xF0641E), 0.7f)
            .Stand(new(-1.3f, 0.5f, -2.18f), new(1, 0.7f, 0.1f), Lamplight, 0.6f));
        // The nine blocks span 9 * 0.38 = 3.42 around x = -1.3, matching the outer edges of the
        // posts below. An odd count makes both ends gold.
        for (var i = 0; i < 9; i++) b.Box(new(-2.82f + i * 0.38f, 2.55f, -2.2f), new(0.38f, 0.34f, 0.3f), i % 2 == 0 ? Gold : Shadow);
        foreach (var side in Sides) b.Stand(new(-1.3f + side * 1.56f, 0.2f, -2.2f), new(0.28f, 2.2f, 0.3f), Iron);
        b.Stand(new(-1.3f, 0, -2.9f), new(0.7f, 0.6f, 0.5f), Iron, 0.5f);
        b.Stand(new(-1.3f, 0.6f, -2.9f), new(0.9f, 0.26f, 0.4f), Steel, 1.3f);

        b.Box(new(1.9f, 1.6f, -2.15f), new(2.4f, 2, 0.12f), CutWood);
        // This takes entries 4 and 9, so Props.Guns must hold at least ten.
        for (var i = 0; i < 2; i++) b.Within(new(1.55f, 1.05f + i * 0.85f, -2.35f), 90, Props.Guns[4 + i * 5].Build, scale: 1.5f);
        b.Sandbags(new(2.2f, 0, -3.2f), 4, dice);
        b.Within(new(-4.9f, 1.5f, -1.6f), -15, Target, 12);

        // The right-hand support is taller, 3.77 against 2.26, because the rifle above is tilted
        // and its right end is higher. Changing the tilt means changing the 0.28 slope as well.
        // Both start at 3.5, slightly inside the roof, which ends at 3.56.
        foreach (var x in (float[])[-3, 2.4f]) b.Lattice(new(x, 3.5f, -0.6f), 0.8f, 0.4f, 3.1f + x * 0.28f, 3, Steel, 0.14f);
        b.Within(new(-0.2f, 6.7f, -1.1f), -8, _ => b.Glowing(0.25f, Rifle), 14, 17, 1.1f);
    }

    /// <summary>The armory's sign. It is stockier than a real gun, so that it reads from afar.</summary>
    static void Rifle(MeshBuilder b)
    {
        // The parts lie around the origin, with the stock towards negative x and the muzzle
        // towards positive x, so that the caller can tilt and scale the whole sign at once.
        Color wood = Rgb(0xE8501E), metal = Rgb(0x2C3448), bright = Rgb(0x8C9CB4);
        b.Sign(default, [new(-4.5f, 0.3f), new(-3, 0.2f), new(-2.2f, 0.35f), new(-2.2f, -0.35f), new(-4.5f, -1.2f)], 1, 0.6f, wood);
        b.Sign(default, [new(-1.9f, -0.3f), new(-1.2f, -0.3f), new(-1.6f, -1.7f), new(-2.3f, -1.55f)], 1, 0.5f, wood);
        b.Sign(default, [new(-0.3f, -0.3f), new(0.7f, -0.3f), new(0.85f, -1.1f), new(1.35f, -1.8f), new(0.5f, -2.3f), new(-0.1f, -1.4f)],
            1, 0.5f, Gold);
        b.Box(new(-4.55f, -0.45f, 0), new(0.22f, 1.65f, 0.7f), metal).Box(new(-0.65f, 0.05f, 0), new(3.3f, 1, 0.75f), metal);
        // The bright strip is centred at z = -0.38, just past the receiver's front at -0.375, or
        // it would be buried in the metal.
        b.Box(new(-0.6f, 0.55f, 0), new(3, 0.25f, 0.6f), bright).Box(new(-0.2f, 0.15f, -0.38f), new(1.2f, 0.26f, 0.06f), bright);
        b.Beam(new(-1.4f, -0.9f, 0), new(-0.6f, -0.9f, 0), 0.14f, metal).Beam(new(-0.6f, -0.9f, 0), new(-0.5f, -0.4f, 0), 0.14f, metal);
        b.Pillow(new(1.9f, 0.12f, 0), new(1.9f, 0.95f, 0.8f), wood, corner: 0.85f);
        b.Rod(new(2.8f, 0.42f, 0), new(3.5f, 0.42f, 0), 0.13f, metal);
        b.Rod(new(2.8f, 0.05f, 0), new(4.5f, 0.05f, 0), 0.19f, metal, 8).Rod(new(4.3f, 0.05f, 0), new(4.9f, 0.05f, 0), 0.29f, bright, 8);
        b.Stand(new(3.9f, 0.1f, 0), new(0.4f, 0.7f, 0.24f), metal, 0.4f);
    }

    static void Target(MeshBuilder b)
    {
        foreach (var side in Sides) b.Beam(new(side * 0.6f, -1.5f, 0.2f), new(0, 0.6f, 0.1f), 0.13f, Timber);
        // Each smaller ring is 0.02 thicker than the last, so it stands out in front instead of
        // sharing a plane. The fourth, at radius 0.21, is scarlet.
        for (var ring = 0; ring < 4; ring++) b.Plate(default, 0.9f - ring * 0.23f, 0.1f + ring * 0.02f, ring % 2 == 0 ? Chalk : Scarlet);
    }

    static void BuildLaboratory(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 2.6f, 2.45f, 0.5f, 12, colors.Stone).Striped(new(0, 0.5f, 0), 2.25f, 2.15f, 2.8f, Chalk, Chalk.Shade(0.94f));
        b.Cone(new(0, 3.1f, 0), 2.5f, 2.5f, 0.3f, 16, Gold);
        for (var ring = 0; ring < 4; ring++)
        {
            // SinCos returns the sine first, so from and to are heights while lower and upper are
            // radii, all as fractions of the dome. The first ring rises 0.69 and narrows from 2.3
            // to 2.12; the last closes to a point at 3.4 + 1.8 = 5.2.
            var ((from, lower), (to, upper)) = (MathF.SinCos(ring * MathF.PI / 8), MathF.SinCos((ring + 1) * MathF.PI / 8));
            b.Striped(new(0, 3.4f + from * 1.8f, 0), lower * 2.3f, upper * 2.3f, (to - from) * 1.8f, Violet, Violet.Shade(1.15f));
        }
        b.Stand(new(0, 0, -2.1f), new(1.7f, 2.3f, 0.9f), Violet.Shade(0.8f)).Stand(new(0, 0, -2.8f), new(2, 0.25f, 0.8f), colors.Stone);
        // The porch ends at z = -2.55, the lit door at -2.57 and the iron bar at -2.61, so the bar
        // divides the light into two leaves.
        b.Glowing(0.9f, _ => b.Stand(new(0, 0.25f, -2.52f), new(1.1f, 1.7f, 0.1f), spark));
        b.Stand(new(0, 0.25f, -2.56f), new(0.08f, 1.7f, 0.1f), Iron);
        foreach (var yaw in (float[])[-48, 48])
            b.Within(default, yaw,
                _ => b.Plate(new(0, 2, -2.1f), 0.52f, 0.2f, Iron).Glowing(0.9f, _ => b.Plate(new(0, 2, -2.15f), 0.38f, 0.2f, spark)));
        Vector2[] bolt =
            [new(-0.1f, 1), new(0.55f, 1), new(0.2f, 0.25f), new(0.62f, 0.25f), new(-0.35f, -1), new(-0.08f, -0.15f), new(-0.5f, -0.15f)];
        b.Within(new(0, 6, -1), 0, _ => b.Glowing(0.55f, _ => b.Sign(default, bolt, 1.9f, 0.45f, Rgb(0xFFD428))), 15);

        b.Within(new(-3.2f, 0, 0.3f), 0, _ =>
        {
            b.Stand(default, new(1.3f, 1.1f, 1.3f), Iron, 0.8f).Cone(default, 0.2f, 0.14f, 4.5f, 8, Steel);
            // The coils shrink from radius 0.7 to 0.38 as they climb from 1.6 to 3.68, leaving the
            // top of the mast free for the ball.
            for (var coil = 0; coil < 5; coil++)
                b.Cone(new(0, 1.6f + coil * 0.52f, 0), 0.7f - coil * 0.08f, 0.7f - coil * 0.08f, 0.18f, 10, Orange);
            b.Glowing(0.9f, _ => b.Blob(new(0, 4.9f, 0), new(0.6f), spark, 0, 0, 6, 10, 0.06f));
        });
        b.Within(new(3, 0, -1), 0, _ =>
        {
            // Each section of the flask starts at the height and radius where the one below ends:
            // 0.4 + 1.3 = 1.7, then 2.5, then 3.3. Changing one height means shifting all those
            // above it.
            b.Cone(default, 1.2f, 1.2f, 0.4f, 12, Iron).Glowing(0.6f, _ => b.Cone(new(0, 0.4f, 0), 1.25f, 0.72f, 1.3f, 12, Rgb(0x74E040)));
            b.Glowing(0.4f, _ => b
                .Cone(new(0, 1.7f, 0), 0.72f, 0.36f, 0.8f, 12, Rgb(0xB8E4F0))
                .Cone(new(0, 2.5f, 0), 0.36f, 0.36f, 0.8f, 12, Rgb(0xB8E4F0))
                .Cone(new(0, 3.3f, 0), 0.48f, 0.48f, 0.16f, 12, White, Rgb(0x74E040)));
        });
    }

    static void BuildHome(MeshBuilder b, Palette colors, Random dice)
    {
        Surface plaster = new(0xF0DCB0), tiles = new(0x2F6CB4, Pattern.Shingles);
        // Turned by 90, this wing runs along x and its front wall lies at 0.7 - 1.6 = -0.9. The
        // window and flower box further down are placed against that wall in the house's own
        // space.
        b.Within(new(1, 0, 0.7f), 90, _ => b.Gabled(new(3.2f, 2.4f, 4.6f), 1.5f, plaster, tiles, Timber, dice));
        b.Within(new(-1.1f, 0, 0), 0, _ =>
        {
            // The masonry is 0.15 wider and deeper than the plaster, so it shows as a skirt around
            // the foot of the walls.
            b.Gabled(new(3.8f, 2.8f, 4.2f), 2.1f, plaster, tiles, Timber, dice).CladBox(default, new(3.95f, 0.55f, 4.35f), Masonry, dice);
            foreach (var side in Sides) b.Stand(new(side * 1.85f, 0, -2.08f), new(0.24f, 2.8f, 0.24f), Timber);
            b.Stand(new(-0.75f, 0, -2.16f), new(1.25f, 2, 0.12f), Timber);
            b.Stand(new(-0.75f, 0.15f, -2.2f), new(0.95f, 1.7f, 0.12f), Scarlet);
            b.Stand(new(-0.75f, 0, -2.6f), new(1.6f, 0.18f, 0.8f), colors.Stone).Box(new(-0.45f, 1, -2.3f), new(0.12f), Gold);
            b.Window(new(0.85f, 1.45f, -2.12f), 0.8f, 0.8f, Timber, Lamplight);
            b.Within(new(0, 3.75f, -2.9f), 0,
                _ => b.Glowing(0.3f, _ => Shirt(b, default, 1.45f, Rgb(0xFF7A24)).Plate(new(0, 0.1f, -0.1f), 0.38f, 0.06f, White)), 6);
        });
        b.Window(new(2.1f, 1.4f, -0.92f), 1.1f, 0.8f, Timber, Lamplight).Box(new(2.1f, 0.75f, -1.15f), new(1.5f, 0.26f, 0.4f), Timber);
        for (var i = 0; i < 5; i++) b.Blob(new(1.55f + i * 0.28f, 0.98f, -1.2f), new(0.17f), dice.Any(colors.Flowers), i);
        Yard.Chimney(b, dice, new(2.2f, 4.9f, 1.2f));

        Vector3 near = new(1.2f, 2, -2.9f), far = new(5.2f, 2, -1.6f);
        b.Beam(near with { Y = 0 }, near, 0.14f, Timber).Beam(far with { Y = 0 }, far, 0.14f, Timber).Rod(near, far, 0.03f, Chalk, 3);
        Color[] washing = [Rgb(0xF06CA4), Gold, Rgb(0x3CC4C0)];
        // The line runs 1.3 back over 4 across, an angle of 18, so the turn keeps the shirts along
        // it. All passes share one i, which works only because the callbacks run before the loop
        // moves on; run later, they would index past the end of washing.
        for (var i = 0; i < washing.Length; i++)
            b.Within(Vector3.Lerp(near, far, 0.2f + i * 0.3f), -18,
                _ => b.Glowing(0.35f, _ => Shirt(b, new(0, -0.42f, 0), 0.58f, washing[i])));
    }

    /// <summary>
    /// The outline is 2.04 wide and 1.6 high at size 1. Its points go clockwise with x to the right
    /// and y up, as do the other outlines given to Sign here, so new points should keep that order.
    /// The builder is returned so that calls can be chained.
    /// </summary>
    static MeshBuilder Shirt(MeshBuilder b, Vector3 center, float size, Color color) => b.Sign(center,
    [
        new(-0.5f, -0.8f), new(-0.5f, 0.25f), new(-0.78f, 0.05f), new(-1.02f, 0.42f), new(-0.5f, 0.8f), new(-0.24f, 0.8f),
        new(-0.12f, 0.6f),
        new(0.12f, 0.6f), new(0.24f, 0.8f), new(0.5f, 0.8f), new(1.02f, 0.42f), new(0.78f, 0.05f), new(0.5f, 0.25f), new(0.5f, -0.8f),
    ], size, size * 0.14f, color);

    static void BuildPrizeTent(MeshBuilder b, Palette colors, Random dice)
    {
        // The tiers overlap or meet: the gold band starts at 1.85, inside the wall that ends at
        // 2.1, and the roof's two parts join at height 3.2 and radius 1. The dark triangle lies
        // just outside the wall to read as an opening.
        b.Within(new(0.6f, 0, 0.8f), 0, _ => b
            .Striped(default, 2.3f, 2.15f, 2.1f, Scarlet, Chalk)
            .Striped(new(0, 1.85f, 0), 2.6f, 2.6f, 0.35f, Gold, Gold.Shade(0.85f))
            .Striped(new(0, 2.2f, 0), 2.6f, 1, 1, Scarlet, Chalk)
            .Striped(new(0, 3.2f, 0), 1, 0, 1.2f, Scarlet, Chalk)
            .Glowing(1, _ => b.Triangle(new(-0.9f, 0, -2.36f), new(0, 2, -2.3f), new(0.9f, 0, -2.36f), Rgb(0x4A1C2C))));
        b.Within(new(-2.5f, 2.2f, -1.2f), -8, _ =>
        {
            Color[] prizes = [Scarlet, Gold, Rgb(0x4CBE48), Royal, Chalk];
            // The origin is the wheel's hub, 2.2 above the ground, so the legs go down by the same
            // amount.
            foreach (var side in Sides) b.Beam(new(side * 0.9f, -2.2f, 0.3f), new(0, 0, 0.15f), 0.2f, Timber);
            b.Plate(default, 1.55f, 0.2f, Timber).Plate(new(0, 0, -0.2f), 0.26f, 0.14f, Gold);
            // Points go clockwise from the top, and Rim(10) falls back on Rim(0) to close the
            // wheel. Ten sectors use the five colours twice; a count such as 11 would put two
            // scarlet sectors side by side.
            Vector3 Rim(int i) => new(MathF.Sin(i * MathF.Tau / 10) * 1.4f, MathF.Cos(i * MathF.Tau / 10) * 1.4f, -0.22f);
            for (var i = 0; i < 10; i++)
                b.Glowing(0.45f,
                    _ => b.Triangle(new(0, 0, -0.22f), Rim(i), Rim(i + 1), prizes[i % prizes.Length]).Blob(Rim(i), new(0.1f), Lamplight));
            // The pointer's tip ends at 1.55 - 0.3 = 1.25, inside the rim's radius of 1.4, so that
            // it marks a sector.
            b.Sign(new(0, 1.55f, -0.3f), [new(-0.5f, 0.5f), new(0.5f, 0.5f), new(0, -0.6f)], 0.5f, 0.12f, White);
        }, 12);
        Gift(b, new(2.3f, 0, -2), 20, 1.4f, Violet, Gold);
        Gift(b, new(0.9f, 0, -2.9f), -15, 0.85f, Rgb(0x3CB85C), Scarlet);
        Gift(b, new(3.5f, 0, -1), 40, 0.9f, Royal, Chalk);
        (Vector3 Top, Color Color)[] balloons =
            [(new(3.3f, 4.2f, -0.6f), Royal), (new(4.1f, 3.7f, -0.8f), Gold), (new(3.3f, 3.3f, -1.3f), Rgb(0xF06CA4))];
        // The strings all start at 0.8, within the lid of the third gift, which ends at 0.9 * 0.9
        // = 0.81. Moving that gift means moving this point.
        foreach (var (top, color) in balloons)
            b.Rod(new(3.5f, 0.8f, -1), top, 0.02f, Chalk, 3).Glowing(0.3f, _ => b.Blob(top, new(0.46f, 0.56f, 0.46f), color, 0, 0, 7, 10));
    }

    /// <summary>
    /// Drawn at unit size and scaled as a whole. The ribbons are 0.92 high and 1.13 long against a
    /// lid that ends at 0.9 and is 1.1 wide, so they show on top and at the sides.
    /// </summary>
    static void Gift(MeshBuilder b, Vector3 foot, float yaw, float size, Color paper, Color ribbon) => b.Within(foot, yaw, _ =>
    {
        b.Stand(default, new(1, 0.8f, 1), paper).Stand(new(0, 0.68f, 0), new(1.1f, 0.22f, 1.1f), paper.Shade(1.15f));
        b.Stand(default, new(0.2f, 0.92f, 1.13f), ribbon).Stand(default, new(1.13f, 0.92f, 0.2f), ribbon);
        foreach (var side in Sides) b.Blob(new(side * 0.22f, 1.08f, 0), new(0.24f, 0.18f, 0.12f), ribbon);
    }, scale: size);

    static void BuildMonument(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 2.5f, 2.4f, 0.5f, 14, Chalk.Shade(0.82f)).Hoop(new(0, 0.5f, 0), 2.3f, 0.34f, 14, Chalk.Shade(0.9f));
        // The two discs lie 0.02 and 0.03 above the basin's top, because surfaces at equal height
        // would compete for the same pixels.
        b.Glowing(0.4f, _ => b.Disc(new(0, 0.52f, 0), 2.2f, 14, colors.Water).Disc(new(0, 0.53f, 0), 1.55f, 14, Rgb(0x8CDCEC)));
        b.Stand(default, new(1.9f, 1.1f, 1.9f), colors.Stone).Stand(new(0, 1.1f, 0), new(1.4f, 2.3f, 1.4f), Chalk, 0.8f);
        b.Stand(new(0, 3.4f, 0), new(1.5f, 0.25f, 1.5f), Gold).Stand(new(0, 1.25f, -0.68f), new(0.95f, 2.1f, 0.1f), Royal);
        Vector2[] chevron = [new(-1, 0), new(0, 0.7f), new(1, 0), new(1, -0.55f), new(0, 0.15f), new(-1, -0.55f)];
        // Each chevron is 1.25 * 0.38 = 0.475 high and the step is 0.52, so they stack without
        // touching.
        for (var i = 0; i < 3; i++) b.Glowing(0.4f, _ => b.Sign(new(0, 1.65f + i * 0.52f, -0.76f), chevron, 0.38f, 0.06f, Gold));
        b.Within(new(0, 4.9f, 0), 0, _ => b.Glowing(0.3f, _ =>
        {
            // Even points are the tips at 1.7 and odd ones the notches at 0.82, which makes a
            // five-pointed star with a tip at the top. The count must stay even, so that Point(10)
            // lands on Point(0).
            static Vector3 Point(int i) =>
                new Vector3(MathF.Sin(i * MathF.Tau / 10), MathF.Cos(i * MathF.Tau / 10), 0) * (i % 2 == 0 ? 1.7f : 0.82f);
            for (var i = 0; i < 10; i++)
                b.Triangle(new(0, 0, -0.55f), Point(i), Point(i + 1), i % 2 == 0 ? Rgb(0xF09C14) : Rgb(0xFFD23C))
                    .Triangle(new(0, 0, 0.55f), Point(i + 1), Point(i), Gold);
        }), 18);
    }
}
