/*
 * Models the things around the chariot track, from the central island to the finish line. Most
 * pieces go through a Footprints helper that takes the builder, while FinishLine is a plain Piece.
 * Car is shared by the island and the wreck, and Chequer by the finish line and the flag. These
 * helpers draw around the origin, and the callers place, turn and scale them with Within.
 */
using System.Numerics;
using static Game.Content.Maps.Coliseum.ArenaColors;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps.Coliseum;

/// <summary>The chariot track, and the wreck of its last race.</summary>
static class Races
{
    public static readonly Piece Spina = Footprints.Basin(BuildSpina);
    public static readonly Piece TurningPost = Footprints.Monument(BuildTurningPost);
    public static readonly Piece FinishFlag = Footprints.Pole(BuildFinishFlag);
    public static readonly Piece SpareWheels = Footprints.Clutter(BuildSpareWheels);
    public static readonly Piece FinishLine = new((b, _, _) => Chequer(b, 3, 9, 0.33f));

    /// <summary>
    /// The loose wheel turns on the upright axle that BuildWreck draws at x = -0.5 from 1.5 to 2,
    /// so its position here must match that rod. Its callback gets no palette, hence the fixed
    /// Desert wood.
    /// </summary>
    public static readonly Piece Chariot = Footprints.Bulk(BuildWreck)
        .Alive(Ambience.Spinning(b => b.Cartwheel(default, 0.65f, Desert.DarkWood), new(-0.5f, 1.95f, 0), Vector3.UnitY, 70));

    /// <summary>The island that the chariots circle, with the golden eggs that count the laps and a chariot on show.</summary>
    static void BuildSpina(MeshBuilder b, Palette colors, Random dice)
    {
        const float height = 0.3f;
        var size = new Vector3(Footprints.BasinWidth - 0.2f, height, Footprints.BasinDepth - 0.2f);
        b.CladBox(default, size, Masonry, dice, new(Travertine, Pattern.Tiles));
        // Twelve blocks of 0.45 make a kerb 5.4 long, centred by the 5.5. These are plain numbers
        // and don't follow the size taken from Footprints.
        for (var i = 0; i < 12; i++)
            foreach (var side in Sides)
                b.Stand(new((i - 5.5f) * 0.45f, 0, side * 1.45f), new(0.45f, height + 0.1f, 0.3f), i % 2 == 0 ? Marble : Red);
        // Seven eggs, of which the five from -3 to 1 are gold and the last two marble.
        for (var i = -3; i <= 3; i++) b.Blob(new(i * 0.7f, 0.62f, 1.4f), new(0.17f, 0.25f, 0.17f), i < 2 ? Gold : Marble, rough: 0);
        b.Within(new(-1.5f, height, -0.1f), 0, _ => Car(b, colors, Red), scale: 0.7f);
        // Side shifts the horses along x as well, to 1.05 and 0.75, so one runs ahead. The
        // chariot's pole, scaled to 2.1 and starting from -1.5, ends at 0.6 between them.
        foreach (var side in Sides) b.Within(new(0.9f + side * 0.15f, height, side * 0.5f - 0.1f), 0, Horse, scale: 0.72f);
    }

    /// <summary>A galloping bronze horse that looks along +x.</summary>
    static void Horse(MeshBuilder b)
    {
        b.Pillow(new(0, 0.72f, 0), new(1.5f, 0.55f, 0.5f), Verdigris);
        b.Rod(new(0.55f, 0.75f, 0), new(0.95f, 1.25f, 0), 0.24f, Verdigris, 6, 0.17f);
        b.Rod(new(0.85f, 1.3f, 0), new(1.4f, 1.05f, 0), 0.19f, Verdigris, 6, 0.11f);
        b.Beam(new(0.35f, 1, 0), new(0.85f, 1.48f, 0), 0.14f, Gold);
        b.Rod(new(-0.7f, 0.85f, 0), new(-1.3f, 0.8f, 0), 0.13f, Gold, 4, 0.03f);
        b.Box(new(0, 0.8f, 0), new(0.5f, 0.44f, 0.56f), Red);
        // The z term moves the feet of one flank 0.3 ahead of the other's, which gives the gallop:
        // the front feet land at 1.05 and 0.75, the hind ones at -0.75 and -1.05.
        foreach (var (x, z) in Corners) b.Rod(new(x * 0.5f, 0.6f, z * 0.16f), new(x * 0.9f + z * 0.15f, 0, z * 0.16f), 0.1f, Verdigris, 4);
    }

