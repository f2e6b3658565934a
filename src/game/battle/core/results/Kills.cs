namespace Game.Battle.Core;

/// <summary>Who killed whom, with what and when.</summary>
public sealed class Kills(long worldStartsAt, Kills.IActorsProvider actorsProvider)
{
    readonly List<KillDef> history = [];

    /// <param name="ItemDefIndex">The weapon; -1 for none.</param>
    /// <param name="At">Unix ms.</param>
    public sealed record KillDef(byte Killer, byte Target, int ItemDefIndex, long At);

    public interface IActorsProvider
    {
        int Count { get; }

        /// <summary>Teams play.</summary>
        bool IsCoop { get; }
        bool IsAllyAlive(byte identity);
    }

    public int ActorsCount => actorsProvider.Count;
    public bool IsCoop => actorsProvider.IsCoop;

    public void Track(byte killer, byte target, int itemDefIndex) => history.Add(new(killer, target, itemDefIndex, RichTime.UnixTime()));

    /// <summary>Who kills himself dies, but has killed nobody.</summary>
    public int KillsOf(byte identity) => history.Count(kill => kill.Killer == identity && kill.Target != identity);
    public int DeathsOf(byte identity) => history.Count(kill => kill.Target == identity);

    public byte KillerOf(byte target) => FirstDeath(target)?.Killer ?? 0;
    public int KillerItemDefIndexByTarget(byte target) => FirstDeath(target)?.ItemDefIndex ?? -1;

    /// <summary>From the start to his first death, or until now, in ms.</summary>
    public long LifeTimeOf(byte identity) => (FirstDeath(identity)?.At ?? RichTime.UnixTime()) - worldStartsAt;

    /// <summary>Who dies first is last; those who live share the place after the last death. A team wins together.</summary>
    public int PositionOf(byte identity)
    {
        var byTime = history.OrderBy(kill => kill.At).ToList();
        var death = byTime.FindIndex(kill => kill.Target == identity);
        var place = Math.Max(ActorsCount - (death < 0 ? byTime.Count : death), 1);
        return place == 2 && IsCoop && actorsProvider.IsAllyAlive(identity) ? 1 : place;
    }

    KillDef? FirstDeath(byte target) => history.Find(kill => kill.Target == target);
}
