using System.Numerics;
using Game.Content;

namespace Game.Battle.Server;

/// <summary>What bots can see: only walls are in the way, bodies are not.</summary>
static class Sight
{
    const float EyeHeight = 1.5f;

    /// <summary>Whether somebody standing at one point sees somebody standing at the other.</summary>
    public static bool IsClear(Vector3 from, Vector3 to) =>
        !Physics.CastLine(from.Lift(EyeHeight), to.Lift(EyeHeight), BattleLayers.WallsMask);
}
