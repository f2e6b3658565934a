/*
 * Models the vehicles as pieces assembled from shared parts. Truck joins a Chassis to any body
 * passed as a Model, Bus takes optional marks in the same form, and the tank and snowcat both
 * stand on Tracks. The part methods extend MeshBuilder and return it, so that they can be chained.
 * Sizes are written out by hand and parts rest on one another, so a changed height has to be
 * carried upwards through the parts above it.
 */
using System.Numerics;
using static Game.Content.Maps.Siberia.Paints;

namespace Game.Content.Maps.Siberia;

/// <summary>Lorries, buses, cars and tracked machines. Each drives towards -z.</summary>
static class Vehicles
{
    /// <summary>
    /// Canvas and Tipper are passed as they are, because they already have the shape of a Model;
    /// Cistern is called first, since it needs a paint and returns the Model.
    /// </summary>
    public static readonly Piece ArmyTruck = Truck(Olive, Canvas);
    public static readonly Piece Tanker = Truck(Blue, Cistern(Orange));
    public static readonly Piece CoalTruck = Truck(Orange, Tipper);
    public static readonly Piece Van = new Piece(BuildVan) { Variants = 6 }.Box(2, 2, 4);
    /// <summary>
    /// The turret's foot at 1.3 is the height of the hull's deck in TankHull, so the two change
    /// together.
    /// </summary>
    public static readonly Piece Tank = new Piece((b, _, dice) => b.TankHull(Olive, dice).Turret(new(0, 1.3f, 0), Olive, dice))
        .Box(3, 2, 5);
    public static readonly Piece Snowmobile = new Piece(BuildSnowmobile) { Variants = 4 }.Box(1, 0.9f, 2.4f);
    /// <summary>
    /// The box is moved forward to take in the blade at z -2.4: it runs from -2.7 to 1.9, where the
    /// tracks end.
    /// </summary>
    public static readonly Piece Snowcat = new Piece(BuildSnowcat).Box(3, 2.3f, 4.6f, z: -0.4f);

    public static Piece Truck(Color paint, Model body) => new Piece((b, colors, dice) =>
    {
        b.Chassis(dice.Vary(paint), dice);
        // The body gets its own origin just above the frame, whose top is at 1.02, and behind the
        // cab. A body 3.7 long starts at z -0.6, where the cab ends, so a longer one would run
        // into it.
        b.Within(new(0, 1.05f, 1.25f), 0, _ => body(b, colors, dice));
    }).Box(2.3f, 2.3f, 6.2f);

    public static Piece Bus(Color paint, Color band, Model? marks = null) => new Piece((b, colors, dice) =>
    {
        b.Pillow(new(0, 1.5f, 0), new(2.4f, 2.1f, 7.4f), paint, 0.1f, 0.95f, 0.92f).Stand(new(0, 0.95f, 0), new(2.42f, 0.3f, 7.1f), band);
        // Six windows stand 1.1 apart from z -2.7 to 2.8, and on average one in four is dark.
        for (var i = 0; i < 6; i++) b.Stand(new(0, 1.5f, i * 1.1f - 2.7f), new(2.39f, 0.68f, 0.88f), dice.Next(4) == 0 ? Coal : Pane);
        // A single long slab through the body supplies both the windscreen and the rear window.
        b.Stand(new(0, 1.45f, 0), new(1.95f, 0.8f, 7.3f), Pane).Stand(new(0, 0.45f, 0), new(2.3f, 0.22f, 7.6f), Iron);
        b.Paired(_ => b.Box(new(0.8f, 0.95f, -3.68f), new(0.3f, 0.26f, 0.1f), Cream)).Axles(0.5f, 1.05f, -2.3f, 2.2f);
        b.Stand(new(0, 2.55f, -2.4f), new(0.9f, 0.1f, 0.8f), band).SnowCap(new(0.1f, 2.54f, 2), 1.7f, 2.6f, dice);
        // Marks are drawn last and in the bus's own coordinates, with no shift such as Truck gives
        // its body; null leaves the bus plain.
        marks?.Invoke(b, colors, dice);
    }).Box(2.4f, 2.5f, 7.4f);

    public static Model Cistern(Color paint) => (b, _, dice) => b
        .Rod(new(0, 0.75f, -1.75f), new(0, 0.75f, 1.8f), 0.95f, paint, 10)
        .Rod(new(0, 0.75f, -0.25f), new(0, 0.75f, 0.25f), 0.97f, Cream, 10)
        .Cone(new(0, 1.6f, -1), 0.35f, 0.35f, 0.25f, 7, Iron)
        .SnowCap(new(0, 1.6f, 1), 0.8f, 1.4f, dice);

