namespace Game.Battle.Render;

/// <summary>Dissolves an avatar's body together with the weapon in its hand. A new fade stops the running one.</summary>
/// <param name="weapon">Returns the mesh in the hand at the moment, or null.</param>
public sealed class PlayerDissolve(IDissolvable body, Func<IDissolvable?> weapon) : IDissolvable
{
    CancellationTokenSource? cancelDissolve;

    bool IDissolvable.IsGone => body.IsGone;

    float IDissolvable.Dissolve
    {
        get => body.Dissolve;
        set
        {
            body.Dissolve = value;
            UpdateWeaponDissolve();
        }
    }

    /// <summary>Completes when the fade ends, and is cancelled when another one takes over.</summary>
    public Task Dissolve(bool isInvisible, float time)
    {
        Stop();
        cancelDissolve = new();
        return DissolveMaterialUtil.Dissolve(isInvisible, this, time, cancelDissolve.Token);
    }

    public void DissolveFast(bool isInvisible)
    {
        Stop();
        DissolveMaterialUtil.DissolveFast(isInvisible, this);
    }

    public void UpdateWeaponDissolve() => DissolveMaterialUtil.SetDissolveValue(weapon(), body.Dissolve);

    public float GetDissolveValue() => body.Dissolve;

    void Stop()
    {
        var running = cancelDissolve;
        cancelDissolve = null;
        running?.Cancel();
        running?.Dispose();
    }
}
