/*
 * Makes the equipment that stands around a team's base. Things that carry the team's colour are
 * methods that return a new piece for a given colour, while the brazier and the whetstone look the
 * same for both sides and are shared fields. Each piece joins a model delegate, which draws into a
 * MeshBuilder, with simple solids whose sizes are given separately, so a change to a model's size
 * needs the matching change to its Box or Round. The pavilion is put together from a floor model,
 * a roof model, the whetstone and a solid for each post.
 */
using System.Numerics;
using static Game.Content.Maps.Coliseum.ArenaColors;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps.Coliseum;

/// <summary>What the gladiators keep at their bases, in the colour of their side.</summary>
static class Armoury
{
    const float PavilionWidth = 4.4f, PavilionDepth = 3.4f, PavilionHeight = 2.3f;

    /// <summary>
    /// The flames start at 0.95, just above the embers that BuildBrazier puts at 0.88, so the two
    /// heights belong together.
    /// </summary>
    public static readonly Piece Brazier = new Piece(BuildBrazier).Round(1.1f, 0.9f).Alive(Ambience.Fire(new(0, 0.95f, 0)));

    static readonly Piece whetstone = new Piece(BuildWhetstone).Box(1.5f, 0.8f, 0.8f);

    public static Piece ShieldWall(Color team) => new Piece((b, colors, dice) =>
    {
        b.CladBox(default, new(4, 1.6f, 0.7f), new(colors.DarkWood, Pattern.Boards), dice, new(colors.Wood, Pattern.Planks));
        // Gives four places, at x -1.5, -0.5, 0.5 and 1.5, which divide the wall's width of 4
        // evenly.
        for (var x = -1.5f; x < 2; x++)
        {
            b.Spear(new(x, 1.2f, 0), new(x, 2.2f, -0.4f), colors.Wood, Steel);
            // TowerShield has its front towards -z. Side -1 gets a yaw of 0 and side 1 a yaw of
            // 180, so that the shields on both faces look away from the wall.
            foreach (var side in Sides) b.Within(new(x, 0, side * 0.58f), 90 + side * 90, _ => TowerShield(b, dice.Vary(team)), pitch: 12);
        }
    }).Box(4, 1.7f, 1.1f);

    public static Piece WeaponRack(Color team) => new Piece((b, colors, dice) =>
    {
        b.CladBox(new(0, 0, 0.15f), new(2.6f, 1.7f, 0.3f), new(colors.DarkWood, Pattern.Planks), dice);
        b.Stand(new(0, 0, -0.1f), new(2.7f, 0.25f, 0.7f), colors.Wood);
        b.Stand(new(0, 1.7f, 0.15f), new(2.8f, 0.12f, 0.45f), team);
        // The spears stand at x -1.1, -0.8, -0.5 and -0.2, which leaves the other half of the
        // board to the shield. Their feet are further out than their tips, so that they lean
        // against it.
        for (var i = 0; i < 4; i++) b.Spear(new(i * 0.3f - 1.1f, 0.2f, -0.35f), new(i * 0.3f - 1.1f, 1.9f, -0.1f), colors.Wood, Steel);
        b.Shield(new(0.7f, 1, -0.02f), 0.5f, team);
    }).Box(2.6f, 1.7f, 0.7f);

    public static Piece Standard(Color team) => Footprints.Pole((b, colors, _) =>
    {
        b.Cone(default, 0.36f, 0.22f, 0.4f, 6, Marble);
        b.Cone(default, 0.08f, 0.06f, 3.5f, 5, colors.DarkWood);
        b.Beam(new(-0.7f, 3.2f, -0.1f), new(0.7f, 3.2f, -0.1f), 0.09f, Gold);
        b.Blob(new(0, 3.65f, 0), new(0.14f, 0.24f, 0.14f), Gold);
        foreach (var side in Sides) b.Rod(new(0, 3.6f, 0), new(side * 0.55f, 3.95f, 0), 0.14f, Gold, 3, 0.02f);
        // Sway stays set on the builder until it is changed. It is raised for the cloth alone and
        // put back to 0, since anything built in between would sway too.
        b.Sway = 0.12f;
        b.Within(new(0, 3.2f, -0.16f), 0, _ => b.Drape(1.15f, 1.9f, team));
        b.Sway = 0;
    });

    /// <summary>An awning on four posts, open on all sides.</summary>
    public static Piece Pavilion(Color team) => Corners.Aggregate(
        new Piece((b, colors, _) => BuildPavilion(b, colors, team))
            .Roofed((b, _, _) => BuildAwning(b, team), PavilionWidth + 1, PavilionDepth + 1)
            .With(whetstone, 0, 0),
        (piece, corner) => piece.Round(0.25f, PavilionHeight, corner.X * PavilionWidth / 2, corner.Z * PavilionDepth / 2));