    public static void Canvas(MeshBuilder b, Palette colors, Random dice)
    {
        b.CladBox(default, new(2.3f, 0.55f, 3.7f), new(Olive.Shade(0.85f), Pattern.Planks), dice);
        b.Pillow(new(0, 1, 0), new(2.25f, 1.3f, 3.65f), Khaki, 0.2f, 0.92f, 0.9f)
            .SnowCap(new(0, 1.64f, dice.Between(-0.6f, 0.6f)), 1.3f, 1.8f, dice);
        // The three hoops are 2.3 wide against the cover's 2.25, so they show as ribs through the
        // cloth.
        for (var i = -1; i <= 1; i++) b.Stand(new(0, 0.55f, i * 1.15f), new(2.3f, 1.12f, 0.09f), Khaki.Shade(0.75f), 0.82f);
    }

    /// <summary>
    /// The coal starts at height 1, the top of the side walls, and has their width and length, so
    /// the three sizes belong together.
    /// </summary>
    public static void Tipper(MeshBuilder b, Palette colors, Random dice) => b
        .CladBox(default, new(2.3f, 1, 3.6f), new(Steel, Pattern.Boards), dice)
        .Mound(new(0, 1, 0), new(2.3f, 0.7f, 3.6f), Coal, dice);

    /// <summary>A lorry without a body: frame, bonnet, cab and wheels.</summary>
    public static MeshBuilder Chassis(this MeshBuilder b, Color paint, Random dice)
    {
        b.Paired(_ => b.Stand(new(0.5f, 0.7f, 0), new(0.22f, 0.32f, 6.1f), Iron)).Axles(0.56f, 0.95f, -2.2f, 1, 2.2f);
        b.Stand(new(0, 0.9f, -2.35f), new(1.5f, 0.8f, 1.4f), paint, 0.9f).Stand(new(0, 0.65f, -3.1f), new(2.3f, 0.24f, 0.2f), Iron);
        // The cab is stacked from the ground up: paint from 0.9 to 1.75, glass to 2.3, roof to
        // 2.42, and the snow on top of that.
        b.Stand(new(0, 0.9f, -1.2f), new(2.1f, 0.85f, 1.25f), paint).Stand(new(0, 1.75f, -1.2f), new(2, 0.55f, 1.2f), Pane, 0.9f);
        b.Stand(new(0, 2.3f, -1.2f), new(1.95f, 0.12f, 1.2f), paint).Panel(new(0, 1.25f, -3.06f), 0.9f, 0.55f, Coal);
        return b.SnowCap(new(0.15f, 2.42f, -1.15f), 1.2f, 0.8f, dice).Paired(_ => b
            .Stand(new(0.95f, 1.12f, -2.3f), new(0.5f, 0.14f, 1.4f), paint.Shade(0.85f))
            .Stand(new(0.93f, 1.75f, -1.74f), new(0.12f, 0.56f, 0.12f), paint)
            .Box(new(0.92f, 1.38f, -2.85f), new(0.26f), Cream));
    }

    /// <summary>
    /// The radius also serves as the height of the hub, so the wheels touch the ground at any size.
    /// Each position is the z of one axle, and Paired supplies the opposite wheel.
    /// </summary>
    public static MeshBuilder Axles(this MeshBuilder b, float radius, float halfTrack, params float[] positions) => b.Paired(_ =>
    {
        foreach (var z in positions) b.Wheel(new(halfTrack, radius, z), radius, 0.4f, Rubber, Steel);
    });

    /// <summary>
    /// Draws one track around its own centre line and mirrors it to the other side. The length has
    /// to be more than 1, or the two bottom corners, each set in by 0.5, would meet or cross.
    /// </summary>
    public static MeshBuilder Tracks(this MeshBuilder b, float halfTrack, float length) =>
        b.Paired(_ => b.Within(new(halfTrack, 0, 0), 0, _ =>
    {
        var end = length / 2;
        b.Profile([new(0.5f - end, 0), new(-end, 0.55f), new(0.2f - end, 0.85f), new(end - 0.2f, 0.85f), new(end, 0.55f),
            new(end - 0.5f, 0)],
            0.65f, Rubber, Iron);
        // The number of road wheels follows from the length: the tank's 5 gives five wheels from z
        // -1.7 to 1.7, the snowcat's 3.8 gives three from -1.1 to 0.6. They reach out to 0.36,
        // just past the track's half width.
        for (var z = 0.8f - end; z < end - 0.5f; z += 0.85f) b.Rod(new(0, 0.42f, z), new(0.36f, 0.42f, z), 0.34f, Steel, 7);
    }));

