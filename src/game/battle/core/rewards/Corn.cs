using Game.Battle.Server;

namespace Game.Battle.Core;

/// <summary>The food that a match has eaten.</summary>
public static class Corn
{
    public static int Calculate(GameResultCalculator.Args args)
    {
        var costs = GameMeta.SettingsDef.CommonSettingsDef;
        return -(HiveMemory.Hive.GetMode() switch
        {
            MatchMode.Classic => costs.ClassicCornCost,
            MatchMode.Duo => costs.DuoCornCost,
            MatchMode.Arena => costs.ArenaCornCost,
            MatchMode.Duel => costs.DuelCornCost,
            _ => 0,
        });
    }
}
