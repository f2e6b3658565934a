/*
 * Lays out the garrison as one walled yard and defines the pieces that stand in it. LayOut places
 * ground, paint, buildings, guns, vehicles and walls in coordinates relative to the site's centre.
 * Its own pieces are static fields that wrap the Build methods below, and Block makes a barracks
 * to order from a number and a paint. Models face -z and rest on y 0, and the radar's dish is a
 * separate model about its own pivot. Tent is public and is also placed by Backwoods.
 */
using static Game.Content.Maps.Siberia.Barriers;
using static Game.Content.Maps.Siberia.Furniture;
using static Game.Content.Maps.Siberia.Paints;
using static Game.Content.Maps.Siberia.Props;
using static Game.Content.Maps.Siberia.Vehicles;

namespace Game.Content.Maps.Siberia;

/// <summary>The garrison: concrete blocks around a parade ground, where the guns still stand in line.</summary>
static class Cantonment
{
    public static readonly Piece Tent = new Building(6, 7, new(Olive), new(Olive.Shade(1.15f), Pattern.Panels))
    {
        Height = 2.3f, Rise = 1.4f, Overhang = 0.2f, IsGableFront = true, Trim = Khaki, Snow = Snow, Windows = null, Floor = Decking,
    }.ToPiece().With(Bunk, -2.2f, 1.5f).With(Bunk, 2.2f, 1.5f).With(IronStove, -2.1f, -2).With(Pieces.Crate, 2.1f, -2);

    static readonly Piece howitzer = new Piece(BuildHowitzer).Box(2.2f, 1.7f, 1.4f);
    static readonly Piece monument = new Piece(BuildMonument).Box(1.8f, 3, 1.8f);
    static readonly Piece emblem = new((b, _, _) => b.Disc(new(0, 0.006f, 0), 3, 20, Cream.Shade(0.8f))
        .Lying(default, _ => b.Star(default, 2.8f, Red)));
    static readonly Piece launcher = Truck(Olive, BuildMissile);

    static readonly Piece tyreRun = new(BuildTyreRun) { Crown = 4.2f };
    static readonly Piece shells = new Piece(BuildShells).Box(1.5f, 0.6f, 1);

    /// <summary>
    /// The smoke's origin is the top of the chimney in BuildFieldKitchen, so the two have to move
    /// together.
    /// </summary>
    static readonly Piece fieldKitchen = new Piece(BuildFieldKitchen) { Variants = 1 }.Box(1.6f, 1.7f, 2.4f)
        .Alive(Ambience.Smoke(new(0, 2.7f, -0.9f), 0.6f));

    /// <summary>
    /// The dish turns on the cabin's roof at 2, the height of the box, and takes 8 seconds a turn
    /// at 45 degrees a second.
    /// </summary>
    static readonly Piece radar = new Piece((b, _, dice) =>
        b.CladBox(default, new(2.6f, 2, 2.6f), new(Olive, Pattern.Panels), dice, new(Snow)))
        .Box(2.6f, 2, 2.6f).Moving(BuildDish, seconds => (new(0, 2, 0), Directions.Yaw(seconds * 45)));

