/*
 * Lays out a chair swing ride with railings and a few stalls. The ride joins a still column, the
 * one part with a body to bump into, to a canopy and chairs that turn round it as a single mesh.
 * Top sets both the height of the column and that of the canopy, so the two stay joined.
 */
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Paints;
using static Game.Content.Maps.OldFair.Props;

namespace Game.Content.Maps.OldFair;

/// <summary>Empty chairs that fly round above the players' heads. Open, and poor.</summary>
static class ChairSwings
{
    const float Top = 5, CanopyRadius = 2.6f;

    static readonly Piece ride = new Piece(BuildColumn) { Crown = 4 }.Round(1.8f, Top).Moving(BuildChairs, Motions.Turning(default, 32));

    public static void LayOut(Site site)
    {
        site.Pave(Region.Circle(0, 0, 12), RoseSetts);
        site.Put(ride, 0, 0);
        // Four arcs of 50 degrees, one per 90, leave four openings of 40 degrees.
        foreach (var quarter in new[] { 20, 110, 200, 290 }) site.Fence(Barriers.Railing, Trimmings.Arc(7.4f, quarter, degrees: 50));
        site.Put(Booth, -9.8f, 2.6f, -20);
        site.Put(Teddy, 9.2f, -3.6f, 20);
        site.Put(Midway.HighStriker, 9.6f, 3.4f, 10);
        site.Put(Trunks, -8.6f, -5.4f, -15);
        site.Put(Balloons, -8.2f, 0.8f);
    }

    static void BuildColumn(MeshBuilder b, Palette colors, Random dice)
    {
        b.Striped(new(0, 0.004f, 0), 6.6f, 1, 0, 24, Teal.Shade(0.6f), Teal.Shade(0.8f)).Cone(default, 1.1f, 0.9f, 0.6f, 12, Gold);
        // The column narrows from 0.95 to 0.55, so the strings of bulbs lean inwards by 0.2 to
        // stay just outside its surface.
        b.Striped(default, 0.95f, 0.55f, Top, 12, Teal, Cream).Around(6, 0.9f, _ => b.Bulbs(new(0, 0.8f, 0), new(0, 3.6f, -0.2f), 5));
    }

    static void BuildChairs(MeshBuilder b)
    {
        b.Canopy(new(0, Top, 0), CanopyRadius, 1.2f, 12, Lemon, Teal);
        // The pitch swings the whole chair outwards about its hook at 4.9. A seat then hangs at
        // 4.9 - 3.6 * cos 48°, about 2.5 above the ground, which is why the chairs need no body.
        b.Around(12, CanopyRadius - 0.2f, i => b.Within(default, 0, _ =>
        {
            const float chain = 3.6f;
            foreach (var side in Sides) b.Beam(default, new(0, -chain, side * 0.3f), 0.045f, Steel);
            // Chair 7 is missing and leaves its chains bare. The return ends this one chair, not
            // the loop.
            if (i == 7) return;
            b.Box(new(0, -chain, 0), new(0.85f, 0.16f, 0.85f), CandyAt(i));
            b.Box(new(-0.33f, 0.3f - chain, 0), new(0.1f, 0.6f, 0.7f), CandyAt(i));
            if (i == 2) b.Within(new(0, -chain, 0), -90, _ => b.Teddy(Timber), scale: 0.42f);
        }, pitch: -48), Top - 0.1f);
    }
}
