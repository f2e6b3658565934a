/*
 * Models the camp's kitchen props out of simple solids. Each public field wraps a build method or
 * lambda in a Piece, which the map then places by name. The static meshes are built around a local
 * origin on the ground, with -z as the front, from a mesh builder, a palette and a Random. Smoke,
 * fire and the turning roast are attached separately through Alive, at offsets that have to agree
 * with the heights used in the build methods. The cauldron and the spit share one hearth, drawn at
 * different sizes.
 */
using System.Numerics;
using static Game.Content.Maps.Camp.CampColors;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps.Camp;

/// <summary>Where the camp grows, cooks and eats its food.</summary>
static class Kitchen
{
    /// <summary>
    /// Used both for the posts in BuildSpit and for the axis of the turning roast, so a change here
    /// moves the two together.
    /// </summary>
    const float SpitHeight = 1.05f;

    /// <summary>
    /// The smoke leaves the top of the pipe in BuildStove, which stands at 1.2 and is 1.3 tall: 1.2
    /// + 1.3 = 2.5. Nothing links these numbers, so change them together.
    /// </summary>
    public static readonly Piece Stove = new Piece(BuildStove).Alive(Ambience.Smoke(new(0.9f, 2.5f, 0.3f), 0.6f));
    /// <summary>
    /// The smoke starts 0.1 above the brim, which is a local constant of 1.2 in BuildCauldron and
    /// has to be matched by hand.
    /// </summary>
    public static readonly Piece Cauldron = new Piece(BuildCauldron).Alive(Ambience.Smoke(new(0, 1.3f, 0), 0.5f));
    public static readonly Piece Counter = new(BuildCounter);

    /// <summary>
    /// The roast is modelled around its own origin and lifted to SpitHeight here. Because its rod
    /// lies on the x axis, spinning about UnitX turns the meat in place instead of swinging it
    /// round.
    /// </summary>
    public static readonly Piece Spit = new Piece(BuildSpit)
        .Alive(Ambience.Fire(new(0, 0.1f, 0), 0.8f) + Ambience.Spinning(BuildRoast, new(0, SpitHeight, 0), Vector3.UnitX, 50));

    public static readonly Piece MessTable = new(BuildMessTable);
    public static readonly Piece Firewood = new((b, colors, dice) => b.WoodPile(colors, dice));
    public static readonly Piece Coop = new(BuildCoop);
    public static readonly Piece WaterButt = new(BuildWaterButt);
    public static readonly Piece Vegetables = new(BuildVegetables);

    static void BuildStove(MeshBuilder b, Palette colors, Random dice)
    {
        b.Pillow(new(0, 0.8f, 0), new(2.4f, 0.85f, 1.3f), Teal, 0.12f, corner: 0.85f);
        b.Cone(new(0.9f, 1.2f, 0.3f), 0.13f, 0.13f, 1.3f, 6, Rubber);
        b.Glowing(1, _ => b.Box(new(0.7f, 0.75f, -0.65f), new(0.45f, 0.3f, 0.04f), Orange));
        b.Beam(new(-1.2f, 0.55f, 0), new(-2.1f, 0.05f, 0), 0.1f, Rubber);
        foreach (var side in Sides)
        {
            b.Cone(new(side * 0.42f - 0.25f, 1.22f, -0.05f), 0.34f, 0.38f, 0.34f, 10, colors.Metal.Shade(1.4f), side < 0 ? Orange : Straw);
            b.Within(new(-0.3f, 0.42f, side * 0.72f), 90, _ => b.Wheel(default, 0.42f, 0.2f, Rubber, Chalk));
        }
    }

    static void BuildMessTable(MeshBuilder b, Palette colors, Random dice)
    {
        var cloth = new Surface(Red, Pattern.Tiles with { Width = 0.35f, Height = 0.35f, Joint = 0.14f, JointShade = 3 });
        // The top starts at 0.68, where the inner legs end, and is 0.1 thick, so its surface is at
        // 0.78. The plates below start at 0.79 to stay clear of the cloth.
        b.CladBox(new(0, 0.68f, 0), new(2.8f, 0.1f, 1), new(Chalk), dice, cloth);
        foreach (var side in Sides)
        {
            b.Stand(new(0, 0.36f, side * 0.9f), new(2.8f, 0.09f, 0.36f), colors.Wood);
            // Being 2 deep, each of these low supports reaches under both benches, whose centres
            // lie at z -0.9 and 0.9. Its height of 0.36 is where the seats begin.
            b.Stand(new(side * 1.1f, 0, 0), new(0.14f, 0.36f, 2), colors.DarkWood);
            b.Stand(new(side * 1.1f, 0, 0), new(0.14f, 0.68f, 0.7f), colors.DarkWood);
            for (var i = -1; i <= 1; i++) b.Cone(new(i * 0.9f, 0.79f, side * 0.26f), 0.12f, 0.18f, 0.08f, 7, Chalk, Straw);
        }
    }

