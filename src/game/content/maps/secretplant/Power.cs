/*
 * Models the reactor, its wreckage and the machines that make and carry its current. Each field
 * joins a builder with a footprint and often with effects, whose positions repeat measures from
 * the builder, so both have to change together. Effects are delegates: adding them with + gives
 * one action that runs them in turn on the same piece. Some builders depend on each other's
 * measures too: BuildPortal ends its wires on the insulators of the transformer and the breakers,
 * and BuildRotor serves both the running turbine and the spare.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.SecretPlant.PlantColors;
using static Game.Content.Maps.SecretPlant.PlantEffects;

namespace Game.Content.Maps.SecretPlant;

/// <summary>The reactor, and what turns its heat into current.</summary>
static class Power
{
    /// <summary>
    /// The corners go around the outline in order. They have to stay within 0.5 by 0.55 of the
    /// centre, the half size of the yellow sign in BuildTransformer.
    /// </summary>
    static readonly Vector2[] bolt = [new(0.2f, 0.48f), new(-0.3f, -0.08f), new(-0.03f, -0.08f), new(-0.2f, -0.48f), new(0.3f, 0.1f),
        new(0.03f, 0.1f)];

    /// <summary>
    /// Round's 7 goes with a mesh about 3.5 in radius, so it is a width across and not a radius.
    /// </summary>
    public static readonly Piece Core = new Piece(BuildCore) { Variants = 1 }
        .Round(7, 0.9f)
        .Alive(Pool(0, 0, Arc, 8.5f) + Ambience.Glow(new(0, 1.2f, 0), Arc.Fade(0.35f), 3.6f) + Motes(new(0, 0.8f, 0), Arc, 2.2f));

    /// <summary>The core's lid, where the blast threw it.</summary>
    public static readonly Piece Lid = new Piece(BuildLid).Round(4, 2.2f);

    /// <summary>
    /// The slabs are 2.2 to 3.4 high by chance, but the footprint's height is the same for all
    /// variants.
    /// </summary>
    public static readonly Piece Shield = new Piece(BuildShield) { Variants = 5 }.Box(4.8f, 2.4f, 1);
    public static readonly Piece Rubble = new Piece(BuildRubble) { Variants = 4 }.Box(3.4f, 0.85f, 1.2f);
    public static readonly Piece Graphite = new(BuildGraphite) { Variants = 5 };

    /// <summary>Its pipes run to the front.</summary>
    public static readonly Piece Boiler = new Piece(BuildBoiler).Round(2.3f, 3.4f).Alive(Steam(new(0, 3.8f, 0)));

    public static readonly Piece CoolingTower = new Piece(BuildCoolingTower)
        .Round(8.6f, 6.5f)
        .Alive(Steam(new(0, 6.1f, 0), 2.8f) + Pool(0, -4, Arc, 3.6f));

    public static readonly Piece SprayPond = new Piece(BuildSprayPond)
        .Box(7, 0.55f, 4)
        .Alive(Sparks(new(-1.7f, 0.7f, 0), Arc))
        .Alive(Sparks(new(1.7f, 0.7f, 0), Arc));

    /// <summary>
    /// The rotor turns in the gap between the two casings, x -1 to 1.5. Its shaft reaches from -1.1
    /// to 1.6 and so ends inside both of them.
    /// </summary>
    public static readonly Piece Turbine = new Piece(BuildTurbine)
        .Box(11, 2.1f, 2.8f)
        .Alive(Ambience.Spinning(BuildRotor, new(0.2f, 1.35f, 0), Vector3.UnitX, 140) + Pool(0, -2.4f, Sodium, 4.4f));

    public static readonly Piece SpareRotor = new Piece(BuildSpareRotor).Box(3, 1.9f, 1.7f);

    /// <summary>
    /// The brackets make Finish work on the changed copy, so new settings belong inside the braces.
    /// The size 28 by 17 and the height 3.6 are given to the rooftop again and have to match.
    /// </summary>
    public static readonly Piece TurbineHall = (Halls.Hall(28, 17, Brickwork) with
    {
        Height = 3.6f,
        RoofDetails = Halls.Rooftop(28, 17, Sodium, 3.6f, "TURBINES"),
        Roofing = new(0x9A6450, Pattern.Furrows with { Alternation = 0.08f }),
        Floor = new(0xC88E62, Pattern.Tiles with { Width = 1.4f, Height = 1.4f, Stagger = 0.5f, Variation = 0.1f, JointShade = 0.72f }),
        Doors = [new(Side.South, -7, 3.4f), new(Side.South, 8), new(Side.North, -1, 3), new(Side.East, 0, 3), new(Side.West, 2)],
    }).Finish();

    public static readonly Piece Transformer = new Piece(BuildTransformer) { FacesCamera = true }.Box(3.8f, 2, 2.6f);
    /// <summary>
    /// Reads the field above, so it must stay below it. The sparks, at x 0.9 and height 3, play
    /// just over the right insulator, whose top is at 2.85.
    /// </summary>
    public static readonly Piece LiveTransformer = Transformer.Alive(Sparks(new(0.9f, 3, 0), Arc) + Shine(new(0.9f, 3, -0.5f), Arc, 3.8f));
    public static readonly Piece Breakers = new Piece(BuildBreakers).Box(3.6f, 0.9f, 0.8f);

    /// <summary>Its three wires run to a transformer 2.8 in front of it, and on to breakers 7 further.</summary>
    public static readonly Piece Portal = new Piece(BuildPortal).Box(0.7f, 4, 0.7f, -2.8f).Box(0.7f, 4, 0.7f, 2.8f);

    public static readonly Piece Chimney = new Piece(BuildChimney).Round(3, 8).Alive(Steam(new(0, 8, 0), 1.6f));

    static void BuildCore(MeshBuilder b, Palette colors, Random dice)
    {
        b.Vessel(default, 20, (3.7f, 0, Iron), (3.5f, 0.85f, Steel), (2.8f, 0.85f, Iron));
        b.HazardRing(new(0, 0.85f, 0), 3.45f, 0.45f).HazardRing(default, 5.3f, 0.45f);
        // The glowing basin starts at the very point where the rim's outline ended, with the same
        // 20 sides, so the two join without a gap though only this one is lit.
        b.Lit(_ => b.Vessel(default, 20, (2.8f, 0.85f, Arc), (2.7f, 0.4f, Arc), (2, 0.4f, Blue.Shade(1.3f)), (1.1f, 0.4f, Arc),
            (0, 0.4f, White)));
        for (var i = 0; i < 49; i++)
        {
            // A grid of 7 by 7 with steps of 0.7. The factor applies to the height as well, so the
            // rods start at 0.35, just under the basin's floor at 0.4.
            var foot = new Vector3(i % 7 - 3, 0.5f, i / 7 - 3) * 0.7f;
            // Rounds off the grid: a rod at (2.1, 0.7) is 2.21 out and stays, one at (2.1, 1.4) is
            // 2.52 out and goes. That leaves 37 of 49.
            if (foot.Flat().Length() > 2.3f) continue;
            var tip = foot + new Vector3(dice.Between(-0.1f, 0.1f), dice.Between(0.2f, 0.75f), dice.Between(-0.1f, 0.1f));
            // The glowing disc is 0.04 above the tip, so it does not share a plane with the rod's
            // end.
            b.Bare(_ => b.Rod(foot, tip, 0.17f, Iron)).Lit(_ => b.Disc(tip + new Vector3(0, 0.04f, 0), 0.12f, 6, dice.Any([Toxic, Arc])));
        }
    }

    static void BuildLid(MeshBuilder b, Palette colors, Random dice) => b.Within(new(0, 1.1f, 0), 0, _ =>
    {
        // Starting at -0.4 puts the middle of the 0.8 thick lid at the origin, about which it is
        // tilted. The trefoil lies on its top at 0.4. The concrete heap is added outside Within
        // and stays level.
        b.Vessel(new(0, -0.4f, 0), 14, (0, 0, Soot), (2.3f, 0, Soot), (2.3f, 0.7f, Red), (1.6f, 0.8f, Steel), (0, 0.8f, Steel));
        b.Trefoil(new(0, 0.4f, 0), 1.45f);
        for (var i = 0; i < 14; i++) b.Cone(Directions.OnGround(i * 360f / 14) * 1.95f, 0.13f, 0.13f, 0.55f, 5, Iron);
    }, pitch: -32, roll: 8).Blob(new(0, 0.4f, 0.9f), new(1.8f, 1.2f, 1.1f), Concrete, 3, 0.25f);

    static void BuildShield(MeshBuilder b, Palette colors, Random dice)
    {
        // The slabs stand at x -1.8, -0.6, 0.6 and 1.8. The limit of 2 leaves room for rounding in
        // the float steps, so the fourth is not lost.
        for (var x = -1.8f; x < 2; x += 1.2f)
        {
            var height = dice.Between(2.2f, 3.4f);
            b.Stand(new(x, 0, 0), new(1.2f, height, 1), dice.Vary(Concrete, 0.08f));
            foreach (var side in Sides)
                b.Rod(new(x + side * 0.3f, height, 0), new(x + side * 0.4f, height + 0.6f, dice.Between(-0.4f, 0.4f)), 0.04f, Rust, 3);
        }
        // The band is 0.04 longer and deeper than the row of slabs, so it stands 0.02 proud and
        // its faces do not flicker against theirs.
        b.Stand(new(0, 1.3f, 0), new(4.84f, 0.45f, 1.04f), Red).Stand(default, new(4.9f, 0.4f, 1.2f), Iron);
    }

    static void BuildRubble(MeshBuilder b, Palette colors, Random dice)
    {
        // Blocks 1 wide at steps of 0.65 overlap into one heap. The middle one is red.
        for (var i = 0; i < 5; i++)
            b.Within(new(i * 0.65f - 1.3f, 0.25f, dice.Between(-0.2f, 0.2f)), dice.Next(90), _ =>
                b.Box(default, new(1, 0.75f, 0.9f), i == 2 ? Red : dice.Vary(Concrete, 0.12f)), roll: dice.Between(-25, 25));
        b.Rod(new(0.3f, 0.5f, 0), new(0.9f, 1.1f, 0.3f), 0.04f, Rust, 3);
    }

    static void BuildGraphite(MeshBuilder b, Palette colors, Random dice) => b.Within(new(0, 0.08f, 0), 0, _ => b
        .Bare(_ => b.Box(default, new(0.5f, 0.3f, 0.38f), Soot.Shade(1.5f)))
        .Bare(_ => b.Disc(new(0, 0.16f, 0), 0.12f, 6, Iron)), roll: dice.Between(-20, 20));

    static void BuildBoiler(MeshBuilder b, Palette colors, Random dice)
    {
        b.Vessel(default, 12, (1.2f, 0, Iron), (1.2f, 0.4f, Iron), (1, 0.4f, Iron), (1, 1.8f, White), (1.2f, 2.2f, Blue), (1.2f, 3, White),
            (0.8f, 3.5f, White), (0.25f, 3.7f, White), (0.25f, 3.95f, Iron), (0, 3.9f, Soot));
        // The pipes start inside the shell, whose radius is 1 at that height, so their open ends
        // are hidden.
        foreach (var side in Sides)
            b.Pipe(0.22f, side < 0 ? Red : Blue, new(side * 0.45f, 1.5f, -0.7f), new(side * 0.45f, 1.5f, -1.3f),
                new(side * 0.45f, 0.1f, -1.4f),
                new(side * 0.45f, 0.1f, -4.2f));
    }

    static void BuildCoolingTower(MeshBuilder b, Palette colors, Random dice)
    {
        const int sides = 20;
        var shell = Concrete.Shade(1.15f);
        b.Vessel(default, sides, (4.35f, 0, Concrete), (4.35f, 0.4f, Concrete), (4.1f, 0.4f, Concrete), (4.1f, 0.2f, Iron));
        b.Lit(_ => b.Vessel(default, sides, (4.1f, 0.2f, Arc), (3.3f, 0.2f, Teal), (3.3f, 1.3f, Arc.Shade(0.8f))), 0.85f);
        // The outline begins under the shell, climbs past the waist at 4.9 to the lip, then turns
        // inward and down to a floor at 5. The tower is therefore hollow only at its top.
        b.Bare(_ => b.Vessel(default, sides, (3.2f, 1.3f, Iron), (3.85f, 1.3f, Iron), (3.7f, 1.6f, shell.Shade(0.8f)), (3.1f, 2.7f, shell),
            (2.6f, 3.9f, shell.Shade(0.96f)), (2.38f, 4.9f, shell), (2.38f, 5.45f, Red), (2.46f, 6, White), (2.62f, 6.55f, Red),
            (2.4f, 6.55f, Snow), (2.15f, 5, Concrete), (0, 5, Steel)));
        // Each of the 20 feet sends two struts 9 degrees to either side. As the feet are 18
        // degrees apart, one's right strut ends where the next one's left does, which closes the
        // zigzag.
        for (var i = 0; i < sides; i++)
            foreach (var side in Sides)
                b.Beam(Directions.OnGround(i * 18) * 4.1f + new Vector3(0, 0.3f, 0),
                    Directions.OnGround(i * 18 + side * 9) * 3.72f + new Vector3(0, 1.35f, 0), 0.15f, Concrete);
        for (var i = 0; i < 4; i++)
            b.Lit(_ => b.Box(Directions.OnGround(45 + i * 90) * 2.55f + new Vector3(0, 6.65f, 0), new(0.22f), Alarm));
    }

    static void BuildSprayPond(MeshBuilder b, Palette colors, Random dice)
    {
        // One side value places a long wall along z and a short wall, nozzle and splash along x.
        // The walls leave 6.4 by 3.4 inside, the size of the water mat, and the splashes lie 0.02
        // above it.
        foreach (var side in Sides)
            b.Stand(new(0, 0, side * 1.85f), new(7, 0.55f, 0.3f), Concrete).Stand(new(side * 3.35f, 0, 0), new(0.3f, 0.55f, 3.4f), Concrete)
                .Cone(new(side * 1.7f, 0.3f, 0), 0.2f, 0.08f, 0.5f, 6, Copper)
                .Lit(_ => b.Splash(new(side * 1.7f, 0.32f, 0), 1.2f, 1.1f, Arc.Shade(0.85f), dice), 0.7f);
        b.Lit(_ => b.Mat(new(0, 0.3f, 0), 6.4f, 3.4f, Teal), 0.6f).Pipe(0.13f, Iron, new(-3.3f, 0.4f, 0), new(3.3f, 0.4f, 0));
    }

    static void BuildTurbine(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(11, 0.4f, 2.8f), Iron);
        foreach (var side in Sides) b.Hazard(new(0, 0.012f, side * 1.7f), 11, 0.4f);
        // Heights in these two lying outlines are distances along x from their start: the first
        // casing covers -5.4 to -1 and the second 1.5 to 5.4. Changing them moves the gap in which
        // the rotor turns.
        b.Lying(new(-5.4f, 1.35f, 0), _ => b.Vessel(default, 12, (0, 0, Steel), (0.6f, 0, Steel), (0.8f, 1.4f, Steel), (1.05f, 1.4f, Iron),
            (1.05f, 1.6f, Iron), (0.9f, 1.6f, Iron), (1.25f, 3.4f, Yellow), (1.4f, 3.4f, Iron), (1.4f, 3.6f, Iron), (1.3f, 3.6f, Iron),
            (1.3f, 4.4f, Yellow), (0, 4.4f, Soot)));
        b.Lying(new(1.5f, 1.35f, 0), _ => b.Vessel(default, 12, (0, 0, Iron), (0.9f, 0, Copper), (1.25f, 0.3f, Blue), (1.25f, 1.5f, Blue),
            (1.25f, 1.9f, White), (1.25f, 3.1f, Blue), (0.6f, 3.4f, Blue), (0.6f, 3.9f, Red), (0, 3.9f, Red)));
        b.Pipe(0.26f, White, new(-4.6f, 1.8f, 0), new(-4.6f, 2.7f, 0), new(-2.6f, 2.7f, 0), new(-2.6f, 2, 0));
        b.Stand(new(3.2f, 0.4f, -1.2f), new(1.4f, 0.8f, 0.4f), Steel).Indicators(new(3.2f, 0.95f, -1.4f), 5, dice);
    }

    static void BuildSpareRotor(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(3, 0.14f, 1.7f), Iron);
        foreach (var side in Sides) b.Stand(new(side * 1.2f, 0, 0), new(0.35f, 1, 1.3f), Orange, 0.5f);
        b.Within(new(0, 1.1f, 0), 0, BuildRotor);
    }

    static void BuildRotor(MeshBuilder b)
    {
        b.Rod(new(-1.3f, 0, 0), new(1.4f, 0, 0), 0.25f, Iron);
        // i % 3 picks one of three wheels, at x -0.7, -0.05 and 0.6, with blades of 0.85, 0.69 and
        // 0.53. Each wheel gets 12 blades 30 degrees apart, set off by 10 degrees from its
        // neighbour.
        for (var i = 0; i < 36; i++)
            b.Within(new(i % 3 * 0.65f - 0.7f, 0, 0), 0, _ =>
                b.Within(new(0, 0.6f, 0), 55, _ =>
                    b.Lit(_ => b.Box(default, new(0.42f, 0.85f - i % 3 * 0.16f, 0.04f), White), RoomLight)), pitch: i * 10);
    }

    /// <summary>
    /// Three cones 0.28 high at steps of 0.26 overlap slightly and reach 0.8 above the foot. The
    /// ends of the portal's wires count on that height.
    /// </summary>
    static void Insulator(MeshBuilder b, Vector3 foot)
    {
        for (var i = 0; i < 3; i++) b.Bare(_ => b.Cone(foot + new Vector3(0, i * 0.26f, 0), 0.22f, 0.06f, 0.28f, 6, Copper));
    }

    static void BuildTransformer(MeshBuilder b, Palette colors, Random dice)
    {
        var paint = Color.Rgb(0x7C9A94);
        b.Stand(default, new(3.9f, 0.25f, 2.7f), Concrete).Stand(new(0, 0.25f, 0), new(2.9f, 1.8f, 1.7f), paint);
        for (var i = -4; i <= 4; i++) b.Stand(new(i * 0.3f, 0.5f, -1.05f), new(0.12f, 1.25f, 0.5f), paint.Shade(0.8f));
        for (var i = -1; i <= 1; i++) Insulator(b, new(i * 0.9f, 2.05f, -0.2f));
        b.Pipe(0.38f, Red, new(-1.2f, 2.4f, 0.75f), new(1.2f, 2.4f, 0.75f)).Stand(new(1.65f, 0.25f, 0), new(0.45f, 1.4f, 1), Yellow);
        // The radiator fins end at z -1.3, so the sign hangs 0.01 in front of them, with the bolt
        // raised 0.03 off the yellow.
        b.Upright(new(0, 1.15f, -1.31f), _ => b.Lit(_ => b.Mat(default, 1, 1.1f, Yellow).Flat(bolt, 0.03f, Soot), 0.4f));
    }

    static void BuildBreakers(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(3.6f, 0.5f, 0.8f), Iron).Upright(new(0, 0.25f, -0.4f), _ => b.Hazard(default, 3.6f, 0.35f));
        for (var i = -1; i <= 1; i++) Insulator(b, new(i * 1.3f, 0.5f, 0));
    }

    static void BuildPortal(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides) b.Lattice(new(side * 2.8f, 0, 0), 0.7f, 0.4f, 4.2f, 4, Steel, 0.1f);
        b.Box(new(0, 4.1f, 0), new(6.2f, 0.25f, 0.3f), Red);
        for (var i = -1; i <= 1; i++)
        {
            Insulator(b, new(i * 1.3f, 3.2f, 0));
            // The wire's points are the insulator tops of the other pieces: 2.05 + 0.8 = 2.85 at z
            // -2.8 - 0.2 = -3 on the transformer, and 0.5 + 0.8 = 1.3 at z -9.8 on the breakers.
            // Moving those insulators means changing these numbers.
            b.Pipe(0.03f, Soot, new(i * 1.3f, 3.2f, 0), new(i * 0.9f, 2.85f, -3), new(i * 1.3f, 1.3f, -9.8f));
        }
    }

    /// <summary>
    /// A band takes the colour of the point that ends it, so the stripes follow the list upward.
    /// Past the rim at 8 the outline sinks to a point at 7, which makes a dark mouth.
    /// </summary>
    static void BuildChimney(MeshBuilder b, Palette colors, Random dice) => b
        .Vessel(default, 12, (1.55f, 0, Rust), (1.5f, 1.4f, Brickwork.Color), (1.25f, 1.6f, Concrete), (1.15f, 3.2f, Brickwork.Color),
            (1.08f, 4.4f, White), (1, 5.6f, Red), (0.93f, 6.8f, White), (0.86f, 8, Red), (0.66f, 8, Soot), (0, 7, Soot))
        .Lit(_ => b.Stand(new(0, 0.3f, -1.35f), new(0.7f, 0.6f, 0.4f), Molten));
}
