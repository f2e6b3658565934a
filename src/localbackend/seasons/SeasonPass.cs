/*
 * Derives the season pass from the rules and the saved season whenever it is asked, and changes
 * that saved state as the player advances. Match statistics move the day's tasks, claimed tasks
 * give points, and points decide which levels are reached. Take grants one such level, while
 * Finish grants all that are left and replaces the season. SeasonCalendar supplies the dates and
 * tasks from the same saved record. Only Extend and Finish bring it up to date here, so the other
 * methods work with the day it last stored.
 */
using System.Globalization;
using Game.Battle.Core;
using Game.Loadout;
using Game.PassModels;
using Game.Progression;
using Game.Util;
using LocalBackend.Definitions;
using LocalBackend.Store;

namespace LocalBackend.Seasons;

/// <summary>One player's season pass: its records for the client, and the rules of its rewards, tasks and end.</summary>
sealed class SeasonPass(GameDefinitions definitions, Accounting accounting, SavedPlayer saved)
{
    /// <summary>
    /// The time is read once, here, so all checks of one instance judge the same moment.
    /// </summary>
    readonly SeasonCalendar calendar = new(definitions, saved, accounting.Now);

    public string Id => IdOf(State.Number);

    /// <summary>The running season's position in the list, from 0.</summary>
    public int Position => (State.Number - 1) % GameDefinitions.SeasonsInList;

    SavedSeason State => saved.Season;
    SeasonsFile Rules => definitions.Seasons;

    public string PassId(bool isElite) => $"{Id}-{(isElite ? "elite" : "free")}";

    /// <summary>Only the running season has dates and passes.</summary>
    public BattlePassWrapper List() => new()
    {
        Seasons =
        [
            .. Enumerable.Range(State.Number - Position, GameDefinitions.SeasonsInList)
                .Select(number => number == State.Number ? Current() : new() { Id = IdOf(number), Days = Rules.Days }),
        ],
    };

    /// <summary>Grants a level's reward and returns what the player got.</summary>
    public List<Reward> Take(string levelId)
    {
        // A level's id contains the season's number and the kind of pass, so an id from an earlier
        // season matches nothing and ends in the refusal below.
        foreach (var pass in Passes())
        {
            if (pass.Levels.Find(level => level.Id == levelId) is not { } level) continue;
            return pass.IsReady(level) ? Grant(level) : throw Refusal.WrongState("it is not reached, not bought, or taken already");
        }
        throw Refusal.NotFound("no such level");
    }

    /// <summary>Adds a match's statistics to the day's tasks. The elite one counts also before its pass is bought.</summary>
    public void Count(List<TrackerValue> statistics)
    {
        // After the end no progress is added, until the season is extended or the next one begins.
        if (calendar.IsOver) return;
        // For the stored day TasksOf returns the saved tasks themselves, so advancing them changes
        // the save. For another day it would return fresh draws, and the progress would be lost. A
        // statistic that is absent counts as 0.
        foreach (var (entry, task) in calendar.TasksOf(State.TaskDay))
            Advance(entry, task, statistics.Find(statistic => statistic.Key == entry.Type)?.Value ?? 0);
    }

    public void Claim(string? taskId)
    {
        var (entry, task) = OpenTask(taskId);
        if (task.Progress < entry.Target) throw Refusal.WrongState("it is not done");
        // OpenTask refuses a claimed task, so this flag keeps the points from being added twice.
        task.IsClaimed = true;
        saved.SeasonPoints += entry.Points;
    }

    public void Skip(string? taskId, bool isForAdvert)
    {
        var (entry, task) = OpenTask(taskId);
        // Checked before the payment, so that nobody pays for a task that is already done.
        if (task.Progress >= entry.Target) throw Refusal.WrongState("it is done already");
        if (!isForAdvert) accounting.Pay(saved, entry.Hard);
        // An advert adds one step, a payment the whole target, which Advance caps. With target 10,
        // step 2 and progress 7, the advert leads to 9 and the payment to 10.
        Advance(entry, task, isForAdvert ? entry.Step : entry.Target);
    }

    public void Extend(string seasonId)
    {
        DemandRunning(seasonId);
        if (!calendar.IsOver) throw Refusal.WrongState("the season is not over");
        accounting.Pay(saved, Rules.ExtensionHard);
        calendar.Extend();
    }

