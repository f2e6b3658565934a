using Game.Battle.Server;

namespace Game.Battle.Core;

/// <summary>The match clock in Unix ms. The match definition uses whole seconds after the start.</summary>
public static partial class EntireWorldExtensions
{
    public static long StartsAt(this EntireWorld world) => world.CreatedTime + HiveMemory.Hive.DelayTime;

    /// <summary>The remaining time until the start.</summary>
    public static long StartsAfter(this EntireWorld world, long currentTime) => Math.Max(world.StartsAt() - currentTime, 0);

    /// <summary>The time since the start.</summary>
    public static long TimeShift(this EntireWorld world, long currentTime) => Math.Max(currentTime - world.StartsAt(), 0);

    public static HiveStage? ActiveStage(this EntireWorld world, long time)
    {
        var seconds = world.TimeShift(time) / 1000;
        return HiveMemory.Hive.SortStages().Find(stage => stage.StartsAfter <= seconds && seconds <= stage.EndsAfter);
    }

    public static HiveStage? NextStage(this EntireWorld world, long time, HiveStage? activeStage) =>
        (activeStage ?? world.ActiveStage(time)) is { } stage ? HiveMemory.Hive.GetNexStage(stage.Id) : null;

    public static HiveStage? PreviousStage(this EntireWorld world, long time, HiveStage? activeStage) =>
        (activeStage ?? world.ActiveStage(time)) is { } stage ? HiveMemory.Hive.GetPreviousStage(stage.Id) : null;
}
