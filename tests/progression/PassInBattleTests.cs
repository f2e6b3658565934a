using Game.Battle.Hud;
using Game.Battle.Server;
using Game.Progression;
using GameEngine;
using Tests.Battle;
using Workbench.Match;

namespace Tests.Progression;

public class PassInBattleTests : HostedMatchTest
{
    [Fact]
    public void The_battle_lists_the_days_tasks_and_its_result_moves_them_and_the_pass()
    {
        Match.EditPlayer(saved =>
        {
            var tasks = saved.Season.Tasks;
            (tasks[0].Type, tasks[0].Progress, tasks[1].IsClaimed, tasks[2].Type) = ("killPlayers", 1, true, "finishThird");
        });
        Match.OpenMenu();
        Match.Open(SampleHive.Create(bots: 2));
        Match.RunToStart();
        var rows = Scenes.FindComponent<TasksLayoutBehaviour>(alsoInactive: true)!.ContentTransform.Children
            .Select(row => row.Get<TaskLayoutBehaviour>()!)
            .Select(row => $"{row.TitleText.Text} {row.ValueText.Text}");
        Assert.Equal(["Defeat player 1/5", "Survive till third place or higher 0/2"], rows);

        Match.Kill(2, HiveMemory.LocalIdentity);
        Match.Kill(3, HiveMemory.LocalIdentity);
        var result = Match.RunToResult(5);
        Match.Run(1);
        Match.OpenMenu();
        Match.Run(1.5);

        Assert.True(result.SeasonPoints > 0);
        Assert.Equal($"{result.SeasonPoints}/130", Scenes.FindComponent<BattlePassPreviewBehaviour>()!.Progress.Text);
        Assert.Equal([1 + result.PlayerKillsCount, 1], BattleTasks.Open.Select(task => task.CurrentValue));
    }
}