    public static void LayOut(Site site)
    {
        // The yard of 48 by 36 reaches from -24 to 24 and from -18 to 18. The walls and
        // watchtowers at the end of this method repeat those limits, so a new size has to be
        // carried through to them.
        site.Yard(48, 36, new(0xA9B1BF));
        site.Pave(Region.Box(0, -1, 24, 13), new(0x8C6A58, new Pattern(1.5f, 1.5f) { Joint = 0, Variation = 0.08f }));
        // Follows three sides of the parade ground, which spans x -12 to 12 and z -7.5 to 5.5, a
        // little inside its edge.
        site.Paint(Cream, 0.2f, (-11.5f, -7.2f), (-11.5f, 5), (11.5f, 5), (11.5f, -7.2f));
        site.Drifts((-8.6f, 1.4f, 4.4f, 3.2f), (11, -2.4f, 3.6f, 1.6f), (-2, -7.6f, 5, 1.4f), (5.6f, 5.8f, 2.6f, 1.2f));
        site.Road(TankTracks, 3, (6, -5), (12, -4), (16, -7.5f), (23, -8.5f));
        site.Put(emblem, 0, 0);
        site.Put(Block("1", 0xD1AE62), -10.5f, 11);
        site.Put(Block("2", 0x84AD9C), 10.5f, 11);
        site.Put(monument, 0, 5.5f);
        site.Row(Flagpole, 2, (-3.2f, 4.6f), (2.4f, 4.6f));
        site.Row(howitzer, 2, (-9.5f, 1.5f), (-5.8f, 1.5f), -20);
        site.Put(launcher, 8.5f, 1, 65);
        site.Fence(Sandbags, (-12, 0.6f), (-10.4f, -1.2f), (-6, -1.2f), (-4.2f, 0.2f));
        site.Put(shells, -7.6f, 4.2f, 8);
        site.Put(Tank, 7, -5, 80);
        site.Put(fieldKitchen, -8, -4.7f, 70);
        site.Put(Brazier, -5, -5.8f);
        site.Put(tyreRun, -0.2f, -4.9f);
        site.Put(Taiga.Spruce, -5.4f, 5.9f, scale: 0.8f);
        site.Put(Taiga.Spruce, 5.8f, 5.9f, scale: 0.8f);
        site.Put(radar, -15, -2);
        site.Row(Tent, 2, (-18.5f, -12), (-9, -12), 90);
        site.Put(Tent, 19, -3);
        site.Row(ArmyTruck, 3, (6, -13), (16, -13), 10);
        site.Dot(AmmoBoxes, (-21, 3), (21, -14), (-1, -13));
        site.Put(Watchtower, 24, 18);
        site.Put(Watchtower, -24, -18);
        site.Put(SentryBox, 4.5f, 19.5f);
        // The boom stands at the left of the gateway at z 18, and its raised arm leans in over the
        // opening.
        site.Put(Boom, -2.4f, 18);
        // Four separate runs leave one gateway in each side: 6 wide at z 18, 5 wide at x -24 and
        // at z -18, and 14 wide at x 24. Joining two runs would shut a gateway.
        site.Fence(PanelWall, (-3, 18), (-24, 18), (-24, 1));
        site.Fence(PanelWall, (-24, -4), (-24, -18), (-3, -18));
        site.Fence(PanelWall, (2, -18), (24, -18), (24, -10));
        site.Fence(PanelWall, (24, 4), (24, 18), (3, 18));
    }

    /// <summary>
    /// RoofDetails is measured from the ground, not from the roof: the porch lies at 2.45 before
    /// the front wall at z -4, with its snow at 2.63 on the slab's top, and only the last box, at
    /// 5.5, stands on the roof of the 5.4 high block.
    /// </summary>
    static Piece Block(string number, uint paint) => new Building(15, 8, new(paint, Pattern.Panels), RoofFelt)
    {
        Height = 5.4f, Shape = RoofShape.Flat, Trim = Concrete, Snow = Snow, Floor = new(0x8A6B4E, Pattern.Tiles),
        Windows = new(1.5f, 1.1f, 1, 2.6f) { Glass = Pane },
        RoofDetails = (b, _, dice) => b
            .Stand(new(0, 2.45f, -4.7f), new(3.4f, 0.18f, 1.3f), Red)
            .SnowCap(new(0, 2.63f, -4.6f), 2.6f, 0.9f, dice)
            .Letters(number, new(0, 3.15f, -4.2f), 0.7f, Red)
            .Stand(new(4, 5.5f, 0), new(2.4f, 1, 2), Concrete, cap: Snow),
    }.ToPiece()
        .With(Bunk, -6.4f, 2.6f).With(Bunk, -3.4f, 2.6f).With(Bunk, 3.4f, 2.6f).With(Bunk, 6.4f, 2.6f).With(Table, -4.5f, -2)
        .With(Lockers, 6.9f, -1.8f, 90);

    /// <summary>
    /// Two rods meet at (0, 1.4, -0.8), a thick breech and a thinner barrel that rises towards -z,
    /// while the paired trails spread out behind towards +z.
    /// </summary>
    static void BuildHowitzer(MeshBuilder b, Palette colors, Random dice) => b
        .Axles(0.55f, 1.05f, 0)
        .Within(new(0, 0.5f, -0.3f), 0, _ => b.Stand(default, new(1.8f, 1.3f, 0.12f), Olive, 0.85f, Snow), pitch: 12)
        .Rod(new(0, 0.9f, 0.8f), new(0, 1.4f, -0.8f), 0.24f, Olive.Shade(0.8f))
        .Rod(new(0, 1.4f, -0.8f), new(0, 2.1f, -2.9f), 0.14f, Olive.Shade(1.15f))
        .Paired(_ => b.Beam(new(0.3f, 0.5f, 0.2f), new(1, 0.08f, 2.4f), 0.18f, Olive));