    /// <summary>A chariot whose pole points along +x.</summary>
    static void Car(MeshBuilder b, Palette colors, Color paint)
    {
        b.Stand(new(0, 0.4f, 0), new(1.4f, 0.12f, 1.3f), colors.Wood);
        b.Stand(new(0.7f, 0.4f, 0), new(0.14f, 0.85f, 1.4f), paint, cap: Gold);
        b.Beam(new(0.6f, 0.45f, 0), new(3, 0.7f, 0), 0.11f, colors.DarkWood);
        foreach (var side in Sides)
        {
            b.Within(new(0, 0.4f, side * 0.65f), 0, _ =>
                b.Cutout([new(-0.7f, 0), new(-0.6f, 0.35f), new(0.2f, 0.8f), new(0.75f, 0.85f), new(0.75f, 0)], 0.1f, paint, Gold));
            // Cartwheel lies flat, so a pitch of 90 stands it upright. A centre at 0.58 with a
            // radius of 0.55 brings the rim down to about the ground.
            b.Within(new(-0.1f, 0.58f, side * 0.85f), 0, _ => b.Cartwheel(default, 0.55f, colors.DarkWood), pitch: 90);
        }
    }

    /// <summary>A chariot that has run up a pile of straw bales.</summary>
    static void BuildWreck(MeshBuilder b, Palette colors, Random dice)
    {
        // The fourth bale rests on the two at the left; at 0.8 it sinks a little into their height
        // of 0.84. The dark band is 0.03 larger than the bale, or it would be hidden inside.
        foreach (var bale in new Vector3[] { new(-0.7f, 0, 0.4f), new(-0.7f, 0, -0.4f), new(0.7f, 0, 0.45f), new(-0.65f, 0.8f, 0) })
            b.Within(bale, dice.Between(-8, 8), _ => b
                .Pillow(new(0, 0.42f, 0), new(1.35f, 0.84f, 0.8f), dice.Vary(Straw), 0.15f)
                .Box(new(0, 0.42f, 0), new(0.08f, 0.87f, 0.83f), colors.DarkWood));
        b.Rod(new(-0.5f, 1.5f, 0), new(-0.5f, 2, 0), 0.07f, Iron);
        b.Within(new(0.95f, 0.25f, -0.1f), 180, _ => Car(b, colors, Blue), roll: 38, scale: 0.95f);
    }

    static void BuildTurningPost(MeshBuilder b, Palette colors, Random dice)
    {
        b.Plinth(1.5f, 0.9f, 1.5f, Terracotta);
        b.Stand(new(0, 0.9f, 0), new(1, 2.1f, 1), Sandstone.Shade(1.1f), 0.62f);
        b.Stand(new(0, 3, 0), new(0.62f, 0.5f, 0.62f), Gold, 0.02f);
        // The shaft narrows from 1 to 0.62 over 2.1, so its face recedes by 0.19 / 2.1 * 0.42 =
        // 0.038 per plate. The same step in z keeps the plates on the slope.
        for (var i = 0; i < 4; i++)
            b.Box(new(0, 1.25f + i * 0.42f, -0.46f + i * 0.038f), new(0.2f + i % 2 * 0.16f, 0.2f, 0.05f), Verdigris);
    }

    static void BuildFinishFlag(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 0.3f, 0.2f, 0.35f, 6, Marble);
        b.Cone(default, 0.07f, 0.05f, 2.8f, 5, colors.DarkWood, Gold);
        // Sway is state on the builder, so it is set for the cloth alone and put back to 0
        // afterwards; the mast, drawn before, stays stiff.
        b.Sway = 0.15f;
        // Four squares of 0.3 are 1.2 wide, so a centre at 0.62 starts the cloth right at the
        // mast.
        b.Within(new(0.62f, 2.3f, 0), 0, _ => Chequer(b, 4, 3, 0.3f), pitch: -70);
        b.Sway = 0;
    }

    static void BuildSpareWheels(MeshBuilder b, Palette colors, Random dice)
    {
        // The lowest wheel is raised by 0.1 because its hub reaches that far below the centre.
        // Spokes repeat after 60 degrees, so a larger turn would add nothing new.
        for (var i = 0; i < 4; i++)
            b.Within(new(dice.Between(-0.15f, 0.15f), 0.1f + i * 0.18f, dice.Between(-0.15f, 0.15f)), dice.Next(60), _ =>
                b.Cartwheel(default, 0.65f, dice.Vary(colors.DarkWood, 0.15f)));
    }

    static void Chequer(MeshBuilder b, int columns, int rows, float size)
    {
        // The offsets centre the board on the origin. The corner square is Linen, and with odd
        // counts both ways, as in the finish line, so are the other three corners.
        for (var x = 0; x < columns; x++)
            for (var z = 0; z < rows; z++)
                b.Mat(new Vector3(x - (columns - 1) / 2f, 0, z - (rows - 1) / 2f) * size, size, size, (x + z) % 2 == 0 ? Linen : Iron);
    }
}
