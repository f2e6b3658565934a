using System.Numerics;
using Game.Battle.Render;

namespace Game.Battle.Hud;

/// <summary>What was under the crosshair at one moment: an enemy, who may go on moving, or a point.</summary>
readonly record struct AimMark(Vector3? Point, RenderActor? Enemy, double Time)
{
    /// <summary>
    /// A shot that leaves later than this would surprise at the old point. It is longer than the slowest rifle needs for its first shot.
    /// </summary>
    const double PointMemory = 0.5;

    /// <summary>Where to aim now; null when the mark is out of date.</summary>
    public Vector3? Target => Enemy.Exists() && !Enemy.IsKilled ? Enemy.Position
        : Clock.Seconds - Time < PointMemory ? Point
        : null;
}