    /// <summary>Two rows of painted tyres in a sand pit, for the morning drill.</summary>
    static void BuildTyreRun(MeshBuilder b, Palette colors, Random dice)
    {
        // The sand lies 0.002 above the timber mat, which shows around it as a frame.
        b.Mat(default, 6.6f, 2.4f, OldTimber).Mat(new(0, 0.002f, 0), 6.3f, 2.1f, Khaki);
        // Odd tyres go to the far row. The ten are centred, from x -2.52 to 2.52, and the colour
        // changes after every two, because alternating singly would give each row one colour.
        for (var i = 0; i < 10; i++)
            b.Within(new(i * 0.56f - 2.52f, 0, i % 2 * 0.95f - 0.48f), 0, _ => b
                .Cone(default, 0.5f, 0.46f, 0.2f, 8, Rubber, i % 4 < 2 ? Cream : Red)
                .Disc(new(0, 0.21f, 0), 0.28f, 6, Coal));
    }

    static void BuildShells(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(1.5f, 0.45f, 1), Olive, cap: Coal);
        // Lays four shells, at x -0.5, -0.16, 0.18 and 0.52. They are sunk 0.1 into the crate's
        // top and narrow to a point towards -z.
        for (var x = -0.5f; x < 0.6f; x += 0.34f) b.Rod(new(x, 0.5f, 0.45f), new(x, 0.5f, -0.45f), 0.15f, Yellow, 5, 0.05f);
    }

    static void BuildFieldKitchen(MeshBuilder b, Palette colors, Random dice) => b
        .Axles(0.45f, 0.85f, 0.1f)
        .Stand(new(0, 0.45f, 0), new(1.4f, 1.1f, 2.4f), Olive, cap: Iron)
        .Cone(new(0, 1.55f, 0.7f), 0.48f, 0.5f, 0.2f, 8, Steel, Red)
        .Cone(new(0, 1.55f, -0.25f), 0.42f, 0.2f, 0.25f, 8, Cream)
        .Rod(new(0, 1.5f, -0.9f), new(0, 2.7f, -0.9f), 0.12f, Coal)
        .Beam(new(0, 0.5f, -1.2f), new(0, 0.05f, -2.2f), 0.12f, Iron);

    /// <summary>
    /// Truck draws this as its load. The missile and its crossed fins are modelled upright from the
    /// tail and then tipped together by 68 degrees, leaving the nose 22 degrees above level. The
    /// tail sits at z 1.6, near the back of the bed, so that the length of 5.3 extends forward.
    /// </summary>
    static void BuildMissile(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(2.2f, 0.5f, 3.7f), Olive)
        .Within(new(0, 0.9f, 1.6f), 0, _ =>
        {
            b.Banded(default, new(0, 4, 0), 0.45f, 3, Cream, Olive.Shade(1.2f), 8).Cone(new(0, 4, 0), 0.45f, 0, 1.3f, 8, Red);
            b.Stand(default, new(1.8f, 1, 0.08f), Red, 0.4f).Stand(default, new(0.08f, 1, 1.8f), Red, 0.4f);
        }, pitch: -68);

    /// <summary>
    /// The smaller red star is 0.02 in front of the yellow one, which is left showing as a rim.
    /// </summary>
    static void BuildMonument(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(2, 0.5f, 2), Iron, cap: Snow)
        .Stand(new(0, 0.5f, 0), new(1.5f, 2.8f, 1.5f), Concrete, 0.45f)
        .Within(new(0, 3.7f, -0.3f), 0, _ => b.Star(default, 0.95f, Yellow).Star(new(0, 0, -0.02f), 0.72f, Red), pitch: 30)
        .Within(new(0, 0.9f, -0.9f), 0, _ => b.Hoop(default, 0.38f, 0.18f, 8, Green), pitch: -65);

    static void BuildDish(MeshBuilder b)
    {
        b.Cone(default, 0.4f, 0.2f, 0.8f, 6, Iron).Beam(new(0, 0.8f, 0), new(0, 1.5f, -1.3f), 0.1f, Red);
        // Five panels approximate a curved dish. From the middle outwards they come forward by 0.1
        // × i², turn inwards by 17 degrees a step and grow shorter: the outermost are at x ±1.32
        // and z -0.4, turned 34 degrees and 0.92 high against 1.4 in the middle.
        for (var i = -2; i <= 2; i++)
            b.Within(new(i * 0.66f, 1.3f, -i * i * 0.1f), i * 17, _ =>
                b.Box(default, new(0.68f, 1.4f - i * i * 0.12f, 0.08f), Cream), pitch: 20);
    }
}
