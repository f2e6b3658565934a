using Game.Backend;
using Newtonsoft.Json;

namespace Game.Progression;

/// <summary>A row of a leaderboard.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class TopPlayer
{
    /// <summary>The player's id.</summary>
    [JsonIgnore] public abstract string? Id { get; }

    [JsonProperty("countryCode")] public string? CountryCode { get; init; }

    [JsonProperty("nickname")] public string? Name { get; init; }

    [JsonProperty("level")] public int Level { get; init; }

    public abstract int Points { get; }

    /// <summary>The place that the board shows, counted from 1. The client fills it in.</summary>
    public int Position { get; set; }

    /// <summary>Whether this is the signed-in player's row.</summary>
    public bool IsOwn => Id == AuthorizationManager.Instance.CurrentAccount?.Id;
}

/// <summary>A row of the rating board. On the weekly board its points are those of the week.</summary>
public sealed class RatingPlayer : TopPlayer
{
    [JsonProperty] readonly string? id;
    [JsonProperty("ratingPoints")] readonly int points;

    public RatingPlayer() { }

    public RatingPlayer(string? id, string? name, int level, int points)
    {
        this.id = id;
        Name = name;
        Level = level;
        this.points = points;
    }

    public override string? Id => id;

    public override int Points => points;
}

/// <summary>A player's result in one edition of the olympiad.</summary>
public sealed class OlympiadPlayer : TopPlayer
{
    [JsonProperty("id")] public string? RecordId;
    [JsonProperty("createdAt")] public string? CreatedAt;
    [JsonProperty("lastUpdatedAt")] public string? LastUpdatedAt;
    [JsonProperty("version")] public int Version;
    [JsonProperty("seasonId")] public int SeasonId;
    [JsonProperty("winsCount")] public int WinsCount;
    [JsonProperty("playsCount")] public int PlaysCount;

    /// <summary>The backend's place, counted from 0.</summary>
    [JsonProperty("position")] public int FinalPosition;

    [JsonProperty] readonly string? playerId;
    [JsonProperty] int points;

    public OlympiadPlayer() { }

    public OlympiadPlayer(string? playerId, string? name, int level)
    {
        this.playerId = playerId;
        Name = name;
        Level = level;
    }

    public override string? Id => playerId;

    public override int Points => points;

    /// <summary>The edition that the row was loaded for.</summary>
    public OlympiadType OlympiadType { get; set; }

    public void ResetPoints(int points) => this.points = points;
}

/// <summary>The player's own rows, for boards on which the backend has none.</summary>
public static class TopPlayerExtensions
{
    static string? AccountId => AuthorizationManager.Instance.CurrentAccount?.Id;

    public static RatingPlayer AsTopPlayer(this MetaPlayer player) => new(AccountId, player.UserName, player.Level, player.RatingPoints);

    public static OlympiadPlayer AsOlympiadPlayer(this MetaPlayer player) => new(AccountId, player.UserName, player.Level);
}
