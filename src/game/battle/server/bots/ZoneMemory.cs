using System.Numerics;

namespace Game.Battle.Server;

/// <summary>The safe zone as a bot saw it at its last scan.</summary>
public sealed class ZoneMemory
{
    public const float MinRadius = 5;

    public Vector3 Center { get; private set; }
    public float Radius { get; private set; }
    public bool IsPlayerInZone { get; private set; } = true;
    public bool Exist { get; private set; }

    /// <summary>The zone is smaller than at the scan before.</summary>
    public bool IsShrinking { get; private set; }

    /// <summary>The point one radius from the bot towards the centre.</summary>
    public Vector3 ClosestPointToZoneCenter { get; private set; }

    public void Update(Vector3 zoneCenter, float zoneRadius, bool exist, Vector3 playerPosition)
    {
        var radius = Math.Max(MinRadius, zoneRadius);
        IsShrinking = radius < Radius;
        Center = zoneCenter;
        Radius = radius;
        Exist = exist;
        IsPlayerInZone = Vector3.Distance(playerPosition, Center) < Radius;
        ClosestPointToZoneCenter = playerPosition + (zoneCenter - playerPosition).Normalized() * Radius;
    }

    public bool IsInsideZone(Vector3 position) => !Exist || Vector3.Distance(position, Center) < Radius;
}
