using System.Numerics;

namespace Game.Battle.Core;

public static class StageExtensions
{
    /// <summary>The result of <see cref="CalculateScale"/> for a stage that shrinks instantly.</summary>
    const float Over = 2;

    /// <summary>Whether shrinking has begun. Also true after its end.</summary>
    public static bool Shrinks(this HiveStage stage, EntireWorld world, long currentTime) =>
        Seconds(world, currentTime) >= stage.ShrinksAfter;

    /// <summary>The progress of the shrinking from 0 to 1, above 1 after its end, and 1 before it begins.</summary>
    public static float CalculateScale(this HiveStage stage, EntireWorld world, long currentTime)
    {
        var since = Seconds(world, currentTime) - stage.ShrinksAfter;
        if (since < 0) return 1;
        return stage.EndsAfter == stage.ShrinksAfter ? Over : since / (stage.EndsAfter - stage.ShrinksAfter);
    }

    /// <summary>The sum of the offsets of all stages up to this one, each truncated to hundredths.</summary>
    public static Position2 GetCenter(this HiveStage? stage, EntireHive? hive)
    {
        if (stage == null || hive == null) return Position2.Zero;
        var way = stage.FixedAxis
            ? new Vector2(stage.AxisDirection ? stage.SquareWidth - stage.Point.UnitX : stage.Point.UnitX - stage.SquareWidth,
                stage.SquareDirection)
            : new Vector2(stage.SquareDirection,
                stage.AxisDirection ? stage.SquareWidth - stage.Point.UnitY : stage.Point.UnitY - stage.SquareWidth);
        return (way + hive.GetPreviousStage(stage.Id).GetCenter(hive).ToVector2()).ToPosition2();
    }

    static float Seconds(EntireWorld world, long currentTime) => world.TimeShift(currentTime) * 0.001f;
}
