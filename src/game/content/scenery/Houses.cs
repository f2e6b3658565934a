/*
 * Builds a house from a HousePlan in two separate meshes that share one origin: House makes floor,
 * furniture, walls and door, HouseRoof all that lies above. House calls Wall once per side; Wall
 * fills in the pieces around its gaps and hands each gap to Window or Frame. Both meshes seed
 * their own Random from the plan, so the same plan and palette give the same house again.
 * ChimneyTop repeats the measures of HouseRoof to say where smoke starts, and the two must change
 * together.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>Houses that can be entered.</summary>
public static class Houses
{
    /// <summary>
    /// Height of the slab's top. The boards end at 0.165, and Furniture starts from 0.17 to stand
    /// clear of them.
    /// </summary>
    const float Floor = 0.14f;

    /// <summary>A gap in a wall, from its middle along the wall.</summary>
    readonly record struct Gap(float At, float Width, float Foot, float Top);

    /// <summary>
    /// A foot of 0 is what marks a gap as a door in Wall; windows have a foot above 0.
    /// </summary>
    static readonly Gap frontDoor = new(0, HousePlan.DoorWidth, 0, 2.15f);

    /// <summary>Walls, floor and furniture, all but the roof.</summary>
    public static MeshBuilder House(this MeshBuilder b, Palette colors, HousePlan plan)
    {
        // Furniture draws from these dice before the floorboards do; swapping the two would change
        // the colours of both.
        var dice = new Random(plan.Seed);
        float x = plan.Width / 2, z = plan.Depth / 2;
        // Dust is a setting of the caller's builder: it is kept here, switched off for the whole
        // house and given back before the return.
        var dust = b.Dust;
        b.Dust = null; // the rooms are swept
        Furniture(b, colors, dice, x, z);
        b.Box(new(0, Floor / 2, 0), new(plan.Width + 0.5f, Floor, plan.Depth + 0.5f), colors.Stone);
        for (var i = 0; i < 6; i++) // floorboards
        {
            var board = plan.Depth / 6;
            b.Box(new(0, Floor + 0.01f, -z + board * (i + 0.5f)), new(plan.Width - 0.3f, 0.03f, board - 0.03f),
                dice.Vary(colors.Wood, 0.07f));
        }

        // Windows are centred 31 percent of the width to either side: 2.48 for a width of 8, so
        // the opening runs from 1.905 to 3.055. Below a width of about 4.92 it would run into the
        // door, which ends at 0.95.
        var window = plan.Width * 0.31f;
        Wall(b, colors, plan, new(0, 0, -z), 0, plan.Width, [new(-window, 1.15f, 1, 2), frontDoor, new(window, 1.15f, 1, 2)]);
        // Each wall is turned so that its local -z faces outwards. At 180 degrees local x is
        // mirrored, so the back window at -window lies on the house's +x side, by the bed.
        Wall(b, colors, plan, new(0, 0, z), 180, plan.Width, [new(-window, 1.15f, 1, 2), frontDoor]);
        Wall(b, colors, plan, new(-x, 0, 0), 90, plan.Depth, [new(0, 1.3f, 1, 2)]);
        Wall(b, colors, plan, new(x, 0, 0), 270, plan.Depth, [new(0, 1.3f, 1, 2)]);
        // Posts thicker than the walls cover the corners, where the ends of two walls cross.
        foreach (var (sx, sz) in new[] { (-1, -1), (1, -1), (1, 1), (-1, 1) })
            b.Box(new(sx * x, HousePlan.WallHeight / 2, sz * z), new(0.36f, HousePlan.WallHeight, 0.36f),
                plan.HasTimber ? colors.DarkWood : colors.Stone);

        // An open door, its step, and a mat.
        b.Within(new(-HousePlan.DoorWidth / 2, 0, -z - 0.1f), 118, _ =>
        {
            b.Box(new(HousePlan.DoorWidth / 4, 1.1f, 0), new(HousePlan.DoorWidth / 2, 1.95f, 0.09f), plan.Door);
            b.Box(new(HousePlan.DoorWidth / 4, 1.45f, 0), new(HousePlan.DoorWidth / 3.4f, 0.6f, 0.12f), plan.Door.Shade(1.2f));
            b.Box(new(HousePlan.DoorWidth / 2 - 0.12f, 1.05f, 0), new(0.08f, 0.08f, 0.2f), Color.Rgb(0xE8C35A));
        });
        b.Box(new(0, 0.06f, -z - 0.75f), new(2.3f, 0.12f, 0.95f), colors.Stone.Shade(1.05f));
        b.Box(new(0, 0.13f, -z - 0.7f), new(1.1f, 0.03f, 0.55f), Color.Rgb(0xA84B3C));
        if (plan.HasPorch)
            foreach (var side in new[] { -1, 1 })
                b.Box(new(side * 1.45f, 1.1f, -z - 1.35f), new(0.16f, 2.2f, 0.16f), colors.Trim);
        b.Dust = dust;
        return b;
    }

    /// <summary>
    /// Sweeps from the left end to the right: full wall up to a gap, a piece below it, a piece
    /// above it, then on from its right edge. Gaps must therefore be sorted by At and must not
    /// overlap. With a length of 8 and a first window from -3.055 to -1.905, the first piece runs
    /// from -4 to -3.055 and the next full one starts at -1.905.
    /// </summary>
    static void Wall(MeshBuilder b, Palette colors, HousePlan plan, Vector3 middle, float yaw, float length, Gap[] gaps) =>
    b.Within(middle, yaw, _ =>
    {
        const float thick = HousePlan.WallThickness, high = HousePlan.WallHeight;
        void Piece(float from, float to, float foot, float top)
        {
            // Leaves out empty pieces, such as the one below a door, where foot and top are both
            // 0.
            if (to - from > 0.01f && top - foot > 0.01f)
                b.Box(new((from + to) / 2, (foot + top) / 2, 0), new(to - from, top - foot, thick), plan.Wall, 1, plan.Wall.Shade(0.8f));
        }
        var at = -length / 2;
        foreach (var gap in gaps)
        {
            float left = gap.At - gap.Width / 2, right = gap.At + gap.Width / 2;
            Piece(at, left, 0, high);
            Piece(left, right, 0, gap.Foot);
            Piece(left, right, gap.Top, high);
            at = right;
            if (gap.Foot > 0) Window(b, colors, plan, gap);
            else Frame(b, plan.HasTimber ? colors.DarkWood : colors.Trim, gap, 0.14f);
        }
        Piece(at, length / 2, 0, high);
        if (plan.HasTimber)
        {
            // As thick as the wall but moved outwards, so beam and braces stand out by a few
            // hundredths and are buried on the inner side.
            b.Box(new(0, high - 0.1f, -0.05f), new(length, 0.2f, thick), colors.DarkWood);
            foreach (var side in new[] { -1, 1 })
                b.Within(new(side * length * 0.44f, high * 0.5f, -0.04f), 0,
                    _ => b.Box(Vector3.Zero, new(0.13f, high * 0.94f, thick), colors.DarkWood), 0, side * 9);
        }
    });

    static void Frame(MeshBuilder b, Color color, Gap gap, float width)
    {
        const float thick = HousePlan.WallThickness + 0.12f;
        var middle = (gap.Foot + gap.Top) / 2;
        // The posts stand outside the opening with their inner faces on its edge: for the door the
        // centre is at (1.9 + 0.14) / 2 = 1.02 and the face at 0.95. The top piece spans both
        // posts.
        foreach (var side in new[] { -1, 1 })
            b.Box(new(gap.At + side * (gap.Width + width) / 2, middle, 0), new(width, gap.Top - gap.Foot, thick), color);
        b.Box(new(gap.At, gap.Top + width / 2, 0), new(gap.Width + width * 2, width, thick), color);
    }

    static void Window(MeshBuilder b, Palette colors, HousePlan plan, Gap gap)
    {
        float middle = (gap.Foot + gap.Top) / 2, high = gap.Top - gap.Foot;
        // Only the glass glows, so it is drawn between these two settings, before the bars and the
        // frame.
        b.Glow = colors.Lamplight;
        b.Box(new(gap.At, middle, 0), new(gap.Width, high, 0.06f), colors.Glass);
        b.Glow = 0;
        b.Box(new(gap.At, middle, 0), new(0.07f, high, 0.12f), colors.Trim);
        b.Box(new(gap.At, middle, 0), new(gap.Width, 0.07f, 0.12f), colors.Trim);
        Frame(b, colors.Trim, gap, 0.1f);
        b.Box(new(gap.At, gap.Foot - 0.05f, -0.1f), new(gap.Width + 0.3f, 0.1f, 0.42f), colors.Trim);
        // A shutter begins 0.13 from the opening, just clear of the frame, which is 0.1 wide.
        foreach (var side in new[] { -1, 1 }) // shutters
            b.Box(new(gap.At + side * (gap.Width / 2 + 0.34f), middle, -0.16f), new(0.42f, high + 0.08f, 0.07f), plan.Roof.Shade(0.95f));
        // A box of flowers.
        b.Box(new(gap.At, gap.Foot - 0.2f, -0.32f), new(gap.Width * 0.95f, 0.2f, 0.24f), colors.DarkWood);
        for (var i = 0; i < 4; i++)
        {
            var x = gap.At + (i - 1.5f) * gap.Width * 0.24f;
            b.Box(new(x, gap.Foot - 0.03f, -0.32f), new(0.24f, 0.17f, 0.22f), colors.Bushes[i % colors.Bushes.Length]);
            // The seed shifts the colours from house to house. It must not be negative, as the
            // remainder would then be a negative index; Flowers and Bushes must not be empty.
            b.Box(new(x + 0.03f, gap.Foot + 0.08f, -0.34f), new(0.13f, 0.1f, 0.13f),
                colors.Flowers[(i + plan.Seed) % colors.Flowers.Length]);
        }
    }

    /// <summary>
    /// Here x and z are half the width and depth. Bed, table and cupboard are measured from the
    /// walls and move with them in a larger house; the rug stays near the middle.
    /// </summary>
    static void Furniture(MeshBuilder b, Palette colors, Random dice, float x, float z)
    {
        b.Within(new(0, Floor + 0.03f, 0), 0, _ =>
        {
            b.Box(new(0.4f, 0.01f, 0.1f), new(2.6f, 0.03f, 1.7f), Color.Rgb(0xB4503F), 1, Color.Rgb(0xC96850)); // rug
            b.Box(new(x - 1.15f, 0.25f, z - 1.4f), new(1.3f, 0.5f, 2), colors.DarkWood); // bed
            b.Box(new(x - 1.15f, 0.55f, z - 1.55f), new(1.2f, 0.16f, 1.6f), Color.Rgb(0x6D8FC0));
            b.Box(new(x - 1.15f, 0.58f, z - 0.62f), new(1, 0.18f, 0.4f), colors.Trim);
            b.Box(new(-x + 1.2f, 0.75f, z - 1.2f), new(1.5f, 0.1f, 0.95f), colors.Wood); // table
            foreach (var (tx, tz) in new[] { (-0.6f, -0.35f), (0.6f, -0.35f), (0.6f, 0.35f), (-0.6f, 0.35f) })
                b.Box(new(-x + 1.2f + tx, 0.36f, z - 1.2f + tz), new(0.1f, 0.72f, 0.1f), colors.DarkWood);
            b.Cone(new(-x + 1, 0.8f, z - 1.2f), 0.14f, 0.1f, 0.22f, 6, Color.Rgb(0xD8D0C0));
            b.Box(new(-x + 0.5f, 0.85f, -z + 1.1f), new(0.5f, 1.7f, 1.1f), dice.Vary(colors.DarkWood)); // cupboard
        });
    }

    /// <summary>The roof with its gables and chimney, for the same place as the house.</summary>
    public static MeshBuilder HouseRoof(this MeshBuilder b, Palette colors, HousePlan plan)
    {
        const int rows = 6;
        // Its own dice, so the roof can be built without House having run first.
        var dice = new Random(plan.Seed + 1);
        const float foot = HousePlan.WallHeight;
        float half = plan.Depth / 2, rise = half * HousePlan.RoofSlope, over = 0.55f;
        var slope = MathF.Atan(HousePlan.RoofSlope) * 180 / MathF.PI;
        // Length of a slope from the ridge to the overhanging eaves. A depth of 6 gives half = 3,
        // rise = 1.86, a slope of about 31.8 degrees and a length of 3.55 / cos(31.8) = about
        // 4.18.
        var length = (half + over) / MathF.Cos(slope * MathF.PI / 180);
        var wide = plan.Width + 2 * over;

        b.Roof(new(0, foot, 0), new(plan.Width + 0.1f, rise - 0.05f, plan.Depth), plan.Wall.Shade(0.9f),
            1, plan.HasTimber ? plan.Wall : plan.Wall.Shade(1.03f));
        foreach (var side in new[] { -1, 1 })
        {
            // Rows of tiles from the eaves to the ridge, each a little over the one below.
            b.Within(new(0, foot + rise, 0), side < 0 ? 0 : 180, _ =>
            {
                for (var i = 0; i < rows; i++)
                {
                    var row = length / rows;
                    // i = 0 is the row at the ridge. Rows overlap by 0.05, and every other one is
                    // raised by 0.015 so that the overlapping faces don't coincide.
                    b.Box(new(0, 0.09f + (rows - i) % 2 * 0.015f, -row * (i + 0.5f)), new(wide, 0.15f, row + 0.05f),
                        dice.Vary(plan.Roof, 0.06f));
                }
                b.Box(new(0, 0.02f, -length), new(wide + 0.06f, 0.2f, 0.14f), plan.Roof.Shade(0.62f));
                foreach (var edge in new[] { -1, 1 })
                    b.Box(new(edge * wide / 2, 0.06f, -length / 2), new(0.14f, 0.26f, length), colors.Trim.Shade(0.95f));
            }, -slope);
            // Here side means the gable end, not the slope. The glass lies 0.01 further out than
            // the larger trim, which shows as its border.
            b.Box(new(side * (plan.Width / 2 + 0.07f), foot + rise * 0.45f, 0), new(0.08f, 0.55f, 0.55f), colors.Glass);
            b.Box(new(side * (plan.Width / 2 + 0.06f), foot + rise * 0.45f, 0), new(0.08f, 0.72f, 0.72f), colors.Trim);
        }
        b.Box(new(0, foot + rise + 0.16f, 0), new(wide + 0.1f, 0.2f, 0.34f), plan.Roof.Shade(0.75f));

        var chimney = Color.Rgb(0xA6533F);
        // At 0.35 of the way from ridge to eaves the roof has 0.65 of its rise left, which is the
        // height used below. The shaft starts 0.15 under that and the cap ends 1.88 above it;
        // ChimneyTop uses the same factors with 1.9.
        var chimneyAt = new Vector3(plan.Width * 0.28f, 0, half * 0.35f);
        b.Box(chimneyAt + new Vector3(0, foot + rise * 0.65f + 0.8f, 0), new(0.85f, 1.9f, 0.85f), chimney);
        b.Box(chimneyAt + new Vector3(0, foot + rise * 0.65f + 1.78f, 0), new(1.02f, 0.2f, 1.02f), colors.Stone, 1, Color.Rgb(0x4A4440));

        // Only the porch's roof, sloping down from the front wall; its posts are made by House.
        if (plan.HasPorch)
            b.Within(new(0, 2.25f, -half - 0.1f), 0, _ => b.Box(new(0, 0, -0.75f), new(3.5f, 0.14f, 1.75f), plan.Roof.Shade(0.93f)), -14);
        if (plan.HasDormer)
        {
            var at = new Vector3(-plan.Width * 0.22f, foot + rise * 0.42f, -half * 0.62f);
            b.Box(at + new Vector3(0, 0.35f, 0.1f), new(1.4f, 1.1f, 1.3f), plan.Wall);
            b.Box(at + new Vector3(0, 0.4f, -0.56f), new(0.85f, 0.7f, 0.08f), colors.Trim);
            b.Box(at + new Vector3(0, 0.4f, -0.6f), new(0.65f, 0.5f, 0.08f), colors.Glass);
            // Turned by 90 degrees so that the small ridge runs from front to back and its gable
            // faces the front.
            b.Within(at + new Vector3(0, 0.88f, 0.15f), 90,
                _ => b.Roof(Vector3.Zero, new(1.9f, 0.6f, 1.9f), plan.Roof.Shade(1.05f), 1, plan.Wall));
        }
        return b;
    }

    /// <summary>The mouth of the chimney, seen from the house: smoke begins here.</summary>
    public static Vector3 ChimneyTop(HousePlan plan) =>
        new(plan.Width * 0.28f, HousePlan.WallHeight + plan.Depth / 2 * HousePlan.RoofSlope * 0.65f + 1.9f, plan.Depth / 2 * 0.35f);
}
