using Newtonsoft.Json;

namespace Game.Battle.Server;

/// <summary>How the match server runs. What its text does not name stays empty.</summary>
public class ServerSettings
{
    /// <summary>Opens the backend's calls that only a server may make: a secret, never logged.</summary>
    [JsonProperty("meta_server_token")] public string? MetaServerToken { get; set; }

    /// <summary>Season points for each point of experience.</summary>
    [JsonProperty("meta_season_points_factor")] public float MetaPointsFactor { get; set; }
    [JsonProperty("ai_enabled")] public bool AiEnabled { get; set; }

    /// <summary>How far a player sees others, in map units.</summary>
    [JsonProperty("engine_occlude_distance_units")] public int OccludeDistance { get; set; }

    /// <summary>How far he sees items, boxes, traps and sprays.</summary>
    [JsonProperty("engine_items_occlude_distance_units")] public int ItemsOccludeDistance { get; set; }
    [JsonProperty("net_aws_region")] public string? AwsRegion { get; set; }
    [JsonProperty("net_port")] public int NetPort { get; set; }

    // Carried by the format, read by nobody here.
    [JsonProperty("server_players_start_rate")] public float PlayersStartRate { get; set; }
    [JsonProperty("server_ready_shift")] public int ReadyShift { get; set; }
    [JsonProperty("server_squeeze_delay")] public int SqueezeDelay { get; set; }

    /// <summary>How long a delayed restart of the server waits, in ms.</summary>
    [JsonProperty("server_recycle_delay")] public int RecycleDelay { get; set; }
}
