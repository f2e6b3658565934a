using System.Numerics;
using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>A point of the match definition in map units. The second coordinate is the map's z.</summary>
public class UnitPoint
{
    [JsonProperty("unit_x")] public float UnitX { get; set; }
    [JsonProperty("unit_y")] public float UnitY { get; set; }

    public UnitPoint() { }

    public UnitPoint(float unitX, float unitY)
    {
        UnitX = unitX;
        UnitY = unitY;
    }

    public Vector2 ToVector2() => new(UnitX, UnitY);
    public Vector3 ToVector3() => new(UnitX, 0, UnitY);
    public Position2 ToPosition2() => new(UnitX, UnitY);
    public Orientation ToOrientation() => new(UnitX, UnitY);
}

/// <summary>The same for air drops and chests, whose coordinates have other names.</summary>
public class HivePoint
{
    [JsonProperty("x")] public float X { get; set; }
    [JsonProperty("y")] public float Y { get; set; }

    public Vector3 ToVector3() => new(X, 0, Y);
    public Position2 ToPosition2() => new(X, Y);
}
