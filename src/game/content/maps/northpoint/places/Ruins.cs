/*
 * Builds the ruins of an abbey, and the broken masonry that goes with it. LayOut places arches,
 * columns, a tower and fences on a Site, with coordinates chosen so that wall ends meet the piers
 * of the arches. Walls come from Pier, which BrokenWall sets four in a row and BuildTower sets in
 * a ring; Debris and Creeper then dress them. Rubble, Fragment, BrokenFence, Debris and Creeper
 * are public, and the engine shed of OldDepot hangs a Creeper too, so a change to them reaches
 * beyond the abbey. The front of a piece faces negative z.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static Game.Content.Maps.Pieces;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>
/// What is left of an abbey: arches, columns and broken walls under the open sky. Much cover, and ways in from all sides.
/// </summary>
static class Ruins
{
    public static readonly Piece Rubble = new((b, _, dice) => Debris(b, dice, Masonry.Color)) { Variants = 5, Scales = (0.7f, 1.2f) };
    public static readonly Piece Fragment =
        new Piece((b, _, dice) => BrokenWall(b, dice, Masonry, 0.9f)) { Variants = 4 }.Box(3, 1.9f, 0.9f);

    static readonly Fence highWall = BrokenFence(Masonry, 0.9f);
    static readonly Fence footing = Fences.FieldStones;
    /// <summary>
    /// The two boxes match the piers, which reach from 1.25 to 2.25 on either side. That leaves the
    /// 2.5 between them as the clearing.
    /// </summary>
    static readonly Piece arch = new Piece(BuildArch).Box(1, 3, 1, x: -1.75f).Box(1, 3, 1, x: 1.75f).Clearing(2.5f, 4);
    static readonly Piece column = new Piece(BuildColumn) { Variants = 5 }.Round(1.1f, 1.8f);
    static readonly Piece fallenColumn = new Piece(BuildFallenColumn).Box(3.8f, 0.85f, 0.9f);
    static readonly Piece tower = new Piece(BuildTower) { Variants = 1 }.Round(5.2f, 3);

    public static void LayOut(Site abbey)
    {
        abbey.Tint(Region.Blot(0, 0, 20, 16), Rgb(0x8F9A55));
        abbey.Pave(Region.Blot(0, 0.5f, 9, 5.5f), Flagstones);
        abbey.Pave(Region.Blot(-11, -8, 4, 3), Flagstones);
        abbey.Pave(Region.Circle(0, 0, 2.2f), new(0x9C6650, Pattern.Tiles with { Width = 0.55f, Height = 0.55f, Variation = 0.2f }));
        // The arches stand 3.5 apart, at x -4.5, -1 and 2.5. That is twice the 1.75 from an arch's
        // middle to its pier, so neighbours share a pier.
        abbey.Row(arch, 3, (-4.5f, 5.5f), (2.5f, 5.5f));
        abbey.Put(tower, 9, 5.5f);
        abbey.Put(arch, -10, 0, 90);
        abbey.Put(arch, 4, -13);
        // Starts at the outer pier of the row, whose edge is at x -6.75, and ends at z 2.2, where
        // the turned arch at (-10, 0) begins. The footing below goes on from that arch's other
        // side.
        abbey.Fence(highWall, (-6.8f, 5.5f), (-10, 5.5f), (-10, 2.2f));
        abbey.Fence(highWall, (-16, -4), (-16, -12), (-10, -12));
        abbey.Fence(highWall, (6.2f, -13), (13, -13), (13, -9));
        abbey.Fence(highWall, (-8, 13), (1, 13));
        abbey.Fence(highWall, (16, -3), (16, 3));
        abbey.Fence(footing, (-10, -2.4f), (-10, -5.5f), (-5, -5.5f));
        abbey.Fence(footing, (3, -5.5f), (10, -5.5f), (10, -2));
        abbey.Dot(column, (-6, 1.6f), (5.6f, 1.4f), (-6, -2.6f), (6, -2.8f), (-4, -11), (6, 13));
        abbey.Put(fallenColumn, 2.4f, -2.8f, 20);
        abbey.Put(fallenColumn, -13, 8, -50);
        abbey.Dot(Bush, (12.5f, -0.5f), (-13.5f, -9.5f), (-3, 9.5f), (9, -9.5f));
        abbey.Dot(Birch, (-13, 4), (3, 9));
        abbey.Strew(Region.Blot(0, 0, 14, 11), 2.6f, [Rubble, Grass, Wildlife.Fern, Crack], onPaving: true);
    }

    /// <summary>
    /// BrokenWall is centred on the origin, while a fence section runs from 0 to its length.
    /// Shifting the wall by 1.5, half of 3, makes it fill the section exactly, so the shift and
    /// Length must change together.
    /// </summary>
    public static Fence BrokenFence(Surface surface, float thickness) =>
        new((b, _, dice) => b.Within(new(1.5f, 0, 0), 0, _ => BrokenWall(b, dice, surface, thickness)), 1.9f, thickness, Length: 3);

    public static void Debris(MeshBuilder b, Random dice, Color color)
    {
        // A yaw below 180 is enough, since a box looks the same after half a turn.
        for (var i = 0; i < 3; i++)
            b.Within(new(dice.Between(-0.6f, 0.6f), 0.06f, dice.Between(-0.6f, 0.6f)), dice.Next(180), _ =>
                b.Box(default, new Vector3(0.55f, 0.28f, 0.34f) * dice.Between(0.6f, 1), dice.Vary(color, 0.12f)), dice.Between(-15, 15));
    }

    public static void Creeper(MeshBuilder b, Random dice, Vector3 top)
    {
        for (var i = 0; i < 4; i++)
        {
            // The first clump sits at the top and the other three hang 0.3 in front of it, each
            // 0.42 lower than the last. From a top at 2.2 they come down to 0.94, so the creeper
            // seems to spill over the edge and down the face.
            var at = top + new Vector3(dice.Between(-0.3f, 0.3f), -i * 0.42f, -MathF.Min(i, 1) * 0.3f);
            b.Blob(at, new(0.55f - i * 0.08f, 0.34f, 0.42f - i * 0.05f), dice.Vary(Ivy, 0.15f), dice.Next(), 0.2f, 3, 5);
        }
    }

    /// <summary>One of a row of boxes that make a wall. Its neighbours hide its ends, so only its front and back are clad.</summary>
    static void Pier(MeshBuilder b, Random dice, Vector3 foot, Vector3 size, Surface surface)
    {
        // The core is 0.02 thinner than the pier, which puts the cladding 0.01 clear of it at
        // front and back. With equal depths the two would flicker.
        b.Stand(foot, size - new Vector3(0, 0, 0.02f), surface.Color.Shade(0.9f));
        foreach (var side in Sides)
        {
            // The side flips x as well as z, so the back is the front given half a turn, not a
            // mirror image. The corners thus keep their winding, and both faces look outwards.
            Vector3 At(int x, float y) => foot + new Vector3(x * side * size.X / 2, y, -side * size.Z / 2);
            b.Clad([At(-1, 0), At(-1, size.Y), At(1, size.Y), At(1, 0)], surface, dice);
        }
    }

    /// <summary>A stretch of 3 around the origin, with a ragged top.</summary>
    static void BrokenWall(MeshBuilder b, Random dice, Surface surface, float thickness)
    {
        // The middles are at -1.125, -0.375, 0.375 and 1.125, so four piers of 0.75 fill -1.5 to
        // 1.5 without a gap. Heights run from 1.65 to 2.73 in steps of 0.36.
        for (var i = 0; i < 4; i++)
            Pier(b, dice, new(i * 0.75f - 1.125f, 0, 0), new(0.75f, 1.65f + dice.Next(4) * 0.36f, thickness), surface);
        // Two walls in three get a creeper, as Next(3) gives 0, 1 or 2.
        if (dice.Next(3) > 0) Creeper(b, dice, new(dice.Between(-1, 1), 2.2f, -0.1f));
        b.Within(new(0, 0, -1), 0, _ => Debris(b, dice, surface.Color));
    }

    static void BuildArch(MeshBuilder b, Palette colors, Random dice)
    {
        const float spring = 2.2f;
        foreach (var side in Sides) b.CladBox(new(side * 1.75f, 0, 0), new(1, spring, 1), Masonry, dice);
        // Seven stones fan out from -78 to 78 degrees, each turned about the middle of the
        // springing line and set 1.7 away from it. The outermost end up about 1.66 to the side,
        // over the piers at 1.75.
        for (var i = -3; i <= 3; i++)
            b.Within(new(0, spring, 0), 0, _ =>
                b.Box(new(0, 1.7f, 0), new(0.62f, 0.75f, 0.95f), dice.Vary(Masonry.Color, 0.1f), new Vector2(1.5f, 1)),
                roll: i * 26);
        Creeper(b, dice, new(-1.5f, 3.3f, -0.2f));
    }

    static void BuildColumn(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(1.2f, 0.3f, 1.2f), Masonry.Color);
        // Two or three drums. Two of them end at 0.3 + 2 * 0.75 = 1.8, the height given to the
        // column's Round.
        var drums = 2 + dice.Next(2);
        for (var i = 0; i < drums; i++)
            b.Cone(new(dice.Between(-0.04f, 0.04f), 0.3f + i * 0.75f, 0), 0.48f, 0.45f, 0.73f, 9, dice.Vary(colors.Stone, 0.07f));
        b.Blob(new(0.1f, 0.3f + drums * 0.75f, 0), new(0.36f, 0.2f, 0.36f), dice.Any([Ivy, colors.Stone]), dice.Next(), 0.25f, 3, 5);
    }

    static void BuildFallenColumn(MeshBuilder b, Palette colors, Random dice)
    {
        // The drums lie 1.28 apart but are 1.1 long, which leaves gaps as if they had broken
        // loose. Their axis is at 0.42 with a radius of 0.45, so they sink slightly into the
        // ground.
        for (var i = -1; i <= 1; i++)
            b.Within(new(i * 1.28f, 0.42f, 0), dice.Between(-14, 14), _ =>
                b.Rod(new(-0.55f, 0, 0), new(0.55f, 0, 0), 0.45f, dice.Vary(colors.Stone), 9));
    }

    static void BuildTower(MeshBuilder b, Palette colors, Random dice)
    {
        const int segments = 14;
        // Earth fills the tower up to 1.7, and the birch below starts at 1.2 so that its foot is
        // buried in it.
        b.Cone(default, 2.2f, 2.2f, 1.7f, segments, Mud.Color, Ivy.Shade(0.7f));
        for (var i = 0; i < segments; i++)
        {
            // The heading makes the wall high on one side and low on the opposite one, and the
            // dice add a ragged step of 0 or 0.5.
            var height = 3.6f + GroundPose.Heading(i * 360f / segments).Y * 1.5f + dice.Next(2) * 0.5f;
            // The outer faces are 2.25 + 0.35 = 2.6 from the middle, where fourteen sides need a
            // width of about 1.19 each to close the ring. A new radius or number of segments needs
            // a new width.
            b.Within(default, i * 360f / segments, _ => Pier(b, dice, new(0, 0, 2.25f), new(1.18f, height, 0.7f), Masonry));
        }
        Creeper(b, dice, new(-1.2f, 2.7f, -2.1f));
        b.Within(new(0.3f, 1.2f, 0), 0, _ => b.Birch(colors, dice), scale: 0.8f);
    }
}
