using System.Numerics;
using Game.Battle.Render;

namespace Game.Battle.Hud;

/// <summary>Converts between map units and the square on which every map is drawn, with the origin in its middle and north up.</summary>
public static class MapSpace
{
    /// <summary>The side of that square.</summary>
    public const float MiniMapSize = 1024;

    /// <summary>Drawing units per map unit; 1 while no map is loaded.</summary>
    public static float MapDelta => MapManager.MapSize > 0 ? MiniMapSize / MapManager.MapSize : 1;

    public static Vector2 ToDrawing(Vector2 point) => point * MapDelta;

    public static Vector2 ToDrawing(Vector3 position) => ToDrawing(new Vector2(position.X, position.Z));

    public static Vector2 ToMap(Vector2 drawing) => drawing / MapDelta;

    /// <summary>The <see cref="Element.Angle"/> that turns an upward arrow from one world position towards another.</summary>
    public static float ArrowAngle(Vector3 from, Vector3 to) => -Directions.YawOf(to - from);
}
