using System.Numerics;

namespace GameEngine;

/// <summary>
/// The waypoints of a path. Only the first part of a long path may be computed; the length of the rest is then an estimate.
/// </summary>
sealed class NavPath
{
    Vector2[] corners = new Vector2[16];
    float[] toEnd = new float[16];
    float rest;

    public int Count { get; private set; }

    public bool IsComplete => rest == 0;

    public Vector2 this[int index] => corners[index];

    public Vector2 End => corners[Count - 1];

    /// <summary>The length from a waypoint to the end of the path.</summary>
    public float LengthFrom(int corner) => toEnd[corner] + rest;

    public void Clear() => Count = 0;

    public void Add(Vector2 corner)
    {
        if (Count == corners.Length)
        {
            Array.Resize(ref corners, Count * 2);
            Array.Resize(ref toEnd, Count * 2);
        }
        corners[Count++] = corner;
    }

    public void Finish(float restLength)
    {
        rest = restLength;
        toEnd[Count - 1] = 0;
        for (var i = Count - 2; i >= 0; i--) toEnd[i] = toEnd[i + 1] + Vector2.Distance(corners[i], corners[i + 1]);
    }

    /// <summary>Replaces the last waypoint.</summary>
    public void MoveEnd(Vector2 end)
    {
        corners[Count - 1] = end;
        Finish(0);
    }
}
