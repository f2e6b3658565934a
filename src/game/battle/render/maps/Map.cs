using System.Numerics;

namespace Game.Battle.Render;

/// <summary>What a map scene tells the battle about itself, and the chunks that can be streamed into it.</summary>
public sealed class Map
{
    /// <summary>The map's name in the paths of its archives.</summary>
    public required string Name { get; init; }

    public required string Id { get; init; }

    /// <summary>Whether the HUD may show arrows towards players who shoot.</summary>
    public bool ShowPlayersIndicators { get; init; }

    /// <summary>Chunks are streamed as soon as the local avatar is shown, however far away the start is.</summary>
    public bool GenerateOnStart { get; init; }

    public bool IsSelectPositionLock { get; init; }

    /// <summary>The length of the map's edge.</summary>
    public required int Size { get; init; }

    /// <summary>A chunk is loaded when its squared distance from the player is less than this.</summary>
    public int NextChunksSqrDistance { get; init; }

    /// <summary>Streaming may begin this many milliseconds before the start. It also ends the choice of the drop zone.</summary>
    public int ChunksGenerationTime { get; init; }

    /// <summary>Returns whether a position lies under a roof.</summary>
    public Func<Vector3, bool> IsIndoors { get; init; } = _ => false;

    public IReadOnlyList<MapChunk> Chunks { get; init; } = [];
}

/// <summary>A square of small decoration that is a scene of its own.</summary>
/// <param name="Name">The name of its scene, unique within the map.</param>
/// <param name="Position">Its centre (x, z).</param>
public sealed record MapChunk(string Name, Vector2 Position)
{
    public bool IsLoaded { get; set; }
}
