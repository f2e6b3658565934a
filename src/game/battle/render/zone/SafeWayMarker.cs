using System.Numerics;

namespace Game.Battle.Render;

/// <summary>A few chevrons that run over the ground from the player's feet towards the safe area, while the player is outside it.</summary>
public sealed class SafeWayMarker : Component
{
    const int Count = 3;
    const float FirstDistance = 1.9f, Spacing = 0.8f;
    const float HalfWidth = 0.42f, Depth = 0.46f, Height = 0.22f;
    const float StepsPerSecond = 1.1f;

    readonly WorldLine[] chevrons = new WorldLine[Count];

    /// <param name="distance">How far the safe area is. No chevron is drawn beyond it, so 0 hides them all.</param>
    public void Point(Vector3 player, Vector3 direction, float distance)
    {
        var yaw = Directions.YawOf(direction);
        var (ahead, aside) = (Directions.OnGround(yaw), Directions.OnGround(yaw + 90) * HalfWidth);
        var phase = Clock.Time * StepsPerSecond % 1;
        for (var i = 0; i < Count; i++)
        {
            var along = FirstDistance + (i + phase) * Spacing;
            var tip = (player + ahead * along).Lift(Height);
            var tail = tip - ahead * Depth;
            var opacity = Math.Min(1, 1.6f * MathF.Sin((i + phase) / Count * MathF.PI)) * MathExtensions.Clamp01(distance - along);
            chevrons[i].SetPoints(opacity > 0 ? [tail - aside, tip, tail + aside] : []);
            chevrons[i].SetColor(ZoneLook.SafeArea.Color.Fade(opacity));
        }
    }

    protected override void Created()
    {
        for (var i = 0; i < Count; i++)
            chevrons[i] = Object.Add(new WorldLine
            {
                Width = 0.17f,
                Outline = ZoneLook.Outline,
                SortingOrder = PaintOrder.Rings,
                IsOnTop = true, // no roof or crown may hide the way
            });
    }
}
