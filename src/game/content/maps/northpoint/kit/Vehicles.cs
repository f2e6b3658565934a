/*
 * Models cars, trucks, a bus and a tractor, with the ground at height 0. Saloon draws both the
 * sound car and the wreck, and Truck draws one cab and frame on which four different loads are
 * placed through a delegate. Cabin, Nose, Axles and Tank are shared parts that know nothing of the
 * body: the caller passes positions that fit its own shape, so a changed body needs its calls
 * changed too.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>What was left standing on the roads. Each is modelled along z, with its nose towards -z.</summary>
static class Vehicles
{
    public static readonly Piece Car = new Piece((b, _, dice) => Saloon(b, dice, isWreck: false)) { Variants = 7 }.Box(1.9f, 1.65f, 4.1f);
    public static readonly Piece Wreck = new Piece(BuildWreck) { Variants = 7 }.Box(1.9f, 1.6f, 4.1f);
    public static readonly Piece Bus = new Piece(BuildBus).Box(2.5f, 2.7f, 8);
    public static readonly Piece Tractor = new Piece(BuildTractor).Box(2.1f, 1.9f, 3.3f);
    public static readonly Piece Pickup = new Piece(BuildPickup).Box(2, 1.7f, 4.5f);

    /// <summary>
    /// Loads are drawn from the middle of the bed, with height 0 on its surface. A length of 4.4
    /// reaches from just behind the cab to the end of the frame.
    /// </summary>
    public static readonly Piece BoxTruck = Truck(Blue, (b, _, dice) => b
        .CladBox(default, new(2.4f, 2, 4.4f), new(Cream, Pattern.Panels), dice, new(Cream.Shade(0.85f), Pattern.Panels))
        .Box(new(0, 0.9f, 0), new(2.46f, 0.4f, 4.2f), Blue));

    /// <summary>
    /// The centre is at 0.95 but the radius is 1.1, so the tank sinks 0.15 into the frame and does
    /// not balance on a line.
    /// </summary>
    public static readonly Piece Tanker = Truck(Red, (b, _, _) => Tank(b, new(0, 0.95f, 0), 1.1f, 4.5f, Steel.Shade(1.25f), Red));
    public static readonly Piece LogTruck =
        Truck(Orange, (b, _, dice) => b.Within(new(0, 0, 0.3f), 0, _ => Logs(b, dice, 3, 5.8f), scale: 0.85f));

    public static readonly Piece ArmyTruck = Truck(Olive, (b, _, _) =>
    {
        b.Pillow(new(0, 0.9f, 0), new(2.4f, 1.9f, 4.4f), Khaki.Shade(0.8f), 0.18f, corner: 0.92f);
        // Four hoops, at z -1.5, -0.5, 0.5 and 1.5, slightly larger than the canvas so that they
        // show through it.
        for (var z = -1.5f; z < 2; z++) b.Pillow(new(0, 0.92f, z), new(2.46f, 1.94f, 0.12f), Olive, 0.3f, corner: 0.92f);
    });

    static readonly Color[] carPaints = [Red, Blue, Yellow, Teal, Cream, Green, Orange];

    /// <summary>A round tank along z, with two bands and a hatch.</summary>
    public static void Tank(MeshBuilder b, Vector3 center, float radius, float length, Color paint, Color bands)
    {
        Vector3 At(float z) => center + new Vector3(0, 0, z);
        b.Rod(At(-length / 2), At(length / 2), radius, paint, 12);
        foreach (var end in Sides)
        {
            // The ends taper to 0.6 of the radius over 0.25 and come on top of the length: a tank
            // of 4.5 measures 5 in all.
            b.Rod(At(end * length / 2), At(end * (length / 2 + 0.25f)), radius, paint, 12, radius * 0.6f);
            b.Rod(At(end * length * 0.25f), At(end * length * 0.33f), radius + 0.03f, bands, 12);
        }
        // The hatch starts 0.1 below the crown, because the round falls away beneath its edge:
        // with a radius of 1.1 it is about 0.075 lower at 0.4 to the side.
        b.Cone(center + new Vector3(0, radius - 0.1f, 0), 0.4f, 0.36f, 0.3f, 8, Iron, Steel);
    }

    /// <summary>A pair of wheels at each of some distances along z.</summary>
    public static void Axles(MeshBuilder b, float track, float radius, Color hub, params float[] along)
    {
        // The radius is also the height of the centre, which sets the wheels on the ground.
        // Without any distances nothing is drawn.
        foreach (var z in along)
            foreach (var side in Sides) b.Wheel(new(side * track / 2, radius, z), radius, 0.34f, Rubber, hub);
    }

    /// <summary>A wreck has no wheels and no glass, and rust all over.</summary>
    public static void Saloon(MeshBuilder b, Random dice, bool isWreck)
    {
        // Either way one paint is drawn from the dice; a wreck's is then moved 35 percent of the
        // way to rust.
        var paint = isWreck ? Color.Lerp(dice.Any(carPaints), Rust, 0.35f) : dice.Any(carPaints);
        b.Profile([new(-2, 0.3f), new(-2.02f, 0.8f), new(-0.9f, 1), new(1.9f, 1), new(2.02f, 0.8f), new(2, 0.3f)], 1.8f, paint);
        Cabin(b, paint, from: -0.95f, to: 1.4f, isWreck ? Rubber : DarkGlass.Shade(1.5f));
        Nose(b, -2.03f, 1.8f, 0.68f);
        // A sound car ends here, so what follows is for wrecks only.
        if (!isWreck)
        {
            Axles(b, 1.6f, 0.4f, Steel, -1.25f, 1.25f);
            return;
        }
        // Thin discs with rusty centres take the places of the wheels, at the same 1.25 along z
        // that Axles is given above.
        foreach (var (x, z) in Corners) b.Wheel(new(x * 0.85f, 0.42f, z * 1.25f), 0.36f, 0.14f, Rubber, Rust);
        // The bonnet is drawn from its rear edge forwards, so the pitch swings it about the foot
        // of the windscreen, from slightly pressed in to ajar.
        b.Within(new(0, 1.02f, -0.95f), 0, _ => b.Box(new(0, 0, -0.5f), new(1.5f, 0.06f, 1), Rust), pitch: dice.Between(-8, 14));
        // 1.66 is just above the roof, which ends at 1.65.
        b.Within(new(dice.Between(-0.3f, 0.3f), 1.66f, 0.3f), 0, _ => Splash(b, dice, 0.45f, Rust));
    }

    /// <summary>A wreck with its roof pressed flat.</summary>
    public static void PressedSaloon(MeshBuilder b, Random dice)
    {
        var paint = Color.Lerp(dice.Any(carPaints), Rust, 0.35f);
        // The body ends at 0.7 and the flattened cabin at 1.08, where a whole car reaches 1.65.
        // The last argument paints only the top, as the remains of the roof.
        b.Stand(new(0, 0.2f, 0), new(1.8f, 0.5f, 4), paint, 0.95f).Stand(new(0, 0.7f, 0.2f), new(1.6f, 0.38f, 2.3f), Rubber, 0.8f, paint);
        Nose(b, -2, 1.8f, 0.55f);
        // One low block across the car stands for a pair of wheels.
        foreach (var end in Sides) b.Stand(new(0, 0.18f, end * 1.25f), new(1.86f, 0.36f, 0.75f), Rubber, 0.98f);
    }

    /// <summary>
    /// Stands on a body whose upper side is at height 1; from and to are the z of the front and
    /// rear foot of the glass. The slopes take up 0.8 of that length, so the distance must be
    /// greater.
    /// </summary>
    static void Cabin(MeshBuilder b, Color paint, float from, float to, Color glass)
    {
        b.Profile([new(from, 1), new(from + 0.5f, 1.58f), new(to - 0.3f, 1.58f), new(to, 1)], 1.6f, glass);
        // The front slope is 0.5 long and the rear one 0.3, so the middle of the roof lies 0.1
        // behind the middle of the cabin. For -0.95 to 1.4 the roof is 1.65 long around z 0.325
        // and overhangs the glass by 0.05 at both ends.
        b.Stand(new(0, 1.56f, (from + to) / 2 + 0.1f), new(1.68f, 0.09f, to - from - 0.7f), paint);
        foreach (var side in Sides)
        {
            var x = side * 0.8f;
            b.Beam(new(x, 1, from), new(x, 1.58f, from + 0.5f), 0.1f, paint);
            b.Beam(new(x, 1, to), new(x, 1.58f, to - 0.3f), 0.12f, paint);
            b.Stand(new(x, 1, (from + to) / 2 + 0.1f), new(0.08f, 0.58f, 0.12f), paint);
        }
    }

    /// <summary>
    /// Here z is the front of the body, which the caller has to give. The bumper keeps its height
    /// of 0.4, while height moves only the grille and the lamps.
    /// </summary>
    static void Nose(MeshBuilder b, float z, float width, float height)
    {
        b.Box(new(0, 0.4f, z), new(width + 0.08f, 0.18f, 0.2f), Steel);
        b.Box(new(0, height, z), new(width * 0.45f, 0.26f, 0.08f), Iron);
        foreach (var side in Sides) b.Box(new(side * width * 0.37f, height, z), new(0.28f, 0.22f, 0.1f), Rgb(0xFFF2B8));
    }

    static void BuildWreck(MeshBuilder b, Palette colors, Random dice) =>
        b.Within(new(0, -0.1f, 0), 0, _ => Saloon(b, dice, isWreck: true), roll: dice.Between(-5, 5));

    static void BuildPickup(MeshBuilder b, Palette colors, Random dice)
    {
        var paint = dice.Vary(Green);
        b.Profile([new(-2.2f, 0.4f), new(-2.2f, 0.95f), new(-1, 1.05f), new(2.2f, 1.05f), new(2.2f, 0.4f)], 1.9f, paint);
        // Raised by 0.05, since this body ends at 1.05 and Cabin counts on 1.
        b.Within(new(0, 0.05f, 0), 0, _ => Cabin(b, paint, from: -1.1f, to: 0.5f, DarkGlass.Shade(1.5f)));
        // The body is solid, so a dark mat on top passes for the open bed, and the crate is sunk
        // 0.1 into it to seem to stand inside.
        b.Mat(new(0, 1.05f, 1.35f), 1.6f, 1.5f, Iron);
        b.Within(new(0.3f, 0.95f, 1.4f), 12, _ => b.Crate(colors, dice, 0.7f));
        Nose(b, -2.22f, 1.9f, 0.75f);
        Axles(b, 1.75f, 0.48f, Cream, -1.35f, 1.35f);
    }

    /// <param name="load">Stands on the middle of the bed.</param>
    static Piece Truck(Color paint, Model load) => new Piece((b, colors, dice) =>
    {
        // The frame ends at height 1 and at z 3.4; the cab takes the part in front of z -1.1.
        b.Stand(new(0, 0.55f, 0.2f), new(2.2f, 0.45f, 6.4f), Iron);
        b.Stand(new(0, 0.6f, -2.85f), new(1.9f, 0.95f, 1.2f), paint, 0.88f);
        b.Stand(new(0, 0.6f, -1.75f), new(2.3f, 1.05f, 1.3f), paint);
        b.Stand(new(0, 1.65f, -1.75f), new(2.2f, 0.65f, 1.25f), DarkGlass.Shade(1.5f), 0.9f);
        b.Stand(new(0, 2.3f, -1.72f), new(2.15f, 0.14f, 1.3f), paint, 0.9f);
        Nose(b, -3.45f, 2, 1);
        Axles(b, 2.1f, 0.55f, paint, -2.5f, 1.3f, 2.55f);
        // Moves the origin to the middle of the free bed, so a load needs no knowledge of the
        // truck.
        b.Within(new(0, 1, 1.2f), 0, _ => load(b, colors, dice));
    })
    { Variants = 1 }.Box(2.4f, 2.4f, 6.9f);

    static void BuildBus(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(new(0, 0.4f, 0), new(2.4f, 1.15f, 8), Yellow);
        b.Stand(new(0, 1.55f, 0), new(2.3f, 0.75f, 7.9f), DarkGlass);
        b.Box(new(0, 1.1f, 0), new(2.44f, 0.16f, 8.04f), Iron);
        b.Stand(new(0, 2.3f, 0), new(2.44f, 0.36f, 8.04f), Cream, 0.9f);
        // Seven posts from z -3.9 to 3.9 divide one long block of glass into windows. They are
        // wider than the glass, or they would vanish inside it.
        for (var z = -3.9f; z < 4; z += 1.3f) b.Stand(new(0, 1.55f, z), new(2.38f, 0.75f, 0.18f), Yellow);
        foreach (var end in Sides)
        {
            // 2.66 is the top of the roof, 2.3 plus 0.36; the hatches and the rust lie on it.
            b.Stand(new(0, 2.66f, end * 2), new(0.9f, 0.1f, 0.9f), Steel);
            b.Within(new(end * 0.4f, 2.66f, end * 0.7f), 0, _ => Splash(b, dice, 0.6f, Rust));
        }
        Nose(b, -4.02f, 2.4f, 0.85f);
        Axles(b, 2.2f, 0.52f, Steel, -2.6f, 2.4f);
    }

    static void BuildTractor(MeshBuilder b, Palette colors, Random dice)
    {
        b.Pillow(new(0, 1.2f, -0.7f), new(0.95f, 0.9f, 1.9f), Red, 0.15f, corner: 0.85f);
        b.Stand(new(0, 0.5f, 0), new(0.8f, 0.5f, 2.9f), Iron);
        b.Box(new(0, 1.2f, -1.65f), new(0.6f, 0.55f, 0.06f), Steel);
        b.Cone(new(0.25f, 1.6f, -1), 0.07f, 0.08f, 0.8f, 6, Iron);
        b.Stand(new(0, 1, 0.85f), new(0.65f, 0.3f, 0.6f), Rubber);
        b.Stand(new(0, 1.2f, 1.2f), new(0.65f, 0.65f, 0.12f), Rubber);
        b.Within(new(0, 1.8f, 0.3f), 0, _ => b.Hoop(default, 0.24f, 0.05f, 7, Rubber), pitch: 35);
        foreach (var side in Sides)
        {
            // For both sizes the centre is as high as the radius. The large wheel reaches up to
            // 1.7, and the mudguard at 1.72 just clears it, so a larger wheel needs a higher
            // guard.
            b.Wheel(new(side * 0.82f, 0.85f, 0.8f), 0.85f, 0.5f, Rubber, Yellow);
            b.Wheel(new(side * 0.7f, 0.45f, -1.2f), 0.45f, 0.3f, Rubber, Yellow);
            b.Stand(new(side * 0.75f, 1.72f, 0.85f), new(0.55f, 0.08f, 1), Red);
        }
    }
}
