/*
 * Follows match results out of the battle and into the menu: tasks, pass points, level, boards and
 * popups. A test edits the stored player, plays hosted matches to their result and reopens the
 * menu, then compares its numbers with those the results reported. The edits come before the menu
 * or match that reads them. Popups are dismissed one by one, so their order is checked as well.
 */
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Server;
using Game.Backend;
using Game.Progression;
using Game.Storage;
using Game.Ui;
using GameEngine;
using LocalBackend.People;
using Tests.Battle;
using Workbench;
using Workbench.Match;

namespace Tests.Progression;

public class PassInBattleTests : HostedMatchTest
{
    static int PointsPerLevel => SampleMatches.Definitions.Seasons.PointsPerLevel;

    [Fact]
    public void The_battle_lists_the_days_tasks_and_its_result_moves_them_and_the_pass()
    {
        Match.EditPlayer(saved =>
        {
            // The first task starts at one kill, the second is already claimed and the third
            // depends on the final place. The claimed one must not be listed, which leaves two
            // rows.
            var tasks = saved.Season.Tasks;
            (tasks[0].Type, tasks[0].Progress, tasks[1].IsClaimed, tasks[2].Type) = ("killPlayers", 1, true, "finishThird");
        });
        Match.OpenMenu();
        Match.Open(SampleHive.Create(bots: 2));
        Match.RunToStart();
        // The query is not stored as an array, so it runs again at each use. That is why
        // rows.First() below reads the new text after a kill.
        var rows = Scenes.FindComponent<TasksLayoutBehaviour>(alsoInactive: true)!.ContentTransform.Children
            .Select(row => row.Get<TaskLayoutBehaviour>()!)
            .Select(row => $"{row.TitleText.Text} {row.ValueText.Text}");
        Assert.Equal(["Defeat player 1/5", "Survive till third place or higher 0/1"], rows);

        Scenes.FindComponent<TasksLayoutBehaviour>()!.ContentTransform.Active = true;
        Match.Kill(2, HiveMemory.LocalIdentity);
        Match.Run(0.6);
        Assert.Equal("Defeat player 2/5", rows.First());
        Match.Kill(3, HiveMemory.LocalIdentity);
        var result = Match.RunToResult(5);
        Match.Run(1);
        Match.OpenMenu();
        Match.Run(1.5);

        Assert.True(result.SeasonPoints > 0);
        Assert.Equal($"{result.SeasonPoints}/{PointsPerLevel}", Scenes.FindComponent<BattlePassPreviewBehaviour>()!.Progress.Text);
        // The kills of the match add to the one from before: two kills would give 3. The place
        // task needs a single success and stands at 1.
        Assert.Equal([1 + result.PlayerKillsCount, 1], BattleTasks.Open.Select(task => task.CurrentValue));
    }

    [Fact]
    public void Won_matches_move_the_level_and_the_boards_and_the_popups_that_are_due_come_in_their_order()
    {
        Match.FrameSeconds = 0.05;
        Match.EditPlayer(saved =>
        {
            (saved.Player.RatingPoints, saved.SeasonPoints) = (100, PointsPerLevel - 1);
            // Gives the player points in the edition before this one, so that there are prizes to
            // hand out.
            saved.Weeks[Week.At(Clock.UnixMilliseconds).Previous.Number] = new() { IsInOlympiad = true, OlympiadPoints = 9999 };
        });
        // A reward date in the past makes those prizes due now.
        PrefsStorage.Instance.Rewards.OlympiadRewardDate = Clock.UtcNow.AddDays(-1);
        // Marks the rules as seen, so that opening the olympiad at the end leads to its board and
        // not to them.
        PrefsStorage.Instance.Promotions.OlympiadShowed = true;

        // Only the first counts for the rating, and only the second for the olympiad.
        var (classic, arena) = (Win(MatchMode.Classic), Win(MatchMode.Arena));
        Match.OpenMenu();

        var player = MetaManager.Instance.MetaPlayer;
        // A gain of zero would let the sums below pass without proving anything.
        Assert.DoesNotContain(0, (int[])[classic.Rating, arena.OlympiadPoints, arena.SeasonPoints]);
        Assert.Equal((classic.Exp + arena.Exp, 3), (player.Experience, player.Level));
        Assert.Equal([2, 3], player.ProgressRewards!.Select(reward => reward.Index));

        Dismiss<LevelUpScreenBehaviour>("NEW RANK");

        // Taking the prizes opens the menu anew, and no popup may be used up while that request is under way.
        var menu = Menu;
        Match.Latency = 0.3;
        Dismiss<OlympiadFinishLayout>("OLYMPIAD FINISHED", KeyCode.Enter);
        // Waits for the new menu while the latency still holds, then removes it for the remaining
        // popups.
        Match.RunUntil(() => Menu != menu);
        Match.Latency = 0;

        Dismiss<BattlePassLevelUpBehaviour>("SEASON LEVEL UP");
        Dismiss<BattlePassTutorialBehaviour>("ANNOUNCEMENT");
        var widget = Scenes.FindComponent<BattlePassPreviewBehaviour>(alsoInactive: true)!;
        // The player started one point below the second level, so a gain of one is enough to reach
        // it, and the total is shown against the points of two levels.
        Assert.Equal($"{PointsPerLevel - 1 + classic.SeasonPoints + arena.SeasonPoints}/{2 * PointsPerLevel}", widget.Progress.Text);
        // The start of 100 grows by the classic win alone. The olympiad board below shows just the
        // points of the arena win, as this week began without any.
        Assert.Equal(100 + classic.Rating, OwnPoints(Menu.LeaderboardItem!));
        Assert.Equal(arena.OlympiadPoints, OwnPoints(Menu.OlympiadItem!));
    }

    /// <summary>
    /// Read at each use, because taking the prizes replaces the instance.
    /// </summary>
    static RootMenuNavigationBehaviour Menu => RootMenuNavigationBehaviour.Instance!;

    /// <summary>
    /// Plays a match in which the sample person makes one kill, and gives back the result for later
    /// comparison.
    /// </summary>
    PlayerGameResult Win(MatchMode mode)
    {
        Match.Open(SampleHive.Create(mode));
        Match.RunToStart();
        Match.Kill(2, SampleHive.Person);
        var result = Match.RunToResult(5);
        Match.Run(1);
        return result;
    }

    /// <summary>
    /// Waits for the next popup, checks its exact type and text, and closes it with a key. A popup
    /// out of turn fails the type check.
    /// </summary>
    void Dismiss<T>(string text, KeyCode key = KeyCode.Escape)
    {
        Match.RunUntil(() => Menu.CurrentItem is { IsPopup: true });
        // Gives the popup a second to settle before its text is read and the key is pressed.
        Match.Run(1);
        // Remembered so that the last wait ends as soon as something else is current, be it the
        // next popup or the hub.
        var popup = Menu.CurrentItem;
        Assert.IsType<T>(popup);
        Assert.Contains(text, Views.Texts);
        Views.Keys.Tap(key);
        Match.RunUntil(() => Menu.CurrentItem != popup);
    }

    /// <summary>
    /// Opens the board and reads the player's own row. The pattern skips the null row that marks a
    /// gap.
    /// </summary>
    int OwnPoints(UiNavogationItemBehaviour board)
    {
        board.Open();
        Match.Run(1);
        return Scenes.FindComponent<ScrollContentBehaviour>()!.Items!.First(row => row is { IsOwn: true })!.Points;
    }
}
