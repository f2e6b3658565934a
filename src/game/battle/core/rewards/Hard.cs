/*
 * Picks the prize rules by the mode of the current hive and sums what they yield. The rates come
 * from the common settings.
 */
using Game.Battle.Server;

namespace Game.Battle.Core;

/// <summary>
/// Pays for kills as well as for the win, so a player who loses can still earn something.
/// </summary>
public sealed class HardArena : Rules
{
    public override Rule[] RulesDef =>
    [
        Make(1, "Eliminate the enemy", GameMeta.SettingsDef.CommonSettingsDef.ArenaRateKill, d => d.Kills),
        Make(2, "Survive till 1-st place", GameMeta.SettingsDef.CommonSettingsDef.ArenaRateWin, d => d.Place == 1),
    ];
}

/// <summary>
/// Pays for first place only.
/// </summary>
public sealed class HardDuel : Rules
{
    public override Rule[] RulesDef =>
        [Make(2, "Survive till 1-st place", GameMeta.SettingsDef.CommonSettingsDef.DuelRateWin, d => d.Place == 1)];
}

/// <summary>The prize money in modes with an entry fee.</summary>
public static class Hard
{
    public static int? Calculate(GameResultCalculator.Args args)
    {
        Rules? rules = HiveMemory.Hive.GetMode() switch
        {
            MatchMode.Arena => new HardArena(),
            MatchMode.Duel => new HardDuel(),
            _ => null,
        };
        // Null, not 0, in other modes, so that "no prize here" differs from "nothing won".
        return rules?.Apply(args.Identity, args.Tracker, args.Kills).SumOf();
    }
}
