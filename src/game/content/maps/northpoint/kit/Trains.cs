/*
 * Models an engine, wagons and trackside objects from simple shapes, with the rails' level at
 * height 0. The wagons start with Chassis, which draws the frame and calls Axle for the wheels;
 * its upper side is at 0.95, where their bodies begin. Carriage and boxcar are closed by
 * CurvedRoof. Locomotive does without Chassis, sets its own axles, and is called twice with
 * different paints to give a working and a rusty engine.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>Rolling stock, modelled along z with the engine's nose towards -z, and what stands beside the track.</summary>
static class Trains
{
    public const float TrackWidth = 3.4f;

    /// <summary>
    /// The smoke starts at the mouth of the funnel, which stands at 2.7 and is 0.9 high, hence 3.6.
    /// Move the two together.
    /// </summary>
    public static readonly Piece Engine = Locomotive(Green, Red).Alive(Ambience.Smoke(new(0, 3.6f, -2.7f), 0.9f));
    public static readonly Piece RustyEngine = Locomotive(Rust, Rust.Shade(0.7f));
    public static readonly Piece Carriage = new Piece(BuildCarriage).Box(2.5f, 3, 8.6f);
    public static readonly Piece Boxcar = new Piece(BuildBoxcar) { Variants = 4 }.Box(2.5f, 3, 6.6f);
    public static readonly Piece CoalWagon = new Piece(BuildCoalWagon).Box(2.5f, 2, 5.4f);
    public static readonly Piece TankWagon = new Piece(BuildTankWagon).Box(2.4f, 2.9f, 6.4f);
    public static readonly Piece Buffer = new Piece(BuildBuffer).Box(2.2f, 0.9f, 0.8f);
    public static readonly Piece Signal = new Piece(BuildSignal).Round(0.3f, 3.6f);
    public static readonly Piece CrossingSign = new Piece(BuildCrossingSign).Round(0.3f, 2.4f);
    /// <summary>
    /// The box follows from Axle: a track of 1.7 plus a wheel's thickness of 0.18 is close to 1.9,
    /// and 0.9 is twice the radius.
    /// </summary>
    public static readonly Piece Wheelset = new Piece((b, _, _) => Axle(b, 0, 0.45f, Rust)).Box(1.9f, 0.9f, 0.9f);

    public static RoadStyle Track(Palette colors) => RoadStyle.Railway(colors) with { Color = Rgb(0x6F6A60), Verge = Rgb(0x858568) };

    static Piece Locomotive(Color paint, Color wheels) => new Piece((b, _, dice) =>
    {
        // A point on the boiler's axis, so the rods below differ only in their reach along z and
        // their radius.
        Vector3 Boiler(float z) => new(0, 1.95f, z);
        b.Stand(new(0, 0.95f, 0), new(2.4f, 0.22f, 7.4f), wheels);
        b.Rod(Boiler(-2.2f), Boiler(1.4f), 0.88f, paint, 12);
        b.Rod(Boiler(-3.3f), Boiler(-2.2f), 0.92f, Iron, 12);
        b.Rod(Boiler(-3.5f), Boiler(-3.3f), 0.3f, Brass, 8);
        // Four bands, from z -2.1 to 1.2. Their radius is 0.03 more than the boiler's, or they
        // would be hidden inside it.
        for (var z = -2.1f; z < 1.3f; z += 1.1f) b.Rod(Boiler(z), Boiler(z + 0.12f), 0.91f, Brass, 12);
        var funnel = new Vector3(0, 2.7f, -2.7f);
        b.Cone(funnel, 0.26f, 0.45f, 0.9f, 9, Iron, Rubber.Shade(0.5f));
        b.Blob(new(0, 2.85f, -0.6f), new(0.42f), Brass, rough: 0);

        // The base of the cab. It covers z 1.3 to 3.5, so the end of the boiler at 1.4 is hidden
        // inside.
        var cab = new Vector3(0, 1.15f, 2.4f);
        b.Stand(cab, new(2.3f, 2, 2.2f), paint);
        b.Stand(cab + new Vector3(0, 2, 0), new(2.6f, 0.24f, 2.7f), Iron, 0.8f);
        // One box right through the cab makes the windows on both sides, as it is 0.04 wider than
        // the walls.
        b.Box(cab + new Vector3(0, 1.35f, 0), new(2.34f, 0.7f, 1.2f), DarkGlass);
        b.Box(cab + new Vector3(0, 0.5f, 0), new(2.34f, 0.3f, 0.8f), Brass);

        // The points are pairs of z and height, and the outline is then given a width of 2. It
        // slopes from the foot at z -4.2 up to the frame.
        b.Profile([new(-4.2f, 0.15f), new(-3.5f, 0.95f), new(-3.2f, 0.95f), new(-3.2f, 0.15f)], 2, wheels); // the pilot
        foreach (var z in new[] { -0.9f, 0.7f, 2.3f }) Axle(b, z, 0.72f, wheels, track: 2.3f);
        Axle(b, -2.6f, 0.42f, wheels, track: 2);
        // The rod joins the first and last of the three large axles, so its ends repeat their z of
        // -0.9 and 2.3. At x 1.34 it runs just outside the wheels.
        foreach (var side in Sides) b.Beam(new(side * 1.34f, 0.5f, -0.9f), new(side * 1.34f, 0.5f, 2.3f), 0.12f, Steel);
    })
    { Variants = 1 }.Box(2.5f, 2.9f, 7.6f);

    static void Axle(MeshBuilder b, float z, float radius, Color paint, float track = 1.7f)
    {
        // The centre is as high as the radius, so that the wheels touch the ground at any size.
        b.Rod(new(-track / 2, radius, z), new(track / 2, radius, z), 0.1f, Iron);
        foreach (var side in Sides) b.Wheel(new(side * track / 2, radius, z), radius, 0.18f, paint, Iron);
    }

    static void Chassis(MeshBuilder b, float length)
    {
        b.Stand(new(0, 0.7f, 0), new(2.3f, 0.25f, length), Iron);
        // Reaches 0.45 beyond the frame at both ends.
        b.Box(new(0, 0.8f, 0), new(0.3f, 0.2f, length + 0.9f), Rubber);
        // Axles keep 1.1 from the ends whatever the length: a frame of 8.4 has them at z 3.1 and
        // -3.1, one of 5.2 at 1.5 and -1.5.
        foreach (var end in Sides) Axle(b, end * (length / 2 - 1.1f), 0.45f, Rubber, track: 2.1f);
    }

    /// <summary>
    /// A profile is drawn along z and widened along x, but a roof needs its arch across the train.
    /// The turn of 90 swaps the two; as the arch is symmetrical, either direction would do. The
    /// crown is 0.4 above the given height.
    /// </summary>
    static void CurvedRoof(MeshBuilder b, float height, float length, Color color) => b.Within(new(0, height, 0), 90, _ =>
        b.Profile([new(-1.35f, 0), new(-0.9f, 0.28f), new(0, 0.4f), new(0.9f, 0.28f), new(1.35f, 0)], length, color));

    static void BuildCarriage(MeshBuilder b, Palette colors, Random dice)
    {
        var paint = Rgb(0x963A35);
        Chassis(b, 8.4f);
        b.Stand(new(0, 0.95f, 0), new(2.4f, 0.85f, 8.4f), paint);
        b.Stand(new(0, 1.8f, 0), new(2.4f, 1, 8.4f), Cream);
        // Six windows from z -3.3 to 3.3. The limit of 3.5 leaves room for rounding, so the last
        // one is not lost.
        for (var z = -3.3f; z < 3.5f; z += 1.32f) b.Box(new(0, 2.25f, z), new(2.46f, 0.66f, 0.9f), DarkGlass.Shade(1.4f));
        CurvedRoof(b, 2.8f, 8.7f, Slates.Color);
        for (var z = -3; z <= 3; z += 2) b.Cone(new(0, 3.15f, z), 0.2f, 0.14f, 0.22f, 6, Steel);
    }

    static void BuildBoxcar(MeshBuilder b, Palette colors, Random dice)
    {
        var paint = dice.Any([Rust, Rgb(0x8A6A42), Rgb(0x4F6E66)]);
        Chassis(b, 6.4f);
        b.CladBox(new(0, 0.95f, 0), new(2.3f, 1.85f, 6.4f), new(paint, Pattern.Planks), dice);
        b.Stand(new(0, 1, 0), new(2.42f, 1.7f, 1.7f), paint.Shade(0.75f));
        // Four braces, from the lower corners of the body up to just beside the door, which ends
        // at z 0.85. At x 1.18 they lie just outside the wall at 1.15.
        foreach (var (x, z) in Corners) b.Beam(new(x * 1.18f, 1, z * 3.1f), new(x * 1.18f, 2.7f, z * 0.95f), 0.1f, Iron);
        CurvedRoof(b, 2.8f, 6.7f, TinSheets.Color.Shade(0.85f));
        // The walkway lies at 3.2, on the crown of the roof: 2.8 plus 0.4.
        b.Stand(new(0, 3.2f, 0), new(0.5f, 0.05f, 6.5f), colors.DarkWood);
    }

    static void BuildCoalWagon(MeshBuilder b, Palette colors, Random dice)
    {
        Chassis(b, 5.2f);
        b.Stand(new(0, 0.95f, 0), new(2.3f, 1.05f, 5.2f), Rust.Shade(0.85f), 1.05f);
        // Three ribs with a heap at each. The heaps are placed at 1.95, just under the rim at 2,
        // and each takes its own number from the dice so that their shapes differ.
        for (var z = -1.6f; z < 2; z += 1.6f)
            b.Stand(new(0, 0.95f, z), new(2.52f, 1, 0.14f), Iron)
                .Blob(new(0, 1.95f, z), new(1.05f, 0.5f, 1), Rubber, dice.Next(), 0.15f, vary: 0.25f);
    }

    static void BuildTankWagon(MeshBuilder b, Palette colors, Random dice)
    {
        Chassis(b, 6.2f);
        // With its tapered ends the tank is 6 long, which stays within the frame of 6.2.
        Vehicles.Tank(b, new(0, 1.95f, 0), 1.1f, 5.5f, Iron.Shade(1.2f), Yellow);
    }

    static void BuildBuffer(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides) b.Stand(new(side * 0.8f, 0, 0.1f), new(0.25f, 0.85f, 0.7f), Iron, 0.6f);
        // Five boards of 0.44 fill the width of 2.2, red at both ends and in the middle. The test
        // is for 0 because -1 % 2 gives -1 in C#, not 1.
        for (var i = -2; i <= 2; i++) b.Box(new(i * 0.44f, 0.72f, -0.2f), new(0.44f, 0.36f, 0.25f), i % 2 == 0 ? Red : Cream);
    }

    static void BuildSignal(MeshBuilder b, Palette colors, Random dice)
    {
        b.Lattice(default, 0.36f, 0.2f, 3.6f, 4, Cream, 0.08f);
        // The arm is drawn from x -0.05 outwards, so the roll turns it about its end at the mast
        // and not about its middle.
        b.Within(new(0, 3.3f, -0.2f), 0, _ => b
            .Box(new(0.65f, 0, 0), new(1.4f, 0.3f, 0.06f), Red)
            .Box(new(1, 0, 0), new(0.2f, 0.31f, 0.08f), Cream), roll: 25);
        b.Box(new(0, 2.5f, -0.2f), new(0.4f, 0.5f, 0.2f), Iron);
        b.Glowing(1, _ => b.Box(new(0, 2.5f, -0.3f), new(0.22f), Rgb(0xFF5040)));
    }

    static void BuildCrossingSign(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = 0; i < 5; i++) b.Cone(new(0, i * 0.48f, 0), 0.08f, 0.08f, 0.48f, 6, i % 2 == 0 ? Cream : Red);
        // The boards cross at 35 degrees either way. The small shift in z puts one in front of the
        // other, so their faces do not share a plane.
        foreach (var side in Sides)
            b.Within(new(0, 2.2f, -0.12f + side * 0.02f), 0, _ => b
                .Box(default, new(1.4f, 0.22f, 0.04f), Red)
                .Box(default, new(0.9f, 0.23f, 0.06f), Cream), roll: side * 35);
    }
}
