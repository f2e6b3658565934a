/*
 * Models the tents, the luggage and the washing line. Tents that come in several colours are made
 * by methods that take the canvas colour, and the others are fixed fields. The first-aid tent is a
 * wall tent with badges laid on its roof, so it depends on that tent's measurements. Ropes and
 * pegs come from one helper, and the suitcase is public because the bus carries the same ones on
 * its roof. Entrances face -z.
 */
using System.Numerics;
using static Game.Content.Maps.Camp.CampColors;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps.Camp;

/// <summary>The tents of the camp and what lies around them. All of it stands outside the fences.</summary>
static class Quarters
{
    /// <summary>
    /// These measure the wall tent, and the first-aid tent places its badges by them. The canvas
    /// leans in by 0.1 at the eaves, so each roof slope runs from x 1.6 at height 1 to x 0 at 2.4.
    /// </summary>
    const float HalfWidth = 1.7f, HalfDepth = 1.9f, Eaves = 1, Ridge = 2.4f;

    public static readonly Piece FirstAidTent = new(BuildFirstAidTent);
    public static readonly Piece BellTent = new(BuildBellTent);
    public static readonly Piece Luggage = new(BuildLuggage);
    public static readonly Piece Washing = new((b, colors, dice) => b.ClothesLine(colors, dice));

    public static Piece Tent(Color canvas) => new((b, colors, dice) => WallTent(b, colors, dice, canvas));

    /// <summary>
    /// The roof's ridge runs along x, so it is turned by 90 degrees to make the tent 2.5 long in z.
    /// Its front is then at -1.25, and the dark opening at -1.27 lies just before it.
    /// </summary>
    public static Piece PupTent(Color canvas) => new((b, colors, dice) =>
    {
        b.Within(default, 90, _ => b.Roof(default, new(2.5f, 1.35f, 2.1f), canvas, gable: canvas.Shade(0.9f)));
        b.Triangle(new(-0.55f, 0, -1.27f), new(0, 1.15f, -1.27f), new(0.55f, 0, -1.27f), Gloom);
        b.Rod(new(0, 1.35f, -1.35f), new(0, 1.35f, 1.35f), 0.05f, Chalk, 4);
        b.Pillow(new(0, 0.08f, -1.55f), new(0.65f, 0.16f, 0.9f), dice.Vary(Red));
        foreach (var end in Sides) GuyRope(b, colors, new(0, 1.35f, end * 1.3f), new(0.6f, 0, end * 2.3f));
    });

    static void WallTent(MeshBuilder b, Palette colors, Random dice, Color canvas)
    {
        const int panels = 4;
        // Four panels share the depth of 3.8, so each is 0.95 deep. The front plane is 0.03 before
        // the canvas, which keeps the dark doorway from merging with it.
        const float panel = 2 * HalfDepth / panels, front = -HalfDepth - 0.03f;
        Vector2[] section =
            [new(-HalfWidth, 0), new(-HalfWidth + 0.1f, Eaves), new(0, Ridge), new(HalfWidth - 0.1f, Eaves), new(HalfWidth, 0)];
        // Panel centres run from -1.425 to 1.425. Odd panels are shaded to 0.92, which gives the
        // canvas its stripes.
        for (var i = 0; i < panels; i++)
            b.Within(new(0, 0, (i + 0.5f) * panel - HalfDepth), 90, _ => b.Profile(section, panel, canvas.Shade(1 - i % 2 * 0.08f)));
        b.Rod(new(0, Ridge, front - 0.2f), new(0, Ridge, -front + 0.2f), 0.07f, colors.DarkWood, 5);
        b.Triangle(new(-0.75f, 0, front), new(0, 2, front), new(0.75f, 0, front), Gloom);
        b.CladBox(new(0, 0, front - 0.45f), new(1.5f, 0.08f, 0.9f), new(colors.DarkWood), dice, new(colors.Wood, Pattern.Boards));
        foreach (var side in Sides)
        {
            b.Rod(new(0, 2, front), new(side * 0.85f, 0.2f, front), 0.05f, Chalk, 5, 0.15f);
            b.Beam(new(side * (HalfWidth - 0.08f), Eaves, front), new(side * (HalfWidth - 0.08f), Eaves, -front), 0.12f, Chalk);
            // The pegs spread to 1.9 where the ropes start at 1.7, so the outer ropes slant away
            // from the tent.
            for (var i = -1; i <= 1; i++)
                GuyRope(b, colors, new(side * HalfWidth, Eaves, i * 1.7f), new(side * (HalfWidth + 0.8f), 0, i * 1.9f));
        }
    }

