/*
 * Lists what earns soft currency, in the same way as Exp but with its own yields.
 */
namespace Game.Battle.Core;

public sealed class Soft : Rules
{
    /// <summary>
    /// Taking items yields 0, so that rule reports its count without adding to the sum. Surviving
    /// 150 seconds counts as two full minutes and brings 2.
    /// </summary>
    public override Rule[] RulesDef =>
    [
        Make(1, "Deal 1000 damage", 1, d => d.Get(Keys.Damage) / 1000),
        Make(2, "Eliminate the enemy", 2, d => d.Kills),
        Make(3, "Survive one minute", 1, d => (int)(d.Life / 60000)),
        Make(4, "Take first elimination", 2, d => d.Kills > 0),
        Make(5, "Deal any damage", 1, d => d.Get(Keys.Damage) > 0),
        Make(6, "Take any item", 0, d => d.Get(Keys.Take)),
        Make(7, "Survive till 1-st place", 5, d => d.Place == 1),
        Make(8, "Survive till 2-nd place", 3, d => d.Place == 2),
        Make(9, "Survive till 3-rd place", 2, d => d.Place == 3),
    ];
}
