/*
 * Furnishes the roads and the railway across the whole map. LayOut repeats one checkpoint at three
 * places through sites made by map.At, then sets out traffic and railway wagons, and after these
 * the bridge, shelters, tunnels, poles and pylons. Checkpoint works in coordinates local to the
 * site it gets, while Traffic and Railway use those of the map. The poles and pylons go through
 * PutIfFree and come last, so they depend on what has been placed before them. The builder methods
 * below draw the models for the static pieces.
 */
using static Game.Content.Maps.Siberia.Barriers;
using static Game.Content.Maps.Siberia.Paints;
using static Game.Content.Maps.Siberia.Props;
using static Game.Content.Maps.Siberia.Vehicles;

namespace Game.Content.Maps.Siberia;

/// <summary>What lines the roads and the railway: checkpoints, stalled traffic, poles, a bridge and tunnels.</summary>
static class Wayside
{
    static readonly Piece pole = new Piece(BuildPole).Round(0.3f, 4);
    /// <summary>
    /// The box covers the back wall alone, at the same z of 0.9 as in BuildShelter, and leaves the
    /// space under the roof and around the bench open.
    /// </summary>
    static readonly Piece shelter = new Piece(BuildShelter).Box(4.4f, 2.3f, 0.4f, z: 0.9f).With(Pieces.Bench, 0, 0.2f);
    static readonly Piece tunnel = new Piece(BuildTunnel).Box(9, 4, 3);
    static readonly Piece overturnedWagon = new Piece(BuildOverturnedWagon).Box(2.4f, 2.3f, 7);
    static readonly Piece crossingSign = new Piece(BuildCrossingSign).Round(0.3f, 2.6f);
    static readonly Fence parapet = Fences.Wall(new(Concrete, Pattern.Stones), 0.85f, Snow);

    public static void LayOut(Site map)
    {
        Checkpoint(map.At(-42, -82));
        // The yaw of 95 turns the whole checkpoint, because its road runs along the local x axis
        // and this one runs nearly along z.
        Checkpoint(map.At(65, -17, 95));
        Checkpoint(map.At(-54, 63));
        Traffic(map);
        Railway(map);

        // The deck reaches from z 56.2 to 61.8, and the parapets stand 0.1 outside its edges. Move
        // all three values together.
        map.Pave(Region.Box(0, 59, 18, 5.6f), Decking);
        foreach (var z in new[] { 56.1f, 61.9f }) map.Fence(parapet, (-8, z), (8, z));
        foreach (var (x, z) in new[] { (-76, -5), (40, 62), (-8, -78) }) map.Put(shelter, x + 4, z + 1);
        // A tunnel's mouth faces -z at yaw 0, so the yaws here turn the mouths on the map's
        // borders inwards.
        foreach (var (x, z, yaw) in new[] { (-124, -59, 270), (-124, -77, 270), (124, -62, 90), (124, -77, 90), (88, 124, 0) })
            map.Put(tunnel, x, z, yaw);
        // The remainder keeps the sign of x and shifts the poles out of a straight line: x -112
        // gives z -69, and x 14 gives z -72. The yaw of 90 sets the crossarms across the line.
        for (var x = -112; x < 120; x += 14) map.PutIfFree(pole, x, -70 - x % 3, 90);
        // This line slants slightly, from x 56.9 at z -52 to 62.8 at z 46. It runs along z, so the
        // crossarms need no turn.
        for (var z = -52; z < 50; z += 14) map.PutIfFree(pole, 60 + z * 0.06f, z);
        foreach (var (x, z) in new[] { (29, 69), (45, 47), (46, -14), (30, -50), (48, -72), (79, 59), (110, 53) })
            map.PutIfFree(PowerPlant.Pylon, x, z, 15);
    }

    /// <summary>The road runs along the site's x axis.</summary>
    static void Checkpoint(Site site)
    {
        site.Pave(Region.Blot(0, 4.5f, 7, 3), Slush);
        site.Put(SentryBox, 0, 4.6f);
        site.Put(Boom, 1.8f, 3, 90);
        site.Put(Brazier, -2.4f, 4.2f);
        site.Put(AmmoBoxes, 4.4f, 5.6f, 15);
        // The two blocks stand on opposite sides of the road's axis at z 0, staggered along it.
        site.Put(RoadBlock, -4, 1.2f, 80);
        site.Put(RoadBlock, 4.5f, -1.2f, 100);
        site.Fence(Sandbags, (-6.5f, 3.6f), (-6, 6.4f), (-2.5f, 7));
        site.Fence(Sandbags, (-2, -4), (2, -4.4f));
        site.Dot(Hedgehog, (8, 3), (-8, -3.4f), (5, -4.2f));
    }

