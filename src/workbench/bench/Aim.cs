namespace Workbench.Bench;

/// <summary>The upper limits for a timed row. A limit that is null is not checked.</summary>
public readonly record struct Aim(double? MeanMs = null, double? P99Ms = null, long? HeapBytes = null)
{
    public bool IsMissedBy(double meanSeconds, double p99Seconds, long heapBytes) =>
        meanSeconds * 1000 > MeanMs || p99Seconds * 1000 > P99Ms || heapBytes > HeapBytes;

    public override string ToString()
    {
        string?[] limits =
        [
            MeanMs == null ? null : $"{MeanMs} ms",
            P99Ms == null ? null : $"99 % {P99Ms} ms",
            HeapBytes == null ? null : $"{HeapBytes:N0} B",
        ];
        return string.Join(", ", limits.OfType<string>());
    }
}
