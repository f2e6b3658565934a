using Game.Battle.Server;

namespace Game.Battle.Core;

public static class ZoneDefines
{
    /// <summary>The circle that remains safe in a stage.</summary>
    public static Zone Layout(HiveStage stage) => new(stage.Id, CalculatePosition(stage), stage.Radius);

    public static Position2 CalculatePosition(HiveStage? stage) => stage.GetCenter(HiveMemory.Hive);
}
