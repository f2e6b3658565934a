using Game.Battle.Core;

namespace Game.Battle.Server;

/// <summary>Runs the bots of a hosted match.</summary>
public sealed class NpcRenderPlayerManager : Component
{
    public void SetEngine(Engine engine) { } // PENDING

    public void Launch() { } // PENDING

    public void Stop() { } // PENDING

    public void DisableAttackAnyPlayer() { } // PENDING

    public void DisableTeleportation() { } // PENDING
}