    /// <summary>
    /// Draws the ground, a ring of stones and the flames for a fire of the given radius. The fire
    /// lies at the origin, so the caller adds its pot or posts around the same point.
    /// </summary>
    static void Hearth(MeshBuilder b, Palette colors, Random dice, float radius)
    {
        b.Disc(new(0, FloorHeight, 0), radius, 9, Gloom);
        // Steps of 36 degrees give ten stones. The flames are turned by a further 18 degrees, half
        // a step, and drawn in to 0.72 of the radius, so each stands inside the ring at a gap
        // between two stones.
        for (var yaw = 0; yaw < 360; yaw += 36)
        {
            b.Blob(Directions.OnGround(yaw) * radius, new(0.26f), dice.Vary(colors.Rock), dice.Next(), 0.2f, 3, 5);
            b.Glowing(1, _ => b.Cone(Directions.OnGround(yaw + 18) * radius * 0.72f, 0.18f, 0, dice.Between(0.3f, 0.55f), 3,
                dice.Any([Yellow, Orange])));
        }
    }

    static void BuildCauldron(MeshBuilder b, Palette colors, Random dice)
    {
        // The upper cone, the hoop, the food and the ladle are all measured from the brim. The two
        // cones meet at 0.65 with the same radius of 1.05, which keeps the belly closed.
        const float brim = 1.2f;
        Hearth(b, colors, dice, 1.35f);
        b.Cone(new(0, 0.2f, 0), 0.6f, 1.05f, 0.45f, 12, Rubber).Cone(new(0, 0.65f, 0), 1.05f, 0.92f, brim - 0.65f, 12, Rubber, Orange);
        b.Hoop(new(0, brim, 0), 0.94f, 0.15f, 12, Rubber.Shade(1.5f));
        // Turning 137 degrees each time, close to the golden angle, scatters the pieces without
        // visible rows. The last lies 0.2 + 7 * 0.06 = 0.62 from the middle, so with its radius of
        // 0.13 it stays inside the 0.92 opening. The extra 0.001 of height per piece keeps
        // overlapping discs from flickering in one plane.
        for (var i = 0; i < 8; i++)
            b.Disc(Directions.OnGround(i * 137) * (0.2f + i * 0.06f) + new Vector3(0, brim + 0.01f + i * 0.001f, 0), 0.13f, 5,
                dice.Any([Red, Straw, colors.Leaves[0]]));
        b.Rod(new(0.2f, brim - 0.1f, 0), new(1.3f, brim + 0.8f, 0.3f), 0.07f, Sapwood);
    }

    static void BuildSpit(MeshBuilder b, Palette colors, Random dice)
    {
        Hearth(b, colors, dice, 0.85f);
        foreach (var side in Sides) b.Cone(new(side * 1.3f, 0, 0), 0.1f, 0.08f, SpitHeight + 0.1f, 5, colors.DarkWood);
    }

    /// <summary>
    /// Takes neither palette nor dice, so its colours are fixed. The rod reaches 1.5 to each side
    /// and so sticks out past the posts at 1.3.
    /// </summary>
    static void BuildRoast(MeshBuilder b)
    {
        var crust = Color.Rgb(0xB8622C);
        b.Beam(new(-1.5f, 0, 0), new(1.5f, 0, 0), 0.08f, Rubber).Blob(default, new(0.7f, 0.42f, 0.45f), crust, rough: 0.04f);
        foreach (var side in Sides)
            b.Rod(new(0.2f, 0.1f, side * 0.36f), new(0.75f, 0.3f, side * 0.45f), 0.22f, crust.Shade(0.88f), 5, 0.08f)
                .Blob(new(0.85f, 0.33f, side * 0.47f), new(0.13f), Chalk);
    }

