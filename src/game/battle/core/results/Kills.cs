using Game.Battle.Server;

namespace Game.Battle.Core;

/// <summary>The history of kills in a match.</summary>
public sealed class Kills(long worldStartsAt, Kills.IActorsProvider actorsProvider)
{
    readonly List<KillDef> history = [];

    /// <param name="ItemDefIndex">The weapon; -1 for none.</param>
    /// <param name="At">Unix ms.</param>
    public sealed record KillDef(byte Killer, byte Target, int ItemDefIndex, long At);

    public interface IActorsProvider
    {
        int Count { get; }

        /// <summary>Whether the match is played in teams.</summary>
        bool IsCoop { get; }
        bool IsAllyAlive(byte identity);
    }

    public int ActorsCount => actorsProvider.Count;
    public bool IsCoop => actorsProvider.IsCoop;

    public void Track(byte killer, byte target, int itemDefIndex) => history.Add(new(killer, target, itemDefIndex, HiveMemory.Now));

    /// <summary>Excludes suicides.</summary>
    public int KillsOf(byte identity) => history.Count(kill => kill.Killer == identity && kill.Target != identity);
    public int DeathsOf(byte identity) => history.Count(kill => kill.Target == identity);

    /// <summary>When a player last killed another, in Unix ms; 0 for never.</summary>
    public long LastKillOf(byte identity) => history.FindLast(kill => kill.Killer == identity && kill.Target != identity)?.At ?? 0;

    public byte KillerOf(byte target) => FirstDeath(target)?.Killer ?? 0;
    public int KillerItemDefIndexByTarget(byte target) => FirstDeath(target)?.ItemDefIndex ?? -1;

    /// <summary>The time from the start to the first death, or until now, in ms.</summary>
    public long LifeTimeOf(byte identity) => (FirstDeath(identity)?.At ?? HiveMemory.Now) - worldStartsAt;

    /// <summary>The place by order of death: the first to die is last. Survivors share a place, and a team wins together.</summary>
    public int PositionOf(byte identity)
    {
        var byTime = history.OrderBy(kill => kill.At).ToList();
        var death = byTime.FindIndex(kill => kill.Target == identity);
        var place = Math.Max(ActorsCount - (death < 0 ? byTime.Count : death), 1);
        return place == 2 && IsCoop && actorsProvider.IsAllyAlive(identity) ? 1 : place;
    }

    KillDef? FirstDeath(byte target) => history.Find(kill => kill.Target == target);
}
