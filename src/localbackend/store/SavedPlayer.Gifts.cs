using Newtonsoft.Json;

namespace LocalBackend.Store;

sealed partial class SavedPlayer
{
    [JsonProperty("level_rewards_taken")] public HashSet<int> LevelRewardsTaken = [];

    [JsonProperty("gifts")] public SavedGifts Gifts = new();
}

/// <summary>The gifts that a player has taken. Days are UTC days since 1970.</summary>
sealed class SavedGifts
{
    public const long MsPerDay = 86_400_000;

    [JsonProperty("daily")] public DailyTakings Daily = new();
    [JsonProperty("roulette")] public DailyTakings Roulette = new();
    [JsonProperty("thimble")] public DailyTakings Thimble = new();

    /// <summary>From when the waits of the newcomer gifts count, in Unix ms.</summary>
    [JsonProperty("newcomer_since")] public long? NewcomerSince;

    [JsonProperty("newcomer_taken")] public HashSet<int> NewcomerTaken = [];

    /// <summary>After the clock was set back, what was taken last counts as today's.</summary>
    public void BringUpToDate(long now)
    {
        NewcomerSince = Math.Min(NewcomerSince ?? now, now);
        foreach (var takings in (DailyTakings[])[Daily, Roulette, Thimble]) takings.Day = Math.Min(takings.Day, now / MsPerDay);
    }
}

/// <summary>
/// The entries of one list that were taken on the last day on which any was. The clock may have been set back since: then they count for
/// the day that it showed before, too.
/// </summary>
sealed class DailyTakings
{
    [JsonProperty("day")] public long Day;
    [JsonProperty("latest_day")] public long LatestDay;
    [JsonProperty("ids")] public List<int> Ids = [];

    public IReadOnlyList<int> On(long day) => day == Day || day == LatestDay ? Ids : [];

    public void Add(long day, int id)
    {
        Ids = [.. On(day), id];
        Day = day;
        LatestDay = Math.Max(LatestDay, day);
    }
}
