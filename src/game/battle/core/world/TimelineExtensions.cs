using Game.Battle.Server;

namespace Game.Battle.Core;

public static class TimelineExtensions
{
    public static Timeline Create(EntireWorld world, long time) => new(world.StartsAfter(time), world.StartsAt() + End(world, time) - time);

    /// <summary>
    /// The end of the current phase, in ms after the start: the end of the death match, of a stage's rest or shrinking, or of the wait
    /// for the first stage.
    /// </summary>
    static long End(EntireWorld world, long time)
    {
        if (HiveMemory.IsDeathMatch) return HiveConfig.DeathMatchEndTime;
        if (world.ActiveStage(time) is { } stage) return (stage.Shrinks(world, time) ? stage.EndsAfter : stage.ShrinksAfter) * 1000;
        return (HiveMemory.Hive.GetFirstStage()?.StartsAfter ?? 0) * 1000;
    }
}
