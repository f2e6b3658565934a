using System.Globalization;
using Game.Progression;
using Newtonsoft.Json;

namespace Game.PassModels;

/// <summary>The reply that lists the player's seasons.</summary>
public sealed class BattlePassWrapper
{
    [JsonProperty("seasons")] public List<Season>? Seasons;

    [JsonIgnore] public Season? CurrentSeason => Seasons?.Find(season => season.IsAvailable);

    /// <summary>The current season's place in the list, from 0; -1 without one. It selects icons, titles and the store's product.</summary>
    [JsonIgnore] public int SeasonPosition => Seasons?.FindIndex(season => season.IsAvailable) ?? -1;
}

/// <summary>One season as the player sees it. The free pass is listed first, the elite pass second.</summary>
public sealed class Season
{
    public const string SeasonIdFilter = "season-";

    [JsonProperty("dbId")] public string? DbId;
    [JsonProperty("id")] public string Id = "";
    [JsonProperty("daysAdd")] public int DaysAdd;
    [JsonProperty("daysAddCost")] public int DaysAddCost;
    [JsonProperty("playerId")] public string? PlayerId;
    [JsonProperty("points")] public int Points;
    [JsonProperty("days")] public int Days;
    [JsonProperty("isAvailable")] public bool IsAvailable;
    [JsonProperty("startAt")] public string? StartAt;
    [JsonProperty("availableTo")] public string? AvailableTo;
    [JsonProperty("passes")] public List<Pass> Passes = [];

    /// <summary>The number in the id, or 0. Unlike the position in the list, it never starts over.</summary>
    [JsonIgnore]
    public int Index => int.TryParse(Id.Replace(SeasonIdFilter, ""), CultureInfo.InvariantCulture, out var index) ? index : 0;

    [JsonIgnore] public Pass FreePass => Passes.First(pass => !pass.IsPaid);
    [JsonIgnore] public Pass ElitePass => Passes.First(pass => pass.IsPaid);
    [JsonIgnore] public bool HasElite => ElitePass.Available;

    /// <summary>The last level that is reached, from 1.</summary>
    [JsonIgnore] public int SeasonLevel => Math.Max(1, Passes[0].Levels.FindLastIndex(level => level.IsDone) + 1);

    [JsonIgnore] public DateTime StartTime => RichTime.ParseUtc(StartAt);
    [JsonIgnore] public DateTime FinishTime => RichTime.ParseUtc(AvailableTo);
    [JsonIgnore] public bool IsOver => Clock.UtcNow > FinishTime;

    /// <summary>Today's number within the season, from 1.</summary>
    [JsonIgnore] public int TaskDay => (int)Math.Floor((Clock.UtcNow - StartTime).TotalDays) + 1;
}

/// <summary>The free or the elite track of a season, with its tasks of all days.</summary>
public sealed class Pass
{
    [JsonProperty("id")] public string Id = "";
    [JsonProperty("isPaid")] public bool IsPaid;
    [JsonProperty("isAvailable")] public bool Available;
    [JsonProperty("levels")] public List<Level> Levels = [];
    [JsonProperty("tasks")] public List<PassTask> Tasks = [];

    /// <summary>Whether the reward of one of its levels can be taken now.</summary>
    public bool IsReady(Level level) => level is { IsDone: true, IsReward: false } && (IsPaid ? Available : !level.IsRewardless);

    public List<PassTask> TasksOf(int day) => Tasks.FindAll(task => task.Day == day);
}

/// <summary>One level of one pass.</summary>
public sealed class Level
{
    [JsonProperty("id")] public string Id = "";
    [JsonProperty("requiredPoints")] public int RequiredPoints;
    [JsonProperty("isDone")] public bool IsDone;

    /// <summary>The reward has been taken.</summary>
    [JsonProperty("isReward")] public bool IsReward;

    [JsonProperty("rewards")] public List<Reward> Rewards = [];

    [JsonIgnore] public bool IsRewardless => string.IsNullOrEmpty(Rewards.FirstOrDefault()?.Id);
}

/// <summary>One daily task of one pass.</summary>
public sealed class PassTask
{
    [JsonProperty("id")] public string Id = "";

    /// <summary>The name of a match statistic.</summary>
    [JsonProperty("type")] public string Type = "";

    /// <summary>The target.</summary>
    [JsonProperty("value")] public int Value;

    [JsonProperty("day")] public int Day;
    [JsonProperty("rewardPoints")] public int RewardPoints;
    [JsonProperty("isDone")] public bool Done;
    [JsonProperty("currentValue")] public int CurrentValue;
    [JsonProperty("isAvailable")] public bool Available;
    [JsonProperty("isReceived")] public bool Received;

    /// <summary>The hard currency that completes it at once.</summary>
    [JsonProperty("currentCost")] public int Cost;

    /// <summary>The progress that an advert adds.</summary>
    [JsonProperty("stepSkip")] public int StepSkip;
}

public sealed class FinishSeasonWrapper
{
    [JsonProperty("reward")] public FinishReward? Reward;
}

/// <summary>Everything that the end of a season grants.</summary>
public sealed class FinishReward
{
    [JsonProperty("soft")] public int Soft;
    [JsonProperty("hard")] public int Hard;
    [JsonProperty("suits")] public List<string>? Suits;
    [JsonProperty("legs")] public List<string>? Legs;
    [JsonProperty("backpacks")] public List<string>? Backpacks;
    [JsonProperty("bodies")] public List<string>? Bodies;
    [JsonProperty("sprays")] public List<string>? Sprays;
    [JsonProperty("cards")] public List<PassRewardCard>? Cards;
}

public sealed class PassRewardCard
{
    [JsonProperty("id")] public string Id = "";
    [JsonProperty("count")] public int Count;
}

/// <summary>The body of a task's claim. The id travels in the path.</summary>
public sealed class TaskReceiveWrapper
{
    [JsonIgnore] public string Id = "";
    [JsonProperty("points")] public int Points;
}

public sealed class TaskSkipWrapper
{
    [JsonProperty("seasonId")] public string? SeasonId;
    [JsonProperty("passId")] public string? PassId;
    [JsonProperty("taskId")] public string? TaskId;
}
