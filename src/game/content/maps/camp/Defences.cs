/*
 * Builds the parts that enclose and overlook the lane and the yard, out of simple shapes set
 * around a local origin. Each static field ties a build method to the measurements of its piece or
 * fence section, and the pole's flag also gets a pose that depends on time. The build methods add
 * to the mesh builder they are given and take chance values from one random source in sequence, so
 * an added draw changes those after it. Decorated fronts look towards -z.
 */
using System.Numerics;
using static Game.Content.Maps.Camp.CampColors;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps.Camp;

/// <summary>What closes the lane and the yard in, and what stands over them.</summary>
static class Defences
{
    /// <summary>
    /// GateHalf runs from the middle of the gate to the axis of a post, so the axes are 5.1 apart.
    /// BuntingHeight is shared by post and cord, which keeps the cord 0.1 below the top of the
    /// trunk.
    /// </summary>
    const float GateHalf = 2.55f, GateHeight = 3.3f, TowerWidth = 2.6f, FlagHeight = 4.3f, BuntingHeight = 2.4f;

    public static readonly Fence LaneFence = new(BuildLaneFence, 0.9f);
    public static readonly Fence Palisade = new(BuildPalisade, 1.7f, 0.4f);
    public static readonly Fence Sandbags = new(BuildSandbags, 0.8f, 0.7f);

    /// <summary>It hangs above a fence, from one <see cref="BuntingPost"/> to the next.</summary>
    public static readonly Fence Bunting = new(BuildBunting, 0.9f, Length: 5);

    public static readonly Piece BuntingPost = new Piece(BuildBuntingPost).Round(0.55f, BuntingHeight);
    /// <summary>
    /// One round stands at each post, at x = -2.55 and 2.55, and none between them, so the passage
    /// stays open.
    /// </summary>
    public static readonly Piece Gate = new Piece(BuildGate).Round(0.7f, GateHeight, -GateHalf).Round(0.7f, GateHeight, GateHalf);
    public static readonly Piece ZombieHatch = new(BuildZombieHatch);

    /// <summary>Solid from the ground up, which keeps whoever stands on it out of every line of fire.</summary>
    public static readonly Piece Tower = new Piece(BuildTower).Box(TowerWidth, TrainingCampMap.TowerTop.Y, TowerWidth);

    /// <summary>
    /// The flag's centre stays at height 3.55 while the sine swings it up to 12 degrees either way,
    /// once in about 3.7 seconds. The pose depends on the time alone and keeps no state.
    /// </summary>
    public static readonly Piece Flagpole = new Piece(BuildFlagpole).Round(0.4f, FlagHeight)
        .Moving(BuildFlag, seconds => (new(0, FlagHeight - 0.75f, 0), Directions.Euler(20, MathF.Sin(seconds * 1.7f) * 12)));

    static void BuildLaneFence(MeshBuilder b, Palette colors, Random dice)
    {
        // The section has a post at x = 0 but none at x = 2, so sections in a row do not double
        // the post at a joint.
        b.Cone(default, 0.15f, 0.13f, 0.92f, 6, dice.Vary(colors.DarkWood), Sapwood);
        b.Strut(new(0, 0.36f, 0), new(2, 0.36f + dice.Between(-0.05f, 0.05f), 0), 0.11f, dice.Vary(colors.Wood));
        // An even number of half-unit pieces ends on chalk, so the stripes go on without a break
        // when the next section starts with orange.
        for (var i = 0; i < 4; i++) b.Strut(new(i * 0.5f, 0.72f, 0), new(i * 0.5f + 0.5f, 0.72f, 0), 0.17f, i % 2 == 0 ? Orange : Chalk);
    }

    static void BuildBunting(MeshBuilder b, Palette colors, Random dice)
    {
        const int steps = 10;
        Color[] cloths = [Orange, Chalk, Teal, Yellow];
        // The cord sags along half a sine wave: height 2.3 at steps 0 and 10, and 1.9 at step 5.
        // Equal ends let neighbouring sections meet. Ten steps of 0.5 make up the section's length
        // of 5, so change them together.
        static Vector3 At(int step) => new(step * 0.5f, BuntingHeight - 0.1f - MathF.Sin(step * MathF.PI / steps) * 0.4f, 0);
        for (var i = 0; i < steps; i++)
        {
            b.Rod(At(i), At(i + 1), 0.025f, Chalk, 3);
            // The first and last stretches carry only cord, which keeps the cloths clear of the
            // posts and leaves eight of them.
            if (i is 0 or steps - 1) continue;
            Vector3 left = At(i), right = At(i + 1), tip = (left + right) / 2 + new Vector3(0, -0.5f, -0.22f);
            // Sway and lighting are settings of the builder that hold for whatever is added next.
            // They are put back after the cloth, or the next stretch of cord would take them on.
            b.Sway = 0.1f;
            b.IsLitFromAbove = true;
            // The same triangle is added in both windings, so the cloth can be seen from either
            // side.
            b.Triangle(left, right, tip, cloths[i % cloths.Length]).Triangle(right, left, tip, cloths[i % cloths.Length]);
            b.Sway = 0;
            b.IsLitFromAbove = false;
        }
    }