    /// <summary>Grants every reward that is reached and not taken, and begins the next season.</summary>
    public FinishReward Finish(string seasonId)
    {
        // A repeated request for the season just finished gets the stored total again. Nothing is
        // granted twice, and the new season is not touched.
        if (seasonId == IdOf(State.Number - 1) && State.PreviousReward is { } given) return given;
        DemandRunning(seasonId);
        var passes = Passes();
        // The free pass comes first in the list. Once its last level is reached, the season may be
        // finished before its end date.
        if (!calendar.IsOver && !passes[0].Levels[^1].IsDone) throw Refusal.WrongState("the season is still running");

        // Must run before the season is replaced: Grant records the taken levels in the running
        // season, and the collection expression carries out all grants at once.
        var total = Sum([.. passes.SelectMany(pass => pass.Levels.Where(pass.IsReady)).SelectMany(Grant)]);
        // Only the number and the total carry over. State and the calendar read saved.Season on
        // each use, so both see the new record from here on.
        saved.Season = new() { Number = State.Number + 1, PreviousReward = total };
        saved.SeasonPoints = 0;
        saved.ChestForAdvert = null;
        // The new season has no start date yet, which makes the calendar set its dates and draw
        // its first tasks.
        calendar.BringUpToDate();
        return total;
    }

    static string IdOf(int number) => Season.SeasonIdFilter + Text(number);

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// The amount is clamped first, so a negative one cannot take progress away and a huge one
    /// cannot overflow the sum. With target 5, progress 3 and amount 4 the result is 5.
    /// </summary>
    static void Advance(TaskEntry entry, SavedTask task, int amount) =>
        task.Progress = Math.Min(entry.Target, task.Progress + Math.Clamp(amount, 0, entry.Target));

    /// <summary>
    /// Works on rewards that Grant has already processed, so a skin exchanged for soft currency
    /// counts as currency and not as a skin. Cards with the same ItemId are merged: 3 and 2 of one
    /// card become a single entry of 5.
    /// </summary>
    static FinishReward Sum(List<Reward> rewards)
    {
        List<string> Values(string type) => [.. rewards.Where(reward => reward.Type == type).Select(reward => reward.Value!)];
        int Amount(string type) => Values(type).Sum(value => int.Parse(value, CultureInfo.InvariantCulture));

        return new()
        {
            Soft = Amount(Reward.SoftKey) + rewards.Sum(reward => reward.Loot?.Soft ?? 0), Hard = Amount(Reward.HardKey),
            Suits = Values(Reward.SuitKey), Backpacks = Values(Reward.BackpackKey), Sprays = Values(Reward.SprayKey),
            Cards =
            [
                .. rewards
                    .SelectMany(reward => reward.Loot?.Cards ?? [])
                    .GroupBy(card => card.ItemId)
                    .Select(cards => new PassRewardCard { Id = cards.Key, Count = (int)cards.Sum(card => card.Count) }),
            ],
        };
    }

    void DemandRunning(string seasonId)
    {
        if (seasonId != Id) throw Refusal.NotFound("no such running season");
    }

    /// <summary>
    /// The last pool belongs to the elite pass, the ones before it to the free pass. Adding a pool
    /// at the end of the rules would therefore move this role to it.
    /// </summary>
    bool IsElitePool(int pool) => pool == definitions.TaskPools.Length - 1;

    string TaskId(int day, int pool) => $"{Id}-day-{day}-task-{pool + 1}";

    /// <summary>Finds a task of today that the player may still work on.</summary>
    (TaskEntry Entry, SavedTask State) OpenTask(string? taskId)
    {
        foreach (var (pool, task) in calendar.TasksOf(State.TaskDay).Index())
        {
            // Ids are built and compared, not parsed, so an id of another day or season is simply
            // not found.
            if (TaskId(State.TaskDay, pool) != taskId) continue;
            if (calendar.IsOver || task.State.IsClaimed) throw Refusal.WrongState("it has lapsed, or is claimed already");
            // Progress is counted without the elite pass, but claiming and skipping need it.
            return IsElitePool(pool) && !State.IsElite ? throw Refusal.WrongState("it needs the elite pass") : task;
        }
        throw Refusal.NotFound("no such task today");
    }

