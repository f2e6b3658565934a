using System.Numerics;
using Game.Battle.Core;
using Game.Content;

namespace Workbench.Match;

/// <summary>
/// A small match that is the same every time, for tests that set up a situation of their own: one person, bots and zombies on the
/// first points of a map's plan, no loot, and a zone that harms nobody for a minute.
/// </summary>
public static class SampleHive
{
    public const byte Person = 1;

    /// <summary>A common gun, to deal or to put on the ground.</summary>
    public const string Gun = "100101";

    static int count;

    /// <param name="dealt">Items that every player gets at the start.</param>
    public static EntireHive Create(
        MatchMode mode = MatchMode.Classic, int bots = 1, int zombies = 0, string mapId = "coliseum", params string[] dealt)
    {
        var plan = MapPlans.Find(mapId)!;
        var players = Enumerable.Range(0, bots + 1).Select(i => Actor(i, mode, plan.Landings[i % plan.Landings.Count])).ToList();
        return new()
        {
            Id = $"sample-{++count}",
            Server = new() { Host = "embedded" },
            MapId = mapId,
            Mode = mode.GetName(),
            DelayTime = 8000,
            Players = players,
            Zombies = [.. plan.Zombies.Take(zombies).Select(Zombie)],
            Items = new() { ["loot"] = [.. dealt.SelectMany(id => players.Select(_ => new HiveItem { ItemDefId = id }))] },
            Stages = mode == MatchMode.DeathMatch
                ? [Stage("arena", plan.Size, 0, 210, 210)]
                : [Stage("wide", plan.Size, 0, 60, 90), Stage("last", 0, 90, 91, 120)],
        };
    }

    static HiveActor Actor(int index, MatchMode mode, Vector2 point) => new()
    {
        Id = $"sample-player-{index}",
        Identity = (byte)(Person + index),
        DisplayName = index == 0 ? "Otter 417" : $"Badger {index} [bot]",
        CountryCode = "pt",
        Level = 1,
        Health = 1000,
        Point = new(point.X, point.Y),
        IsAi = index > 0,
        Ai = index > 0 ? new() { MaxAimAngle = 20, MaxAimAngleUpdateInterval = 0.6f, MaxRangeTakeItemWhenWander = 25 } : null,
        Team = mode switch { MatchMode.Duo => $"team{index / 2}", MatchMode.DeathMatch => index % 2 == 0 ? "red" : "blue", _ => null },
        LocalSettings = new() { RootFormulaIds = [Gun] },
        Consumables = [],
        SuperAbilityIds = ["100"],
    };

    static HiveZombie Zombie(Vector2 point, int index) => new()
    {
        Id = (byte)(index + 1),
        x = point.X,
        y = point.Y,
        Type = ZombieType.Man,
        Health = 180,
        WalkSpeed = 2.2f,
        RunSpeed = 4.6f,
        Damage = 60,
        AttackRange = 1.6f,
        EnemyDetectRange = 9,
        WanderRange = 22,
        Drop = new(0, 0, 1, 1),
    };

    static HiveStage Stage(string id, float radius, int starts, int shrinks, int ends) =>
        new() { Id = id, Radius = radius, StartsAfter = starts, ShrinksAfter = shrinks, EndsAfter = ends, DamageDelay = 1, Damage = 90 };
}
