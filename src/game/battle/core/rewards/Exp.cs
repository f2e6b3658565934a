/*
 * Lists what earns experience; Rules fills in the counts and SumOf adds up the results.
 */
namespace Game.Battle.Core;

public sealed class Exp : Rules
{
    /// <summary>
    /// Rules add up: a first kill brings 3 + 2 = 5, and 2500 damage brings 2 × 2 for the full
    /// thousands plus 2 for any damage.
    /// </summary>
    public override Rule[] RulesDef =>
    [
        Make(1, "Assemble item", 2, d => d.Get(Keys.Assemble)),
        Make(2, "Deal 1000 damage", 2, d => d.Get(Keys.Damage) / 1000),
        Make(3, "Eliminate the enemy", 3, d => d.Kills),
        Make(4, "Survive one minute", 1, d => (int)(d.Life / 60000)),
        Make(5, "Take first elimination", 2, d => d.Kills > 0),
        Make(6, "Deal any damage", 2, d => d.Get(Keys.Damage) > 0),
        Make(7, "Take any item", 2, d => d.Get(Keys.Take) > 0),
        Make(8, "Survive till 1-st place", 12, d => d.Place == 1),
        Make(9, "Survive till 2-nd place", 10, d => d.Place == 2),
        Make(10, "Survive till 3-rd place", 8, d => d.Place == 3),
    ];
}
