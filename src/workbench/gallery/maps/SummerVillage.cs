/*
 * Builds a square piece of summer scenery and puts it into a scene in two parts. Build lays the
 * still things into a Landscape in a set order, from roads to village, pond, plants, hills and
 * meadow, and Open shows the result under one scene object. Enliven then hangs what moves under
 * the same object: mill sails, ducks, hens, clouds and smoke. The two parts share the pond's place
 * and the house plans, but repeat the coordinates of the windmill and the smoking houses, so those
 * must be changed in both.
 */
using System.Numerics;
using Game.Content;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>A small piece of summer: a road through a village, yards, a pond and a windmill.</summary>
public static class SummerVillage
{
    /// <summary>
    /// Half the side of the square land, which runs from -66 to 66 on x and z; the main road's
    /// first and last points lie on this edge.
    /// </summary>
    const float Half = 66;

    /// <summary>
    /// Build takes only x and z for the water; the ripples and ducks use the whole point, whose y
    /// of 0.03 lifts them just above height 0.
    /// </summary>
    static readonly Vector3 pond = new(13, 0.03f, -6);

    /// <summary>
    /// The plan serves twice: Village builds the house from it and Enliven asks it for the chimney
    /// top, so the smoke follows a changed plan.
    /// </summary>
    static readonly HousePlan redRoof = new() { HasTimber = true, HasDormer = true, Seed = 3 };
    static readonly HousePlan blueRoof = new()
    {
        Wall = Color.Rgb(0xDDE5DE), Roof = Color.Rgb(0x4579A3), Door = Color.Rgb(0xC8553D), HasPorch = true, Width = 9, Seed = 5,
    };
    static readonly HousePlan greenRoof = new()
    {
        Wall = Color.Rgb(0xF0CFA2), Roof = Color.Rgb(0x7F9150), Door = Color.Rgb(0x4B6E8C), HasPorch = true, Seed = 8,
    };
    static readonly HousePlan barn = new()
    {
        Width = 12, Depth = 8, Wall = Color.Rgb(0xB04A3A), Roof = Color.Rgb(0x6D5F5B), Door = Color.Rgb(0xF3EADB), Seed = 13,
    };

    public static void Open(Scene scene)
    {
        var land = scene.Add(new SceneObject("Land"));
        Build().Show(land);
        Enliven(land);
    }

    /// <summary>
    /// Plants come after roads, houses and pond because the scattered ones fall where there is
    /// room, which depends on what is already laid.
    /// </summary>
    public static Landscape Build()
    {
        var land = new Landscape(Palette.Summer, 11);
        var (colors, dice) = (land.Colors, land.Random);

        land.Road(5.4f, new(-3, -66), new(-1, -34), new(3, -12), new(1, 4), new(4, 20), new(1, 40), new(8, 66));
        land.Road(3.6f, new(3.5f, 15), new(16, 19), new(34, 16), new(66, 24));
        land.Road(2.6f, new(0.5f, 1), new(-6, 3.2f), new(-9.6f, 6));
        land.Road(2.4f, new(2.5f, 8), new(9, 8.6f), new(12.4f, 10));
        land.Spot(new(-11, 7), new(6, 3), colors.Road.Shade(0.98f));
        land.Spot(new(13, 10.6f), new(4, 2), colors.Road.Shade(1.02f));

        Village(land);
        land.Pond(new(pond.X, pond.Z), new(5.6f, 3.9f));
        land.Put(new(7.1f, 0, -5.2f), 97, b => b.Jetty(colors, dice, 3.6f));

        land.DressRoads();
        Plant(land);
        Backdrop(land);
        land.Meadow(new(-Half, -Half), new(Half, Half));
        return land;
    }

