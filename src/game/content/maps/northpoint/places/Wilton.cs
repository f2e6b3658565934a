/*
 * Builds a small market town out of pieces that are described once in static fields and then
 * placed by LayOut. LayOut paves the lanes, hands the middle to LayOutSquare and each house plot
 * to LayOutPlot, which works in coordinates local to its plot, and then adds vehicles and clutter.
 * The Build methods draw the models behind the fields. Positions are plain numbers that fit one
 * another, so paving, buildings and models have to change together. Static fields initialise from
 * top to bottom, so the window styles and chimneyTop must stay above the pieces that read them.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static Game.Content.Maps.Pieces;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>The town: a market square with a fountain, a ring of lanes, and many rooms. Rich, tight and guarded.</summary>
static class Wilton
{
    /// <summary>
    /// Home copies this with the shutters in its roof's colour, so the flowers are what carries
    /// over to the houses.
    /// </summary>
    static readonly Windows shuttered = new() { Shutters = Green, HasFlowers = true };
    static readonly Windows shopWindows = new(Width: 1.8f, Height: 1.3f, Sill: 0.75f) { Panes = 3 };
    /// <summary>
    /// Home builds its chimney here and the first house sends its smoke from here, so the two stay
    /// together when this moves.
    /// </summary>
    static readonly Vector3 chimneyTop = new(2.2f, 5.4f, 1);

    static readonly Piece townHall = new Building(11, 7, new(0xE3C58E), Slates)
    {
        Height = 4.4f, Shape = RoofShape.Hip, Rise = 2.2f, DoorLeaves = Bark, RoofDetails = BuildHallFront,
        Windows = new(Width: 0.9f, Height: 1.4f, Sill: 0.8f, Spacing: 1.5f),
    }.AsShop("TownHall").With(Furniture.Shelf, 2.6f, 3).With(Furniture.Table, 3, -0.5f);

    static readonly Piece bakery = Shop(0xE8B4A0, RedTiles, Red), inn = Shop(0xB9D0C4, new(0x8A5A44, RoofTiles), Blue);

    static readonly Piece[] homes =
    [
        Home(0xEBD7AF, RedTiles, RoofShape.Gable).Alive(Ambience.Smoke(chimneyTop)),
        Home(0xA9C4DA, Slates, RoofShape.Hip),
        Home(0xF0CF7E, new(0x9A4634, RoofTiles), RoofShape.Gambrel),
        Home(0xE2E0D4, new(0x47789E, RoofTiles), RoofShape.Gable),
        Home(0xD99A7E, new(0x5E7F55, RoofTiles), RoofShape.Hip),
    ];

    /// <summary>
    /// The two Round shapes follow BuildFountain: a low, wide one for the basin, which is 4.4
    /// across, and a tall, narrow one for the column.
    /// </summary>
    static readonly Piece fountain = new Piece(BuildFountain).Round(4.6f, 0.6f).Round(1.1f, 2.6f).Alive(AddSpray);
    static readonly Piece planter = new Piece(BuildPlanter).Box(1.8f, 0.6f, 0.8f);
    /// <summary>
    /// The shape stops at 0.8, just over the table top at 0.78, and leaves out the parasol above
    /// it.
    /// </summary>
    static readonly Piece cafeTable = new Piece(BuildCafeTable) { Variants = 3 }.Round(1.1f, 0.8f);
    static readonly Piece phoneBox = new Piece(BuildPhoneBox).Box(1.1f, 2.4f, 1.1f);
    static readonly Piece bunting = new(BuildBunting);

    public static void LayOut(Site town)
    {
        var setts = Cobbles with { Color = Rgb(0x77726C) };
        town.Pave(Region.Box(0, -17, 4.4f, 14), setts);
        // With sides of -1 and 1 this gives lanes centred on z -25 and 19 and on x -20 and 20. The
        // cross lanes end at z -23 and 17, just where the long ones begin, so the ring closes
        // without overlap.
        foreach (var side in Sides)
        {
            town.Pave(Region.Box(0, side * 22 - 3, 44, 4), setts);
            town.Pave(Region.Box(side * 20, -3, 4, 40), setts);
        }
        LayOutSquare(town);

        (float X, float Z, float Yaw)[] plots =
        [
            (-9.5f, -17.5f, 0), (9.5f, -17.5f, 0), (-28, 11, 270), (-28, -5, 270), (-28, -17, 270), (28, 11, 90), (28, -14, 90),
            (-18, 27, 0), (-7.5f, 27, 0), (14, 27, 0),
        ];
        // Ten plots share the homes by index, so plot 7 gets homes[2]. The index also decides the
        // garden, so the two plots south of the square must stay first in the list.
        foreach (var (i, (x, z, yaw)) in plots.Index()) LayOutPlot(town.At(x, z, yaw), i);

        town.Put(Vehicles.Bus, 9, -25.6f, 97);
        town.Put(Vehicles.Car, -20.6f, 4, 6);
        town.Put(Vehicles.Car, 20.5f, -8, 172);
        town.Put(Vehicles.Car, -8, 19.4f, 80);
        town.Put(Vehicles.Wreck, -17, -25.5f, 250);
        town.Dot(Lamp, (-3, -22), (17.2f, -22), (-17.2f, 16.2f), (17.2f, 16.2f));
        town.Dot(Barrel, (14.8f, 14.8f), (15.8f, 15.1f), (-15, 15));
        town.Put(CrateStack, -9.2f, 15.2f, 5);
        town.Dot(Bush, (26, 3.2f), (-15.6f, -12), (15.6f, -12), (-26, 21), (25, 22));
        town.Dot(Wildlife.Poplar, (-24, -23.5f), (25, -22), (7.5f, 24));
        // The region runs from x -22 to 22 and z -27 to 21, which is the outer edge of the ring of
        // lanes.
        town.Strew(Region.Box(0, -3, 44, 48), 4.5f, [Litter, FallenLeaves, Crack], onPaving: true);
    }

    static void LayOutSquare(Site town)
    {
        // Fills the ring exactly: x -18 to 18, and up to the north lane at z 17. It has to come
        // before the circle and the flagstones, since later paving hides what lies under it.
        town.Pave(Region.Box(0, 3.5f, 36, 27), Cobbles);
        town.Pave(Region.Circle(0, -1, 5.2f), Cobbles with { Color = Rgb(0x9C6650) });
        // The strip ends at z 6.8, where the town hall's front wall stands (10.3 less half of its
        // depth of 7).
        town.Pave(Region.Box(0, 5.8f, 36, 2), Flagstones);
        town.Put(townHall, 0, 10.3f);
        town.Put(bakery, -12.2f, 10);
        town.Put(inn, 12.2f, 10);
        town.Put(fountain, 0, -1);
        town.Put(Stall(Red), -8.8f, 0.8f, -18);
        town.Put(Stall(Yellow), -10.2f, -4.8f, -35);
        town.Put(Stall(Teal), 9.6f, -5.2f, 25);
        town.Dot(cafeTable, (7.6f, 1.8f), (11.4f, 0.8f));
        town.Dot(Wildlife.Pumpkin, (-6.6f, 0.2f), (-7, -0.6f), (-8, -5.2f));
        town.Put(Crate, -11.4f, 1, 20);
        town.Put(HayCart, -15.2f, -1.5f, 160);
        town.Put(phoneBox, 16, -4);
        town.Put(Signpost, 3, -9);
        foreach (var side in Sides)
        {
            town.Put(planter, side * 3.9f, 5.6f);
            // The benches mirror each other about 180 degrees: 220 on the negative side and 140 on
            // the positive one.
            town.Put(Bench, side * 4.4f, -6.2f, side * -40 + 180);
            town.Put(planter, side * 7, -9.4f);
            town.Put(Lamp, side * 6, 4);
        }
        // The string is 12 long, so its ends meet the lamps at x -6 and 6 on the same z. Move them
        // together.
        town.Put(bunting, 0, 4);
    }

    /// <summary>A house with a garden behind it; those south of the square have no room for one.</summary>
    static void LayOutPlot(Site plot, int number)
    {
        // The path starts just under the front wall at z -3.25 and runs out to -6.1, far enough to
        // meet the lane in front of the plot.
        plot.Pave(Region.Box(0, -4.6f, 2.2f, 3), Flagstones);
        plot.Put(homes[number % homes.Length], 0, 0);
        plot.Dot(Wildlife.Shrub, (-3, -4.2f), (3.1f, -4.1f));
        plot.Strew(Region.Box(0, 0, 11, 12), 2.1f, [Flowers, Wildlife.Lupins]);
        // A garden reaches 10 behind the house. For the first two plots that would be z -7.5, past
        // the edge of the square at -10.
        if (number < 2) return;
        // The two runs leave a gap 2.8 wide at the back. The second also stops at z 6.5, well
        // short of the house, so the garden can be entered from the side too.
        plot.Fence(Fences.Pickets, (-5, 4), (-5, 10), (-1.4f, 10));
        plot.Fence(Fences.Pickets, (1.4f, 10), (5, 10), (5, 6.5f));
        // The two remainders vary the gardens independently: plot 6 gets a vegetable bed and
        // firewood, plot 7 washing and an apple tree, plot 8 a bed and a tree.
        plot.Put(number % 2 == 0 ? VegetableBed : Washing, -2.6f, 7.6f);
        plot.Put(number % 3 == 0 ? Firewood : AppleTree, 3.2f, 8.2f);
    }

    static Piece Home(uint wall, Surface roof, RoofShape shape) => new Building(8, 6.5f, new(wall), roof)
    {
        Shape = shape, Windows = shuttered with { Shutters = roof.Color }, RoofDetails = (b, colors, dice) =>
        {
            Chimney(b, dice, chimneyTop);
            var dormer = new Vector3(-0.6f, 3.6f, -1.7f);
            b.Stand(dormer, new(1.4f, 1.05f, 1.7f), Rgb(wall));
            b.Box(dormer + new Vector3(0, 0.6f, -0.85f), new(0.8f, 0.6f, 0.08f), colors.Glass);
            // The small roof rests on the dormer's walls, 1.05 above its base, and is turned by 90
            // degrees so that a gable faces the front.
            b.Within(dormer + new Vector3(0, 1.05f, 0), 90, _ => b.Roof(default, new(2.1f, 0.6f, 1.9f), roof.Color, gable: Cream));
        },
    }.AsHome("TownHouse");

    static Piece Shop(uint wall, Surface roof, Color awning) => new Building(8, 6.5f, new(wall), roof)
    {
        Height = 3.6f, IsGableFront = true, Rise = 2.4f, Windows = shopWindows, Floor = Flagstones, RoofDetails = (b, colors, _) =>
        {
            Awning(b, new(0, 3.1f, -3.4f), 7.4f, awning);
            b.Box(new(0, 4.3f, -3.45f), new(1.3f, 1.1f, 0.1f), Cream);
            // Sits 0.05 further out than the cream board behind it and is 0.3 smaller each way, so
            // the board shows as a frame 0.15 wide.
            b.Box(new(0, 4.3f, -3.5f), new(1, 0.8f, 0.1f), colors.Glass);
        },
    }.AsShop("Shop");

    static Piece Stall(Color awning) => new Piece((b, c, d) => b.Stall(c, d, awning)) { Variants = 1 }.Box(3.1f, 2.2f, 1.7f);

    static void BuildHallFront(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(new(0, 2.5f, -3.3f), new(3.4f, 3.4f, 1.2f), Cream);
        // Starts at 5.9, the top of the cream front (2.5 plus 3.4). Change both together.
        b.Within(new(0, 5.9f, -2.6f), 90, _ => b.Roof(default, new(3, 1.2f, 4), Slates.Color, gable: Cream));
        Dial(b, new(0, 3.9f, -3.9f), 0.85f);
        foreach (var side in Sides)
            b.Stand(new(side * 3.6f, 2.6f, -3.72f), new(1, 1.6f, 0.06f), Red)
                .Box(new(side * 3.6f, 3.4f, -3.76f), new(0.45f, 0.45f, 0.06f), Brass);
        Flag(b, new(0, 6.5f, 0), 2.4f, Red);
    }

    static void BuildFountain(MeshBuilder b, Palette colors, Random dice)
    {
        var stone = colors.Stone;
        b.Cone(default, 2.2f, 2.2f, 0.36f, 8, stone, colors.Water.Shade(0.85f));
        // Lies 0.01 above the top of the basin, as two surfaces at one height would flicker. The
        // upper bowl's water does the same at 1.76.
        b.Disc(new(0, 0.37f, 0), 1.2f, 8, colors.Water);
        b.Hoop(new(0, 0.36f, 0), 2.2f, 0.42f, 8, stone);
        b.Cone(default, 0.6f, 0.3f, 1.4f, 8, stone);
        b.Cone(new(0, 1.4f, 0), 0.3f, 1, 0.35f, 8, stone.Shade(1.1f));
        b.Disc(new(0, 1.76f, 0), 0.85f, 8, colors.Water);
        b.Cone(new(0, 1.75f, 0), 0.22f, 0.12f, 0.6f, 6, stone);
        b.Blob(new(0, 2.45f, 0), new(0.26f), Brass, rough: 0);
    }

    static void AddSpray(SceneObject basin)
    {
        var spray = basin.AddChild("Spray", new Particles
        {
            Rate = 40, IsLooping = true, PlaysAtOnce = true, Lifetime = (1.1f, 1.25f), Speed = (2.2f, 2.8f), Size = (0.1f, 0.18f),
            EndSize = 1, Spread = 35, Weight = 7, StartColor = Rgb(0xE4F6FA),
        });
        // Starts the spray inside the brass ball at the top of BuildFountain; the pitch below
        // turns it upwards.
        spray.LocalPosition = new(0, 2.5f, 0);
        spray.LocalRotation = Directions.Euler(-90, 0);
    }

    static void BuildPlanter(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(1.8f, 0.45f, 0.8f), colors.Stone, 1.05f, Ivy);
        // Integer division gives four columns and the remainder two rows: flower 5 is in column 2,
        // row 1, at x 0.22 and z 0.17.
        for (var i = 0; i < 8; i++)
            b.Blob(new(i / 2 * 0.44f - 0.66f, 0.55f, i % 2 * 0.34f - 0.17f), new(0.19f), dice.Any(colors.Flowers), i, 0.2f, 3, 4);
    }

    static void BuildCafeTable(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 0.05f, 0.05f, 2.3f, 5, Iron);
        b.Cone(new(0, 0.72f, 0), 0.6f, 0.6f, 0.06f, 10, Cream);
        for (var i = 0; i < 3; i++) b.Cone(Directions.OnGround(i * 120) * 0.95f, 0.16f, 0.24f, 0.45f, 6, Iron, Red);
        Vector3 Rim(int i) => Directions.OnGround(i * 45) * 1.25f + new Vector3(0, 2, 0);
        // A slightly smaller cream cone gives the parasol its underside. Its tip at 2.38 stays
        // below that of the coloured triangles at 2.45, so it doesn't show through.
        b.Cone(new(0, 1.98f, 0), 1.2f, 0, 0.4f, 8, Cream);
        // Rim(8) is a full turn and equals Rim(0), which closes the canopy. The order of the
        // corners decides which way each triangle faces.
        for (var i = 0; i < 8; i++) b.Triangle(Rim(i + 1), new(0, 2.45f, 0), Rim(i), i % 2 == 0 ? Blue : Cream);
    }

    static void BuildPhoneBox(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(1.1f, 2.2f, 1.1f), Red);
        b.Stand(new(0, 2.2f, 0), new(1.2f, 0.25f, 1.2f), Red, 0.6f);
        // Deeper than the red body by 0.02 but narrower, so the glass shows on the front and the
        // back only.
        b.CladBox(new(0, 0.7f, 0), new(0.8f, 1.3f, 1.12f), new(colors.Glass, Pattern.Tiles with { Width = 0.4f, Height = 0.45f }), dice);
    }

    static void BuildBunting(MeshBuilder b, Palette colors, Random dice)
    {
        Color[] cloths = [Red, Yellow, Blue, Cream, Green];
        // A parabola for the sag: 2.35 high in the middle and about 2.9 at x -6 and 6.
        static Vector3 At(float x) => new(x, 2.35f + x * x / 65, 0);
        for (var i = 0; i < 16; i++)
        {
            Vector3 from = At(i * 0.75f - 6), to = At(i * 0.75f - 5.25f);
            b.Rod(from, to, 0.02f, Iron, 3);
            b.Triangle(from, to, (from + to) / 2 - new Vector3(0, 0.45f, 0.25f), cloths[i % cloths.Length]);
        }
    }
}
