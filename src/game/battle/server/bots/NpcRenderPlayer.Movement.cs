/*
 * Steers the bot through its path agent: callers give a destination and a MoveType, then poll the
 * properties to learn whether it still walks or waits for a path. StopAgent also blocks new
 * destinations until StartAgent. A rest clears the path and records an end time, which Move itself
 * does not check.
 */
using System.Numerics;
using Game.Battle.Render;

namespace Game.Battle.Server;

// Walking. An agent that is switched off is not on the mesh, and nothing here has an effect on it.
public sealed partial class NpcRenderPlayer
{
    float restsUntil;

    public MoveType MoveType { get; private set; }

    public bool IsResting => Clock.Time < restsUntil;

    /// <summary>Where the bot is walking to, while <see cref="IsMoveOnNavMesh"/> holds.</summary>
    public Vector3 Destination => agent.Destination;

    public bool IsMoveOnNavMesh => agent.IsWalking();

    public bool IsPathPending => agent.IsOnMesh && agent.IsPathPending;

    bool CanMove => agent is { IsOnMesh: true, IsStopped: false };

    /// <summary>
    /// True without a path, or near its end: for a distance of 2, with 1.5 left to go. A pending
    /// path gives false, so it is not replaced before it is found.
    /// </summary>
    public bool IsReadyUpdatePathByRemainingDistance(float distance) =>
        agent is { IsOnMesh: true, IsPathPending: false } && (!agent.HasPath || agent.RemainingDistance <= distance);

    public void Move(Vector3 position, MoveType moveType)
    {
        if (!CanMove) return;
        MoveType = moveType;
        agent.Destination = position;
    }

    public void StopMoving()
    {
        if (!CanMove) return;
        MoveType = MoveType.None;
        agent.ClearPath();
    }

    public void Rest(float seconds)
    {
        StopMoving();
        restsUntil = Clock.Time + seconds;
    }

    public void ResetPath()
    {
        if (agent.IsOnMesh) agent.ClearPath();
    }

    public void StartAgent()
    {
        agent.IsEnabled = true;
        agent.IsStopped = false;
    }

    public void StopAgent()
    {
        // Must come before the switch-off, which takes the agent off the mesh.
        if (agent.IsOnMesh) agent.IsStopped = true;
        agent.IsEnabled = false;
    }

    public void SetTeleportPosition(Vector3 position)
    {
        if (!agent.IsOnMesh) return;
        MapNavMesh.PutPointOnNavMesh(ref position);
        agent.Warp(position);
    }
}
