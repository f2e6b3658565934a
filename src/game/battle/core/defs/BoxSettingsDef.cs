/*
 * Reads chest settings from a JSON object whose "properties" array has an entry for each chest
 * type.
 */
using Game.Backend;
using Newtonsoft.Json;

namespace Game.Battle.Core;

public class BoxesProperty
{
    [JsonProperty("properties")] public List<BoxSettingsDef> BoxesSettings { get; set; } = [];
}

/// <summary>The unlock time of one type of chest.</summary>
public class BoxSettingsDef
{
    [JsonProperty("chest_type")] public string? ChestType { get; set; }

    /// <summary>In ms.</summary>
    [JsonProperty("time_to_open")] public int TimeToOpen { get; set; }
    [JsonProperty("ad_watch_time_skip")] public int AdWatchTimeSkip { get; set; }

    /// <summary>
    /// Computed from ChestType at each read and left out of the JSON, so the two cannot disagree.
    /// </summary>
    [JsonIgnore] public BoxType Type => BoxTypeExtensions.GetBoxTypeFromString(ChestType);
}
