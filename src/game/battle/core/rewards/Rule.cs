/*
 * Serves both as a template and as a counted reward. Factory reads the match data and returns a
 * copy with Times filled in, from which Result follows.
 */
using System.Globalization;

namespace Game.Battle.Core;

/// <summary>A reward for each time that a player did something.</summary>
public sealed class Rule
{
    public Rule() { }

    public Rule(int id, string text, float yields, Func<byte, Tracker, Kills, Rule, Rule> factory, int times = 0)
    {
        Id = id;
        Text = text;
        Yields = yields;
        Factory = factory;
        Times = times;
    }

    public int Id { get; set; }

    public string Text { get; set; } = "";

    public float Yields { get; set; }

    /// <summary>Counts the player's actions and returns the rule with that count.</summary>
    public Func<byte, Tracker, Kills, Rule, Rule> Factory { get; set; } = (_, _, _, rule) => rule.Copy(0);

    public int Times { get; set; }

    /// <summary>
    /// Rounds up for each rule before any summing: 0.5 × 3 gives 2, while zero times gives 0.
    /// </summary>
    public int Result => (int)MathF.Ceiling(Yields * Times);

    /// <summary>
    /// Leaves the template itself unchanged.
    /// </summary>
    public Rule Copy(int times) => new(Id, Text, Yields, Factory, times);

    /// <summary>
    /// The invariant culture keeps a yield of 0.5 as "0.5" on servers whose locale writes a comma.
    /// </summary>
    public Dictionary<string, string> Details => new()
    {
        ["id"] = Id.ToString(CultureInfo.InvariantCulture),
        ["text"] = Text,
        ["yields"] = Yields.ToString(CultureInfo.InvariantCulture),
        ["times"] = Times.ToString(CultureInfo.InvariantCulture),
    };
}
