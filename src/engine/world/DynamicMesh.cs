using System.Numerics;

namespace GameEngine;

/// <summary>
/// A flat shape in its object's local space that may change every frame. It is drawn twice: in the outer colour, and over that in the
/// inner colour, which fades with the distance from the object.
/// </summary>
public sealed class DynamicMesh : PaintedComponent
{
    const float EdgeWidth = 0.085f;

    readonly List<Vector3> vertices = [];
    readonly List<int> triangles = [], edge = [];
    float reach;

    public Color OuterColor { get; set; } = new(255, 255, 255, 70);
    public Color InnerColor { get; set; } = new(255, 255, 255, 110);

    public Color EdgeColor { get; set; }

    /// <param name="border">The vertices that a closed line in <see cref="EdgeColor"/> runs through.</param>
    public void SetShape(ReadOnlySpan<Vector3> corners, ReadOnlySpan<int> faces, ReadOnlySpan<int> border = default)
    {
        edge.Clear();
        edge.AddRange(border);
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
        var world = Object.World;
        for (var i = 0; i < edge.Count; i++)
        {
            var from = Vector3.Transform(vertices[edge[i]], world);
            var to = Vector3.Transform(vertices[edge[(i + 1) % edge.Count]], world);
            paint.Band(from, to, EdgeWidth, EdgeWidth, EdgeColor, EdgeColor, 2.5f, IsAdditive);
        }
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
