using System.Numerics;

namespace GameEngine;

/// <summary>
/// A flat shape given anew each frame, in its object's own space, and painted twice: the outer colour evenly, the inner
/// one over it, running out away from the object.
/// </summary>
public sealed class DynamicMesh : PaintedComponent
{
    readonly List<Vector3> vertices = [];
    readonly List<int> triangles = [];
    float reach;

    public Color OuterColor { get; set; } = new(255, 255, 255, 70);
    public Color InnerColor { get; set; } = new(255, 255, 255, 110);

    public void SetShape(ReadOnlySpan<Vector3> corners, ReadOnlySpan<int> faces)
    {
        vertices.Clear();
        triangles.Clear();
        vertices.AddRange(corners);
        triangles.AddRange(faces);
        reach = 0;
        foreach (var corner in corners) reach = MathF.Max(reach, corner.Length());
    }

    public void Clear() => SetShape([], []);

    internal override (Vector3, float) Extent => triangles.Count == 0 ? (default, -1) : (Object.Position, reach * Scale);

    internal override void Paint(PaintBatch paint)
    {
        paint.Use(0);
        Paint(paint, OuterColor, false);
        Paint(paint, InnerColor, true);
    }

    void Paint(PaintBatch paint, Color color, bool runsOut)
    {
        if (color.A == 0) return;
        var world = Object.World;
        var first = 0u;
        for (var i = 0; i < vertices.Count; i++)
        {
            var faded = runsOut ? color.Fade(1 - vertices[i].Length() / MathF.Max(reach, 1e-6f)) : color;
            var index = paint.Add(Vector3.Transform(vertices[i], world), default, faded, 1000, IsAdditive);
            if (i == 0) first = index;
        }
        for (var i = 0; i + 2 < triangles.Count; i += 3)
            paint.Triangle(first + (uint)triangles[i], first + (uint)triangles[i + 1], first + (uint)triangles[i + 2]);
    }
}