    static void Traffic(Site map)
    {
        map.Row(ArmyTruck, 2, (46, -79), (54, -78.6f), 265);
        map.Put(Tanker, 71, -79.5f, 240);
        map.Put(Tank, 78, -74, 290);
        map.Put(Bus(Cream, Red), 3, -82, 95);
        map.Put(CoalTruck, 22, 59.5f, 100);
        map.Put(Snowcat, -86, 40, 170);
        map.Put(Bus(Teal, Cream), -63, -46, 200);
        foreach (var (x, z, yaw) in new[] { (-102, -77, 70), (-108, -80, 120), (108, -77, 250), (-86, 12, 330), (69, 26, 15),
            (-20, -84, 285) })
            map.Put(Van, x, z, yaw);
        map.Dot(Brazier, (50, -74.5f), (-105, -73));
    }

    static void Railway(Site map)
    {
        map.Put(RailWay.CoalWagon, -92, -61, 93);
        map.Put(overturnedWagon, -100, -56, 65);
        map.Put(CoalMines.CoalHeap, -102, -51.5f);
        // Lumps are strewn around the overturned wagon and its heap. Without onPaving the paved
        // ground there would be left out.
        map.Strew(Region.Blot(-100, -55, 8, 5), 1.5f, [CoalMines.Lumps], onPaving: true);
        map.Row(RailWay.TankWagon, 3, (88, -62.9f), (100, -63), 90);
        map.Put(RailWay.TimberWagon, 54, 0, 4);
        map.Row(RailWay.CoalWagon, 2, (87.8f, 86), (88.1f, 94));
        foreach (var (x, z) in new[] { (-66, -58), (-58, -68), (66, -59), (58, -66), (62, 44) }) map.Put(crossingSign, x, z);
        map.Put(RailWay.Signal, 32, -65.5f);
    }

    /// <summary>
    /// The whole pole is built inside one tilted frame, so its arm and insulators lean with it, by
    /// up to 6 degrees.
    /// </summary>
    static void BuildPole(MeshBuilder b, Palette colors, Random dice) => b.Within(default, 0, _ => b
        .Cone(default, 0.17f, 0.12f, 4.4f, 5, OldTimber, Snow)
        .Stand(new(0, 3.8f, 0), new(1.7f, 0.13f, 0.13f), OldTimber, cap: Snow)
        .Paired(_ => b.Cone(new(0.7f, 3.9f, 0), 0.1f, 0.06f, 0.25f, 4, Teal)), dice.Between(-6, 6));

    static void BuildShelter(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(new(0, 0, 0.9f), new(4.4f, 2.3f, 0.4f), Concrete).Mat(default, 5, 2.6f, Slabs.Color);
        // Eight columns of three tiles: i = 23 lands at x 7 * 0.5 - 1.75 = 1.75 and y 1.8. Tiles
        // of 0.46 at steps of 0.5 leave joints, and z 0.69 is just before the wall's face at 0.7.
        for (var i = 0; i < 24; i++)
            b.Panel(new(i / 3 * 0.5f - 1.75f, 0.8f + i % 3 * 0.5f, 0.69f), 0.46f, 0.46f, dice.Any([Teal, Blue, Yellow, Cream]));
        b.Stand(new(0, 2.3f, 0.6f), new(4.8f, 0.18f, 1.3f), Concrete).SnowCap(new(0, 2.48f, 0.6f), 4.6f, 1.2f, dice);
        b.Rod(new(2.9f, 0, -0.6f), new(2.9f, 2.2f, -0.6f), 0.06f, Iron).Board("BUS", new(2.9f, 2.2f, -0.7f), 0.35f, Coal, Yellow);
    }

    static void BuildTunnel(MeshBuilder b, Palette colors, Random dice)
    {
        b.CladBox(default, new(9, 4.2f, 3), new(colors.Rock, Pattern.Stones), dice).SnowCap(new(0, 4.2f, 0), 9.4f, 3.4f, dice);
        // The mouth is a flat dark half disc, not a hole. Its nine points go from -90 over the top
        // at i = 4 to 90 degrees, and the closing edge lies on the ground. It has to stay in front
        // of the rock's face at -1.5.
        b.Face([.. Enumerable.Range(0, 9).Select(i => WinterModelling.Dial(new(0, 0, -1.53f), i * 22.5f - 90, 3.4f))], Coal);
        b.Mound(new(0, 0, -1.5f), new(6, 1.3f, 1.2f), Snow, dice).Icicles(new(-4, 4.2f, -1.6f), new(4, 4.2f, -1.6f), dice);
    }

    /// <summary>
    /// Reuses the coal wagon's model. Rolled about its foot it would lie half in the ground, so it
    /// is raised by 1.2, and the equal shift in x brings it back over its box.
    /// </summary>
    static void BuildOverturnedWagon(MeshBuilder b, Palette colors, Random dice) =>
        b.Within(new(1.2f, 1.2f, 0), 0, _ => RailWay.CoalWagon.Model(b, colors, dice), roll: 85);

    /// <summary>
    /// One slanting bar is enough, since Paired mirrors it into a cross, 0.15 in front of the post.
    /// </summary>
    static void BuildCrossingSign(MeshBuilder b, Palette colors, Random dice) => b
        .Banded(default, new(0, 2.4f, 0), 0.09f, 6, Cream, Coal)
        .Paired(_ => b.Banded(new(-0.7f, 1.9f, -0.15f), new(0.7f, 2.8f, -0.15f), 0.13f, 3, Red, Cream, 4));
}
