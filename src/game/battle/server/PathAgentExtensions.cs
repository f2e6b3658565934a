using System.Numerics;

namespace Game.Battle.Server;

static class PathAgentExtensions
{
    /// <summary>Whether a bot or a zombie is on its way, which includes waiting for its path.</summary>
    public static bool IsWalking(this PathAgent agent) => agent.IsOnMesh &&
        (agent.IsPathPending || agent.RemainingDistance > agent.StoppingDistance || (agent.HasPath && agent.Velocity != Vector3.Zero));
}
