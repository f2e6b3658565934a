using System.Numerics;

namespace Game.Battle.Core;

/// <summary>The scene as the rules see it: bodies, targets and walkable ground.</summary>
public interface IBattleScene
{
    /// <summary>The body of a player, if it exists already. Finds killed players only with <paramref name="ignoreKill"/>.</summary>
    IPlayerBody? GetRenderPlayer(byte identity, bool ignoreKill = false);

    IActorBody? GetRenderZombie(byte identity, bool ignoreKill = false);

    /// <summary>Moves the point to the nearest walkable position within 800 map units, if there is one.</summary>
    void PutPointOnNavMesh(ref Vector3 point);
}
