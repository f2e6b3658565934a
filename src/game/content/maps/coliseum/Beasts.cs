/*
 * Builds the lion pit, the skulls, the cage wagon and the smaller things of the beasts' quarter.
 * Most pieces get their solid from Footprints, which fixes its size, so their models have to be
 * drawn to fit it; the ribs and the grate are given no solid. Lion and HornedSkull draw at the
 * origin and are public so that other pieces can place them through Within. The pit is a still
 * model with one moving lion in it, whose place and heading Prowl works out from the time alone.
 */
using System.Numerics;
using static Game.Content.Maps.Coliseum.ArenaColors;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps.Coliseum;

/// <summary>The southern lane's animals, their pens, and what is left of earlier ones.</summary>
static class Beasts
{
    public static readonly Piece LionPit = Footprints.Basin(BuildLionPit)
        .Moving(b => b.Within(default, 0, _ => Lion(b, Color.Rgb(0xE8B058), Color.Rgb(0xA8521F)), scale: 1.15f), Prowl);

    public static readonly Piece MammothSkull = Footprints.Landmark(BuildMammothSkull);
    public static readonly Piece CageWagon = Footprints.Bulk(BuildCageWagon);
    public static readonly Piece FeedBarrels = Footprints.Monument(BuildFeedBarrels);
    public static readonly Piece SkullPole = Footprints.Pole(BuildSkullPole);
    public static readonly Piece Trough = Footprints.Clutter(BuildTrough);
    public static readonly Piece BuriedRibs = new(BuildBuriedRibs);
    public static readonly Piece Grate = new(BuildGrate);

    /// <summary>A standing lion that looks along +z.</summary>
    public static void Lion(MeshBuilder b, Color fur, Color mane)
    {
        b.Pillow(new(0, 0.58f, -0.1f), new(0.58f, 0.52f, 1.35f), fur);
        // The term x * 0.06 puts the legs of one side 0.12 ahead of the other's, so that the
        // stance is not square: the front feet stand at z 0.44 and 0.32.
        foreach (var (x, z) in Corners)
            b.Stand(new(x * 0.2f, 0, z * 0.46f - 0.08f + x * 0.06f), new(0.2f, 0.45f, 0.26f), fur.Shade(0.94f));
        b.Blob(new(0, 0.85f, 0.42f), new(0.52f, 0.52f, 0.42f), mane, 3, 0.16f, 4, 8, 0.08f);
        b.Pillow(new(0, 0.9f, 0.76f), new(0.46f, 0.44f, 0.36f), fur);
        b.Box(new(0, 0.8f, 0.98f), new(0.26f, 0.2f, 0.18f), fur.Shade(1.08f));
        b.Box(new(0, 0.89f, 1.05f), new(0.12f, 0.07f, 0.08f), Gloom);
        foreach (var side in Sides)
        {
            b.Box(new(side * 0.13f, 1, 0.92f), new(0.07f), Gloom);
            b.Box(new(side * 0.22f, 1.18f, 0.72f), new(0.13f, 0.14f, 0.08f), fur);
        }
        b.Rod(new(0, 0.7f, -0.72f), new(0.1f, 1.05f, -1), 0.05f, fur, 4);
        b.Blob(new(0.1f, 1.1f, -1.02f), new(0.11f), mane, rings: 2, sides: 4);
    }

    /// <summary>
    /// The face looks along -z. It takes nothing but the builder, which lets BuildSkullPole hand
    /// the method itself to Within.
    /// </summary>
    public static void HornedSkull(MeshBuilder b)
    {
        b.Pillow(new(0, 0.25f, 0), new(0.5f, 0.42f, 0.45f), Ivory);
        b.Box(new(0, 0.1f, -0.3f), new(0.28f, 0.22f, 0.35f), Ivory);
        foreach (var side in Sides)
        {
            b.Box(new(side * 0.13f, 0.33f, -0.2f), new(0.12f), Gloom);
            b.Rod(new(side * 0.2f, 0.35f, 0), new(side * 0.55f, 0.45f, 0), 0.09f, Travertine, 5, 0.07f);
            // The tip starts a little inside the end of the first rod, at 0.53 and not 0.55, so
            // that no gap opens at the bend.
            b.Rod(new(side * 0.53f, 0.43f, 0), new(side * 0.62f, 0.85f, 0), 0.07f, Travertine, 5, 0);
        }
    }

    /// <summary>
    /// Walks an ellipse of 1.35 by 0.35 around the middle of the pit, one lap in 2π / 0.6, about
    /// 10.5 seconds. The heading is the derivative of the position without its constant factor, so
    /// the lion looks where it goes: at 0 seconds it is at z 0.35 and looks along +x. Both radii
    /// occur twice and must be changed in both places.
    /// </summary>
    static (Vector3, Quaternion) Prowl(float seconds)
    {
        var (sin, cos) = MathF.SinCos(seconds * 0.6f);
        return (new(sin * 1.35f, 0, cos * 0.35f), Directions.LookRotation(new(cos * 1.35f, 0, -sin * 0.35f)));
    }

