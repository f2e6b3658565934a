/*
 * Models a farm, a bank and a mine, each as a Piece made from a build method that takes a mesh
 * builder, a palette and dice. The build methods group parts in Within, so the numbers inside a
 * group are relative to its place, turn and scale. Each building also carries a glowing, enlarged
 * copy of a treasure model for its currency. The mine's Piece adds a light and sparkles, placed by
 * hand over the lantern and the ore cart. Shapes repeat with colours and sizes drawn from the
 * dice, so an added draw changes what later parts receive.
 */
using System.Numerics;
using Game.Content.Maps;
using Game.Shop;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Town.TownKit;
using static GameEngine.Color;

namespace Game.Content.Town;

/// <summary>The three buildings that produce a currency.</summary>
static class Workplaces
{
    public static readonly Piece Farm = new(BuildFarm);
    public static readonly Piece Bank = new(BuildBank);

    /// <summary>
    /// The light belongs to the lantern box at (2.1, 2.5, -1.4) in BuildMine, and the sparkles
    /// hover over the cart; move them together.
    /// </summary>
    public static readonly Piece Mine = new Piece(BuildMine)
        .Alive(Ambience.Glow(new(2.1f, 2.5f, -1.5f), Lamplight.Fade(0.5f), 0.9f))
        .Alive(TownLife.Sparkles(new(1.3f, 2, -3.2f), new(1, 0.5f, 0.5f), Rgb(0xFFF6C8)));

    static void BuildFarm(MeshBuilder b, Palette colors, Random dice)
    {
        b.Within(new(1.2f, 0, 2.6f), 0, _ =>
        {
            b.Gabled(new(4.4f, 2.5f, 3.8f), 1.9f, new(0xC23A2C, Pattern.Boards), new(0x8C8480, Pattern.Corrugated), Chalk, dice);
            // The barn's front wall is at -1.9. Door frame, door leaf and cross beams lie a little
            // further forward in turn, at -1.92, -1.96 and -2.02, or the wall would hide them.
            b.Stand(new(0, 0, -1.92f), new(2.4f, 2.15f, 0.1f), Chalk).Stand(new(0, 0.12f, -1.96f), new(2.1f, 1.88f, 0.1f), Rgb(0x9A2C24));
            foreach (var side in Sides)
            {
                // The start takes the side and the end its opposite, so the two passes cross in an
                // X over the door.
                b.Beam(new(side, 0.15f, -2.02f), new(-side, 2, -2.02f), 0.14f, Chalk);
                b.Stand(new(side * 2.2f, 0, -1.9f), new(0.22f, 2.5f, 0.22f), Chalk);
            }
            b.Window(new(0, 3.05f, -1.92f), 0.7f, 0.7f, Chalk, Hay);
        });
        b.Within(new(-2.6f, 0, 2.6f), 0, _ =>
        {
            // The silo is a stack of five rings, each 1 high. The steel bands are 0.05 wider in
            // radius, so they stand out and cover the joints where the tint changes.
            for (var ring = 0; ring < 5; ring++)
                b.Cone(new(0, ring, 0), 1.4f, 1.4f, 1, 14, dice.Vary(Rgb(0xB4BEC6)))
                    .Cone(new(0, ring + 0.92f, 0), 1.45f, 1.45f, 0.1f, 14, Steel);
            b.Blob(new(0, 5, 0), new(1.52f, 1.2f, 1.52f), Scarlet, 0, 0, 8, 14).Cone(new(0, 6.1f, 0), 0.3f, 0, 0.5f, 8, Chalk);
            b.Within(new(-0.1f, 2, -1.55f), 0, _ => b.Glowing(0.3f, _ => b.Copy(Treasures.Of(Currency.Corn, 1))), scale: 4.2f);
        });
        b.Stand(new(-0.6f, 0, -2.4f), new(8, 0.14f, 4.2f), Rgb(0x6E4A2C), 0.96f);
        // Forty plants fill the bed from x -4.05 to 2.88. They start at 0.1, just under the soil's
        // top at 0.14, so no stem hangs in the air.
        for (var row = 0; row < 4; row++)
            for (var i = 0; i < 10; i++)
                b.Within(new(-4.05f + i * 0.77f, 0.1f, -3.95f + row), dice.Between(-30, 30),
                    _ => Maize(b, dice), scale: dice.Between(0.85f, 1.05f));
        b.Within(new(-3, 0, -1.9f), 0, Scarecrow, roll: 5);
    }

