/*
 * Sets small scenes on the open land of NorthPoint and builds the pieces that only they use.
 * LayOut gives each scene a Site with its own origin and turn, so the scene methods work in local
 * coordinates around 0, 0. The static pieces pair a mesh builder with solids and effects whose
 * numbers are written separately, so a changed shape needs its piece changed too.
 * Countryside.Dress calls LayOut before it scatters anything, which lets the paving and the
 * cleared ovals here keep trees and bushes out.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static Game.Content.Maps.Pieces;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>The scenes on the open land between the places: how the summer's last day ended for those who were out in it.</summary>
static class Meadows
{
    /// <summary>
    /// Must stay above the balloon: static fields are set in the order they are written, and the
    /// balloon would otherwise receive null. The clearing of 8 by 9 fits the silk, which is 7.6
    /// wide and runs from z -4.4 to 4.6.
    /// </summary>
    static readonly Piece envelope = new Piece(BuildEnvelope) { Variants = 1, Crown = 5.8f }.Clearing(8, 9).Pictured();

    /// <summary>
    /// The silk's centre lies 7 ahead of the basket, so its mouth is at 7 - 4.4 = 2.6, just where
    /// the ropes of BuildBasket end. The flame at height 1.9 sits on top of the burner, which
    /// starts at 1.55 and is 0.35 high.
    /// </summary>
    static readonly Piece balloon = new Piece(BuildBasket) { Variants = 1 }.Box(1.6f, 1.7f, 1.6f).With(envelope, 0, 7)
        .Alive(Ambience.Fire(new(0, 1.9f, 0.5f), 0.5f));

    /// <summary>
    /// One solid for the body and one for the wings, which BuildCropDuster also puts at z -1 with a
    /// span of 7. The smoke rises from the nose, which points towards -z.
    /// </summary>
    static readonly Piece cropDuster = new Piece(BuildCropDuster) { Variants = 1 }.Box(1.2f, 1.7f, 5.4f).Box(7, 0.9f, 1.3f, z: -1)
        .Alive(Ambience.Smoke(new(0, 0.8f, -2.4f)));

    /// <summary>
    /// Only the posts at x -2 and 2 are solid, so one can run through the mouth and the net.
    /// </summary>
    static readonly Piece goal = new Piece(BuildGoal) { Variants = 1 }.Round(0.2f, 2, -2).Round(0.2f, 2, 2);
    /// <summary>
    /// Its centre is as high as its radius, so it rests on the ground.
    /// </summary>
    static readonly Piece ball = new((b, _, _) => b.Blob(new(0, 0.26f, 0), new(0.26f), Cream, 0, 0, 3, 6, 0.3f));
    /// <summary>
    /// Solid only at the two posts, so the way through the arch stays open.
    /// </summary>
    static readonly Piece weddingArch = new Piece(BuildWeddingArch) { Variants = 1 }.Round(0.3f, 2, -1.4f).Round(0.3f, 2, 1.4f);
    static readonly Piece cakeTable = new Piece(BuildCakeTable).Round(1.7f, 0.8f);
    /// <summary>
    /// The variants matter here, as BuildChair rolls dice for how each is turned and whether it
    /// lies on its side.
    /// </summary>
    static readonly Piece chair = new Piece(BuildChair) { Variants = 5 }.Box(0.6f, 0.9f, 0.6f);
    static readonly Piece cot = new Piece(BuildCot) { Variants = 3 }.Box(0.9f, 0.5f, 2);
    static readonly Piece lavender = new Piece(BuildLavender) { Variants = 3 }.Pictured();
    static readonly Piece fieldTent = Tent(Cream, 3.6f, 4);

    public static void LayOut(Site map)
    {
        LayOutBalloon(map.At(25, 86));
        LayOutBalloon(map.At(-74, -136, 150));
        LayOutFootballPitch(map.At(50, -44));
        LayOutPlaneCrash(map.At(-74, -44));
        LayOutWedding(map.At(55, 51));
        LayOutFirstAidPost(map.At(5, -77));
        LayOutCastaways(map.At(-16, 90));
        LayOutLavender(map.At(-138, 37, 8));
        LayOutLavender(map.At(20, -114, -12));
    }

    static void LayOutBalloon(Site meadow)
    {
        meadow.Road(new(Soil.Color) { Raggedness = 0.3f }, 1.5f, (-11, -4), (-8, -2.2f), (-5, -1.5f));
        // Uses the position and turn of the balloon below, and its oval lies where the silk falls,
        // 7 ahead of the basket. Change these three numbers in both lines together.
        meadow.At(-4.5f, -1.5f, 72).Pave(Region.Oval(0, 7.3f, 3, 3.8f), Soil); // so that no grass grows through the silk
        meadow.Put(balloon, -4.5f, -1.5f, 72);
        meadow.Put(Finds.Luggage, -3, -5, 20);
        meadow.Dot(Wildlife.Sheep, (4, -4.6f), (6.4f, -3.4f), (-3, 3.6f));
        meadow.KeepClear(Region.Oval(0, -1, 10, 7));
    }

    static void LayOutFootballPitch(Site pitch)
    {
        // There is no KeepClear for the pitch: paving is enough to turn away ordinary scattering.
        // Filling gaps in cover falls back to paved ground, though, so a boulder or bush can still
        // land here when cover is too far off.
        pitch.Pave(Region.Box(0, 0, 22, 12), new(0x5E9440, Pattern.Furrows with { Width = 1.83f, Height = 6, Alternation = 0.09f }));
        // The first corner is repeated at the end to close the line.
        pitch.Paint(Cream, 0.16f, (-10, -5.4f), (-10, 5.4f), (10, 5.4f), (10, -5.4f), (-10, -5.4f));
        pitch.Paint(Cream, 0.16f, (0, -5.4f), (0, 5.4f));
        // Thirteen points for twelve sides: steps of 30 degrees run from 0 to 360, and the last
        // point meets the first. The radius is 2.
        pitch.Paint(Cream, 0.16f, [.. Enumerable.Range(0, 13).Select(i => GroundPose.Heading(i * 30) * 2).Select(at => (at.X, at.Y))]);
        foreach (var side in Sides)
        {
            // Three sides are enough, as the goal line at x 10 or -10 is the fourth.
            pitch.Paint(Cream, 0.16f, (side * 10, -3), (side * 7, -3), (side * 7, 3), (side * 10, 3));
            // BuildGoal hangs the net towards +z, and a turn of 90 or -90 swings it outwards,
            // behind the goal line.
            pitch.Put(goal, side * 10, 0, side * 90);
            pitch.Put(Bench, 4.5f + side * 1.4f, 6.8f);
            // One wheel mark for each side, both ending near the wreck. The shift goes along x and
            // z at once, so the pair stays about 1.5 apart both on the way in and after the bend.
            pitch.At(side * 0.7f, side * 0.4f).Road(new(Mud.Color), 0.35f, (-2.4f, 13), (-1.4f, 4.4f), (3.6f, -1));
        }
        pitch.Put(ball, -8.6f, 0.8f);
        pitch.Put(Vehicles.Wreck, 4.8f, -1.8f, 305);
        pitch.Put(Finds.Bicycle, -5.6f, 6.8f, 70);
    }

    static void LayOutPlaneCrash(Site meadow)
    {
        meadow.Tint(Region.Blot(0, 0, 13, 7), Rgb(0xB0A455));
        meadow.Pave(Region.Blot(-3, -1, 3.6f, 2.8f), Mud);
        // The furrow stretches from the plane towards +x, behind its tail, since the turn of 65
        // points the nose the other way.
        meadow.Road(new(Soil.Color) { Raggedness = 0.4f, Stripes = [new(0.25f, 0.4f, Mud.Color)] }, 2.4f, (-2, -0.6f), (5, 1.4f), (13, 1));
        meadow.Put(cropDuster, -1.6f, -0.4f, 65);
        meadow.Dot(OilDrum, (5.6f, -2.6f), (8.4f, 3.6f));
        meadow.Dot(HayBale, (-8, 2.6f), (3.4f, 5.2f));
        meadow.KeepClear(Region.Oval(0, -1, 10, 7));
    }

    static void LayOutWedding(Site lawn)
    {
        lawn.Pave(Region.Oval(0, 0, 6, 5.2f), new(0x6A9A40, Pattern.Furrows with { Width = 1.2f, Alternation = 0.07f }));
        // The carpet runs from z -5.5 to 3.5 and stops just short of the arch.
        lawn.Pave(Region.Box(0, -1, 1.8f, 9), new(Red.Shade(0.85f)));
        lawn.Put(weddingArch, 0, 3.6f);
        // Two rows of three on each side. The inner chairs stand at 1.9, clear of the carpet's
        // edge at 0.9. BuildChair has the backrest at +z, so the turn of 180 makes the seats face
        // the arch.
        foreach (var side in Sides)
            for (var row = 0; row < 2; row++) lawn.Row(chair, 3, (side * 1.9f, -0.2f - row * 2.4f), (side * 3.9f, -0.2f - row * 2.4f), 180);
        lawn.Put(cakeTable, 6, 3);
        lawn.Put(Camping.Sunshade, 8.2f, 1);
        lawn.Put(Vehicles.Car, -7.6f, 2.4f, 25);
        lawn.KeepClear(Region.Oval(0, -1, 10, 7));
    }

    static void LayOutFirstAidPost(Site post)
    {
        post.Pave(Region.Blot(0, 0, 6.4f, 4.6f), Soil);
        post.Pave(Region.Circle(2.6f, -1, 2), new(Cream.Shade(0.85f)));
        // Two strokes of equal length, 2.8, cross at (2.6, -1), the centre of the pale circle. All
        // three have to move together.
        post.Paint(Green, 0.9f, (1.2f, -1), (4, -1));
        post.Paint(Green, 0.9f, (2.6f, -2.4f), (2.6f, 0.4f));
        post.Put(fieldTent, -2.6f, 4, -10);
        post.Row(cot, 3, (-5.4f, -1.4f), (-2, -2), 10);
        post.Put(Cargo, 2.6f, 3.8f, 15);
        post.Put(Finds.Grave, 6.4f, 3);
        post.KeepClear(Region.Oval(0, -1, 8, 6));
    }

    static void LayOutCastaways(Site shore)
    {
        // The same colour as the sand in Countryside, and it reaches far enough north to run into
        // the beach.
        shore.Tint(Region.Blot(0, 1, 11, 8), Rgb(0xC8A868));
        shore.Pave(Region.Blot(-1, -1.4f, 7.6f, 4.4f), Sawdust);
        shore.Put(Writing("HELP", 2.4f).Pictured(), -1.6f, -3.2f, -6);
        shore.Put(Campfire, 4.6f, 1.4f);
        shore.Put(Tent(Orange), -4, 3.4f, -20);
        shore.Put(Lighthouse.Boat, 1, 5.4f, 60);
        shore.Put(Log, 7, 0.4f, 15);
        shore.KeepClear(Region.Oval(0, -1, 10, 7));
    }

    static void LayOutLavender(Site field)
    {
        field.Pave(Region.Box(0, 0, 11, 8), Mud);
        // Four lines, at z -3, -1, 1 and 3. Pieces stand 3.4 apart, which is five times the 0.68
        // between the clumps of BuildLavender, so each line looks unbroken.
        for (var z = -3; z <= 3; z += 2) field.Row(lavender, 3, (-3.4f, z), (3.4f, z));
        field.Row(Forest.Beehive, 4, (-3, 5.2f), (2, 5.2f));
        field.Put(HayCart, 7.4f, 1, 20);
    }

    /// <summary>The empty silk on the grass, with its mouth towards -z.</summary>
    static void BuildEnvelope(MeshBuilder b, Palette colors, Random dice)
    {
        // Strips of silk between nine seams. A seam's place goes from -1 to 1 across the width,
        // and the sine brings the height down to 0.04 at both edges, so the silk meets the grass
        // there. Adding 0.2 at every other point makes the folds: on the middle seam, heights
        // alternate between 0.16 and 0.36.
        const int gores = 8;
        (float Z, float Radius)[] outline = [(-4.4f, 0.7f), (-2.4f, 2.3f), (-0.2f, 3.6f), (1.8f, 3.8f), (3.6f, 2.8f), (4.6f, 0.8f)];
        Vector3 At(int row, int seam) => new((2f * seam / gores - 1) * outline[row].Radius,
            0.04f + MathF.Sin(seam * MathF.PI / gores) * (0.12f + (row + seam) % 2 * 0.2f), outline[row].Z);
        Color[] silks = [Red, Yellow, Teal, Cream];
        // Each patch between two rows and two seams is split into two triangles, because the folds
        // keep its four corners from lying in one plane. Rows start at 1 as each patch reaches
        // back to the row before.
        for (var gore = 0; gore < gores; gore++)
            for (var row = 1; row < outline.Length; row++)
                b.Triangle(At(row - 1, gore), At(row, gore), At(row, gore + 1), silks[gore % silks.Length])
                    .Triangle(At(row - 1, gore), At(row, gore + 1), At(row - 1, gore + 1), silks[gore % silks.Length]);
    }

    static void BuildBasket(MeshBuilder b, Palette colors, Random dice)
    {
        b.CladBox(default, new(1.6f, 1.2f, 1.6f), new(CutWood.Shade(0.8f), Pattern.Bricks), dice, new(Bark.Shade(0.6f)));
        b.Cone(new(0, 1.55f, 0.5f), 0.3f, 0.22f, 0.35f, 6, Steel);
        // The struts lean from the four corners to one point at the burner, 0.5 ahead of the
        // middle.
        foreach (var (x, z) in Corners)
            b.Beam(new(x * 0.75f, 1.2f, z * 0.75f), new(0, 1.7f, 0.5f), 0.08f, Iron)
                .Stand(new(x * 0.9f, 0.4f, z * 0.4f), new(0.3f, 0.5f, 0.4f), Khaki, 0.6f);
        // Ropes to the mouth of the silk: 2.6 ahead, and as wide as its radius of 0.7.
        for (var i = -1; i <= 1; i++) b.Beam(new(0, 1.6f, 0.6f), new(i * 0.7f, 0.1f, 2.6f), 0.05f, Cream);
    }

    /// <summary>
    /// Everything is drawn level and then raised by 0.9 and tilted as a whole, so parts keep their
    /// places relative to each other. The solids and smoke of the piece do not pass through this
    /// tilt and are set by hand.
    /// </summary>
    static void BuildCropDuster(MeshBuilder b, Palette colors, Random dice) => b.Within(new(0, 0.9f, 0), 0, _ =>
    {
        b.Rod(new(0, 0, -2.2f), new(0, 0.15f, 3), 0.72f, Yellow, 8, 0.18f).Rod(new(0, 0, -2.8f), new(0, 0, -2.2f), 0.55f, Red, 8, 0.74f);
        b.Box(new(0, 0.7f, 0.1f), new(0.7f, 0.45f, 1.2f), DarkGlass, 0.6f).Box(new(0, 0.2f, 2.7f), new(2.6f, 0.08f, 0.8f), Red);
        b.Profile([new(2, 0.2f), new(2.7f, 1.3f), new(3.1f, 1.3f), new(3.1f, 0.2f)], 0.1f, Red);
        b.Box(new(0, -0.1f, -1), new(7, 0.14f, 1.35f), Yellow);
        // The red tip lies at the height of the wing's upper face, -0.1 + 0.07 = -0.03, and the
        // disc slightly above it, so that neither sinks into the wing.
        foreach (var side in Sides)
            b.Mat(new(side * 3.1f, -0.03f, -1), 0.8f, 1.35f, Red)
                .Disc(new(side * 1.9f, -0.01f, -1), 0.45f, 8, Blue)
                .Beam(new(0, 0, -2.9f), new(side * 0.9f, 0.8f, -2.6f), 0.16f, Iron);
    }, pitch: -11, roll: 5);

    static void BuildGoal(MeshBuilder b, Palette colors, Random dice)
    {
        b.Beam(new(-2, 2, 0), new(2, 2, 0), 0.16f, Cream);
        foreach (var side in Sides) b.Beam(new(side * 2, 0, 0), new(side * 2, 2, 0), 0.16f, Cream);
        for (var x = -2f; x <= 2; x += 0.5f) b.Rod(new(x, 2, 0), new(x, 0, 1.3f), 0.025f, Cream, 3);
        // The depth shrinks by 0.65 for each unit of height, from 1.3 at the ground to 0 at the
        // crossbar, so these strands lie on the slope of the ones above. The loop stops short of
        // 2, where the crossbar already is.
        for (var y = 0f; y < 2; y += 0.5f) b.Rod(new(-2, y, 1.3f - y * 0.65f), new(2, y, 1.3f - y * 0.65f), 0.025f, Cream, 3);
    }

    static void BuildWeddingArch(MeshBuilder b, Palette colors, Random dice)
    {
        // Steps of 22.5 degrees for i from -4 to 4 make a half circle from -90 to 90. Its centre
        // is 1.7 up, level with the tops of the posts, so the ends rest on them at x -1.4 and 1.4.
        static Vector3 At(int i) => new Vector3(GroundPose.Heading(i * 22.5f) * 1.4f, 0) + new Vector3(0, 1.7f, 0);
        foreach (var side in Sides) b.Stand(new(side * 1.4f, 0, 0), new(0.4f, 1.7f, 0.2f), Cream, 0.5f);
        for (var i = -4; i <= 4; i++) b.Blob(At(i), new(0.36f), i % 2 == 0 ? Rgb(0xE58AA8) : Cream, i, 0.2f, 3, 5);
    }

    static void BuildCakeTable(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 0.9f, 0.82f, 0.78f, 10, Cream);
        // Each tier starts where the one below ends, from the table top at 0.78, and the radius
        // falls from 0.5 to 0.36 and 0.22. A fourth would have only 0.08 left.
        for (var tier = 0; tier < 3; tier++)
            b.Cone(new(0, 0.78f + tier * 0.24f, 0), 0.5f - tier * 0.14f, 0.5f - tier * 0.14f, 0.24f, 8, Rgb(0xE58AA8), White);
    }

    /// <summary>Some were knocked over when the guests ran.</summary>
    static void BuildChair(MeshBuilder b, Palette colors, Random dice) => b.Within(default, dice.Between(-25, 25), _ => b
        .Stand(default, new(0.6f, 0.45f, 0.6f), Cream, 0.9f)
        .Stand(new(0, 0.45f, 0.24f), new(0.54f, 0.45f, 0.08f), Cream), roll: dice.Next(3) == 0 ? 70 : 0);

    /// <summary>
    /// The blanket has a chance length of up to 1.3 and is centred at z -0.3, so it reaches -0.95
    /// at most and stays on the frame, which ends at -1.
    /// </summary>
    static void BuildCot(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(0.85f, 0.4f, 2), Iron, cap: Cream)
        .Stand(new(0, 0.4f, -0.3f), new(0.88f, 0.1f, dice.Between(0.6f, 1.3f)), dice.Any([Olive, Teal]), 0.9f);

    static void BuildLavender(MeshBuilder b, Palette colors, Random dice)
    {
        b.Sway = 0.4f;
        // The spacing of 0.68 is tied to the 3.4 between pieces in LayOutLavender. Changing one
        // alone opens gaps or doubles clumps.
        for (var i = -2; i <= 2; i++)
            b.Cone(new(i * 0.68f, 0, 0), 0.55f, 0.28f, dice.Between(0.3f, 0.42f), 5, dice.Vary(Rgb(0x70609E), 0.2f));
    }
}
