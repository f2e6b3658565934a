/*
 * Sends season, reward and task calls to the local backend and checks that moved clocks, repeated
 * calls and missing rights neither lose nor double anything. The constructor signs in and stores a
 * known purse; the tests then change the saved player with Edit, move Clock and call the backend
 * through the small helpers at the end. List, Season, Tasks and Hard send a new request at each
 * read, so they show the state of that moment, and a value to be compared later has to be kept in
 * a local first.
 */
using System.Net;
using Game.Backend;
using Game.Battle.Core;
using Game.Content;
using Game.PassModels;
using Game.Progression;
using GameEngine;
using LocalBackend.Store;
using Workbench;

namespace Tests.LocalBackend;

public class SeasonCallsTests : BackendFixture
{
    const string Route = "/lineBattlePass";

    readonly string token, playerId;

    static int PointsPerLevel => SampleMatches.Definitions.Seasons.PointsPerLevel;

    public SeasonCallsTests()
    {
        token = SignIn();
        playerId = (string)Ask("GET", "/player/", token).Player["id"]!;
        // With a GameCount of 1 the season stands still, so the tests that let time pass need 2.
        // The purse is the base of later sums: 50 hard less 20 for an extension is 30, and 13 from
        // the finished season makes 43.
        Edit(saved => (saved.Player.GameCount, saved.Player.Hard, saved.Player.Soft) = (2, 50, 0));
    }

    BattlePassWrapper List => Json.FromJson<BattlePassWrapper>(Ask("GET", Route + "/seasons", token).Text)!;
    Season Season => List.CurrentSeason!;
    /// <summary>
    /// The season is read once into a local, so the passes and the task day come from the same
    /// reply. Tasks[0] can be claimed without the elite pass, Tasks[^1] only with it.
    /// </summary>
    List<PassTask> Tasks => Season is var season ? [.. season.Passes.SelectMany(pass => pass.TasksOf(season.TaskDay))] : [];
    int Hard => (int)Ask("GET", "/player/", token).Player["hard"]!;

    [Fact]
    public void A_reward_is_given_once_when_reached_and_the_elite_one_only_with_the_pass()
    {
        Edit(saved => saved.SeasonPoints = 5 * PointsPerLevel);
        // Both lists stay as they were in these replies. Take needs only the ids, so they still
        // serve after the pass is bought.
        var (free, elite) = (Season.FreePass.Levels, Season.ElitePass.Levels);
        Assert.Equal(10, (int)Take(free[0]).Player["soft"]!);
        Assert.NotNull(Json.FromJson<Game.Meta.AuthResult>(Take(free[1]).Text)!.Rewards!.FirstLoot());

        // Taken, without a reward, not reached, not bought.
        Assert.All([free[0], free[5], free[6], elite[0]], level => Assert.Equal(HttpStatusCode.Conflict, Take(level).Status));
        // A level of a season that is not the current one is unknown rather than refused, hence
        // the other status.
        Assert.Equal(HttpStatusCode.NotFound, Take(new() { Id = "season-2-free-1" }).Status);

        Edit(saved => saved.Season.IsElite = true);
        Assert.Contains(elite[0].Rewards[0].Value!, Take(elite[0]).Player["skins"]!.ToString());
    }

    [Fact]
    public void A_task_counts_each_result_once_and_pays_its_own_points_once()
    {
        var (task, elite) = (Tasks[0], Tasks[^1]);
        Book("m1", new(task.Type, task.Value - 1), new(elite.Type, int.MaxValue));
        // The same match id must add nothing. With a goal of 10, 9 are booked; a second 9 would
        // make 18 and the claim below would pass.
        Book("m1", new TrackerValue(task.Type, task.Value - 1));
        Assert.Equal(HttpStatusCode.Conflict, Claim(task));

        // The missing one comes under a new match id and completes the goal, which also shows that
        // the first booking was kept.
        Book("m2", new TrackerValue(task.Type, 1));
        // The calls run from left to right: the second claim meets a task already paid, the third
        // a finished task whose pass is not bought.
        Assert.Equal([HttpStatusCode.NoContent, HttpStatusCode.Conflict, HttpStatusCode.Conflict],
            [Claim(task), Claim(task), Claim(elite)]);
        Assert.Equal(task.RewardPoints, Season.Points);

        // No further result is booked, so progress made before the purchase has to count after it.
        Edit(saved => saved.Season.IsElite = true);
        Assert.Equal(HttpStatusCode.NoContent, Claim(elite));
    }

