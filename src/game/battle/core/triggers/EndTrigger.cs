using System.Reactive;
using Game.Battle.Server;

namespace Game.Battle.Core;

/// <summary>Publishes once, when the match is decided or its time is up.</summary>
public sealed class EndTrigger : Trigger<Unit>
{
    int playersCountInTeam;
    bool isGameWithAllies;
    bool isDeathMatch;
    long endAt;

    public override void Step(Engine engine)
    {
        if (endAt == 0)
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
        playersCountInTeam = engine.Hive.GetPlayersCountInTeam();
        isGameWithAllies = playersCountInTeam > 1;
        isDeathMatch = engine.Hive.IsDeathMatchMode();
        var startsAt = engine.World.StartsAt();
        // Without stages, the match ends by deaths only.
        endAt = isDeathMatch ? startsAt + HiveConfig.DeathMatchEndTime
            : engine.Hive.Stages is { Count: > 0 } stages ? startsAt + 1000 * stages.Max(s => s.EndsAfter)
            : long.MaxValue;
    }

    bool IsOver(Engine engine)
    {
        var isTimeUp = RichTime.UnixTime() >= endAt;
        if (isDeathMatch) return isTimeUp;

        int alive = 0, aliveReal = 0;
        foreach (var player in engine.World.GetAllPlayers())
        {
            if (player.IsDead()) continue;
            alive++;
            if (player.IsReal()) aliveReal++;
        }
        if (aliveReal == 0 || isTimeUp) return true;
        if (!isGameWithAllies) return alive <= 1;
        return alive <= playersCountInTeam && IsOneTeamLeft(engine);
    }

    static bool IsOneTeamLeft(Engine engine)
    {
        string? left = null;
        foreach (var player in engine.World.GetAllPlayers())
        {
            if (player.IsDead() || engine.Hive.GetPlayer(player.Identity)?.Team is not { Length: > 0 } team) continue;
            if (left != null && left != team) return false;
            left = team;
        }
        return true;
    }
}