    public static MeshBuilder TankHull(this MeshBuilder b, Color paint, Random dice)
    {
        b.Tracks(1.17f, 5).Profile([new(-2.2f, 0.4f), new(-2.5f, 0.8f), new(-1.4f, 1.3f), new(2.2f, 1.3f), new(2.4f, 0.5f)], 2.1f, paint);
        b.Paired(_ => b
            .Stand(new(1.2f, 0.88f, 0), new(0.66f, 0.1f, 4.3f), paint.Shade(0.85f))
            .Rod(new(1.2f, 1.2f, 0.9f), new(1.2f, 1.2f, 2), 0.26f, paint.Shade(1.15f)));
        // The four grille bars, at z 1.35 to 2.01, lie on the flat part of the deck, which ends at
        // 2.2.
        for (var i = 0; i < 4; i++) b.Mat(new(0, 1.3f, 1.35f + i * 0.22f), 1.4f, 0.11f, Iron);
        // The dark disc is narrower than the turret's foot, 0.85 against 1.1, so it shows only on
        // a hull left without a turret.
        return b.Disc(new(0, 1.31f, 0), 0.85f, 10, Coal);
    }

    /// <summary>
    /// Everything is drawn inside one turned frame, so hatch, star and gun swing together, up to 25
    /// degrees to either side of straight ahead.
    /// </summary>
    public static MeshBuilder Turret(this MeshBuilder b, Vector3 foot, Color paint, Random dice) =>
        b.Within(foot, dice.Between(-25, 25), _ => b
        .Cone(default, 1.1f, 0.75f, 0.7f, 9, paint.Shade(1.1f))
        .Cone(new(0.35f, 0.7f, 0.25f), 0.3f, 0.28f, 0.14f, 7, paint.Shade(0.8f))
        .Lying(new(-0.22f, 0.7f, -0.12f), _ => b.Star(default, 0.4f, Red))
        .Rod(new(0, 0.38f, -0.8f), new(0, 0.55f, -3.6f), 0.15f, paint, 6, 0.11f)
        .Rod(new(0, 0.53f, -3.3f), new(0, 0.56f, -3.7f), 0.17f, Iron));

    static void BuildVan(MeshBuilder b, Palette colors, Random dice)
    {
        var paint = dice.Any([Teal, Khaki, Red, Blue, Olive]);
        b.Pillow(new(0, 1.2f, 0), new(2, 1.65f, 4), paint, 0.16f, 0.93f, 0.85f).Axles(0.42f, 0.85f, -1.15f, 1.2f);
        for (var i = -1; i <= 1; i++) b.Stand(new(0, 1.25f, i * 1.05f - 0.1f), new(1.96f, 0.48f, 0.8f), Pane);
        b.Stand(new(0, 1.22f, 0), new(1.5f, 0.52f, 3.92f), Pane).Stand(new(0, 0.4f, 0), new(1.9f, 0.16f, 4.2f), Iron);
        b.Paired(_ => b.Box(new(0.6f, 0.9f, -1.97f), new(0.28f, 0.28f, 0.1f), Cream)).SnowCap(new(0, 2, 0.4f), 1.3f, 2.2f, dice);
    }

    static void BuildSnowmobile(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(new(0, 0, 0.45f), new(0.6f, 0.35f, 1.5f), Rubber)
        .Profile([new(-1.1f, 0.25f), new(-0.9f, 0.55f), new(-0.2f, 0.78f), new(0, 0.5f), new(1.2f, 0.5f), new(1.2f, 0.3f)], 0.8f,
            dice.Any(Bright))
        .Pillow(new(0, 0.6f, 0.55f), new(0.5f, 0.22f, 1.1f), Coal)
        .Box(new(0, 0.9f, -0.3f), new(0.65f, 0.35f, 0.05f), Ice)
        .Paired(_ => b.Stand(new(0.5f, 0, -0.85f), new(0.18f, 0.08f, 1.3f), Iron));

    /// <summary>
    /// Body, cab, roof and lamp stand on one another at 0.6, 1.4, 2.15 and 2.29. Blade and pushed
    /// snow share one frame turned by 8 degrees, which keeps the heap against the slanted blade.
    /// </summary>
    static void BuildSnowcat(MeshBuilder b, Palette colors, Random dice) => b
        .Tracks(1.15f, 3.8f)
        .Stand(new(0, 0.6f, 0), new(2, 0.8f, 3.4f), Red)
        .Stand(new(0, 1.4f, -0.6f), new(1.9f, 0.75f, 1.9f), Pane, 0.88f)
        .Stand(new(0, 2.15f, -0.6f), new(1.85f, 0.14f, 1.85f), Red)
        .Stand(new(0, 1.4f, 1), new(1.4f, 0.35f, 1), Iron)
        .Glowing(1, _ => b.Cone(new(0, 2.29f, -0.6f), 0.18f, 0.14f, 0.22f, 6, Orange))
        .Within(new(0, 0, -2.4f), 8, _ => b.Stand(default, new(3.4f, 0.9f, 0.2f), Yellow)
            .Mound(new(0, 0, -0.5f), new(3.4f, 0.4f, 1), Snow, dice));
}
