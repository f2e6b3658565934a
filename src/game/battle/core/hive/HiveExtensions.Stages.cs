namespace Game.Battle.Core;

/// <summary>Accesses the stages of the safe zone, which are sorted by start time at the first access.</summary>
public static partial class HiveExtensions
{
    public static HiveStage? GetFirstStage(this EntireHive hive) => hive.SortStages().FirstOrDefault();

    public static HiveStage? GetNexStage(this EntireHive hive, string currentStageId) => hive.StageBeside(currentStageId, 1);
    public static HiveStage? GetPreviousStage(this EntireHive hive, string currentStageId) => hive.StageBeside(currentStageId, -1);

    static HiveStage? StageBeside(this EntireHive hive, string id, int step)
    {
        var stages = hive.SortStages();
        var index = stages.FindIndex(stage => stage.Id == id);
        return index >= 0 && index + step >= 0 && index + step < stages.Count ? stages[index + step] : null;
    }

    /// <summary>The sort is stable, so stages that begin together keep their order.</summary>
    internal static List<HiveStage> SortStages(this EntireHive hive)
    {
        var stages = hive.Stages ??= [];
        for (var i = 1; i < stages.Count; i++)
            for (var j = i; j > 0 && stages[j - 1].StartsAfter > stages[j].StartsAfter; j--)
                (stages[j - 1], stages[j]) = (stages[j], stages[j - 1]);
        return stages;
    }
}
