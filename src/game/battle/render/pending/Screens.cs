/*
 * Declares the zone indicator and player map components that the HUD exposes and the zone view
 * receives; their methods have empty bodies, so timers, circles and ally markers passed in have no
 * effect.
 */
using System.Numerics;

namespace Game.Battle.Hud;

// PENDING: delete this file with the real map and zone indicator.
public class ZoneIndicatorLayout : Component
{
    public void SetTimerTime(long milliseconds, bool isShrinking) { }
    public void UpdateIndicatorDirection(bool isRender, float angle) { }
}
public class PlayerMapLayout : Component
{
    public void SetActiveAllyIndicator(byte identity, bool active) { }
    public void UpdateInnerZoneTransform(Vector3 center, float radius) { }
    public void UpdateOuterZoneTransform(Vector3 center, float radius) { }
    public void UpdateIndicatorDirection(bool isRender, float angle) { }
}