    static void Maize(MeshBuilder b, Random dice)
    {
        // Drawn once so that the stalk and leaves of one plant match, while neighbouring plants
        // differ.
        var green = dice.Vary(Rgb(0x4F9A2C), 0.12f);
        b.Cone(default, 0.07f, 0.03f, 1.3f, 4, green);
        // A turn of 97 per leaf spreads the four around the stalk, at 40, 137, 234 and 331, while
        // each sits 0.14 higher than the last.
        for (var leaf = 0; leaf < 4; leaf++)
            b.Within(new(0, 0.2f + leaf * 0.14f, 0), leaf * 97 + 40,
                _ => b.Blob(new(0, 0, 0.3f), new(0.1f, 0.03f, 0.36f), green, 0, 0, 2, 4), -35);
        b.Glowing(0.35f, _ => b.Blob(new(0.05f, 1.15f, -0.08f), new(0.15f, 0.36f, 0.15f), dice.Vary(Gold), 0, 0, 4, 6));
    }

    /// <summary>
    /// The post ends at 2.3, inside the head, which reaches down to 2.23; a higher head would leave
    /// a gap.
    /// </summary>
    static void Scarecrow(MeshBuilder b) => b
        .Beam(default, new(0, 2.3f, 0), 0.12f, Timber)
        .Beam(new(-1, 2.05f, 0), new(1, 2.05f, 0), 0.14f, Hay)
        .Box(new(0, 2.05f, 0), new(1.5f, 0.32f, 0.3f), Royal)
        .Box(new(0, 1.7f, 0), new(0.7f, 0.9f, 0.34f), Royal)
        .Blob(new(0, 2.55f, 0), new(0.36f, 0.32f, 0.34f), Orange)
        .Cone(new(0, 2.75f, 0), 0.56f, 0.25f, 0.12f, 8, Hay)
        .Cone(new(0, 2.85f, 0), 0.28f, 0.14f, 0.3f, 8, Hay);

    static void BuildBank(MeshBuilder b, Palette colors, Random dice)
    {
        Color green = Rgb(0x2E9460), marble = Rgb(0xF4E8C4);
        // Each slab is smaller and also shifted back by 0.14, so the treads show mainly in front:
        // the front edges lie at -3.05, -2.7 and -2.35, while the back edges differ by just 0.07.
        for (var step = 0; step < 3; step++)
            b.Stand(new(0, step * 0.18f, -0.45f + step * 0.14f), new(5.9f - step * 0.3f, 0.18f, 5.2f - step * 0.42f), Rgb(0xC4B08C));
        b.CladBox(new(0, 0.5f, 0.5f), new(4.8f, 2.8f, 2.8f), new(0xE8CC90, Pattern.Stones), dice);
        // The wide gap between -1.2 and 1.2 leaves the vault door in view. The columns end at 3.2,
        // where the roof group begins.
        foreach (var x in (float[])[-2.15f, -1.2f, 1.2f, 2.15f])
            b.Cone(new(x, 0.5f, -1.75f), 0.27f, 0.23f, 2.7f, 10, marble)
                .Stand(new(x, 0.5f, -1.75f), new(0.66f, 0.2f, 0.66f), marble)
                .Stand(new(x, 3, -1.75f), new(0.66f, 0.2f, 0.66f), Gold);
        b.Plate(new(0, 1.45f, -0.9f), 0.92f, 0.25f, Iron).Plate(new(0, 1.45f, -1), 0.74f, 0.25f, Steel);
        b.Plate(new(0, 1.45f, -1.2f), 0.2f, 0.2f, Gold);
        // Three bars pass through the centre at 0, 60 and 120, which gives the wheel six spokes.
        for (var spoke = 0; spoke < 3; spoke++)
            b.Within(new(0, 1.45f, -1.32f), 0, _ => b.Box(default, new(1, 0.1f, 0.1f), Gold), roll: spoke * 60);
        b.Within(new(0, 3.2f, 0.05f), 0, _ => b.Gabled(new(5, 0.45f, 4), 1, new(marble), new(green, Pattern.Shingles), marble, dice));
        // The letter and the upright bar across it form a dollar sign. Both must stay in front of
        // the two plates.
        b.Within(new(0, 4, -2.5f), 0, _ => b.Glowing(0.3f, _ => b
            .Plate(default, 0.95f, 0.2f, Gold)
            .Plate(new(0, 0, -0.05f), 0.76f, 0.2f, green.Shade(0.8f))
            .Letters("S", new(0, 0, -0.27f), 0.8f, Chalk)
            .Box(new(0, 0, -0.26f), new(0.12f, 1.25f, 0.02f), Chalk)), 15);
        b.Within(new(0, 4.5f, 0.6f), 0, _ => b.Glowing(0.25f, _ => b.Copy(Treasures.Of(Currency.Soft, 2))), scale: 3.7f);
    }

