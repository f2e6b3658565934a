using Game.Backend;
using Game.Battle.Core;
using LocalBackend.Definitions;
using Newtonsoft.Json;

namespace LocalBackend.Store;

/// <summary>The one match that a player waits for or plays.</summary>
sealed class QueuedMatch
{
    [JsonProperty("id")] public string Id = "";
    [JsonProperty("mode")] public MatchMode Mode;

    /// <summary>When the search is over, in Unix ms.</summary>
    [JsonProperty("ready_at")] public long ReadyAt;

    [JsonProperty("map")] public string? Map;
    [JsonProperty("max_players")] public int? MaxPlayers;
    [JsonProperty("bot_strategy")] public string? BotStrategy;

    /// <summary>The definition's JSON, once it has been handed out.</summary>
    [JsonProperty("definition")] public string? Definition;

    /// <summary>The players have landed, and the entry fee has been taken.</summary>
    [JsonProperty("has_begun")] public bool HasBegun;

    /// <summary>For a party's match: the party's id, and the id of its other member.</summary>
    [JsonProperty("party")] public string? Party;
    [JsonProperty("mate")] public string? Mate;

    public static QueuedMatch Start(MatchMode mode, GameDefinitions definitions, long now) =>
        new() { Id = Guid.NewGuid().ToString("N"), Mode = mode, ReadyAt = now + definitions.Mode(mode).SearchMs };
}

/// <summary>What a player's last match brought, kept for its advert bonus.</summary>
sealed class BookedMatch
{
    [JsonProperty("id")] public string Id = "";
    [JsonProperty("reward")] public MatchRewardXpSoft Reward = new();
    [JsonProperty("is_bonus_paid")] public bool IsBonusPaid;
}
