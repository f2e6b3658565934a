/*
 * Updates the match counters in one of two forms, each of which appears on its first update.
 * UpdateSimpleView serves the counts of players and kills; UpdateDeathMatchView serves the team
 * score and timer and repeats them on the death match result view. Neither form hides the other,
 * so a match should use just one.
 */
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The match counters: players alive and own kills or, in a death match, each side's kills and the time left.</summary>
public sealed class PlayersStatisticsLayout : ViewBehaviour
{
    public required DeathMatchResultLayout DeathMatchResultLayout { get; init; }
    public required Element SimpleViewContainer { get; init; }
    public required SimpleText TextAlivePlayersCount { get; init; }
    public required SimpleText TextKilledPlayersCount { get; init; }
    public required TeamScore Score { get; init; }

    public void UpdateSimpleView(int alivePlayersCount, int killedPlayersCount)
    {
        SimpleViewContainer.Active = true;
        TextAlivePlayersCount.Set(alivePlayersCount);
        // The first Set reports a change even for 0, so the second test keeps the label from
        // popping before there is a kill.
        if (TextKilledPlayersCount.Set(killedPlayersCount) && killedPlayersCount > 0) Style.Pop(TextKilledPlayersCount, 0.4f);
    }

    /// <param name="time">Milliseconds until the match ends.</param>
    public void UpdateDeathMatchView(List<PlayerStatistics>? playersStatistics, long time)
    {
        if (!Score.Active) ShowScore();
        var (red, blue) = HiveMemory.Hive.GetTeamsStatistics(playersStatistics ?? []);
        Score.SetKills(red, blue);
        DeathMatchResultLayout.SetTeamsKillsCount(red, blue);

        // Whole seconds, cut towards zero: 59999 gives 59. Below zero, or when Set reports no
        // change, the result view's timer needs no update.
        var seconds = (int)(time / 1000);
        if (seconds < 0 || !Score.TimerText.Set(seconds)) return;
        DeathMatchResultLayout.SetRestoreText(seconds);
        // Read after Set, so both views show the same text.
        DeathMatchResultLayout.SetTimerText(Score.TimerText.Text);
    }

    void ShowScore()
    {
        Score.Active = true;
        if (HiveMemory.Hive.GetPlayer(HiveMemory.LocalIdentity) is not { } self) return;
        var isRed = HiveMemory.Hive.IsRedTeamPlayer(self);
        Score.MarkOwnSide(isRed);
        DeathMatchResultLayout.Score.MarkOwnSide(isRed);
    }
}
