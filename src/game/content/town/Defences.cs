/*
 * Models the palisade, gate and towers as Piece fields, each wrapping a method that draws into a
 * MeshBuilder around its own origin. TownArt builds one mesh per model and variant and seeds the
 * dice from the variant, so a given variant comes out the same on each run. The gate is split in
 * two: BuildGateway draws what stands still, while BuildDoors makes a separate mesh that Rattle
 * turns as time passes.
 */
using System.Numerics;
using Game.Content.Maps;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Town.TownKit;
using static GameEngine.Color;

namespace Game.Content.Town;

/// <summary>What keeps the dead out: the palisade with its gate and towers.</summary>
static class Defences
{
    /// <summary>The height of a tower's floor.</summary>
    public const float TowerFloor = 3.1f;

    public static readonly Piece Stake = new(BuildStake) { Variants = 9 };
    public static readonly Piece Spikes = new(BuildSpikes) { Variants = 3 };
    public static readonly Piece Patch = new(BuildPatch) { Variants = 5 };
    public static readonly Piece Tower = new Piece(BuildTower).Flagged(new(0.95f, TowerFloor, 0.95f), 3.4f, Scarlet);

    /// <summary>
    /// The fires burn 0.1 above the bowls of BuildGateway, which end at 3.25 + 0.4 = 3.65, so bowl
    /// and flame must be moved together.
    /// </summary>
    public static readonly Piece Gate = new Piece(BuildGateway)
        .Alive(Ambience.Moving(BuildDoors, default, () => new MotionPlayer(Rattle, 0)))
        .Alive(Ambience.Fire(new(-2.3f, 3.75f, 0), 0.7f))
        .Alive(Ambience.Fire(new(2.3f, 3.75f, 0), 0.7f));

    /// <summary>The doors shudder under each of the zombie's blows.</summary>
    static (Vector3, Quaternion) Rattle(float seconds)
    {
        // Until the first blow lands the remainder is negative, as % keeps the sign, hence the Abs
        // in the decay below. The swing is nil at the blow, peaks near 5 about 0.06 seconds later
        // and stays under 0.6 after half a second.
        var since = (seconds - TownLife.BlowLandsAfter) % TownLife.BlowSeconds;
        return (default, Directions.Euler(7 * MathF.Exp(-5 * MathF.Abs(since)) * MathF.Abs(MathF.Sin(since * 22)), 0));
    }

    static void BuildStake(MeshBuilder b, Palette colors, Random dice) => b.Within(default, dice.Next(360), _ =>
    {
        var height = dice.Between(1.6f, 2.05f);
        b.Cone(default, 0.31f, 0.28f, height, 6, dice.Vary(Rgb(0x8C5A30), 0.14f));
        b.Cone(new(0, height, 0), 0.28f, 0, 0.5f, 6, dice.Vary(CutWood));
        b.Cone(new(0, 1.1f, 0), 0.32f, 0.32f, 0.13f, 6, Timber.Shade(0.65f));
    }, dice.Between(-3, 3));

    static void BuildSpikes(MeshBuilder b, Palette colors, Random dice)
    {
        b.Rod(new(-1.3f, 0.6f, 0), new(1.3f, 0.6f, 0), 0.15f, Timber);
        for (var i = 0; i < 6; i++)
        {
            var (x, side) = (-1.1f + i * 0.44f, i % 2 * 2 - 1);
            // The foot is 0.6 to one side and the tip 0.8 to the other at height 1.4, so each
            // spike crosses z = 0 at 0.6, the height of the rail.
            b.Rod(new(x, 0, side * 0.6f), new(x + dice.Between(-0.15f, 0.15f), 1.4f, -side * 0.8f), 0.13f, dice.Vary(colors.Wood, 0.1f), 5,
                0.03f);
        }
    }

    /// <summary>A sheet of scrap that mends the palisade.</summary>
    static void BuildPatch(MeshBuilder b, Palette colors, Random dice) => b.Within(new(0, 0.1f, -0.42f), 0,
        _ => b.CladBox(default, new(1.5f, 1.5f, 0.08f), new(dice.Any([Teal, Rust, Steel, Blue, Red]), Pattern.Corrugated), dice),
        4, dice.Between(-8, 8));

    static void BuildTower(MeshBuilder b, Palette colors, Random dice)
    {
        b.Lattice(default, 2.2f, 1.8f, TowerFloor, 2, Timber, 0.28f);
        // The box stands on its base, so starting 0.2 lower puts its top at TowerFloor, where the
        // parapets begin.
        b.CladBox(new(0, TowerFloor - 0.2f, 0), new(2.4f, 0.2f, 2.4f), new(Timber), dice, new(colors.Wood, Pattern.Boards));
        for (var side = 0; side < 4; side++)
            b.Within(default, side * 90,
                _ => b.CladBox(new(0, TowerFloor, -1.15f), new(2.4f, 0.7f, 0.12f), new(colors.Wood, Pattern.Boards), dice));
    }

    static void BuildGateway(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides)
        {
            b.CladBox(new(side * 2.3f, 0, 0), new(1.1f, 3, 1.1f), Masonry, dice);
            b.Stand(new(side * 2.3f, 3, 0), new(1.35f, 0.25f, 1.35f), colors.Stone);
            b.Cone(new(side * 2.3f, 3.25f, 0), 0.2f, 0.45f, 0.4f, 8, Iron, Orange);
            b.Sign(new(side * 2.3f, 2.1f, -0.62f), [new(-0.5f, 1), new(0.5f, 1), new(0.5f, -0.7f), new(0, -1.1f), new(-0.5f, -0.7f)],
                0.75f, 0.06f, Royal);
            b.Plate(new(side * 2.3f, 2.2f, -0.62f), 0.2f, 0.06f, Gold);
        }
    }

    static void BuildDoors(MeshBuilder b)
    {
        var dice = new Random(3);
        // Eight planks fill the 3.5 between the pillars, whose inner faces are at 2.3 - 0.55 =
        // 1.75. The sine arches the top from about 2.19 at the sides to 2.54 in the middle.
        for (var i = 0; i < 8; i++)
            b.Stand(new(-1.54f + i * 0.44f, 0.05f, 0), new(0.42f, 2.1f + 0.45f * MathF.Sin((i + 0.5f) / 8 * MathF.PI), 0.2f),
                dice.Vary(Rgb(0x8C5A30), 0.14f));
        foreach (var y in (float[])[0.55f, 1.75f]) b.Box(new(0, y, -0.12f), new(3.5f, 0.22f, 0.1f), Iron);
    }
}
