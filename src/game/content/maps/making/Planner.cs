using System.Numerics;

namespace Game.Content.Maps;

/// <summary>Computes the points of a map's plan from its blueprint, on a navigation grid like the one that the battle bakes.</summary>
sealed class Planner(Blueprint map)
{
    /// <summary>A zombie notices a player from 9 away.</summary>
    const float LandingGap = 11;

    /// <summary>Small maps keep their points closer together.</summary>
    readonly float closeness = map.Design.Size < 150 ? 0.55f : 1;

    readonly NavGrid grid = NavGrid.Bake(map.Colliders.Select(block => (block.Middle, block.Size, block.Yaw, block.IsRound)));

    public MapPlan Plan()
    {
        var spots = Spots();
        var zombies = Zombies(spots);
        var starts = map.Arena is { } arena ? arena.Bases.Concat(arena.DuelPoints).ToList() : [];
        zombies.RemoveAll(zombie => IsNear(starts, zombie, LandingGap));
        var inner = spots.Where(spot => spot.Point.Length() < map.Design.Size * 0.36f).ToList();
        var chests = Spread(spots.Where(spot => spot.IsAtHeart && IsSeen(spot) && IsClear(spot.Point, 1.3f)), _ => 21 * closeness);
        var drops =
            Spread(inner.Where(spot => spot.IsOpen && IsClear(spot.Point, 2.5f) && !IsNear(chests, spot.Point, 4)), _ => 26 * closeness);
        List<Vector2> boxes = [.. chests, .. drops];
        return new()
        {
            Id = map.Design.Id,
            Size = map.Design.Size,
            Places = [.. map.Places.Select(entry => entry.Place)],
            Arena = map.Arena,
            Zombies = zombies,
            Chests = chests,
            AirDrops = drops,
            Loot = Spread(spots.Where(spot => IsSeen(spot) && !IsNear(boxes, spot.Point, 2)), LootSpacing),
            Landings = Spread(spots.Where(spot => spot.IsOpen && !IsNear(zombies, spot.Point, LandingGap)), _ => 15 * closeness),
            FinalCircles = Spread(inner.Where(spot => spot.IsOpen && HasRoomForLastFight(spot.Point)), _ => 20 * closeness),
        };
    }

    /// <summary>A walkable point with room for a heap of items.</summary>
    sealed record Spot(Vector2 Point, Use Use, MapPlace? Place)
    {
        public bool IsIndoors => Use.HasFlag(Use.Indoors);
        public bool IsOpen => (Use & (Use.Indoors | Use.Screened | Use.Bush)) == 0;

        /// <summary>It lies well within a place.</summary>
        public bool IsAtHeart => Place != null && Vector2.Distance(Point, Place.Center) < Place.Radius * 0.8f;
    }

    /// <summary>All candidates, shuffled, with those indoors first: rooms are small, and each should get its share.</summary>
    List<Spot> Spots()
    {
        var outline = map.Design.Outline;
        var places = map.Places.Select(entry => entry.Place).ToList();
        return
        [
            .. Noise.Points(outline.Min, outline.Max, 1.5f, 1)
                .Where(point => point.Length() > 2 && IsClear(point, 0.5f) && (!map.Design.IsSymmetrical || IsClear(-point, 0.5f)))
                .Select(point => new Spot(point, map.Ground.At(point), places.Find(at => Vector2.Distance(at.Center, point) <= at.Radius)))
                .OrderBy(spot => Noise.At(spot.Point, 3) - (spot.IsIndoors ? 1 : 0)),
        ];
    }

    List<Vector2> Zombies(List<Spot> spots)
    {
        var outdoors = spots.Where(spot => !spot.IsIndoors).ToLookup(spot => spot.Place);
        var guards = map.Places.SelectMany(entry => Spread(outdoors[entry.Place].OrderBy(spot => !spot.IsAtHeart), _ => 5, entry.Zombies));
        var packs = map.ZombiePacks.SelectMany(pack =>
            Spread(outdoors[null].OrderBy(spot => Vector2.DistanceSquared(spot.Point, pack.Center)), _ => 2.5f, pack.Count));
        return [.. guards, .. packs, .. Spread(outdoors[null], _ => 42 * closeness)];
    }

    /// <summary>Whether a player who comes near sees it. Indoors the roof is gone then, but not the wall or shelf south of it.</summary>
    bool IsInSight(Spot spot) =>
        spot.IsIndoors ? !map.Ground.Around(spot.Point - new Vector2(0, 1), 0.4f).HasFlag(Use.Solid) : spot.IsOpen;

    /// <summary>The camera looks north on both halves of a symmetrical map, so a point's twin can be hidden where it is not.</summary>
    bool IsSeen(Spot spot) =>
        IsInSight(spot) && (!map.Design.IsSymmetrical || IsInSight(spot with { Point = -spot.Point, Use = map.Ground.At(-spot.Point) }));

    float LootSpacing(Spot spot) => (spot.Place?.Richness, spot.IsIndoors) switch
    {
        (Richness.Rich, true) => 3,
        (_, true) => 3.8f,
        (Richness.Rich, _) => 5,
        (Richness.Normal, _) => 6.5f,
        (Richness.Poor, _) => 8.5f,
        _ => closeness < 1 ? 7 : 10.5f,
    };

    /// <summary>Takes the candidates in their order, and leaves out each that lies too near to one that was taken.</summary>
    List<Vector2> Spread(IEnumerable<Spot> candidates, Func<Spot, float> spacing, int most = int.MaxValue)
    {
        var taken = new List<Vector2>();
        foreach (var spot in candidates)
        {
            if (taken.Count >= most) break;
            if (IsNear(taken, spot.Point, spacing(spot))) continue;
            taken.Add(spot.Point);
            if (map.Design.IsSymmetrical) taken.Add(-spot.Point);
        }
        return taken;
    }

    static bool IsNear(List<Vector2> points, Vector2 point, float distance)
    {
        foreach (var other in points)
            if (Vector2.DistanceSquared(other, point) < distance * distance) return true;
        return false;
    }

    bool IsClear(Vector2 point, float radius)
    {
        if (!grid.IsWalkable(point.AtHeight())) return false;
        foreach (var (x, z) in Modelling.Corners)
            if (!grid.IsStraight(point.AtHeight(), (point + new Vector2(x, z) * radius).AtHeight())) return false;
        return radius < 1 || !map.Ground.Around(point, radius).HasFlag(Use.Solid);
    }

    bool HasRoomForLastFight(Vector2 center)
    {
        var walkable = 0;
        for (var i = 0; i < 25; i++)
            if (grid.IsWalkable((center + new Vector2(i % 5 - 2, i / 5 - 2) * 4).AtHeight())) walkable++;
        return walkable >= 20;
    }
}