    static void BuildMine(MeshBuilder b, Palette colors, Random dice)
    {
        (Vector3 Center, Vector3 Radii)[] rocks =
        [
            (new(0, 2.2f, 2.2f), new(3.6f, 3.6f, 2.7f)), (new(-3, 1.1f, 0.7f), new(1.7f, 2.4f, 1.7f)),
            (new(3.1f, 1, 0.9f), new(1.7f, 2.2f, 1.7f)), (new(-4.2f, 0.4f, -0.6f), new(1, 1, 1)),
            (new(0, 3.7f, 0.4f), new(2.4f, 1.1f, 1.3f)),
        ];
        foreach (var (center, radii) in rocks)
        {
            b.Blob(center, radii, dice.Vary(Rgb(0x8A7C88)), dice.Next(), 0.1f, 5, 8, 0.08f);
            // The direction has a positive y and a negative z, so nuggets land on the upper front
            // of the rock, where they can be seen. Scaling it by 0.94 of the radii follows the
            // rock's oval shape and leaves them half sunk in its surface.
            for (var i = 0; i < 5; i++)
                Nugget(b, center + radii * 0.94f * Vector3.Normalize(new(dice.Between(-1, 1), dice.Between(0.2f, 1.2f), -0.7f)), 0.3f,
                    dice);
        }
        b.Glowing(1, _ => b.Stand(new(0, 0, -0.2f), new(2.8f, 2.8f, 1.3f), Shadow));
        foreach (var side in Sides)
        {
            b.Beam(new(side * 1.6f, 0, -1), new(side * 1.45f, 3, -1), 0.46f, colors.Wood);
            b.Beam(new(side * 1.4f, 2.1f, -1), new(side * 0.7f, 2.85f, -1), 0.24f, colors.Wood);
            // A roll of 38 to either side crosses two pickaxes above the entrance.
            b.Within(new(0, 4, -1.35f), 0, Pickaxe, 12, side * 38);
        }
        b.Box(new(0, 3, -0.6f), new(4.3f, 0.5f, 1.5f), colors.Wood);
        b.Glowing(1, _ => b.Box(new(2.1f, 2.5f, -1.4f), new(0.28f, 0.4f, 0.28f), Lamplight));

        var track = Paths.Smooth([new(0, -0.8f), new(0.2f, -2.1f), new(1.4f, -3.2f), new(4.2f, -3.6f)], 0.55f);
        // Gives a point beside the track's centre line: positive sides lie to its right, negative
        // ones to its left.
        Vector3 Rail(int i, float side) => (track[i] + Paths.Right(track, i) * side).AtHeight(0.1f);
        // Starts at 1 because each length of rail joins a point to the one before. Sleepers reach
        // 0.8 to both sides; the rails run at 0.5 and are raised to 0.2 to rest on them.
        for (var i = 1; i < track.Length; i++)
        {
            b.Beam(Rail(i, -0.8f), Rail(i, 0.8f), 0.16f, Timber);
            foreach (var side in Sides)
                b.Beam(Rail(i - 1, side * 0.5f) with { Y = 0.2f }, Rail(i, side * 0.5f) with { Y = 0.2f }, 0.1f, Steel);
        }
        // Place and turn are set by hand to fit the rails and do not follow the track's points, so
        // a changed track needs a new cart position.
        b.Within(new(1.9f, 0.2f, -3.3f), 108, _ =>
        {
            foreach (var (x, z) in Corners) b.Wheel(new(x * 0.62f, 0.3f, z * 0.55f), 0.34f, 0.14f, Iron, Steel);
            b.Stand(new(0, 0.4f, 0), new(1.1f, 0.9f, 1.7f), Rgb(0x4A6484), 1.25f).Stand(new(0, 1.2f, 0), new(1.5f, 0.14f, 2.25f), Iron);
            // The heap narrows as it rises: the first nugget may lie 0.9 from the middle at height
            // 1.4, the last 0.25 at about 1.86.
            for (var i = 0; i < 14; i++)
                Nugget(b, new(dice.Between(-0.4f, 0.4f), 1.4f + i * 0.035f, dice.Between(-1, 1) * (0.9f - i * 0.05f)), 0.38f, dice);
        });
        b.Within(new(-2.5f, 0, -2.3f), 10, _ => b.Glowing(0.3f, _ => b.Copy(Treasures.Of(Currency.Hard, 3))), scale: 2.1f);
    }

    static void Nugget(MeshBuilder b, Vector3 at, float size, Random dice) =>
        b.Glowing(0.35f, _ => b.Blob(at, new(size * dice.Between(0.7f, 1.2f)), Gold, dice.Next(), 0.2f, 3, 5, 0.1f));

    static void Pickaxe(MeshBuilder b) => b
        .Beam(new(0, -1, 0), new(0, 1.2f, 0), 0.18f, CutWood)
        .Sign(new(0, 1, 0), [new(-0.85f, -0.25f), new(-0.4f, 0.14f), new(0, 0.22f), new(0.4f, 0.14f), new(0.85f, -0.25f), new(0, -0.08f)],
            1, 0.24f, Rgb(0xD4DEE8));
}
