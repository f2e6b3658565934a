/*
 * Builds the furniture of the halls as static Piece values, a build method plus a Box for its
 * footprint. Table and Monitor are shared helpers, also open to other classes. They return the
 * builder, so further parts can be chained to them. What stands on a table is placed at y = 0.8,
 * so the height of Table can't change without changing its callers.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.SecretPlant.PlantColors;

namespace Game.Content.Maps.SecretPlant;

/// <summary>What stands inside the plant's buildings.</summary>
static class Furniture
{
    public static readonly Piece Rack = new Piece(BuildRack) { Variants = 4 }.Box(3.2f, 2, 1);
    public static readonly Piece Lockers = new Piece(BuildLockers).Box(2.4f, 1.9f, 0.6f);
    public static readonly Piece Switchboard = new Piece(BuildSwitchboard) { FacesCamera = true, Variants = 3 }.Box(2.7f, 1.9f, 0.8f);
    public static readonly Piece Workbench = new Piece(BuildWorkbench).Box(2.4f, 0.85f, 1);
    public static readonly Piece Lathe = new Piece(BuildLathe).Box(3, 1.6f, 1.1f);
    public static readonly Piece Desk = new Piece(BuildDesk) { Variants = 3 }.Box(2, 0.8f, 1);
    public static readonly Piece ControlDesk = new Piece(BuildControlDesk).Box(3, 0.9f, 1.1f);
    public static readonly Piece Bunk = new Piece(BuildBunk).Box(2.1f, 0.6f, 1);

    public static readonly Fence Partition = Fences.Wall(new(White, Pattern.Panels), 2.1f, Teal, 0.25f);

    /// <summary>A top 0.8 high on two cabinets.</summary>
    public static MeshBuilder Table(MeshBuilder b, float width, Color top, Color cabinets)
    {
        // Cabinets are 0.6 wide and set in by 0.35, which lets the top overhang by 0.05. For a
        // width of 2 they are centred at ±0.65 and end at ±0.95.
        foreach (var side in Sides) b.Stand(new(side * (width / 2 - 0.35f), 0, 0), new(0.6f, 0.7f, 0.85f), cabinets);
        return b.Stand(new(0, 0.7f, 0), new(width, 0.1f, 1), top);
    }

    /// <summary>
    /// The lit screen ends at z = -0.24 and the casing at about -0.225, so the screen shows through
    /// the front instead of being buried.
    /// </summary>
    public static void Monitor(MeshBuilder b, Vector3 foot, Color screen) => b
        .Stand(foot, new(0.6f, 0.48f, 0.45f), Concrete, 0.9f)
        .Lit(_ => b.Stand(foot + new Vector3(0, 0.08f, -0.2f), new(0.46f, 0.33f, 0.08f), screen));

    static void BuildRack(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var (x, z) in Corners) b.Stand(new(x * 1.55f, 0, z * 0.45f), new(0.1f, 2, 0.1f), Blue);
        // Shelves lie at 0.1, 0.8 and 1.5. The limit of 1.6 leaves room for rounding in the float
        // steps.
        for (var y = 0.1f; y < 1.6f; y += 0.7f)
        {
            b.Stand(new(0, y, 0), new(3.2f, 0.1f, 1), Orange);
            // Goods stand on the shelf, 0.1 above y, and are at most 0.55 high, which leaves 0.05
            // below the next shelf. Timber is listed twice to make it likelier.
            for (var i = 0; i < 4; i++)
                b.Stand(new(i * 0.75f - 1.12f, y + 0.1f, 0), new(0.62f, dice.Between(0.3f, 0.55f), 0.75f),
                    dice.Any([Timber, Timber, Olive, White]));
        }
    }

    static void BuildLockers(MeshBuilder b, Palette colors, Random dice)
    {
        // Lockers are 0.56 wide at steps of 0.6, which leaves a dark slit of 0.04 between the
        // doors.
        for (var i = 0; i < 4; i++)
            b.Stand(new(i * 0.6f - 0.9f, 0, 0), new(0.56f, 1.9f, 0.6f), dice.Vary(Teal, 0.12f))
                .Upright(new(i * 0.6f - 0.9f, 1.5f, -0.3f), _ => b.Mat(default, 0.34f, 0.2f, Soot));
    }

    static void BuildSwitchboard(MeshBuilder b, Palette colors, Random dice)
    {
        for (var x = -0.9f; x < 1; x += 0.9f)
        {
            b.Stand(new(x, 0, 0), new(0.86f, 1.9f, 0.8f), dice.Vary(Steel, 0.08f))
                .Stand(new(x, 0.9f, -0.38f), new(0.72f, 0.85f, 0.06f), Soot);
            // The three rows, at 1.08, 1.33 and 1.58, fit the dark panel that spans 0.9 to 1.75.
            // Their z of -0.41 is the front of that panel.
            for (var row = 0; row < 3; row++) b.Indicators(new(x, 1.08f + row * 0.25f, -0.41f), 3, dice);
        }
        b.Upright(new(0, 0.3f, -0.4f), _ => b.Hazard(default, 2.6f, 0.25f));
    }

    static void BuildWorkbench(MeshBuilder b, Palette colors, Random dice) => Table(b, 2.4f, Timber, Iron)
        .Stand(new(-0.6f, 0.8f, 0.1f), new(0.7f, 0.25f, 0.35f), Red)
        .Stand(new(0.85f, 0.8f, -0.25f), new(0.3f, 0.25f, 0.45f), Blue)
        .Beam(new(0, 0.83f, -0.3f), new(0.3f, 0.83f, 0.25f), 0.08f, Steel);

    static void BuildLathe(MeshBuilder b, Palette colors, Random dice) => Table(b, 3, Iron, Teal)
        .Stand(new(-1, 0.8f, 0), new(1, 0.85f, 1), Teal, 0.9f)
        .Stand(new(1.1f, 0.8f, 0), new(0.5f, 0.8f, 0.6f), Teal, 0.8f)
        .Rod(new(-0.5f, 1.3f, 0), new(1, 1.3f, 0), 0.16f, Copper)
        .Wheel(new(-0.4f, 1.3f, 0), 0.34f, 0.2f, Steel, Iron)
        .Indicators(new(-1, 1.2f, -0.5f), 3, dice);

    static void BuildDesk(MeshBuilder b, Palette colors, Random dice)
    {
        // Table is built first, as the argument, and hands its builder on to Monitor.
        Monitor(Table(b, 2, Timber, Timber.Shade(0.7f)), new(-0.4f, 0.8f, 0.15f), Toxic);
        b.Mat(new(0.3f, 0.8f, -0.1f), 0.35f, 0.45f, White).Stand(new(0.75f, 0.8f, 0.2f), new(0.3f, 0.16f, 0.25f), Red, 0.7f);
        // The chair is grouped so that seat, foot and back turn together. It stands at z = -0.9,
        // outside the box of Desk, which ends at 0.5 from the centre.
        b.Within(new(0, 0, -0.9f), dice.Between(-50, 50), _ => b
            .Cone(default, 0.25f, 0.05f, 0.35f, 5, Soot)
            .Stand(new(0, 0.35f, 0), new(0.55f, 0.1f, 0.55f), Red)
            .Stand(new(0, 0.45f, -0.25f), new(0.55f, 0.45f, 0.08f), Red));
    }

    static void BuildControlDesk(MeshBuilder b, Palette colors, Random dice)
    {
        Table(b, 3, Iron, Steel);
        for (var i = -1; i <= 1; i++) Monitor(b, new(i * 0.9f, 0.8f, 0.25f), i == 0 ? Alarm : Arc);
        // The pitch of 90 lays the row of indicators, upright elsewhere, flat on the desk top in
        // front of the monitors.
        b.Within(new(0, 0.8f, -0.28f), 0, _ => b.Indicators(default, 12, dice), pitch: 90);
    }

    /// <summary>
    /// Mattress and pillow both rest on the base at 0.35. The mattress starts at x = -0.5 and the
    /// pillow ends at about -0.53, so they don't overlap.
    /// </summary>
    static void BuildBunk(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(2.1f, 0.35f, 1), Iron)
        .Stand(new(0.25f, 0.35f, 0), new(1.5f, 0.18f, 0.96f), dice.Any([Olive, Red]))
        .Stand(new(-0.75f, 0.35f, 0), new(0.45f, 0.22f, 0.8f), White, 0.85f);
}
