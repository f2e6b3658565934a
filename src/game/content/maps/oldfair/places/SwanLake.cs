/*
 * Lays out a lake in two halves with a boardwalk causeway between them, and fills it with swans,
 * lilies and a serpent. BuildSwan makes the model for all the swans. Those afloat hang it on a
 * motion in an empty group, while the one on the boardwalk and the one in the boathouse use a
 * still piece with a box. LayOut sets the water and the walks first and then the pieces, whose
 * positions are chosen to fit the shorelines.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Paints;
using static Game.Content.Maps.OldFair.Props;

namespace Game.Content.Maps.OldFair;

/// <summary>A boating lake on which the swans drift by themselves. Long shots over the water, and a causeway through it.</summary>
static class SwanLake
{
    static readonly Piece swan = new Piece((b, _, _) => BuildSwan(b, Cream)).Box(1.7f, 0.9f, 2.6f);
    static readonly Piece moored = Piece.Group().Moving(b => BuildSwan(b, Cream), Motions.Floating(new(0, -0.12f, 0), 0.04f, 3.3f));
    static readonly Piece lilies = new(BuildLilies) { Variants = 4 };

    /// <summary>
    /// Both swans follow the same ellipse at the same speed and start 170 degrees apart, so neither
    /// catches up with the other. Different speeds would let them run into each other.
    /// </summary>
    static readonly Piece drifting = Piece.Group()
        .Moving(b => BuildSwan(b, Cream), Motions.Circling(new(0, -0.12f, 0), 4.5f, 3.4f, speed: 9))
        .Moving(b => BuildSwan(b, Night.Shade(1.4f)), Motions.Circling(new(0, -0.12f, 0), 4.5f, 3.4f, speed: 9, firstYaw: 170));

    static readonly Piece serpent = Piece.Group().Moving(BuildSerpent, Motions.Floating(new(0, -0.2f, 0), 0.15f, 4));

    /// <summary>
    /// Static fields are initialised from top to bottom, and this one uses swan, which must
    /// therefore stay above it.
    /// </summary>
    static readonly Piece boathouse = new Building(9, 6.5f, new(Cream, Pattern.Planks), new(Pink.Shade(0.85f), Pattern.Shingles))
    {
        Trim = Teal, IsGableFront = true, Shape = RoofShape.Gambrel, Rise = 2.2f, Doors = [new(Side.South, Width: 3), new(Side.West)],
        RoofDetails = (b, _, _) => b.Signboard("BOATS", new(0, 3.4f, -4), 0.55f, Teal),
    }.ToPiece().With(swan, 2.8f, 1, 175).With(Trunks, -2.4f, 2.3f);

    public static void LayOut(Site site)
    {
        // The two shores stay at least 2.4 from the middle line. The causeway reaches from -2 to
        // 2, so widening it past 4.8 would push it into the water's outline.
        site.Water(Region.Curve((-2.6f, -1.4f), (-2.4f, 5), (-3, 13), (-12, 16), (-21, 10), (-19, 1), (-11, -2.4f)));
        site.Water(Region.Curve((2.6f, -1.4f), (10, -3), (19, -9), (26, -2), (22, 10), (12, 15), (3, 13), (2.4f, 5)));
        site.Pave(Region.Box(0, 6, 4, 22), Boardwalk);
        site.Pave(Region.Box(-1, -4.6f, 20, 4.2f), Boardwalk);
        site.Put(drifting, -10.5f, 5.6f);
        site.Put(moored, 4.8f, 1.6f, 150);
        site.Put(moored, 8, 0.4f, 205);
        site.Put(moored, -5, 0.8f, 130);
        site.Put(serpent, 11, 6);
        site.Put(swan, 7, -6, 110);
        site.Put(Booth, -8.4f, -5.6f, -10);
        site.Put(Trunks, 0.9f, 17.5f);
        site.Put(Sign("SWAN LAKE", Teal, 0.42f), 0, 4);
        site.Put(boathouse, -19, -9);
        site.Put(Pieces.Bench, -3.6f, -6, 180);
        site.Dot(lilies, (5, 7), (-5, 10), (14, -1), (19, 3), (-16, 9), (8, 11), (-12, 0), (21, -4), (-10, 5.5f));
        site.Dot(GlobeLamp, (-2.4f, -3), (2.4f, -3));
        site.Strew(Region.Oval(2, 5, 28, 15), 1.5f, [Pieces.Reeds], 0.35f);
    }

    static void BuildSwan(MeshBuilder b, Color feathers)
    {
        b.Pillow(new(0, 0.35f, 0), new(1.6f, 0.7f, 2.4f), feathers, 0.3f).Box(new(0, 0.7f, -0.1f), new(1, 0.06f, 1.1f), Teal);
        b.Box(new(0, 0.82f, -0.65f), new(1, 0.35f, 0.16f), Pink).Rod(new(0, 0.5f, -1), new(0, 1.05f, -1.6f), 0.4f, feathers, 5, 0);
        Vector3[] neck = [new(0, 0.45f, 0.95f), new(0, 1.05f, 1.3f), new(0, 1.6f, 1.05f), new(0, 2, 1.2f)];
        // Four points make three segments, so the bound is one less than the length of neck and
        // must follow if a point is added. The thickness runs from 0.3 to 0.26, then 0.25 to 0.21,
        // then 0.2 to 0.16, which tapers the neck with hardly a step at the joints.
        for (var i = 0; i < 3; i++) b.Rod(neck[i], neck[i + 1], 0.3f - i * 0.05f, feathers, 6, 0.26f - i * 0.05f);
        b.Ball(new(0, 2.02f, 1.3f), 0.28f, feathers).Rod(new(0, 2, 1.5f), new(0, 1.85f, 2), 0.16f, Tangerine, 4, 0.03f);
        b.Box(new(0, 2.1f, 1.42f), new(0.52f, 0.09f, 0.09f), Night);
        foreach (var side in Sides)
            b.Within(new(side * 0.75f, 0.7f, -0.2f), 0, _ => b.Egg(default, new(0.2f, 0.42f, 1.1f), feathers.Shade(1.04f)), pitch: 14);
    }

    static void BuildSerpent(MeshBuilder b)
    {
        var scales = Color.Rgb(0x5E9A62);
        // The hoops are pitched upright with their centres at height 0, so the lower half lies
        // under the surface and only arches show. They stand at x = 1.2 and 3.8, behind the neck
        // at -1.
        for (var i = 0; i < 2; i++)
            b.Within(new(i * 2.6f + 1.2f, 0, i * 0.5f), 0, _ =>
                b.Hoop(default, 0.85f, 0.55f, 10, scales).Around(10, 1.1f, _ =>
                    b.Rod(default, new(0, 0, 0.45f), 0.18f, Lemon, 4, 0)), pitch: 90);
        b.Rod(new(-1, 0, 0), new(-1.3f, 1.8f, -0.2f), 0.45f, scales, 7, 0.35f).Egg(new(-1.6f, 2, -0.4f), new(0.8f, 0.45f, 0.55f), scales);
        foreach (var x in new[] { -1.75f, -1.3f }) b.Ball(new(x, 2.42f, -0.6f), 0.2f, Cream).Box(new(x, 2.46f, -0.77f), new(0.12f), Night);
    }

    static void BuildLilies(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = 0; i < 6; i++)
        {
            // Leaves may overlap, so each lies 0.002 above the one before, from 0.01 to 0.02. At
            // one shared height they would flicker where they cross.
            var at = new Vector3(dice.Between(-1.3f, 1.3f), 0.01f + i * 0.002f, dice.Between(-1, 1));
            b.Disc(at, dice.Between(0.25f, 0.45f), 7, dice.Vary(Yew, 0.2f));
        }
        b.Cone(new(0, 0.02f, 0), 0.06f, 0.2f, 0.16f, 6, Pink);
    }
}
