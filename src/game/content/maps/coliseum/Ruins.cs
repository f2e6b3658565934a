/*
 * Models broken columns, a fallen gable, stone chips and a wall with an archway as Pieces for the
 * arena floor. A static Piece wraps one Build method, which adds its shapes to the MeshBuilder it
 * is handed and draws its chances from the Random that comes with it. Column and stump share
 * BuildShaft, which ends exactly at the height it is given, so both can place what lies on top at
 * that height. The wall's boxes and its model are computed from the same constants and have to
 * stay in step.
 */
using System.Numerics;
using static Game.Content.Maps.Coliseum.ArenaColors;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps.Coliseum;

/// <summary>The remains of the halls that once stood on the arena's floor.</summary>
static class Ruins
{
    /// <summary>
    /// A box of the arcade is 6.2 - 1.35 = 4.85 wide and centred 3.775 to one side, so it spans
    /// 1.35 to 6.2 and leaves the arch open.
    /// </summary>
    const float ArcadeHalf = 6.2f, ArchRadius = 1.35f, WallDepth = 0.9f;

    public static readonly Piece Column = Footprints.Column(BuildColumn);
    public static readonly Piece Stump = Footprints.Column(BuildStump);
    public static readonly Piece Drums = new Piece(BuildDrums).Box(2.6f, 0.9f, 1);
    public static readonly Piece FallenPediment = new Piece(BuildFallenPediment).Box(3.4f, 1.8f, 1.6f);
    public static readonly Piece Chips = new(BuildChips) { Variants = 5 };

    /// <summary>A wall between two lanes, with an arch to pass through in its middle.</summary>
    public static readonly Piece Arcade = new Piece(BuildArcade) { Variants = 7 }
        .Box(ArcadeHalf - ArchRadius, 1.8f, WallDepth, x: -(ArcadeHalf + ArchRadius) / 2)
        .Box(ArcadeHalf - ArchRadius, 1.8f, WallDepth, x: (ArcadeHalf + ArchRadius) / 2);

    static void BuildColumn(MeshBuilder b, Palette colors, Random dice)
    {
        const float height = 3.3f;
        BuildShaft(b, dice, height);
        // The parts above the shaft start where the one below ends: gold from 3.3 to 3.6, marble
        // from 3.6 to 3.8, then the loose stone.
        b.Cone(new(0, height, 0), 0.5f, 0.72f, 0.3f, 10, Gold);
        b.Stand(new(0, height + 0.3f, 0), new(1.35f, 0.2f, 1.35f), Marble);
        b.Stand(new(dice.Between(-0.2f, 0.2f), height + 0.5f, 0), new(0.9f, 0.25f, 0.8f), Travertine, 0.8f);
        // The widest drum has a radius of 0.58, so z = -0.6 keeps the cloth just in front of the
        // shaft.
        b.Within(new(0, height - 0.1f, -0.6f), 0, _ => b.Drape(0.7f, 1.7f, Purple));
    }

    static void BuildStump(MeshBuilder b, Palette colors, Random dice)
    {
        var height = dice.Between(1.6f, 2);
        BuildShaft(b, dice, height);
        for (var i = 0; i < 3; i++)
        {
            // Steps of 70 degrees exceed the random 0 to 39, so the shards start in separate
            // sectors: 0 to 39, 70 to 109 and 140 to 179.
            var at = Directions.OnGround(i * 70 + dice.Next(40)) * 0.24f;
            b.Cone(at with { Y = height }, 0.28f, 0.1f, dice.Between(0.2f, 0.55f), 4, dice.Vary(Marble));
        }
    }

    /// <summary>
    /// Expects a height above the foot's 0.42. The rest is shared equally: at 3.3 a drum is (3.3 -
    /// 0.42) / 3 = 0.96 tall. The radii shrink from 0.58 to 0.54, and small shifts along x make the
    /// joints look uneven.
    /// </summary>
    static void BuildShaft(MeshBuilder b, Random dice, float height)
    {
        const int drums = 3;
        const float foot = 0.42f;
        b.Stand(default, new(1.35f, 0.24f, 1.35f), Terracotta);
        b.Cone(new(0, 0.24f, 0), 0.68f, 0.58f, foot - 0.24f, 10, Marble);
        var each = (height - foot) / drums;
        for (var i = 0; i < drums; i++)
            b.Shaft(new(dice.Between(-0.03f, 0.03f), foot + i * each, 0), 0.58f - i * 0.02f, each, dice.Vary(Marble));
    }

    static void BuildDrums(MeshBuilder b, Palette colors, Random dice)
    {
        // The roll lays the drum on its side. Its axis is 0.42 up but its radius is 0.48, so it
        // sinks 0.06 into the ground instead of touching it along a line.
        b.Within(new(-0.1f, 0.42f, 0), 6, _ => b.Shaft(default, 0.48f, 1.2f, dice.Vary(Marble)), roll: 90);
        b.Within(new(0.9f, 0.42f, 0.1f), -14, _ =>
        {
            b.Shaft(default, 0.48f, 0.8f, dice.Vary(Marble));
            // In the rolled frame y runs along the drum, so this piece fills -0.3 to 0 and meets
            // the drum's end.
            b.Cone(new(0, -0.3f, 0), 0.58f, 0.45f, 0.3f, 10, Gold.Shade(0.9f));
        }, roll: 90);
    }

