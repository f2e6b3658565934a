using Game.Tutorial;
using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>
/// The definition of a match: its players, map, rules and loot. Times are in whole seconds after the start unless stated
/// otherwise. The second coordinate of a point is the map's z.
/// </summary>
public class EntireHive
{
    public const string ModeTutorial = "tutorial";

    [JsonProperty("hive")] public HiveServer? Server { get; set; }
    [JsonProperty("id")] public string Id { get; set; } = "";
    [JsonProperty("strategyId")] public string? StrategyId { get; set; }
    [JsonProperty("mapName")] public string MapId { get; set; } = "";
    [JsonProperty("mode")] public string? Mode { get; set; }

    /// <summary>The time from the creation of the world to the start of the match, in ms.</summary>
    [JsonProperty("startTime")] public int DelayTime { get; set; }
    [JsonProperty("group")] public string? UserGroup { get; set; }
    [JsonProperty("spawn_waves")] public List<Wave>? SpawnWaves { get; set; }
    [JsonProperty("stages")] public List<HiveStage>? Stages { get; set; }
    [JsonProperty("airDrops")] public List<HiveAirDrop>? AirDrops { get; set; }
    [JsonProperty("chests")] public List<HiveChestDrop>? ChestDrops { get; set; }

    /// <summary>All players, including bots. The first player's team is shown in red.</summary>
    [JsonProperty("actors")] public List<HiveActor>? Players { get; set; }
    [JsonProperty("zombies")] public List<HiveZombie>? Zombies { get; set; }

    /// <summary>Only the first list is used.</summary>
    [JsonProperty("items")] public Dictionary<string, List<HiveItem>>? Items { get; set; }

    public EntireHive() { }

    public EntireHive(TutorialHiveArg arg)
    {
        Id = arg.Id;
        MapId = arg.MapName;
        Players = arg.Actors;
        Zombies = arg.Zombies;
        Items = arg.Items;
        Stages = arg.Stages;
        DelayTime = 2000;
    }

    /// <summary>Written to the log only.</summary>
    public string ToSimpleString() =>
        $"id: {Id} mode: {Mode} actors: {Players?.Count ?? 0} names: "
        + string.Join(", ", (Players ?? []).Select(p => $"({p.Identity}) {p.DisplayName}"));
}

/// <summary>The start time of a wave of zombies. Not used by the match; the backend expects it.</summary>
public class Wave
{
    [JsonProperty("id")] public string? Id { get; set; }
    [JsonProperty("starts_after")] public long StartsAfter { get; set; }
}
