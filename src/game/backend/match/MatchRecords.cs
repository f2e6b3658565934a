using Game.Battle.Core;
using Game.Battle.Server;
using Newtonsoft.Json;

namespace Game.Backend;

/// <summary>The queue settings of one mode. The client reads only <see cref="WaitTime"/>.</summary>
public class MatchSettingsDef
{
    [JsonProperty("maxPlayers")] public int MaxPlayers { get; set; }
    [JsonProperty("minPlayers")] public int MinPlayers { get; set; }
    [JsonProperty("startTime")] public int StartTime { get; set; }
    [JsonProperty("searchTime")] public int SearchTime { get; set; }

    /// <summary>The longest wait for a found match to become ready, in ms.</summary>
    [JsonProperty("waitTime")] public int WaitTime { get; set; }
    [JsonProperty("dummies")] public int Dummies { get; set; }
    [JsonProperty("mode")] public string? Mode { get; set; }
    [JsonProperty("onlineCount")] public int OnlineCount { get; set; }
    [JsonProperty("minOnlineCount")] public int MinOnlineCount { get; set; }
    [JsonProperty("coefficient")] public float Coefficient { get; set; }
}

/// <summary>The queue settings of several modes in one record.</summary>
public class AllMatchSettings
{
    public MatchSettingsDef? Solo { get; set; }
    public MatchSettingsDef? Duo { get; set; }
    public MatchSettingsDef? Arena { get; set; }
    public MatchSettingsDef? Coliseum { get; set; }
}

/// <summary>The rewards of a match that an advert can raise.</summary>
public class MatchRewardXpSoft
{
    [JsonProperty("xp")] public int Xp { get; set; }
    [JsonProperty("soft")] public int Soft { get; set; }
    [JsonProperty("seasonPoints")] public int SeasonPoints { get; set; }
}

/// <summary>The claim for the advert bonus of a match.</summary>
public class MatchRewardForAd
{
    [JsonProperty("reward")] public MatchRewardXpSoft? Reward { get; set; }
    [JsonProperty("matchId")] public string? MatchId { get; set; }

    /// <summary>The claim for the current match.</summary>
    public static MatchRewardForAd FromHiveResult(PlayerGameResult result) => new()
    {
        Reward = new() { Soft = result.Soft, Xp = result.Exp, SeasonPoints = result.SeasonPoints },
        MatchId = HiveMemory.Hive.Id,
    };
}

/// <summary>The player after the advert bonus, and what the bonus added.</summary>
public class MatchRewardForAdResult : Meta.AuthResult
{
    [JsonProperty("additionalReward")] public MatchRewardXpSoft? AdditionalReward { get; set; }
}
