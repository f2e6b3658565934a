using System.Numerics;

namespace Game.Battle.Render;

/// <summary>Snaps points onto the walkable part of the map.</summary>
public static class MapNavMesh
{
    const float SearchRadius = 800;

    /// <summary>Moves the point to the nearest walkable one. Without any in reach it stays as it is.</summary>
    public static void PutPointOnNavMesh(ref Vector3 position)
    {
        if (Navigation.Nearest(position, SearchRadius, out var found)) position = found;
    }
}
