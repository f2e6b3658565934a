using System.Numerics;

namespace Game.Content.Maps.Camp;

/// <summary>
/// The two areas of the training camp that the tutorial waits for. Both reach to the far end of the map, so it does not matter when the
/// player entered them. Find it with <see cref="Scenes.FindComponent{T}"/>.
/// </summary>
public sealed class CampTriggers : Component
{
    /// <summary>Begins in the lane, a few steps before the gun: all ground where x + z is at least -7.</summary>
    public required Volume EnterTrigger { get; init; }

    /// <summary>Begins at the gate and covers the yard: all ground where x + z is at least 12.</summary>
    public required Volume ExitTrigger { get; init; }

    /// <summary>Adds it to an object at the origin of the map.</summary>
    internal static void AddTo(SceneObject origin) => origin.Add(new CampTriggers
    {
        EnterTrigger = AddArea(origin, "Enter trigger", leastSum: -7),
        ExitTrigger = AddArea(origin, "Exit trigger", leastSum: 12),
    });

    static Volume AddArea(SceneObject origin, string name, float leastSum)
    {
        const float side = 60, height = 4;
        var volume = new Volume(new(side, height, side)) { Center = new(0, height / 2, side / 2) };
        var area = origin.AddChild(name, volume);
        area.LocalPosition = new Vector3(leastSum / 2, 0, leastSum / 2);
        area.LocalRotation = Directions.Yaw(45);
        return volume;
    }
}
