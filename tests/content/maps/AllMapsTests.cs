/*
 * Loads each map listed in MapPlans.Ids as a real scene and searches it for faults that would
 * spoil play, then checks that laying a design out twice gives the same result. The rules do not
 * assert: each returns positions with a text, Check turns these into lines of the shared fault
 * list, and a single assertion at the end shows them all. The rules read the design field, the
 * loaded navigation grid and the physics, so the design must be set and the scene loaded before
 * Check runs.
 */
using System.Numerics;
using Game.Battle.Render;
using Game.Content;
using Game.Content.Maps;
using GameEngine;

namespace Tests.Content;

/// <summary>What every map must keep to. A failure lists each fault with its position, for `./gallery map NAME --at X,Z`.</summary>
public sealed class AllMapsTests : EngineTest
{
    const float FarthestFromCover = 12;

    /// <summary>
    /// Filled by Check across all rules, so that one run shows the faults of every rule and not
    /// just those of the first that fails.
    /// </summary>
    readonly List<string> faults = [];
    MapDesign design = null!;

    public static TheoryData<string> Ids => [.. MapPlans.Ids];

    /// <summary>
    /// Read anew on each use, because the grid belongs to the scene that is loaded at the moment.
    /// </summary>
    static NavGrid Grid => Navigation.Grid!;

    [Theory]
    [MemberData(nameof(Ids))]
    public void A_map_is_fit_to_play_on(string id)
    {
        design = MapPlans.FindDesign(id)!;
        MapScene.Register();
        Finish(Scenes.LoadAsync(MapDef.GetSceneType(id).ToString()));
        GameLoop.Step();

        // Most rules are lazy sequences and do their work only when Check lists them, which has to
        // happen while the scene is still loaded.
        Check(PointsAreReachable, CoverIsNear, SolidsAreLowOrCover, SolidsAreSeen, DoorsAreOpen, NobodyCanLeave, BothSidesAreTheSame,
            GroundHasNoHoles);
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Theory]
    [MemberData(nameof(Ids))]
    public void A_map_is_the_same_each_time_it_is_made(string id)
    {
        design = MapPlans.FindDesign(id)!;
        // Outline and IsSymmetrical are no constructor arguments and must be copied by hand. A
        // further property that shapes the layout would have to be added here, or the two designs
        // would differ for that reason alone.
        var again = new MapDesign(id, design.Size, design.Colors, design.Mood, design.LayOut)
        {
            Outline = design.Outline, IsSymmetrical = design.IsSymmetrical,
        };
        Assert.Equal(design.Blueprint.Colliders, again.Blueprint.Colliders);
        Assert.Equal(design.Plan.Loot, again.Plan.Loot);
    }

    void Check(params Func<IEnumerable<(Vector2 At, string What)>>[] rules)
    {
        // Keeps one broken rule from burying the others: of 15 faults, 12 are listed and a last
        // line says "and 3 more of this kind".
        const int mostForEachRule = 12;
        foreach (var rule in rules)
        {
            var found = rule().ToList();
            faults.AddRange(found.Take(mostForEachRule).Select(fault =>
                $"{fault.At.X:0.#},{fault.At.Y:0.#}{Where(fault.At)}: {fault.What}"));
            if (found.Count > mostForEachRule) faults.Add($"and {found.Count - mostForEachRule} more of this kind");
        }
    }

    /// <summary>
    /// Adds the place's name and the offset from its centre, which is how a layout written around
    /// that centre can be searched for the culprit. Outside all places it adds nothing.
    /// </summary>
    string Where(Vector2 point) => design.Plan.PlaceAt(point) is { } place
        ? $" ({place.Name.Replace('\n', ' ')} {point.X - place.Center.X:0.#},{point.Y - place.Center.Y:0.#})"
        : "";

    /// <summary>
    /// Samples one spot for each square unit. The remainder gives the column and the whole division
    /// the row; with a size of 60 the spots run from -29.75 to 29.25 on both axes.
    /// </summary>
    IEnumerable<Vector2> WalkableSpots() =>
        from i in Enumerable.Range(0, design.Size * design.Size)
        let spot = new Vector2(i % design.Size, i / design.Size) - new Vector2(design.Size / 2f - 0.25f)
        where Grid.IsWalkable(spot.AtHeight())
        select spot;