    static void BuildLionPit(MeshBuilder b, Palette colors, Random dice)
    {
        const float width = Footprints.BasinWidth, depth = Footprints.BasinDepth;
        // The mat's edge, at 2.6 from the middle along x, ends beneath the rim, which covers 2.3
        // to 2.7.
        b.Mat(default, width - 0.2f, depth - 0.2f, Color.Rgb(0x5E4636));
        Gardens.Rim(b, dice, Sandstone.Shade(0.85f), 0.4f);
        // Rounds 0 and 3 lay bones and the other three hay. The ranges keep the middle of each
        // heap inside the wall, whose inner faces are at 2.3 and 1.2.
        for (var i = 0; i < 5; i++)
            b.Within(new(dice.Between(-1.9f, 1.9f), 0.01f, dice.Between(-0.8f, 0.8f)), dice.Next(360), _ =>
                (i % 3 == 0 ? Litter.Bones : Litter.Hay).Model(b, colors, dice));
        // Runs along the top of the wall. The outline is closed because the loop below joins
        // neighbouring points only and would otherwise leave out the last side.
        var rail = Region.Box(0, 0, width - 0.35f, depth - 0.35f).Closed();
        // The spikes start at 0.4, the height that is handed to Rim above, and the two must stay
        // equal. The bar at 0.7 then ties them together.
        foreach (var at in Paths.Divide(rail, 0.42f)) b.Cone(at.AtHeight(0.4f), 0.06f, 0.02f, 0.55f, 4, Iron);
        for (var i = 1; i < rail.Length; i++) b.Beam(rail[i - 1].AtHeight(0.7f), rail[i].AtHeight(0.7f), 0.06f, Iron);
    }

    static void BuildMammothSkull(MeshBuilder b, Palette colors, Random dice)
    {
        b.Blob(new(0, 0, 0), new(2, 0.5f, 2), colors.Grass[1], 2, 0.08f, 4, 9);
        b.Blob(new(0, 1.25f, 0.3f), new(1.55f, 1.35f, 1.45f), Ivory, 5, 0.05f, 5, 9, 0.03f);
        b.Within(new(0, 1.1f, -0.85f), 0, _ => b.Pillow(new(0, -0.4f, 0), new(1.1f, 1.7f, 0.8f), Ivory, top: 1.4f), pitch: 32);
        b.Blob(new(0, 1.45f, -1.12f), new(0.26f, 0.36f, 0.28f), Gloom, rough: 0);
        foreach (var side in Sides)
        {
            b.Blob(new(side * 0.72f, 1.85f, -0.62f), new(0.4f, 0.36f, 0.34f), Gloom, rough: 0);
            b.Rod(new(side * 1.35f, 1.2f, 0.3f), new(side * 0.8f, 0.9f, -1), 0.24f, Ivory.Shade(0.94f));
            // Points for the side with positive x. The mirror vector below flips x for the other
            // side.
            Vector3[] tusk =
                [new(0.55f, 0.6f, -1.1f), new(1.2f, 0.25f, -1.8f), new(1.9f, 0.35f, -1.9f), new(2.3f, 0.9f, -1.6f), new(2.2f, 1.7f, -1.3f)];
            for (var i = 1; i < tusk.Length; i++)
            {
                var mirror = new Vector3(side, 1, 1);
                // Each segment starts as thick as the last one ended: 0.32 to 0.26, 0.26 to 0.20,
                // 0.20 to 0.14, then 0.14 to 0. The test for 4 picks the last segment, so it has
                // to change if the tusk gets more points.
                b.Rod(tusk[i - 1] * mirror, tusk[i] * mirror, 0.38f - i * 0.06f, i == 2 ? Gold : Linen, 6, i == 4 ? 0 : 0.32f - i * 0.06f);
            }
        }
        b.Spear(new(1.3f, 3.5f, 1.1f), new(0.5f, 2.5f, 0.5f), colors.DarkWood, Steel);
        b.Spear(new(-1.7f, 3, 0.4f), new(-0.9f, 2.2f, 0.4f), colors.DarkWood, Steel);
    }

