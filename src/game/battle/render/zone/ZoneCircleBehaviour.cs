using System.Numerics;
using System.Runtime.InteropServices;

namespace Game.Battle.Render;

/// <summary>One circle of the safe zone: a line on the ground with its glow, a veil above it, and the tint of what lies outside.</summary>
public sealed class ZoneCircleBehaviour(ZoneLook look, float height) : Component
{
    /// <summary>Of a moving circle, only the points within this squared distance of the player are drawn.</summary>
    const float SqrRange = 900;

    const int MinSegments = 40, MaxSegments = 200;
    const float LineLift = 0.2f;
    const float PulseSpeed = 3.2f;

    /// <summary>The tint reaches this far beyond the circle: past every map's edge.</summary>
    const float OutsideReach = 500;

    readonly List<Vector3> points = new(MaxSegments + 1);
    readonly Vector3[] farEdge = new Vector3[MaxSegments + 1];
    readonly GroundDisc outside = new() { Color = look.Outside, Radius = 0, Height = 0.12f, SortingOrder = look.Order };
    readonly WorldRibbon glow = new() { SortingOrder = look.Order + 1 };
    readonly WorldRibbon wall = new() { SortingOrder = look.Order + 2 };
    readonly WorldLine line = new() { Width = look.LineWidth, Outline = ZoneLook.Outline, SortingOrder = look.Order + 3 };

    /// <summary>The points that the line runs through now.</summary>
    public IReadOnlyList<Vector3> Points => points;

    public static int GetSegments(float radius) => Math.Clamp((int)(radius * 0.75f), MinSegments, MaxSegments);

    /// <summary>Draws the whole circle.</summary>
    public void SetCircle(Vector3 center, float radius)
    {
        var segments = GetSegments(radius);
        points.Clear();
        for (var i = 0; i <= segments; i++) points.Add(GetPoint(center, radius, i * 360 / segments));
        Draw(center, radius);
    }

    /// <summary>Draws only the arc near the player.</summary>
    public void UpdateCircle(Vector3 center, float radius, Vector3 player)
    {
        var segments = GetSegments(radius);
        var twoSegments = 2 * radius * MathF.Tau / segments;
        var sqrLimit = Math.Max(SqrRange, twoSegments * twoSegments);
        // Starting on the far side keeps the near points in one run.
        var farSide = Directions.YawOf(center - player);
        points.Clear();
        for (var i = 0; i <= segments; i++)
        {
            var point = GetPoint(center, radius, farSide + i * 360 / segments);
            if (Vector3.DistanceSquared(point, player) < sqrLimit) points.Add(point);
        }
        Draw(center, radius);
    }

    protected override void Created()
    {
        line.SetColor(look.Color);
        foreach (var part in new PaintedComponent[] { outside, glow, wall, line }) Object.Add(part);
    }

    protected override void Update()
    {
        var pulse = 0.85f + 0.15f * MathF.Sin(Clock.Time * PulseSpeed);
        glow.Color = look.Color.Fade(0.4f * pulse);
        wall.Color = look.Color.Fade(0.6f * pulse);
    }

    Vector3 GetPoint(Vector3 center, float radius, float degrees) =>
        (center + Directions.OnGround(degrees) * radius).Lift(height + LineLift);

    void Draw(Vector3 center, float radius)
    {
        var drawn = CollectionsMarshal.AsSpan(points);
        line.SetPoints(drawn);

        var glowScale = radius > 0 ? Math.Max(0, 1 + look.GlowWidth / radius) : 1;
        for (var i = 0; i < drawn.Length; i++) farEdge[i] = (center + (drawn[i] - center) * glowScale) with { Y = drawn[i].Y };
        glow.SetEdges(drawn, farEdge.AsSpan(0, drawn.Length));

        if (look.WallHeight > 0)
        {
            for (var i = 0; i < drawn.Length; i++) farEdge[i] = drawn[i].Lift(look.WallHeight);
            wall.SetEdges(drawn, farEdge.AsSpan(0, drawn.Length));
        }

        Object.Position = center;
        outside.Radius = radius + OutsideReach;
        outside.Hole = radius / outside.Radius;
    }
}
