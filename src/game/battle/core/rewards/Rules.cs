namespace Game.Battle.Core;

/// <summary>One type of reward, calculated by a set of rules.</summary>
public abstract class Rules
{
    public abstract Rule[] RulesDef { get; }

    /// <summary>The rules with the amounts that this player earned.</summary>
    public List<Rule> Apply(byte identity, Tracker tracker, Kills kills) =>
        [.. RulesDef.Select(rule => rule.Factory(identity, tracker, kills, rule))];

    private protected static Rule Make(int id, string text, float yields, Func<Deeds, int> times) =>
        new(id, text, yields, (identity, tracker, kills, rule) => rule.Copy(times(new(identity, tracker, kills))));

    private protected static Rule Make(int id, string text, float yields, Func<Deeds, bool> did) =>
        Make(id, text, yields, deeds => did(deeds) ? 1 : 0);

    /// <summary>The match data that the rules read.</summary>
    private protected readonly record struct Deeds(byte Identity, Tracker Tracker, Kills History)
    {
        public int Get(int key) => Tracker.Get(Identity, key);

        public int Kills => History.KillsOf(Identity);

        public int Place => History.PositionOf(Identity);

        /// <summary>In ms.</summary>
        public long Life => History.LifeTimeOf(Identity);

        public int Actors => History.ActorsCount;
    }
}

public static class RichRules
{
    public static int SumOf(this IEnumerable<Rule> rules) => rules.Sum(rule => rule.Result);
}
