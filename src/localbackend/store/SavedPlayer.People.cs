using LocalBackend.People;
using Newtonsoft.Json;

namespace LocalBackend.Store;

/// <summary>What a player has achieved in one week.</summary>
sealed class WeekScore
{
    /// <summary>The rating won in the week.</summary>
    [JsonProperty("rating")] public int Rating;

    [JsonProperty("in_olympiad")] public bool IsInOlympiad;
    [JsonProperty("olympiad_points")] public int OlympiadPoints;
    [JsonProperty("plays")] public int Plays;
    [JsonProperty("wins")] public int Wins;
    [JsonProperty("is_prize_collected")] public bool IsPrizeCollected;
}

sealed partial class SavedPlayer
{
    /// <summary>By the week's number. Booking a match drops those before the last week and the last olympiad played.</summary>
    [JsonProperty("weeks")] public Dictionary<int, WeekScore> Weeks = [];

    /// <summary>When a computer-run player last asked to be friends, in Unix ms.</summary>
    [JsonProperty("asked_to_be_friends_at")] public long AskedToBeFriendsAt;

    /// <summary>When a computer-run friend last invited to a party, in Unix ms.</summary>
    [JsonProperty("invited_to_party_at")] public long InvitedToPartyAt;

    [JsonIgnore] public string Id => Player.PlayerId!;

    public WeekScore ScoreIn(Week week) => Weeks.GetValueOrDefault(week.Number) ?? new();
}
