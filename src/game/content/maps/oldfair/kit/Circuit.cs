using System.Numerics;

namespace Game.Content.Maps.OldFair;

/// <summary>A closed track through points in space, in short steps. It may turn upside down.</summary>
sealed class Circuit
{
    const float StepLength = 0.9f, LeastSpeed = 3.2f, Gravity = 7;

    /// <summary>When a train passes each step, and last when it is back at the first.</summary>
    readonly float[] times;

    public Circuit(params Vector3[] through)
    {
        Vector3[] points = [.. Enumerable.Range(0, through.Length).SelectMany(i => Stretch(through, i))];
        Steps = new (Vector3, Quaternion)[points.Length];
        times = new float[points.Length + 1];
        var summit = points.Max(point => point.Y);
        var right = Vector3.Cross(Vector3.UnitY, points[1] - points[0]);
        for (var i = 0; i < points.Length; i++)
        {
            var step = points[(i + 1) % points.Length] - points[i];
            var forward = Vector3.Normalize(step);

            // Carrying the sideways direction along keeps it steady where the track is vertical.
            var carried = right - forward * Vector3.Dot(right, forward);
            var up = Vector3.Normalize(Vector3.Cross(forward, carried with { Y = 0 }));
            right = Vector3.Cross(up, forward);
            Steps[i] = (points[i], Quaternion.CreateFromRotationMatrix(Matrix4x4.CreateWorld(default, -forward, up)));
            times[i + 1] = times[i] + step.Length() / (LeastSpeed + MathF.Sqrt(Gravity * (summit - points[i].Y)));
        }
    }

    /// <summary>Each heads towards +z.</summary>
    public (Vector3 Position, Quaternion Rotation)[] Steps { get; }

    /// <summary>The motion of a car some steps behind the head of its train: slow on the hills and fast in the dips.</summary>
    public Motion Ride(int stepsBehind) => seconds =>
    {
        var time = seconds % times[^1];
        var found = Array.BinarySearch(times, time);
        var step = found >= 0 ? found : ~found - 1;
        var share = (time - times[step]) / (times[step + 1] - times[step]);
        var (from, to) = (StepAt(step - stepsBehind), StepAt(step - stepsBehind + 1));
        return (Vector3.Lerp(from.Position, to.Position, share), Quaternion.Slerp(from.Rotation, to.Rotation, share));
    };

    public (Vector3 Position, Quaternion Rotation) StepAt(int index) => Steps[(index + Steps.Length) % Steps.Length];

    static IEnumerable<Vector3> Stretch(Vector3[] through, int index)
    {
        Vector3 At(int offset) => through[(index + offset + through.Length) % through.Length];
        var length = Vector3.Distance(At(0), At(1));
        Vector3 leave = Vector3.Normalize(At(1) - At(-1)) * length, arrive = Vector3.Normalize(At(2) - At(0)) * length;
        var steps = (int)MathF.Round(length / StepLength);
        for (var i = 0; i < steps; i++)
        {
            float t = i / (float)steps, rest = 1 - t;
            yield return At(0) + (At(1) - At(0)) * t * t * (3 - 2 * t) + leave * t * rest * rest - arrive * t * t * rest;
        }
    }
}