    static void GuyRope(MeshBuilder b, Palette colors, Vector3 from, Vector3 peg) =>
        b.Rod(from, peg, 0.025f, Chalk, 3).Cone(peg, 0.05f, 0.06f, 0.2f, 4, colors.DarkWood);

    /// <summary>Marked with a white cross on green, like a first-aid box.</summary>
    static void BuildFirstAidTent(MeshBuilder b, Palette colors, Random dice)
    {
        WallTent(b, colors, dice, Chalk);
        // Each badge lies on the middle of a slope, 0.02 above it. The slope rises 1.4 over a run
        // of 1.6, and atan(1.4 / 1.6) is 41.2 degrees. Both 0.8 and 41.2 are written out, so they
        // need new values when the tent's measurements change.
        foreach (var side in Sides)
            b.Within(new(side * 0.8f, (Eaves + Ridge) / 2 + 0.02f, 0), 0, _ => b
                .Disc(default, 0.85f, 12, Color.Rgb(0x3E9A58))
                .Mat(default, 1.1f, 0.36f, Chalk)
                .Mat(default, 0.36f, 1.1f, Chalk), roll: -side * 41.2f);
    }

    static void BuildBellTent(MeshBuilder b, Palette colors, Random dice)
    {
        const int gores = 12;
        const float radius = 2.1f, wall = 0.9f, peak = 2.9f;
        b.Cone(default, radius - 0.1f, radius - 0.15f, wall, gores, Khaki);
        for (var i = 0; i < gores; i++)
        {
            // With twelve gores a step is 30 degrees, and Rim(12) comes back to Rim(0), which
            // closes the roof. The rim's radius of 2.1 overhangs the wall, which is 1.95 wide at
            // its top.
            Vector3 Rim(int gore) => Directions.OnGround(gore * 360f / gores) * radius + new Vector3(0, wall, 0);
            b.Triangle(Rim(i + 1), new(0, peak, 0), Rim(i), i % 2 == 0 ? Chalk : Teal);
            // Only odd gores get a rope, so six hold the tent. The pegs stand at 1.35 times the
            // rim's radius.
            if (i % 2 == 1) GuyRope(b, colors, Rim(i), Rim(i).OnGround() * 1.35f);
        }
        b.Cone(new(0, peak - 0.2f, 0), 0.06f, 0.04f, 0.6f, 4, colors.DarkWood);
        b.Within(new(0, 0, -1.5f), 90, _ => b.Roof(default, new(1.4f, 1.7f, 1.5f), Khaki, gable: Gloom));
    }

    static void BuildLuggage(MeshBuilder b, Palette colors, Random dice)
    {
        b.Within(default, 15, _ => Suitcase(b, Teal));
        // The lower suitcase is 0.32 high and this one starts at 0.3, so it sinks in slightly and
        // leaves no gap.
        b.Within(new(0.05f, 0.3f, 0), -12, _ => Suitcase(b, Red), scale: 0.8f);
        b.Rod(new(-1.3f, 0.25f, -0.4f), new(-0.7f, 0.25f, 0.3f), 0.26f, Burlap, 7);
    }

    public static void Suitcase(MeshBuilder b, Color leather)
    {
        b.Pillow(new(0, 0.16f, 0), new(1, 0.32f, 0.7f), leather, 0.2f, corner: 0.85f);
        // The straps are 0.02 higher and 0.03 deeper than the case, so they show on its top, front
        // and back.
        foreach (var side in Sides) b.Stand(new(side * 0.28f, 0, 0), new(0.08f, 0.34f, 0.73f), Sapwood);
    }
}