    [Fact]
    public void A_skip_takes_its_price_once_and_an_advert_adds_one_step()
    {
        Edit(saved => saved.Season.Tasks[0].Type = "dealDamage"); // one of several steps
        var task = Tasks[0];
        Skip("skipAd", task);
        Assert.Equal((task.StepSkip, 50), (Tasks[0].CurrentValue, Hard));
        Assert.Equal([HttpStatusCode.OK, HttpStatusCode.Conflict], [Skip("skip", task), Skip("skip", task)]);
        Assert.Equal(HttpStatusCode.Conflict, Skip("skip", Tasks[^1]));
        Assert.Equal((true, 50 - task.Cost), (Tasks[0].Done, Hard));

        Edit(saved => saved.Player.Hard = 0);
        // Tasks[0] is done by now and would be a Conflict, so the empty purse is tried on another
        // task.
        Assert.Equal(HttpStatusCode.PaymentRequired, Skip("skip", Tasks[1]));
        // Today is task day 1. The tasks of day 2 are already listed in the pass but cannot be
        // skipped yet.
        Assert.Equal(HttpStatusCode.NotFound, Skip("skipAd", Season.FreePass.TasksOf(2)[0]));
    }

    [Fact]
    public void Two_seasons_pass_one_extended_and_one_finished_while_the_game_is_closed()
    {
        Edit(saved => (saved.SeasonPoints, saved.Season.IsElite) = (2 * PointsPerLevel + 80, true));
        for (var day = 0; day < 28; day++)
        {
            // Read before the clock moves, or the new tasks would be compared with themselves. On
            // day 0 that is just what happens, so there only their number is checked.
            var yesterday = Tasks.ConvertAll(task => task.Type);
            Clock.SetUtc(Start.AddDays(day));
            Assert.Equal(4, Tasks.Count(task => day == 0 || !yesterday.Contains(task.Type)));
        }
        // The clock stands at day 27, within the 28 days, so the season can be neither extended
        // nor finished.
        Assert.Equal([HttpStatusCode.Conflict, HttpStatusCode.Conflict], [Extend(1), Finish(1).Status]);

        Restart(() => Clock.SetUtc(Start.AddDays(40)));
        Assert.Equal([HttpStatusCode.OK, HttpStatusCode.Conflict], [Extend(1), Extend(1)]);
        // The seven added days count from the purchase and not from the old end: 40 + 7 = 47. The
        // refused second call takes no hard.
        Assert.Equal((Start.AddDays(47), 30, 4), (Season.FinishTime, Hard, Tasks.Count));

        Restart(() => Clock.SetUtc(Start.AddDays(48)));
        var finished = Finish(1);
        var reward = Json.FromJson<FinishSeasonWrapper>(finished.Text)!.Reward!;
        // The repetition gets the same reply although season 2 has begun. Hard is read after both
        // calls, so 30 + 13 = 43 shows a single payment.
        Assert.Equal(finished, Finish(1));
        Assert.Equal((13, 43, 1), (reward.Hard, Hard, reward.Backpacks!.Count));
        Assert.Equal(reward.Soft, (int)Ask("GET", "/player/", token).Player["soft"]!);
        Assert.NotEmpty(reward.Cards!);
        // The new season starts at the midnight of the day on which the old one was finished, day
        // 48, and not when the old one ran out. Its 28 days therefore end on day 76.
        Assert.Equal((2, 0, false, Start.Date.AddDays(48)), (Season.Index, Season.Points, Season.HasElite, Season.StartTime));

        Restart(() => Clock.SetUtc(Start.AddDays(76)));
        Assert.Equal(HttpStatusCode.OK, Finish(2).Status);
        Assert.Equal((3, 2), (Season.Index, List.SeasonPosition));
    }

    [Fact]
    public void The_sixth_season_begins_the_list_anew_and_pays_for_a_skin_that_is_owned()
    {
        Edit(saved => saved.Season.IsElite = true);
        Take(Season.ElitePass.Levels[0]);
        Edit(saved => (saved.Season.Number, saved.SeasonPoints) = (5, 30 * PointsPerLevel));
        Finish(5);
        Assert.Equal([6, 7, 8, 9, 10], List.Seasons!.Select(season => season.Index));
        Assert.Contains("pass-elite-1", Ask("GET", "/shop", token).Text);

        // Soft is emptied only after Finish, whose reward holds soft too, so the 100 below is just
        // what is paid in place of the skin taken in season 1.
        Edit(saved => (saved.Season.IsElite, saved.Player.Soft) = (true, 0));
        Assert.Equal(100, (int)Take(Season.ElitePass.Levels[0]).Player["soft"]!);
    }

    [Fact]
    public void A_clock_that_ran_ahead_costs_no_day_of_the_season_and_gives_no_task_twice()
    {
        Clock.SetUtc(Start.AddDays(3));
        // Leaves a task with some progress, so that the comparison after the clock's return covers
        // more than untouched tasks.
        Skip("skipAd", Tasks[0]);
        var (finish, today) = (Season.FinishTime, Json.AsJsonString(Tasks));
        Clock.SetUtc(Start.AddDays(26));
        Skip("skip", Tasks[0]);
        Claim(Tasks[0]);

        Clock.SetUtc(Start.AddDays(3));
        Assert.Equal((finish, today), (Season.FinishTime, Json.AsJsonString(Tasks)));
        Clock.SetUtc(Start.AddDays(4));
        Assert.All(Tasks, task => Assert.Equal((5, 0), (task.Day, task.CurrentValue)));
        // The payment made while the clock ran ahead is remembered, so the task cannot be earned
        // again when its day really comes.
        Clock.SetUtc(Start.AddDays(26));
        Assert.True(Tasks[0].Received);
    }

