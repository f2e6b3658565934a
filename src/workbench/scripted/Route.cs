using System.Numerics;
using Game.Util;
using GameEngine;

namespace Workbench.Scripted;

/// <summary>Finds the scripted player's way around walls, as a person does by looking.</summary>
sealed class Route
{
    const float RefreshSeconds = 0.5f, CornerReach = 0.35f;

    readonly List<Vector3> corners = [];
    Vector3 plannedGoal;
    double refreshAt;

    /// <summary>The direction in which to walk now; zero at the goal.</summary>
    public Vector3 Direction(Vector3 from, Vector3 goal)
    {
        if (Clock.Seconds >= refreshAt || Vector3.Distance(goal, plannedGoal) > 2)
        {
            Navigation.FindPathNow(from, goal, corners);
            plannedGoal = goal;
            refreshAt = Clock.Seconds + RefreshSeconds;
        }
        while (corners.Count > 0 && (corners[0] - from).OnGround().Length() < CornerReach) corners.RemoveAt(0);
        return corners.Count > 0 ? (corners[0] - from).OnGround() : default;
    }
}
