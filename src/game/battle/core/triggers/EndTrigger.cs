/*
 * Decides when the match is over. The first step only reads the match settings and works out the
 * time limit; each later step compares the clock and the surviving players with them. Once the
 * result is positive, the event is published and Off is set, which ends the stepping.
 */
using System.Reactive;
using Game.Battle.Server;

namespace Game.Battle.Core;

/// <summary>Publishes once, when the match is decided or its time is up.</summary>
public sealed class EndTrigger : Trigger<Unit>
{
    int playersCountInTeam;
    bool isGameWithAllies;
    bool isDeathMatch;

    /// <summary>In ms after the start; null before the first step.</summary>
    long? endsAfter;

    public override void Step(Engine engine)
    {
        if (endsAfter == null)
        {
            Prepare(engine);
            return;
        }
        if (!IsOver(engine)) return;
        Subject.OnNext(Unit.Default);
        Off = true;
    }

    void Prepare(Engine engine)
    {
        // Read once and kept, so later changes to these settings have no effect. Stage ends are in
        // seconds: stages ending at 60 and 300 give a limit of 300000 ms.
        playersCountInTeam = engine.Hive.GetPlayersCountInTeam();
        isGameWithAllies = playersCountInTeam > 1;
        isDeathMatch = engine.Hive.IsDeathMatchMode();
        // Without stages, the match ends by deaths only.
        endsAfter = isDeathMatch ? HiveConfig.DeathMatchEndTime
            : engine.Hive.Stages is { Count: > 0 } stages ? 1000 * stages.Max(s => s.EndsAfter)
            : long.MaxValue;
    }

    bool IsOver(Engine engine)
    {
        var isTimeUp = engine.World.TimeShift(HiveMemory.Now) >= endsAfter;
        // Deaths do not end a death match, only time does.
        if (isDeathMatch) return isTimeUp;

        int alive = 0, aliveReal = 0;
        foreach (var player in engine.World.GetAllPlayers())
        {
            if (player.IsDead()) continue;
            alive++;
            if (player.IsReal()) aliveReal++;
        }
        // The match also ends when the survivors include nobody for whom IsReal is true.
        if (aliveReal == 0 || isTimeUp) return true;
        if (!isGameWithAllies) return alive <= 1;
        // The count is a cheap first test: with teams of two, three survivors cannot be one team.
        return alive <= playersCountInTeam && IsOneTeamLeft(engine);
    }

    static bool IsOneTeamLeft(Engine engine)
    {
        string? left = null;
        foreach (var player in engine.World.GetAllPlayers())
        {
            // Survivors without a team name are skipped, so they do not count as a rival team.
            if (player.IsDead() || engine.Hive.GetPlayer(player.Identity)?.Team is not { Length: > 0 } team) continue;
            if (left != null && left != team) return false;
            left = team;
        }
        return true;
    }
}