    /// <summary>
    /// The painted panel is as thick as the gold plate but sits 0.03 further forward. It is smaller
    /// by 0.07 at the left and right and by 0.08 at the top and bottom, which leaves an even gold
    /// rim.
    /// </summary>
    static void TowerShield(MeshBuilder b, Color paint)
    {
        b.Stand(default, new(0.92f, 1.55f, 0.1f), Gold.Shade(0.85f));
        b.Stand(new(0, 0.08f, -0.03f), new(0.78f, 1.39f, 0.1f), paint);
        b.Rod(new(0, 0.78f, 0), new(0, 0.78f, -0.2f), 0.22f, Gold, 6, 0.08f);
    }

    static void BuildPavilion(MeshBuilder b, Palette colors, Color team)
    {
        b.Mat(default, 3.8f, 2.8f, Color.Lerp(team, Gloom, 0.3f));
        // The inner mat is raised by 0.003 so that it does not lie in the same plane as the outer
        // one.
        b.Mat(new(0, 0.003f, 0), 3.2f, 2.2f, Color.Lerp(team, Linen, 0.45f));
        foreach (var (x, z) in Corners)
        {
            // Pavilion puts its round solids at these same corners, 2.2 and 1.7 from the middle.
            // Both read the constants, so posts and solids move together.
            var foot = new Vector3(x * PavilionWidth / 2, 0, z * PavilionDepth / 2);
            b.Cone(foot, 0.11f, 0.09f, PavilionHeight + 0.2f, 6, colors.DarkWood, Gold);
            b.Cone(foot, 0.25f, 0.18f, 0.25f, 6, Marble);
        }
    }

    static void BuildAwning(MeshBuilder b, Color team)
    {
        // An odd number gives both outer stripes the team's colour, because stripes 0 and 8 are
        // even.
        const int stripes = 9;
        const float width = (PavilionWidth + 0.2f) / stripes;
        for (var i = 0; i < stripes; i++)
        {
            // Centres the stripes on x = 0. With a width of 4.6 / 9, about 0.51, the middles run
            // from -2.04 to 2.04 and the outer edges reach 2.3 on either side.
            var (x, cloth) = ((i - (stripes - 1) / 2f) * width, i % 2 == 0 ? team : Linen);
            b.Roof(new(x, PavilionHeight, 0), new(width, 0.7f, PavilionDepth + 0.2f), cloth);
            // Hangs a pointed flap below each end of the stripe. The offset of 1.8 is half the
            // depth of the roof above, so a change to that depth must be made here as well.
            foreach (var side in Sides)
                b.Within(new(x, PavilionHeight, side * (PavilionDepth / 2 + 0.1f)), 0, _ =>
                    b.Cutout([new(-width / 2, 0), new(width / 2, 0), new(0, -0.35f)], 0.03f, cloth));
        }
    }

    static void BuildWhetstone(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(1.5f, 0.4f, 0.8f), colors.Wood, 0.9f);
        b.Rod(new(-0.3f, 0.5f, -0.12f), new(-0.3f, 0.5f, 0.12f), 0.38f, Steel.Shade(0.75f), 10);
        b.Rod(new(-0.3f, 0.5f, -0.45f), new(-0.3f, 0.5f, 0.3f), 0.05f, Iron);
        b.Blob(new(0.42f, 0.52f, 0), new(0.24f), Bronze, rough: 0);
        b.Box(new(0.42f, 0.78f, 0), new(0.08f, 0.16f, 0.4f), Red);
    }

    static void BuildBrazier(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 0.55f, 0.5f, 0.16f, 8, Marble);
        // Three legs at 0, 120 and 240 degrees lean inwards, from 0.45 at the ground to 0.2 at a
        // height of 0.6, where they end inside the bowl that starts at 0.5.
        for (var leg = 0; leg < 3; leg++)
            b.Beam(Directions.OnGround(leg * 120) * 0.45f, Directions.OnGround(leg * 120) * 0.2f + new Vector3(0, 0.6f, 0), 0.12f, Iron);
        b.Cone(new(0, 0.5f, 0), 0.25f, 0.6f, 0.35f, 8, Bronze, Gloom);
        b.Hoop(new(0, 0.85f, 0), 0.58f, 0.09f, 8, Gold);
        b.Glowing(1, _ => b
            .Blob(new(0, 0.88f, 0), new(0.4f, 0.14f, 0.4f), Color.Rgb(0xE8582A), dice.Next(), 0.2f, 3, 6, 0.2f)
            .Cone(new(0, 0.9f, 0), 0.22f, 0, 0.55f, 5, Color.Rgb(0xFFC23C)));
    }
}