    /// <summary>The grid keeps only the largest connected area, so what is walkable on it can be reached from all the rest.</summary>
    IEnumerable<(Vector2, string)> PointsAreReachable()
    {
        var plan = design.Plan;
        (string Kind, IReadOnlyList<Vector2> Points)[] lists =
        [
            ("landing", plan.Landings), ("loot", plan.Loot), ("chest", plan.Chests), ("air drop", plan.AirDrops), ("zombie", plan.Zombies),
            ("last circle", plan.FinalCircles), ("base", plan.Arena?.Bases ?? []), ("duel", plan.Arena?.DuelPoints ?? []),
        ];
        foreach (var (kind, points) in lists)
            foreach (var point in points.Where(point => !Grid.IsWalkable(point.AtHeight())))
                yield return (point, $"a {kind} point cannot be reached");
        // Leaving here also skips the check for loot in each place, while the reachability of the
        // points has already been tested.
        if (design.Id == MapPlans.Tutorial) yield break; // its battle is scripted and draws no points
        // Only the first six kinds are required, since bases and duel points exist only in a plan
        // with an arena. A lack has no position of its own and is reported at 0,0, so a new
        // required kind must be put before "base".
        foreach (var (kind, _) in lists[..6].Where(list => list.Points.Count < 2)) yield return (default, $"the plan lacks {kind} points");
        foreach (var place in plan.Places.Where(place => !plan.Loot.Any(point => plan.PlaceAt(point) == place)))
            yield return (place.Center, "the place has no loot: is it closed off?");
    }

    IEnumerable<(Vector2, string)> CoverIsNear()
    {
        var cover = design.Blueprint.Cover.Select(block => Region.Under(block)).ToList();
        // The region that covered the previous spot is tried first, as neighbouring spots often
        // share it, which saves a search through the whole list. It need not be the closest one. A
        // map without any cover throws here instead of reporting a fault.
        var (nearest, reported) = (cover[0], new List<Vector2>());
        foreach (var spot in WalkableSpots())
        {
            bool Covers(Region region) => region.IsNear(spot, FarthestFromCover) && region.Distance(spot) <= FarthestFromCover;
            // A bare area gives one fault for about every 10 units, not one for each spot in it.
            if (Covers(nearest) || reported.Any(other => Vector2.Distance(other, spot) < 10)) continue;
            if (cover.Find(Covers) is { } found) nearest = found;
            else reported.Add(spot);
        }
        return reported.Select(spot => (spot, $"no cover within {FarthestFromCover}"));
    }

    /// <summary>
    /// Heights from LowLimit up to, but not including, CoverHeight are faults. Each name is
    /// reported once, at the first solid that bears it.
    /// </summary>
    IEnumerable<(Vector2, string)> SolidsAreLowOrCover() => design.Blueprint.Solids
        .Where(solid => solid.Block.Size.Y is >= Piece.LowLimit and < Piece.CoverHeight)
        .DistinctBy(solid => solid.Name)
        .Select(solid => (solid.Block.Middle.Flat(), $"{solid.Name} is {solid.Block.Size.Y:0.##} high: it only looks like cover"));

    /// <summary>
    /// Compares what stops shots with what is drawn: a piece with a solid of at least CoverHeight
    /// must have a mesh that reaches 1.5. Pieces made of parts are passed over. The first placement
    /// of each model stands for the others, as duplicates go before the mesh is measured.
    /// </summary>
    IEnumerable<(Vector2, string)> SolidsAreSeen() => design.Blueprint.Placements
        .Where(placement => placement.Piece.Solids.Any(solid => solid.Size.Y >= Piece.CoverHeight) && placement.Piece.Parts.Length == 0)
        .DistinctBy(placement => placement.Piece.Model)
        .Where(placement => design.Scenery.MeshOf(placement).Max.Y < 1.5f)
        .Select(placement => (placement.Pose.Position, $"{placement.Piece.Name} stops shots above its model"));

    /// <summary>
    /// Treats each clearing of a roofed piece as a door and asks for a straight walk through its
    /// middle, from 1.2 on one side to 1.2 on the other. Buildings placed outside the outline are
    /// ignored.
    /// </summary>
    IEnumerable<(Vector2, string)> DoorsAreOpen() =>
        from placement in design.Blueprint.Placements
        where placement.Piece.Roof != null && design.Outline.Contains(placement.Pose.Position)
        from clearing in placement.Piece.Clearings
        let door = placement.Pose.Apply(clearing, placement.Scale)
        let through = Directions.OnGround(door.Yaw) * 1.2f
        where !Grid.IsStraight(door.Middle - through, door.Middle + through)
        select (door.Middle.Flat(), $"a door of {placement.Piece.Name} is blocked");