    /// <summary>
    /// Does not check whether the level is ready; callers must do so first. It rewrites the level's
    /// rewards in place, which is harmless to the rules because PassOf builds new ones each time,
    /// and lets the caller return what was really given.
    /// </summary>
    List<Reward> Grant(Level level)
    {
        State.Taken.Add(level.Id);
        foreach (var reward in level.Rewards)
        {
            var isSkin = RewardTypeExtensions.GetTypeFromName(reward.Type) == RewardType.Skin;
            // A skin that the wardrobe accepts is complete here and gets no loot. One that it does
            // not accept becomes soft currency below and passes through accounting.
            if (isSkin && new Wardrobe(definitions, saved.Player).Grant(reward.Value!)) continue;
            if (isSkin)
            {
                reward.Type = Reward.SoftKey;
                reward.Value = Text(Rules.SoftForOwnedSkin);
            }
            reward.Loot = accounting.Grant(saved, reward.Type == Reward.BoxKey
                ? new() { Kind = Reward.BoxKey, Chest = reward.Value }
                : new() { Kind = reward.Type!, Count = int.Parse(reward.Value!, CultureInfo.InvariantCulture) });
        }
        return level.Rewards;
    }

    Season Current()
    {
        var passes = Passes();
        // Days count from 1. Only the stored day shows progress; the tasks of other days are drawn
        // anew and stand at their initial state.
        for (var day = 1; day <= calendar.Days; day++)
            foreach (var (pool, (entry, task)) in calendar.TasksOf(day).Index())
                passes[IsElitePool(pool) ? 1 : 0].Tasks.Add(new()
                {
                    Id = TaskId(day, pool), Type = entry.Type, Day = day, Value = entry.Target, RewardPoints = entry.Points,
                    Cost = entry.Hard, StepSkip = entry.Step, Available = day == State.TaskDay,
                    CurrentValue = task.Progress, Done = task.Progress >= entry.Target, Received = task.IsClaimed,
                });
        return new()
        {
            Id = Id, PlayerId = saved.Player.PlayerId, IsAvailable = true, Points = saved.SeasonPoints, Passes = passes,
            Days = calendar.Days, DaysAdd = Rules.ExtensionDays, DaysAddCost = Rules.ExtensionHard,
            StartAt = RichTime.FromUnixTime(State.StartAt).ToIsoString(), AvailableTo = RichTime.FromUnixTime(State.EndAt).ToIsoString(),
        };
    }

    /// <summary>Both passes with their levels, but without tasks.</summary>
    List<Pass> Passes() => [PassOf(isElite: false), PassOf(isElite: true)];

    Pass PassOf(bool isElite) => new()
    {
        Id = PassId(isElite), IsPaid = isElite, Available = !isElite || State.IsElite,
        Levels =
        [
            .. Rules.Levels.Select((level, index) =>
            {
                // The first level needs 0 points, so it is reached from the start. At 100 points
                // per level, the third has an id ending in 3 and needs 200.
                var (id, points) = ($"{PassId(isElite)}-{index + 1}", index * Rules.PointsPerLevel);
                return new Level
                {
                    Id = id, RequiredPoints = points, IsDone = saved.SeasonPoints >= points, IsReward = State.Taken.Contains(id),
                    Rewards = RewardsOf(id, isElite ? level.Elite : level.Free),
                };
            }),
        ],
    };

    List<Reward> RewardsOf(string levelId, SeasonPrize prize)
    {
        var rewards = new List<Reward>();
        void Add(string type, string value) => rewards.Add(new() { Id = $"{levelId}-{type}", Type = type, Value = value });

        // The skin depends on the season's position in the list, so the same positions come round
        // again with later seasons.
        if (prize.Skin is { } part) Add(part.GetName()!, definitions.SeasonSkin(Position, part)!.Name);
        if (prize.Chest != null) Add(Reward.BoxKey, prize.Chest);
        if (prize.Hard > 0) Add(Reward.HardKey, Text(prize.Hard));
        if (prize.Soft > 0) Add(Reward.SoftKey, Text(prize.Soft));
        return rewards.Count > 0 ? rewards : [new() { Id = "" }];
    }
}
