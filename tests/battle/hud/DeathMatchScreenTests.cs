/*
 * Plays a death match through the HUD's counters and its death screen. Play feeds both in each
 * frame with the player's health, the shared statistics and a clock that runs on from one call to
 * the next. Health of 0 opens the scoreboard with its countdown, and the screen reports the
 * changes to deathStates. The kill feed, rendered beforehand, decides whose card is shown.
 */
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Server;
using GameEngine;

namespace Tests.Battle.Hud;

public class DeathMatchScreenTests : NoticesTest
{
    const double Snapshot = 1 / 30.0;

    readonly List<bool> deathStates = [];
    readonly List<PlayerStatistics> statistics = [];
    /// <summary>
    /// In seconds; Play lowers it and never resets it, so the expected clock depends on all earlier
    /// calls.
    /// </summary>
    double timeLeft = 100;

    DeathMatchResultLayout DeathScreen => Page.DeathScreen;

    /// <summary>Feeds snapshots as the HUD's root does.</summary>
    void Play(double seconds, bool isDead)
    {
        var player = HiveMemory.World.GetPlayer(1)!;
        player.Health = (short)(isDead ? 0 : 500);
        for (var end = timeLeft - seconds; timeLeft > end; timeLeft -= Snapshot)
        {
            Page.Counters.UpdateDeathMatchView(statistics, (long)(timeLeft * 1000));
            DeathScreen.Render(player, new(new(), null, null, null, statistics, 0, 0), deathStates.Add);
            GameLoop.Step(Snapshot);
        }
    }

    static string[] TextsOf(DeathMatchResultColumn column) => [.. column.Container.Tree().OfType<Label>().Select(label => label.Text)];

    [Fact]
    public void Each_death_opens_the_scoreboard_once_and_counts_down_from_five()
    {
        Open(MatchMode.DeathMatch);
        var enemy = HiveMemory.Hive.GetTeams().blue[0];
        enemy.DisplayName = "Ann";
        // Identity 99 belongs to no team, and the columns checked below leave it out.
        statistics.AddRange(
            new() { Identity = 1, DeathsCount = 1 }, new() { Identity = enemy.Identity, KillsCount = 1 }, new() { Identity = 99 });
        DeathScreen.Prepare();
        Page.Kills.Render(new(enemy.Identity, 1, default, -1));
        // 5 - 3.5 leaves 1.5 s, which the timer rounds up to 2.
        Play(3.5, isDead: true);
        Assert.Equal((1f, "2"), (Views.OpacityOf(DeathScreen.PlayerInfoResultLayout.View), Views.TextOf("Restore timer")));
        Assert.Equal("Ann", DeathScreen.PlayerInfoResultLayout.PlayerNameText.Text);

        Play(2, isDead: false);
        Assert.Equal([true, false], deathStates);
        Assert.False(DeathScreen.View.Active);

        (statistics[0].KillsCount, statistics[0].DeathsCount) = (4, 2);
        // The zone is no player, so this death shows no killer card, and Ann's from the first
        // death must not remain.
        Page.Kills.Render(new(KillerId.Zone, 1, default, -1));
        // The match clock is at 100 - 3.5 - 2 - 0.1 = 94.4 s and reads 94, while the countdown
        // starts again at 5.
        Play(0.1, isDead: true);
        Assert.Equal(("5", "94", "4"), (Views.TextOf("Restore timer"), Views.TextOf("Time left"), Views.TextOf("Red kills")));
        Assert.Equal(["Otter", "4", "2", "Ann", "1", "0"], [.. TextsOf(DeathScreen.RedTeamColumn), .. TextsOf(DeathScreen.BlueTeamColumn)]);
        Assert.False(DeathScreen.PlayerInfoResultLayout.View.Active);
    }

    [Fact]
    public void After_the_match_the_screen_neither_opens_nor_brings_the_controls_back()
    {
        Open(MatchMode.DeathMatch);
        Play(2, isDead: true);
        // Too short for the return to life to be reported. Deactivate comes while that is pending,
        // so no false follows the true.
        Play(0.2, isDead: false);
        DeathScreen.Deactivate();
        Play(1, isDead: true);
        Assert.Equal([true], deathStates);
        Assert.False(DeathScreen.View.Active);
    }

    [Fact]
    public void The_timer_stops_at_zero()
    {
        Open(MatchMode.DeathMatch);
        // Time below zero reads 0, and the view accepts null in place of the statistics.
        foreach (var ms in (int[])[-500, -1000])
        {
            Page.Counters.UpdateDeathMatchView(null, ms);
            Assert.Equal("0", Views.TextOf("Time left"));
        }
    }
}
