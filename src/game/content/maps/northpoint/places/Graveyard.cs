/*
 * Lays out a walled burial ground that is mirrored about the path to its crypt. LayOut draws the
 * paths, then uses one loop over both sides for railings, graves and cypresses, and adds by hand
 * what breaks the symmetry. Graves vary through the dice in BuildGrave, while Headstone and Coffin
 * are shared shapes that several builders place in a frame of their own. The granite colour ties
 * stones, railings and crypt together.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static Game.Content.Maps.Pieces;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>Rows of low graves behind railings, and a crypt. Little to find, and the most zombies for its size.</summary>
static class Graveyard
{
    /// <summary>
    /// Must stay the first field: static fields are set in textual order, and crypt reads this
    /// colour while it is being set.
    /// </summary>
    static readonly Color granite = Rgb(0x868C90);

    /// <summary>
    /// The footprint covers just the headstone, which BuildGrave puts at z 0.9, and leaves out the
    /// mound before it. Clearing is given the larger size of the whole grave.
    /// </summary>
    static readonly Piece grave = new Piece(BuildGrave) { Variants = 12 }.Box(0.9f, 0.9f, 0.3f, z: 0.9f).Clearing(1.4f, 2.4f);
    /// <summary>
    /// The footprint belongs to the coffin that stands 1.5 to the side. The pit is only painted on
    /// the ground and has none.
    /// </summary>
    static readonly Piece openGrave = new Piece(BuildOpenGrave).Box(0.9f, 0.6f, 2.1f, x: 1.5f);
    static readonly Piece obelisk = new Piece(BuildObelisk).Box(1.2f, 2.8f, 1.2f);
    static readonly Piece angel = new Piece(BuildAngel).Box(1.3f, 2.6f, 1.3f);
    static readonly Piece coffin = new Piece((b, _, _) => Coffin(b, granite)).Box(0.9f, 0.6f, 2.1f);
    static readonly Fence railings =
        new(BuildRailings, 0.9f) { Post = (b, _, _) => b.Stand(default, new(0.55f, 1.2f, 0.55f), granite, 0.8f) };

    /// <summary>
    /// Reads granite and coffin at once, so both have to be declared above. The coffins at 2.3 to
    /// either side leave the middle free to walk.
    /// </summary>
    static readonly Piece crypt = new Building(6.5f, 5.5f, new(granite, Pattern.Stones), new(0x4F6A66, Pattern.Shingles))
    {
        IsGableFront = true, Rise = 1.3f, Windows = null, Trim = granite.Shade(1.2f), Floor = Flagstones, Details = BuildCryptColumns,
        RoofDetails = (b, _, _) => Church.Cross(b, new(0, 3.2f, -3.3f), 1.7f, Cream),
    }.ToPiece("Crypt").With(coffin, -2.3f, 0).With(coffin, 2.3f, 0);

    public static void LayOut(Site yard)
    {
        yard.Tint(Region.Box(0, 1, 30, 26), Rgb(0x55704C), softness: 3);
        yard.Pave(Region.Box(0, -3, 2.6f, 18), Gravel);
        yard.Pave(Region.Box(0, -0.2f, 29, 2.2f), Gravel);
        yard.Put(crypt, 0, 8.5f);
        foreach (var side in Sides)
        {
            // The railings begin 1.8 from the middle, which leaves a gate of 3.6 for the path, 2.6
            // wide. The two runs on a side stop at -2 and 1.6 to let the cross path out.
            yard.Fence(railings, (side * 1.8f, -11), (side * 14, -11), (side * 14, -2));
            yard.Fence(railings, (side * 14, 1.6f), (side * 14, 14.5f), (side * 2, 14.5f));
            yard.Row(grave, 4, (side * 5.4f, 2.8f), (side * 12, 2.8f));
            yard.Row(grave, 3, (side * 6, 6.8f), (side * 11, 6.8f));
            yard.Row(grave, 4, (side * 3.2f, -7.2f), (side * 11, -7.2f));
            yard.Dot(Wildlife.Cypress, (side * 4.6f, 11), (side * 12.6f, -9.6f));
        }
        // This line of graves stays out of the loop because the open grave, with its coffin beside
        // it, takes up room on one side, where only two more fit.
        yard.Row(grave, 4, (-3.2f, -3.4f), (-10.4f, -3.4f));
        yard.Put(openGrave, 4, -3.4f, 6);
        yard.Row(grave, 2, (8.4f, -3.4f), (11, -3.4f));
        yard.Put(angel, -2.9f, 2.6f);
        yard.Put(obelisk, 2.9f, 2.6f);
        yard.Dot(BareTree, (-8.4f, 9.6f), (12.6f, 5), (-12.6f, -4.5f));
        yard.Dot(Bush, (10, 11.8f), (-11.5f, 12));
        yard.KeepClear(Region.Box(0, 1.5f, 28, 25));
        yard.Strew(Region.Box(0, 1, 28, 25), 2.4f, [FallenLeaves, FallenLeaves, Pebbles], onPaving: true);
    }

    public static void Candle(MeshBuilder b, Vector3 foot) => b
        .Cone(foot, 0.07f, 0.07f, 0.24f, 5, Cream)
        .Glowing(1, _ => b.Cone(foot + new Vector3(0, 0.24f, 0), 0.06f, 0, 0.16f, 4, Yellow));

    static void BuildGrave(MeshBuilder b, Palette colors, Random dice)
    {
        var stone = dice.Vary(granite, 0.18f);
        // One grave in three gets a stone slab with an inlaid cross, the others a mound of earth.
        // The crossbar lies 0.005 above the upright so that the two don't flicker where they meet.
        if (dice.Next(3) == 0)
            b.Stand(default, new(1, 0.16f, 1.7f), stone, 0.92f)
                .Mat(new(0, 0.16f, 0), 0.14f, 1, Iron)
                .Mat(new(0, 0.165f, 0.2f), 0.55f, 0.14f, Iron);
        else b.Stand(default, new(1.05f, 0.18f, 1.7f), dice.Vary(Mud.Color, 0.1f), 0.72f);
        // Leans the cross or headstone about its foot, so it tilts without leaving the ground.
        b.Within(new(0, 0, 0.9f), 0, _ =>
        {
            if (dice.Next(5) < 2) Church.Cross(b, default, 1.1f, dice.Any([Cream.Shade(0.85f), stone, Bark]));
            else Headstone(b, stone);
        }, dice.Between(-8, 10), dice.Between(-8, 8));
        // The second roll happens only when the first fails, so the chances are equal: a third get
        // a candle, half of the other two thirds a wreath, and the last third nothing.
        if (dice.Next(3) == 0) Candle(b, new(0.55f, 0, 0.5f));
        else if (dice.Next(2) == 0) b.Hoop(new(0, 0.22f, 0.2f), 0.24f, 0.12f, 6, Ivy).Box(new(0, 0.28f, -0.02f), new(0.17f), Red);
    }

    static void Headstone(MeshBuilder b, Color stone)
    {
        Vector2[] outline = [new(-0.42f, 0), new(-0.42f, 0.7f), new(-0.22f, 0.95f), new(0.22f, 0.95f), new(0.42f, 0.7f), new(0.42f, 0)];
        // A profile has its width along z, so a turn of 90 degrees sets it across x. It is 0.22
        // thick, which puts its face at -0.11, where the lines of writing go.
        b.Within(default, 90, _ => b.Profile(outline, 0.22f, stone));
        foreach (var y in new[] { 0.42f, 0.62f }) b.Box(new(0, y, -0.11f), new(0.48f, 0.06f, 0.02f), Iron);
    }

    static void Coffin(MeshBuilder b, Color color)
    {
        b.Slab([new(-0.26f, -1), new(-0.45f, 0.5f), new(-0.28f, 1), new(0.28f, 1), new(0.45f, 0.5f), new(0.26f, -1)], 0, 0.55f, color);
        b.Mat(new(0, 0.55f, 0.1f), 0.1f, 1, Brass).Mat(new(0, 0.555f, 0.35f), 0.45f, 0.1f, Brass);
    }

    static void BuildOpenGrave(MeshBuilder b, Palette colors, Random dice)
    {
        // The pit is no hole but a dark sheet, 0.004 above the mud and smaller, so that an edge of
        // mud shows around it.
        b.Mat(default, 1.5f, 2.4f, Mud.Color).Mat(new(0, 0.004f, 0), 1.05f, 2, Rgb(0x1E1A18));
        b.Blob(new(-1.05f, 0, 0.3f), new(0.5f, 0.45f, 0.9f), Soil.Color, 1, vary: 0.08f);
        b.Beam(new(-1, 0.3f, 0.3f), new(-1.3f, 1.4f, 0.4f), 0.06f, colors.Wood);
        b.Box(new(-1, 0.45f, 0.3f), new(0.26f, 0.3f, 0.05f), Steel);
        b.Within(new(1.5f, 0, 0), 8, _ => Coffin(b, Bark));
        b.Within(new(0, 0, 1.3f), 0, _ => Headstone(b, granite), roll: 14);
    }

    /// <summary>
    /// The tiers meet without a step: the shaft narrows to 0.85 * 0.6 = 0.51, the width of the tip,
    /// and heights add up from 0.6 to 2.6.
    /// </summary>
    static void BuildObelisk(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(1.2f, 0.6f, 1.2f), granite.Shade(0.8f))
        .Stand(new(0, 0.6f, 0), new(0.85f, 2, 0.85f), granite, 0.6f)
        .Stand(new(0, 2.6f, 0), new(0.51f, 0.4f, 0.51f), granite, 0.02f);

    static void BuildAngel(MeshBuilder b, Palette colors, Random dice)
    {
        var marble = Rgb(0xCFCFC6);
        b.Stand(default, new(1.3f, 0.8f, 1.3f), granite, 0.85f);
        b.Cone(new(0, 0.8f, 0), 0.48f, 0.2f, 1.3f, 7, marble);
        b.Blob(new(0, 2.3f, -0.05f), new(0.25f), marble, rough: 0);
        // Both wings use one outline that reaches out from 0, and turns of opposite sign send them
        // to opposite sides. At 70 degrees they are swept, as 90 would set them straight across.
        foreach (var side in Sides)
            b.Within(new(0, 1.2f, 0.2f), side * 70, _ =>
                b.Profile([new(0, 0.3f), new(0.1f, 0.9f), new(0.95f, 1.5f), new(0.7f, 0)], 0.1f, marble));
    }

    static void BuildCryptColumns(MeshBuilder b, Palette colors, Random dice)
    {
        // The columns stand 0.25 before the front wall at -2.75, and the wide gap between -1.6 and
        // 1.6 keeps the entrance open.
        foreach (var x in new[] { -2.7f, -1.6f, 1.6f, 2.7f }) b.Cone(new(x, 0, -3), 0.26f, 0.22f, 2.9f, 8, granite.Shade(1.25f));
    }

    /// <summary>
    /// A panel runs from 0 to 2 along x instead of being centred, so the next one can begin where
    /// it ends.
    /// </summary>
    static void BuildRailings(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(new(1, 0, 0), new(2, 0.25f, 0.3f), dice.Vary(granite));
        b.Box(new(1, 0.75f, 0), new(2, 0.05f, 0.05f), Rubber);
        // Six spikes, from 0.17 to 1.835. The 0.165 left at the end and the 0.17 of the next panel
        // keep the spacing of about 0.333 across the joint.
        for (var x = 0.17f; x < 2; x += 0.333f) b.Cone(new(x, 0.25f, 0), 0.05f, 0, 0.85f, 3, Rubber);
    }
}
