/*
 * Draws one spectator from three open, tapered boxes for body, head and hair, with two flat eyes
 * and either raised arms or a lap. The random source picks the shades, and the caller decides who
 * cheers. The front is towards -z, and the sizes of the boxes, the eyes and the overlaps depend on
 * each other.
 */
using System.Numerics;
using static Game.Content.Maps.Coliseum.ArenaColors;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps.Coliseum;

/// <summary>The spectators: smaller and paler than a player, so that nobody takes aim at one.</summary>
static class Crowd
{
    static readonly Color[] skins = [Color.Rgb(0xE8B98E), Color.Rgb(0xC98F62), Color.Rgb(0x94603E)];
    static readonly Color[] hair = [Color.Rgb(0x4A352A), Color.Rgb(0x7A4E2C), Color.Rgb(0xC9A04E), Color.Rgb(0xD8D2C6)];

    public static void Spectator(MeshBuilder b, Random dice, Color team, bool isCheering)
    {
        // At most 0.7 of the way to linen, so that at least 30% of the team's colour remains.
        var (tunic, skin) = (Color.Lerp(team, Linen, dice.Between(0, 0.7f)), dice.Any(skins));
        Shell(b, default, new(0.52f, 0.46f, 0.36f), tunic, 0.82f, hasTop: false);
        // Starts at 0.44, a little below the body's top at 0.46, and the hair likewise overlaps
        // the head. The overlaps close the boxes that have no top.
        Shell(b, new(0, 0.44f, 0), new(0.4f, 0.3f, 0.36f), skin, 1, hasTop: false);
        Shell(b, new(0, 0.7f, 0.02f), new(0.44f, 0.16f, 0.42f), dice.Any(hair), 0.75f);
        foreach (var side in Sides)
        {
            Eye(b, side * 0.09f);
            if (isCheering) b.Rod(new(side * 0.22f, 0.36f, 0), new(side * 0.44f, 0.92f, -0.1f), 0.06f, skin, 3);
        }
        if (!isCheering) b.Mat(new(0, 0.1f, -0.28f), 0.42f, 0.3f, tunic.Shade(0.9f));
    }

    /// <summary>A box without the faces that the seat or the next box covers.</summary>
    static void Shell(MeshBuilder b, Vector3 foot, Vector3 size, Color color, float taper, bool hasTop = true)
    {
        // The remainder lets the fourth side ask for corner 4 and get corner 0 again.
        Vector3 Low(int i) => foot + new Vector3(Corners[i % 4].X * size.X / 2, 0, Corners[i % 4].Z * size.Z / 2);
        Vector3 High(int i) => foot + (Low(i) - foot) * taper + new Vector3(0, size.Y, 0);
        for (var i = 0; i < 4; i++) b.Quad(Low(i), High(i), High(i + 1), Low(i + 1), color);
        // Runs the other way round than the corners of the sides, which gives the top the same
        // outward winding as theirs.
        if (hasTop) b.Quad(High(0), High(3), High(2), High(1), color);
    }

    // A plain quad: hundreds of spectators are in view at once.
    static void Eye(MeshBuilder b, float x)
    {
        // The head's front is at -0.18, so the eyes float 0.005 before it and are not lost in its
        // surface.
        const float front = -0.185f, bottom = 0.555f, top = 0.645f;
        var (left, right) = (x - 0.03f, x + 0.03f);
        b.Quad(new(left, bottom, front), new(left, top, front), new(right, top, front), new(right, bottom, front), Gloom);
    }
}
