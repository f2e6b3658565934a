using Game.Shell;

namespace Game.Battle.Render;

/// <summary>Maps the id that a match names to the scene of that map.</summary>
public static class MapDef
{
    /// <summary>The scene of a match's map; none for an id that names no map.</summary>
    public static SceneType GetSceneType(string? mapId) => mapId switch
    {
        "north_point" => SceneType.Map1,
        "syberian_resort" => SceneType.Map2,
        "secret_plant" => SceneType.Map3,
        "tutorial" => SceneType.Map4,
        "zombieland" => SceneType.Map5,
        "coliseum" => SceneType.Map6,
        _ => SceneType.None,
    };
}
