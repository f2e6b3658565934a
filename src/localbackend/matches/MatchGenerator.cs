using System.Numerics;
using Game.Battle.Core;
using Game.Content;
using Game.Meta;
using Game.Util;
using LocalBackend.Definitions;
using LocalBackend.People;

namespace LocalBackend.Matches;

/// <summary>Makes match definitions. It reads only plain data, so any thread may call it, and equal arguments give equal matches.</summary>
sealed class MatchGenerator(GameDefinitions definitions, Population population)
{
    /// <param name="player">
    /// The one person of the match, who gets identity 1: the record as a reply carries it. Its <c>UpdatedAt</c> is the present time.
    /// </param>
    public EntireHive Generate(Player player, MatchMode mode, MatchOptions options, int seed)
    {
        var rules = definitions.Mode(mode);
        var random = new Random(seed);
        var plan = ChooseMap(rules, options.Map, IsBeginner(player), random);
        var actors = new Roster(definitions, population, rules, random).Draw(player, options);
        Place(actors, plan, rules, random);

        var timeScale = rules.ZoneTime * options.TimeScale;
        var zone = mode == MatchMode.DeathMatch
            ? ZonePlan.Fixed(definitions.Zone, plan.Arena!)
            : ZonePlan.Shrinking(definitions.Zone, plan, timeScale, random);
        var loot = new LootPlan(definitions, rules, plan, actors, random);
        return new()
        {
            Server = new() { Host = "embedded" },
            Id = options.Id ?? $"match-{seed:x8}",
            StrategyId = options.BotStrategy,
            MapId = plan.Id,
            Mode = rules.Name,
            DelayTime = rules.StartMs,
            UserGroup = options.Group,
            Players = actors,
            Stages = zone.Stages,
            Items = new() { ["loot"] = loot.Items() },
            ChestDrops = loot.Chests(),
            AirDrops = loot.AirDrops(zone, timeScale),
            Zombies = Zombies(plan, options.Zombies ?? rules.Zombies, random),
        };
    }

    bool IsBeginner(Player player) => player.GameCount < definitions.Bots.BeginnerGames;

    /// <summary>A beginner's first maps are those that name their places.</summary>
    static MapPlan ChooseMap(ModeEntry rules, string? wanted, bool isBeginner, Random random)
    {
        // A plan takes a while to compute, so only the chosen one is asked for.
        string[] arenas = [MapPlans.Coliseum];
        var large = MapPlans.Ids.Except([.. arenas, MapPlans.Tutorial]).Where(id => !isBeginner || MapPlans.HasPlaceNames(id));
        var suitable = rules.Maps == MapKind.Arena ? arenas : [.. large];
        var fitsAnyMap = rules.Layout == StartLayout.Landings && wanted != MapPlans.Tutorial;
        return (fitsAnyMap ? MapPlans.Find(wanted) : null) ?? MapPlans.Find(random.Pick(suitable))!;
    }

    /// <summary>Gives each side a starting point; team-mates share theirs.</summary>
    static void Place(List<HiveActor> actors, MapPlan plan, ModeEntry rules, Random random)
    {
        var sides = actors.GroupBy(actor => actor.Team ?? actor.Id).ToList();
        var points = rules.Layout switch
        {
            StartLayout.Bases => plan.Arena!.Bases,
            StartLayout.Duel => plan.Arena!.DuelPoints,
            _ => Landings(plan, sides.Count, random),
        };
        foreach (var (side, point) in sides.Zip(points))
            foreach (var actor in side) actor.Point = new(point.X, point.Y);
    }

    /// <summary>Landing points that lie apart, as far as the map has enough of them.</summary>
    static IEnumerable<Vector2> Landings(MapPlan plan, int count, Random random)
    {
        const float Room = 0.6f;
        var apart = plan.Landings.Randomize(random).KeepApart(Room * plan.Size / MathF.Sqrt(count));
        return apart.Concat(plan.Landings.Except(apart).Randomize(random)).Concat(random.Cycle(plan.Landings));
    }

    List<HiveZombie> Zombies(MapPlan plan, int count, Random random) =>
    [
        .. random.Cycle(plan.Zombies).Take(count).Select((point, index) =>
        {
            var kind = random.PickWeighted(definitions.Zombies, zombie => zombie.Weight);
            return new HiveZombie
            {
                Id = (byte)(index + 1),
                x = point.X,
                y = point.Y,
                Type = kind.Type,
                Health = kind.Health,
                WalkSpeed = kind.Walk,
                RunSpeed = kind.Run,
                Damage = kind.Damage,
                AttackRange = kind.AttackRange,
                EnemyDetectRange = kind.DetectRange,
                ChaseRange = kind.DetectRange,
                WanderRange = kind.WanderRange,
                Drop = kind.Drop,
            };
        }),
    ];
}