    IEnumerable<(Vector2, string)> NobodyCanLeave()
    {
        var outline = Paths.Divide(design.Outline.Closed(), 0.5f);
        // At each point of the outline a line is cast across the border at height 1, in both
        // directions. A wall hit from either side is enough, so only a point where both casts miss
        // is a gap.
        var gaps = outline.Where((point, i) =>
        {
            var across = Paths.Right(outline, i);
            Vector3 one = (point - across).AtHeight(1), other = (point + across).AtHeight(1);
            return !Physics.CastLine(one, other, BattleLayers.WallsMask) && !Physics.CastLine(other, one, BattleLayers.WallsMask);
        });
        // The second half of the rule looks at the result instead of the walls: no walkable spot
        // may lie beyond the outline or in water, however it came to be connected.
        var strays = WalkableSpots().Where(spot => !design.Outline.Contains(spot) || design.Blueprint.Ground.At(spot).HasFlag(Use.Water));
        return gaps.Select(point => (point, "the border has a gap"))
            .Concat(strays.Select(spot => (spot, "walkable, but outside or in water")));
    }

    /// <summary>Ground is left out where paving or a floor hides it, and must be there everywhere else.</summary>
    IEnumerable<(Vector2, string)> GroundHasNoHoles()
    {
        // The samples lie off the whole numbers, on which many edges run.
        var offset = new Vector2(0.3713f, 0.6171f);
        // Floors count as ground because the ground mesh may be left out beneath them. Their
        // meshes need the placement's matrix, while the ground is already in map coordinates and
        // gets the identity.
        var floors = design.Blueprint.Placements.Where(placement => placement.Piece.HasFloor)
            .Select(placement => (Mesh: design.Scenery.MeshOf(placement), placement.Matrix));
        var covered = new HashSet<(int, int)>();
        foreach (var (mesh, matrix) in design.Scenery.Ground.Select(mesh => (mesh, Matrix4x4.Identity)).Concat(floors))
            for (var i = 0; i < mesh.TriangleCount; i++)
            {
                var (a, b, c, _) = mesh.Triangle(i);
                // Subtracting the offset moves the sample points onto whole numbers, so the loops
                // can step through integers. A corner at x = 3.2 becomes 2.83, and the first
                // column tested is 3, which stands for 3.3713 on the map.
                var face = new Region([.. new[] { a, b, c }.Select(corner => Vector3.Transform(corner, matrix).Flat() - offset)]);
                for (var x = (int)MathF.Ceiling(face.Min.X); x <= face.Max.X; x++)
                    for (var z = (int)MathF.Ceiling(face.Min.Y); z <= face.Max.Y; z++)
                        if (face.Contains(new(x, z))) covered.Add((x, z));
            }
        // For a size of 60 the steps are -30 to 29, which with the offset added stay within the
        // map's edges.
        var steps = Enumerable.Range(-(int)design.Size / 2, (int)design.Size).ToArray();
        return steps.SelectMany(x => steps.Where(z => !covered.Contains((x, z))).Select(z => (new Vector2(x, z) + offset, "no ground")));
    }

    IEnumerable<(Vector2, string)> BothSidesAreTheSame()
    {
        if (design.Plan.Arena == null) return [];
        // Distance is negative inside the outline, so only blocks whose middle lies more than 1
        // inside are compared; those along the border need no twin.
        var blocks = design.Blueprint.Solids.Select(solid => solid.Block).Concat(design.Blueprint.Cover).Distinct()
            .Where(block => design.Outline.Distance(block.Middle.Flat()) < -1)
            .ToList();
        // The twin lies opposite through the map's centre: a block at 5,3 needs one of equal size
        // at -5,-3. A block in the very centre is its own twin. The turn of the blocks is not
        // compared.
        bool HasTwin(Block block) => blocks.Any(other =>
            Vector2.Distance(other.Middle.Flat(), -block.Middle.Flat()) < 0.05f && Vector3.Distance(other.Size, block.Size) < 0.05f);
        var plan = design.Plan;
        // Points must be mirrored exactly and within their own list, so a chest does not answer
        // for loot; blocks are allowed 0.05.
        var points = new[] { plan.Loot, plan.Chests, plan.AirDrops, plan.Zombies }.SelectMany(list => list.Where(p => !list.Contains(-p)));
        return blocks.Where(block => !HasTwin(block)).Select(block => block.Middle.Flat()).Concat(points)
            .Select(point => (point, "the other side has no twin of this"));
    }
}
