/*
 * Builds the office furniture as static Piece values, in the same way as Furniture, whose Table it
 * uses for the director's desk. Chair and Sheet are the shared parts, for seats around the desk
 * and the board table and for loose paper on tables and floor. Flat things are stacked by small
 * steps in height, so that no two of them share a plane.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.SecretPlant.Furniture;
using static Game.Content.Maps.SecretPlant.PlantColors;

namespace Game.Content.Maps.SecretPlant;

/// <summary>The furniture of the head office.</summary>
static class Offices
{
    public static readonly Piece DirectorsDesk = new Piece(BuildDirectorsDesk).Box(3.4f, 0.8f, 1);
    public static readonly Piece BoardTable = new Piece(BuildBoardTable).Box(4.4f, 0.8f, 1.5f);
    public static readonly Piece FilingCabinets = new Piece(BuildFilingCabinets).Box(2.1f, 1.7f, 0.7f);
    public static readonly Piece Chart = new Piece(BuildChart).Box(2.4f, 2.1f, 0.2f);
    public static readonly Piece PotPlant = new Piece(BuildPotPlant).Round(0.6f, 0.6f);
    /// <summary>
    /// It has no Box or Round, unlike the pieces above, because the sheets lie flat on the floor.
    /// </summary>
    public static readonly Piece Dossiers = new(BuildDossiers) { Variants = 4 };

    static readonly Color mahogany = Color.Rgb(0xB8683C);

    /// <summary>
    /// The upper mat is 0.3 smaller each way, which leaves a yellow border 0.15 wide.
    /// </summary>
    public static Piece Carpet(float width, float depth, Color color) => new((b, _, _) => b
        .Mat(new(0, 0.004f, 0), width, depth, Yellow.Shade(0.7f))
        .Mat(new(0, 0.008f, 0), width - 0.3f, depth - 0.3f, color));

    /// <summary>
    /// The back is at positive z, so a chair with a yaw of 0 faces negative z and one with 180
    /// faces the other way.
    /// </summary>
    static void Chair(MeshBuilder b, Vector3 foot, float yaw, float scale = 1) => b.Within(foot, yaw, _ => b
        .Stand(default, new(0.55f, 0.45f, 0.55f), Red)
        .Stand(new(0, 0.45f, 0.24f), new(0.55f, 0.5f, 0.12f), Red.Shade(0.8f)), scale: scale);

    static void Sheet(MeshBuilder b, Vector3 at, Random dice) =>
        b.Within(at, dice.Between(-20, 20), _ => b.Mat(default, 0.34f, 0.44f, White));

    static void BuildDossiers(MeshBuilder b, Palette colors, Random dice)
    {
        // Sheets may overlap, so each lies 0.001 above the one before. The lowest, at 0.016, is
        // still above a Carpet, whose top is at 0.008.
        for (var i = 0; i < 5; i++) Sheet(b, new(dice.Between(-1, 1), 0.016f + i * 0.001f, dice.Between(-0.6f, 0.6f)), dice);
    }

    static void BuildDirectorsDesk(MeshBuilder b, Palette colors, Random dice)
    {
        Table(b, 3.4f, mahogany, mahogany.Shade(0.8f)).Mat(new(0, 0.8f, 0), 1.6f, 0.75f, Olive);
        Sheet(b, new(0, 0.81f, 0), dice);
        for (var i = 0; i < 2; i++)
            b.Stand(new(0.98f + i * 0.44f, 0.8f, 0), new(0.36f, 0.16f, 0.34f), i == 0 ? Red : White, 0.7f)
                .Stand(new(0.98f + i * 0.44f, 0.96f, 0.04f), new(0.42f, 0.08f, 0.12f), Soot);
        b.Cone(new(-1.25f, 0.8f, 0), 0.06f, 0.06f, 0.4f, 4, Yellow).Lit(_ => b.Cone(new(-1.25f, 1.15f, 0), 0.32f, 0.14f, 0.22f, 6, Sludge));
        Chair(b, new(0, 0, 1), 0, 1.5f);
        // The visitors' chairs face the desk from the front, with yaws of 160 and 200, mirrored
        // about the middle.
        foreach (var side in Sides) Chair(b, new(side * 1.2f, 0, -1.1f), 180 - side * 20);
    }

    static void BuildBoardTable(MeshBuilder b, Palette colors, Random dice)
    {
        // The top starts at 0.66 and is 0.14 thick, so it ends at 0.8, where the sheets are laid.
        b.Stand(default, new(3.4f, 0.7f, 0.7f), Soot).Loaf(new(0, 0.66f, 0), new(4.4f, 0.14f, 1.5f), mahogany, 0.04f);
        foreach (var side in Sides)
            for (var x = -1.3f; x < 1.4f; x += 1.3f)
            {
                // The expression 90 - side * 90 gives 0 for the far side and 180 for the near one,
                // so both rows face the table. The dice then turn a chair by up to 20 degrees.
                Chair(b, new(x, 0, side * 1.05f), 90 - side * 90 + dice.Between(-20, 20));
                Sheet(b, new(x, 0.8f, side * 0.38f), dice);
            }
    }

    static void BuildFilingCabinets(MeshBuilder b, Palette colors, Random dice)
    {
        for (var x = -0.7f; x < 0.8f; x += 0.7f)
        {
            b.Stand(new(x, 0, 0), new(0.66f, 1.7f, 0.7f), dice.Vary(Olive, 0.1f));
            for (var y = 0.35f; y < 1.6f; y += 0.5f)
                b.Upright(new(x, y, -0.35f), _ => b.Mat(default, 0.54f, 0.4f, Steel).Mat(new(0, 0.01f, 0), 0.24f, 0.08f, Soot));
            b.Stand(new(x, 1.7f, 0), new(0.4f, dice.Between(0.1f, 0.3f), 0.5f), dice.Any([White, Blue, Red]));
        }
        // A drawer pulled out of the middle cabinet. It spans y = 0.65 to 1.03, about the height
        // of the second drawer front at 0.85, and reaches some 0.43 beyond the cabinet. The white
        // cap stands for the papers in it.
        b.Stand(new(0, 0.65f, -0.55f), new(0.54f, 0.38f, 0.45f), Steel, cap: White);
    }

    /// <summary>Output rose year after year, until the last.</summary>
    static void BuildChart(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(2.4f, 2.1f, 0.2f), mahogany)
        .Upright(new(0, 1.3f, -0.1f), _ => b.Lit(_ =>
        {
            b.Mat(default, 2.2f, 1.4f, White);
            // Index pairs a bar with its position, 0 to 4, which sets x and makes the last one
            // red. A mat is placed by its centre, so height / 2 - 0.6 keeps the feet on one line
            // at -0.6: a bar of 0.9 is centred at -0.15.
            foreach (var (year, height) in new[] { 0.45f, 0.65f, 0.9f, 1.15f, 0.2f }.Index())
                b.Mat(new(year * 0.4f - 0.8f, 0.01f, height / 2 - 0.6f), 0.3f, height, year < 4 ? Blue : Red);
        }, 0.7f));

    static void BuildPotPlant(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 0.24f, 0.34f, 0.5f, 6, White, Soot);
        // Six leaves, 60 degrees apart, lean by 35 and 60 degrees in turn, which gives an upper
        // and a lower ring.
        for (var i = 0; i < 6; i++)
            b.Within(new(0, 0.5f, 0), i * 60, _ =>
                b.Slab([new(0, 0), new(-0.2f, 0.5f), new(0, 0.9f), new(0.2f, 0.5f)], 0, 0.02f, dice.Vary(Sludge, 0.1f)),
                pitch: -35 - i % 2 * 25);
    }
}
