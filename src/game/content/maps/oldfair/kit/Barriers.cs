/*
 * Defines the fair's fences as Fence values, each pairing a build method with its dimensions. A
 * build method adds one stretch that runs along x from about 0, to 3 for the hoarding and to 2 for
 * the others. Where Post is set, it adds a separate upright at the origin. Paint and
 * irregularities come from dice, so one extra draw also changes the results of the draws after it.
 */
using System.Numerics;
using static Game.Content.Maps.OldFair.Paints;

namespace Game.Content.Maps.OldFair;

/// <summary>The fair's fences, ropes and hedges.</summary>
static class Barriers
{
    /// <summary>Painted boards with pointed tops, higher than a player.</summary>
    public static readonly Fence Hoarding = new(BuildHoarding, Height: 2, Length: 3);

    public static readonly Fence Hedge = new(BuildHedge, Height: 1.8f, Thickness: 1.1f)
    {
        Post = (b, _, dice) => b.Loaf(default, new(1.35f, 1.95f, 1.35f), dice.Vary(Yew), 0.2f),
    };

    public static readonly Fence Rope = new(BuildRope, Height: 0.9f, Thickness: 0.2f) { Post = (b, _, _) => BuildStanchion(b) };
    public static readonly Fence Railing = new(BuildRailing, Height: 0.9f, Thickness: 0.2f)
    {
        Post = (b, _, _) => b.Stand(default, new(0.2f, 0.94f, 0.2f), Cream),
    };

    public static readonly Fence Spikes = new(BuildSpikes, Height: 0.9f, Thickness: 0.2f);

    static void BuildHoarding(MeshBuilder b, Palette colors, Random dice)
    {
        var paint = dice.Any([Cherry, Teal]);
        // Boards 0.72 wide at steps of 0.75 leave narrow gaps, and the last ends at 2.25 + 0.72 =
        // 2.97, just within the Length of 3.
        for (var i = 0; i < 4; i++)
        {
            var height = dice.Between(1.8f, 2);
            var color = dice.Vary(i % 2 == 0 ? paint : Cream, 0.08f);
            b.Cutout(new(i * 0.75f, 0, 0), 0.14f, color, (0, 0), (0, height), (0.36f, height + 0.3f), (0.72f, height), (0.72f, 0));
        }
    }

    static void BuildHedge(MeshBuilder b, Palette colors, Random dice)
    {
        // At 2.4 wide around x = 1 it reaches 0.2 past both ends of the stretch, so neighbours
        // grow into each other.
        b.Loaf(new(1, 0, 0), new(2.4f, 1.78f, 1.1f), dice.Vary(Yew, 0.06f), 0.2f);
        for (var i = 0; i < 3; i++)
        {
            var leaf = dice.Next(6) == 0 ? Rust : Yew.Shade(1.12f);
            var at = new Vector3(i * 0.7f + 0.3f, dice.Between(1.3f, 1.7f), dice.Between(-0.25f, 0.25f));
            b.Blob(at, new(0.58f, 0.42f, 0.52f), leaf, dice.Next(), 0.2f, 2, 6);
        }
    }

    static void BuildRope(MeshBuilder b, Palette colors, Random dice)
    {
        BuildStanchion(b);
        b.Beam(new(0, 0.78f, 0), new(0.7f, 0.5f, 0), 0.08f, Cherry).Beam(new(0.7f, 0.5f, 0), new(1.3f, 0.5f, 0), 0.08f, Cherry);
        b.Beam(new(1.3f, 0.5f, 0), new(2, 0.78f, 0), 0.08f, Cherry);
    }

    static void BuildStanchion(MeshBuilder b) => b.Cone(default, 0.16f, 0.04f, 0.8f, 5, Gold).Box(new(0, 0.84f, 0), new(0.16f), Gold);

    static void BuildRailing(MeshBuilder b, Palette colors, Random dice)
    {
        var paint = dice.Any([Mint, Pink, Sky]);
        b.Stand(default, new(0.16f, 0.92f, 0.16f), Cream).Box(new(1, 0.82f, 0), new(2, 0.1f, 0.12f), paint);
        // The braces cross at x = 1, y = 0.45, where the roundel covers the joint.
        b.Beam(new(0, 0.1f, 0), new(2, 0.8f, 0), 0.07f, Cream).Beam(new(0, 0.8f, 0), new(2, 0.1f, 0), 0.07f, Cream);
        b.Roundel(new(1, 0.45f, -0.03f), 0.2f, paint);
    }

    static void BuildSpikes(MeshBuilder b, Palette colors, Random dice)
    {
        b.Box(new(1, 0.55f, 0), new(2, 0.07f, 0.07f), Night);
        // Spikes start at 0, 0.4 and so on to 1.6; the place at 2 is left to the next stretch.
        for (var i = 0; i < 5; i++)
            b.Rod(new(i * 0.4f, 0, 0), new(i * 0.4f + dice.Between(-0.12f, 0.12f), 0.95f, 0), 0.07f, Night, 3, 0.02f);
    }
}
