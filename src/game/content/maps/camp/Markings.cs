/*
 * Draws the chalk marks, small ground litter and written signs of the camp. Marks without outside
 * input are shared Piece fields, while Sign makes a new piece for each text. Letters and the star
 * are modelled upright, so whatever shows them on the ground wraps them in Within with a pitch of
 * 90. Ground marks are raised slightly, mostly by FloorHeight, to keep them from sinking into the
 * floor.
 */
using System.Numerics;
using static Game.Content.Maps.Camp.CampColors;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps.Camp;

/// <summary>The signs of the camp, and the chalk on its ground that shows a new player the way.</summary>
static class Markings
{
    static readonly Color faded = Color.Rgb(0xD9CDAE);

    /// <summary>It points along +z.</summary>
    public static readonly Piece Arrow = new Piece((b, _, _) => b.Flat(
        [new(0, 0.55f), new(0.7f, -0.1f), new(0.7f, -0.55f), new(0, 0.1f), new(-0.7f, -0.55f), new(-0.7f, -0.1f)], FloorHeight, faded))
        .Pictured();

    /// <summary>
    /// The pitch of 90 tips the upright letters over so that they lie flat.
    /// </summary>
    public static readonly Piece Start = new((b, _, _) =>
        b.Within(new(0, FloorHeight, 0), 0, _ => b.Letters("START", default, 0.8f, faded), pitch: 90));

    /// <summary>Faint, so that the item in its middle stands out.</summary>
    public static readonly Piece Bullseye = new((b, _, _) => b.Within(new(0, 0.001f, 0), 0, _ =>
        Drills.Bullseye(b, 1.6f, Color.Rgb(0xA9664A), Color.Rgb(0xBBA37A))));

    public static readonly Piece Ring = new(BuildRing);
    public static readonly Piece BootPrints = new(BuildBootPrints);
    public static readonly Piece Weeds = new((b, colors, dice) => b.GrassTuft(colors, dice)) { Variants = 4, Scales = (0.6f, 0.9f) };
    public static readonly Piece Chaff = new(BuildChaff) { Variants = 4 };

    public static Piece Sign(string text) => new((b, colors, _) => BuildSign(b, colors, text)) { Variants = 1 };

    /// <summary>The camp's badge, facing the front.</summary>
    public static void Star(MeshBuilder b, float radius, Color color)
    {
        // Even points lie on the full radius and odd ones at 0.42 of it, which makes five tips and
        // five notches. At(10) is a full turn and also even, so the last triangle closes on At(0).
        Vector3 At(int i) => new(GroundPose.Heading(i * 36) * radius * (i % 2 == 0 ? 1 : 0.42f), 0);
        for (var i = 0; i < 10; i++) b.Triangle(default, At(i), At(i + 1), color);
    }

    static void BuildRing(MeshBuilder b, Palette colors, Random dice)
    {
        // A dash begins every 15 degrees, which makes 24 of them. Each fills 0.7 of its step, so
        // 10.5 degrees of chalk are followed by a gap of 4.5.
        const float radius = 3.9f, line = 0.16f, dash = 15;
        Vector3 At(float yaw, float distance) => Directions.OnGround(yaw) * distance + new Vector3(0, FloorHeight, 0);
        for (var yaw = 0f; yaw < 360; yaw += dash)
            b.Quad(At(yaw, radius), At(yaw, radius + line), At(yaw + dash * 0.7f, radius + line), At(yaw + dash * 0.7f, radius), faded);
        b.Within(new(0, FloorHeight, 0), 0, _ => Star(b, 2.4f, Color.Rgb(0xC6AC72)), pitch: 90);
    }

    static void BuildBootPrints(MeshBuilder b, Palette colors, Random dice)
    {
        for (var step = 0; step < 3; step++) b.Mat(new(step % 2 * 0.28f, -0.01f, step * 0.42f - 0.4f), 0.14f, 0.3f, Color.Rgb(0x8C7049));
    }

    static void BuildChaff(MeshBuilder b, Palette colors, Random dice)
    {
        // Five straws lie 72 degrees apart around the middle, each turned at random. Half a turn
        // is enough, since a straw looks the same from both ends.
        for (var i = 0; i < 5; i++)
            b.Within(Directions.OnGround(i * 72) * 0.3f, dice.Next(180), _ => b.Mat(default, 0.4f, 0.04f, dice.Vary(Straw, 0.1f)));
    }

    static void BuildSign(MeshBuilder b, Palette colors, string text)
    {
        const float letter = 0.5f;
        // The board grows with its text, and the posts are placed from the same width, so they
        // stay 0.25 inside its edges.
        var width = Lettering.WidthOf(text, letter) + 0.9f;
        foreach (var side in Sides) b.Cone(new(side * (width / 2 - 0.25f), 0, 0.2f), 0.15f, 0.13f, 2, 6, colors.Trunk, Sapwood);
        b.Within(new(0, 1.45f, -0.15f), 0, _ =>
        {
            b.Box(default, new(width, 1.5f, 0.1f), Chalk);
            // Smaller by 0.2 but thicker by 0.04 than the white board, so it leaves a white frame
            // of 0.1 and stands out by 0.02. Its face is at z -0.07, and the letters and stars at
            // -0.08 lie just before it.
            b.Box(default, new(width - 0.2f, 1.3f, 0.14f), Teal);
            b.Letters(text, new(0, 0.22f, -0.08f), letter, Chalk);
            for (var i = -1; i <= 1; i++) b.Within(new(i * 0.6f, -0.38f, -0.08f), 0, _ => Star(b, 0.2f, Yellow));
        }, pitch: 22);
    }
}
