/*
 * Builds a walled base and everything in it, from sandbags to hangar, and lays it out around the
 * origin of a Site. LayOut paves the ground, hands the landing pad to LayOutHelipad, mirrors walls
 * and towers by looping over Sides, and then places the rest one by one. Vehicles and weapons
 * point towards -z in their own space and are turned when placed. The helicopter and the radar
 * join a still mesh to a moving one, so the height of each mast has to agree with the position
 * given in its field. Star lies flat, and callers tilt it where needed.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static Game.Content.Maps.Pieces;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>A walled base with three gates, barracks, a hangar and a helicopter. The richest place, and the best guarded.</summary>
static class MilitaryBase
{
    public static readonly Fence Sandbags = new(BuildSandbags, 0.9f, 0.7f);
    public static readonly Piece Hedgehog = new Piece(BuildHedgehog).Round(1.1f, 0.9f);
    public static readonly Piece Barrier = new Piece(BuildBarrier).Box(2.4f, 0.9f, 0.7f);

    /// <summary>
    /// Read by the initializers of hangar and headquarters, so it has to be declared before them.
    /// The builders use it too, but they take it as an argument inside a method body.
    /// </summary>
    static readonly Surface camouflage =
        new(Olive, Pattern.Panels with { Width = 1.3f, Height = 0.9f, Joint = 0, Stagger = 0.4f, Variation = 0.24f });

    static readonly Surface drillGround = new(0x7D7048), duckboards = new(0x7A5A38, Pattern.Boards);
    /// <summary>
    /// Has to follow drillGround, whose colour it reads while static fields are set in textual
    /// order.
    /// </summary>
    static readonly RoadStyle tankTracks = new(drillGround.Color.Shade(0.92f)) { Stripes = [new(0.4f, 0.6f, Mud.Color.Shade(0.75f))] };

    static readonly Piece tank = new Piece(BuildTank) { Variants = 1 }.Box(3.1f, 2, 5);
    /// <summary>
    /// One box for the cabin and a narrow one for the tail. The rotor's position, y = 2.85, is just
    /// under the top of the mast that BuildHelicopter ends at 2.9. Its angle starts at 35 and grows
    /// by 25 each second.
    /// </summary>
    static readonly Piece helicopter = new Piece(BuildHelicopter) { Variants = 1 }.Box(2, 2.3f, 4.2f).Box(0.5f, 1.8f, 3.6f, z: 3.9f)
        .Moving(BuildRotor, seconds => (new(0, 2.85f, 0.2f), Directions.Yaw(35 + seconds * 25)));

    static readonly Piece launcher = new Piece(BuildLauncher) { Variants = 1 }.Box(2, 1.8f, 2.4f);
    static readonly Piece crater = new Piece(BuildCrater).Alive(Ambience.Smoke(default, 0.7f));
    static readonly Piece ammunition = new Piece(BuildAmmunition) { Variants = 3 }.Box(1.9f, 1.7f, 1.3f);
    static readonly Piece machineGun = new(BuildMachineGun);
    static readonly Piece watchtower = new Piece(BuildWatchtower).Box(2.4f, 4, 2.4f);
    static readonly Piece flag = new Piece((b, _, _) => Flag(b, default, 4.6f, Green)).Round(0.3f, 4);
    static readonly Piece tent = Tent(Olive.Shade(1.1f), 4, 5);
    /// <summary>
    /// The dish turns at y = 3.4, a little above the mast's top at 1.9 + 1.4 = 3.3. Change the mast
    /// and this has to follow.
    /// </summary>
    static readonly Piece radar =
        new Piece(BuildRadarMast).Box(2.2f, 2, 2.2f).Alive(Ambience.Spinning(BuildDish, new(0, 3.4f, 0), Vector3.UnitY, 40));

    /// <summary>
    /// Adds the four bunks one after another to the finished hut. i % 2 picks the side and i / 2
    /// the row: i = 0 gives (-2.7, -2.5), i = 1 gives (2.7, -2.5) and i = 3 gives (2.7, 2.5).
    /// </summary>
    static readonly Piece barracks = Enumerable.Range(0, 4).Aggregate(
        new Building(7, 11, new(Olive, Pattern.Boards), new(Olive.Shade(1.1f), Pattern.Corrugated with { Width = 0.55f }))
        {
            Height = 2.4f, Shape = RoofShape.Barrel, IsGableFront = true, Rise = 1.9f, Overhang = 0.15f, Trim = Khaki, Floor = Apron,
            Windows = new(Width: 0.9f, Height: 0.6f, Sill: 1.3f) { Glass = DarkGlass },
            RoofDetails = (b, _, _) => b.Within(new(0, 3.3f, -5.7f), 0, _ => Star(b, 0.7f), pitch: -90),
        }.ToPiece("Barracks"),
        (hut, i) => hut.With(Furniture.Bunk, i % 2 * 5.4f - 2.7f, i / 2 * 5 - 2.5f));

    /// <summary>
    /// Takes three stacks from ammunition, which therefore has to be declared above. The front door
    /// is 3 high and must stay below the wall height of 3.3.
    /// </summary>
    static readonly Piece hangar = new Building(14, 11, camouflage, camouflage)
    {
        Height = 3.3f, Shape = RoofShape.Barrel, IsGableFront = true, Rise = 2.4f, Overhang = 0.2f, Trim = Olive.Shade(0.7f), Floor = Apron,
        Windows = null, Doors = [new(Side.South, Width: 7, Height: 3), new(Side.West, -2)],
    }.ToPiece("Hangar")
        .With(ammunition, 5.5f, 4.3f)
        .With(ammunition, 3, 4.4f)
        .With(ammunition, -1, 0.5f, 30)
        .With(DrumStack, 5.6f, -3)
        .With(Furniture.Workbench, -2.5f, 4.7f);

    static readonly Piece headquarters = new Building(10, 7, new(Concrete, Pattern.Panels), camouflage)
    {
        Shape = RoofShape.Flat, Trim = Concrete.Shade(0.85f), Floor = Apron,
        Windows = new(Width: 1.6f, Height: 0.45f, Sill: 1.4f) { Glass = DarkGlass },
        RoofDetails = (b, _, _) =>
            b.Lattice(new(3, 3, 1.5f), 0.8f, 0.1f, 4, 4, Red, 0.08f).Within(new(-1, 3.05f, 0), 0, _ => Star(b, 1.8f)),
    }.AsShop("Headquarters");

    public static void LayOut(Site camp)
    {
        camp.Tint(Region.Box(0, 0, 54, 48), Rgb(0x94935A));
        camp.Pave(Region.Blot(0, -1.5f, 21, 9.5f), drillGround);
        camp.Pave(Region.Box(0, -15.5f, 7, 14), Apron);
        camp.Pave(Region.Box(10.5f, 5, 9, 6), Apron);
        camp.Pave(Region.Box(-11.5f, 5.6f, 15, 1.6f), duckboards);
        foreach (var side in Sides) camp.Pave(Region.Box(side * 20, -1.5f, 11, 5), Tarmac);
        // The tracks start where the entrance apron ends, at z = -15.5 + 7 = -8.5, and lead up to
        // the tank. Their width of 3.1 is that of the tank's box.
        camp.Road(tankTracks, 3.1f, (0, -8.5f), (-0.8f, -4.4f), (-3, -1.7f), (-7, 1.1f));
        LayOutHelipad(camp.At(5.5f, 0));

        var wall = Fences.Wall(new(Concrete, Pattern.Panels with { Width = 1.5f, Height = 2.2f }), 2, Concrete.Shade(0.8f));
        foreach (var side in Sides)
        {
            // Together with the next line this encloses 50 by 44. It leaves openings 8 wide at z =
            // -22, 6 wide in both side walls around z = -1.5, where the tarmac passes, and 3.2
            // wide at z = 22.
            camp.Fence(wall, (side * 4, -22), (side * 25, -22), (side * 25, -4.5f));
            camp.Fence(wall, (side * 25, 1.5f), (side * 25, 22), (side * 1.6f, 22));
            camp.Put(watchtower, side * 22.5f, 19.5f);
            camp.Put(watchtower, side * 6.4f, -19.6f);
            camp.Fence(Sandbags, (side * 4.6f, -25), (side * 7.5f, -26.5f), (side * 10, -24.5f));
            camp.Dot(Hedgehog, (side * 13, -26), (side * 17, -25), (side * 28, 5), (side * 28.5f, -8));
            // side also shifts z, so the barriers stand at (1.9, -13) and (-1.9, -19). Each blocks
            // one half of the entrance, and a way through has to weave between them.
            camp.Put(Barrier, side * 1.9f, -16 + side * 3);
        }
        camp.Put(barracks, -6.5f, 12);
        camp.Put(barracks, -16.5f, 12);
        camp.Put(hangar, 10.5f, 13.5f);
        camp.Put(headquarters, -15.5f, -15.5f);
        camp.Put(tank, -6, 0.4f, 305);
        camp.Put(launcher, -12.4f, 0.6f, 60);
        camp.Put(crater, 8.4f, -7.6f);
        camp.Put(Vehicles.ArmyTruck, 20.5f, -9.5f, 8);
        camp.Put(Vehicles.ArmyTruck, -19.5f, -1, 80);
        camp.Put(tent, 11, -16);
        camp.Put(tent, 16.5f, -17);
        camp.Put(radar, 21.5f, 7);
        camp.Put(flag, -1.4f, 5);
        camp.Put(ammunition, -10.6f, 4.2f, 10);
        camp.Put(ammunition, 12.6f, -6, -20);
        camp.Put(DrumStack, 13.6f, 4.4f);
        camp.Pave(Region.Oval(-6, -4.9f, 2.9f, 1.5f), duckboards);
        // The sandbags bend around the machine gun placed below, and the duckboards above lie
        // under it. Move the three together.
        camp.Fence(Sandbags, (-9, -4.4f), (-7, -6.2f), (-3, -6.2f));
        camp.Fence(Sandbags, (2.8f, -7), (6, -7));
        camp.Put(machineGun, -6.2f, -4.6f, 20);
        camp.Dot(Hedgehog, (-11, -3.4f), (-10, -7.4f), (11.8f, -3.4f));
        camp.Dot(OilDrum, (-3.2f, 4.6f), (11.8f, 5.4f));
        camp.Dot(Bush, (-22.5f, -7.5f), (-0.5f, 17));
        // One unit beyond the walls on each side.
        camp.KeepClear(Region.Box(0, 0, 52, 46));
        camp.Strew(Region.Box(-9, -2, 18, 14), 3.2f, [Grass, Pebbles, Chips], onPaving: true);
    }

    static void LayOutHelipad(Site pad)
    {
        // The two angles cancel for the square, so it lines up with the apron while the stripes
        // run diagonally. At 10.6 against 9.8, a border of 0.4 stays visible.
        pad.At(0, 0, 45).Pave(Region.Box(0, 0, 10.6f, 10.6f, -45), HazardStripes); // turned, so that all four edges are striped
        pad.Pave(Region.Box(0, 0, 9.8f, 9.8f), Apron);
        // The cream circle is covered by the smaller one that follows, which leaves a ring 0.3
        // wide. Swapping the two would hide the inner one.
        pad.Pave(Region.Circle(0, 0, 4.7f), new(Cream.Shade(0.85f)));
        pad.Pave(Region.Circle(0, 0, 4.4f), new(0x74463C));
        // Two strokes and a crossbar halfway along them, at z = -2.4, make the letter H. It sits
        // off centre, in front of the helicopter.
        foreach (var side in Sides) pad.Paint(Cream, 0.5f, (side * 1.2f, -3.6f), (side * 1.2f, -1.2f));
        pad.Paint(Cream, 0.5f, (-1.2f, -2.4f), (1.2f, -2.4f));
        pad.Put(helicopter, -0.4f, 1.6f, 68);
    }

    /// <summary>Lies flat on the origin.</summary>
    static void Star(MeshBuilder b, float radius) =>
        b.Flat([.. Enumerable.Range(0, 10).Select(i => GroundPose.Heading(i * 36) * radius * (i % 2 == 0 ? 1 : 0.4f))], 0.02f, Cream);

    static void BuildTank(MeshBuilder b, Palette colors, Random dice)
    {
        // Side view of a track as pairs of z and height, which Profile gives a thickness of 0.6
        // along x. With its centre at 1.25 the outer face is at 1.55, half the width of the tank's
        // box.
        Vector2[] track = [new(-2, 0), new(-2.5f, 0.55f), new(-2.2f, 0.95f), new(2.2f, 0.95f), new(2.5f, 0.55f), new(2, 0)];
        foreach (var side in Sides)
        {
            b.Within(new(side * 1.25f, 0, 0), 0, _ => b.Profile(track, 0.6f, Rubber));
            // Five wheels from z = -1.7 to 1.7. Their outer faces at 1.3 + 0.28 = 1.58 stand 0.03
            // out from the track, so they stay visible.
            for (var z = -1.7f; z < 2; z += 0.85f) b.Wheel(new(side * 1.3f, 0.45f, z), 0.36f, 0.56f, Olive.Shade(0.8f), Iron);
        }
        b.CladBox(new(0, 0.9f, 0), new(2.9f, 0.4f, 4.4f), camouflage, dice, camouflage);
        b.Stand(new(0, 1.3f, 1.6f), new(1.6f, 0.1f, 0.8f), Iron);
        // Turret, hatch, barrel and star share this frame, so the one angle turns them together.
        // It sits on the hull's top at 0.9 + 0.4 = 1.3.
        b.Within(new(0, 1.3f, -0.1f), -15, _ =>
        {
            b.Cone(default, 1.25f, 0.9f, 0.75f, 8, Olive.Shade(1.1f));
            b.Cone(new(0.35f, 0.75f, 0.35f), 0.32f, 0.3f, 0.14f, 8, Olive.Shade(0.75f));
            b.Rod(new(0, 0.42f, -0.8f), new(0, 0.6f, -3.6f), 0.15f, Olive, 7, 0.11f);
            b.Rod(new(0, 0.59f, -3.4f), new(0, 0.62f, -3.8f), 0.18f, Iron, 7);
            b.Within(new(-0.3f, 0.75f, -0.25f), 0, _ => Star(b, 0.42f));
        });
    }

    static void BuildHelicopter(MeshBuilder b, Palette colors, Random dice)
    {
        b.Pillow(new(0, 1.35f, 0.2f), new(2, 1.7f, 3.6f), Olive, 0.28f);
        b.Blob(new(0, 1.35f, -1.4f), new(0.88f, 0.75f, 1), DarkGlass.Shade(1.7f), rough: 0);
        // Slightly wider than the body, 2.04 against 2, so that it shows as a dark door on both
        // sides.
        b.Box(new(0, 1.35f, 0.2f), new(2.04f, 0.85f, 1), Rubber);
        b.Pillow(new(0, 2.3f, 0.5f), new(1, 0.5f, 1.8f), Olive.Shade(0.8f));
        b.Rod(new(0, 1.55f, 1.7f), new(0, 1.8f, 5.6f), 0.45f, Olive, 6, 0.16f);
        b.Box(new(0, 1.8f, 4.6f), new(1.5f, 0.07f, 0.4f), Olive);
        // The tail fin, given as pairs of z and height.
        b.Profile([new(5.1f, 1.7f), new(5.7f, 2.9f), new(6.1f, 2.9f), new(5.7f, 1.7f)], 0.1f, Red);
        foreach (var side in Sides)
        {
            b.Beam(new(side * 1.05f, 0.08f, -1.6f), new(side * 1.05f, 0.08f, 1.6f), 0.12f, Iron);
            foreach (var end in Sides) b.Beam(new(side * 1.05f, 0.08f, end), new(side * 0.6f, 0.7f, end), 0.09f, Iron);
        }
        b.Cone(new(0, 2.5f, 0.2f), 0.14f, 0.2f, 0.4f, 6, Iron);
    }

    static void BuildRotor(MeshBuilder b)
    {
        // A blade reaches from the hub to 3.8 and its yellow tip from 3.75 to 4.05. The overlap
        // closes the joint.
        for (var blade = 0; blade < 4; blade++)
            b.Within(default, blade * 90, _ => b
                .Box(new(0, 0, 1.9f), new(0.3f, 0.05f, 3.8f), Iron)
                .Box(new(0, 0, 3.9f), new(0.3f, 0.05f, 0.3f), Yellow), pitch: 3);
    }

    static void BuildLauncher(MeshBuilder b, Palette colors, Random dice)
    {
        b.CladBox(new(0, 0.35f, 0), new(1.7f, 0.6f, 2.4f), camouflage, dice, camouflage);
        b.Stand(new(0, 0.95f, 0), new(1.3f, 0.6f, 1), Iron, 0.7f);
        Vehicles.Axles(b, 1.8f, 0.4f, Olive, -0.7f, 0.7f);
        // Each missile is drawn level with its nose towards -z, then pitched as a whole by 22. The
        // two thin boxes cross at the tail to form four fins.
        foreach (var side in Sides)
            b.Within(new(side * 0.5f, 1.7f, 0), 0, _ => b
                .Rod(new(0, 0, 1.4f), new(0, 0, -1.1f), 0.26f, Cream, 7)
                .Rod(new(0, 0, -1.1f), new(0, 0, -1.9f), 0.26f, Red, 7, 0.02f)
                .Box(new(0, 0, 1.15f), new(0.95f, 0.06f, 0.5f), Red)
                .Box(new(0, 0, 1.15f), new(0.06f, 0.95f, 0.5f), Red), pitch: 22);
    }

    static void BuildCrater(MeshBuilder b, Palette colors, Random dice)
    {
        Splash(b, dice, 1.7f, Mud.Color.Shade(0.8f), FloorHeight);
        // Raised by 0.002 over the first splash; in the same plane the two would flicker.
        Splash(b, dice, 1, Rubber, FloorHeight + 0.002f);
        // Seven clods at steps of 51 make 357, nearly a full circle, at uneven distances from the
        // centre.
        for (var i = 0; i < 7; i++)
            b.Blob(Directions.OnGround(i * 51) * dice.Between(1.1f, 1.5f), new(0.4f, 0.22f, 0.34f), Mud.Color, i, 0.2f, 3, 5);
    }

    static void BuildAmmunition(MeshBuilder b, Palette colors, Random dice)
    {
        // Stacks two, two and one. i / 2 is the layer and i % 2 the side, so boxes 2 and 3 sit at
        // y = 0.57 and z = -0.33 and 0.33, while box 4 is centred at y = 1.14. The step of 0.57
        // leaves 0.02 over a box of 0.55.
        for (var i = 0; i < 5; i++)
            b.Within(new(0, i / 2 * 0.57f, i == 4 ? 0 : i % 2 * 0.66f - 0.33f), dice.Between(-5, 5), _ => b
                .Stand(default, new(1.8f, 0.55f, 0.6f), dice.Vary(Olive, 0.12f))
                .Stand(new(0.5f, 0, 0), new(0.18f, 0.56f, 0.62f), Yellow));
    }

    static void BuildMachineGun(MeshBuilder b, Palette colors, Random dice)
    {
        // The three legs meet here, and the gun, barrel and shield are placed from it, so raising
        // the pivot raises the whole weapon.
        var pivot = new Vector3(0, 0.85f, 0);
        for (var i = 0; i < 3; i++) b.Beam(Directions.OnGround(i * 120) * 0.6f, pivot, 0.07f, Olive);
        b.Box(pivot, new(0.22f, 0.24f, 0.8f), Iron);
        b.Rod(pivot, pivot + new Vector3(0, 0.15f, -1.4f), 0.07f, Iron);
        b.Box(pivot + new Vector3(0, 0.1f, -0.45f), new(0.9f, 0.6f, 0.06f), Olive);
    }

    /// <summary>
    /// Each part starts where the one below ends: base to 1.7, lattice to 3.3, parapet to 4.2,
    /// posts to 5.1, then the roof. A change to one height shifts those above it.
    /// </summary>
    static void BuildWatchtower(MeshBuilder b, Palette colors, Random dice)
    {
        b.CladBox(default, new(2.3f, 1.7f, 2.3f), new(Concrete, Pattern.Panels), dice);
        b.Lattice(new(0, 1.7f, 0), 2.1f, 1.9f, 1.6f, 1, Iron);
        b.CladBox(new(0, 3.3f, 0), new(2.5f, 0.9f, 2.5f), camouflage, dice);
        foreach (var (x, z) in Corners) b.Stand(new(x * 1.15f, 4.2f, z * 1.15f), new(0.1f, 0.9f, 0.1f), Iron);
        b.Stand(new(0, 5.1f, 0), new(3, 0.6f, 3), Olive, 0.15f);
    }

    static void BuildRadarMast(MeshBuilder b, Palette colors, Random dice) =>
        b.CladBox(default, new(2.2f, 1.9f, 2.2f), camouflage, dice)
            .Cone(new(0, 1.9f, 0), 0.4f, 0.2f, 1.4f, 8, Steel);

    static void BuildDish(MeshBuilder b) => b.Within(default, 0, _ => b
        .Cone(default, 0.2f, 1.4f, 0.5f, 10, Steel, Cream)
        .Cone(new(0, 0.5f, 0), 0.07f, 0.04f, 0.9f, 4, Red), pitch: 55);

    static void BuildSandbags(MeshBuilder b, Palette colors, Random dice)
    {
        // Six bags in three rows of two. i / 2 is the row, and the middle row is shifted by 0.25
        // so that the joints don't line up: bag 0 is at x = 0.4, bag 2 at 0.65 and bag 4 at 0.4
        // again.
        for (var i = 0; i < 6; i++)
            b.Blob(new(i % 2 + 0.4f + i / 2 % 2 * 0.25f, 0.16f + i / 2 * 0.28f, 0), new(0.6f, 0.22f, 0.4f), dice.Vary(Khaki, 0.08f), i,
                0.04f, 3, 6);
    }

    static void BuildHedgehog(MeshBuilder b, Palette colors, Random dice)
    {
        // The beam passes through (0, 0.46, 0) at its middle, so turning it by 0, 120 and 240
        // makes the three cross at that point, each with one end on the ground.
        for (var i = 0; i < 3; i++)
            b.Within(default, i * 120, _ => b.Beam(new(0, 0, -0.65f), new(0, 0.92f, 0.65f), 0.15f, dice.Vary(Rust, 0.15f)));
    }

    static void BuildBarrier(MeshBuilder b, Palette colors, Random dice)
    {
        // Five blocks of 0.48, centred from -0.96 to 0.96, fill the box width of 2.4. Even ones
        // are red, so both ends are.
        for (var i = 0; i < 5; i++)
            b.Box(new(i * 0.48f - 0.96f, 0.45f, 0), new(0.48f, 0.9f, 0.7f), i % 2 == 0 ? Red : Cream, new Vector2(1, 0.35f));
    }
}
