using System.Numerics;

namespace Game.Battle.Core;

/// <summary>All that the rules ask of the scene: who stands there, what he can hit, and where one can walk.</summary>
public interface IBattleScene
{
    /// <summary>The body of a player that was shown already; a killed one only when asked for.</summary>
    IPlayerBody? GetRenderPlayer(byte identity, bool ignoreKill = false);

    IActorBody? GetRenderZombie(byte identity, bool ignoreKill = false);

    /// <summary>Moves the point to the nearest place that one can walk to, within 800 map units; without one it stays.</summary>
    void PutPointOnNavMesh(ref Vector3 point);
}