    /// <summary>Loaves, a cheese and a ham, below a rail of pans and sausages.</summary>
    static void BuildCounter(MeshBuilder b, Palette colors, Random dice)
    {
        // Food stands at the height of top, and the pans and sausages are placed downwards from
        // rail.
        const float top = 0.85f, rail = 2.1f;
        b.CladBox(default, new(3.6f, top, 1.1f), new(colors.Wood, Pattern.Boards), dice, new(Chalk));
        for (var i = 0; i < 3; i++) b.Loaf(new(-1.45f + i * 0.42f, top, -0.05f), new(0.34f, 0.24f, 0.75f), Color.Rgb(0xC98A44), 0.1f);
        b.Cone(new(0.2f, top, 0), 0.4f, 0.4f, 0.25f, 8, Yellow);
        b.Blob(new(1.05f, top + 0.2f, 0), new(0.42f, 0.28f, 0.3f), Red);
        b.Beam(new(1.3f, top + 0.2f, 0), new(1.7f, top + 0.3f, 0), 0.11f, Chalk);
        foreach (var side in Sides) b.Stand(new(side * 1.75f, 0, 0.5f), new(0.12f, rail + 0.1f, 0.12f), colors.DarkWood);
        b.Strut(new(-1.75f, rail, 0.5f), new(1.75f, rail, 0.5f), 0.1f, colors.DarkWood);
        for (var i = 0; i < 3; i++)
        {
            // Each handle climbs 0.7 and goes back 0.1 from here, which ends exactly on the rail
            // at z 0.5. The pans shrink from 0.33 to 0.25 along the row.
            var pan = new Vector3(-1.25f + i * 0.7f, rail - 0.7f, 0.4f);
            b.Strut(pan, pan + new Vector3(0, 0.7f, 0.1f), 0.09f, Rubber);
            b.Rod(pan, pan + new Vector3(0, 0.04f, -0.08f), 0.33f - i * 0.04f, i == 1 ? Orange : Rubber, 8);
            b.Blob(new(0.8f + i * 0.3f, rail - 0.45f, 0.5f), new(0.11f, 0.42f, 0.11f), Red.Shade(0.75f), rough: 0, rings: 3, sides: 4);
        }
    }

    static void BuildCoop(MeshBuilder b, Palette colors, Random dice)
    {
        // The body starts at 0.3 and is 0.7 high, so it ends at 1, which is also the foot of the
        // roof and the height of the corner posts.
        b.CladBox(new(0, 0.3f, 0), new(1.4f, 0.7f, 1.1f), new(Red, Pattern.Boards), dice);
        b.Roof(new(0, 1, 0), new(1.7f, 0.5f, 1.4f), Straw, gable: Chalk);
        b.Box(new(0, 0.6f, -0.55f), new(0.4f, 0.5f, 0.05f), Gloom);
        // The ramp is 0.9 long, so a tilt of 22 degrees moves its ends about 0.17 up and down.
        // With the centre at 0.17, one end touches the ground and the other comes to 0.34, just
        // under the door, which begins at 0.35.
        b.Within(new(0, 0.17f, -0.95f), 0, _ => b.Box(default, new(0.4f, 0.05f, 0.9f), Sapwood), pitch: -22);
        foreach (var (x, z) in Corners) b.Stand(new(x * 0.66f, 0, z * 0.52f), new(0.13f, 1, 0.13f), Chalk);
    }

    static void BuildWaterButt(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 0.6f, 0.7f, 0.6f, 10, colors.Wood, colors.Water);
        b.Hoop(new(0, 0.6f, 0), 0.68f, 0.1f, 10, colors.DarkWood);
        b.Cone(new(1.1f, 0, -0.2f), 0.18f, 0.24f, 0.36f, 7, colors.Metal, colors.Water);
    }

    /// <summary>A row of cabbages and one of pumpkins.</summary>
    static void BuildVegetables(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = -3; i <= 3; i++)
        {
            b.Blob(new(i * 0.85f, 0.15f, 0.55f), new(0.32f, 0.25f, 0.32f), dice.Any(colors.Leaves).Shade(1.15f), dice.Next(), 0.15f, 3, 6);
            // Next(4) gives 0 to 3, so about one place in four stays empty in the row of pumpkins.
            if (dice.Next(4) > 0) b.Within(new(i * 0.85f, 0, -0.5f), dice.Next(90), _ => b.Pumpkin(dice), scale: dice.Between(0.6f, 0.9f));
        }
    }
}
