using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Content;
using LocalBackend.Definitions;

namespace LocalBackend.Matches;

/// <summary>The circles of one match's safe zone, as the stages of its definition.</summary>
sealed class ZonePlan
{
    /// <summary>
    /// How much of the room between two circles their centres may lie apart. All of it would make one side of the zone close
    /// faster than a player who is fighting can walk.
    /// </summary>
    const float Drift = 0.6f;

    readonly List<Vector2> centers = [];

    public List<HiveStage> Stages { get; } = [];

    /// <summary>The one circle of a death match.</summary>
    public static ZonePlan Fixed(ZoneFile figures, ArenaPlan arena)
    {
        const int Seconds = HiveConfig.DeathMatchEndTime / 1000;
        var zone = new ZonePlan();
        zone.Add(arena.Center, arena.Radius, Seconds, Seconds, figures.DeathMatchDamage);
        return zone;
    }

    /// <summary>Circles that close in on one of the map's final places, each inside the one before.</summary>
    public static ZonePlan Shrinking(ZoneFile figures, MapPlan plan, float timeScale, Random random)
    {
        var radii = Array.ConvertAll(figures.Stages, stage => stage.Radius * plan.Size / figures.Side);
        var centers = new Vector2[radii.Length];
        centers[^1] = centers[^2] = random.Pick(plan.FinalCircles);
        for (var i = centers.Length - 3; i > 0; i--)
        {
            // Of the two directions, the one towards the middle keeps the larger circle on the map.
            var offset = random.InCircle(Drift * (radii[i] - radii[i + 1]));
            centers[i] = centers[i + 1] + (Vector2.Dot(offset, centers[i + 1]) > 0 ? -offset : offset);
        }
        centers[0] = Vector2.Zero;
        radii[0] = Math.Max(radii[0], centers[1].Length() + radii[1]);

        var zone = new ZonePlan();
        foreach (var (i, stage) in figures.Stages.Index())
            zone.Add(centers[i], radii[i], (long)(stage.Shrinks * timeScale), (long)(stage.Ends * timeScale), stage.Damage);
        return zone;
    }

    /// <summary>A circle that lies wholly inside the zone until that second of the match.</summary>
    public (Vector2 Center, float Radius) SafeUntil(long second)
    {
        var index = Stages.FindIndex(stage => second <= stage.ShrinksAfter);
        if (index < 0) index = Stages.Count - 1;
        return (centers[index], Stages[index].Radius);
    }

    /// <summary>A stage gives its centre as an offset from the one before; a death match reads x from the point instead.</summary>
    void Add(Vector2 center, float radius, long shrinksAfter, long endsAfter, float damage)
    {
        var offset = center - centers.LastOrDefault();
        centers.Add(center);
        Stages.Add(new()
        {
            Id = $"stage{Stages.Count + 1}",
            Radius = radius,
            StartsAfter = Stages.LastOrDefault()?.EndsAfter ?? 0,
            ShrinksAfter = shrinksAfter,
            EndsAfter = endsAfter,
            Damage = damage,
            DamageDelay = 1,
            Point = new(offset.X, offset.Y),
            SquareDirection = offset.X,
        });
    }
}
