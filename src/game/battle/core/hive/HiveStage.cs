/*
 * Holds one stage of the safe zone, either read from JSON or copied field by field from a tutorial
 * argument. HiveExtensions orders the stages by StartsAfter and finds a neighbour by Id.
 * StageExtensions derives the shrinking from ShrinksAfter and EndsAfter, and the centre from the
 * square and axis values plus the centre of the previous stage.
 */
using Game.Tutorial;
using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>A stage of the safe zone. Its centre is relative to that of the previous stage.</summary>
public class HiveStage
{
    [JsonProperty("id")] public string Id { get; set; } = "";
    [JsonProperty("radius")] public float Radius { get; set; }
    [JsonProperty("starts_after")] public long StartsAfter { get; set; }
    /// <summary>
    /// In seconds, because StageExtensions compares it with the time shift times 0.001. If it
    /// equals EndsAfter, the stage shrinks at once and no division by zero occurs.
    /// </summary>
    [JsonProperty("shrinks_after")] public long ShrinksAfter { get; set; }
    [JsonProperty("ends_after")] public long EndsAfter { get; set; }

    /// <summary>The time between two damage ticks, in seconds.</summary>
    [JsonProperty("damage_delay")] public float DamageDelay { get; set; }
    [JsonProperty("damage")] public float Damage { get; set; }
    [JsonProperty("point")] public UnitPoint Point { get; set; } = new();
    /// <summary>
    /// Subtracted from one coordinate of Point, while SquareDirection supplies the other offset as
    /// it is. Without FixedAxis, a Point.UnitY of 30 and a width of 50 give a z offset of -20, or
    /// 20 when AxisDirection is true.
    /// </summary>
    [JsonProperty("square_width")] public float SquareWidth { get; set; }
    [JsonProperty("square_direction")] public float SquareDirection { get; set; }
    [JsonProperty("fixed_axis")] public bool FixedAxis { get; set; }
    [JsonProperty("axis_direction")] public bool AxisDirection { get; set; }

    public HiveStage() { }

    public HiveStage(TutorialHiveStageArg arg)
    {
        Id = arg.Id;
        Radius = arg.Radius;
        StartsAfter = arg.StartsAfter;
        ShrinksAfter = arg.ShrinksAfter;
        EndsAfter = arg.EndsAfter;
        DamageDelay = arg.DamageDelay;
        Damage = arg.Damage;
        Point = arg.Point;
        SquareWidth = arg.SquareWidth;
        SquareDirection = arg.SquareDirection;
        FixedAxis = arg.FixedAxis;
        AxisDirection = arg.AxisDirection;
    }
}
