/*
 * Carries a snapshot of the match server, which ServerBehaviour fills anew on each request and the
 * admin API writes out as JSON under the snake_case names.
 */
using Game.Battle.Core;
using Newtonsoft.Json;

namespace Game.Battle.Server;

public enum RealtimeState { Unknown = 0, Idle = 1, Reserved = 2, Invalid = 3 }

/// <summary>A match server's state, as the admin route reports it.</summary>
public class ServerInternals
{
    [JsonProperty("active_hive_id")] public string? ActiveHiveId { get; set; }
    [JsonProperty("instance")] public HiveServer? Instance { get; set; }
    [JsonProperty("last_state")] public RealtimeState LastState { get; set; }

    /// <summary>In ms.</summary>
    [JsonProperty("since_last_state_changed")] public long SinceLastStateChanged { get; set; }
    /// <summary>
    /// Also 0 while the server has no listener.
    /// </summary>
    [JsonProperty("connected_peers")] public int ConnectedPeers { get; set; }
}
