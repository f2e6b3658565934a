/*
 * Builds the plant's lorries, van, machines and rail vehicles. Each field joins a Build method to
 * a solid shape and, for some, lights or steam at points that match the mesh. Lorry is the common
 * base of the army truck, the tanker and the fire engine, and Underframe that of the three rail
 * vehicles; a builder calls its base first and then sets its load on the height where the base
 * ends. Changing either base therefore affects each vehicle that stands on it.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.SecretPlant.PlantColors;
using static Game.Content.Maps.SecretPlant.PlantEffects;

namespace Game.Content.Maps.SecretPlant;

/// <summary>What was left standing on the plant's streets and rails. All of it drives towards +x.</summary>
static class Vehicles
{
    static readonly Color windscreen = Color.Rgb(0x35506A);

    public static readonly Piece ArmyTruck = new Piece(BuildArmyTruck) { IsAligned = true }.Box(6, 2.3f, 2.3f);
    public static readonly Piece Tanker = new Piece(BuildTanker).Box(6, 2.3f, 2.3f).Alive(Pool(5, 0, Sodium, 2.8f));
    public static readonly Piece FireEngine = new Piece(BuildFireEngine).Box(6, 2.3f, 2.3f).Alive(Beacon(new(2, 2.45f, 0), Arc));
    public static readonly Piece Van = new Piece(BuildVan) { IsAligned = true, Variants = 5 }.Box(4, 1.8f, 1.9f);
    public static readonly Piece Forklift = new Piece(BuildForklift).Box(2.2f, 2, 1.3f).Alive(Beacon(new(-0.3f, 2.2f, 0), Molten));
    /// <summary>
    /// Two solid shapes: a box for the body and a round one for the bucket, 5.2 ahead. The arm
    /// between them passes overhead and has none. If the bucket moves in the mesh, the round shape
    /// has to follow.
    /// </summary>
    public static readonly Piece Excavator = new Piece(BuildExcavator).Box(3.6f, 2.4f, 2.8f).Round(1.2f, 0.9f, 5.2f);
    public static readonly Piece TankWagon = new Piece(BuildTankWagon) { Variants = 4 }.Box(7.4f, 2.7f, 2.3f);
    public static readonly Piece CaskWagon = new Piece(BuildCaskWagon).Box(7.4f, 2.5f, 2.3f);

    /// <summary>
    /// The steam rises at 2.9, just above the chimney, whose top is at 2.35 + 0.5, and the glow
    /// sits just ahead of the headlamp at x = 3.4.
    /// </summary>
    public static readonly Piece Shunter = new Piece(BuildShunter)
        .Box(7.4f, 2.8f, 2.3f)
        .Alive(Steam(new(1.8f, 2.9f, 0)) + Ambience.Glow(new(3.5f, 1.9f, 0), Sodium.Fade(0.5f), 1) + Pool(6, 0, Sodium, 3.4f));

    /// <summary>The chassis and the cab of a lorry, whose bed is 1 high and reaches from x = -3 to 1.</summary>
    public static void Lorry(MeshBuilder b, Color paint)
    {
        // The frame starts at 0.55 and is 0.45 high, which gives the bed its height of 1. The cab
        // begins at x = 1.15, so a load that ends at 1 just clears it.
        b.Stand(new(0, 0.55f, 0), new(6, 0.45f, 2), Iron).Stand(new(3, 0.5f, 0), new(0.25f, 0.3f, 2.3f), Steel);
        b.Stand(new(2.05f, 0.8f, 0), new(1.8f, 0.8f, 2.2f), paint).Stand(new(2, 1.6f, 0), new(1.65f, 0.6f, 2.1f), windscreen, 0.88f);
        b.Stand(new(1.97f, 2.2f, 0), new(1.55f, 0.12f, 1.95f), paint);
        foreach (var side in Sides)
        {
            foreach (var x in (float[])[-2.2f, -1.1f, 2]) b.Tyre(x, side * 1, 0.5f);
            b.Lit(_ => b.Box(new(2.95f, 1.15f, side * 0.75f), new(0.14f, 0.26f, 0.36f), Sodium));
        }
    }

    /// <summary>
    /// The centre is raised by the radius, so a wheel of any size touches the ground. The turn of
    /// 90 degrees points the axle across a vehicle that drives towards +x. It returns the builder,
    /// so calls can be chained.
    /// </summary>
    static void Tyre(this MeshBuilder b, float x, float z, float radius) =>
        b.Within(new(x, radius, z), 90, _ => b.Wheel(default, radius, 0.36f, Soot, Steel));

    static void BuildArmyTruck(MeshBuilder b, Palette colors, Random dice)
    {
        Lorry(b, Olive);
        b.Stand(new(-1, 1, 0), new(4, 0.5f, 2.3f), Olive.Shade(0.85f));
        for (var i = 0; i < 4; i++)
            b.Box(new(i - 2.5f, 2, 0), new(0.96f, 1, 2.25f), dice.Vary(Color.Rgb(0x8F9468), 0.08f), new Vector2(1, 0.7f));
        b.SnowCap(new(-1.2f, 2.5f, 0), 1.4f, 0.65f, dice);
    }

    static void BuildTanker(MeshBuilder b, Palette colors, Random dice)
    {
        Lorry(b, Orange);
        // Starts at the tail, x = -3, and is 4 long, which fills the bed exactly.
        b.Cistern(new(-3, 1.7f, 0), 4, 0.95f, White, Orange);
    }

    static void BuildFireEngine(MeshBuilder b, Palette colors, Random dice)
    {
        b.Bare(_ => Lorry(b, Red));
        b.Bare(_ => b.Stand(new(-1, 1, 0), new(4, 1.1f, 2.2f), Red));
        // The steel lockers are 2.26 deep against the body's 2.2, so one block shows on both
        // sides.
        for (var i = 0; i < 3; i++) b.Stand(new(i * 1.25f - 2.25f, 1.2f, 0), new(1, 0.7f, 2.26f), Steel);
        // The ladder is tipped 82 degrees from upright, so it lies almost flat along the roof,
        // from the tail to above the cab.
        b.Within(new(-3, 2.2f, 0), 90, _ => b.Ladder(default, 4.4f), pitch: 82);
    }

    static void BuildVan(MeshBuilder b, Palette colors, Random dice)
    {
        // Drawn once and kept, so that body, roof and rear panels share one colour.
        var paint = dice.Any([White, Teal, Olive, Blue]);
        b.Pillow(new(0, 0.78f, 0), new(4, 0.9f, 1.9f), paint, 0.12f, corner: 0.88f);
        b.Stand(new(-0.1f, 1.2f, 0), new(3.6f, 0.5f, 1.75f), windscreen, 0.9f).Stand(new(-0.15f, 1.7f, 0), new(3.3f, 0.12f, 1.62f), paint);
        // The glass above runs the whole length of the van. This slightly wider panel covers it
        // from x = -1.9 to 0.1, which leaves windows only towards the front.
        b.Stand(new(-0.9f, 1.2f, 0), new(2.05f, 0.52f, 1.8f), paint, 0.94f).SnowCap(new(-0.3f, 1.82f, 0), 1.2f, 0.65f, dice);
        b.Stand(new(0, 0.85f, 0), new(3.4f, 0.16f, 1.93f), Orange);
        foreach (var (x, z) in Corners) b.Tyre(x * 1.25f, z * 0.82f, 0.38f);
    }

    static void BuildForklift(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(new(-0.2f, 0.25f, 0), new(1.8f, 0.75f, 1.2f), Yellow, 0.9f).Stand(new(-0.5f, 1, 0), new(0.5f, 0.5f, 0.7f), Soot);
        b.Stand(new(-0.2f, 1.95f, 0), new(1.3f, 0.1f, 1.1f), Yellow);
        foreach (var (x, z) in Corners)
            b.Stand(new(x * 0.55f - 0.2f, 1, z * 0.48f), new(0.08f, 1, 0.08f), Soot).Tyre(x * 0.6f - 0.2f, z * 0.55f, 0.32f);
        foreach (var side in Sides)
            b.Stand(new(0.9f, 0, side * 0.35f), new(0.14f, 2.2f, 0.14f), Iron)
                .Stand(new(1.5f, 0.1f, side * 0.35f), new(1.2f, 0.07f, 0.16f), Steel);
    }

    static void BuildExcavator(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides) b.Pillow(new(0, 0.4f, side * 1.05f), new(3.7f, 0.8f, 0.7f), Soot, 0.3f, corner: 0.9f);
        b.Stand(new(-0.2f, 0.8f, 0), new(3, 0.9f, 2.3f), Orange).Upright(new(-0.2f, 1, -1.15f), _ => b.Hazard(default, 3, 0.3f));
        b.Lit(_ => b.Stand(new(0.5f, 1.7f, -0.5f), new(1.3f, 0.8f, 1.1f), Sodium, 0.85f), 0.8f);
        b.Stand(new(0.5f, 2.5f, -0.5f), new(1.3f, 0.12f, 1.1f), Orange).Stand(new(-1.1f, 1.7f, 0), new(1, 0.25f, 1.8f), Iron);
        // The first beam rises to about 3.4 and the second comes down to 0.9, the top of the
        // bucket, so the ends have to be changed together.
        b.Beam(new(0.8f, 1.4f, 0.5f), new(3.2f, 3.4f, 0.2f), 0.5f, Orange).Beam(new(3, 3.5f, 0.2f), new(5.2f, 0.9f, 0), 0.38f, Orange);
        b.Beam(new(1.4f, 2.5f, 0.4f), new(2.9f, 3.9f, 0.2f), 0.14f, Steel).Stand(new(5.2f, 0, 0), new(0.8f, 0.9f, 1), Iron, 1.4f);
    }

    static void Underframe(MeshBuilder b)
    {
        // The frame's top is at 0.65 + 0.3 = 0.95, the height at which the cask boxes and the
        // shunter's body start. The dark beam is 8 long and sticks out 0.3 at each end as buffers.
        b.Stand(new(0, 0.65f, 0), new(7.4f, 0.3f, 2.3f), Iron).Stand(new(0, 0.6f, 0), new(8, 0.2f, 0.3f), Soot);
        foreach (var (x, z) in Corners)
        {
            b.Tyre(x * 2.9f, z * 0.85f, 0.42f);
            b.Tyre(x * 1.9f, z * 0.85f, 0.42f);
        }
    }

    static void BuildTankWagon(MeshBuilder b, Palette colors, Random dice)
    {
        Underframe(b);
        b.Cistern(new(-3.5f, 1.9f, 0), 7, 1.05f, dice.Any([Iron, Rust, White]), Yellow);
        b.Ladder(new(1.2f, 0.5f, -1.15f), 2.2f);
    }

    static void BuildCaskWagon(MeshBuilder b, Palette colors, Random dice)
    {
        Underframe(b);
        foreach (var side in Sides)
        {
            // The box starts at 0.95 and is 1.5 high, so the trefoil at 2.45 lies on its lid. With
            // centres 3.5 apart and a length of 2.8, the boxes leave a gap of 0.7.
            b.CladBox(new(side * 1.75f, 0.95f, 0), new(2.8f, 1.5f, 2), Sheets(White), dice).Trefoil(new(side * 1.75f, 2.45f, 0), 0.8f);
            b.Lit(_ => b.Stand(new(side * 1.75f, 2, 0), new(2.86f, 0.1f, 2.06f), Toxic));
        }
    }

    static void BuildShunter(MeshBuilder b, Palette colors, Random dice)
    {
        Underframe(b);
        b.CladBox(new(1, 0.95f, 0), new(4.8f, 1.4f, 1.6f), new(Red, Pattern.Boards with { Width = 0.8f }), dice);
        b.Stand(new(-2.4f, 0.95f, 0), new(2, 2, 2.2f), Red).Stand(new(-2.4f, 2.95f, 0), new(2.3f, 0.2f, 2.4f), White, 0.8f);
        // The stripe is 0.06 wider than the bonnet and so shows on both its sides. The cab is
        // wider still and hides it, except for a sliver at the back.
        b.Stand(new(0, 1.3f, 0), new(6.86f, 0.2f, 1.66f), Yellow).Cone(new(1.8f, 2.35f, 0), 0.25f, 0.3f, 0.5f, 8, Soot);
        b.Cone(new(0.2f, 2.35f, 0), 0.6f, 0.6f, 0.1f, 10, Iron).Railing(new(-1.3f, 0.95f, -1.08f), new(3.5f, 0.95f, -1.08f), 0.7f);
        b.Lit(_ => b.Box(new(-2.4f, 2.4f, 0), new(1.4f, 0.6f, 2.24f), Sodium).Box(new(3.4f, 1.9f, 0), new(0.2f, 0.4f, 0.5f), Sodium));
    }
}
