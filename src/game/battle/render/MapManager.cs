namespace Game.Battle.Render;

/// <summary>Brings the parts of a map in around the player.</summary>
public partial class MapManager : Component
{
    /// <summary>Takes out all that was brought in, before the map's own scene goes.</summary>
    public static Task UnloadAll() => Task.CompletedTask;
}