    /// <summary>Low enough to be stepped over.</summary>
    static void BuildBuriedRibs(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = -6; i <= 6; i++)
        {
            var spine = new Vector3(i * 0.5f, 0.08f, MathF.Sin(i * 0.4f) * 0.2f);
            // The vertebrae shrink towards both ends, from a depth of 0.42 in the middle to 0.24
            // at i = -6 and 6.
            b.Loaf(spine with { Y = 0 }, new(0.38f, 0.21f, 0.42f - MathF.Abs(i) * 0.03f), dice.Vary(Ivory), 0.06f);
            // Ribs grow from i = -4 to 2 only, so the chest is centred on i = -1 and a longer tail
            // is left at the +x end. The reach is 1.5 at the centre and 1.02 at the outermost
            // pairs.
            if (Math.Abs(i + 1) > 3) continue;
            var reach = 1.5f - MathF.Abs(i + 1) * 0.16f;
            foreach (var side in Sides)
            {
                // Each rib rises to 0.24 at the bend and comes down to the ground, as the spine's
                // 0.08 and the -0.08 below cancel out.
                var bend = spine + new Vector3(0.1f, 0.16f, side * reach * 0.6f);
                b.Rod(spine, bend, 0.1f, Ivory, 4).Rod(bend, spine + new Vector3(0.45f, -0.08f, side * reach), 0.1f, Ivory, 4, 0.05f);
            }
        }
    }

    static void BuildCageWagon(MeshBuilder b, Palette colors, Random dice)
    {
        b.CladBox(new(0, 0.35f, 0), new(2.7f, 1.4f, 1.4f), new(Red.Shade(0.8f), Pattern.Boards), dice);
        b.Roof(new(0, 1.75f, 0), new(2.9f, 0.3f, 1.7f), colors.DarkWood, 0.7f);
        // This box, the bars and the eyes go right through the wagon, so each shows on both long
        // sides. Their depths set what is in front: body 1.4, darkness 1.45, eyes 1.48, bars 1.52.
        b.Box(new(0, 1.15f, 0), new(2, 0.85f, 1.45f), Gloom);
        // Seven bars, from -0.9 to 0.9. The limit is 1 so that rounding in the repeated addition
        // cannot drop the last one.
        for (var x = -0.9f; x < 1; x += 0.3f) b.Box(new(x, 1.15f, 0), new(0.06f, 0.9f, 1.52f), Gold);
        // The eyes are at x 0.15 and 0.45, in the gaps between the bars at 0, 0.3 and 0.6.
        foreach (var side in Sides) b.Glowing(1, _ => b.Box(new(0.3f + side * 0.15f, 1.2f, 0), new(0.12f, 0.08f, 1.48f), Straw));
        foreach (var (x, z) in Corners)
            b.Within(new(x * 0.9f, 0.4f, z * 0.8f), 0, _ => b.Cartwheel(default, 0.38f, colors.DarkWood), pitch: 90);
    }

    static void BuildFeedBarrels(MeshBuilder b, Palette colors, Random dice)
    {
        // Three barrels stand in a ring, and the fourth rests on them at 0.85.
        for (var i = 0; i < 3; i++) b.Within(Directions.OnGround(i * 120) * 0.46f, 0, _ => b.Barrel(colors, dice), scale: 0.9f);
        b.Within(new(0, 0.85f, 0), 0, _ => b.Barrel(colors, dice));
        b.Blob(new(0, 1.9f, 0), new(0.36f, 0.2f, 0.26f), Color.Rgb(0xB8504A));
        b.Rod(new(0, 1.9f, 0), new(0.6f, 2.05f, -0.1f), 0.06f, Ivory);
    }

    static void BuildSkullPole(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 0.22f, 0.16f, 1.9f, 6, colors.DarkWood);
        b.Cone(new(0, 1.2f, 0), 0.21f, 0.2f, 0.3f, 6, Red);
        b.Within(new(0, 1.8f, -0.05f), 0, HornedSkull, scale: 1.2f);
    }

    static void BuildTrough(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 0.7f, 0.82f, 0.55f, 10, colors.Wood, colors.DarkWood);
        b.Hoop(new(0, 0.45f, 0), 0.8f, 0.07f, 10, Iron);
        b.Blob(new(0, 0.55f, 0), new(0.66f, 0.28f, 0.66f), Straw, dice.Next(), 0.2f, 3, 7, 0.1f);
    }

    static void BuildGrate(MeshBuilder b, Palette colors, Random dice)
    {
        b.Mat(default, 2.2f, 1.6f, colors.DarkWood);
        b.Mat(new(0, 0.002f, 0), 1.8f, 1.2f, Gloom);
        // Both sets of bars lie at 0.004 in one shade, so it does not matter which of them shows
        // where they cross.
        for (var i = -2; i <= 2; i++) b.Mat(new(i * 0.32f, 0.004f, 0), 0.07f, 1.3f, Steel.Shade(0.6f));
        for (var i = -1; i <= 1; i++) b.Mat(new(0, 0.004f, i * 0.32f), 1.9f, 0.07f, Steel.Shade(0.6f));
    }
}
