/*
 * Models a lighthouse, a cottage, shore gear and boats, and sets them out around the origin of a
 * Site. The static fields wrap the builder methods in Pieces; a builder draws in its piece's own
 * space, with the ground or waterline at y = 0. LayOut tints and paves first, places the pieces by
 * x, z and an optional turn, and strews small things last. Hull is shared by the boat and the
 * trawler, and TowerHeight ties the tower's mesh to its glow. The public pieces can be placed by
 * other classes too.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static Game.Content.Maps.Pieces;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>The point itself: a lighthouse, its keeper's cottage and a landing place. Quiet, and a dead end.</summary>
static class Lighthouse
{
    public static readonly Piece Boat = new Piece(BuildBoat) { Variants = 4 }.Box(1.5f, 0.7f, 3.6f);
    public static readonly Piece Buoy = new(BuildBuoy);
    public static readonly Piece Jetty = new((b, c, d) => b.Jetty(c, d, 7));
    public static readonly Piece Trawler = new(BuildTrawler);

    /// <summary>
    /// Floor of the gallery. The bands in BuildTower must reach the same height: a 0.6 base plus 7
    /// bands of 1.2 makes 9. Change one alone and the lamp room floats above the shaft or sinks
    /// into it.
    /// </summary>
    const float TowerHeight = 9;

    static readonly Piece tower = new Piece(BuildTower) { Variants = 1 }
        .Round(5, TowerHeight)
        .Alive(Ambience.Glow(new(0, TowerHeight + 0.9f, 0), Rgb(0xFFF0B0).Fade(0.6f), 2.4f));

    static readonly Piece cottage = new Building(7.5f, 5.5f, new(0xE8E4D8, Pattern.Planks), new(0x3F6F9C, Pattern.Shingles))
    {
        Windows = new(Width: 0.9f) { Shutters = Red },
        RoofDetails = (b, _, dice) => Chimney(b, dice, new(-2, 5.4f, 0.6f)),
    }.AsHome("KeepersCottage");

    static readonly Piece anchor = new Piece(BuildAnchor).Round(1.4f, 0.5f);
    static readonly Piece netRack = new Piece(BuildNetRack).Clearing(4, 1);
    static readonly Piece lobsterPots = new Piece(BuildLobsterPots).Box(2, 1.6f, 1);

    public static void LayOut(Site point)
    {
        point.Tint(Region.Blot(0, 3, 17, 13), Rgb(0x9AA07A));
        point.Pave(Region.Blot(0, 0, 8, 5), Gravel);
        // Later paving covers earlier paving, so this follows the gravel. The circle shares the
        // tower's centre and has to move with it.
        point.Pave(Region.Circle(2, 4.5f, 4.2f), Flagstones);
        point.Put(tower, 2, 4.5f);
        point.Put(cottage, -7, 3.5f, -12);
        point.Put(anchor, -2.6f, -3.6f, 30);
        point.Put(netRack, 6.4f, -5, 15);
        point.Put(lobsterPots, -9, -4, 20);
        point.Put(Boat, 7.4f, -1, 60);
        point.Put(Jetty, 10.5f, -3, 95);
        point.Put(Boat, 14, -0.6f, 80);
        point.Put(Buoy, 12.5f, 6);
        point.Put(Trawler, 19, -7, 15);
        point.Dot(Barrel, (-11, -2.6f), (-6.8f, -5));
        point.Dot(Wildlife.Gull, (3, -2), (4.2f, -2.8f), (-0.5f, -5.5f), (8, 2));
        point.Dot(Boulder, (7.8f, 7), (4, 11.5f), (-2, 12), (-9, 11), (-14.5f, 6), (10, 10), (-16, -3));
        point.Dot(Bush, (-7, -11), (7, -13));
        point.KeepClear(Region.Oval(0, 0, 13, 11));
        point.Strew(Region.Circle(0, 0, 16), 3.4f, [Pebbles, Wildlife.Shells], onPaving: true);
    }

    static void BuildTower(MeshBuilder b, Palette colors, Random dice)
    {
        const int bands = 7;
        // Radius at the foot of a band. A band ends at the next one's foot radius, so the shaft
        // tapers without steps, from 2.3 down to 1.46 under the gallery.
        static float Radius(int band) => 2.3f - band * 0.12f;
        b.Cone(default, 2.6f, 2.5f, 0.6f, 14, colors.Stone);
        for (var i = 0; i < bands; i++)
            b.Cone(new(0, 0.6f + i * 1.2f, 0), Radius(i), Radius(i + 1), 1.2f, 14, i % 2 == 0 ? Cream : Red);
        b.Stand(new(0, 0, -2.3f), new(1.5f, 2.2f, 0.8f), colors.Stone);
        b.Stand(new(0, 0, -2.68f), new(1, 1.85f, 0.1f), Blue);
        // The wall leans in by 0.12 per 1.2 of height, hence y * 0.1: at y = 3.6 the window sits
        // at z = -1.97 against a wall radius of 2. A new taper in Radius needs a new slope here.
        foreach (var y in new[] { 3.6f, 6 }) b.Box(new(0, y, -2.33f + y * 0.1f), new(0.5f, 0.7f, 0.2f), DarkGlass);
        b.Within(new(1.55f, 1.4f, -1.75f), -42, _ => b.Hoop(default, 0.34f, 0.15f, 8, Orange), pitch: 90); // a life belt

        var gallery = new Vector3(0, TowerHeight, 0);
        b.Cone(gallery, 1.9f, 2.1f, 0.25f, 14, Iron);
        b.Hoop(gallery + new Vector3(0, 1, 0), 2, 0.07f, 14, Iron);
        b.Glowing(0.9f, _ => b.Cone(gallery, 1.05f, 1.05f, 1.7f, 8, Rgb(0xFFE9A0)));
        b.Cone(gallery + new Vector3(0, 1.7f, 0), 1.4f, 0, 1.1f, 8, Red);
    }

    /// <summary>
    /// The bow is at z = -2 and the stern at z = 1.7. The modulo in the rail loop joins the last
    /// point back to the bow.
    /// </summary>
    static void Hull(MeshBuilder b, Color paint, Color deck, float height)
    {
        Vector2[] outline =
            [new(0, -2), new(-0.6f, -1.1f), new(-0.78f, 0.2f), new(-0.6f, 1.7f), new(0.6f, 1.7f), new(0.78f, 0.2f), new(0.6f, -1.1f)];
        b.Slab(outline, 0, height, deck, paint);
        for (var i = 0; i < outline.Length; i++)
            b.Beam(outline[i].AtHeight(height), outline[(i + 1) % outline.Length].AtHeight(height), 0.13f, Cream);
    }

    static void BuildBoat(MeshBuilder b, Palette colors, Random dice)
    {
        Hull(b, dice.Any([Blue, Red, Teal]), colors.DarkWood.Shade(0.8f), 0.5f);
        foreach (var z in new[] { -0.7f, 0.3f, 1.3f }) b.Stand(new(0, 0.5f, z), new(1.2f, 0.06f, 0.32f), colors.Wood);
        b.Beam(new(-0.2f, 0.62f, -0.9f), new(0.9f, 0.66f, 1.4f), 0.07f, CutWood);
    }

    static void BuildTrawler(MeshBuilder b, Palette colors, Random dice)
    {
        // Scaling lifts the deck to 0.45 * 2.3 = 1.035. The parts below are drawn unscaled from
        // about y = 1, so a new scale or hull height means new heights for them.
        b.Within(default, 0, _ => Hull(b, Blue, colors.Wood, 0.45f), scale: 2.3f);
        var wheelhouse = new Vector3(0, 1, 1.6f);
        b.Stand(wheelhouse, new(1.9f, 1.7f, 2), Cream);
        b.Box(wheelhouse + new Vector3(0, 1.15f, 0), new(1.95f, 0.5f, 2.05f), DarkGlass);
        b.Stand(wheelhouse + new Vector3(0, 1.7f, 0), new(2.2f, 0.15f, 2.3f), Red);
        b.Beam(new(0, 1, -1), new(0, 5, -1), 0.14f, Bark);
        b.Beam(new(0, 2, -1), new(0, 3.8f, -3.6f), 0.1f, Bark);
        b.Blob(new(0.3f, 1.2f, -1.9f), new(0.8f, 0.35f, 0.8f), Teal.Shade(0.7f), 1);
    }

    static void BuildBuoy(MeshBuilder b, Palette colors, Random dice) => b
        .Disc(new(0, 0.01f, 0), 0.95f, 9, Color.Lerp(colors.Water, Color.White, 0.5f))
        .Cone(default, 0.7f, 0.6f, 0.35f, 8, Red)
        .Lattice(new(0, 0.35f, 0), 0.7f, 0.2f, 1.2f, 1, Cream, 0.1f)
        .Blob(new(0, 1.65f, 0), new(0.2f), Yellow);

    static void BuildAnchor(MeshBuilder b, Palette colors, Random dice)
    {
        // Tilts the flat anchor: the crown at z = -1 lies at 0.2, the ring at z = 1.3 at 0.476.
        // Passing each end point through here keeps the parts in one plane.
        static Vector3 At(float x, float z) => new(x, 0.2f + (z + 1) * 0.12f, z);
        b.Beam(At(0, -1), At(0, 1.1f), 0.2f, Iron);
        b.Beam(At(-0.6f, 0.75f), At(0.6f, 0.75f), 0.16f, Bark);
        b.Hoop(At(0, 1.3f), 0.22f, 0.08f, 6, Iron);
        foreach (var side in Sides)
            b.Beam(At(0, -1), At(side * 0.6f, -0.8f), 0.2f, Iron)
                .Rod(At(side * 0.6f, -0.8f), At(side * 0.95f, -0.15f), 0.2f, Iron, 4, 0.02f);
    }

    static void BuildNetRack(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides) b.Stand(new(side * 1.7f, 0, 0), new(0.14f, 1.9f, 0.14f), Bark);
        b.Beam(new(-1.9f, 1.8f, 0), new(1.9f, 1.8f, 0), 0.1f, Bark);
        // The limit lies beyond 1.5 so that rounding in the repeated steps can't drop the last
        // strand.
        for (var x = -1.5f; x < 1.6f; x += 0.3f) b.Rod(new(x, 1.8f, 0), new(x, 0.1f, -0.7f), 0.025f, Teal.Shade(0.7f), 3);
        // Cross strands have to lie in the plane of the hanging ones, which run from z = 0 at y =
        // 1.8 to z = -0.7 at y = 0.1. That slope is 0.7 / 1.7, about 0.41, so y = 0.1 gives
        // -0.699.
        for (var y = 0.1f; y < 1.8f; y += 0.3f)
            b.Rod(new(-1.5f, y, y * 0.41f - 0.74f), new(1.5f, y, y * 0.41f - 0.74f), 0.025f, Teal.Shade(0.7f), 3);
        for (var x = -1.4f; x < 1.5f; x += 0.7f) b.Blob(new(x, 0.12f, -0.72f), new(0.13f), Orange);
    }

    static void BuildLobsterPots(MeshBuilder b, Palette colors, Random dice)
    {
        var mesh = new Surface(Khaki.Shade(0.8f), Pattern.Tiles with { Width = 0.25f, Height = 0.27f, Joint = 0.09f, JointShade = 0.45f });
        // Two pots side by side and one on top, with 0.82 clearing their height of 0.8. The top at
        // 1.62 matches the 1.6 high box of lobsterPots.
        Vector3[] feet = [new(-0.5f, 0, 0), new(0.52f, 0, 0.05f), new(0, 0.82f, 0)];
        foreach (var foot in feet) b.CladBox(foot, new(0.95f, 0.8f, 0.9f), mesh, dice, mesh);
        b.Blob(new(0.72f, 0.98f, -0.1f), new(0.2f), Orange);
    }
}
