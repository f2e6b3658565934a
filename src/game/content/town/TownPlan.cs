/*
 * Works out the list of pieces that make up the town, each with its variant, position, turn and
 * scale. Create runs four steps on a private plan: ground and buildings, defences, furnishings,
 * and plants. The steps share two lists: the placements, which are the result, and the circles of
 * ground already taken. Put adds to both without asking whether the ground is free, while Scatter
 * asks first, so planting has to come last. A fixed seed makes every call give the same town.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Game.Content.Maps;
using Game.Content.Maps.NorthPoint;
using static Game.Content.Town.Hillside;
using static Game.Content.Town.TownKit;

namespace Game.Content.Town;

/// <summary>A piece at its place in the town.</summary>
readonly record struct Placement(Piece Piece, int Variant, Vector3 Position, float Yaw, float Scale, byte Tag = 0)
{
    /// <summary>
    /// Scale and turn come before the move, so that both act around the piece's own foot and not
    /// around the town's origin.
    /// </summary>
    public Matrix4x4 Matrix =>
        Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateFromQuaternion(Directions.Yaw(Yaw)) * Matrix4x4.CreateTranslation(Position);
}

/// <summary>Where everything in the town stands.</summary>
sealed class TownPlan
{
    /// <summary>
    /// Ground points hold x and z, so their Y is the model's z. TownLife places the besiegers from
    /// Gate and the guard from Tower, so both follow when these move.
    /// </summary>
    public static readonly Vector2 Gate = new(1, -16.4f), Tower = new(7, -15.2f), Campfire = new(-6, -11.8f);

    static readonly Piece windmill = new Piece((b, colors, dice) => b.WindmillTower(colors, dice))
        .Alive(Ambience.Spinning(b => b.WindmillSails(Colors), new(0, 7.2f, -2.6f), Vector3.UnitZ, 24));

    static readonly Piece autumnOak =
        new((b, colors, dice) => b.Oak(colors with { Leaves = Palette.Autumn.Leaves }, dice)) { Variants = 3 };
    static readonly Piece garland = new((b, colors, _) => b
        .Within(new(-2.1f, 0, 0), 0, _ => b.Lamp(colors))
        .Within(new(2.1f, 0, 0), 0, _ => b.Lamp(colors))
        .Bunting(new(-2.1f, 2.85f, 0), new(2.1f, 2.85f, 0)));

    static readonly Piece tuft = new((b, colors, dice) => b.GrassTuft(colors, dice)) { Variants = 6 };

    readonly List<Placement> placements = [];
    /// <summary>
    /// Circles that Scatter must avoid. They don't keep Put from placing something there.
    /// </summary>
    readonly List<(Vector2 Center, float Radius)> taken = [];
    /// <summary>
    /// Only Scatter draws from this. One draw more or less changes all the planting that comes
    /// after it.
    /// </summary>
    readonly Random dice = new(14);

    TownPlan() { }

    public static IReadOnlyList<Placement> Create()
    {
        var plan = new TownPlan();
        plan.LayGround();
        plan.Fortify();
        plan.Furnish();
        plan.Plant();
        return plan.placements;
    }

    /// <summary>Roughly the ground behind the palisade.</summary>
    static bool IsInside(Vector2 point, float margin = 0) =>
        MathF.Pow(MathF.Abs(point.X) / (23.5f + margin), 3) + MathF.Pow(MathF.Max(-point.Y, 0) / (17 + margin), 3) < 1 && point.Y < 13;

    void LayGround()
    {
        // These models are built in the town's own coordinates, so they stand at the origin
        // without turn or scale.
        Model[] models = [Meadow, Terrace, Crag, Ways.Paving, Ways.Water, Valley.Hills, Valley.City, Valley.Mountains];
        placements.AddRange(models.Select(model => new Placement(new(model), 0, default, 0, 1)));
        // A road is blocked by a circle of half its width around each point of its line.
        foreach (var (width, line) in Ways.Roads) taken.AddRange(line.Select(point => (point, width / 2)));
        taken.AddRange(Ways.Brook.SelectMany(line => line).Select(point => (point, 1.7f)));
        taken.AddRange([(Ways.Pond + Vector2.UnitY, 5.4f), (TownSite.Monument.Ground, 5.4f), (new(Ways.StairsX, 0), 2)]);
        foreach (var site in TownSite.All)
        {
            // The tag passes from the site to the placement here only; whatever Put adds keeps tag
            // 0.
            placements.Add(new(site.Piece(), 0, At(site.Ground.X, site.Ground.Y), site.Yaw, 1, site.Tag));
            // Max is measured in the picture, at half the map's scale, so 1.9 turns it into
            // slightly less than the half width on the ground. The farm's 2.1 becomes a radius of
            // 3.99.
            taken.Add((site.Ground, site.Max.X * 1.9f));
        }
    }

    void Fortify()
    {
        // The first two runs stop 3 units either side of the gate's centre and leave it a gap of
        // 6.
        Palisade(new(-23, 1.6f), new(-23.4f, -7), new(-20, -13.4f), new(-11, -16), Gate - new Vector2(3, 0));
        Palisade(Gate + new Vector2(3, 0), new(12, -16), new(20.5f, -13.6f), new(23.6f, -7), new(23, 1.8f));
        Palisade(new(22.6f, 4.4f), new(21.6f, 10), new(17, 13.4f), new(9, 13.8f), new(-3, 13.2f));
        Put(Defences.Gate, Gate.X, Gate.Y);
        // TownLife adds the same 0.6 to the guard's position; change both together or he no longer
        // stands in the middle of the tower.
        Put(Defences.Tower, Tower.X, Tower.Y + 0.6f, 12);
        Put(Defences.Tower, 21, 5.6f, 20);
        Put(Defences.Tower, -21.2f, -3, 10);
        (float X, float Z, float Yaw)[] spikes = [(-4, -18.6f, -8), (6.4f, -18.6f, 10), (-13, -17.8f, 8), (15, -17.6f, -14)];
        foreach (var (x, z, yaw) in spikes) Put(Defences.Spikes, x, z, yaw);
    }

    void Palisade(params Vector2[] through)
    {
        var line = Paths.Smooth(through, 0.56f);
        for (var i = 0; i < line.Length; i++)
        {
            Put(Defences.Stake, line[i].X, line[i].Y, room: 0.4f);
            // The last stake has no successor, so its direction is zero and it fails the test for
            // a patch below.
            var along = line[Math.Min(i + 1, line.Length - 1)] - line[i];
            // Stakes 6, 17, 28 and so on get a patch, but only where the line runs towards +x. The
            // rear run goes the other way and gets none. Taking off 90 degrees turns the patch
            // from facing along the wall to facing across it.
            if (i % 11 == 6 && along.X > 0.3f) Put(Defences.Patch, line[i].X, line[i].Y, GroundPose.YawOf(along) - 90, room: 0);
        }
    }

    void Furnish()
    {
        Put(Yard.Campfire, Campfire.X, Campfire.Y, room: 2);
        Put(Yard.Log, -7.8f, -11.2f, 20);
        Put(Yard.HayBale, -10.6f, -2.4f, 60, 0.7f);
        Put(Wildlife.Hens, -11.2f, -9.6f, scale: 1.3f);
        Put(Yard.VegetableBed, 17.6f, -1.6f, 15, room: 2);
        Put(Pieces.AppleTree, 20.4f, -1, room: 1.5f);
        Put(Pieces.CrateStack, -1.6f, 0.4f, 12);
        Put(Pieces.Barrel, 0.4f, 0.2f);
        Put(Pieces.Barrel, 1.3f, 0.7f);
        Put(Yard.DrumStack, 6.6f, 8.4f, 20);
        Put(Pieces.CrateStack, -8, 9.6f, -10);
        Put(Yard.Firewood, 14.8f, 0.4f, 10);
        // The remainders break up the row: the four stand at x -11.6, -10.6, -10.6 and -9.6, with
        // z -13.6, -12.9, -12.2 and -13.6.
        for (var i = 0; i < 4; i++) Put(Wildlife.Pumpkin, -11.6f + i * 0.5f + i % 2 * 0.5f, -13.6f + i % 3 * 0.7f, scale: 1.2f, room: 0.5f);
        Put(garland, Ways.StairsX, 4.1f, room: 2);
        Put(Ways.Falls, 0, 0, room: 0);

        Put(windmill, 28.5f, 7, 18, 0.72f, 4);
        Put(Wildlife.Sheep, 26, 4.2f, 70);
        Put(Wildlife.Ducks, Ways.Pond.X, Ways.Pond.Y, room: 0);
        Put(TownLife.Birds, 8, 13, room: 0);
        for (var i = 0; i < 7; i++)
        {
            // Seven clumps follow an ellipse from 70 to 268 degrees, and the rest of the shore
            // stays open.
            var shore = Ways.Pond + GroundPose.Heading(70 + i * 33) * new Vector2(4.4f, 4.2f);
            Put(Pieces.Reeds, shore.X, shore.Y, scale: 1.2f, room: 0);
        }
        Put(Vehicles.Bus, 28.6f, -11, 62, 0.95f, 4.5f);
        Put(Vehicles.Wreck, 10.6f, -21.6f, 118, room: 2.6f);
        Put(Vehicles.Pickup, -21.5f, -19.4f, -65, room: 2.6f);
        Put(Yard.TyreStack, -8.2f, -18.8f, scale: 0.7f);
        Put(Yard.OilDrum, 8.6f, -18.4f);
        // Keeps ground free that no piece claims, such as that before the gate, where the
        // besiegers stand.
        taken.AddRange([(new(1, -20), 4.5f), (new(27, -4), 2.5f)]);
    }

    void Plant()
    {
        // Trees stay far enough from the front of the palisade that their crowns do not hide the town.
        bool IsWood(Vector2 p) =>
            !IsInside(p, p.Y < -6 ? 8 : 2) && (p.Y < 9 || p.X < -12 || p.X > 33) && (p.Y > -12 || MathF.Abs(p.X - 2) > 13);
        // A kind listed more often grows more often: five in eight are pines. The term with X
        // lowers the bar towards the sides, so the wood thickens there.
        Scatter(2.7f, 1.3f, 0.85f, 1.35f, p => IsWood(p) && Noise.Smooth(p / 9, 3) + MathF.Abs(p.X) / 90 > 0.55f,
            Pieces.Pine, Pieces.Pine, Pieces.Pine, Pieces.Pine, Pieces.Pine, Pieces.Oak, Pieces.Oak, autumnOak);
        Scatter(2.2f, 0.8f, 0.6f, 1,
            p => p.Y > 9 && MathF.Abs(p.X) > 7 && (p.X is > -12 and < 0 || Noise.At(p, 2) > 0.6f), Pieces.Pine, Pieces.Pine, Pieces.Oak);
        // Shrubs follow a strip 0.9 to 2.3 units in front of the terrace's edge; elsewhere they
        // are scattered, and more thinly inside the palisade.
        Scatter(1.7f, 0.5f, 0.6f, 1.1f,
            p => MathF.Abs(p.Y - TerraceEdge(p.X) + 1.6f) < 0.7f || Noise.At(p, 4) > (IsInside(p) ? 0.93f : 0.84f), Wildlife.Shrub);
        Scatter(4.5f, 0.6f, 0.4f, 1.1f, p => !IsInside(p, 1) && Noise.At(p, 5) > 0.5f, Pieces.Rock, Pieces.Rock, Pieces.Stump);
        Scatter(1.3f, 0.2f, 0.7f, 1, p => Noise.Smooth(p / 4, 8) > 0.66f, Pieces.Flowers, Pieces.Flowers, Pieces.Flowers, Wildlife.Lupins);
        Scatter(1.1f, 0, 0.8f, 1.4f, p => Noise.Smooth(p / 3, 9) > 0.42f, tuft);
    }

    void Put(Piece piece, float x, float z, float yaw = 0, float scale = 1, float room = 1)
    {
        // The variant comes from the position and not from the dice, so adding a piece by hand
        // leaves the planting's draws alone.
        var variant = (int)(Noise.At(new(x, z), 1) * piece.Variants);
        placements.Add(new(piece, variant, At(x, z), yaw, scale));
        if (room > 0) taken.Add((new(x, z), room));
    }

    /// <summary>Plants pieces on a jittered grid, where the ground is level and free. They do not take ground from each other.</summary>
    void Scatter(float spacing, float room, float smallest, float largest, Func<Vector2, bool> grows, params Piece[] kinds)
    {
        // The dice are thrown once for the grid and three times for each piece that is planted,
        // never for a rejected point. Newly taken ground therefore also changes plants far away
        // from it.
        foreach (var point in Noise.Points(new(-HalfWidth, Front - 2), new(HalfWidth, 28), spacing, dice.Next(1000)))
            if (grows(point) && IsLevel(point, 0.9f) && IsFree(point, room))
                Put(kinds[dice.Next(kinds.Length)], point.X, point.Y, dice.Next(360), dice.Between(smallest, largest), room: 0);
    }

    /// <summary>
    /// Has the runtime optimise this fully from its first call, since it compares many grid points
    /// with the whole list.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    bool IsFree(Vector2 point, float room)
    {
        foreach (var (center, radius) in taken)
            if (Vector2.Distance(center, point) < radius + room) return false;
        return true;
    }
}
