/*
 * Builds a petrol station from its own pieces and from shared vehicles and clutter. LayOut paves
 * the forecourt in overlapping layers, then places the buildings, the pumps and the cars on it,
 * and ends with litter. The Build methods make the still meshes, while the brushes of the car wash
 * and the canopy's roof are handed over separately from the frames that carry them. Fronts and
 * signs face -z, and small offsets in height or depth keep flat details clear of the surfaces they
 * lie on.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static Game.Content.Maps.Pieces;

namespace Game.Content.Maps.NorthPoint;

/// <summary>Pumps under a canopy and a small shop beside the highway. Open, and seen from far.</summary>
static class GasStation
{
    static readonly Piece pump = new Piece(BuildPump).Box(1, 1.9f, 0.7f);
    static readonly Piece priceSign = new Piece(BuildPriceSign).Box(1.7f, 3, 0.4f);
    static readonly Piece vendingMachine = new Piece(BuildVendingMachine) { Variants = 3 }.Box(1, 1.9f, 0.8f);
    /// <summary>
    /// The footprint follows the tank, whose radius of 0.9 makes it 1.8 wide.
    /// </summary>
    static readonly Piece gasTank =
        new Piece((b, _, _) => Vehicles.Tank(b, new(0, 0.95f, 0), 0.9f, 3.2f, Cream, Red)).Box(1.8f, 1.9f, 3.6f);

    /// <summary>
    /// Two footprints of 1.1 stand at the brushes and leave the lane between them open, 2.3 wide.
    /// The brushes turn in opposite directions. Their x of 1.7 appears in both places and has to
    /// match.
    /// </summary>
    static readonly Piece carWash = new Piece(BuildCarWash) { Variants = 1 }.Round(1.1f, 2, -1.7f).Round(1.1f, 2, 1.7f)
        .Alive(Ambience.Spinning(BuildBrush, new(-1.7f, 0, 0), Vector3.UnitY, 160))
        .Alive(Ambience.Spinning(BuildBrush, new(1.7f, 0, 0), Vector3.UnitY, -160));

    static readonly Piece spill = new(BuildSpill);

    /// <summary>It stands behind the pumps, where it does not hide them from the camera.</summary>
    static readonly Piece canopy =
        new Piece(BuildCanopyPosts).Round(0.4f, 3, -4.4f).Round(0.4f, 3, 4.4f).Roofed(BuildCanopy, 10.5f, 5.5f, z: 2.5f);

    /// <summary>
    /// The roof unit starts at 3 and is 0.7 high, so the fan at 3.71 lies just above its top.
    /// </summary>
    static readonly Piece shop = new Building(9, 6, new(0xE8E2D2, Pattern.Panels), new(0x77787A, Pattern.Slabs))
    {
        Shape = RoofShape.Flat, Trim = Red, Floor = new(0xB0B4B0, Pattern.Tiles), Windows = new(2.3f, 1.4f, 0.7f) { Panes = 3 },
        RoofDetails = (b, _, _) => b.Stand(new(2.4f, 3, 0.6f), new(1.6f, 0.7f, 1.2f), Steel).Disc(new(2.4f, 3.71f, 0.6f), 0.45f, 8, Iron),
    }.AsShop("GasShop");

    public static void LayOut(Site forecourt)
    {
        // The tarmac goes down first because the apron, the stripes and the tiles of the car wash
        // overlap it.
        forecourt.Pave(Region.Polygon((-17, -6.4f), (-13, 9), (14, 9), (17, -5.6f)), Tarmac);
        forecourt.Pave(Region.Box(-3.5f, 0.6f, 11.5f, 7), Apron);
        forecourt.Pave(Region.Box(-3.5f, 1.2f, 9.6f, 1.5f), new(Yellow.Shade(0.8f), Pattern.Furrows with { Alternation = 0.7f }));
        forecourt.Pave(Region.Box(9.6f, -0.6f, 4.8f, 5), new(0x4F87A0, Pattern.Tiles with { Joint = 0, Variation = 0.1f }));
        forecourt.Pave(Region.Curve((0.4f, -5.6f), (2.4f, -4.2f), (7, -4.4f), (11.6f, -4.4f), (12, -6), (6, -6.2f)), new(0x6A9A40));
        forecourt.Strew(Region.Box(7, -5.2f, 10, 1.2f), 1, [Flowers, Wildlife.Lupins], onPaving: true);
        forecourt.Put(carWash, 9.6f, -0.2f);
        forecourt.Put(spill, -1, -1.6f);
        // Canopy, apron and pumps share the centre line x -3.5; the row of pumps from -6.3 to -0.7
        // has its middle there. Move them as one.
        forecourt.Put(canopy, -3.5f, 1.4f);
        forecourt.Row(pump, 3, (-6.3f, 1.1f), (-0.7f, 1.1f));
        forecourt.Put(shop, 8, 7);
        // The height of 1.65 lifts the suitcases onto the car, as they would otherwise lie on the
        // ground inside it.
        forecourt.Put(Vehicles.Car.With(Finds.Suitcases, 0, 0.3f, 90, height: 1.65f), -5, -1.6f, 275);
        forecourt.Put(Vehicles.Car, -9.8f, -2.6f, 250);
        forecourt.Put(Vehicles.Tanker, -14.5f, 3, 20);
        forecourt.Put(priceSign, 4.2f, -5, 8);
        forecourt.Put(vendingMachine, 13.2f, 4.4f);
        forecourt.Put(vendingMachine, 2.7f, 5.4f);
        forecourt.Put(gasTank, 16, 8);
        forecourt.Put(TyreStack, -8, 9);
        forecourt.Dot(OilDrum, (13.4f, 2.6f), (-6, 8.4f));
        forecourt.Dot(TrafficCone, (1.6f, -2.2f), (2.6f, -3));
        forecourt.Put(Vehicles.Pickup, 4.9f, 0.2f, 172);
        forecourt.Put(Writing("NO FUEL", 1.1f), -3.6f, -4.7f);
        forecourt.Put(DrumStack, -10.8f, 2.4f, 15);
        forecourt.Dot(Tyre, (-9.6f, 5), (13.4f, 0.4f));
        // The lines bound a parking bay, and the pickup at 4.9 stands exactly midway between 3.6
        // and 6.2.
        foreach (var x in new[] { 3.6f, 6.2f }) forecourt.Paint(Cream, 0.15f, (x, -1.5f), (x, 2.5f));
        forecourt.Dot(Bush, (-3, 12), (18.5f, 1));
        forecourt.Strew(Region.Box(0, 1, 26, 13), 4, [Stain, Crack, Litter], onPaving: true);
    }

    /// <summary>The company's sign: a yellow drop on a red disc that looks towards -z.</summary>
    static void Emblem(MeshBuilder b, Vector3 at, float radius) => b.Within(at, 0, _ => b
        .Cone(default, radius, radius, 0.12f, 14, Cream, Red)
        .Flat([new(0, radius * 0.75f), new(radius * 0.42f, -radius * 0.15f), new(radius * 0.25f, -radius * 0.55f),
            new(-radius * 0.25f, -radius * 0.55f), new(-radius * 0.42f, -radius * 0.15f)], 0.13f, Yellow), pitch: -75);

    static void BuildPump(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(0.95f, 1.05f, 0.65f), Red);
        b.Stand(new(0, 1.05f, 0), new(1, 0.7f, 0.68f), Cream);
        b.Box(new(0, 1.42f, -0.34f), new(0.7f, 0.34f, 0.04f), DarkGlass);
        b.Stand(new(0, 1.75f, 0), new(1.05f, 0.14f, 0.72f), Red, 0.8f);
        Vector3[] hose = [new(0.5f, 1.5f, 0), new(0.78f, 1.1f, -0.1f), new(0.75f, 0.35f, -0.25f), new(0.56f, 0.9f, -0.3f)];
        // Starts at 1 because each rod joins a point to the one before: four points give three
        // lengths of hose. The nozzle sits on the last point and follows if the curve is changed.
        for (var i = 1; i < hose.Length; i++) b.Rod(hose[i - 1], hose[i], 0.05f, Rubber, 4);
        b.Box(hose[^1], new(0.12f, 0.28f, 0.16f), Yellow);
    }

    static void BuildCarWash(MeshBuilder b, Palette colors, Random dice)
    {
        b.Box(new(0, 2.3f, 0.3f), new(4.6f, 0.3f, 0.7f), Blue).Signboard("WASH", new(0, 2.6f, -0.1f), 0.5f, Blue);
        foreach (var side in Sides) b.Stand(new(side * 2.2f, 0, 0.45f), new(0.25f, 2.3f, 0.25f), Blue);
        // Five puddles at random places in the lane. Each lies 0.001 above the one before, so that
        // overlapping ones don't flicker. The lambda reads the loop's own i and therefore relies
        // on Within running it at once.
        for (var i = 0; i < 5; i++)
            b.Within(new(dice.Between(-1.3f, 1.3f), 0, dice.Between(-2.2f, 0)), 0, _ => Splash(b, dice, 0.4f, Cream, lift: i * 0.001f));
    }

    static void BuildBrush(MeshBuilder b)
    {
        // Each tier starts where the one below ends, 0.5 higher, and tapers from 0.62 to 0.42,
        // which gives the brush a stepped outline up to 2.1.
        for (var i = 0; i < 4; i++) b.Cone(new(0, 0.1f + i * 0.5f, 0), 0.62f, 0.42f, 0.5f, 6, i % 2 == 0 ? Teal : Yellow);
    }

    /// <summary>The last of the fuel, with its coloured sheen.</summary>
    static void BuildSpill(MeshBuilder b, Palette colors, Random dice)
    {
        Color[] sheen = [Iron, Color.Rgb(0x4C4860), Color.Rgb(0x42585C)];
        // The splashes shrink from 1.4 to 1 and 0.6 while they shift and rise a little, so a rim
        // of each darker layer stays visible. Were the lambda run later, i would be past the end
        // of sheen.
        for (var i = 0; i < sheen.Length; i++)
            b.Within(new(i * 0.3f, 0, i * 0.1f), 0, _ => Splash(b, dice, 1.4f - i * 0.4f, sheen[i], lift: i * 0.002f));
        b.Rod(new(0.3f, 0.06f, 2.4f), new(0.7f, 0.06f, 0.8f), 0.06f, Rubber, 4)
            .Box(new(0.7f, 0.08f, 0.7f), new(0.16f, 0.16f, 0.4f), Yellow);
    }

    static void BuildCanopyPosts(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides)
            b.Stand(new(side * 4.4f, 0, 0), new(0.36f, 3.3f, 0.36f), Cream)
                .Stand(new(side * 4.4f, 0, 0), new(0.42f, 0.9f, 0.42f), Red);
    }

    static void BuildCanopy(MeshBuilder b, Palette colors, Random dice)
    {
        // The roof rests on the posts, which are 3.3 high, and its top is at 3.85. The stripes at
        // 3.86 lie just above that.
        b.CladBox(new(0, 3.3f, 1.1f), new(10.4f, 0.55f, 3.4f), new(Red), dice, new(Cream.Shade(0.85f), Pattern.Panels));
        b.Mat(new(0, 3.86f, 1.5f), 10.4f, 0.7f, Red).Mat(new(0, 3.86f, 0.9f), 10.4f, 0.3f, Yellow);
        // Wider and deeper than the roof by 0.06, so the yellow band stands out 0.03 all round.
        b.Box(new(0, 3.55f, 1.1f), new(10.46f, 0.14f, 3.46f), Yellow);
        // The roof's front edge is at 1.1 - 1.7 = -0.6, and the emblem hangs 0.05 before it.
        Emblem(b, new(0, 3.9f, -0.65f), 0.8f);
    }

    static void BuildPriceSign(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(1.7f, 2.5f, 0.35f), Cream);
        for (var row = 0; row < 3; row++)
        {
            b.Box(new(0, 0.8f + row * 0.55f, -0.18f), new(1.4f, 0.42f, 0.04f), Rubber);
            // Runs over -1, 0 and 1 so that the three digits are centred on the panel, 0.36 apart.
            // They are 0.02 nearer to the viewer than the panel, which would otherwise cover them.
            for (var digit = -1; digit <= 1; digit++)
                b.Glowing(0.8f, _ => b.Box(new(digit * 0.36f, 0.8f + row * 0.55f, -0.2f), new(0.2f, 0.28f, 0.04f), Orange));
        }
        Emblem(b, new(0, 3.2f, 0), 0.95f);
    }

    /// <summary>
    /// The pane is centred on the front face at -0.4 and is 0.04 thick, so half of it stands out.
    /// Only what is built inside Glowing is lit.
    /// </summary>
    static void BuildVendingMachine(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(1, 1.9f, 0.8f), dice.Any([Blue, Red]))
        .Glowing(0.5f, _ => b.Box(new(-0.12f, 1.2f, -0.4f), new(0.58f, 1, 0.04f), colors.Glass))
        .Box(new(0, 0.35f, -0.4f), new(0.6f, 0.2f, 0.05f), Rubber);
}
