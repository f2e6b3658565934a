using Newtonsoft.Json;

namespace Game.Progression;

public enum OlympiadType { Previous, Current, Next }

/// <summary>The rows of a rating board or of an olympiad.</summary>
public class TopPlayersWrapper
{
    [JsonProperty("players")] public RatingPlayer[]? RatingPlayers;
    [JsonProperty("olympiadResults")] public OlympiadPlayer[]? OlympiadPlayers;
}

/// <summary>The player's own place on a board, counted from 1.</summary>
public class PlayerPositionDef
{
    [JsonProperty("position")] public int Position;
    [JsonProperty("date")] public DateTime Date;
    [JsonProperty("olympiadResult")] public OlympiadPlayer? OlympiadPlayer;
    [JsonProperty("rewards")] public OlympiadReward[]? Rewards;
}

/// <summary>One prize of the olympiad.</summary>
public class OlympiadReward
{
    [JsonProperty("id")] public string? Id;
    [JsonProperty("name")] public string? Name;
    [JsonProperty("count")] public int Count;

    [JsonIgnore] public RewardType Type => RewardTypeExtensions.GetTypeFromName(Name);
}

/// <summary>The prizes for a band of places.</summary>
public class OlympiadPlaces
{
    [JsonProperty("fromPlace")] public int StartPlace;

    /// <summary>0 for the last band, which has no end.</summary>
    [JsonProperty("toPlace")] public int EndPlace;

    [JsonProperty("rewards")] public OlympiadReward[]? Rewards;
}

/// <summary>One edition of the olympiad.</summary>
public class OlympiadWrapper
{
    [JsonProperty("seasonId")] public int SeasonId;
    [JsonProperty("startDate")] public string? StartDate;
    [JsonProperty("finishDate")] public string? FinishDate;
    [JsonProperty("prizes")] public OlympiadPlaces[]? Prizes;
}

public class OlympiadsWrapper
{
    [JsonProperty("olympiad")] public OlympiadWrapper? Olympiad;
}

/// <summary>The player's result and prizes in the finished edition.</summary>
public class OlympiadFinalRewards
{
    [JsonProperty("rewards")] public OlympiadReward[]? Rewards;
    [JsonProperty("player")] public Meta.Player? Player;
    [JsonProperty("olympiadResult")] public OlympiadPlayer? OlympiadResult;
}
