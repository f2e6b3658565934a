using Game.Battle.Server;

namespace Game.Battle.Core;

public static class TimelineExtensions
{
    public static Timeline Create(EntireWorld world, long time) => new(world.StartsAfter(time), world.StartsAt() + End(world, time) - time);

    /// <summary>
    /// When what goes on now ends, in ms after the start: the death match, the stage's rest or its shrinking, or the wait for the first
    /// stage.
    /// </summary>
    static long End(EntireWorld world, long time)
    {
        if (HiveMemory.IsDeathMatch) return HiveConfig.DeathMatchEndTime;
        if (world.ActiveStage(time) is { } stage) return (stage.Shrinks(world, time) ? stage.EndsAfter : stage.ShrinksAfter) * 1000;
        return (HiveMemory.Hive.GetFirstStage()?.StartsAfter ?? 0) * 1000;
    }
}