    static void BuildBuntingPost(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 0.28f, 0.2f, BuntingHeight, 7, dice.Vary(colors.Trunk));
        b.Cone(new(0, BuntingHeight, 0), 0.28f, 0, 0.36f, 7, Orange);
    }

    static void BuildPalisade(MeshBuilder b, Palette colors, Random dice)
    {
        // Five stakes stand at 0.2, 0.6, 1.0, 1.4 and 1.8. The next section's first one falls at
        // 2.2, so the spacing of 0.4 carries on across the joint.
        for (var x = 0.2f; x < 2; x += 0.4f)
        {
            var height = dice.Between(1.35f, 1.55f);
            // The trunk needs no end faces, since the pointed tip covers its top and its foot is
            // on the ground.
            b.OpenEnded(_ => b
                .Cone(new(x, 0, 0), 0.23f, 0.22f, height, 5, dice.Vary(colors.Trunk, 0.1f))
                .Cone(new(x, height, 0), 0.22f, 0, 0.36f, 5, dice.Vary(Sapwood)));
        }
        b.Box(new(1, 1, 0), new(2, 0.14f, 0.5f), colors.DarkWood.Shade(0.85f));
    }

    static void BuildSandbags(MeshBuilder b, Palette colors, Random dice)
    {
        // Odd layers shift by 0.4 so that joints do not line up: bags lie at x = 0.35 and 1.35,
        // then at 0.75 and 1.75. Layers rise by 0.26 though a bag is 0.28 high, so they sink into
        // each other, and the top ends at 0.8.
        for (var layer = 0; layer < 3; layer++)
            for (var i = 0; i < 2; i++)
                b.Within(new(i + 0.35f + layer % 2 * 0.4f, layer * 0.26f, 0), dice.Between(-6, 6), _ =>
                    b.Loaf(default, new(0.98f, 0.28f, 0.76f - layer * 0.1f), dice.Vary(Burlap, 0.09f), 0.12f));
    }

    static void BuildGate(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides)
        {
            var foot = new Vector3(side * GateHalf, 0, 0);
            b.Cone(foot, 0.5f, 0.42f, 0.6f, 7, colors.Stone);
            b.Cone(foot, 0.32f, 0.27f, GateHeight + 0.5f, 7, colors.Trunk);
            b.Cone(foot with { Y = GateHeight + 0.5f }, 0.42f, 0, 0.55f, 7, Orange);
            b.Beam(foot with { Y = GateHeight - 1.1f }, new(side * (GateHalf - 0.8f), GateHeight - 0.2f, 0), 0.16f, colors.DarkWood);
        }
        b.Rod(new(-GateHalf - 0.6f, GateHeight - 0.2f, 0), new(GateHalf + 0.6f, GateHeight - 0.2f, 0), 0.18f, colors.Trunk);
        b.Within(new(0, GateHeight + 0.1f, -0.3f), 0, _ =>
        {
            b.Box(default, new(3.9f, 1.15f, 0.12f), Chalk);
            // Smaller but thicker than the chalk board, so it stands out 0.02 and leaves a rim of
            // 0.1. The letters sit another 0.01 in front of it.
            b.Box(default, new(3.7f, 0.95f, 0.16f), Teal);
            b.Letters("CAMP", new(0, 0, -0.09f), 0.62f, Chalk);
        }, pitch: 30);
    }

    static void BuildTower(MeshBuilder b, Palette colors, Random dice)
    {
        const float half = TowerWidth / 2;
        var top = TrainingCampMap.TowerTop.Y;
        b.CladBox(default, new(TowerWidth, 0.7f, TowerWidth), new(colors.Stone, Pattern.Stones), dice);
        // The planks are 0.1 narrower on each side than the stone footing, which therefore shows
        // around them. They stop 0.2 below the top to make room for the deck, whose upper face is
        // exactly at TowerTop.Y.
        b.CladBox(default, new(TowerWidth - 0.2f, top - 0.2f, TowerWidth - 0.2f), new(colors.Wood, Pattern.Planks), dice);
        b.CladBox(new(0, top - 0.2f, 0), new(2.8f, 0.2f, 2.8f), new(colors.DarkWood), dice, new(colors.Wood, Pattern.Boards));
        // Each quarter turn adds one corner post, one rail and one pair of crossed braces, so four
        // turns complete the tower without doubling a post.
        for (var face = 0; face < 4; face++)
            b.Within(default, face * 90, _ =>
            {
                b.Cone(new(-half + 0.08f, 0, -half + 0.08f), 0.18f, 0.14f, top + 0.65f, 6, colors.Trunk, Sapwood);
                b.Box(new(0, top + 0.5f, -half + 0.08f), new(TowerWidth - 0.2f, 0.1f, 0.1f), Orange);
                foreach (var side in Sides)
                    b.Beam(new(side * 1.1f, 0.75f, -half + 0.06f), new(-side * 1.1f, top - 0.3f, -half + 0.06f), 0.12f, colors.DarkWood);
            });
        b.Box(new(0, top - 0.85f, -half - 0.08f), new(1.3f, 1.5f, 0.05f), Orange);
        b.Within(new(0, top - 0.9f, -half - 0.12f), 0, _ => Markings.Star(b, 0.52f, Chalk));
        for (var y = 0.3f; y < top; y += 0.4f) b.Box(new(-half - 0.05f, y, 0), new(0.08f, 0.07f, 0.8f), Sapwood);
        foreach (var side in Sides) b.Stand(new(-half - 0.05f, 0, side * 0.4f), new(0.1f, top + 0.3f, 0.08f), Sapwood);
        b.Rod(new(half - 0.1f, top + 0.85f, half - 0.1f), new(half - 0.6f, top + 0.9f, half - 0.45f), 0.07f, Chalk, 8, 0.3f);
    }

    /// <summary>The barred door in the palisade that the practice zombies are kept behind.</summary>
    static void BuildZombieHatch(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(3, 1.8f, 0.1f), Gloom);
        // Seven bars, from -1.2 to 1.2. The limit lies beyond the last bar so that rounding in the
        // repeated addition cannot drop it.
        for (var x = -1.2f; x < 1.3f; x += 0.4f) b.Stand(new(x, 0, -0.12f), new(0.08f, 1.8f, 0.08f), colors.Metal.Shade(1.3f));
        // Eight blocks of 0.42 span 3.36, which is just the distance between the outer edges of
        // the two door posts.
        for (var i = 0; i < 8; i++) b.Box(new((i - 3.5f) * 0.42f, 1.9f, 0), new(0.42f, 0.3f, 0.4f), i % 2 == 0 ? Yellow : Rubber);
        foreach (var side in Sides)
        {
            b.Stand(new(side * 1.55f, 0, 0), new(0.26f, 1.8f, 0.36f), colors.Metal);
            // Each pass adds one eye to both pairs, 0.09 to its side of the pair's middle. At this
            // depth the eyes lie in front of the dark panel but behind the bars.
            foreach (var eyes in new Vector3[] { new(-0.6f, 1.2f, -0.06f), new(0.6f, 0.9f, -0.06f) })
                b.Glowing(1, _ => b.Box(eyes + new Vector3(side * 0.09f, 0, 0), new(0.11f, 0.13f, 0.02f), Yellow));
        }
    }

    static void BuildFlagpole(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 0.08f, 0.05f, FlagHeight, 6, Chalk);
        b.Blob(new(0, FlagHeight, 0), new(0.14f), Yellow, rough: 0);
        for (var i = 0; i < 7; i++) b.Blob(Directions.OnGround(i * 360f / 7) * 0.45f, new(0.2f), Chalk, dice.Next(), 0.15f, 3, 5);
    }

    static void BuildFlag(MeshBuilder b)
    {
        const int folds = 6;
        const float width = 0.36f;
        // Stays on to the end, so that the star sways together with the cloth beneath it.
        b.Sway = 0.5f;
        for (var i = 0; i < folds; i++)
        {
            // The depth alternates between 0 and 0.09, and each fold starts where the last one
            // ended, so six folds give a closed zigzag 2.16 long.
            Vector2 from = new(i * width, i % 2 * 0.09f), to = new((i + 1) * width, (i + 1) % 2 * 0.09f), back = new(0, 0.03f);
            b.Slab([from, from + back, to + back, to], -0.65f, 1.3f, i == 0 ? Teal : Orange);
        }
        b.Within(new(1.25f, 0, -0.03f), 0, _ => Markings.Star(b, 0.5f, Chalk));
    }
}