    [Fact]
    public void A_season_that_began_by_a_clock_a_year_ahead_begins_today()
    {
        Clock.SetUtc(Start.AddYears(1));
        Assert.Equal(HttpStatusCode.OK, Finish(1).Status);
        Clock.SetUtc(Start.AddDays(1));
        // Season 2 began a year ahead and has moved to the present day with its full length: 1 +
        // 28 = 29.
        Assert.Equal((2, 1, Start.Date.AddDays(29)), (Season.Index, Season.TaskDay, Season.FinishTime));
    }

    [Fact]
    public void A_clock_that_is_set_back_to_before_the_season_gives_no_task_twice_and_new_ones_at_midnight()
    {
        Clock.SetUtc(Start.AddDays(3));
        Skip("skip", Tasks[0]);
        Claim(Tasks[0]);
        // The time left is compared, not the date, because the finish has to move back together
        // with the clock.
        var left = Season.FinishTime - Clock.UtcNow;

        Clock.SetUtc(Clock.UtcNow.AddDays(-400));
        Assert.True(Tasks[0].Received);
        Assert.Equal(left, Season.FinishTime - Clock.UtcNow);

        // The next midnight of the clock that was set back leads on by a single task day, from 4
        // to 5.
        Clock.SetUtc(Clock.UtcNow.Date.AddDays(1));
        Assert.Equal((5, false), (Tasks[0].Day, Tasks[0].Received));
    }

    /// <summary>
    /// From day 3, one day back still lies within the season, while 3000 days lie long before it.
    /// </summary>
    [Theory, InlineData(1), InlineData(3000)]
    public void A_clock_that_was_behind_for_a_while_changes_nothing(int daysBehind)
    {
        Clock.SetUtc(Start.AddDays(3));
        Edit(saved => saved.Season.IsElite = true);
        Skip("skip", Tasks[0]);
        Claim(Tasks[0]);
        var before = Ask("GET", Route + "/seasons", token);

        Clock.SetUtc(Clock.UtcNow.AddDays(-daysBehind));
        // This read is needed: through it the backend meets the earlier clock. Without a request
        // in between, the test would prove nothing.
        Assert.False(Season.IsOver);
        Clock.SetUtc(Clock.UtcNow.AddDays(daysBehind));
        Assert.Equal(before, Ask("GET", Route + "/seasons", token));
    }

    [Fact]
    public void A_newcomers_season_does_not_run_out()
    {
        Edit(saved => (saved.Player.GameCount, saved.SeasonPoints) = (1, 35));
        Clock.SetUtc(Start.AddDays(90));
        Assert.Equal((false, 1, 35), (Season.IsOver, Season.TaskDay, Season.Points));
    }

    [Fact]
    public void Every_task_has_a_title_and_a_picture_and_needs_only_guns_that_are_open()
    {
        var types = Season.Passes.SelectMany(pass => pass.Tasks).Select(task => task.Type).ToList();
        Assert.DoesNotContain(types, type => type.EndsWith("Sniper", StringComparison.Ordinal));
        // Goes through all the pools and not only the tasks of this player's season, so a type
        // without a title, or with just the general picture, fails here.
        Assert.All(SampleMatches.Definitions.TaskPools.SelectMany(pool => pool), task =>
        {
            Assert.NotEmpty(TasksNames.GetTaskName(task.Type));
            Assert.NotSame(Pictures.Tasks, TaskPictures.Of(task.Type));
        });
    }

    /// <summary>
    /// Changes the stored player directly, past the calls and their checks.
    /// </summary>
    void Edit(Action<SavedPlayer> edit) => Server.Store.Transaction(() =>
    {
        edit(Server.Store.Find(playerId)!);
        return true;
    });

    /// <summary>
    /// Results are sent with the match server's token, so the player is named in the query. The
    /// match id decides whether a result is new.
    /// </summary>
    void Book(string matchId, params TrackerValue[] statistics) => Ask("POST", $"/match/results?userId={playerId}",
        Server.MatchServerToken, new MetaGameResult { MatchId = matchId, Statistics = [.. statistics] });

    Reply Take(Level level) => Ask("GET", $"{Route}/reward/{level.Id}", token);

    Reply Finish(int number) => Ask("GET", $"{Route}/seasons/finish/season-{number}", token);

    HttpStatusCode Extend(int number) => Ask("PUT", $"{Route}/seasons/extend/season-{number}", token).Status;

    /// <summary>
    /// The body asks for 9999 points. The check of Season.Points shows that the task's own number
    /// is paid instead.
    /// </summary>
    HttpStatusCode Claim(PassTask task) => Ask("POST", $"{Route}/tasks/{task.Id}/points", token, """{"points":9999}""").Status;

    HttpStatusCode Skip(string way, PassTask task) =>
        Ask("PUT", $"{Route}/tasks/{way}", token, new TaskSkipWrapper { TaskId = task.Id }).Status;
}