    static void Village(Landscape land)
    {
        var (colors, dice) = (land.Colors, land.Random);
        // A height of 0 means on the ground and passes a size of 0.9 each way; another height
        // takes the overload without a size, for a crate that rests on others.
        void Crate(float x, float z, float yaw, float height = 0)
        {
            if (height == 0) Put(x, z, yaw, new(0.9f), b => b.Crate(colors, dice));
            else land.Put(new(x, height, z), yaw, b => b.Crate(colors, dice));
        }
        void Put(float x, float z, float yaw, Vector3 size, Action<MeshBuilder> piece) => land.Put(new(x, 0, z), yaw, size, piece);

        // The red house: a yard with a well, crates by the road, washing behind.
        land.House(new(-12.5f, 0, 11.5f), 12, redRoof);
        land.Put(new(-15.5f, 0, 4.2f), 25, new(2, 2.6f, 2), b => b.Well(colors, dice), isRound: true);
        Crate(-5.6f, 6.9f, 14);
        Crate(-6.6f, 7.4f, -20);
        // Rests on the two crates before it: they are 0.9 high, and its place is close to their
        // midpoint, (-6.1, 7.15).
        Crate(-6.2f, 7.2f, 33, 0.9f);
        Put(-4.5f, 8.4f, 0, new(0.9f), b => b.Barrel(colors, dice));
        Put(-18.9f, 8.6f, 96, new(2.3f, 0.9f, 1.2f), b => b.WoodPile(colors, dice));
        land.Put(new(-14, 0, 18.5f), 8, b => b.ClothesLine(colors, dice));
        land.Put(new(-20.5f, 0, 14), 10, b => b.VegetableBed(colors, dice));
        land.Fence((b, l) => b.PicketField(colors, dice, l), 0.9f, new(-7.6f, 1.4f), new(-13, -0.2f),
            new(-20.5f, -0.6f), new(-23.5f, 6), new(-23, 18));

        // A stall by the road, and what did not fit on it.
        Put(-5.6f, -3.4f, 284, new(3.2f, 2.5f, 1.7f), b => b.Stall(colors, dice, Color.Rgb(0xD9503F)));
        foreach (var (x, z) in new[] { (-4.5f, -5.8f), (-5.3f, -6.2f), (-4.7f, -0.9f) })
            land.Put(new(x, 0, z), dice.Next(360), b => b.Pumpkin(dice));
        Crate(-6.6f, -6.4f, 8);

        // The blue house across the road.
        land.House(new(13.5f, 0, 14.2f), -14, blueRoof);
        Put(9.2f, 11.2f, -20, new(1.9f, 0.9f, 0.6f), b => b.Bench(colors));
        Put(18.2f, 9.6f, 0, new(0.9f), b => b.Barrel(colors, dice, Color.Rgb(0x4E87A8)));
        Put(19.2f, 10.1f, 0, new(0.9f), b => b.Barrel(colors, dice, Color.Rgb(0xC8553D)));
        land.Fence((b, l) => b.FenceField(colors, dice, l), 0.9f, new(7.4f, 5.8f), new(7, 2.4f), new(7.6f, -1));
        land.Fence((b, l) => b.FenceField(colors, dice, l), 0.9f, new(5.2f, -12.5f), new(2.8f, -20), new(1.2f, -28));

        // Up the road.
        land.House(new(-9.5f, 0, 30), 78, greenRoof);
        land.House(new(24, 0, 30), -8, barn);
        Put(16.4f, 24.2f, 30, new(1.4f, 1.7f, 1.7f), b => b.HayBale(dice));
        Put(18.6f, 23.4f, 75, new(1.4f, 1.7f, 1.7f), b => b.HayBale(dice));
        Put(30.6f, 22.8f, -35, new(1.6f, 1.6f, 2.4f), b => b.Cart(colors, dice));
        land.Fence((b, l) => b.StoneWallField(colors, dice, l), 0.9f, new(8.5f, 23), new(8.5f, 33), new(13, 38));
        land.Put(new(7.4f, 0, 19.4f), 0, b => b.Signpost(colors));
        land.Lamp(new(-2.7f, 0, 12.8f));
        land.Lamp(new(7.4f, 0, 27.5f));
        // Enliven hangs the sails at this same x, z and yaw of -25, so a moved tower needs its
        // sails moved too.
        land.Put(new(-29, 0, 36), -25, new(5, 6, 5), b => b.WindmillTower(colors, dice), isRound: true);
        land.Put(new(-2.9f, 0, -9), 0, b => b.Stump(colors, dice));
    }

