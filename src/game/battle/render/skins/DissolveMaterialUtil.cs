namespace Game.Battle.Render;

/// <summary>Fades a figure or a mesh out and in by dissolving it. A missing or destroyed target is ignored.</summary>
public static class DissolveMaterialUtil
{
    public const float MinValue = 0, MaxValue = 0.99f;

    /// <summary>Fades from the current value over a time in seconds. Cancelling it also ends whoever awaits it.</summary>
    public static async Task Dissolve(bool isInvisible, IDissolvable? material, float time, CancellationToken cancel = default)
    {
        var (start, target) = (GetDissolveValue(material), TargetOf(isInvisible));
        for (var elapsed = 0f; elapsed < time && start != target; elapsed += Clock.Delta)
        {
            if (material is not { IsGone: false }) return;
            material.Dissolve = float.Lerp(start, target, elapsed / time);
            await Wait.AfterLateUpdate(cancel);
            cancel.ThrowIfCancellationRequested(); // another continuation of the same frame may have cancelled it
        }
        SetDissolveValue(material, target);
    }

    public static void DissolveFast(bool isInvisible, IDissolvable? material) => SetDissolveValue(material, TargetOf(isInvisible));

    public static void SetDissolveValue(IDissolvable? material, float value)
    {
        if (material is { IsGone: false }) material.Dissolve = value;
    }

    public static float GetDissolveValue(IDissolvable? material) => material?.Dissolve ?? MinValue;

    static float TargetOf(bool isInvisible) => isInvisible ? MaxValue : MinValue;
}
