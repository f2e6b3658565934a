/*
 * Models the list of match servers as JSON data and counts its entries by their last state. The
 * public counters each pass one state to the private Count, which scans Data again on every call.
 */
using Game.Battle.Server;
using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>The match servers known to matchmaking.</summary>
public class HivesWrapper
{
    [JsonProperty("data")] public ServerInternalsWrapper[] Data { get; set; } = [];
}

public class ServerInternalsWrapper
{
    [JsonProperty("version")] public string? Version { get; set; }
    [JsonProperty("internals")] public ServerInternals? Server { get; set; }
}

public static class HivesWrapperExtensions
{
    public static int CountAvailable(this HivesWrapper hives) => hives.Count(RealtimeState.Idle);
    public static int CountReserved(this HivesWrapper hives) => hives.Count(RealtimeState.Reserved);
    public static int CountUnknown(this HivesWrapper hives) => hives.Count(RealtimeState.Unknown);

    /// <summary>
    /// An entry without Server yields null, which equals no state, so it is missing from all three
    /// counts, even from the unknown one.
    /// </summary>
    static int Count(this HivesWrapper hives, RealtimeState state) => hives.Data.Count(entry => entry.Server?.LastState == state);
}