    static void Plant(Landscape land)
    {
        var (colors, dice) = (land.Colors, land.Random);
        // What frames the first view stands where it was put; the rest falls where there is room.
        land.Tree(new(-10.5f, 0, -5.4f), Plants.Oak, 1.25f);
        land.Tree(new(-14.2f, 0, -3), Plants.Pine, 1.3f);
        land.Tree(new(9.8f, 0, 3.2f), Plants.Oak, 1.05f);
        land.Tree(new(20, 0, 4), Plants.Birch, 1.1f);
        land.Tree(new(-18.5f, 0, 2), Plants.AppleTree, 1.1f);
        land.Tree(new(-4.6f, 0, 19.5f), Plants.Birch, 1.2f);
        land.Rock(new(-3.9f, 0, 16), 0.9f);
        land.Rock(new(5.4f, 0, -1.6f), 0.6f);
        foreach (var (x, z) in new[] { (-9.4f, -1.4f), (-8.6f, -8.8f), (10.2f, 6.2f), (-17.6f, 14.6f), (5.2f, 12.2f), (7.8f, -14f) })
            land.Bush(new(x, 0, z));

        // Repeats act as weights: two of the six entries are pine and two oak, so each of these
        // comes up one time in three, birch and apple one in six.
        Func<MeshBuilder, Palette, Random, MeshBuilder>[] kinds =
        [
            Plants.Pine, Plants.Pine, Plants.Oak, Plants.Oak, Plants.Birch, Plants.AppleTree,
        ];
        const float edge = Half - 3;
        // The passes run from large to small, with the number before the callback falling from 2.2
        // for trees to 0.3 for grass, so that big pieces find room before small ones fill it.
        land.Scatter(260, new(-edge, -edge), new(edge, edge), 2.2f,
            p => land.Tree(p, kinds[dice.Next(kinds.Length)], dice.Between(0.85f, 1.4f)));
        land.Scatter(50, new(-edge, -edge), new(edge, edge), 1.2f, land.Bush);
        land.Scatter(50, new(-edge, -edge), new(edge, edge), 1, p => land.Rock(p, dice.Between(0.35f, 1.1f)));
        land.Scatter(330, new(-edge, -edge), new(edge, edge), 0.5f, p => land.Strew(p, b => b.Clover(colors, dice)));
        land.Scatter(260, new(-edge, -edge), new(edge, edge), 0.4f, p => land.Strew(p, b => b.Flowers(colors, dice)));
        // One hit plants a clump of four tufts, each moved by up to 0.9 on x and z; even from the
        // edge at 63 that ends at 63.9, inside the land.
        land.Scatter(1000, new(-edge, -edge), new(edge, edge), 0.3f, p =>
        {
            for (var i = 0; i < 4; i++)
                land.Strew(p + new Vector3(dice.Between(-0.9f, 0.9f), 0, dice.Between(-0.9f, 0.9f)), b => b.GrassTuft(colors, dice));
        });
    }

    /// <summary>Hills beyond the edge, so that the land does not end like a table.</summary>
    static void Backdrop(Landscape land)
    {
        var (colors, dice) = (land.Colors, land.Random);
        // Twenty-six hills stand in a ring, one about every 13.8 degrees. SinCos gives the sine
        // first, so x is the sine and hill 0 lies straight along +z. Neighbours that are both 88
        // from the centre stand about 21 apart, against sizes from 20 to 32.
        for (var i = 0; i < 26; i++)
        {
            var (x, z) = MathF.SinCos(i * MathF.Tau / 26);
            var far = dice.Between(88, 104);
            var size = dice.Between(20, 32);
            land.Strew(new(x * far, 0, z * far), b =>
                b.Blob(Vector3.Zero, new(size, dice.Between(7, 15), size), dice.Any(colors.Grass).Shade(0.88f),
                    dice.Next(), 0.08f, 6, 10, 0.03f));
        }
    }

