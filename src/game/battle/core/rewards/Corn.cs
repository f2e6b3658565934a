using Game.Battle.Server;

namespace Game.Battle.Core;

/// <summary>The food consumed by the match.</summary>
public static class Corn
{
    public static int Calculate(GameResultCalculator.Args args) =>
        -GameMeta.SettingsDef.CommonSettingsDef.GetCornCost(HiveMemory.Hive.GetMode());
}