    static void BuildFallenPediment(MeshBuilder b, Palette colors, Random dice)
    {
        b.CladBox(default, new(3.4f, 1.1f, 1.6f), Masonry, dice);
        b.Stand(new(0, 1.1f, 0), new(3.5f, 0.2f, 1.7f), Marble);
        // Seven blocks from -1.5 to 1.5. They end at 1.1, right under the slab, and stick out 0.06
        // beyond the wall on both sides.
        for (var x = -1.5f; x < 1.6f; x += 0.5f) b.Stand(new(x, 0.92f, 0), new(0.22f, 0.18f, 1.72f), Marble);
        // The gable is split in two, turned by 8 and -12 degrees, so that it reads as broken. Both
        // halves rest on the slab's top at 1.3.
        b.Within(new(-0.75f, 1.3f, 0), 8, _ => b.Roof(default, new(1.8f, 0.7f, 1.6f), Terracotta, gable: Marble));
        b.Within(new(0.95f, 1.3f, 0), -12, _ => b.Roof(default, new(1.3f, 0.65f, 1.5f), Terracotta.Shade(1.08f), gable: Marble), roll: 6);
        foreach (var side in Sides)
            b.Blob(new(side * 1.3f, 0.1f, side * 0.95f), new(0.35f, 0.25f, 0.25f), Marble, dice.Next(), 0.2f, 3, 5);
    }

    static void BuildArcade(MeshBuilder b, Palette colors, Random dice)
    {
        const int bays = 4;
        // What the arch and the pier leave of one side is shared by the bays: (6.2 - 1.35 - 0.8) /
        // 4 = 1.0125.
        const float pier = 0.8f, spring = 1.75f, bay = (ArcadeHalf - ArchRadius - pier) / bays;
        var cap = new Surface(Sandstone.Shade(0.86f), Pattern.Tiles with { Width = 0.5f, Height = 0.45f });
        foreach (var side in Sides)
        {
            b.Within(new(side * (ArchRadius + pier / 2), 0, 0), 0, _ => b.Plinth(pier + 0.1f, spring, WallDepth + 0.3f, Travertine));
            for (var i = 0; i < bays; i++)
            {
                // Bays count outwards from the pier. Their height is 1.65, 1.87 or 2.09, and only
                // the last passes the test for a marble top.
                var (x, height) = (side * (ArchRadius + pier + (i + 0.5f) * bay), 1.65f + dice.Next(3) * 0.22f);
                b.CladBox(new(x, 0, 0), new(bay, height, WallDepth), Masonry, dice, cap);
                if (height > 2) b.Stand(new(x, height, 0), new(bay, 0.14f, WallDepth + 0.2f), dice.Vary(Marble));
                if (i % 2 == 1) b.Within(new(x, 0.3f, -WallDepth / 2), 0, _ => b.Archway(0.6f, 1.1f, 0.04f, Sandstone.Shade(0.55f)));
                else if (dice.Next(2) == 0) b.Shield(new(x, 1.1f, -WallDepth / 2), 0.38f, Verdigris);
                else Ivy(b, colors, dice, new(x, height, -WallDepth / 2));
                // The centre lies at least 0.6 from the wall's middle, beyond its face at 0.45, on
                // a random side.
                var fallen = new Vector3(x, 0, dice.Between(0.6f, 0.9f) * Sides[dice.Next(2)]);
                b.Within(fallen, dice.Next(90), _ => b.Stand(default, new(0.5f, 0.22f, 0.3f), dice.Vary(Sandstone)));
            }
        }
        // The arch springs from the top of the two piers, so both must use the same height.
        b.Voussoirs(new(0, spring, 0), ArchRadius, WallDepth * 0.8f, dice);
    }

    static void Ivy(MeshBuilder b, Palette colors, Random dice, Vector3 top)
    {
        for (var i = 0; i < 6; i++)
        {
            // The first two clumps lie on top of the wall, 0.3 behind its face. The others climb
            // down the face in steps of 0.27, to 1.08 below the top.
            var at = top + new Vector3(dice.Between(-0.35f, 0.35f), -MathF.Max(i - 1, 0) * 0.27f, i < 2 ? 0.3f : 0);
            b.Blob(at, new(0.36f - i * 0.03f, 0.2f, 0.22f), dice.Any(colors.Leaves), dice.Next(), 0.2f, 2, 5);
        }
    }

    static void BuildChips(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = 0; i < 3; i++)
        {
            // The chips shrink to 1, 0.75 and 0.5 of the full size.
            var size = new Vector3(0.34f, 0.14f, 0.24f) * (1 - i * 0.25f);
            var at = new Vector3(dice.Between(-0.5f, 0.5f), 0, dice.Between(-0.5f, 0.5f));
            b.Within(at, dice.Next(180), _ => b.Stand(default, size, dice.Vary(i == 1 ? Sandstone : Travertine), 0.8f));
        }
    }
}