    /// <summary>What moves by itself: sails, smoke, clouds.</summary>
    static void Enliven(SceneObject parent)
    {
        var colors = Palette.Summer;
        var sails = new SceneObject("Sails");
        sails.Add(new MeshView(new MeshBuilder().WindmillSails(colors).Build()));
        sails.Add(new Spin { DegreesPerSecond = 22 });
        // The mill holds the place and the yaw, and the sails, its child, only a shift of 2.2
        // along its z, so Spin can turn the sails without changing the way the mill faces.
        var mill = new SceneObject("Windmill") { LocalPosition = new(-29, 7.2f, 36), LocalRotation = Directions.Yaw(-25) };
        sails.LocalPosition = new(0, 0, -2.2f);
        sails.SetParent(mill);
        mill.SetParent(parent);

        // Runs build at once, which the callers rely on: their lambdas capture the loop variable
        // i, and a later call would see its final value and seed the animals alike.
        void Animal(string name, Action<MeshBuilder> build, Component rounds)
        {
            var b = new MeshBuilder();
            build(b);
            var animal = new SceneObject(name);
            animal.Add(new MeshView(b.Build()));
            animal.Add(rounds);
            animal.SetParent(parent);
        }
        for (var i = 0; i < 3; i++)
        {
            var ring = new GroundDisc();
            var ripple = new SceneObject("Ripple");
            ripple.Add(ring);
            ripple.Add(new Animals.Ripples(ring, pond, new(3.2f, 2), i * 0.37f));
            ripple.SetParent(parent);
            Animal("Duck", b => b.Duck(new Random(i)),
                new Animals.Rounds(pond, new(2.6f + i * 0.5f, 1.6f + i * 0.35f), 0.2f - i * 0.02f, i * 0.42f, pecks: false));
        }
        // The hens' centres step 1.3 along x and alternate between z 4.6 and 5.7 through i % 2, so
        // the four are staggered.
        for (var i = 0; i < 4; i++)
            Animal("Hen", b => b.Hen(new Random(i)), new Animals.Rounds(new(-9.4f + i * 1.3f, 0.02f, 4.6f + i % 2 * 1.1f),
                new(0.9f, 0.7f), 0.35f + i * 0.05f, i * 1.7f, pecks: true));

        for (var i = 0; i < 9; i++)
        {
            // A cloud draws from its own Random, seeded with its number, so its shape and place do
            // not depend on the landscape's draws.
            var dice = new Random(i);
            var b = new MeshBuilder { Glow = 0.55f };
            for (var n = 0; n < 4; n++)
                b.Blob(new(n * 5 - 7.5f, dice.Between(-0.5f, 0.8f), dice.Between(-2, 2)),
                    new(dice.Between(4, 6), dice.Between(1.8f, 3), 4), Color.White, dice.Next(), 0.1f, 4, 7);
            var cloud = new SceneObject("Cloud")
            {
                LocalPosition = new(dice.Between(-130, 130), dice.Between(34, 48), dice.Between(50, 135)),
            };
            cloud.Add(new MeshView(b.Build()) { Shadows = ShadowMode.Off });
            cloud.Add(new Drift { Speed = new(0.7f, 0, 0), Reach = 140 });
            cloud.SetParent(parent);
        }

        // These places and yaws repeat the House calls in Village. The chimney top is relative to
        // the house, so it is turned by the house's yaw before the place is added; without the
        // turn an off-centre chimney would miss its smoke.
        foreach (var (place, yaw, plan) in new[] { (new Vector3(-12.5f, 0, 11.5f), 12f, redRoof), (new(-9.5f, 0, 30), 78, greenRoof) })
        {
            var smoke = new SceneObject("Smoke")
            {
                LocalPosition = place + Vector3.Transform(Houses.ChimneyTop(plan), Directions.Yaw(yaw)),
                LocalRotation = Directions.LookRotation(new(0.35f, 1, 0.1f)),
            };
            smoke.Add(new Particles
            {
                Rate = 2.2f, IsLooping = true, PlaysAtOnce = true, Lifetime = (3, 4.5f), Speed = (0.7f, 1.1f),
                Size = (0.5f, 0.8f), EndSize = 2.6f,
                Spread = 12, Edge = 1.3f, StartColor = new(240, 240, 236, 120),
            });
            smoke.SetParent(parent);
        }
    }
}
